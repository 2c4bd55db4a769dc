using System.Numerics;

namespace Engine.Input;

/// <summary>How the player holds the device. A screen on a desk stands still: there the mouse stands for the hand that tilts it.</summary>
public static class Attitude
{
    /// <summary>With the mouse at the edge of the window, in radians.</summary>
    const float Farthest = 0.35f;

    public static Quaternion Current
    {
        get
        {
            if (PlayerInput.Mouse is not { } mouse)
                return Quaternion.Identity;
            var tilt = (mouse / Display.Size * 2 - Vector2.One) * Farthest;
            return Quaternion.CreateFromYawPitchRoll(tilt.X, -tilt.Y, 0);
        }
    }
}
