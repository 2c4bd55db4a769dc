namespace UI.TweenAnimation;

/// <summary>What tools do with the curves of tweens. Curves never change, so each call gives a new one.</summary>
public static class TweenDataExtension
{
    const float slopeCheckDistance = 0.001f;

    /// <summary>The same shape from 0 to 1.</summary>
    public static Curve NormalizeTime(this Curve curve) => curve.Duration > 0f ? curve.Retimed(0f, 1f / curve.Duration) : curve;

    /// <summary>The same shape with another start and a stretched length.</summary>
    public static Curve Retimed(this Curve curve, float start, float stretch)
    {
        var keys = curve.Keys.ToArray();
        for (var i = keys.Length - 1; i >= 0; i--)
            keys[i] = keys[i] with
            {
                Time = start + (keys[i].Time - keys[0].Time) * stretch,
                InTangent = keys[i].InTangent / stretch,
                OutTangent = keys[i].OutTangent / stretch,
            };
        return new Curve(keys) { Before = curve.Before, After = curve.After };
    }

    /// <summary>One key more without another shape.</summary>
    public static Curve AddKey(this Curve curve, float time)
    {
        var value = curve.Evaluate(time);
        var before = (value - curve.Evaluate(time - slopeCheckDistance)) / slopeCheckDistance;
        var after = (curve.Evaluate(time + slopeCheckDistance) - value) / slopeCheckDistance;
        return new Curve([.. curve.Keys, new CurveKey(time, value, before, after)]) { Before = curve.Before, After = curve.After };
    }

    /// <summary>The smallest rectangle around both; an empty one at the origin doesn't count.</summary>
    public static Rect Include(this Rect rect, Rect other)
        => rect.Min.LengthSquared() < 1e-10f && rect.Size.LengthSquared() < 1e-10f
            ? other
            : Rect.FromMinMax(Vector2.Min(rect.Min, other.Min), Vector2.Max(rect.Max, other.Max));

    /// <summary>The same area without negative sizes.</summary>
    public static Rect AbsSize(this Rect rect) => Rect.FromMinMax(Vector2.Min(rect.Min, rect.Max), Vector2.Max(rect.Min, rect.Max));
}
