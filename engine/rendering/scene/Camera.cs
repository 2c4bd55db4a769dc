using System.Numerics;

namespace Engine.Rendering;

/// <summary>What a camera's picture shows before anything is drawn.</summary>
public enum ClearRule
{
    /// <summary>The sky, which also hazes what is far.</summary>
    Sky,
    Color,
    /// <summary>The picture so far; only depth starts anew.</summary>
    Depth,
    Nothing,
}

/// <summary>Looks along its forward axis and draws the objects of its layers. Screen points are in pixels from the bottom left.</summary>
public sealed class Camera : Component
{
    public ClearRule Clear = ClearRule.Sky;
    public Color Background = Color.Hex("#BFE8F5");

    /// <summary>One bit for each layer that it shows.</summary>
    public int LayerMask = -1;

    /// <summary>Cameras with lower numbers draw first.</summary>
    public float Order;

    /// <summary>The angle from the picture's bottom to its top, in degrees.</summary>
    public float FieldOfView = 40f;
    public float Near = 0.3f;
    public float Far = 200f;

    public bool Orthographic;

    /// <summary>Half the height that an orthographic camera shows.</summary>
    public float OrthographicSize = 5f;

    /// <summary>Draws the interface, over the finished picture of the world.</summary>
    public bool IsInterface;

    /// <summary>How many pixels its picture is high; 0 follows the display.</summary>
    public int PixelHeight;

    /// <summary>Keeps its last picture instead of drawing.</summary>
    public bool Sleeping;

    /// <summary>
    /// While it sleeps, what it shows may have left the graphics side. That comes back a little with each picture, until this
    /// is false again.
    /// </summary>
    [NotSaved] public bool IsWaking;

    /// <summary>Whether the main light casts shadows in its picture.</summary>
    public bool Shadows = true;

    /// <summary>Whether the clouds over the world darken what it shows; never the interface.</summary>
    public bool Clouds = true;

    public BloomConfig Bloom = new();

    /// <summary>Where the picture goes; none stands for the display.</summary>
    public RenderTexture? Target;

    /// <summary>Replaces the projection that the fields above give; depths run from -1 to 1.</summary>
    [NotSaved] public Matrix4x4? CustomProjection;

    /// <summary>The first active camera that shows the world on the display.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in RenderWorld.Current.Cameras)
                if (!camera.IsInterface && camera.Target is null)
                    return camera;
            return null;
        }
    }

    /// <summary>The size of its picture.</summary>
    public Vector2 PixelSize
    {
        get
        {
            if (Target is not null)
                return new Vector2(Target.Width, Target.Height);
            return PixelHeight <= 0 || Display.Size.Y <= 0
                ? Display.Size
                : new Vector2(MathF.Round(Display.Size.X / Display.Size.Y * PixelHeight), PixelHeight);
        }
    }

    public float Aspect => PixelSize.X / Math.Max(1f, PixelSize.Y);

    /// <summary>From the world into the camera's own space; the scales of its objects don't count.</summary>
    public Matrix4x4 View
    {
        get
        {
            if (seenFrom.Version == Transform.Version)
                return seenFrom.View;
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            seenFrom = (Matrix4x4.Invert(place, out var view) ? view : Matrix4x4.Identity, Transform.Version);
            return seenFrom.View;
        }
    }

    (Matrix4x4 View, uint Version) seenFrom;

    public Matrix4x4 Projection => CustomProjection ?? (Orthographic
        ? Projections.Orthographic(OrthographicSize * Aspect, OrthographicSize, Near, Far)
        : Perspective);

    Matrix4x4 Perspective
    {
        get
        {
            var lens = new Vector4(FieldOfView, Aspect, Near, Far);
            if (seenThrough.Lens != lens)
                seenThrough = (Projections.Perspective(FieldOfView, Aspect, Near, Far), lens);
            return seenThrough.Projection;
        }
    }

    (Matrix4x4 Projection, Vector4 Lens) seenThrough;

    public Matrix4x4 ViewProjection => View * Projection;

    /// <summary>The place of a point on the display, and its distance in front of the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(seen, 1), Projection);
        var place = new Vector2(clip.X, clip.Y) / (Math.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W);
        return new Vector3((place + Vector2.One) / 2 * ScreenSize, seen.Z);
    }

    /// <summary>The point at a place on the display and a distance in front of the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        var ray = ScreenRay(new Vector2(screen.X, screen.Y));
        var forward = Transform.Forward;
        return ray.At((screen.Z - Vector3.Dot(ray.Origin - Transform.Position, forward)) / Vector3.Dot(ray.Direction, forward));
    }

    /// <summary>From the near plane through a point of the display.</summary>
    public Ray ScreenRay(Vector2 screen)
    {
        var place = screen / ScreenSize * 2 - Vector2.One;
        Matrix4x4.Invert(ViewProjection, out var back);
        var (near, far) = (Projections.Unproject(place.X, place.Y, -1, back), Projections.Unproject(place.X, place.Y, 1, back));
        return new Ray(near, Vector3.Normalize(far - near));
    }

    /// <summary>The point of the upright plane at this depth that a point of the display shows.</summary>
    public Vector2 ScreenToPlane(Vector2 screen, float z)
    {
        var point = ScreenRay(screen).Meet(new Vector3(0, 0, z), Vector3.UnitZ) ?? default;
        return new Vector2(point.X, point.Y);
    }

    Vector2 ScreenSize => Target is null ? Display.Size : PixelSize;

    protected override void OnEnable() => RenderWorld.Current.Add(this);
    protected override void OnDisable() => RenderWorld.Current.Remove(this);
}
