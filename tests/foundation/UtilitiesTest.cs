/*
 * Checks small helpers for drawing, searching, dates, codes and number streams without starting a
 * game. Chance is seeded before each test, so that draws made through it repeat from run to run,
 * and gets the shared random source back afterwards. The date test also changes the time zone of
 * the process and restores it.
 */
using Engine;
using PlumeLib.Extensions;
using PlumeLib.Random;

namespace Tests.Foundation;

public sealed class UtilitiesTest
{
    [SetUp]
    public void SameDrawsEachRun() => Chance.Seed(7);

    [TearDown]
    public void Release() => Chance.Source = Random.Shared;

    [Test]
    public void EachCandidateIsDrawnAsOftenAsItIsNamed()
    {
        // 9 is two of the three candidates, so about 2000 of 3000 draws should give it.
        var draws = Enumerable.Range(0, 3000).Select(_ => (int)9.Or(9).Or(11)).ToList();
        Assert.That(draws.Count(drawn => drawn == 9), Is.InRange(1900, 2100));
        Assert.That(draws.Distinct(), Is.EquivalentTo(new[] { 9, 11 }));
    }

    [Test]
    public void NothingCanBeDrawnFromNothing() =>
        Assert.That(() => Enumerable.Empty<int>().GetRandom(), Throws.InvalidOperationException.With.Message.EqualTo("Invalid state"));

    [Test]
    public void TheFirstOfEqualsWinsASearch()
    {
        (string Name, int Key)[] notes = [("a", 3), ("b", 7), ("c", 7), ("d", 1), ("e", 1)];
        Assert.That(notes.FindMax(note => note.Key).Name, Is.EqualTo("b"));
        Assert.That(notes.FindMin(note => note.Key).Name, Is.EqualTo("d"));
        // The first note of each key stays: c falls to b, and e to d.
        Assert.That(notes.Distinct(note => note.Key).Select(note => note.Name), Is.EqualTo(new[] { "a", "b", "d" }));
        Assert.That(() => Array.Empty<string>().FindMin(text => text.Length), Throws.InvalidOperationException);
    }

    /// <summary>
    /// The length is capped by the numbers there are: 5 out of 3 gives 3, and a negative length
    /// gives an empty array.
    /// </summary>
    [TestCase(10, 4, 4)]
    [TestCase(3, 5, 3)]
    [TestCase(0, 2, 0)]
    [TestCase(4, -1, 0)]
    public void UniqueNumbersNeverRepeat(int max, int length, int expected)
    {
        var numbers = ExExtension.UniqueRandomArray(max, length);
        Assert.That(numbers, Has.Length.EqualTo(expected).And.Unique.And.All.InRange(0, max - 1));
    }

    /// <summary>
    /// Midnight in Tokyo comes nine hours before midnight UTC, hence -9 * 3600 = -32400.
    /// </summary>
    [TestCase("Asia/Tokyo", -32400)]
    [TestCase("UTC", 0)]
    public void StoredDatesAreTheDevicesOwnWallClock(string zone, long expected)
    {
        var before = Environment.GetEnvironmentVariable("TZ");
        try
        {
            Environment.SetEnvironmentVariable("TZ", zone);
            // .NET caches the local zone, so a new TZ value may go unseen until the cache is
            // cleared.
            TimeZoneInfo.ClearCachedData();
            Assert.That(new DateTime(1970, 1, 1).ToUnixTimeSeconds(), Is.EqualTo(expected));
            var evening = new DateTime(2024, 2, 29, 20, 15, 7);
            Assert.That(evening.AddMilliseconds(900).ToUnixTimeSeconds().FromSecondsSinceUnixEpoch(), Is.EqualTo(evening));
            // Half a second before the start is -0.5, which is floored to -1 and not cut to 0.
            Assert.That(new DateTime(1969, 12, 31, 23, 59, 59, 500).ToUnixTimeSeconds(), Is.EqualTo(expected - 1), "fractions fall toward the past");
            // In a zone ahead of UTC, such as Tokyo, the UTC counterpart of this date lies below
            // DateTime.MinValue, and the conversion must still not throw.
            Assert.That(() => default(DateTime).ToUnixTimeSeconds().FromSecondsSinceUnixEpoch(), Throws.Nothing, "a date that was never set can be stored");
        }
        finally
        {
            Environment.SetEnvironmentVariable("TZ", before);
            TimeZoneInfo.ClearCachedData();
        }
    }

    [Test]
    public void CodesHoldNoLookAlikes()
    {
        var code = IDGenerator.Generate(500);
        Assert.That(code, Has.Length.EqualTo(500));
        Assert.That(code.Intersect("019gilquoIOv"), Is.Empty);
        // 500 characters are ten for each of the 50 on average, enough for all to turn up.
        Assert.That(code.Distinct().Count(), Is.EqualTo(50), "the whole alphabet is used");
        Assert.That(IDGenerator.Generate(0), Is.Empty);
    }

    [Test]
    public void ACoinKeepsItsPercentage()
    {
        int Heads(decimal percent) => Enumerable.Range(0, 2000).Count(_ => new Coin(percent).Flip());
        Assert.That(Heads(0), Is.Zero);
        Assert.That(Heads(100), Is.EqualTo(2000));
        // The expected count is 600, with 80 allowed either way.
        Assert.That(Heads(30), Is.InRange(520, 680));
    }

    // First outputs of the published generators from the paper's start values.
    [Test]
    public void XorShiftGivesThePublishedNumbers()
    {
        Assert.That(First(XorShift.xor32(2463534242), 3), Is.EqualTo(new uint[] { 723471715, 2497366906, 2064144800 }));
        Assert.That(First(XorShift.xor128(123456789, 362436069, 521288629, 88675123), 3), Is.EqualTo(new uint[] { 3701687786, 458299110, 2500872618 }));
    }

    [Test]
    public void AStreamLeavesTheSharedStateAlone()
    {
        XorShift.xor96_seed(5);
        var first = First(XorShift.xor96(), 4);
        // Both streams start from the seeded state, which reading the first has not moved on.
        Assert.That(First(XorShift.xor96(), 4), Is.EqualTo(first));
        XorShift.xor96_seed(6);
        Assert.That(First(XorShift.xor96(), 4), Is.Not.EqualTo(first));
        Assert.That(() => XorShift.xor64().Reset(), Throws.TypeOf<NotSupportedException>());
    }

    /// <summary>
    /// Zero and int.MinValue both satisfy n &amp; (n - 1) == 0, so that test alone would let them
    /// through.
    /// </summary>
    [TestCase(1, true)]
    [TestCase(16, true)]
    [TestCase(0, false)]
    [TestCase(12, false)]
    [TestCase(int.MinValue, false)]
    public void PowersOfTwo(int number, bool expected) => Assert.That(QuenteralMath.isPowerOfTwo(number), Is.EqualTo(expected));

    private static uint[] First(IEnumerator<uint> stream, int count) => [.. Enumerable.Range(0, count).Select(_ => stream.MoveNext() ? stream.Current : 0)];
}
