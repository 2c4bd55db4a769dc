using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

// Steps that narrow down what the player can touch. The manager gives everything back when the lesson ends.

[UniversalAction(PathPrefix.Tutorial + "ロック/ボタン無効"), Desc("ボタンを押せなくします。")]
public sealed class DisableButton : TutorialBase
{
    [Slot("Keys")] public MarkerName[] keys = [];
    [Slot("IsContinue"), Desc("ステートが終わっても続ける")] public bool isContinue;
    [Slot("IsDisabled"), Desc("falseなら元に戻す")] public bool isDisabled = true;

    public override IUniversalAction Derive() => new DisableButtonImpl();
}

public sealed class DisableButtonImpl : InstantTutorialImpl<DisableButton>
{
    ParameterBinding<MarkerName[]> m_Keys = "Keys";
    ParameterBinding<bool> m_IsContinue = "IsContinue", m_IsDisabled = "IsDisabled";
    readonly List<ButtonMarker> markers = [];

    protected override void OnInitialize()
    {
        base.OnInitialize();
        markers.Clear();
    }

    protected override void Act()
    {
        markers.AddRange((m_Keys.Resolve(this) ?? []).Select(static key => Manager?.GetMarker(key)).OfType<ButtonMarker>());
        if (m_IsDisabled.Resolve(this))
            Manager?.AddDisableButtonMarkers(markers);
        else
            Manager?.RemoveDisableButtonMarkers(markers);
    }

    protected override void OnTerminate()
    {
        if (!m_IsContinue.Resolve(this) && m_IsDisabled.Resolve(this))
            Manager?.RemoveDisableButtonMarkers(markers);
        markers.Clear();
    }
}

[UniversalAction(PathPrefix.Tutorial + "ロック/ボタン非表示"), Desc("ボタンなどをかくします。")]
public sealed class HideButton : TutorialBase
{
    [Slot("Keys")] public MarkerName[] keys = [];
    [Slot("IsContinue"), Desc("ステートが終わっても続ける")] public bool isContinue;
    [Slot("IsDisabled"), Desc("falseなら元に戻す")] public bool isDisabled = true;

    public override IUniversalAction Derive() => new HideButtonImpl();
}

public sealed class HideButtonImpl : InstantTutorialImpl<HideButton>
{
    ParameterBinding<MarkerName[]> m_Keys = "Keys";
    ParameterBinding<bool> m_IsContinue = "IsContinue", m_IsDisabled = "IsDisabled";
    readonly List<Marker> markers = [];

    protected override void OnInitialize()
    {
        base.OnInitialize();
        markers.Clear();
    }

    protected override void Act()
    {
        markers.AddRange((m_Keys.Resolve(this) ?? []).Select(static key => Manager?.GetMarker(key)).OfType<Marker>());
        if (m_IsDisabled.Resolve(this))
            Manager?.AddHideMarkers(markers);
        else
            Manager?.RemoveHideMarkers(markers);
    }

    protected override void OnTerminate()
    {
        if (!m_IsContinue.Resolve(this) && m_IsDisabled.Resolve(this))
            Manager?.RemoveHideMarkers(markers);
        markers.Clear();
    }
}

[UniversalAction(PathPrefix.Tutorial + "ロック/ボタン無効の解除"), Desc("押せなくしたボタンを全部元に戻します。")]
public sealed class ResetDisableButtons : TutorialBase
{
    public override IUniversalAction Derive() => new ResetDisableButtonsImpl();
}

public sealed class ResetDisableButtonsImpl : InstantTutorialImpl<ResetDisableButtons>
{
    protected override void Act() => Manager?.ResetDisableButtonMarkers();
}

[UniversalAction(PathPrefix.Tutorial + "ロック/ボタン非表示の解除"), Desc("かくしたものを全部元に戻します。")]
public sealed class ResetHideButtons : TutorialBase
{
    public override IUniversalAction Derive() => new ResetHideButtonsImpl();
}

public sealed class ResetHideButtonsImpl : InstantTutorialImpl<ResetHideButtons>
{
    protected override void Act() => Manager?.ResetHideMarkers();
}

[UniversalAction(PathPrefix.Tutorial + "ロック/メニューのほかのボタン"), Desc("メニューのボタンを、ひとつだけ残して押せなくします。")]
public sealed class InactiveInMenu : TutorialBase
{
    [Slot("Marker"), Desc("残すボタン")] public MarkerName marker;

    public override IUniversalAction Derive() => new InactiveInMenuImpl();
}

public sealed class InactiveInMenuImpl : InstantTutorialImpl<InactiveInMenu>
{
    ParameterBinding<MarkerName> m_Marker = "Marker";
    ButtonMarker[] inactiveMarkers = [];

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var kept = m_Marker.Resolve(this);
        inactiveMarkers = [.. UIGameTopMenu.InMenuButtonMarkers.Where(name => name != kept)
            .Select(static name => Manager?.GetMarker(name))
            .OfType<ButtonMarker>().Where(static marker => marker.Button is { Interactable: true })];
    }

    protected override void Act() => SetInteractable(false);
    protected override void OnTerminate() => SetInteractable(true);

    void SetInteractable(bool isOn)
    {
        foreach (var marker in inactiveMarkers)
            if (marker is { IsGone: false, Button: { } button })
                button.Interactable = isOn;
    }
}

[UniversalAction(PathPrefix.Tutorial + "ロック/施設のタップ"), Desc("施設をタップできなくします。")]
public sealed class LockTapFacility : TutorialBase
{
    [Slot("EnableLock")] public bool EnableLock;
    [Slot("Type")] public FacilityControlBase.FacilityType Type;
    [Slot("FacilityId")] public int FacilityId;

    public override IUniversalAction Derive() => new LockTapFacilityImpl();
}

public sealed class LockTapFacilityImpl : InstantTutorialImpl<LockTapFacility>
{
    ParameterBinding<bool> m_EnableLock = "EnableLock";
    ParameterBinding<int> m_FacilityId = "FacilityId";
    ParameterBinding<FacilityControlBase.FacilityType> m_Type = "Type";

    protected override void Act()
    {
        int? locked = m_Type.Resolve(this) switch
        {
            FacilityControlBase.FacilityType.Store => TutorialManager.LockTapId_Store,
            FacilityControlBase.FacilityType.Facility => m_FacilityId.Resolve(this),
            _ => null,
        };
        if (locked is not { } id || Manager is not { } manager)
            return;
        if (m_EnableLock.Resolve(this))
            manager.Holds.Take(("tap", id), () => manager.AddLockTapFacility(id), () => manager.RemoveLockTapFacility(id));
        else
            manager.Holds.Release(("tap", id));
    }
}

[UniversalAction(PathPrefix.Tutorial + "ロック/畑のしゅうかく"), Desc("畑でしゅうかくできなくします。")]
public sealed class LockCollectFarm : TutorialBase
{
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("IsLock")] public bool isLock;

    public override IUniversalAction Derive() => new LockCollectFarmImpl();
}

public sealed class LockCollectFarmImpl : InstantTutorialImpl<LockCollectFarm>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId";
    ParameterBinding<bool> m_IsLock = "IsLock";

    protected override void Act()
    {
        if (TutorialManager.GetFacility(m_FacilityId.Resolve(this)) is GridManager farm)
            FarmLocks.Set((farm, "collect"), m_IsLock.Resolve(this), farm.LockCollect);
    }
}

[UniversalAction(PathPrefix.Tutorial + "ロック/畑のたねまき"), Desc("畑にたねをまけなくします。")]
public sealed class LockPlantFarm : TutorialBase
{
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("IsLock")] public bool isLock;

    public override IUniversalAction Derive() => new LockPlantFarmImpl();
}

public sealed class LockPlantFarmImpl : InstantTutorialImpl<LockPlantFarm>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId";
    ParameterBinding<bool> m_IsLock = "IsLock";

    protected override void Act()
    {
        if (TutorialManager.GetFacility(m_FacilityId.Resolve(this)) is GridManager farm)
            FarmLocks.Set((farm, "plant"), m_IsLock.Resolve(this), farm.LockPlant);
    }
}

static class FarmLocks
{
    public static void Set(object what, bool isLocked, Action<bool> set)
    {
        if (isLocked)
            TutorialManager.GetInstance()?.Holds.Take(what, () => set(true), () => set(false));
        else
            TutorialManager.GetInstance()?.Holds.Release(what);
    }
}

[UniversalAction(PathPrefix.Tutorial + "ロック/フィールドのタップ"), Desc("目印のついたものだけタップできるようにします。")]
public sealed class LockInputObjectBase : TutorialBase
{
    [Slot("IsLock")] public bool isLock;

    public override IUniversalAction Derive() => new LockInputObjectBaseImpl();
}

public sealed class LockInputObjectBaseImpl : InstantTutorialImpl<LockInputObjectBase>
{
    ParameterBinding<bool> m_IsLock = "IsLock";

    protected override void Act()
    {
        const string what = "limited taps";
        if (m_IsLock.Resolve(this))
            Manager?.Holds.Take(what, static () => InputManager.I.LimitTaps());
        else
            Manager?.Holds.Release(what);
    }
}

[UniversalAction(PathPrefix.Tutorial + "ロック/画面全体"), Desc("画面全体を操作できなくするか、自由にします。")]
public sealed class AllowFreeAction : TutorialBase
{
    [Slot("IsLock")] public bool isLock;

    public override IUniversalAction Derive() => new AllowFreeActionImpl();
}

public sealed class AllowFreeActionImpl : InstantTutorialImpl<AllowFreeAction>
{
    ParameterBinding<bool> m_IsLock = "IsLock";

    protected override void Act() => SetTutorialUIRaycastTarget(m_IsLock.Resolve(this));
}

[UniversalAction(PathPrefix.Tutorial + "ロック/メイン画面のボタン"), Desc("メイン画面のボタンを操作できなくするか、自由にします。")]
public sealed class ShieldForMainUI : TutorialBase
{
    [Slot("TouchEnable")] public bool TouchEnable;

    public override IUniversalAction Derive() => new ShieldForMainUIImpl();
}

public sealed class ShieldForMainUIImpl : InstantTutorialImpl<ShieldForMainUI>
{
    ParameterBinding<bool> m_TouchEnable = "TouchEnable";

    protected override void Act()
    {
        const string what = "main screen";
        if (m_TouchEnable.Resolve(this))
            Manager?.Holds.Release(what);
        else
            Manager?.Holds.Take(
                what, static () => GameUI.I.Top.SetButtonEnables(false),
                static () => GameUI.GetInstance()?.Top.OrNull()?.SetButtonEnables(true));
    }
}
