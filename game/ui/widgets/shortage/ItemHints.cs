using Mewkin2.Net;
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

    static ItemHint FindItem(Param param)
    {
        var item = Data.Item.Get(param.ItemId);
        var materials = param.Type == UIItemLackDialog.Type.NotEnoghMaterial ? MaterialCheck.GetAll(param.ItemId) : null;
        var makers = materials is null ? item?.GetCreateFacilityIds() ?? [] : materials.SelectMany(static material => material?.GetCreateFacilityIds() ?? []).Distinct().ToArray();
        // Nobody is sent far for what their own barn or field gives, or a house that only wants a place.
        var isOwn = Array.Exists(makers, static id => IsOwn(id) || IsInStorage(id));
        if (IsPuzzleReward(param, materials) && !isOwn)
            return new(param.Type == UIItemLackDialog.Type.Normal ? ButtonType.Puzzle : ButtonType.None, Text(Dialog_Item_NoEnough_FromPuzzle));
        if (item is { ItemType: (int)ItemType.Fish } && Data.LureReward.Find(reward => reward.Reward.Id == item.ItemId) is not null)
            return new(ButtonType.Fishing, Text(Dialog_Lack_Item_ToFishing_Hint), Text(Dialog_Lack_Item_ToFishing_Button));
        if (Data.UserMission.IsObjectiveMissionReward(param.ItemId) && !isOwn)
            return new(ButtonType.ObjectiveMission, Text(Dialog_Lack_Item_ToObjectiveMission_Hint), Text(Dialog_Lack_Item_ToObjectiveMission_Button));
        return makers.Length > 0 ? FindFacility(param, item, makers) : FindJourney(param, item);
    }

    static bool IsPuzzleReward(Param param, Item?[]? materials)
        => materials?.Any(static material => material is not null && MaterialCheck.GetPuzzlePass(ItemCategory.Item, material.ItemId) is not null) == true
        || MaterialCheck.GetPuzzlePass(param.ItemCategory, param.ItemId) is not null;

    static ItemHint FindFacility(Param param, Item? item, int[] makers)
    {
        if (ChooseMaker(makers) is not { } maker)
            return new(ButtonType.None);
        var id = maker.FacilityId;
        ItemHint ToFacility(string text) => new(ButtonType.Facility, string.Format(text, maker.Name), FacilityId: id);
        if (Data.FixedAreaFacility.Find(place => Array.Exists(place.AfterObjects ?? [], after => after.Type == FixedAreaFacilityAfterObjectType.Facility && after.AfterObjectId == id)) is not null)
            return ToFacility(Text(ItemHint_Text_Facility));
        return param.Type switch
        {
            UIItemLackDialog.Type.Normal when Data.UserFacility.GetByFacilityId(id) is not null => ToFacility(Text(ItemHint_Text_Facility)),
            UIItemLackDialog.Type.Normal when Data.UserFacility.GetBuildingFacilityById(id).Count > 0 => ToFacility(Text(ItemHint_Text_FacilityBuild)),
            UIItemLackDialog.Type.Normal when Data.UserFacilityPossession.ContainsKey(id) => ToFacility(Text(ItemHint_Text_Facility)),
            UIItemLackDialog.Type.Normal => ToFacility(Text(ItemHint_Text_FacilityBuild) + TellOfLevel(maker)) with { Type = ButtonType.Shop },
            UIItemLackDialog.Type.CropMaterial => new(ButtonType.None, Text(AssignAlertDialog_FarmMaterial_Hint, item?.Name), FacilityId: id),
            UIItemLackDialog.Type.NotEnoghMaterial when FindMakerHere(param.ItemId) is { } house => new(ButtonType.Facility, Text(AssignAlertDialog_Material_Hint, item?.Name), FacilityId: house.FacilityId),
            UIItemLackDialog.Type.NotEnoghMaterial when FindMakerInStorage(param.ItemId) is { } house => new(ButtonType.Facility, Text(ItemHint_Text_FacilityBuild, house.Name), FacilityId: house.FacilityId),
            UIItemLackDialog.Type.NotEnoghMaterial => new(ButtonType.None, Text(AssignAlertDialog_Material_Hint, item?.Name) + TellOfOtherIsland(param.ItemId), FacilityId: id),
            UIItemLackDialog.Type.MoveArea or UIItemLackDialog.Type.FixedFacility => ToFacility(Text(Dialog_Lack_Item_ToTarget_Hint)),
            _ => new(ButtonType.None, FacilityId: id),
        };
    }

    /// <returns>A line more when the house only comes with a later level, whatever the shop has.</returns>
    static string TellOfLevel(IFacility house)
        => house.Recipes is not [] && house.Recipes.Min(static recipe => recipe.OpenUserLevel) is var level && level > PlayerArea.Level ? "\n" + Text(Shelf_NextHouse, level, house.Name) : "";

    /// <summary>The kinds of houses that make the first thing that is missing for the product.</summary>
    static int[] GetMakersOfMissing(int itemId)
        => MaterialCheck.GetMissing(itemId).FirstOrDefault() is { } material ? Data.Item.Get(material.ItemId)?.GetCreateFacilityIds() ?? [] : [];

    /// <summary>One that stands on this island.</summary>
    static UserFacility? FindMakerHere(int itemId)
        => GetMakersOfMissing(itemId).SelectMany(Data.UserFacility.GetAllByFacilityId).FirstOrDefault(static house => !PlayerArea.IsOther(house.AreaId)) as UserFacility;

    static IFacility? FindMakerInStorage(int itemId) => GetMakersOfMissing(itemId).Where(IsInStorage).Select(GetFacility).FirstOrDefault();

    /// <returns>A line more when what is missing can only be made where the player has come from.</returns>
    static string TellOfOtherIsland(int itemId)
    {
        foreach (var material in MaterialCheck.GetMissing(itemId))
            if (Data.Item.Get(material.ItemId)?.GetCreateFacilityIds().SelectMany(Data.UserFacility.GetAllByFacilityId).ToArray() is [var maker, ..] makers
                && Array.TrueForAll(makers, static house => PlayerArea.IsOther(house.AreaId)) && GetFacility(maker.FacilityId) is { } facility)
                return "\n" + Text(ItemHint_Text_FacilityOfArea, Data.Area.Get(maker.AreaId)?.Name, facility.Name);
        return "";
    }

    /// <summary>The first one that the player has, or else the last of all.</summary>
    static IFacility? ChooseMaker(int[] makers)
    {
        Array.Sort(makers);
        return makers.Where(IsOwn).Concat(makers.Where(IsInStorage)).Select(GetFacility).FirstOrDefault(static facility => facility is not null)
            ?? GetFacility(makers[^1]);
    }

    static bool IsOwn(int facilityId) => Data.UserFacility.GetByFacilityId(facilityId) is not null;

    /// <summary>It can be put up on this island.</summary>
    static bool IsInStorage(int facilityId) => Data.UserFacilityPossession.Get(facilityId) is { Facility.IsOtherAreaFacility: false } own && own.BuildCount < own.PossessionCount;

    static IFacility? GetFacility(int id) => Data.Facility.Get((TypeOfIFacility.Facility, id));

    static ItemHint FindJourney(Param param, Item? item)
    {
        if (param.IsFromFacility)
            return new(ButtonType.None, Text(AssignAlertDialog_Material_Hint, item?.Name));
        if (Data.ShippingReward.Find(reward => reward.Reward.Type == ItemCategory.Item && reward.Reward.Id == param.ItemId) is not null)
            return new(ButtonType.Shipping, Text(Dialog_Lack_Item_ToShipping_Hint), Text(Dialog_Lack_Item_ToShipping_Button));
        if (Data.ExpeditionReward.Find(reward => reward.RewardType == ItemCategory.Item && reward.RewardId == param.ItemId) is not null)
            return new(ButtonType.Expedition, Text(Dialog_Lack_Item_ToExpedition_Hint, FixedAreaFacility.GetNearestByType(FixedAreaFacilityType.Expedition)?.Description), Text(Dialog_Lack_Item_ToExpedition_Button));
        return new(ButtonType.None);
    }
}
