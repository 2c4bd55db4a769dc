using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells what an item is, where it comes from, and what it is worth.</summary>
public sealed partial class UIItemDetailDialog : AppStackableUIBase<UIItemDetailDialog.Param>, ILookUpScreen
{
    public const string AssetPath = "UI/ItemDetail/ItemDetailDialog";
    const TextIdGame Text_Dialog_Title = TextIdGame.ItemDetail_Title, Text_Place_Body_Treasure = TextIdGame.ItemDetail_Place_Body_Treasure;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Item item = null!;
        public UserItem? userItem;

        public static Param Create() => new() { IsDialog = true };

        /// <summary>With what the player has of it.</summary>
        public static Param Create(Item item)
        {
            var param = Create();
            (param.item, param.userItem) = (item, ServerDataManager.I.UserItem.Get(item.ItemId));
            return param;
        }
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;

    public UIThumbnailBase itemThumbnail = null!;
    public UIThumbnailBase treasureThumbnail = null!;
    public Label itemName = null!;
    public UIItemAmount itemAmount = null!;

    /// <summary>The facility that makes the item, or -1.</summary>
    int creatableFacilityId = -1;

    static ServerDataManager Data => ServerDataManager.I;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(Text(Text_Dialog_Title), null, Leave, Leave);
        if (param is not null)
            Setup(param.item, param.userItem);
        return null;
    }

    void Leave() => OnEscape(null);

    public void Setup(Item item, UserItem? userItem)
    {
        shownItem = item;
        foreach (var section in new[]
        {
            fishRoot, lureRoot, materialRoot, tradeRoot, facilityRoot, countRoot, placeRoot, priceRoot, explanationRoot,
        })
            section.SetActiveCheck(false);
        ShowIcon(item, userItem?.Amount ?? 0);
        switch ((ItemType)item.ItemType)
        {
            case ItemType.PrimaryProduct:
                ShowFacility(item);
                break;
            case ItemType.SecondaryProduct:
                ShowMaterials(item);
                ShowFacility(item);
                ShowPrice(item);
                break;
            // The house of another island is no help to whoever hasn't been there.
            case ItemType.Materials
                when ItemSources.FindMaker(item.ItemId) is not null || ItemSources.FindMakerToCome(item.ItemId) is not null:
                ShowMaterials(item);
                ShowFacility(item);
                break;
            case ItemType.Materials:
                if (ItemSources.FindTrade(item.ItemId) is not null)
                    ShowTrade(item);
                ShowPlace(item.Description);
                break;
            case ItemType.Fish:
                ShowLures(item);
                ShowPrice(item);
                break;
            case ItemType.Lure:
                ShowFish(item);
                ShowMaterials(item);
                break;
            case ItemType.ImportedItem:
                ShowTrade(item);
                ShowPlace(item.Description);
                ShowPrice(item);
                break;
            case ItemType.Other:
                ShowMaterials(item);
                ShowFacility(item);
                break;
            case ItemType.ExpeditionTreasure:
                ShowPlace(Text(Text_Place_Body_Treasure));
                ShowExplanation(item.Description);
                break;
        }
    }

    void ShowIcon(Item item, int amount)
    {
        var isTreasure = item.ItemType == (int)ItemType.ExpeditionTreasure;
        itemThumbnail.Owner.SetActive(!isTreasure);
        treasureThumbnail.Owner.SetActive(isTreasure);
        (isTreasure ? treasureThumbnail : itemThumbnail).SetIconByItemID(item.ItemId);
        itemName.Text = item.Name;
        itemAmount.UpdateData(amount, 0, 0f);
    }
}
