/*
 * Builds four elaborate costumes, each with one part for the body and one for the head, and sets
 * Triangles on every part. Most begin with a suit, add padding or plates, and then paint trim in
 * an order that matters, since later paint covers earlier paint. Flat ornaments such as the star
 * and the moon are outlines computed point by point and given a thickness by Slab. GrandOutfits
 * hands one of each, in default colours, to its base.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A helmet with room for ears, and air for one nap on the back.</summary>
public sealed record SpaceSuit(string Trim = "#FF9A4D") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var (white, trim) = (Color.Hex("#FFFDF6"), Color.Hex(Trim));
        // The egg is blended into the suit to puff up the belly; the pack and the chest panel are
        // placed by hand against this rounder form.
        var suit = Suit(0.1f).Join(Egg(0, 0.26f, 0, 0.19f, 0.16f, 0.185f), 0.04f);
        // The bands are 9 apart, far more than the height of the figure, so only a single stripe
        // can show. The visor is no form of its own but an egg-shaped patch of paint on the hood.
        return
        [
            OnBody(
                suit.In(white).Paint(Bands(Vector3.UnitY, 9f, 0.03f, 0.2f), trim, 0.006f),
                Ring(new(0, 0.45f, 0), 0.135f, 0.034f).In(trim),
                Block(0, 0.3f, -0.2f, 0.22f, 0.22f, 0.12f, 0.045f).In(Color.Hex("#C9D8E6")),
                Drum(new(0.06f, 0.36f, -0.22f), 0.09f, 0.025f, 0.025f, 0.01f).In(trim).Twice(),
                Block(0, 0.3f, 0.185f, 0.12f, 0.075f, 0.03f, 0.012f).In(Palette.Sky),
                Ball(0.03f, 0.3f, 0.205f, 0.014f).In(Palette.Berry),
                Ball(-0.03f, 0.3f, 0.205f, 0.014f).In(Palette.Sun)) with { Triangles = 1700 },
            OnHead(
                Hood(0.036f).In(white).Paint(Egg(0, 0.662f, 0.25f, 0.262f, 0.186f, 0.17f), Palette.Sky, 0.006f),
                Egg(0.3f, 0.69f, 0, 0.03f, 0.07f, 0.07f).In(trim).Twice(),
                Limb(new(0.3f, 0.74f, -0.02f), new(0.33f, 0.95f, -0.04f), 0.011f).In(Palette.Stone),
                Ball(0.332f, 0.97f, -0.042f, 0.03f).In(Palette.Berry)) with { Triangles = 1500 },
        ];
    }
}

/// <summary>Nobody sees it. It sees everybody, and their lunch.</summary>
public sealed record Ninja(string Cloth = "#5B6AA8", string Scarf = "#F2645A") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var (cloth, scarf) = (Color.Hex(Cloth), Color.Hex(Scarf));
        var jacket = Suit().In(cloth);
        // Each line starts at a shoulder and ends beyond the middle on the other side, from x =
        // 0.1 to -0.05 and from -0.1 to 0.05, so the two cross like a wrapped jacket.
        foreach (var side in (float[])[-1, 1])
            jacket = jacket.Paint(
                Limb(new(side * 0.1f, 0.46f, 0.12f), new(side * -0.05f, 0.26f, 0.2f), 0.013f),
                Color.Lerp(cloth, Color.White, 0.55f), 0.005f);
        return
        [
            OnBody(jacket, Ring(new(0, 0.235f, 0), 0.166f, 0.028f).In(scarf), Ring(new(0, 0.45f, 0), 0.128f, 0.036f).In(scarf),
                Merge(
                    0.01f, Limb(new(0.03f, 0.45f, -0.14f), new(0.16f, 0.4f, -0.3f), 0.026f, 0.036f),
                    Limb(new(-0.01f, 0.44f, -0.15f), new(0.04f, 0.33f, -0.31f), 0.024f, 0.034f)).In(scarf)) with { Triangles = 1600 },
            OnHead(Hood().In(cloth), Slab(0, 0.024f, 0.008f, Star(0.06f)).Placed(new(0, 0.862f, 0.205f), new(-34, 0, 0))
                .In(Palette.Sun)) with { Triangles = 1200 },
        ];
    }

    /// <summary>
    /// Even points lie at the full radius and odd ones at 0.4 of it, which makes a star with four
    /// tips. For 0.06 the first is (0, 0.06) and the second about (0.017, 0.017).
    /// </summary>
    static Vector2[] Star(float radius)
        => [.. Enumerable.Range(0, 8)
            .Select(i => (i % 2 == 0 ? radius : radius * 0.4f) * new Vector2(MathF.Sin(i * MathF.Tau / 8), MathF.Cos(i * MathF.Tau / 8)))];
}

/// <summary>Armour that has seen a hundred battles for the last dumpling.</summary>
public sealed record Samurai(string Lacquer = "#D9503F", string Cord = "#FFC93C") : Costume
{
    /// <summary>
    /// The moon on the helmet is one closed outline: the outer arc runs from step 0 to 8 and the
    /// inner one back from 8 to 0, because running both the same way would make the outline cross
    /// itself. The inner arc is smaller and raised by 0.03, so the moon is 0.085 thick at its
    /// lowest point, from y = -0.2 to -0.115, and narrower at the horns.
    /// </summary>
    public override IEnumerable<Part> Parts()
    {
        var (red, cord, iron) = (Color.Hex(Lacquer), Color.Hex(Cord), Color.Hex("#5F6E96"));
        // The six skirt plates stand at 30, 90 and so on up to 330 degrees, so a gap and not a
        // plate faces forwards. They are painted after being turned and moved, which lets one
        // height, 0.125, serve for the cord on them all. On the vest, the red at y = 0.44 comes
        // after the cord bands and hides those it meets. The helmet's red uses the reversed normal
        // of its cut, 0.025 higher, so its edge runs parallel to the rim.
        return
        [
            OnBody(
            [
                Suit().Within(Beyond(new(0, 0.42f, 0), Vector3.UnitY), 0.01f).In(iron), Vest(0.2f, 0.05f)
                    .In(red)
                    .Paint(Bands(Vector3.UnitY, 0.062f, 0.014f), cord, 0.005f)
                    .Paint(Beyond(new(0, 0.44f, 0), -Vector3.UnitY), red, 0.005f),
                .. Enumerable.Range(0, 6).Select(i => Block(0, 0, 0.185f, 0.13f, 0.12f, 0.03f, 0.014f)
                    .Turned(-14, 30 + i * 60, 0)
                    .Moved(0, 0.16f, 0)
                    .In(red)
                    .Paint(Beyond(new(0, 0.125f, 0), Vector3.UnitY), cord, 0.005f)),
                Block(0, 0, 0, 0.13f, 0.13f, 0.035f, 0.015f).Placed(new(0.2f, 0.39f, 0.02f), new(0, 76, 24)).In(red).Twice(),
            ]) with { Triangles = 1900 },
            OnHead(
            [
                Egg(0, 0.72f, -0.005f, 0.3f, 0.232f, 0.25f)
                    .Within(Beyond(new(0, 0.845f, 0.08f), new(0, -1f, 0.3f)), 0.012f)
                    .In(iron)
                    .Paint(Beyond(new(0, 0.87f, 0.08f), new(0, 1f, -0.3f)), red, 0.006f),
                Slab(0, 0.026f, 0.01f, [
                    .. Enumerable.Range(0, 9).Select(static i => Horn(i, 0.2f)),
                    .. Enumerable.Range(0, 9).Select(static i => Horn(8 - i, 0.145f) + new Vector2(0, 0.03f)),
                ])
                    .Placed(new(0, 1.06f, 0.185f), new(-8, 0, 0)).In(cord),
                Ball(0, 0.885f, 0.2f, 0.036f).In(cord),
            ]) with { Triangles = 1200 },
        ];
    }

    /// <summary>Along a moon that lies on its back.</summary>
    static Vector2 Horn(int step, float radius) => radius * new Vector2(MathF.Sin((step - 4) * 0.34f), -MathF.Cos((step - 4) * 0.34f));
}

/// <summary>Three colours, two bobbles, and a ruff that tickles.</summary>
public sealed record Clown(string Left = "#FF8FAB", string Right = "#6CC3D5") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var (left, right) = (Color.Hex(Left), Color.Hex(Right));
        // The whole suit gets the left colour first; the plane through x = 0 then repaints one
        // half with the right one.
        var suit = Suit(0.09f).Join(Egg(0, 0.25f, 0, 0.195f, 0.16f, 0.19f), 0.04f).In(left)
            .Paint(Beyond(Vector3.Zero, Vector3.UnitX), right, 0.006f);
        // Five dots are listed on one side and doubled by Twice. They have to follow the
        // two-coloured paint, which would otherwise cover those on the repainted half.
        foreach (var (x, y, z) in ((float, float, float)[])[
            (0.1f, 0.2f, 0.16f), (0.14f, 0.33f, 0.1f), (0.17f, 0.22f, -0.06f), (0.08f, 0.3f, -0.16f), (0.1f, 0.1f, 0.08f),
        ])
            suit = suit.Paint(Ball(x, y, z, 0.032f).Twice(), Palette.Cream, 0.006f);
        // The ruff's twelve petals stand 30 degrees apart and tilt by -6 and 6 degrees in turn,
        // which makes it wavy. All pieces of the hat go through OnTop with 8; give them the same
        // new value if it changes, or they drift apart.
        return
        [
            OnBody([
                suit,
                Ball(0, 0.34f, 0.17f, 0.03f).In(Palette.Sun),
                Ball(0, 0.25f, 0.195f, 0.03f).In(Palette.Sun),
                .. Enumerable.Range(0, 12).Select(static i => Egg(0, 0, 0.15f, 0.05f, 0.018f, 0.07f)
                    .Turned(i % 2 * 12 - 6, i * 30, 0)
                    .Moved(0, 0.45f, 0)
                    .In(i % 2 == 0 ? Color.White : Palette.Sun)),
            ]) with { Triangles = 2000 },
            OnHead(OnTop(Drum(new(0, -0.01f, 0), 0.28f, 0.11f, 0.012f, 0.01f), 8).In(right)
                .Paint(Bands(new(0.25f, 1, 0), 0.09f, 0.04f), left, 0.006f), OnTop(Ring(new(0, 0, 0), 0.11f, 0.026f), 8).In(Palette.Cream),
                OnTop(Ball(0, 0.285f, 0, 0.038f), 8).In(Palette.Sun),
                OnTop(Ball(0, 0.1f, 0.085f, 0.028f), 8).In(Palette.Sun)) with { Triangles = 800 },
        ];
    }
}

sealed class GrandOutfits()
    : Outfits((1136, 1236, new SpaceSuit()), (1137, 1237, new Ninja()), (1138, 1238, new Samurai()), (1139, 1239, new Clown()));
