/*
 * Builds a boat as a single part: a large egg cut flat and hollowed out, with two benches and one
 * oar laid in.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A small round boat with a bench; its waterline lies at y = 0.</summary>
public sealed record Rowboat(string Paint = "#F2785C") : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        // Beyond with an upward normal keeps what lies below y = 0.32; the flipped normal further
        // down picks what lies above 0.24, for the cream rim. The hollow's lowest point is 0.36 -
        // 0.36 = 0, level with the waterline.
        var hull = Egg(0, 0.3f, 0, 0.58f, 0.48f, 1.17f).Within(Beyond(new(0, 0.32f, 0), System.Numerics.Vector3.UnitY), 0.05f);
        return
        [
            new("boat",
                hull.Cut(Egg(0, 0.36f, 0, 0.46f, 0.36f, 1.03f), 0.05f).In(Color.Hex(Paint))
                    .Paint(Beyond(new(0, 0.24f, 0), -System.Numerics.Vector3.UnitY), Palette.Cream, 0.03f),
                Block(0, 0.2f, 0.28f, 0.84f, 0.06f, 0.2f, 0.03f).In(Palette.Wood),
                Block(0, 0.2f, -0.4f, 0.8f, 0.06f, 0.2f, 0.03f).In(Palette.Wood),
                Limb(new(0.3f, 0.3f, 0.7f), new(0.68f, 0.34f, -0.5f), 0.03f)
                    .Join(Egg(0.72f, 0.34f, -0.66f, 0.09f, 0.03f, 0.18f), 0.03f).In(Color.Hex("#D3A06C")))
                {
                    Triangles = 1600, Cell = 0.04f,
                },
        ];
    }
}
