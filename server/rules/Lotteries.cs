namespace Server;

/// <summary>What one player finds at the lottery, and what comes out of the drum.</summary>
public sealed class Lotteries(Player player)
{
    /// <summary>A handle's number is that of its lottery, with its own as the last digit.</summary>
    const int HandlesOfLottery = 10;

    /// <summary>Those who show the clothes in the window.</summary>
    static readonly int[] models = [1000, 1003, 1006, 1012, 1001];

    GameTables Tables => player.Tables;

    /// <summary>
    /// The lotteries of today. Each look gives a new word, by which the server
    /// knows that the player draws from what he saw.
    /// </summary>
    public Lottery[] Look()
    {
        Renew();
        return [.. LotteryWeek.Open(Tables, player.Clock.Today).Select(Describe)];
    }

    void Renew() => player.LotteryWords.GetOrAdd(new UserLotteryAttribute()).Token = Belongings.NewId();

    Lottery Describe(LotteryWeek week) => new()
    {
        LotteryId = week.Lottery.LotteryId, LotteryScheduleId = week.Id, BannerAssetName = week.Lottery.BannerAssetName,
        WebViewUrl = LotteryPages.NewsOf(week.Lottery), StartAt = week.StartAt, EndAt = week.EndAt,
        Handles = [.. Tables.LotteryHandles.Select(handle => new LotteryHandle
        {
            LotteryHandleId = week.Lottery.LotteryId * HandlesOfLottery + handle.LotteryHandleId, Costs = handle.Costs,
            DrawCount = handle.DrawCount, MaxBundleCount = handle.MaxBundleCount, ButtonText = handle.ButtonText,
        })],
        Recommendations = [.. new LotteryDrum(Tables, week.Lottery).Prizes
            .Where(static ball => ball.Prize.IsFeatured)
            .OrderByDescending(static ball => ball.Prize.Ball)
            .Select((ball, i) => Feature(ball.Prize, i))],
    };

    LotteryRecommendation Feature(LotteryPrize prize, int place) => new()
    {
        Type = prize.Type == ItemCategory.Deco ? LotteryRecommendationType.Deco : LotteryRecommendationType.CharaModel, ObjectId = prize.Id,
        MannequinCharaId = models[place % models.Length],
        MannequinObjectIds = prize.With == 0 ? [prize.Id] : [prize.Id, prize.With],
        AppearanceGroup = Tables.LotteryBall(prize.Ball).Look,
        New = prize.Type == ItemCategory.CharaModel && player.Costumes.Find(prize.Id) is null,
    };

    LotteryRow Find(int lotteryId)
        => LotteryWeek.Open(Tables, player.Clock.Today).FirstOrDefault(week => week.Lottery.LotteryId == lotteryId)?.Lottery
            ?? throw new Refusal("この ふくびきは おわりました。");

    void Check(string? word)
    {
        if (string.IsNullOrEmpty(word) || player.LotteryWords.FirstOrDefault()?.Token != word)
            throw new Refusal("ふくびきの ようすが かわりました。\nもういちど えらんでください。");
    }

    public LotteryDetailResponse ShowPrizes(int lotteryId, string? word)
    {
        Check(word);
        var drum = new LotteryDrum(Tables, Find(lotteryId));
        return new LotteryDetailResponse
        {
            AppearanceGroups =
            [
                .. Tables.LotteryBalls.OrderByDescending(static ball => ball.LotteryAppearanceGroupId).Select(static ball => ball.Look),
            ],
            Items = [.. drum.Prizes.Select(ball => drum.Describe(ball.Prize))],
        };
    }

    /// <summary>Takes the price, and gives what comes out.</summary>
    public LotteryDrawResponse Draw(int handleId, int bundles, string? word)
    {
        Check(word);
        var lottery = Find(handleId / HandlesOfLottery);
        var handle = Array.Find(Tables.LotteryHandles, handle => handle.LotteryHandleId == handleId % HandlesOfLottery)
            ?? throw Refusal.NotFound();
        if (bundles < 1 || bundles > handle.MaxBundleCount)
            throw Refusal.NotPossible();
        Pay(handle.Costs[0], bundles);
        // Whoever sends the same draw in a new letter has not seen this answer.
        Renew();
        var drum = new LotteryDrum(Tables, lottery);
        LotteryResultItem[] balls = [.. Enumerable.Range(0, handle.DrawCount * bundles).Select(_ => Open(drum, Draw(drum)))];
        player.MissionBoard.Count(MissionGoal.Lottery, lottery.LotteryId, balls.Length);
        return new LotteryDrawResponse { Result = new LotteryResult { Items = balls }, Performance = Stage(balls) };
    }

    /// <summary>The very first ball holds something to wear, as the page before it promises.</summary>
    LotteryPrize Draw(LotteryDrum drum)
    {
        var isFirst = !player.Diary.HasDrawn && drum.Prizes.Any(static ball => ball.Prize.Type == ItemCategory.CharaModel);
        player.Diary.HasDrawn = true;
        LotteryPrize prize;
        do
            prize = drum.Draw(player.Island.Luck);
        while (isFirst && prize.Type != ItemCategory.CharaModel);
        return prize;
    }

    void Pay(ObjectAmount price, int bundles)
    {
        if (price.ObjectType == ItemCategory.LotteryTicket)
            new Belongings(player).PayLotteryTickets(price.ObjectId, price.Amount * bundles);
        else
            new Belongings(player).PayRubies(price.Amount * bundles);
    }

    /// <summary>What the player can't use becomes something else before the ball is open.</summary>
    LotteryResultItem Open(LotteryDrum drum, LotteryPrize prize)
    {
        var (item, ball, belongings) = (drum.Describe(prize), Tables.LotteryBall(prize.Ball), new Belongings(player));
        if (!belongings.HasUseFor(prize.Type, prize.Id, prize.Amount))
            item.Content = new ObjectAmount { ObjectType = ball.Instead.Type, ObjectId = ball.Instead.Id, Amount = ball.Instead.Amount };
        belongings.Give(item.Content.ObjectType, item.Content.ObjectId, item.Content.Amount);
        return new LotteryResultItem { AppearanceGroup = ball.Look, Item = item };
    }

    /// <summary>The better the best ball, the more happens before it comes.</summary>
    LotteryPerformance Stage(LotteryResultItem[] balls)
    {
        var best = balls.MaxBy(static ball => ball.AppearanceGroup.LotteryAppearanceGroupId)!.AppearanceGroup;
        return new LotteryPerformance
        {
            PromotionAssetNames = [.. Tables.LotteryBalls.Where(ball => ball.LotteryAppearanceGroupId <= best.LotteryAppearanceGroupId)
                .OrderBy(static ball => ball.LotteryAppearanceGroupId).Select(static ball => ball.AssetName)],
            BallPerformances = [.. balls.Select(static ball => new LotteryBallPerformance { AssetName = ball.AppearanceGroup.AssetName })],
            ResultAssetName = best.AssetName,
        };
    }
}
