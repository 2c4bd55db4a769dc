using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// Covers the download of what must be on the device before play. A new player is told a story meanwhile, and goes on with a
/// tap; for everybody else it closes by itself.
/// </summary>
public sealed class UIFirstDownload : AppStackableUIBase<UIFirstDownload.Param>
{
    public const string AssetPath = "UI/Download/FirstDownload";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Runs when the screen begins to leave.</summary>
        public Action? OnFinish { get; set; }

        /// <summary>A new player's first start.</summary>
        public bool IsInitial { get; set; }

        /// <summary>Whoever tells the story is touched.</summary>
        public Action? OnPet { get; set; }
    }

    public UITransitionBase[] startTransitions = [];
    public UITransitionBase[] HideTransitions = [];
    public UITransitionBase barTransition = null!;
    public UITransitionBase tapTransition = null!;

    /// <summary>Told to new players, while the others read tips.</summary>
    public UIStorySlides storySlides = null!;
    public UIStorySlide[] slides = [];

    public UIDownloadProgress progress = null!;

    Param param = new();
    bool isDownloading, isDownloadComplete, isShowComplete, isClosing;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        progress.Initialize();
        storySlides.SetEnableTapButton(false);
        if (this.param.IsInitial)
            storySlides.Setup(new UIStorySlides.Param { Slides = slides, OnShowStoryEnd = OnShowStoryEnd, OnTapWindow = OnClick });
        yield return null;
    }

    public override IEnumerator? OnShow()
    {
        if (param.IsInitial)
        {
            storySlides.SetEnableTapButton(true);
            SoundEffects.Play(UIStorySlides.ShowSEID);
        }
        else
            CommonUI.I.Tips.SetFade(isIn: true, enableShadow: false).Forget();
        yield return All(startTransitions, static transition => transition.ShowAndWait());
        // The screen also shows itself again after a dialog about the download that is still under way.
        if (isDownloading)
            yield break;
        isDownloading = true;
        if (param.IsInitial)
            storySlides.DoStory().Forget();
        DoDownload().Forget();
    }

    IEnumerator All(UITransitionBase[] transitions, Func<UITransitionBase, IEnumerator> play)
    {
        if (param.IsInitial)
            transitions = [.. transitions, .. storySlides.Transitions];
        var playing = Array.ConvertAll(transitions, transition => StartRoutine(play(transition)));
        yield return new WaitUntil(() => Array.TrueForAll(playing, static routine => routine.Done));
    }

    public async Task DoDownload()
    {
        await PreDownloader.Complete(
            context => ChangeProgressValue(context.TotalSize > 0 ? (float)((double)context.CurrentSize / context.TotalSize) : 0f),
            DestroyToken);
        ChangeProgressValue(1f);
        OnFinishDownload();
    }

    public void ChangeProgressValue(float rate) => progress.ChangeProgressValue(rate);

    public void OnFinishDownload()
    {
        if (!param.IsInitial)
            Stacker!.Pop(this).Forget();
        else
            barTransition.Hide(() =>
            {
                isDownloadComplete = true;
                TryAskForTap();
            });
    }

    void OnShowStoryEnd()
    {
        isShowComplete = true;
        TryAskForTap();
    }

    void TryAskForTap()
    {
        if (isDownloadComplete && isShowComplete)
            tapTransition.Show();
    }

    public void OnClick()
    {
        if (isClosing)
            return;
        if (tapTransition.CurrentState != UITransitionState.Show)
        {
            storySlides.ResetWaitTime();
            param.OnPet?.Invoke();
            return;
        }
        isClosing = true;
        storySlides.OnStartPop();
        Stacker!.Pop(this).Forget();
    }

    public override IEnumerator? OnHide()
    {
        if (Stacker.IsAlive() && Stacker.Holds(this))
            yield break;
        param.OnFinish?.Invoke();
        if (!param.IsInitial)
            CommonUI.I.Tips.SetFade(isIn: false, enableShadow: false).Forget();
        yield return All(HideTransitions, static transition => transition.HideAndWait());
    }

    /// <summary>Without its content the game can't go on.</summary>
    public override void OnEscape(Action? onComplete) => onComplete?.Invoke();
}
