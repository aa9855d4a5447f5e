/*
 * Checks what depends on time: routines, awaited work, motions, fixed steps and the pause. Time
 * moves by the seconds a test hands to Frames, so waits and steps can be counted exactly without
 * real waiting. Routines are written as local iterators that note how far they came, and a small
 * behaviour counts fixed steps and pauses. The step counts rest on a default fixed step of 0.0125
 * seconds, which is 80 to the second.
 */
using System.Collections;
using Engine;

namespace Tests.Engine;

public sealed class TimeTest : GameTest
{
    [Test]
    public void Routine_RunsToItsFirstWaitAtOnce_AndWaitsForEachKind()
    {
        var steps = new List<string>();
        var task = new TaskCompletionSource();
        var flag = false;
        Stage.Canvas.StartRoutine(Steps());
        Assert.That(steps, Is.EqualTo(new[] { "begin" }));
        Frames(1);
        Assert.That(steps[^1], Is.EqualTo("frame"));
        // Nine tenths of a second are too short for the wait of one second. The two frames after
        // that reach 1.1, so the result does not hang on how ten times 0.1 is rounded.
        Frames(9, 0.1);
        Assert.That(steps[^1], Is.EqualTo("frame"));
        Frames(2, 0.1);
        Assert.That(steps[^1], Is.EqualTo("second"));
        flag = true;
        Frames(1);
        Assert.That(steps[^1], Is.EqualTo("flag"));
        task.SetResult();
        // Three frames leave room for noticing the finished task, for the wait inside the inner
        // routine and for the outer one to go on.
        Frames(3);
        Assert.That(steps[^2..], Is.EqualTo(new[] { "inner", "end" }));

        IEnumerator Steps()
        {
            steps.Add("begin");
            yield return null;
            steps.Add("frame");
            yield return Wait.Seconds(1);
            steps.Add("second");
            yield return Wait.Until(() => flag);
            steps.Add("flag");
            yield return task.Task;
            yield return Inner();
            steps.Add("end");
        }

        IEnumerator Inner()
        {
            yield return null;
            steps.Add("inner");
        }
    }

    [Test]
    public void Routine_EndsWithItsNodesActivity_EvenWhenWokenAgainAtOnce_AndNobodyWaitingForItGoesOn()
    {
        var node = new Node("worker");
        Stage.Canvas.Add(node);
        var (went, waited) = (false, false);
        var cut = node.StartRoutine(Work());
        Stage.Canvas.StartRoutine(Watch());
        Frames(1);
        // Off and on again with no frame between them: the routine has to be cut by the switching
        // itself, as the next frame would find the node active.
        node.Active = false;
        node.Active = true;
        Frames(5);
        Assert.That((went, waited, cut.IsRunning), Is.EqualTo((false, false, false)));

        IEnumerator Work()
        {
            yield return null;
            yield return null;
            went = true;
        }

        IEnumerator Watch()
        {
            // Waits for a routine that is cut and not finished, so the line after it is not
            // reached.
            yield return cut;
            waited = true;
        }
    }

    [Test]
    public void ScaleZero_HoldsSecondsTweensAndFixedSteps_ButNotFrames()
    {
        var node = new Node { Behaviours = [new Steps()] };
        Stage.Canvas.Add(node);
        // A frame of no length starts the node without making a fixed step, so the count is still
        // 0 when time is stopped.
        Frames(1, 0);
        var frames = 0;
        var seconds = node.StartRoutine(Seconds());
        node.StartRoutine(Count());
        var tween = node.MoveTo((100, 0), 0.05f);
        Time.Scale = 0;
        // Waiting for a frame goes on at scale zero, which gives ten counts, while the wait in
        // seconds, the motion and the fixed steps stand still.
        Frames(10);
        Assert.That((frames, seconds.IsOver, node.At.X, node.Need<Steps>().Count), Is.EqualTo((10, false, 0f, 0)));
        Time.Scale = 1;
        Frames(10);
        Assert.That((seconds.IsOver, tween.IsOver, node.At.X), Is.EqualTo((true, true, 100f)));

        IEnumerator Seconds()
        {
            yield return Wait.Seconds(0.05);
        }

        IEnumerator Count()
        {
            while (true)
            {
                yield return null;
                frames++;
            }
        }
    }

    [Test]
    public void FixedSteps_AreEven_AndALongFrameCountsForATenthOfASecond()
    {
        var steps = new Steps();
        Stage.Canvas.Add(new Node { Behaviours = [steps] });
        Frames(60, 1 / 60d);
        Assert.That(steps.Count, Is.EqualTo(80));
        // Seven seconds are cut to 0.1, which makes 8 steps of 0.0125. Afterwards ten frames of
        // 0.1 with a step of 0.05 make 20 more, 108 together.
        Frames(1, 7);
        Assert.That(steps.Count, Is.EqualTo(88));
        Time.FixedStep = 0.05;
        Frames(10, 0.1);
        Assert.That(steps.Count, Is.EqualTo(108));
    }

    [Test]
    public void AStepThatHoldsTheGame_IsTheLastOne_AndTheOthersFollowLater()
    {
        // The frame of 0.1 seconds is worth eight steps, but the third sets the scale to zero and
        // the rest wait. The five left over are made in the next frame, although that one has no
        // length.
        var steps = new Steps { Then = count => Time.Scale = count == 3 ? 0 : 1 };
        Stage.Canvas.Add(new Node { Behaviours = [steps] });
        Frames(1, 0.1);
        Assert.That(steps.Count, Is.EqualTo(3));
        Time.Scale = 1;
        Frames(1, 0);
        Assert.That((steps.Count, double.IsFinite(Time.StepMoment)), Is.EqualTo((8, true)));
    }

    [Test]
    public void AwaitedWork_ComesBackInTheFrameLoop_AndIsDroppedWhenItsScreenIsGone()
    {
        var (first, second) = (new TaskCompletionSource(), new TaskCompletionSource());
        var here = Environment.CurrentManagedThreadId;
        int? thread = null;
        var reached = false;
        var node = new Node();
        Stage.Canvas.Add(node);
        node.Run(async () =>
        {
            await first.Task;
            thread = Environment.CurrentManagedThreadId;
            await second.Task;
            reached = true;
        });
        // Finishes the task on another thread and waits until that is done. The work must
        // nevertheless go on in the thread that runs the frames.
        Task.Run(first.SetResult).Wait();
        Frames(2);
        Assert.That(thread, Is.EqualTo(here));
        // The node goes before the second task is done, so the rest of its work is dropped and the
        // flag stays false.
        node.Destroy();
        second.SetResult();
        Frames(3);
        Assert.That(reached, Is.False);
    }

    [Test]
    public void FailedWork_ReachesTheLog([Values] bool begunByWorkOfANodeThatIsGone)
    {
        var node = new Node();
        Stage.Canvas.Add(node);
        if (begunByWorkOfANodeThatIsGone)
        {
            node.Run(async () =>
            {
                await Task.Yield();
                // The failing work belongs to the canvas, which lives on. Its error must be logged
                // even though the work that began it belonged to a node destroyed right after.
                Stage.Canvas.Run(Fail);
                node.Destroy();
            });
        }
        else
        {
            Stage.Canvas.Run(Fail);
        }

        Frames(5);
        Assert.That(LogLines, Has.Count.EqualTo(1).And.One.Contains("no bread"));

        static async Task Fail()
        {
            // Lets the failure come after the first await, when the call to Run has already
            // returned.
            await Task.Yield();
            throw new InvalidOperationException("no bread");
        }
    }

    [Test]
    public void ARoutineWhoseWaitFails_BreaksOff_AndTheOthersGoOn([Values] bool byTask)
    {
        var went = false;
        var sick = Stage.Canvas.StartRoutine(Sick());
        Stage.Canvas.StartRoutine(Sound());
        Frames(3);
        Assert.That((sick.WasCut, went), Is.EqualTo((true, true)));
        Assert.That(LogLines, Has.Count.EqualTo(1).And.One.Contains("no bread"));

        IEnumerator Sick()
        {
            // One case waits for a task that has already failed, the other for a condition that
            // throws when it is asked.
            yield return byTask ? Task.FromException(new InvalidOperationException("no bread")) : Wait.Until(() => throw new InvalidOperationException("no bread"));
        }

        IEnumerator Sound()
        {
            yield return null;
            yield return null;
            went = true;
        }
    }

    [Test]
    public void ARoutineMayStopItself_OrEndItsOwnNode()
    {
        var steps = new List<string>();
        var (node, other) = (new Node(), new Node());
        Stage.Canvas.Add(node, other);
        // Declared ahead because the routine refers to it. The routine runs to its first wait
        // before the assignment is done, so it must wait once before it may use this.
        Routine? self = null;
        self = node.StartRoutine(Stops());
        Stage.Canvas.StartRoutine(Waits(self));
        Stage.Canvas.StartRoutine(Waits(other.StartRoutine(Destroys())));
        Frames(5);
        Assert.That(steps, Is.EqualTo(new[] { "stops", "destroys" }));

        IEnumerator Stops()
        {
            yield return null;
            // Stopping does not break off the code that is running: "stops" is still written, and
            // the routine ends at its next wait. Those waiting for it do not go on.
            self!.Stop();
            steps.Add("stops");
            yield return null;
            steps.Add("goes on");
        }

        IEnumerator Destroys()
        {
            yield return null;
            other.Destroy();
            steps.Add("destroys");
        }

        IEnumerator Waits(Routine routine)
        {
            yield return routine;
            steps.Add("waited");
        }
    }

    [Test]
    public void TheLaterOfTwoMotionsHasTheValue_AlsoWithinAChain()
    {
        var node = new Node();
        Stage.Canvas.Add(node);
        var called = false;
        // The first motion loses the value to the later one but keeps its length: the chain calls
        // after 0.5 seconds. At 0.3 the value is 0 and nothing is called; at 0.5 it is -50 and the
        // call is made.
        _ = new Chain(node.MoveTo((100, 0), 0.5f, Ease.Linear), new Call(() => called = true));
        Frames(1, 0.1);
        node.MoveTo((0, 0), 0.2f, Ease.Linear).Then(() => node.MoveTo((-50, 0), 0.1f));
        Frames(2, 0.1);
        Assert.That((node.At.X, called), Is.EqualTo((0f, false)));
        Frames(2, 0.1);
        Assert.That((node.At.X, called), Is.EqualTo((-50f, true)));
    }

    [Test]
    public void WhatFollowsInAChain_IsNotDoneForANodeThatIsGone()
    {
        var node = new Node();
        Stage.Canvas.Add(node);
        var called = false;
        _ = new Chain(new Together(node.MoveTo((100, 0), 0.5f), node.FadeTo(0, 0.2f)), new Call(() => called = true));
        Frames(1, 0.1);
        node.Destroy();
        // One second is more than both motions would need, so a call still to come would have been
        // made by now.
        Frames(10, 0.1);
        Assert.That(called, Is.False);
    }

    /// <summary>As where everything that is still shown shall fade, and nothing is.</summary>
    [Test]
    public void NothingSideBySide_DoesNotHoldTheChainUp()
    {
        var called = false;
        _ = new Chain(new Together(), new Call(() => called = true));
        Frames(2);
        Assert.That(called);
    }

    [Test]
    public void APausedGameStandsStill_AndItsClockGoesOnWhereItWas()
    {
        var source = Clock.Source;
        var now = 0.0;
        // The source is static and outlives the test, so it is put back in the finally block even
        // when a check fails.
        Clock.Source = () => now;
        try
        {
            var steps = new Steps();
            Stage.Canvas.Add(new Node { Behaviours = [steps] });
            var before = Math.Round(Clock.Seconds, 6);
            Game.SetPaused(true);
            // A hundred seconds pass while paused and one after it; the clock may show just that
            // one.
            now = 100;
            Frames(10);
            Assert.That((steps.Count, steps.Pauses, Math.Round(Clock.Seconds, 6), Mixer.Main.IsHeld), Is.EqualTo((0, "paused ", before, true)));
            Game.SetPaused(false);
            now = 101;
            // 0.05 seconds are four steps of 0.0125; nothing is made up for the pause.
            Frames(1, 0.05);
            Assert.That((steps.Count, steps.Pauses, Math.Round(Clock.Seconds, 6), Mixer.Main.IsHeld), Is.EqualTo((4, "paused resumed ", before + 1, false)));
            // Ends a game while it is paused, to see that the mixer is not still held in the next
            // one.
            Game.SetPaused(true);
            Game.End();
            Game.Begin();
            Assert.That(Mixer.Main.IsHeld, Is.False, "the next game sounds");
        }
        finally
        {
            Clock.Source = source;
        }
    }

    private sealed class Steps : Behaviour
    {
        public int Count { get; private set; }

        public string Pauses { get; private set; } = "";

        public Action<int>? Then { get; init; }

        protected override void OnFixedStep()
        {
            Count++;
            // Given the number with this step included, so 3 means that the third step is being
            // made.
            Then?.Invoke(Count);
        }

        protected override void OnPause(bool paused) => Pauses += paused ? "paused " : "resumed ";
    }
}
