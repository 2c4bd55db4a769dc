namespace Engine;

/// <summary>Motion towards a goal without swinging past it.</summary>
public static class Spring
{
    /// <summary>The next position; it is as good as there after about twice the time.</summary>
    public static float Follow(float from, float to, ref float velocity, float time, float seconds)
    {
        // The exact step of a critically damped spring.
        var stiffness = 2 / Math.Max(0.0001f, time);
        var decay = MathF.Exp(-stiffness * seconds);
        var offset = from - to;
        var push = (velocity + stiffness * offset) * seconds;
        velocity = (velocity - stiffness * push) * decay;
        return to + (offset + push) * decay;
    }
}
