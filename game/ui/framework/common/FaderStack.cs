using Engine.UI;

namespace Mewkin2;

/// <summary>Dims what lies beneath the top screen, if that screen wants it.</summary>
public sealed class FaderStack
{
    const float TweenDuration = 0.2f;

    readonly Graphic fader;
    readonly Color colorCache;
    readonly Stack<bool> stack = new(16);
    Tween? faderTween;

    public FaderStack(Graphic fader)
    {
        (this.fader, colorCache) = (fader, fader.Color);
        fader.Color = colorCache.WithAlpha(0f);
        fader.Owner.SetActive(false);
    }

    public int Count => stack.Count;

    /// <param name="changeBGSibling">The dimming moves in front of all older screens.</param>
    public void Push(bool enableFade, bool changeBGSibling)
    {
        ApplyFader(enableFade);
        if (changeBGSibling)
            fader.Transform.SetAsLastSibling();
        stack.Push(enableFade);
    }

    public void Pop()
    {
        stack.Pop();
        ApplyFader(stack.TryPeek(out var isDim) && isDim);
    }

    void ApplyFader(bool enable)
    {
        if (fader.Owner.ActiveSelf == enable && faderTween is not { IsActive: true })
            return;
        faderTween?.Kill();
        if (enable)
            fader.Owner.SetActive(true);
        faderTween = fader.FadeTo(enable ? colorCache.A : 0f, TweenDuration).Unscaled();
        if (!enable)
            faderTween.OnComplete(() => fader.Owner.SetActive(false));
    }
}
