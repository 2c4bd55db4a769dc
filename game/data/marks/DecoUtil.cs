using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Which decorations the player hasn't seen in a list yet. A list that is open goes on showing the mark.</summary>
public static class DecoUtil
{
    static readonly NewMarks<int> marks = new(static id => $"reward_deco_id_{id}");

    public static void SetRewardBadge(int id, bool isEnable) => marks.Set(id, isEnable);
    public static bool IsNewRewardBadge(int id) => marks.IsNew(id);

    /// <inheritdoc cref="NewMarks{T}.See"/>
    public static bool See(int id) => marks.See(id);

    /// <summary>The player looks at another list, or at none.</summary>
    public static void ClearTempBadgeList() => marks.Forget();

    /// <summary>The player got the first one, or more of them.</summary>
    public static void SaveNew(int id)
    {
        if (IsNewRewardBadge(id))
            return;
        SetRewardBadge(id, true);
        ServiceLocator<IGameHud>.Instance?.SetDecoBadge(true);
    }

    /// <summary>Those among the rewards that are decorations.</summary>
    public static void CheckDecoReward(Reward[] rewards)
    {
        foreach (var reward in rewards)
            if (reward.Type == ItemCategory.Deco)
                SaveNew(reward.Id);
    }

    /// <summary>Whether a tab of the storage has something new.</summary>
    public static bool NeedNoticeTabBadge(DecoTab tab)
        => ServerDataManager.I.UserDeco.GetAllWithoutInternal().Exists(
            owned => owned.Deco is { } deco && IsNewRewardBadge(owned.DecoId) && IsIn(deco, tab));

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
