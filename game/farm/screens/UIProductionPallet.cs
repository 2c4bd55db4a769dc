using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A tray with one card for each thing that can be begun.</summary>
public sealed class UIProductionPallet : Component
{
    /// <summary>What stands below the cards.</summary>
    public enum InfoType
    {
        None = 0,
        Name = 1,
        UseTime = 2,
        Fish = 3,
    }

    public UIProductionPalletItem[] palletItems = [];
    public UITransitionBase transition = null!;

    public FacilityProductionControl? Facility { get; private set; }
    public bool IsPalletDragging { get; set; }
    public bool IsShowed => transition.CurrentState == UITransitionState.Show;

    public static string GetInfoName(InfoType type) => type switch
    {
        InfoType.None => "なし",
        InfoType.Name => "なまえ",
        InfoType.UseTime => "じかん",
        InfoType.Fish => "つれる\nさかな",
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    /// <summary>Barns show the feed, fields the crop, which is its own seed.</summary>
    public void Setup(FacilityProductionControl facility, IProductionScreen screen)
    {
        Facility = facility;
        var isAll = FacilityManager.I.IsViewAllCreationWithFarmland;
        var recipes = (facility.Data!.UserRecipes ?? []).TakeWhile(recipe => isAll || recipe.OpenUserLevel <= PlayerArea.Level).ToArray();
        for (var i = 0; i < palletItems.Length; i++)
            palletItems[i].Setup(i < recipes.Length
                ? new UIProductionPalletItem.Param(
                    recipes[i], facility.ProductionCells, this, screen, facility is not GridManager,
                    recipes[i].GetCreationTime(facility.Data))
                : null);
    }

    /// <summary>The lures that the player has, and those that somebody has told of.</summary>
    /// <param name="bridge">Where they are used.</param>
    /// <param name="screen">Decides on each drop.</param>
    /// <param name="onEmptyDrag">Told when the player has none of a lure.</param>
    public void Setup(FacilityProductionControl bridge, IProductionScreen screen, Action<Recipe> onEmptyDrag)
    {
        Facility = bridge;
        var lures = ServerDataManager.I.Lure.GetKnown();
        for (var i = 0; i < palletItems.Length; i++)
            palletItems[i].Setup(i < lures.Count
                && ServerDataManager.I.LureReward.GetAllByLureId(lures[i].Lure.LureId, includeSecret: false) is [{ Recipe: { } recipe }, ..]
                ? new UIProductionPalletItem.Param(
                    recipe, bridge.ProductionCells, this, screen, IsShowMaterial: true, lures[i].Lure.UseTime, onEmptyDrag,
                    lures[i].Own is null ? lures[i].Lure.HintText : null)
                : null);
    }

    public void Open()
    {
        Owner.SetActive(true);
        if (transition.CurrentState is not (UITransitionState.Show or UITransitionState.Showing))
            transition.Show();
    }

    public void Close()
    {
        if (Owner.Active && transition.CanHide)
            transition.Hide();
    }

    public void UpdateUserItemAmount() => Array.ForEach(palletItems, static card => card.UpdateUserItemAmount());
    public void ChangeInfoType(InfoType type) => Array.ForEach(palletItems, card => card.ChangeInfoType(type));

    /// <summary>What suits the cell hops, so that the player sees what to take.</summary>
    public void AnswerFor(FacilityProductionCellBase cell) => Array.ForEach(palletItems, card => card.AnswerFor(cell));

    public IReadOnlyList<UIProductionPalletItem> PalletItems => palletItems;

    public UIProductionPalletItem? GetPalletItem(int recipeId)
        => Array.FindLast(palletItems, card => card.CreationRecipe?.RecipeId == recipeId);
}
