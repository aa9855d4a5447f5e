/*
 * Holds the key colours and draws one filled key shape. Piece reuses one paint, one shape and one
 * corner array for all calls, so calls must not run at the same time on several threads.
 */
using SkiaSharp;

namespace InGame.corvane2018;

/// <summary>The colours of piano keys, and their shape: square at the back, round at the end.</summary>
internal static class PaperKeys
{
    public static readonly SKColor White = new(0xfffffaf0), WhiteEdge = new(0xffe6d3b3);
    public static readonly SKColor Yellow = new(0xffffe9ae), YellowEdge = new(0xfff3c766);
    public static readonly SKColor Black = new(0xff3b2a33), BlackEdge = new(0xff241820), BlackLight = new(0xff57434c);
    public static readonly SKColor Gold = new(0xffffd766), GoldEdge = new(0xffe3a92f), GoldLight = new(0xffffe39a);

    private static readonly SKPaint Paint = new() { IsAntialias = true };
    private static readonly SKRoundRect Shape = new();
    private static readonly SKPoint[] Corners = new SKPoint[4];

    public static void Piece(SKCanvas canvas, SKRect box, float radius, SKColor colour)
    {
        // Corners run clockwise from the upper left; the first two stay zero, which keeps the back
        // square.
        Corners[2] = Corners[3] = new(radius, radius);
        Shape.SetRectRadii(box, Corners);
        Paint.Color = colour;
        canvas.DrawRoundRect(Shape, Paint);
    }
}
