using Engine;
using SkiaSharp;

/// <summary>A window that belongs to its screen: it opens when its node is activated, and deactivates it when it has left.</summary>
public class WindowBase : Popup
{
    public const float animationBgTime = 0.5f;

    private static readonly SKColor HiddenGround = SKColors.Black.WithAlpha(0), ShownGround = SKColors.Black.WithAlpha(128);

    /// <summary>The ground that darkens the screen behind the window.</summary>
    public Node? bgImage { get; init; }

    protected override void OnEnable() => OnInitialize();

    protected override void Fade(bool isOpening)
    {
        if (closeButton != null)
        {
            closeButton.Opacity = isOpening ? 0 : 1;
            closeButton.FadeTo(isOpening ? 1 : 0, animationTime, onRealTime: true);
        }

        if (bgImage != null)
        {
            bgImage.Tint = isOpening ? HiddenGround : ShownGround;
            bgImage.TintTo(isOpening ? ShownGround : HiddenGround, animationBgTime, onRealTime: true);
        }
    }
}
