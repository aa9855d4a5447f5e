/*
 * Shows three buttons for natural, sharp and flat and keeps one of them selected. A click runs
 * through OnClick, which marks the button by way of UpdateAccidental and then raises the signal,
 * while Display and direct calls of UpdateAccidental change the choice without raising it. The
 * integer value of an Accidental serves as index into the button list and as position in the row,
 * so the enum and the creation order must agree.
 */
using Engine;

namespace InGame.corvane2018;

/// <summary>Natural, sharp and flat: the sign with which the child's next note is written.</summary>
public sealed class AccidentalButtons : Node
{
    private readonly List<Button> _buttons = [];

    public AccidentalButtons()
        : base("signs")
    {
        Size = (252, 120);
        foreach (var accidental in new[] { Accidental.Natural, Accidental.Sharp, Accidental.Flat })
        {
            var name = accidental.ToString().ToLowerInvariant();
            // The centres lie 88 apart at -88, 0 and 88; with a width of 76 that leaves gaps of 12
            // and fills the 252 of the node.
            var button = new Button(name)
            {
                Size = (76, 120),
                Radius = 24,
                At = (-88 + (88 * (int)accidental), 0),
                On = [new Image("cue/icon-" + name) { Size = (56, 56) }],
                Clicked = { () => OnClick((int)accidental) },
            };
            _buttons.Add(button);
            Add(button);
        }

        UpdateAccidental(Accidental.Natural);
    }

    /// <summary>
    /// Setting this directly does not recolour the buttons; UpdateAccidental does both.
    /// </summary>
    public Accidental Selected { get; set; }

    /// <summary>The child has chosen.</summary>
    public Signal<Accidental> ClickAccidentalButtonsCallback { get; } = new();

    /// <summary>
    /// The starting value goes straight to the backing field, so the loop over the buttons runs
    /// only on later assignments.
    /// </summary>
    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            foreach (var button in _buttons)
                button.Interactable = value;
        }
    } = true;

    /// <summary>Offers these signs, and always the natural one; with nothing to choose it goes away.</summary>
    public void Display(List<Accidental> accidentals)
    {
        // Falls back to natural first, so that a sign chosen earlier cannot stay selected once its
        // button is hidden.
        UpdateAccidental(Accidental.Natural);
        // An empty list or one with only naturals hides the whole node.
        Active = accidentals.Exists(accidental => accidental != Accidental.Natural);
        _buttons[(int)Accidental.Sharp].Active = accidentals.Contains(Accidental.Sharp);
        _buttons[(int)Accidental.Flat].Active = accidentals.Contains(Accidental.Flat);
    }

    public void Hide() => Active = false;

    public void UpdateAccidental(Accidental value)
    {
        Selected = value;
        for (var i = 0; i < _buttons.Count; i++)
            _buttons[i].Kind = i == (int)value ? PaperKind.Orange : PaperKind.Plain;
    }

    public void OnClick(int value)
    {
        // Selected is updated before the signal, so listeners that read it see the new sign.
        UpdateAccidental((Accidental)value);
        ClickAccidentalButtonsCallback.Raise(Selected);
    }
}
