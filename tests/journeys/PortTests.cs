namespace Journeys.Tests;

/// <summary>The ship takes bread along and comes back with what the island doesn't have.</summary>
public sealed class PortTests
{
    static ShippingControl Port => FacilityManager.I.ShippingControls[0];
    static UIShippingTop? Screen => GameUI.I.Stacker.GetUppermost<UIShippingTop>();
    static int Nails => ServerDataManager.I.UserItem.Get(10100026)?.Amount ?? 0;

    [Fact]
    public void A_ship_leaves_with_cargo_and_is_back_after_the_game_was_closed()
    {
        using var game = PlayedGame.OnIsland("port");
        BakeryTests.GoThere(game);
        BakeryTests.Collect(game, 1);
        game.GrowUp(2, static tables => tables.Fixed.ShippingLevel![1].RequiredItems);
        AwaitPort(game);
        ComeFromHouse(game);
        Open(game, static () => GameUI.I.Stacker.Peek is UIShippingTop && !GameUI.I.Stacker.IsProcessing, "the port's screen is open");
        game.TakePicture("trades");
        // There is no flour yet, but one loaf.
        Load(game, 1);
        game.Journey.Tap("Level/LevelUp");
        game.Journey.Until(
            static () => Screen is { CurrentState: IAssignGradeupableUI.State.FacilityLevelUp } && !CommonUI.I.Shield.IsFilled,
            "the carpenter is there");
        game.HandOver("longer");
        game.Journey.Until(static () => Port.CurrentLevel is { Level: 2 }
            && Screen is { CurrentState: IAssignGradeupableUI.State.CreateAssign }
            && !CommonUI.I.Shield.IsFilled, "the ship takes more");
        game.TakePicture("more-cargo");
        Assert.Equal("1", RowOf(1).amountText.Text);
        AssertNoOldAmounts();
        Load(game, 2);
        game.TakePicture("loaded");
        game.Journey.Tap("Hold/Start");
        game.Journey.Until(
            static () => Port.State == ShippingControl.ShippingState.Running && GameManager.I.IsGameTop, "the ship sets sail");
        game.TakePicture("departure");
        var nails = Nails;
        WatchDeparture(game);

        game.ReturnAfter(TimeSpan.FromMinutes(1));
        FirstPlay.AwaitIsland(game, "without-the-ship");
        Assert.True(IsOut, "a ship that is on its way lies at the quay");

        game.ReturnAfter(TimeSpan.FromMinutes(6));
        FirstPlay.AwaitIsland(game, "back");
        AwaitPort(game);
        Assert.Equal(ShippingControl.ShippingState.Result, Port.State);
        game.FollowBalloon<UIShippingStatusIcon>(
            static () => CommonUI.I.Stacker.Peek is UITreasureBoxRewardDialog && !CommonUI.I.Stacker.IsProcessing,
            "the cargo is unloaded");
        game.TakePicture("cargo");
        game.Journey.Until(() => Nails > nails, "the nails are the player's");
        game.Journey.Tap("Footer/Close");
        game.Journey.Until(static () => GameManager.I.IsGameTop && Port.State == ShippingControl.ShippingState.CoolTime, "the ship rests");
        game.Journey.Until(
            static () => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled && GameUI.I.Top.IsVisible(TransitionAnchor.All),
            "the player is back on the island");
        game.TakePicture("rest");
    }

    /// <summary>The camera is still on its way out of the house when it is asked to go on.</summary>
    static void ComeFromHouse(PlayedGame game)
    {
        GameManager.I.StartFacilityView(FacilityManager.I.GetFacilityByFacilityId(1001)!);
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIAssign, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the bakery is open");
        GameUI.I.Stacker.Peek!.OnEscape(static () => UIOpen.OpenUIFromLackDialog(new() { Type = UIItemLackDialog.ButtonType.Shipping }));
        game.Journey.Until(
            static () => PlayedGame.IsFree
                && System.Numerics.Vector3.Distance(CameraManager.I.Control.LookAtPosition, Port.CameraCenterObject.Position) < 2,
            "the way leads to the port");
    }

    static bool IsOut => !Port.vehicleObject.Owner.Active || Port.vehicleObject.Transform.Position.Y < -50;

    /// <summary>The ship doesn't come back, not even for one picture.</summary>
    static void WatchDeparture(PlayedGame game)
    {
        var (vessel, farthest) = (Port.vehicleObject.Owner.FindByName("vessel")!.Transform, 0f);
        game.Journey.Until(() =>
        {
            Assert.True(IsOut || vessel.LocalPosition.Length() >= farthest - 1, $"after {farthest} units the ship is at the quay");
            farthest = Math.Max(farthest, vessel.LocalPosition.Length());
            return IsOut;
        }, "the ship is out of sight");
        Assert.InRange(farthest, 20, 50);
    }

    /// <summary>The carpenter has taken some of the player's things.</summary>
    static void AssertNoOldAmounts()
    {
        var things = Screen!.uiAssignItemInventory;
        string[] Shown() => [.. things.Owner.FindAll<UIAssignItemInventoryItem>().Where(static cell => cell.Owner.Active)
            .Select(static cell => cell.hasAmountLabel.Text)];
        var shown = Shown();
        things.ListUpdate();
        Assert.Equal(Shown(), shown);
    }

    static void Load(PlayedGame game, int trade)
    {
        var row = RowOf(trade);
        var more = row.Owner.FindByName("More")!;
        game.AwaitStill(more);
        game.Journey.Tap(more);
        game.Journey.Until(() => row.amountText.Text != "0", "it is on board");
    }

    static UIShippingRewardListItem RowOf(int trade)
        => World.Current.FindAll<UIShippingRewardListItem>().First(
            row => row.Owner.Active && row.rewardItemNameText.Text == ServerDataManager.I.ShippingReward.Get(trade)!.Reward.GetName());

    static void AwaitPort(PlayedGame game)
        => game.Journey.Until(static () => FacilityManager.I.ShippingControls is [{ Playable.IsPlayable: true }], "the captain is there");

    static void Open(PlayedGame game, Func<bool> answered, string what)
    {
        game.LookAt(new(17f, 0.5f, -6.4f), 24f, "the port");
        game.TakePicture("port");
        game.Tap(Port.CachedTransform.Position + new System.Numerics.Vector3(1.5f, 0.4f, 0), answered, what);
    }
}
