using Mewkin2.Net;

namespace Mewkin2;

// Where Mewkins have met. The server knows nothing of it.
public sealed partial class DecoManager
{
    readonly List<CommunicationControl> commDecos = [];

    public void AddCommDeco(CommunicationControl gathering) => commDecos.Add(gathering);
    public void RemoveCommDeco(CommunicationControl gathering) => commDecos.Remove(gathering);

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
