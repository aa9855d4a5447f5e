using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;

namespace InGame.corvane2019.FirstLooking.Old;

/// <summary>
/// The main question: neighbouring notes, then melodies with fingers, then rows of chords. Inside, stages have numbers that
/// run through all grades: 13 to 21 are lines of notes, 22 to 38 melodies, and from 39 on there are chords.
/// </summary>
public sealed class FirstLookingOld : Question
{
    private const int FirstMelody = 22, LastMelody = 38, LastPairs = 45, MelodiesFirst = 50;

    /// <summary>With more points than this, lines of an earlier stage come back late in level B.</summary>
    private const int PointsOfReview = 124;

    /// <summary>So near the end of a play the child gets only what is quick to play.</summary>
    private const float LastSeconds = 30;

    private NoteLines _lines = new(0, isAdvanced: false);
    private List<Pitch> _question = [];
    private List<List<Pitch>> _questionChords = [];
    private int _stage, _currentStage, _setCounter;
    private bool _isAdvanced;

    public required FirstLookingMusicSheet _sheet { get; init; }

    public required ChordSheet _chordSheet { get; init; }

    public required Keyboard _keyboard { get; init; }

    private static bool IsGrading => InGameManager.Stage == 0;

    private bool AsksChords => _currentStage > LastMelody;

    public override void Set(Grade grade, int stage, ScoreLevel level)
    {
        var number = CourseTask.Inside(grade, stage);
        (_isAdvanced, _currentStage) = (grade != Grade.G1, number);
        if (number != _stage)
            _lines = new NoteLines(number, _isAdvanced);
        _stage = number;
        // chords of the first grade rest near the end, and wait for the points of level B in its last stage
        if (!_isAdvanced && AsksChords && (_stage < MelodiesFirst ? Manager.Timer.Seconds <= LastSeconds : level == ScoreLevel.A))
            _currentStage = LastMelody;

        (_sheet.Active, _chordSheet.Active, Game.Pointers.MultiTouch) = (!AsksChords, AsksChords, AsksChords);
        if (AsksChords)
            SetChords();
        else
            SetLine(level);
        Log.Line($"ステージ:{_stage} の問題を出題");
    }

    protected override void OnEnable() => _keyboard.OnClickEvent.Add(OnClickKey);

    protected override void OnDisable()
    {
        _keyboard.OnClickEvent.Remove(OnClickKey);
        Game.Pointers.MultiTouch = false;
    }

    private void SetLine(ScoreLevel level)
    {
        _questionChords = [];
        var isLate = Manager.Timer.Seconds < LastSeconds;
        var isReview = level == ScoreLevel.B && _stage > 15 && _score.Value > PointsOfReview && !IsGrading;
        var line = _currentStage < FirstMelody
            ? _lines.GetQuestion(level, isReview, _question, IsGrading && level == ScoreLevel.B ? Clef.F : null)
            : FingerLines.GetQuestion(_currentStage, level, _isAdvanced, isLate, _question, isNearMiddleC: _stage >= MelodiesFirst);
        _question = line.Pitches;
        _sheet.Clef = line.Clef;
        _sheet.Set(_question);
        _sheet.SetFingerNumbers(line.FingerNumbers(FirstLooking.IsLeft));

        // only the first stages still say where the hand begins
        if (_stage is >= 15 and <= 25)
            _keyboard.SetOnlyFirstPitchName(_question, _question.Max(), FirstLooking.IsLeft);
        else
            _keyboard.Set(_question, _question.Max(), FirstLooking.IsLeft);
        if (_currentStage >= 15)
            _keyboard.HideHand();
    }

    private void SetChords()
    {
        if (!_isAdvanced)
            RaiseLevel();
        var level = _score.Level;
        if (_currentStage < MelodiesFirst || level == ScoreLevel.B)
            _setCounter++;
        var isFClef = _isAdvanced && MRandom.RandomBool();
        _questionChords = FirstlookingHarmonies.GetPattern(_currentStage, level, isFClef, _questionChords);
        _question = [.. _questionChords.SelectMany(chord => chord)];
        foreach (var chord in _questionChords)
            Log.Line(string.Join(",", chord));

        _chordSheet.Clef = isFClef ? Clef.F : Clef.G;
        _chordSheet.Set(_questionChords.ConvertAll(chord => chord.ConvertAll(pitch => new PitchWithAccidental(pitch))));
        // first the whole row, so that the keyboard can stay where it is
        _keyboard.Set(_question, _question.Max(), FirstLooking.IsLeft);
        _keyboard.HideHand();
        _chordSheet.SetKeyboard(_keyboard, FirstLooking.IsLeft);
    }

    /// <summary>Chords take their time, so it is their number that leads to the next level, whatever the score.</summary>
    private void RaiseLevel()
    {
        var (b, g) = _currentStage switch
        {
            <= LastPairs => (5, 10),
            < MelodiesFirst => (3, 8),
            _ => (-1, 5),
        };
        if (_setCounter == b)
            _score.Bmin = 0;
        else if (_setCounter == g)
            _score.Gmin = 0;
        else
            return;
        _score.UpdateTextColor();
    }

    private void OnClickKey(Pitch pitch)
    {
        if (!AsksChords)
        {
            _sheet.Judge(pitch, Accidental.Natural);
            if (_sheet.HasFinished)
                PlusScore(_sheet.CorrectCount, _sheet.IsAllCorrect);
            return;
        }

        _chordSheet.AddInput(pitch);
        _chordSheet.SetKeyboard(_keyboard, FirstLooking.IsLeft);
        if (_chordSheet.Current == null)
            PlusScore(_chordSheet.CorrectCount, _chordSheet.IsAllCorrect);
    }

    private void PlusScore(int right, bool isAllRight)
    {
        _keyboard.Disable();
        Mark(isAllRight, _pointPerNote * right, displaysInCorrect: right == 0);
    }
}
