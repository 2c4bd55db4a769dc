using Mewkin2.Net;

namespace Mewkin2;

// Who comes to work, by itself or because the player wants it.
public partial class FacilityControl
{
    /// <summary>
    /// Fills the places that are free, for the time that the player looks in. The server hears of
    /// it with the first order, and at once where there is one already.
    /// </summary>
    /// <returns>False when nobody has time.</returns>
    public virtual bool TryAutoAssign()
    {
        if (!CanAutoAssignMewkin)
            return false;
        // Work without an order ends with the next frame, and would send home whoever is called now.
        if (Data is { Creation: [] })
            UpdateWork();
        var isNew = false;
        while (Data?.GetEmptySlotCount() > 0 && Data.GetEmptySlotHead() is IAssignSlotData place)
        {
            // An answer of the server that came meanwhile doesn't know yet who is there.
            if (MewkinWorks.ElementAtOrDefault(place.AssignSlotIndex)?.Worker is PlayerMewkin there && there.IsAlive())
            {
                place.SetUserCharaId(there.Data.UserCharaId);
                continue;
            }
            if ((FacilityManager.I.GetRecommentAutoAssign(Data.UserFacilityId) ?? GetWorkableMewkin()) is not { } mewkin)
                break;
            place.SetUserCharaId(mewkin.Data.UserCharaId);
            SetMewkinToSlot(
                place.AssignSlotIndex, mewkin, isStartWork: isWorking, () => StartAutoAssignAnimation(mewkin).Forget(),
                isTempAssign: true);
            isNew = true;
        }
        if (isNew && isWorking)
            TellWhoWorks().Forget();
        return Data?.GetEmptySlotCount() is null or 0;
    }

    /// <summary>Somebody of this island who has time.</summary>
    public PlayerMewkin? GetWorkableMewkin()
    {
        var area = Data!.AreaId;
        foreach (var mewkin in ServiceLocator<ICharaManager>.Instance?.GetAllPlayerMewkin() ?? [])
            if (mewkin.Data.AreaId == area && mewkin.IsWorkable && ServerDataManager.I.UserFacility.GetSlot(mewkin.Data, area) is null)
                return mewkin;
        return null;
    }

    /// <summary>It drops in once the camera is there to see it.</summary>
    public async Task StartAutoAssignAnimation(PlayerMewkin mewkin)
    {
        CanShowAssignMewkin = CameraManager.I.Control.CurrentState is IFacilityViewCamera { IsZooming: false };
        mewkin.Hide(isImmediate: true);
        await Wait.Until(() => CanShowAssignMewkin, mewkin.DestroyToken);
        if (mewkin.WorkingFacility != this)
            return;
        mewkin.Show(isImmediate: true);
        SoundEffects.Play(SE_ID.Placement_Mewkin_Placed);
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Heavy);
        if (FacilityManager.I.DropSequence is { } drop)
            await mewkin.PlaySequence(drop, token: mewkin.DestroyToken);
        if (mewkin.StateWork is { IsWorking: false })
            mewkin.PlayAnimation(CharaBase.ASH_Idle, 0f, false);
    }

    public virtual async Task RequestUpdateAssign(int slot, string? userCharaId, bool isForce, CancellationToken token = default)
    {
        if (SlotAt(slot) is not UserFacilitySlot record || !isForce && record.UserCharaId == userCharaId)
            return;
        var before = record.UserCharaId;
        record.SetUserCharaId(userCharaId);
        try
        {
            await RequestUpdateAssign([record], token);
        }
        catch
        {
            record.SetUserCharaId(before);
            throw;
        }
    }

    public virtual async Task RequestUpdateAssign(UserFacilitySlot[] changedFacilitySlotArray, CancellationToken token = default)
    {
        foreach (var slot in changedFacilitySlotArray)
            slot.ResetMewkinCache();
        await SendAssign(changedFacilitySlotArray, isShield: true);
        UpdatePlacementAssignAlertIcon();
        OnUpdateAssign();
    }

    /// <summary>The server doesn't know yet who came by itself.</summary>
    Task TellWhoWorks() => Data is UserFacility { Slots: { } slots }
        ? SendAssign(Array.FindAll(slots, static slot => !string.IsNullOrEmpty(slot.UserCharaId)), isShield: false)
        : Task.CompletedTask;

    async Task SendAssign(UserFacilitySlot[] slots, bool isShield)
    {
        var api = new FacilityAssignApi { Param = { AreaId = Data!.AreaId, UserFacilitySlots = slots } };
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isShield);
    }

    /// <summary>New hands take what is finished out of the way.</summary>
    protected virtual void OnUpdateAssign()
    {
        if (ReceivableItemCount > 0)
            CollectCreationAll();
    }

    public void StartPlaceMewkin(int slot, PlayerMewkin mewkin)
    {
        if (CheckAssignedMewkin(slot, mewkin) || mewkin.IsFree || !CheckOtherFacilityAssigned(mewkin))
            return;
        var (target, place) = (mewkin.WorkingFacility!, mewkin.Data.FacilitySlot?.FacilitySlotIndex ?? 0);
        if (MewkinAt(slot) is { } displaced)
            ReplaceWorkerMewkin(place, displaced, target);
        else if (target.IsWorking)
            target.RequestUpdateAssign(place, null, isForce: true).Forget();
    }

    /// <summary>Takes up the work that the newcomer left behind elsewhere.</summary>
    void ReplaceWorkerMewkin(int slot, PlayerMewkin mewkin, FacilityControl target)
    {
        if (isWorking)
            EndPlayable();
        target.SetMewkinToSlot(slot, mewkin, isStartWork: true, () =>
        {
            if (!target.IsShow)
                mewkin.Hide(isImmediate: true);
            if (target.IsWorking)
                target.RequestUpdateAssign(slot, mewkin.Data.UserCharaId, isForce: true).Forget();
        });
        if (isWorking)
            StartPlayable();
    }
}
