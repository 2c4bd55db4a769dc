using System.Collections;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>
/// A place of the island from which Mewkins go on trips: the port with its ship, or the meadow with the balloon. Somebody
/// looks after it, and whatever was brought home waits there for the player.
/// </summary>
public abstract partial class TripControl : FacilityControlBase, IAreaPart, IFixedAreaFacilityTarget, ITripBase
{
    public int fixedAreaFacilityId = 1, afterObjectIndex;
    public TripVehicle vehicleObject = null!;

    /// <summary>Where whoever looks after the place first stands, where its balloon hangs, and where it is built when it rises.</summary>
    public Transform? npcMewkinTransform, balloonPositionTransform, levelUpWorkerPosition;

    /// <summary>The middle of the view, and that of a look around.</summary>
    public Transform cameraCenterBasePosition = null!;
    public Transform? viewModeCameraCenterBasePosition;

    const float BalloonHeight = 190f;
    const string MewkinAppearSequencePath = "chara/seq_mk_building_appear";

    UITripStatusIcon? statusIcon;
    bool isInited, isRepairingAnimation, hasBegunShow;

    [field: NotSaved] public UserFixedAreaFacility? UserAreaFixedFacility { get; private set; }
    [field: NotSaved] public TripPlayable? Playable { get; private set; }

    public FixedAreaFacility? FixedAreaFacilityData => ServerDataManager.I.FixedAreaFacility.Get(fixedAreaFacilityId);
    public Transform CameraCenterObject => cameraCenterBasePosition;
    public Transform ViewModeCameraCenterObject => viewModeCameraCenterBasePosition.OrNull() ?? CachedTransform;
    public Transform BalloonPositionTransform => balloonPositionTransform.OrNull() ?? CachedTransform;
    public Transform? LevelUpWorkerPosition => levelUpWorkerPosition;
    public bool IsRepaired => UserAreaFixedFacility is { IsRepaired: true };
    public bool CanTransition => IsRepaired && Trip == ITripBase.TripState.Preparation;

    /// <summary>On the way, unpacking or at rest.</summary>
    public bool IsWorking => Trip != ITripBase.TripState.Preparation;

    protected abstract FixedAreaFacilityType PlaceType { get; }

    /// <summary>The balloon over the place.</summary>
    protected abstract WorldSpaceUIType StatusIcon { get; }

    /// <summary>The player's record, and what the tables say, for the number that the place is known by.</summary>
    protected abstract void TakeRecords(int id);

    /// <summary>The trip is prepared, or what it brought is unpacked.</summary>
    protected abstract void OpenScene();

    protected abstract bool IsSceneOpen { get; }

    /// <summary>Offers to be back sooner.</summary>
    public abstract void OnOpenRunningInfo();

    /// <summary>Its balloon tells how long it still takes.</summary>
    protected override Vector3 HintPlace => BalloonPositionTransform.Position;
    protected override float HintAbove => BalloonHeight;

    protected override bool IsEditable => true;
    protected override bool CanEditStart => false;
    protected override List<Transform>? GetOptionalModelRoots() => vehicleObject.IsAlive() ? [vehicleObject.Transform] : null;
    public override void OnChangeHideMode(bool isHideMode) { }
    public override void OnChangeFloorMode(bool isFloorMode) => UpdateReach();
    public override void StartEditMode(EditModeParam? data) => TellThatItStays().Forget();

    void IAreaPart.OnPrepareArea(AreaControl area) => Build();
    bool IAreaPart.IsSetUpNeeded => isInited;
    bool IAreaPart.IsTickedByArea => false;
    IEnumerator? IAreaPart.Preload() => isInited ? Playable?.Preload(this) : null;

    /// <summary>A place that doesn't belong to the player's island isn't there.</summary>
    protected override void OnInit()
    {
        base.OnInit();
        UserAreaFixedFacility = ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(fixedAreaFacilityId);
        if (UserAreaFixedFacility is null || FixedAreaFacilityData is not { } place || place.Type != PlaceType)
        {
            Owner.SetActive(false);
            return;
        }
        isInited = true;
        Playable = Owner.Find<TripPlayable>(inactive: true);
        TakeRecords(place.AfterObjects[afterObjectIndex].AfterObjectId);
        FacilityManager.GetInstance()?.AddTrip(this);
    }

    /// <summary>As long as it is broken, nobody sees it.</summary>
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
        if (!isRepairingAnimation)
            InviteNpcMewkin(DestroyToken).Forget();
    }

    public void OpenStatusIcon()
    {
        if (statusIcon is null && GameUI.IsValid)
            statusIcon = GameUI.I.WorldSpaceUI.Open(StatusIcon, new UITripStatusIcon.IconParam(this, OnTapAction)) as UITripStatusIcon;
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
        if (statusIcon is null && isSetupState && IsRepaired)
            OpenStatusIcon();
        UpdateState();
    }

    protected override void OnTapAction() => OpenFacilityTarget(isPlaySE: true);
    public void OnTapChara() => OnTapAction();

    public void OpenFacilityTarget(bool isPlaySE)
    {
        if (TapLog.Refuses(!isSetupState) || TapLog.Refuses(CameraManager.I.Control.IsCharaViewMode) || TapLog.Refuses(IsSceneOpen))
            return;
        if (Trip is ITripBase.TripState.Running or ITripBase.TripState.CoolTime)
        {
            OpenHintWindow(Text(
                Trip == ITripBase.TripState.Running ? TextIdFacilityAndExpedition.Trip_Away : TextIdFacilityAndExpedition.Trip_Resting));
            return;
        }
        if (Trip == ITripBase.TripState.Preparation)
        {
            Travellers = GetAutoAssignPlayerMewkins();
            OnPrepareTrip();
            StartTravellers();
        }
        if (isPlaySE)
            SoundEffects.Play(SE_ID.UI_FacilityTap);
        OpenScene();
    }

    /// <summary>It is known who would go.</summary>
    protected virtual void OnPrepareTrip() { }

    /// <summary>There is something to see when the place has been mended, before anybody comes.</summary>
    protected virtual bool HasRepairDirector => false;
    protected virtual Task PlayRepairDirector() => Task.CompletedTask;

    /// <summary>The player was there, or has learned in another way what the place is for.</summary>
    protected virtual bool HasSeenRepair => true;

    /// <summary>It has just been mended: somebody will look after it from now on.</summary>
    public void OnRepair()
    {
        isRepairingAnimation = hasBegunShow = true;
        StandUp();
        Begin().Forget();
    }

    async Task Begin()
    {
        using var quiet = GameManager.KeepPopupsOff();
        var isDirected = HasRepairDirector && vehicleObject.IsAlive();
        if (isDirected)
            vehicleObject.Owner.SetActive(false);
        try
        {
            if (Playable?.Preload(this) is { } steps)
                await TaskSteps.Await(this, steps, DestroyToken);
            SetupState();
            if (isDirected)
                await PlayRepairDirector();
        }
        finally
        {
            isRepairingAnimation = false;
            if (vehicleObject.IsAlive())
                vehicleObject.Owner.SetActive(true);
        }
        await PlayMewkinAppearSequence();
        if (isDirected)
            vehicleObject.OnAfterRepair();
    }

    public bool ShowMissedRepair()
    {
        if (hasBegunShow || HasSeenRepair || !HasRepairDirector || !isSetupState || Trip != ITripBase.TripState.Preparation)
            return false;
        hasBegunShow = true;
        ShowRepair().Forget();
        return true;
    }

    async Task ShowRepair()
    {
        using var quiet = GameManager.KeepPopupsOff();
        vehicleObject.Owner.SetActive(false);
        try
        {
            await PlayRepairDirector();
        }
        finally
        {
            if (vehicleObject.IsAlive())
                vehicleObject.Owner.SetActive(true);
        }
        vehicleObject.OnAfterRepair();
    }

    /// <summary>Whoever looks after the place is there, and glad of it.</summary>
    async Task PlayMewkinAppearSequence()
    {
        await InviteNpcMewkin(DestroyToken);
        if (NpcMewkin is { } npc
            && await ServiceLocator<IContentLoader>.Instance.FindAsync<Vorneth.Sequences.Sequence>(MewkinAppearSequencePath) is { } appear
            && npc.IsAlive())
            npc.Director?.Play(appear);
    }

    /// <summary>The player has changed their mind, and so may the others.</summary>
    protected override void OnEndViewMode()
    {
        base.OnEndViewMode();
        if (Trip != ITripBase.TripState.Preparation)
            return;
        EndTravellers();
        NpcMewkin?.AIRunner.OrNull()?.Peek()?.Context.Events.Emit("Cancel");
        Travellers = [];
    }

    protected override void OnRelease()
    {
        CloseStatusIcon();
        FacilityManager.GetInstance()?.RemoveTrip(this);
        ReturnNpcMewkin();
        base.OnRelease();
    }
}
