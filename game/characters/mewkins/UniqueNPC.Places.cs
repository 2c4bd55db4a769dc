using Mewkin2.Net;

namespace Mewkin2;

// Its own spot in a park, and those to which features call it.
public partial class UniqueNPC
{
    /// <summary>Decorations that keep its spot while it hasn't come yet, by park.</summary>
    readonly Dictionary<int, DecoControl> nonInstallableAreaDecoDic = new(4);

    /// <summary>It stands somewhere, in its own spot or where a feature wants it.</summary>
    public bool IsCalled { get; private set; }

    public void AddNonInstallableAreaDeco(int parkId, DecoControl deco) => nonInstallableAreaDecoDic[parkId] = deco;
    public bool ContainsNonInstallableAreaDeco(int parkId) => nonInstallableAreaDecoDic.ContainsKey(parkId);

    /// <summary>Gives it its spot.</summary>
    /// <param name="isNotSetup">The player has just met it.</param>
    public void OnBuildEditParam(PositionInfo positionInfo, bool isNotSetup)
    {
        if (isFreeAction || !FieldManager.IsValid)
            return;
        if (nonInstallableAreaDecoDic.Remove(positionInfo.ParkId, out var keeper) && keeper.IsAlive())
            keeper.Stock(null, isForceOpenPath: false);
        IsCalled = true;
        TakeSpot(positionInfo, isNotSetup, DestroyToken).Forget();
    }

    async Task TakeSpot(PositionInfo place, bool isNotSetup, CancellationToken token)
    {
        await Wait.Until(() => IsEndSetup, token);
        if (FieldManager.Here is not { } area || (area.GetPark(place.ParkId) ?? area.GetParkAll().FirstOrDefault()) is not { } park)
            return;
        PositionInfo = place;
        EditParam?.Dispose();
        EditParam = new GridObjectEditParam(Size);
        EditParam.SetUp(this, park, place.Point, place.Direction);
        park.Add(this);
        ResetPosition();
        ClosePath(isForce: false);
        if (isNotSetup)
            NewPutTime = DateTime.Now;
    }

    /// <summary>Back to its own spot.</summary>
    public void ResetPosition()
    {
        if (EditParam is null)
            return;
        EditParam.ApplyPosition();
        ShowToTransform(CachedTransform.Position);
        // Others walk around it.
        SetMovePoint(FieldManager.I.Path.GetNearPoint(CachedTransform.Position), true);
    }

    /// <summary>Calls somebody who always stands there, as soon as everybody can come.</summary>
    public static async Task<UniqueNPC?> Post(int npcId, Transform place, CancellationToken token)
    {
        await Wait.Until(
            static () => FieldManager.Here is not null
                && ServiceLocator<ICharaManager>.Instance is CharaManager { IsCompleteInitUniqueNPC: true, Resource: not null },
            token);
        var npc = await ServiceLocator<ICharaManager>.Instance.GetUniqueNPCAndCreateIfNotExists(npcId, token);
        await Wait.Until(() => npc is not { IsGone: false } || npc is { IsEndSetup: true, CanShow: true }, token);
        if (npc.OrNull() is not { } inhabitant)
            return null;
        inhabitant.ShowToTransform(place);
        // It lives only where it has a point; others may pass that.
        inhabitant.SetMovePoint(FieldManager.I.Path.GetNearPoint(place.Position), false);
        return inhabitant;
    }

    /// <summary>A feature needs it there.</summary>
    public void ShowToTransform(Transform place)
    {
        CachedTransform.Rotation = place.Rotation;
        ShowToTransform(place.Position);
    }

    public void ShowToTransform(Vector3 position)
    {
        PlayAnimation(ASH_Idle, GlobalRandom.Range(0f, 1f), false);
        MoveControl.MoveStop(false);
        CachedTransform.Position = position;
        IsCalled = true;
    }

    /// <summary>Back to its own spot or, if it has none, out of sight.</summary>
    public void GoHome()
    {
        if (EditParam is null)
            Return();
        else
            ResetPosition();
    }

    /// <summary>Nobody needs it any more; it waits out of sight.</summary>
    public void Return()
    {
        MoveControl.MoveStop(false);
        SetMovePoint(null, true);
        CachedTransform.Position = PositionStandby;
        CachedTransform.Rotation = Quaternion.Identity;
        CachedTransform.LocalScale = Vector3.One;
        Reset(isNeedWarp: false);
        IsCalled = false;
    }

    /// <summary>In somebody else's clothes.</summary>
    public void ChangeCharaModelSet(int charaId)
    {
        if (ServerDataManager.I.Chara.Get(charaId) is { } chara)
            StartRoutine(ServiceLocator<ICharaManager>.Instance.ChangeCharaModel(this, chara.CharaModelSet, chara.UseSkinId));
    }
}
