using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Which decorations the player hasn't seen in a list yet. A list that is open goes on showing the mark.</summary>
public static class DecoUtil
{
    const string RewardDecoIDPrefix = "reward_deco_id_";

    static readonly HashSet<int> tempNewBadgeList = [];

    static string GetRewardId(int id) => RewardDecoIDPrefix + id;

    public static void SetRewardBadge(int id, bool isEnable) => Preferences.SetInt(GetRewardId(id), isEnable ? 1 : 0);
    public static bool IsNewRewardBadge(int id) => tempNewBadgeList.Contains(id) || Preferences.GetInt(GetRewardId(id)) == 1;

    /// <summary>The player sees it now.</summary>
    /// <returns>Whether it bears the mark.</returns>
    public static bool See(int id)
    {
        if (!IsNewRewardBadge(id))
            return false;
        SetRewardBadge(id, false);
        tempNewBadgeList.Add(id);
        return true;
    }

    /// <summary>The player looks at another list, or at none. The main screen's mark has done its work.</summary>
    public static void ClearTempBadgeList()
    {
        tempNewBadgeList.Clear();
        ServiceLocator<IGameHud>.Instance?.SetDecoBadge(false);
    }

    /// <summary>The player got the first one, or more of them.</summary>
    public static void SaveNew(int id)
    {
        if (IsNewRewardBadge(id))
            return;
        SetRewardBadge(id, true);
        ServiceLocator<IGameHud>.Instance?.SetDecoBadge(true);
    }

    /// <summary>Whether a tab of the storage has something new.</summary>
    public static bool NeedNoticeTabBadge(DecoTab tab)
        => ServerDataManager.I.UserDeco.GetAllWithoutInternal().Exists(owned => owned.Deco is { } deco && IsNewRewardBadge(owned.DecoId) && IsIn(deco, tab));

    public static bool IsIn(Deco deco, DecoTab tab) => tab == DecoTab.All || GetViewType(deco) == tab;

    public static DecoTab GetViewType(Deco deco) => deco.GetCategory() switch
    {
        DecoCategory.Flower or DecoCategory.Tree => DecoTab.Plant,
        DecoCategory.Chair => DecoTab.Chair,
        DecoCategory.Toy => DecoTab.PlayGroundEquipment,
        DecoCategory.Fence => DecoTab.Fence,
        DecoCategory.Floor => DecoTab.Floor,
        _ => DecoTab.All,
    };
}

/// <summary>How the lists of decorations are divided.</summary>
public enum DecoTab
{
    All = 0,
    Plant = 1,
    Chair = 2,
    PlayGroundEquipment = 3,
    Fence = 4,
    Floor = 5,
}
