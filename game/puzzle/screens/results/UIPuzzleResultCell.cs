/*
 * Draws one data object of the detailed result as a scroll row. UpdateData picks the part by the
 * object's type, hides the others and sets the height. Show reveals the row once its data is
 * there, and Skip brings it to the end at once; either way EndShow closes a running reveal and
 * tells the caller. Whether a row has been revealed is kept in the data, so it still holds when
 * another cell draws it.
 */
using Mewkin2.Net;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A row of the detailed result: a chain, a step of the score, or what it all adds up to.</summary>
public sealed class UIPuzzleResultCell : ScrollViewItemBase<UIPuzzleResultCell.Data>
{
    public const int MaxRewardCount = 6, MaxSumRewardCount = 4;

    public class Data
    {
        public int Index;
        /// <summary>
        /// Set by UpdateData; ShowImpl waits for it.
        /// </summary>
        public UIPuzzleResultCell? Cell;

        /// <summary>It stays hidden until its turn comes.</summary>
        public bool NeedShowAnimation = true;

        public bool IsConsolationReward;
    }

    public sealed class LabelData : Data;

    /// <summary>What doesn't fit into a row goes on in the next one.</summary>
    public abstract class PagingData : Data
    {
        public int Page;
        public abstract int Sum { get; }
        public abstract Reward? Reward { get; }
    }

    public sealed class ChainData : PagingData
    {
        public PuzzlePieceReward PieceReward = null!;
        public PuzzlePieceRewardInfo[] RewardInfo = [];
        public PuzzlePiece? Piece;

        public override int Sum => PieceReward.Reward.Amount;
        public override Reward Reward => PieceReward.Reward;
    }

    public sealed class ScoreData : PagingData
    {
        public int Score;
        public Reward? ScoreReward;
        public bool IsAllErasingBonus;

        /// <summary>
        /// No reward counts as a sum of 0.
        /// </summary>
        public override int Sum => ScoreReward?.Amount ?? 0;
        public override Reward? Reward => ScoreReward;
    }

    public sealed class SumData : Data
    {
        /// <summary>By item; 0 stands for coins.</summary>
        public Dictionary<int, int> RewardDict = [];

        public bool[] isRewardCoins = [];
        public int Page;
    }

    public enum AnimType
    {
        CellIn = 0,
        HighScore = 1,
    }

    public float heightNormalCell, heightTopLabelCell, heightScoreCell;
    public SceneObject contentRoot = null!;
    public SceneObject labelRoot = null!;
    public UIPuzzleResultCellPartsChain chainCell = null!;
    public UIPuzzleResultCellPartsScore scoreCell = null!;
    public UIPuzzleResultCellPartsSum sumCell = null!;
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    Data? currentData;
    /// <summary>
    /// Compared in UpdateData to tell whether the height has to be set.
    /// </summary>
    System.Type? prevCellType;
    CancellationTokenSource? showAnimationToken;
    Action? onCompleteShow;

    public Engine.UI.RectTransform CachedTransform => RectTransform;
    public System.Type? GetCellType() => currentData?.GetType();
    public int GetIndex() => currentData?.Index ?? 0;

    /// <returns>Whether the row has another height now.</returns>
    public override bool UpdateData(Data? data)
    {
        currentData = data;
        labelRoot.SetActive(data is LabelData);
        // The data types are separate classes, so at most one of the three parts gets data; a
        // label or null switches them all off.
        Show(chainCell, data as ChainData);
        Show(scoreCell, data as ScoreData);
        Show(sumCell, data as SumData);
        // A label shows at once; other rows stay hidden until NeedShowAnimation is cleared.
        contentRoot.SetActive(data is LabelData or { NeedShowAnimation: false });
        data?.Cell = this;
        if (data?.GetType() == prevCellType)
            return false;
        prevCellType = data?.GetType();
        // A sum with Page 0 passes the first arm and takes heightScoreCell; Page 1 is caught by it
        // and takes heightNormalCell. No data gives 0.
        RectTransform.SizeDelta = RectTransform.SizeDelta with
        {
            Y = data switch
            {
                PagingData or SumData { Page: > 0 } => heightNormalCell,
                LabelData => heightTopLabelCell,
                SumData => heightScoreCell,
                _ => 0f,
            },
        };
        return true;
    }

    static void Show(UIPuzzleResultCellPartsBase part, Data? data)
    {
        part.Owner.SetActive(data is not null);
        if (data is not null)
            part.Setup(data);
    }

    public void Show(Action? onComplete)
    {
        onCompleteShow = onComplete;
        showAnimationToken = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        ShowImpl(showAnimationToken.Token).Forget();
    }

    async Task ShowImpl(CancellationToken token)
    {
        // The row may have no data yet; a null currentData only prolongs the wait.
        await Wait.Until(() => currentData?.Cell is not null, token);
        SoundEffects.Play(SE_ID.Puzzle_Result_Show_Item);
        // Kept in the data, so a later UpdateData with it shows the content straight away.
        currentData!.NeedShowAnimation = false;
        contentRoot.SetActive(true);
        sequencePlayer.Play((int)AnimType.CellIn);
        await Wait.Seconds(Puzzle.Data.PuzzleConfig.ResultRewardDelay, token);
        EndShow();
    }

    void EndShow()
    {
        showAnimationToken = null;
        // Taken out and cleared before the call, so a Show started from within the callback keeps
        // its own.
        var tell = onCompleteShow;
        onCompleteShow = null;
        tell?.Invoke();
    }

    public void Skip()
    {
        if (showAnimationToken is { } running)
        {
            // The cancelled ShowImpl doesn't reach its EndShow, so it is called here and the
            // caller isn't left waiting.
            running.Cancel();
            EndShow();
        }
        // Runs even with no reveal going on, and then no callback is called.
        contentRoot.SetActive(true);
        sequencePlayer.Stop();
        sequencePlayer.Owner.SetActive(true);
        sequencePlayer.Play((int)AnimType.CellIn);
        sequencePlayer.Skip();
        currentData?.NeedShowAnimation = false;
    }

    /// <summary>
    /// The item is given a totalAmount of 1 whatever reward.Amount is.
    /// </summary>
    public static void SetupCell(
        UIPuzzleResultRewardItem item, Reward reward, bool needShowAnimation, bool isConsolationReward, bool isScoreBonus,
        bool isNeedEffect) => item.Setup(new UIPuzzleResultRewardItem.Param
        {
            item = reward.RewardItem, totalAmount = 1, needShowAnimation = needShowAnimation,
            isConsolationReward = isConsolationReward, isScoreBonus = isScoreBonus, isNeedEffect = isNeedEffect,
            isCoin = reward.Type == ItemCategory.Coin,
        });
}
