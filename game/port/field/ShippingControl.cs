using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The port of an area. Its ship takes a Mewkin and some cargo to other islands, and is back after a while.</summary>
public sealed partial class ShippingControl : FacilityControlBase, IAreaPart, IFixedAreaFacilityTarget, ITripBase
{
    public int fixedAreaFacilityId = 1, afterObjectIndex;
    public ShippingVehiclePlayableObject vehicleObject = null!;

    /// <summary>Where whoever looks after the port first stands, and where its balloon hangs.</summary>
    public Transform? npcMewkinTransform, balloonPositionTransform;

    /// <summary>While a trip is prepared, and when its cargo is unloaded.</summary>
    public CameraControlProfileShippingView profileTopView = null!, profileResultView = null!;

    /// <summary>The middle of the view.</summary>
    public Transform cameraCenterBasePosition = null!;

    UIShippingStatusIcon? statusIcon;
    bool isInited;

    public override FacilityType Type => FacilityType.Shipping;
    [field: NotSaved] public UserFixedAreaFacility? UserAreaFixedFacility { get; private set; }
    [field: NotSaved] public UserShipping? UserShipping { get; private set; }
    [field: NotSaved] public Shipping? Shipping { get; private set; }
    [field: NotSaved] public ShippingPlayable? Playable { get; private set; }

    public FixedAreaFacility? FixedAreaFacilityData => ServerDataManager.I.FixedAreaFacility.Get(fixedAreaFacilityId);
    public ShippingLevel? CurrentLevel => UserShipping?.ShippingLevel;
    public Transform CameraCenterObject => cameraCenterBasePosition;
    public Transform BalloonPositionTransform => balloonPositionTransform.OrNull() ?? CachedTransform;
    public Transform? LevelUpWorkerPosition => null;
    public bool IsRepaired => UserAreaFixedFacility is { IsRepaired: true };
    public bool CanTransition => IsRepaired && State == ShippingState.Preparation;

    /// <summary>On the way, unloading or at rest.</summary>
    public bool IsWorking => State != ShippingState.Preparation;

    protected override List<Transform>? GetOptionalModelRoots() => vehicleObject.IsAlive() ? [vehicleObject.Transform] : null;

    void IAreaPart.OnPrepareArea(AreaControl area) => Build();
    bool IAreaPart.IsSetUpNeeded => isInited;
    bool IAreaPart.IsTickedByArea => false;
    IEnumerator? IAreaPart.Preload() => isInited ? Playable?.Preload(this) : null;

    /// <summary>A place that doesn't belong to the player's island isn't there.</summary>
    protected override void OnInit()
    {
        base.OnInit();
        var data = ServerDataManager.I;
        UserAreaFixedFacility = data.UserFixedAreaFacility.GetByFixedAreaFacilityId(fixedAreaFacilityId);
        if (UserAreaFixedFacility is null || FixedAreaFacilityData is not { Type: FixedAreaFacilityType.Shipping } place)
        {
            Owner.SetActive(false);
            return;
        }
        isInited = true;
        Playable = Owner.Find<ShippingPlayable>(inactive: true);
        var shippingId = place.AfterObjects[afterObjectIndex].AfterObjectId;
        (UserShipping, Shipping) = (data.UserShipping.Get(shippingId), data.Shipping.Get(shippingId));
        if (FacilityManager.GetInstance()?.ShippingControls is { } ports && !ports.Contains(this))
            ports.Add(this);
    }

    protected override void OnSetUpRendering()
    {
        if (!isInited)
            return;
        base.OnSetUpRendering();
        if (!IsRepaired)
        {
            Owner.SetActive(false);
            return;
        }
        OpenStatusIcon();
        InviteNpcMewkin(DestroyToken).Forget();
    }

    public void OpenStatusIcon()
    {
        if (statusIcon is null && GameUI.IsValid)
            statusIcon = GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.ShippingStatus, new UITripStatusIcon.IconParam(this, OnTapAction)) as UIShippingStatusIcon;
    }

    public void CloseStatusIcon()
    {
        statusIcon.OrNull()?.Close();
        statusIcon = null;
    }

    protected override void OnExecute()
    {
        base.OnExecute();
        Playable?.UpdatePlayableObjects();
        if (statusIcon is null && isSetupState)
            OpenStatusIcon();
        UpdateState();
    }

    protected override void OnTapAction() => OpenFacilityTarget(isPlaySE: true);
    public void OnTapChara() => OnTapAction();

    public void OpenFacilityTarget(bool isPlaySE)
    {
        if (!isSetupState || CameraManager.I.Control.IsCharaViewMode || GameManager.IsCurrentScene(typeof(ShippingScene), isContainBase: true) || State is ShippingState.Running or ShippingState.CoolTime)
            return;
        if (State == ShippingState.Preparation)
        {
            AssignMewkin = GetAutoAssignPlayerMewkin();
            StartShippingMewkinAI();
        }
        if (isPlaySE)
            SoundEffects.Play(SE_ID.UI_FacilityTap);
        AppGameSceneManager.Dispatch(InGameScene.Event.StartShipping, new ShippingScene.ShippingParam { Target = this });
    }

    public void OpenRunningInfo() => OnOpenRunningInfo();

    /// <summary>Offers to be back sooner.</summary>
    public void OnOpenRunningInfo()
    {
        if (State == ShippingState.Running)
            GameUI.I.Stacker.Push<UIShippingTimeSaving>(UIShippingTimeSaving.AssetPath, new UIShippingTimeSaving.Param { isForegroundTopUI = true, ShippingControl = this });
    }

    public void OnRepair() { }

    protected override void OnEndViewMode()
    {
        base.OnEndViewMode();
        if (State != ShippingState.Preparation)
            return;
        EndShippingMewkinAI();
        NpcMewkin?.AIRunner.OrNull()?.Peek()?.Context.Events.Emit("Cancel");
        AssignMewkin = null;
    }

    protected override void OnRelease()
    {
        CloseStatusIcon();
        FacilityManager.GetInstance()?.ShippingControls.Remove(this);
        ReturnNpcMewkin();
        base.OnRelease();
    }
}
