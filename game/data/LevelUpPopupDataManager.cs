/*
 * Keeps a queue of level-up pop-ups, oldest first, and writes it to the save data whenever it
 * changes. Save appends what a response brought, FindLevelUpData looks up the next one for an
 * area, and OnShowLevelUp takes it out once shown. Badges and the session are touched only while a
 * main screen is registered; without one, Save just queues.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The level-ups that the player has still to be told of, area by area. They wait across restarts.</summary>
public class LevelUpPopupDataManager
{
    const string SAVE_DATA_KEY = "LevelUpData";

    public class LevelUpSaveData
    {
        public UserLevelUpPopup[]? PopupsData;
    }

    readonly List<UserLevelUpPopup> popupDataList = [];

    static IGameHud? MainScreen => ServiceLocator<IGameHud>.Instance;

    /// <summary>Takes up what an earlier run left, unless something is queued already.</summary>
    public void LoadLevelUpData()
    {
        // The saved entry is a copy of the queue, so loading it over a filled queue would double
        // the pop-ups.
        if (popupDataList.Count > 0 || !SaveData.HasData(SAVE_DATA_KEY))
            return;
        popupDataList.AddRange(SaveData.Load<LevelUpSaveData>(SAVE_DATA_KEY)?.PopupsData ?? []);
        if (popupDataList.Count == 0)
            SaveData.Delete(SAVE_DATA_KEY);
    }

    public void Save(UserLevelUpPopup[]? popups)
    {
        if (popups is null or [])
            return;
        if (MainScreen is not null)
        {
            ServiceLocator<IGameSession>.Instance?.OnLevelUp();
            foreach (var popup in popups)
                UpdateBadge(popup);
        }
        // Must come before Store, which overwrites the saved entry: pop-ups of an earlier run that
        // were not loaded yet would be lost. It also keeps them ahead of the new ones.
        LoadLevelUpData();
        popupDataList.AddRange(popups);
        Store();
    }

    public bool IsExistLevelUpData(int areaId) => FindLevelUpData(areaId) is not null;

    public UserLevelUpPopup? FindLevelUpData(int areaId)
    {
        foreach (var popup in popupDataList)
            if (popup.AreaId == areaId)
                return popup;
        return null;
    }

    public void OnShowLevelUp(UserLevelUpPopup popup)
    {
        popupDataList.Remove(popup);
        Store();
    }

    /// <summary>Presents what waits for the area that has just been built up.</summary>
    public void OnCreateField(int areaId)
    {
        // Walks a copy, because the main screen may change the queue while it reacts. It is called
        // once for each match, and the pop-ups stay queued until OnShowLevelUp.
        foreach (var popup in popupDataList.ToArray())
            if (popup.AreaId == areaId)
                MainScreen?.OnLevelUp();
    }

    public void ClearData()
    {
        popupDataList.Clear();
        Store();
    }

    /// <summary>Keeps only the latest one.</summary>
    public void ClearOldData()
    {
        // New ones are appended, so the last is the latest: of three, the entries at 0 and 1 go.
        if (popupDataList.Count > 1)
            popupDataList.RemoveRange(0, popupDataList.Count - 1);
        Store();
    }

    /// <summary>Marks what the level has opened in the shop.</summary>
    public void UpdateBadge(UserLevelUpPopup popup)
    {
        if (popup.OpenShopItems is null or [])
            return;
        MainScreen?.SetShopBadge(true);
        // Deco and facility items get a badge in the shop, characters one in the Mewkin shop, and
        // other categories none.
        foreach (var item in popup.OpenShopItems)
            if (GetShopCategory((ItemCategory)item.ItemCategory) is { } category)
                ShopUtil.SetNewShopItemBadge(category, item.ContentId, true);
            else if ((ItemCategory)item.ItemCategory == ItemCategory.Chara)
                MewkinShopUtil.SetNewItemBadge(item.ContentId, isEnable: true, isSave: false);
        // Asked once for the whole list, so several characters switch the icon and the badge on a
        // single time.
        if (Array.Exists(popup.OpenShopItems, static item => (ItemCategory)item.ItemCategory == ItemCategory.Chara))
        {
            MewkinShopUtil.SetNewIcon(true);
            MainScreen?.SetMewkinShopBadge(true);
        }
        Preferences.Flush();
    }

    static ShopItemCategory? GetShopCategory(ItemCategory category) => category switch
    {
        ItemCategory.Deco => ShopItemCategory.Deco,
        ItemCategory.Facility or ItemCategory.FacilityPlan or ItemCategory.FacilityAnimal => ShopItemCategory.Facility,
        _ => null,
    };

    /// <summary>
    /// An empty queue removes the entry instead of saving an empty list, so HasData tells whether
    /// anything waits.
    /// </summary>
    void Store()
    {
        if (popupDataList.Count == 0)
            SaveData.Delete(SAVE_DATA_KEY);
        else
            SaveData.Save(SAVE_DATA_KEY, new LevelUpSaveData { PopupsData = [.. popupDataList] });
    }
}
