/*
 * Makes a tuft from five thin limbs that share one foot, each turned and tilted by its own row.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>A tuft of five blades.</summary>
public sealed record Grass(string Blades = "#8CC85F") : ClayModel
{
    public override IEnumerable<Part> Parts() => [new("grass", [.. Lumps()]) { Triangles = 200, Shade = 0.5f }];

    IEnumerable<Shape> Lumps()
    {
        // Taller blades are paler: 0.3 of height mixes in 15 percent white, 0.2 only 10. The first
        // stands almost upright and the others lean outwards.
        foreach (var (yaw, lean, height) in ((float, float, float)[])[
            (0, 4, 0.3f), (70, 24, 0.22f), (150, 22, 0.24f), (220, 26, 0.2f), (300, 24, 0.23f),
        ])
            yield return Limb(new(0, 0, 0), new(0, height, 0), 0.045f, 0.012f)
                .In(Color.Lerp(Color.Hex(Blades), Color.White, height * 0.5f)).Placed(Vector3.Zero, new(0, yaw, lean));
    }
}
