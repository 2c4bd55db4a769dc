/*
 * Models two kinds of spectacles, each as a single part named mesh_face. One lens or rim is
 * shaped, set before an eye and doubled with Twice, then a bridge that starts at x = 0 and is
 * doubled too closes the gap in the middle. The pivot is read from the skeleton's j_head, so it
 * follows that joint if the joint moves.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>Round ones, for reading and for looking clever.</summary>
public sealed record Glasses(string Frame = "#E9823A") : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        // The ring lies flat when made: 90 degrees stands it upright, and 24 turns it to follow
        // the curve of the face.
        var rim = Ring(System.Numerics.Vector3.Zero, 0.076f, 0.0085f).Placed(new(0.118f, 0.664f, 0.228f), new(90, 24, 0)).Twice();
        var bridge = Limb(new(0, 0.678f, 0.262f), new(0.046f, 0.668f, 0.256f), 0.0085f).Twice();
        return [new("mesh_face", rim.Join(bridge, 0.006f).In(Color.Hex(Frame)))
        {
            Triangles = 700, Cell = 0.008f, Pivot = Mewkin.Skeleton["j_head"].Position,
        }];
    }
}

sealed class AllGlasses() : Accessories((1401, new Glasses()), (1402, new Glasses("#5C9FD6")));

/// <summary>Dark ones in the shape of hearts, against too much sun and too much fame.</summary>
public sealed record HeartGlasses(string Frame = "#FF5C8A") : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        // The heart's outline starts at the lower tip and goes once around; the point (0, 0.03) is
        // the notch between the two lobes at 0.062.
        var lens = Slab(
            0, 0.016f, 0.012f, new(0, -0.075f), new(0.078f, 0.012f), new(0.04f, 0.062f), new(0, 0.03f), new(-0.04f, 0.062f),
            new(-0.078f, 0.012f));
        var bridge = Limb(new(0, 0.682f, 0.266f), new(0.05f, 0.676f, 0.262f), 0.009f).Twice();
        // The dark glass is paint in the shape of the same lens at 0.72 of its size, which leaves
        // a rim in the frame's colour. Both placements must stay equal, or the rim becomes uneven.
        return
        [
            new(
                "mesh_face",
                lens.Placed(new(0.12f, 0.666f, 0.24f), new(0, 24, 0)).Twice().In(Color.Hex(Frame))
                    .Paint(
                        lens.Placed(new(0.12f, 0.666f, 0.24f), new(0, 24, 0), 0.72f).Grown(0.004f).Twice(), Color.Hex("#6A4A6E"),
                        0.004f),
                bridge.In(Color.Hex(Frame))) { Triangles = 700, Cell = 0.008f, Pivot = Mewkin.Skeleton["j_head"].Position },
        ];
    }
}

sealed class AllHeartGlasses() : Accessories((1403, new HeartGlasses()));
