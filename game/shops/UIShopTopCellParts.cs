using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>One thing on the shelf: what it looks like, what it costs, and whether it can be had.</summary>
public sealed class UIShopTopCellParts : Component
{
    static readonly Color Away = new(1f, 1f, 1f, 0.45f);

    public UIThumbnailBase item = null!;

    /// <summary>Those who would like to move here stand on the shelf themselves.</summary>
    public UIMewkinManekin mewkin = null!;

    /// <summary>Whoever comes with a later level isn't to be seen yet.</summary>
    public SceneObject unknownMewkin = null!;

    public UIShopTopCellParts_Animal animal = null!;
    public UIPuzzleTicket puzzleTicket = null!;
    public UIItemPrice itemPrice = null!;
    public SceneObject newIcon = null!;
    public SceneObject soldoutLabelRoot = null!;

    /// <summary>The player's level isn't high enough.</summary>
    public SceneObject lockRoot = null!;
    public Label limitedLvText = null!;

    /// <summary>How many are left, of things that there are few of.</summary>
    public Label itemCountBadge = null!;

    /// <summary>Mewkins play with it.</summary>
    public SceneObject motionDecoIcon = null!;

    /// <summary>Of what is sold for some days only. A series tells it once for all its parts.</summary>
    public UIRemainingTimeText remainingTime = null!;

    Action<ShopItemPackage>? onPush;

    public ShopItemPackage? Package { get; private set; }

    public void Setup(ShopItemPackage? package, Action<ShopItemPackage> onPush)
    {
        (Package, this.onPush) = (package, onPush);
        Owner.SetActiveCheck(package is not null);
        if (package is null)
            return;
        var (isLocked, canBuy) = (package.IsLevelLocked, package is { IsSoldOut: false, IsLevelLocked: false });
        ShowItself(package, canBuy);
        item.IconImage.Color = canBuy ? Color.White : Away;
        itemPrice.Owner.SetActiveCheck(canBuy);
        if (canBuy)
            itemPrice.Setup(package);
        remainingTime.Setup(canBuy && package.SeriesId == 0 ? package.EndAt : null);
        soldoutLabelRoot.SetActiveCheck(package.IsSoldOut);
        lockRoot.SetActiveCheck(isLocked && !package.IsSoldOut);
        if (isLocked)
            limitedLvText.Text = $"Lv.{package.PurchaseLimitLevel}";
        newIcon.SetActiveCheck(canBuy && ShopUtil.See(package.Category, package.GetContentId()));
        var isCounted = canBuy && package.IsShowRemainCount && package.Category != ShopItemCategory.Chara;
        itemCountBadge.Transform.Parent!.Owner.SetActiveCheck(isCounted);
        if (isCounted)
            itemCountBadge.Text = Text(TextIdShopUI.RemainCount, package.RemainGroupPurchaseCount);
        motionDecoIcon.SetActiveCheck(package is { Category: ShopItemCategory.Deco, IsSetBuy: false } && ServerDataManager.I.Deco.Get(package.GetContentId())?.HasMotion == true);
    }

    void ShowItself(ShopItemPackage package, bool canBuy)
    {
        var (isMewkin, isTicket) = (package.Category == ShopItemCategory.Chara, package.IsPuzzlePass);
        mewkin.Owner.SetActiveCheck(isMewkin && canBuy);
        unknownMewkin.SetActiveCheck(isMewkin && !canBuy);
        var livestock = package.IsFacilityAnimal && canBuy ? ServerDataManager.I.FacilityAnimal.Get(package.GetContentId()) : null;
        puzzleTicket.Owner.SetActiveCheck(isTicket);
        animal.Owner.SetActiveCheck(livestock is not null);
        item.Owner.SetActiveCheck(!isMewkin && !isTicket && livestock is null);
        if (mewkin.Owner.ActiveSelf)
            mewkin.Setup(package);
        else if (livestock is not null)
            animal.Setup(livestock);
        else if (isTicket)
            puzzleTicket.Setup(ServerDataManager.I.PuzzlePass.Get(package.GetContentId()));
        else if (item.Owner.ActiveSelf)
            item.SetIcon(package.IconRecord);
    }

    public void OnPush()
    {
        newIcon.SetActiveCheck(false);
        if (Package is { } package)
            onPush?.Invoke(package);
    }
}
