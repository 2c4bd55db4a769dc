using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Leads from the main screen to the missions, and catches what flies there.</summary>
public sealed class UIMissionButton : Component
{
    const int CatchSequence = 2;

    public SimpleTweenSequencePlayer tweenPlayer = null!;

    public void OnClick() => UIOpen.OpenMission();

    public void PlayCatchTween() => tweenPlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = CatchSequence });

    /// <summary>The badge of the island's menu tells of new missions.</summary>
    public void SetActiveNewIcon(bool isActive) { }
}
