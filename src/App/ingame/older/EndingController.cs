using System.Collections;
using Corvane2018.Sequence;
using Engine;

namespace bresvaldiLib;

/// <summary>An end for games outside the usual play: the ending picture, then the points, and a way back to the menu.</summary>
public sealed class EndingController : Behaviour
{
    private readonly Source _audio = new();

    public required Node endingImage { get; init; }

    public required Node messageWithRank { get; init; }

    public required Label scoreText { get; init; }

    public required Label stageText { get; init; }

    public required Button backScene { get; init; }

    public required InGame.corvane2019.Score scoreController { get; init; }

    /// <summary>Gives the stage that is played, counted from 0.</summary>
    public required Func<int> OnStarted { get; init; }

    /// <summary>Words in place of the stage's number, when there are any.</summary>
    public Func<string> setStageText { get; init; } = () => "";

    public Clip? endingClip { get; init; }

    /// <summary>False holds the end back.</summary>
    public bool AllowEnding { get; set; } = true;

    public bool finished { get; private set; }

    public int score { get; private set; }

    public int stage { get; private set; }

    public Signal OnFinished { get; } = new();

    /// <summary>For the owner to start when the game is over.</summary>
    public IEnumerator EndingMove()
    {
        finished = true;
        while (!AllowEnding)
            yield return null;
        OnFinished.Raise();
        score = scoreController.Value;
        endingImage.Active = true;
        _audio.Play();
        yield return Wait.Seconds(3);
        endingImage.Active = false;
        messageWithRank.Active = true;
        scoreText.Text = $"{score}";
    }

    protected override void OnCreate()
    {
        _audio.Clip = endingClip;
        Node.Add(_audio);
        backScene.Clicked.Add(BackScene);
    }

    protected override void OnStart()
    {
        stage = OnStarted();
        stageText.Text = setStageText() is { Length: > 0 } words ? words : $"{stageText.Text}{stage + 1}";
    }

    private void BackScene()
    {
        backScene.Interactable = false;
        StartRoutine(DelayBGM());
    }

    private static IEnumerator DelayBGM()
    {
        yield return Wait.Seconds(1);
        SequenceManager.Instance.LoadOnly("MainMenu");
    }
}
