namespace Mewkin2;

// The ways through it, by their numbers.
public abstract partial class PlayableHolder
{
    [Saved] MovePathParam[] movePathParams = [];
    MovePath?[] movePaths = [];

    public MovePathParam[] MovePathParams { get => movePathParams; set => movePathParams = value; }
    public MovePath?[] MovePaths => movePaths;

    void CreateMovePaths()
        => movePaths = Array.ConvertAll(movePathParams, static param => param.root.IsAlive() ? new MovePath(param) : null);

    public bool IsExistMovePath(int pathId) => GetMovePath(pathId) is not null;
    public virtual MovePath? GetMovePath(int pathId) => pathId >= 0 && pathId < movePaths.Length ? movePaths[pathId] : null;
    public virtual int GetMovePathPointLength(int pathId) => GetMovePath(pathId)?.Points.Length ?? 0;

    /// <summary>Where one enters the way: the first point with something to do before it, or simply the first.</summary>
    public virtual MovePathPoint? GetMovePathPoint(int pathId)
        => GetMovePath(pathId) is { Points: [var first, ..] points }
            ? Array.Find(points, static point => point.PathPreActions.Length > 0) ?? first
            : null;

    public void ReleasePathUsed(MewkinBase mewkin)
    {
        foreach (var path in movePaths)
            foreach (var point in path?.Points ?? [])
                point.Release(mewkin);
    }

    public void ReleaseAllPath()
    {
        foreach (var path in movePaths)
            foreach (var point in path?.Points ?? [])
                point.ForceRelease();
    }
}
