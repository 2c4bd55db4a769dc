using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Comes down on an area whose missions are all done.</summary>
public sealed class UIAreaMissionCompleteStamp : Component
{
    public const string COMPLETE_STAMP_ANIMATION = "AreaMissionCompleteStamp";

    /// <summary>They show only while it comes down.</summary>
    public SceneObject[] hideObjects = [];

    public SimpleTweenSequencePlayer animator = null!;

    public void SetActive(bool isShow, bool isPlayStampAnimation)
    {
        Owner.SetActiveCheck(isShow);
        if (isShow && isPlayStampAnimation)
            Play();
        else
            Utility.SetActiveAllSceneObject(hideObjects, false);
    }

    public void Play()
    {
        Utility.SetActiveAllSceneObject(hideObjects, true);
        animator.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = Array.FindIndex(animator.list, static animation => animation?.Name == COMPLETE_STAMP_ANIMATION),
        });
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        SoundEffects.Play(SE_ID.UI_Stamp);
    }
}
