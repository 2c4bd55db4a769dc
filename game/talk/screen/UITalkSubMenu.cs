/*
 * Shows and hides the skip and log buttons with a tween sequence, entry 0 for in and entry 1 for
 * out. `IsOpen` turns true as soon as `Open` starts its tween, but false when the closing one has
 * ended, and that is what `Close` waits for. In a tutorial the skip button is taken away again
 * when the buttons open or are switched.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Leads out of a talk, and back through what was said.</summary>
public sealed class UITalkSubMenu : Component
{
    const int In = 0, Out = 1;

    public Button skipButton = null!, logButton = null!;

    SimpleTweenSequencePlayer? transition;

    public bool IsOpen { get; private set; }

    protected override void OnCreate() => transition = Get<SimpleTweenSequencePlayer>();

    public void Open(Action? onComplete = null)
    {
        // Without a tween the callback still has to come, since a caller may go on from there;
        // `IsOpen` stays false.
        if (transition is null)
        {
            onComplete?.Invoke();
            return;
        }
        SkipLimitationOnTutorial();
        transition.Play(new TweenAnimationPlayParameter { targetDataIndex = In, onEnd = () => onComplete?.Invoke() });
        IsOpen = true;
    }

    public async Task Close(CancellationToken cancellation = default)
    {
        if (transition is null)
            return;
        // An inactive object gets no closing tween, so the flag is set here and nobody waits.
        if (!Owner.Active)
        {
            IsOpen = false;
            return;
        }
        transition.Play(new TweenAnimationPlayParameter { targetDataIndex = Out, onEnd = () => IsOpen = false });
        await Wait.Until(() => !IsOpen, cancellation);
    }

    public void SetInteractiveBtn(bool isInteractive)
    {
        (skipButton.Interactable, logButton.Interactable) = (isInteractive, isInteractive);
        // Has to follow the assignment, which may just have switched the skip button on again.
        SkipLimitationOnTutorial();
    }

    /// <summary>Whoever learns the game hears it all.</summary>
    public void SkipLimitationOnTutorial()
    {
        if (ServiceLocator<ITutorials>.Instance is not { IsTutorial: true })
            return;
        skipButton.Interactable = false;
        skipButton.Owner.SetActive(false);
    }
}
