using Mewkin2.Net;
using Vorneth.CanvasUIExtension;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

// Steps that operate the game's screens themselves.

[UniversalAction(PathPrefix.Tutorial + "画面/メイン画面の解放"), Desc("かくしていたメイン画面の一部を出します。")]
public sealed class UnlockMainUI : TutorialBase
{
    public enum LockUI
    {
        UserLevel = 0,
        Coin = 1,
    }

    [Slot("LockUI")] public LockUI lockUI;
    [Slot("Anchor")] public TransitionAnchor anchor;

    public override IUniversalAction Derive() => new UnlockMainUIImpl();
}

public sealed class UnlockMainUIImpl : InstantTutorialImpl<UnlockMainUI>
{
    ParameterBinding<UnlockMainUI.LockUI> m_LockUI = "LockUI";
    ParameterBinding<TransitionAnchor> m_Anchor = "Anchor";

    protected override void Act()
    {
        var top = GameUI.I.Top;
        if (m_LockUI.Resolve(this) == UnlockMainUI.LockUI.UserLevel)
            top.VisibleAnchor |= TutorialManager.LevelDisplay;
        else
            TutorialManager.ShowCoins(top.Header);
        if (m_Anchor.Resolve(this) is var anchor && anchor != TransitionAnchor.None)
            top.ChangeVisible(anchor);
    }
}

[UniversalAction(PathPrefix.Tutorial + "画面/案内役を出す"), Desc("まだ出ていなかった案内役をフィールドに出します。")]
public sealed class UnlockUserLockTool : TutorialBase
{
    [Slot("Feature")] public GameFeature Feature;

    public override IUniversalAction Derive() => new UnlockUserLockToolImpl();
}

public sealed class UnlockUserLockToolImpl : InstantTutorialImpl<UnlockUserLockTool>
{
    ParameterBinding<GameFeature> m_Feature = "Feature";

    protected override void Act()
    {
        var feature = m_Feature.Resolve(this);
        if (feature is GameFeature.Mission or GameFeature.ItemShop
            && Charas?.GetAllUniqueNPCMewkin().FirstOrDefault(npc => npc.isUseUserLockTool && npc.userLockTool == feature) is { Data: { } data } npc
            && FieldManager.Here?.GetUniqueNpcAreaPositionInfo(data.NpcId)?.PositionInfo is { } place)
            npc.OnBuildEditParam(place, isNotSetup: true);
    }
}

[UniversalAction(PathPrefix.Tutorial + "画面/メニュー"), Desc("メニューを開くか閉じます。")]
public sealed class UIOperationMenuOpen : TutorialBase
{
    [Slot("IsOpen")] public bool isOpen;

    public override IUniversalAction Derive() => new UIOperationMenuOpenImpl();
}

public sealed class UIOperationMenuOpenImpl : InstantTutorialImpl<UIOperationMenuOpen>
{
    ParameterBinding<bool> m_IsOpen = "IsOpen";

    protected override void Act()
    {
        var (menu, isOpen) = (GameUI.I.Top.Menu, m_IsOpen.Resolve(this));
        if (menu.IsOpen == isOpen)
            return;
        if (isOpen)
            menu.OnClickOpen();
        else
            menu.OnClickClose();
    }
}

[UniversalAction(PathPrefix.Tutorial + "画面/開いていたら閉じる"), Desc("画面が開いていたら閉じます。")]
public sealed class CloseIfOpenUI : TutorialBase
{
    public enum TargetType
    {
        ItemLackDialog = 0,
        IslandMenu = 1,
        ShopPopup = 2,
        MapView = 3,
        AssignGrid = 4,
    }

    [Slot("Type")] public TargetType Type;

    public override IUniversalAction Derive() => new CloseIfOpenUIImpl();
}

public sealed class CloseIfOpenUIImpl : TutorialBaseImpl<CloseIfOpenUI>
{
    ParameterBinding<CloseIfOpenUI.TargetType> m_Type = "Type";
    bool isAsked;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isAsked = false;
    }

    /// <summary>Asked once: further ones would close what lies below.</summary>
    protected override void OnUpdate()
    {
        if (isAsked)
            return;
        isAsked = true;
        if (TopScreen is UIShopTop { shopPopup: { IsOpen: true } popup } && m_Type.Resolve(this) == CloseIfOpenUI.TargetType.ShopPopup)
            popup.Close();
        else if (IsMeant(TopScreen))
        {
            ((IStackableUI)TopScreen!).OnEscape(Terminate);
            return;
        }
        Terminate();
    }

    bool IsMeant(object? screen) => m_Type.Resolve(this) switch
    {
        CloseIfOpenUI.TargetType.ItemLackDialog => screen is UIItemLackDialog or UIItemLackDialogHint,
        CloseIfOpenUI.TargetType.IslandMenu => screen is UIIslandMenuDialog,
        CloseIfOpenUI.TargetType.MapView => screen is UIMapViewTop,
        CloseIfOpenUI.TargetType.AssignGrid => screen is UIAssign_Grid,
        _ => false,
    };
}

[UniversalAction(PathPrefix.Tutorial + "画面/機能を開く"), Desc("機能の画面を開きます。")]
public sealed class OpenFunction : TutorialBase
{
    public enum Type
    {
        RepairMission = 0,
        Expedition = 1,
        Lottery = 2,
    }

    [Slot("OpenType")] public Type OpenType;

    public override IUniversalAction Derive() => new OpenFunctionImpl();
}

public sealed class OpenFunctionImpl : InstantTutorialImpl<OpenFunction>
{
    ParameterBinding<OpenFunction.Type> m_OpenType = "OpenType";

    protected override void Act()
    {
        switch (m_OpenType.Resolve(this))
        {
            case OpenFunction.Type.RepairMission:
                UIOpen.OpenObjectiveMission();
                break;
            case OpenFunction.Type.Expedition:
                UIOpen.OpenExpedition();
                break;
            case OpenFunction.Type.Lottery:
                UIOpen.OpenLottery();
                break;
        }
    }
}

[UniversalAction(PathPrefix.Tutorial + "画面/次に置く場所"), Desc("次に置くものの場所を決めておきます。")]
public sealed class PriorityEditPosition : TutorialBase
{
    [Slot("Positions")] public Vector2Int[] Positions = [];

    public override IUniversalAction Derive() => new PriorityEditPositionImpl();
}

public sealed class PriorityEditPositionImpl : InstantTutorialImpl<PriorityEditPosition>
{
    ParameterBinding<Vector2Int[]> m_Positions = "Positions";

    protected override void Act() => Manager?.AddReserveNextPosition(m_Positions.Resolve(this) ?? []);
}

[UniversalAction(PathPrefix.Tutorial + "画面/スリープ"), Desc("端末の画面が消えないようにします。")]
public sealed class ScreenSleepTimeout : TutorialBase
{
    public enum SleepTimeout
    {
        NeverSleep = -1,
        SystemSetting = -2,
    }

    [Slot("SleepTimeout")] public SleepTimeout sleepTimeout = SleepTimeout.SystemSetting;

    public override IUniversalAction Derive() => new ScreenSleepTimeoutImpl();
}

public sealed class ScreenSleepTimeoutImpl : InstantTutorialImpl<ScreenSleepTimeout>
{
    ParameterBinding<ScreenSleepTimeout.SleepTimeout> m_SleepTimeout = "SleepTimeout";

    protected override void Act()
    {
        const string what = "awake screen";
        if (m_SleepTimeout.Resolve(this) == ScreenSleepTimeout.SleepTimeout.NeverSleep)
            Manager?.Holds.Take(what, static () => ScreenSleep.IsAllowed = false, static () => ScreenSleep.IsAllowed = true);
        else
            Manager?.Holds.Release(what);
    }
}
