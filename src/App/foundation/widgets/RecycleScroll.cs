using Engine;

/// <summary>
/// A list of any length with few rows: a row that leaves the view at one end comes back at the other with another item.
/// It sits on the content of a scroll view.
/// </summary>
public sealed class RecycleScroll : Behaviour
{
    private readonly LinkedList<Node> itemList = new();
    private float diffPreFramePosition;
    private int currentItemNo;

    public enum Direction
    {
        Vertical,
        Horizontal,
    }

    /// <summary>Builds one row.</summary>
    public required Func<Node> recycleTemplet { get; init; }

    public required int maxInstance { get; init; }

    public Direction direction { get; init; }

    /// <summary>Raised for every row that gets another item: its number and the row.</summary>
    public Signal<(int Item, Node Row)> onUpdateItem { get; } = new();

    /// <summary>The way from one row to the next.</summary>
    public float ItemScale { get; private set; } = -1;

    /// <summary>How far the content was moved; it becomes smaller towards later items.</summary>
    public float anchoredPosition => direction == Direction.Vertical ? -Node.At.Y : Node.At.X;

    /// <summary>Fills all rows again for the items that they show.</summary>
    public void Refresh()
    {
        var controllers = Node.Behaviours.OfType<IRecycleController>().ToArray();
        var item = currentItemNo;
        foreach (var row in itemList)
        {
            foreach (var controller in controllers)
                controller.OnUpdateItem(item, row);
            item++;
        }

        foreach (var controller in controllers)
            controller.OnPostSetupItems();
    }

    protected override void OnCreate()
    {
        if (Node.Above<ScrollView>() is { } view)
            (view.Horizontal, view.Vertical) = (direction == Direction.Horizontal, direction == Direction.Vertical);
        for (var i = 0; i < maxInstance; i++)
        {
            var row = recycleTemplet();
            if (ItemScale < 0)
                ItemScale = direction == Direction.Vertical ? row.Size.Y : row.Size.X;
            row.Name = i.ToString(System.Globalization.CultureInfo.InvariantCulture);
            row.Active = false;
            Place(row, i);
            itemList.AddLast(row);
            Node.Add(row);
        }
    }

    protected override void OnLateUpdate()
    {
        if (itemList.Count == 0)
            return;
        while (anchoredPosition - diffPreFramePosition < -2 * ItemScale)
        {
            diffPreFramePosition -= ItemScale;
            var row = itemList.First!.Value;
            itemList.RemoveFirst();
            itemList.AddLast(row);
            Hand(row, currentItemNo + maxInstance);
            currentItemNo++;
        }

        while (anchoredPosition - diffPreFramePosition > 0)
        {
            diffPreFramePosition += ItemScale;
            var row = itemList.Last!.Value;
            itemList.RemoveLast();
            itemList.AddFirst(row);
            currentItemNo--;
            Hand(row, currentItemNo);
        }
    }

    private void Hand(Node row, int item)
    {
        Place(row, item);
        onUpdateItem.Raise((item, row));
    }

    private void Place(Node row, int item) =>
        row.At = direction == Direction.Vertical ? new Vec2(0, -item * ItemScale) : new Vec2(item * ItemScale, 0);
}
