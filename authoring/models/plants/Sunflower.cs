/*
 * Builds a sunflower as one part from a stem, two leaves, ten petals and a disc. Petals and disc
 * turn about Head with the same tilt of -12 degrees, so a change of tilt has to be made in both
 * places.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>Taller than a Mewkin, and always looking at somebody.</summary>
public sealed record Sunflower : ClayModel
{
    static readonly Vector3 Head = new(0, 1.32f, 0.1f);

    public override IEnumerable<Part> Parts() => [new("flower", [.. Lumps()]) { Triangles = 1500 }];

    static IEnumerable<Shape> Lumps()
    {
        yield return Limb(new(0, 0, 0), Head - new Vector3(0, 0.05f, 0.08f), 0.05f, 0.04f).In(Palette.Leaf);
        yield return Egg(0.2f, 0, 0, 0.2f, 0.035f, 0.1f).In(Color.Hex("#86C765")).Placed(new(0, 0.45f, 0), new(0, 20, 25));
        yield return Egg(-0.2f, 0, 0, 0.2f, 0.035f, 0.1f).In(Color.Hex("#86C765")).Placed(new(0, 0.62f, 0), new(0, -15, -25));
        // Ten steps of 36 degrees close the circle. Each petal is modelled 0.25 above the pivot,
        // so turning swings it round the disc; an even count keeps the two colours alternating
        // where the circle closes.
        for (var i = 0; i < 10; i++)
            yield return Egg(0, 0.25f, 0, 0.085f, 0.14f, 0.03f).In(i % 2 == 0 ? Palette.Sun : Color.Hex("#FFB52E"))
                .Placed(Head, new(-12, 0, i * 36f));
        yield return Egg(0, 0, 0.02f, 0.19f, 0.19f, 0.07f).In(Color.Hex("#8A5C3B")).Placed(Head, new(-12, 0, 0));
    }
}

sealed class Sunflowers() : PlacedDecorations((101025, new Sunflower()));
