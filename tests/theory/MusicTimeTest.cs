/*
 * Checks the arithmetic of MusicTime, a position in bars, beats and units of which 480 make a
 * beat. The metre is passed in with each call that has to carry beats into bars, so the same units
 * can read differently under another metre.
 */
namespace Tests.Theory;

public sealed class MusicTimeTest
{
    /// <summary>
    /// 2640 units in four beats are one bar of 1920, one beat of 480 and 240 left over; a negative
    /// count ends at zero.
    /// </summary>
    [TestCase(2640, 4, "1 1 240")]
    [TestCase(3360, 3, "2 1 0")]
    [TestCase(-1, 4, "0 0 0")]
    [TestCase(1200, 0.5f, "0 2 240", TestName = "A metre of less than a beat has one bar")]
    public void UnitsAreCarriedOver(int units, float beats, string expected) => Assert.That(Of(MusicTime.unitToMusicTime(units, beats)), Is.EqualTo(expected));

    [Test]
    public void ATimeMovesInPlaceOrGivesANewOne()
    {
        var time = new MusicTime(1, 0, 0);
        Assert.That(Of(time.justBefore(4)), Is.EqualTo("0 3 479"));
        Assert.That(Of(time.Multi(0.5f, 4)), Is.EqualTo("0 2 0"));
        Assert.That(Of(new MusicTime(0, 3, 400).add128th(4, 8)), Is.EqualTo("1 0 40"));
        Assert.That(Of(time), Is.EqualTo("1 0 0"));
        // Unlike justBefore and Multi, add changes time itself and returns it: 470 + 19 = 489
        // units carry into one beat and 9.
        Assert.That(time.add(3, 470).add(3, 19), Is.SameAs(time));
        Assert.That(Of(time), Is.EqualTo("1 1 9"));
    }

    [Test]
    public void TimesCompareAsWritten()
    {
        MusicTime late = new(1, 0, 0), full = new(0, 4, 0);
        // Comparison has no metre to go by, so the bar number decides before the beats do.
        Assert.That(full < late && late > full && !full.Equals(late), "even where a bar has four beats");
        Assert.That(late >= new MusicTime(1, 0, 0) && late <= new MusicTime(1, 0, 0) && !(late > new MusicTime(1, 0, 0)));
        Assert.That(new[] { late, full, new MusicTime() }.Order().Select(Of), Is.EqualTo(new[] { "0 0 0", "0 4 0", "1 0 0" }));
        Assert.That(Of(new MusicTime(-1, 2, -5)), Is.EqualTo("0 2 0"));
    }

    [Test]
    public void SecondsFollowTheTempo()
    {
        Assert.That(new MusicTime(1, 0, 0).toTime(4, 120), Is.EqualTo(2f));
        Assert.That(new MusicTime(0, 1, 0).toTime(new MusicTime(0, 2, 240), 4, 60), Is.EqualTo(1.5f));
        Assert.That(new MusicTime(2, 0, 0).toTime(new MusicTime(1, 0, 0), 4, 60), Is.Zero);
    }

    [Test]
    public void ThePlaceInABarIsASumOfNoteValues()
    {
        var time = new MusicTime(0, 3, _8th: true);
        // 3 * 480 + 240 = 1680 units, at 15 to a 128th, make 112 = 64 + 32 + 16, hence the three
        // flags below.
        Assert.That((time.beat, time.unit, time._128thCount), Is.EqualTo((3, 240, 112)));
        Assert.That((time._2th, time._4th, time._8th, time._16th), Is.EqualTo((true, true, true, false)));
        Assert.That(Of(time.toMusic128Count().toMusicTime()), Is.EqualTo("0 3 240"));
        Assert.That(Of(new MusicTime(2, 1, false, true, false, false, true)), Is.EqualTo("2 1 135"));
    }

    private static string Of(MusicTime time) => $"{time.bar} {time.beat} {time.unit}";
}
