using System.Numerics;

namespace Engine.Rendering;

/// <summary>Tells which shadows nobody sees because something covers the place where they fall.</summary>
/// <param name="Area">What is covered.</param>
/// <param name="Light">The way of the sun's light.</param>
/// <param name="Ground">The lowest height on which a shadow can be seen.</param>
readonly record struct HiddenShadows(Frustum Area, Vector3 Light, float Ground)
{
    public bool Hold(in Bounds caster)
    {
        // A low sun casts them far and wide.
        if (Light.Y > -0.1f)
            return false;
        var fall = Light * Math.Max(0, (caster.Max.Y - Ground) / -Light.Y);
        return Area.Covers(caster.With(new Bounds(caster.Min + fall, caster.Max + fall)));
    }
}
