/*
 * Shows any number of films on a few reused pages. OpenFilms lays the pages out, ShowFilm loads
 * and plays the current film, and StopFilms cancels that and resets the pages. Swipes, taps and
 * dots all end in ChangePage, which picks the film and lets UpdatePage stop playback, slide the
 * pages and start the new film. While isMoving is set, further input is ignored. The dialog must
 * have set param before any of this runs.
 */
using Engine.UI;
using Engine.Video;
using Mewkin2.Net;

namespace Mewkin2;

// The films lie side by side, in a ring: a swipe, a tap or a dot leads to the next. There may be none.
public sealed partial class UIMapViewPurchaseConfirmDialog
{
    /// <summary>One of the pages that take turns.</summary>
    [Serializable]
    public sealed class MoviePageParam
    {
        public RectTransform Root = null!;
        public RawImage PageImage = null!;
        public VideoPlayer PageVideoPlayer = null!;
        public UILoadingItem LoadingIcon = null!;

        /// <summary>Its place while nobody drags.</summary>
        [NotSaved] public float Home;

        public void UpdatePos(float x) => Root.AnchoredPosition = new Vector2(x, Root.AnchoredPosition.Y);

        /// <summary>
        /// Expects a page reset by StopMovie. Without a clip the loading icon simply stays; with
        /// one, the image appears only once the player has a first picture, so no empty frame is
        /// seen.
        /// </summary>
        public async Task StartMovie(VideoClip? clip, CancellationToken token)
        {
            PageVideoPlayer.Owner.SetActiveCheck(clip is not null);
            if (clip is null)
                return;
            (PageVideoPlayer.Clip, PageVideoPlayer.Loop) = (clip, true);
            PageVideoPlayer.Play();
            await Wait.Until(() => PageVideoPlayer.Picture is not null, token);
            (PageImage.Source, PageImage.Enabled) = (PageVideoPlayer.Picture, true);
            LoadingIcon.Owner.SetActive(false);
        }

        public void StopMovie()
        {
            PageVideoPlayer.Stop();
            PageImage.Enabled = false;
            LoadingIcon.Owner.SetActive(true);
        }
    }

    const float MinMove = 0.01f;

    public SceneObject filmRoot = null!;
    public Label movieDiscriptionText = null!;
    public InputHandler inputHandler = null!;
    public RectTransform pageRoot = null!;
    public MoviePageParam[] pageParams = [];
    public UIIndicator indicator = null!;

    /// <summary>Between two pages.</summary>
    public float pageSpace = 50f;

    /// <summary>The share of its width by which a page must be moved to make way for the next.</summary>
    public float swipeRaito = 0.25f;

    /// <summary>In seconds, however far the way is.</summary>
    public float changePageDuration = 0.15f;

    readonly Dictionary<string, VideoClip?> pageMovieList = [];
    CancellationTokenSource? showing;
    /// <summary>
    /// The first counts films, the second pages, and each wraps at its own length. With five films
    /// on three pages, one step forward from film 4 and page 1 leads to film 0 and page 2.
    /// </summary>
    int currentPageIndex, displayPageIndex;
    bool isMoving, isSwiping;

    int PageMax => param.MovieData.Length;
    float PageWidth => pageRoot.Size.X;
    float Step => PageWidth + pageSpace;
    MoviePageParam CurrentPageParam => pageParams[displayPageIndex];

    void OpenFilms()
    {
        filmRoot.SetActive(PageMax > 0);
        if (PageMax == 0)
            return;
        indicator.SetCount(PageMax);
        indicator.ChangeIndexEvent += index => ChangePage(index - currentPageIndex);
        displayPageIndex = pageParams.Length / 2;
        foreach (var (i, page) in pageParams.Index())
        {
            // The middle page gets 0 and its neighbors a Step to each side: with a width of 600
            // and a space of 50, three pages lie at -650, 0 and 650.
            page.UpdatePos(page.Home = Step * (i - displayPageIndex));
            page.StopMovie();
        }
        inputHandler.onBeginDrag = _ => isSwiping = PageMax > 1 && !isMoving;
        inputHandler.onDrag = OnDrag;
        inputHandler.onPointerUp = OnTapUp;
    }

    /// <summary>A film that comes late, after the player has gone on, waits for its turn.</summary>
    void ShowFilm()
    {
        showing?.Cancel();
        if (PageMax == 0)
            return;
        showing = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        indicator.SetActiveIndex(currentPageIndex);
        var currentMovieData = param.MovieData[currentPageIndex];
        movieDiscriptionText.Text = currentMovieData.Description;
        LoadMovie(currentMovieData, CurrentPageParam, showing.Token).Forget();
    }

    async Task LoadMovie(AreaMovie film, MoviePageParam page, CancellationToken token)
    {
        // A null result is stored too, so a film that wasn't found isn't asked for again. The
        // token doesn't stop the loading: a late clip is still kept, but not played.
        if (!pageMovieList.TryGetValue(film.MovieAssetId, out var clip))
            pageMovieList[film.MovieAssetId] = clip = await ServiceLocator<IContentLoader>.Instance
                .FindAsync<VideoClip>(film.GetMoviePath());
        if (!token.IsCancellationRequested)
            await page.StartMovie(clip, token);
    }

    void StopFilms()
    {
        showing?.Cancel();
        foreach (var page in pageParams)
            page.StopMovie();
    }

    void OnDrag(Vector2 position, Vector2 delta)
    {
        if (!isSwiping || isMoving)
            return;
        // The finger moves in screen units and the pages in canvas units: 30 at a scale of 1.5
        // moves them by 20.
        foreach (var page in pageParams)
            page.UpdatePos(page.Root.AnchoredPosition.X + delta.X / Canvas.ScaleAt(Transform));
        if (MathF.Abs(CurrentPageParam.Root.AnchoredPosition.X) >= Step)
            EndSwipe();
    }

    void OnTapUp(Vector2 position)
    {
        if (isSwiping)
            EndSwipe();
        else if (PageMax > 1 && !isMoving)
        {
            SoundEffects.Play(SE_ID.UI_ApplyClick);
            ChangePage(1);
        }
    }

    void EndSwipe()
    {
        isSwiping = false;
        var moved = CurrentPageParam.Root.AnchoredPosition.X;
        // The limit is a share of Step, so the space counts too: with a Step of 650 and 0.25 it is
        // 162.5. A page dragged to -200 gives 1, the next film; one at 100 gives 0 and slides
        // back.
        var way = MathF.Abs(moved) >= Step * swipeRaito ? -Math.Sign(moved) : 0;
        if (MathF.Abs(moved) > MinMove)
            SoundEffects.Play(way == 0 ? SE_ID.UI_Error : SE_ID.UI_ApplyClick);
        ChangePage(way);
    }

    /// <param name="addCount">How many films further; none brings the pages back to their places.</param>
    void ChangePage(int addCount)
    {
        if (isMoving || PageMax == 0)
            return;
        // Adding PageMax keeps the index from going negative: from film 0 of 3, -1 gives (0 - 1 +
        // 3) % 3 = 2.
        currentPageIndex = (currentPageIndex + addCount % PageMax + PageMax) % PageMax;
        UpdatePage(addCount).Forget();
    }

    async Task UpdatePage(int addCount)
    {
        isMoving = true;
        try
        {
            var (way, steps) = (Math.Sign(addCount), Math.Max(1, Math.Abs(addCount)));
            if (way != 0)
                StopFilms();
            // A dot two films away takes two slides of half the time each. With no way to go, one
            // slide still runs to bring the pages home.
            for (var i = 0; i < steps; i++)
                await Slide(way, changePageDuration / steps);
            if (way != 0)
                ShowFilm();
        }
        finally
        {
            isMoving = false;
        }
    }

    /// <summary>The page that has left on one side comes back on the other.</summary>
    async Task Slide(int way, float duration)
    {
        // Starts from where the finger left the pages, not from Home, so a swipe goes on without a
        // jump.
        var from = Array.ConvertAll(pageParams, static page => page.Root.AnchoredPosition.X);
        await Tweens.FromTo(0f, 1f, duration, share =>
        {
            foreach (var (i, page) in pageParams.Index())
                page.UpdatePos(float.Lerp(from[i], page.Home - Step * way, share));
        }).Ease(Ease.Linear).EndWith(Transform);
        displayPageIndex = (displayPageIndex + way + pageParams.Length) % pageParams.Length;
        foreach (var page in pageParams)
        {
            page.Home -= Step * way;
            // A page beyond the outermost place moves by the whole ring: with three pages and a
            // Step of 650, going forward takes the left one from -650 to -1300, and adding 1950
            // puts it at 650. MinMove absorbs rounding.
            if (MathF.Abs(page.Home) > Step * (pageParams.Length / 2) + MinMove)
                page.Home += Step * way * pageParams.Length;
            page.UpdatePos(page.Home);
        }
    }
}
