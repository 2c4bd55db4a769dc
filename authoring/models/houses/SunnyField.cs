/*
 * Builds a square garden bed with its plants and fence, and a pinwheel that is a part of its own
 * so that it can turn. Plants are made round the origin and then moved to their spot in a row. The
 * pinwheel's post and sails are both measured from Hub, which is also the pivot, so one change
 * moves them all. FieldHouse hands the model to PlacedHouse with a factory for the work.
 */
using System.Numerics;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Engine;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Houses;

/// <summary>A kitchen garden: three rows of what grows, a low fence, a watering can and a pinwheel against the birds.</summary>
public sealed record SunnyField : ClayModel
{
    static readonly Color Earth = Color.Hex("#B5835A");
    static readonly Vector3 Hub = new(-0.78f, 0.98f, -0.66f);

    public override IEnumerable<Part> Parts() =>
    [
        new("beds", [.. Beds(), .. Fence(), .. WateringCan(new(0.74f, 0.06f, 0.76f)), Limb(Hub with { Y = 0 }, Hub - new Vector3(0, 0, 0.05f), 0.035f).In(Palette.Wood)])
            { Triangles = 2200 },
        new("sails", [.. Pinwheel()]) { Pivot = Hub, Triangles = 300 },
    ];

    static IEnumerable<Shape> Beds()
    {
        yield return Block(0, 0.03f, 0, 1.84f, 0.1f, 1.84f, 0.05f).In(Color.Hex("#C99868"));
        // The row number does two jobs: it sets z to -0.52, 0 or 0.52 and picks the crop in Plant.
        for (var row = -1; row <= 1; row++)
        {
            yield return Limb(new(-0.66f, 0.07f, row * 0.52f), new(0.66f, 0.07f, row * 0.52f), 0.14f).In(Earth);
            // Four plants at x = -0.63, -0.21, 0.21 and 0.63 keep the row centred. Their base of
            // 0.2 is just under the ridge's top at 0.07 + 0.14 = 0.21, so they look rooted.
            for (var i = 0; i < 4; i++)
                foreach (var shape in Plant(row))
                    yield return shape.Moved(i * 0.42f - 0.63f, 0.2f, row * 0.52f);
        }
    }

    /// <summary>Cabbages behind, carrots in the middle, tomatoes in front.</summary>
    static Shape[] Plant(int row) => row switch
    {
        -1 => [Ball(0, 0.06f, 0, 0.15f).In(Color.Hex("#A9D97A")), Egg(0, 0.03f, 0.06f, 0.17f, 0.1f, 0.14f).In(Palette.Leaf)],
        0 => [Drum(0, -0.06f, 0, 0.12f, 0.08f, 0.04f).In(Color.Hex("#FF9F5A")), Egg(0, 0.14f, 0, 0.09f, 0.12f, 0.09f).In(Palette.Leaf)],
        _ => [Ball(0, 0.08f, 0, 0.13f).In(Palette.Leaf), Ball(0.06f, 0.1f, 0.1f, 0.06f).In(Palette.Roof), Ball(-0.07f, 0.05f, 0.1f, 0.055f).In(Palette.Roof)],
    };

    static IEnumerable<Shape> Fence()
    {
        // Five posts from x = -0.88 to 0.88, along the back edge only; the rail goes on to 0.92,
        // the edge of the bed.
        for (var i = -2; i <= 2; i++)
            yield return Limb(new(i * 0.44f, 0, -0.9f), new(i * 0.44f, 0.36f, -0.9f), 0.05f).In(Palette.Cream);
        yield return Limb(new(-0.92f, 0.24f, -0.9f), new(0.92f, 0.24f, -0.9f), 0.035f).In(Palette.Cream);
    }

    static IEnumerable<Shape> WateringCan(Vector3 foot)
    {
        yield return Drum(foot, 0.2f, 0.12f, 0.1f, 0.03f).Join(Limb(foot + new Vector3(-0.08f, 0.06f, 0), foot + new Vector3(-0.26f, 0.22f, 0), 0.03f, 0.045f), 0.03f).In(Palette.Teal);
        // A ring lies flat when made, so it is turned by 90 degrees about x to stand up as a
        // handle.
        yield return Ring(Vector3.Zero, 0.08f, 0.022f).In(Palette.Teal).Placed(foot + new Vector3(0.12f, 0.13f, 0), new(90, 0, 0));
    }

    static IEnumerable<Shape> Pinwheel()
    {
        yield return Ball(Hub + new Vector3(0, 0, 0.04f), 0.05f).In(Palette.Sun);
        // The sails lean off their axis by 0.06 before they are turned, which gives all four the
        // same slant. Opposite sails share a colour.
        for (var i = 0; i < 4; i++)
            yield return Egg(0.06f, 0.15f, 0, 0.09f, 0.14f, 0.03f).In(i % 2 == 0 ? Palette.Berry : Palette.Sky).Placed(Hub, new(0, 0, i * 90f));
    }
}

sealed class FieldHouse() : PlacedHouse(1012, new SunnyField(), static () => new Farming(), Art.Plants.Field);
