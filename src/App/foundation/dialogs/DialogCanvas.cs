using System.Collections;
using Engine;
using SkiaSharp;

/// <summary>The dark ground on which dialogs stand, above everything that the screen shows.</summary>
public sealed class DialogCanvas : Behaviour
{
    public const float animationTime = 0.5f;

    private static readonly SKColor Hidden = SKColors.White.WithAlpha(0), Shown = SKColors.Black.WithAlpha(128);

    private readonly Box _background = new() { Name = "background", Fill = Rim.None, BlocksTouch = true };

    public Node SafeArea { get; } = new("safeArea") { Fill = Rim.None };

    public static DialogCanvas Open()
    {
        var canvas = new DialogCanvas();
        Scenes.Spawn(new Canvas("DialogCanvas", Canvas.Dialogs) { Children = [canvas._background, canvas.SafeArea], Behaviours = [canvas] });
        return canvas;
    }

    /// <summary>Darkens the screen, also when it was just about to become light again.</summary>
    public void OnInitialize()
    {
        StopRoutines();
        if (!Node.Active)
            _background.Tint = Hidden;
        Node.Active = true;
        _background.TintTo(Shown, animationTime, onRealTime: true);
    }

    public void OnClose()
    {
        if (Node.Active)
            StartRoutine(Leave());
    }

    protected override void OnCreate() => _background.Tint = Hidden;

    /// <summary>Takes nobody's last words: a dialog that still leaves has listeners who wait for its end.</summary>
    private IEnumerator Leave()
    {
        yield return _background.TintTo(Hidden, animationTime, onRealTime: true);
        yield return Wait.Until(() => SafeArea.Children.All(dialog => !dialog.Active));
        Node.Active = false;
    }
}
