using Engine.Physics;
using Engine.Rendering;

namespace Mewkin2;

/// <summary>
/// Lies at a place for a worker while the player chooses who comes there. It grows
/// while a Mewkin is in the air, and lights up below it.
/// </summary>
public sealed class AssignTargetSlotObject : Component
{
    public enum SlotSpriteType
    {
        Default = 0,
        DragCollision = 1,
    }

    const int Closed = -1;

    /// <summary>What counts as over the place.</summary>
    public Collider slotCollider = null!;

    public SpriteRenderer slotSprite = null!;
    public Sprite defaultSlotSprite = null!, dragCollisionSlotSprite = null!;
    public float dragScale = 1.5f, dragScaleTime = 0.4f;

    Vector3 defaultScale;
    Tween? scaleTween;

    [field: NotSaved] public int SlotId { get; private set; } = Closed;

    public bool IsOpened => SlotId != Closed;
    public Bounds Bounds => slotCollider.Bounds;
    public Vector3 SlotSpritePosition => slotSprite.Transform.Position;

    protected override void OnCreate() => defaultScale = Transform.LocalScale;

    public void Open(int slotId, Vector3 position, Quaternion rotation)
    {
        SlotId = slotId;
        (Transform.Position, Transform.Rotation, Transform.LocalScale) = (position, rotation, defaultScale);
        ChangeSlotSprite(SlotSpriteType.Default);
        slotCollider.Enabled = true;
    }

    public void Close()
    {
        scaleTween?.Kill();
        SlotId = Closed;
        Transform.LocalScale = default;
        slotCollider.Enabled = false;
    }

    public void ChangeSlotSprite(SlotSpriteType type)
        => slotSprite.Sprite = type == SlotSpriteType.DragCollision ? dragCollisionSlotSprite : defaultSlotSprite;

    public void StartSlotScaleAnimation() => Spread(dragScale);
    public void EndSlotScaleAnimation() => Spread(defaultScale.X);

    /// <summary>Over the floor alone: it gets no thicker.</summary>
    void Spread(float to)
    {
        scaleTween?.Kill();
        scaleTween = Tweens.FromTo(
            Transform.LocalScale.X, to, dragScaleTime,
            size => Transform.LocalScale = new Vector3(size, Transform.LocalScale.Y, size))
            .Ease(Ease.OutQuint).EndWith(this);
    }
}
