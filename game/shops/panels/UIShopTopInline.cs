using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A good of which its picture tells everything.</summary>
public class UIShopTopInline : UIShopTopInlineBase
{
    public UIThumbnailBase image = null!;

    public override void Setup(ShopItemPackage package)
    {
        base.Setup(package);
        image.SetIcon(package.IconRecord);
    }
}

/// <summary>What one buys by the basket.</summary>
public sealed class UIShopTopInlineBulkBuy : UIShopTopInline
{
    public UIQuantity uiQuantity = null!;

    [NotSaved] public Action<int>? OnCountChanged;

    public override void Setup(ShopItemPackage package)
    {
        base.Setup(package);
        uiQuantity.Owner.SetActiveCheck(!package.IsLevelLocked);
        uiQuantity.Setup(new UIQuantity.Param
        {
            MaxCount = Math.Max(1, Math.Min(
                package.GetCurrentCurrencyAmount() / Math.Max(1, package.price),
                Item.ItemAmountMax - package.GetPossessionCount())),
            Format = "",
            OnCountChanged = OnCountChanged,
        });
    }
}

/// <summary>A ticket of the puzzle, as it will lie among the player's own.</summary>
public sealed class UIShopTopInlinePuzzlePass : UIShopTopInlineBase
{
    public UIPuzzleTicket puzzleTicket = null!;

    public override void Setup(ShopItemPackage package)
    {
        base.Setup(package);
        var ticket = ServerDataManager.I.PuzzlePass.Get(package.GetContentId());
        puzzleTicket.Owner.SetActiveCheck(ticket is not null);
        if (ticket is not null)
            puzzleTicket.Setup(ticket);
    }
}

/// <summary>What lives on the island: Mewkins play with it, or make something in it.</summary>
public sealed class UIShopTopInlineMovie : UIShopTopInline
{
    /// <summary>Mewkins play with it.</summary>
    public SceneObject motionDecoIcon = null!;

    /// <summary>What a house makes that the player doesn't have yet, and what that brings.</summary>
    public SceneObject productRoot = null!;

    public UIThumbnailBase thumbnail = null!;
    public UIStoreInfoRewardCell coinReward = null!, expReward = null!;

    /// <summary>For plans: what the house takes to build.</summary>
    public Button buildInfoButton = null!;

    public override void Setup(ShopItemPackage package)
    {
        base.Setup(package);
        var (data, kind) = (ServerDataManager.I, (ItemCategory)package.itemCategory);
        motionDecoIcon.SetActiveCheck(package.Category == ShopItemCategory.Deco);
        var product = package.Category == ShopItemCategory.Facility && kind != ItemCategory.FacilityAnimal
            && package.GetPossessionCount() == 0
            ? data.Item.Get(package.RecipeItemId)
            : null;
        productRoot.SetActiveCheck(product is not null);
        shopItemAmount!.Transform.Parent!.Owner.SetActiveCheck(product is null && kind != ItemCategory.FacilityAnimal);
        if (product is not null)
        {
            thumbnail.SetIcon(product);
            coinReward.Setup(ItemCategory.Coin, package.RecipeItemPrice);
            expReward.Setup(ItemCategory.UserExp, package.RecipeItemExp);
        }
        buildInfoButton.Owner.SetActiveCheck(
            kind == ItemCategory.FacilityPlan
                && data.Facility.Get((TypeOfIFacility.Facility, package.GetContentId())) is { IsGridFacility: false });
    }

    public void OnClickBuildInfo()
    {
        if (FacilityPlan.GetByFacilityId(Parameter.GetContentId()) is { } plan)
            GameUI.I.Stacker.Open<UIDialogShopBuildInfo>(UIDialogShopBuildInfo.AssetPath, new UIDialogShopBuildInfo.Param
            {
                PlanningData = plan, IsDialog = true,
            }).Forget();
    }
}
