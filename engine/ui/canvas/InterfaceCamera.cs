using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Cameras for canvases that post effects should reach, or that are switched together. They show the world of the
/// interface, where a unit is a pixel.
/// </summary>
public static class InterfaceCamera
{
    /// <summary>Room for models in front of the images and behind them.</summary>
    const float Depth = 2000;

    public static Camera Create(string name, float order = 0)
    {
        var camera = new SceneObject(name).Add<Camera>();
        (camera.IsInterface, camera.Orthographic, camera.Order) = (true, true, order);
        (camera.Clear, camera.LayerMask, camera.Shadows) = (ClearRule.Nothing, 0, false);
        return camera;
    }

    /// <summary>Keeps the camera on the picture's pixels. Move an object above it to shake the interface.</summary>
    internal static void Aim(Camera camera, Vector2 picture)
    {
        if (!camera.IsInterface || !camera.Orthographic)
            return;
        (camera.OrthographicSize, camera.Near, camera.Far) = (picture.Y / 2, 0, 2 * Depth);
        camera.Transform.LocalPosition = new Vector3(picture / 2, -Depth);
    }
}
