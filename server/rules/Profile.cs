namespace Server;

/// <summary>What the profile tells of a player's life on the island.</summary>
public static class Profile
{
    /// <summary>Portraits are everybody's; the picture of a thing comes with the first one that the player holds.</summary>
    public static int[] IconsOf(Player player) => [.. player.Tables.Fixed.ProfileIcon!
        .Where(icon => icon.Category != ProfileIconCategory.Item || icon.ProfileIconId == player.User.ProfileIconId
            || player.Items.Find(icon.AssetName) is not null)
        .Select(static icon => icon.ProfileIconId)];

    public static UserRecord[] Of(Player player)
    {
        var diary = player.Diary;
        int days = 1 + player.Clock.Today.DayNumber - GameClock.DayOf(diary.RegisteredAt).DayNumber;
        (string Name, int Value, string Unit)[] lines =
        [
            ("島で すごした日", days, "日"),
            ("いっしょに くらす みゅーきん", player.Mewkins.Count, CountOfAnimals(player.Mewkins.Count)),
            ("つくったもの", diary.Made, "こ"),
            ("たてもの", player.Facilities.Count, "けん"),
            ("おいた かざり", player.Decos.Sum(deco => deco.UseAmount), "こ"),
            (
                "かなえた おねがい",
                Math.Max(diary.Granted, player.Missions.Count(static mission => mission.Status == UserMissionStatus.Received)),
                ""),
            ("ぬいた 草", diary.Weeded, "かぶ"),
            ("つついたもの", diary.Tapped, "こ"),
        ];
        return [.. lines.Select(
            (line, index) => new UserRecord { RecordId = index + 1, Name = line.Name, Value = $"{line.Value:N0}", Unit = line.Unit })];
    }

    /// <summary>How the counting word sounds after the number's last digit.</summary>
    static string CountOfAnimals(int count) => (count % 10) switch
    {
        0 or 1 or 6 or 8 => "ぴき",
        3 => "びき",
        _ => "ひき",
    };
}
