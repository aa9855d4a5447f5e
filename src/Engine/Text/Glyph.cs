using SkiaSharp;

namespace Engine;

/// <summary>One character in one typeface; all measures are shares of the text size.</summary>
internal readonly record struct Glyph(SKTypeface Face, ushort Id, float Width, GlyphFit Fit);
