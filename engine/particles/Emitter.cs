using System.Numerics;
using Engine.Rendering;

namespace Engine.Particles;

/// <summary>Many at once, some time after the emitter began; repeated if wanted.</summary>
public readonly record struct Burst(Spread Count, float Time = 0, int Times = 1, float Interval = 0.1f);

/// <summary>
/// How a particle is turned: its sprite faces the camera, lies on the ground, points where it
/// flies, stands in the object's own plane, or tumbles like paper.
/// </summary>
public enum Facing { Camera, Ground, Flight, Object, Tumbling }

/// <summary>How sprites lie over what is behind: like paint, like light, or softly between the two.</summary>
public enum ParticleBlend { Normal, Soft, Add }

public enum ParticleOrder { OldestFirst, NewestFirst, FarthestFirst }

/// <summary>Picks the sprite once for each particle, or shows all of them over its life.</summary>
public enum FrameRule { Random, OverLife }

/// <summary>A ribbon behind each particle.</summary>
/// <param name="Seconds">How long the particle's way stays visible.</param>
/// <param name="Width">In sizes of the particle.</param>
/// <param name="Alpha">At the particle; it fades towards the end.</param>
public readonly record struct Ribbon(float Seconds, float Width = 0.6f, float Alpha = 0.6f);

/// <summary>Wandering currents of air.</summary>
/// <param name="Strength">How fast they carry, in units a second.</param>
/// <param name="Size">The size of the eddies.</param>
/// <param name="Pace">How fast they change.</param>
public readonly record struct Breeze(float Strength, float Size = 1, float Pace = 0.5f);

/// <summary>
/// What a particle system sends out: when, from where, how it moves and how it looks. Shared by all copies of an effect,
/// and fixed once one of them has played.
/// </summary>
public sealed class Emitter : DataAsset
{
    // When and where.
    public float Rate;
    public float RateOverWay;
    public Burst[] Bursts = [];
    public EmitterShape Shape;
    public int Most = 500;

    // What each is born with; angles in degrees.
    public Spread Lifetime = 1;
    public Spread Speed;
    public Spread Size = 1;
    public Spread Angle;
    public Spread Spin;

    /// <summary>One of them is picked for each particle; none stands for white.</summary>
    public Color[] Colors = [];

    // Factors over its life, from 0 to 1; none stands for 1.
    public Curve? SizeOverLife;
    public Curve? SpeedOverLife;
    public Curve? SpinOverLife;
    public Curve? AlphaOverLife;
    public Gradient? ColorOverLife;

    // What moves it.
    public float Gravity;
    public Vector3 Force;

    /// <summary>The part of its speed that it loses in a second.</summary>
    public float Drag;

    public Breeze Breeze;

    /// <summary>Degrees a second around the emitter's upright axis.</summary>
    public float Swirl;

    /// <summary>Nothing falls below the emitter; this part of the speed is left after touching the ground.</summary>
    public float? Bounce;

    // How it looks.
    public Sprite[] Sprites = [];
    public FrameRule Frames;
    public Facing Facing;

    /// <summary>How much longer it gets for each unit a second, when it points where it flies.</summary>
    public float Stretch;

    public ParticleBlend Blend;
    public ParticleOrder Order;
    public Ribbon Ribbon;

    /// <summary>Drawn as if it were nearer by so much, so that puffs don't end at a hard line where they meet the ground.</summary>
    public float Nearer;

    /// <summary>Solid things in place of sprites, drawn with <see cref="Material"/>.</summary>
    public Mesh? Mesh;
    public Material? Material;

    EmitterTables? tables;
    internal EmitterTables Tables => tables ??= new EmitterTables(this);
}
