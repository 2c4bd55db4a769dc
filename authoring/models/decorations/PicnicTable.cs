/*
 * Builds a picnic table with benches, a parasol and a bowl of fruit, and offers two places to eat
 * at it. Lumps makes the fixed shapes, which Parts gathers into one part. The apple and the orange
 * stay loose pieces of their own, because each place names one of them as its tool.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Laid for two, on a checked cloth, below a parasol.</summary>
public sealed record PicnicTable(string Cloth = "#FF8A9B") : ClayModel, IPlaything
{
    /// <summary>
    /// The places lie on the benches, whose tops are at 0.24 + 0.035 = 0.275; the one at +z is
    /// turned by 180 so that both look at the table. Tool has to match the name of a piece made in
    /// Parts.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => [new(0, 0.27f, 0.68f, Lunch, 180, Tool: "apple"), new(0, 0.27f, -0.68f, Lunch, Tool: "orange")];

    public override IEnumerable<Part> Parts() =>
    [
        new("table", [.. Lumps()]) { Triangles = 3000 },
        Loose.Piece("apple", new(-0.02f, 0.58f, 0.07f), 100, Ball(0, 0, 0, 0.065f).In(Palette.Roof)),
        Loose.Piece("orange", new(0.07f, 0.57f, 0), 100, Ball(0, 0, 0, 0.06f).In(Palette.Sun)),
    ];

    IEnumerable<Shape> Lumps()
    {
        yield return Block(0, 0.46f, 0, 1.25f, 0.08f, 0.8f, 0.035f).In(Palette.Wood);
        yield return Block(0, 0.485f, 0, 0.62f, 0.07f, 0.86f, 0.02f).In(Palette.Cream)
            .Paint(Bands(Vector3.UnitX, 0.2f, 0.09f), Color.Hex(Cloth), 0.015f);
        yield return Limb(new(0.4f, 0, 0.3f), new(0.4f, 0.45f, -0.1f), 0.05f).In(Palette.Wood).Twice();
        yield return Limb(new(0.4f, 0, -0.3f), new(0.4f, 0.45f, 0.1f), 0.05f).In(Palette.Wood).Twice();
        foreach (var z in (float[])[0.66f, -0.66f])
        {
            yield return Block(0, 0.24f, z, 1.2f, 0.07f, 0.26f, 0.03f).In(Color.Hex("#D3A06C"));
            yield return Block(0.42f, 0.1f, z, 0.1f, 0.22f, 0.16f, 0.03f).In(Palette.Wood).Twice();
        }
        // The bowl that the loose fruit lies in: move it, and the two pieces in Parts have to move
        // with it.
        yield return Drum(new(0.02f, 0.5f, 0.05f), 0.05f, 0.1f, 0.15f, 0.02f).In(Palette.Mint);
        yield return Drum(new(-0.38f, 0.49f, 0.1f), 0.12f, 0.05f, 0.06f, 0.02f).In(Palette.Teal);
        yield return Limb(new(0.48f, 0.4f, 0), new(0.48f, 1.85f, 0), 0.035f).In(Palette.Cream);
        // Eight panels at 45 degrees close the circle, and the even number keeps the colours
        // alternating across the seam. The tilt comes first, about the panel's tip; only then is
        // it turned about the pole and set on top.
        for (var i = 0; i < 8; i++)
            yield return Slab(0, 0.05f, 0.02f, new(0, 0), new(0.385f, -1f), new(0, -1.08f), new(-0.385f, -1f))
                .In(i % 2 == 0 ? Color.Hex(Cloth) : Palette.Cream)
                .Turned(-64, 0, 0).Placed(new(0.48f, 1.86f, 0), new(0, i * 45f, 0));
        yield return Ball(0.48f, 1.92f, 0, 0.06f).In(Palette.Sun);
    }
}

sealed class PicnicTables() : PlacedDecorations((101007, new PicnicTable()));
