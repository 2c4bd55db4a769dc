/*
 * Two counters, raised and lowered in pairs by whoever waits, drive two separate things. The first
 * shows and hides the canvas group with its animation, after a delay in ChangeAfter; the second
 * switches the text image at once. Neither touches the other, so the text is switched on even
 * while the group is still transparent.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Tells that something is loading, as long as anybody waits for it. Short waits never show.</summary>
public sealed class UILoading : Component
{
    const float ShowDelay = 0.2f, HideDelay = 0.1f;

    public CanvasGroup canvasGroup = null!;

    /// <summary>Says that the server is being asked.</summary>
    public Graphic textImage = null!;

    public SimpleTweenSequencePlayer tweenAnimationPlayer = null!;

    bool isPlayingTweenAnimation;
    int counter, apiRequestCounter;

    public bool IsShown => counter > 0;

    protected override void OnCreate()
    {
        canvasGroup.Alpha = 0f;
        textImage.Owner.SetActive(false);
    }

    public void AddShowCount()
    {
        if (counter++ == 0)
            ChangeAfter(ShowDelay, show: true).Forget();
    }

    public void SubShowCount()
    {
        // A surplus call at zero is ignored, so the counter can't go negative and swallow a later
        // show.
        if (counter > 0 && --counter == 0)
            ChangeAfter(HideDelay, show: false).Forget();
    }

    public void AddApiRequestCount()
    {
        if (apiRequestCounter++ == 0)
            textImage.Owner.SetActive(true);
    }

    public void SubApiRequestCount()
    {
        if (apiRequestCounter > 0 && --apiRequestCounter == 0)
            textImage.Owner.SetActive(false);
    }

    async Task ChangeAfter(float seconds, bool show)
    {
        await Wait.UnscaledSeconds(seconds, DestroyToken);
        // The counter may have changed during the delay. Added at 0 s and taken back at 0.1 s, it
        // is 0 when the show is due at 0.2 s, so nothing appears.
        if (counter > 0 != show)
            return;
        canvasGroup.Alpha = show ? 1f : 0f;
        if (isPlayingTweenAnimation == show)
            return;
        isPlayingTweenAnimation = show;
        if (show)
            tweenAnimationPlayer.Play(0);
        else
            tweenAnimationPlayer.Stop();
    }
}
