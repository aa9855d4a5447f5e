/*
 * Fills in the request that DataInterface holds and opens the InGame scene without the menus. Read
 * and Run both start with Begin; then the one leafs through the hints, and the other lets a Pupil
 * play until the timer ends.
 */
using Corvane2018.InGame;
using InGame.corvane2019;
using Preview;

namespace Robot;

/// <summary>One play of one hand, begun at a stage and, if wanted, held at a level.</summary>
public sealed class Play(Player player, int grade, int stage, ScoreLevel? level, bool isLeft, bool isRight)
{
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

    public void Run(Pupil pupil, int seconds, string? pictures)
    {
        Begin();
        InGameManager.Instance.Timer.Set(seconds);
        pupil.Play((question, isPlayed) =>
        {
            // Questions count from 1. The played picture is taken again after each key, so the
            // last key of a question overwrites the earlier ones.
            if (pictures != null && question is 2 or 5)
                Shot(pictures, question + (isPlayed ? "-played" : ""));
        });
    }

    private void Begin()
    {
        var request = DataInterface.Instance;
        request.isUpdatedResult = false;
        // The left hand begins with a right-hand result already in the list, the right hand with
        // an empty list.
        request.Results = isLeft ? [new Result(Category.FirstLookingRight, grade, stage, 0)] : [];
        (request.Grade, request.Category) = (grade, isLeft ? Category.FirstLookingLeft : Category.FirstLookingRight);
        request.Stage = stage;
        InGameManager.Level = level;
        player.Open("InGame");
        player.Wait(0.1);
    }

    /// <summary>
    /// Grade 1, stage 3, left hand, level A and "hint1" give "1-3-left-A-hint1.png".
    /// </summary>
    private void Shot(string pictures, string what) => player.Shot(Path.Combine(
        pictures, $"{grade}-{stage}{(isLeft ? "-left" : "")}{(isRight ? "" : "-wrong")}{(level == null ? "" : $"-{level}")}-{what}.png"));
}
