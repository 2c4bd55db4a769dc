using System.Numerics;

namespace Engine;

/// <summary>Where an object is, and which objects hang below it. World values are computed when asked for.</summary>
public class Transform : Component
{
    readonly List<Transform> children = [];
    [Saved] Vector3 localPosition;
    [Saved] Quaternion localRotation = Quaternion.Identity;
    [Saved] Vector3 localScale = Vector3.One;
    Matrix4x4 localToWorld = Matrix4x4.Identity;
    bool stale = true;

    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => children;

    /// <summary>The same, for loops that run in every frame: going through it allocates nothing.</summary>
    internal List<Transform> ChildList => children;

    public int ChildCount => children.Count;
    public Transform Child(int index) => children[index];

    /// <summary>For where things come and go all day long.</summary>
    public void MakeRoomForChildren(int count) => children.EnsureCapacity(count);

    /// <summary>Grows whenever the world placement may have changed since it was last read.</summary>
    public uint Version { get; private set; } = 1;

    /// <summary>Grows when children come, go or change their order.</summary>
    public uint ChildrenVersion { get; private set; } = 1;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            localRotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            Moved();
        }
    }

    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(localRotation);
        set => LocalRotation = Angles.FromEuler(value);
    }

    public ref readonly Matrix4x4 LocalToWorld
    {
        get
        {
            if (stale)
                Compute();
            return ref localToWorld;
        }
    }

    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? localRotation : Quaternion.Normalize(Parent.Rotation * localRotation);
        set => LocalRotation = Parent is null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Euler
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.FromEuler(value);
    }

    /// <summary>The size in the world along the own axes; exact as long as no parent is scaled unevenly and turned.</summary>
    public Vector3 LossyScale => Parent is null ? localScale : Parent.LossyScale * localScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);
    public Vector3 InverseTransformPoint(Vector3 world) => Vector3.Transform(world, WorldToLocal);
    public void LookAt(Vector3 point) => Rotation = Angles.LookAlong(point - Position);

    /// <summary>The place among the parent's children, which is also the order of drawing in the interface.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            var from = siblings.IndexOf(this);
            var to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from == to)
                return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            if (Parent is not null)
                Parent.ChildrenVersion++;
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    List<Transform> Siblings => Parent?.children ?? World.Current.RootList;

    public bool IsChildOf(Transform other)
    {
        for (var t = this; t is not null; t = t.Parent)
            if (t == other)
                return true;
        return false;
    }

    /// <summary>What is destroyed stays so wherever it goes, and what comes below it is destroyed too.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent)
            return;
        if (parent is not null && parent.IsChildOf(this))
            throw new InvalidOperationException($"{Owner.Path} can't hang below itself");
        if (Owner.IsGone)
            World.Current.Bury(Owner);
        else if (parent is { IsGone: true })
        {
            Owner.Destroy();
            return;
        }
        var (position, rotation, scale) = (Position, Rotation, LossyScale);
        Remove();
        Place(parent);
        if (keepWorld)
        {
            (Position, Rotation) = (position, rotation);
            LocalScale = parent is null ? scale : Divide(scale, parent.LossyScale);
        }
        Moved();
        if (Owner.IsDraft)
            return;
        Owner.RefreshActive();
        Owner.TellParentChanged();
    }

    static Vector3 Divide(Vector3 a, Vector3 b) => new(b.X == 0 ? a.X : a.X / b.X, b.Y == 0 ? a.Y : a.Y / b.Y, b.Z == 0 ? a.Z : a.Z / b.Z);

    internal void Place(Transform? parent)
    {
        Parent = parent;
        Siblings.Add(this);
        if (parent is not null)
            parent.ChildrenVersion++;
        if (parent is { IsGone: true })
            Owner.MarkGone();
        OnPlaced();
    }

    /// <summary>Hangs below its parent now, with the local placement it had.</summary>
    private protected virtual void OnPlaced() { }

    internal void Remove()
    {
        Siblings.Remove(this);
        if (Parent is not null)
            Parent.ChildrenVersion++;
        Parent = null;
    }

    /// <summary>The placement changed; what hangs below moves along.</summary>
    protected void Moved()
    {
        if (stale)
            return;
        stale = true;
        Version++;
        foreach (var child in children)
            child.Moved();
    }

    /// <summary>The matrix from this object's space into its parent's.</summary>
    protected virtual Matrix4x4 LocalMatrix()
    {
        var m = Matrix4x4.CreateFromQuaternion(localRotation);
        m.M11 *= localScale.X; m.M12 *= localScale.X; m.M13 *= localScale.X;
        m.M21 *= localScale.Y; m.M22 *= localScale.Y; m.M23 *= localScale.Y;
        m.M31 *= localScale.Z; m.M32 *= localScale.Z; m.M33 *= localScale.Z;
        m.Translation = localPosition;
        return m;
    }

    void Compute()
    {
        localToWorld = Parent is null ? LocalMatrix() : LocalMatrix() * Parent.LocalToWorld;
        stale = false;
    }
}
