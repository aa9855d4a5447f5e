/*
 * Scrolls a list whose nine row nodes are reused for other items, and checks which items are shown
 * and where. The recycler reports item and row through its update callback, and Rows notes the
 * last item given to each node.
 */
using Engine;
using Tests.Engine;

namespace Tests.Foundation;

public sealed class RecycleScrollTest : GameTest
{
    [Test]
    public void RowsThatLeaveComeBackWithTheNextItems_AlsoAfterAJump()
    {
        var list = new ScrollView { Size = (300, 500) };
        var rows = new Rows();
        list.Content.Size = (300, 1_000_000);
        list.Content.Add(new RecycleScroll { maxInstance = 9, recycleTemplet = () => new Node { Size = (300, 100), Pivot = (0, 1), Anchor = (0, 1) } }.As(out var recycle));
        list.Content.Add(rows);
        recycle.onUpdateItem.Add(change => rows.OnUpdateItem(change.Item, change.Row));
        Stage.Canvas.Add(list);
        recycle.Refresh();
        Assert.That(rows.Shown.Values.Order(), Is.EqualTo(Enumerable.Range(0, 9)));
        // Item 0 still holds a row at offset 200; at 250 it has given way to item 9, so the window
        // is 1 to 9.
        foreach (var (offset, first) in new[] { (200, 0), (250, 1), (5000, 48), (0, 0) })
        {
            list.Content.At = (0, offset);
            Frames(1);
            Assert.That(rows.Shown.Values.Order(), Is.EqualTo(Enumerable.Range(first, 9)), $"at {offset}");
            Assert.That(rows.Shown.All(row => row.Key.At.Y == -100 * row.Value));
        }
    }

    private sealed class Rows : Behaviour, IRecycleController
    {
        public Dictionary<Node, int> Shown { get; } = [];

        public void OnPostSetupItems() { }

        public void OnUpdateItem(int itemCount, Node row)
        {
            row.Active = true;
            // A reused node overwrites its former item, so the dictionary holds what is shown now,
            // not a history.
            Shown[row] = itemCount;
        }
    }
}
