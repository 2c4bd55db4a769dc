namespace Authoring.Clay;

/// <summary>The common part of shapes that change one other shape.</summary>
abstract record Changed(Shape Inner) : Shape
{
    public override float Distance(Vector3 point) => Inner.Distance(point);
    public override Color ColorAt(Vector3 point) => Inner.ColorAt(point);
    public override Bounds Extent() => Inner.Extent();
    public override float Girth() => Inner.Girth();
}

static class Soft
{
    /// <summary>The smaller of two distances, rounded off where they are about equal.</summary>
    public static float Min(float a, float b, float width)
    {
        var h = MathF.Max(width - MathF.Abs(a - b), 0f);
        return width <= 0f ? MathF.Min(a, b) : MathF.Min(a, b) - h * h / (4f * width);
    }

    public static float Max(float a, float b, float width) => -Min(-a, -b, width);

    public static float Step(float from, float to, float x)
    {
        var t = Math.Clamp((x - from) / (to - from), 0f, 1f);
        return t * t * (3f - 2f * t);
    }

    /// <summary>A smooth way from the second to the third of four points, which comes from the first and goes on to the last.</summary>
    public static Vector2 Bend(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t)
        => 0.5f * (2f * b + (c - a) * t + (2f * a - 5f * b + 4f * c - d) * t * t + (3f * b - a - 3f * c + d) * t * t * t);
}

sealed record Joined(Shape A, Shape B, float Width) : Shape
{
    public override float Distance(Vector3 point) => Soft.Min(A.Distance(point), B.Distance(point), Width);

    public override Color ColorAt(Vector3 point)
    {
        var half = MathF.Max(Width / 8f, 0.0005f);
        var b = Soft.Step(-half, half, A.Distance(point) - B.Distance(point));
        return b <= 0f ? A.ColorAt(point) : b >= 1f ? B.ColorAt(point) : Color.Lerp(A.ColorAt(point), B.ColorAt(point), b);
    }

    public override Bounds Extent() => A.Extent().With(B.Extent());
    public override float Girth() => MathF.Min(A.Girth(), B.Girth());
}

sealed record CutAway(Shape Inner, Shape Tool, float Width) : Changed(Inner)
{
    public override float Distance(Vector3 point) => Soft.Max(Inner.Distance(point), -Tool.Distance(point), Width);
}

sealed record Shared(Shape Inner, Shape Other, float Width) : Changed(Inner)
{
    public override float Distance(Vector3 point) => Soft.Max(Inner.Distance(point), Other.Distance(point), Width);

    public override Bounds Extent()
    {
        var (a, b) = (Inner.Extent(), Other.Extent());
        return new Bounds(Vector3.Max(a.Min, b.Min), Vector3.Min(a.Max, b.Max));
    }
}

sealed record Dyed(Shape Inner, Color Color) : Changed(Inner)
{
    public override Color ColorAt(Vector3 point) => Color;
}

sealed record Painted(Shape Inner, Shape Where, Color Color, float Blur) : Changed(Inner)
{
    public override Color ColorAt(Vector3 point)
    {
        var cover = Soft.Step(Blur / 2f, -Blur / 2f, Where.Distance(point)) * Color.A;
        return cover <= 0f ? Inner.ColorAt(point) : Color.Lerp(Inner.ColorAt(point), Color.WithAlpha(1f), cover);
    }
}

sealed record Mirrored(Shape Inner) : Changed(Inner)
{
    public override float Distance(Vector3 point) => Inner.Distance(Fold(point));
    public override Color ColorAt(Vector3 point) => Inner.ColorAt(Fold(point));

    public override Bounds Extent()
    {
        var (min, max) = Inner.Extent();
        return new Bounds(min with { X = -max.X }, max);
    }

    static Vector3 Fold(Vector3 p) => p with { X = MathF.Abs(p.X) };
}

sealed record Coat(Shape Inner, float Thickness) : Changed(Inner)
{
    public override float Distance(Vector3 point) => Inner.Distance(point) - Thickness;

    public override Bounds Extent()
    {
        var (min, max) = Inner.Extent();
        return new Bounds(min - new Vector3(Thickness), max + new Vector3(Thickness));
    }

    public override float Girth() => Inner.Girth() + 2f * Thickness;
}

sealed record Set(Shape Inner, Vector3 Position, Vector3 Degrees, float Scale) : Changed(Inner)
{
    readonly Quaternion back = Quaternion.Inverse(Angles.FromEuler(Degrees));

    public override float Distance(Vector3 point) => Inner.Distance(Back(point)) * Scale;
    public override Color ColorAt(Vector3 point) => Inner.ColorAt(Back(point));

    public override Bounds Extent() => Inner.Extent().Transformed(
        Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(Degrees)) * Matrix4x4.CreateTranslation(Position));

    public override float Girth() => Inner.Girth() * Scale;

    public Vector3 Forth(Vector3 point) => Vector3.Transform(point * Scale, Angles.FromEuler(Degrees)) + Position;

    Vector3 Back(Vector3 point) => Vector3.Transform(point - Position, back) / Scale;
}
