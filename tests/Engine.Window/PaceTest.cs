/*
 * Checks how frame moments, given as plain numbers, are turned into step lengths.
 */
using Engine;

namespace Tests.Engine.Window;

public sealed class PaceTest
{
    private const double Period = 1 / 60d;

    [Test]
    public void FramesThatComeALittleEarlyOrLate_CountEvenly_AndNoTimeIsLost()
    {
        var pace = new Pace(Period);
        var steps = new List<double>();
        // The moments come 0, 1 and 2 ms late in turn.
        for (var i = 0; i < 600; i++)
            steps.Add(pace.Begin((i * Period) + (i % 3 * 0.001)));
        Assert.That(steps, Has.All.EqualTo(Period).Within(1e-9));
        // 600 periods times 0.001 is 0.6 of a period, added to the usual step.
        Assert.That(pace.Begin(600 * Period * 1.001), Is.EqualTo(Period + (0.6 * Period)).Within(1e-6), "what the screen is slower than said is caught up");
    }

    [Test]
    public void AHiccupCountsAsItIs_AndThePauseNotAtAll()
    {
        var pace = new Pace(Period);
        pace.Begin(0);
        Assert.That(pace.Begin(0.07), Is.EqualTo(0.07).Within(1e-9));
        Assert.That(pace.Due, Is.EqualTo(0.07).Within(Period), "frames that were missed are not played after");
        // After the skip, the gap from 0.07 to 100 counts as one period.
        pace.Skip();
        Assert.That(pace.Begin(100), Is.EqualTo(Period).Within(1e-9));
    }
}
