using System.Collections;
using Vorneth.SceneManagement;
using static Mewkin2.FadeArgument;

namespace Mewkin2;

/// <summary>Covers the screen with the fade panel or the clouds of the common interface. They last their own time.</summary>
public sealed class SimpleFadeController : FadeController<FadeArgument>
{
    ViewType viewType;
    bool isCovered;

    protected override bool IsCovered => isCovered;

    protected override float GetDefaultFadeDuration() => 0f;

    protected override IEnumerator? OnRequestFadeOut(float length, FadeArgument arg)
    {
        if (!CommonUI.IsValid)
            return null;
        (viewType, isCovered) = (arg.viewType, true);
        return viewType switch
        {
            ViewType.Cloud => TaskSteps.Run(CloseClouds),
            ViewType.White => WhiteOut(CommonUI.I.Fade),
            _ => null,
        };
    }

    /// <summary>
    /// Covers the screen ahead of time: scenes without fades come and go behind
    /// it, and the next one with a fade uncovers it.
    /// </summary>
    public IEnumerator? Cover(FadeArgument look)
    {
        var steps = OnRequestFadeOut(1f, look);
        isCovered = false;
        return steps;
    }

    /// <summary>Uncovers whatever the last fade out covered with.</summary>
    protected override IEnumerator? OnRequestFadeIn(float length, FadeArgument arg)
    {
        if (!CommonUI.IsValid)
            yield break;
        try
        {
            if (viewType == ViewType.Cloud)
                yield return TaskSteps.Run(OpenClouds);
            else if (viewType == ViewType.White)
                yield return WhiteIn(CommonUI.I.Fade);
        }
        finally
        {
            isCovered = false;
        }
    }

    /// <summary>Ends when the screen is covered, and tips shorten the wait.</summary>
    public static async Task CloseClouds()
    {
        await CommonUI.I.TransitionCloud.ShowCloud();
        await CommonUI.I.Tips.SetFade(isIn: true, enableShadow: true);
    }

    public static async Task OpenClouds()
    {
        await CommonUI.I.Tips.SetFade(isIn: false, enableShadow: true);
        await CommonUI.I.TransitionCloud.HideCloud();
    }

    static IEnumerator WhiteOut(UIFade fade)
    {
        fade.FadeOut();
        yield return Faded(fade);
    }

    static IEnumerator WhiteIn(UIFade fade)
    {
        fade.FadeIn();
        yield return Faded(fade);
    }

    /// <summary>Rather than the callback, which doesn't come when somebody else fades meanwhile.</summary>
    static WaitUntil Faded(UIFade fade) => new(() => !fade.IsAlive() || !fade.IsFading);
}
