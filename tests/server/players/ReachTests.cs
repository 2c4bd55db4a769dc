using System.Reflection;
using Mewkin2.Puzzle;

namespace Server.Tests;

/// <summary>No row of the tables is there for nothing: whatever has a name can be had, made or fulfilled by somebody who plays.</summary>
public sealed class ReachTests
{
    static readonly GameTables tables = new();
    static readonly int lastLevel = tables.Levels.Max(static level => level.Level);

    readonly HashSet<(ItemCategory Type, int Id)> had = [];

    /// <summary>Everything that a table gives away, sells or hides somewhere; then, again and again, what can be made of it.</summary>
    public ReachTests()
    {
        foreach (var table in TablesOf(tables).Concat(TablesOf(tables.Fixed)).Concat(TablesOf(tables.Master)))
            if (table.GetType().GetElementType() != typeof(Research) && table is not (RecipeRow[] or FacilityPlan[]))
                foreach (var row in table)
                    Find(row);
        foreach (var good in tables.Goods)
            had.Add((good.Type, good.ContentId));
        foreach (var mended in tables.Places.SelectMany(static place => place.AfterObjects)
            .Where(static after => after.Type == FixedAreaFacilityAfterObjectType.Facility))
            had.Add((ItemCategory.Facility, mended.AfterObjectId));
        while (tables.Recipes.Where(CanBeMade).Count(recipe => had.Add((recipe.CreateItemCategory, recipe.CreateItemId)))
            + tables.Plans.Where(plan => Has(ItemCategory.Facility, plan.FacilityId))
                .Count(plan => had.Add((ItemCategory.Facility, plan.CreateFacilityId))) > 0) { }
        foreach (var mewkin in tables.Master.Chara!.Where(mewkin => Has(ItemCategory.Chara, mewkin.CharaId)))
            had.Add((ItemCategory.CharaSkin, mewkin.UseSkinId));
    }

    static IEnumerable<Array> TablesOf(object all) => all
        .GetType()
        .GetProperties().Where(static property => property.GetIndexParameters().Length == 0)
        .Select(property => property.GetValue(all))
        .Concat(all.GetType().GetFields().Select(field => field.GetValue(all))).OfType<Array>();

    /// <summary>A row names a thing by its kind and its number: RewardType and RewardId. What it asks for is named in other ways.</summary>
    void Find(object row)
    {
        var fields = row.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public);
        foreach (var field in fields)
        {
            if (field.Name.Contains("Cost") || field.Name.StartsWith("Require"))
                continue;
            if (field.FieldType == typeof(ItemCategory)
                && Array.Find(fields, other => other.Name == field.Name.Replace("Type", "Id")) is { } number && number != field)
                had.Add(((ItemCategory)field.GetValue(row)!, (int)number.GetValue(row)!));
            else if (field.GetValue(row) is Array parts && !parts.GetType().GetElementType()!.IsValueType)
                foreach (var part in parts)
                    Find(part);
            else if (field.GetValue(row) is Reward reward)
                Find(reward);
        }
    }

    bool Has(ItemCategory type, int id) => had.Contains((type, id));
    bool HasAll(IEnumerable<ItemAmount>? items) => (items ?? []).All(item => Has(ItemCategory.Item, item.ItemId));

    bool CanBeMade(RecipeRow recipe) => recipe.OpenUserLevel <= lastLevel && Has(ItemCategory.Facility, recipe.FacilityId)
        && recipe.RecipeMaterial.All(material => material.ItemId == recipe.CreateItemId || Has(ItemCategory.Item, material.ItemId));

    bool CanBeFulfilled(Mission mission) => mission.OpenLevel <= lastLevel
        && (mission.After == 0 || tables.Missions.Any(other => other.MissionId == mission.After)) && mission.Goal switch
        {
            MissionGoal.Level => mission.Count <= lastLevel,
            MissionGoal.Make => tables.Recipes.Any(recipe => recipe.CreateItemId == mission.Target && CanBeMade(recipe)),
            MissionGoal.Deliver => Has(ItemCategory.Item, mission.Target),
            MissionGoal.Build or MissionGoal.LevelUp or MissionGoal.Work => mission.Target == 0
                || Has(ItemCategory.Facility, mission.Target)
                || tables.Fixed.Fishing!.Any(bridge => bridge.FishingId == mission.Target),
            _ => true,
        };

    [Fact]
    public void Whatever_has_a_name_can_be_had()
    {
        Assert.Equal([], tables.Fixed.Items!.Where(item => !Has(ItemCategory.Item, item.ItemId)).Select(static item => item.Name));
        Assert.Equal(
            [],
            tables.Fixed.Deco!.Where(deco => !deco.Internal && !Has(ItemCategory.Deco, deco.DecoId)).Select(static deco => deco.Name));
        Assert.Equal(
            [],
            tables.Fixed.Facilities!.Where(house => !Has(ItemCategory.Facility, house.FacilityId)).Select(static house => house.Name));
        Assert.Equal(
            [],
            tables.Fixed.CharaModel!.Where(clothes => clothes.CharaModelId is not (CharaModel.DefaultHeadId or CharaModel.DefaultBodyId)
                && !Has(ItemCategory.CharaModel, clothes.CharaModelId)).Select(static clothes => clothes.Name));
        // Whoever is of no island lives on none.
        Assert.Equal([], tables.Master.Chara!.Where(mewkin => mewkin.AreaId != 0 && !Has(ItemCategory.Chara, mewkin.CharaId))
            .Select(static mewkin => mewkin.Name));
        Assert.Equal([], tables.Coats.Where(coat => coat.Changeable && !Has(ItemCategory.CharaSkin, coat.CharaSkinId))
            .Select(static coat => coat.CharaSkinId));
        Assert.Equal(
            [],
            tables.Fixed.PuzzlePass!.Where(ticket => !Has(ItemCategory.PuzzlePass, ticket.PuzzlePassId)
                && !Array.Exists(tables.Fixed.PuzzlePass!, lesser => lesser.UpgradePuzzlePassId == ticket.PuzzlePassId))
                .Select(static ticket => ticket.Name));
        // The others belong to games that are no longer played.
        Assert.Equal([], tables.Fixed.PuzzleSkill!.Where(helper => PuzzleRules.Helpers.Contains((SkillType)helper.PuzzleSkillId)
            && !Has(ItemCategory.PuzzleSkill, helper.PuzzleSkillId)).Select(static helper => helper.Name));
    }

    /// <summary>Who has moved in as a present isn't sold as well.</summary>
    [Fact]
    public void Nobody_moves_in_twice()
    {
        var ways = tables.Gifts.Concat(tables.Levels.SelectMany(static level => level.Rewards))
            .Concat(tables.Missions.SelectMany(static mission => mission.Rewards))
            .Where(static reward => reward.Type == ItemCategory.Chara).Select(static reward => reward.Id)
            .Concat(tables.Goods.Where(static good => good.Type == ItemCategory.Chara).Select(static good => good.ContentId));
        Assert.Equal(
            [],
            ways.GroupBy(static id => id).Where(static ways => ways.Count() > 1).Select(static ways => tables.Mewkin(ways.Key).Name));
    }

    [Fact]
    public void Whatever_can_be_ordered_traded_or_wished_for_is_possible()
    {
        Assert.Equal([], tables.Recipes.Where(recipe => !CanBeMade(recipe)).Select(static recipe => recipe.RecipeId));
        Assert.Equal([], tables.Missions.Where(mission => !CanBeFulfilled(mission)).Select(static mission => mission.Name));
        Assert.Equal([], tables.Fixed.ShippingReward!.Where(trade => trade.RequiredUserLevel > lastLevel || !HasAll(trade.RequiredItems))
            .Select(static trade => trade.ShippingRewardId));
        Assert.Equal([], tables.Fixed.FacilityLevel!.Where(level => level.NeedUserLevel > lastLevel || !HasAll(level.NeedItems))
            .Select(static level => level.FacilityLevelId));
        Assert.Equal([], tables.Fixed.ShippingLevel!.Where(level => level.RequiredUserLevel > lastLevel || !HasAll(level.RequiredItems))
            .Select(static level => level.ShippingLevelId));
        Assert.Equal([], tables.Fixed.FishingLevel!.Where(level => level.RequiredUserLevel > lastLevel || !HasAll(level.RequiredItems))
            .Select(static level => level.FishingLevelId));
        Assert.Equal([], tables.Plans.Where(plan => !HasAll(plan.RequiredItemForBuild)).Select(static plan => plan.FacilityPlanId));
        Assert.Equal([], tables.Places.Where(place => !HasAll(place.RepairItemAmount)).Select(static place => place.FixedAreaFacilityId));
    }
}
