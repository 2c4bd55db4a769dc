namespace Mewkin2;

/// <summary>Keeps an effect of the interface over something on the field.</summary>
public sealed class WorldSpaceUIEffect : Component
{
    Transform? target;
    Vector2 screenOffset;
    bool destroyWithOnDisable;

    public void SetUp(Transform target, Vector2 screenOffset, bool destroyWithOnDisable)
    {
        (this.target, this.screenOffset, this.destroyWithOnDisable) = (target, screenOffset, destroyWithOnDisable);
        Follow();
    }

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        if (!target.IsAlive() || !CameraManager.IsValid)
            return;
        var place = CameraManager.I.Main.WorldToScreenPoint(target.Position);
        Transform.Position = new Vector3(place.X + screenOffset.X, place.Y + screenOffset.Y, 0);
    }

    protected override void OnDisable()
    {
        if (destroyWithOnDisable)
            Destroy();
    }
}
