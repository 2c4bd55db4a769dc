/*
 * Fills one row of the puzzle results: its left part, its arrow and its reward slots. Setup in the
 * base class shows the left part and arrow unless the data is of a later page, and spreads paged
 * rewards over the slots. The chain and score rows call it first and then set their own texts and
 * backgrounds, so what they set wins. The sum row does without it and fills the same slots from a
 * dictionary of totals.
 */
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Multilingual;

namespace Mewkin2;

/// <summary>What a row of one kind shows.</summary>
public abstract class UIPuzzleResultCellPartsBase : Component
{
    public SceneObject leftPart = null!;
    public SceneObject arrow = null!;
    public SceneObject rewardsRoot = null!;

    /// <summary>
    /// Looked up on first use and then kept. Inactive slots have to be found too, because
    /// SetupRewards and HideAll switch slots off.
    /// </summary>
    protected UIPuzzleResultRewardItem[] Rewards => field ??= [.. rewardsRoot.FindAll<UIPuzzleResultRewardItem>(inactive: true)];

    public virtual void Setup(UIPuzzleResultCell.Data data)
    {
        var paging = data as UIPuzzleResultCell.PagingData;
        var isFirst = paging is not { Page: > 0 };
        leftPart.SetActive(isFirst);
        arrow.SetActive(isFirst);
        if (paging is not null)
            SetupRewards(paging);
    }

    /// <summary>Coins are one sum; of everything else each unit has its own place.</summary>
    protected void SetupRewards(UIPuzzleResultCell.PagingData data)
    {
        var isCoin = data.Reward is { Type: ItemCategory.Coin } && data.Sum > 0;
        // Units left from this page on, which may be more than the row has slots. With a
        // MaxRewardCount of 5 and a Sum of 7, page 0 gets 7 and fills its 5 slots, and page 1 gets
        // 2.
        var used = isCoin ? 1 : data.Sum - data.Page * UIPuzzleResultCell.MaxRewardCount;
        foreach (var (index, item) in Rewards.Index())
        {
            item.Owner.SetActive(index < used);
            // The effect goes by the unit's number across the pages: with an Amount of 3 and a Sum
            // of 5, units 0 to 2 come without it, 3 and 4 with it.
            if (index < used && data.Reward is { } reward)
                SetupCell(
                    item, reward, isCoin ? data.Sum : 1, data.NeedShowAnimation, isScoreBonus: false,
                    isNeedEffect: data.Page * UIPuzzleResultCell.MaxRewardCount + index >= reward.Amount, isCoin);
        }
    }

    protected static void SetupCell(
        UIPuzzleResultRewardItem item, Reward reward, int amount, bool needShowAnimation, bool isScoreBonus, bool isNeedEffect,
        bool isCoin) => item.Setup(new UIPuzzleResultRewardItem.Param
        {
            item = reward.RewardItem, totalAmount = amount, needShowAnimation = needShowAnimation, isScoreBonus = isScoreBonus,
            isNeedEffect = isNeedEffect, isCoin = isCoin,
        });
}

/// <summary>A chain, on the ground of its step.</summary>
public sealed class UIPuzzleResultCellPartsChain : UIPuzzleResultCellPartsBase
{
    public CanvasUIPuzzleCellPiece cellPiece = null!;
    public Label chainText = null!;
    public SceneObject baseBg = null!;
    public Image colorableBg = null!;
    public SceneObject goldBg = null!;

    public override void Setup(UIPuzzleResultCell.Data data)
    {
        base.Setup(data);
        // Later pages show just the rewards that the base class has set up.
        if (data is not UIPuzzleResultCell.ChainData { Page: 0 } chain)
            return;
        chainText.Text = Text(TextIdPuzzleUI.Result_Chain_Text, chain.PieceReward.PieceCount);
        cellPiece.Setup(chain.Piece);
        if (!Puzzle.UIManager.IsValid)
            return;
        var steps = Array.Find(chain.RewardInfo, info => info.PuzzlePieceId == chain.PieceReward.PuzzlePieceId)?.PuzzlePieceRewards ?? [];
        // The last step that the chain has reached, or -1 if it reached none or no info matches
        // its piece. This relies on steps in rising order: with steps at 3, 5 and 7 pieces, a
        // count of 6 gives tier 1.
        var tier = Array.FindLastIndex(steps, step => step.PieceCount <= chain.PieceReward.PieceCount);
        var isGold = tier >= 0 && Puzzle.UIManager.I.IsRewardUIColoGold(tier);
        // Exactly one of the three backgrounds is on: the base one below the first step, gold or
        // coloured from there on.
        baseBg.SetActive(tier < 0);
        goldBg.SetActive(isGold);
        colorableBg.Owner.SetActive(tier >= 0 && !isGold);
        if (tier >= 0 && !isGold)
            colorableBg.Color = Puzzle.UIManager.I.GetRewardUIColor(tier);
    }
}

/// <summary>A step of the score, or the bonus for taking all.</summary>
public sealed class UIPuzzleResultCellPartsScore : UIPuzzleResultCellPartsBase
{
    public Label scoreText = null!;
    public Label labelText = null!;

    public override void Setup(UIPuzzleResultCell.Data data)
    {
        base.Setup(data);
        if (data is not UIPuzzleResultCell.ScoreData score)
            return;
        scoreText.Text = score.Score.ToString();
        scoreText.Owner.SetActive(!score.IsAllErasingBonus);
        labelText.Text = Text(score.IsAllErasingBonus
            ? TextIdPuzzleUI.Result_Score_Label_AllErasing
            : score.ScoreReward is null ? TextIdPuzzleUI.Result_Score_Label_NoReward : TextIdPuzzleUI.Result_Score_Label_RewardIn);
        // Overrides the base class, since without a reward the arrow would point at nothing.
        arrow.SetActive(score.ScoreReward is not null);
    }
}

/// <summary>What it all adds up to.</summary>
public sealed class UIPuzzleResultCellPartsSum : UIPuzzleResultCellPartsBase
{
    public float marginSumFirst = -61f;
    public float marginSumOther;
    public SceneObject noBonusText = null!;
    public SceneObject line = null!;
    public RectTransform itemRectTransform = null!;

    protected override void OnCreate() => HideAll();

    void HideAll()
    {
        foreach (var item in Rewards)
            item.Owner.SetActive(false);
    }

    public override void Setup(UIPuzzleResultCell.Data data)
    {
        if (data is not UIPuzzleResultCell.SumData sum)
            return;
        // Otherwise slots from an earlier, longer sum would stay visible.
        HideAll();
        // Coin flags match the entries by position, so they are paired before sorting; a missing
        // flag counts as false. The sort is stable and puts false first: coin, A, B becomes A, B,
        // coin.
        var entries = sum.RewardDict
            .Select((entry, i) => (Id: entry.Key, Amount: entry.Value, IsCoin: sum.isRewardCoins.ElementAtOrDefault(i)))
            .OrderBy(static entry => entry.IsCoin);
        // Zip ends with the shorter side, so rewards beyond the last slot are not shown and spare
        // slots stay hidden.
        foreach (var (entry, item) in entries.Zip(Rewards))
        {
            item.Owner.SetActive(true);
            item.Setup(new UIPuzzleResultRewardItem.Param
            {
                item = entry.Id == 0 ? null : ServerDataManager.I.Item.Get(entry.Id),
                totalAmount = entry.Amount,
                isSum = true,
                needShowAnimation = true,
                isCoin = entry.IsCoin,
            });
        }
        noBonusText.SetActive(sum.RewardDict.Count == 0);
        foreach (var part in (SceneObject[])[line, leftPart, arrow])
            part.SetActive(sum.Page == 0);
        itemRectTransform.LocalPosition = itemRectTransform.LocalPosition with { Y = sum.Page == 0 ? marginSumFirst : marginSumOther };
    }
}
