using Mewkin2.Net;

namespace Mewkin2;

// Puts up what the server says stands here.
public sealed partial class ParkControl
{
    /// <summary>Stands in for what can't be shown.</summary>
    const string ParcelPath = "Field/Parcel";

    /// <summary>How long a frame may take for putting things up, in seconds.</summary>
    const double FrameShare = 0.02;

    public async Task Prepare()
    {
        Owner.Name = ParkName;
        Utility.DestroyChildren(CachedTransform, immediate: true);
        InitParkGrid();
        await SetUpParkDeco(Area.GetDecoInfoList(ParkId) ?? []);
    }

    async Task SetUpParkDeco(List<DecoPosition> placements)
    {
        await Task.WhenAll(placements.Select(static placement => placement.DecoId).Distinct().Select(DecoManager.I.CreateDecoTemplate));
        var (misfits, frameEnd) = (new List<PositionInfo>(), Clock.RealNow + FrameShare);
        foreach (var placement in placements)
        {
            if (!this.IsAlive())
                return;
            if (!Put(placement, null))
                misfits.Add(placement.PositionInfo);
            if (Clock.RealNow < frameEnd)
                continue;
            await Wait.NextFrame();
            frameEnd = Clock.RealNow + FrameShare;
        }
        // They would be missing here and still count as placed. Where a model is missing, what stands in for it may be in their way.
        if (misfits.Count > 0 && placements.TrueForAll(static placement => DecoManager.I.GetTemplate(placement.DecoId) is not null))
            DecoManager.I.CallRemoveApi([.. misfits]).Forget();
    }

    /// <summary>For one that isn't among what the server says.</summary>
    public async Task BuildDeco(DecoPosition placement, Action<DecoControl>? onCreate = null)
    {
        await DecoManager.I.CreateDecoTemplate(placement.DecoId);
        if (this.IsAlive())
            Put(placement, onCreate);
    }

    /// <returns>False when there is no room for it.</returns>
    bool Put(DecoPosition placement, Action<DecoControl>? onCreate)
    {
        var (template, position) = (DecoManager.I.GetTemplate(placement.DecoId), placement.PositionInfo);
        var isFloor = template?.Root.Get<DecoControl>()?.IsFloor
            ?? ServerDataManager.I.Deco.Get(placement.DecoId)?.GetCategory() == DecoCategory.Floor;
        if (!Grid.IsFreeGridBySize(
            position.Point, DecoManager.GetDecoSize(placement.DecoId, position.Direction), isFloor, isCheckUsing: true,
            isCheckUsable: true))
        {
            Faults.Warn($"decoration {placement.DecoId} has no room at {position.Point} of park {ParkId}");
            return false;
        }
        // On a floor it would take the room of what stands there.
        var parcel = isFloor ? null : Assets.Find<Template>(ParcelPath);
        PutUp<DecoControl>(template, parcel, deco =>
        {
            onCreate?.Invoke(deco);
            deco.SetUpGrid(this, placement);
        });
        return true;
    }

    /// <summary>Whatever is wrong with one thing costs that thing alone: a parcel stands in its place.</summary>
    void PutUp<T>(Template? template, Template? parcel, Action<T> setUp) where T : ObjectBase, IGridObject
    {
        try
        {
            if (template is not null)
            {
                Put(template, setUp);
                return;
            }
        }
        catch (Exception error)
        {
            error.Report($"{template!.Name} can't be put up");
        }
        if (parcel is not null)
            Put(parcel, setUp);
    }

    void Put<T>(Template template, Action<T> setUp) where T : ObjectBase, IGridObject
    {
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
