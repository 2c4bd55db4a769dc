/*
 * Measures the gap between two convex shapes with the GJK method: they overlap where their
 * difference, all points of the second minus all points of the first, holds zero. Between asks
 * both shapes for support points, adds each pair as a corner to a simplex, and lets Reduce keep
 * only the corners around the point nearest to zero. OnLine, OnTriangle and OnTetrahedron do that
 * work, the larger ones handing down to the smaller, and rewrite corners, shares and count in
 * place. The radii stay out of the search and are taken off at the end.
 */
using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// The space between two convex bodies: how far, which way, and where the second begins. Found by closing in on the
/// point nearest to zero of their difference.
/// </summary>
readonly record struct Gap(float Distance, Vector3 Direction, Vector3 Point)
{
    /// <summary>Nearer than this counts as touching.</summary>
    public const float Touching = 1e-4f;

    const int MostSteps = 32;

    /// <summary>Of a tetrahedron: three corners each, and the one across.</summary>
    static readonly int[] Faces = [0, 1, 2, 3, 0, 1, 3, 2, 0, 2, 3, 1, 1, 2, 3, 0];

    struct Corner
    {
        /// <summary>Of the difference of the bodies, and of the second body.</summary>
        public Vector3 Difference, OnSecond;
    }

    /// <summary>The corners found so far with their shares in the nearest point; at most four.</summary>
    ref struct Simplex
    {
        /// <summary>
        /// Only the first Count places of both spans hold anything; what lies beyond is left over
        /// from earlier steps.
        /// </summary>
        public Span<Corner> Corners;
        public Span<float> Shares;
        public int Count;

        public readonly Vector3 Nearest()
        {
            var sum = Vector3.Zero;
            for (var i = 0; i < Count; i++)
                sum += Corners[i].Difference * Shares[i];
            return sum;
        }

        public readonly Vector3 OnSecond()
        {
            var sum = Vector3.Zero;
            for (var i = 0; i < Count; i++)
                sum += Corners[i].OnSecond * Shares[i];
            return sum;
        }

        public void Keep(int a, float shareA) => (Corners[0], Shares[0], Count) = (Corners[a], shareA, 1);

        public void Keep(int a, float shareA, int b, float shareB)
        {
            var (first, second) = (Corners[a], Corners[b]);
            Corners[0] = first;
            Corners[1] = second;
            Shares[0] = shareA;
            Shares[1] = shareB;
            Count = 2;
        }

        public void Keep(int a, float shareA, int b, float shareB, int c, float shareC)
        {
            // All three are read before any is written, since the places overlap: for the face 0,
            // 3, 1, writing corner 3 to place 1 first would lose corner 1, which belongs in place
            // 2.
            var (first, second, third) = (Corners[a], Corners[b], Corners[c]);
            (Corners[0], Corners[1], Corners[2]) = (first, second, third);
            Shares[0] = shareA;
            Shares[1] = shareB;
            Shares[2] = shareC;
            Count = 3;
        }
    }

    /// <summary>Zero or less when they touch; then the direction means nothing.</summary>
    public static Gap Between(in ConvexShape first, in ConvexShape second)
    {
        // Four places are enough: Reduce leaves at most three corners or ends the search.
        var simplex = new Simplex { Corners = stackalloc Corner[4], Shares = stackalloc float[4] };
        var radii = first.Radius + second.Radius;
        var nearest = second.Center - first.Center;
        // The centres only give a first direction to search in, and it must not be zero.
        if (nearest.LengthSquared() < 1e-12f)
            nearest = Vector3.UnitX;
        for (var step = 0; step < MostSteps; step++)
        {
            var onSecond = second.Support(-nearest);
            var corner = new Corner { Difference = onSecond - first.Support(nearest), OnSecond = onSecond };
            var squared = nearest.LengthSquared();
            // Ends when the new corner comes no nearer to zero: with nearest 2 long, squared is 4,
            // and a dot product of 3.99996 is enough. A known corner would only bring the same
            // simplex again. The first step skips both tests, as nearest is not yet a point of the
            // simplex.
            if (simplex.Count > 0 && (squared - Vector3.Dot(nearest, corner.Difference) <= squared * 1e-5f || Knows(simplex, corner)))
                break;
            simplex.Corners[simplex.Count] = corner;
            simplex.Shares[simplex.Count++] = 1f;
            // Zero lies within the four corners. The depth is not worked out: the distance is just
            // minus the radii, the direction stays zero, which Sweep.Meet checks for, and the
            // point is merely one corner on the second body.
            if (!Reduce(ref simplex))
                return new Gap(-radii, default, simplex.Corners[0].OnSecond);
            nearest = simplex.Nearest();
            // Zero lies on the simplex itself but for rounding, and so short a vector gives no
            // usable direction.
            if (nearest.LengthSquared() < 1e-10f)
                return new Gap(-radii, default, simplex.OnSecond());
        }
        // When the steps run out, the last point found serves. With nearest 3 long and radii of
        // 0.5 and 1, the gap is 1.5, and the point moves by the second radius towards the first
        // body.
        var length = nearest.Length();
        var direction = nearest / length;
        return new Gap(length - radii, direction, simplex.OnSecond() - direction * second.Radius);
    }

    static bool Knows(in Simplex simplex, in Corner corner)
    {
        for (var i = 0; i < simplex.Count; i++)
            if (simplex.Corners[i].Difference == corner.Difference)
                return true;
        return false;
    }

    /// <summary>Keeps the corners around the point nearest to zero. False when zero lies inside.</summary>
    static bool Reduce(ref Simplex s)
    {
        switch (s.Count)
        {
            case 2:
                OnLine(ref s, 0, 1);
                return true;
            case 3:
                OnTriangle(ref s, 0, 1, 2);
                return true;
            case 4:
                return OnTetrahedron(ref s);
            default:
                return true;
        }
    }

    static void OnLine(ref Simplex s, int a, int b)
    {
        var (from, way) = (s.Corners[a].Difference, s.Corners[b].Difference - s.Corners[a].Difference);
        var length = way.LengthSquared();
        // How far along from a to b zero projects. From (-1, 1, 0) to (3, 1, 0) it is 4 / 16, so
        // the shares are 0.75 and 0.25 and the nearest point is (0, 1, 0). Two equal corners have
        // length 0 and keep a.
        var share = length > 0f ? -Vector3.Dot(from, way) / length : 0f;
        if (share <= 0f)
            s.Keep(a, 1f);
        else if (share >= 1f)
            s.Keep(b, 1f);
        else
            s.Keep(a, 1f - share, b, share);
    }

    static void OnTriangle(ref Simplex s, int ia, int ib, int ic)
    {
        var (a, b, c) = (s.Corners[ia].Difference, s.Corners[ib].Difference, s.Corners[ic].Difference);
        var (ab, ac) = (b - a, c - a);
        // How far zero lies along ab and ac, seen from a, then from b, then from c; the signs tell
        // which corner or edge it is beyond.
        var (d1, d2) = (-Vector3.Dot(ab, a), -Vector3.Dot(ac, a));
        var (d3, d4) = (-Vector3.Dot(ab, b), -Vector3.Dot(ac, b));
        var (d5, d6) = (-Vector3.Dot(ab, c), -Vector3.Dot(ac, c));
        // In proportion to the shares of a, b and c. For (-1, -1, 1), (3, -1, 1) and (-1, 3, 1)
        // they are 128, 64 and 64, which makes 0.5, 0.25 and 0.25 and the nearest point (0, 0, 1).
        // A negative one puts zero beyond the edge across from that corner.
        var (va, vb, vc) = (d3 * d6 - d5 * d4, d5 * d2 - d1 * d6, d1 * d4 - d3 * d2);
        if (d1 <= 0f && d2 <= 0f)
            s.Keep(ia, 1f);
        else if (d3 >= 0f && d4 <= d3)
            s.Keep(ib, 1f);
        else if (d6 >= 0f && d5 <= d6)
            s.Keep(ic, 1f);
        else if (vc <= 0f && d1 >= 0f && d3 <= 0f)
            OnLine(ref s, ia, ib);
        else if (vb <= 0f && d2 >= 0f && d6 <= 0f)
            OnLine(ref s, ia, ic);
        else if (va <= 0f && d4 - d3 >= 0f && d5 - d6 >= 0f)
            OnLine(ref s, ib, ic);
        else
        {
            var sum = va + vb + vc;
            s.Keep(ia, va / sum, ib, vb / sum, ic, vc / sum);
        }
    }

    static bool OnTetrahedron(ref Simplex s)
    {
        // OnTriangle moves the corners about in s, so each face has to start from this copy.
        Span<Corner> corners = [s.Corners[0], s.Corners[1], s.Corners[2], s.Corners[3]];
        Span<Corner> bestCorners = stackalloc Corner[3];
        Span<float> bestShares = stackalloc float[3];
        var (best, bestCount) = (float.MaxValue, 0);
        var ab = corners[1].Difference - corners[0].Difference;
        var ac = corners[2].Difference - corners[0].Difference;
        var ad = corners[3].Difference - corners[0].Difference;
        // Four corners of one side have no inside; rounding would find one.
        var isFlat = Math.Abs(Vector3.Dot(Vector3.Cross(ab, ac), ad)) <= 1e-4f * ab.Length() * ac.Length() * ad.Length();
        for (var f = 0; f < Faces.Length; f += 4)
        {
            var a = corners[Faces[f]].Difference;
            var b = corners[Faces[f + 1]].Difference;
            var c = corners[Faces[f + 2]].Difference;
            var d = corners[Faces[f + 3]].Difference;
            var normal = Vector3.Cross(b - a, c - a);
            // Zero lies on the side of the fourth corner: this face is not the nearest.
            if (!isFlat && -Vector3.Dot(a, normal) * Vector3.Dot(d - a, normal) > 0f)
                continue;
            corners.CopyTo(s.Corners);
            OnTriangle(ref s, Faces[f], Faces[f + 1], Faces[f + 2]);
            var distance = s.Nearest().LengthSquared();
            if (distance >= best)
                continue;
            (best, bestCount) = (distance, s.Count);
            s.Corners[..s.Count].CopyTo(bestCorners);
            s.Shares[..s.Count].CopyTo(bestShares);
        }
        // Each face was passed over because zero lies on its inner side, so zero is inside. A flat
        // tetrahedron passes over none for that reason.
        if (bestCount == 0)
            return false;
        bestCorners[..bestCount].CopyTo(s.Corners);
        bestShares[..bestCount].CopyTo(s.Shares);
        s.Count = bestCount;
        return true;
    }
}
