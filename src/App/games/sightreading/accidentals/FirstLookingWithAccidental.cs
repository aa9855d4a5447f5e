/*
 * Runs one question at a time on either of two staffs that share a keyboard. Set draws a lesson
 * and shows its melody or chords; from then on OnClickKey passes each key to the staff, and
 * PlusScore closes the question once the staff has no more to ask. The level decides which staff
 * is in use, and Shown gives the code that serves both. The notes asked are kept as one flat list
 * for either form, which the keyboard, the lights and the note count read.
 */
using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;

namespace InGame.corvane2019.FirstLooking;

/// <summary>
/// Sharps, flats and key signatures: a short melody at the levels A and B, a row of chords at level G. The child plays it key
/// by key, and each right key counts.
/// </summary>
public sealed class FirstLookingWithAccidental : Question
{
    /// <summary>So many notes at level A are enough: the next question comes from level B, whatever the score.</summary>
    private const int EnoughNotes = 27;

    private const float LastSeconds = 30;

    private readonly AccidentalMelodies _melodies = new();
    private readonly AccidentalChords _chords = new();

    private List<PitchWithAccidental> _questionWithAccidental = [];
    private ScoreLevel _level;
    private int _answerCounter;
    private bool _isHinted;

    public required FirstLookingKeySignatureMusicSheet _sheet { get; init; }

    public required ChordSheet _chordSheet { get; init; }

    public required Keyboard _keyboard { get; init; }

    public required Button _hintButton { get; init; }

    private bool AsksChords => _level == ScoreLevel.G;

    private StaffRow Shown => AsksChords ? _chordSheet : _sheet;

    /// <summary>The keys to be played.</summary>
    private List<Pitch> Sounds => _questionWithAccidental.ConvertAll(note => note.Pitch);

    public override void Set(Grade grade, int stage, ScoreLevel level)
    {
        Log.Line($"初見臨時記号問題 {stage}:{level}");
        // Comes first, since AsksChords and Shown read it to choose the staff. Chords also need
        // several touches at once, so multi-touch follows the same choice.
        _level = level;
        var lesson = SignLessonExtension.OfStage(CourseTask.Inside(grade, stage)).GetRandom();
        (_sheet.Active, _chordSheet.Active, Game.Pointers.MultiTouch) = (!AsksChords, AsksChords, AsksChords);
        // Sounds still holds the previous question when a melody is drawn, which lets the draw
        // avoid repeating it; SetMelody replaces it afterwards.
        if (AsksChords)
            SetChords(_chords.GetQuestion(lesson));
        else
            SetMelody(_melodies.GetQuestion(lesson, level, Manager.Timer.Seconds < LastSeconds, Sounds));

        _isHinted = false;
        Shown.ResetHints();
        // where no signs stand behind the clef, there is nothing to hint at
        _hintButton.Interactable = Shown.Key.GetCountOfKeySignatures().Count > 0;
        _keyboard.Set(Sounds, Sounds.Max(), FirstLooking.IsLeft);
        _keyboard.HideHand();
        if (AsksChords)
            _chordSheet.SetKeyboard(_keyboard, FirstLooking.IsLeft);
        Log.Line($"ステージ:{(int)lesson} の問題を出題");
    }

    protected override void OnEnable()
    {
        _keyboard.OnClickEvent.Add(OnClickKey);
        _hintButton.Clicked.Add(OnClickHintButton);
    }

    /// <summary>
    /// The keyboard serves other questions too, so this one listens only while enabled. Multi-touch
    /// belongs to the whole game and would otherwise stay on after a chord question.
    /// </summary>
    protected override void OnDisable()
    {
        _keyboard.OnClickEvent.Remove(OnClickKey);
        _hintButton.Clicked.Remove(OnClickHintButton);
        Game.Pointers.MultiTouch = false;
    }

    private void SetMelody(PitchesWithAccidentalAndFingerNumber melody)
    {
        _questionWithAccidental = melody.Pitches;
        _sheet.Clef = melody.Clef;
        _sheet.SetKeySignatures(melody.Key);
        _sheet.Set(melody.Pitches);
        _sheet.SetFingerNumbers(melody.FingerNumbers(FirstLooking.IsLeft));
    }

    private void SetChords(ChordRow row)
    {
        // Flattened chord by chord, so a note that stands in two chords counts twice.
        _questionWithAccidental = [.. row.Chords.SelectMany(chord => chord)];
        _chordSheet.Clef = row.Clef;
        _chordSheet.SetKeySignatures(row.Key);
        _chordSheet.Set(row.Chords);
    }

    private void OnClickKey(Pitch pitch)
    {
        if (AsksChords)
        {
            _chordSheet.AddInput(pitch);
            _chordSheet.SetKeyboard(_keyboard, FirstLooking.IsLeft);
            LightKeys();
            if (_chordSheet.Current == null)
                PlusScore(_chordSheet.CorrectCount, _chordSheet.IsAllCorrect);
            return;
        }

        // The sign comes from the first note asked with this pitch; a key that is not in the
        // melody is passed as natural.
        _sheet.Judge(pitch, _questionWithAccidental.Find(note => note.Pitch == pitch)?.Accidental ?? Accidental.Natural);
        if (_sheet.HasFinished)
            PlusScore(_sheet.CorrectCount, _sheet.IsAllCorrect);
    }

    /// <summary>Shows the signs behind the clef, and which keys they mean here.</summary>
    private void OnClickHintButton()
    {
        _isHinted = true;
        Shown.OnClickHintButton();
        LightKeys();
    }

    private void LightKeys()
    {
        // In a melody all its keys may light up, in chords only those of the current one. After
        // the last chord Current is null and nothing is lit.
        var asked = AsksChords ? _chordSheet.Current?.Answer ?? [] : Sounds;
        foreach (var key in _keyboard.keys)
            key.IsLit = _isHinted && Shown.Key.HasAccidentalOn(key.Pitch) && asked.Contains(key.Pitch);
    }

    private void PlusScore(int right, bool isAllRight)
    {
        // The hint is taken back before LightKeys runs, which thereby turns every light off.
        _hintButton.Interactable = _isHinted = false;
        _keyboard.Disable();
        LightKeys();
        // Counts the notes asked, not those played right, and keeps adding up over all questions
        // and levels. Nine melodies of three notes reach 27, but the limit only takes effect in a
        // question at level A.
        _answerCounter += _questionWithAccidental.Count;
        if (_level == ScoreLevel.A && _answerCounter >= EnoughNotes)
        {
            _score.Bmin = 0;
            _score.UpdateTextColor();
        }

        // Points are given for the right notes even if others were wrong: two right notes give
        // twice _pointPerNote. displaysInCorrect is true only when not one was right.
        Mark(isAllRight, _pointPerNote * right, displaysInCorrect: right == 0);
    }
}
