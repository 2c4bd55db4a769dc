using Mewkin2.Net;
using static Mewkin2.MarkerName;

namespace Mewkin2;

// What lessons point at, and what they keep from the player. Screens come and go, so all of it is applied anew in every frame.
public sealed partial class TutorialManager
{
    /// <summary>The store among the houses that can't be tapped.</summary>
    public const int LockTapId_Store = -100;

    /// <summary>The level, and how many live here.</summary>
    internal const TransitionAnchor LevelDisplay = TransitionAnchor.LeftTop | TransitionAnchor.Exp;

    /// <summary>What is out of sight while the player doesn't know the feature.</summary>
    static readonly Dictionary<GameFeature, MarkerName[]> hiddenByFeature = new()
    {
        [GameFeature.Mission] = [MainUI_Button_Mission],
        [GameFeature.ItemShop] = [MainUI_Button_Shop],
        [GameFeature.Area] = [MainUI_Button_MapViewMode],
        [GameFeature.Camera] = [Assign_Button_ViewMode],
        [GameFeature.MainMenu] = [MainUI_Button_Menu],
        [GameFeature.Deco] = [MainUI_Button_Deco],
        [GameFeature.PlacementUi] = [Assign_Button_ChangeWorker, Assign_PalletInfo],
        [GameFeature.Store] = [MainUI_Button_Store],
        [GameFeature.Puzzle] = [MainUI_Button_Puzzle],
        [GameFeature.FacilityEdit] = [MainUI_Button_BuildingMenu],
        [GameFeature.TopUI] =
        [
            MainUI_Button_MewkinAmount, MainUI_Button_HowToPlay, MainUI_Button_EditMode, MainUI_Button_PresentBox_Bottom,
            MainUI_Button_ObjectiveMission,
            MainUI_Button_Menu, MainUI_Button_MapViewMode, MainUI_Button_IslandMission, MainUI_Banner, AssignItemInventory_Pullout,
        ],
    };

    /// <summary>What is there, but doesn't answer.</summary>
    static readonly Dictionary<GameFeature, MarkerName[]> disabledByFeature = new()
    {
        [GameFeature.Mission] = [MainUI_Button_Mission],
        [GameFeature.Camera] = [MainUI_Button_Camera],
        [GameFeature.Deco] = [MainUI_Button_Deco],
    };

    readonly Dictionary<MarkerName, List<Marker>> markers = [];
    readonly List<ButtonMarker> disableButtons = [];
    readonly List<Marker> hideMarkers = [];
    readonly HashSet<GameFeature> tempFeatureLocks = [];

    /// <summary>Only what a lock has taken away comes back with its end: some parts are out of sight for reasons of their own.</summary>
    readonly HashSet<SceneObject> lockedAway = [];

    readonly HashSet<int> lockShopItemPackageIdList = [];
    readonly HashSet<int> lockedTapFacility = [];
    List<Vector2Int>? reserveNextPositions;
    bool changeMarker;

    public IReadOnlyList<ButtonMarker> DisableButtons => disableButtons;
    public IReadOnlyList<Marker> HideMarkers => hideMarkers;

    public void AddMarker(Marker marker)
    {
        if (!markers.TryGetValue(marker.Key, out var known))
            markers.Add(marker.Key, known = []);
        if (!known.Contains(marker))
            known.Add(marker);
        changeMarker = true;
    }

    /// <summary>Others of the same name stay.</summary>
    public void RemoveMarker(Marker marker) => markers.GetValueOrDefault(marker.Key)?.Remove(marker);

    /// <summary>Of several with one name the newest that is on show.</summary>
    public Marker? GetMarker(MarkerName key)
        => markers.GetValueOrDefault(key) is { } known
            ? known.FindLast(static marker => marker is { IsGone: false, Owner.Active: true }) ?? known.LastOrDefault().OrNull()
            : null;

    void ApplyLocks()
    {
        if (changeMarker)
        {
            changeMarker = false;
            LockFeature();
        }
        for (var i = disableButtons.Count - 1; i >= 0; i--)
            if (disableButtons[i] is { IsGone: false, Button: { } button })
                button.Interactable = false;
            else
                disableButtons.RemoveAt(i);
        for (var i = hideMarkers.Count - 1; i >= 0; i--)
            if (hideMarkers[i].IsAlive())
                hideMarkers[i].Owner.SetActiveCheck(false);
            else
                hideMarkers.RemoveAt(i);
    }

    public void AddDisableButtonMarker(ButtonMarker? marker)
    {
        if (marker.IsAlive())
            disableButtons.Add(marker);
    }

    public void AddDisableButtonMarkers(IEnumerable<ButtonMarker>? added)
    {
        foreach (var marker in added ?? [])
            AddDisableButtonMarker(marker);
    }

    public bool IsDisabledButton(MarkerName key) => GetMarker(key) is ButtonMarker marker && disableButtons.Contains(marker);

    /// <summary>Whoever was named twice stays off until the second removal.</summary>
    public void RemoveDisableButtonMarker(ButtonMarker? marker)
    {
        if (marker is null || !disableButtons.Remove(marker) || disableButtons.Contains(marker))
            return;
        if (marker is { IsGone: false, Button: { } button })
            button.Interactable = true;
    }

    public void RemoveDisableButtonMarkers(IEnumerable<ButtonMarker>? removed)
    {
        foreach (var marker in removed ?? [])
            RemoveDisableButtonMarker(marker);
    }

    public void ResetDisableButtonMarkers() => RemoveDisableButtonMarkers([.. disableButtons]);

    public void AddHideMarker(Marker marker) => hideMarkers.Add(marker);
    public void AddHideMarkers(IEnumerable<Marker> added) => hideMarkers.AddRange(added);

    public void RemoveHideMarker(Marker marker)
    {
        if (hideMarkers.Remove(marker) && !hideMarkers.Contains(marker) && marker.IsAlive())
            marker.Owner.SetActiveCheck(true);
    }

    public void RemoveHideMarkers(IEnumerable<Marker> removed)
    {
        foreach (var marker in removed)
            RemoveHideMarker(marker);
    }

    public void ResetHideMarkers() => RemoveHideMarkers([.. hideMarkers]);
    public bool IsHide(MarkerName key) => GetMarker(key) is { } marker && hideMarkers.Contains(marker);

    public void AddTempFeatureLock(GameFeature feature) => tempFeatureLocks.Add(feature);
    public void RemoveTempFeatureLock(GameFeature feature) => tempFeatureLocks.Remove(feature);
    public void ClearTempFeatureLock() => tempFeatureLocks.Clear();
    public bool IsTempLocked(GameFeature feature) => tempFeatureLocks.Contains(feature);

    /// <summary>Hides what the player hasn't learned yet.</summary>
    public void LockFeature()
    {
        foreach (var feature in Enum.GetValues<GameFeature>())
            if (UserUnlockedGameFeature.IsLocked(feature))
                LockFeatureImpl(feature);
    }

    void LockFeatureImpl(GameFeature feature)
    {
        ShowParts(feature, false);
        if (!GameUI.IsValid || GameUI.I.Top.OrNull() is not { } top)
            return;
        if (feature == GameFeature.UserLevelUi)
            top.VisibleAnchor &= ~LevelDisplay;
        else if (feature == GameFeature.CoinUi)
            HideCoins(top.Header);
    }

    static void HideCoins(UIGameTopHeader header)
    {
        header.IgnoreViewType = UIGameTopHeader.ViewType.Coin;
        if (header.IsShowCoin)
            header.ChangeVisible(header.View, isImmediate: true);
    }

    /// <summary>The player has just got them.</summary>
    void ShowUnlocked(UserUnlockedGameFeature[] features)
    {
        foreach (var feature in features)
            ShowParts((GameFeature)feature.GameFeature, true);
        if (features.Length == 0 || !GameUI.IsValid || GameUI.I.Top.OrNull() is not { } top)
            return;
        if (!UserUnlockedGameFeature.IsLocked(GameFeature.CoinUi))
            ShowCoins(top.Header);
        top.UpdateTalkIcon();
        top.Right.UpdateObjectiveMission();
        top.Header.presentBoxButton.UpdateVisible();
    }

    internal static void ShowCoins(UIGameTopHeader header)
    {
        if (header.IgnoreViewType == UIGameTopHeader.ViewType.None)
            return;
        header.IgnoreViewType = UIGameTopHeader.ViewType.None;
        if (GameManager.IsValid && GameManager.I.IsGameTop)
            header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
    }

    void ShowParts(GameFeature feature, bool isOn)
    {
        foreach (var name in hiddenByFeature.GetValueOrDefault(feature, []))
            foreach (var marker in MarkersOf(name))
                if (!isOn && marker.Owner.ActiveSelf)
                {
                    lockedAway.Add(marker.Owner);
                    marker.Owner.SetActive(false);
                }
                else if (isOn && !IsLockedAway(name) && lockedAway.Remove(marker.Owner))
                    marker.Owner.SetActive(true);
        foreach (var name in disabledByFeature.GetValueOrDefault(feature, []))
            foreach (var marker in MarkersOf(name))
                (marker as ButtonMarker)?.Button?.Interactable = isOn;
    }

    IEnumerable<Marker> MarkersOf(MarkerName name) => markers.GetValueOrDefault(name)?.Where(static marker => marker.IsAlive()) ?? [];

    static bool IsLockedAway(MarkerName name)
        => hiddenByFeature.Any(entry => entry.Value.Contains(name) && UserUnlockedGameFeature.IsLocked(entry.Key));

    public void AddLockTapFacility(int facilityId) => lockedTapFacility.Add(facilityId);

    /// <param name="facilityId">None for all of them.</param>
    public void RemoveLockTapFacility(int? facilityId)
    {
        if (facilityId is { } id)
            lockedTapFacility.Remove(id);
        else
            lockedTapFacility.Clear();
    }

    public bool IsLockedTapFacility(int facilityId) => lockedTapFacility.Contains(facilityId);

    public void AddLockShopItemPackageId(int id) => lockShopItemPackageIdList.Add(id);
    public void RemoveLockShopItemPackageId(int id) => lockShopItemPackageIdList.Remove(id);
    public bool IsLockedShopItemPackageId(int id) => lockShopItemPackageIdList.Contains(id);

    /// <summary>The next things that are put up go to these cells, in this order.</summary>
    public void AddReserveNextPosition(Vector2Int[] cells) => (reserveNextPositions ??= []).AddRange(cells);

    public IReadOnlyList<Vector2Int>? ReserveNextPositions => IsTutorial ? reserveNextPositions : null;
    public bool IsExistReserveNextPosition => reserveNextPositions is { Count: > 0 };
    public void ResetReserveNextPosition() => reserveNextPositions?.Clear();
}
