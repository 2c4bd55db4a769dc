using Engine.Rendering;

namespace Mewkin2;

/// <summary>The sun of an area: where it stands, its colours, and how its shadows look from near and far.</summary>
public class AreaLightProfile : DataAsset
{
    public Vector3 position;

    /// <summary>In degrees.</summary>
    public Vector3 rotation;

    public Color dayColor = Color.White;
    public float dayIntensity = 0.9f;

    /// <summary>The light in the shade.</summary>
    public Color dayAmbient = new(0.3647059f, 0.3647059f, 0.3647059f);

    public bool OverrideShadowDistanceScale;
    public float ShadowDistanceScale = 1;
    public float m_ShadowDistanceUpperLimit = 60;

    // Shaders are told of these, but none of ours asks: the light in the shade colours the shadows.
    public Color _ImpotantLightingColor = Color.Black;
    public bool OverrideShadowColor;
    public Color ShadowColor = Color.Black;

    /// <summary>How full shadows are in the nearest view and in the farthest.</summary>
    public Vector2 ShadowLightenCameraDistance = new(0.62f, 1);

    /// <summary>Each frame while the profile's light shines.</summary>
    public virtual void ApplyGlobalShadingParameters(Light? light)
    {
        if (!light.IsAlive())
            return;
        (light.Transform.Position, light.Transform.Rotation) = (position, Angles.FromEuler(rotation));
        (light.Color, light.Intensity) = (dayColor, dayIntensity);
        var strength = float.Lerp(ShadowLightenCameraDistance.X, ShadowLightenCameraDistance.Y, CameraRate);
        MWRPLightingConstant.Ambient = dayAmbient;
        MWRPLightingConstant.ImpotantLightingColor = _ImpotantLightingColor;
        MWRPLightingConstant.BakedShadowColor = OverrideShadowColor ? ShadowColor : null;
        MWRPLightingConstant.ShadowLightenIntensity = strength;
        light.Shade = new Vector3(dayAmbient.R, dayAmbient.G, dayAmbient.B);
        light.Shadows.Strength = strength;
        if (CameraManager.IsValid)
        {
            CameraManager.I.OverrideShadowDistanceScale = OverrideShadowDistanceScale ? ShadowDistanceScale : null;
            CameraManager.I.ShadowDistanceUpperLimit = OverrideShadowDistanceScale ? m_ShadowDistanceUpperLimit : null;
        }
    }

    /// <summary>Where the camera is between the nearest view of the island and the farthest.</summary>
    public static float CameraRate
    {
        get
        {
            if (!CameraManager.IsValid)
                return 1;
            var control = CameraManager.I.Control;
            return control.MainMinDistance == control.MainMaxDistance
                ? 1
                : CameraControlProfile.RateOf(control.Distance, control.MainMinDistance, control.MainMaxDistance);
        }
    }

    public virtual void Disable() => MWRPLightingConstant.Clear();
}

/// <summary>The light inside the store.</summary>
public sealed class StoreLightProfile : AreaLightProfile;
