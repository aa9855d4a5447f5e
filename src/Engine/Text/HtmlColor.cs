/*
 * Turns the colour value of a text tag into an SKColor, from hex digits or from a table of names.
 * The result tells whether the text was understood; color is set either way, so callers such as
 * Ink check the result first.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>Colours as texts name them: "#rrggbb", "#rrggbbaa" or a plain English name.</summary>
public static class HtmlColor
{
    /// <summary>
    /// Values hold no alpha; TryParse adds full opacity. Case does not matter.
    /// </summary>
    private static readonly Dictionary<string, uint> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = 0x000000,
        ["white"] = 0xffffff,
        ["red"] = 0xff0000,
        ["green"] = 0x008000,
        ["blue"] = 0x0000ff,
        ["yellow"] = 0xffff00,
        ["orange"] = 0xffa500,
        ["purple"] = 0x800080,
        ["brown"] = 0xa52a2a,
        ["grey"] = 0x808080,
        ["gray"] = 0x808080,
        ["silver"] = 0xc0c0c0,
        ["cyan"] = 0x00ffff,
        ["aqua"] = 0x00ffff,
        ["magenta"] = 0xff00ff,
        ["fuchsia"] = 0xff00ff,
        ["lime"] = 0x00ff00,
        ["teal"] = 0x008080,
        ["maroon"] = 0x800000,
        ["navy"] = 0x000080,
        ["olive"] = 0x808000,
        ["darkblue"] = 0x0000a0,
        ["lightblue"] = 0xadd8e6,
    };

    public static bool TryParse(ReadOnlySpan<char> text, out SKColor color)
    {
        text = text.Trim().Trim('"');
        if (text.StartsWith("#"))
        {
            var isRight = uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var number);
            // SKColor wants alpha in the top byte, the text has it last: "#ff000080" is turned
            // round to 0x80ff0000, a half transparent red.
            color = text.Length == 9 ? new SKColor((number >> 8) | (number << 24)) : new SKColor(number | 0xff000000);
            // Short forms such as "#fff" parse as a number but are refused by their length.
            return isRight && text.Length is 7 or 9;
        }

        var isKnown = Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out var named);
        color = new SKColor(named | 0xff000000);
        return isKnown;
    }
}
