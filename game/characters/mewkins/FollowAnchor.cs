namespace Mewkin2;

/// <summary>
/// Holds a Mewkin to something that moves. It goes with the Mewkin that it was made for; what belongs to the house stays.
/// </summary>
sealed class FollowAnchor : Component
{
    /// <summary>Those that hold nobody at the moment.</summary>
    static readonly Stack<Transform> resting = new(8);

    static FollowAnchor() => World.Ended += resting.Clear;

    public static Transform Drop(string name, Transform at, Transform? parent)
    {
        var anchor = BringBack() ?? new SceneObject(name).Add<FollowAnchor>().Transform;
        anchor.Owner.Name = name;
        (anchor.Position, anchor.Rotation) = (at.Position, at.Rotation);
        anchor.SetParent(parent);
        return anchor;
    }

    static Transform? BringBack()
    {
        if (!resting.TryPop(out var anchor))
            return null;
        anchor.Owner.BringBack();
        anchor.Owner.SetActive(true);
        return anchor;
    }

    public static void Follow(MewkinBase self, Transform? target, bool isRotationFixed)
    {
        var follow = self.Owner.GetOrAdd<TransformFollow>();
        Weigh(follow.Target);
        (follow.Target, follow.FixRotation) = (target, isRotationFixed);
    }

    public static void LetGo(MewkinBase self)
    {
        if (self.Get<TransformFollow>() is not { } follow)
            return;
        Weigh(follow.Target);
        follow.DestroyNow();
    }

    static void Weigh(Transform? target)
    {
        if (!target.IsAlive() || target.Get<FollowAnchor>() is null)
            return;
        target.SetParent(null);
        target.Owner.PutAside();
        resting.Push(target);
    }
}
