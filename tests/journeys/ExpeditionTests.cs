using System.Numerics;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Server;
using Vorneth;
using Xunit;

namespace Journeys.Tests;

/// <summary>Friends fly to the beach with the balloon, and come back with pockets full of things.</summary>
public sealed class ExpeditionTests
{
    const int Place = 3;

    static ExpeditionControl Site => FacilityManager.I.CurrentExpeditionControl!;
    static bool IsFree => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled && !CameraManager.I.Control.IsControlStop;

    [Fact]
    public void Friends_set_out_and_bring_something_home()
    {
        using var game = PlayedGame.OnIsland("expedition");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Belongings(player, 101);
            belongings.Learn(400);
            foreach (var item in player.Tables.Places.Single(static place => place.FixedAreaFacilityId == Place).RepairItemAmount)
                belongings.Give(ItemCategory.Item, item.ItemId, item.Amount);
            var repairs = new Repairs(player);
            repairs.Unlock();
            repairs.Repair(player.Repairs.Find(Place)!.UserFixedAreaFacilityId);
        }));
        var journey = game.Journey;
        FirstPlay.AwaitIsland(game, "balloon-mended");
        Open(game);
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIExpeditionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled, "there are places to go to");
        game.TakePicture("places");
        journey.Tap("Sheet/Place0");
        journey.Until(static () => Engine.World.Current.Find<UIExpeditionLocationInfo>()!.enableRoot.Active, "the meadow is chosen");
        game.TakePicture("meadow");
        journey.Tap("Chosen/Start");
        journey.Until(static () => Site.State == ExpeditionControl.ExpeditionState.Running && GameManager.I.IsGameTop, "the balloon rises");
        game.TakePicture("departure");
        Assert.All(Site.ExpeditionMewkins, static friend => Assert.False(friend.IsWorkable));

        game.ReturnAfter(TimeSpan.FromMinutes(11));
        FirstPlay.AwaitIsland(game, "back");
        journey.Until(static () => Site.State == ExpeditionControl.ExpeditionState.Result, "everybody is back");
        var found = Site.UserExpedition!.Rewards!.Select(static find => find.Reward).ToArray();
        Open(game);
        journey.Until(static () => CommonUI.I.Stacker.Peek is UITreasureBoxRewardDialog && !CommonUI.I.Stacker.IsProcessing, "they unpack");
        game.TakePicture("finds");
        Assert.All(found, static find => Assert.True(find.Type != ItemCategory.Item || ServerDataManager.I.UserItem.Get(find.Id)?.Amount > 0));
        journey.Tap("Footer/Close");
        journey.Until(static () => IsFree && Site.State is ExpeditionControl.ExpeditionState.CoolTime or ExpeditionControl.ExpeditionState.Preparation, "the player is back on the island");
        game.TakePicture("home");
    }

    static void Open(PlayedGame game)
    {
        var isThere = false;
        game.Journey.Until(static () => IsFree && Site.Playable is { IsPlayable: true }, "the guide is there, and nothing else goes on");
        CameraManager.I.Control.MoveLookAtAndDistance(Site.CachedTransform.Position, 26f, 0.3f, onComplete: () => isThere = true, autoXRotation: true);
        game.Journey.Until(() => isThere && IsFree, "the camera finds the balloon");
        game.TakePicture("balloon");
        var onScreen = CameraManager.I.Main.WorldToScreenPoint(Site.CachedTransform.Position + new Vector3(0, 0.4f, 0));
        game.Journey.Play(game.Journey.Hand.Tap(new Vector2(onScreen.X, onScreen.Y)));
    }
}
