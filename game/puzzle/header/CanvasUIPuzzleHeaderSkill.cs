/*
 * Decides which helper buttons can be pressed and keeps the hint that explains the others. Slots,
 * skill types and messages share one index, and Of turns a type into it. Init fills the slots and
 * runs CheckUseSkill, which must run again when a count or the list of processes changes. Begin
 * lights up the chosen helper; then either Finish counts the use, or Cancel leaves the counts
 * alone.
 */
using Engine.UI;
using Multilingual;

namespace Mewkin2.Puzzle;

/// <summary>The helpers beside the board: which of them can be used now, and if not, why.</summary>
public sealed class CanvasUIPuzzleHeaderSkill : CanvasUIBase
{
    const float UsableCountOffsetX = 146f;

    /// <summary>
    /// In the order of the slots: CheckUseSkill takes entry 1 for slot 1, so a slot added without a
    /// message would run past the end.
    /// </summary>
    static readonly TextIdPuzzleUI[] DisableUsableCountMessageIds =
        [
            TextIdPuzzleUI.Skill_Disable_Hint_AdjacentExchange_UsableCount, TextIdPuzzleUI.Skill_Disable_Hint_Undo_UsableCount,
            TextIdPuzzleUI.Skill_Disable_Hint_MainBoost_UsableCount,
        ];

    public CanvasUIPuzzleHeaderSkillItem[] skillItems = [];
    public SceneObject usableCountObj = null!;
    public Label usableCountText = null!;

    float usableCountDefaultPosX;

    static string UsableCountText => Text(TextIdPuzzleUI.Header_Skill_Usable_Count);
    static SkillType[] Types => Data.PuzzleSkillConfig.UseSkillTypes;

    CanvasUIPuzzleHeaderSkillItem Of(SkillType type) => skillItems[Data.PuzzleSkillConfig.GetUseSkillIndex(type)];

    /// <summary>
    /// Kept once, before Begin moves the object, so that each shift starts from the same place.
    /// </summary>
    protected override void OnCreate() => usableCountDefaultPosX = usableCountObj.Transform.LocalPosition.X;

    public void Init()
    {
        foreach (var (index, slot) in skillItems.Index())
            slot.Init(index);
        usableCountObj.SetActive(false);
        CheckUseSkill();
    }

    public void CheckUseSkill()
    {
        // Autoplay keeps buttons and hints as they are.
        if (UIManager.I.IsAutoPlay)
            return;
        foreach (var (index, slot) in skillItems.Index())
        {
            // A spent helper is told first, with its full limit in the text; only then does the
            // present moment count. A helper with neither reason is switched on again and loses
            // its hint.
            if (!slot.IsUsable())
                Disable(slot, Text(DisableUsableCountMessageIds[index], slot.Skill?.LimitCount ?? 0));
            else if (WhyNot(Types[index]) is { } reason)
                Disable(slot, Text(reason));
            else
            {
                slot.Enable(true);
                slot.ReleaseHintMessage();
            }
        }

        static void Disable(CanvasUIPuzzleHeaderSkillItem slot, string hint)
        {
            slot.Enable(false);
            slot.SetHintMessage(hint);
        }
    }

    /// <summary>What the present moment has against this helper.</summary>
    static TextIdPuzzleUI? WhyNot(SkillType type) => (type, UIManager.I.Manager.LocalProcessList) switch
    {
        (SkillType.MainBoost, { Count: > 0 }) => TextIdPuzzleUI.Skill_Disable_Hint_MainBoost_NotFirst,
        (SkillType.Undo, { Count: 0 }) => TextIdPuzzleUI.Skill_Disable_Hint_Undo_First,
        (SkillType.Undo, [.., { SkillType: not (0 or SkillType.Undo) }]) => TextIdPuzzleUI.Skill_Disable_Hint_Undo_AnotherSkill,
        _ => null,
    };

    public void Begin(SkillType type)
    {
        var (index, slot) = (Data.PuzzleSkillConfig.GetUseSkillIndex(type), Of(type));
        slot.SetDisableColorEnable(false);
        slot.PlayEffect();
        usableCountObj.SetActive(true);
        // Puts the count beside its helper: index 0 stays at the default X, index 2 moves by 2 ×
        // 146 = 292.
        usableCountObj.Transform.LocalPosition = usableCountObj.Transform.LocalPosition with { X = index * UsableCountOffsetX
            + usableCountDefaultPosX };
        // Below zero stands for no limit and shows a dash.
        usableCountText.Text = string.Format(UsableCountText, slot.UsableCount < 0 ? "-" : slot.UsableCount);
        var colors = GameUI.I.ColorSetting;
        usableCountText.Color = slot.UsableCount < 0 ? colors.WarningColor : slot.UsableCount == 0 ? colors.AlertColor : colors.TextColor;
    }

    void End(SkillType type)
    {
        Of(type).SetDisableColorEnable(true);
        Of(type).StopEffect();
        usableCountObj.SetActive(false);
    }

    public void Finish(SkillType type)
    {
        // Ends the display first, then takes one use off and checks all helpers, and last reads
        // the held amounts again.
        End(type);
        UseSkill(type);
        Refresh();
    }

    public void Cancel(SkillType type) => End(type);

    public void UseSkill(SkillType type)
    {
        Of(type).UseSkill();
        CheckUseSkill();
    }

    public void Refresh()
    {
        foreach (var slot in skillItems)
            slot.UpdateCount();
    }

    /// <summary>
    /// A later CheckUseSkill may set the button anew.
    /// </summary>
    public void SetEnable(SkillType type, bool enable) => Of(type).Enable(enable);
    public void SetEnable(int index, bool enable) => skillItems[index].Enable(enable);
    public bool GetEnable(int index) => skillItems[index].GetEnable();
    public bool IsUsable(int index) => skillItems[index].IsUsable();

    public void PlayEffect(int index, bool enable)
    {
        if (enable)
            skillItems[index].PlayEffect();
        else
            skillItems[index].StopEffect();
    }

    public void SetUsableCounts(int[] counts)
    {
        // Zip stops at the shorter side, so slots without a count keep theirs. A count of 0
        // switches its button off; other counts switch nothing on.
        foreach (var (slot, count) in skillItems.Zip(counts))
            slot.SetUsableCount(count);
    }

    public int[] GetUsableCounts() => [.. skillItems.Select(static slot => slot.UsableCount)];

    /// <summary>Lets go of whatever still looks pressed.</summary>
    public void StopReaction()
    {
        foreach (var slot in skillItems)
            slot.bootButton.Get<ButtonReaction>()?.ExitImpl();
    }

    public void ReleaseHintMessage()
    {
        foreach (var slot in skillItems)
            slot.ReleaseHintMessage();
    }
}
