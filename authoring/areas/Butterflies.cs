/*
 * Sets up one looping particle system whose particles are paper butterflies, drifting in a box
 * around a given point.
 */
using Authoring.Effects;
using Engine.Particles;

namespace Authoring.Areas;

/// <summary>A few butterflies are always about.</summary>
static class Butterflies
{
    /// <summary>
    /// Flaps counts wing beats per second for the longest life: 12 × 4 = 48 beats are spread over a
    /// lifetime, so one that lives 9.6 seconds beats five times a second.
    /// </summary>
    const float Life = 12, Flaps = 4;
    /// <summary>
    /// Divided by Life this gives 0.75 births a second, which holds the number in the air at nine
    /// or a little below.
    /// </summary>
    const int Count = 9;

    public static void Release(Transform parent, Vector3 middle, Vector3 room)
    {
        var home = new SceneObject("butterflies", parent);
        home.Transform.LocalPosition = middle;
        var system = home.Add<ParticleSystem>();
        (system.Loop, system.StartsFull, system.Duration) = (true, true, Life);
        system.Emitter = new Emitter
        {
            Sprites =
            [
                .. Enumerable.Repeat(Effect.Paper("butterfly", "butterfly-shut"), (int)(Life * Flaps)).SelectMany(static flap => flap),
            ], Frames = FrameRule.OverLife,
            Rate = Count / Life, Shape = EmitterShape.Box(room.X, room.Y, room.Z), Lifetime = (0.8f * Life, Life),
            Size = (0.17f, 0.24f), Angle = (-25, 25), Spin = (-12, 12),
            Breeze = new(0.7f, 1.6f, 0.6f), SizeOverLife = Over.Pop,
        };
        home.Add<ParticleRenderer>();
    }
}
