/*
 * Stages a mission dialog's entrance and exit. OnCreate notes the designed fade and title
 * position, then sets everything to the hidden start. OnOpen lets Appear run fade, title, sparkle
 * and button one after another, and the dialog becomes interactable at the end of that chain. A
 * tap on close then leads through Disappear to Close, and OnEscape restores the hidden start for
 * the next opening.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>The beginning of something larger: the title jumps out, with a sparkle, and the player says yes to it.</summary>
public sealed class UIPopupMissionModalOpen : UIPopupMissionModal
{
    const float PopupCloseDuration = 0.3f,
        FadeOpenDuration = 0.2f,
        TitleOpenDuration = 0.3f,
        TitleBoundDuration = 0.15f,
        TitleBoundScale = 1.75f,
        TitleClosePositionOffsetY = 50,
        OkButtonOpenDuration = 0.25f;

    public Image fadeImage = null!;
    public RectTransform title = null!, effectRoot = null!;
    public CanvasGroup okButtonCanvasGroup = null!;

    CanvasGroup canvasGroup = null!;
    ParticleEffect? particleEffect;
    /// <summary>
    /// Has to be read before the first SetupCloseState, which overwrites both the alpha and the
    /// position they come from.
    /// </summary>
    float defaultFadeAlpha, defaultTitlePositionY;

    protected override void OnCreate()
    {
        canvasGroup = Owner.GetOrAdd<CanvasGroup>();
        (defaultFadeAlpha, defaultTitlePositionY) = (fadeImage.Color.A, title.LocalPosition.Y);
        SetupCloseState();
    }

    /// <summary>
    /// Alpha returns to 1 because Disappear leaves it at 0; what hides the dialog here is the clear
    /// fade, the title at scale 0 and the transparent button.
    /// </summary>
    void SetupCloseState()
    {
        (canvasGroup.Alpha, canvasGroup.BlocksTouches, canvasGroup.Interactable) = (1, false, false);
        SetFade(0);
        SetTitle(TitleClosePositionOffsetY, 0);
        okButtonCanvasGroup.Alpha = 0;
        ReturnEffect();
    }

    void SetFade(float alpha) => fadeImage.Color = fadeImage.Color with { A = alpha };

    void SetTitle(float above, float scale)
        => (title.LocalPosition, title.LocalScale) = (title.LocalPosition with { Y = defaultTitlePositionY + above }, new Vector3(scale));

    protected override void OnOpen(DefaultParam param)
    {
        base.OnOpen(param);
        UIEffects.Preload(EffectId.MissionOpenPopupEffect);
        canvasGroup.BlocksTouches = true;
        Appear().Forget();
    }

    async Task Appear()
    {
        await Play(FadeOpenDuration, part => SetFade(part * defaultFadeAlpha));
        // The title drops 50 units while growing from 0 to 1.75, halfway standing 25 above its
        // place at 0.875; the next step shrinks it to 1.
        await Play(TitleOpenDuration, part => SetTitle((1 - part) * TitleClosePositionOffsetY, part * TitleBoundScale));
        await Play(TitleBoundDuration, part => SetTitle(0, float.Lerp(TitleBoundScale, 1, part)));
        ShowEffect();
        await Play(OkButtonOpenDuration, part => okButtonCanvasGroup.Alpha = part);
        canvasGroup.Interactable = true;
    }

    async Task Play(float seconds, Action<float> step) => await Tweens.FromTo(0f, 1f, seconds, step).EndWith(this);

    void ShowEffect()
    {
        ReturnEffect();
        particleEffect = UIEffects.Play(EffectId.MissionOpenPopupEffect, effectRoot, effectRoot.Position, () => particleEffect = null);
    }

    void ReturnEffect()
    {
        particleEffect?.Stop();
        particleEffect = null;
    }

    public override void OnClickCloseButton()
    {
        // Interactable doubles as the state: taps during the entrance do nothing, and a second tap
        // can't start another Disappear.
        if (canvasGroup.Interactable)
            Disappear().Forget();
    }

    async Task Disappear()
    {
        canvasGroup.Interactable = false;
        await Play(PopupCloseDuration, part => canvasGroup.Alpha = 1 - part);
        Close();
    }

    protected override void OnEscape() => SetupCloseState();
}
