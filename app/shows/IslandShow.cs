using System.Numerics;
using Engine;
using Engine.Rendering;

namespace App.Shows;

/// <summary>A small piece of island in the morning sun.</summary>
static class IslandShow
{
    static readonly Material Toon = new("Toon");

    [Show("island")]
    public static void Build()
    {
        var terrain = new Terrain(11f);
        AddSun();
        AddCamera(new Vector3(0, 14.5f, -24.5f), new Vector3(0, 0.4f, -2.6f));
        Place("Ground", terrain.Ground(), new Material(Toon) { MainTexture = terrain.Paint() }, default);
        Place("Sea", terrain.Sea(), new Material("Sea"), default).CastsShadow = false;
        foreach (var (x, z, size) in new[] { (-5.5f, 4.5f, 1.1f), (0.3f, 6.5f, 1.25f), (5.8f, 4.4f, 1f), (-6.8f, -1.2f, 0.9f), (7f, -0.5f, 0.95f) })
            AddTree(terrain, new Vector2(x, z), size);
        AddHouse(terrain, new Vector2(-3.4f, 1.8f), 20, "#F2785C");
        AddHouse(terrain, new Vector2(3.6f, 1.6f), -18, "#5DB5AC");
        AddCat(terrain, new Vector2(-1.9f, -2.2f), 165, "#F4EBDC", "#E2605A");
        AddCat(terrain, new Vector2(0.2f, -3.4f), 182, "#F29A3F", "#4E9D94");
        AddCat(terrain, new Vector2(2.4f, -1.9f), 200, "#7B7590", "#F2C04A");
    }

    public static void AddSun()
    {
        var sun = new SceneObject("Sun");
        sun.Transform.Rotation = Light.UsualRotation;
        sun.Add<Light>();
    }

    public static Camera AddCamera(Vector3 from, Vector3 to)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = from;
        camera.Transform.LookAt(to);
        camera.FieldOfView = 34;
        return camera;
    }

    public static MeshRenderer Place(string name, Mesh mesh, Material material, Vector3 at, Transform? parent = null)
    {
        var placed = new SceneObject(name, parent).Add<MeshRenderer>();
        placed.Transform.LocalPosition = at;
        (placed.Mesh, placed.SharedMaterial) = (mesh, material);
        return placed;
    }

    static Transform Stand(string name, Terrain terrain, Vector2 at, float yaw)
    {
        var root = new SceneObject(name).Transform;
        root.Position = new Vector3(at.X, terrain.HeightAt(at), at.Y);
        root.Euler = new Vector3(0, yaw, 0);
        return root;
    }

    static void AddTree(Terrain terrain, Vector2 at, float size)
    {
        var root = Stand("Tree", terrain, at, at.X * 70);
        root.LocalScale = new Vector3(size);
        Place("Trunk", Shapes.Blob(new Vector3(0.4f, 1.6f, 0.4f), Color.Hex("#B98354"), 0.4f), Toon, new Vector3(0, 0.6f, 0), root);
        Place("Leaves", Shapes.Blob(new Vector3(2.3f, 1.9f, 2.3f), Color.Hex("#6FB552")), Toon, new Vector3(0, 2f, 0), root);
        Place("Top", Shapes.Blob(new Vector3(1.5f, 1.4f, 1.5f), Color.Hex("#7CC05C")), Toon, new Vector3(0.15f, 2.9f, 0), root);
    }

    static void AddHouse(Terrain terrain, Vector2 at, float yaw, string roof)
    {
        var root = Stand("House", terrain, at, yaw);
        Place("Wall", Shapes.Blob(new Vector3(2.4f, 2f, 2f), Color.Hex("#FFF1DC"), 1f), Toon, new Vector3(0, 0.9f, 0), root);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var slope = Place("Roof", Shapes.Blob(new Vector3(2.3f, 0.32f, 2.7f), Color.Hex(roof), 0.9f), Toon, new Vector3(side * 0.78f, 2.2f, 0), root);
            slope.Transform.LocalEuler = new Vector3(0, 0, side * -40);
        }
        Place("Gable", Shapes.Blob(new Vector3(1.5f, 1.5f, 1.7f), Color.Hex("#FFF1DC"), 1f), Toon, new Vector3(0, 1.75f, 0), root).Transform.LocalEuler = new Vector3(0, 0, 45);
        Place("Door", Shapes.Blob(new Vector3(0.7f, 1.2f, 0.2f), Color.Hex("#B98354"), 0.5f), Toon, new Vector3(0, 0.6f, -1f), root);
        Place("Sign", Shapes.Blob(new Vector3(0.7f, 0.7f, 0.2f), Color.Hex("#FFC93C")), Toon, new Vector3(0, 1.7f, -1.02f), root);
    }

    static void AddCat(Terrain terrain, Vector2 at, float yaw, string fur, string dress)
    {
        var root = Stand("Cat", terrain, at, yaw);
        root.LocalScale = new Vector3(0.9f);
        MakeCat(root, fur, dress);
    }

    public static void MakeCat(Transform root, string fur, string dress)
    {
        var (furColor, dark) = (Color.Hex(fur), Color.Hex("#4A3428"));
        Place("Body", Shapes.Blob(new Vector3(0.8f, 0.95f, 0.7f), Color.Hex(dress)), Toon, new Vector3(0, 0.55f, 0), root);
        Place("Head", Shapes.Blob(new Vector3(1.3f, 1.05f, 1.1f), furColor), Toon, new Vector3(0, 1.45f, 0), root);
        Place("Muzzle", Shapes.Blob(new Vector3(0.5f, 0.32f, 0.3f), Color.Hex("#FFF6E0")), Toon, new Vector3(0, 1.25f, 0.45f), root);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Place("Ear", Shapes.Blob(new Vector3(0.34f, 0.55f, 0.25f), furColor), Toon, new Vector3(side * 0.4f, 1.95f, 0), root);
            Place("Eye", Shapes.Blob(new Vector3(0.13f, 0.2f, 0.1f), dark), Toon, new Vector3(side * 0.32f, 1.42f, 0.49f), root);
            Place("Arm", Shapes.Blob(new Vector3(0.24f, 0.5f, 0.24f), furColor), Toon, new Vector3(side * 0.45f, 0.65f, 0.05f), root);
            Place("Foot", Shapes.Blob(new Vector3(0.28f, 0.3f, 0.36f), furColor), Toon, new Vector3(side * 0.2f, 0.12f, 0.05f), root);
        }
        Place("Tail", Shapes.Blob(new Vector3(0.2f, 0.2f, 0.8f), furColor), Toon, new Vector3(0, 0.4f, -0.55f), root);
    }
}
