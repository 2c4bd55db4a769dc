namespace Vorneth;

/// <summary>A curve in space over a parameter from 0 to 1.</summary>
public interface ICurve
{
    Vector3 Evaluate(float t);
}

public static class CurveUtils
{
    /// <summary>The length, measured in steps of the parameter. A last step beyond 1 and back counts as well.</summary>
    public static float GetDistance(ICurve curve, float delta)
    {
        ArgumentOutOfRangeException.ThrowIfLessThanOrEqual(delta, 0);
        var distance = 0f;
        var previous = curve.Evaluate(0);
        for (var t = 0f; t < 1;)
        {
            t += delta;
            Advance(curve.Evaluate(t));
        }
        Advance(curve.Evaluate(1));
        return distance;

        void Advance(Vector3 point)
        {
            distance += Vector3.Distance(previous, point);
            previous = point;
        }
    }
}
