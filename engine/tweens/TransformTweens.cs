using System.Numerics;

namespace Engine;

/// <summary>Tweens of an object's placement. They end with the object.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform place, Vector3 to, float duration)
        => Tweens.To(() => place.Position, p => place.Position = p, to, duration).EndWith(place);

    public static Tween LocalMoveTo(this Transform place, Vector3 to, float duration)
        => Tweens.To(() => place.LocalPosition, p => place.LocalPosition = p, to, duration).EndWith(place);

    public static Tween ScaleTo(this Transform place, Vector3 to, float duration)
        => Tweens.To(() => place.LocalScale, s => place.LocalScale = s, to, duration).EndWith(place);

    public static Tween ScaleTo(this Transform place, float to, float duration) => place.ScaleTo(new Vector3(to), duration);

    /// <summary>The short way round.</summary>
    public static Tween TurnTo(this Transform place, Quaternion to, float duration)
        => Tweens.To(() => place.Rotation, r => place.Rotation = r, to, duration).EndWith(place);

    public static Tween LocalTurnTo(this Transform place, Quaternion to, float duration)
        => Tweens.To(() => place.LocalRotation, r => place.LocalRotation = r, to, duration).EndWith(place);

    /// <summary>Runs the local angles to the given ones, in full turns where they exceed 360 degrees.</summary>
    public static Tween SpinTo(this Transform place, Vector3 degrees, float duration)
        => Tweens.To(() => place.LocalEuler, e => place.LocalEuler = e, degrees, duration).EndWith(place);

    /// <summary>Leaps to a place in the world in arcs of the given height.</summary>
    public static Tween JumpTo(this Transform place, Vector3 to, float height, int jumps, float duration)
    {
        var from = Vector3.Zero;
        return Tweens.FromTo(0f, 1f, duration, share =>
        {
            var half = share * Math.Max(1, jumps) * 2f % 2f;
            var arc = Ease.OutQuad.At(half > 1f ? 2f - half : half);
            var rise = (to.Y - from.Y) * Ease.OutQuad.At(share);
            place.Position = new Vector3(
                Tweens.Blend(from.X, to.X, share), from.Y + rise + height * arc, Tweens.Blend(from.Z, to.Z, share));
        }).OnStart(() => from = place.Position).EndWith(place);
    }

    /// <summary>Follows a curve from where it stands through the points, at an even pace before the ease.</summary>
    /// <param name="facing">Whether it looks where it goes, turning about the vertical only.</param>
    public static Tween FollowPath(this Transform place, IReadOnlyList<Vector3> points, float duration, bool facing = false)
    {
        SplinePath? path = null;
        return Tweens.FromTo(0f, 1f, duration, share =>
        {
            path ??= new SplinePath([place.Position, .. points]);
            place.Position = path.PointAt(share);
            var way = path.DirectionAt(share) with { Y = 0f };
            if (facing && way != Vector3.Zero)
                place.Rotation = Angles.LookAlong(way);
        }).EndWith(place);
    }
}
