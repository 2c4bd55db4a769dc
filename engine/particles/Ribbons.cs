using System.Numerics;

namespace Engine.Particles;

/// <summary>
/// The ways that particles have flown, in the world. All are noted at the same moments, so one place in the ring serves
/// them all.
/// </summary>
sealed class Ribbons(Ribbon look)
{
    /// <summary>Corners of a full ribbon, without the particle itself.</summary>
    public const int Corners = 10;

    readonly float interval = look.Seconds / Corners;
    Vector3[] points = new Vector3[16 * Corners];
    int[] noted = new int[16];
    readonly Stack<int> free = new();
    int slots, newest;
    float since;

    public int Take()
    {
        if (!free.TryPop(out var slot))
            slot = slots++;
        if (slot >= noted.Length)
        {
            Array.Resize(ref noted, slots * 2);
            Array.Resize(ref points, slots * 2 * Corners);
        }
        noted[slot] = 0;
        return slot;
    }

    public void Free(int slot) => free.Push(slot);

    public void Clear()
    {
        free.Clear();
        (slots, since) = (0, 0);
    }

    public void Follow(ReadOnlySpan<Particle> living, float seconds, in Matrix4x4 toWorld)
    {
        since += seconds;
        var notes = (int)(since / interval);
        since -= notes * interval;
        foreach (ref readonly var particle in notes > 0 ? living : default)
            Note(particle.Slot, Vector3.Transform(particle.Place, toWorld), notes);
        newest = (newest + notes) % Corners;
    }

    /// <summary>A slow frame notes several points at once, evenly on the way since the last one.</summary>
    void Note(int slot, Vector3 place, int notes)
    {
        var way = points.AsSpan(slot * Corners, Corners);
        var last = noted[slot] > 0 ? way[newest] : place;
        for (var i = 1; i <= Math.Min(notes, Corners); i++)
            way[(newest + notes - Math.Min(notes, Corners) + i) % Corners] = Vector3.Lerp(last, place, i / (float)Math.Min(notes, Corners));
        noted[slot] = Math.Min(noted[slot] + notes, Corners);
    }

    /// <summary>From the particle back to the end; the end moves on smoothly between two notes.</summary>
    public int Read(in Particle particle, Vector3 at, Span<Vector3> into)
    {
        var count = noted[particle.Slot];
        into[0] = at;
        for (var i = 0; i < count; i++)
            into[i + 1] = points[particle.Slot * Corners + (newest - i + Corners) % Corners];
        if (count == Corners)
            into[count] = Vector3.Lerp(into[count], into[count - 1], since / interval);
        return count + 1;
    }

    public void Carry(in Matrix4x4 by)
    {
        foreach (ref var point in points.AsSpan(0, slots * Corners))
            point = Vector3.Transform(point, by);
    }
}
