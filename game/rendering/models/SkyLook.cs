/*
 * Lays its colours and haze over the shared sky while enabled and puts back what it found when
 * disabled. With several looks, the one enabled last has to be disabled first, or the wrong
 * colours return.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>The sky over an area, from its zenith to the haze at the horizon. It goes with the area.</summary>
public sealed class SkyLook : Component
{
    static readonly (string Name, Func<SkyLook, Color> Color)[] parts =
    [
        ("_Top", static look => look.top),
        ("_Horizon", static look => look.horizon),
        ("_Cloud", static look => look.cloud),
        ("_CloudShade", static look => look.cloudShade),
    ];

    public Color top, horizon, cloud, cloudShade, haze;

    Color formerHaze;
    /// <summary>
    /// In the order of parts, by which OnDisable pairs them.
    /// </summary>
    Color[] former = [];

    protected override void OnEnable()
    {
        (formerHaze, former) = (Sky.Haze, Array.ConvertAll(parts, static part => Sky.Material.GetColor(part.Name)));
        // The former values must be read before this, or the look would save its own.
        Sky.Haze = haze;
        foreach (var (name, color) in parts)
            Sky.Material.Set(name, color(this));
    }

    protected override void OnDisable()
    {
        Sky.Haze = formerHaze;
        foreach (var (part, color) in parts.Zip(former))
            Sky.Material.Set(part.Name, color);
    }
}
