/*
 * Holds the amount of one puzzle skill, keyed by PuzzleSkillId.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserPuzzleSkill : IServerData<int>
{
    public int PuzzleSkillId;
    public int Amount;

    public int GetKey() => PuzzleSkillId;
}
