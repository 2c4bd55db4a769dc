using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Keeps each record object, so that what screens reserved of an item outlives a response.</summary>
public class UserItemData : ServerDataModel<UserItem, int>, IValueUpdatable<UserItem>
{
    readonly List<UserItem> m_WorkList = [];

    public void CopyValue(UserItem source, UserItem destination) => destination.TakeAmount(source.Amount);

    /// <summary>Fills the list with the held items of these ids, in their order.</summary>
    public void Find(int[] ids, List<UserItem> found, Predicate<UserItem>? filter = null)
    {
        found.Clear();
        foreach (var id in ids)
            if (id >= 0 && Get(id) is { } item && filter?.Invoke(item) != false)
                found.Add(item);
    }

    /// <summary>How many of these items are free to use, all together.</summary>
    public int CalculateCount(int[] ids, Predicate<UserItem>? filter = null)
    {
        Find(ids, m_WorkList, filter);
        var count = 0;
        foreach (var item in m_WorkList)
            count += item.UsableAmount;
        m_WorkList.Clear();
        return count;
    }

    public UserItem[] GetAllForInventory() => Array.FindAll(GetAll(), record =>
        record.Item is { IsOtherAreaItem: false, IsTicket: false, IsCostume: false } item
        && item.ItemType != (int)ItemType.ExpeditionTreasure);

    public List<UserItem> GetByItemPresentGenreType(int genre) =>
        [.. GetAllByList().Where(record => record.Item?.GenreId == genre)];

    protected override void OnSaveItem(UserItem record) => record.Item = ServerDataManager.I.Item.Get(record.ItemId);

    protected override void OnUpdated()
    {
        ServiceLocator<IGameHud>.Instance?.UpdateAssignItemInventory();
        ServiceLocator<IFacilityManager>.Instance?.UpdateCanBuildingIconAll();
        ServiceLocator<IGameHud>.Instance?.UpdateItemCollecting();
    }
}
