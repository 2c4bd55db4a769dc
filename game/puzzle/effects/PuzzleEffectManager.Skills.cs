using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

// What the helpers do, for the eye.
public sealed partial class PuzzleEffectManager
{
    public void PlayPieceChangeSkill(CanvasUIPuzzleCell cell, Action? onComplete)
    {
        cell.PlayTween(CellAnim.Change);
        PlayShared(EffectId.Puzzle_Skill_ChangePiece, pieceRootObj.Transform, cell.Transform.Position, isWorld: true, onComplete);
    }

    /// <summary>Two pieces fly to each other's places, and stand at their own again afterwards: the board exchanges them.</summary>
    public async Task PlayPieceExchangeSkill(
        CanvasUIPuzzleCell cellA, CanvasUIPuzzleCell cellB, Action? onComplete, CancellationToken token = default)
    {
        var config = Data.PuzzleSkillConfig;
        var (startA, startB) = (cellA.Transform.LocalPosition, cellB.Transform.LocalPosition);
        var trails = new List<ParticleEffect?>();
        var moveA = Move(cellA, startA, startB, config.ExchangePieceAMoveStartTime, config.ExchangePieceAMoveTime);
        var moveB = Move(cellB, startB, startA, config.ExchangePieceBMoveStartTime, config.ExchangePieceBMoveTime);
        await Wait.Until(() => !moveA.IsActive && !moveB.IsActive, token);
        trails.ForEach(static trail => trail.OrNull()?.Stop());
        (cellA.Transform.LocalPosition, cellB.Transform.LocalPosition) = (startA, startB);
        onComplete?.Invoke();
        PlayShared(EffectId.Puzzle_Skill_PieceMoveEnd, pieceRootObj.Transform, cellB.Transform.Position, isWorld: true);
        PlayShared(EffectId.Puzzle_Skill_PieceExchange, pieceRootObj.Transform, cellA.Transform.Position, isWorld: true);

        Tween Move(CanvasUIPuzzleCell cell, Vector3 from, Vector3 to, float delay, float duration)
        {
            var begin = PlayShared(EffectId.Puzzle_Skill_PieceMoveStart, pieceRootObj.Transform, cell.Transform.Position, isWorld: true);
            return Tweens.FromTo(from, to, duration, place => cell.Transform.LocalPosition = place).Delay(delay)
                .Ease(Ease.OutSine).EndWith(cell).EndWith(token).OnStart(() =>
                {
                    begin.OrNull()?.Stop();
                    trails.Add(PlayShared(EffectId.Puzzle_Skill_PieceMoveTrail, cell.Transform, Vector3.Zero));
                });
        }
    }

    public void ShowRoulette(bool isShow) => roulette.Show(isShow);

    public async Task PlayRoulette(int stopIndex, CancellationToken token = default)
    {
        await roulette.Play(stopIndex, token);
        ShowRoulette(false);
    }

    public void PlayRoulettePieceChange(CanvasUIPuzzleCell cell)
    {
        if (PlayOneShotForUI(EffectId.Puzzle_Roulette_Piece_Change, cell.FrontSideRoot, Vector3.Zero, isWorld: false) is not { } effect)
            return;
        Fit(effect);
        ShowPiece(effect, EffectId.Puzzle_Roulette_Piece_Change, cell);
    }

    public ParticleEffect? PlayUndoBackground()
    {
        var background = PlayShared(EffectId.Puzzle_Undo_Background, UIManager.I.Transform, Vector3.Zero);
        if (background is null)
            return null;
        background.Transform.SiblingIndex = 1;
        background.Get<SimpleTweenSequencePlayer>()?.Play(0);
        return background;
    }

    public async Task StopUndoBackground(ParticleEffect? background, CancellationToken token = default)
    {
        if (background.OrNull()?.Get<SimpleTweenSequencePlayer>() is { } player)
            await player.PlayAsync(1, token: token);
        UIManager.I.PuzzleBG.EndSkill(SkillType.Undo);
        background.OrNull()?.Stop();
    }

    /// <summary>Shines until the skill gives it back.</summary>
    public ParticleEffect? PlayUndoTargetPiece(CanvasUIPuzzleCell cell)
    {
        if (Rent(EffectId.Puzzle_Undo_Piece_Idle) is not { } effect)
            return null;
        effect.Transform.SetParent(cell.BackSideRoot);
        (effect.Transform.Position, effect.Transform.LocalEuler) = (cell.Transform.Position, Vector3.Zero);
        Fit(effect);
        effect.Transform.SetAsFirstSibling();
        ShowPiece(effect, EffectId.Puzzle_Undo_Piece_Idle, cell);
        effect.Play();
        return effect;
    }

    public (ParticleEffect? Back, ParticleEffect? Front) PlayUndoConfirmPiece(CanvasUIPuzzleCell cell)
    {
        var back = Play(EffectId.Puzzle_Undo_Piece_Confirm_Back, cell.BackSideRoot, isFirst: true);
        var front = Play(EffectId.Puzzle_Undo_Piece_Confirm_Front, cell.FrontSideRoot, isFirst: false);
        Play(EffectId.Puzzle_Undo_Piece_Confirm_Frame, cell.Transform, isFirst: true);
        Play(EffectId.Puzzle_Undo_Piece_Confirm_Diffuse, cell.Transform, isFirst: false);
        ShowPiece(back, EffectId.Puzzle_Undo_Piece_Confirm_Back, cell);
        ShowPiece(front, EffectId.Puzzle_Undo_Piece_Confirm_Front, cell);
        return (back, front);

        ParticleEffect? Play(int id, Transform under, bool isFirst)
        {
            if (PlayOneShotForUI(id, under, cell.Transform.Position, isWorld: true) is not { } effect)
                return null;
            effect.Transform.LocalEuler = Vector3.Zero;
            Fit(effect);
            if (isFirst)
                effect.Transform.SetAsFirstSibling();
            return effect;
        }
    }

    static void Fit(ParticleEffect effect) => effect.Transform.LocalScale = new Vector3(UIManager.I.Manager.Board.PieceScale);
}
