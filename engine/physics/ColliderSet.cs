namespace Engine.Physics;

/// <summary>The colliders that are on. Each follows its object when a query asks, so a move counts at once.</summary>
sealed class ColliderSet
{
    readonly List<Collider> colliders = [];
    readonly List<(Collider Trigger, ITriggerStay Listener)> triggers = new(32);
    readonly List<(Collider Trigger, Collider Other, ITriggerStay Listener)> inside = new(64);

    /// <summary>The components that are on and want to be told by the triggers beside them.</summary>
    public List<Component> Listeners { get; } = [];

    public void Add(Collider collider)
    {
        collider.Slot = colliders.Count;
        colliders.Add(collider);
    }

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

    /// <summary>Tells every listening trigger who is inside it now.</summary>
    public void TellTriggers()
    {
        foreach (var listener in Listeners)
            for (var i = 0; i < listener.Owner.Components.Count; i++)
                if (listener.Owner.Components[i] is Collider { IsTrigger: true, Running: true } trigger)
                    triggers.Add((trigger, (ITriggerStay)listener));
        if (triggers.Count > 0)
            FindInside();
        triggers.Clear();
        // Only now, since whoever is told may move, switch off or destroy any of them.
        foreach (var (trigger, other, listener) in inside)
            if (trigger.ActiveAndEnabled && other.ActiveAndEnabled && listener.IsAlive())
                Tell(trigger, other, listener);
        inside.Clear();
    }

    /// <summary>Fetching all the colliders takes longest, so that happens once for all triggers.</summary>
    void FindInside()
    {
        for (var i = 0; i < colliders.Count; i++)
        {
            Soon.Needed(colliders[Math.Min(i + 12, colliders.Count - 1)]);
            colliders[Math.Min(i + 6, colliders.Count - 1)].Expect();
            var other = colliders[i];
            var place = other.Bounds;
            foreach (var (trigger, listener) in triggers)
                if (trigger.Bounds.Overlaps(place) && other.Owner != trigger.Owner && trigger.Touches(other))
                    inside.Add((trigger, other, listener));
        }
    }

    static void Tell(Collider trigger, Collider other, ITriggerStay listener)
    {
        try
        {
            listener.OnTriggerStay(other);
        }
        catch (Exception error)
        {
            Faults.Report(error, trigger, "OnTriggerStay");
        }
    }

    static bool IsAsked(Collider collider, int layers) => (layers & 1 << collider.Owner.Layer) != 0 && !collider.IsGone;

    /// <summary>Keeps the nearest ones in order; as many as there is room for.</summary>
    static void Sort(Span<Hit> hits, ref int count, Collider collider, in Contact contact)
    {
        var place = count;
        while (place > 0 && hits[place - 1].Distance > contact.Distance)
            place--;
        if (place == hits.Length)
            return;
        count = Math.Min(count + 1, hits.Length);
        hits[place..(count - 1)].CopyTo(hits[(place + 1)..]);
        hits[place] = new Hit(collider, contact.Point, contact.Normal, contact.Distance);
    }
}
