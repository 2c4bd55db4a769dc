using Engine.Physics;

namespace Mewkin2;

// The box that others and fingers meet.
public abstract partial class CharaBase
{
    const int BodyLayers = 1 << LayerDefine.Default | 1 << LayerDefine.Indoor;

    const bool DefaultColliderIsTrigger = true;

    static readonly Vector3 DefaultColliderSize = new(0.92f, 0.64f, 0.5f);
    static readonly Vector3 DefaultColliderCenter = new(-0.15f, 0f, -0.02f);

    public Collider? CachedCollider { get; set; }
    public BoxCollider? CachedBoxCollider { get; set; }

    /// <summary>The box as it is around an unturned spine at the world's middle.</summary>
    public Bounds Bounds { get; set; }

    /// <summary>Off, nobody can tap it or bump into it.</summary>
    public bool CachedColliderEnabled
    {
        get => CachedCollider is { Enabled: true };
        set
        {
            if (CanChangeColliderEnabled && CachedCollider.IsAlive())
                CachedCollider.Enabled = value;
        }
    }

    protected virtual bool CanChangeColliderEnabled => true;

    void FindCollider()
    {
        CachedCollider = ModelTransform.Owner.Find<Collider>();
        if (CachedCollider is not null)
            return;
        var box = Model.SpineJoint.Owner.Add<BoxCollider>();
        (box.IsTrigger, box.Size, box.Center) = (DefaultColliderIsTrigger, DefaultColliderSize, DefaultColliderCenter);
        CachedCollider = box;
    }

    void SetUpCollider()
    {
        if (CachedCollider is not { } collider || collider.Owner.Get<CharaCollider>() is not null)
            return;
        CachedBoxCollider = collider as BoxCollider;
        collider.Owner.Add<CharaCollider>().Chara = this;
        var spine = Model.SpineJoint;
        var (position, rotation) = (spine.LocalPosition, spine.LocalRotation);
        (spine.Position, spine.Rotation) = (Vector3.Zero, Quaternion.Identity);
        Bounds = collider.Bounds;
        (spine.LocalPosition, spine.LocalRotation) = (position, rotation);
    }

    /// <summary>Who and what the body would touch on its way.</summary>
    /// <returns>The number of hits, nearest first.</returns>
    public int BoxCastAll(Vector3 direction, float distance, Span<Hit> hits)
        => Cast.Box(
            Bounds.Center + Model.SpineJoint.Position, Bounds.Extents, Model.SpineJoint.Rotation, direction, distance, hits,
            BodyLayers);

    public bool ContainsPoint(Vector3 point) => Bounds.Contains(point);
    public bool IntersectRay(Ray ray, float distance) => Bounds.IsMetBy(ray, distance);
}
