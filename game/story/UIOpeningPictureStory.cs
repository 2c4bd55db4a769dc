/*
 * Plays the opening's picture story as a chain of routines. Show starts StartPictureStory, which
 * slides the strip into view, lets each page tell its texts, and moves on by that page's width
 * until the last one ends and the caller is told. Pages write into one shared label through the
 * two methods handed to them. A tap reaches only the current page, whose Skip cuts its remaining
 * texts short, and the strip takes no taps while it slides.
 */
using System.Collections;
using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>Pictures side by side that pass by, each with its words. A tap goes on to the next.</summary>
public sealed class UIOpeningPictureStory : Component
{
    const float SlideHidePositionOffsetX = 2000, SlideShowDuration = 1, SlideDuration = 1;
    const Engine.Ease SlideEase = Engine.Ease.OutQuint;

    public RectTransform slideRectTransoform = null!;
    public UIOpeningPictureStoryPage[] pages = [];

    /// <summary>Shared by all pages.</summary>
    public Label? storyTextObject;

    public Button touchArea = null!;

    UIOpeningPictureStoryPage? currentPage;
    Action? onFinish;
    float slideDefaultAnchorPositionX;

    protected override void OnCreate()
    {
        // The laid-out position has to be read before the strip is moved out of sight, because the
        // slides are measured from it.
        slideDefaultAnchorPositionX = slideRectTransoform.AnchoredPosition.X;
        MoveTo(slideDefaultAnchorPositionX + SlideHidePositionOffsetX);
        SetAlphaStoryText(0);
        touchArea.Interactable = false;
    }

    void MoveTo(float x) => slideRectTransoform.AnchoredPosition = slideRectTransoform.AnchoredPosition with { X = x };

    public void Show(Action? onFinish)
    {
        this.onFinish = onFinish;
        StartRoutine(StartPictureStory());
    }

    public IEnumerator StartPictureStory()
    {
        // Holds the target and not the current position, so the steps add up exactly: from 0 with
        // pages 800 wide, the stops are 0, -800 and -1600.
        var x = slideDefaultAnchorPositionX;
        yield return StartRoutine(Slide(x, SlideShowDuration));
        for (var i = 0; i < pages.Length; i++)
        {
            currentPage = pages[i];
            yield return StartRoutine(currentPage.Show(SetAlphaStoryText, ShowStoryText, isLastPage: i == pages.Length - 1));
            // After the last page there is nothing to slide to, so the story ends with its picture
            // in place.
            if (i == pages.Length - 1)
                break;
            SoundEffects.Play(UIStorySlides.ChangePageSEID);
            // The width is that of the page that is leaving, which brings the next one to the same
            // spot.
            yield return StartRoutine(Slide(x -= currentPage.Picture.Owner.RectTransform.Size.X, SlideDuration));
        }
        // From here on a tap finds no page and does nothing.
        currentPage = null;
        OnFinish();
    }

    public IEnumerator Slide(float positionX, float duration)
    {
        touchArea.Interactable = false;
        var isThere = false;
        Tweens.FromTo(slideRectTransoform.AnchoredPosition.X, positionX, duration, MoveTo).Ease(SlideEase).EndWith(this)
            .OnComplete(() => isThere = true);
        // The routine waits for the tween, so whoever yields on Slide goes on only when the strip
        // has arrived.
        yield return new WaitUntil(() => isThere);
        touchArea.Interactable = true;
    }

    public void SetAlphaStoryText(float alpha)
    {
        if (storyTextObject is not null)
            storyTextObject.Color = storyTextObject.Color with { A = alpha };
    }

    public void ShowStoryText(string text)
    {
        if (storyTextObject is not null)
            storyTextObject.Text = text;
    }

    public void OnClickTouchArea() => currentPage?.Skip();
    public void OnFinish() => onFinish?.Invoke();
}

/// <summary>One of the pictures.</summary>
public sealed class UIOpeningPictureStoryPage : Component
{
    const float StoryTextShowDuration = 0.3f, StoryTextHideDuration = 0.2f;

    [Serializable]
    public struct PictureStoryText
    {
        public TextIdOpening TextId;

        /// <summary>Seconds to read it.</summary>
        public float ShowTime;
    }

    public Image picture = null!;
    public PictureStoryText[] pictureStoryTexts = [];

    Action<float>? textAlphaSetter;
    Routine? sequence;
    Tween? fade;
    /// <summary>
    /// isPlaying is what Show waits for. isSkiped isn't set back, so a page can be skipped once.
    /// </summary>
    bool isPlaying, isSkiped;

    public Image Picture => picture;
    public IReadOnlyList<PictureStoryText> PictureStoryTexts => pictureStoryTexts;

    /// <summary>Ends when all its words were there. The story's last ones stay.</summary>
    public IEnumerator Show(Action<float> textAlphaSetter, Action<string> textSetter, bool isLastPage)
    {
        (this.textAlphaSetter, isPlaying) = (textAlphaSetter, true);
        sequence?.Stop();
        sequence = StartRoutine(Tell(textSetter, isLastPage));
        // Waits for the flag and not for Tell, because Skip stops Tell and lowers the flag itself.
        yield return new WaitUntil(() => !isPlaying);
    }

    IEnumerator Tell(Action<string> textSetter, bool isLastPage)
    {
        for (var i = 0; i < pictureStoryTexts.Length; i++)
        {
            textSetter(Text(pictureStoryTexts[i].TextId));
            yield return Fade(0, 1, StoryTextShowDuration);
            yield return new WaitSeconds(pictureStoryTexts[i].ShowTime);
            // A text with a ShowTime of 2 takes 0.3 + 2 + 0.2 = 2.5 seconds. The last text of the
            // last page isn't faded out.
            if (!isLastPage || i < pictureStoryTexts.Length - 1)
                yield return Fade(1, 0, StoryTextHideDuration);
        }
        isPlaying = false;
    }

    WaitUntil Fade(float from, float to, float seconds)
    {
        var isDone = false;
        // Kept in a field so that Skip can end a fade that is still running.
        fade = Tweens.FromTo(from, to, seconds, alpha => textAlphaSetter!(alpha)).EndWith(this).OnComplete(() => isDone = true);
        return new WaitUntil(() => isDone);
    }

    /// <summary>Once: the words leave, and the next picture comes.</summary>
    public void Skip()
    {
        // Before Show and after the last text isPlaying is false, so a tap can't reach a missing
        // textAlphaSetter or fade words that are done.
        if (isSkiped || !isPlaying)
            return;
        isSkiped = true;
        // Both have to end first: Tell would bring up the next text, and the old fade would write
        // alpha against the new one.
        sequence?.Stop();
        fade?.Kill();
        // The flag falls only after the fade, so the next picture waits until the words are gone.
        Tweens.FromTo(1f, 0f, StoryTextHideDuration, alpha => textAlphaSetter!(alpha)).EndWith(this).OnComplete(() => isPlaying = false);
    }
}
