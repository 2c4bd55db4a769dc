namespace Mewkin2;

/// <summary>The frame's clock, as the game's code reads it.</summary>
public sealed class Time : Component
{
    public static float deltaTime => Clock.Delta;
    public static double time => Clock.Now;
}
