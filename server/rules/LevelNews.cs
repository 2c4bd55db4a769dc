namespace Server;

/// <summary>What a new level opens out there: places that can be mended, and farther ways for those who go on trips.</summary>
static class LevelNews
{
    public static void Tell(Player player, UserLevelUpPopup news)
    {
        var (tables, level) = (player.Tables, news.Level);
        FixedAreaFacility[] broken = [.. tables.Places.Where(place => place.AreaId == news.AreaId && place.UnlockConditionType == Mewkin2.Net.ConditionType.UserLevel && place.UnlockConditionParameter == level)];
        if (broken.Length > 0)
            (news.RepairableFixedAreaFacilityIds, news.RepairableMessage) = (Array.ConvertAll(broken, static place => place.FixedAreaFacilityId), "こわれた ばしょが なおせるように なりました！");
        if (player.Repairs.Any(place => place.Status == FixedAreaFacilityStatus.Repaired && tables.Places.Any(row => row.FixedAreaFacilityId == place.FixedAreaFacilityId && row.Type == FixedAreaFacilityType.Expedition)))
            news.OpenExpeditionIds = [.. tables.Destinations.Where(row => row.Level == level).Select(static row => row.ExpeditionId)];
        if (player.Bridges.Any() && tables.Fixed.FishingLevel!.Where(row => row.RequiredUserLevel == level).Select(static row => row.FishingLevelId).ToArray() is { Length: > 0 } longer)
            (news.OpenFishingLevelIds, news.OpenFishingLevelMessage) = (longer, "つりばしを ながく できます！");
    }
}
