/*
 * Provides a game with a single question that leaves its outcome to the test. SetQuestion passes
 * the question below the game's node to Ask, StandIn records what it is set to, and the test ends
 * it with Answer or breaks it with Fail.
 */
using Engine;
using InGame.corvane2019;

namespace Tests.Play;

/// <summary>The smallest game there is.</summary>
public sealed class StandInGame : App
{
    public static Node Make() => new("game") { Behaviours = [new StandInGame()], Children = [new Node("question") { Behaviours = [new StandIn()] }] };

    public override void SetQuestion(Grade grade, int stage, ScoreLevel level) => Ask(Node.Below<StandIn>()!, grade, stage, level);
}

/// <summary>A question that the test answers.</summary>
public sealed class StandIn : Question
{
    public List<(Grade Grade, int Stage, ScoreLevel Level)> Questions { get; } = [];

    public override void Set(Grade grade, int stage, ScoreLevel level) => Questions.Add((grade, stage, level));

    /// <summary>Fails in the middle of judging.</summary>
    public void Fail()
    {
        CanBeFinished = false;
        // The routine waits a frame before it throws, so the fault comes up while the game runs
        // and not in the test's own call.
        StartRoutine(Judge());

        static System.Collections.IEnumerator Judge()
        {
            yield return null;
            throw new InvalidOperationException("a fault in a game");
        }
    }

    /// <summary>
    /// Zero points count as a wrong answer.
    /// </summary>
    public void Answer(int points) => Mark(isCorrect: points > 0, points);
}
