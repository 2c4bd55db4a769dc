/*
 * Checks that a tap which misses a gabled house goes past it, even within the box around the
 * house. House builds the mesh, Girth encloses it in something that rays can hit, and the theory
 * shoots one ray for each row.
 */
using System.Numerics;
using Authoring.Areas;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Xunit;

namespace Authoring.Tests.Areas;

public sealed class GirthTests
{
    readonly World world = new();

    /// <summary>A roof over four walls, 4 wide and 5 high; its faces reach from the eaves to the ridge without a corner between.</summary>
    static Mesh House()
    {
        Vector3[] corners =
        [
            new(-2, 0, -2), new(2, 0, -2), new(2, 0, 2), new(-2, 0, 2), new(-2, 2, -2), new(2, 2, -2), new(2, 2, 2),
            new(-2, 2, 2), new(0, 5, -2), new(0, 5, 2),
        ];
        var mesh = new Mesh
        {
            Positions = corners,
            Triangles = Mesh.Pack([0, 4, 1, 1, 4, 5, 2, 6, 3, 3, 6, 7, 4, 8, 5, 6, 9, 7, 4, 7, 9, 4, 9, 8, 5, 8, 9, 5, 9, 6]),
        };
        mesh.Changed();
        return mesh;
    }

    /// <summary>
    /// At height y the house reaches 2 * (5 - y) / 3 to either side of the ridge: 0.8 at 3.8, so
    /// 0.4 hits, but 0.33 at 4.5, so 1.7 misses. A plain box of 4 by 5 would fail the last two
    /// rows.
    /// </summary>
    [Theory]
    [InlineData("the wall", 1.9f, 0.5f, true)]
    [InlineData("the roof", 0.4f, 3.8f, true)]
    [InlineData("the ridge", 0f, 4.9f, true)]
    [InlineData("the sky beside the ridge", 1.7f, 4.5f, false)]
    [InlineData("the sky above the eaves", -1.8f, 3.6f, false)]
    public void A_tap_beside_a_roof_reaches_what_lies_behind(string where, float x, float y, bool isHouse)
    {
        var house = new SceneObject("house");
        house.Add<MeshRenderer>().Mesh = House();
        Girth.Of(house).Enclose(house, isPassable: false);
        Assert.True(isHouse == Cast.Ray(new Ray(new Vector3(x, y, -10), Vector3.UnitZ), 30f, out _), where);
    }
}
