/*
 * Plays an arrival animation with a jingle, waits for taps, and plays a way out. OnOpen takes hold
 * of the camera and preloads the jingles, OnShow starts the arrival, and OnClose gives back both
 * and tells the caller. The animator's running sequence is the state that decides what a tap does.
 */
using System.Collections;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Celebrates over the whole screen with a jingle. The camera rests meanwhile.</summary>
public sealed class UICompleteDialog : AppStackableUIBase<UICompleteDialog.Param>, INoticeScreen
{
    public const string AssetPath = "UI/CompleteDialog/Complete_Dialog";

    const int Showing = 0, Hiding = 1;

    /// <summary>
    /// Drives both the preloading and the unloading, so a jingle added here is also released.
    /// </summary>
    static readonly int[] jingles = [SE_ID.JINGLE_LevelUpLogo, SE_ID.JINGLE_LevelUpWindow, SE_ID.JINGLE_LevelUpIcon];

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action? onClose;
    }

    /// <summary>Its arrival, and its way out.</summary>
    public SimpleTweenSequencePlayer animator = null!;

    Param param = new();
    IDisposable? cameraHold;
    AudioHandler? logoJingleHandler;

    public bool IsPlayingAnimation => animator.PlayingSequnece is not null;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        cameraHold = ServiceLocator<IFieldCamera>.Instance?.StopControl();
        // One that can't be loaded is silent.
        if (ServiceLocator<ISoundEffects>.Instance is { } sounds)
            yield return TaskSteps.Run(() => Task.WhenAll(jingles.Select(sounds.Preload)));
    }

    public override IEnumerator? OnShow()
    {
        animator.Play(Showing);
        PlayLogoJingle();
        return null;
    }

    /// <summary>
    /// Yields frame by frame until the way out has played to its end or was skipped.
    /// </summary>
    public override IEnumerator? OnHide()
    {
        animator.Play(Hiding);
        while (IsPlayingAnimation)
            yield return null;
    }

    public override IEnumerator? OnClose()
    {
        cameraHold?.Dispose();
        // Only the logo jingle was started here and has a handler to wait for; the others get null
        // and are unloaded without waiting for playback. Nothing waits for these tasks, so closing
        // is not held up by a jingle.
        foreach (var jingle in jingles)
            ReleaseJingle(jingle == SE_ID.JINGLE_LevelUpLogo ? logoJingleHandler : null, jingle).Forget();
        param.onClose?.Invoke();
        return null;
    }

    /// <summary>A jingle that still plays may end.</summary>
    static async Task ReleaseJingle(AudioHandler? playing, int id)
    {
        await Wait.Until(() => playing is not { IsPlaying: true });
        SoundEffects.Unload(id);
    }

    /// <summary>
    /// Gives the camera back when the dialog is destroyed without OnClose. After a normal close
    /// this is a second Dispose, which the hold must bear.
    /// </summary>
    protected override void OnDestroy() => cameraHold?.Dispose();

    public void PlayLogoJingle() => logoJingleHandler = SoundManager.GetInstance()?.SE.Play(SE_ID.JINGLE_LevelUpLogo);

    /// <summary>The first tap ends the arrival, the next one closes.</summary>
    public void OnTapToClose()
    {
        // A tap during the way out also lands here and only skips it, so OnEscape is not called
        // again while it plays.
        if (IsPlayingAnimation)
            Skip();
        else
            OnEscape(null);
    }

    public void Skip() => animator.Skip();
}
