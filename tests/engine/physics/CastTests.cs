using System.Numerics;
using Engine.Physics;
using Engine.Rendering;
using Xunit;

namespace Engine.Tests;

public sealed class CastTests
{
    readonly World world = new();

    static T Place<T>(Vector3 at, int layer = 0, float scale = 1, Vector3 euler = default) where T : Collider
    {
        var thing = new SceneObject(typeof(T).Name) { Layer = layer };
        (thing.Transform.Position, thing.Transform.LocalScale, thing.Transform.Euler) = (at, new Vector3(scale), euler);
        return thing.Add<T>();
    }

    /// <summary>A box of 24 triangles a side, so that its tree has some depth.</summary>
    static Mesh BoxMesh(int cells = 4)
    {
        var (positions, triangles) = (new List<Vector3>(), new List<int>());
        foreach (var (normal, right) in new[]
        {
            (Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitY), (Vector3.UnitY, Vector3.UnitZ),
            (-Vector3.UnitY, Vector3.UnitZ), (Vector3.UnitZ, Vector3.UnitX), (-Vector3.UnitZ, Vector3.UnitX),
        })
        {
            var up = Vector3.Cross(normal, right);
            for (var cell = 0; cell < cells * cells; cell++)
            {
                var (x, y) = (cell % cells, cell / cells);
                int[] corners = [At(x, y), At(x + 1, y), At(x + 1, y + 1), At(x, y + 1)];
                triangles.AddRange([corners[0], corners[1], corners[2], corners[0], corners[2], corners[3]]);
            }

            int At(int x, int y)
            {
                positions.Add(normal / 2 + right * ((float)x / cells - 0.5f) + up * ((float)y / cells - 0.5f));
                return positions.Count - 1;
            }
        }
        var mesh = new Mesh { Positions = [.. positions], Triangles = Mesh.Pack(triangles) };
        mesh.Changed();
        return mesh;
    }

    public static TheoryData<string, Vector3, Vector3, float?> Rays => new()
    {
        { "box", new(0, 0, -5), Vector3.UnitZ, 4f },
        { "box", new(0, 0.9f, -5), Vector3.UnitZ, 4f },
        { "box", new(0, 1.1f, -5), Vector3.UnitZ, null },
        { "box", new(0, 0, -5), -Vector3.UnitZ, null },
        { "box", Vector3.Zero, Vector3.UnitZ, null },
        { "sphere", new(0, 0, -5), Vector3.UnitZ, 4f },
        { "sphere", new(0, 0.8f, -5), Vector3.UnitZ, 4.4f },
        { "sphere", new(0, 1.1f, -5), Vector3.UnitZ, null },
        { "capsule", new(0, 0, -5), Vector3.UnitZ, 4f },
        { "capsule", new(0, 5, 0), -Vector3.UnitY, 3f },
        { "capsule", new(0.8f, 5, 0), -Vector3.UnitY, 3.4f },
    };

    [Theory]
    [MemberData(nameof(Rays))]
    public void A_ray_meets_each_shape_where_it_begins(string shape, Vector3 from, Vector3 direction, float? distance)
    {
        var at = new Vector3(10, 2, -3);
        Collider collider = shape switch
        {
            "box" => Place<BoxCollider>(at, scale: 2),
            "sphere" => Place<SphereCollider>(at, scale: 2),
            _ => Place<CapsuleCollider>(at, scale: 2),
        };
        Assert.Equal(distance is not null, Cast.Ray(new Ray(at + from, direction), 100, out var hit));
        if (distance is not { } expected)
            return;
        Assert.Same(collider, hit.Collider);
        Assert.Equal(expected, hit.Distance, 0.001f);
        Assert.Equal(0, Vector3.Distance(hit.Point, at + from + direction * expected), 0.001f);
        Assert.True(Vector3.Dot(hit.Normal, direction) < 0);
        Assert.False(Cast.Ray(new Ray(at + from, direction), expected - 0.01f, out _));
    }

    /// <summary>The same box as a shape and as triangles: two quite different ways to the same answers.</summary>
    [Fact]
    public void Casts_agree_on_a_box_and_its_mesh()
    {
        var random = new Random(7);
        var box = Place<BoxCollider>(new(1, 2, 3), layer: 1, scale: 2, euler: new(20, 30, 40));
        var mesh = Place<MeshCollider>(new(1, 2, 3), layer: 2, scale: 2, euler: new(20, 30, 40));
        mesh.Mesh = BoxMesh();
        var met = 0;
        for (var i = 0; i < 500; i++)
        {
            var from = box.Transform.Position + Direction() * 6;
            var direction = Vector3.Normalize(box.Transform.Position + Direction() * 1.7f - from);
            Check(
                Cast.Ray(new Ray(from, direction), 20, out var first, 1 << 1), first,
                Cast.Ray(new Ray(from, direction), 20, out var second, 1 << 2), second);
            Check(
                Cast.Sphere(from, 0.5f, direction, 20, out first, 1 << 1), first,
                Cast.Sphere(from, 0.5f, direction, 20, out second, 1 << 2), second);
            var turn = Quaternion.CreateFromAxisAngle(Direction(), 1);
            var half = new Vector3(0.2f, 0.4f, 0.6f);
            Check(
                Cast.Box(from, half, turn, direction, 20, out first, 1 << 1), first,
                Cast.Box(from, half, turn, direction, 20, out second, 1 << 2), second);
        }
        Assert.InRange(met, 700, 1490);

        Vector3 Direction() => Vector3.Normalize(new(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f));

        void Check(bool onBox, Hit box, bool onMesh, Hit mesh)
        {
            Assert.Equal(onBox, onMesh);
            if (!onBox)
                return;
            met++;
            Assert.Equal(box.Distance, mesh.Distance, 0.005f);
        }
    }

    [Fact]
    public void Moves_and_switches_count_at_once()
    {
        var parent = new SceneObject("parent");
        var box = Place<BoxCollider>(default);
        box.Transform.SetParent(parent.Transform);
        Assert.True(Sees(0));
        parent.Transform.Position = new(7, 0, 0);
        Assert.True(!Sees(0) && Sees(7));
        box.Size = new(20, 1, 1);
        Assert.True(Sees(0));
        box.Enabled = false;
        Assert.False(Sees(7));
        box.Enabled = true;
        box.Destroy();
        Assert.False(Sees(7));

        static bool Sees(float x) => Cast.Ray(new Ray(new(x, 5, 0), -Vector3.UnitY), 10, out _);
    }

    [Fact]
    public void Many_hits_come_nearest_first_from_the_asked_layers()
    {
        var far = Place<BoxCollider>(new(0, 0, 9), layer: 3);
        var near = Place<SphereCollider>(new(0, 0, 3), layer: 3);
        Place<BoxCollider>(new(0, 0, 2), layer: 4);
        var middle = Place<CapsuleCollider>(new(0, 0, 6));
        var hits = new Hit[8];
        var ray = new Ray(default, Vector3.UnitZ);
        Assert.Equal(3, Cast.Ray(ray, 100, hits, 1 << 3 | 1));
        Assert.Equal([near, middle, far], hits[..3].Select(h => h.Collider));
        Assert.Equal(2, Cast.Ray(ray, 100, hits.AsSpan(0, 2), 1 << 3 | 1));
        Assert.Equal([near, middle], hits[..2].Select(h => h.Collider));
    }

    [Fact]
    public void What_a_body_touches_at_its_start_is_met_after_no_way()
    {
        var touched = Place<BoxCollider>(default);
        var ahead = Place<BoxCollider>(new(0, 0, 3));
        var hits = new Hit[4];
        Assert.Equal(1, Cast.Sphere(new(0, 0.7f, 0), 0.3f, Vector3.UnitZ, 0, hits));
        Assert.Equal((touched, 0f), (hits[0].Collider, hits[0].Distance));
        Assert.Equal(0, Cast.Sphere(new(0, 0.9f, 0), 0.3f, default, 0, hits));
        Assert.Equal(2, Cast.Box(default, new(0.2f), Quaternion.Identity, Vector3.UnitZ, 5, hits));
        Assert.Equal((ahead, 2.3f), (hits[1].Collider, MathF.Round(hits[1].Distance, 3)));

        var found = new Collider[4];
        Assert.Equal(2, Overlap.Sphere(new(0, 0, 1.5f), 1.1f, found));
        Assert.Equal(1, Overlap.Box(new(0, 0, 1), new(0.1f, 0.1f, 0.6f), Quaternion.Identity, found));
    }

    [Fact]
    public void A_surface_is_met_from_its_front_only()
    {
        var floor = Place<MeshCollider>(default);
        floor.Mesh = new Mesh { Positions = [new(-1, 0, -1), new(-1, 0, 1), new(1, 0, 1), new(1, 0, -1)], Triangles = [0, 1, 2, 0, 2, 3] };
        floor.Mesh.Changed();
        Assert.True(Cast.Ray(new Ray(Vector3.UnitY, -Vector3.UnitY), 5, out var hit));
        Assert.Equal(Vector3.UnitY, hit.Normal);
        Assert.False(Cast.Ray(new Ray(-Vector3.UnitY, Vector3.UnitY), 5, out _));
    }

    [Fact]
    public void Two_overlap_where_their_shapes_do_and_follow_their_objects()
    {
        var box = Place<BoxCollider>(default, scale: 4);
        var ball = Place<SphereCollider>(new(1, 0, 0));
        Assert.True(box.Overlaps(ball) && ball.Overlaps(box));
        // The boxes around them still touch.
        ball.Transform.Position = new(2.4f, 2.4f, 0);
        Assert.False(box.Overlaps(ball));
    }

    [Fact]
    public void A_ray_among_a_thousand_colliders_is_quick_and_takes_no_memory()
    {
        for (var i = 0; i < 1000; i++)
            Place<BoxCollider>(new(i % 32 * 3, 0, i / 32 * 3));
        var ray = new Ray(new(30, 5, 30), -Vector3.UnitY);
        Assert.Equal(0, Timing.BytesOf(500, Shoot));
        Timing.AssertWithin(0.3, Shoot);

        void Shoot() => Assert.True(Cast.Ray(ray, 10, out _));
    }
}
