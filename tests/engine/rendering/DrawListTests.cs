using System.Numerics;
using Engine.Rendering;
using Xunit;

namespace Engine.Tests.Rendering;

public sealed class DrawListTests
{
    readonly DrawList list = new();
    readonly CameraView view;

    public DrawListTests()
    {
        _ = new World();
        view = new CameraView(null, Matrix4x4.Identity, Projections.Perspective(60, 1, 0.1f, 100), 1);
    }

    static readonly Mesh Cube = Box("cube"), Ball = Box("ball");

    static Mesh Box(string name)
    {
        var mesh = new Mesh { Name = name, Positions = [-Vector3.One / 2, Vector3.One / 2, Vector3.UnitY / 2], Triangles = [0, 1, 2] };
        mesh.Changed();
        return mesh;
    }

    static MeshRenderer Put(float z, Material material, Mesh? mesh = null, float x = 0)
    {
        var renderer = new SceneObject("thing").Add<MeshRenderer>();
        renderer.Transform.Position = new Vector3(x, 0, z);
        (renderer.Mesh, renderer.SharedMaterial) = (mesh ?? Cube, material);
        return renderer;
    }

    void Collect() => list.CollectParts(RenderWorld.Current.Renderers, view);

    [Theory]
    [InlineData(-13f, true)]
    [InlineData(-11f, false)]
    [InlineData(-5f, true, true)]
    [InlineData(-1.8f, false, true)]
    [InlineData(5f, false, true)]
    [InlineData(11f, true)]
    public void What_casts_its_shadow_beside_the_picture_or_under_its_cover_is_left_out(float x, bool isLeftOut, bool isCovered = false)
    {
        // The picture's left half may be covered, and the light falls to the right by as much as down.
        var picture = Projections.Orthographic(10, 10, -10, 10);
        var cover = isCovered ? Frustum.Through(new Rect(0, 0, 0.5f, 1), picture) : (Frustum?)null;
        var shadows = new HiddenShadows(new Frustum(picture), cover, Vector3.Normalize(new Vector3(1, -1, 0)), Ground: -1);
        Put(0, new Material("Toon"), x: x);
        var found = new List<Renderer>();
        Collect();
        list.FindCasters(new Frustum(Projections.Orthographic(20, 20, -10, 10)), shadows, found);
        Assert.Equal(isLeftOut, found is []);
    }

    /// <summary>Drivers that draw with the processor have textures in the game's memory.</summary>
    [Fact]
    public void A_texture_is_whole_once_somebody_sees_it_from_nearby()
    {
        using var window = new Window("test", 64, 64, DrawingWay.Processor);
        var texture = new Texture(64, 64, new byte[64 * 64 * 4]) { Mipmaps = true }.Packed();
        var square = new Mesh
        {
            Positions = [default, Vector3.UnitY, Vector3.One - Vector3.UnitZ, Vector3.UnitX],
            Uvs = [default, Vector2.UnitY, Vector2.One, Vector2.UnitX],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        square.Changed();
        var thing = Put(0, new Material("Toon") { MainTexture = texture }, square);
        // At a distance of 1 a unit takes 100 pixels.
        var near = new CameraView(null, Matrix4x4.Identity, Projections.Perspective(90, 1, 0.1f, 100), 1, pictureHeight: 200);
        List<int?> halvings = [];
        foreach (var distance in (float[])[5, 2, 5])
        {
            thing.Transform.Position = new Vector3(0, 0, distance);
            list.CollectParts(RenderWorld.Current.Renderers, near);
            halvings.Add(texture.Halvings);
        }
        Assert.Equal([1, 0, 0], halvings);
    }

    [Fact]
    public void Equal_values_share_one_call_whoever_owns_them()
    {
        var texture = new Texture(1, 1, new byte[4]);
        var shared = new Material("Toon") { MainTexture = texture };
        for (var i = 0; i < 5; i++)
            Put(5 + i, shared).Material!.Set("_Color", new Color(i / 5f, 0, 0));
        var last = Put(5, new Material("Toon") { MainTexture = texture });
        last.Values.Set("_Color", Color.White);
        last.Material!.Set("_AddColor_ForHightlight", Color.Clear);
        Collect();
        Assert.Equal(6, Assert.Single(list.Opaque.ToArray()).Count);
        Assert.Equal([0f, 0.2f, 0.4f, 0.6f, 0.8f, 1f], list.Instances.ToArray().Select(i => i.Value0.X).Order());
    }

    public static TheoryData<string, Action<MeshRenderer>> Differences => new()
    {
        { "mesh", r => r.Mesh = Ball },
        { "texture", r => r.Material!.MainTexture = new Texture(1, 1, new byte[4]) },
        { "own texture", r => r.Values.Set("_MainTex", new Texture(1, 1, new byte[4])) },
        { "keyword", r => r.Material!.Enable("ENABLE_DITHER") },
        { "state", r => r.Material!.State = r.Material.State with { Cull = Cull.None } },
        { "own value that is only the shader's default", r => r.Values.Set("_RimLift", 0f) },
        { "plain value", r => r.Material!.Set("_MainTex_ST", new Vector4(2, 2, 0, 0)) },
    };

    [Theory, MemberData(nameof(Differences))]
    public void What_differs_is_drawn_apart(string what, Action<MeshRenderer> change)
    {
        var material = new Material("Toon");
        material.Set("_RimLift", 0.5f);
        Put(5, material);
        var other = Put(5, material);
        Collect();
        Assert.Equal(1, list.Opaque.Length);
        change(other);
        Collect();
        Assert.True(list.Opaque.Length == 2, what);
    }

    [Fact]
    public void Opaque_near_first_transparent_far_first()
    {
        foreach (var z in new[] { 30f, 10f, 20f })
        {
            Put(z, new Material("Toon") { MainTexture = new Texture(1, 1, new byte[4]) });
            Put(z, new Material("Sprite") { MainTexture = new Texture(1, 1, new byte[4]) });
        }
        Collect();
        Assert.Equal([10f, 20f, 30f], Depths(list.Opaque));
        Assert.Equal([30f, 20f, 10f], Depths(list.Transparent));
    }

    [Fact]
    public void Sorting_order_and_above_everything_come_before_distance()
    {
        var sprite = new Material("Sprite");
        Put(10, sprite).SortingOrder = 1;
        Put(40, new Material("Toon")).AboveEverything = true;
        Put(30, sprite).SortingOrder = 2;
        Put(20, sprite).SortingOrder = -3;
        Collect();
        Assert.Empty(list.Opaque.ToArray());
        Assert.Equal([20f, 10f, 30f, 40f], list.Instances.ToArray().Select(i => i.Row2.W));
        Assert.True(list.Transparent[^1].Above);
    }

    [Fact]
    public void A_higher_sorting_layer_comes_after_every_order_of_a_lower_one()
    {
        SortingLayers.Names = ["Default", "Front"];
        var sprite = new Material("Sprite");
        Put(10, sprite).SortingLayer = SortingLayers.Find("Front");
        Put(20, sprite).SortingOrder = 900;
        Put(30, sprite).SortingLayer = SortingLayers.Find("unknown");
        Collect();
        SortingLayers.Names = ["Default"];
        Assert.Equal([30f, 20f, 10f], list.Instances.ToArray().Select(i => i.Row2.W));
    }

    [Fact]
    public void Only_what_the_view_can_see_is_listed()
    {
        var material = new Material("Toon");
        Put(-5, material);
        Put(5, material, x: 30);
        Put(5, material).Owner.Layer = 3;
        Put(5, material).Owner.SetActive(false);
        Put(5, material).Destroy();
        World.Current.Step(0.1f);
        Collect();
        Assert.Empty(list.Opaque.ToArray());
        var moved = Put(-5, material);
        Collect();
        moved.Transform.Position = new Vector3(0, 0, 5);
        Collect();
        Assert.Equal(1, list.Opaque.Length);
    }

    [Theory]
    [InlineData(5, 1, 9)]
    [InlineData(50, 1, 6)]
    [InlineData(50, 12, 9)]
    public void What_is_small_in_the_picture_gets_the_coarse_triangles(float depth, float size, int indices)
    {
        var mesh = Box("stone");
        mesh.Triangles = [0, 1, 2, 2, 1, 0, 0, 1, 2];
        mesh.CoarseShapes =
        [
            new() { Triangles = [0, 1, 2, 2, 1, 0], Error = 0.05f },
            new() { Triangles = [0, 1, 2], Error = 0.05f, CastsOnly = true },
        ];
        mesh.Changed();
        Put(depth, new Material("Toon"), mesh).Transform.LocalScale = new Vector3(size);
        list.CollectParts(RenderWorld.Current.Renderers, new CameraView(null, Matrix4x4.Identity, view.Projection, 1, pictureHeight: 500));
        Assert.Equal(indices, list.Opaque[0].IndexCount);
        list.CollectCasters(RenderWorld.Current.Renderers, view, pixelsPerUnit: 10);
        Assert.Equal((size > 1 ? 0 : 15, size > 1 ? 9 : 3), (list.Opaque[0].FirstIndex, list.Opaque[0].IndexCount));
    }

    float[] Depths(ReadOnlySpan<DrawBatch> batches) => [.. batches.ToArray().Select(b => list.Instances[b.FirstInstance].Row2.W)];
}
