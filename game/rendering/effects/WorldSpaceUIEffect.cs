/*
 * Moves its own object every late update to the screen point of a target on the field, plus an
 * offset, at depth 0. SetUp has to come first, since without a target nothing moves.
 */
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
        // With the target gone or no camera manager, the object stays where it was last put.
        if (!target.IsAlive() || !CameraManager.IsValid)
            return;
        Transform.Position = new Vector3(CameraManager.I.Main.OnScreen(target.Position) + screenOffset, 0);
    }

    protected override void OnDisable()
    {
        if (destroyWithOnDisable)
            Destroy();
    }
}
