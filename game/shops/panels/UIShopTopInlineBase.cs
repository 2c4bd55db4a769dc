using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>What the player sees of a good on the counter. Each kind of goods has its own way to be looked at.</summary>
public abstract class UIShopTopInlineBase : Component
{
    public Label nameText = null!;
    public Label? descriptionText;

    /// <summary>For things that take room on the island.</summary>
    public UIObjectSizeInfo? objectSizeInfo;

    /// <summary>How many the clerk has left.</summary>
    public Label? itemCountBadge;

    /// <summary>How many the player has.</summary>
    public UIItemAmount? shopItemAmount;

    public ShopItemPackage Parameter { get; private set; } = null!;

    public virtual void Setup(ShopItemPackage package)
    {
        Parameter = package;
        nameText.Text = package.PackageName;
        descriptionText?.Text = Describe(package);
        ShowObjectSizeInfo();
        if (itemCountBadge is { } badge)
        {
            badge.Transform.Parent!.Owner.SetActiveCheck(package.IsShowRemainCount);
            badge.Text = Text(TextIdShopUI.RemainCount, package.RemainGroupPurchaseCount);
        }
        shopItemAmount?.UpdateData(package.GetPossessionCount(), 0, 0f);
    }

    /// <summary>The popup is closed.</summary>
    public virtual void OnClose() { }

    /// <summary>Of one kind of decoration, however many are sold together.</summary>
    void ShowObjectSizeInfo()
    {
        var (data, id) = (ServerDataManager.I, Parameter.GetContentId());
        var isOneKind = Array.TrueForAll(
            Parameter.Content, content => content.ItemCategory == (int)ItemCategory.Deco && content.ContentId == id);
        objectSizeInfo?.Owner.SetActiveCheck(isOneKind);
        if (isOneKind && data.Deco.Get(id) is { } deco)
            objectSizeInfo?.Setup(deco);
    }

    static string Describe(ShopItemPackage package)
    {
        var (data, id) = (ServerDataManager.I, package.GetContentId());
        return (ItemCategory)package.itemCategory switch
        {
            ItemCategory.Item => data.Item.Get(id)?.Description,
            ItemCategory.Deco => data.Deco.Get(id)?.PlayDescription,
            ItemCategory.Facility or ItemCategory.FacilityPlan => package.ContentFacility?.Description,
            ItemCategory.FacilityAnimal => Text(TextIdShopUI.Description_Animal, package.ContentFacility?.Name),
            _ => null,
        } ?? "";
    }
}
