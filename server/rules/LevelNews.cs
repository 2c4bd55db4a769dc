namespace Server;

/// <summary>What a new level opens out there, on the island on which the player has risen.</summary>
static class LevelNews
{
    /// <summary>Each level brings some more coins; a page for every one of them would be too much.</summary>
    const int LevelsForCoins = 5;

    public static void Tell(Player player, UserLevelUpPopup news)
    {
        var (tables, level) = (player.Tables, news.Level);
        if (IsMended(FixedAreaFacilityType.Expedition))
            news.OpenExpeditionIds = [.. tables.Destinations.Where(row => row.Level == level).Select(static row => row.ExpeditionId)];

        if (new Port(player).TradesOpenedAt(news.AreaId, level) is { Length: > 0 } trades)
            news.OpenShippingRewardIds = trades;
        if (level % LevelsForCoins == 0 && player.Features.Find((int)GameFeature.Puzzle) is not null)
            news.PuzzleCoinBonusMessage = $"パズルが おわると もらえる おまけが、{PuzzleGames.CoinsAt(level)}コインに ふえました！";

        // One page tells the rest, so the rarest comes first.
        FixedAreaFacility[] broken = [.. tables.Places.Where(place => place.AreaId == news.AreaId
            && place.UnlockConditionType == Mewkin2.Net.ConditionType.UserLevel && place.UnlockConditionParameter == level)];
        if (broken.Length > 0)
        {
            news.RepairableFixedAreaFacilityIds = Array.ConvertAll(broken, static place => place.FixedAreaFacilityId);
            news.RepairableMessage = "こわれた 場所が なおせるように なりました！";
        }
        else if (IsMended(FixedAreaFacilityType.Fishing)
            && tables.Fixed.FishingLevel!.Where(row => row.RequiredUserLevel == level)
                .Select(static row => row.FishingLevelId).ToArray() is { Length: > 0 } longer)
            (news.OpenFishingLevelIds, news.OpenFishingLevelMessage) = (longer, "つりさんばしを ながく できます！");
        else if (Customers.PlacesAt(level) - Customers.PlacesAt(level - 1) is > 0 and var more
            && Array.Exists(tables.Master.Store ?? [], store => store.AreaId == news.AreaId))
            (news.AddMaxOrderCount, news.AddMaxOrderCountMessage) = (more, "いちどに くる お客さんが ふえました！");

        bool IsMended(FixedAreaFacilityType type) => Array.Exists(tables.Places, place => place.AreaId == news.AreaId && place.Type == type
            && player.Repairs.Find(place.FixedAreaFacilityId) is { Status: FixedAreaFacilityStatus.Repaired });
    }
}
