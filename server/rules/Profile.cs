namespace Server;

/// <summary>What the profile tells of a player's life on the island.</summary>
static class Profile
{
    public static UserRecord[] Of(Player player)
    {
        var diary = player.Diary;
        int days = 1 + (int)(player.Clock.Now - diary.RegisteredAt.ToUniversalTime()).TotalDays;
        (string Name, int Value, string Unit)[] lines =
        [
            ("しまで すごした日", days, "日"),
            ("いっしょに くらす みゅーきん", player.Mewkins.Count, "ひき"),
            ("つくったもの", diary.Made, "こ"),
            ("たてた施設", player.Facilities.Count, "けん"),
            ("かざった模様がえ", player.Decos.Sum(deco => deco.UseAmount), "こ"),
            ("かなえた おねがい", player.Missions.Count(mission => mission.Status == UserMissionStatus.Received), "こ"),
            ("ぬいた ざっそう", diary.Weeded, "かぶ"),
            ("つついたもの", diary.Tapped, "かい"),
        ];
        return [.. lines.Select((line, index) => new UserRecord { RecordId = index + 1, Name = line.Name, Value = $"{line.Value:N0}", Unit = line.Unit })];
    }
}
