/*
 * Runs the celebration of a large group in steps timed by Config. PlayBoardEdgeEffect darkens the
 * board, PlayBGScroll starts the moving background and the effects for the group's band, and
 * OnLastItemMoveToHeader cuts them short, plays the last reward and ends in EndShow, which
 * restores the board. isPlayingBGScrollEffect and IsEndEffect are set together as opposites.
 * Effects are taken from the pool by id and come back under this object when they finish.
 */
using Mewkin2.Net;
using Mewkin2.Puzzle;

namespace Mewkin2;

// The course of the celebration.
public sealed partial class UIPuzzleBGScrollEffect
{
    /// <summary>Nobody celebrates what a problem, coins or plain pieces bring, nor what the board did by itself.</summary>
    public bool CanPlayEffect()
        => UIManager.IsValid && !UIManager.I.IsAutoPlay && !UIManager.I.Manager.PuzzlePass.IsProblem && UIManager.BoardView is { } view
            && view.SelectCell?.Piece.PuzzlePieceType is not (PuzzlePieceType.Coin or PuzzlePieceType.Other);

    public void PlayBoardEdgeEffect(int deleteCellCount)
    {
        if (!CanPlayEffect() || GroupBand.Of(deleteCellCount) == GroupBand.None)
            return;
        PlayEffect(edgeEffectId, edgeEffectParent);
        // EndShow undoes this and the next two steps: the dark board, the dark header and the
        // transparency.
        UIManager.BoardView?.DarkenBoard();
        UIManager.I.Header.DarkenNormalHeader();
        UIManager.I.StartBoardTransparent(Config.BoardTransparentAlpha);
    }

    public void OnDeleteCellsPlayBGEffect(DeleteInfo info) => PlayBGScroll(info.DeleteCount);

    public void PlayBGScroll(int deleteCellCount)
    {
        (isPlayingBGScrollEffect, IsEndEffect) = (false, true);
        // The flags already say that the show has ended, so a group that is turned away here
        // counts as finished.
        if (!CanPlayEffect() || GroupBand.Of(deleteCellCount) == GroupBand.None)
            return;
        (isPlayingBGScrollEffect, IsEndEffect) = (true, false);
        // Runs on DestroyToken, so cancelling the scroll effects later doesn't stop the background
        // from moving out.
        PlayPuzzleBGOut(deleteCellCount, DestroyToken).Forget();
        UIManager.I.PuzzleBG.SetRewardLastBG(deleteCellCount);
        // The source is kept in a field so that OnLastItemMoveToHeader can cancel the steps still
        // waiting.
        PlayBGScrollEffect(deleteCellCount, Renew(ref bgEffectCancellationTokenSource)).Forget();
        if (GroupBand.Of(deleteCellCount) != GroupBand.Lv5)
            return;
        PlayFeelingOfRunningEffect(Renew(ref feelingOfRunningCancellSource)).Forget();
        StoreReviewUtil.AchieveCondition(StoreReviewUtil.Conditions.AchieveMaxComboInPuzzle);
    }

    static async Task PlayPuzzleBGOut(int count, CancellationToken token)
    {
        await Wait.Seconds(GroupBand.Pick(
            count, Config.StartPuzzleBGScrollDelay_Lv3, Config.StartPuzzleBGScrollDelay_Lv4,
            Config.StartPuzzleBGScrollDelay_Lv5), token);
        UIManager.I.PuzzleBG.PlayBGOut(count);
    }

    /// <summary>The greater the group, the further it goes.</summary>
    async Task PlayBGScrollEffect(int count, CancellationToken token)
    {
        // The waits add up, and each band plays the steps of those below it. With waits of 1, 0.5
        // and 0.5 seconds, a group of the fifth level gets its first effect at 1, the next at 1.5
        // and its own at 2 seconds, while one of the third level stops after the first.
        var band = GroupBand.Of(count);
        await Wait.Seconds(
            GroupBand.Pick(count, Config.StartBGScrollEffectLv3_Lv3, Config.StartBGScrollEffectLv3_Lv4, Config.StartBGScrollEffectLv3_Lv5),
            token);
        PlayEffect(firstBGScrollEffectId, bgScrollEffectRoot);
        if (band < GroupBand.Lv4)
            return;
        await Wait.Seconds(Config.StartBGScrollEffectLv4, token);
        PlayEffect(EffectId.Puzzle_BG_Scroll_Effect_Lv4, bgScrollEffectRoot);
        if (band < GroupBand.Lv5)
            return;
        await Wait.Seconds(Config.StartBGScrollEffectLv5, token);
        // Only the first effect makes way here; that of the fourth level is not stopped.
        StopEffect(firstBGScrollEffectId, isImmediate: true);
        PlayEffect(EffectId.Puzzle_BG_Scroll_Effect_Lv5, bgScrollEffectRoot);
        await Wait.Seconds(Config.StartComeOutsideDelay, token);
        PlayEffect(EffectId.Puzzle_Item_Come_From_Outside, null);
    }

    async Task PlayFeelingOfRunningEffect(CancellationToken token)
    {
        await Wait.Seconds(Config.StartFeelingOfRunningEffetctDelay, token);
        PlayEffect(EffectId.Puzzle_Feeling_of_Running, null);
    }

    void StopFeelingOfRunningEffect()
    {
        // Cancelling catches an effect still waiting for its delay, stopping catches one that
        // already plays; both are needed.
        feelingOfRunningCancellSource?.Cancel();
        StopEffect(EffectId.Puzzle_Feeling_of_Running, isImmediate: true);
    }

    /// <summary>The header knows all that the group has brought.</summary>
    public void PlayBGFadeIn(int deleteCellCount)
    {
        if (GroupBand.Of(deleteCellCount) != GroupBand.None)
            UIManager.I.PuzzleBG.PlayFadeIn();
    }

    async Task OnLastItemMoveToHeader(int deleteCellCount)
    {
        // This return stands before the try, so a group that was not celebrated doesn't run
        // EndShow.
        if (!isPlayingBGScrollEffect)
            return;
        try
        {
            StopFeelingOfRunningEffect();
            // Cancelled before EndShow stops the scroll effects, so that no waiting step starts
            // one afterwards.
            bgEffectCancellationTokenSource?.Cancel();
            StopEffect(edgeEffectId, isImmediate: true);
            // Stopped without being cleaned, unlike the edge effect above.
            StopEffect(EffectId.Puzzle_Item_Come_From_Outside, isImmediate: false);
            UIManager.I.PuzzleBG.PlayFadeOUT();
            // Not awaited: the last reward plays alongside the delay below, which alone decides
            // when EndShow comes.
            PlayLastRewardEffect(deleteCellCount, DestroyToken).Forget();
            await Wait.Seconds(GroupBand.Pick(
                deleteCellCount, Config.LastRewardImageOutDelay_Lv3, Config.LastRewardImageOutDelay_Lv4,
                Config.LastRewardImageOutDelay_Lv5), DestroyToken);
        }
        finally
        {
            // The finally block also runs when the wait is broken off, perhaps because the screen
            // is going, so both ends are checked before the interface is touched.
            if (this.IsAlive() && UIManager.IsValid)
                EndShow();
        }
    }

    /// <summary>Everything is as before, whatever came between.</summary>
    void EndShow()
    {
        (isPlayingBGScrollEffect, IsEndEffect) = (false, true);
        StopAllBGScrollEffect();
        UIManager.I.PuzzleBG.PlayBGIn();
        UIManager.BoardView?.BrightBoard();
        UIManager.I.Header.BrightNormalHeader();
        UIManager.I.EndBoardTransparent();
    }

    async Task PlayLastRewardEffect(int deleteCellCount, CancellationToken token)
    {
        // Turns the bands 3, 4 and 5 into the indices 0, 1 and 2, used for both the effect and the
        // sound. A group without a band gives -3 and leaves.
        var level = GroupBand.Of(deleteCellCount) - GroupBand.Lv3;
        if (level < 0)
            return;
        await Wait.Seconds(Config.LastRewardEffetctDelay, token);
        PlayEffect(((int[])[
            EffectId.Puzzle_Last_Reward_Effect_Lv3, EffectId.Puzzle_Last_Reward_Effect_Lv4, EffectId.Puzzle_Last_Reward_Effect_Lv5,
        ])[level], null);
        SoundEffects.Play(SE_ID.Puzzle_Finish_Anim[level]);
    }

    public ParticleEffect? PlayEffect(int effectId, Transform? parent, Action? onComplete = null)
    {
        // An effect that is missing or destroyed still runs onComplete, so a caller that waits for
        // it goes on.
        if (!pool.TryGetValue(effectId, out var effect) || !effect.IsAlive())
        {
            onComplete?.Invoke();
            return null;
        }
        // Without a parent the effect plays where it already hangs.
        if (parent is not null)
            effect.Transform.SetParent(parent);
        // Comes after SetParent, because the local position is measured from the new parent.
        if (parent is not null && IgnoreOffsetEffectId.Contains(effectId))
            effect.Transform.LocalPosition = Vector3.Zero;
        // When it finishes, the effect is put back under this object, cleaned and switched off,
        // ready for its next use. onComplete runs even if either of them is gone by then.
        effect.Play(() =>
        {
            if (effect.IsAlive() && this.IsAlive())
            {
                effect.Transform.SetParent(Transform);
                effect.Clean();
                effect.Owner.SetActive(false);
            }
            onComplete?.Invoke();
        });
        return effect;
    }

    public void StopEffect(int effectId, bool isImmediate)
    {
        // An effect that is switched off has already been put back by PlayEffect's callback, so
        // there is nothing to stop.
        if (!pool.TryGetValue(effectId, out var effect) || !effect.IsAlive() || !effect.Owner.Active)
            return;
        effect.Stop();
        if (isImmediate)
            effect.Clean();
    }

    public void StopAllBGScrollEffect()
    {
        // Covers only the three scroll effects; the edge, running and outside effects are stopped
        // in OnLastItemMoveToHeader.
        foreach (var id in (int[])[firstBGScrollEffectId, EffectId.Puzzle_BG_Scroll_Effect_Lv4, EffectId.Puzzle_BG_Scroll_Effect_Lv5])
            StopEffect(id, isImmediate: true);
    }
}
