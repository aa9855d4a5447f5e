using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;

namespace InGame.corvane2019.FirstLooking.Normal;

/// <summary>The first stages: a few notes of one chord, and a hand that already lies on its keys.</summary>
public sealed class FirstLookingNormal : Question
{
    private List<Pitch> _question = [];

    public required FirstLookingMusicSheet _sheet { get; init; }

    public required Keyboard _keyboard { get; init; }

    public override void Set(Grade grade, int stage, ScoreLevel level)
    {
        _question = QuestionPatterns.GetQuestion(grade, stage, level, _question);
        Log.Line(string.Join(",", _question));
        _sheet.Clef = grade == Grade.G2 ? Clef.F : Clef.G;
        _sheet.Set(_question);
        // the whole hand is to be seen, not only the keys of this line
        _keyboard.Set(_question, _question.Min().Get(4), FirstLooking.IsLeft);
    }

    protected override void OnEnable() => _keyboard.OnClickEvent.Add(OnClickKey);

    protected override void OnDisable() => _keyboard.OnClickEvent.Remove(OnClickKey);

    private void OnClickKey(Pitch pitch)
    {
        _sheet.Judge(pitch, Accidental.Natural);
        if (!_sheet.HasFinished)
            return;
        _keyboard.Disable();
        Mark(_sheet.IsAllCorrect, _pointPerNote * _sheet.CorrectCount, displaysInCorrect: _sheet.CorrectCount == 0);
    }
}
