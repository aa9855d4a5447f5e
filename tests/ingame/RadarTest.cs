/*
 * Checks how far the axes of a radar chart reach for given medals, and how its graphic keeps the
 * values it is given.
 */
using Engine;
using Tests.Engine;

namespace Tests.Play;

public sealed class RadarTest : GameTest
{
    /// <summary>Points of listening, which stands straight up, of all that its days could bring.</summary>
    [TestCase(1, 1, 0, 0, 1f)]
    [TestCase(1, 0, 1, 0, 2 / 3f)]
    [TestCase(1, 0, 0, 1, 1 / 3f)]
    [TestCase(10, 5, 0, 0, 0.5f)]
    [TestCase(1, 0, 0, 0, 0.05f)]
    [TestCase(0, 0, 0, 0, 0.05f)]
    public void AnAxisReachesAsFarAsItsMedalsAreWorth(int days, int gold, int silver, int bronze, float share)
    {
        var chart = Scenes.Spawn(new RadarChart());
        // With the same days but no medals the other courses stay near the middle, so the
        // graphic's upper edge is the tip of Listening alone.
        var radar = RadarChart.Courses.ToDictionary(course => course, _ => new RadarAxisInfo(days, 0, 0, 0));
        radar[InGameStudyCategory.Listening] = new RadarAxisInfo(days, gold, silver, bronze);
        chart.Show(radar);
        Frames(40);
        // Heights count from the middle, so a full axis ends at half the chart's height; five
        // golds in ten days reach half of that.
        Assert.That(chart.Graphic.Bounds.High.Y, Is.EqualTo(share * chart.Size.Y / 2).Within(0.01));
    }

    [Test]
    public void ValuesStayBetweenTheMiddleAndTheRimAndAxesCanBeAdded()
    {
        var values = new RadarChartGraphic(2);
        // Slot 3 lies past the two that were made, so the graphic grows to four; 1.5 is held at 1,
        // and slot 4 gives null.
        values.SetParam(3, new RadarParam { percent = 1.5f });
        Assert.That((values.Length, values.GetParam(3)!.percent, values.GetParam(4)), Is.EqualTo((4, 1f, (RadarParam?)null)));
    }
}
