using Engine.Rendering;

namespace Mewkin2;

/// <summary>A mirror in a house. A camera of its own looks out of it, from where the player's would be behind the wall.</summary>
public sealed class FacilityMirror : Component
{
    /// <summary>Its forward is that of the glass.</summary>
    public Transform reflectionTrans = null!;

    public SpriteRenderer mirrorRenderer = null!;
    public Camera mirrorCamera = null!;
    public Vector2Int textureSize = new(64, 64);

    /// <summary>The picture follows the player's eyes.</summary>
    public bool simulate;

    public float mirrorSize = 0.6f, nearClipOffset = 0.1f, mirrorCameraLength = 2f;

    RenderTexture? renderTexture;

    protected override void OnStart()
    {
        renderTexture = new RenderTexture(textureSize.X, textureSize.Y) { Name = "mirror" };
        mirrorCamera.Target = renderTexture;
        mirrorRenderer.Sprite = new Sprite(renderTexture);
    }

    public void SetActive(bool val)
    {
        mirrorRenderer.SetEnableCheck(val);
        if (mirrorCamera.Enabled != val)
            mirrorCamera.Enabled = val;
    }

    protected override void OnLateUpdate()
    {
        if (!simulate || !mirrorCamera.Enabled || !CameraManager.IsValid)
            return;
        var (glass, normal, eye) = (reflectionTrans.Position, reflectionTrans.Forward, CameraManager.I.Control.CachedTransform.Position);
        var behind = eye + 2f * Vector3.Dot(glass - eye, normal) * normal;
        var distance = Vector3.Distance(behind, glass);
        (mirrorCamera.Transform.Position, mirrorCamera.Transform.Rotation) = (behind, Angles.LookAlong(glass - behind));
        mirrorCamera.Near = distance + nearClipOffset;
        mirrorCamera.Far = mirrorCamera.Near + mirrorCameraLength;
        mirrorCamera.FieldOfView = 2f * MathF.Atan(mirrorSize / (2f * distance)) / Angles.ToRadians;
    }

    protected override void OnDestroy() => renderTexture?.Destroy();
}
