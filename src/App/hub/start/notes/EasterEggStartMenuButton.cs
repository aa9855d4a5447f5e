using Corvane2018.MasterData;
using Engine;
using SkiaSharp;

/// <summary>One rising, turning note in the colour that its name has in the plays.</summary>
public sealed class EasterEggStartMenuButton : Button
{
    private const float Seconds = 8;

    /// <summary>From C on; the tune keeps to the white keys.</summary>
    private static readonly Dictionary<int, SKColor> Colours = new()
    {
        [0] = QuenteralColor.Red,
        [2] = QuenteralColor.Orange,
        [4] = Palette.Hex(0xffe24a),
        [5] = QuenteralColor.Green,
        [7] = QuenteralColor.CeruleanBlue,
        [9] = QuenteralColor.Violet,
        [11] = QuenteralColor.Pink,
    };

    private readonly Image _note;
    private float rotSpeed;

    public EasterEggStartMenuButton()
        : base("note")
    {
        Size = (120, 132);
        On = [new Image("stage/note") { Fill = Rim.None }.As(out _note)];
        Clicked.Add(() => onClick?.Invoke(id));
    }

    public int id { get; private set; }

    /// <summary>Gets the note's id.</summary>
    public Action<int>? onClick { get; set; }

    /// <summary>The note has left the screen.</summary>
    public Action? onRelease { get; set; }

    public void SetId(int id)
    {
        this.id = id;
        _note.Tint = Palette.Mix(Colours.GetValueOrDefault(id % 12, SKColors.White), SKColors.White, 0.25f);
    }

    /// <summary>Begins just below the lower edge of a box and rises until it has left the upper one.</summary>
    public void Init(Node parent)
    {
        var size = Chance.Range(0.5f, 1);
        rotSpeed = Chance.Range(0.03f, 0.7f) * 360 * (Chance.Below(2) == 1 ? -1 : 1);
        (Turn, Scale) = (0, (size, size));
        var (width, height) = (parent.Size.X, parent.Size.Y);
        At = (Chance.Range(0, width) - (width / 2), (-height / 2) - Size.Y);
        this.MoveTo((At.X, (height / 2) + Size.Y), Seconds, Ease.Linear).Then(() => onRelease?.Invoke());
    }

    protected override void OnUpdate() => Turn += rotSpeed * Time.Delta;
}
