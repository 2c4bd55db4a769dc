/*
 * Takes back the last recorded move once the player has seen it and agreed. Undo plays a Rewind
 * and waits for a tap; the tap confirms, and only then are map, view and the manager's record set
 * back. A cancel starts Redo instead, which plays the Rewind the other way and leaves the map
 * alone. IsCancelBlock is set while either animation runs.
 */
using Multilingual;
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Mewkin2.Puzzle;

// The last move runs backwards. The player sees it first, and decides then.
public sealed partial class PuzzleSkill
{
    async Task Undo(CancellationToken token)
    {
        // Without a view or a recorded move the skill ends here, and OnSelectFinish is not called.
        if (UIManager.BoardView is not { } view || UI.Manager.LocalProcessList is not [.., var last])
        {
            bootParam.OnComplete(null);
            return;
        }
        IsCancelBlock = true;
        UI.BGFadeOut(color: Config.UndoFadeColor);
        var background = effectManager.PlayUndoBackground();
        effectManager.ShowTapBoard(UIPuzzleTapBoardEffect.Type.Undo);
        var sound = SoundManager.IsValid ? SoundManager.I.SE.Play(SE_ID.PuzzleSkill_Undo_TimeMachine) : null;
        var rewind = new Rewind(view, last);
        try
        {
            await rewind.Show();
        }
        finally
        {
            IsCancelBlock = false;
        }
        // After this callback WaitTapBoard throws again, so a cancel never reaches the confirming
        // steps below.
        await WaitTapBoard(() =>
        {
            Redo(rewind).Forget();
            effectManager.StopUndoBackground(background).Forget();
            sound?.Release(false);
            SoundEffects.Play(SE_ID.PuzzleSkill_Undo_Cancel);
        }, token);

        bootParam.OnSelectFinish();
        sound?.Release(false);
        SoundEffects.Play(SE_ID.PuzzleSkill_Undo_Confirm);
        Act(AnimationType.SkillUndoConfirm);
        effectManager.StopUndoBackground(background).Forget();
        effectManager.HideTapBoard();
        effectManager.ShowTapBoard(UIPuzzleTapBoardEffect.Type.UndoConfirm);
        rewind.Confirm();
        header.ShowMewkinMessageBalloon(Text(TextIdPuzzleUI.Mewkin_Message_Skill_Undo_Finish));
        UI.FadeIn(null, Config.EndFadeTime);
        await Wait.Seconds(Config.UndoFinishDelay, token);
        board.SetMap(last.MapData);
        view.TakeBack(last);
        if (rewind.HasMainPiece)
            effectManager.PreloadEffectByAddMainPiece();
        UI.Manager.Undo();
        header.UpdateScore();
        effectManager.HideTapBoard();
        bootParam.OnComplete(null);
    }

    async Task Redo(Rewind rewind)
    {
        IsCancelBlock = true;
        try
        {
            var isBright = false;
            UI.FadeIn(() => isBright = true, Config.UndoEndFadeTime);
            await rewind.TakeBack();
            // Fade and take-back run side by side, and the slower one decides when the tap board
            // goes.
            await Wait.Until(() => isBright);
            effectManager.HideTapBoard();
            await Wait.NextFrame();
        }
        finally
        {
            IsCancelBlock = false;
        }
    }
}
