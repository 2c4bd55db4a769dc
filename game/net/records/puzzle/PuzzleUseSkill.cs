/*
 * Reports a skill used in the game that UserPuzzleId names, with a prior amount.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PuzzleUseSkillRequest
{
    public string UserPuzzleId;
    public int SkillId;
    public int BeforeAmount;
}

[Serializable]
public partial class PuzzleUseSkillResponse : AppResponse;
