/*
 * Passes what happens on the board to the reward display and the mascot. Selecting a group shows
 * its preview, a balloon and a link animation, and unselecting takes them back; a deletion
 * refreshes the score and makes the mascot react. A problem ticket skips the score and reward
 * calls, and under a step limit the balloon shows the steps rather than the chosen group.
 * DeleteCells also keeps the positions of the last deletion, which OnUndoSimulation frames until
 * OnEndUndoSimulation stops the frames.
 */
using Mewkin2.Net;
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Mewkin2.Puzzle;

// What happens on the board, and what score, rewards and mascot say to it.
public sealed partial class CanvasUIPuzzleHeader
{
    /// <summary>From so few steps on the mascot counts along.</summary>
    const int LastSteps = 3;

    /// <summary>
    /// Indexed by the current step, 0 to 3, so its length must stay LastSteps + 1.
    /// </summary>
    static readonly AnimationType[] countDown =
    [
        AnimationType.ProblemCount_0, AnimationType.ProblemCount_1, AnimationType.ProblemCount_2, AnimationType.ProblemCount_3,
    ];

    readonly List<ParticleEffect> undoCellEffects = [];
    /// <summary>
    /// Overwritten by each DeleteCells call; empty before the first, so no frame is drawn then.
    /// </summary>
    BoardPosition[] prevDeleteCells = [];

    /// <summary>
    /// False too while no ticket is known, as the pattern fails on null.
    /// </summary>
    bool IsStepLimited => Ticket is { IsExistStepLimit: true };
    static bool IsSkillRunning => UI.Manager.Board.IsSkill;

    public void PieceSelect(int connectCount, PuzzlePiece piece, PuzzlePieceRewardInfo[] rewardInfos)
    {
        if (!IsProblem)
        {
            reward.AddScore.Setup(connectCount, piece.PuzzlePieceId);
            reward.AddReward.Setup(connectCount, piece.PuzzlePieceId, rewardInfos);
        }
        // The balloon is left alone while a skill is running or the step count stands in it.
        if (!IsSkillRunning && !IsStepLimited)
            ShowMewkinBalloon(connectCount, piece);
        mewkin.PlayLinkAnimation(connectCount, piece);
    }

    public void PieceUnselect()
    {
        if (!IsProblem)
        {
            reward.AddScore.Hide();
            reward.AddReward.Hide();
        }
        // The same condition as in PieceSelect, so a skill's message or the step count stays up.
        if (!IsSkillRunning && !IsStepLimited)
            HideMewkinBalloon(isImmediate: false);
        PlayMewkinAnimation(AnimationType.Wait, isLoop: true, changeLoop: false, AnimationType.Wait);
    }

    /// <summary>The mascot cheers by the size of the group.</summary>
    public void OnDeletePuzzle(PuzzlePiece piece, int count)
    {
        // Automatic play skips the step balloon and the countdown below as well.
        if (UI.IsAutoPlay)
            return;
        var steps = Data.PuzzleConfig.LinkRatingEffectPieceCount;
        // Takes the index of the first threshold that the count doesn't exceed, or one past the
        // end. With thresholds 4, 8 and 12, a count of 5 gives 1 and a count of 13 gives 3.
        var level = Array.FindIndex(steps, step => step >= count) is >= 0 and var index ? index : steps.Length;
        // The level is added to DeleteLv1, so the enum needs a run of values there, one for each
        // threshold and one more.
        PlayMewkinAnimation(
            piece.IsItem ? AnimationType.DeleteLv1 + level : AnimationType.Delete, isLoop: false, changeLoop: true,
            AnimationType.Wait);
        if (!IsStepLimited || puzzleData?.ForProblem is not { } problem)
            return;
        ShowMewkinBalloon(problem);
        // Keeps the index inside countDown: a step of 4 or more gets the balloon but no countdown,
        // and so does a mascot that has finished.
        if (problem.CurrentStep is < 0 or > LastSteps || mewkin.IsFinish)
            return;
        PlayMewkinAnimation(countDown[problem.CurrentStep], isLoop: false, changeLoop: true, AnimationType.ProblemCount_3_loop);
        // Set once the countdown has been started; FinishMewkinAnimation lifts it again.
        mewkin.IsProblemLock = true;
    }

    /// <summary>
    /// Subscribed after PuzzleScore.DeleteCells, so the score shown here already includes the move.
    /// </summary>
    public void DeleteCells(DeleteInfo info)
    {
        UpdateScore();
        prevDeleteCells = info.Cells;
    }

    public void UpdateScore()
    {
        if (!IsProblem)
            reward.UpdateScore();
    }

    public void AddRewardCount(IPuzzleRewardData data)
    {
        if (!IsProblem)
            reward.AddRewardCount(data);
    }

    public void AddRewardCount(int itemId, int count)
    {
        if (!IsProblem)
            reward.AddRewardCount(itemId, count);
    }

    public Vector2 GetRewardItemIconPos(int itemId) => reward.GetItemPosition(itemId);

    public void ShowRewardItemIcon(int itemId, bool enable)
    {
        if (!IsProblem)
            reward.ShowItemIcon(itemId, enable);
    }

    public void DarkenNormalHeader() => reward.FadeOutNormalPuzzleHeader();
    public void BrightNormalHeader() => reward.FadeInNormalPuzzleHeader();

    public void PlayMewkinAnimation(AnimationType type, bool isLoop, bool changeLoop, AnimationType loopType)
        => mewkin.PlayAnimation(type, isLoop, changeLoop, loopType).Forget();
    public void PlayMewkinLinkAnimation(int count, PuzzlePiece piece) => mewkin.PlayLinkAnimation(count, piece);
    public void PlayMewkinAutoAnimation() => mewkin.PlayAutoAnimation();
    public void ShowMewkin() => mewkin.SetActive(true);

    public void ShowMewkinBalloon(PuzzleProblem problem)
        => mewkin.ShowBalloon(
            new CanvasUIPuzzleHeaderMewkin.Param(Ticket?.PuzzlePassType ?? PuzzlePassType.ComboProblem, problem.CurrentStep)).Forget();

    public void ShowMewkinBalloon(int connectCount, PuzzlePiece piece)
        => mewkin.ShowBalloon(
            new CanvasUIPuzzleHeaderMewkin.Param(Ticket?.PuzzlePassType ?? PuzzlePassType.FacilityProduct, connectCount, piece)).Forget();

    public void ShowMewkinMessageBalloon(string message) => mewkin.ShowMessageBalloon(message).Forget();
    public void HideMewkinBalloon(bool isImmediate) => mewkin.HideBalloon(isImmediate);

    public void FinishMewkinAnimation()
    {
        mewkin.Finish();
        mewkin.IsProblemLock = false;
    }

    public bool IsFinishMewkin() => mewkin.IsFinish;
    public void SetMewkinProblemLock(bool isLock) => mewkin.IsProblemLock = isLock;

    /// <summary>Shows for a moment what the last move has taken.</summary>
    public void OnUndoSimulation()
    {
        UI.EffectManager.HideTapBoard();
        UI.TapBoardObjSiblingUp();
        SetButtonVisible(ButtonType.Auto, false);
        // True takes the dark cover off the rewards; OnEndUndoSimulation puts it back.
        SetObjectEnable(true, EnableObjectType.Reward);
        foreach (var cell in UI.Manager.GetCellsByPositions(prevDeleteCells))
            if (PuzzleEffectManager.PlayShared(EffectId.Puzzle_Skill_PieceMassFrame, cell.Transform, Vector3.Zero) is { } frame)
            {
                // The frame has to follow the board's piece scale to match the cell it surrounds.
                frame.Transform.LocalScale = new Vector3(UI.Manager.Board.PieceScale);
                undoCellEffects.Add(frame);
            }
    }

    public void OnEndUndoSimulation()
    {
        UpdateScore();
        undoCellEffects.ForEach(static frame => frame.OrNull()?.Stop());
        undoCellEffects.Clear();
        SetButtonVisible(ButtonType.Auto, true);
        SetObjectEnable(false, EnableObjectType.Reward);
        UI.TapBoardObjSiblingDown();
    }
}
