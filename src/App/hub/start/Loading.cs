/*
 * Turns a node at a steady speed whatever the frame rate and, if there is a label, rewrites its
 * text with a changing number of dots.
 */
using Engine;

namespace Corvane2018.StartMenu;

/// <summary>The garland turns and the dots count while the app gets ready.</summary>
public sealed class Loading : Behaviour
{
    private const float DegreesPerSecond = 50, SecondsPerDot = 0.25f;

    private int _dotCounter;
    private float _timer;

    public required Node _imagesParentTransform { get; init; }

    public Label? _text { get; init; }

    protected override void OnUpdate()
    {
        _imagesParentTransform.Turn -= DegreesPerSecond * Time.Delta;
        if (_text == null)
            return;
        _timer += Time.Delta;
        if (_timer <= SecondsPerDot)
            return;
        // The dots run 1, 2, 3, 4, 0 and begin again.
        _dotCounter = (_dotCounter + 1) % 5;
        _timer = 0;
        _text.Text = LocalizationText.Get(Defines.TXT_LOADING) + new string('.', _dotCounter);
    }
}
