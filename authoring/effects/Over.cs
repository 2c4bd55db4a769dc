namespace Authoring.Effects;

/// <summary>Courses of a particle's life, from 0 to 1; read as "size over life: pop".</summary>
static class Over
{
    /// <summary>Springs up a little too large, stays, and shrinks away.</summary>
    public static readonly Curve Pop = Through((0, 0), (0.1f, 1.2f), (0.2f, 1), (0.75f, 1), (1, 0));

    /// <summary>Springs up and stays.</summary>
    public static readonly Curve Arrive = Through((0, 0), (0.12f, 1.2f), (0.24f, 1), (1, 1));

    /// <summary>Grows fast, then ever slower.</summary>
    public static readonly Curve Grow = Through((0, 0.25f), (0.25f, 0.7f), (0.6f, 0.93f), (1, 1));

    public static readonly Curve Shrink = Through((0, 1), (0.5f, 0.85f), (1, 0));

    /// <summary>Comes and goes softly.</summary>
    public static readonly Curve Breathe = Through((0, 0), (0.25f, 1), (0.6f, 1), (1, 0));

    /// <summary>Full at once, gone at the end.</summary>
    public static readonly Curve Fade = Through((0, 1), (0.5f, 1), (1, 0));

    /// <summary>Glints twice on its way.</summary>
    public static readonly Curve Twinkle = Through((0, 0), (0.2f, 1), (0.42f, 0.35f), (0.62f, 0.9f), (1, 0));

    /// <summary>A smooth curve through these points that never swings beyond them.</summary>
    public static Curve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var (time, value) = points[i];
            var slope = 0f;
            if (i > 0 && i < keys.Length - 1 && (points[i + 1].Value - value) * (value - points[i - 1].Value) > 0)
                slope = (points[i + 1].Value - points[i - 1].Value) / (points[i + 1].Time - points[i - 1].Time);
            keys[i] = new CurveKey(time, value, slope, slope);
        }
        return new Curve(keys);
    }
}
