/*
 * Holds fixed colours, most of them parsed from hexadecimal text once, when the class is
 * initialized, and offers the same parser to other code. A second name forwards to the first, so a
 * change to one colour shows under both names. White and Black come from SkiaSharp.
 */
using System.Globalization;
using Engine;
using SkiaSharp;

namespace Corvane2018.MasterData;

/// <summary>The palette of notes, marks and highlights. Some colours have two names.</summary>
public static class QuenteralColor
{
    public static SKColor Red { get; } = GetColor("f9344c");

    public static SKColor CarrotOrange { get; } = GetColor("fc4e32");

    public static SKColor Orange { get; } = GetColor("ff9914");

    public static SKColor Yellow { get; } = GetColor("fff231");

    public static SKColor Canarry => Yellow;

    public static SKColor ShuttlesGreen { get; } = GetColor("99d02b");

    public static SKColor CobaltGreen { get; } = GetColor("33a65e");

    public static SKColor Green => CobaltGreen;

    public static SKColor TurquoiseGreen { get; } = GetColor("1aa18e");

    public static SKColor CeruleanBlue { get; } = GetColor("1d86ae");

    public static SKColor CobaltBlue { get; } = GetColor("386cb0");

    public static SKColor Blue => CobaltBlue;

    public static SKColor Violet { get; } = GetColor("6964ad");

    public static SKColor Mallow { get; } = GetColor("a45aaa");

    public static SKColor Purple => Mallow;

    public static SKColor Pink { get; } = GetColor("df4c94");

    public static SKColor PeonyPurple => Pink;

    public static SKColor White => SKColors.White;

    public static SKColor LightGray { get; } = GetColor("e5e5e5");

    public static SKColor Gray { get; } = GetColor("7f7f7f");

    public static SKColor Black => SKColors.Black;

    public static SKColor Maroon { get; } = GetColor("632A31");

    public static SKColor RawUmber { get; } = GetColor("6c4919");

    public static SKColor Olive { get; } = GetColor("695b18");

    public static SKColor BottleGreen { get; } = GetColor("345934");

    public static SKColor PrussianBlue { get; } = GetColor("16344f");

    /// <summary>From six hexadecimal digits, or eight with the opacity last.</summary>
    public static SKColor GetColor(string str)
    {
        // The length is checked first because the parser alone would take shorter texts too.
        // AllowHexSpecifier lets neither signs, spaces nor a 0x prefix through.
        if (str.Length is 6 or 8 && uint.TryParse(str, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var digits))
        {
            // Six digits move up one byte and get full opacity: f9344c becomes f9344cff.
            var rgba = str.Length == 6 ? (digits << 8) | 0xff : digits;
            // Each cast keeps the lowest eight bits of its shift, so f9344cff gives f9, 34, 4c and
            // the opacity ff.
            return new((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba);
        }

        // A malformed text does not throw: it is logged, and the caller gets a fully transparent
        // colour.
        Log.Error("色を指定する文字列に誤りがあります");
        return SKColor.Empty;
    }
}
