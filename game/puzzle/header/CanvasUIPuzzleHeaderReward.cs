/*
 * Shows the rewards of the running game, or the task and prize when the pass is a problem. Init
 * resets the score displays, picks one of the two roots, and fills either the counters or the
 * task. During the game AddRewardCount finds the counter by item id and lets it count up, while
 * GetItemPosition and ShowItemIcon serve the same counters' icons. The fade methods cover and
 * uncover the normal header through fadeImage.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>What the game has brought so far and what the chosen group would add; in a problem, the task and its prize.</summary>
public sealed class CanvasUIPuzzleHeaderReward : CanvasUIBase
{
    /// <summary>
    /// The numbers pick the sequence in sequencePlayer.
    /// </summary>
    enum Animation
    {
        AddReward = 0,
        Finish = 1,
        FadeOut_NormalPuzlle = 2,
        FadeIn_NormalPuzlle = 3,
    }

    public SceneObject normalRoot = null!;
    public CanvasUIPuzzleHeaderScore score = null!;
    public CanvasUIPuzzleHeaderAddScore addScore = null!;
    public CanvasUIPuzzleHeaderAddReward addReward = null!;

    /// <summary>As many as a ticket can have rewards beside coins.</summary>
    public CanvasUIPuzzleHeaderRewardItem[] rewardItemList = [];

    public CanvasUIPuzzleHeaderRewardItem rewardCoin = null!;
    public Image fadeImage = null!;
    public SceneObject problemRoot = null!;
    public UITextInsertIcon problemTextInsertIcon = null!;
    public Label problemLabelReward = null!;
    public CanvasUIPuzzleHeaderRewardItem problemReward = null!;
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    /// <summary>
    /// Keeps the icon of an earlier task from replacing that of the current one when it loads late.
    /// </summary>
    readonly LatestIcon quotaIcon = new();

    public CanvasUIPuzzleHeaderAddScore AddScore => addScore;
    public CanvasUIPuzzleHeaderAddReward AddReward => addReward;
    public CanvasUIPuzzleHeaderRewardItem[] RewardItemList => rewardItemList;
    public CanvasUIPuzzleHeaderRewardItem RewardCoin => rewardCoin;

    static string Text_Problem_Reward => Text(TextIdPuzzleUI.Problem_Header_Quota);
    public static string Text_Problem_Quota_ComboProblem => Text(TextIdPuzzleUI.Problem_Header_Quota_ComboProblem);
    public static string Text_Problem_Quota_AllEraseProblem => Text(TextIdPuzzleUI.Problem_Header_Quota_AllEProblemrase);

    public void Init(PuzzleStartResponse data)
    {
        Clear();
        var isProblem = data.PuzzlePass is { IsProblem: true };
        normalRoot.SetActive(!isProblem);
        problemRoot.SetActive(isProblem);
        fadeImage.Enabled = false;
        // Outside problems, the first reward step of each piece tells which items can be won;
        // pieces without steps are left out.
        if (isProblem)
            ShowTask(data.PuzzlePass!, data.ForProblem);
        else
            ShowCounters([.. (data.PuzzlePieceRewardInfo ?? [])
                .Select(static steps => steps.PuzzlePieceRewards.FirstOrDefault()?.Reward).OfType<Reward>()]);
    }

    void ShowCounters(Reward[] rewards)
    {
        // Coins have a counter of their own, so they are taken out before the others are dealt out
        // by position.
        var things = rewards.Where(static reward => reward.Type != ItemCategory.Coin).ToArray();
        // With 2 things and 3 counters, the third counter is hidden. Things beyond the number of
        // counters aren't shown.
        foreach (var (index, counter) in rewardItemList.Index())
            if (index < things.Length)
                counter.Init(things[index], isProblem: false);
            else
                counter.Owner.SetActive(false);
        // There is just one coin counter, so of several coin rewards the last one is used.
        if (Array.FindLast(rewards, static reward => reward.Type == ItemCategory.Coin) is { } coins)
            rewardCoin.Init(coins, isProblem: false);
        else
            rewardCoin.Owner.SetActive(false);
    }

    void ShowTask(PuzzlePass ticket, PuzzleProblem? problem)
    {
        problemLabelReward.Text = Text_Problem_Reward;
        // Without problem data the prize counter keeps what it had.
        if (problem is not null)
            problemReward.Init(problem.Reward, isProblem: true);
        // The task of erasing everything needs no piece icon, so its text is set at once. The
        // other task names a piece, and its text is set only when the sprite has arrived.
        if (ticket.PuzzlePassType == PuzzlePassType.ErasingAllProblem)
            problemTextInsertIcon.Setup(Text_Problem_Quota_AllEraseProblem, "");
        else
            quotaIcon.Load(ticket.GetMainPuzzlePiece(), sprite => problemTextInsertIcon.Setup(Text_Problem_Quota_ComboProblem, sprite));
    }

    public void Clear()
    {
        score.Init();
        addScore.Hide();
        addReward.Hide();
    }

    public void UpdateScore() => score.Show().Forget();
    public void AddRewardCount(IPuzzleRewardData data) => AddRewardCount(data.RewardItemId, data.GetRewardCount());

    public void AddRewardCount(int itemId, int count)
    {
        // Hidden counters may still hold the reward of an earlier game, so only active ones count
        // here. An item without a counter is ignored.
        if (rewardCoin.Owner.Active && rewardCoin.ItemReward?.Id == itemId)
            rewardCoin.AddCount(count).Forget();
        else
            FindItem(itemId)?.AddCount(count).Forget();
    }

    CanvasUIPuzzleHeaderRewardItem? FindItem(int itemId)
        => Array.Find(rewardItemList, counter => counter.Owner.Active && counter.ItemReward?.Id == itemId);
    /// <summary>
    /// Unlike AddRewardCount, this also finds the coin counter while it is hidden; the other
    /// counters must be active.
    /// </summary>
    CanvasUIPuzzleHeaderRewardItem? Find(int itemId) => FindItem(itemId) ?? (rewardCoin.ItemReward?.Id == itemId ? rewardCoin : null);

    /// <summary>
    /// Gives the place of the counter's icon, or zero when the item has no counter.
    /// </summary>
    public Vector2 GetItemPosition(int itemId)
        => Find(itemId) is { } counter ? new(counter.icon.Transform.Position.X, counter.icon.Transform.Position.Y) : Vector2.Zero;
    public void ShowItemIcon(int itemId, bool enable) => Find(itemId)?.ShowIcon(enable);

    public void FadeOutNormalPuzzleHeader()
    {
        // Init and the end of the fade-in leave the image disabled, so it must be enabled before
        // the fade-out can be seen.
        fadeImage.Enabled = true;
        sequencePlayer.Play((int)Animation.FadeOut_NormalPuzlle);
    }

    public void FadeInNormalPuzzleHeader()
        => sequencePlayer.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = (int)Animation.FadeIn_NormalPuzlle,
            onEnd = () => fadeImage.Enabled = false,
        });
}
