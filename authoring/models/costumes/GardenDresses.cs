/*
 * Builds three costumes from the garden, each with one part for the body and one for the head.
 * Rings of leaves, petals and seeds are worked out from an index and an angle, while the
 * toadstool's dots are placed by hand. The strawberry's Leaves method serves the sunflower's
 * collar as well, so a change to it shows on both. Leaves and petals come back as separate shapes
 * to be listed in a part; seeds and dots are only paint on a larger shape.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A leaf cap and a red dress with seeds.</summary>
public sealed record StrawberryDress(string Fruit = "#F4596B") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var dress = Vest(0.2f).Join(Egg(0, 0.22f, 0, 0.225f, 0.16f, 0.22f).Within(Beyond(new(0, 0.1f, 0), -Vector3.UnitY), 0.02f), 0.04f)
            .In(Color.Hex(Fruit));
        // Three rows of nine seeds at heights 0.15, 0.22 and 0.29, painted one after another onto
        // the same dress.
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 9; i++)
            {
                // The middle row is shifted by half a step, so its seeds fall between those above
                // and below: seed 0 stands at 20 degrees there and at 0 in the other rows.
                var turn = (i + row % 2 * 0.5f) * MathF.Tau / 9;
                dress = dress.Paint(
                    Egg(MathF.Sin(turn) * 0.215f, 0.15f + row * 0.07f, MathF.Cos(turn) * 0.215f, 0.012f, 0.018f, 0.03f),
                    Color.Hex("#FFE08A"), 0.004f);
            }
        return
        [
            OnBody([dress, .. Leaves(0.43f, 0.13f, 0.075f, 0).Select(static leaf => leaf.In(Palette.Leaf))]) with { Triangles = 1700 },
            OnHead([
                OnTop(Egg(0, 0, 0, 0.08f, 0.035f, 0.08f).Join(Limb(Vector3.Zero, new(0.015f, 0.1f, 0), 0.016f, 0.02f), 0.02f))
                    .In(Palette.Leaf),
                .. Leaves(0.905f, 0.075f, 0.085f, 0.3f).Select(static leaf => leaf.In(Palette.Leaf)),
            ]) with { Triangles = 800 },
        ];
    }

    /// <summary>
    /// A leaf is tilted and pushed outwards before it is turned around the axis and raised to y;
    /// turning it first would send them all out to the same side. The shift is counted in leaves,
    /// not degrees: 0.3 with six leaves is 18 degrees. A count of zero gives no leaves.
    /// </summary>
    internal static IEnumerable<Shape> Leaves(float y, float radius, float length, float shift, int count = 6)
    {
        for (var i = 0; i < count; i++)
            yield return Egg(0, 0, length * 0.6f, length * 0.45f, 0.012f, length).Turned(16, 0, 0).Moved(0, 0, radius * 0.6f)
                .Turned(0, (i + shift) * 360f / count, 0).Moved(0, y, 0);
    }
}

/// <summary>Petals around the face: it turns to the sun, and so does whoever wears it.</summary>
public sealed record SunflowerMane : Costume
{
    public override IEnumerable<Part> Parts() =>
    [
        OnBody([
            Vest(0.18f).Join(Trousers(0.25f), 0.02f).In(Palette.Leaf),
            .. StrawberryDress.Leaves(0.42f, 0.14f, 0.1f, 0.5f, 7).Select(static leaf => leaf.In(Color.Hex("#8FCB62"))),
        ]) with { Triangles = 1600 },
        OnHead([.. Petals()]) with { Triangles = 1600 },
    ];

    static IEnumerable<Shape> Petals()
    {
        // The angles are centred on the top of the head: petal 7 stands at 0, the first and last
        // at -136.5 and 136.5, which leaves 87 degrees free below. More petals at the same step
        // eat into that gap, and nineteen would nearly close it.
        const int count = 15;
        for (var i = 0; i < count; i++)
        {
            // None where the neck is.
            var turn = (i - (count - 1) / 2f) * 19.5f;
            yield return Egg(0, 0.345f, 0, 0.052f, 0.085f, 0.016f).Placed(new(0, 0.7f, 0.0f), new(0, 0, -turn))
                .In(i % 2 == 0 ? Palette.Sun : Color.Hex("#FFB03B"));
        }
    }
}

/// <summary>A toadstool's cap with its dots, and a smock as soft as its stem.</summary>
public sealed record ToadstoolCap(string Cap = "#F2645A") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var cap = OnTop(Egg(0, 0.01f, 0, 0.235f, 0.15f, 0.225f).Within(Beyond(Vector3.Zero, -Vector3.UnitY), 0.02f), 4).In(Color.Hex(Cap));
        // The dots have fixed heights between 0.965 and 1.06, while the cap is set by OnTop. If
        // the cap moves or changes size, they must be moved too, or they miss its surface.
        foreach (var (x, y, z, r) in ((float, float, float, float)[])[
            (0, 1.06f, 0.05f, 0.045f),
            (0.13f, 1.0f, 0.12f, 0.036f),
            (-0.13f, 1.0f, 0.11f, 0.04f),
            (0.17f, 0.98f, -0.08f, 0.04f),
            (-0.16f, 0.98f, -0.09f, 0.036f),
            (0.01f, 1.0f, -0.18f, 0.042f),
            (0.01f, 0.965f, 0.2f, 0.03f),
        ])
            cap = cap.Paint(Ball(x, y, z, r), Palette.Cream, 0.005f);
        return
        [
            OnBody(Shirt(0.14f).Join(Drum(new(0, 0.1f, 0), 0.24f, 0.2f, 0.17f, 0.04f), 0.03f).In(Palette.Cream)
                .Paint(Beyond(new(0, 0.135f, 0), Vector3.UnitY), Color.Hex(Cap), 0.008f)),
            OnHead(cap) with { Triangles = 800 },
        ];
    }
}

sealed class GardenOutfits()
    : Outfits((1119, 1219, new StrawberryDress()), (1127, 1227, new SunflowerMane()), (1135, 1235, new ToadstoolCap()));
