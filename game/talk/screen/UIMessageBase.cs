using System.Collections;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>A balloon that looks different for every kind of words.</summary>
public abstract class UIMessageBase : Component
{
    public RectTransform rectTransform = null!;
    public LayoutElement? layoutElement;
    public Image BalloonImage = null!;

    /// <summary>In the order of <see cref="BalloonID"/>, which begins at -1.</summary>
    public Sprite[] BalloonSpriteList = [];

    public float heightSize, FadeInTime = 0.2f, FadeOutTime = 0.15f, pivotSpace;

    List<Graphic> graphicList = [];

    public float HeightSize { get => heightSize; set => heightSize = value; }
    public float PivotX => -pivotSpace;

    protected virtual void OnScrollIn(bool isInsertAnimation) { }
    protected virtual void OnCompleteFadeIn() { }
    protected virtual void OnCompleteFadeOut() { }

    /// <summary>In place of the ways below, for both directions.</summary>
    protected virtual Action<float>? ApplyFade => null;

    protected virtual Action<float> ApplyFadeIn => value => Apply(value, new Vector3(value, 1, 1));
    protected virtual Action<float> ApplyFadeOut => value => Apply(value, new Vector3(1, value, 1));

    protected void Apply(float alpha, Vector3 scale)
    {
        SetAlpha = alpha;
        rectTransform.LocalScale = scale;
    }

    public float SetAlpha
    {
        set
        {
            foreach (var graphic in graphicList)
                graphic.Color = graphic.Color.WithAlpha(value);
        }
    }

    protected override void OnEnable()
    {
        graphicList = [BalloonImage];
        AllObject(Owner);
    }

    /// <summary>Whatever lies below fades along.</summary>
    public void AllObject(SceneObject parent)
    {
        foreach (var graphic in parent.FindAll<Graphic>(inactive: true))
            if (graphic is Label or Image && !graphicList.Contains(graphic))
                graphicList.Add(graphic);
    }

    public void SetBalloonImage(BalloonID id) => BalloonImage.Sprite = BalloonSpriteList[(int)id + 1];

    public IEnumerator FadeIn(Action? onComplate = null, bool isImmediate = false)
    {
        yield return Fade(0, 1, FadeInTime, GetApplyFade(isFadeIn: true), onComplate, isImmediate);
        OnCompleteFadeIn();
    }

    public IEnumerator FadeOut(Action? onComplate = null, bool isImmediate = false)
    {
        yield return Fade(1, 0, FadeOutTime, GetApplyFade(isFadeIn: false), onComplate, isImmediate);
        OnCompleteFadeOut();
    }

    public Action<float> GetApplyFade(bool isFadeIn) => ApplyFade ?? (isFadeIn ? ApplyFadeIn : ApplyFadeOut);

    static IEnumerator Fade(float start, float end, float seconds, Action<float> apply, Action? onComplete, bool isImmediate)
    {
        yield return FadeAnimation(start, end, isImmediate ? 0 : seconds, apply);
        onComplete?.Invoke();
    }

    static IEnumerator FadeAnimation(float start, float end, float seconds, Action<float> apply)
    {
        Tweens.FromTo(start, end, seconds, apply).Ease(Engine.Ease.Linear);
        yield return new WaitSeconds(seconds);
    }
}
