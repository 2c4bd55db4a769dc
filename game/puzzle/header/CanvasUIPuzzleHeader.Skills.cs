/*
 * Leads the header through the use of a helper. OpenSkillList shuts the header and asks for a
 * choice; StartSkill darkens what can't be used, begins the skill and explains it in the mascot's
 * balloon; EndSkill or CancelSkill then lifts the darkening and the tap setting. The usable counts
 * are kept by the skill component, to which the short methods pass their calls on.
 */
using Engine.UI;
using Multilingual;
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Mewkin2.Puzzle;

// The helpers, from their list to their end.
public sealed partial class CanvasUIPuzzleHeader
{
    /// <summary>
    /// StartSkill reads this by indexer, which throws for a type without an entry, so a new skill
    /// needs one here.
    /// </summary>
    static readonly Dictionary<SkillType, TextIdPuzzleUI> SkillInfoMewkinkMessage = new()
    {
        [SkillType.Magnet] = TextIdPuzzleUI.Mewkin_Message_Skill_Magnet,
        [SkillType.DeleteColumn] = TextIdPuzzleUI.Mewkin_Message_Skill_ColumnDelete,
        [SkillType.DeleteRow] = TextIdPuzzleUI.Mewkin_Message_Skill_RowDelete,
        [SkillType.AdjacentExchange] = TextIdPuzzleUI.Mewkin_Message_Skill_AdjacentExchange,
        [SkillType.Undo] = TextIdPuzzleUI.Mewkin_Message_Skill_Undo,
        [SkillType.MainBoost] = TextIdPuzzleUI.Mewkin_Message_Skill_MainBoost,
    };

    static string SkillSelectMessage => Text(TextIdPuzzleUI.Mewkin_Message_Skill_Select);

    public void OpenSkillList()
    {
        SetEnable(false);
        ShowMewkinMessageBalloon(SkillSelectMessage);
        WaitAgain();
    }

    public void CloseSkillList()
    {
        SetEnable(true);
        HideMewkinBalloon(isImmediate: false);
    }

    void WaitAgain() => PlayMewkinAnimation(AnimationType.Wait, isLoop: true, changeLoop: false, AnimationType.Wait);

    public void RefreshSkillList() => skill.Refresh();

    public void StartSkill(SkillType type)
    {
        SetButtonDisabledColorChange(ButtonDisableColorMoreDarker, ignoreSkill: false);
        SetObjectDisabledColorChange(ObjectDisableColorMoreDarker);
        skill.Begin(type);
        SetEnable(false);
        LetTapsThrough(true);
        // Must follow SetEnable(false), which has just put the dark cover over the balloon too.
        SetObjectEnable(true, EnableObjectType.MsgBalloon);
        ShowMewkinMessageBalloon(Text(SkillInfoMewkinkMessage[type]));
        PlayMewkinAnimation(AnimationType.SkillStart, isLoop: false, changeLoop: true, AnimationType.SkillLoop);
    }

    public void EndSkill(SkillType type)
    {
        skill.Finish(type);
        LetTapsThrough(false);
        ResetButtonDisabledColor();
        ResetObjectDisabledColor();
    }

    /// <summary>
    /// Besides what EndSkill undoes, this hides the balloon and sets the mascot waiting again.
    /// </summary>
    public void CancelSkill(SkillType type)
    {
        skill.Cancel(type);
        LetTapsThrough(false);
        HideMewkinBalloon(isImmediate: false);
        WaitAgain();
        ResetButtonDisabledColor();
        ResetObjectDisabledColor();
    }

    /// <summary>A tap on any button then counts as one beside the board, which gives the helper up.</summary>
    void LetTapsThrough(bool isOn)
    {
        // Two objects are switched, the header's own and that of the etc part. A missing
        // CanvasGroup is added on first use.
        foreach (var owner in new[] { Owner, etc.Owner })
            owner.GetOrAdd<CanvasGroup>().BlocksTouches = !isOn;
    }

    public void UseSkill(SkillType type) => skill.UseSkill(type);
    public void CheckUseSkill() => skill.CheckUseSkill();
    public void SetSkillEnable(SkillType type, bool enable) => skill.SetEnable(type, enable);
    public void SetSkillUsableCounts(int[] counts) => skill.SetUsableCounts(counts);
    public int[] GetSkillUsableCounts() => skill.GetUsableCounts();
}
