using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The menu's button on the main screen, and the window with everything that the game can do.</summary>
public sealed class UIGameTopMenu : GameTopTransitionalUI
{
    /// <summary>Shown while the player has the pass.</summary>
    [Serializable]
    public class SubscriptionIconSetting
    {
        public SceneObject root = null!;
        public SubscriptionPassType PassType;
    }

    /// <summary>The buttons of the window, from the upper left on.</summary>
    public static readonly MarkerName[] InMenuButtonMarkers =
    [
        MarkerName.MainUI_Button_Carpenter, MarkerName.MainUI_Button_Recruit, MarkerName.MainUI_Button_Lottery,
        MarkerName.MainUI_Button_Inventory,
        MarkerName.MainUI_Button_MewkinList, MarkerName.MainUI_Button_Deco, MarkerName.MainUI_Button_Friend,
        MarkerName.MainUI_Button_Camera,
        MarkerName.MainUI_Button_MapViewMode, MarkerName.MainUI_Button_News, MarkerName.MainUI_Button_PresentBox_Menu,
        MarkerName.MainUI_Button_Settings,
    ];

    /// <summary>The window. It is open while it takes touches.</summary>
    public UITransitionTweenAnimation menu = null!;

    public UITransitionTweenAnimation menuHeader = null!;
    public CanvasGroup menuGroup = null!;

    /// <summary>Lies over the window while it closes: one tap leads to one screen.</summary>
    public TouchArea closingCover = null!;

    public Button openButton = null!;
    public UIGameTopMenuBanner banner = null!;

    /// <summary>Asks for photographs while a campaign does.</summary>
    public Image shareCampainImage = null!;
    public SubscriptionIconSetting[] subscriptionSettings = [];

    const UIGameTopHeader.ViewType WindowView = UIGameTopHeader.ViewType.Gold | UIGameTopHeader.ViewType.AreaOpenToken
        | UIGameTopHeader.ViewType.LotteryTicket;

    /// <summary>How often the window has opened.</summary>
    int openings;

    static UIGameTop Top => GameUI.I.Top;

    public bool IsOpen => menuGroup.BlocksTouches;
    public bool IsInteractable => openButton.Interactable;

    /// <summary>
    /// The open screens were reached through the window; it comes back when they are closed. Nothing depends on what they
    /// themselves are told of it.
    /// </summary>
    public bool IsFromMenu { get; set; }

    public UIGameTopMenuBanner Banner => banner;

    protected override void OnStart()
    {
        banner.Init();
        shareCampainImage.Owner.SetActive(false);
        ShowCampaign();
    }

    protected override void OnStartShow()
    {
        UpdateSubscription();
        ShowCampaign();
    }

    /// <summary>Another one may have begun while the game was open.</summary>
    void ShowCampaign() => new ShareCampainInfo().Init(picture =>
    {
        shareCampainImage.Sprite = picture;
        shareCampainImage.Owner.SetActiveCheck(true);
    }).Forget();

    public void UpdateSubscription()
    {
        foreach (var setting in subscriptionSettings)
            setting.root.SetActive(Array.Exists(
                ServerDataManager.I.UserSubscriptionPass.GetAll(), pass => pass.PassType == setting.PassType && pass.IsActive));
    }

    public void OnClickOpen()
    {
        SoundEffects.Play(SE_ID.UI_ApplyClick);
        Top.CloseItemCollecting();
        Open(isImmidiate: false);
    }

    /// <summary>Does nothing while screens are open or about to open.</summary>
    public void Open(bool isImmidiate)
    {
        if (!IsOpen && IsIslandFree && CommonUI.I.IsFree)
            OpenWindow(isImmidiate).Forget();
    }

    static bool IsIslandFree => GameUI.I.Stacker is { IsEmpty: true, IsPushing: false };

    async Task OpenWindow(bool isImmediate)
    {
        using var hold = CommonUI.KeepTouchesOff();
        openings++;
        Top.ChangeVisible(TransitionAnchor.Header, isSkip: isImmediate);
        Top.Header.ChangeVisible(WindowView);
        menuGroup.BlocksTouches = true;
        GameUI.I.WorldSpaceUI.ChangeVisibleAll();
        menu.Owner.SetActive(true);
        closingCover.Owner.SetActive(false);
        banner.Restart();
        await Play(isShow: true, isImmediate);
    }

    public void OnClickClose()
    {
        SoundEffects.Play(SE_ID.UI_Cancel);
        Close(isOpenOtherUI: false);
    }

    /// <param name="isOpenOtherUI">Another screen decides what shows from now on.</param>
    public void Close(bool isOpenOtherUI)
    {
        if (!isOpenOtherUI)
        {
            Top.ChangeVisible(TransitionAnchor.All);
            Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        }
        banner.Stop();
        if (IsOpen)
            CloseWindow().Forget();
    }

    async Task CloseWindow()
    {
        closingCover.Owner.SetActive(true);
        await Play(isShow: false, isImmediate: false);
        // Somebody may have opened it again on the way.
        if (menu.CurrentState is UITransitionState.Showing or UITransitionState.Show)
            return;
        menuGroup.BlocksTouches = false;
        menu.Owner.SetActive(false);
        GameUI.I.WorldSpaceUI.ChangeVisibleAll();
        GameManager.I.TryShowFieldPopup().Forget();
    }

    /// <summary>
    /// A way may end at a notice, such as that it is still to come: then there is no screen that brings the window back.
    /// A lesson that comes first goes on to the screen itself.
    /// </summary>
    public async Task ReturnFromNotice()
    {
        var before = openings;
        await Wait.Until(() => openings != before || !IsOpen && ServiceLocator<ITutorials>.Instance is not { IsFeatureTutorial: true }
            && CommonUI.I.IsFree && !CommonUI.I.Shield.IsFilled
            && AppGameSceneManager.Instance is not { IsBusy: true }, DestroyToken);
        // A screen has brought it back already, and the player may have closed it since.
        if (openings != before)
            return;
        if (IsIslandFree && GameManager.I.IsGameTop)
        {
            if (IsFromMenu)
                Open(isImmidiate: true);
            else
                Top.ChangeVisible(TransitionAnchor.All);
            IsFromMenu = false;
        }
        await BringCoinsBack();
    }

    /// <summary>A screen that leads back to the island instead of the window leaves the window's counters in the header.</summary>
    async Task BringCoinsBack()
    {
        // One that is on its way out may still bring its own back.
        await Wait.Until(
            () => IsOpen || IsIslandFree && !GameUI.I.Stacker.IsProcessing && GameManager.I.IsGameTop && !Top.Header.IsChangingView,
            DestroyToken);
        if (!IsOpen && Top.Header.NextView == WindowView)
            Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
    }

    async Task Play(bool isShow, bool isImmediate)
    {
        var ends = Task.WhenAll(new[] { menuHeader, menu }.Select(
            part => TaskSteps.Await(this, isShow ? part.ShowAndWait() : part.HideAndWait(), DestroyToken)));
        if (isImmediate)
        {
            menuHeader.Skip();
            menu.Skip();
        }
        await ends;
    }

    public void ChangeMenuBlocksRaycasts(bool isOn) => menuGroup.BlocksTouches = isOn;
}
