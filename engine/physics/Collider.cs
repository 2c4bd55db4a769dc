using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// A body that casts and overlaps find while it is active and enabled. It follows its object at once, and all its
/// shape's values may change at any time.
/// </summary>
public abstract class Collider : Component
{
    Bounds bounds;
    Transform? place;
    uint placeVersion;
    bool stale = true;

    /// <summary>Lets others pass.</summary>
    public bool IsTrigger;

    /// <summary>The box around it in the world, also while it is off.</summary>
    public Bounds Bounds
    {
        get
        {
            Follow();
            return bounds;
        }
    }

    /// <summary>A ray against this collider alone, whatever its layer.</summary>
    public bool Meets(Ray ray, float length, out Hit hit)
    {
        var contact = MeetRay(ray, length);
        hit = contact is { } c ? new Hit(this, c.Point, c.Normal, c.Distance) : default;
        return contact is not null;
    }

    /// <summary>Whether they share any room, whatever their layers.</summary>
    public bool Overlaps(Collider other) => Bounds.Overlaps(other.Bounds) && Touches(other);

    public bool Contains(Vector3 point) => Bounds.Contains(point) && Touches(ConvexShape.Sphere(point, 0f));

    internal int Slot = -1;

    internal abstract Contact? MeetRay(Ray ray, float length);
    internal abstract Contact? MeetSweep(in Sweep sweep);
    internal abstract bool Touches(in ConvexShape shape);
    internal abstract bool Touches(Collider other);

    /// <summary>Takes over the object's place and gives the box around the shape there.</summary>
    private protected abstract Bounds Place();

    private protected void Reshape<T>(ref T part, T value)
    {
        part = value;
        stale = true;
    }

    private protected void Follow()
    {
        if (!stale && placeVersion == place!.Version)
            return;
        bounds = Place();
        (stale, place, placeVersion) = (false, Transform, Transform.Version);
    }

    protected override void OnEnable() => World.Current.Colliders.Add(this);
    protected override void OnDisable() => World.Current.Colliders.Remove(this);
}

/// <summary>A collider of one convex body.</summary>
public abstract class ConvexCollider : Collider
{
    ConvexShape shape;

    private protected abstract ConvexShape ShapeInWorld();

    internal ref readonly ConvexShape Shape
    {
        get
        {
            Follow();
            return ref shape;
        }
    }

    private protected sealed override Bounds Place()
    {
        shape = ShapeInWorld();
        return shape.Bounds;
    }

    /// <summary>Rays that start inside find nothing.</summary>
    internal override Contact? MeetRay(Ray ray, float length)
        => new Sweep(ConvexShape.Sphere(ray.Origin, 0f), ray.Direction, length).Meet(Shape) is { Distance: > 0f } contact ? contact : null;

    internal sealed override Contact? MeetSweep(in Sweep sweep) => sweep.Meet(Shape);
    internal sealed override bool Touches(in ConvexShape other) => Gap.Between(other, Shape).Distance <= Gap.Touching;
    internal sealed override bool Touches(Collider other) => other.Touches(Shape);
}
