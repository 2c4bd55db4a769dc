using UI.TweenAnimation;

namespace Mewkin2;

// Marks on the buttons that tell of something new.
public sealed partial class UIGameTop
{
    public enum BadgeType
    {
        Shop = 0,
        Mission = 1,
        MissionCheck = 2,
        MewkinShop = 3,
        Lottery = 4,
        Deco = 5,
        PresentBox = 6,
        Clothes = 7,
        Collection = 8,
        ObjectiveMissionCheck = 9,
        RubyItemShop = 10,
        Setting = 11,
        All = 12,
    }

    [Serializable]
    public class BadgeData
    {
        public BadgeType Type;
        public SceneObject BadgeRoot = null!;

        /// <summary>Its button lies in the menu, whose own button then has a badge too.</summary>
        public bool IsContainMenu;

        [NotSaved] public Action<bool>? OnChangeEnable;

        /// <summary>Lets it pulse.</summary>
        public SimpleTweenSequencePlayer? BadgeAnimation => BadgeRoot.Get<SimpleTweenSequencePlayer>();
    }

    const string ShopBadgeEnableKey = "ShopBadgeEnableKey", DecoBadgeEnableKey = "DecoBadgeEnableKey";

    public BadgeData[] badgeDataList = [];
    public SceneObject menuBadge = null!;
    public SceneObject islandMenuBadge = null!;

    /// <summary>Each area remembers its own.</summary>
    static string ShopKey => ShopBadgeEnableKey + ServerDataManager.I.User?.CurrentAreaId;

    public static bool IsEnableShopBadge => Preferences.GetInt(ShopKey) == 1;
    public static bool IsEnableDecoBadge => Preferences.GetInt(DecoBadgeEnableKey) == 1;
    static bool IsEnableRubyItemShopBadge => SaveData.LoadFlag(RubyItemShop.SUBSCRIPTION_BADGE_SAVE_KEY);

    public void SetEnableBadge(BadgeType type, bool isEnabled)
    {
        if (type is BadgeType.Mission or BadgeType.MissionCheck or BadgeType.Collection or BadgeType.ObjectiveMissionCheck)
            UpdateIslandMenuBadge();
        foreach (var badge in badgeDataList)
            if (badge.Type == type)
            {
                badge.BadgeRoot.SetActive(isEnabled);
                badge.OnChangeEnable?.Invoke(isEnabled);
            }
        menuBadge.SetActive(Array.Exists(badgeDataList, static badge => badge.IsContainMenu && badge.BadgeRoot.ActiveSelf));
        if (isEnabled)
            PulseTogether();
        Remember(type, isEnabled);
    }

    void PulseTogether()
    {
        foreach (var pulse in (SimpleTweenSequencePlayer?[])[
            .. badgeDataList.Select(static badge => badge.BadgeAnimation),
            menuBadge.Get<SimpleTweenSequencePlayer>(),
            islandMenuBadge.Get<SimpleTweenSequencePlayer>(),
        ])
            if (pulse is { Owner.Active: true })
                pulse.PlayAll();
    }

    static void Remember(BadgeType type, bool isEnabled)
    {
        if (type is not (BadgeType.Shop or BadgeType.Deco))
            return;
        Preferences.SetInt(type == BadgeType.Shop ? ShopKey : DecoBadgeEnableKey, isEnabled ? 1 : 0);
        Preferences.Flush();
    }

    public void SetOnChangeEnableBadge(BadgeType type, Action<bool> listener)
    {
        foreach (var badge in badgeDataList)
            if (badge.Type == type)
                badge.OnChangeEnable += listener;
    }

    public void UnsetOnChangeEnableBadge(BadgeType type, Action<bool> listener)
    {
        foreach (var badge in badgeDataList)
            if (badge.Type == type)
                badge.OnChangeEnable -= listener;
    }

    /// <summary>A wish is fulfilled, or something in the collection is.</summary>
    public void UpdateIslandMenuBadge() => islandMenuBadge.SetActive(IslandNews.HasAny);

    /// <summary>Only what was remembered stays.</summary>
    public void BadgeAllHidden()
    {
        for (var type = BadgeType.Shop; type < BadgeType.All; type++)
            SetEnableBadge(type, type == BadgeType.Shop && IsEnableShopBadge || type == BadgeType.Deco && IsEnableDecoBadge);
    }
}
