using Mewkin2.Net;

namespace Mewkin2;

// One product after another, by the server's clock.
public partial class FacilityControl
{
    bool isWorking;

    /// <summary>Every product was done when the screen asked, and none was ordered since.</summary>
    protected bool isRequestEndCreationAll;

    /// <summary>The work screen closed by itself because a product was done.</summary>
    protected bool isForceClose;

    Action<bool>? onUpdateWoking;

    /// <summary>The work of each place for a worker; null where nobody works.</summary>
    public MewkinWork?[] MewkinWorks { get; private set; } = [];

    /// <summary>Finished products that are still here.</summary>
    public int ReceivableItemCount { get; private set; }

    /// <summary>How many seconds the present product has taken so far.</summary>
    public int CurrentProductionTime { get; private set; }

    /// <summary>An order is on its way to the server.</summary>
    public bool IsAddCreateRequest { get; private set; }

    /// <summary>Keeps the work screen open when a product is done.</summary>
    public bool IsStopAutoClose { get; set; }

    public bool IsAllCreationEnd => Data?.IsAllCreationEnd ?? false;
    public float CurrentProductionPercentage => Data?.CurrentCreation?.ProductProgress ?? 0f;
    public bool CheckCollectMadeItem => ReceivableItemCount > 0;

    protected virtual void OnUpdateWork() { }
    protected virtual Task OnPrepareWork() => Task.CompletedTask;
    protected virtual void OnStartWork() { }
    protected virtual void OnSuccessRequestEndCreationAll() { }
    protected virtual void OnCompleteWork() { }
    protected virtual void OnEndWork() { }

    /// <summary>An idle house snores.</summary>
    public bool IsWorking
    {
        get => isWorking;
        set
        {
            isWorking = value;
            if (value)
                HideSleepingEffect();
            else
                ShowSleepingEffect().Forget();
            onUpdateWoking?.Invoke(value);
        }
    }

    /// <summary>There is something to do in this place.</summary>
    public virtual bool IsWorkingBySlot(int slot) => isWorking;

    public void AddListenerOnUpdateWoking(Action<bool> listener) => onUpdateWoking += listener;
    public void RemoveListenerOnUpdateWoking(Action<bool> listener) => onUpdateWoking -= listener;

    /// <summary>Brings everybody to work, and what was finished meanwhile into sight.</summary>
    /// <param name="isForce">The work begins before the server knows of it.</param>
    /// <param name="onComplete">Called once it goes on.</param>
    public async Task PrepareWork(bool isForce, Action? onComplete = null)
    {
        if (Data is null)
            return;
        UpdateReceivableItemCount();
        UpdateCreateItem(Now, isAddItemBox: false);
        ItemPool ??= new FacilityItemPool(this);
        if (ReceivableItemCount > 0)
        {
            UpdateCollectableIcon();
            Hud?.ReloadNoticeBar();
        }
        SetMewkinToSlotAll();
        if (Data.Slots is not [])
        {
            await OnPrepareWork();
            if (Shop is { } shop)
                await shop.PrepareStartWork();
            if (isForce || !IsAwaitingOrder)
                StartWorkImpl(isForce);
        }
        onComplete?.Invoke();
    }

    /// <summary>
    /// The player has come in while things were loaded. Work without an order
    /// would end at once, and send home who was called.
    /// </summary>
    bool IsAwaitingOrder => Data!.EndAt < Now
        && Array.Exists(MewkinWorks, static work => work?.Worker.OrNull()?.StateWork?.Parameter is { isTempAssign: true });

    void StartWorkImpl(bool isForce)
    {
        IsWorking = true;
        if (isForce || Now < Data!.EndAt)
            AssignWorker();
        StartPlayable();
        OnStartWork();
        UpdateMewkinsLightVector();
    }

    /// <summary>It has grown out of its building site, and everybody has seen it.</summary>
    public void OnCompleteBuildDirector()
    {
        UpdatePlacementAssignAlertIcon();
        PrepareWork(isForce: false).Forget();
    }

    public void StartPlayable()
    {
        Playable?.StartPlayable(this);
        // With the roof off, smoke would come out of a chimney that isn't there.
        if (IsViewTarget)
            Playable?.StartViewMode();
    }

    public void EndPlayable()
    {
        Playable?.EndPlayable();
        Playable?.AutoStopAnimators();
        m_doorControl?.StopAnimators();
    }

    void UpdateWork()
    {
        if (!isWorking || Data is null)
            return;
        var now = Now;
        UpdateCreateItem(now, isAddItemBox: true);
        if (IsEndWork(now) && !IsCreationRequesting)
        {
            CompleteWork(isForce: false);
            return;
        }
        UpdateMewkinWork();
        Playable?.UpdatePlayableObjects();
        Shop?.Execute();
        OnUpdateWork();
    }

    void UpdateMewkinWork()
    {
        foreach (var work in MewkinWorks)
            work?.Update();
    }

    /// <summary>The last second still belongs to the work.</summary>
    protected virtual bool IsEndWork(long now) => FieldManager.GetInstance()?.IsShowcaseArea != true && Data!.EndAt < now;

    /// <param name="now">The server's clock.</param>
    /// <param name="isAddItemBox">A run that is over has ended now, one in a frame.</param>
    protected virtual void UpdateCreateItem(long now, bool isAddItemBox)
    {
        if (Data?.CurrentCreation is not { IsCollecting: false } current)
            return;
        CurrentProductionTime = (int)(Math.Min(now, Data.EndAt) - current.CreationStartAt);
        if (isAddItemBox && now >= current.CreationEndAt)
            EndCreationOne(current);
    }

    protected virtual void EndCreationOne(IUserFacilityCreation creation)
    {
        isRequestEndCreationAll = isForceClose = false;
        if (creation.IsCreationEnd)
            return;
        FacilityManager.I.EndUserCreationIds.Add(creation.UserFacilityCreationId);
        UpdateReceivableItemCount();
        UpdateCollectableIcon();
        Hud?.ReloadNoticeBar();
        FacilityManager.I.TellEndCreationOne();
        TellWorkScreen();
        if (!IsAllCreationEnd)
            TakeBreath();
        if (!IsAllCreationEnd || IsAddCreateRequest)
            return;
        RequestEndCreationAll();
    }

    void RequestEndCreationAll()
    {
        isRequestEndCreationAll = true;
        OnSuccessRequestEndCreationAll();
    }

    /// <summary>Something is done, and there is more to do: one of them wipes its brow first.</summary>
    void TakeBreath()
    {
        var ready = Array.FindAll(MewkinWorks, static work => work is { CanRest: true });
        if (ready is not [])
            ready[GlobalRandom.Range(0, ready.Length)]!.Worker.PlayBreak();
    }

    public void UpdateReceivableItemCount()
    {
        var count = 0;
        foreach (var creation in Data?.Creation ?? [])
            if (creation.IsCreationEnd)
                count++;
        ReceivableItemCount = count;
    }

    /// <summary>The work is over: everybody is praised and goes home.</summary>
    protected virtual void CompleteWork(bool isForce)
    {
        foreach (var work in MewkinWorks)
            work?.CompleteWork();
        EndPlayable();
        Shop?.ForceEndAll();
        OnCompleteWork();
        IsWorking = false;
        EndWork(isReleaseItemPool: false);
    }

    void EndWork(bool isReleaseItemPool)
    {
        if (isReleaseItemPool)
            ItemPool = null;
        if (CanAutoAssignMewkin)
        {
            var workers = Array.FindAll(Array.ConvertAll(MewkinWorks, static work => work?.Worker), static worker => worker.IsAlive());
            RemoveSlotAll(isPlayeSE: false, isRemoveFacilitySlot: true);
            EndWorkDirection(workers!).Forget();
        }
        Shop?.EndWork();
        OnEndWork();
    }

    protected override void OnEnable()
    {
        AppLife.Resumed += CatchUp;
        AppLife.Leaving += SendLastOrders;
    }

    protected override void OnDisable()
    {
        AppLife.Resumed -= CatchUp;
        AppLife.Leaving -= SendLastOrders;
    }

    /// <summary>What was finished while the program slept is finished at once.</summary>
    void CatchUp()
    {
        if (Data is null || !isWorking)
            return;
        var now = Now;
        while (Data.CurrentCreation is { } current && current.CreationEndAt < now)
        {
            UpdateCreateItem(now, isAddItemBox: true);
            if (!current.IsCreationEnd)
                return;
        }
    }
}
