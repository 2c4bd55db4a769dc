namespace Mewkin2;

/// <summary>Motion that was tuned frame by frame at 30 frames a second, for frames of any length.</summary>
public static class PhoneFrames
{
    /// <summary>How many of those frames the current one stands for.</summary>
    public static float Passed => Clock.Delta * Constant.GameFrameRate;

    /// <summary>What is left of something that keeps this share in each of them.</summary>
    public static float Kept(float share) => MathF.Pow(share, Passed);
}
