using Engine.UI;

namespace Mewkin2;

/// <summary>Knows where markers wait whose place is out of sight: in a band along each edge of the screen.</summary>
[Serializable]
public class WorldUIScreenAdjuster
{
    [Serializable]
    public class AdjustBounds
    {
        public AdjustWorldUIDirection Direction;
        public RectTransform Bounds = null!;
    }

    public AdjustBounds[] points = [];

    /// <summary>What points above it is out of sight.</summary>
    public float Top => Array.Find(points, static band => band.Direction == AdjustWorldUIDirection.Top)?.Bounds.Position.Y ?? Display.Size.Y;

    /// <summary>The nearest band, and the nearest point of it; none for what is in sight.</summary>
    public (AdjustWorldUIDirection Direction, Vector3 Point) GetAdjustPoint(Vector3 place)
    {
        var (outside, best, nearest) = (GetOutsideDirection(place), (AdjustWorldUIDirection.None, Vector3.Zero), float.PositiveInfinity);
        foreach (var band in points)
            if ((band.Direction & outside) != 0 && new Vector3(Nearest(band.Bounds.WorldRect, place), place.Z) is var point
                && Vector3.DistanceSquared(point, place) is var distance && distance < nearest)
                (best, nearest) = ((band.Direction, point), distance);
        return best;
    }

    /// <summary>
    /// For what is to be seen as a whole, below the upper band and between the
    /// sides. It never leaves the place above which it floats.
    /// </summary>
    public Vector2 GetWayIn(Vector3 place, Rect room)
    {
        var right = Math.Min(Math.Max(0f, -room.X), place.X - room.X);
        var left = Math.Max(Math.Min(0f, Display.Size.X - room.Right), place.X - room.Right);
        return new Vector2(right + left, Math.Max(Math.Min(0f, Top - room.Top), place.Y - room.Top));
    }

    /// <summary>The edges beyond which it lies.</summary>
    public AdjustWorldUIDirection GetOutsideDirection(Vector3 place)
    {
        var outside = AdjustWorldUIDirection.None;
        foreach (var band in points)
        {
            var edge = band.Bounds.Position;
            if (band.Direction switch
            {
                AdjustWorldUIDirection.Top => place.Y > edge.Y,
                AdjustWorldUIDirection.Bottom => place.Y < edge.Y,
                AdjustWorldUIDirection.Left => place.X < edge.X,
                AdjustWorldUIDirection.Right => place.X > edge.X,
                _ => false,
            })
                outside |= band.Direction;
        }
        return outside;
    }

    static Vector2 Nearest(Rect band, Vector3 place) => Vector2.Clamp(new Vector2(place.X, place.Y), band.Min, band.Max);
}
