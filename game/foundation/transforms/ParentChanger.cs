namespace Mewkin2;

/// <summary>Moves its object under another parent as soon as it is created, then goes.</summary>
public sealed class ParentChanger : Component
{
    public Transform? target;
    public bool worldPositionStays = true;

    protected override void OnCreate()
    {
        Transform.SetParent(target, worldPositionStays);
        Destroy();
    }
}
