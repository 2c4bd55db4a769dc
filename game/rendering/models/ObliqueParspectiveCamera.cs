using Engine.Rendering;

namespace Mewkin2;

/// <summary>Shifts the middle of a camera's picture without turning the camera.</summary>
public sealed class ObliqueParspectiveCamera : Component
{
    public float h;
    public float v;

    Camera? m_Camera;

    public float H { get => h; set => h = value; }
    public float V { get => v; set => v = value; }

    protected override void OnUpdate()
    {
        m_Camera ??= Get<Camera>();
        if (m_Camera is not { } camera)
            return;
        camera.CustomProjection = null;
        var projection = camera.Projection;
        // Depth runs forward here, so that the shift has the other sign.
        (projection.M31, projection.M32) = (-h, -v);
        camera.CustomProjection = projection;
    }
}
