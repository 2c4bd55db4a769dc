using System.Collections;
using System.Numerics;
using Engine.Input;
using Mewkin2.Net;
using Multilingual;
using Server;
using Vorneth;

namespace App.Shows;

/// <summary>The lottery, with everything that can come out of it.</summary>
static class LotteryShows
{
    static readonly GameTables tables = new();

    static Lottery Offer => new()
    {
        LotteryId = 1, LotteryScheduleId = 1, BannerAssetName = tables.Lotteries[0].BannerAssetName, Handles = tables.LotteryHandles,
        Recommendations = [.. tables.LotteryPrizes.Where(static prize => prize is { LotteryId: 1, IsFeatured: true })
            .OrderByDescending(static prize => prize.Ball).Select(static prize => new LotteryRecommendation
            {
                Type = LotteryRecommendationType.CharaModel, ObjectId = prize.Id, MannequinCharaId = 1003,
                MannequinObjectIds = [prize.Id, prize.With], AppearanceGroup = tables.LotteryBall(prize.Ball).Look,
                New = prize.Ball == 3,
            })],
    };

    static Lottery Weekly => new()
    {
        LotteryId = 4, LotteryScheduleId = 2, BannerAssetName = tables.Lotteries[3].BannerAssetName,
        Handles = tables.LotteryHandles, Recommendations = Offer.Recommendations, EndAt = DateTime.UtcNow.AddDays(3),
    };

    static void Open() => HudShows.Open(static () =>
    {
        SaveData.Init();
        SampleIsland.Answers = [new LotteryTopResponse { Lotteries = [Offer, Weekly] }];
        SampleIsland.Invite(tables);
        SamplePlayer.FillTables(tables);
        var data = ServerDataManager.I;
        data.UserUnlockedGameFeature.Save(new UserUnlockedGameFeature { GameFeature = (int)GameFeature.Lottery }, single: true);
        data.UserLotteryTicket = [new UserLotteryTicket { LotteryTicketId = 1, Amount = 7 }];
        TextHolder.I.Load([Category.LotteryUI]);
    });

    [Show("lottery")]
    public static void OpenTop()
    {
        Open();
        SampleIsland.AwaitKeeper(LotteryUIScene.KeeperId);
        UIOpen.OpenLottery();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UILotteryTop { CurrentState: UILotteryTop.LotteryState.Top }, IsProcessing: false });
    }

    /// <summary>It waits for the player's hand.</summary>
    [Show("lottery-drum")]
    static void ShowDrum()
    {
        OpenTop();
        ServiceLocator<IGameHud>.Instance!.ChangeVisible(TransitionAnchor.None);
        ShowResult(5);
    }

    /// <summary>A finger takes the handle, and goes round with the clock.</summary>
    [Show("lottery-draw")]
    static void TurnDrum() => TurnDrum("rainbow");

    /// <summary>The least that can come out.</summary>
    [Show("lottery-draw-white")]
    static void DrawWhite() => TurnDrum("white");

    [Show("lottery-draw-gold")]
    static void DrawGold() => TurnDrum("gold");

    static void TurnDrum(string best)
    {
        OpenTop();
        ServiceLocator<IGameHud>.Instance!.ChangeVisible(TransitionAnchor.None);
        ShowResult(5, best);
        SampleIsland.WaitFor(static () => World.Current.Find<UILotteryResult>() is { instruction.Active: true });
        GameUI.I.StartRoutine(Turn());
    }

    static IEnumerator Turn()
    {
        yield return new WaitSeconds(1);
        const float radius = 70;
        var middle = Hand.CenterOf(World.Current.Find<LotteryExecControl>()!.handleRootTrans.Owner);
        var (hand, at) = (new Hand(), middle + new Vector2(0, -radius));
        hand.Press(at);
        for (var i = 1; i <= 12; i++)
        {
            var (sin, cos) = MathF.SinCos(-MathF.PI / 2 - i * MathF.PI / 8);
            var next = middle + radius * new Vector2(cos, sin);
            hand.Move(next - at, 3);
            at = next;
        }
        yield return hand.Lift();
    }

    [Show("lottery-tickets")]
    static void AskForTickets()
    {
        Open();
        CommonUI.I.Stacker.Open<UIUseLotteryTicketConfirmDialog>(UIUseLotteryTicketConfirmDialog.AssetPath, new UIUseLotteryTicketConfirmDialog.Param
        {
            Handle = tables.LotteryHandles[0], enableFader = true,
        });
    }

    [Show("lottery-prizes")]
    static void ShowPrizes()
    {
        Open();
        var drum = new LotteryDrum(tables, tables.Lotteries[0]);
        var prizes = new LotteryDetailResponse
        {
            AppearanceGroups = [.. tables.LotteryBalls.Select(static ball => ball.Look)],
            Items = [.. drum.Prizes.Select(ball => drum.Describe(ball.Prize))],
        };
        CommonUI.I.Stacker.Open<UILotteryDetailDialog>(UILotteryDetailDialog.AssetPath, new UILotteryDetailDialog.Param
        {
            LotteryDetail = prizes, DefaultGroupId = 2, RateUrl = "odds", enableFader = true,
        });
    }

    /// <summary>All balls of a large draw come and open, without the drum.</summary>
    [Show("lottery-result")]
    static void ShowAll()
    {
        Open();
        ServiceLocator<IGameHud>.Instance!.ChangeVisible(TransitionAnchor.None);
        ShowResult(11);
    }

    /// <summary>A balloon tells of a decoration and its size.</summary>
    [Show("lottery-prize-name")]
    static void ShowName()
    {
        ShowAll();
        SampleIsland.WaitFor(static () => World.Current.Find<UILotteryResult>() is { IsAnimationComplete: true });
        var info = Assets.Load<Template>(UILotteryItemInfo.AssetPath).Instantiate<UILotteryItemInfo>(GameUI.I.FrontUI.rentRootTrans);
        var deco = ServerDataManager.I.Deco.GetAll()[0];
        info.Show(World.Current.FindAll<UILotteryResultItem>()[5].Transform, deco.Name, deco.DecoId, ItemCategory.Deco);
    }

    static void ShowResult(int balls, string best = "rainbow")
        => GameUI.I.Stacker.Open<UILotteryResult>(UILotteryResult.AssetPath, new UILotteryResult.ResultParam
        {
            LotteryHandle = tables.LotteryHandles[0],
            DrawResponse = Draw(balls, best),
            isForegroundTopUI = true,
        });

    static LotteryDrawResponse Draw(int count, string best)
    {
        string[] colours = ["white", "gold", "rainbow"];
        var most = Array.IndexOf(colours, best) + 1;
        var drum = new LotteryDrum(tables, tables.Lotteries[0]);
        LotteryPrize[] prizes = [.. drum.Prizes.Select(static ball => ball.Prize).Where(prize => prize.Ball <= most)];
        LotteryResultItem[] balls = [.. Enumerable.Range(0, count).Select(i => prizes[^(i * 7 % prizes.Length + 1)])
            .Select(prize => new LotteryResultItem { AppearanceGroup = tables.LotteryBall(prize.Ball).Look, Item = drum.Describe(prize) })];
        return new LotteryDrawResponse
        {
            Result = new LotteryResult { Items = balls },
            Performance = new LotteryPerformance
            {
                PromotionAssetNames = colours[..most],
                ResultAssetName = best,
                BallPerformances =
                [
                    .. balls.Select(static ball => new LotteryBallPerformance { AssetName = ball.AppearanceGroup.AssetName }),
                ],
            },
        };
    }
}
