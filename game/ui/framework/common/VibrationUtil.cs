using VornethNative;

namespace Mewkin2;

/// <summary>Short pulses in the player's hands, unless they are switched off.</summary>
public static class VibrationUtil
{
    public enum ImpactFeedback { Light = 0, Medium = 1, Heavy = 2 }

    static double endsAt;

    /// <summary>The first look for a gamepad takes a while, which the player would notice at the first impact.</summary>
    public static void Prepare() => _ = NativeUtil.CanVibrate;

    /// <summary>Ignored while another one can still be felt.</summary>
    public static void Impact(ImpactFeedback strength)
    {
        if (!SettingUtil.VibratioEnable || Clock.RealNow < endsAt || !NativeUtil.CanVibrate)
            return;
        var (milliseconds, amplitude) = strength switch
        {
            ImpactFeedback.Heavy => (80, 200),
            ImpactFeedback.Medium => (50, 100),
            _ => (30, 10),
        };
        endsAt = Clock.RealNow + milliseconds / 1000.0;
        Rumble.Play(amplitude / 255f, milliseconds);
    }
}
