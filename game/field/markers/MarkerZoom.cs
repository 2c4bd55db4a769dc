namespace Mewkin2;

/// <summary>Markers that are meant to be touched grow while the camera comes near.</summary>
static class MarkerZoom
{
    /// <summary>Nearer than this they don't grow any more.</summary>
    const float Nearest = 20f;

    /// <summary>The camera isn't near to what is out of sight.</summary>
    public static float ScaleOf(WorldSpaceUIBase marker, float start, float growth)
        => marker is { WithinCameraView: true, IsCramped: false } ? ScaleAt(CameraManager.I.Control.Distance, start, growth) : 1f;

    /// <param name="start">The camera's distance from which on they grow.</param>
    /// <param name="growth">How much they have grown at the nearest.</param>
    public static float ScaleAt(float distance, float start, float growth)
        => 1f + growth * Math.Clamp(1f - (distance - Nearest) / (start - Nearest), 0f, 1f);
}
