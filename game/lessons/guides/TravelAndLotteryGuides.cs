/*
 * Holds two arrow guides: one to another island by way of the map, and one to a draw in the
 * lottery. As they run, both learn something on screen that IsOver needs: the map guide reads the
 * island's area id from its marker, and the lottery guide hooks a callback into the lottery
 * screen. Until Follow has reached that point, neither guide can end. Follow looks at the present
 * screen each time and returns false where no arrow fits.
 */
using Vorneth.VisualScripting;
using static Mewkin2.MarkerName;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "案内/ちず"), Desc("ちずを開いて、ほかの島へ行くまで案内します。")]
public sealed class FollowArrowMapView : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        MenuIcon = 1,
        MenuMapIcon = 2,
        AreaIcon = 3,
        MapIcon = 4,
    }

    /// <summary>The islands of the map, by the names of their markers.</summary>
    public enum AreaMarker
    {
        /// <summary>
        /// The values are those of MarkerName, so Follow can cast the chosen island straight to its
        /// marker.
        /// </summary>
        MapView_Park = MarkerName.MapView_Park,
        MapView_Area1 = MarkerName.MapView_Area1,
        MapView_Area2 = MarkerName.MapView_Area2,
        MapView_Area3 = MarkerName.MapView_Area3,
        MapView_Area4 = MarkerName.MapView_Area4,
        MapView_Area5 = MarkerName.MapView_Area5,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("MapIconMarker"), Desc("行き先の島")] public AreaMarker mapIconMarker = AreaMarker.MapView_Area1;
    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowMapViewImpl();
}

public sealed class FollowArrowMapViewImpl : FollowArrowImplBase<FollowArrowMapView, FollowArrowMapView.Data>
{
    ParameterBinding<FollowArrowMapView.AreaMarker> m_MapIconMarker = "MapIconMarker";

    /// <summary>Known as soon as the player has seen the island on the map.</summary>
    int? targetAreaId;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        targetAreaId = null;
    }

    /// <summary>
    /// Cannot be true before the island was found on the map, since the area id is null until then.
    /// A player who already is on that island finishes as soon as it is found.
    /// </summary>
    protected override bool IsOver() => targetAreaId is { } area && FieldManager.Here?.AreaId == area;

    protected override bool Follow()
    {
        // Without a map view, or while it plays an animation, there is nothing steady to point at.
        if (ServiceLocator<IMapView>.Instance is not { IsPlayingMapAnimation: false } map)
            return false;
        // With the ocean camera on, the map is open and the island itself is the target.
        if (map.OceanCamera is { Enabled: true })
            return PointAtIsland((MarkerName)m_MapIconMarker.Resolve(this));
        if (GameUI.I.Top.Menu.IsOpen)
            return Point(MainUI_Button_MapViewMode, (int)FollowArrowMapView.Type.MenuMapIcon);
        // The menu button is tried first; the map button on the main screen serves if that gives
        // no arrow.
        return CanVisibleInGameArrow
            && (Point(MainUI_Button_Menu, (int)FollowArrowMapView.Type.MenuIcon)
                || Point(MainUI_Button_MapViewMode, (int)FollowArrowMapView.Type.MapIcon));
    }

    bool PointAtIsland(MarkerName island)
    {
        // Keeps the id already known when the marker or its parent is missing.
        targetAreaId = Manager?.GetMarker(island)?.Owner.FindInParents<UIMapViewAreaObject>()?.AreaId ?? targetAreaId;
        return Point(island, (int)FollowArrowMapView.Type.AreaIcon);
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内/ふくびき"), Desc("ふくびきをひくまで案内します。")]
public sealed class FollowArrowLottery : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        LotteryIcon = 1,
        LotteryHandleButton = 2,
        LotteryExecButton = 3,
    }

    /// <summary>The ways to draw.</summary>
    public enum HandleType
    {
        Ticket1 = 0,
        StarRuby1 = 1,
        StarRuby10 = 2,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("IsTerminateOnInGame"), Desc("島に戻ったら終わる")] public bool isTerminateOnInGame;
    /// <summary>
    /// The slot name is spelled exactly as in the binding of the Impl class; both strings have to
    /// stay the same.
    /// </summary>
    [Slot("LotteryHandlType")] public HandleType lotteryHandlType = HandleType.StarRuby1;
    /// <summary>
    /// Starts out with one entry for each step except None.
    /// </summary>
    [Slot("DataList")] public Data[] dataList =
    [
        new() { State = Type.LotteryIcon },
        new() { State = Type.LotteryHandleButton },
        new() { State = Type.LotteryExecButton },
    ];

    public override IUniversalAction Derive() => new FollowArrowLotteryImpl();
}

public sealed class FollowArrowLotteryImpl : FollowArrowImplBase<FollowArrowLottery, FollowArrowLottery.Data>
{
    ParameterBinding<bool> m_IsTerminateOnInGame = "IsTerminateOnInGame";
    ParameterBinding<FollowArrowLottery.HandleType> m_LotteryHandlType = "LotteryHandlType";
    UILotteryTop? lottery;
    /// <summary>
    /// Set by the callback of the lottery screen and cleared only in OnInitialize.
    /// </summary>
    bool isSuccessLotteryApi;

    /// <summary>The player has nothing to draw with: nothing leads back here.</summary>
    bool isShort;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (lottery, isSuccessLotteryApi, isShort) = (null, false, false);
    }

    /// <summary>
    /// After a successful draw, the setting decides the end: either the lottery scene has been
    /// left, or the result screen is on top with IsPlayExecDirection set.
    /// </summary>
    protected override bool IsOver()
        => isSuccessLotteryApi
            && (m_IsTerminateOnInGame.Resolve(this)
                ? !GameManager.IsLotteryScene
                : TopScreen is UILotteryResult { IsPlayExecDirection: true });

    protected override bool Follow()
    {
        // Hooks the callback in once per lottery screen: while the remembered one exists this is
        // skipped, and a new screen is hooked again after it has gone.
        if (lottery.OrNull() is null && TopScreen is UILotteryTop top)
        {
            lottery = top;
            top.AddExecuteLotteryAction((_, _) => isSuccessLotteryApi = true);
        }
        // Outside the lottery there is an arrow only while the menu is open, and none if the last
        // look showed that the player cannot pay.
        if (lottery.OrNull() is not { } open)
            return !isShort && GameUI.I.Top.Menu.IsOpen && Point(MainUI_Button_Lottery, (int)FollowArrowLottery.Type.LotteryIcon);
        // Stays quiet after the draw, under another screen, and in any state of the lottery other
        // than Top.
        if (isSuccessLotteryApi || TopScreen != open || open.CurrentState != UILotteryTop.LotteryState.Top)
            return false;
        // Renewed on every call here, because it is needed after the screen has gone and CanPay
        // can no longer find the button.
        isShort = !CanPay;
        // An active confirm button means that the question is open, and it takes the place of the
        // draw button as target.
        return Manager?.GetMarker(Lottery_Popup_ExecButton) is { Owner.Active: true } answer
            ? IsAboutDraw(answer) && Point(Lottery_Popup_ExecButton, (int)FollowArrowLottery.Type.LotteryExecButton)
            : CanPay && Point(DrawButton, (int)FollowArrowLottery.Type.LotteryHandleButton);
    }

    /// <summary>The player may have pressed another draw. Nothing leads to spending rubies in place of a ticket.</summary>
    bool IsAboutDraw(Marker answer) => answer.Owner.FindInParents<UIUseLotteryTicketConfirmDialog>() is not null
        == (m_LotteryHandlType.Resolve(this) == FollowArrowLottery.HandleType.Ticket1);

    /// <summary>
    /// Moves the guide's interface to the end of its siblings, so that it is drawn over them.
    /// </summary>
    protected override void OnChangeType(int prev, int next)
    {
        // The question has opened above the lesson's arrow.
        if (next == (int)FollowArrowLottery.Type.LotteryExecButton)
            ui!.Transform.SetAsLastSibling();
    }

    /// <summary>Nothing leads to a button that only says what is missing.</summary>
    bool CanPay => Manager?.GetMarker(DrawButton)?.Owner.FindInParents<UILotteryExecuteButton>() is { LotteryHandle: { } handle }
        && LotteryCost.IsEnough(handle);

    /// <summary>
    /// Any value other than Ticket1 and StarRuby10 leads to the single ruby draw.
    /// </summary>
    MarkerName DrawButton => m_LotteryHandlType.Resolve(this) switch
    {
        FollowArrowLottery.HandleType.Ticket1 => Lottery_Top_ExecButton_Ticket,
        FollowArrowLottery.HandleType.StarRuby10 => Lottery_Top_ExecButton_StarRuby10,
        _ => Lottery_Top_ExecButton_StarRuby,
    };
}
