using SkiaSharp;

namespace Engine;

/// <summary>The colours of the paper theatre: everything is cut from thick coloured paper and lit from above.</summary>
public static class Palette
{
    /// <summary>Text, icons and small lines.</summary>
    public static readonly SKColor Ink = Hex(0x632a31);

    public static readonly SKColor Paper = Hex(0xfffaf0), PaperRim = Hex(0xf3d9a8), PaperLine = Hex(0xf0d3a0), PaperEdge = Hex(0xdcb577);
    public static readonly SKColor Cream = Hex(0xfff1d6), Marker = Hex(0xffe9ae);
    public static readonly SKColor GoldLight = Hex(0xffe39a), Gold = Hex(0xf7bb3f), GoldDark = Hex(0xcf8526);
    public static readonly SKColor CurtainLight = Hex(0xde4b50), Curtain = Hex(0xc8323f), CurtainDark = Hex(0xa02433), CurtainDeep = Hex(0x741827);
    public static readonly SKColor WoodLight = Hex(0xe8b27a), Wood = Hex(0xd99a5e), WoodDark = Hex(0xb97643), WoodDeep = Hex(0x8f5431);

    public static readonly SKColor Red = Hex(0xf9344c), RedEdge = Hex(0xb81f37), RedGround = Hex(0xffdcd2);
    public static readonly SKColor Blue = Hex(0x386cb0), BlueEdge = Hex(0x264b80), BlueGround = Hex(0xdbe7f6);
    public static readonly SKColor Orange = Hex(0xff9914), OrangeEdge = Hex(0xc96f06);
    public static readonly SKColor Green = Hex(0x2a8c54), GreenEdge = Hex(0x1b6339), On = Hex(0x33a65e), OnShade = Hex(0x258048);
    public static readonly SKColor Off = Hex(0xcdbba3), OffShade = Hex(0xb5a187);

    /// <summary>Out of use: face, edge and text.</summary>
    public static readonly SKColor Idle = Hex(0xeadfce), IdleEdge = Hex(0xd3c4ae), IdleText = Hex(0x8a7a6c);

    public static readonly SKColor FocusRing = Hex(0x1d86ae), Error = Hex(0xd3203a);

    /// <summary>The shadow under every raised thing.</summary>
    public static readonly SKColor Shadow = Ink.WithAlpha(41);

    /// <summary>The dark house round the stage: what the picture leaves of a window of another shape.</summary>
    public static readonly SKColor House = Hex(0x3a1424);

    /// <summary>What lies over a screen while a dialog stands before it.</summary>
    public static readonly SKColor Dim = House.WithAlpha(158);

    public static SKColor Hex(uint rgb) => new(0xff000000 | rgb);

    /// <summary>Goes from one colour to another by a share.</summary>
    public static SKColor Mix(SKColor from, SKColor to, float share) => new(
        Mix(from.Red, to.Red, share), Mix(from.Green, to.Green, share), Mix(from.Blue, to.Blue, share), Mix(from.Alpha, to.Alpha, share));

    /// <summary>Both colours multiplied, as a tint does.</summary>
    public static SKColor Tinted(SKColor colour, SKColor tint) => tint == SKColors.White ? colour : new(
        (byte)(colour.Red * tint.Red / 255), (byte)(colour.Green * tint.Green / 255), (byte)(colour.Blue * tint.Blue / 255), (byte)(colour.Alpha * tint.Alpha / 255));

    private static byte Mix(byte from, byte to, float share) => (byte)MathF.Round(from + ((to - from) * share));
}
