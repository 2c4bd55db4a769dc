using Mewkin2.Net;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>One kind of helper, with how many there are.</summary>
public sealed class UIPuzzleSkillItemThumbnail : Component
{
    public UIItemAmount amount = null!;

    /// <summary>One for each helper that can be used.</summary>
    public SceneObject[] icons = [];

    UserPuzzleSkill userSkill = new();

    public SkillType SkillType => userSkill.Type;

    public void Setup(UserPuzzleSkill skill)
    {
        userSkill = skill;
        UpdateData(skill);
        var shown = Data.PuzzleSkillConfig.GetUseSkillIndex(skill.Type);
        foreach (var (index, icon) in icons.Index())
            icon.SetActive(index == shown);
    }

    public void UpdateData(UserPuzzleSkill skill) => amount.UpdateData(skill.Amount, 0, 0f);
    public void LoadIcon(UserPuzzleSkill skill) => UpdateData(skill);
}
