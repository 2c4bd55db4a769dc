using Mewkin2.Net;

namespace Mewkin2;

// Where Mewkins have met. The server knows nothing of it.
public sealed partial class DecoManager
{
    const string GatheringId = "CommunicationDeco";

    readonly List<CommunicationControl> commDecos = [], takenDown = new(16);
    List<Deco>? specialGatherings;
    DummyGridObject? gatheringDummy;

    /// <summary>What Mewkins meet at now and then.</summary>
    public List<Deco> SpecialGatherings => specialGatherings ??= Deco.GetDecosByActionType(DecoActionType.Communication);

    public void AddCommDeco(CommunicationControl gathering) => commDecos.Add(gathering);
    public void RemoveCommDeco(CommunicationControl gathering) => commDecos.Remove(gathering);

    /// <summary>For whoever looks for a place, until somebody else does.</summary>
    public DummyGridObject GetGatheringDummy(int decoId, ParkControl park, DirectionType direction)
    {
        if (gatheringDummy is null || gatheringDummy.EditParam.DefaultSize != GetDecoSize(decoId))
            gatheringDummy = new DummyGridObject(park, GetDecoSize(decoId), direction);
        gatheringDummy.EditParam.SetUpDummy(park, direction);
        return gatheringDummy;
    }

    /// <summary>Makes as many as often stand at the same time. They wait for those who will meet there.</summary>
    public async Task PrepareGatherings(int decoId)
    {
        const int together = 3;
        if (!await CreateDecoTemplate(decoId) || FieldManager.Here?.GetParkAll().FirstOrDefault() is not { } park)
            return;
        for (var i = 0; i < together; i++)
            TakeDown(MakeGathering(park, decoId));
    }

    /// <summary>Its template has to be there.</summary>
    public CommunicationControl PutUpGathering(ParkControl park, int decoId, Vector2Int cell, DirectionType direction)
    {
        var gathering = TakeAgain(decoId) ?? MakeGathering(park, decoId);
        gathering.PutUp(park, cell, direction);
        AddCommDeco(gathering);
        return gathering;
    }

    CommunicationControl MakeGathering(ParkControl park, int decoId)
    {
        var gathering = GetTemplate(decoId)!.Instantiate<CommunicationControl>(CachedTransform);
        gathering.Prepare(park, new DecoPosition(GatheringId, default(Vector2Int), DirectionType.Forward, park.ParkId) { DecoId = decoId });
        return gathering;
    }

    CommunicationControl? TakeAgain(int decoId)
    {
        foreach (var gathering in takenDown)
            if (gathering.Id == decoId)
            {
                takenDown.Remove(gathering);
                return gathering;
            }
        return null;
    }

    /// <summary>The next who meet put it up again.</summary>
    public void TakeDown(CommunicationControl gathering)
    {
        gathering.TakeDown(CachedTransform);
        takenDown.Add(gathering);
    }

    void UpdateCommDecos()
    {
        foreach (var gathering in commDecos)
            gathering.Execute();
    }

    /// <summary>Where those who have met go out of sight, nothing of theirs is left lying about.</summary>
    public void EndGatherings()
    {
        foreach (var gathering in commDecos)
            gathering.Abort(needWarp: false);
    }

    /// <summary>Something comes to stand there: whoever has met on its cells has to go, and so has what turned up there.</summary>
    public void MakeRoom(PositionInfo place, Vector2Int size)
    {
        foreach (var gathering in commDecos)
            if (gathering.PositionInfo is { } other && other.ParkId == place.ParkId
                && DecoGridControl.Overlap(place.Point, size, other.Point, gathering.EditParam!.Size))
                gathering.Abort(needWarp: true);
        FieldManager.I.SpawnObjectController?.RemoveAreaSpawns(place, size);
    }
}
