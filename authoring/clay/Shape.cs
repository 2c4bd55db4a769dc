namespace Authoring.Clay;

/// <summary>
/// A lump of clay: a distance field with colours.
/// <see cref="Forms"/> makes them; the methods here join, cut, paint and place them.
/// </summary>
public abstract record Shape
{
    /// <summary>How far the point lies from the surface; negative inside.</summary>
    public abstract float Distance(Vector3 point);

    public abstract Color ColorAt(Vector3 point);

    /// <summary>A box that holds the whole surface.</summary>
    public abstract Bounds Extent();

    /// <summary>How thick the shape is where it is thinnest; nets must not be coarser.</summary>
    public abstract float Girth();

    /// <summary>Merges two lumps; the seam is rounded over <paramref name="width"/>, their colours blend over a quarter of it.</summary>
    public Shape Join(Shape other, float width = 0.02f) => new Joined(this, other, width);

    /// <summary>Takes the other shape away, with an edge rounded over <paramref name="width"/>.</summary>
    public Shape Cut(Shape other, float width = 0.02f) => new CutAway(this, other, width);

    /// <summary>A round hole with an inside of its own colour: in that of the surface it would look like a dent.</summary>
    public Shape Holed(Vector3 middle, float radius, Color inside)
        => Cut(Forms.Ball(middle, radius), 0.03f).Paint(Forms.Ball(middle, radius + 0.03f), inside, 0.02f);

    /// <summary>Keeps only what also lies within the other shape.</summary>
    public Shape Within(Shape other, float width = 0.02f) => new Shared(this, other, width);

    /// <summary>The whole lump in one colour.</summary>
    public Shape In(Color color) => new Dyed(this, color);

    /// <summary>Paints the surface where it lies inside the other shape.</summary>
    public Shape Paint(Shape where, Color color, float blur = 0.01f) => new Painted(this, where, color, blur);

    /// <summary>The lump and its mirror image on the other side of x = 0.</summary>
    public Shape Twice() => new Mirrored(this);

    /// <summary>A coat of this thickness around the lump (or less of it, when negative).</summary>
    public Shape Grown(float thickness) => new Coat(this, thickness);

    public Shape Moved(float x, float y, float z) => Placed(new Vector3(x, y, z), Vector3.Zero);
    public Shape Moved(Vector3 by) => Placed(by, Vector3.Zero);

    /// <summary>Turned in place about the origin, in degrees.</summary>
    public Shape Turned(float x, float y, float z) => Placed(Vector3.Zero, new Vector3(x, y, z));

    /// <summary>Turned about the origin first, then moved.</summary>
    public Shape Placed(Vector3 position, Vector3 degrees, float scale = 1f) => new Set(this, position, degrees, scale);

    /// <summary>Laid onto another shape at the place nearest to a point, its own y axis standing on the surface.</summary>
    public Shape Onto(Shape surface, Vector3 near)
    {
        var place = surface.Snap(near, 20);
        var up = surface.Normal(place);
        var side = MathF.Abs(up.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY;
        var forward = Vector3.Normalize(side - up * Vector3.Dot(side, up));
        return Placed(place, Angles.ToEuler(Angles.LookAlong(forward, up)));
    }

    /// <summary>Which way the surface faces near the point.</summary>
    public Vector3 Normal(Vector3 point)
    {
        var slope = Slope(point);
        return slope.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(slope);
    }

    /// <summary>The nearest point on the surface, for points that already lie close to it.</summary>
    public Vector3 Snap(Vector3 point, int steps = 4)
    {
        for (var i = 0; i < steps; i++)
        {
            var distance = Distance(point);
            if (MathF.Abs(distance) < 1e-5f)
                break;
            var slope = Slope(point);
            point -= slope * (distance / MathF.Max(slope.LengthSquared(), 0.1f));
        }
        return point;
    }

    Vector3 Slope(Vector3 p)
    {
        const float e = 0.0008f;
        var a = new Vector3(e, -e, -e);
        var b = new Vector3(-e, -e, e);
        var c = new Vector3(-e, e, -e);
        var d = new Vector3(e, e, e);
        return (a * Distance(p + a) + b * Distance(p + b) + c * Distance(p + c) + d * Distance(p + d)) / (4 * e * e);
    }
}
