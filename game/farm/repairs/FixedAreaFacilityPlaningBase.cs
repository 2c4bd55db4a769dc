/*
 * Takes a broken place of the island from the preparation of its area to the moment when what it
 * becomes stands there. OnPrepareArea builds and registers it unless it is repaired already, then
 * Preload readies its script and calls a builder if the record says Broken. A tap opens the build
 * view, and OnOpenUIScene, OnThrowItem and OnCloseUIScene pass what happens there on to the
 * builder. The builder answers with signals that OnExecute takes up. Finish hides the ruin, wakes
 * the targets that share its id and destroys it after a pause.
 */
using System.Collections;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>
/// Something broken that belongs to the island. Once the player has brought what it
/// takes, a builder mends it, and what it becomes takes its place.
/// </summary>
public abstract class FixedAreaFacilityPlaningBase : FacilityControlBase, IPlanningControl, IAreaPart
{
    /// <summary>
    /// Joins everything about this place: the player's record, the master data, the targets that
    /// Finish wakes and the owed first look are all found by it. A target has to carry the same
    /// number, so with 3 here only targets of place 3 appear.
    /// </summary>
    public int fixedFacilityId = 1;
    /// <summary>
    /// Has to be set before Build, since OnBuild uses it without a check.
    /// </summary>
    public CarriedMaterials carryObject = null!;
    public float balloonHeightOffset;

    /// <summary>From the middle of it to the cheer when it is whole, on the screen.</summary>
    public Vector2 completeEffectScreenOffset = new(0, 80);

    /// <summary>What the camera looks at beside the builder, as it sees that, and how much farther away it stands.</summary>
    public Vector3 cameraOffset;

    /// <summary>Seconds until nothing is left of it.</summary>
    public float assignAlertAfterCompletionDuration = 2.5f;

    UICanBuildingIcon? canBuildingIcon;
    FixedAreaFacilityPlayable? playable;
    /// <summary>
    /// isThrowed is true from the first thing thrown until the screen closes. isDone is set once on
    /// completion and never taken back, which keeps taps out while the ruin is still there.
    /// </summary>
    bool isThrowed, isDone;

    /// <summary>
    /// Made on first use and then kept, so IsRequested and the signals all belong to one builder.
    /// </summary>
    SiteBuilder Builder => field ??= new SiteBuilder(this, this);

    public UserFixedAreaFacility? UserAreaFixedFacility
        => ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(fixedFacilityId);
    public FixedAreaFacility? FixedAreaFacilityData => ServerDataManager.I.FixedAreaFacility.Get(fixedFacilityId);
    public bool IsRepaired => UserAreaFixedFacility is { IsRepaired: true };
    /// <summary>
    /// A place without a record counts as locked, and IsRepaired is false for it too. It is
    /// therefore still built and registered, but a tap only shows the lock text.
    /// </summary>
    public bool CheckLocked => UserAreaFixedFacility is null or { Status: FixedAreaFacilityStatus.Locked };

    public MewkinBase? Mewkin => Builder.Mewkin;
    public Transform CameraCenterObject => playable?.GetTransform(0) ?? CachedTransform;
    public Vector3 CameraOffset => cameraOffset;
    public Vector3 GetDropTargetPos => carryObject.Transform.Position;
    public bool IsStartBuilding { get; set; }

    /// <summary>All else happens when the screen has gone.</summary>
    public virtual bool CompletePlanEndApi => true;
    string IPlanningControl.BuildUIAssetPath => RepairUIAssetPath;
    public virtual string RepairUIAssetPath => UIFixedAreaFacilityRepairTop.AssetPath;
    public virtual string RepairUITitle => Text(TextIdFacilityAndExpedition.FixedAreaFacility_Title);
    public IPlanningData? PlanningData => FixedAreaFacilityData;
    protected virtual int GetBuildingMewkinNpcId => SiteBuilder.CarpenterId;
    protected virtual bool CanCreateBuildingMewkin => UserAreaFixedFacility is { Status: FixedAreaFacilityStatus.Broken };

    protected override bool IsVanish => isVanish;
    public override void OnChangeHideMode(bool isHideMode) { }

    bool IAreaPart.IsSetUpNeeded => !IsRepaired;

    void IAreaPart.OnPrepareArea(AreaControl area)
    {
        // Checked before Build, so a place mended earlier leaves without being registered or
        // calling a builder.
        if (IsRepaired)
        {
            Owner.Destroy();
            return;
        }
        Build();
        FacilityManager.GetInstance()?.AddFixedAreaFacilityPlanning(this);
    }

    protected override void OnBuild()
    {
        base.OnBuild();
        playable = Get<FixedAreaFacilityPlayable>();
        carryObject.InitCarry();
    }

    IEnumerator? IAreaPart.Preload()
    {
        // The script has to be there first, because the builder is called with the default AI from
        // playable.AIHolder. Since playable is found in OnBuild, this also relies on OnPrepareArea
        // having run.
        if (playable is not null)
            yield return playable.Preload(this);
        UpdateCheckBuidingMewkin();
    }

    /// <summary>It may have become possible to mend it: then somebody comes to do so.</summary>
    public void UpdateCheckBuidingMewkin()
    {
        // IsRequested keeps later calls from asking for a second builder, so this may be called
        // whenever the state of the place may have changed.
        if (CanCreateBuildingMewkin && !Builder.IsRequested)
            InitBuildingMewkin().Forget();
    }

    protected virtual async Task InitBuildingMewkin()
    {
        await Builder.Call(GetBuildingMewkinNpcId, CameraCenterObject, playable, playable?.AIHolder?.DefaultAI as IRootAI);
        // The place may have been destroyed during the wait, and then no icon may be opened for
        // it.
        if (!this.IsAlive())
            return;
        UIEffects.Preload(EffectId.FacilityComplete, EffectId.DecoBuild);
        UpdateCanBuildingIcon();
    }

    /// <summary>
    /// Having enough to pay is not sufficient: a builder must have been called, the building must
    /// not have started and the place must be unlocked. Whoever changes one of these has to call
    /// UpdateCanBuildingIcon, as the icon does not follow by itself.
    /// </summary>
    public virtual bool CanBuilding => Builder.IsRequested && !IsStartBuilding && !CheckLocked && PlanningData.CanPay();

    public void UpdateCanBuildingIcon()
    {
        if (!GameUI.IsValid)
            return;
        // May be called repeatedly: an icon that is already held is kept and not opened again. It
        // floats at the height of the bounds plus the offset, so 3 and 0.5 put it at 3.5.
        if (!CanBuilding)
            CloseCanBuildingIcon();
        else
            canBuildingIcon ??= GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CanBuildingIcon,
                new UICanBuildingIcon.Param(
                    this, new Vector3(0, GetFullBounds().Size.Y + balloonHeightOffset, 0),
                    OnClick: OnTapAction)) as UICanBuildingIcon;
    }

    public void CloseCanBuildingIcon()
    {
        canBuildingIcon.OrNull()?.Close();
        canBuildingIcon = null;
    }

    protected override void OnTapAction() => TapFacility(isPlaySE: true);

    public virtual void TapFacility(bool isPlaySE)
    {
        // Without a builder there is nobody to mend it yet, and after completion the ruin stays
        // for a few seconds in which it must not be opened again.
        if (CheckLocked)
            OpenHintWindow(FixedAreaFacilityData?.LockText ?? "");
        else if (!TapLog.Refuses(Mewkin is null) && !TapLog.Refuses(isDone))
            OpenRepairView(isPlaySE);
    }

    protected void OpenRepairView(bool isPlaySE)
    {
        if (isPlaySE)
            SoundEffects.Play(SE_ID.UI_FacilityTap);
        UIOpen.OpenBuildView(this);
    }

    public void OnTapChara()
    {
        // Within the build scene the tap is for the builder's script; anywhere else it counts as a
        // tap on the place itself.
        if (GameManager.IsCurrentScene(typeof(BuildUIScene), isContainBase: true))
            Builder.Tell(SiteBuilder.BlackboardKey_TapAction);
        else
            OnTapAction();
    }

    public void OnOpenUIScene()
    {
        carryObject.Owner.SetActive(true);
        Builder.LookAtPlayer();
        Builder.Tell(SiteBuilder.BlackboardKey_OpenScene);
    }

    public virtual void OnCloseUIScene(bool isComplete)
    {
        carryObject.InitCarry();
        if (isComplete)
        {
            // Set before the builder finishes, since Finish only runs later through the callback
            // and taps may come in between.
            isDone = true;
            // Both begin with a first look.
            if (FacilityManager.I.GetFixedAreaFacilities(fixedFacilityId).Any(static next => next is GreatWorkStep or SharedPlaything))
                FirstLook.Owe(fixedFacilityId);
            CloseCanBuildingIcon();
            Builder.Complete(() => Finish().Forget());
        }
        else if (isThrowed)
            Builder.Tell(SiteBuilder.BlackboardKey_BuildStart);
        // Cleared either way, so that looking in again without throwing anything does not send the
        // builder to work.
        isThrowed = false;
    }

    public void OnThrowItem(int itemId, bool isClick)
    {
        Builder.Tell(SiteBuilder.BlackboardKey_ThrowItem);
        isThrowed = true;
        carryObject.AddCarryObj(itemId, isClick);
    }

    public void ResetCarry() => carryObject.ResetCarry();

    protected override void OnExecute()
    {
        base.OnExecute();
        Builder.Tick();
        // Take stands first in the condition, so the signal is asked for even when nobody sees the
        // place and only the effect is left out.
        if (Builder.Take(SiteBuilder.BlackboardKey_Effect) && IsSeen && EffectManager.I.IsLoaded(EffectId.DecoBuild))
        {
            VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Heavy);
            EffectManager.I.PlayOneShot(EffectId.DecoBuild, CachedTransform.Position);
        }
        if (Builder.Take(SiteBuilder.BlackboardKey_HideChara))
            Mewkin.OrNull()?.Hide(isImmediate: true);
        if (Builder.Take(SiteBuilder.BlackboardKey_RepairComplete))
            Finish().Forget();
    }

    /// <summary>
    /// The repair screen counts as well, because the place is in view there although the game scene
    /// is not the current one.
    /// </summary>
    static bool IsSeen => GameManager.I.IsInGameScene || GameUI.IsValid && GameUI.I.Stacker.IsStacked<UIFixedAreaFacilityRepairTop>();

    /// <summary>What it has become appears in its place.</summary>
    async Task Finish()
    {
        using var quiet = GameManager.KeepPopupsOff();
        // Whoever brings everybody back to the island would bring the builder, too.
        Builder.Dismiss();
        // The ruin has to be out of sight and out of touch before the targets appear in the same
        // spot. The object itself must live on, as the effect and the pause below still need it.
        SetEnableRenderer(false);
        SetEnableCollider(false);
        // Not awaited, because it waits for the main screen, which may come long after the ruin is
        // gone.
        ShowExp(CachedTransform.Position).Forget();
        foreach (var target in FacilityManager.I.GetFixedAreaFacilities(fixedFacilityId))
            target.OnRepair();
        ServiceLocator<IMissions>.Instance?.OnMended(fixedFacilityId);
        if (IsSeen)
        {
            if (EffectManager.I.IsLoaded(EffectId.FacilityComplete))
                EffectManager.I.PlayOneShotForWorldSpaceUI(EffectId.FacilityComplete, CachedTransform, completeEffectScreenOffset);
            SoundEffects.Play(SE_ID.Facility_BuildingCompleteEffect);
        }
        await Wait.Seconds(assignAlertAfterCompletionDuration, DestroyToken);
        Owner.Destroy();
        // Another place may have waited for this one.
        FacilityManager.GetInstance()?.UpdateFixedAreaFacilityPlanningState();
    }

    /// <summary>The star waits for the player to be back on the main screen. Nothing may be left of the ruin by then.</summary>
    static async Task ShowExp(Vector3 place)
    {
        if (GameUI.GetInstance()?.Top.OrNull() is not { } hud || FieldManager.Here is not { } island)
            return;
        using var quiet = GameManager.KeepPopupsOff();
        // Bound to the island and not to the ruin, which is destroyed while this may still be
        // waiting. For the same reason the method is static and gets the position as a value.
        await Wait.Until(static () => GameManager.I.IsGameTop, island.DestroyToken);
        await hud.ItemInventory.ShowExp(new UIItemInventory.ShowExpParam(place, 1) { IsForce = true }, island.DestroyToken);
    }

    protected override void OnRelease()
    {
        CloseCanBuildingIcon();
        // After Finish this dismisses the builder a second time, so Dismiss has to bear repeated
        // calls.
        Builder.Dismiss();
        FacilityManager.GetInstance()?.RemoveFixedAreaFacilityPlanning(this);
        base.OnRelease();
    }
}

/// <summary>Becomes an ordinary house.</summary>
public sealed class FixedAreaFacilityPlaningControl : FixedAreaFacilityPlaningBase
{
    public override FacilityType Type => FacilityType.Facility;
}
