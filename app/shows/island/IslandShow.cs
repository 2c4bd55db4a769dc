using System.Numerics;
using Engine.Rendering;

namespace App.Shows;

/// <summary>The first island in the morning sun, with Mewkins out for a walk.</summary>
static class IslandShow
{
    static readonly Material Toon = new("Toon");

    [Show("island-still")]
    public static void Build()
    {
        AddCamera(new Vector3(-19.5f, 18.4f, -28f), new Vector3(-0.4f, 0.8f, -1.2f)).FieldOfView = 26;
        BuildWithoutCamera();
    }

    public static void BuildWithoutCamera()
    {
        LocalContent.Mount();
        AddSun();
        Assets.Load<ProjectorCloudProfile>("terrain/cld_ter_0101").Apply();
        Assets.Load<Template>("show/island").Instantiate();
        foreach (var (i, x, z, yaw) in ((int, float, float, float)[])[
            (0, 0.4f, -4.3f, 190), (1, 0.3f, -9f, 170), (2, -0.7f, -2.4f, 160), (3, 3f, -2.7f, 210), (4, -3.4f, -2.6f, 175),
        ])
            MewkinShow.Add(i, new Vector3(x, z > -4.4f ? 1.15f : 0.45f, z), yaw);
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
        camera.Owner.Add<Vorneth.Previewer.SimpleMobileCameraController>();
        return camera;
    }

    public static MeshRenderer Place(string name, Mesh mesh, Material material, Vector3 at, Transform? parent = null)
    {
        var placed = new SceneObject(name, parent).Add<MeshRenderer>();
        placed.Transform.LocalPosition = at;
        (placed.Mesh, placed.SharedMaterial) = (mesh, material);
        return placed;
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
