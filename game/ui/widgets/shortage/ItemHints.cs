using Mewkin2.Net;
using static Mewkin2.ItemSources;
using static Mewkin2.UIItemLackDialog;
using static Multilingual.TextIdFacilityAndExpedition;
using static Multilingual.TextIdGame;
using static Multilingual.TextIdStoreUI;

namespace Mewkin2;

/// <summary>Finds the best way to what the player lacks. The first source that has it counts.</summary>
public static class ItemHints
{
    static ServerDataManager Data => ServerDataManager.I;

    public static ItemHint Find(Param param) => param.ItemCategory switch
    {
        ItemCategory.Item => FindItem(param),
        ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby
            => new(param.ButtonType == ButtonType.PaidRuby ? ButtonType.PaidRuby : ButtonType.Ruby, Text(Dialog_RubyLackExplanation_Hint)),
        ItemCategory.Token => new(ButtonType.Token, Text(Dialog_TokenLackExplanation_Hint), Text(Dialog_Button_ToRubyItemShop)),
        _ => new(ButtonType.None),
    };

    static ItemHint FindItem(Param param) => param.Type switch
    {
        UIItemLackDialog.Type.CropMaterial => new(ButtonType.None, Text(AssignAlertDialog_FarmMaterial_Hint, param.Item?.Name)),
        UIItemLackDialog.Type.NotEnoughToken => new(ButtonType.None),
        // Of all that a product lacks, the first thing is looked for first.
        UIItemLackDialog.Type.NotEnoghMaterial => MaterialCheck.GetMissing(param.ItemId).FirstOrDefault() is { } material
            ? FindThing(param, material.ItemId)
            : new(ButtonType.None),
        _ => FindThing(param, param.ItemId),
    };

    static ItemHint FindThing(Param param, int itemId)
    {
        var (maker, isMaterial) = (FindMaker(itemId), param.Type == UIItemLackDialog.Type.NotEnoghMaterial);
        // Nobody is sent far for what their own barn or field gives, or a house that only wants a place.
        if (maker is not { IsOwn: true } && MaterialCheck.GetPuzzlePass(ItemCategory.Item, itemId) is not null)
            return new(isMaterial ? ButtonType.None : ButtonType.Puzzle, Text(Dialog_Item_NoEnough_FromPuzzle));
        if (IsCaught(itemId))
            return new(ButtonType.Fishing, Text(Dialog_Lack_Item_ToFishing_Hint), Text(Dialog_Lack_Item_ToFishing_Button));
        if (maker is not { IsOwn: true } && !isMaterial && Data.UserMission.IsObjectiveMissionReward(itemId))
            return new(
                ButtonType.ObjectiveMission, Text(Dialog_Lack_Item_ToObjectiveMission_Hint),
                Text(Dialog_Lack_Item_ToObjectiveMission_Button));
        return maker switch
        {
            null => FindGoods(param, itemId) ?? TellOfHouseToCome(itemId),
            // Whoever stands in a house and wants to begin is told of the other island, but not taken there.
            { State: HouseState.OnOtherIsland } when isMaterial => FindGoods(param, itemId) ?? TellOfOtherIsland(param, maker.Facility),
            _ => new(ButtonType.Facility, TellOfMaker(param, maker), FacilityId: maker.Facility.FacilityId),
        };
    }

    static string TellOfMaker(Param param, Maker maker) => (param.Type, maker.State) switch
    {
        // Nothing is made at a building site.
        _ when maker.Planned is { } house => Text(ItemHint_Text_FacilityBuild, house.Name),
        (_, HouseState.Ruin) => Text(ItemHint_Text_Facility, maker.Facility.Name),
        (UIItemLackDialog.Type.NotEnoghMaterial, HouseState.Here) => Text(AssignAlertDialog_Material_Hint, param.Item?.Name),
        (UIItemLackDialog.Type.NotEnoghMaterial, _)
            or (UIItemLackDialog.Type.Normal, HouseState.Site) => Text(ItemHint_Text_FacilityBuild, maker.Facility.Name),
        (UIItemLackDialog.Type.Normal, _) => Text(ItemHint_Text_Facility, maker.Facility.Name),
        _ => Text(Dialog_Lack_Item_ToTarget_Hint, maker.Facility.Name),
    };

    /// <summary>What is brought or sold. For a house, which waits for it, the shop is the shorter way.</summary>
    static ItemHint? FindGoods(Param param, int itemId)
    {
        var isOnSale = IsOnSale(ShopItemCategory.Material, itemId);
        if (FindOrigin(itemId) is { } origin && !(param.IsFromFacility && isOnSale))
            return new(
                ButtonType.Shipping, Text(Dialog_Lack_Item_ToShipping_Hint, origin.Name), Text(Dialog_Lack_Item_ToShipping_Button));
        if (isOnSale)
            return new(ButtonType.Shop, Text(Dialog_Lack_Item_ToShop_Hint));
        return !IsFoundAfar(itemId) ? null
            : new(
                ButtonType.Expedition,
                Text(Dialog_Lack_Item_ToExpedition_Hint, FixedAreaFacility.GetNearestByType(FixedAreaFacilityType.Expedition)?.Description),
                Text(Dialog_Lack_Item_ToExpedition_Button));
    }

    static ItemHint TellOfOtherIsland(Param param, IFacility maker)
    {
        var island = Data.Area.Get(Data.UserFacility.GetByFacilityId(maker.FacilityId)?.AreaId ?? 0);
        return new(
            ButtonType.None,
            Text(AssignAlertDialog_Material_Hint, param.Item?.Name) + "\n" + Text(ItemHint_Text_FacilityOfArea, island?.Name, maker.Name));
    }

    /// <summary>Nobody has it yet. The shop is a way only to a house that it sells; others come with a level.</summary>
    static ItemHint TellOfHouseToCome(int itemId)
    {
        if (FindMakerToCome(itemId) is not { } house)
            return new(ButtonType.None);
        var level = house.Recipes is [] ? 0 : house.Recipes.Min(static recipe => recipe.OpenUserLevel);
        return new(IsOnSale(ShopItemCategory.Facility, house.FacilityId) ? ButtonType.Shop : ButtonType.None,
            Text(ItemHint_Text_FacilityBuild, house.Name)
                + (level > PlayerArea.Level ? "\n" + Text(Shelf_NextHouse, level, house.Name) : ""), FacilityId: house.FacilityId);
    }
}
