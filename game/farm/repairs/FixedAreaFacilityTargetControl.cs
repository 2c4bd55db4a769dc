/*
 * Stands hidden where something broken is, and comes forth when that is mended. OnPrepareArea
 * registers it even while hidden, so that the repair can find it by its id and call OnRepair. That
 * sets it up again, now with the player's record of the house, and begins its work if there is
 * one.
 */
using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What something broken of the island becomes. Until then nobody sees it.</summary>
public class FixedAreaFacilityTargetControl : FacilityControl, IFixedAreaFacilityTarget, IAreaPart
{
    public int fixedAreaFacilityId = 1;

    /// <summary>Which of those that it becomes.</summary>
    public int afterObjectIndex;
    public Transform? levelUpWorkerPosition;

    public virtual UserFixedAreaFacility? UserAreaFixedFacility
        => ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(fixedAreaFacilityId);
    public virtual FixedAreaFacility? FixedAreaFacilityData => ServerDataManager.I.FixedAreaFacility.Get(fixedAreaFacilityId);
    public virtual Transform? LevelUpWorkerPosition => levelUpWorkerPosition;
    public virtual bool CanTransition => UserAreaFixedFacility is { IsRepaired: true };
    /// <summary>
    /// A missing record hides it just as an unrepaired one does.
    /// </summary>
    protected virtual bool IsHide => UserAreaFixedFacility is not { IsRepaired: true };

    protected override bool IsVanish => isVanish;
    public override bool CanStorage => false;
    protected override bool CanEditStart => false;
    protected override bool CanShowSleepingEffect => Data is not null;
    protected override Vector3 DefaultGridSizeToUnit => Vector3.One;
    protected override void OnBuildEditParam() { }
    public override void OnChangeHideMode(bool isHideMode) { }
    public override void OnChangeFloorMode(bool isFloorMode) => UpdateReach();
    public virtual void OnTapChara() { }

    protected override void OnInit()
    {
        base.OnInit();
        // Data stays as it was unless the entry at afterObjectIndex is a facility; an index past
        // the end of the list is simply no entry. With two entries, index 1 takes the second.
        // StandUp calls Init again, which is how a record that came with the repair is found.
        if (FixedAreaFacilityData?.AfterObjects?.ElementAtOrDefault(afterObjectIndex) is { Type: FixedAreaFacilityAfterObjectType.Facility } after)
            Data = ServerDataManager.I.UserFacility.GetAll().FirstOrDefault(record => record.FacilityId == after.AfterObjectId);
    }

    void IAreaPart.OnPrepareArea(AreaControl area)
    {
        Build();
        FacilityManager.GetInstance()?.AddFixedAreaFacilityTarget(this);
    }

    /// <summary>Houses are ticked together.</summary>
    bool IAreaPart.IsTickedByArea => FixedAreaFacilityData is not { IsIncludableFacilityList: true };

    /// <summary>
    /// With no record there is nothing to load yet, and BeginWork makes up for it after the repair.
    /// </summary>
    IEnumerator? IAreaPart.Preload() => Playable is null || Data is null ? null : Playable.Preload(this);

    protected override void OnSetUpRendering()
    {
        base.OnSetUpRendering();
        // StandUp activates the object and then comes through here again. The record must
        // therefore say repaired before OnRepair is called, or the object is hidden once more.
        if (IsHide)
            Owner.SetActive(false);
    }

    public virtual void OnRepair()
    {
        // Has to come first, since Data is looked up in it. Something that is no house of the
        // player's has none and only appears.
        StandUp();
        if (Data is not null)
            BeginWork().Forget();
    }

    public virtual bool ShowMissedRepair() => false;

    async Task BeginWork()
    {
        // Until now nobody knew how one works here.
        await Preload(DestroyToken);
        // Joins the list of houses only after loading, and its work is prepared last.
        FacilityManager.I.ApplyFixedAreaFacilityTargetToFacilityList(this);
        await PrepareWork(isForce: false);
    }

    /// <summary>It belongs to the island.</summary>
    public override void StartEditMode(EditModeParam? data) => TellThatItStays().Forget();

    protected override void OnRelease()
    {
        FacilityManager.GetInstance()?.RemoveFixedAreaFacilityTarget(this);
        base.OnRelease();
    }
}
