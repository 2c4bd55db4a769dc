namespace Mewkin2;

/// <summary>A flat shadow that stays on the ground below something that rises, and shrinks meanwhile.</summary>
[FrameOrder(0, Late = 0)]
public sealed class ObjectShadowControl : Component
{
    public Transform target = null!;
    public float HeightToShadowScaleDown = 4f;

    Vector3 baseScale;

    protected override void OnCreate() => baseScale = Transform.LocalScale;

    protected override void OnLateUpdate()
    {
        if (!target.IsAlive())
            return;
        var (above, ground) = (target.Position, Transform.Position.Y);
        Transform.Position = above with { Y = ground };
        var height = Math.Max(0f, above.Y - ground);
        var shrink = HeightToShadowScaleDown * height * height + 1f;
        Transform.LocalScale = baseScale / new Vector3(shrink, 1f, shrink);
    }
}
