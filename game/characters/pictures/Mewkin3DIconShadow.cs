/*
 * Copies texture and UV rectangle from the captured image to its own after each placement, so that
 * both show the same piece of the shared picture.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>The outline of a live Mewkin, behind the image that shows it.</summary>
public sealed class Mewkin3DIconShadow : Component
{
    public MewkinCaptureImage mewkinCaptureImage = null!;

    RawImage shadow = null!;
    RawImage? captureRawImage;

    protected override void OnCreate()
    {
        // Assigned, not added: a callback set earlier is replaced.
        mewkinCaptureImage.OnUpdatePosition = UpdateShadowPosition;
        (shadow, captureRawImage) = (Get<RawImage>()!, mewkinCaptureImage.Get<RawImage>());
    }

    public void UpdateShadowPosition()
    {
        if (captureRawImage is not null)
            (shadow.Source, shadow.UvRect) = (captureRawImage.Source, captureRawImage.UvRect);
    }
}
