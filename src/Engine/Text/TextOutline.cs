using SkiaSharp;

namespace Engine;

/// <summary>A rim round every letter, and the same rim once more <paramref name="Drop"/> lower, as if the letters were thick.</summary>
public readonly record struct TextOutline(SKColor Color, float Width, float Drop = 0);
