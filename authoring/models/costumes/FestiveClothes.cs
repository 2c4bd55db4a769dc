/*
 * Builds six dress-up outfits out of simple solid forms, each returning one part for the body and
 * one for the head. A Parts method reads its colour strings, shapes the large pieces first and
 * then paints details on them, and since every Paint or Join hands back the shape to go on with, a
 * later paint lies over an earlier one. Ornaments that repeat around a centre come from small
 * iterator methods or ranges that are spread into the part's list. FestiveOutfits at the end
 * passes one instance of each costume, in its default colours, to the Outfits base.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A pointed hat with a star, and a cape full of them.</summary>
public sealed record WizardCape(string Night = "#6B5BA8") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var night = Color.Hex(Night);
        var cape = Drum(new(0, 0.1f, -0.01f), 0.36f, 0.24f, 0.13f, 0.03f).In(night);
        // Each star is a small ball that colours the cloth where the two meet, so its centre has
        // to stay close to the cape's surface: one moved well inside or outside would leave no
        // mark. The result must be put back into cape, or that star is lost.
        foreach (var (x, y, z) in ((float, float, float)[])[
            (0.1f, 0.2f, 0.2f), (-0.12f, 0.28f, 0.16f), (0.03f, 0.33f, 0.17f), (-0.05f, 0.15f, 0.23f), (0.2f, 0.25f, 0),
            (-0.21f, 0.18f, -0.02f), (0.05f, 0.24f, -0.2f), (-0.08f, 0.33f, -0.16f),
        ])
            cape = cape.Paint(Ball(x, y, z, 0.022f), Palette.Sun, 0.004f);
        // The hat's two limbs share the point (0.02, 0.2, -0.01) and the radius 0.05 there, so the
        // bent tip grows out of the cone without a step; change both together. Brim and band both
        // go through OnTop with -4 and move as one. The ball on the tip doesn't: its height of
        // 1.21 is written out by hand and has to be corrected whenever the hat changes.
        return
        [
            OnBody(
                cape.Paint(Beyond(new(0, 0.125f, 0), Vector3.UnitY), Palette.Sun, 0.006f),
                Ring(new(0, 0.445f, 0), 0.125f, 0.03f).In(Color.Lerp(night, Color.White, 0.25f)),
                Ball(0, 0.42f, 0.16f, 0.03f).In(Palette.Sun)),
            OnHead(
                OnTop(Egg(0, 0.005f, 0, 0.2f, 0.016f, 0.19f)
                    .Join(Limb(new(0, 0, 0), new(0.02f, 0.2f, -0.01f), 0.105f, 0.05f), 0.02f)
                    .Join(Limb(new(0.02f, 0.2f, -0.01f), new(0.1f, 0.3f, -0.03f), 0.05f, 0.014f), 0.02f), -4).In(night),
                OnTop(Ring(new(0, 0.035f, 0), 0.11f, 0.016f), -4).In(Palette.Sun),
                Ball(0.12f, 1.21f, -0.04f, 0.03f).In(Palette.Sun)) with { Triangles = 800 },
        ];
    }
}

/// <summary>A kerchief, a striped shirt and a red sash. The treasure was eaten long ago.</summary>
public sealed record Pirate(string Cloth = "#F2645A") : Costume
{
    public override bool LiesOnBackOfHead => true;

    public override IEnumerable<Part> Parts()
    {
        var red = Color.Hex(Cloth);
        // The stripes are painted before the trousers are joined on below, which keeps them on the
        // shirt.
        var shirt = Shirt(0.17f).In(Palette.Cream).Paint(Bands(Vector3.UnitY, 0.06f, 0.026f), Palette.Ink, 0.006f);
        // The knot at the side is a ball with two limbs, both starting at (-0.26, 0.79, -0.07)
        // inside it, so the loose ends stay attached. Merge rounds the three into one form before
        // they get the kerchief's red.
        return
        [
            OnBody(
                shirt.Join(Trousers(0.23f).In(Color.Hex("#6F6A86")), 0.004f),
                Ring(new(0, 0.235f, 0), 0.168f, 0.032f).In(red),
                Limb(new(0.15f, 0.22f, 0.11f), new(0.18f, 0.12f, 0.13f), 0.024f, 0.032f).In(red)),
            OnHead(Egg(0, 0.72f, -0.005f, 0.296f, 0.228f, 0.244f)
                .Within(Beyond(new(0, 0.855f, 0.1f), new(0, -1f, 0.62f)), 0.012f)
                .In(red)
                .Paint(Bands(new(1, 0.4f, 0), 0.09f, 0.02f), Palette.Cream, 0.006f),
                Merge(
                    0.012f,
                    Ball(-0.255f, 0.8f, -0.06f, 0.03f),
                    Limb(new(-0.26f, 0.79f, -0.07f), new(-0.33f, 0.68f, -0.1f), 0.02f, 0.03f),
                    Limb(new(-0.26f, 0.79f, -0.07f), new(-0.27f, 0.66f, -0.13f), 0.02f, 0.028f)).In(red)) with { Triangles = 700 },
        ];
    }
}

/// <summary>Thin cotton with fireworks for a warm evening, and a flower at the ear.</summary>
public sealed record Yukata(string Cloth = "#8FB9E8", string Sash = "#FFC93C", string Flower = "#FF8FAB") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var (cloth, sash) = (Color.Hex(Cloth), Color.Hex(Sash));
        var robe = Shirt(0.14f).Join(Drum(new(0, 0.075f, 0), 0.24f, 0.19f, 0.17f, 0.03f), 0.03f).In(cloth);
        // Every firework is two balls around one centre: a white one of radius r, then a
        // flower-coloured one of 0.45 r, so 0.04 gives a dot of 0.018. White has to come first, or
        // it would cover the dot.
        foreach (var (x, y, z, r) in ((float, float, float, float)[])[
            (0.1f, 0.14f, 0.18f, 0.04f),
            (-0.11f, 0.18f, 0.16f, 0.034f),
            (0.17f, 0.17f, -0.05f, 0.04f),
            (-0.16f, 0.12f, -0.08f, 0.04f),
            (0.08f, 0.37f, 0.14f, 0.026f),
        ])
            robe = robe.Paint(Ball(x, y, z, r), Color.White, 0.02f).Paint(Ball(x, y, z, r * 0.45f), Color.Hex(Flower), 0.01f);
        // The four corners go round the outline in order. Both long edges shift by 0.075 to the
        // side between y = 0.47 and y = 0.29, so the strip keeps its width of 0.025 while it
        // slants across the middle of the chest.
        var collar = Slab(0.2f, 0.4f, 0.008f, new(-0.07f, 0.47f), new(-0.045f, 0.47f), new(0.03f, 0.29f), new(0.005f, 0.29f));
        return
        [
            OnBody(
                robe.Paint(collar.Join(collar.Twice(), 0), Color.White, 0.005f),
                Ring(new(0, 0.27f, 0), 0.158f, 0.042f).In(sash),
                Merge(0.015f, Ball(0, 0.28f, -0.21f, 0.04f), Egg(0.07f, 0.3f, -0.21f, 0.06f, 0.045f, 0.026f).Twice())
                    .In(Color.Lerp(sash, Color.White, 0.3f))),
            OnHead([.. Blossom(new(0.2f, 0.86f, 0.13f), Color.Hex(Flower))]) with { Triangles = 420 },
        ];
    }

    /// <summary>
    /// Five petals share one middle and differ only in their last angle, i * 72 degrees, which
    /// closes the circle: 0, 72, 144, 216, 288. A different number of petals needs a different
    /// step.
    /// </summary>
    static IEnumerable<Shape> Blossom(Vector3 middle, Color color)
    {
        for (var i = 0; i < 5; i++)
            yield return Egg(0, 0.05f, 0, 0.036f, 0.045f, 0.018f).Placed(middle, new(-14, 24, i * 72)).In(color);
        // The offset points roughly where the petals face after their tilt of -14 and turn of 24
        // degrees, which lifts the yellow heart out in front of them. Change those angles and it
        // has to follow.
        yield return Ball(middle + new Vector3(0.008f, 0.004f, 0.018f), 0.022f).In(Palette.Sun);
    }
}

/// <summary>A skirt like a whipped cloud, and a small crown of pearls.</summary>
public sealed record Ballerina(string Tulle = "#FFC2D4") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var tulle = Color.Hex(Tulle);
        // The pearls run from i = -2 to 2 along the front of the gold ring, whose radius of 0.105
        // they share. The middle one sits at x = 0, y = 0.955 with radius 0.021; the outermost at
        // x = ±0.078, y = 0.927 with radius 0.017. Their heights are written out and not passed
        // through OnTop as the ring is, so moving the ring leaves them behind.
        return
        [
            OnBody([
                Vest(0.2f).Within(Beyond(new(0, 0.4f, 0), Vector3.UnitY), 0.012f).In(Color.Lerp(tulle, Palette.Berry, 0.35f)),
                .. Frills(tulle),
            ]) with { Triangles = 1700 },
            OnHead([
                OnTop(Ring(Vector3.Zero, 0.105f, 0.013f)).In(Palette.Sun),
                .. Enumerable.Range(-2, 5).Select(static i => Ball(
                    MathF.Sin(i * 0.42f) * 0.105f,
                    0.955f - MathF.Abs(i) * 0.014f,
                    MathF.Cos(i * 0.42f) * 0.105f - 0.01f,
                    0.021f - MathF.Abs(i) * 0.002f).In(Color.White)),
            ]) with { Triangles = 500 },
        ];
    }

    /// <summary>
    /// A fold is made 0.15 in front of the origin, then turned, then lifted to the waist. Turning
    /// it there swings it around the body's axis; fold 3, for example, ends up at 90 degrees.
    /// </summary>
    static IEnumerable<Shape> Frills(Color tulle)
    {
        // Keep this even: the two shades alternate, and with an odd number the last fold would
        // have the same shade as the first one beside it. The angle between folds follows the
        // count, but their width doesn't.
        const int folds = 12;
        for (var i = 0; i < folds; i++)
            yield return Egg(0, 0, 0.15f, 0.075f, 0.026f, 0.13f)
                .Turned(10, i * 360f / folds, 0)
                .Moved(0, 0.235f, 0)
                .In(i % 2 == 0 ? tulle : Color.Lerp(tulle, Color.White, 0.5f));
    }
}

/// <summary>A crown that is a little too small, and a cape with a trim of fur.</summary>
public sealed record RoyalCape(string Velvet = "#D9506B") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var velvet = Color.Hex(Velvet);
        // The wedge cut from the cape is 0.04 wide at y = 0.44 and 0.26 wide at y = 0, so the
        // opening spreads towards the hem.
        var cape = Drum(new(0, 0.08f, -0.02f), 0.37f, 0.235f, 0.13f, 0.03f)
            .Cut(Slab(0.1f, 0.5f, 0.01f, new(-0.02f, 0.44f), new(0.02f, 0.44f), new(0.13f, 0), new(-0.13f, 0)), 0.01f);
        return
        [
            OnBody(
                cape.In(velvet).Paint(Beyond(new(0, 0.125f, 0), Vector3.UnitY), Palette.Cream, 0.008f),
                Ring(new(0, 0.445f, 0), 0.128f, 0.042f).In(Palette.Cream),
                Ball(0, 0.42f, 0.17f, 0.03f).In(Palette.Sun)),
            OnHead([
                OnTop(Ring(new(0, 0.01f, 0), 0.095f, 0.02f).Join(Ring(new(0, 0.035f, 0), 0.097f, 0.016f), 0.01f)).In(Palette.Sun),
                .. Points(),
            ]) with { Triangles = 900 },
        ];
    }

    static IEnumerable<Shape> Points()
    {
        for (var i = 0; i < 5; i++)
        {
            // A direction of length 1 on the circle, scaled by the radii below. Point 0 is (0, 1),
            // straight ahead, and point 1 is about (0.95, 0.31).
            var (x, z) = (MathF.Sin(i * MathF.Tau / 5), MathF.Cos(i * MathF.Tau / 5));
            // The radius grows from 0.096 at the foot to 0.112 at the tip, so the points lean
            // outwards. The bead below sits at 0.114 and a little higher, on the same slanting
            // line.
            yield return OnTop(Limb(new(x * 0.096f, 0.03f, z * 0.096f), new(x * 0.112f, 0.1f, z * 0.112f), 0.022f, 0.01f)).In(Palette.Sun);
            yield return OnTop(Ball(x * 0.114f, 0.112f, z * 0.114f, 0.019f)).In(i % 2 == 0 ? Palette.Berry : Palette.Sky);
        }
    }
}

/// <summary>Striped, soft, and with a cap whose bobble falls asleep first.</summary>
public sealed record Pajamas(string Cloth = "#BFE0F2", string Stripe = "#FFFFFF") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var (cloth, stripe) = (Color.Hex(Cloth), Color.Hex(Stripe));
        // Kept without colour in a variable because the dyed suit and its three buttons all need
        // the same form; a change here reaches them together.
        var suit = Suit();
        // The cap's two limbs meet at (0.06, 0.13, 0), where it flops over to the side, and the
        // bobble lies just past the far end. Cap, brim and bobble all go through OnTop with the
        // same default, which holds them together.
        return
        [
            OnBody(
                suit.In(cloth).Paint(Bands(Vector3.UnitX, 0.056f, 0.022f), stripe, 0.006f),
                Button(suit, 0, 0.36f, Palette.Sun),
                Button(suit, 0, 0.29f, Palette.Sun),
                Button(suit, 0, 0.22f, Palette.Sun)),
            OnHead(
                OnTop(Limb(Vector3.Zero, new(0.06f, 0.13f, 0), 0.115f, 0.075f)
                    .Join(Limb(new(0.06f, 0.13f, 0), new(0.2f, 0.1f, 0), 0.07f, 0.035f), 0.03f))
                    .In(cloth).Paint(Bands(new(1, 0.5f, 0), 0.06f, 0.024f), stripe, 0.006f),
                OnTop(Ring(new(0, -0.005f, 0), 0.115f, 0.026f)).In(stripe),
                OnTop(Ball(0.245f, 0.075f, 0, 0.042f)).In(stripe)) with { Triangles = 700 },
        ];
    }
}

/// <summary>
/// A row ties two numbers to a costume, and the second number is the first plus 100 in each of
/// them. The rows aren't sorted, and the numbers have gaps.
/// </summary>
sealed class FestiveOutfits() : Outfits(
    (1120, 1220, new WizardCape()),
    (1121, 1221, new Pirate()),
    (1122, 1222, new Yukata()),
    (1124, 1224, new Ballerina()),
    (1130, 1230, new RoyalCape()),
    (1126, 1226, new Pajamas()));
