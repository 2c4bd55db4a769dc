/*
 * Shows a story as pages loaded by path, and lets the player leave only once the story has told
 * its end. OnOpen loads the words and pages and hands them to storySlides; OnShow then brings the
 * parts in and starts the telling. The slides answer through OnShowStoryEnd, which shows
 * tapTransition, and through OnTap. The state of tapTransition is also the mark that the story was
 * read, so tapping and escaping both ask it.
 */
using System.Collections;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A picture story above the island. Whoever has seen its last page may close it.</summary>
public sealed class UIStoryDialog : AppStackableUIBase<UIStoryDialog.Param>
{
    public const string AssetPath = "UI/Download/StoryDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Of the pages, in their order.</summary>
        public readonly IReadOnlyList<string> Paths;

        public readonly Action? OnComplete;
        public readonly bool EnableBlur;

        public Param(IReadOnlyList<string> paths, Action? onComplete = null, bool enableBlur = true)
        {
            Paths = paths;
            OnComplete = onComplete;
            EnableBlur = enableBlur;
            canHideAnimation = false;
        }
    }

    public UIStorySlides storySlides = null!;
    public UITransitionTweenAnimation tapTransition = null!;
    public SceneObject fade = null!;

    Param? param;

    /// <param name="areaId">The island that it is about.</param>
    /// <param name="chapter">0 is what happened before the player came, 1 what follows when the way on is mended.</param>
    public static string[] PagesOf(
        int areaId,
        int chapter = 0) =>
        [
            .. Enum.GetNames<TextIdStory>().Where(name => name.StartsWith($"Story_{areaId:D4}_{chapter:D2}_", StringComparison.Ordinal))
                .Select(static name => $"story/{name}".ToLowerInvariant()),
        ];

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        // Opening needs a Param: its blur flag is read here, its paths in LoadPages.
        fade.SetActive(param!.EnableBlur);
        yield return TaskSteps.Run(LoadPages);
    }

    async Task LoadPages()
    {
        CommonUI.I.Loading.AddShowCount();
        try
        {
            await TextHolder.I.LoadAwaitable([Category.Story]);
            // WhenAll keeps the order of the paths, whichever page arrives first, and OfType drops
            // those that failed: with the second of three missing, the first and third become
            // slides 0 and 1.
            var pages = await Task.WhenAll(param!.Paths.Select(LoadPage));
            InitStorySlides([.. pages.OfType<UIStorySlide>()]);
        }
        finally
        {
            CommonUI.I.Loading.SubShowCount();
        }
    }

    /// <summary>A story lacks a page rather than its end.</summary>
    async Task<UIStorySlide?> LoadPage(string path)
    {
        try
        {
            return (await ServiceLocator<IContentLoader>.Instance
                .LoadAsync<Template>(path))?.Instantiate(storySlides.Transform).Get<UIStorySlide>();
        }
        catch (Exception error)
        {
            Faults.Warn($"the page {path} can't be loaded: {error.Message}");
            return null;
        }
    }

    public void InitStorySlides(List<UIStorySlide> slides)
        => storySlides.Setup(new UIStorySlides.Param { Slides = slides, OnShowStoryEnd = OnShowStoryEnd, OnTapWindow = OnTap });

    public override IEnumerator? OnShow()
    {
        tapTransition.Hide();
        tapTransition.Skip();
        SoundEffects.Play(UIStorySlides.ShowSEID);
        // ToArray starts all parts before the first wait. Without it each part would start only
        // when the one before it was done.
        foreach (var part in storySlides.Transitions.Select(part => StartRoutine(part.ShowAndWait())).ToArray())
            yield return new WaitUntil(() => part.Done);
        storySlides.DoStory().Forget();
    }

    public void OnShowStoryEnd()
    {
        if (tapTransition.CanShow)
            tapTransition.Show();
    }

    /// <summary>
    /// A hint that is still coming in counts already, so a tap need not wait for it.
    /// </summary>
    bool IsRead => tapTransition.CurrentState is UITransitionState.Show or UITransitionState.Showing;

    public void OnTap()
    {
        if (IsRead)
            OnEscape(null);
        else
            storySlides.ResetWaitTime();
    }

    public override void OnEscape(Action? onComplete)
    {
        // Unread, the dialog stays open, but the caller still hears back at once.
        if (!IsRead)
        {
            onComplete?.Invoke();
            return;
        }
        storySlides.OnStartPop();
        Leave(onComplete).Forget();
    }

    async Task Leave(Action? onComplete)
    {
        using (CommonUI.KeepTouchesOff())
        {
            await Task.WhenAll(
                storySlides.Transitions.Append(tapTransition).Select(part => TaskSteps.Await(this, part.HideAndWait(), DestroyToken)));
            await Stacker!.Pop();
        }
        // Comes after the using block, when Pop is over and the hold on touches is released. The
        // opener's callback runs before that of whoever asked to close.
        param?.OnComplete?.Invoke();
        onComplete?.Invoke();
    }
}
