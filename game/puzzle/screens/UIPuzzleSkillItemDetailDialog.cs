using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a helper does, and how many of it there are.</summary>
public sealed class UIPuzzleSkillItemDetailDialog : AppStackableUIBase<UIPuzzleSkillItemDetailDialog.Param>
{
    public const string AssetPath = "UI/Puzzle/Dialog/PuzzleSkillDetailDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public SkillType Type;

        public Param() => IsDialog = true;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIThumbnailBase thumbnailBase = null!;
    public Label textName = null!;
    public Label textDescription = null!;
    public Label labelEffect = null!;
    public Label labelCategoryName = null!;
    public UIItemAmount itemAmount = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        var id = (int)param!.Type;
        var skill = ServerDataManager.I.PuzzleSkill.Get(id);
        (labelEffect.Text, labelCategoryName.Text) =
            (Text(TextIdGame.ItemDialog_PuzzleSkill_Effect), Text(TextIdGame.ItemDialog_PuzzleSkill_Name));
        (textName.Text, textDescription.Text) = (skill?.Name ?? "", skill?.Description ?? "");
        itemAmount.UpdateData(ServerDataManager.I.UserPuzzleSkill.GetById(id)?.Amount ?? 0, 0, 0f);
        skill?.LoadIcon(thumbnailBase.iconImage.ShowLoaded);
        window.Setup(Text(TextIdGame.ItemDetail_Title), null, Close, Close);
        return null;
    }

    void Close() => OnEscape(null);
}
