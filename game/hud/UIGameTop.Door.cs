using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// How the rest of the game reaches the main screen.
public sealed partial class UIGameTop
{
    public UIMoveArea moveArea = null!;

    /// <summary>Off, nothing of it is on show until it is switched on again.</summary>
    public void Show(bool on) => ChangeVisible(on ? TransitionAnchor.All : TransitionAnchor.None);

    TransitionAnchor IGameHud.VisibleAnchor => Visible;
    void IGameHud.ChangeVisible(TransitionAnchor visible, bool isImmediate) => ChangeVisible(visible, isSkip: isImmediate);

    bool IGameHud.HidesFromTaps(Vector2 position) => hint.IsAt(position);
    bool IGameHud.IsMoveFacilityFromHint() => hint.IsMoveFacilityFromHint();

    public bool IsEditing => ServiceLocator<IFieldScreens>.Instance?.TargettingObj is not null;

    public void CancelEdit()
    {
        if (IsEditing)
            GameUI.I.editButtons.Cancel(ignorePrevState: true);
    }

    public void ChangeMarkersVisible() => GameUI.I.WorldSpaceUI.ChangeVisibleAll();

    void IGameHud.UpdateHeader(bool isImmediate) => m_Header.UpdateHeader(isImmediate);
    void IGameHud.UpdateGoldNum(bool isImmediate) => m_Header.UpdateGoldNum(isImmediate);
    void IGameHud.UpdateTokenNum(bool isImmediate) => m_Header.UpdateTokenNum(isImmediate);
    void IGameHud.UpdateLotteryTicketNum(bool isImmediate) => m_Header.UpdateLotteryTicketNum(isImmediate);
    void IGameHud.UpdateCoinNum(bool isAnimation, float duration) => m_Header.UpdateCoinNum(isAnimation, duration);

    RectTransform? IGameHud.CoinTarget => m_Header.CoinRect;
    RectTransform? IGameHud.GoldTarget => m_Header.GoldRect;
    RectTransform? IGameHud.ExpTarget => UIExp.LevelTargetRect;
    RectTransform? IGameHud.TokenTarget => m_Header.AreaOpenTokenRect;
    RectTransform? IGameHud.ItemTarget => m_Header.GetCollectTargetRectTransform();

    bool IGameHud.IsWaitingStartLevelUp => UIExp.IsWaitingStartLevelUp;
    void IGameHud.OnLevelUp() => UIExp.OnLevelUp();
    bool IGameHud.TryLevelUp() => UIExp.TryLevelUp();

    bool IGameHud.IsMenuOpen => m_Menu.IsOpen;
    bool IGameHud.IsFromMenu { get => m_Menu.IsFromMenu; set => m_Menu.IsFromMenu = value; }
    void IGameHud.OpenMenu(bool isImmediate) => m_Menu.Open(isImmediate);
    void IGameHud.CloseMenu() => m_Menu.Close(isOpenOtherUI: false);
    void IGameHud.UpdateSubscription() => m_Menu.UpdateSubscription();

    void IGameHud.SetShopBadge(bool isEnabled) => SetEnableBadge(BadgeType.Shop, isEnabled);
    void IGameHud.SetMewkinShopBadge(bool isEnabled) => SetEnableBadge(BadgeType.MewkinShop, isEnabled);
    void IGameHud.SetDecoBadge(bool isEnabled) => SetEnableBadge(BadgeType.Deco, isEnabled);
    void IGameHud.SetClothesBadge(bool isEnabled) => SetEnableBadge(BadgeType.Clothes, isEnabled);
    void IGameHud.SetCollectionBadge(bool isEnabled) => SetEnableBadge(BadgeType.Collection, isEnabled);

    void IGameHud.ReloadNoticeBar()
    {
        hint.ReloadNoticeBar();
        m_Right.UpdateObjectiveMission();
    }
    void IGameHud.SetItemInventoryVisible(bool isVisible) => ItemInventory.SetVisibleAll(isVisible);
    void IGameHud.UpdateCollectIcons() => ItemInventory.UpdateCollectIcons();

    /// <summary>Coins, experience and buttons are the new area's.</summary>
    public void UpdateArea()
    {
        m_Header.UpdateCoinIcon();
        m_Header.UpdateCoinNum(isAnimation: false, duration: 0f);
        UIExp.UpdateExp(isImmediate: true);
        m_Left.UpdateArea();
        m_Right.UpdateArea().Forget();
        hint.ReloadNoticeBar();
        SetEnableBadge(BadgeType.Shop, IsEnableShopBadge);
        SetEnableBadge(
            BadgeType.MewkinShop, !UserUnlockedGameFeature.IsLocked(GameFeature.ItemShop) && MewkinShopUtil.IsAnybodyNew);
    }

    void IGameHud.UpdateLevelCap() => UIExp.UpdateLevelCap();

    IDisposable? IGameHud.ShowMoveArea(int areaId) => moveArea.Show(areaId);
    bool IGameHud.IfNeedPlayAreaTutorial(int areaId)
        => ServiceLocator<ITutorials>.Instance?.IfNeedPlayAreaTutorial(areaId, EndArrival) == true;

    /// <summary>The player landed in the midst of the area's lesson, which kept the screen clear.</summary>
    void EndArrival()
    {
        if (!this.IsAlive() || GameManager.GetInstance() is not { IsGameTop: true })
            return;
        ChangeVisible(TransitionAnchor.All);
        Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
    }

    void IGameHud.SetLetterBadge(bool isEnabled) => SetEnableBadge(BadgeType.Setting, isEnabled);
}
