using Engine.Animation;

namespace Mewkin2;

// Clips that take the place of others.
public abstract partial class CharaBase
{
    const string ReplaceIdleClipName = "anm_chr_cmn_0001_0";
    const string ReplacePersonalPauseClipName = "anm_chr_cmn_0010_0";
    const string ReplacePlacementAppealClipName = "anm_chr_cmn_0125_0";

    public ControllerOverride? OverrideController { get; set; }
    public AnimationClip? DefaultIdleClip { get; set; }

    /// <summary>What plays goes on where it is, with the new clip.</summary>
    /// <param name="noUpdate">The change shows when the state begins the next time.</param>
    public void ChangeClipToState(string clipName, AnimationClip? clip, bool noUpdate)
    {
        if (OverrideController is null || Animator is null)
            return;
        OverrideController[clipName] = clip;
        if (noUpdate)
            return;
        for (var layer = 0; layer < Animator.LayerCount; layer++)
        {
            var state = Animator.State(layer);
            Animator.Play(state.Hash, layer, state.NormalizedTime);
        }
        Animator.Evaluate(0f);
    }

    public void ChangeIdleClip(AnimationClip? clip, bool noUpdate = false) => ChangeClipToState(ReplaceIdleClipName, clip, noUpdate);
    public void ResetIdleClip(bool noUpdate = false) => ChangeIdleClip(DefaultIdleClip, noUpdate);
    public void ChangePlacementAppealClip(AnimationClip? clip) => ChangeClipToState(ReplacePlacementAppealClipName, clip, false);

    /// <summary>Personalities count from 1; others keep the pose they have.</summary>
    public void ChangePersonalPauseClip(int personalityId)
    {
        if (ServiceLocator<ICharaManager>.Instance?.Resource?.MewkinPersonalPause.TryGetValue(personalityId - 1, out var clip) == true)
            ChangeClipToState(ReplacePersonalPauseClipName, clip, false);
    }

    public void ChangeAnimationController(AnimationController? controller)
    {
        if (controller is null || Animator is null)
            return;
        Animator.Controller = controller;
        Animator.Evaluate(0f);
    }

    public void StopAnimationController()
    {
        if (Animator is not null)
            Animator.Controller = null;
    }

    /// <summary>Stands there as on the first day.</summary>
    public void ResetAnimatorController()
    {
        ResetIdleClip(noUpdate: true);
        if (Animator is not null)
            Animator.Controller = OverrideController;
        PlayAnimation(ASH_Idle, 0f, false);
        targetStateNameToDisableApplyMove = null;
    }
}
