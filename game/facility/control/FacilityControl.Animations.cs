using Mewkin2.Net;

namespace Mewkin2;

// The house itself is glad.
public partial class FacilityControl
{
    /// <summary>Somebody came to work here.</summary>
    public virtual void PlayAssignedAnimation(Action? onComplete, bool isPlayEffect)
    {
        if (isPlayEffect)
            ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(
                FacilitySize == FacilitySize.L
                    ? EffectId.PlacementMewkin_Facility_PlacedReaction_L
                    : EffectId.PlacementMewkin_Facility_PlacedReaction_M, CachedTransform.Position);
        PlayBuildAnimation(onComplete);
    }

    /// <summary>It lands with a thud, in a cloud of dust.</summary>
    public void PlayBuildDirection()
    {
        PlayBuildAnimation(null);
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Heavy);
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(EffectId.FacilityBuild, CachedTransform.Position);
        SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
    }
}
