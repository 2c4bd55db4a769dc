namespace Authoring.Clay;

/// <summary>All lumps of a model, asked only when the point lies near them.</summary>
sealed class Neighbourhood(IReadOnlyList<Shape> lumps)
{
    readonly (Shape Shape, Bounds Extent)[] all = [.. lumps.Select(lump => (lump, lump.Extent()))];

    /// <summary>How far the point lies from the nearest lump, or <paramref name="most"/> if all are farther away.</summary>
    public float Distance(Vector3 point, float most)
    {
        foreach (var (shape, extent) in all)
            if (Outside(extent, point) < most)
                most = MathF.Min(most, shape.Distance(point));
        return most;
    }

    /// <summary>Whether the point lies deeper than this in any lump but its own.</summary>
    public bool Hides(Vector3 point, float depth, Shape own)
    {
        foreach (var (shape, extent) in all)
            if (!ReferenceEquals(shape, own) && extent.Contains(point) && shape.Distance(point) < -depth)
                return true;
        return false;
    }

    static float Outside(in Bounds extent, Vector3 point)
        => Vector3.Max(Vector3.Max(extent.Min - point, point - extent.Max), Vector3.Zero).Length();
}
