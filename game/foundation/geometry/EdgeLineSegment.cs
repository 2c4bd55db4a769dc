namespace Mewkin2;

/// <summary>A stretch of the area's edge behind which another area lies.</summary>
[Serializable]
public struct EdgeLineSegment
{
    public enum Anchor
    {
        Top = 0,
        Bottom = 1,
        Left = 2,
        Right = 3,
        None = -1,
    }

    public int areaId;
    public Anchor anchor;

    /// <summary>Twice the way from the edge's middle to the stretch's.</summary>
    public float center;

    public float size;

    public readonly bool IsSideEdge => anchor is Anchor.Left or Anchor.Right;

    public readonly Vector3 GetCenterPosition(Bounds bounds)
    {
        var (middle, half) = (bounds.Center, bounds.Extents);
        return middle + anchor switch
        {
            Anchor.Top => new Vector3(center / 2f, 0, half.Z),
            Anchor.Bottom => new Vector3(center / 2f, 0, -half.Z),
            Anchor.Left => new Vector3(-half.X, 0, center / 2f),
            Anchor.Right => new Vector3(half.X, 0, center / 2f),
            _ => Vector3.Zero,
        };
    }

    /// <summary>Whether a place at the edge lies within the stretch.</summary>
    public readonly bool IsTouchedEdge(Bounds bounds, Vector3 position)
    {
        var way = position - GetCenterPosition(bounds);
        return MathF.Abs(IsSideEdge ? way.Z : way.X) < size / 2f;
    }
}
