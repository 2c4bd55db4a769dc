using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Sorts the player's things for a screen that needs some of them: each group that matters comes first and fills whole
/// rows of the list; null entries stand for the places that stay free.
/// </summary>
static class InventoryOrder
{
    const int RowLength = 3;

    /// <param name="items">What the player has.</param>
    /// <param name="groups">Item ids in their order, the most important group first.</param>
    /// <param name="firstType">Of the rest, this type comes before the others; -1 for none.</param>
    public static List<UserItem?> SortItemList(IEnumerable<UserItem> items, IReadOnlyList<int>[] groups, int firstType = -1)
    {
        var sorted = new List<UserItem?>();
        var rest = items.ToList();
        foreach (var group in groups)
        {
            var found = group.Distinct().Select(id => rest.Find(item => item.ItemId == id)).Where(static item => item is not null).ToList();
            rest.RemoveAll(found.Contains);
            sorted.AddRange(found);
            while (sorted.Count % RowLength != 0)
                sorted.Add(null);
        }
        sorted.AddRange(rest.OrderBy(item => item.Item?.ItemType != firstType).ThenBy(static item => item.ItemId));
        return sorted;
    }
}
