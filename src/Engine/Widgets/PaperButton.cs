using SkiaSharp;

namespace Engine;

/// <summary>The usual button: coloured paper with an icon, a text or both. Out of use, what is written on it fades too.</summary>
public class PaperButton : Button
{
    private const float IconShare = 0.56f;

    private readonly Image _icon = new() { Name = "icon", Active = false };
    private readonly Label _label = new() { Name = "text", Active = false };

    public PaperButton()
        : this("") { }

    public PaperButton(string name)
        : base(name)
    {
        Kind = PaperKind.Plain;
        Size = (228, 76);
        Face.Add(new Row { Spacing = 12 });
        On.Add(_icon);
        On.Add(_label);
    }

    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            _label.Active = value.Length > 0;
        }
    }

    public TextStyle Style
    {
        get;
        set
        {
            field = value;
            Colour();
        }
    } = Look.Button;

    /// <summary>The name of a picture in "icon", without its folder.</summary>
    public string? Icon
    {
        get;
        set
        {
            field = value;
            _icon.Active = value != null;
            Colour();
        }
    }

    /// <summary>Up to 48 units unless set.</summary>
    public float? IconSize { get; init; }

    /// <summary>Puts the icon behind the text, as an arrow that leads on.</summary>
    public bool IconLast
    {
        get;
        init
        {
            field = value;
            if (value)
                _icon.ToFront();
        }
    }

    protected internal override void OnCreate()
    {
        base.OnCreate();
        Colour();
    }

    protected override void OnStateChanged(WidgetState state, bool instant)
    {
        base.OnStateChanged(state, instant);
        Colour();
    }

    private void Colour()
    {
        var isIdle = State == WidgetState.Disabled;
        var ink = isIdle ? PaperKind.Idle.Text : Kind?.Text ?? Palette.Ink;
        if (_label.Style.Color != ink || _label.Style.Size != Style.Size || _label.Style.Weight != Style.Weight)
            _label.Style = Style with { Color = ink };
        if (Icon == null)
            return;
        var side = IconSize ?? Math.Min(Size.Y * IconShare, 48);
        _icon.Picture = Resources.Load<Picture>((ink == SKColors.White ? "icon-white/" : "icon/") + Icon);
        _icon.Size = (side, side);
        _icon.Opacity = isIdle ? 0.45f : 1;
    }
}
