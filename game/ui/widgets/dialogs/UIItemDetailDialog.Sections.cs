using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The parts below the icon; each kind of item shows those that it has something for.</summary>
public sealed partial class UIItemDetailDialog
{
    public SceneObject fishRoot = null!;
    public UIFishListItem[] fishCells = [];
    public SceneObject lureRoot = null!;
    public SceneObject lureCellsRoot = null!;
    public SceneObject materialRoot = null!;
    public SceneObject[] materialCellRoots = [];
    public SceneObject tradeRoot = null!;
    public SceneObject[] tradeCellRoots = [];
    public SceneObject facilityRoot = null!;
    public UIThumbnailBase facilityThumbnail = null!;
    public Label facilityInfo = null!;
    public Button facilityWay = null!;
    public SceneObject? countRoot;
    public SceneObject placeRoot = null!;
    public Label placeInfo = null!;
    public SceneObject priceRoot = null!;
    public Label priceValue = null!;
    public Label expValue = null!;
    public SceneObject explanationRoot = null!;
    public Label explanationInfo = null!;

    void ShowFacility(Item item)
    {
        facilityRoot.SetActive(true);
        // A house that is still to come is told of, but there is no way to it.
        var (maker, facility) = (ItemSources.FindMaker(item.ItemId), ItemSources.FindHouse(item.ItemId));
        creatableFacilityId = maker?.Facility.FacilityId ?? -1;
        facilityThumbnail.Owner.SetActive(facility is not null);
        facilityInfo.Owner.SetActive(facility is not null);
        // It would lead out of the first lessons, and past the next pages of a new level.
        facilityWay.Owner.SetActive(maker is not null
            && ServiceLocator<ITutorials>.Instance is not { IsTutorial: true } && GameUI.I.Stacker.GetUppermost<INoticeScreen>() is null);
        if (facility is null)
            return;
        facilityThumbnail.SetIcon(facility);
        facilityInfo.Text = facility.Name;
    }

    /// <summary>What is only bought or found takes none.</summary>
    void ShowMaterials(Item item)
    {
        if ((Data.Recipe.Get(item.ItemId) ?? Recipe.GetRecipeByItemId(item.ItemId))?.RecipeMaterial is not { Length: > 0 } materials)
            return;
        materialRoot.SetActive(true);
        FillCells(materialCellRoots, materials.Select(static material => (material.ItemId, material.UseCount)));
    }

    void ShowTrade(Item item)
    {
        tradeRoot.SetActive(true);
        FillCells(
            tradeCellRoots,
            (ItemSources.FindTrade(item.ItemId)?.RequiredItems ?? []).Select(static needed => (needed.ItemId, needed.Amount)));
    }

    /// <summary>Things for which there is no cell are left out.</summary>
    static void FillCells(SceneObject[] cells, IEnumerable<(int ItemId, int Amount)> things)
    {
        foreach (var cell in cells)
            cell.SetActive(false);
        foreach (var (cell, (itemId, amount)) in cells.Zip(things))
        {
            cell.SetActive(true);
            cell.Find<UIThumbnailBase>(inactive: true)!.SetIconByItemID(itemId);
            cell.Find<UIItemAmount>(inactive: true)!.UpdateData(amount, 0, 0f);
        }
    }

    void ShowPrice(Item item)
    {
        priceRoot.SetActive(true);
        var price = Data.StoreItem.Get(item.ItemId);
        (priceValue.Text, expValue.Text) = (Utility.FormatNumber(price?.Coin ?? 0), Utility.FormatNumber(price?.Exp ?? 0));
    }

    void ShowPlace(string text)
    {
        placeRoot.SetActive(true);
        placeInfo.Text = text;
    }

    void ShowExplanation(string text)
    {
        explanationRoot.SetActive(true);
        explanationInfo.Text = text;
    }

    /// <summary>What catches the fish.</summary>
    void ShowLures(Item fish)
    {
        var lures = Data.Lure.GetListByItemId(fish.ItemId);
        if (lures.Count == 0)
        {
            ShowPlace(fish.Description);
            return;
        }
        lureRoot.SetActive(true);
        var cells = lureCellsRoot.FindAll<UIThumbnailBase>(inactive: true).ToArray();
        foreach (var cell in cells)
            cell.Owner.SetActive(false);
        foreach (var (cell, lure) in cells.Zip(lures))
            if (lure?.Item is { } item)
                cell.SetIcon(item, _ => cell.Owner.SetActiveCheck(true));
    }

    /// <summary>What the lure catches.</summary>
    void ShowFish(Item lure)
    {
        fishRoot.SetActive(true);
        var rewards = Data.LureReward.GetAllByLureId(lure.ItemId, includeSecret: true);
        var held = Data.UserLure.Get(lure.ItemId);
        for (var i = 0; i < fishCells.Length; i++)
        {
            fishCells[i].Owner.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                fishCells[i].Init(UIFishListItem.Data.Of(rewards[i], held));
        }
    }
}
