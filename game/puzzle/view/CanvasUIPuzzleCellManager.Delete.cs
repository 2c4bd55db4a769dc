/*
 * Turns a group that the model has already removed into what the player sees. DeleteCells records
 * and saves the move, then starts DeleteImpl, which announces the reward, lets the pieces vanish,
 * lets the rest fall and finally looks for joined main pieces. Vanish picks the kind of show by
 * piece, group size and mode. Several deletes can overlap, so only the one in latest may release
 * the shared blocks and flags. If a show fails, ShowAsModel builds the pieces anew from the model.
 */
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// The model has removed a group; now the player sees it go.
public sealed partial class CanvasUIPuzzleCellManager
{
    /// <summary>A delete is on its way, up to the moment when everything has fallen.</summary>
    bool isAutoWait;

    /// <summary>A delete keeps the player's hands off the board.</summary>
    bool isBlockAutoPlay;

    /// <summary>Whoever is quick makes a move while columns still slide from the one before. The board belongs to the last one.</summary>
    DeleteInfo? latest;

    void DeleteCells(DeleteInfo info)
    {
        // The move counts from now on, also for whoever closes the game while it is still on its way.
        latest = info;
        // The ids change in a fresh copy, so an array that was taken earlier keeps its contents.
        uniqueIds = uniqueIds.Copy();
        uniqueIds.Remove(info.Cells);
        UIManager.I.Save();
        DeleteImpl(info, DestroyToken).Forget();
    }

    async Task DeleteImpl(DeleteInfo info, CancellationToken token)
    {
        // This runs before the first await, so the flag is up by the time DeleteCells returns and
        // auto play waits for this move.
        isAutoWait = true;
        try
        {
            if (GetCell(info.Cells[0]) is { } first)
            {
                // Kept here because the cell itself is put away during Vanish, while the piece is
                // still needed for the sound.
                var piece = first.Piece;
                Header.OnDeletePuzzle(piece, info.DeleteCount);
                CheckComplete(info);
                await Vanish(info, piece, token);
                if (!piece.IsItem)
                    SoundEffects.Play(SE_ID.Puzzle_Piece_Delete_Combos[Math.Clamp(
                        CountReachedSteps(info), 0, SE_ID.Puzzle_Piece_Delete_Combos.Length - 1)]);
            }
            await FallAnimation(info, token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            // Cancelling isn't caught and goes on to the caller; other errors are reported, and
            // the board is put right without a show.
            Faults.Report(error, this, "a group on its way");
            ShowAsModel();
        }
        finally
        {
            // An earlier delete that ends late must not free the board while a newer one still
            // uses it.
            if (this.IsAlive() && info == latest)
                EndDelete();
        }
        if (PuzzlePass.IsProblem && !_isRetryEnable)
            SetActiveRetry();
        if (info != latest)
            return;
        // The order matters: the appeal puts out the lasting glow, and the check after it lights
        // it again if all are still together.
        await MainConnectAppeal(info, token);
        CheckMainAllConnect(isShowConnect: false, token).Forget();
    }

    async Task Vanish(DeleteInfo info, PuzzlePiece piece, CancellationToken token)
    {
        var isCoin = piece.PuzzlePieceType == PuzzlePieceType.Coin;
        var isOther = piece.PuzzlePieceType == PuzzlePieceType.Other;
        // Skills run their own show, so the pieces go without effects and without a tap block.
        if (Board.IsSkill)
        {
            DeleteAtOnce(info);
            return;
        }
        if (!piece.IsItem && !UIManager.I.IsAutoPlay)
        {
            // So short a moment would only flicker.
            Header.SetButtonDisabledColorChange(Color.White, ignoreSkill: true);
            Header.SetObjectDisabledColorChange(Color.White);
        }
        PieceDeleteTapBlock(true);
        // Two cases go at once: coins from the configured count upwards, and plain pieces that are
        // neither coin, Other nor item. What is left goes on to the slower shows below.
        if (isCoin && info.DeleteCount >= Data.PuzzleConfig.CreateCoinEffectChangeCount || !isCoin && !isOther && !piece.IsItem)
        {
            DeleteAtOnce(info);
            return;
        }
        if (!PuzzlePass.IsProblem && UIManager.I.Manager.IsAll(piece, info.DeleteCount))
            await Effects.PlayAllDelete(null, token);
        if (piece.IsItem)
            await RewardDeleteAnimation(info, piece, token);
        else
            await RadialDelete(info, finishDelete: true, token);
    }

    void DeleteAtOnce(DeleteInfo info)
    {
        // The cells are gathered before the first is put away, so the lookups don't run on a board
        // that is changing.
        foreach (var cell in info.Cells.Select(GetCell).OfType<CanvasUIPuzzleCell>().ToArray())
        {
            if (!Board.IsSkill && cell.Piece.PuzzlePieceType == PuzzlePieceType.Coin)
                Effects.PlayCoinDelete(Flat(cell.Transform.Position));
            else if (!Board.IsSkill)
                PlayOn(cell, EffectId.Puzzle_PieceDelete);
            PutAway(cell);
        }
    }

    void PlayOn(CanvasUIPuzzleCell cell, int effectId)
    {
        if (Effects.PlayOneShotForUI(effectId, cell.Transform.Parent!, cell.Transform.Position, isWorld: true) is { } effect)
            effect.Transform.LocalScale = new Vector3(Board.PieceScale);
    }

    /// <summary>
    /// Counts the reward steps that the group has reached, relying on steps in rising order, as
    /// TakeWhile stops at the first one too large. With steps at 3, 5 and 8, a group of 6 gives 2.
    /// The caller uses it to choose the combo sound.
    /// </summary>
    int CountReachedSteps(DeleteInfo info)
        => _rewardInfoList.Where(steps => steps.PuzzlePieceId == info.PieceId)
            .Sum(steps => steps.PuzzlePieceRewards.TakeWhile(step => step.PieceCount <= info.DeleteCount).Count());

    /// <summary>Tells everybody what the group brings.</summary>
    bool CheckComplete(DeleteInfo info)
    {
        var reached = _rewardInfoList.Where(steps => steps.PuzzlePieceId == info.PieceId)
            .Select(steps => steps.GetPieceReward(info.DeleteCount)).OfType<PuzzlePieceReward>();
        // During a skill the event still goes out, but with an empty list of rewards.
        EventMonitor<CombinationEvent>.Broadcast(
            new CombinationEvent(Board.IsSkill ? [] : [.. reached], info, PuzzlePass.Rarity, overComboLv: 0));
        return false;
    }

    async Task RewardDeleteAnimation(DeleteInfo info, PuzzlePiece piece, CancellationToken token)
    {
        var cells = info.Cells.Select(GetCell).OfType<CanvasUIPuzzleCell>().ToArray();
        foreach (var cell in cells)
            cell.StopAppeal();
        var reward = StepsOf(piece)?.GetReward(info.DeleteCount);
        // The largest groups darken it in their own way.
        if (!PuzzlePass.IsProblem && !UIManager.I.IsAutoPlay
            && info.DeleteCount > Data.PuzzleConfig.LinkRatingEffectPieceCount[0]
            && GroupBand.Of(info.DeleteCount) == GroupBand.None)
            Effects.PlayCreateBgAnimation();
        // Not awaited: the twinkle has its own delay and runs beside the wait below.
        if (!UIManager.I.IsAutoPlay)
            Twinkle(cells, token).Forget();
        await Wait.Seconds(Data.PuzzleConfig.CreateItemDeleteDelay, token);
        // With finishDelete false the cells are left for the loop at the end, which puts them away
        // once the reward has reached the header.
        await RadialDelete(info, finishDelete: false, token);
        if (!PuzzlePass.IsProblem)
        {
            if (!UIManager.I.IsAutoPlay)
            {
                Effects.PlayBGScrollEffect(info.DeleteCount);
                await Wait.Seconds(Data.PuzzleConfig.GetCreateItemHeaderMoveDelay(info.DeleteCount), token);
            }
            await Effects.PlayCreateItemMoveToHeader(reward, cells.Length, null, token);
        }
        foreach (var cell in cells)
            PutAway(cell);
    }

    /// <summary>All that is about to go shows itself at once, before it goes wave by wave.</summary>
    async Task Twinkle(CanvasUIPuzzleCell[] cells, CancellationToken token)
    {
        await Wait.Seconds(Data.PuzzleConfig.CreateItemStartEffectDelay, token);
        // Pieces may have gone during the delay, so each is tested just before its effect starts.
        foreach (var cell in cells.Where(static cell => cell.IsAlive()))
            PlayOn(cell, EffectId.Puzzle_CreateItem_StartPiece);
    }

    PuzzlePieceRewardInfo? StepsOf(PuzzlePiece piece) => Array.Find(_rewardInfoList, steps => steps.PuzzlePieceId == piece.PuzzlePieceId);

    void PieceDeleteTapBlock(bool enable)
    {
        // Auto play never changes the block. Asking for the state that already holds does nothing
        // either, so overlapping deletes switch it once.
        if (UIManager.I.IsAutoPlay || isBlockAutoPlay == enable)
            return;
        isBlockAutoPlay = enable;
        Effects.IsWaitClearEffect = enable;
        UIManager.I.BlockEnable(enable);
        Header.SetEnable(!enable);
        // The whole header was just switched, so the parts that must stay usable during a delete
        // are switched on again one by one.
        Header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.Reward);
        Header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.RewardProblem);
        if (!PuzzlePass.IsProblem)
            return;
        Header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.MsgBalloon);
        Header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.MsgAlertBalloon);
    }

    /// <summary>However the delete ended, the player can go on.</summary>
    void EndDelete()
    {
        // On a finished board the taps stay blocked, and only the clear effect is let go.
        if (Board.IsFinish)
            Effects.IsWaitClearEffect = false;
        else
            PieceDeleteTapBlock(false);
        _isClickBlock = isAutoWait = false;
        Header.ResetButtonDisabledColor();
        Header.ResetObjectDisabledColor();
    }

    /// <summary>Without any show, each piece lies where the model has it.</summary>
    void ShowAsModel()
    {
        // Walks over a copy, so that PutAway may change the list meanwhile.
        foreach (var cell in _cells.ToArray())
            PutAway(cell);
        // DeleteCells has already taken the removed group out of these ids, so each rebuilt piece
        // gets back the id that belongs to its field.
        var ids = uniqueIds;
        for (var x = 0; x < Board.Map.Columns(); x++)
            for (var y = 0; y < Board.Map.Rows(); y++)
                if (Board.Map[x, y] != PuzzleConstant.InvalidItemId)
                    CreateCell(Board.Map[x, y], x, y).UniqueId = ids[x, y];
    }
}
