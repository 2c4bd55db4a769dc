using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Owns the houses of the island that the player is on: puts them up, keeps them running, and knows them.</summary>
[FrameOrder(ManagerOrder.Facilities)]
public sealed partial class FacilityManager : Singleton<FacilityManager>, IFacilityManager
{
    const int FacilityCapacity = 64;

    /// <summary>A product is done.</summary>
    public event Action? OnEndCreationOne;

    public Transform CachedTransform => Transform;

    /// <summary>In the order in which they were put up.</summary>
    public List<FacilityControl> FacilityList { get; } = new(FacilityCapacity);

    IEnumerable<ObjectBase> IFacilityManager.Houses => FacilityList;

    public int FacilityCount => FacilityList.Count;

    /// <summary>The production runs that the player has seen end.</summary>
    public HashSet<string> EndUserCreationIds { get; } = [];

    /// <summary>Houses that lacked somebody when the player last looked at the map of those who work.</summary>
    public HashSet<string?> SeenShortOfWorkers { get; } = [];

    /// <summary>All houses of the island stand.</summary>
    public bool IsCompleteCreateFacilities { get; private set; }

    public ItemCollectControl ItemCollect { get; private set; } = null!;

    public bool IsCollectItemMode { get => ItemCollect.IsCollectMode; set => ItemCollect.IsCollectMode = value; }

    /// <summary>Crops can be cut by a sweep.</summary>
    public bool CanTouchCollect { get; set; } = true;

    public bool IsViewAllCreationWithFarmland { get; set; }

    protected override void Init()
    {
        ServiceLocator<IFacilityManager>.Provide(this);
        ItemCollect = Owner.Add<ItemCollectControl>();
    }

    protected override void OnUpdate()
    {
        if (ServiceLocator<IGameSession>.Instance is not { IsPause: false })
            return;
        // Houses come and go within their own ticks.
        for (var i = 0; i < FacilityList.Count; i++)
            Tick(FacilityList[i]);
        if (GetStoreControl() is { } store)
            Tick(store);
        for (var i = 0; i < TripPlaces.Count; i++)
            Tick(TripPlaces[i]);
        TrySendWorkCompleteOthersArea();
    }

    /// <summary>One that fails costs the others nothing.</summary>
    static void Tick(FacilityControlBase facility)
    {
        try
        {
            facility.Execute();
        }
        catch (Exception error)
        {
            Faults.Report(error, facility, "a house's frame");
        }
    }

    /// <summary>The server is asked for a new house, and has answered.</summary>
    public event Action? OnBuildStart, OnBuildComplete;

    internal void TellBuilding(bool isStart) => (isStart ? OnBuildStart : OnBuildComplete)?.Invoke();
    internal void TellEndCreationOne() => OnEndCreationOne?.Invoke();

    public FacilityControl? GetFacilityById(string? userFacilityId)
    {
        foreach (var facility in FacilityList)
            if (facility.Data?.UserFacilityId == userFacilityId)
                return facility;
        return null;
    }

    /// <summary>The first of its kind.</summary>
    public FacilityControl? GetFacilityByFacilityId(int facilityId)
        => FacilityList.Find(facility => facility.Data?.FacilityId == facilityId);

    public List<FacilityControl> GetAllNotOperationFacility()
        => FacilityList.FindAll(static facility => facility.Data is { IsWorking: false });

    /// <summary>When the last work of all ends, in Unix seconds; 0 when nobody works.</summary>
    public long GetLastCreationEndAt()
    {
        var last = 0L;
        var records = ServerDataManager.I.UserFacility.GetAllByList();
        for (var i = 0; i < records.Count; i++)
            last = Math.Max(last, records[i].EndAt);
        return last < ServerDataManager.I.Time.CurrentUnixTime ? 0 : last;
    }

    // What the records ask.

    public bool IsCreationEnd(string userFacilityCreationId) => EndUserCreationIds.Contains(userFacilityCreationId);
    public bool IsCollecting(string userFacilityCreationId) => ItemCollect.HasCollectDataByCreationId(userFacilityCreationId);
    public void SetData(IUserFacility record) => GetFacilityById(record.UserFacilityId)?.TakeRecord(record);

    public void ReloadAnimals(string userFacilityId)
        => (GetFacilityById(userFacilityId) as AnimalFarm)?.ReloadAnimal(isImmediate: false).Forget();
}
