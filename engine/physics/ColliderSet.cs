/*
 * Holds the enabled colliders in a plain list and answers rays, sweeps and overlaps by going
 * through it. Each query tests layer and bounds first, so that the exact shape test runs only for
 * what passes. Ray and sweep hits go through Sort into the caller's buffer and come out nearest
 * first, while overlaps are kept in list order.
 */
namespace Engine.Physics;

/// <summary>The colliders that are on. Each follows its object when a query asks, so a move counts at once.</summary>
sealed class ColliderSet
{
    readonly List<Collider> colliders = [];

    public void Add(Collider collider)
    {
        collider.Slot = colliders.Count;
        colliders.Add(collider);
    }

    /// <summary>
    /// The last collider moves into the gap, which needs no search but changes the order. The
    /// collider must be in the list, as its Slot is trusted to be its index.
    /// </summary>
    public void Remove(Collider collider)
    {
        var last = colliders[^1];
        colliders[collider.Slot] = last;
        last.Slot = collider.Slot;
        colliders.RemoveAt(colliders.Count - 1);
    }

    public int MeetRay(Ray ray, float length, int layers, Span<Hit> hits)
    {
        var count = 0;
        foreach (var collider in colliders)
            if (IsAsked(collider, layers) && collider.Bounds.IsMetBy(ray, length) && collider.MeetRay(ray, length) is { } contact)
                Sort(hits, ref count, collider, contact);
        return count;
    }

    public int MeetSweep(in Sweep sweep, int layers, Span<Hit> hits)
    {
        var count = 0;
        var start = sweep.Shape.Bounds;
        // Rather than move the shape's box, each collider's box is grown by its extents and a
        // single ray from its centre is tested.
        var (way, grow) = (new Ray(start.Center, sweep.Direction), start.Extents);
        foreach (var collider in colliders)
            if (IsAsked(collider, layers) && collider.Bounds.Grown(grow).IsMetBy(way, sweep.Length)
                && collider.MeetSweep(sweep) is { } contact)
                Sort(hits, ref count, collider, contact);
        return count;
    }

    public int Touching(in ConvexShape shape, int layers, Span<Collider> found)
    {
        var count = 0;
        var around = shape.Bounds;
        foreach (var collider in colliders)
            if (count < found.Length && IsAsked(collider, layers) && collider.Bounds.Overlaps(around) && collider.Touches(shape))
                found[count++] = collider;
        return count;
    }

    /// <summary>
    /// The shift binds before the &amp;, so layer 3 tests bit 8.
    /// </summary>
    static bool IsAsked(Collider collider, int layers) => (layers & 1 << collider.Owner.Layer) != 0 && !collider.IsGone;

    /// <summary>Keeps the nearest ones in order; as many as there is room for.</summary>
    static void Sort(Span<Hit> hits, ref int count, Collider collider, in Contact contact)
    {
        var place = count;
        while (place > 0 && hits[place - 1].Distance > contact.Distance)
            place--;
        // The hit is farther than all those kept, or the buffer is empty.
        if (place == hits.Length)
            return;
        count = Math.Min(count + 1, hits.Length);
        // Moves the farther hits one place back; in a full buffer the last drops out. With room
        // for 2, distances 1 and 3 and a new 2 leave 1 and 2.
        hits[place..(count - 1)].CopyTo(hits[(place + 1)..]);
        hits[place] = new Hit(collider, contact.Point, contact.Normal, contact.Distance);
    }
}
