namespace Authoring.Clay;

/// <summary>The forms that clay begins with. Meant for `using static`.</summary>
public static class Forms
{
    public static Shape Ball(Vector3 center, float radius) => new Egg(center, new Vector3(radius));
    public static Shape Ball(float x, float y, float z, float radius) => Ball(new Vector3(x, y, z), radius);

    /// <summary>An ellipsoid with its three radii.</summary>
    public static Shape Egg(Vector3 center, Vector3 radii) => new Egg(center, radii);
    public static Shape Egg(float x, float y, float z, float rx, float ry, float rz) => new Egg(new(x, y, z), new(rx, ry, rz));

    /// <summary>A limb with round ends, thicker at one of them if wanted.</summary>
    public static Shape Limb(Vector3 from, Vector3 to, float fromRadius, float toRadius) => new Limb(from, to, fromRadius, toRadius);
    public static Shape Limb(Vector3 from, Vector3 to, float radius) => new Limb(from, to, radius, radius);

    /// <summary>A box with rounded edges; <paramref name="size"/> is the whole of it, rounding included.</summary>
    public static Shape Block(Vector3 center, Vector3 size, float round = 0.03f)
        => new Block(center, size, MathF.Min(round, MathF.Min(size.X, MathF.Min(size.Y, size.Z)) / 2f));

    public static Shape Block(float x, float y, float z, float width, float height, float depth, float round = 0.03f)
        => Block(new Vector3(x, y, z), new Vector3(width, height, depth), round);

    /// <summary>
    /// An upright drum or, with a smaller top, a bucket, tub or cone; <paramref name="foot"/> is the middle of its bottom.
    /// </summary>
    public static Shape Drum(Vector3 foot, float height, float bottom, float top, float round = 0.02f)
        => new Drum(foot, height, bottom, top, round);
    public static Shape Drum(float x, float y, float z, float height, float radius, float round = 0.02f)
        => new Drum(new(x, y, z), height, radius, radius, round);

    /// <summary>A flat lying ring.</summary>
    public static Shape Ring(Vector3 center, float radius, float thickness) => new Ring(center, radius, thickness);

    /// <summary>
    /// An outline in x and y (anticlockwise or clockwise), as thick as <paramref
    /// name="depth"/> along z around <paramref name="z"/>.
    /// </summary>
    public static Shape Slab(float z, float depth, float round, params Vector2[] outline)
        => new Slab(new Outline(outline), z, depth, round);

    /// <summary>Everything behind a plane: the side that <paramref name="normal"/> points away from.</summary>
    public static Shape Beyond(Vector3 point, Vector3 normal) => new HalfSpace(point, Vector3.Normalize(normal));

    /// <summary>Endless parallel bands, to paint with: each so wide, repeated at this distance along a direction.</summary>
    public static Shape Bands(Vector3 along, float distance, float width, float shift = 0f)
        => new Bands(Vector3.Normalize(along), distance, width, shift);

    /// <summary>Several shapes merged one after the other.</summary>
    public static Shape Merge(float width, params ReadOnlySpan<Shape> shapes)
    {
        var all = shapes[0];
        foreach (var shape in shapes[1..])
            all = all.Join(shape, width);
        return all;
    }
}

/// <summary>A form in plain white until it is dyed.</summary>
abstract record Form : Shape
{
    public override Color ColorAt(Vector3 point) => Color.White;
}

sealed record Egg(Vector3 Center, Vector3 Radii) : Form
{
    public override float Distance(Vector3 point)
    {
        var p = point - Center;
        if (Radii.X == Radii.Y && Radii.Y == Radii.Z)
            return p.Length() - Radii.X;
        var k0 = (p / Radii).Length();
        var k1 = (p / (Radii * Radii)).Length();
        return k1 < 1e-6f ? -MathF.Min(Radii.X, MathF.Min(Radii.Y, Radii.Z)) : k0 * (k0 - 1f) / k1;
    }

    public override Bounds Extent() => new(Center - Radii, Center + Radii);
    public override float Girth() => 2f * MathF.Min(Radii.X, MathF.Min(Radii.Y, Radii.Z));
}

sealed record Limb(Vector3 From, Vector3 To, float FromRadius, float ToRadius) : Form
{
    public override float Distance(Vector3 point)
    {
        var along = To - From;
        var length2 = along.LengthSquared();
        var shrink = FromRadius - ToRadius;
        if (length2 <= shrink * shrink)
            return MathF.Min(Vector3.Distance(point, From) - FromRadius, Vector3.Distance(point, To) - ToRadius);
        var length = MathF.Sqrt(length2);
        var p = point - From;
        var y = Vector3.Dot(p, along) / length;
        var x = MathF.Sqrt(MathF.Max(p.LengthSquared() - y * y, 0f));
        var sin = shrink / length;
        var cos = MathF.Sqrt(1f - sin * sin);
        var side = y * cos - x * sin;
        if (side < 0f)
            return p.Length() - FromRadius;
        return side > length * cos ? Vector3.Distance(point, To) - ToRadius : x * cos + y * sin - FromRadius;
    }

    public override Bounds Extent() => new Bounds(From - new Vector3(FromRadius), From + new Vector3(FromRadius))
        .With(new Bounds(To - new Vector3(ToRadius), To + new Vector3(ToRadius)));

    public override float Girth() => 2f * MathF.Min(FromRadius, ToRadius);
}

sealed record Block(Vector3 Center, Vector3 Size, float Round) : Form
{
    public override float Distance(Vector3 point)
    {
        var q = Vector3.Abs(point - Center) - Size / 2f + new Vector3(Round);
        return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0f) - Round;
    }

    public override Bounds Extent() => Bounds.Around(Center, Size);
    public override float Girth() => MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z));
}

sealed record Drum(Vector3 Foot, float Height, float Bottom, float Top, float Round) : Form
{
    public override float Distance(Vector3 point)
    {
        // The profile is a quarter cut: radius against height, shrunk by the rounding and grown again.
        var p = point - Foot;
        var q = new Vector2(MathF.Sqrt(p.X * p.X + p.Z * p.Z), p.Y - Height / 2f);
        var (r1, r2, h) = (MathF.Max(Bottom - Round, 0f), MathF.Max(Top - Round, 0f), Height / 2f - Round);
        var caps = new Vector2(q.X - MathF.Min(q.X, q.Y < 0f ? r1 : r2), MathF.Abs(q.Y) - h);
        var slant = new Vector2(r2 - r1, 2f * h);
        var toTop = new Vector2(r2, h) - q;

        // Of a disc that is all rim, only a point is left of the side.
        var along = slant == Vector2.Zero ? 0f : Math.Clamp(Vector2.Dot(toTop, slant) / slant.LengthSquared(), 0f, 1f);
        var side = -toTop + slant * along;
        var sign = side.X < 0f && caps.Y < 0f ? -1f : 1f;
        return sign * MathF.Sqrt(MathF.Min(caps.LengthSquared(), side.LengthSquared())) - Round;
    }

    public override Bounds Extent()
    {
        var radius = MathF.Max(Bottom, Top);
        return new Bounds(Foot - new Vector3(radius, 0, radius), Foot + new Vector3(radius, Height, radius));
    }

    public override float Girth() => MathF.Min(Height, 2f * MathF.Max(Bottom, Top));
}

sealed record Ring(Vector3 Center, float Radius, float Thickness) : Form
{
    public override float Distance(Vector3 point)
    {
        var p = point - Center;
        return new Vector2(MathF.Sqrt(p.X * p.X + p.Z * p.Z) - Radius, p.Y).Length() - Thickness;
    }

    public override Bounds Extent()
    {
        var reach = new Vector3(Radius + Thickness, Thickness, Radius + Thickness);
        return new Bounds(Center - reach, Center + reach);
    }

    public override float Girth() => 2f * Thickness;
}

sealed record HalfSpace(Vector3 Point, Vector3 Out) : Form
{
    public override float Distance(Vector3 point) => Vector3.Dot(point - Point, Out);
    public override Bounds Extent() => new(new Vector3(-1000f), new Vector3(1000f));
    public override float Girth() => 1000f;
}

sealed record Bands(Vector3 Along, float Period, float Width, float Shift) : Form
{
    public override float Distance(Vector3 point)
    {
        var at = (Vector3.Dot(point, Along) - Shift) / Period;
        return MathF.Abs(at - MathF.Round(at)) * Period - Width / 2f;
    }

    public override Bounds Extent() => new(new Vector3(-1000f), new Vector3(1000f));
    public override float Girth() => 1000f;
}

/// <summary>The corners of a polygon, told one by one in its text.</summary>
sealed class Outline(Vector2[] corners)
{
    public readonly Vector2[] Corners = corners;

    public override string ToString() => string.Join(' ', Corners);

    public float Distance(Vector2 p)
    {
        var nearest = float.MaxValue;
        var inside = false;
        for (int i = 0, j = Corners.Length - 1; i < Corners.Length; j = i++)
        {
            var edge = Corners[j] - Corners[i];
            var w = p - Corners[i];
            nearest = MathF.Min(nearest, (w - edge * Math.Clamp(Vector2.Dot(w, edge) / edge.LengthSquared(), 0f, 1f)).LengthSquared());
            if (Corners[i].Y > p.Y != Corners[j].Y > p.Y
                && p.X < (Corners[j].X - Corners[i].X) * (p.Y - Corners[i].Y) / (Corners[j].Y - Corners[i].Y) + Corners[i].X)
                inside = !inside;
        }
        return MathF.Sqrt(nearest) * (inside ? -1f : 1f);
    }
}

sealed record Slab(Outline Outline, float Z, float Depth, float Round) : Form
{
    public override float Distance(Vector3 point)
    {
        // Corners stay where the outline has them up to the rounding, so slabs meet where their outlines meet.
        var w = new Vector2(Outline.Distance(new Vector2(point.X, point.Y)) + Round, MathF.Abs(point.Z - Z) - Depth / 2f + Round);
        return MathF.Min(MathF.Max(w.X, w.Y), 0f) + Vector2.Max(w, Vector2.Zero).Length() - Round;
    }

    public override Bounds Extent()
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in Outline.Corners)
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        return new Bounds(new Vector3(min, Z - Depth / 2f), new Vector3(max, Z + Depth / 2f));
    }

    public override float Girth() => Depth;
}
