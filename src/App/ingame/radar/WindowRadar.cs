/*
 * Builds a window around a RadarChart and holds the values back until it has opened. Make joins
 * the parts under an inactive node; the setters return the window so that calls can be chained.
 * SetRadar must come before the node is activated, because OnOpened hands the stored values to the
 * chart, which glides to them from zero.
 */
using Corvane2018.BGM;
using Engine;

/// <summary>A day's radar chart, in a window of its own. A screen adds its node and activates it once it is filled.</summary>
public sealed class WindowRadar : WindowBase
{
    private IReadOnlyDictionary<InGameStudyCategory, RadarAxisInfo>? _radar;

    public required Label title { get; init; }

    public required Label detail { get; init; }

    public required RadarChart Chart { get; init; }

    public static WindowRadar Make()
    {
        var window = new WindowRadar
        {
            title = new Label { Name = "title", Style = Look.Heading with { Size = 36 }, LeastSize = 24 }.Lies(332, 88, 616, 76),
            detail = new Label { Name = "detail", Style = Look.Small, LeastSize = 20 }.Lies(296, 612, 688, 40),
            Chart = new RadarChart { At = Places.From(640, 408) },
            bgImage = new Box { Name = "ground", Fill = Rim.None, BlocksTouch = true },
            closeButton = new CorvaneDefaultButton("close") { Icon = "close", IconSize = 44, Radius = 24, buttonSeType = ButtonSeType.CANCEL }.Lies(968, 48, 72, 72),
            animationRoot = new Node("paper") { Fill = Rim.None },
        };
        window.animationRoot.Add(new Panel("panel").Lies(260, 72, 760, 592), window.title, window.Chart, window.detail, window.closeButton);
        // The node is not lost: the window is among its behaviours, and callers reach it through
        // Node.
        _ = new Node(nameof(WindowRadar)) { Fill = Rim.None, Active = false, Children = [window.bgImage, window.animationRoot], Behaviours = [window] };
        return window;
    }

    public WindowRadar SetTitle(string text)
    {
        title.Text = text;
        return this;
    }

    public WindowRadar SetDetail(string text)
    {
        detail.Text = text;
        return this;
    }

    /// <summary>The values grow when the window stands.</summary>
    public WindowRadar SetRadar(IReadOnlyDictionary<InGameStudyCategory, RadarAxisInfo> radar)
    {
        // Kept until OnOpened. It needs an entry for each of RadarChart.Courses, since Show looks
        // them up directly.
        _radar = radar;
        Chart.Clear();
        return this;
    }

    protected override void OnOpened() => Chart.Show(_radar!);
}
