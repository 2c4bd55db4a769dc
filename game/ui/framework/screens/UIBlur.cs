/*
 * Fades a CanvasGroup in while the field camera's control is stopped, and fades it out on the way
 * to closing. OnOpen starts FadeIn without waiting for it, so Current tells how far the screen has
 * come. FadeIn ends in Wait, the one state from which OnEscape starts FadeOut, and FadeOut hands
 * over to the base OnEscape once its fade has run.
 */
using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// Blurs the game behind a dialog that follows. It closes by the back key, or by whoever opened it, once it is all there.
/// </summary>
public sealed class UIBlur : AppStackableUIBase<UIBlur.Param>
{
    public const string AssetPath = "UI/Common/BlurUI";

    public enum State
    {
        Init = 0,
        FadeIn = 1,
        Wait = 2,
        FadeOut = 3,
    }

    public sealed class Param(Action? onEndFadeIn = null) : AppUIStackerDefaultParam
    {
        /// <summary>Seconds.</summary>
        public float InDuration = 0.3f, OutDuration = 0.3f;

        public Action? OnBeginFadeIn, OnBeginFadeOut, OnEndFadeOut;
        public Action? OnEndFadeIn = onEndFadeIn;
        public CancellationToken CancellationToken;
    }

    public CanvasGroup fade = null!;

    Param param = new();
    IDisposable? cameraStop;

    public State Current { get; private set; }

    // It goes after the dialog, which was heard.
    protected override void OnCreate() => (fade.Alpha, IsPlayCancelSE) = (0f, false);

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        cameraStop = ServiceLocator<IFieldCamera>.Instance?.StopControl();
        FadeIn().Forget();
        return null;
    }

    async Task FadeIn()
    {
        Current = State.FadeIn;
        param.OnBeginFadeIn?.Invoke();
        await fade.FadeTo(1f, param.InDuration).EndWith(Transform).EndWith(param.CancellationToken);
        // With the token cancelled the method ends here: Current stays FadeIn and OnEndFadeIn
        // isn't called.
        if (Current != State.FadeIn || param.CancellationToken.IsCancellationRequested)
            return;
        Current = State.Wait;
        param.OnEndFadeIn?.Invoke();
    }

    public override void OnEscape(Action? onComplete)
    {
        // In the other states the caller only gets its onComplete, so a second escape during
        // FadeOut can't start another fade.
        if (Current == State.Wait)
            FadeOut(onComplete).Forget();
        else
            onComplete?.Invoke();
    }

    async Task FadeOut(Action? onComplete)
    {
        Current = State.FadeOut;
        param.OnBeginFadeOut?.Invoke();
        await fade.FadeTo(0f, param.OutDuration).EndWith(Transform);
        param.OnEndFadeOut?.Invoke();
        // OnDestroy disposes the same handle again, so a second Dispose must do no harm.
        cameraStop?.Dispose();
        base.OnEscape(onComplete);
    }

    /// <summary>Also when somebody else closed it.</summary>
    protected override void OnDestroy() => cameraStop?.Dispose();
}
