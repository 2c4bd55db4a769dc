using Mewkin2.Net;

namespace Mewkin2;

// The parks, and what stands in them.
public sealed partial class AreaControl
{
    readonly List<NpcPosition> areaNpcPositionInfo = [];
    ParkControl[] parks = [];
    AreaParkInfo? areaParkInfo;

    public bool IsExistPark => parks.Length > 0;
    public int ParkCount => parks.Length;

    void FindParks()
    {
        parks = GetParkInChildren();
        foreach (var park in parks)
            park.Init(this);
    }

    public int GetParkId(int index) => index >= 0 && index < parks.Length ? parks[index].ParkId : 0;

    /// <summary>By their ids, as the scene has them now.</summary>
    public ParkControl[] GetParkInChildren() =>
    [
        .. Owner.FindAll<ParkControl>(inactive: true).Where(static park => park.Owner.ActiveSelf).OrderBy(static park => park.ParkId),
    ];

    /// <summary>Those that the game's tables know.</summary>
    public ParkControl[] GetParkAll() => Array.TrueForAll(parks, IsKnown) ? parks : Array.FindAll(parks, IsKnown);

    static bool IsKnown(ParkControl park) => ServerDataManager.I.Park.TryGet(park.ParkId, out _);

    public ParkControl? GetPark(int parkId)
    {
        foreach (var park in parks)
            if (park.ParkId == parkId)
                return park;
        return null;
    }

    public bool IsParkTransform(Transform transform) => Array.Exists(parks, park => park.CachedTransform == transform);

    public List<DecoPosition>? GetDecoInfoList(int parkId) => InfoOf(parkId)?.DecoInfoList;

    public List<DecoPosition>? GetAllDecoInfoList() => areaParkInfo?.ParkInfos.SelectMany(static info => info.DecoInfoList ?? []).ToList();
    public List<UserFacilityPosition>? GetAllFacilityInfoList()
        => areaParkInfo?.ParkInfos.SelectMany(static info => info.FacilityInfoList ?? []).ToList();

    ParkInfo? InfoOf(int parkId) => areaParkInfo is null ? null : Array.Find(areaParkInfo.ParkInfos, info => info.ParkId == parkId);

    /// <summary>Where a visitor stands in one of these parks.</summary>
    public NpcPosition? GetUniqueNpcAreaPositionInfo(int npcId)
        => areaNpcPositionInfo.Find(position => position.NpcId == npcId && GetPark(position.PositionInfo.ParkId) is not null);

    /// <summary>Nothing counts as standing here before the area is ready.</summary>
    internal ReadOnlySpan<ParkControl> ReadyParks => IsSetUp ? parks : [];

    public bool HasFacility => IsSetUp && Array.Exists(parks, static park => park.IsAlive() && park.FacilityList.Count > 0);
    public bool HasDeco => IsSetUp && Array.Exists(parks, static park => park.IsAlive() && park.DecoList.Count > 0);
    public List<IGridObject> GetObjectAll() => Collect<IGridObject>(static park => park.GetObjectAll());
    public List<FacilityControl> GetFacilityAll() => Collect<FacilityControl>(static park => park.FacilityList);
    public List<DecoControl> GetDecoAll() => Collect<DecoControl>(static park => park.DecoList);

    List<T> Collect<T>(Func<ParkControl, IEnumerable<T>> from)
    {
        var all = new List<T>();
        foreach (var park in ReadyParks)
            if (park.IsAlive())
                all.AddRange(from(park));
        return all;
    }

    public void ShowAllDeco(bool isImmediate, DecoControl? ignore, Action<ObjectBase>? onComplete = null)
        => EachPark(park => park.ShowAllDeco(isImmediate, ignore, onComplete));

    public void HideAllDeco(bool isImmediate, DecoControl? ignore)
    {
        EachPark(park => park.HideAllDeco(isImmediate, ignore));
        DecoManager.GetInstance()?.EndGatherings();
    }

    public void OpenPath() => EachPark(static park => park.OpenPath());
    public void ClosePath() => EachPark(static park => park.ClosePath());

    void EachPark(Action<ParkControl> call)
    {
        foreach (var park in parks)
            if (park.IsAlive())
                call(park);
    }

    /// <summary>Looks anew where Mewkins can wait for their turn at something.</summary>
    public void UpdateAllMewkinWaitPoints(bool force)
    {
        if (!force && (ServiceLocator<IGameSession>.Instance?.IsGameStart != true || FieldManager.GetInstance()?.IsMoveArea == true))
            return;
        foreach (var park in parks)
            foreach (var placed in park.DecoList.Concat<ObjectBase>(park.FacilityList))
            {
                placed.UpdateMewkinWaitPoints();
                placed.RemoveNotWaitingMewkins(null);
            }
    }
}
