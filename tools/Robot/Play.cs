using Corvane2018.InGame;
using Engine;
using InGame.corvane2019;
using Preview;

namespace Robot;

/// <summary>One play of one hand, from its first question on, in virtual time.</summary>
public sealed class Play(Player player, int grade, int stage, ScoreLevel? level, bool isLeft, bool isRight)
{
    /// <summary>From note to note, and the longest time without a new question in which a play is still alive.</summary>
    private const double Pace = 0.5, Patience = 15;

    private readonly List<string> _asked = [];

    public int Points { get; private set; }

    public ScoreLevel Reached { get; private set; }

    public IReadOnlyList<string> Asked => _asked;

    private bool IsShown => _asked.Count is 2 or 5;

    /// <summary>Begins the play and reads its explanation, page by page.</summary>
    public void Read(string pictures)
    {
        Begin();
        if (!player.Has("hintButton"))
            return;
        player.Tap("hintButton");
        for (var page = 1; player.Has("hintWindow"); page++)
        {
            player.Wait(0.5);
            Shot(pictures, "hint" + page);
            player.Tap("hintWindow/next");
        }
    }

    public void Run(int seconds, string? pictures)
    {
        Begin();
        var (play, reader, quiet) = (InGameManager.Instance, new SightReader(isRight), 0.0);
        play.Timer.Set(seconds);
        while (play.Timer.Enabled)
        {
            quiet += Pace;
            if (reader.Next() is { } key)
            {
                if (SightReader.Written() is var written && (_asked.Count == 0 || _asked[^1] != written))
                {
                    _asked.Add(written);
                    quiet = 0;
                    if (pictures != null && IsShown)
                        Shot(pictures, $"{_asked.Count}");
                }

                player.Tap("case/" + key.Name);
                player.Wait(0.3);
                if (pictures != null && IsShown)
                    Shot(pictures, $"{_asked.Count}-played");
            }

            if (quiet > Patience)
                throw new InvalidOperationException($"nothing new is asked after {_asked.LastOrDefault("the beginning")}");
            player.Wait(Pace - 0.35);
        }

        (Points, Reached) = (play.Score.Value, play.Score.Level);
    }

    private void Begin()
    {
        var request = DataInterface.Instance;
        request.isUpdatedResult = false;
        request.Results = isLeft ? [new Result(Category.FirstLookingRight, grade, stage, 0)] : [];
        (request.Grade, request.Category) = (grade, isLeft ? Category.FirstLookingLeft : Category.FirstLookingRight);
        request.Stage = stage;
        InGameManager.Level = level;
        player.Open("InGame");
        player.Wait(0.1);
    }

    private void Shot(string pictures, string what) => player.Shot(Path.Combine(
        pictures, $"{grade}-{stage}{(isLeft ? "-left" : "")}{(isRight ? "" : "-wrong")}{(level == null ? "" : $"-{level}")}-{what}.png"));
}
