/*
 * Shows a looping film under a title and a text, and keeps the button off for one length of the
 * film. OnOpen fills the window and waits for the clip, OnShow starts it if it was found, and Play
 * unlocks the button at the end. The field videoClip carries the result of loading to OnShow,
 * where null means that the dialog goes on without a film. OnEscape reads the button's state to
 * decide whether it may close.
 */
using System.Collections;
using Engine.UI;
using Engine.Video;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Explains something in a little film, which the player sees once before going on.</summary>
public sealed class TutorialMovieDialog : AppStackableUIBase<TutorialMovieDialog.Param>, IBackKeyScreen
{
    public const string AssetPath = "UI/Tutorial/TutorialMovieDialog";
    const string FormatMovieAsset = "movie/{0}";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public string Title = "", Description = "", FileName = "";

        /// <summary>Called when the dialog has closed.</summary>
        public Action? OnClick;
    }

    public UITransitionBase transition = null!;
    public Label descriptionText = null!;
    public VideoPlayer videoPlayer = null!;
    public RawImage rawImage = null!;
    public SceneObject fade = null!, loadingItem = null!;
    public Button button = null!;
    public UIWindow window = null!;

    VideoClip? videoClip;

    public static string GetFilePath(string fileName) => string.Format(FormatMovieAsset, fileName);

    bool IBackKeyScreen.TakesBackKey(bool isTutorial) => true;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(param!.Title, null, () => OnEscape(param.OnClick), null);
        descriptionText.Text = param.Description;
        fade.Transform.SetAsFirstSibling();
        rawImage.Enabled = false;
        loadingItem.SetActiveCheck(true);
        yield return TaskSteps.Run(() => Load(GetFilePath(param.FileName)));
    }

    /// <summary>Without its film the dialog says what it has to say all the same.</summary>
    async Task Load(string path)
    {
        CommonUI.I.Loading.AddShowCount();
        using var hold = CommonUI.KeepTouchesOff();
        try
        {
            videoClip = await ServiceLocator<IContentLoader>.Instance.FindAsync<VideoClip>(path);
        }
        catch (Exception error)
        {
            Faults.Warn($"the film {path} can't be loaded: {error.Message}");
        }
        finally
        {
            CommonUI.I.Loading.SubShowCount();
        }
    }

    public override IEnumerator? OnShow()
    {
        // Called again while the film runs, this neither restarts it nor locks the button a second
        // time.
        if (videoClip is null)
            loadingItem.SetActiveCheck(false);
        else if (!videoPlayer.IsPlaying)
            Play(videoClip).Forget();
        return null;
    }

    async Task Play(VideoClip clip)
    {
        (videoPlayer.Clip, videoPlayer.Loop, button.Interactable) = (clip, true, false);
        try
        {
            videoPlayer.Prepare();
            await Wait.Until(() => videoPlayer.IsPrepared, DestroyToken);
            // The picture is handed over once the player is prepared, so the loading sign stays
            // until there is something to replace it.
            loadingItem.SetActiveCheck(false);
            (rawImage.Source, rawImage.Enabled) = (videoPlayer.Picture, true);
            videoPlayer.Play();
            // A clip of 12 seconds keeps the button off for 12 seconds. The film then goes on
            // looping behind it.
            await WaitActiveButton(videoPlayer.Length);
        }
        finally
        {
            // Reached after an error or a cancellation too, so a film that throws doesn't leave
            // the button off. A destroyed dialog is left alone.
            if (this.IsAlive())
                button.Interactable = true;
        }
    }

    public async Task WaitActiveButton(float delayTime)
    {
        button.Interactable = false;
        await Wait.Seconds(delayTime, DestroyToken);
        button.Interactable = true;
    }

    public override void OnEscape(Action? onComplete)
    {
        // While the button is off, a request to close runs its callback and nothing more: the film
        // goes on.
        if (!button.Interactable)
        {
            onComplete?.Invoke();
            return;
        }
        videoPlayer.Stop();
        base.OnEscape(onComplete);
    }
}
