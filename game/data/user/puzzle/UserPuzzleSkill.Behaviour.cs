/*
 * Casts PuzzleSkillId straight to SkillType, so both must share one numbering.
 */
using Mewkin2.Puzzle;

namespace Mewkin2.Net;

public partial class UserPuzzleSkill
{
    public SkillType Type => (SkillType)PuzzleSkillId;
    public PuzzleSkill? PuzzleSkill => field ??= ServerDataManager.I.PuzzleSkill.Get(PuzzleSkillId);
}
