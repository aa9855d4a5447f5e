/*
 * Shows one of up to five pictures according to the on/off value and the widget state. State
 * changes either settle at once or start a press or release motion, which ends in the same
 * settling step. That step stops both motions and sets picture, opacity, tint and pose together,
 * so every path ends in a complete state. The two motions and the pressed flag are shared by all
 * these paths.
 */
using Corvane2018.BGM;
using Engine;
using SkiaSharp;

/// <summary>The app's usual toggle: a picture for each state, faded into each other, and a part that moves under the finger.</summary>
public sealed class CorvaneDefaultToggle : Toggle
{
    private Motion? pressSequence, releaseSequence;

    public CorvaneDefaultToggle()
        : this("") { }

    /// <summary>
    /// With isDefaultCallback off, a change is silent unless other code calls PlaySe.
    /// </summary>
    public CorvaneDefaultToggle(string name)
        : base(name) => Changed.Add(_ =>
        {
            if (isDefaultCallback)
                PlaySe();
        });

    public required Node normalImage { get; init; }

    public required Node toggleImage { get; init; }

    public Node? pressedNormalImage { get; init; }

    public Node? pressedToggleImage { get; init; }

    public Node? disableImage { get; init; }

    public ColorGroup? colorGroup { get; init; }

    public Label? textMesh { get; init; }

    public SKColor enableColor { get; init; } = SKColors.White;

    public SKColor disableColor { get; init; } = SKColors.White;

    public Node? animRootTransform { get; init; }

    public Vec2 normalPosition { get; init; }

    public Vec2 pressPosition { get; init; }

    public Vec2 normalScale { get; init; } = Vec2.One;

    public Vec2 pressScale { get; init; } = Vec2.One;

    public float positionDuration { get; init; } = 0.08f;

    public float scaleDuration { get; init; } = 0.08f;

    public float fadeDuration { get; init; } = 0.08f;

    public ButtonSeType buttonSeType { get; init; } = ButtonSeType.DEFAULT;

    public bool isDefaultCallback { get; init; } = true;

    /// <summary>
    /// Records the pose last shown or headed for, not the widget state; it decides whether leaving
    /// a press needs a release motion.
    /// </summary>
    public bool isPressed { get; private set; }

    /// <summary>
    /// The initial empty text goes straight to the backing field, so the label keeps its own text
    /// until this is set. The label must be assigned first to receive it.
    /// </summary>
    public string text
    {
        get;
        set
        {
            field = value;
            if (textMesh != null)
                textMesh.Text = value;
        }
    } = "";

    /// <summary>
    /// Evaluated anew at each use, so it follows IsOn even during a motion.
    /// </summary>
    private Node Top => IsOn ? toggleImage : normalImage;

    /// <summary>Shows it on or off without a sound and without telling anybody.</summary>
    public void SetToggle(bool isOn) => Show(isOn);

    public void PlaySe() => ButtonSounds.Play(buttonSeType);

    protected override void OnSwitched() => ShowOnly(Top);

    protected override void OnStateChanged(WidgetState state, bool instant)
    {
        switch (state)
        {
            case WidgetState.Disabled:
                // Without a picture for the disabled state the current on or off picture stays,
                // and only the tint tells the difference.
                Settle(disableImage ?? Top, disableColor, isPressed: false);
                break;
            case WidgetState.Pressed when instant:
                Settle((IsOn ? pressedToggleImage : pressedNormalImage) ?? Top, enableColor, isPressed: true);
                break;
            case WidgetState.Pressed:
                Press();
                break;
            // Being selected changes neither picture nor pose, and leaves a running motion alone.
            case WidgetState.Selected:
                break;
            default:
                // Only a toggle shown as pressed has something to fade back from; otherwise the
                // resting look is set at once.
                if (instant || !isPressed)
                    Settle(Top, enableColor, isPressed: false);
                else
                    Release();
                break;
        }
    }

    /// <summary>The upper picture fades and uncovers the pressed one, while the toggle goes to its pressed pose.</summary>
    private void Press()
    {
        // Both motions drive the same opacity and pose, so the opposite one must stop before this
        // one starts.
        releaseSequence?.Stop();
        isPressed = true;
        var (top, below) = (Top, IsOn ? pressedToggleImage : pressedNormalImage);
        ShowOnly(top, below);
        top.Opacity = 1;
        // Without a pressed picture the fade goes from 1 to 1, so the toggle does not vanish while
        // the pose changes.
        pressSequence = TakePose(pressPosition, pressScale, below == null ? 1 : 0);
        pressSequence.Then(() => Settle(below ?? top, enableColor, isPressed: true));
    }

    private void Release()
    {
        pressSequence?.Stop();
        isPressed = false;
        var top = Top;
        ShowOnly(top, IsOn ? pressedToggleImage : pressedNormalImage);
        // The resting picture starts invisible and fades in over the pressed one, which stays
        // visible beneath it.
        top.Opacity = 0;
        releaseSequence = TakePose(normalPosition, normalScale, 1);
        // Top is asked for again because IsOn may have changed since the motion began.
        releaseSequence.Then(() => Settle(Top, enableColor, isPressed: false));
    }

    private Motion TakePose(Vec2 position, Vec2 scale, float opacity)
    {
        var root = animRootTransform ?? this;
        var fade = Top.FadeTo(opacity, fadeDuration, onRealTime: true);
        // Without a part to move, only the fade runs and the pose settings have no effect.
        return animRootTransform == null
            ? fade
            : new Together(fade, root.MoveTo(position, positionDuration), root.ScaleTo(scale, scaleDuration)) { OnRealTime = true };
    }

    /// <summary>The end of every change, and the whole of one that nobody watches.</summary>
    private void Settle(Node shown, SKColor colour, bool isPressed)
    {
        // Both motions are stopped first, or one still running could overwrite the values set
        // below.
        pressSequence?.Stop();
        releaseSequence?.Stop();
        this.isPressed = isPressed;
        ShowOnly(shown);
        // An earlier press may have faded this picture to 0, so showing it is not enough.
        shown.Opacity = 1;
        if (colorGroup != null)
            colorGroup.Colour = colour;
        if (animRootTransform == null)
            return;
        animRootTransform.At = isPressed ? pressPosition : normalPosition;
        animRootTransform.Scale = isPressed ? pressScale : normalScale;
    }

    private void ShowOnly(Node shown, Node? alsoShown = null)
    {
        // Missing pictures are skipped, so an absent second picture matches nothing and every
        // other picture is switched off.
        foreach (var image in (Node?[])[normalImage, toggleImage, pressedNormalImage, pressedToggleImage, disableImage])
        {
            if (image != null)
                image.Active = image == shown || image == alsoShown;
        }
    }
}
