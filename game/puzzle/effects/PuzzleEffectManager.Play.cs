/*
 * Plays the effects of ordinary turns: start and end of a game, link counts, scores, coins, and
 * the rating of a group by its size. Most methods pick an effect or a copied display and show it
 * at once, while the asynchronous ones add delays from the config before they call back.
 * IsWaitClearEffect links two of them: WaitClearEffect raises it for a moment, and PlayClear holds
 * the closing effect back until it has dropped. Scores and link counts reuse copies through
 * FreeCopy.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// What accompanies ordinary play.
public sealed partial class PuzzleEffectManager
{
    const float StartAnimationDelay = 0.9f, GainScoreCombinationOffsetY = 140f;

    static readonly int[] LinkRatingEffectIds =
    [
        EffectId.Puzzle_LinkRating_S, EffectId.Puzzle_LinkRating_M, EffectId.Puzzle_LinkRating_L, EffectId.Puzzle_LinkRating_LL,
    ];
    static readonly Vector3 RatingLLOffset = new(0, -180, 0);

    /// <summary>
    /// Keyed by PuzzlePieceId. PreloadEffect readies the same four effects, so a new entry here
    /// needs one there.
    /// </summary>
    static readonly Dictionary<int, int> DeleteOtherPieceEffectIds = new()
    {
        [8] = EffectId.Puzzle_PieceDelete_Crab,
        [9] = EffectId.Puzzle_PieceDelete_Mole,
        [10] = EffectId.Puzzle_PieceDelete_Star,
        [11] = EffectId.Puzzle_PieceDelete_Leaf,
    };

    public SceneObject gainRootObj = null!;
    public UIPuzzleGainScore gainScoreTemplate = null!;
    public SceneObject linkCountRootObj = null!;
    public UIPuzzleLinkCount linkCountTemplate = null!;

    ThresholdTable linkAppealEffectIds = null!;
    CancellationTokenSource? waitClearCts;

    public async Task PlayStart(Action? onComplete, CancellationToken token)
    {
        await Wait.Seconds(StartAnimationDelay, token);
        onComplete?.Invoke();
    }

    public async Task PlayClear(bool isProblem, Action? onComplete, CancellationToken token)
    {
        // A group that ends the game begins to vanish only after it has ended it.
        await Wait.NextFrame(token);
        // Rewards that are still being shown keep this flag up through WaitClearEffect, and the
        // closing effect would cover them.
        await Wait.Until(() => !IsWaitClearEffect, token);
        SoundEffects.Play(SE_ID.Puzzle_Clear);
        // onComplete travels with the effect, so the task is over as soon as the effect has
        // started, not when it ends.
        PlayShared(
            isProblem ? EffectId.Puzzle_Clear : EffectId.Puzzle_Finish, entryRootObj.Transform, Vector3.Zero,
            onComplete: onComplete);
    }

    public async Task PlayAllDelete(Action? onComplete, CancellationToken token)
    {
        var shine = PlayShared(EffectId.Puzzle_LinkRating_LL, allDeleteRootObj.Transform, Vector3.Zero);
        // The same effect serves PlayLinkRating, which sets its shadow to zero. Both set the size
        // on each use, so neither is left with what the other wanted.
        ShadeBoard(shine, UIManager.I.LayerRoot.Size);
        SoundEffects.Play(SE_ID.Puzzle_Mewderful);
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Heavy);
        // The callback follows the configured delay and doesn't depend on how long the shine
        // lasts.
        await Wait.Seconds(Data.PuzzleConfig.AllDeleteEffectDelay, token);
        onComplete?.Invoke();
    }

    /// <summary>All that is left steps back behind this shine, or nothing does.</summary>
    static void ShadeBoard(ParticleEffect? shine, Vector2 size)
    {
        if (shine?.Owner.FindByName(Shadow)?.Transform is RectTransform shadow)
            shadow.Size = size;
    }

    /// <summary>Holds the last show back for a moment; each call begins the moment anew.</summary>
    public async Task WaitClearEffect(CancellationToken token)
    {
        // The earlier wait must go first, or it would drop the flag in the middle of the new one.
        // With a delay of 1 second and calls at 0 and 0.6, the flag falls at 1.6 and not at 1.
        waitClearCts?.Cancel();
        var mine = waitClearCts = CancellationTokenSource.CreateLinkedTokenSource(token);
        // Raised before the first await, so it already holds when a caller that doesn't await
        // this, such as PlayCreateItemEffect, goes on.
        IsWaitClearEffect = true;
        await Wait.Seconds(
            UIManager.I.IsAutoPlay ? Data.PuzzleConfig.ClearEffectDelayOnAuto : Data.PuzzleConfig.ClearEffectDelay, mine.Token);
        IsWaitClearEffect = false;
    }

    /// <summary>A group of coins, and how much it was worth.</summary>
    public void PlayCoinDelete(int linkCount, int rewardCount, Vector2 position)
    {
        StopLinkCount();
        PlayGainScore(rewardCount, position, isCombination: false, isCoin: true);
    }

    /// <summary>One coin jumps up. Those that lie lower on the screen lie in front.</summary>
    public void PlayCoinDelete(Vector2 position)
    {
        // The id with the area in it is also the key under which PreloadArea put the coin into the
        // pool.
        if (PlayOneShotForUI(
            GetAreaEffectId(EffectId.Puzzle_CreateCoin), createCoinRootObj.Transform, At(position),
            isWorld: true) is not { } coin)
            return;
        coin.Transform.LocalScale = new Vector3(UIManager.I.Manager.Board.PieceScale);
        // Keeps the siblings ordered from high to low. With coins at Y 300 and 100, a new one at
        // 200 takes the index of the 100 and pushes it one further to the front. If none lies
        // lower, the coin stays where it is.
        foreach (var other in createCoinRootObj.Transform.Children)
            if (other != coin.Transform && other.LocalPosition.Y < coin.Transform.LocalPosition.Y)
            {
                coin.Transform.SiblingIndex = other.SiblingIndex;
                // The order has just changed under the loop, and the first lower coin is the only
                // one that matters.
                return;
            }
    }

    /// <summary>0 for a piece without an effect of its own.</summary>
    public static int GetDeleteOtherPiece(CanvasUIPuzzleCell cell) => DeleteOtherPieceEffectIds.GetValueOrDefault(cell.Piece.PuzzlePieceId);

    /// <summary>
    /// The offset is in canvas units while the position is in world units, hence the scale. A
    /// combination wins over a coin if both are set.
    /// </summary>
    public void PlayGainScore(int score, Vector2 position, bool isCombination, bool isCoin)
        => FreeCopy(gainRootObj, gainScoreTemplate).Show(
            score,
            isCombination ? position + new Vector2(0, GainScoreCombinationOffsetY * Canvas.ScaleAt(gainRootObj.Transform)) : position,
            isCombination ? UIPuzzleGainScore.Type.Combination : isCoin ? UIPuzzleGainScore.Type.Coin : UIPuzzleGainScore.Type.Normal);

    /// <summary>One that is not on show, or a new one.</summary>
    static T FreeCopy<T>(SceneObject root, T template) where T : Component
        => root.FindAll<T>(inactive: true).FirstOrDefault(copy => copy != template && !copy.Owner.ActiveSelf)
            ?? template.Owner.Copy(root.Transform).Get<T>()!;

    public void PlayLinkCount(CanvasUIPuzzleCell cell, int count)
        => FreeCopy(linkCountRootObj, linkCountTemplate).Show(cell.Transform.Position, count);

    public void StopLinkCount()
    {
        // Finds active counts only; hidden copies wait under the same root for FreeCopy.
        foreach (var count in linkCountRootObj.FindAll<UIPuzzleLinkCount>())
            count.Hide();
    }

    public void PlayLinkRating(int deleteCount, Vector2 position)
    {
        // Takes the last step that the count reaches, so the steps must ascend and may not
        // outnumber the ids. With steps 5, 10, 15 and 20, a count of 12 gives level 1, the M
        // effect, and a count of 4 gives -1 and shows nothing.
        var level = Array.FindLastIndex(Data.PuzzleConfig.LinkRatingEffectPieceCount, step => step <= deleteCount);
        var root = linkRatingRootObj.Transform;
        // The highest level has a fixed place on the screen and no shadow; the lower ones appear
        // at the group itself.
        if (level == LinkRatingEffectIds.Length - 1)
            ShadeBoard(PlayShared(LinkRatingEffectIds[level], root, RatingLLOffset), Vector2.Zero);
        else if (level >= 0)
            PlayShared(LinkRatingEffectIds[level], root, At(position) + root.LocalPosition, isWorld: true);
    }

    public void PlayLinkAppeal(CanvasUIPuzzleCell cell, int count)
    {
        // Shares its root with the ratings and goes to the back, so that it doesn't cover them.
        if (linkAppealEffectIds.Find(count) is { } id)
            PlayShared(id, linkRatingRootObj.Transform, cell.Transform.Position, isWorld: true)?.Transform.SetAsFirstSibling();
    }

    public void PlayBGScrollEffect(int deleteCellCount) => bgScrollEffect.PlayBGScroll(deleteCellCount);
    public void PlayBoardEdgeEffect(int deleteCellCount) => bgScrollEffect.PlayBoardEdgeEffect(deleteCellCount);
    public void ShowTapBoard(UIPuzzleTapBoardEffect.Type type) => tapBoardEffect.Show(type);
    public void HideTapBoard() => tapBoardEffect.Hide();

    public void ShowArrow(Vector2 position)
    {
        arrowRoot.SetActive(true);
        arrowRoot.Transform.Position = At(position);
    }

    public void HideArrow() => arrowRoot.SetActive(false);
    public void PlayUseTicket(UserPuzzlePass ticket) { }
}
