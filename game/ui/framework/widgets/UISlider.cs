using Engine.UI;

namespace Mewkin2;

/// <summary>A gauge that is as wide as its rate says.</summary>
public sealed class UISlider : Component
{
    public RectTransform gauge = null!;

    /// <summary>What is left of it at 0.</summary>
    public float rightOffset;

    float maxWidth;
    Tween? running;

    public float Rate { get; private set; }

    /// <summary>The layout's own width is the whole; it is measured once.</summary>
    public void Init()
    {
        if (maxWidth == 0f)
            maxWidth = gauge.SizeDelta.X - rightOffset;
    }

    protected override void OnCreate() => Init();

    public void SetFillRate(float rate, bool isImmediate = false, float duration = 0.5f, Action? onComplete = null)
    {
        Init();
        Rate = rate;
        running?.Kill();
        var (from, to) = (gauge.SizeDelta.X, maxWidth * rate + rightOffset);
        if (isImmediate)
        {
            SetWidth(to);
            return;
        }
        running = Tweens.FromTo(from, to, duration, SetWidth).EndWith(Transform);
        if (onComplete is not null)
            running.OnComplete(onComplete);
    }

    void SetWidth(float width) => gauge.SizeDelta = gauge.SizeDelta with { X = width };
}
