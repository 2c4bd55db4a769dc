using Engine.Input;
using Mewkin2;

namespace Vorneth.Previewer;

/// <summary>
/// Flies a camera through whatever is being looked at: one finger pans, two pinch to move or swipe together to turn. The wheel
/// comes as a pinch, and a drag with the right button as a twist and a tilt.
/// </summary>
public sealed class SimpleMobileCameraController : Component
{
    /// <summary>Inches that two fingers must cover within a frame before the camera turns.</summary>
    const float MultiTouchRotationThreshold = 2;

    public float moveSpeed = 5;
    public float rotateSpeed = 10;

    bool prevIsSingleTouching;

    protected override void OnUpdate()
    {
        var touches = PlayerInput.Touches;
        if (touches.Count > 1)
            MoveByTwo(touches[0], touches[1]);
        else if (touches.Count == 1 && prevIsSingleTouching)
            Pan(touches[0].Delta / Constant.ScreenDpi * moveSpeed);
        prevIsSingleTouching = touches.Count == 1;
        Transform.Euler -= new Vector3(PlayerInput.Tilt, 0, 0);
    }

    void Pan(Vector2 by) => Transform.Position -= Transform.Right * by.X + Transform.Up * by.Y;

    void MoveByTwo(Touch a, Touch b)
    {
        if (a.Delta == Vector2.Zero || b.Delta == Vector2.Zero)
            return;
        if (Vector2.Dot(a.Delta, b.Delta) >= 0)
        {
            Turn((a.Delta + b.Delta) / 2 / Constant.ScreenDpi);
            return;
        }
        var (before, now) = (a.Position - a.Delta - b.Position + b.Delta, a.Position - b.Position);
        Transform.Position += Transform.Forward * ((now.Length() - before.Length()) / Constant.ScreenDpi * moveSpeed);
        Transform.Euler += new Vector3(0, MathF.Atan2(before.X * now.Y - before.Y * now.X, Vector2.Dot(before, now)) / Angles.ToRadians, 0);
    }

    void Turn(Vector2 inches)
    {
        if (inches.Length() >= MultiTouchRotationThreshold)
            Transform.Euler += new Vector3(-inches.Y, inches.X, 0) * rotateSpeed;
    }
}
