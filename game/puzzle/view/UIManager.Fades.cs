/*
 * Darkens and brightens three masks (background, front background and board) and remembers in
 * fadeType which of them are dark. The public methods for a single mask hand it, with its flag, to
 * the private FadeOut or FadeIn, which start the fade and keep the flag up to date. The FadeIn
 * without a mask reads those flags, so a mask faded directly, past these methods, is unknown to
 * it.
 */
namespace Mewkin2.Puzzle;

// What lies in shadow while something else is the point.
public sealed partial class UIManager
{
    [Flags]
    public enum FadeType
    {
        None = 0,
        BG = 1,
        FrontBG = 2,
        Board = 4,
    }

    public UIFade maskBGFade = null!;
    public UIFade frontMaskBGFade = null!;
    public UIFade boardMaskFade = null!;

    FadeType fadeType;

    public void BGFadeOut(Action? onComplete = null, float? duration = null, Color? color = null)
        => FadeOut(maskBGFade, FadeType.BG, onComplete, duration, color);
    public void BGFadeIn(Action? onComplete = null, float? duration = null) => FadeIn(maskBGFade, FadeType.BG, onComplete, duration);
    public void FrontBGFadeOut(Action? onComplete = null, float? duration = null, Color? color = null)
        => FadeOut(frontMaskBGFade, FadeType.FrontBG, onComplete, duration, color);
    public void FrontBGFadeIn(Action? onComplete = null, float? duration = null)
        => FadeIn(frontMaskBGFade, FadeType.FrontBG, onComplete, duration);
    public void BoardFadeOut(Action? onComplete = null, float? duration = null, Color? color = null)
        => FadeOut(boardMaskFade, FadeType.Board, onComplete, duration, color);
    public void BoardFadeIn(Action? onComplete = null, float? duration = null)
        => FadeIn(boardMaskFade, FadeType.Board, onComplete, duration);

    void FadeOut(UIFade mask, FadeType type, Action? onComplete, float? duration, Color? color)
    {
        if (color is { } own)
            mask.SetFadeColor(own);
        mask.FadeOut(onComplete, duration);
        fadeType |= type;
    }

    void FadeIn(UIFade mask, FadeType type, Action? onComplete, float? duration)
    {
        // The flag goes when the fade begins, not when it ends. A fade-out begun meanwhile, or
        // from onComplete, sets it again, and the mask then keeps its new colour.
        fadeType &= ~type;
        mask.FadeIn(() =>
        {
            onComplete?.Invoke();
            // Somebody may have darkened it again from there.
            if (!fadeType.HasFlag(type))
                mask.ResetFadeColor();
        }, duration);
    }

    /// <summary>Brightens whatever is dark. Each mask tells its end; with nothing to do, the call itself does.</summary>
    public void FadeIn(Action? onComplete = null, float? duration = null)
    {
        // Read once, so that a mask darkened by a callback during this call is not brightened too.
        // With BG and Board dark the value is 5 and onComplete goes to two fades, so it has to
        // bear being called for each.
        var dark = fadeType;
        if (dark == FadeType.None)
            onComplete?.Invoke();
        if (dark.HasFlag(FadeType.BG))
            BGFadeIn(onComplete, duration);
        if (dark.HasFlag(FadeType.FrontBG))
            FrontBGFadeIn(onComplete, duration);
        if (dark.HasFlag(FadeType.Board))
            BoardFadeIn(onComplete, duration);
    }
}
