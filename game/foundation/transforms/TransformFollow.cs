namespace Mewkin2;

/// <summary>Stays where another object is, and turned like it.</summary>
public class TransformFollow : Component
{
    public Transform? Target;

    /// <summary>Keeps its own position.</summary>
    public bool FixPosition;

    /// <summary>Keeps its own rotation.</summary>
    public bool FixRotation;

    protected override void OnLateUpdate()
    {
        if (!Target.IsAlive())
            return;
        if (!FixPosition)
            Transform.Position = Target.Position;
        if (!FixRotation)
            Transform.Rotation = Target.Rotation;
    }
}
