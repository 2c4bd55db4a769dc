/*
 * Adds the picture and contents of a package to the dialog that asks before rubies are spent.
 * OnOpen fills these extra widgets from Param.Package and then lets the base dialog do the rest.
 * Each slot is a RIS_ContentsAmount, which the cells of the shop use too.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Asks before rubies are spent on a package, and shows once more what is in it.</summary>
public sealed class RIS_PaidConfirmDialog : UIGoldUseConfirmDialog
{
    public new const string AssetPath = "UI/RubyItemShop/RIS_Dialog_PaidConfirm";

    public new sealed class Param : UIGoldUseConfirmDialog.Param
    {
        public required PremiumShopPackage Package;

        /// <summary>
        /// Code that knows only the base Param reaches this dialog's asset through the override;
        /// the constant is merely hidden by name, not virtual.
        /// </summary>
        public override string Path => AssetPath;
    }

    public UIThumbnailBase packIconImage = null!;
    public RIS_ContentsAmount[] packContents = [];

    public override IEnumerator? OnOpen(UIGoldUseConfirmDialog.Param? param)
    {
        // A Param of the base type gives null here, which hides all the content slots.
        var package = (param as Param)?.Package;
        packIconImage.SetIcon(package);
        for (var i = 0; i < packContents.Length; i++)
            packContents[i].Setup(package?.Contents.ElementAtOrDefault(i));
        return base.OnOpen(param);
    }
}

/// <summary>One thing of a package, and how many of it.</summary>
public sealed class RIS_ContentsAmount : Component
{
    public UIThumbnailReward icon = null!;
    public Label amountText = null!;

    public void Setup(ObjectAmount? content)
    {
        Owner.SetActiveCheck(content is not null);
        if (content is null)
            return;
        icon.Setup(new Reward(content.ObjectType, content.ObjectId, content.Amount));
        amountText.Text = Utility.FormatNumber(content.Amount);
    }
}
