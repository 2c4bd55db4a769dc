namespace Mewkin2;

/// <summary>Finds the points near a place by cells on the ground; heights don't count.</summary>
public sealed class PositionMap
{
    readonly List<MovePoint>?[,] m_Map; // by z, then x
    readonly Bounds m_Bounds;
    readonly float m_Interval;

    public PositionMap(Bounds bounds, float interval, IReadOnlyList<MovePoint> points)
    {
        (m_Bounds, m_Interval) = (bounds, interval);
        m_Map = new List<MovePoint>?[Cells(bounds.Size.Z) + 1, Cells(bounds.Size.X) + 1];
        foreach (var point in points)
        {
            var (z, x) = CalculateIndex(point.WorldPos);
            (m_Map[z, x] ??= new List<MovePoint>(1)).Add(point);
        }
    }

    /// <summary>The cell's row along z and its column along x. Places on the lower edge have a cell of their own.</summary>
    public (int Z, int X) CalculateIndex(Vector3 position)
        => (Cells(position.Z - m_Bounds.Min.Z), Cells(position.X - m_Bounds.Min.X));

    public List<MovePoint>? Get(Vector3 position)
    {
        if (!m_Bounds.Contains(position))
            return null;
        var (z, x) = CalculateIndex(position);
        return m_Map[z, x];
    }

    /// <summary>All points of the cells that the box touches, some of them a little outside; none instead of an empty list.</summary>
    public List<MovePoint>? Get(Bounds box)
    {
        var found = new List<MovePoint>();
        Get(box, found);
        return found.Count > 0 ? found : null;
    }

    public void Get(Bounds box, List<MovePoint> into)
    {
        if (!m_Bounds.Overlaps(box))
            return;
        var (minZ, minX) = CalculateIndex(Vector3.Max(m_Bounds.Min, box.Min));
        var (maxZ, maxX) = CalculateIndex(Vector3.Min(m_Bounds.Max, box.Max));
        for (var z = minZ; z <= maxZ; z++)
            for (var x = minX; x <= maxX; x++)
                if (m_Map[z, x] is { } cell)
                    into.AddRange(cell);
    }

    int Cells(float length) => (int)MathF.Ceiling(length / m_Interval);
}
