using Mewkin2.Net;

namespace Mewkin2;

// Where Mewkins have met. The server knows nothing of it.
public sealed partial class DecoManager
{
    readonly List<CommunicationControl> commDecos = [], takenDown = [];

    public void AddCommDeco(CommunicationControl gathering) => commDecos.Add(gathering);
    public void RemoveCommDeco(CommunicationControl gathering) => commDecos.Remove(gathering);

    /// <summary>Its template has to be there.</summary>
    public CommunicationControl PutUpGathering(ParkControl park, DecoPosition placement)
    {
        var gathering = TakeAgain(placement.DecoId);
        if (gathering is not null)
            gathering.PutUpAgain(park, placement);
        else
        {
            gathering = GetTemplate(placement.DecoId)!.Instantiate<CommunicationControl>(park.CachedTransform);
            gathering.Init();
            gathering.SetUpGrid(park, placement);
            gathering.SetUpRendering();
            gathering.SetUpPhysics();
        }
        AddCommDeco(gathering);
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

    /// <summary>Something comes to stand there: whoever has met on its cells has to go, and so has what turned up there.</summary>
    public void MakeRoom(PositionInfo place, Vector2Int size)
    {
        foreach (var gathering in commDecos)
            if (gathering.PositionInfo is { } other && other.ParkId == place.ParkId && Overlap(place.Point, size, other.Point, gathering.EditParam!.Size))
                gathering.Abort(needWarp: true);
        FieldManager.I.SpawnObjects?.RemoveAreaSpawns(place, size);
    }

    static bool Overlap(Vector2Int a, Vector2Int sizeOfA, Vector2Int b, Vector2Int sizeOfB)
        => a.X < b.X + sizeOfB.X && b.X < a.X + sizeOfA.X && a.Y < b.Y + sizeOfB.Y && b.Y < a.Y + sizeOfA.Y;
}
