/*
 * Holds the area light handed in last and multiplies its colour by its intensity on every update.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>Knows which sun shines.</summary>
[FrameOrder(ManagerOrder.Light + 1)]
public sealed class LightManager : Singleton<LightManager>
{
    public Light? AreaLight { get; private set; }
    public IAreaLightControl? AreaLightControl { get; private set; }

    /// <summary>How bright the sun is in its colour.</summary>
    public Color MainLightColorCache { get; private set; } = Color.Black;

    /// <summary>
    /// The control's light is read only here, so a control that gets another light has to be set
    /// again.
    /// </summary>
    public void SetAreaLight(IAreaLightControl? control) => (AreaLightControl, AreaLight) = (control, control?.Light);

    protected override void OnUpdate()
    {
        // Without a light the last colour stays. Alpha is scaled by its distance from 1: 0.5 at
        // intensity 2 gives 0, while 1 stays 1.
        if (AreaLight.OrNull() is { } light)
            MainLightColorCache = new Color(
                light.Color.R * light.Intensity,
                light.Color.G * light.Intensity,
                light.Color.B * light.Intensity,
                1 + (light.Color.A - 1) * light.Intensity);
    }
}
