using Engine.UI;

namespace Mewkin2;

/// <summary>Dims what lies beneath the top screen, if that screen wants it.</summary>
public sealed class FaderStack
{
    const float TweenDuration = 0.2f;

    readonly Graphic fader;
    readonly Color colorCache;
    readonly List<bool> stack = new(16);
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
        stack.Add(enableFade);
    }

    public void Pop()
    {
        stack.RemoveAt(Count - 1);
        ApplyFader(stack is [.., true]);
    }

    /// <param name="place">Of a screen beneath the top one, counted from below.</param>
    public void Forget(int place) => stack.RemoveAt(place);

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
