using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>The helpers of one game. One works at a time, on the pieces as they lie there.</summary>
public sealed partial class PuzzleSkill
{
    public sealed class BootParam
    {
        public SkillType SkillType;

        /// <summary>The board's own list: pieces come and go in it.</summary>
        public IReadOnlyList<CanvasUIPuzzleCell> PuzzleCells = [];

        /// <summary>The player has decided; from now on there is no way back.</summary>
        public Action OnSelectFinish = static () => { };

        /// <summary>Done. What is handed over is to be done once everything is bright again.</summary>
        public Action<Action?> OnComplete = static _ => { };
    }

    BootParam bootParam = new();
    PuzzlePiece[] pieces = [];
    PuzzleBoard board = null!;
    PuzzleEffectManager effectManager = null!;
    CanvasUIPuzzleHeader header = null!;
    CanvasUIPuzzleCell? selectCell;
    ParticleEffect? selectEffect, frameEffect;

    /// <summary>Who wants to give up must wait a moment.</summary>
    public bool IsCancelBlock { get; private set; }

    static UIManager UI => UIManager.I;
    static PuzzleSkillConfig Config => Data.PuzzleSkillConfig;
    IReadOnlyList<CanvasUIPuzzleCell> Cells => bootParam.PuzzleCells;

    public void Init(Net.PuzzleBoard boardData, PuzzleBoard board, PuzzleEffectManager effectManager, CanvasUIPuzzleHeader header)
        => (pieces, this.board, this.effectManager, this.header) = (boardData.GetPieces(), board, effectManager, header);

    public Task Boot(BootParam param, CancellationToken token)
    {
        bootParam = param;
        return param.SkillType switch
        {
            SkillType.Magnet => Magnet(token),
            SkillType.DeleteColumn => VerticalDelete(token),
            SkillType.DeleteRow => HorizontalDelete(token),
            SkillType.AdjacentExchange => AdjacentExchangeCell(token),
            SkillType.Undo => Undo(token),
            SkillType.MainBoost => MainPieceRandomBoost(token),
            _ => Task.CompletedTask,
        };
    }

    /// <summary>A tap beside the board gives the helper up.</summary>
    public static void OnClickBackground(bool isTapBackground)
    {
        if (GameUI.IsValid)
            GameUI.I.Stacker.Get<UIPuzzleBoardPlay>()?.OnClickCancelSkill();
    }

    async Task WaitTapBoard(Action? onCancel, CancellationToken token)
    {
        UI.BlockForceDisable();
        var isTapped = false;
        UI.SetTapBoardAction(() => isTapped = true);
        try
        {
            await Wait.Until(() => isTapped, token);
        }
        catch (OperationCanceledException)
        {
            onCancel?.Invoke();
            throw;
        }
        finally
        {
            if (UIManager.IsValid)
                UI.SetTapBoardAction(null);
        }
        UI.BlockEnable(true);
    }

    /// <summary>Leads all taps on pieces here until something is done.</summary>
    /// <param name="onTap">Gets the piece, and what ends the wait.</param>
    /// <param name="onCancel">Takes back what the taps have begun.</param>
    /// <param name="token">Gives the helper up.</param>
    async Task TakeTaps(Action<CanvasUIPuzzleCell, Action> onTap, Action onCancel, CancellationToken token)
    {
        var isFinish = false;
        SetTaps(cell => onTap(cell, () => isFinish = true));
        UI.BlockForceDisable();
        try
        {
            await Wait.Until(() => isFinish, token);
        }
        catch (OperationCanceledException)
        {
            onCancel();
            throw;
        }
        finally
        {
            GiveTapsBack();
        }
    }

    void SetTaps(Action<CanvasUIPuzzleCell>? onTap)
    {
        foreach (var cell in Cells)
            cell.SetClickEvent(onTap);
    }

    void GiveTapsBack()
    {
        foreach (var cell in Cells)
            cell.SetDefaultClickEvent();
    }

    /// <summary>The helper's own line in the log, with the board from before it.</summary>
    static void AddProcess(SkillType type, int[,] prevMap)
    {
        var manager = UI.Manager;
        manager.AddProcess(new PuzzleProcess { Order = manager.ProcessList.Count + 1 }, new PuzzleLocalProcess
        {
            Score = PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score), SkillType = type, MapData = Utility.FlattenArray(prevMap),
            PieceUniqueIds = UIManager.BoardView is { } view ? Utility.FlattenArray(view.GetUniqueIds()) : [],
        });
        UI.Save();
    }

    /// <summary>The pieces change places; their views stay where they are.</summary>
    void ExchangeCells(CanvasUIPuzzleCell cellA, CanvasUIPuzzleCell cellB)
    {
        var pieceA = cellA.Piece;
        ChangePiece(cellA, cellB.Piece);
        ChangePiece(cellB, pieceA);
    }

    void ChangePiece(CanvasUIPuzzleCell cell, PuzzlePiece piece)
    {
        cell.Set(cell.Position, piece);
        board.Map[cell.Position.x, cell.Position.y] = piece.PuzzlePieceId;
    }

    CanvasUIPuzzleCell[] GetMovedPiecesByUniqueIds(int[,] uniqueIds)
        => [.. Cells.Where(cell => cell.UniqueId != uniqueIds[cell.Position.x, cell.Position.y])];
    CanvasUIPuzzleCell? CellAt(BoardPosition position) => Cells.FirstOrDefault(cell => cell.Position == position);

    async Task ShowInstruction(SceneObject parentObj, CancellationToken token)
    {
        await Wait.For(done => header.Hide(() =>
        {
            frameEffect = PuzzleEffectManager.PlayShared(EffectId.Puzzle_Skill_Artist_Frame, parentObj.Transform, Vector3.Zero);
            done();
        }), token);
        await Wait.Seconds(Config.DeletePieceFrameAnimTime, token);
    }

    async Task HideInstruction(CancellationToken token)
    {
        frameEffect.OrNull()?.Stop();
        frameEffect = null;
        await Wait.For(done => header.Show(done), token);
    }

    /// <summary>Marks a piece that a second tap will break.</summary>
    void Select(CanvasUIPuzzleCell cell)
    {
        selectCell = cell;
        cell.PlayTween(CellAnim.DeleteSelect);
        selectEffect = PlayShared(EffectId.Puzzle_Skill_Artist_PieceSelect, cell);
        SoundEffects.Play(SE_ID.Puzzle_Piece_Select);
    }

    void Unselect()
    {
        selectEffect.OrNull()?.Stop();
        (selectCell, selectEffect) = (null, null);
    }

    ParticleEffect? PlayShared(int effectId, CanvasUIPuzzleCell cell)
    {
        var effect = PuzzleEffectManager.PlayShared(effectId, cell.Transform.Parent!, cell.Transform.Position, isWorld: true);
        Fit(effect);
        effect?.Get<SimpleTweenSequencePlayer>()?.Play(0);
        return effect;
    }

    void Fit(ParticleEffect? effect)
    {
        if (effect is not null)
            effect.Transform.LocalScale = new Vector3(board.PieceScale);
    }

    /// <summary>The mascot acts once, and waits again.</summary>
    void Act(CanvasUIPuzzleHeaderMewkin.AnimationType type)
        => header.PlayMewkinAnimation(type, isLoop: false, changeLoop: true, CanvasUIPuzzleHeaderMewkin.AnimationType.Wait);
}
