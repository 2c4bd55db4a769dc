using Engine.UI;

namespace Mewkin2;

/// <summary>Holds something of the screen over the point of the island that it belongs to.</summary>
public sealed class UIItemCollectIconTargetFollowing : Component
{
    Vector3 worldPosition;
    Vector2? screenPosition, screenOffset;

    /// <summary>Nearer things are drawn in front.</summary>
    public float DistanceToCamera { get; private set; }

    public void SetPosition(Vector3 worldPosition)
    {
        (this.worldPosition, screenPosition) = (worldPosition, null);
        Follow();
    }

    /// <summary>A point of the screen takes the place of the one on the island.</summary>
    public void SetScreenPosition(Vector2 screenPosition)
    {
        this.screenPosition = screenPosition;
        Follow();
    }

    /// <summary>Counts from the next position on.</summary>
    public void SetSecreenOffset(Vector2? offset) => screenOffset = offset;

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        if (!CameraManager.IsValid)
            return;
        Transform.Position = (screenPosition is { } place ? new Vector3(place, 0f) : CalcScreenPoint(worldPosition))
            + new Vector3((screenOffset ?? Vector2.Zero) * Canvas.ScaleAt(Transform), 0f);
        Transform.LocalScale = new Vector3(screenPosition is null ? CalcScale() : 1f);
        if (screenPosition is null)
            DistanceToCamera = Vector3.Distance(worldPosition, CameraManager.I.Control.CachedTransform.LocalPosition);
    }

    static Vector3 CalcScreenPoint(Vector3 worldPosition) => new(CameraManager.I.Main.OnScreen(worldPosition), 0f);

    /// <summary>What lies far away is small, and what comes from there too.</summary>
    static float CalcScale() => Math.Clamp(1.25f - 0.75f * CameraManager.I.Control.DistanceRate, 0.5f, 1f);
}
