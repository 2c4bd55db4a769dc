/*
 * Turns the pages of a story by timer, arrow or tap, and changes the words with them. Setup has to
 * come first: it puts page 0 in the first holder and starts its text. DoStory then runs the loop
 * that calls ChangeSlide whenever the wait is over. Taps and arrows steer that loop through
 * storyWaitTime, while isPlaying keeps a second turn from starting during the first. The callback
 * at the end of a turn tells the story's end, if it is reached, and makes up for arrows pushed
 * meanwhile.
 */
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A page of a picture story, and its words.</summary>
public sealed class UIStorySlide : Component
{
    public TextIdStory textId;

    SimpleTweenSequencePlayer? player;

    public TextIdStory TextId => textId;

    public void Init() => player ??= Owner.FindAll<SimpleTweenSequencePlayer>().FirstOrDefault();
    public void Play() => player?.PlayAll();
}

/// <summary>
/// Tells a story picture by picture, on its own or as fast as the player turns the
/// pages. From the end it goes on with the beginning.
/// </summary>
public sealed class UIStorySlides : Component
{
    public const int ShowSEID = 31, ChangePageSEID = 32;

    public sealed class Param
    {
        public IReadOnlyList<UIStorySlide> Slides = [];

        /// <summary>The last page is to be seen for the first time.</summary>
        public Action? OnShowStoryEnd;

        public Action? OnTapWindow;
    }

    public List<UITransitionBase> transitions = [];

    /// <summary>Its first sequence turns the page from the first holder to the second.</summary>
    public SimpleTweenSequencePlayer storyPlayer = null!;

    public Transform storyImage1Root = null!, storyImage2Root = null!;

    /// <summary>Seconds for each page.</summary>
    public float changeStoryInterval = 4;

    public UIIndicator indicator = null!;
    public Label storyText = null!;
    public UITransitionTweenAnimation storyTextTransition = null!;
    public Button arrowLeft = null!, arrowRight = null!, windowTapButton = null!;

    Param param = new();
    CancellationTokenSource? storyCTS;
    float storyWaitTime;
    /// <summary>
    /// Names the new page from the start of a turn, not from its end.
    /// </summary>
    int currentIndex;
    bool isPlaying;

    /// <summary>Asked for while a page was turning.</summary>
    int turnsAhead;

    public IReadOnlyList<UITransitionBase> Transitions => transitions;

    public void Setup(Param param)
    {
        this.param = param;
        currentIndex = 0;
        foreach (var slide in param.Slides)
        {
            slide.Init();
            ResetSlide(slide);
        }
        indicator.SetCount(param.Slides.Count);
        indicator.SetActiveIndex(0);
        storyTextTransition.Hide();
        storyTextTransition.Skip();
        SetupSlide(0, param.Slides.ElementAtOrDefault(0));
        ChangeText(0, DestroyToken).Forget();
    }

    /// <summary>Turns the pages until it is gone.</summary>
    public async Task DoStory()
    {
        // Ends the loop of an earlier call, so that two loops don't turn the pages at once.
        storyCTS?.Cancel();
        var token = (storyCTS = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken)).Token;
        // An empty story tells its end at once, so that it can be closed. The remainder taken
        // below would also divide by zero.
        if (param.Slides.Count == 0)
        {
            TellEnd();
            return;
        }
        while (!token.IsCancellationRequested)
        {
            // Others move this counter too: ResetWaitTime sets it to the interval, so the next
            // check ends the wait, and ChangeSlide sets it to 0, so a page turned by an arrow gets
            // its time anew.
            for (storyWaitTime = 0; storyWaitTime < changeStoryInterval; storyWaitTime += Time.deltaTime)
                await Wait.NextFrame(token);
            // After the last page comes 0. With a single page (0 + 1) % 1 is 0 as well: the page
            // turns into itself, and only the end of that turn tells the end of the story.
            ChangeSlide((currentIndex + 1) % param.Slides.Count);
            await Wait.Until(() => !isPlaying, token);
        }
    }

    public void ChangeSlide(int nextIndex, Action? onChanged = null)
    {
        storyWaitTime = 0;
        if (isPlaying)
            return;
        // A push to the left on page 0 asks for -1 and lands here: nothing turns, and the page
        // stays.
        if (nextIndex < 0 || nextIndex >= param.Slides.Count)
        {
            CompleteChange();
            return;
        }
        (var previous, currentIndex, isPlaying) = (currentIndex, nextIndex, true);
        // A turn leaves its new page in the second holder. Here that page moves back to the first,
        // so that the same sequence can bring the next one in.
        SetupSlide(0, param.Slides[previous]);
        SetupSlide(1, param.Slides[nextIndex]);
        param.Slides[nextIndex].Play();
        ChangeText(nextIndex, storyCTS?.Token ?? DestroyToken).Forget();
        indicator.SetActiveIndex(nextIndex);
        SoundEffects.Play(ChangePageSEID);
        storyPlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = 0, onEnd = () =>
        {
            // Has to be cleared before GoOn, whose ChangeSlide would otherwise return without
            // turning.
            isPlaying = false;
            CompleteChange();
            onChanged?.Invoke();
            GoOn();
        } });
    }

    void GoOn()
    {
        // Pushes made during a turn are made up for in one turn and don't go round: on page 3 of 0
        // to 4, three pushes to the right ask for 6 and get 4.
        var wanted = Math.Clamp(currentIndex + turnsAhead, 0, param.Slides.Count - 1);
        turnsAhead = 0;
        if (wanted != currentIndex)
            ChangeSlide(wanted);
    }

    void CompleteChange()
    {
        arrowLeft.Interactable = arrowRight.Interactable = true;
        if (currentIndex + 1 == param.Slides.Count)
            TellEnd();
    }

    void TellEnd()
    {
        var onEnd = param.OnShowStoryEnd;
        // Cleared before the call, so that the listener hears of the end once, though the last
        // page comes round again.
        param.OnShowStoryEnd = null;
        onEnd?.Invoke();
    }

    /// <summary>The words of a page that was turned meanwhile don't appear.</summary>
    async Task ChangeText(int index, CancellationToken token)
    {
        await Wait.Until(() => storyTextTransition.IsStarted, token);
        if (index >= param.Slides.Count)
            return;
        storyTextTransition.Skip();
        await TaskSteps.Await(this, storyTextTransition.HideAndWait(), token);
        // Another page may have come while the old words went out. Its own call of ChangeText
        // brings the words then.
        if (index != currentIndex)
            return;
        storyText.Text = Text(param.Slides[index].TextId);
        await TaskSteps.Await(this, storyTextTransition.ShowAndWait(), token);
    }

    public Transform GetTargetRoot(int index) => index == 0 ? storyImage1Root : storyImage2Root;

    public void SetupSlide(int index, UIStorySlide? slide)
    {
        if (slide is null)
            return;
        var holder = GetTargetRoot(index);
        // Whatever other page is still in the holder is put away first, so that two pictures don't
        // lie over each other.
        foreach (var other in param.Slides)
            if (other != slide && other.Transform.Parent == holder)
                ResetSlide(other);
        slide.Transform.SetParent(holder, keepWorld: false);
        (slide.Transform.LocalScale, slide.Transform.LocalPosition) = (Vector3.One, Vector3.Zero);
        slide.Owner.SetActive(true);
    }

    public void ResetSlide(UIStorySlide slide)
    {
        slide.Transform.SetParent(Transform, keepWorld: false);
        slide.Owner.SetActive(false);
    }

    public void SetEnableTapButton(bool isEnable) => windowTapButton.Enabled = isEnable;

    /// <summary>The next page comes at once.</summary>
    public void ResetWaitTime() => storyWaitTime = changeStoryInterval;

    /// <summary>Its owner is about to close it.</summary>
    public void OnStartPop()
    {
        SetEnableTapButton(false);
        arrowLeft.Owner.SetActive(false);
        arrowRight.Owner.SetActive(false);
    }

    public void OnPushLeft() => OnPushArrow(isRight: false);
    public void OnPushRight() => OnPushArrow(isRight: true);

    /// <summary>On the last page the way on is the one that a tap on the picture takes.</summary>
    public void OnPushArrow(bool isRight)
    {
        var turn = isRight ? 1 : -1;
        if (isPlaying)
            turnsAhead += turn;
        else if (isRight && currentIndex + 1 >= param.Slides.Count)
            OnPushWindow();
        else
            ChangeSlide(currentIndex + turn);
    }

    public void OnPushWindow() => param.OnTapWindow?.Invoke();
}
