using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The main screen, which lies over the field while the player looks at it: header, buttons, menu, markers.</summary>
public interface IGameHud
{
    /// <summary>The player is finding a place for something.</summary>
    bool IsEditing { get; }

    void Show(bool on);

    /// <summary>The parts that are on show.</summary>
    TransitionAnchor VisibleAnchor => TransitionAnchor.All;

    /// <summary>Leaves only these parts on show; screens with a header of their own want none.</summary>
    void ChangeVisible(TransitionAnchor visible, bool isImmediate = false) => Show(visible != TransitionAnchor.None);

    /// <summary>Something lies there that lets fingers move the island, but hides from taps what is behind it.</summary>
    /// <param name="position">On the screen.</param>
    bool HidesFromTaps(Vector2 position) => false;

    /// <summary>Which of the markers over the field are seen.</summary>
    void ChangeMarkersVisible();

    void CancelEdit();

    // The header
    void UpdateHeader(bool isImmediate);
    void UpdateGoldNum(bool isImmediate);
    void UpdateTokenNum(bool isImmediate);
    void UpdateLotteryTicketNum(bool isImmediate);
    void UpdateCoinNum(bool isAnimation, float duration);
    void UpdateMewkinAmount();

    // Where collected rewards fly to
    RectTransform? CoinTarget { get; }
    RectTransform? GoldTarget { get; }
    RectTransform? ExpTarget { get; }
    RectTransform? TokenTarget { get; }
    RectTransform? ItemTarget { get; }

    // Levels of the player
    bool IsWaitingStartLevelUp { get; }

    /// <summary>Presents a level-up of the player once the screen is free for it.</summary>
    void OnLevelUp();

    /// <returns>Whether a level-up is on show now.</returns>
    bool TryLevelUp();

    // The menu
    bool IsMenuOpen { get; }

    /// <summary>The open screens were reached through the menu; it comes back when they are closed.</summary>
    bool IsFromMenu { get; set; }

    /// <summary>Does nothing while screens are open.</summary>
    void OpenMenu(bool isImmediate);

    void CloseMenu();
    void SetShopBadge(bool isEnabled);
    void SetMewkinShopBadge(bool isEnabled);
    void SetDecoBadge(bool isEnabled);
    void SetClothesBadge(bool isEnabled);
    void SetCollectionBadge(bool isEnabled);
    void UpdateSubscription();
    void UpdateBanner();
    void ReloadNoticeBar();

    /// <summary>The hint has sent the camera to a house. Only the first who asks hears of it.</summary>
    bool IsMoveFacilityFromHint() => false;

    /// <summary>Somebody may wait to tell the player a story.</summary>
    void UpdateTalkIcon();

    // The player's things
    void UpdateAssignItemInventory();
    void SetItemInventoryVisible(bool isVisible);
    void UpdateItemCollecting();

    /// <summary>What flies to the main screen is seen while nothing covers that.</summary>
    void UpdateCollectIcons();

    /// <summary>The list of what is being collected stays open over a facility that makes it.</summary>
    void KeepItemCollecting(IUserFacility facility);

    /// <summary>Closes the list of what is being collected, if it is open.</summary>
    void CloseItemCollecting();

    // The area that the player is in
    /// <summary>Coins, experience and buttons are the new area's.</summary>
    void UpdateArea();

    /// <summary>The player may rise higher, or no further, in this area.</summary>
    void UpdateLevelCap();

    /// <summary>Covers the field while the player travels. It lasts until the result is disposed.</summary>
    IDisposable? ShowMoveArea(int areaId);

    /// <summary>Starts the area's tutorial where one is due.</summary>
    bool IfNeedPlayAreaTutorial(int areaId);

    /// <summary>The mayor has written.</summary>
    void SetLetterBadge(bool isEnabled) { }
}
