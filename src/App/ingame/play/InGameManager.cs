using System.Collections;
using Corvane2018.BGM;
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;
using SQLite;
using InGame.corvane2018;
using InGame.corvane2018.PlaceNoteSheet;

namespace InGame.corvane2019;

/// <summary>
/// Runs one timed play of one game: asks it for question after question, each at the level that the score has reached,
/// until the time is up, and keeps what the play has brought.
/// </summary>
public sealed class InGameManager : Behaviour
{
    public const int PointPerNote = Question._pointPerNote;

    private const float TimeUpTime = 3;

    private static InGameManager? _instance;

    private App? _app;
    private bool _isTimeOver;

    /// <summary>For developers: the level at which the next play begins and stays.</summary>
    public static ScoreLevel? Level { get; set; }

    public static InGameManager Instance => _instance.OrNone() ?? (_instance = Scenes.Find<InGameManager>() ?? throw new InvalidOperationException("no play is running"));

    public static Grade Grade => (Grade)Request.Grade;

    /// <summary>The stage that is played. A final stage that repeats plays an earlier one.</summary>
    public static int Stage => Request.TmpStage >= 1 ? Request.TmpStage : Request.Stage;

    public static ScoreLevel CurrentLevel => Instance.Score.Level;

    public required Timer Timer { get; init; }

    public required Pause Pause { get; init; }

    public required Score Score { get; init; }

    /// <summary>What the play is called, on its ribbon. Games may say more than their name there.</summary>
    public required TitleRibbon Ribbon { get; init; }

    /// <summary>The marks for questions that have none of their own.</summary>
    public required Node RightMark { get; init; }

    public required Node WrongMark { get; init; }

    public required TimeUpPicture _endingImage { get; init; }

    public required RightHandDone _resultImage { get; init; }

    public required Source _correct { get; init; }

    public required Source _incorrect { get; init; }

    public required Source _timeup { get; init; }

    /// <summary>The level of the play's own questions, once it is settled: at the end, or when a game goes over to earlier stages. The score keeps its colour from then on.</summary>
    public ScoreLevel? ResultLevel
    {
        get;
        set
        {
            field = value;
            Score.KeepsColor = value != null;
        }
    }

    /// <summary>The result is settled: nothing counts any more.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The left hand plays now.</summary>
    public bool HasFirstlookingRightResult => Request.Results.Exists(result => result.Category == Category.FirstLookingRight);

    private static DataInterface Request => DataInterface.Instance;

    public void PlayCorrect() => _correct.Play();

    public void PlayIncorrect() => _incorrect.Play();

    public void OnFinishQuestion()
    {
        if (!_isTimeOver)
            Ask();
    }

    protected override void OnStart()
    {
        BGMManager.Instance.MuteBgm();
        DraggableNote.Candidates = null;
        KeyboardRule.AllKeysAnswer = () => Scenes.Find<InGameManager>() is { } play && (Grade == Grade.G3 || play.Score.Is(ScoreLevel.G));
        var group = Request.Category.GetGroup();
        (Ribbon.Group, Ribbon.Text) = (group, Request.Category.ToDisplayName());
        SetLevels(group);
        Timer.Set(PlayTime.SecondsOf(group));
        if (FindRightHand() is { } right)
        {
            Request.Results.Add(right);
            Timer.Enabled = Pause.Active = false;
            GoOnWithLeftHand(right.Score);
            return;
        }

        if (!AppTemplets.Knows(Request.Category))
        {
            Log.Error($"there is no game for {Request.Category}");
            Leave();
            return;
        }

        try
        {
            Open(AppTemplets.Build(Request.Category));
            Ask();
        }
        catch (Exception failure)
        {
            Log.Error($"{Request.Category} cannot be played", failure);
            Leave();
        }
    }

    protected override void OnDestroy()
    {
        if (_instance == this)
            _instance = null;
        Time.Scale = 1;
    }

    /// <summary>The app may have been closed between the two hands of sight-reading.</summary>
    private static Result? FindRightHand() =>
        Request is { Category: Category.FirstLookingRight, Results.Count: 0 } ? CurrentUser.Info?.GetRightHand(Request.Grade, Request.Stage) : null;

    /// <summary>The game lies below everything else of the frame.</summary>
    private void Open(Node game)
    {
        game.Fill = Rim.None;
        _app = game.Need<App>();
        _app.OnFinishQuestion.Add(OnFinishQuestion);
        Timer.OnFinish.Add(OnFinish);
        if (_app.World is { } world)
            Node.Scene!.World.Add(world);
        Node.Insert(0, game);
    }

    /// <summary>Nothing can be played here.</summary>
    private void Leave()
    {
        Timer.Enabled = false;
        SequenceManager.Instance.Return();
    }

    private void Ask()
    {
        Log.Line($"グレード{(int)Grade} ステージ{Stage} レベル{Score.Level} を出題");
        _app!.SetQuestion(Grade, Stage, Score.Level);
    }

    /// <summary>The points that raise the level. The collection's games raise theirs themselves.</summary>
    private void SetLevels(Group group)
    {
        var forced = Level;
        Level = null;
        if (group == Group.Collection)
            return;
        var stage = ResultSources.Stage(Request.Category, Request.Grade, Stage);
        if (stage == null)
            Log.Error($"{Request.Category} has no stage {Stage} in grade {Request.Grade}");
        Score.FixedLevel = forced;
        (Score.Bmin, Score.Gmin) = forced switch
        {
            null => (stage?.BMin ?? Score.Never, stage?.GMin ?? Score.Never),
            ScoreLevel.A => (Score.Never, Score.Never),
            ScoreLevel.B => (0, Score.Never),
            _ => (0, 0),
        };
        Score.UpdateTextColor();
        Log.Line($"B:{Score.Bmin} G:{Score.Gmin}");
    }

    private void OnFinish()
    {
        _isTimeOver = true;
        ResultLevel ??= Score.Level;
        StartRoutine(End());
    }

    /// <summary>A question that is being judged still counts. The result is safe before anything else happens.</summary>
    private IEnumerator End()
    {
        while (!_app!.HasScored)
            yield return null;
        IsOver = true;
        KeepResult();
        while (!_app.CanBeFinished)
            yield return null;

        _endingImage.Points = Request.Category == Category.ComposingPuzzle ? null : Score.Shown;
        _endingImage.Active = true;
        BGMManager.Instance.MuteBgm();
        _timeup.Play();
        yield return Wait.Seconds(TimeUpTime);

        if (Request.Category == Category.FirstLookingRight)
            GoOnWithLeftHand(Score.Shown);
        else
            SequenceManager.Instance.Load("InGameResult");
    }

    private void GoOnWithLeftHand(int points)
    {
        _resultImage.Show(Request.Category.ToDisplayName(), Stage, points);
        Request.Category = Category.FirstLookingLeft;
    }

    private void KeepResult()
    {
        var result = new Result(Request.Category, Request.Grade, Request.Stage, Score.Value);
        result.SetMedal((Medal)Score.Level); // a medal for each level
        // both hands are one play of the day on which it ends
        Request.Results.ForEach(hand => hand.CountFor(result.FinishedAt));
        Request.Results.Add(result);
        try
        {
            if (Request.Category == Category.FirstLookingRight)
                CurrentUser.Info?.KeepRightHand(result);
            else
                CurrentUser.Info?.SaveResults(Request.Results);
        }
        catch (Exception failure) when (failure is SQLiteException or IOException)
        {
            Log.Error("the results cannot be stored", failure); // the child sees them all the same
        }
    }
}
