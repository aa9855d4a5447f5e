using bresvaldiLib;
using Engine;
using InGame.corvane2018;

/// <summary>A keyboard in a scroll view, moved by buttons, a bar or a finger. A note sounds until its key is let go.</summary>
public class ScrollableKeyboard(Pitch lowest = Pitch.C1, Pitch highest = Pitch.H6, float keyWidth = 104, float keyHeight = 300)
    : Keyboard(lowest, highest, keyWidth, keyHeight)
{
    private readonly ReleaserAudioSourceManager releaser = new();
    private ScrollView? _scrollRect;
    private bool _wasDraggable;
    private int _touchCount;

    /// <summary>Where a bar moves the view, a finger on the keys only plays.</summary>
    public bool IsScrollableByBar { get; init; } = true;

    internal override bool KeepsDrags => IsScrollableByBar;

    public override void OnClick(Pitch pitch, Source audioSource) { }

    public override void KeyDown(Pitch pitch, Source audioSource)
    {
        releaser.Play((int)pitch + PitchExtension.MidiOfC4, 1);
        if (IsScrollableByBar && _touchCount++ == 0 && _scrollRect != null)
            (_wasDraggable, _scrollRect.Draggable) = (_scrollRect.Draggable, false);
        OnClickEvent.Raise(pitch);
    }

    public override void KeyUp(Pitch pitch)
    {
        releaser.Release((int)pitch + PitchExtension.MidiOfC4);
        // a lock that was set before the press stays
        if (IsScrollableByBar && --_touchCount == 0)
            _scrollRect?.Draggable = _wasDraggable;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Add(releaser);
        _scrollRect = Above<ScrollView>();
        _scrollRect?.Scrolled.Add(GiveLettersToWindow);
        GiveLettersToWindow();
    }

    private void GiveLettersToWindow()
    {
        if (_scrollRect != null)
            GiveLettersFrom(FirstStepIn(_scrollRect));
    }
}
