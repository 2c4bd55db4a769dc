/*
 * Builds two toadstools as one part, the second at 0.6 of the first one's size. One models stalk
 * and cap around the origin at full size and places them at the foot last, so its numbers hold for
 * both.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>Two red caps with white dots.</summary>
public sealed record Toadstools(string Cap = "#F2645A") : ClayModel
{
    public override IEnumerable<Part> Parts()
        => [new("toadstools", [.. One(new(-0.1f, 0, 0), 1f), .. One(new(0.22f, 0, 0.1f), 0.6f)]) { Triangles = 1200 }];

    IEnumerable<Shape> One(Vector3 foot, float size)
    {
        yield return Limb(new(0, 0, 0), new(0, 0.3f, 0), 0.1f, 0.075f).In(Palette.Cream).Placed(foot, Vector3.Zero, size);
        // Keeps the egg above y = 0.29, just below the stalk's end at 0.3, which gives the cap its
        // flat underside.
        var cap = Egg(0, 0.3f, 0, 0.25f, 0.2f, 0.25f).Within(Beyond(new(0, 0.29f, 0), -Vector3.UnitY), 0.06f).In(Color.Hex(Cap));
        foreach (var (yaw, y) in ((float, float)[])[(0, 0.4f), (75, 0.36f), (150, 0.42f), (220, 0.37f), (295, 0.41f)])
            cap = cap.Paint(Ball(0, y, 0.19f, 0.055f).Turned(0, yaw, 0), Palette.Cream, 0.015f);
        yield return cap.Paint(Ball(0, 0.5f, 0, 0.06f), Palette.Cream, 0.015f).Placed(foot, Vector3.Zero, size);
    }
}

sealed class ToadstoolRings() : PlacedDecorations((101026, new Toadstools()), (101027, new Toadstools("#F7B55B")));
