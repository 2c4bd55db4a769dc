/*
 * Copies the parent, active state and local values when constructed, and Resume writes back
 * whatever the properties hold by then.
 */
namespace Mewkin2;

/// <summary>Remembers where an object hangs and how it stands there.</summary>
public sealed class TransformSnapshot(Transform target)
{
    public Transform Target { get; set; } = target;
    public Transform? Parent { get; set; } = target.Parent;
    public bool ActiveSelf { get; set; } = target.Owner.ActiveSelf;
    public Vector3 LocalPosition { get; set; } = target.LocalPosition;
    public Quaternion LocalRotation { get; set; } = target.LocalRotation;
    public Vector3 LocalScale { get; set; } = target.LocalScale;

    public void Resume()
    {
        // Parent first, without keeping the world pose: the local values written next are relative
        // to it.
        Target.SetParent(Parent, keepWorld: false);
        (Target.LocalPosition, Target.LocalRotation, Target.LocalScale) = (LocalPosition, LocalRotation, LocalScale);
        Target.Owner.SetActiveCheck(ActiveSelf);
    }
}
