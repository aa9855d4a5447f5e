using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>What tags decide for the letters inside them.</summary>
internal sealed record Ink(float Size, TextWeight Weight)
{
    /// <summary>Unset: the colour of the style.</summary>
    public SKColor? Color { get; init; }

    public bool IsSlanted { get; init; }

    public bool IsUnderlined { get; init; }

    public string? Link { get; init; }

    /// <summary>The ink inside a tag, or nothing when there is no such tag. A value that cannot be read changes nothing.</summary>
    public Ink? Inside(string tag, string value) => tag switch
    {
        "b" => this with { Weight = TextWeight.Black },
        "i" => this with { IsSlanted = true },
        "u" => this with { IsUnderlined = true },
        "link" => this with { Link = value },
        "color" => HtmlColor.TryParse(value, out var color) ? this with { Color = color } : this,
        "weight" => Enum.TryParse<TextWeight>(value, ignoreCase: true, out var weight) ? this with { Weight = weight } : this,
        "size" => this with { Size = SizeFrom(value) },
        _ => null,
    };

    private float SizeFrom(string value)
    {
        var isShare = value.EndsWith('%');
        if (!float.TryParse(value.AsSpan().TrimEnd('%'), CultureInfo.InvariantCulture, out var number) || !(number > 0 && number < 10000))
            return Size;
        return isShare ? Size * number / 100 : number;
    }
}
