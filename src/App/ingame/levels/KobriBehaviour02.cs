using System.Collections;
using Engine;
using InGame.corvane2019;

namespace bresvaldiLib;

/// <summary>
/// The controller of a game that is laid out in stages and levels. It asks, lets the child answer, marks and goes on;
/// a game fills in the steps, which stand here in the order in which they come.
/// </summary>
public abstract class KobriBehaviour02<S, L> : Behaviour
    where S : MStageData<L>
    where L : MLevelData
{
    private Routine? startQuestionRunlet, markQuestionRunlet;

    /// <summary>All stages of the game.</summary>
    public IReadOnlyList<S> stages { get; init; } = [];

    /// <summary>Counted from 0. The host sets it before the controller wakes.</summary>
    public int stage { get; set; }

    public LevelUpMode levelUpMode { get; init; }

    public MLevel level => levelData.level;

    protected MLevel customNextLevel { get; set; }

    protected int questionCount { get; private set; }

    protected int correctCount { get; private set; }

    protected int levelQuestionCount { get; private set; }

    protected int levelCorrectCount { get; private set; }

    protected int levelCounter { get; private set; } = -1;

    protected S stageData { get; private set; } = null!;

    protected L levelData { get; private set; } = null!;

    /// <summary>Shows the marks, and holds the end of the play while one is judged.</summary>
    protected TiberonQuestionBase question { get; private set; } = null!;

    protected DefaultCanvasController? dCanvas { get; private set; }

    protected static InGameManager Manager => InGameManager.Instance;

    /// <summary>The question has been marked: puts it away and asks the next.</summary>
    public void endThisQuestion()
    {
        clear();
        if (allowUpLevel())
            goNextLevel();
        goNextQuestion();
    }

    protected override void OnCreate()
    {
        if (stage < 0 || stage >= stages.Count)
            Log.Error($"{GetType().Name} has no stage {stage + 1}");
        stageData = stages[Math.Clamp(stage, 0, stages.Count - 1)];
        levelData = stageData.levels[0];
        dCanvas = Scenes.Find<DefaultCanvasController>();
        dCanvas?.check?.Clicked.Add(mark);
        question = Manager.Node.Below<TiberonQuestionBase>() ?? throw new InvalidOperationException($"{GetType().Name} has no question to show its marks");
        question.CanBeFinished = true;
        // the buttons stay as they are once the time is up
        Manager.Timer.OnFinish.Add(stopStartQuestionRunlet);
        OnAwake();
    }

    protected sealed override void OnStart()
    {
        OnBegin();
        setActiveButtons(false);
        goNextLevel();
        goNextQuestion();
    }

    /// <summary>The game takes its own things in hand.</summary>
    protected abstract void OnAwake();

    /// <summary>Before the first level.</summary>
    protected abstract void OnBegin();

    /// <summary>A level begins: <see cref="levelData"/> is the new one.</summary>
    protected abstract void OnGoNextLevel();

    /// <summary>Builds the next question.</summary>
    protected abstract void OnGoNextQuestion();

    /// <summary>Presents it. The buttons wait until this is over.</summary>
    protected abstract IEnumerator OnStartQuestionMove();

    /// <summary>Whether there is an answer to judge.</summary>
    protected abstract bool allowMark();

    /// <summary>What is seen and heard before the verdict.</summary>
    protected abstract IEnumerator OnMarkMove();

    /// <summary>Judges the answer.</summary>
    protected abstract bool Mark(out int score);

    /// <summary>Whether the next question is one of the next level.</summary>
    protected abstract bool allowUpLevel();

    /// <summary>Puts the old question away.</summary>
    protected abstract void clear();

    protected abstract void setActiveButtons(bool b);

    /// <summary>The child is done. Games without a button for it call this themselves.</summary>
    protected void mark()
    {
        if (!allowMark())
            return;
        setActiveButtons(false);
        question.CanBeFinished = false;
        markQuestionRunlet = StartRoutine(MarkQuestion());
    }

    protected void stopStartQuestionRunlet() => startQuestionRunlet?.Stop();

    private void goNextLevel()
    {
        (levelQuestionCount, levelCorrectCount) = (0, 0);
        var levels = stageData.levels;
        levelCounter = levelUpMode switch
        {
            LevelUpMode.circle => (levelCounter + 1) % levels.Count,
            LevelUpMode.custom => Math.Max(0, levels.Select(one => one.level).ToList().IndexOf(customNextLevel)),
            _ => Math.Min(levelCounter + 1, levels.Count - 1),
        };
        levelData = levels[levelCounter];
        OnGoNextLevel();
    }

    private void goNextQuestion()
    {
        questionCount++;
        levelQuestionCount++;
        OnGoNextQuestion();
        startQuestionRunlet = StartRoutine(StartQuestion());
    }

    private IEnumerator StartQuestion()
    {
        yield return OnStartQuestionMove();
        setActiveButtons(true);
    }

    private IEnumerator MarkQuestion()
    {
        yield return OnMarkMove();
        var isRight = Mark(out var score);
        if (isRight)
        {
            correctCount++;
            levelCorrectCount++;
        }

        yield return question.DisplayMark(isRight, score, question.Node.Need<App>().FinishQuestion, displaysInCorrect: true);
    }
}
