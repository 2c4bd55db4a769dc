/*
 * Fires small clay shapes in the kiln and measures the meshes that come out. The shapes are
 * wrapped in one-part models, so the first result is the whole mesh. Volume shows whether the
 * surface is closed, bounds show whether thin ends survive a small triangle budget, and vertex
 * colours show whether touching lumps stay apart.
 */
using System.Numerics;
using Authoring.Clay;
using Engine;
using Engine.Rendering;
using Xunit;
using static Authoring.Clay.Forms;

namespace Authoring.Tests.Clay;

public class KilnTests
{
    sealed record Lump(Shape Shape, int Triangles = 600) : ClayModel
    {
        public override IEnumerable<Part> Parts() => [new("lump", Shape) { Triangles = Triangles, Shade = 0f }];
    }

    static Mesh Fire(Shape shape, int triangles = 600) => Kiln.Fire(new Lump(shape, triangles))[0].Mesh;

    /// <summary>
    /// Volumes are worked out by hand. The beam is a cylinder of length 2 with a half ball at
    /// either end: 0.0628 + 0.0042 = 0.067. The bowl is half a ball less its hollow: 2.094 * (1 -
    /// 0.512) = 1.02.
    /// </summary>
    public static TheoryData<string, Shape, float> Solids => new()
    {
        { "ball", Ball(0, 1, 0, 0.5f), 0.5236f },
        { "block whose sides fall on the samples", Block(new(0, 0.875f, -0.15f), new(2.9f, 1.75f, 2.3f), 0.01f), 11.67f },
        { "tilted board", Block(0, 0, 0, 2, 0.1f, 1, 0.02f).Placed(new(1, 2, 3), new(20, 30, 40)), 0.2f },
        { "beam along an axis", Limb(new(-1, 0, 0), new(1, 0, 0), 0.1f), 0.067f },
        { "two limbs, one on each side", Limb(new(1, 0, 0), new(1, 2, 0.5f), 0.1f).Twice(), 0.138f },
        { "drum that is all rim", Drum(0, 0, 0, 0.4f, 0.7f, 0.2f), 0.545f },
        { "bowl", Ball(0, 0, 0, 1).Cut(Ball(0, 0, 0, 0.8f)).Within(Beyond(Vector3.Zero, Vector3.UnitY)), 1.02f },
    };

    /// <summary>The volume comes out only if no face is missing and all of them look outwards.</summary>
    [Theory, MemberData(nameof(Solids))]
    public void A_mesh_is_closed_and_as_large_as_its_shape(string name, Shape shape, float volume)
    {
        var mesh = Fire(shape);
        var six = 0f;
        // Each triangle forms a tetrahedron with the origin, and the triple product is six times
        // its signed volume. Faces turned away from the origin add and the others subtract, so the
        // sum holds wherever the shape stands.
        for (var t = 0; t < mesh.Triangles.Length; t += 3)
            six += Vector3.Dot(
                mesh.Positions[mesh.Triangles[t]],
                Vector3.Cross(mesh.Positions[mesh.Triangles[t + 1]], mesh.Positions[mesh.Triangles[t + 2]]));
        Assert.True(MathF.Abs(six / 6f - volume) < 0.06f * volume, $"{name}: {six / 6f} instead of {volume}");
        Assert.InRange(mesh.Triangles.Length / 3, 12, 600);
    }

    [Fact]
    public void Thin_ends_outlast_the_thinning_out()
    {
        // The arm should end at x = 0.6 + 0.03 and the post at y = 2 + 0.05. Losing either rounded
        // end to the 300 triangles would pull the bounds in.
        var post = Drum(0, 0, 0, 0.2f, 0.3f).Join(Limb(new(0, 0, 0), new(0, 2, 0), 0.05f)).Join(Limb(new(0, 2, 0), new(0.6f, 2, 0), 0.03f));
        var bounds = Fire(post, 300).Bounds;
        Assert.InRange(bounds.Max.X, 0.6f, 0.64f);
        Assert.InRange(bounds.Max.Y, 2.02f, 2.06f);
    }

    [Fact]
    public void Lumps_that_touch_keep_their_own_colours()
    {
        var mesh = Kiln.Fire(new Pair())[0].Mesh;
        // The balls overlap, as their radii add up to 0.9 at a distance of 0.6. A blended vertex
        // at the seam would show up as a third colour.
        Assert.Equal([Color.Hex("#FF0000").Packed(), Color.Hex("#0000FF").Packed()], mesh.Colors.Distinct());
    }

    sealed record Pair : ClayModel
    {
        public override IEnumerable<Part> Parts() =>
            [new("pair", Ball(0, 0, 0, 0.5f).In(Color.Hex("#FF0000")), Ball(0, 0.6f, 0, 0.4f).In(Color.Hex("#0000FF"))) { Shade = 0f }];
    }
}
