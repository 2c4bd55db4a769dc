namespace Mewkin2.Puzzle;

/// <summary>The kinds of puzzle skill; the id of a skill's item is its kind.</summary>
public enum SkillType
{
    Magnet = 1,
    DeleteColumn = 2,
    DeleteRow = 3,
    AdjacentExchange = 4,
    Undo = 5,
    MainBoost = 6,
}
