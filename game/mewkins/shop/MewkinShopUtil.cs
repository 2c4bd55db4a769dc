namespace Mewkin2;

/// <summary>The marks on those who would like to live here and whom the player hasn't looked at yet.</summary>
public static class MewkinShopUtil
{
    const string NewShowMewkinIdPrefix = "new_mewkinshop_item_{0}", IsInitNewMewkinShop = "new_mewkinshop_initialized", IsNewMewkinShopIcon = "new_mewkinshop_icon";

    /// <summary>On the button that leads to them. Whoever was never there is to go and see.</summary>
    public static bool IsNewIcon => !IsOn(IsInitNewMewkinShop) || IsOn(IsNewMewkinShopIcon);

    public static string GetNewItemKey(int charaId) => string.Format(NewShowMewkinIdPrefix, charaId);

    public static bool IsNewItemBadge(int charaId) => IsOn(GetNewItemKey(charaId));

    public static void SetNewItemBadge(int charaId, bool isEnable) => Set(GetNewItemKey(charaId), isEnable);

    public static void SetNewIcon(bool isEnable)
    {
        Set(IsNewMewkinShopIcon, isEnable);
        Preferences.Flush();
    }

    /// <summary>At the first visit everybody is new.</summary>
    public static void RegisterNewBadge(IEnumerable<int> charaIds)
    {
        if (IsOn(IsInitNewMewkinShop))
            return;
        foreach (var id in charaIds)
            SetNewItemBadge(id, true);
        Set(IsInitNewMewkinShop, true);
        SetNewIcon(true);
    }

    static bool IsOn(string key) => Preferences.GetInt(key) == 1;

    static void Set(string key, bool isOn) => Preferences.SetInt(key, isOn ? 1 : 0);
}
