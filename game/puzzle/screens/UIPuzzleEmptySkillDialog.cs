using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>No more of this helper is left; the shop has some.</summary>
public sealed class UIPuzzleEmptySkillDialog : AppStackableUIBase<UIPuzzleEmptySkillDialog.Param>
{
    public const string AssetPath = "UI/Puzzle/Dialog/Dialog_Puzzle_EmptySkillItem";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UserPuzzleSkill UserPuzzleSkill = null!;

        /// <summary>The player is back from the shop.</summary>
        public Action? OnClose;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Image icon = null!;
    public Label emptyText = null!;

    Param param = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(OnClickOk, OnClickClose);
        var skill = param!.UserPuzzleSkill.PuzzleSkill;
        skill?.LoadIcon(icon.ShowLoaded);
        emptyText.Text = Text(TextIdPuzzleUI.Dialog_SkillEmpty_Body, skill?.Name);
        return null;
    }

    public void OnClickOk() => OnEscape(() => UIOpen.OpenRubyItemShopByCategory(PremiumShopPackageCategory.PuzzleSkill, param.OnClose));

    public void OnClickClose() => OnEscape(null);
}
