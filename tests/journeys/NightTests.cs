using Engine.Input;
using Mewkin2.Net;
using Server;

namespace Journeys.Tests;

/// <summary>The game stays open while everybody sleeps, and Sunday turns to Monday.</summary>
public sealed class NightTests
{
    const int Bench = 101001;

    static bool IsInHand => GameUI.I.editButtons.HasTargettingObj;

    [Fact]
    public void Something_in_hand_stays_there_while_wishes_offers_and_the_feast_change()
    {
        using var game = PlayedGame.OnIsland("night");
        var journey = game.Journey;
        // All that was wished for is done, and nobody has told yet.
        game.ReturnAfter(TimeSpan.FromDays(5), static player =>
        {
            new Belongings(player, 101).Give(ItemCategory.Deco, Bench, 1);
            // Tomorrow will be its last day.
            new PresentBox(player).Send([new Reward(ItemCategory.Coin, 0, 5)], "");
            player.Presents.Last().ExpireAt = player.Clock.Now.AddDays(1.5);
            player.MissionBoard.StartDay();
            foreach (var state in player.Missions)
                if (player.Tables.Mission(state.MissionId).Category is MissionCategory.Daily)
                    state.Status = UserMissionStatus.Achieved;
        });
        TakeStamp(game, "sunday");
        Clerk.Visit(game);
        game.Leave();
        journey.Until(static () => PlayedGame.IsFree, "the island again");
        var parcels = ServerDataManager.I.UserPresentSummary?.PresentCount ?? 0;
        DecoManager.I.PutOut(
            ServerDataManager.I.UserDeco.GetByDecoId(Bench)!, CameraManager.I.Control.LookAtPosition,
            new EditModeParam(EditModeFlag.NewPlacement)).Forget();
        journey.Until(static () => IsInHand, "a bench wants a place");

        JourneyTime.Shared.SleepADay();
        var morning = Clock.Now + 12;
        journey.Until(
            () => Clock.Now > morning || !IsInHand || !GameUI.I.Stacker.IsEmpty || !CommonUI.I.Stacker.IsEmpty,
            "something comes up, or the game leaves the player alone");
        game.TakePicture("monday");
        Assert.Equal((true, true, true), (IsInHand, GameUI.I.Stacker.IsEmpty, CommonUI.I.Stacker.IsEmpty));

        journey.Tap("EditButtons/Ring/Buttons/Cancel");
        TakeStamp(game, "stamp", static game =>
        {
            game.Await<UIPresentBoxExpireApproachingDialog>("last-day");
            game.Journey.Tap("Window/Ok");
            game.Await<UIPresentBox>("presents");
            game.Leave();
        });
        Assert.True(ServerDataManager.I.UserPresentSummary!.PresentCount > parcels, "nobody has sent thanks for yesterday");
        Assert.DoesNotContain(
            ServerDataManager.I.UserMission.GetAll(),
            static mission => mission is { Category: MissionCategory.Daily, Status: UserMissionStatus.Achieved });
        // Those who had something to tell play by now: others take over.
        var chats = ServiceLocator<ICharaManager>.Instance.ChatControl!;
        chats.ClearAll();
        journey.Until(() => chats.Talker is not null, "somebody calls the player");
    }

    [Fact]
    public void Thanks_for_the_day_can_still_be_taken_from_a_list_that_was_open_when_it_ended()
    {
        using var game = PlayedGame.OnIsland("late-thanks");
        var journey = game.Journey;
        game.Restart(() => game.Change(static player =>
        {
            player.MissionBoard.StartDay();
            foreach (var state in player.Missions)
                if (player.Tables.Mission(state.MissionId).Category is MissionCategory.Daily)
                    state.Status = UserMissionStatus.Achieved;
        }));
        FirstPlay.AwaitIsland(game, "evening");
        journey.Until(static () => PlayedGame.IsFree, "the island is free");
        UIOpen.OpenMission();
        game.Await<UIMissionTop>("list");
        var list = GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList;
        journey.Tap(list.tabButtons[1].Owner);
        JourneyTime.Shared.SleepADay();
        journey.Tap("ReceiveAll");
        game.Await<UIMissionRewardMultiDialog>("thanks");
        journey.Tap("Window/Ok");
        game.Await<UIMissionRewardDialog>("box");
        journey.Tap("Window/Ok");
        journey.Until(() => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIMissionTop, "the list again");

        // Another tab, and back: the new day has its own.
        for (var tab = 0; tab < 2; tab++)
        {
            journey.Tap(list.tabButtons[tab].Owner);
            journey.Until(static () => PlayedGame.IsAtRest, "the tab is open");
        }
        game.TakePicture("today");
        Assert.False(list.IsEmpty);
    }

    [Fact]
    public void Whoever_leaves_a_shop_open_overnight_sees_new_prices_and_offers_before_paying()
    {
        const string Pass = "まいにち おくりものパス";
        using var game = PlayedGame.OnIsland("late-shop");
        var journey = game.Journey;
        void AwaitSunday(int days)
        {
            game.ReturnAfter(TimeSpan.FromDays(days), static player =>
            {
                new Belongings(player, 101).Give(ItemCategory.FreeStarRuby, 0, 100);
                new Belongings(player, 101)
                    .Learn(player.Tables.Levels.Where(static level => level.Level < 6).Sum(static level => level.NextExp));
                player.LevelUps.Clear();
                // Nobody is warned of their last day.
                foreach (var present in player.Presents.ToArray())
                    player.Presents.Remove(present);
            });
            TakeStamp(game, "sunday");
        }

        // The pass costs less, for the last time.
        AwaitSunday(12);
        UIOpen.OpenRubyItemShopByCategory(PremiumShopPackageCategory.SubscriptionPass, null);
        RIS_SubscriptionCell? FindPass(string price) => World.Current.FindAll<RIS_SubscriptionCell>().Find(
            cell => cell.Owner.Active && cell.titleText.Text == Pass && cell.priceText.Text == price);
        journey.Until(() => PlayedGame.IsAtRest && FindPass("30") is not null, "the pass is on sale");
        JourneyTime.Shared.SleepADay();
        journey.Tap(FindPass("30")!.purchasesBtn.Owner);
        journey.Until(
            () => PlayedGame.IsAtRest && (FindPass("40") is not null || !CommonUI.I.Stacker.IsEmpty),
            "the player sees what it costs now");
        game.TakePicture("price");
        Assert.True(CommonUI.I.Stacker.IsEmpty);
        game.Leave();
        TakeStamp(game, "monday");

        AwaitSunday(6);
        Clerk.Visit(game);
        static Mewkin2.Net.ShopItemPackage[] Offers()
            => ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Event)!.ShopItemPackageStructs;
        var old = Offers()[0];
        JourneyTime.Shared.SleepADay();
        Clerk.Show(game, ShopItemCategory.Event, old.GetContentId());
        journey.Tap("Window/Buy");
        journey.Until(
            static () => PlayedGame.IsAtRest && (!World.Current.Find<UIShopTop>()!.shopPopup.Owner.Active || !CommonUI.I.Stacker.IsEmpty),
            "the shelf is back");
        game.TakePicture("offers");
        Assert.True(CommonUI.I.Stacker.IsEmpty);
        Assert.DoesNotContain(Offers(), offer => offer.ShopItemPackageId == old.ShopItemPackageId);
    }

    /// <summary>Sometimes there is news behind it.</summary>
    static void TakeStamp(PlayedGame game, string picture, Action<PlayedGame>? first = null)
    {
        game.Journey.Until(
            static () => GameUI.IsValid && GameUI.I.Stacker.Peek is UILoginBonus { CurrentState: UILoginBonus.State.Wait },
            "the card is stamped");
        game.TakePicture(picture);
        game.Journey.Tap("LoginBonus/Card/Ok");
        first?.Invoke(game);
        game.Journey.Until(
            static () => PlayedGame.IsFree || PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UINewsTop,
            "the island is free, or there is news");
        if (!PlayedGame.IsFree)
            game.Leave();
        game.Journey.Until(static () => PlayedGame.IsFree, "the island is free");
    }
}
