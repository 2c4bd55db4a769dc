using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

// Those who live here and always stand at the same spot.
public sealed partial class AreaControl
{
    /// <summary>Keeps the spot of somebody who hasn't come yet.</summary>
    const int KeptSpotDecoId = 999912;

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
            npc.OnBuildEditParam(position, isNotSetup: false);
        else
            KeepSpot(npc, park, position).Forget();
    }

    static Task KeepSpot(UniqueNPC npc, ParkControl park, PositionInfo position)
        => park.BuildDeco(new DecoPosition(KeptSpotDecoId, position.Point, DecoManager.DirectionType.Forward, park.ParkId), deco =>
        {
            npc.AddNonInstallableAreaDeco(park.ParkId, deco);
            if (deco.isNonInstallableAreaDeco)
                foreach (var box in deco.Owner.FindAll<BoxCollider>(inactive: true))
                    box.Size = Vector3.Zero;
        });
}
