namespace Server;

/// <summary>Presents wait here until the player takes them, or for two weeks.</summary>
public sealed class PresentBox(Player player)
{
    const int PageSize = 20, LongestHistory = 60, LargestParcel = 100;
    const string LeftOver = "もちきれなかった ぶんです。";

    static readonly TimeSpan Patience = TimeSpan.FromDays(14), Soon = TimeSpan.FromDays(1);

    static readonly (string Words, Reward[] Gifts)[] Letters =
    [
        ("村長の モナカより。\nよう きてくれたのう。", [new() { Type = ItemCategory.Coin, Amount = 100 }, new() { Type = ItemCategory.StarRuby, Amount = 5 }]),
        ("大工の トンカチより。\nつかうニャ。", [new() { Type = ItemCategory.Item, Id = 10100026, Amount = 3 }]),
        ("となりの島より。\nうちの びんです。", [new() { Type = ItemCategory.Item, Id = 10100029, Amount = 2 }]),
        ("だれかより。\nポストの まえに おちてました。", [new() { Type = ItemCategory.Coin, Amount = 60 }]),
        ("店番の ドラヤキより。\nおまけニャ。", [new() { Type = ItemCategory.Item, Id = 10100028, Amount = 2 }]),
        ("村長の モナカより。\nめがねが でてきた おいわいじゃ。", [new() { Type = ItemCategory.Coin, Amount = 100 }]),
        ("かかしより。\nいつも 手を ふってくれるので。", [new() { Type = ItemCategory.Item, Id = 10100026, Amount = 3 }]),
        ("カモメより。\nとちゅうで ひろいました。", [new() { Type = ItemCategory.Item, Id = 10100029, Amount = 2 }]),
        ("きのうの だれかより。\nきょうの だれかへ。", [new() { Type = ItemCategory.Coin, Amount = 60 }]),
        ("大工の トンカチより。\nあまったニャ。あまらせたニャ。", [new() { Type = ItemCategory.Item, Id = 10100028, Amount = 2 }]),
        (
            "村長の モナカより。\nこの てがみは 2つうめじゃ。\n1つうめは たべられた。",
            [new() { Type = ItemCategory.Coin, Amount = 100 }, new() { Type = ItemCategory.StarRuby, Amount = 5 }]),
        ("パンこうぼうより。\nこげていない ほうです。", [new() { Type = ItemCategory.Item, Id = 10100026, Amount = 3 }]),
        ("海より。\nかえします。", [new() { Type = ItemCategory.Item, Id = 10100029, Amount = 2 }]),
        ("なまえを かきわすれた子より。\nにくきゅうで わかるニャ。", [new() { Type = ItemCategory.Coin, Amount = 60 }]),
        ("店番の ドラヤキより。\nおつりが あまったニャ。\nおくるニャ。", [new() { Type = ItemCategory.Item, Id = 10100028, Amount = 2 }]),
        ("村長の モナカより。\nげんきかの。わしは げんきじゃ。\nいじょうじゃ。", [new() { Type = ItemCategory.Coin, Amount = 100 }]),
        ("大工の トンカチより。\nくぎは ともだちニャ。\nともだちを おくるニャ。", [new() { Type = ItemCategory.Item, Id = 10100026, Amount = 3 }]),
        ("となりの島より。\nびんを かえしてください。\n…の まえの ぶんです。", [new() { Type = ItemCategory.Item, Id = 10100029, Amount = 2 }]),
        ("ベンチの 下より。\nおとしたのは あなたですか。", [new() { Type = ItemCategory.Coin, Amount = 60 }]),
        ("みんなより。\nかいぎで きまりました。\n「すき」に 10ぴょうです。", [new() { Type = ItemCategory.Item, Id = 10100028, Amount = 2 }]),
    ];

    DateTime Now => player.Clock.Now;

    bool IsWaiting(UserPresent present) => present.ReceivedAt is null && !(present.ExpireAt < Now);

    bool HasRoomFor(UserPresent present)
        => new Belongings(player).HasRoomFor(present.Reward.Type, present.Reward.Id, present.Reward.Amount);

    /// <summary>Somebody thinks of the player: with the first visit, and then with each new day.</summary>
    /// <param name="day">So many days the player has been here.</param>
    /// <param name="lastVisit">When the last of them began.</param>
    public void Bring(int day, DateTime lastVisit = default)
    {
        // What ran out while nobody was there to be warned has another last day.
        foreach (var missed in player.Presents.Where(present => present.ReceivedAt is null && present.ExpireAt < Now
            && present.ExpireAt - Soon > lastVisit && HasRoomFor(present)))
            missed.ExpireAt = player.Diary.StampedAt + Soon;
        foreach (var old in player.Presents.Where(present => !IsWaiting(present)).SkipLast(LongestHistory).ToArray())
            player.Presents.Remove(old);
        var (words, gifts) = Letters[day % Letters.Length];
        Send(gifts, words);
    }

    public void Send(Reward[] gifts, string words)
    {
        foreach (var gift in gifts)
            player.Presents.Add(new UserPresent
            {
                UserPresentId = Belongings.NewId(), Reward = gift, Description = words, ExpireAt = Now + Patience,
            });
    }

    /// <summary>Those that came within this time wait longer.</summary>
    public void KeepOpen(DateTime from, DateTime to, TimeSpan longer)
    {
        foreach (var present in player.Presents)
            if (present.ReceivedAt is null && present.ExpireAt - Patience >= from && present.ExpireAt - Patience <= to)
                present.ExpireAt += longer;
    }

    /// <summary>Nobody could take them so far.</summary>
    public void KeepOpen(UserPresent[] presents)
    {
        foreach (var present in presents)
            if (present.ReceivedAt is null)
                present.ExpireAt = Now + Patience;
    }

    /// <summary>Many small rests of one thing make one parcel.</summary>
    public void KeepLeftOver(Reward rest)
    {
        var parcel = player.Presents.FirstOrDefault(present => IsWaiting(present) && present.Description == LeftOver
            && present.Reward.Type == rest.Type && present.Reward.Id == rest.Id
            && present.Reward.Amount + rest.Amount <= LargestParcel);
        if (parcel is null)
            Send([rest], LeftOver);
        else
            (parcel.Reward, parcel.ExpireAt) = (new Reward(rest.Type, rest.Id, parcel.Reward.Amount + rest.Amount), Now + Patience);
    }

    /// <summary>What there is room for comes first, and of that, what won't wait much longer.</summary>
    public (UserPresent[] Presents, int PageCount) Page(int page, bool isHistory)
    {
        UserPresent[] all = isHistory
            ? [.. player.Presents.Where(static present => present.ReceivedAt is not null)
                .OrderByDescending(static present => present.ReceivedAt)]
            : [.. player.Presents.Where(IsWaiting).OrderByDescending(HasRoomFor).ThenBy(static present => present.ExpireAt)];
        return ([.. all.Skip(Math.Max(0, page - 1) * PageSize).Take(PageSize)], (all.Length + PageSize - 1) / PageSize);
    }

    /// <summary>One that has gone while the player looked on doesn't keep the others back.</summary>
    public PresentReceiveResponse Receive(string[]? ids)
    {
        UserPresent[] waiting = [.. (ids ?? []).Distinct().Select(player.Presents.Get).Where(IsWaiting)];
        if (waiting.Length == 0)
            throw Refusal.NotFound();
        var (rewards, refused) = (new List<Reward>(), new List<UserPresent>());
        foreach (var present in waiting)
        {
            if (!HasRoomFor(present))
            {
                refused.Add(present);
                continue;
            }
            new Belongings(player).Give([present.Reward]);
            present.ReceivedAt = Now;
            rewards.Add(present.Reward);
        }
        var (left, pages) = Page(1, isHistory: false);
        return new PresentReceiveResponse
        {
            ReceivedRewards = [.. rewards], UnreceivedUserPresents = [.. refused], UserPresents = left, PageCount = pages,
            Page = 1,
        };
    }

    /// <summary>Nobody is called for what can't be taken.</summary>
    public UserPresentSummary Summary()
    {
        UserPresent[] calling = [.. player.Presents.Where(present => IsWaiting(present) && HasRoomFor(present))];
        return new UserPresentSummary
        {
            PresentCount = calling.Length,
            ExpireApproaching = Array.Exists(calling, present => present.ExpireAt - Now <= Soon),
        };
    }
}
