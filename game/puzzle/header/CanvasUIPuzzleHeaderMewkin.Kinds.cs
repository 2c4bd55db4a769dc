/*
 * Names the mascot's animations, maps each to its asset path, and carries what its balloon should
 * show. The number of an AnimationType is the index into AnimationPath and into the list of loaded
 * sequences, so the enum and the names must keep the same order and length.
 */
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

public sealed partial class CanvasUIPuzzleHeaderMewkin
{
    /// <summary>
    /// A new value needs its name at the same position in AnimationPath. Link01 is 8, for example,
    /// and entry 8 gives "chara/seq_mk_puzzle_link_01".
    /// </summary>
    public enum AnimationType
    {
        Wait = 0,
        Start = 1,
        Delete = 2,
        DeleteLv1 = 3,
        DeleteLv2 = 4,
        DeleteLv3 = 5,
        DeleteLv4 = 6,
        DeleteLv5 = 7,
        Link01 = 8,
        Link02 = 9,
        Link03 = 10,
        LinkLoop = 11,
        Clear = 12,
        ClearLoop = 13,
        Auto = 14,
        ProblemCount_3 = 15,
        ProblemCount_3_loop = 16,
        ProblemCount_2 = 17,
        ProblemCount_1 = 18,
        ProblemCount_0 = 19,
        ProblemCount_0_loop = 20,
        ProblemClear = 21,
        ProblemClearLoop = 22,
        SkillStart = 23,
        SkillLoop = 24,
        SkillAdjacentExchangeConfirm = 25,
        SkillUndoConfirm = 26,
        SkillMainBoostResultHigh = 27,
        SkillMainBoostResultLow = 28,
    }

    /// <summary>By <see cref="AnimationType"/>.</summary>
    public static readonly string[] AnimationPath =
    [
        .. new[]
        {
            "wait", "start", "delete", "delete_lv1", "delete_lv2", "delete_lv3", "delete_lv4", "delete_lv5", "link_01",
            "link_02", "link_03", "link_loop", "clear", "clear_loop", "auto",
            "problem_3", "problem_3_loop", "problem_2", "problem_1", "problem_0", "problem_0_loop", "problem_clear",
            "problem_clear_loop", "skill_start", "skill_loop",
            "skill_adjacentexchange_confirm", "skill_undo_confirm", "skill_mainboost_result_high", "skill_mainboost_result_low",
        }.Select(static name => $"chara/seq_mk_puzzle_{name}"),
    ];

    /// <summary>What the balloon says of a group, or of the steps that are left.</summary>
    public sealed class Param
    {
        public readonly int LinkCount;
        /// <summary>
        /// Null when the Param was made for steps.
        /// </summary>
        public readonly PuzzlePiece? Piece;
        public readonly PuzzlePassType PuzzlePassType;
        public readonly int RemainStep;
        public readonly bool IsProblem;

        /// <summary>
        /// For a group: RemainStep stays 0 and IsProblem false.
        /// </summary>
        public Param(PuzzlePassType puzzlePassType, int linkCount, PuzzlePiece piece)
            => (PuzzlePassType, LinkCount, Piece) = (puzzlePassType, linkCount, piece);
        /// <summary>
        /// For steps: LinkCount stays 0 and Piece null. The balloon picks its layout by
        /// PuzzlePassType, not by IsProblem.
        /// </summary>
        public Param(PuzzlePassType puzzlePassType, int remainStep)
            => (PuzzlePassType, RemainStep, IsProblem) = (puzzlePassType, remainStep, true);
    }
}
