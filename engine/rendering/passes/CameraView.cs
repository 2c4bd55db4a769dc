using System.Numerics;

namespace Engine.Rendering;

/// <summary>From where, and what, a list of things to draw is seen.</summary>
readonly struct CameraView(
    Camera? camera, in Matrix4x4 view, in Matrix4x4 projection, int layerMask, float pictureHeight = float.PositiveInfinity)
{
    public readonly Camera? Camera = camera;
    public readonly Matrix4x4 View = view;
    public readonly Matrix4x4 Projection = projection;
    public readonly Matrix4x4 ViewProjection = view * projection;
    public readonly Frustum Frustum = new(view * projection);
    public readonly int LayerMask = layerMask;

    /// <summary>What lies wholly in it will be covered.</summary>
    public Frustum? Hidden { get; init; }

    readonly float pixels = pictureHeight / 2;

    /// <summary>How many pixels of the picture a unit covers at a depth.</summary>
    public float PixelsPerUnit(float depth) => pixels * Projection.M22 / Math.Max(0.01f, depth * Projection.M34 + Projection.M44);

    public float DepthOf(Vector3 point) => point.X * View.M13 + point.Y * View.M23 + point.Z * View.M33 + View.M43;
}
