namespace Server.Tests;

/// <summary>What a player remembers of each day: how far the island is, and what was there for the first time.</summary>
public sealed class Journal(GameTables tables, Notebook notes)
{
    /// <param name="Levels">Of each island that the player has reached; so are the coins.</param>
    /// <param name="Spent">What money went to, most of it first.</param>
    /// <param name="Told">What the server said without being asked.</param>
    public sealed record Day(
        int Number, int[] Levels, int[] Coins, int Rubies, int Wishes, TimeSpan LongestRest, string[] New, string[] Spent,
        string[] Told);

    readonly HashSet<string> known = [];
    readonly List<string> seenToday = [];
    int rest, longestRest, wishesToday;

    public List<Day> Days { get; } = [];
    public TimeSpan Played { get; set; }

    /// <summary>After how much play each level of the first island came.</summary>
    public SortedDictionary<int, TimeSpan> Levels { get; } = [];

    public string Where => $"day {Days.Count + 1}, after {Played:hh\\:mm\\:ss} of play";

    /// <summary>Where coins and experience come from.</summary>
    readonly Dictionary<string, (int Coins, int Experience, int Times)> sources = [];

    public void Earn(string way, int coins, int experience)
    {
        var (earned, learnt, times) = sources.GetValueOrDefault(way);
        sources[way] = (earned + coins, learnt + experience, times + 1);
    }

    /// <summary>How often the player has done something.</summary>
    public int TimesOf(string call) => sources.GetValueOrDefault("/api/" + call).Times;

    /// <summary>Counts anew from now on.</summary>
    public void Forget() => sources.Clear();

    readonly Dictionary<string, (int Coins, int Rubies)> spentToday = [];

    public void Spend(string purpose, int coins, int rubies)
    {
        var before = spentToday.GetValueOrDefault(purpose);
        spentToday[purpose] = (before.Coins + coins, before.Rubies + rubies);
    }

    public void Reach(int areaId, int level)
    {
        if (areaId == notes.Areas.First().AreaId)
            Levels.TryAdd(level, Played);
    }

    readonly List<string> toldToday = [];
    string banners = "";
    int letters;

    public void Note(AppResponse answer)
    {
        foreach (var news in answer.UserLevelUpPopUpList ?? [])
            toldToday.Add(
                $"level {news.Level}{Count(news.OpenExpeditionIds, "places to go")}{Count(news.OpenShippingRewardIds, "trades")}{Count(news.RepairableFixedAreaFacilityIds, "places to mend")}{(news.PuzzleCoinBonusMessage is null ? "" : " + coins")}");
        toldToday.AddRange((answer.LoginBonusPopUps ?? []).Select(static stamp => $"{stamp.LoginBonus.Name} {stamp.Day}"));
        toldToday.AddRange((answer.GeneralPurposePopups ?? []).Select(static popup => $"{popup.Type}"));
        if (answer.UserStorage?.UserBanner is { } shown
            && string.Join(' ', shown.Select(static banner => banner.AssetName)) is var names && names != banners)
            toldToday.Add($"banners: {banners = names}");
        if (answer.UserStorage?.UserMessageSummary is { UnreadCount: var unread } && unread > letters)
            toldToday.Add($"letter {letters = unread}");

        static string Count(int[]? news, string what) => news is { Length: > 0 } ? $" + {news.Length} {what}" : "";
    }

    readonly HashSet<string> heard = [];
    int listened, olds;

    /// <summary>The day on which somebody first told what the player knew already; 0 for never.</summary>
    public int FirstRepeat { get; private set; }

    /// <summary>Of a talk or a story.</summary>
    public void Hear(string talk)
    {
        listened++;
        if (heard.Add(talk))
            return;
        olds++;
        if (FirstRepeat == 0)
            FirstRepeat = Days.Count + 1;
    }

    public void Fulfil(int wishes) => wishesToday += wishes;

    /// <summary>There was nothing to do for so many seconds.</summary>
    public void Rest(int seconds) => longestRest = Math.Max(longestRest, rest += seconds);

    public void Act() => rest = 0;

    /// <summary>A visit ends.</summary>
    public void Close()
    {
        See(notes.Houses.Select(house => tables.Facility(house.FacilityId).Name));
        See(notes.Mewkins.Select(mewkin => mewkin.Name));
        See(notes.Items.Select(item => tables.Item(item.ItemId).Name));
        See(notes.Costumes.Select(costume => tables.Costume(costume.CharaModelId).Name));
        See(notes.Animals.Select(animal => tables.Animal(animal.FacilityAnimalId).Name));
        See(notes.Passes.Select(pass => tables.SubscriptionPass(pass.SubscriptionPassId).Name));
        See(notes.Decos.Select(deco => tables.Deco(deco.DecoId).Name));
        // What is wished for day by day soon repeats itself.
        See(notes.Missions.Where(static mission => !mission.IsDaily).Select(static mission => mission.Name));
    }

    void See(IEnumerable<string> names) => seenToday.AddRange(names.Where(known.Add));

    public void EndDay()
    {
        Days.Add(new Day(
            Days.Count + 1, [.. notes.Areas.Select(static area => area.Level)],
            [.. notes.Areas.Select(static area => area.Coin)], notes.Gold.FreeGold, wishesToday,
            TimeSpan.FromSeconds(longestRest), [.. seenToday],
            [.. spentToday.OrderByDescending(static spent => spent.Value.Coins)
                .Select(static spent => $"{spent.Key} {Tell(spent.Value.Coins, spent.Value.Rubies)}")], [.. toldToday]));
        toldToday.Clear();
        seenToday.Clear();
        spentToday.Clear();
        (rest, longestRest, wishesToday) = (0, 0, 0);
    }

    static string Tell(int coins, int rubies)
        => rubies == 0 ? $"{coins}" : coins == 0 ? $"{rubies} rubies" : $"{coins} and {rubies} rubies";

    /// <summary>When each level came, a line for each day, what its money went to, and what brought most.</summary>
    public override string ToString() => string.Join('\n',
    [
        $"heard {listened} talks and stories, {olds} of them not for the first time, {(FirstRepeat == 0 ? "never" : $"first on day {FirstRepeat}")}",
        string.Join(", ", Levels.Select(static level => $"level {level.Key} after {level.Value:d\\.hh\\:mm\\:ss}")),
        .. Days.Select(static day => $"{day.Number,3}  level {string.Join('/', day.Levels),-4}  {string.Join('/', day.Coins),6} coins  {day.Rubies,4} rubies  {day.Wishes,3} wishes  {day.LongestRest:m\\:ss} idle  {day.New.Length,3} new: {string.Join(' ', day.New.Take(6))}"),
        "",
        .. Days.Select(static day => $"{day.Number,3}  told of {string.Join(", ", day.Told)}"),
        "",
        .. Days.Select(static day => $"{day.Number,3}  spent on {string.Join(", ", day.Spent)}"),
        "",
        .. sources.Where(static source => source.Value.Coins != 0 || source.Value.Experience != 0)
            .OrderByDescending(static source => source.Value.Experience)
            .Select(static source => $"{source.Value.Times,5} times {source.Key["/api/".Length..],-34} {source.Value.Coins,7} coins  {source.Value.Experience,6} experience"),
    ]);
}
