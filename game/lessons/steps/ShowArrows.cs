using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>Holds an arrow on one thing until the player has tapped it.</summary>
public abstract class ShowArrow : TutorialBase
{
    [Slot("HideArrow"), Desc("矢印を出さない")] public bool hideArrow;
    [Slot("ArrowDirection")] public TutorialUI.ArrowDirection arrowDirection;
    [Slot("Degree")] public float Degree;
    [Slot("AllowInput"), Desc("ほかのものも操作できる")] public bool allowInput;
}

public abstract class ShowArrowImpl<T> : TutorialBaseImpl<T> where T : ShowArrow
{
    ParameterBinding<bool> m_HideArrow = "HideArrow", m_AllowInput = "AllowInput";
    ParameterBinding<TutorialUI.ArrowDirection> m_ArrowDirection = "ArrowDirection";
    ParameterBinding<float> m_Degree = "Degree";
    protected bool isInitialized, allowInput;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (isInitialized, allowInput) = (false, m_AllowInput.Resolve(this));
    }

    protected abstract Rect? GetRect();
    protected abstract bool IsEnd();

    protected override void OnUpdate()
    {
        if (ui.IsAlive() && !m_HideArrow.Resolve(this))
            Point(ui);
        if (IsEnd())
            Terminate();
    }

    void Point(TutorialUI overlay)
    {
        if (GetRect() is { } place)
            overlay.SetTarget(place, Vector4.Zero);
        if (!isInitialized)
            overlay.ShowArrow(new TutorialUI.ArrowData(m_ArrowDirection.Resolve(this), m_Degree.Resolve(this), null));
        else
            overlay.ArrowParent.SetActiveCheck(!TutorialUtility.IsHolding && (!allowInput || GameManager.I.IsGameTop));
        isInitialized = true;
    }

    protected override void OnTerminate()
    {
        if (!ui.IsAlive())
            return;
        ui.HideArrow();
        ui.HideSpotlight(isFadeOut: false);
    }
}

/// <summary>The thing stands on the field.</summary>
public abstract class ShowArrowAt3dObject : ShowArrow
{
    [Slot("AllowTap"), Desc("ほかのものもタップできる")] public bool allowTap;
}

public abstract class ShowArrowAt3dObjectImpl<T> : ShowArrowImpl<T> where T : ShowArrowAt3dObject
{
    const string Limits = "only one thing on the field", Rest = "no button and no camera";

    /// <summary>Buttons that can't be pressed meanwhile.</summary>
    const float Faint = 0.6f;

    ParameterBinding<bool> m_AllowTap = "AllowTap";
    readonly List<TapEventReceiver> handlers = [];
    bool isTapped;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isTapped = false;
        SetTutorialUIRaycastTarget(false);
        if (!allowInput)
            Manager?.Holds.Take(Rest, KeepAway, LetBack);
        if (!allowInput || !m_AllowTap.Resolve(this))
            Manager?.Holds.Take(Limits, static () => InputManager.I.LimitTaps());
    }

    /// <summary>What opens by itself, such as a new level, has to be closed first, and what is held has to be put down.</summary>
    protected sealed override void OnUpdate()
    {
        if (!allowInput)
            SetScreensTouchable(!GameUI.I.Stacker.IsEmpty || TutorialUtility.IsHolding);
        base.OnUpdate();
    }

    static void KeepAway()
    {
        SetScreensTouchable(false);
        Manager?.StopCamera();
    }

    static void LetBack()
    {
        SetScreensTouchable(true);
        Manager?.ReleaseCamera();
    }

    static void SetScreensTouchable(bool isOn)
    {
        if (GameUI.IsValid && GameUI.I.RootCanvasGroup.OrNull() is { } group)
            (group.BlocksTouches, group.Alpha) = (isOn, isOn ? 1 : Faint);
    }

    /// <summary>A tap there ends the step.</summary>
    protected void Listen(IEnumerable<TapEventReceiver> receivers)
    {
        foreach (var receiver in receivers)
        {
            receiver.IsTarget = true;
            receiver.AddOnTapUp(OnTap);
            handlers.Add(receiver);
        }
    }

    protected static IEnumerable<TapEventReceiver> ReceiversOf(ObjectBase target)
        => target.Colliders.Select(static collider => collider.Owner.Get<TapEventReceiver>()).OfType<TapEventReceiver>();

    protected virtual void OnTap() => isTapped = true;

    protected override bool IsEnd() => isTapped;

    protected static Rect OnScreen(Bounds bounds, Vector2 offset)
    {
        var place = TutorialUtility.ToOverlay(TutorialUtility.CalcRect(TutorialUtility.GetVertices(bounds)));
        return Rect.FromMinMax(place.Min + offset, place.Max + offset);
    }

    protected override void OnTerminate()
    {
        base.OnTerminate();
        Manager?.Holds.Release(Rest);
        Manager?.Holds.Release(Limits);
        foreach (var handler in handlers)
        {
            if (!handler.IsAlive())
                continue;
            handler.IsTarget = false;
            handler.RemoveOnTapUp(OnTap);
        }
        handlers.Clear();
    }
}

[UniversalAction(PathPrefix.Tutorial + "矢印/目印"), Desc("目印のついたものを指し、タップされるまで待ちます。")]
public sealed class ShowArrowAtObjectBase : ShowArrowAt3dObject
{
    [Slot("Key")] public MarkerName key;
    [Slot("Offset")] public Vector2 Offset;

    public override IUniversalAction Derive() => new ShowArrowAtObjectBaseImpl();
}

public sealed class ShowArrowAtObjectBaseImpl : ShowArrowAt3dObjectImpl<ShowArrowAtObjectBase>
{
    ParameterBinding<MarkerName> m_Key = "Key";
    ParameterBinding<Vector2> m_Offset = "Offset";
    ObjectBase? target;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        target = (Manager?.GetMarker(m_Key.Resolve(this)) as ObjectBaseMarker)?.objectBase.OrNull();
        if (target is not null)
            Listen(ReceiversOf(target));
    }

    protected override Rect? GetRect() => target.OrNull() is { } found ? OnScreen(found.GetFullBounds(), m_Offset.Resolve(this)) : null;
    protected override bool IsEnd() => !target.IsAlive() || base.IsEnd();
}

[UniversalAction(PathPrefix.Tutorial + "矢印/施設"), Desc("施設を指し、タップされるまで待ちます。")]
public sealed class ShowArrowAtBuildingSpace : ShowArrowAt3dObject
{
    [Slot("FacilityType")] public FacilityType FacilityType = FacilityType.Default;
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("Offset")] public Vector2 Offset;
    [Slot("IsBlankCell")] public bool IsBlankCell;
    [Slot("NeedCollectItem"), Desc("受けとるタップは数えない")] public bool NeedCollectItem;

    public override IUniversalAction Derive() => new ShowArrowAtBuildingSpaceImpl();
}

public sealed class ShowArrowAtBuildingSpaceImpl : ShowArrowAt3dObjectImpl<ShowArrowAtBuildingSpace>
{
    ParameterBinding<FacilityType> m_FacilityType = "FacilityType";
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId";
    ParameterBinding<Vector2> m_Offset = "Offset";
    ParameterBinding<bool> m_NeedCollectItem = "NeedCollectItem";
    FacilityControlBase? facilityControl;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        facilityControl = m_FacilityType.Resolve(this) == FacilityType.Store
            ? FacilityManager.I.GetStoreControl()
            : TutorialManager.GetFacility(m_FacilityId.Resolve(this));
        if (facilityControl.OrNull() is not { } house)
            return;
        house.UpdateBounds();
        Listen(house switch
        {
            GridManager field => FindPlots(field).SelectMany(static cell => cell.Owner.FindAll<TapEventReceiver>()),
            AnimalFarm barn => ReceiversOf(barn).Concat(barn.Animals.SelectMany(static animal => animal.Owner.FindAll<TapEventReceiver>())),
            _ => ReceiversOf(house),
        });
    }

    /// <summary>Those that wait for seeds; where everything is sown, any plot will do.</summary>
    static IEnumerable<FacilityProductionCellBase> FindPlots(GridManager field)
    {
        FacilityProductionCellBase[] free = [.. field.ProductionCells.Where(static cell => cell.IsWaiting)];
        return free.Length > 0 ? free : field.ProductionCells;
    }

    protected override Rect? GetRect()
        => facilityControl.OrNull() is { } house ? OnScreen(house.GetFullBounds(), m_Offset.Resolve(this)) : null;
    protected override bool IsEnd() => !facilityControl.IsAlive() || base.IsEnd();

    protected override void OnTap()
    {
        if (!InputManager.IsMultiTouching
            && !(m_NeedCollectItem.Resolve(this)
                && facilityControl is FacilityControl { CheckCollectMadeItem: true } or FacilityControl { HasFloatingProducts: true }))
            base.OnTap();
    }
}

[UniversalAction(PathPrefix.Tutorial + "矢印/全部の畑"), Desc("畑を全部指し、どれかが開かれるまで待ちます。")]
public sealed class ShowArrowAtFarmland : TutorialBase
{
    [Slot("ArrowDirection")] public TutorialUI.ArrowDirection arrowDirection;
    [Slot("OffsetDegree")] public float offsetDegree;
    [Slot("OffsetPosition")] public Vector3 offsetPosition;

    public override IUniversalAction Derive() => new ShowArrowAtFarmlandImpl();
}

public sealed class ShowArrowAtFarmlandImpl : TutorialBaseImpl<ShowArrowAtFarmland>
{
    ParameterBinding<TutorialUI.ArrowDirection> m_ArrowDirection = "ArrowDirection";
    ParameterBinding<float> m_OffsetDegree = "OffsetDegree";
    ParameterBinding<Vector3> m_OffsetPosition = "OffsetPosition";
    readonly List<Transform> farmlandGrids = [];
    bool isShowArrow;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isShowArrow = false;
        farmlandGrids.Clear();
        farmlandGrids.AddRange(FacilityManager.I.FacilityList.OfType<GridManager>().Select(
            static field => field.ProductionCells.FirstOrDefault()?.Transform).OfType<Transform>());
        ui.OrNull()?.SetForceTap(false);
    }

    protected override void OnUpdate()
    {
        if (!ui.IsAlive() || farmlandGrids.Count == 0 || TopScreen is UIAssign_Grid { Target: GridManager })
        {
            Hide();
            Terminate();
        }
        else if (TutorialUtility.CanVisibleInGameArrow)
            Point(ui);
        else
            Hide();
    }

    void Point(TutorialUI overlay)
    {
        for (var i = 0; i < farmlandGrids.Count; i++)
        {
            if (!farmlandGrids[i].Owner.IsAlive())
                continue;
            if (!isShowArrow)
                overlay.AddMultiArrow(new TutorialUI.ArrowData(
                    m_ArrowDirection.Resolve(this), m_OffsetDegree.Resolve(this), m_OffsetPosition.Resolve(this),
                    isMulti: true), farmlandGrids[i].Position, Name(i));
            overlay.UpdateMultiArrowData(farmlandGrids[i].Position, Name(i));
        }
        isShowArrow = true;
    }

    static string Name(int i) => $"farmland_{i}";

    void Hide()
    {
        if (isShowArrow && ui.IsAlive())
            ui.HideArrow();
        isShowArrow = false;
    }

    protected override void OnTerminate() => Hide();
}

[UniversalAction(PathPrefix.Tutorial + "矢印/消す"), Desc("矢印を消します。")]
public sealed class HideArrow : TutorialBase
{
    public override IUniversalAction Derive() => new HideArrowImpl();
}

public sealed class HideArrowImpl : InstantTutorialImpl<HideArrow>
{
    protected override void Act() => ui.OrNull()?.HideArrow();
}
