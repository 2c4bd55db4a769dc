namespace Mewkin2;

/// <summary>Where one can walk in an area: its points and the ways between them.</summary>
public sealed class MovePointAsset : DataAsset
{
    [Saved] MovePointData[] movePoints = [];
    [Saved] Bounds bounds;
    [Saved] float maxInterval = 0.5f;

    public MovePointAsset() { }

    /// <param name="bounds">Holds every point.</param>
    /// <param name="maxInterval">The longest way between two neighbours.</param>
    public MovePointAsset(MovePointData[] movePoints, Bounds bounds, float maxInterval)
        => (this.movePoints, this.bounds, this.maxInterval) = (movePoints, bounds, maxInterval);

    public MovePointData[] MovePoints => movePoints;
    public Bounds Bounds => bounds;
    public float MaxInterval => maxInterval;
}
