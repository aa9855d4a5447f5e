/*
 * Runs as a routine that switches a mark on, waits and switches it off again. The caller has to
 * run the returned steps; calling a method alone shows nothing.
 */
using System.Collections;
using Corvane2018.Lib;
using Engine;

/// <summary>Shows the mark of a right or a wrong answer for a while.</summary>
public sealed class AnsweredIconController : SingletonNodebehaviour<AnsweredIconController>
{
    public Node? correctSprite { get; init; }

    public Node? incorrecctSprite { get; init; }

    public IEnumerator show(bool correct, float time = 1)
    {
        // The prefix is needed because the parameter hides the method of the same name.
        yield return correct ? this.correct(time) : incorrect(time);
    }

    public IEnumerator correct(float time = 1) => Show(correctSprite, time);

    public IEnumerator incorrect(float time = 1) => Show(incorrecctSprite, time);

    private static IEnumerator Show(Node? mark, float time)
    {
        if (mark != null)
            mark.Active = true;
        // The wait happens even without a mark, so the caller's timing stays the same.
        yield return Wait.Seconds(time);
        if (mark != null)
            mark.Active = false;
    }
}
