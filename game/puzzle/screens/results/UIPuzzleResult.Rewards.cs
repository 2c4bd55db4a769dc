/*
 * Fills the prize slots, bonus cells, score board and decorations, then reveals prizes and bonuses
 * in turn. OpenResult calls the SetUp methods before the Show methods, which depend on what is
 * left in rewardRoot, rewardItems and bonusCount. SetUpScoreBoard has to precede SetUpDecorations,
 * which compares against showRank. With isImmediate the Show methods leave out their own waits;
 * that is how a tap finishes the show.
 */
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;

namespace Mewkin2;

// The prizes, what came on top of them, and how well the player did.
public sealed partial class UIPuzzleResult
{
    public SceneObject scoreBoardBase = null!;
    public SceneObject scoreBoardBaseSpecial = null!;
    public Label scoreBoardNormalCount = null!;
    public Label scoreBoardNormalLabel = null!;
    public Label scoreBoardNormalLabelUnit = null!;
    public Image scoreBoardNormalItemIcon = null!;
    public Label scoreBoardProblemText = null!;

    readonly LatestIcon boardIcon = new();
    RectTransform rewardRoot = null!;
    UIPuzzleRewardItem[] rewardItems = [];
    int bonusCount;
    ShowRank showRank;

    void SetUpRewards(Reward[] rewards)
    {
        rewardRoot = IsProblem ? rewardProblemRoot : rewardNormalRoot;
        rewardItems = [.. rewardRoot.Owner.FindAll<UIPuzzleRewardItem>(inactive: true)];
        var sorted = new SortUserData().Sort(rewards, SortUserData.Type.Rarity, -1, isAscending: true);
        foreach (var (index, item) in rewardItems.Index())
        {
            // Slots beyond the prizes are switched off; with more prizes than slots the rest of
            // the sorted list isn't shown.
            item.Owner.SetActive(index < sorted.Length);
            if (index >= sorted.Length)
                continue;
            item.UpdateData(new UIPuzzleRewardItem.Param(sorted[index]));
            item.Hide();
        }
    }

    void SetUpBonuses()
    {
        var rows = new List<(string Name, Reward Reward, bool IsLocked)>();
        if (Answer.ScoreRewards is [var score, ..])
            rows.Add((Text_Bonus_Score, score, false));
        // A coin reward for erasing all is locked: its cell shows the ratio text in place of an
        // amount.
        if (Answer.ErasingAllReward is { } all)
            rows.Add((Text_Bonus_AllErase, all, all.Type == ItemCategory.Coin));
        bonusCount = Math.Min(rows.Count, bonuses.Length);
        foreach (var (row, bonus) in rows.Zip(bonuses))
        {
            bonus.Setup(row.Name, row.Reward, row.IsLocked);
            if (row.IsLocked)
                bonus.SetCountText(string.Format(RatioBonusText, Answer.ErasingAllRewardRatio()));
        }
        // Hidden until ShowBonuses switches on the first bonusCount of them.
        foreach (var bonus in bonuses)
            bonus.Owner.SetActive(false);
        bonusStandIn.SetActive(bonusCount == 0);
        if (bonusCount == 0)
            rewardNormalRoot.AnchoredPosition = rewardNormalRoot.AnchoredPosition with { Y = NoneBonusNormalRewardItemPositionY };
    }

    /// <summary>By the longest chain of what the ticket was about.</summary>
    public static ShowRank RankOf(int longest)
    {
        if (longest == 0)
            return ShowRank.NoCombo;
        // Finds the first limit above the chain; its index is the rank. With limits of 4, 6, 8 and
        // 10, for example, 7 gives index 2, Great, and 10 gives -1, Fantastic. The limits must
        // rise and keep the order of ShowRank.
        var index = Array.FindIndex(Data.PuzzleConfig.LinkRatingEffectPieceCount, step => longest < step);
        return index < 0 ? ShowRank.Fantastic : (ShowRank)index;
    }

    void SetUpScoreBoard()
    {
        var longest = Answer.MaxMainPieceCombo;
        showRank = IsProblem ? ShowRank.All : RankOf(longest);
        scoreBoardBaseSpecial.SetActive(showRank == ShowRank.Fantastic);
        scoreBoardBase.SetActive(showRank != ShowRank.Fantastic);
        scoreBoardProblemText.Text = string.Format(Format_ScoreBoard_Problem, Answer.ClearPuzzleBoardCount);
        scoreBoardNormalLabel.Text = Text_ScoreBoard_Label;
        scoreBoardNormalLabelUnit.Text = Text_ScoreBoard_Label_Unit;
        scoreBoardNormalCount.Text = longest.ToString();
        boardIcon.Load(Answer.PuzzlePass, scoreBoardNormalItemIcon.ShowLoaded);
    }

    void SetUpDecorations()
    {
        // Needs the flag for the kind of board, the flag for the outcome and, outside problems, a
        // rank from ShowRank up to but not including HideRank. Nice to Excellent is seen at Nice
        // and Great; All in both drops the rank condition.
        foreach (var data in DirectorDatas)
            data.Object?.SetActive(
                (IsProblem ? data.ProblemEnable : data.NormalEnable) && (Answer.IsSuccess ? data.SuccessEnable : data.FailEnable)
                    && (IsProblem || data is { ShowRank: ShowRank.All, HideRank: ShowRank.All }
                        || data.ShowRank <= showRank && showRank < data.HideRank));
    }

    async Task ShowRewards(bool isImmediate, CancellationToken token)
    {
        rewardRoot.Owner.SetActive(true);
        foreach (var item in rewardItems.Where(static item => item.Reward is not null))
        {
            var isShown = false;
            item.Show(() => isShown = true);
            if (isImmediate)
            {
                item.ShowSkip();
                continue;
            }
            SoundEffects.Play(SE_ID.SE_LevelUpIcon);
            await Wait.Until(() => isShown, token);
        }
    }

    async Task ShowBonuses(bool isImmediate, CancellationToken token)
    {
        // For a problem OpenResult doesn't call SetUpBonuses, so bonusCount stays 0 and nothing is
        // shown.
        foreach (var bonus in bonuses.Take(bonusCount))
        {
            bonus.Owner.SetActive(true);
            bonus.Show(null);
            if (isImmediate)
                bonus.ShowSkip();
            else
            {
                SoundEffects.Play(SE_ID.UI_PopOver);
                await Wait.Seconds(bonus.ShowDuration, token);
            }
            // A bonus of the same item as a prize is added to that prize's slot, and the next
            // bonus waits for it; without such a prize only the bonus cell shows it.
            if (bonus.Reward is { } reward && Array.Find(rewardItems, item => item.Reward?.IsEqualItem(reward) ?? false) is { } grown)
                await grown.AddBonusReward(reward.Amount, bonus, isImmediate, token);
        }
    }
}
