using Corvane2018.BGM;
using Corvane2018.Sequence;
using Engine;

/// <summary>
/// The theatre's lobby, where a family chooses and sets things: wall and carpet, the screen's name on a sign that hangs from
/// the curtain, and the way back. What the screen shows is added above it.
/// </summary>
public sealed class Lobby : Node
{
    private const float Rail = 40, KnobSize = 14, Inset = 40;

    private readonly Node _cords, _sign;

    /// <param name="title">What the sign says. With readings above its kanji it is a little higher.</param>
    public Lobby(string title, float signWidth)
        : base("lobby")
    {
        Fill = Rim.None;
        var (top, height, size) = Markup.Plain(title) == title ? (100f, 72f, 40f) : (96f, 84f, 38f);
        Children =
        [
            new Image("back/lobby"),
            Hanging(Cord(-signWidth / 2 + Inset, top), Cord(signWidth / 2 - Inset, top)).As(out _cords),
            new Image("stage/valance").Lies(0, 0, 1280, 92),
            Hanging(
                new Panel("sign") { Radius = 24, Size = (signWidth, height), At = (0, Rail - top - (height / 2)), Children = [new Label { Text = title, Style = Look.Title with { Size = size }, At = (0, 2) }] },
                Knob(-signWidth / 2 + Inset, top),
                Knob(signWidth / 2 - Inset, top)).As(out _sign),
            new CorvaneDefaultButton("back") { Icon = "back", IconSize = 44, Radius = 24, buttonSeType = ButtonSeType.CANCEL, Behaviours = [new ReturnButton()] }.Lies(28, 100, 72, 72),
        ];
    }

    /// <summary>The sign comes down on its cords and swings once.</summary>
    protected override void OnCreate()
    {
        foreach (var part in (Node[])[_cords, _sign])
        {
            var rest = part.At;
            part.At = rest + (0, 40);
            _ = new Chain(
                part.MoveTo(rest, 0.3f, Ease.Out),
                part.TurnTo(1.5f, 0.12f, Ease.Out),
                part.TurnTo(-0.8f, 0.2f, Ease.InOut),
                part.TurnTo(0, 0.16f, Ease.InOut));
        }
    }

    /// <summary>Turns about the middle of the rail behind the curtain.</summary>
    private static Node Hanging(params Node[] parts) => new() { At = Places.From(640, Rail), Children = [.. parts] };

    private static Box Cord(float x, float length) => new(Palette.GoldDark) { Size = (8, length - Rail + 6), At = (x, (Rail - length - 6) / 2) };

    private static Box Knob(float x, float top) => new(Palette.Gold) { Size = (KnobSize, KnobSize), Radius = KnobSize / 2, At = (x, Rail - top - 1) };
}
