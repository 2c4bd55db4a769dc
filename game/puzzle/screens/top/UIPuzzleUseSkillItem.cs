/*
 * Shows a dialog that names a skill and its stock, and reports the player's consent. OnOpen takes
 * the Param with the skill and the callback, and wires the window's two buttons; OK runs the
 * callback and then closes, while close only closes. The stock itself is not changed here.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Asks before a helper is used up.</summary>
public sealed class UIPuzzleUseSkillItem : AppStackableUIBase<UIPuzzleUseSkillItem.Param>
{
    public const string AssetPath = "UI/Puzzle/Dialog/Dialog_Puzzle_UseSkillItem";

    static readonly Dictionary<SkillType, TextIdPuzzleUI> InfoTextDict = new()
    {
        [SkillType.Magnet] = TextIdPuzzleUI.Skill_Return_Use,
        [SkillType.DeleteColumn] = TextIdPuzzleUI.Skill_BackToPrevious_Use,
        [SkillType.DeleteRow] = TextIdPuzzleUI.Skill_RemoveOnePiece_Use,
        [SkillType.AdjacentExchange] = TextIdPuzzleUI.Skill_Return_Use,
        [SkillType.Undo] = TextIdPuzzleUI.Skill_BackToPrevious_Use,
        [SkillType.MainBoost] = TextIdPuzzleUI.Skill_RemoveOnePiece_Use,
    };

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UserPuzzleSkill UserPuzzleSkill = null!;
        public Action? OnClickOk;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label useInfoText = null!;
    public Label useCountText = null!;

    Param param = null!;

    public override UITransitionBase? GetTransition() => transition;

    /// <summary>
    /// Needs a Param with its skill set. It returns null because there is nothing to wait for.
    /// </summary>
    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(OnClickOk, OnClickClose);
        var skill = param!.UserPuzzleSkill;
        // A skill type without an entry leaves the label's text as it is.
        if (InfoTextDict.TryGetValue(skill.Type, out var info))
            useInfoText.Text = Text(info);
        // Gives the stock before and after use: with 3 in stock the text receives 3 and 2.
        useCountText.Text = Text(TextIdPuzzleUI.Skill_Use_Stock_Count, skill.Amount, skill.Amount - 1);
        return null;
    }

    public void OnClickOk()
    {
        // The callback runs while the dialog is still open, and closing follows.
        param.OnClickOk?.Invoke();
        OnEscape(null);
    }

    public void OnClickClose() => OnEscape(null);
}
