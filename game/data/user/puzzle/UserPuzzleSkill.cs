namespace Mewkin2.Net;

[Serializable]
public partial class UserPuzzleSkill
{
    public int PuzzleSkillId;
    public int Amount;
}
