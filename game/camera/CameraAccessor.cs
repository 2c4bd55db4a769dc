using Engine.Rendering;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What everybody may ask of the field's camera.</summary>
public sealed class CameraAccessor(Camera m_Camera, Transform m_Transform)
{
    public Transform transform => m_Camera.Transform;
    public float nearClipPlane => m_Camera.Near;

    public float fieldOfView
    {
        get => m_Camera.FieldOfView;
        set => m_Camera.FieldOfView = value;
    }

    public Matrix4x4 worldToCameraMatrix => m_Camera.View;
    public Matrix4x4 projectionMatrix => m_Camera.Projection;

    public Vector3 WorldToScreenPoint(Vector3 point) => m_Camera.WorldToScreen(point);

    /// <summary>The same for whoever doesn't ask how far away it is.</summary>
    public Vector2 OnScreen(Vector3 point) => m_Camera.WorldToScreen(point).ToVector2();

    public Vector3 ScreenToWorldPoint(Vector3 point) => m_Camera.ScreenToWorld(point);
    public Ray ScreenPointToRay(Vector2 point) => m_Camera.ScreenRay(point);

    /// <summary>The point of the rectangle's plane that lies under a point of the screen; false where the camera looks past it.</summary>
    public bool ScreenPointToWorldPointInRectangle(RectTransform rect, Vector2 screenPoint, out Vector3 worldPoint)
    {
        var met = ScreenPointToRay(screenPoint).Meet(rect.Position, rect.Forward);
        worldPoint = met ?? default;
        return met is not null;
    }

    public bool IsSome(Camera camera, Transform transform) => m_Camera == camera && m_Transform == transform;
}
