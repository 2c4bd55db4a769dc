using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

// Those who live here and always stand at the same spot.
public sealed partial class AreaControl
{
    /// <summary>Keeps the spot of somebody who hasn't come yet.</summary>
    const int KeptSpotDecoId = 999912;

    static readonly Vector2Int SpotSize = new(2, 2);

    /// <summary>One after the other. Whoever can't come is missing; the area waits for nobody.</summary>
    async Task SetUpEditableMewkin()
    {
        if (ServiceLocator<ICharaManager>.Instance is not { } charas)
            return;
        foreach (var position in areaNpcPositionInfo.ToArray())
        {
            if (!ServerDataManager.I.Npc.ContainsKey(position.NpcId))
                continue;
            try
            {
                if (await charas.GetUniqueNPCAndCreateIfNotExists(position.NpcId, DestroyToken) is { } npc)
                    Place(npc, position.PositionInfo);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                error.Report($"inhabitant {position.NpcId} can't come");
            }
        }
    }

    void Place(UniqueNPC npc, PositionInfo position)
    {
        // Whoever walks about finds a place alone.
        if (npc.isFreeAction || GetPark(position.ParkId) is not { } park)
            return;
        if (npc.CanShow)
            Stand(npc, park, position).Forget();
        else
            KeepSpot(park, position).Forget();
    }

    async Task Stand(UniqueNPC npc, ParkControl park, PositionInfo position)
    {
        npc.IsPlaced = true;
        npc.CachedTransform.Position = park.CachedTransform.TransformPoint(park.CalculatePosition(position.Point, SpotSize));
        npc.CachedTransform.Euler = new Vector3(0, park.CachedTransform.Euler.Y + position.GetRotationY(), 0);
        await Wait.Until(() => npc.IsEndSetup, npc.DestroyToken);
        // Others walk around it.
        npc.SetMovePoint(FieldManager.I.Path.GetNearPoint(npc.CachedTransform.Position), true);
    }

    static Task KeepSpot(ParkControl park, PositionInfo position)
        => park.BuildDeco(new DecoPosition(KeptSpotDecoId, position.Point, DecoManager.DirectionType.Forward, park.ParkId), static deco =>
        {
            if (deco.isNonInstallableAreaDeco)
                foreach (var box in deco.Owner.FindAll<BoxCollider>(inactive: true))
                    box.Size = Vector3.Zero;
        });
}
