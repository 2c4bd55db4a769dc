using Mewkin2.Net;

namespace Mewkin2;

// Puts up what the server says stands here.
public sealed partial class ParkControl
{
    /// <summary>Stands in for what can't be shown.</summary>
    const string ParcelPath = "Field/Parcel";

    public async Task Prepare()
    {
        Owner.Name = $"park_{Area.AreaId}_{ParkId}";
        Utility.DestroyChildren(CachedTransform, immediate: true);
        foreach (var placement in Area.GetDecoInfoList(ParkId) ?? [])
            await BuildDeco(placement);
        // Without a manager of the facilities, the houses would be missing.
        if (ServiceLocator<IFacilityManager>.Instance is null)
            foreach (var placement in Area.GetFacilityInfoList(ParkId) ?? [])
                await BuildFacility(placement);
    }

    public async Task BuildDeco(DecoPosition placement, Action<DecoControl>? onCreate = null)
    {
        var master = ServerDataManager.I.Deco.Get(placement.DecoId);
        await Build<DecoControl>(master?.GetTemplatePath() ?? $"deco/dec_{placement.DecoId:D6}", deco =>
        {
            onCreate?.Invoke(deco);
            deco.SetUp(this, placement, master);
        });
    }

    async Task BuildFacility(UserFacilityPosition placement)
    {
        if (ServerDataManager.I.UserFacility.Get(placement.UserFacilityId) is { } record && placement.PositionInfo is [var position, ..])
            await Build<FacilityControl>(record.GetTemplatePath(), facility => facility.SetUp(this, record, position));
    }

    /// <summary>Whatever is wrong with one thing costs that thing alone: a parcel stands in its place.</summary>
    async Task Build<T>(string path, Action<T> setUp) where T : ObjectBase, IGridObject
    {
        try
        {
            Put(await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(path), setUp);
        }
        catch (Exception error)
        {
            error.Report($"{path} can't be put up");
            if (this.IsAlive() && Assets.Find<Template>(ParcelPath) is { } parcel)
                Put(parcel, setUp);
        }
    }

    void Put<T>(Template template, Action<T> setUp) where T : ObjectBase, IGridObject
    {
        // The player may have left while it was loaded.
        if (!this.IsAlive())
            return;
        var placed = template.Instantiate(CachedTransform).GetOrAdd<T>();
        try
        {
            placed.Init();
            setUp(placed);
            placed.SetUpRendering();
            placed.SetUpPhysics();
            Add(placed);
        }
        catch
        {
            placed.Owner.DestroyNow();
            throw;
        }
    }
}
