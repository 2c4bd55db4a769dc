using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Particles;

struct Particle
{
    public Vector3 Place;
    public float Age;
    public Vector3 Velocity;
    public float Life;

    /// <summary>What it turns about when it tumbles.</summary>
    public Vector3 Axis;
    public float Angle;
    public Vector4 Color;
    public float Size, Spin;

    /// <summary>Its own number from 0 to 1, for choices that last its whole life.</summary>
    public float Luck;

    /// <summary>Where its ribbon is kept.</summary>
    public int Slot;

    /// <summary>The place in an <see cref="EmitterTables"/>.</summary>
    public readonly int Moment => Math.Min((int)(Age / Life * EmitterTables.Last), EmitterTables.Last);
}

/// <summary>What holds for all particles of a system in one step, in the space in which they move.</summary>
readonly record struct Surroundings(Vector3 Force, float Scale, Vector3 Middle, Vector3 Up, double Time);

/// <summary>The living particles of a system, the oldest first. Once cleared it keeps no room for them.</summary>
sealed class ParticleCloud(Emitter emitter)
{
    /// <summary>Clouds begin with room for so many.</summary>
    const int Least = 16;

    static readonly ArrayPool<Particle> Rooms = MakeRooms();

    readonly EmitterTables tables = emitter.Tables;
    Particle[] particles = [];

    public readonly Ribbons? Ribbons = emitter.Ribbon.Seconds > 0 ? new Ribbons(emitter.Ribbon) : null;

    public int Count { get; private set; }
    public Span<Particle> Living => particles.AsSpan(0, Count);

    /// <summary>The box around all middles, and the size of the largest.</summary>
    public Bounds Bounds { get; private set; } = Bounds.Empty;
    public float Largest { get; private set; }

    public void Clear()
    {
        Count = 0;
        MakeRoom(0);
        Ribbons?.Clear();
    }

    /// <summary>Room for one more, or none when there are enough.</summary>
    public ref Particle Add(out bool added)
    {
        added = Count < emitter.Most;
        if (!added)
            return ref Unsafe.NullRef<Particle>();
        if (Count == particles.Length)
            MakeRoom(Math.Max(Count * 2, Least));
        ref var particle = ref particles[Count++];
        particle.Slot = Ribbons?.Take() ?? 0;
        return ref particle;
    }

    /// <summary>
    /// Effects come and go in flurries. There is enough for one from the beginning, and nothing is tidied away in between.
    /// </summary>
    static ArrayPool<Particle> MakeRooms()
    {
        const int together = 1024;
        var rooms = ArrayPool<Particle>.Create(maxArrayLength: 1 << 16, maxArraysPerBucket: together / Least);
        for (var size = Least; size <= 8 * Least; size *= 2)
        {
            var made = new Particle[together / size][];
            for (var i = 0; i < made.Length; i++)
                made[i] = rooms.Rent(size);
            Array.ForEach(made, room => rooms.Return(room));
        }
        return rooms;
    }

    void MakeRoom(int count)
    {
        var before = particles;
        particles = count > 0 ? Rooms.Rent(count) : [];
        before.AsSpan(0, Count).CopyTo(particles);
        if (before.Length > 0)
            Rooms.Return(before);
    }

    /// <summary>Moves all on. Those that have lived long enough leave, and the mourner hears where.</summary>
    public void Step(float seconds, in Surroundings around, ParticleSystem? mourner)
    {
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                Ribbons?.Free(particle.Slot);
                if (mourner is not null)
                {
                    Move(ref particle, seconds - (particle.Age - particle.Life), around);
                    mourner.PassOn(particle.Place);
                }
                continue;
            }
            Move(ref particle, seconds, around);
            if (kept != i)
                particles[kept] = particle;
            kept++;
        }
        Count = kept;
    }

    public void Move(ref Particle particle, float seconds, in Surroundings around)
    {
        var moment = particle.Moment;
        particle.Velocity = (particle.Velocity + around.Force * seconds) * Math.Max(0, 1 - emitter.Drag * seconds);
        var velocity = particle.Velocity * tables.Speed[moment];
        if (emitter.Breeze.Strength > 0)
            velocity += Flow(particle, around);
        if (emitter.Swirl != 0)
            velocity += Vector3.Cross(around.Up, particle.Place - around.Middle) * (emitter.Swirl * (MathF.PI / 180));
        particle.Place += velocity * seconds;
        particle.Angle += particle.Spin * tables.Spin[moment] * seconds;
        if (emitter.Bounce is { } bounce)
            Land(ref particle, bounce, around);
    }

    /// <summary>A cheap field of currents: neighbours drift together, but no two the same way.</summary>
    Vector3 Flow(in Particle particle, in Surroundings around)
    {
        var at = particle.Place / (emitter.Breeze.Size * around.Scale);
        var time = (float)(around.Time * emitter.Breeze.Pace % 1000) * MathF.Tau + particle.Luck;
        return new Vector3(
            MathF.Sin(at.Y * 2.1f + at.Z * 1.3f + time), 0.6f * MathF.Sin(at.Z * 1.7f + at.X * 1.9f + time * 1.31f),
            MathF.Sin(at.X * 1.5f + at.Y * 2.3f + time * 0.83f))
            * (emitter.Breeze.Strength * around.Scale);
    }

    static void Land(ref Particle particle, float bounce, in Surroundings around)
    {
        // Whatever lies on the ground lies on its middle; a third of its size keeps it from sinking in.
        var height = Vector3.Dot(particle.Place - around.Middle, around.Up) - particle.Size * 0.3f;
        if (height >= 0)
            return;
        particle.Place -= around.Up * height;
        var falling = Vector3.Dot(particle.Velocity, around.Up);
        if (falling >= 0)
            return;
        particle.Velocity = (particle.Velocity - around.Up * falling) * (0.4f + 0.5f * bounce) - around.Up * (falling * bounce);
        particle.Spin *= 0.5f;
    }

    /// <summary>Looks where all are now, for cameras and ribbons.</summary>
    public void Measure(float seconds, in Matrix4x4 toWorld)
    {
        var (bounds, largest) = (Bounds.Empty, 0f);
        foreach (ref readonly var particle in Living)
        {
            bounds = bounds.With(particle.Place);
            largest = Math.Max(largest, particle.Size * tables.Size[particle.Moment]);
        }
        (Bounds, Largest) = (bounds, largest);
        Ribbons?.Follow(Living, seconds, toWorld);
    }

    /// <summary>Takes all along into another space, such as from the field into the interface.</summary>
    public void Carry(in Matrix4x4 by, float growth)
    {
        foreach (ref var particle in Living)
        {
            particle.Place = Vector3.Transform(particle.Place, by);
            particle.Velocity = Vector3.TransformNormal(particle.Velocity, by);
            particle.Size *= growth;
        }
    }
}
