namespace Mewkin2;

// On its way it makes a small bow around whoever stands there or comes towards it. Its feet keep to the way itself.
public abstract partial class MewkinBase
{
    /// <summary>So far two pass from each other, and so far one looks ahead.</summary>
    const float Room = 0.5f, Sight = 1.1f;

    const float SidestepPace = 6f, TooSmallToSee = 0.002f;

    Vector3 aside;

    void GiveWay()
    {
        var goal = MoveControl is { IsMove: true, IsMovePause: false } && IsShow && !IsWorking
            && StatePlayDeco is not { CurrentSequence: StatePlayDeco.Sequence.Execution }
            ? FindWayAround()
            : Vector3.Zero;
        if (aside == goal)
            return;
        aside = Vector3.Lerp(goal, aside, MathF.Exp(-SidestepPace * Time.deltaTime));
        if (Vector3.DistanceSquared(aside, goal) < TooSmallToSee * TooSmallToSee)
            aside = goal;
        ModelTransform.LocalPosition = Vector3.Transform(aside, Quaternion.Inverse(CachedTransform.Rotation));
    }

    /// <summary>
    /// Around the one who is most in the way, but not around whom it walks up to. Two
    /// who come towards each other both keep to their right.
    /// </summary>
    Vector3 FindWayAround()
    {
        var (here, ahead) = (CachedTransform.Position, CachedTransform.Forward);
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        var step = 0f;
        var sight = MathF.Min(Sight, Vector3.Distance(here, MoveControl.Destination));
        foreach (var other in ServiceLocator<ICharaManager>.Instance.Mewkins)
        {
            var place = other.CachedTransform.Position;
            if (other == this || !Utility.InDistance(here, place, sight) || !other.IsShow || Vector3.Dot(place - here, ahead) < -Room)
                continue;
            // Whoever goes the same way is followed.
            if (other.MoveControl.IsMove && Vector3.Dot(other.CachedTransform.Forward, ahead) > 0.5f)
                continue;
            var side = Vector3.Dot(place - here, right);
            var needed = MathF.Max(Room - MathF.Abs(side), 0f) * (side > 0.05f ? -1f : 1f);
            if (MathF.Abs(needed) > MathF.Abs(step))
                step = needed;
        }
        return right * step;
    }
}
