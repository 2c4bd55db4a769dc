namespace Mewkin2;

// Its feet turn at once. On its way, the rest of it follows, and leans into the turn.
public abstract partial class CharaBase
{
    const float FollowPace = 11f;
    const float LeanShare = 0.1f;
    const float Unseen = 0.5f;

    float yaw, twist;

    void FollowFeet()
    {
        var before = yaw;
        yaw = CachedTransform.Euler.Y;
        if (MoveControl.IsMove)
            twist += Angles.Delta(yaw, before);
        if (twist == 0f)
            return;
        twist *= MathF.Exp(-FollowPace * Time.deltaTime);
        if (Math.Abs(twist) < Unseen)
            twist = 0f;
        ModelTransform.LocalRotation = Angles.FromEuler(0, twist, twist * LeanShare);
    }
}
