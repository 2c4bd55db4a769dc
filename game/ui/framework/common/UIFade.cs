using Engine.UI;

/// <summary>Covers the screen with a colour and uncovers it again.</summary>
public sealed class UIFade : Component
{
    public Image fadeImage = null!;

    /// <summary>What the covered screen shows.</summary>
    public Color fadeColor = Color.White;

    /// <summary>Seconds of a fade that names none.</summary>
    public float fadeTime = 0.3f;

    Tween? tween;
    Color defaultColor;

    /// <summary>From the start of a fade to its end.</summary>
    public bool IsFading { get; private set; }

    /// <summary>The screen stays covered: fades in are refused.</summary>
    public bool IsFadeLock { get; set; }

    protected override void OnCreate()
    {
        defaultColor = fadeColor;
        Hide();
    }

    public void Show() => Set(fadeColor, isShown: true);

    public void Hide() => Set(fadeColor.WithAlpha(0f), isShown: false);

    /// <param name="onComplete">Doesn't come when another fade takes over.</param>
    public void FadeOut(Action? onComplete = null, float? duration = null)
    {
        fadeImage.Owner.SetActive(true);
        Fade(fadeColor.A, duration, onComplete);
    }

    /// <inheritdoc cref="FadeOut"/>
    public void FadeIn(Action? onComplete = null, float? duration = null)
    {
        if (IsFadeLock)
            onComplete?.Invoke();
        else
            Fade(0f, duration, () =>
            {
                fadeImage.Owner.SetActive(false);
                onComplete?.Invoke();
            });
    }

    public void SetFadeColor(Color color) => fadeColor = color;
    public void ResetFadeColor() => fadeColor = defaultColor;

    void Fade(float alpha, float? duration, Action? onComplete)
    {
        IsFading = true;
        tween?.Kill();
        // Unscaled: a paused game may change its scene.
        tween = fadeImage.FadeTo(alpha, duration ?? fadeTime).Ease(Ease.Linear).Unscaled().OnComplete(() =>
        {
            IsFading = false;
            onComplete?.Invoke();
        });
    }

    void Set(Color color, bool isShown)
    {
        fadeImage.Color = color;
        fadeImage.Owner.SetActive(isShown);
    }
}
