namespace Vorneth.CanvasUIExtension.Scroll;

/// <summary>Glides over a distance, ever slower, and ends at its target with a speed of choice.</summary>
public sealed class AutoScroller
{
    Vector2 m_InitialVelocity;
    float m_Time;
    float m_RemainedDistance;
    float m_DecelerationRate;

    public bool IsMoving { get; set; }
    public float FinishSpeed { get; private set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity => IsMoving ? m_InitialVelocity * MathF.Pow(m_DecelerationRate, m_Time) : Vector2.Zero;

    /// <summary>The speed that covers the distance by the time it has fallen to the finish speed.</summary>
    /// <param name="decelerationRate">What a second leaves of the speed.</param>
    public static Vector2 CalculateInitialVelocity(Vector2 way, float finishSpeed, float decelerationRate)
    {
        var gain = MathF.Log(decelerationRate);
        return new Vector2(Along(way.X), Along(way.Y));

        float Along(float distance) => Math.Sign(distance) * finishSpeed - distance * gain;
    }

    public static Vector2 CalculateInitialVelocity(Vector2 start, Vector2 target, float finishSpeed, float decelerationRate)
        => CalculateInitialVelocity(target - start, finishSpeed, decelerationRate);

    public void Start(Vector2 start, Vector2 target, float finishSpeed, float decelerationRate)
    {
        (m_Time, FinishSpeed, m_DecelerationRate) = (0f, finishSpeed, decelerationRate);
        m_InitialVelocity = CalculateInitialVelocity(start, target, finishSpeed, decelerationRate);
        m_RemainedDistance = Vector2.Distance(start, target);
        IsMoving = true;
    }

    /// <summary>The step of this frame.</summary>
    public Vector3 Update()
    {
        if (!IsMoving)
            return Vector3.Zero;
        var step = Velocity * Clock.UnscaledDelta;
        // Whoever wants to be there at once names a speed whose square no number holds.
        var length = float.Hypot(step.X, step.Y);
        if (m_RemainedDistance < length)
        {
            step = length > 1e-5f ? step / length * m_RemainedDistance : Vector2.Zero;
            length = m_RemainedDistance;
        }
        m_RemainedDistance -= length;
        m_Time += Clock.UnscaledDelta;
        if (m_RemainedDistance <= 0f)
            IsMoving = false;
        return new Vector3(step, 0f);
    }

    public void Stop() => IsMoving = false;
}
