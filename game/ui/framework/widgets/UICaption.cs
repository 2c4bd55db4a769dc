/*
 * Shows a message in one label and, if wanted, moving dots in a second one. The dots come from an
 * endless routine, which runs until StopAnimation, called by both Show and Hide, ends it. The
 * caption starts hidden.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>A line that tells what the player waits for, with dots that come and go.</summary>
public sealed class UICaption : Component
{
    const float DotTime = 0.3f;

    static readonly string[] dots = ["", ".", "..", "..."];

    public Label text = null!, addSuffixAnimationText = null!;

    Routine? animation;

    protected override void OnCreate() => Hide();

    public void Show(string message, bool addSuffixAnimation)
    {
        (text.Enabled, text.Text) = (true, message);
        // Without this, a second Show would leave two routines writing to the same label.
        StopAnimation();
        if (!addSuffixAnimation)
            return;
        addSuffixAnimationText.Enabled = true;
        animation = StartRoutine(CountDots());
    }

    System.Collections.IEnumerator CountDots()
    {
        for (var i = 0; ; i++)
        {
            // The remainder runs 0, 1, 2, 3 and then 0 again, so a full turn takes 1.2 seconds.
            addSuffixAnimationText.Text = dots[i % dots.Length];
            yield return new WaitSeconds(DotTime);
        }
    }

    public void StopAnimation() => animation?.Stop();

    public void Hide()
    {
        StopAnimation();
        (text.Enabled, addSuffixAnimationText.Enabled) = (false, false);
    }
}
