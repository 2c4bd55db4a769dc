/*
 * Registers one sequence for each value of the puzzle's AnimationType. MotionOf chooses the
 * animation clip, and Gestures.Make wraps it, played once, with blends at its start and end.
 */
using Engine.Animation;
using Mewkin2.Puzzle;
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Authoring.Characters;

/// <summary>What the cat beside the puzzle does, one motion for each occasion.</summary>
sealed class PuzzleGestures : IContent
{
    public void Declare(ContentList list)
    {
        // The path is looked up at once, so AnimationPath needs an entry for each value of the
        // enum, in the enum's order; the clip is fetched only when the sequence is built.
        foreach (var type in Enum.GetValues<AnimationType>())
            list.Add(
                CanvasUIPuzzleHeaderMewkin.AnimationPath[(int)type],
                () => Gestures.Make($"puzzle_{type}", ContentBuild.Get<AnimationClip>($"animation/{MotionOf(type)}"), 1));
    }

    /// <summary>
    /// Several occasions share a motion, but each still gets a sequence of its own. A value that is
    /// not named here falls through to "ouch", so a new occasion shows that until it gets its own
    /// arm.
    /// </summary>
    static string MotionOf(AnimationType type) => type switch
    {
        AnimationType.Wait => "pause_curious",
        AnimationType.Start or AnimationType.SkillStart => "salute",
        AnimationType.Delete => "nod",
        AnimationType.DeleteLv1 => "hop",
        AnimationType.DeleteLv2 => "clap",
        AnimationType.DeleteLv3 or AnimationType.SkillMainBoostResultLow or AnimationType.SkillUndoConfirm => "joy",
        AnimationType.DeleteLv4 or AnimationType.DeleteLv5 or AnimationType.Clear or AnimationType.ProblemClear
            or AnimationType.SkillMainBoostResultHigh => "dance",
        AnimationType.Link01 or AnimationType.LinkLoop => "gaze",
        AnimationType.Link02 or AnimationType.SkillAdjacentExchangeConfirm => "clap",
        AnimationType.Link03 => "surprise",
        AnimationType.ClearLoop or AnimationType.ProblemClearLoop => "joy",
        AnimationType.Auto => "march",
        AnimationType.SkillLoop or AnimationType.ProblemCount_3_loop => "pause_proud",
        AnimationType.ProblemCount_0 => "surprise",
        AnimationType.ProblemCount_0_loop => "pause_shy",
        _ => "ouch",
    };
}
