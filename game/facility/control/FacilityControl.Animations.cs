using System.Collections;
using Engine.Animation;
using Mewkin2.Net;

namespace Mewkin2;

// The house itself is glad.
public partial class FacilityControl
{
    /// <summary>Somebody came to work here.</summary>
    public void PlayAssignedAnimation(Action? onComplete, bool isPlayEffect)
    {
        if (isPlayEffect)
            ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(
                FacilitySize == FacilitySize.L ? EffectId.PlacementMewkin_Facility_PlacedReaction_L : EffectId.PlacementMewkin_Facility_PlacedReaction_M, CachedTransform.Position);
        StartRoutine(Bounce(onComplete));
    }

    /// <summary>It lands with a thud, in a cloud of dust.</summary>
    public void PlayBuildDirection()
    {
        PlayBuildAnimation(null);
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(EffectId.FacilityBuild, CachedTransform.Position);
        SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
    }

    public void PlayBuildAnimation(Action? onComplete) => StartRoutine(Bounce(onComplete));

    /// <summary>It squashes, stretches and comes to rest.</summary>
    IEnumerator Bounce(Action? onComplete)
    {
        var model = Model;
        yield return new TweenSequence()
            .Append(model.ScaleTo(DefaultScale * new Vector3(1.08f, 0.86f, 1.08f), 0.1f).Ease(Ease.OutQuad))
            .Append(model.ScaleTo(DefaultScale * new Vector3(0.95f, 1.1f, 0.95f), 0.12f).Ease(Ease.OutQuad))
            .Append(model.ScaleTo(DefaultScale, 0.35f).Ease(Ease.OutBack))
            .EndWith(this);
        onComplete?.Invoke();
    }
}
