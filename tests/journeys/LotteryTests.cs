using System.Numerics;
using Engine.Input;
using Server;

namespace Journeys.Tests;

/// <summary>From the ticket to what was in the ball.</summary>
public sealed class LotteryTests
{
    const int Keeper = LotteryUIScene.KeeperId;

    static int Tickets => ServerDataManager.I.UserLotteryTicket is [var held, ..] ? held.Amount : 0;
    static UILotteryTop? Top => GameUI.I.Stacker.Peek as UILotteryTop;
    static UILotteryResult? Result => GameUI.I.Stacker.Peek as UILotteryResult;
    static LotteryExecControl? Drum => World.Current.Find<LotteryExecControl>();

    [Fact]
    public void Tickets_become_balls_by_the_hand_of_the_player_who_may_be_in_a_hurry_or_be_refused()
    {
        using var game = PlayedGame.OnIsland("lottery");
        game.Restart(() => game.Change(static player => new Belongings(player, 101).Give(ItemCategory.LotteryTicket, 1, 14)));
        FirstPlay.AwaitIsland(game, "tickets");
        var journey = game.Journey;
        journey.Until(
            static () => GameManager.I.IsGameTop && ServiceLocator<ICharaManager>.Instance.GetUniqueNPCById(Keeper) is { IsCalled: true },
            "the keeper is there");

        GuideTests.Forget(FeatureTutorialType.LotteryTicket);
        UIOpen.OpenLottery();
        AwaitTop(game, "stall");
        Assert.Equal(14, Tickets);

        // Its page leads to its prizes.
        Top!.OnNews();
        game.ReadPage("news");
        journey.Until(static () => PlayedGame.IsAtRest, "the page lies still");
        World.Current.Find<PageView>()!.Follow("0");
        journey.Until(static () => World.Current.Find<UILotteryDetailDialog>() is not null && PlayedGame.IsAtRest, "the prizes are shown");
        game.Leave();
        journey.Until(static () => CommonUI.I.Stacker.IsEmpty, "they are put away");
        AwaitTop(game, "prizes-seen");

        // The counter tells which tickets these are.
        journey.Tap(GameUI.I.Top.Header.Owner.Find<UIExItemCount>()!.Owner);
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIExItemList, IsProcessing: false }, "the tickets are listed");
        game.TakePicture("listed");
        game.Leave();
        AwaitTop(game, "after-list");
        Assert.Equal(TransitionAnchor.Header, GameUI.I.Top.Visible);

        // One ball, with the drum turned by hand.
        Draw(game, "Tickets");
        journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIUseLotteryTicketConfirmDialog, IsProcessing: false },
            "the player is asked how often");
        game.TakePicture("how-often");
        journey.Tap("Dialog_Lottery_TicketConfirm/Window/Yes");
        TurnDrum(game, "drum");
        journey.Until(static () => Result is { IsAnimationComplete: true }, "the ball is open");
        game.TakePicture("one-prize");
        Assert.Equal(13, Tickets);
        Assert.False(TutorialManager.I.IsFeatureTutorial, "Whoever has drawn needs no telling where to draw.");

        // Once more from there, in a hurry: a tap ends the show, and another one opens all balls.
        Draw(game, "Tickets");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIUseLotteryTicketConfirmDialog, IsProcessing: false }, "asked again");
        journey.Tap("Dialog_Lottery_TicketConfirm/Window/Quantity/Plus");
        journey.Tap("Dialog_Lottery_TicketConfirm/Window/Yes");
        TurnDrum(game, "drum-again");
        journey.Until(static () => Result is { skipButtonObject.Active: true }, "it can be skipped");
        journey.Play(journey.Hand.Tap(Result!.skipButtonObject));
        journey.Until(static () => Result is { skipAreaObject.Active: true }, "the balls come");
        journey.Play(journey.Hand.Tap(new Vector2(270, 480)));
        journey.Until(static () => Result is { IsAnimationComplete: true }, "all are open");
        game.TakePicture("two-prizes");
        Assert.Equal(11, Tickets);
        journey.Play(journey.Hand.Tap(Result!.finishButtonRoot));
        AwaitTop(game, "stall-again");

        // What the server refuses costs nothing, and the stall is as it was.
        ServerDataManager.I.UserLotteryAttribute.Token = "yesterday's";
        Draw(game, "ManyTickets");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIUseLotteryTicketConfirmDialog, IsProcessing: false }, "asked about ten");
        journey.Tap("Dialog_Lottery_TicketConfirm/Window/Yes");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "the server refuses");
        game.TakePicture("refused");
        journey.Play(journey.Hand.Strike(Key.Escape));
        AwaitTop(game, "after-refusal");
        Assert.Equal(11, Tickets);

        // Without its drum the lottery still gives what was paid for.
        Reports.Expect("the drum stands still");
        ServiceLocator<IContentLoader>.Bind(new WithoutDrum(ServiceLocator<IContentLoader>.Instance));
        Draw(game, "ManyTickets");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIUseLotteryTicketConfirmDialog, IsProcessing: false }, "asked once more");
        journey.Tap("Dialog_Lottery_TicketConfirm/Window/Yes");
        journey.Until(static () => Result is { IsAnimationComplete: true }, "eleven prizes");
        game.TakePicture("eleven-prizes");
        Assert.InRange(Tickets, 1, 12);

        // Who looks for rubies from here is led to the wishes. The drum's music stays behind.
        UIOpen.OpenRubyShop();
        journey.Until(static () => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIRubyShopTop, "the ways to rubies");
        journey.Play(journey.Hand.Tap(((UIRubyShopTop)GameUI.I.Stacker.Peek!).Owner.FindByName("Missions")!));
        journey.Until(static () => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIMissionTop, "the wishes");
        game.Leave();
        journey.Until(static () => PlayedGame.IsFree, "back from the wishes");
        journey.Until(static () => PlayedGame.HasIslandMusic, "the island's music is back");

        UIOpen.OpenLottery();
        AwaitTop(game, "last-look");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => GameManager.I.IsGameTop && !CameraManager.I.Control.IsControlStop, "back on the island");
        game.TakePicture("island");
        GoFromPrizeToMaker(game);
    }

    /// <summary>Nothing stays open on the way to the house.</summary>
    static void GoFromPrizeToMaker(PlayedGame game)
    {
        var journey = game.Journey;
        const int loaf = 10100002;
        MainScreenTests.Swipe(game);
        journey.Until(static () => PlayedGame.IsFree, "the first loaf is home");
        UIOpen.OpenLottery();
        AwaitTop(game, "for-its-prizes");
        Top!.OnClickOpenLotteryDetailDialog();
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UILotteryDetailDialog, IsProcessing: false }, "the prizes once more");
        CommonUI.I.OpenItemDetailDialog(new Reward(ItemCategory.Item, loaf, 1), isShowCaseMode: true);
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIItemDetailDialog, IsProcessing: false }, "what a prize is");
        journey.Tap("Facility/Go");
        journey.Until(static () => GameManager.GetScene<FacilityViewScene>() is not null && !CommonUI.I.Shield.IsFilled, "the bakery");
        Assert.True(CommonUI.I.Stacker.IsEmpty);
    }

    sealed class WithoutDrum(IContentLoader all) : IContentLoader
    {
        public IFuture<T> LoadAsync<T>(string path) where T : Asset
            => path == LotteryAIHolder.Path ? throw new FileNotFoundException(path) : all.LoadAsync<T>(path);
    }

    static void AwaitTop(PlayedGame game, string picture)
    {
        game.Journey.Until(static () => PlayedGame.IsAtRest && Top is { CurrentState: UILotteryTop.LotteryState.Top }, picture);
        var until = Clock.Now + 1.2f;
        game.Journey.Until(() => Clock.Now > until, "the camera is there");
        game.TakePicture(picture);
    }

    /// <summary>Whichever screen has the button.</summary>
    static void Draw(PlayedGame game, string button)
    {
        var screen = (Component)GameUI.I.Stacker.Peek!;
        game.Journey.Until(() => PlayedGame.IsAtRest && screen.Owner.FindByName(button) is { Active: true }, $"{button} can be pressed");
        game.Journey.Play(game.Journey.Hand.Tap(screen.Owner.FindByName(button)!.FindByName("Draw")!));
    }

    /// <summary>A finger takes the handle, and goes round with the clock.</summary>
    static void TurnDrum(PlayedGame game, string picture)
    {
        game.Journey.Until(
            static () => PlayedGame.IsAtRest && Result is { instruction.Active: true } && Drum is not null,
            "the drum waits for the player");
        var until = Clock.Now + 1f;
        game.Journey.Until(() => Clock.Now > until, "the curtain is open");
        game.TakePicture(picture);
        var middle = Hand.CenterOf(Drum!.handleRootTrans.Owner);
        var (hand, at) = (game.Journey.Hand, middle + new Vector2(0, -70));
        hand.Press(at);
        for (var i = 1; i <= 12; i++)
        {
            var (sin, cos) = MathF.SinCos(-MathF.PI / 2 - i * MathF.PI / 8);
            var next = middle + 70 * new Vector2(cos, sin);
            hand.Move(next - at, 3);
            at = next;
        }
        game.Journey.Play(hand.Lift());
        game.Journey.Until(static () => Result is null or { instruction.Active: false }, "the drum turns");
        game.TakePicture($"{picture}-turns");
    }
}
