using System.Numerics;

namespace Engine.Rendering;

/// <summary>Tells which shadows nobody sees because they fall beside the picture, or where something covers it (culling).</summary>
/// <param name="View">What the picture shows.</param>
/// <param name="Cover">What of it is covered.</param>
/// <param name="Light">The way of the sun's light.</param>
/// <param name="Ground">The lowest height on which a shadow can be seen.</param>
readonly record struct HiddenShadows(Frustum View, Frustum? Cover, Vector3 Light, float Ground)
{
    /// <summary>How far, in units, soft edges reach beyond a shadow.</summary>
    const float Softness = 0.5f;

    public bool Hold(in Bounds caster)
    {
        // A low sun casts them far and wide.
        if (Light.Y > -0.1f)
            return false;
        var fall = Light * Math.Max(0, (caster.Max.Y - Ground) / -Light.Y);
        return !View.Sees(caster.Grown(new Vector3(Softness)), fall)
            || Cover is { } cover && cover.Covers(caster.With(new Bounds(caster.Min + fall, caster.Max + fall)));
    }
}
