/*
 * Shapes a bathhouse wall in two states and tells where visitors may sit in the pool before it.
 * IsWhole decides everything: the seats, whether the frame has its roof and sign, and whether
 * Picture() or Ruins() fills the second part. Both states use the same two part names. The pool's
 * middle is the origin, and wall pieces take their z from Back, so they move with it, while the
 * seats and two of the fallen boards have places of their own.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Decorations;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Harbour;

/// <summary>Behind the pool of the second island stands a painted wall, as in every good bath. Its mountain has ears.</summary>
/// <param name="IsWhole">Or as the last storm has left it.</param>
public sealed record BathWall(bool IsWhole = true) : ClayModel, IPlaything
{
    /// <summary>From the middle of the pool to the wall.</summary>
    public const float Back = -3.5f;

    /// <summary>
    /// Half is half the width of the picture, Low and High are its lower and upper edge, and Board
    /// is the measure from which the planks take their breadth.
    /// </summary>
    const float Half = 1.95f, Low = 0.55f, High = 2.35f, Board = 0.65f;

    /// <summary>So deep one sits in the water.</summary>
    const float Depth = -0.42f;

    static readonly Color Post = Color.Hex("#8A5B42"),
        Tile = Color.Hex("#5D6E8C"),
        Sky = Color.Hex("#A9DDF0"),
        Mountain = Color.Hex("#6C8FC7"),
        Red = Color.Hex("#E2553A");

    /// <summary>
    /// The outer seats are turned by 25 degrees and the inner by 8, with opposite signs left and
    /// right. A ruined wall offers an empty list, not null.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots
        => IsWhole
            ?
            [
                new(-1.5f, Depth, 0.2f, Soak, 25),
                new(-0.55f, Depth, -0.9f, Soak, 8),
                new(0.6f, Depth, -0.8f, Soak, -8),
                new(1.5f, Depth, 0.3f, Soak, -25),
            ]
            : [];

    public override IEnumerable<Part> Parts()
    {
        yield return new("frame", [.. Frame()]) { Triangles = 1500 };
        yield return new("picture", [.. IsWhole ? Picture() : Ruins()]) { Triangles = 3000 };
    }

    IEnumerable<Shape> Frame()
    {
        yield return Limb(new(-Half - 0.12f, -0.2f, Back), new(-Half - 0.12f, High + 0.25f, Back), 0.1f).In(Post);
        // The right post tells the state: whole, it stands straight up to y = 2.6; broken, its top
        // has slid to x = 2.45 and y = 2.05.
        yield return Limb(
            new(Half + 0.12f, -0.2f, Back), new(Half + (IsWhole ? 0.12f : 0.5f), High + (IsWhole ? 0.25f : -0.3f), Back),
            0.1f).In(Post);
        // Roof and sign come after this point, so the ruin has only its two posts.
        if (!IsWhole)
            yield break;
        // The corners go once around: the lower edge from left to right, then the upper edge back.
        yield return Slab(
            Back, 0.62f, 0.05f, new(-Half - 0.5f, High + 0.12f), new(0, High + 0.5f), new(Half + 0.5f, High + 0.12f),
            new(Half + 0.5f, High + 0.34f), new(0, High + 0.78f), new(-Half - 0.5f, High + 0.34f)).In(Tile);
        // Three wisps over a bowl: everybody can read that.
        yield return Slab(Back + 0.36f, 0.07f, 0.03f, Outlines.Disc(0.36f)).Moved(0, High + 0.42f, 0).In(Palette.Cream);
        yield return Egg(0, High + 0.27f, Back + 0.42f, 0.2f, 0.06f, 0.03f).In(Red);
        foreach (var x in (float[])[-0.12f, 0, 0.12f])
            yield return Limb(new(x, High + 0.38f, Back + 0.42f), new(x + 0.03f, High + 0.6f, Back + 0.42f), 0.026f).In(Red);
    }

    /// <summary>Cut from boards, one in front of the other.</summary>
    static IEnumerable<Shape> Picture()
    {
        // The sky board ends at Back + 0.06. Every further layer has its own small step forward
        // from there, or the flat faces would fight for the same depth.
        const float front = Back + 0.08f;
        yield return Block(0, (Low + High) / 2, Back, 2 * Half, High - Low, 0.12f, 0.03f).In(Sky);
        yield return Slab(
            front, 0.08f, 0.015f, new(-1.75f, Low + 0.1f), new(-0.6f, High - 0.5f), new(-0.48f, High - 0.14f),
            new(-0.2f, High - 0.38f), new(0.2f, High - 0.38f), new(0.48f, High - 0.14f), new(0.6f, High - 0.5f),
            new(1.75f, Low + 0.1f)).In(Mountain);
        // The six points from -0.6 to 0.6 repeat the ears and the crown of the mountain, and the
        // outer ones at 0.83 lie on its slopes. Whoever moves the peak must move both outlines.
        yield return Slab(
            front + 0.04f, 0.08f, 0.015f, new(-0.83f, High - 0.74f), new(-0.6f, High - 0.5f), new(-0.48f, High - 0.14f),
            new(-0.2f, High - 0.38f), new(0.2f, High - 0.38f), new(0.48f, High - 0.14f), new(0.6f, High - 0.5f),
            new(0.83f, High - 0.74f), new(0.42f, High - 0.66f), new(0.2f, High - 0.78f), new(0, High - 0.68f),
            new(-0.2f, High - 0.78f), new(-0.42f, High - 0.66f)).In(Color.White);
        yield return Block(0, Low + 0.14f, front + 0.05f, 2 * Half - 0.04f, 0.3f, 0.08f, 0.03f).In(Color.Hex("#3FA7C9"));
        // Six crests from x = -1.55 to 1.55, centred on the upper edge of the sea at Low + 0.29.
        for (var i = 0; i < 6; i++)
            yield return Egg((i - 2.5f) * 0.62f, Low + 0.29f, front + 0.07f, 0.25f, 0.045f, 0.04f).In(Color.White);
        yield return Egg(1.4f, High - 0.36f, front, 0.2f, 0.2f, 0.05f).In(Palette.Sun);
        foreach (var x in (float[])[-0.2f, 0.2f])
            yield return Egg(x, High - 0.96f, front + 0.05f, 0.05f, 0.07f, 0.03f).In(Palette.Ink);
        yield return Egg(0, High - 1.07f, front + 0.05f, 0.045f, 0.03f, 0.03f).In(Palette.Berry);
    }

    /// <summary>One board still hangs; the others have gone for a bath.</summary>
    static IEnumerable<Shape> Ruins()
    {
        // Only this plank keeps near its old height on the wall. The next two are turned by 90
        // degrees about x and lie flat, and the fourth leans.
        yield return Plank(3.6f, Sky).Placed(new(0.1f, Low + 0.35f, Back + 0.1f), new(0, 0, -9));
        yield return Plank(2.7f, Mountain).Placed(new(-0.9f, 0.12f, 0.3f), new(90, 28, 0));
        yield return Plank(2.2f, Sky).Placed(new(0.8f, 0.13f, -0.9f), new(90, -35, 0));
        yield return Plank(1.6f, Mountain).Placed(new(1.5f, 0.45f, Back + 0.65f), new(62, 12, 0));
        yield return Drum(new(-1.6f, 0.1f, Back + 0.9f), 0.3f, 0.2f, 0.24f, 0.03f).In(Palette.Wood);
    }

    /// <summary>
    /// Made around its own middle, so that Placed turns it in place, and painted before that, so
    /// that the dark lines turn with it.
    /// </summary>
    static Shape Plank(float length, Color paint)
        => Block(0, 0, 0, length, Board * 0.8f, 0.09f, 0.03f).In(paint).Paint(Bands(Vector3.UnitX, 0.9f, 0.05f), Post, 0.01f);
}
