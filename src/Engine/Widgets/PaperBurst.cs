/*
 * Play throws the dice for all bits and sets the clock to zero; OnUpdate moves the clock on, and
 * OnDraw works out each place from the clock alone. Nothing is added up per bit, so the flight is
 * the same at any frame rate. The clock starts at its end, which keeps a new node invisible until
 * Play.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Bits of coloured paper that fly up from the middle of the node, flutter and fall. They fly once for each <see cref="Play"/>.</summary>
public sealed class PaperBurst : Node
{
    private const float Duration = 1.8f, Gravity = 900;

    private static readonly SKColor[] Colours = [Palette.Red, Palette.Blue, Palette.Orange, Palette.Green, Palette.Gold];

    private readonly Bit[] _bits = new Bit[40];
    private float _time = Duration;

    public PaperBurst() => Size = (1100, 1100);

    public bool IsPlaying => _time < Duration;

    protected internal override bool HasLook => IsPlaying;

    public void Play()
    {
        for (var i = 0; i < _bits.Length; i++)
        {
            // 90 degrees is straight up, so the bits leave within 55 degrees to either side of it.
            var way = Chance.Range(35f, 145f) * (MathF.PI / 180);
            var speed = Chance.Range(350f, 1150f);
            _bits[i] = new Bit(
                (MathF.Cos(way) * speed, MathF.Sin(way) * speed), Chance.Range(0f, 360f), Chance.Range(-400f, 400f), Chance.Range(4f, 9f), Colours[i % Colours.Length], i % 3 == 0);
        }

        _time = 0;
        Repaint();
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying)
            return;
        // This is scaled time, so the burst stands still in a held game.
        _time += Time.Delta;
        Repaint();
    }

    protected internal override void OnDraw(SKCanvas canvas)
    {
        // Full colour until the last 0.3 seconds, then down to nothing: at 1.65 seconds it is
        // half.
        var fade = Math.Clamp((Duration - _time) / 0.3f, 0, 1);
        canvas.Translate(Size.X / 2, Size.Y / 2);
        foreach (var bit in _bits)
        {
            // the air slows paper down: it soon falls evenly, and sways
            var slowed = (1 - MathF.Exp(-2.2f * _time)) / 2.2f;
            var x = (bit.Speed.X * slowed) + (MathF.Sin(_time * bit.Flutter) * 12);
            // With a drag of 2.2 the fall levels off at 900 / 2.2, about 409 units a second. Here
            // y points up, so it is negated for the canvas.
            var y = (bit.Speed.Y * slowed) - (Gravity * (_time - slowed) / 2.2f);
            canvas.Save();
            canvas.Translate(x, -y);
            canvas.RotateDegrees(bit.Turn + (bit.Spin * _time));
            // The height shrinks and turns negative with the cosine, which looks like a flat bit
            // turning over.
            canvas.Scale(1, MathF.Cos(_time * bit.Flutter));
            var colour = bit.Colour.WithAlpha((byte)(255 * fade));
            if (bit.IsRound)
                Brush.Circle(canvas, 0, 0, 6, colour);
            else
                Brush.Rect(canvas, new SKRect(-8, -4.5f, 8, 4.5f), 0, colour);
            canvas.Restore();
        }
    }

    private readonly record struct Bit(Vec2 Speed, float Turn, float Spin, float Flutter, SKColor Colour, bool IsRound);
}
