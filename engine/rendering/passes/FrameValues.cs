using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>What all shaders of one picture read; the same fields as the block Frame in Common.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
struct FrameValues()
{
    public Matrix4x4 ViewProjection;
    public Matrix4x4 ShadowProjection;

    /// <summary>The last part is the time.</summary>
    public Vector4 CameraPlace;

    /// <summary>Towards the sun; the last part is how much the spotlight leaves of the rest.</summary>
    public Vector4 SunDirection;

    /// <summary>The last part is the strength of shadows.</summary>
    public Vector4 Sun;
    public Vector4 Shade;
    public Vector4 Rim;

    /// <summary>The last part is the most that haze covers.</summary>
    public Vector4 Haze;

    /// <summary>Where haze begins, one over its length, and how far above a surface to look for its shadow.</summary>
    public Vector4 Ranges;
    public Vector4 PictureSize;

    /// <summary>
    /// From the picture's lower left corner to the eye, and what each pixel to the right and
    /// upwards adds. The first one's last part is 1 in perspective.
    /// </summary>
    public Vector4 EyeCorner = new(0, 0, -1, 0);
    public Vector4 EyeRight;
    public Vector4 EyeUp;

    /// <summary>Lets shaders tell from where things are seen.</summary>
    public void SetEye(Camera camera, in Matrix4x4 viewProjection, Texture picture)
    {
        if (camera.Orthographic)
        {
            EyeCorner = new Vector4(-camera.Transform.Forward, 0);
            return;
        }
        Matrix4x4.Invert(viewProjection, out var back);
        var eye = camera.Transform.Position;
        var corner = From(-1, -1);
        EyeCorner = new(corner, 1);
        EyeRight = new((From(1, -1) - corner) / picture.Width, 0);
        EyeUp = new((From(-1, 1) - corner) / picture.Height, 0);

        Vector3 From(float x, float y) => eye - Projections.Unproject(x, y, 1, back);
    }

    /// <summary>Whether some of the picture lies above the horizon.</summary>
    public readonly bool LooksUp => EyeCorner.Y + Math.Min(0, EyeRight.Y * PictureSize.X) + Math.Min(0, EyeUp.Y * PictureSize.Y) < 0;

    public static Vector4 SizeOf(Texture picture) => new(picture.Width, picture.Height, 1f / picture.Width, 1f / picture.Height);

    public void SetLight(Light? light, float leftBySpotlight)
    {
        var towards = -Vector3.Transform(Vector3.UnitZ, light?.Transform.Rotation ?? Light.UsualRotation);
        SunDirection = new Vector4(towards, leftBySpotlight);
        var (tint, intensity) = (light?.Color ?? Color.White, light?.Intensity ?? 1f);
        Sun = Shown((light?.Sun ?? new Vector3(1.08f, 1.02f, 0.90f)) * new Vector3(tint.R, tint.G, tint.B) * intensity);
        Shade = Shown(light?.Shade ?? new Vector3(0.50f, 0.46f, 0.74f));
        Rim = light?.Rim ?? new Color(1f, 0.93f, 0.76f, 0.35f);
    }

    /// <summary>Light is given in linear space. Taken to the display's curve here, shaders can simply multiply with it.</summary>
    static Vector4 Shown(Vector3 linear)
        => new(MathF.Pow(linear.X, 1 / 2.2f), MathF.Pow(linear.Y, 1 / 2.2f), MathF.Pow(linear.Z, 1 / 2.2f), 1f);
}
