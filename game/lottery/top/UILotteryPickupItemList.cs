/*
 * Runs a carousel of clothing prizes. Setup filters the offered prizes and shows the first;
 * ChangeIndex fills the labels, icons and mannequin for one prize and starts PlayMovie for it.
 * PlayMovie waits for the film, or for StillTime without one, and then calls OnNextMovie, which
 * leads through Turn back to ChangeIndex. Buttons and swipes take the same way. Each change first
 * goes through StopVideo, which cancels the token of the PlayMovie before it.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// The prizes that the lottery is proud of, one after the other: somebody wears
/// them, and where there is a film of them it plays beside.
/// </summary>
public sealed class UILotteryPickupItemList : Component
{
    [Serializable]
    public sealed class CharaModelTypeIcon
    {
        public CharaModelType Type;
        public SceneObject IconRoot = null!;
    }

    /// <summary>Seconds for which a prize without a film is shown.</summary>
    const float StillTime = 6f;

    public UILotteryPickupItem model = null!;
    public UIMoviePlayer videoPlayer = null!;
    public UIIndicator indicator = null!;
    public CharaModelTypeIcon[] charaModelTypeIcons = [];
    public Label charaModelNameText = null!, charaModelNoticeText = null!;
    public UIThumbnailBase charaModelIcon = null!;
    public Image ballRarityIcon = null!;
    public SceneObject newBadgeRoot = null!;
    public SimpleTweenSequencePlayer itemIconAnimator = null!;

    /// <summary>
    /// Belongs to the PlayMovie of the shown prize; null before the first prize and after
    /// StopVideo.
    /// </summary>
    CancellationTokenSource? videoCTS;
    LotteryRecommendation[] items = [];
    /// <summary>
    /// Counts within items and means something only while items isn't empty, so its readers test
    /// the length first.
    /// </summary>
    int currentIndex;

    protected override void OnCreate()
    {
        indicator.ChangeIndexEvent += ChangeIndex;
        newBadgeRoot.SetActive(false);
    }

    /// <summary>Only clothes can be worn; a lottery without any has no window.</summary>
    public void Setup(LotteryRecommendation[]? recommendations)
    {
        // Null counts as no prizes. Clothes unknown to CharaModel are dropped here, and
        // ChangeIndex relies on that when it takes Get's result as not null.
        items = Array.FindAll(
            recommendations ?? [],
            static item => item.Type == LotteryRecommendationType.CharaModel && ServerDataManager.I.CharaModel.ContainsKey(item.ObjectId));
        Owner.SetActive(items.Length > 0);
        // Comes before the early return, so that the prize of the previous lottery stops even when
        // the new one has nothing to show.
        StopVideo();
        if (items.Length == 0)
            return;
        indicator.SetCount(items.Length);
        indicator.SetActiveIndex(0);
        ChangeIndex(0);
    }

    /// <summary>
    /// The index must lie within items, since it isn't checked here.
    /// </summary>
    public void ChangeIndex(int index)
    {
        StopVideo();
        currentIndex = index;
        var item = items[index];
        var clothes = ServerDataManager.I.CharaModel.Get(item.ObjectId)!;
        model.Setup(item);
        foreach (var icon in charaModelTypeIcons)
            icon.IconRoot.SetActive(icon.Type == clothes.Type);
        charaModelNameText.Text = clothes.Name;
        charaModelNoticeText.Text = Text(NoticeOf(clothes.Type));
        charaModelIcon.SetIcon(clothes);
        newBadgeRoot.SetActive(item.New);
        ballRarityIcon.Owner.Get<ImageWithLoading>()!.LoadIcon(item.AppearanceGroup.GetBallIconPath());
        itemIconAnimator.Play(0);
        // A cancelled source stays cancelled, so each prize needs its own.
        videoCTS = new CancellationTokenSource();
        PlayMovie(item, videoCTS.Token).Forget();
    }

    /// <summary>
    /// A type without a line of its own gets the error text instead of an exception.
    /// </summary>
    static TextIdLotteryUI NoticeOf(CharaModelType type) => type switch
    {
        CharaModelType.Head => TextIdLotteryUI.Notice_CharaModel_Head,
        CharaModelType.FaceAccessory => TextIdLotteryUI.Notice_CharaModel_FaceAccessory,
        CharaModelType.Body => TextIdLotteryUI.Notice_CharaModel_Body,
        CharaModelType.WholeBody => TextIdLotteryUI.Notice_CharaModel_HeadWholeBody,
        _ => TextIdLotteryUI.Notice_CharaModel_Error,
    };

    public void OnNextMovie() => Turn(1);
    public void OnBeforeMovie() => Turn(-1);
    /// <summary>
    /// Right leads to the next prize; whatever other direction comes leads to the one before.
    /// </summary>
    public void OnSwipe(SwipeEventHandler.Direction direction) => Turn(direction == SwipeEventHandler.Direction.Right ? 1 : -1);

    void Turn(int way)
    {
        if (items.Length == 0)
            return;
        // Adding the length keeps the sum from going below 0. With 3 prizes, back from 0 gives (0
        // - 1 + 3) % 3 = 2, and on from 2 gives 0.
        var next = (currentIndex + way + items.Length) % items.Length;
        indicator.SetActiveIndex(next);
        ChangeIndex(next);
    }

    /// <summary>Then the next prize comes by itself.</summary>
    async Task PlayMovie(LotteryRecommendation item, CancellationToken token)
    {
        // Set by the player's OnComplete and polled below, once Play has returned.
        var isOver = false;
        videoPlayer.SetParam(
            new UIMoviePlayer.Param { MovieFileName = item.GetMoviePath(), OnComplete = () => isOver = true }, toPrepare: false);
        await videoPlayer.Prepare();
        // Prepare takes no token, so a change of prize during it shows only here. Going on would
        // play the old film over the new prize.
        if (token.IsCancellationRequested || !this.IsAlive())
            return;
        // Without a clip OnComplete can't be counted on, so a fixed time takes its place.
        if (videoPlayer.videoPlayer.Clip is null)
            await Wait.Seconds(StillTime, token);
        else
        {
            await videoPlayer.Play();
            await Wait.Until(() => isOver, token);
        }
        // A single prize stays after its film or time instead of starting again.
        if (this.IsAlive() && items.Length > 1)
            OnNextMovie();
    }

    public void StopVideo()
    {
        // Cancelled before the player is told to skip, so that the PlayMovie of this prize has
        // lost its turn by then.
        videoCTS?.Cancel();
        videoCTS = null;
        videoPlayer.OnPressSkip();
        // The next prize may have no film.
        videoPlayer.rawImage.Enabled = false;
    }

    /// <summary>
    /// Touches only the mannequin; PlayMovie isn't cancelled by it.
    /// </summary>
    public void ChangeVisibleManekin(bool isActive) => model.Owner.SetActive(isActive);

    public void OnClickCharaModelInfo()
    {
        if (items.Length > 0)
            CommonUI.I.OpenItemDetailDialog(new Reward(ItemCategory.CharaModel, items[currentIndex].ObjectId, 1), isShowCaseMode: true);
    }

    /// <summary>
    /// Ends the claim of a PlayMovie that is still waiting when the component goes.
    /// </summary>
    protected override void OnDestroy() => videoCTS?.Cancel();
}
