/*
 * Tests the small collections behind the exercises: a bag drawn from at random, a list that starts
 * again at its end, and the shuffle.
 */
using Engine;
using bresvaldiLib;
using InGame.corvane2018;

namespace Tests.Theory;

public sealed class CollectionsTest
{
    [Test]
    public void ABagGivesEachThingBackOnce()
    {
        var bag = new RandomList<int>();
        bag.PushRange(1, 2, 3);
        bag.Push(3);
        // ToList makes the four draws happen exactly once, since a lazy query would draw again
        // each time it is read. The 3 pushed twice comes back twice.
        Assert.That(Enumerable.Range(0, 4).Select(_ => bag.Pop()).ToList(), Is.EquivalentTo(new[] { 1, 2, 3, 3 }));
        Assert.That(() => bag.Pop(), Throws.InstanceOf<ArgumentOutOfRangeException>());
    }

    [Test]
    public void AListGoesRound()
    {
        var round = CirculationList<char>.fromArray(['a', 'b', 'c']);
        Assert.That(Enumerable.Range(0, 4).Select(_ => round.getNext()), Is.EqualTo("abca"));
        // After a, b, c and a again the cursor points at b.
        Assert.That(round.cursor, Is.EqualTo(1));
    }

    [Test]
    public void EveryOrderIsEquallyLikely()
    {
        Chance.Seed(11);
        List<char> source = ['a', 'b', 'c'];
        // Three letters have 6 orders, so 6000 shuffles give about 1000 each. The allowance of 120
        // is some four standard deviations, and the seed makes the outcome repeatable.
        var orders = Enumerable.Range(0, 6000).CountBy(_ => string.Concat(source.Shuffle())).ToList();
        // Chance is shared, so the seeded source must not stay for other tests.
        Chance.Source = Random.Shared;
        Assert.That(orders, Has.Count.EqualTo(6));
        Assert.That(orders.Select(order => order.Value), Is.All.InRange(880, 1120));
        Assert.That(source, Is.EqualTo("abc"), "the list itself stays");
    }
}
