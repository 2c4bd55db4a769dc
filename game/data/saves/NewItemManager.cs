namespace Mewkin2;

/// <summary>Remembers which things the player has looked at.</summary>
public class NewItemManager
{
    readonly HashSet<int> cachedKeys = [];

    public bool IsNewItem(int id)
    {
        if (cachedKeys.Contains(id))
            return false;
        if (!Preferences.Has(ItemToString(id)))
            return true;
        cachedKeys.Add(id);
        return false;
    }

    public void UnsetNewItem(int id)
    {
        cachedKeys.Add(id);
        Preferences.SetInt(ItemToString(id), 1);
    }

    public string ItemToString(long id) => $"item_{id:D19}";
}
