/*
 * Copies this object's position and rotation to the listener in each late update, and tells
 * whoever set it up when the object is destroyed.
 */
namespace Mewkin2;

/// <summary>Lets the listener go where this object goes.</summary>
[FrameOrder(0, Late = 500)]
public sealed class AudioListenerBinder : Component
{
    Transform? listenerTransform;
    Action? onReturn;

    public bool IsValid => listenerTransform.IsAlive();

    public void Initialize(Transform listenerTransform, Action onReturn)
        => (this.listenerTransform, this.onReturn) = (listenerTransform, onReturn);

    protected override void OnLateUpdate()
    {
        if (listenerTransform.IsAlive())
            (listenerTransform.Position, listenerTransform.Rotation) = (Transform.Position, Transform.Rotation);
    }

    protected override void OnDestroy()
    {
        // Cleared before the callback, so IsValid is already false when onReturn runs.
        listenerTransform = null;
        onReturn?.Invoke();
    }
}
