namespace Mewkin2;

/// <summary>The inside of a house: its props, and a place to begin at for each who works there.</summary>
public sealed partial class FacilityPlayable : PlayableHolder
{
    /// <summary>One place to work at.</summary>
    [Serializable]
    public sealed class WorkerData
    {
        public Transform? StartPoint;
        public Vector3 AssignSlotOffset;
        public int WorkType;
        public bool CanOpenAction;
    }

    /// <summary>Before the number of the place, in the names of the points where work begins.</summary>
    public const string WorkStartPointPrefix = "mk_worker_";

    public WorkerData?[] workerDataList = [];

    [Saved] Transform?[] workStartPoints = [];

    /// <summary>For places without data of their own.</summary>
    public Transform?[] WorkStartPoints { get => workStartPoints; set => workStartPoints = value; }

    public Transform? WorkStartPoint(int slot)
        => DataOf(slot) is { } data ? data.StartPoint : slot >= 0 && slot < workStartPoints.Length ? workStartPoints[slot].OrNull() : null;
    public Vector3 AssignSlotPositionOffset(int slot) => DataOf(slot)?.AssignSlotOffset ?? Vector3.Zero;
    public int WorkType(int slot) => DataOf(slot)?.WorkType ?? -1;

    WorkerData? DataOf(int slot) => slot >= 0 && slot < workerDataList.Length ? workerDataList[slot] : null;
}
