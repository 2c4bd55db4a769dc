using Engine.Rendering;

namespace Mewkin2;

/// <summary>Sets how fine the sun's shadows are, whatever an area's light says.</summary>
public static class ShadowKiller
{
    public static int? MapSize { get; set; }

    public static void Initialize()
    {
        RenderingDataOverride.OnApply -= Limit;
        RenderingDataOverride.OnApply += Limit;
    }

    static void Limit(CameraFrame frame) => frame.Shadows.MapSize = MapSize ?? frame.Shadows.MapSize;
}
