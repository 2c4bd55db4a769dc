using System.Numerics;
using Engine.Rendering;

namespace Game.Tests.Rendering;

public class WaterTests
{
    readonly World world = new();

    [Theory]
    [InlineData(VertexFormat.Float16, new byte[] { 0, 0x3E }, 1.5f)]
    [InlineData(VertexFormat.UNorm8, new byte[] { 255 }, 1f)]
    [InlineData(VertexFormat.SNorm8, new byte[] { 129 }, -1f)]
    [InlineData(VertexFormat.SNorm16, new byte[] { 0x01, 0x80 }, -1f)]
    [InlineData(VertexFormat.SInt16, new byte[] { 0xFE, 0xFF }, -2f)]
    [InlineData(VertexFormat.UInt32, new byte[] { 0, 1, 0, 0 }, 256f)]
    public void Numbers_are_read_as_their_format_says(VertexFormat format, byte[] bytes, float expected)
    {
        Assert.Equal(expected, WaterHelper.Read(format, bytes));
        Assert.Throws<IndexOutOfRangeException>(() => WaterHelper.Read(format, bytes.AsSpan(1)));
    }

    [Fact]
    public void A_large_water_falls_into_pieces_that_lie_where_it_lay()
    {
        world.TakeThread();
        var sea = Plane(side: 100);
        var surface = new SceneObject("sea").Add<MeshRenderer>();
        (surface.Mesh, surface.SharedMaterial) = (sea, new Material("Sea"));
        var divider = surface.Owner.Add<WaterSurfaceDivider>();
        world.StepUntil(() => divider.Pieces.Count > 0);
        Assert.Equal(100, divider.Pieces.Count);
        Assert.Equal(sea.Triangles.Length, divider.Pieces.Sum(piece => piece.Mesh!.Triangles.Length));
        Assert.Equal(
            ("sea #(3,7)/(10,10)", true),
            (
                divider.Pieces[73].Owner.Name,
                new Bounds(new(-20.5f, -1, 19.5f), new(-9.5f, 1, 30.5f)).Contains(divider.Pieces[73].Bounds.Center)));
        Assert.Empty(surface.SharedMaterials);
    }

    /// <summary>Around the middle, a unit for each square.</summary>
    static Mesh Plane(int side)
    {
        var mesh = new Mesh { Name = "sea", Positions = new Vector3[(side + 1) * (side + 1)], Triangles = new ushort[side * side * 6] };
        for (var i = 0; i < mesh.Positions.Length; i++)
            mesh.Positions[i] = new Vector3(i % (side + 1) - side / 2f, 0, i / (side + 1) - side / 2f);
        for (var i = 0; i < side * side; i++)
        {
            var corner = i / side * (side + 1) + i % side;
            Array.ConvertAll(
                [corner, corner + side + 1, corner + 1, corner + 1, corner + side + 1, corner + side + 2],
                static index => (ushort)index).CopyTo(mesh.Triangles, i * 6);
        }
        mesh.Changed();
        return mesh;
    }

    [Fact]
    public void The_picture_of_what_lies_in_the_water_spans_its_surface()
    {
        var stone = new SceneObject("stone").Add<MeshRenderer>();
        (stone.Mesh, stone.Transform.Position) = (Plane(2), new Vector3(10, -3, 5));
        var place = Matrix4x4.CreateTranslation(10, 0, 0);
        var (view, projection) = WaterHelper.GetVPMatrix(place, new Bounds(new(-20, 0, -10), new(20, 0, 10)), [stone]);
        var seen = Vector3.Transform(stone.Transform.Position with { X = 20 }, view * projection);
        Assert.Equal((0.5f, 0.5f), (seen.X, seen.Y));
    }

    [Theory]
    [InlineData(512, 256, SDFOutlineBase.SDFConfig.POT._256, 256, 128)]
    [InlineData(100, 300, SDFOutlineBase.SDFConfig.POT._256, 85, 256)]
    public void An_outline_fades_with_the_way_from_the_shape(
        int width, int height, SDFOutlineBase.SDFConfig.POT size, int mapWidth, int mapHeight)
    {
        var texture = new Texture(width, height, [.. Enumerable.Repeat((byte)255, width * height * 4)]);
        var config = new SDFOutlineBase.SDFConfig(size, 1.5f);
        var map = SDFOutlineBase.MapOf(texture, config);
        Assert.Equal((mapWidth, mapHeight), (map.SDF.Width, map.SDF.Height));
        var row = Enumerable.Range(0, mapWidth / 2).Select(x => (int)map.SDF.Pixels[(mapHeight / 2 * mapWidth + x) * 4]).ToArray();
        Assert.Equal(row.Order(), row);
        Assert.Equal((true, 255), (row[0] < 255, row[^1]));
        Assert.Same(map, SDFOutlineBase.MapOf(texture, config));
    }

    [Fact]
    public void A_disc_of_rings_is_closed()
    {
        var disc = new SceneObject("disc").Add<MeshRenderer>().Owner.Add<ProceduralMesh>();
        disc.Rebuild();
        var mesh = disc.Get<MeshRenderer>()!.Mesh!;
        Assert.Equal((12, 48, "12 48"), (mesh.Positions.Length, mesh.Triangles.Length, mesh.Name));
        Assert.Equal(20 / 3f, mesh.Positions[^1].Length(), 0.01f);
    }
}
