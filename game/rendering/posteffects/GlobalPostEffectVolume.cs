using Engine.Rendering;

namespace Mewkin2;

public enum ColorGradingType { Off, Default, Contrast_Up, Saturation_Up, Tempture_Up, Balance }

/// <summary>The blur at the field's near and far edge, which follows the camera, and the colours of the whole picture.</summary>
public sealed class GlobalPostEffectVolume : Component
{
    public VolumeGradient dofBokehGradient = new();
    public SceneObject? colorGradingObject;
    public EffectVolume? colorGradingVolume;
    public EffectProfile[] colorGradingProfileList = [];

    protected override void OnCreate() => dofBokehGradient.Initialize(0);

    protected override void OnLateUpdate() => UpdateDOFVolumes(dofBokehGradient, 1);

    /// <param name="gradient">Gets the weights of the present view.</param>
    /// <param name="weightRate">How much of the blur is wanted.</param>
    public static void UpdateDOFVolumes(VolumeGradient gradient, float weightRate)
    {
        if (ServiceLocator<IPostEffectManager>.Instance is not { IsUpdate: true } manager)
            return;
        var weight = Math.Clamp(manager.DOFWeight * weightRate, 0, 1);
        gradient.ApplyWeight(manager.DistanceRate, weight < 0.01f ? 0 : weight);
    }

    public void SetColorGradingType(ColorGradingType type)
    {
        colorGradingObject.SetActiveCheck(type != ColorGradingType.Off);
        if (type != ColorGradingType.Off && colorGradingVolume is not null)
            colorGradingVolume.Profile = colorGradingProfileList[(int)type - 1];
    }
}
