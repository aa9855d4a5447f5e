/*
 * Extends the paper button with a click sound and with optional pictures and a tint that follow
 * its state. The constructor hooks the sound to the click, and each state change then switches the
 * pictures and passes a colour to the group. Pictures and group may be missing, and are then
 * skipped.
 */
using Corvane2018.BGM;
using Engine;
using SkiaSharp;

/// <summary>The app's usual button: paper that gives way, a sound, and pictures of its own for its states where a screen has them.</summary>
public class CorvaneDefaultButton : PaperButton
{
    public CorvaneDefaultButton()
        : this("") { }

    /// <summary>
    /// The sound type is read at the click, so a value given in an object initializer counts
    /// although it is set after this constructor.
    /// </summary>
    public CorvaneDefaultButton(string name)
        : base(name) => Clicked.Add(() => ButtonSounds.Play(buttonSeType));

    public ButtonSeType buttonSeType { get; init; } = ButtonSeType.DEFAULT;

    public Node? normalImage { get; init; }

    public Node? pressedImage { get; init; }

    public Node? disableImage { get; init; }

    public ColorGroup? colorGroup { get; init; }

    public SKColor enableColor { get; init; } = SKColors.White;

    public SKColor disableColor { get; init; } = SKColors.White;

    public bool isDisabled => State == WidgetState.Disabled;

    public bool isPressed => State == WidgetState.Pressed;

    protected override void OnStateChanged(WidgetState state, bool instant)
    {
        base.OnStateChanged(state, instant);
        // The choice goes by State rather than by the parameter, so State must already hold the
        // new value here. One picture at most is on; a state without its own picture does not fall
        // back to the normal one.
        Show(disableImage, isDisabled);
        Show(pressedImage, isPressed);
        Show(normalImage, !isDisabled && !isPressed);
        if (colorGroup != null)
            colorGroup.Colour = isDisabled ? disableColor : enableColor;
    }

    private static void Show(Node? image, bool isShown)
    {
        if (image != null)
            image.Active = isShown;
    }
}
