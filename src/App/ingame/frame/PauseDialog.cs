/*
 * Builds the three dialogs of a held play: a rest, a message before the start, and the question
 * whether to leave. The constructor is private, so the factory methods are the way to get one;
 * they give the common frame its own parts and wire the buttons to the caller's actions. A dialog
 * starts hidden, and setting it active shows it with a small pop.
 */
using Engine;

namespace InGame.corvane2019;

/// <summary>What stands before a held play: the conductor and a sheet of paper beside him.</summary>
public sealed class PauseDialog : Node
{
    private static readonly TextStyle Title = Look.Title with { Align = TextAnchor.MiddleLeft }, Question = Look.Title with { Size = 36 };

    /// <summary>
    /// Null in the dialogs from Rest and Leave, whose words are fixed; setting Text does nothing
    /// there.
    /// </summary>
    private readonly Label? _text;

    private PauseDialog(string name, string conductor, Label? text, params Node[] parts)
        : base(name)
    {
        Active = false;
        Fill = Rim.None;
        _text = text;
        // The parts come after the panel in the list, so that they stand on the paper and not
        // behind it.
        Children = [new Image("conductor/" + conductor).Lies(196, 200, 256, 320), new Panel("panel").Lies(464, 196, 560, 320), .. parts];
    }

    /// <summary>What a game has to say, where the dialog has room for it.</summary>
    public string Text { set => _text?.Text = value; }

    public static PauseDialog Rest(Action goOn, Action leave) => new(
        "rest",
        "greeting",
        null,
        new Image("icon/pause").Lies(520, 226, 52, 52),
        new Label { Text = "ひとやすみ", Style = Title }.Lies(592, 222, 360, 60),
        new CorvaneDefaultButton("goOn") { Kind = PaperKind.Red, Icon = "play", IconSize = 44, Text = "つづける", Style = Look.Button with { Size = 36 }, Clicked = { goOn } }.Lies(524, 312, 440, 84),
        new CorvaneDefaultButton("leave") { Icon = "close", IconSize = 36, Text = "やめる", Style = Look.Button with { Size = 28 }, Clicked = { leave } }.Lies(624, 420, 240, 72));

    /// <summary>
    /// The label is caught while the third argument is evaluated and passed again as a part: once
    /// for Text to write to, once to be shown.
    /// </summary>
    public static PauseDialog Message(Action goOn) => new(
        "message",
        "greeting",
        new Label { Name = "words", Style = Question, LeastSize = 24 }.Lies(496, 216, 496, 164).As(out var words),
        words,
        new CorvaneDefaultButton("start") { Kind = PaperKind.Red, Icon = "play", IconSize = 44, Text = "はじめる", Style = Look.Button with { Size = 36 }, Clicked = { goOn } }.Lies(574, 400, 340, 84));

    /// <summary>
    /// Takes leave before goOn, the other way round from Rest. Both are plain actions, so the
    /// compiler will not notice a swap.
    /// </summary>
    public static PauseDialog Leave(Action leave, Action goOn) => new(
        "confirm",
        "thinking",
        null,
        new Label { Text = "ほんとうに やめますか？", Style = Question }.Lies(464, 226, 560, 64),
        new Label { Text = "いまの てんは のこりません。", Style = Look.Body }.Lies(464, 300, 560, 48),
        new CorvaneDefaultButton("leave") { Text = "やめる", Clicked = { leave } }.Lies(504, 400, 228, 76),
        new CorvaneDefaultButton("goOn") { Kind = PaperKind.Red, Text = "つづける", Clicked = { goOn } }.Lies(756, 400, 228, 76));

    protected override void OnEnable()
    {
        // Starts a little small on every showing and grows on real time, so that the pop does not
        // depend on the clock of the held play.
        Scale = (0.92f, 0.92f);
        this.ScaleTo(1, 0.22f, Ease.OutBack, onRealTime: true);
    }
}
