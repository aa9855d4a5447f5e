/*
 * Fills a chain of dropdowns and starts the chosen play. A change runs downwards: game, grade,
 * stage, level, then day, and each handler refills or hides what lies below and calls the next.
 * The choices are not stored; the private properties read them from the dropdowns whenever they
 * are needed. The chosen day lives outside, in the app's DayOffset. The start button writes the
 * choices into shared objects and then loads the play.
 */
using System.Collections;
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;

namespace InGame.corvane2019;

/// <summary>Starts a play past the menus and the child's progress. Each choice decides what the ones below it offer.</summary>
public sealed class StageSelect : Behaviour
{
    /// <summary>
    /// In the order of the level dropdown's options after the first: value 0 forces nothing, value
    /// 1 is Levels[0], which is A.
    /// </summary>
    private static readonly ScoreLevel[] Levels = [ScoreLevel.A, ScoreLevel.B, ScoreLevel.G];

    public required Dropdown _appDropdown { get; init; }

    public required Dropdown _gradeDropdown { get; init; }

    public required Dropdown _stageDropdown { get; init; }

    public required Dropdown _levelDropdown { get; init; }

    public required Dropdown _readingDayDropdown { get; init; }

    public required Dropdown _bongoDayDropdown { get; init; }

    public required Button _startButton { get; init; }

    private App.Type _type => (App.Type)_appDropdown.Value;

    /// <summary>
    /// Right only while the offered grades begin at 1 and have no gaps, since the dropdown knows
    /// just an index.
    /// </summary>
    private Grade _grade => (Grade)(_gradeDropdown.Value + 1);

    /// <summary>
    /// The dropdown's value is an index and not the stage: index 0 is stage 0 for reading at G1,
    /// but stage 1 at the other grades.
    /// </summary>
    private int _stage => PlayableStages(_type, _grade).ElementAt(_stageDropdown.Value);

    /// <summary>The level that is asked for, or none for a usual play.</summary>
    private ScoreLevel? ForcedLevel => _levelDropdown is { Active: true, Value: > 0 } ? Levels[_levelDropdown.Value - 1] : null;

    protected override void OnCreate()
    {
        _appDropdown.Options = [.. Enum.GetValues<App.Type>().Select(App.ToJapanese)];
        _levelDropdown.Options = ["通常", "レベルA", "レベルB", "レベルG"];
        _readingDayDropdown.Options = ["偶数日", "奇数日"];
        _appDropdown.Changed.Add(_ => OnAppChange());
        _gradeDropdown.Changed.Add(_ => OnGradeChange());
        _stageDropdown.Changed.Add(_ => OnUpdateStage());
        _levelDropdown.Changed.Add(_ => OnUpdateLevel());
        _readingDayDropdown.Changed.Add(_ => OnUpdateDay(_readingDayDropdown));
        _bongoDayDropdown.Changed.Add(_ => OnUpdateDay(_bongoDayDropdown));
        _startButton.Clicked.Add(OnClickSubmitButton);
    }

    protected override void OnStart() => StartRoutine(Begin());

    /// <summary>The stages of a game. Stage 0 finds out where a child starts.</summary>
    private static IEnumerable<int> PlayableStages(App.Type type, Grade grade)
    {
        // The order of the arms matters. The pair (1, 0) gives an empty range (0 - 1 + 1 = 0), so
        // a game that reaches it has no stages at that grade; the arms below it therefore see only
        // G1. A pair such as (0, 24) gives 25 stages.
        var (first, last) = (type, grade) switch
        {
            (App.Type.FirstLooking or App.Type.Reading or App.Type.Bongo, Grade.G1) => (0, 50),
            (App.Type.FirstLooking or App.Type.Reading or App.Type.Bongo, _) => (1, 50),
            (App.Type.PlaceNote, Grade.G1) => (0, 24),
            (App.Type.PlayingPiano, Grade.G1) => (1, 24),
            (App.Type.PlaceNote or App.Type.PlayingPiano, _) => (1, 25),
            (_, not Grade.G1) => (1, 0),
            (App.Type.Listening or App.Type.Analyze, _) => (1, 2),
            (App.Type.Transposition or App.Type.CadenceMaker or App.Type.CadencePlaying or App.Type.ScaleMaker, _) => (1, 4),
            (App.Type.ChordMaker, _) => (1, 3),
            (App.Type.ComposingPuzzle, _) => (1, 1),
            _ => (1, 6),
        };
        return Enumerable.Range(first, last - first + 1);
    }

    private IEnumerator Begin()
    {
        yield return LocalizationText.Initialize(new CommonAndDbLocalizationLoader(), "", Defines.Language.JA_JP);
        Config.Instance.Load(ConfigSQLiteDataService.Open());
        OnAppChange();
    }

    private void OnAppChange()
    {
        // A grade without stages is left out, so games that fall to the empty range offer G1
        // alone.
        _gradeDropdown.Options = [.. Enum.GetValues<Grade>().Where(grade => PlayableStages(_type, grade).Any()).Select(grade => "グレード" + grade.GetName())];
        _gradeDropdown.Show(0);
        _gradeDropdown.Active = !App.IsCollection(_type);
        OnGradeChange();
    }

    private void OnGradeChange()
    {
        _stageDropdown.Options = [.. PlayableStages(_type, _grade).Select(stage => $"{stage}")];
        _stageDropdown.Show(0);
        _startButton.Interactable = _stageDropdown.Options.Count > 0;
        OnUpdateStage();
    }

    private void OnUpdateStage()
    {
        // Has to come before OnUpdateLevel, which reads ForcedLevel, and that takes a hidden
        // dropdown as no choice.
        _levelDropdown.Active = !App.IsCollection(_type);
        OnUpdateLevel();
    }

    /// <summary>Games that ask something else each day let the day be chosen too.</summary>
    private void OnUpdateLevel()
    {
        // Back to today first, so that a day chosen for one game does not stay on in a game that
        // shows no day dropdown.
        Corvane2018.DateTime.DayOffset = 0;
        _bongoDayDropdown.Options = _type == App.Type.Bongo ? DailyQuestions.Metres(_grade, _stage, ForcedLevel ?? ScoreLevel.A) : [];
        _bongoDayDropdown.Active = _bongoDayDropdown.Options.Count > 0;
        // Reading at G2 offers the day whatever the level. Elsewhere it depends on pieces at the
        // forced level, or at one of the three levels if none is forced.
        _readingDayDropdown.Active = _type == App.Type.Reading && (_grade == Grade.G2 || DailyQuestions.HasPieces(_grade, _stage, ForcedLevel is { } level ? [level] : Levels));
        foreach (var days in new[] { _bongoDayDropdown, _readingDayDropdown })
        {
            // A hidden dropdown may have no options, and OnUpdateDay would then divide by zero.
            if (!days.Active)
                continue;
            days.Show(0);
            OnUpdateDay(days);
        }
    }

    /// <summary>Moves the app's day on until its number in the month, counted round, is the one chosen.</summary>
    private static void OnUpdateDay(Dropdown dropdown)
    {
        Corvane2018.DateTime.DayOffset = 0;
        // On the 14th with three options and value 0, 14 % 3 is 2, then 15 % 3 is 0, so the offset
        // becomes 1. At a month's end the number starts again: from the 31st, an even day is
        // reached on the 2nd, with offset 2.
        while (Corvane2018.DateTime.Now.Day % dropdown.Options.Count != dropdown.Value)
            Corvane2018.DateTime.DayOffset++;
        Log.Line($"{Corvane2018.DateTime.Now.Day}");
    }

    private void OnClickSubmitButton()
    {
        var request = DataInterface.Instance;
        request.isUpdatedResult = false;
        (request.Grade, request.Results, request.Category) = ((int)_grade, [], _type.ToCategory());
        request.Stage = _stage;
        // Null leaves the level to the play. Like the request above, it must be set before the
        // scene is loaded.
        InGameManager.Level = ForcedLevel;
        SequenceManager.Instance.Load("InGame");
    }
}
