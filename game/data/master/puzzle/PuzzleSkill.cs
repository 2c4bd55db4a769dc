/*
 * Describes a skill for puzzles, found in its table by PuzzleSkillId.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PuzzleSkill : IServerData<int>, IFixedData
{
    public int PuzzleSkillId;
    public string Name;
    public int LimitCount; // uses in one play

    public int GetKey() => PuzzleSkillId;
}
