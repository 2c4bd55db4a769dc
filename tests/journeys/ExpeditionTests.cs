namespace Journeys.Tests;

/// <summary>Friends fly to the beach with the balloon, and come back with pockets full of things.</summary>
public sealed class ExpeditionTests
{
    const int Place = 3;

    static ExpeditionControl Site => FacilityManager.I.CurrentExpeditionControl!;

    [Fact]
    public void Friends_set_out_and_bring_something_home()
    {
        using var game = PlayedGame.OnIsland("expedition");
        game.GrowUp(4, static tables => PlayedGame.RepairOf(tables, Place));
        var journey = game.Journey;
        game.Mend(Place, "flat-balloon");
        journey.Until(
            static () => PlayedGame.IsFree && Site is { Owner.Active: true, Playable.IsPlayable: true },
            "the balloon stands again");
        Open(
            game, static () => GameUI.I.Stacker is { Peek: UIExpeditionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "there are places to go to");
        game.TakePicture("places");
        journey.Tap("Sheet/Place0");
        journey.Until(static () => Engine.World.Current.Find<UIExpeditionLocationInfo>()!.enableRoot.Active, "the meadow is chosen");
        game.TakePicture("meadow");
        journey.Tap("Find1/Thing");
        journey.Until(static () => GameUI.I.FrontUI.IsRented(FrontUIType.ItemInfo), "the branches tell their name");

        // Whoever has sent everybody away again is asked who goes.
        List<PlayerMewkin> chosen = [.. Site.Travellers];
        Site.ChangeTravellers([]);
        journey.Tap("Chosen/Start");
        game.Await<UIExpeditionAssignList>("who-goes");
        game.Leave();
        game.Await<UIExpeditionTop>("nobody-yet");
        Site.ChangeTravellers(chosen);
        journey.Tap("Chosen/Start");
        journey.Until(static () => Site.State == ExpeditionControl.ExpeditionState.Running && GameManager.I.IsGameTop, "the balloon rises");
        game.TakePicture("departure");
        Open(game, static () => GameUI.I.FrontUI.IsRented(FrontUIType.HintWindow), "the empty place tells that they are away");
        journey.Tap("ExpeditionStatus/Running/Balloon");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIExpeditionTimeSaving, IsProcessing: false }, "they could be back at once");
        game.Leave();
        AssertNobodyElseCanHaveThem(game);

        game.ReturnAfter(TimeSpan.FromMinutes(11));
        FirstPlay.AwaitIsland(game, "back");
        journey.Until(static () => Site.State == ExpeditionControl.ExpeditionState.Result, "everybody is back");
        var found = Site.UserExpedition!.Rewards!.Select(static find => find.Reward).ToArray();
        var crew = Site.ExpeditionMewkins.ToArray();
        game.LookAt(FacilityManager.I.ShippingControls[0].CameraCenterObject.Position, 16f, "the port, from where they are far away");
        game.FollowBalloon<UIExpeditionStatusIcon>(
            static () => CommonUI.I.Stacker.Peek is UITreasureBoxRewardDialog && !CommonUI.I.Stacker.IsProcessing, "they unpack");
        game.TakePicture("finds");
        Assert.All(
            found,
            static find => Assert.True(find.Type != ItemCategory.Item || ServerDataManager.I.UserItem.Get(find.Id)?.Amount > 0));
        journey.Tap("Footer/Close");
        journey.Until(
            static () => PlayedGame.IsFree
                && Site.State is ExpeditionControl.ExpeditionState.CoolTime or ExpeditionControl.ExpeditionState.Preparation,
            "the player is back on the island");
        game.TakePicture("home");
        var patience = Engine.Journey.Played + TimeSpan.FromMinutes(1);
        journey.Until(() => crew.All(static friend => friend.IsWorkable) || Engine.Journey.Played > patience, "they have left the basket");
        Assert.All(crew, static friend => Assert.True(friend.IsWorkable, $"{friend.Name} is still in the basket"));
    }

    /// <summary>They don't lie in the deck from which houses are filled, and the island counts them as busy.</summary>
    static void AssertNobodyElseCanHaveThem(PlayedGame game)
    {
        var (journey, away) = (game.Journey, Site.ExpeditionMewkins.Select(static friend => friend.Data.Name).ToArray());
        Assert.All(Site.ExpeditionMewkins, static friend => Assert.False(friend.IsWorkable || friend.CanAddAmount));
        journey.Until(static () => PlayedGame.IsFree, "the balloon is out of reach");
        journey.Tap("Mewkins/Pill");
        journey.Tap("Carry");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIPlacement, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the deck lies there");
        game.TakePicture("deck");
        Assert.Empty(Engine.World.Current.FindAll<UIPlacementMewkinItem>().Select(static card => card.nameText.Text).Intersect(away));
        journey.Tap("Workers/Close");
        journey.Until(static () => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled, "back on the island");
    }

    static void Open(PlayedGame game, Func<bool> answered, string what)
    {
        game.Journey.Until(static () => Site.Playable is { IsPlayable: true }, "the guide is there");
        game.Tap(Site.CachedTransform, "balloon", answered, what);
    }
}
