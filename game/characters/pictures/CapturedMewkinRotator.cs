using Engine.UI;

namespace Mewkin2;

/// <summary>Lets the player turn the Mewkin of an image by dragging.</summary>
public class CapturedMewkinRotator : Component, IDrag
{
    /// <summary>Degrees for each unit of the layout that the finger moves.</summary>
    public float speed = 0.25f;

    MewkinCaptureImage captureImage = null!;
    MewkinBase? currentMewkin;

    protected override void OnCreate()
    {
        captureImage = Get<MewkinCaptureImage>()!;
        captureImage.OnSetup += SetMewkin;
    }

    protected override void OnDestroy() => captureImage.OnSetup -= SetMewkin;

    void SetMewkin(MewkinBase mewkin) => currentMewkin = mewkin;

    public void OnDrag(PointerEvent e) => Turn(-e.Delta.X / Canvas.ScaleAt(Transform) * speed);

    /// <summary>Around its own axis, however it is tilted.</summary>
    protected void Turn(float degrees)
    {
        if (currentMewkin.OrNull() is { } mewkin)
            mewkin.CachedTransform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * MathF.PI / 180);
    }
}
