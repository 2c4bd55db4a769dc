using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A store whose records save themselves on the device.</summary>
public abstract class UserSaveDataModel<T> : ServerDataModel<T, int> where T : class, IServerData<int>
{
    protected class SaveListItemHolder
    {
        public List<int> ItemList = [];
        public int IncrementalId = 1;
    }

    protected SaveListItemHolder SaveItems = new();

    /// <summary>The list of ids is saved under it, each record under it and its id.</summary>
    protected virtual string SaveDataKey => "";

    public bool HasSaveData => SaveData.HasData(SaveDataKey);

    public void LoadItems()
    {
        Clear();
        SaveItems = SaveData.Load<SaveListItemHolder>(SaveDataKey) ?? new SaveListItemHolder();
        foreach (var id in SaveItems.ItemList.ToArray())
            Save(SaveData.Load<T>(SaveDataKey + id), single: true);
    }

    protected override void OnSaveItem(T item)
    {
        var id = item.GetKey();
        SaveData.Save(SaveDataKey + id, item);
        if (SaveItems.ItemList.Contains(id))
            return;
        SaveItems.ItemList.Add(id);
        SaveData.Save(SaveDataKey, SaveItems);
    }

    protected override void OnRemove(T item)
    {
        var id = item.GetKey();
        SaveItems.ItemList.Remove(id);
        SaveData.Delete(SaveDataKey + id);
        SaveData.Save(SaveDataKey, SaveItems);
    }
}
