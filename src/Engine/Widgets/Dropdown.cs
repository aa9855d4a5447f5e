/*
 * A click on the field spawns a separate canvas with a scrolling list, and a click on a row or
 * outside it folds the list again. The choice is kept as an index; every change passes through
 * Show, which clamps it and refreshes the label. Setting Value also raises Changed, but only if
 * the clamped index differs from the one before.
 */
using SkiaSharp;

namespace Engine;

/// <summary>One choice out of a list that unfolds over everything else.</summary>
public sealed class Dropdown : Button
{
    private const float RowHeight = 72;
    private const int RowsSeen = 6;

    private readonly Label _shown = new() { Name = "chosen", Fill = new Rim(24, 0, 72, 0), LeastSize = 18, Wraps = false, Style = Look.Body with { Align = TextAnchor.MiddleLeft } };
    private readonly Image _arrow = new("icon/down") { Anchor = (1, 0.5f), At = (-40, 0), Size = (32, 32) };
    private int _value;
    private Canvas? _open;

    public Dropdown()
        : this("") { }

    public Dropdown(string name)
        : base(name)
    {
        Kind = PaperKind.Plain;
        Radius = 20;
        Size = (320, 72);
        On.Add(_shown);
        On.Add(_arrow);
        Clicked.Add(Unfold);
    }

    public Signal<int> Changed { get; } = new();

    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            // Setting the value to itself clamps the index to the new list and renews the text.
            // With choice 5 and three new options it becomes 2 and Changed is raised; an index
            // that still fits stays silent, even if its text is another.
            Value = Value;
        }
    } = [];

    /// <summary>The place of the choice in the list.</summary>
    public int Value
    {
        get => _value;
        set
        {
            var before = _value;
            Show(value);
            if (_value != before)
                Changed.Raise(_value);
        }
    }

    public string Chosen => Value < Options.Count ? Options[Value] : "";

    /// <summary>Chooses without telling anybody, as a screen does that shows what is stored.</summary>
    public void Show(int value)
    {
        // The inner Max keeps the upper bound from falling to -1 on an empty list; the index is
        // then 0 and Chosen is empty.
        _value = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
        _shown.Text = Chosen;
    }

    public void Fold()
    {
        _open?.Destroy();
        _open = null;
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        // The list stands on a canvas of its own, not below this node, so it has to be folded
        // here.
        Fold();
    }

    private void Unfold()
    {
        if (_open.OrNone() != null || Options.Count == 0)
            return;
        // At most six rows are seen at once, and 16 makes room for the list's rim of 8 on both
        // sides: ten options give 6 * 72 + 16 = 448.
        var height = (Math.Min(RowsSeen, Options.Count) * RowHeight) + 16;
        var here = View.ToCanvas(this, Vec2.Zero);
        // below the field, or above it where the screen ends
        var below = here.Y - (Size.Y / 2) - 12 - (height / 2);
        var y = below - (height / 2) > (-Canvas.Height / 2) + 8 ? below : here.Y + (Size.Y / 2) + 12 + (height / 2);
        var list = new ScrollView("list") { Fill = 8, Clamped = true };
        list.Content.Size = (Size.X - 16, Options.Count * RowHeight);
        for (var i = 0; i < Options.Count; i++)
            list.Content.Add(RowOf(i));
        _open = Scenes.Spawn(new Canvas("dropdown", Canvas.Dialogs)
        {
            Children =
            [
                new Button("outside") { Fill = Rim.None, Clicked = { Fold } },
                new Panel("options") { Size = (Size.X, height), At = (here.X, Math.Clamp(y, (height - Canvas.Height) / 2, (Canvas.Height - height) / 2)), Radius = 20, Children = [list] },
            ],
        });
        // Position 1 is the start of the list. The choice gets two rows above it where possible:
        // with ten options and choice 5, (5 - 2) / (10 - 6) = 0.75, so the position is 0.25.
        list.Position = (0, 1 - (Options.Count <= RowsSeen ? 0 : Math.Clamp((Value - 2f) / (Options.Count - RowsSeen), 0, 1)));
    }

    private Button RowOf(int index) => new("option" + index)
    {
        Size = (Size.X - 16, RowHeight),
        Pivot = (0, 1),
        Anchor = (0, 1),
        At = (0, -index * RowHeight),
        Clicked =
        {
            () =>
            {
                // Folding comes first, so listeners to Changed find the list closed and may unfold
                // it anew.
                Fold();
                Value = index;
            },
        },
        On =
        [
            new Box(index == Value ? Palette.Marker : SKColors.Transparent) { Fill = 4, Radius = 14 },
            new Label { Text = Options[index], Fill = new Rim(20, 0, 20, 0), Wraps = false, LeastSize = 18, Style = Look.Body with { Align = TextAnchor.MiddleLeft } },
        ],
    };
}
