/*
 * Builds a beehive with a door, windows, honey pots and three bees, and hands it with its work and
 * sign to PlacedHouse. Rings of straw from the table Coils are laid over a smooth core, and
 * everything on the front has to sit where their bulge ends. The bees form one part that turns
 * about Top, so each keeps its distance from the hive's axis as it goes round.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Fills honey into pots: a beehive to live in, and three bees that never get anywhere.</summary>
public sealed record HoneyHut : ClayModel
{
    static readonly Color Straw = Color.Hex("#F3C45C");
    static readonly Color Honey = Color.Hex("#F0A02E");
    static readonly Vector3 Top = new(0, 2.75f, -0.1f);

    /// <summary>The coils of straw: how high, and how wide.</summary>
    static readonly (float Height, float Radius)[] Coils =
    [
        (0.42f, 1.18f), (0.86f, 1.22f), (1.3f, 1.12f), (1.72f, 0.92f), (2.1f, 0.64f), (2.42f, 0.32f),
    ];

    /// <summary>
    /// SideWindows turns its windows about x = z = 0, not about the hive's own axis at z = -0.1.
    /// From 1.4 in front, 47 degrees bring them to about 1.02 to the side and 0.95 forward.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. Hive(),
            Drum(0, 0, -0.1f, 0.24f, 1.62f, 0.06f).In(Palette.Wood),
            .. Doorway(new(0, 0.05f, 1.3f)),
            .. SideWindows(new(0, 1.0f, 1.4f), 0.46f, 0.5f, 47),
            .. Blossom(new(0, 1.72f, 1.2f)),
            .. Pot(new(1.28f, 0, 1.45f), 1f), .. Pot(new(1.62f, 0, 1.05f), 0.75f),
            Ball(Top + new Vector3(0, 0.12f, 0), 0.16f).In(Honey),
        ]) { Triangles = 2900, Shade = 0.5f },
        FrontDoor(new(0, 0.05f, 1.3f), Honey),
        new("bees", [.. Enumerable.Range(0, 3).SelectMany(Bee)]) { Pivot = Top, Triangles = 700 },
    ];

    static IEnumerable<Shape> Hive()
    {
        // The core fills the space behind the rings: a drum up to 1.6 and a dome from there to
        // 2.6. Without it one could see between the coils.
        yield return Drum(0, 0.1f, -0.1f, 1.5f, 1.2f, 0.2f).Join(Egg(0, 1.6f, -0.1f, 1.1f, 1.0f, 1.1f), 0.1f).In(Straw);
        for (var i = 0; i < Coils.Length; i++)
            yield return Ring(new(0, Coils[i].Height, -0.1f), Coils[i].Radius, 0.27f)
                .In(i % 2 == 0 ? Straw : Color.Lerp(Straw, Color.White, 0.22f));
    }

    static IEnumerable<Shape> Blossom(Vector3 middle)
    {
        // Five petals at steps of 72 degrees; the -18 tips their tops backwards, as the straw
        // curves away there.
        for (var i = 0; i < 5; i++)
            yield return Egg(0, 0.15f, 0, 0.1f, 0.13f, 0.06f).In(Palette.Cream).Placed(middle, new(-18, 0, i * 72f));
        yield return Ball(middle + new Vector3(0, 0, 0.04f), 0.1f).In(Honey);
    }

    /// <summary>
    /// Modelled at full size on the origin and scaled only when placed, so a smaller pot still
    /// stands on its foot. At 0.75 the honey's top comes to 0.41 instead of 0.55.
    /// </summary>
    static IEnumerable<Shape> Pot(Vector3 foot, float scale) =>
        new[]
        {
            Egg(0, 0.24f, 0, 0.26f, 0.24f, 0.26f).Within(Block(0, 0.5f, 0, 1, 1, 1)).In(Color.Hex("#DE8F63")),
            Drum(0, 0.4f, 0, 0.1f, 0.21f, 0.04f).In(Palette.Cream),
            Egg(0, 0.5f, 0, 0.16f, 0.05f, 0.16f).Join(Limb(new(0.1f, 0.48f, 0.12f), new(0.12f, 0.28f, 0.23f), 0.045f), 0.04f).In(Honey),
        }.Select(shape => shape.Placed(foot, Vector3.Zero, scale));

    static IEnumerable<Shape> Bee(int i)
    {
        // A third of a circle apart, each bee flies 0.3 lower and 0.12 further out than the one
        // before: heights 3.0, 2.7 and 2.4 at distances 1.15, 1.27 and 1.39.
        var (turn, away) = (i * 120f, new Vector3(0, 0.25f - i * 0.3f, 1.15f + i * 0.12f));
        Shape[] bee =
        [
            Egg(0, 0, 0, 0.17f, 0.12f, 0.12f).In(Palette.Sun).Paint(Bands(Vector3.UnitX, 0.13f, 0.05f), Palette.Ink, 0.01f),
            Egg(0, 0.13f, 0.08f, 0.07f, 0.1f, 0.045f).In(Palette.Cream), Egg(0, 0.13f, -0.08f, 0.07f, 0.1f, 0.045f).In(Palette.Cream),
        ];
        // Moved out first and turned about Top afterwards; the other way round, all three would
        // hang on the same side. As the body is long in x and moved out in z, each bee points
        // along its circle.
        return bee.Select(shape => shape.Moved(away).Placed(Top, new(0, turn, 0)));
    }
}

sealed class HoneyHouse()
    : PlacedHouse(1009, new HoneyHut(), static () => new HoneyMaking(), Signed(Art.Brush.Honey, Art.Brush.Cream, Art.Foods.Honeypot));
