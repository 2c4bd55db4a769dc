using System.Numerics;

namespace Engine;

/// <summary>Smooth chance: near points have near values, and it never repeats in sight.</summary>
public static class GradientNoise
{
    /// <summary>From 0 to 1, with 0.5 at whole numbers.</summary>
    public static float At(float x, float y)
    {
        var (column, row) = (MathF.Floor(x), MathF.Floor(y));
        var (across, up) = (x - column, y - row);
        var (blendX, blendY) = (Fade(across), Fade(up));
        var below = float.Lerp(Slope(column, row, across, up), Slope(column + 1, row, across - 1, up), blendX);
        var above = float.Lerp(Slope(column, row + 1, across, up - 1), Slope(column + 1, row + 1, across - 1, up - 1), blendX);
        return Math.Clamp(0.5f + 0.7f * float.Lerp(below, above, blendY), 0, 1);
    }

    static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>Every crossing of the grid leans somewhere else.</summary>
    static float Slope(float column, float row, float across, float up)
    {
        var hash = (uint)((int)column * 73856093 ^ (int)row * 19349663);
        hash = (hash ^ hash >> 13) * 1274126177;
        var (sine, cosine) = MathF.SinCos((hash ^ hash >> 16) / (float)uint.MaxValue * MathF.Tau);
        return Vector2.Dot(new Vector2(cosine, sine), new Vector2(across, up));
    }
}
