using Engine;

/// <summary>Fills the rows of a <see cref="RecycleScroll"/>; a behaviour on the same node.</summary>
public interface IRecycleController
{
    /// <summary>After every refresh: gives the content the size of all items.</summary>
    void OnPostSetupItems();

    /// <summary>Fills a row for an item, or deactivates it when there is no such item.</summary>
    void OnUpdateItem(int itemCount, Node row);
}
