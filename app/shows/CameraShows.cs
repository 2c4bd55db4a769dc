using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Mewkin2;

namespace App.Shows;

/// <summary>The first island to look around on: drag, flick, wheel, pinch and turn.</summary>
static class CameraShows
{
    [Show("island")]
    static void Play()
    {
        Open();
        CameraManager.I.FirstZoomIn();
    }

    /// <summary>The island with the game's own camera, input, effects and light.</summary>
    public static void Open()
    {
        BuiltContent.Mount();
        Assets.Load<Template>("Common/UI/CommonUI").Instantiate();
        Assets.Load<Template>("Game/Core").Instantiate();
        QualityManager.Start();
        IslandShow.BuildWithoutCamera();
        LayLand();
        AddArea();
        CameraManager.I.StartRoutine(CameraManager.I.Prepare());
    }

    /// <summary>What fingers hold on to: the ground, and the sea's surface around it.</summary>
    static void LayLand()
    {
        var ground = World.Current.FindByName("ground")!;
        ground.Layer = LayerDefine.FieldDragTarget;
        ground.Add<MeshCollider>().Mesh = ground.Get<MeshRenderer>()!.Mesh;
        var sea = new SceneObject("SeaSurface") { Layer = LayerDefine.FieldDragTarget }.Add<BoxCollider>();
        (sea.Center, sea.Size) = (new Vector3(0, -0.5f, 0), new Vector3(600, 1, 600));
    }

    static void AddArea()
    {
        var area = new SceneObject("Area").Add<AreaControl>();
        area.SetCameraRanges(
            near: new CameraMovementRange(new(0, 0, -1), new(30, 1, 30)), far: new CameraMovementRange(new(0, 0, -2), new(12, 1, 14)),
            bounds: new CameraMovementRange(Vector3.Zero, new(300, 1, 300)));
        area.SetCamera(null, -24, 44);
        area.DefaultLookAt = new Vector3(-1, 0.8f, -3);
        area.UpdateAllCameraMovementRange();
        CameraManager.I.Control.Area = area;
        area.ApplyCameraParam(true);
    }
}
