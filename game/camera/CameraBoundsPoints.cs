namespace Mewkin2;

public sealed partial class CameraControl
{
    /// <summary>
    /// A convex outline on the ground in two sizes, for the nearest view and for the farthest. Its corners go round so that
    /// the inside lies where the cross product of <see cref="PutInsideTheLine"/> is not negative.
    /// </summary>
    public struct CameraBoundsPoints
    {
        Vector3[]? near, far;

        public readonly int Length => near?.Length ?? 0;

        public readonly Vector3 GetPoint(int i, float rate)
            => i >= 0 && i < Length && i < far?.Length ? Vector3.Lerp(near![i], far[i], Math.Clamp(rate, 0, 1)) : Vector3.Zero;

        public void UpdateBounds(Vector3[]? nearPoints, Vector3[]? farPoints) => (near, far) = (nearPoints, farPoints);

        /// <summary>The nearest point inside, or a little beyond as far as the slack allows.</summary>
        public readonly Vector3 Clamp(Vector3 point, float rate, float slack)
        {
            var inside = point;
            for (var i = 0; i < Length; i++)
                inside = PutInsideTheLine(inside, GetPoint(i, rate), GetPoint((i + 1) % Length, rate));
            var beyond = point - inside;
            var length = beyond.Length();
            return length * length <= 0.00001f ? inside : inside + beyond * (Math.Min(slack, length) / length);
        }
    }

    public static Vector3 PutInsideTheLine(Vector3 p, Vector3 s, Vector3 e)
        => (p.X - s.X) * (e.Z - s.Z) - (p.Z - s.Z) * (e.X - s.X) < 0 ? p.GetNearestPointOnLine(s, e) : p;
}
