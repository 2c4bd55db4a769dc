/*
 * Finds a skill's record directly, as PuzzleSkillId is itself the key.
 */
using Mewkin2.Net;

namespace Mewkin2;

public class UserPuzzleSkillData : ServerDataModel<UserPuzzleSkill, int>
{
    public UserPuzzleSkill? GetById(int puzzleSkillId) => Get(puzzleSkillId);
}
