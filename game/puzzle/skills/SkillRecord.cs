/*
 * Gives a skill record the description that screens show, picked by its PuzzleSkillId.
 */
using Mewkin2.Puzzle;
using Multilingual;

namespace Mewkin2.Net;

// What a screen shows of a skill: the record, not the deed.
public partial class PuzzleSkill
{
    /// <summary>
    /// The cast accepts any number, so an id without a case here gets the empty text and does not
    /// throw.
    /// </summary>
    public string Description => (SkillType)PuzzleSkillId switch
    {
        SkillType.Magnet => Text(TextIdPuzzleUI.Skill_Description_Magnet),
        SkillType.DeleteColumn => Text(TextIdPuzzleUI.Skill_Description_ColumnDelete),
        SkillType.DeleteRow => Text(TextIdPuzzleUI.Skill_Description_RowDelete),
        SkillType.AdjacentExchange => Text(TextIdPuzzleUI.Skill_Description_AdjacentExchange),
        SkillType.Undo => Text(TextIdPuzzleUI.Skill_Description_Undo),
        SkillType.MainBoost => Text(TextIdPuzzleUI.Skill_Description_MainBoost),
        _ => "",
    };
}
