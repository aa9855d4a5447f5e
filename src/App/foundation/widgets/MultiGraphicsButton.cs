/*
 * Passes each change of the button's state on to the pictures below its face, which then take one
 * common tint, either at once or by a fade.
 */
using Engine;
using SkiaSharp;

/// <summary>A button made of several pictures that change their colour together.</summary>
public sealed class MultiGraphicsButton : Button
{
    public float fadeDuration { get; init; } = 0.1f;

    /// <summary>Everything that is drawn on the button.</summary>
    public IReadOnlyList<Node> Graphics => field ??= [.. Face.AllBelow<Node>(alsoInactive: true).Where(node => node != Face)];

    public void ColorTween(SKColor color, bool instant)
    {
        // Graphics is gathered on first use and kept, so a picture added to the face after that is
        // not tinted.
        foreach (var graphic in Graphics)
        {
            if (instant)
                graphic.Tint = color;
            else
                graphic.TintTo(color, fadeDuration, onRealTime: true);
        }
    }

    protected override void OnStateChanged(WidgetState state, bool instant)
    {
        base.OnStateChanged(state, instant);
        // Disabled has the grey of Pressed at an alpha of 128 out of 255, so about half
        // transparent.
        ColorTween(state switch
        {
            WidgetState.Pressed => new SKColor(200, 200, 200),
            WidgetState.Disabled => new SKColor(200, 200, 200, 128),
            _ => SKColors.White,
        }, instant);
    }
}
