/*
 * Passes without touching the app, which shows only that the runner finds and runs tests.
 */
namespace Tests;

public sealed class SkeletonTest
{
    [Test]
    public void RunnerRuns() => Assert.Pass();
}
