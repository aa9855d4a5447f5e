using System.Globalization;
using Corvane2018.InGame;
using Engine;

/// <summary>How a child did in each course of study over a day or a month: the chart, and around it the courses with the medal that fits each.</summary>
public sealed class RadarChart : Node
{
    /// <summary>Clockwise from the top.</summary>
    public static readonly IReadOnlyList<InGameStudyCategory> Courses =
    [
        InGameStudyCategory.Listening, InGameStudyCategory.Reading, InGameStudyCategory.FirstLooking_R, InGameStudyCategory.FirstLooking_L, InGameStudyCategory.Rhythm,
    ];

    private const float Side = 352, Glide = 0.5f;

    private readonly Image[] _medals = [.. Courses.Select(_ => new Image { Name = "medal" })];

    public RadarChart()
        : base("radar")
    {
        Size = (Side, Side);
        Names = [.. Courses.Select(NameOf)];
        Graphic = new RadarChartGraphic(Courses.Count)
        {
            Size = Size,
            Tint = Palette.Orange.WithAlpha(158),
            IsDrawOutline = true,
            RadarOutlineParam = new() { lineColor = Palette.OrangeEdge },
        };
        Node[] corners = [.. Courses.Select((_, axis) => new Node("corner") { Children = [LabelOf(axis)] })];
        Children = [new Image("chart/ground") { Size = Size }, new RadarChartFrameGraphic { Size = Size, radarChart = Graphic, targets = corners }, Graphic, .. corners];
        ShowMedals();
    }

    public RadarChartGraphic Graphic { get; }

    /// <summary>The courses' names, in their order.</summary>
    public IReadOnlyList<Label> Names { get; }

    /// <summary>Leads every value from where it stands to where it shall be.</summary>
    public void Show(IReadOnlyDictionary<InGameStudyCategory, RadarAxisInfo> radar)
    {
        var from = Courses.Select((_, axis) => Graphic.GetParam(axis)!.percent).ToArray();
        var to = Courses.Select(course => radar[course] is { MaxPoint: > 0 } info ? (float)info.TotalPoint / info.MaxPoint : 0).ToArray();
        _ = new Tween(this, nameof(Graphic), Glide, Ease.InOutCirc, () => share =>
        {
            for (var axis = 0; axis < to.Length; axis++)
                Set(axis, from[axis] + ((to[axis] - from[axis]) * share));
            ShowMedals();
        });
    }

    /// <summary>Back to nothing, at once.</summary>
    public void Clear()
    {
        for (var axis = 0; axis < Courses.Count; axis++)
            Set(axis, 0);
        ShowMedals();
    }

    /// <summary>Long ones take two lines.</summary>
    private static Label NameOf(InGameStudyCategory course)
    {
        var name = new Label
        {
            Name = "course",
            Text = LocalizationText.Get(((int)course).ToString(CultureInfo.InvariantCulture)),
            Style = Look.Body with { Weight = TextWeight.Black, LineDistance = 1.25f, Align = TextAnchor.MiddleLeft },
        };
        name.Size = (Math.Min(name.PreferredWidth, 112), 0);
        return name;
    }

    private void Set(int axis, float percent)
    {
        var param = Graphic.GetParam(axis)!;
        param.percent = percent;
        Graphic.SetParam(axis, param);
    }

    /// <summary>A third of the way is worth a bronze medal, two thirds a silver one.</summary>
    private void ShowMedals()
    {
        for (var axis = 0; axis < Courses.Count; axis++)
        {
            var percent = Graphic.GetParam(axis)!.percent;
            var medal = percent > 0 ? (Medal)Math.Clamp(MathF.Round(percent * 3) - 1, 0, 2) : (Medal?)null;
            _medals[axis].Picture = Resources.Load<Picture>(medal is { } earned ? "medal/" + earned : "coin-slot");
        }
    }

    /// <summary>Beside its corner; the lower ones stand further out, clear of the chart's lower side.</summary>
    private Node LabelOf(int axis)
    {
        var way = RadarChartGraphic.DirectionOf(axis, Courses.Count);
        _medals[axis].Size = (44, 55);
        return new Node("label")
        {
            Pivot = (way.X > 0.1f ? 0 : way.X < -0.1f ? 1 : 0.5f, 0.5f),
            At = (way.X * (way.Y < -0.5f ? 58 : 20), way.Y * 34),
            Behaviours = [new Row { FitsNode = true, Spacing = 8 }],
            Children = [_medals[axis], Names[axis]],
        };
    }
}
