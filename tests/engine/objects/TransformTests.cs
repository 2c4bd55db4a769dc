using System.Numerics;
using Xunit;

namespace Engine.Tests;

public sealed class TransformTests
{
    readonly World world = new();

    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.001f)
        => Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"{expected} is not {actual}");

    /// <summary>Left-handed, Y up, Z forward.</summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(0, 180, 0, 0, 0, -1)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(-90, 45, 0, 0, 1, 0)]
    [InlineData(30, 90, 77, 0.866f, -0.5f, 0)]
    public void Angles_turn_the_forward_axis(float x, float y, float z, float toX, float toY, float toZ)
    {
        var place = new SceneObject().Transform;
        place.Euler = new(x, y, z);
        AssertNear(new(toX, toY, toZ), place.Forward);
        AssertNear(new(toX, toY, toZ), Vector3.TransformNormal(Vector3.UnitZ, place.LocalToWorld));
    }

    [Fact]
    public void Angles_are_read_back_from_0_to_360_and_give_the_same_rotation()
    {
        AssertNear(new(350, 270, 15), Angles.ToEuler(Angles.FromEuler(-10, -90, 15)), 0.01f);
        var random = new Random(3);
        for (var i = 0; i < 500; i++)
        {
            // Every tenth looks straight up or down, where two of the angles turn about the same axis.
            var degrees = new Vector3(
                i % 10 == 0 ? 90 * random.Next(-1, 2) : random.Next(-360, 360), random.Next(-360, 360), random.Next(-360, 360));
            var rotation = Angles.FromEuler(degrees);
            var read = Angles.ToEuler(rotation);
            Assert.True(read is { X: >= 0 and < 360, Y: >= 0 and < 360, Z: >= 0 and < 360 }, $"{read}");
            Assert.True(Math.Abs(Quaternion.Dot(rotation, Angles.FromEuler(read))) > 0.9999f, $"{degrees} became {read}");
        }
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_one()
    {
        var parent = new SceneObject().Transform;
        (parent.Position, parent.Euler, parent.LocalScale) = (new(1, 2, 3), new(0, 90, 0), new(2));
        var (kept, moved) = (new SceneObject().Transform, new SceneObject().Transform);
        (kept.Position, moved.Position) = (new(5, 5, 5), new(0, 0, 1));
        kept.SetParent(parent);
        moved.SetParent(parent, keepWorld: false);
        AssertNear(new(5, 5, 5), kept.Position);
        AssertNear(Vector3.One, kept.LossyScale);
        AssertNear(new(3, 2, 3), moved.Position);
        parent.Position += Vector3.UnitY;
        AssertNear(new(5, 6, 5), kept.Position);
        kept.SetParent(null);
        AssertNear(new(5, 6, 5), kept.LocalPosition);
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(moved));
    }

    [Fact]
    public void Siblings_keep_their_order()
    {
        var parent = new SceneObject().Transform;
        var (a, b, c) = (new SceneObject("a", parent), new SceneObject("b", parent), new SceneObject("c", parent));
        c.Transform.SetAsFirstSibling();
        a.Transform.SiblingIndex = 99;
        Assert.Equal([c, b, a], parent.Children.Select(t => t.Owner));
        b.DestroyNow();
        Assert.Equal(1, a.Transform.SiblingIndex);
        Assert.Equal(2, parent.ChildCount);
    }
}
