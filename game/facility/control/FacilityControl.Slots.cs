using Mewkin2.Net;

namespace Mewkin2;

// Each place for a worker: in the player's record, and as the work that is done there.
public partial class FacilityControl : IAssignableFacilityControl
{
    Action<int>? onSetMewkinToSlot;

    /// <summary>False while a Mewkin that came by itself waits, unseen, until the camera is there.</summary>
    public bool CanShowAssignMewkin { get; set; } = true;

    public virtual int MaxSlot => Data?.Facility.AssignCount ?? 0;
    public virtual bool IsNeedMewkin => false;
    public virtual bool CanAssignWorkerWhileWorking => false;

    /// <summary>Whoever works here comes and goes without the player's doing.</summary>
    public virtual bool CanAutoAssignMewkin => true;

    public IAssignData? AssignData => Data;
    public int AssignFacilityId => Data?.FacilityId ?? 0;
    public TypeOfIFacility AssignTypeOfIFacility => Data?.TypeOfIFacility ?? TypeOfIFacility.Facility;
    public bool IsRemovable => true;

    public void AddListenerOnSetMewkinToSlot(Action<int> listener) => onSetMewkinToSlot += listener;
    public void RemoveListenerOnSetMewkinToSlot(Action<int> listener) => onSetMewkinToSlot -= listener;

    MewkinWork? WorkAt(int slot) => slot >= 0 && slot < MewkinWorks.Length ? MewkinWorks[slot] : null;
    IAssignSlotData? SlotAt(int slot) => Data?.AssignSlots is { } slots && slot >= 0 && slot < slots.Length ? slots[slot] : null;
    PlayerMewkin? MewkinAt(int slot) => SlotAt(slot)?.Mewkin as PlayerMewkin;

    public bool CheckAssignedMewkin(int slot, PlayerMewkin mewkin) => WorkAt(slot)?.Worker == mewkin && mewkin.StateWork is not null;

    /// <summary>It works in another house.</summary>
    public bool CheckOtherFacilityAssigned(PlayerMewkin mewkin)
        => mewkin.Data.UserFacility is { } other && other.UserFacilityId != GetUserFacilityId && mewkin.WorkingFacility is not null;

    public void SetMewkinToSlot(int slot, PlayerMewkin mewkin, bool isStartWork, Action? onStartWork = null, bool isTempAssign = false)
    {
        if (!CheckAssignedMewkin(slot, mewkin))
        {
            mewkin.WorkingFacility?.RemoveSlot(mewkin, isRemoveFacilitySlot: true);
            mewkin.BeginWhenFree(this, slot, () => StartWorkInSlot(slot, mewkin, isStartWork, onStartWork, isTempAssign));
        }
        else if (isStartWork && IsWorkingBySlot(slot) && mewkin.StateWork is { IsWorking: false })
        {
            EndPlayable();
            RequestUpdateAssign(slot, mewkin.Data.UserCharaId, isForce: true).Forget();
            mewkin.ResumeWork(WorkerAIOf(slot, mewkin), slot, isRoger: false);
            StartPlayable();
            onStartWork?.Invoke();
        }
    }

    void StartWorkInSlot(int slot, PlayerMewkin mewkin, bool isStartWork, Action? onStartWork, bool isTempAssign)
    {
        if (!this.IsAlive() || slot >= MewkinWorks.Length || SlotAt(slot) is not { } record || CreateWork(slot, mewkin) is not { } work)
            return;
        // The work that it came for may be over by now. Nobody stays for the next one, unless the player looks in.
        if (isStartWork && !IsWorkingBySlot(slot))
        {
            if (!IsViewTarget)
            {
                RequestUpdateAssign(slot, null, isForce: true).Forget();
                return;
            }
            isStartWork = false;
        }
        if (WorkAt(slot) is { } before && before.Worker != mewkin)
            RemoveSlot(slot, isRemoveFacilitySlot: false);
        work.InitWork(slot);
        MewkinWorks[slot] = work;
        record.SetUserCharaId(mewkin.Data.UserCharaId);
        var ai = WorkerAIOf(slot, mewkin);
        mewkin.StartWork(new StateWork.Param(work, ai, slot, isStartWork, isTempAssign));
        AddChara(mewkin, UpdateMewkinLightVector(mewkin, ai));
        onSetMewkinToSlot?.Invoke(slot);
        onStartWork?.Invoke();
    }

    /// <summary>How the Mewkin works in that place.</summary>
    IWorkerAI? WorkerAIOf(int slot, PlayerMewkin mewkin) => Playable?.AIHolder?.GetWorkerAI(slot, mewkin.Data) as IWorkerAI;

    /// <summary>Where things are sold, the last place is at the counter.</summary>
    MewkinWork? CreateWork(int slot, PlayerMewkin mewkin)
        => Shop is { } shop && slot == MewkinWorks.Length - 1 ? new WorkSale(this, shop, mewkin) : CreateWork(mewkin);

    protected virtual MewkinWork? CreateWork(PlayerMewkin mewkin) => new WorkProduction(this, mewkin);

    /// <summary>Those whom the player's record names.</summary>
    void SetMewkinToSlotAll()
    {
        for (var slot = 0; slot < MaxSlot; slot++)
            if (MewkinAt(slot) is { IsWorking: false } mewkin)
                SetMewkinToSlot(slot, mewkin, isStartWork: false);
    }

    protected virtual void AssignWorker()
    {
        for (var slot = 0; slot < MaxSlot; slot++)
            AssignWorker(slot);
        Hud?.UpdateMewkinAmount();
    }

    protected void AssignWorker(int slot)
    {
        if (MewkinAt(slot) is not { } mewkin)
            return;
        if (CheckAssignedMewkin(slot, mewkin))
            mewkin.ResumeWork(WorkerAIOf(slot, mewkin), slot, isRoger: true);
        else
            SetMewkinToSlot(slot, mewkin, isStartWork: true);
    }

    void SetUpWork() => MewkinWorks = new MewkinWork?[MaxSlot];

    /// <summary>There is room for more. Whoever works here goes on.</summary>
    protected void GrowSlots()
    {
        var works = MewkinWorks;
        Array.Resize(ref works, Math.Max(works.Length, MaxSlot));
        MewkinWorks = works;
    }

    public bool RemoveSlot(int slot, bool isRemoveFacilitySlot)
    {
        var isOnItsWay = MewkinAt(slot)?.CancelBeginning(this, slot) == true;
        if (WorkAt(slot) is { } work)
        {
            if (work.Worker.IsAlive())
            {
                RemoveChara(work.Worker);
                work.End();
            }
            MewkinWorks[slot] = null;
        }
        else if (!isOnItsWay)
        {
            return false;
        }
        if (isRemoveFacilitySlot)
            SlotAt(slot)?.SetUserCharaId(null);
        return true;
    }

    public bool RemoveSlot(PlayerMewkin mewkin, bool isRemoveFacilitySlot)
        => Array.FindIndex(MewkinWorks, work => work?.Worker == mewkin) is >= 0 and var slot && RemoveSlot(slot, isRemoveFacilitySlot);

    public void RemoveSlotAll(bool isPlayeSE, bool isRemoveFacilitySlot)
    {
        var isAny = false;
        for (var slot = 0; slot < MewkinWorks.Length; slot++)
            isAny |= RemoveSlot(slot, isRemoveFacilitySlot);
        if (isPlayeSE && isAny && IsFacilityView)
            SoundEffects.Play(SE_ID.Scene_Warp);
    }

    /// <param name="isPlayeSE">The player hears them leave.</param>
    /// <param name="isRequest">The server hears of it.</param>
    public async Task EmptySlotAll(bool isPlayeSE, bool isRequest)
    {
        RemoveSlotAll(isPlayeSE, isRemoveFacilitySlot: true);
        if (isRequest)
            await Data!.RequestEmptySlotAllApi();
    }

    /// <summary>The player takes a worker out.</summary>
    public void RemoveAssignMewkin(int slot)
    {
        if (MewkinAt(slot) is not { } mewkin)
            return;
        if (!RemoveSlot(slot, isRemoveFacilitySlot: true))
            SlotAt(slot)?.SetUserCharaId(null);
        if (Playable?.WorkStartPoint(slot) is not { } place)
            return;
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(IFieldEffects.MewkinWarp, place.Position);
        SoundManager.GetInstance()?.SE.Play(SE_ID.Scene_Warp, place.Owner);
    }
}
