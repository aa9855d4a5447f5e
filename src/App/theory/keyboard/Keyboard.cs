using bresvaldiLib;
using Engine;
using QuenteralMusicalScore;

namespace InGame.corvane2018;

/// <summary>
/// The piano of the games. It slides in whole white keys until the notes of a question are in sight,
/// lets only these be played, and tells what was played.
/// </summary>
public class Keyboard : PianoRow
{
    /// <summary>From C to C, where no case says otherwise.</summary>
    private const int UsualKeys = 8;

    protected readonly List<KeyboardKey> _keys;
    protected readonly Hand _handImage;
    protected List<KeyboardKey> _activeKeys = [];
    protected Vec2 _defaultPosition;
    protected Vec2 _defaultHandPosition;

    private KeyboardCase? _case;
    private bool _isSettled;

    /// <summary>White keys by which the row has slid, kept from question to question.</summary>
    protected int _shiftAmount;

    public Keyboard(Pitch lowest = Pitch.C1, Pitch highest = Pitch.H6, float keyWidth = 104, float keyHeight = 300, bool hasNames = false)
        : base(lowest, highest, (keyWidth, keyHeight), pitch => new KeyboardKey(pitch, hasNames))
    {
        Name = "keyboard";
        _keys = AllBelow<KeyboardKey>();
        // the fingers reach to where the black keys end
        _handImage = new Hand(keyWidth) { Active = false, Anchor = (Pivot.X, 1), At = (2.5f * keyWidth, -(0.56f * keyHeight) - (150 * keyWidth / 104)) };
        Add(_handImage);
    }

    /// <summary>Sounds when a key goes down; otherwise when it is let go on the same key.</summary>
    public bool _isPlayingOnPointerDown { get; init; } = true;

    /// <summary>Where keys have names, all in sight show them; otherwise only the first note that a game wants to help with.</summary>
    public bool NamesAllKeys { get; init; } = true;

    public IReadOnlyList<KeyboardKey> keys => _keys;

    /// <summary>A key was played.</summary>
    public Signal<Pitch> OnClickEvent { get; } = new();

    /// <summary>A playable key was let go.</summary>
    public Signal<Pitch> OnPointerUpEvent { get; } = new();

    /// <summary>Whether a finger that wanders on a key goes on playing, instead of dragging the view.</summary>
    internal virtual bool KeepsDrags => false;

    /// <summary>The key with this MIDI number.</summary>
    public KeyboardKey getKey(int pitch) => _keys.First(key => (int)key.Pitch + PitchExtension.MidiOfC4 == pitch);

    /// <summary>Shows a question's notes and the hand at the lowest of them.</summary>
    public virtual void Set(List<Pitch> pitches, Pitch highestPitch, bool isLeft = false)
    {
        Prepare(pitches, isLeft);
        SetPosition(pitches, highestPitch, enableAllKeys: false);
    }

    /// <summary>The same for notes written with signs.</summary>
    public void Set(List<Pitch> pitches, List<PitchWithAccidental> accidentals, bool isLeft = false)
    {
        Prepare(pitches, isLeft);
        SetPosition(pitches, accidentals, enableAllKeys: false);
    }

    /// <summary>Helps only with the first note: no hand, and one name.</summary>
    public void SetOnlyFirstPitchName(List<Pitch> pitches, Pitch highestPitch, bool isLeft = false)
    {
        Set(pitches, highestPitch, isLeft);
        HideHand();
        foreach (var key in _keys)
            key.ShowsName = key.Pitch == pitches[0];
    }

    public void HideHand() => _handImage.Active = false;

    public void Disable()
    {
        foreach (var key in _keys)
            key.Interactable = false;
    }

    /// <summary>All keys in sight answer again.</summary>
    public void Enable()
    {
        foreach (var key in _activeKeys)
            key.Interactable = true;
    }

    /// <summary>Leaves only one of the octaves of a note playable.</summary>
    public void DisableOctave(Pitch pitch)
    {
        foreach (var key in _activeKeys.FindAll(key => key.Pitch != pitch && PitchExtension.Class(key.Pitch) == PitchExtension.Class(pitch)))
        {
            _activeKeys.Remove(key);
            key.SetActive(false);
        }
    }

    /// <summary>Makes a range of keys playable and no others; the row does not slide.</summary>
    public void SetKey(Pitch lowestPitch, Pitch highestPitch)
    {
        _activeKeys = _keys.FindAll(key => key.Pitch >= lowestPitch && key.Pitch <= highestPitch);
        foreach (var key in _keys)
            key.SetActive(key.Pitch >= lowestPitch && key.Pitch <= highestPitch);
    }

    public virtual void OnClick(Pitch pitch, Source audioSource)
    {
        if (!_isPlayingOnPointerDown)
            Play(pitch, audioSource);
    }

    public virtual void KeyDown(Pitch pitch, Source audioSource)
    {
        if (_isPlayingOnPointerDown && KeyOf(pitch).Interactable)
            Play(pitch, audioSource);
    }

    public virtual void KeyUp(Pitch pitch)
    {
        if (KeyOf(pitch).Interactable)
            OnPointerUpEvent.Raise(pitch);
    }

    protected override void OnCreate()
    {
        Settle();
        GiveLettersFrom(_shiftAmount);
        LoadSounds();
    }

    /// <summary>Reads the notes before the first one is struck.</summary>
    protected virtual void LoadSounds() =>
        KobriSoundController.Instance.load((int)_keys.Min(key => key.Pitch) + PitchExtension.MidiOfC4, (int)_keys.Max(key => key.Pitch) + PitchExtension.MidiOfC4);

    /// <summary>
    /// Slides until this note's key stands where middle C does. A sign is worth half a white key; the case then shows one more,
    /// and none of them is cut.
    /// </summary>
    protected void SlideTo(ScorePitch note)
    {
        Settle();
        var steps = note.location - ScorePitch.fromPitch(PitchExtension.MidiOfC4).location + ((int)note.accidental / 2f);
        var first = (int)MathF.Floor(steps);
        At = _defaultPosition - (steps * KeySize.X, 0);
        _case?.Show(_case.UsualKeys + (steps > first ? 1 : 0));
        GiveLettersFrom(first);
    }

    protected virtual void SetHandPosition(List<Pitch> pitches, bool isLeft)
    {
        _handImage.IsLeft = isLeft;
        _handImage.At = _defaultHandPosition + (Step(pitches.Min()) * KeySize.X + (isLeft ? 10 : 0), 0);
    }

    /// <summary>
    /// Slides no further than needed for all notes to lie whole in the case, which grows when they need more than its keys.
    /// Five notes get one more in any case, so that a hand seldom has to leave its place.
    /// </summary>
    protected virtual void SetPosition(List<Pitch> pitches, Pitch highestPitch, bool enableAllKeys)
    {
        // a black key needs the white ones on both its sides
        var (first, last) = (Step(pitches.Min()), Step(highestPitch) + (highestPitch.HasAccidental() ? 1 : 0));
        var usual = _case?.UsualKeys ?? UsualKeys;
        var count = Math.Max(usual + (pitches.Count == 5 ? 1 : 0), last - first + 1);
        _shiftAmount = Math.Clamp(_shiftAmount, last - count + 1, first);

        At = _defaultPosition - (Scale.X * (_shiftAmount + ((count - usual) / 2f)) * KeySize.X, 0);
        _case?.Show(count);
        GiveLettersFrom(_shiftAmount);
        Activate(pitches, count, enableAllKeys);
    }

    /// <summary>The spelling does not matter: a sharp and its flat are one key.</summary>
    protected virtual void SetPosition(List<Pitch> pitches, List<PitchWithAccidental> accidentals, bool enableAllKeys) =>
        SetPosition(pitches, pitches.Max(), enableAllKeys);

    /// <summary>Remembers where it stands unmoved. Notes may be set before it is on the screen.</summary>
    private void Settle()
    {
        if (_isSettled)
            return;
        _isSettled = true;
        _defaultPosition = At;
        _defaultHandPosition = _handImage.At;
        _case = Above<KeyboardCase>();
    }

    private void Prepare(List<Pitch> pitches, bool isLeft)
    {
        Settle();
        _handImage.Active = true;
        Disable();
        SetHandPosition(pitches, isLeft);
    }

    private void Activate(List<Pitch> pitches, int count, bool enableAllKeys)
    {
        var allAnswer = KeyboardRule.AllKeysAnswer();
        _activeKeys = [];
        foreach (var key in _keys)
        {
            var place = Step(key.Pitch) - _shiftAmount;
            var isPlayable = enableAllKeys || (allAnswer ? place >= -1 && place <= count : pitches.Contains(key.Pitch));
            var isActive = isPlayable || (place >= 0 && place < count);
            key.SetActive(isActive);
            key.ShowsName = isActive && NamesAllKeys;
            key.Interactable = isPlayable;
            if (isActive)
                _activeKeys.Add(key);
        }
    }

    private KeyboardKey KeyOf(Pitch pitch) => _keys.Find(key => key.Pitch == pitch)!;

    private void Play(Pitch pitch, Source audioSource)
    {
        audioSource.Stop();
        audioSource.Play();
        OnClickEvent.Raise(pitch);
    }
}
