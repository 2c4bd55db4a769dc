using System.Numerics;
using Engine.Input;

namespace Journeys.Tests;

public sealed class DressingTests
{
    static ICharaManager Charas => ServiceLocator<ICharaManager>.Instance;

    static UIMewkinDetail Room => World.Current.Find<UIMewkinDetail>()!;

    [Fact]
    public void A_Mewkin_is_tapped_gets_a_hat_and_wears_it_on_the_island_also_when_the_player_comes_back()
    {
        using var game = PlayedGame.OnIsland("dressing");
        var journey = game.Journey;
        // One with nothing on its head, and one with a hat.
        var mewkin = PlayedGame.AwaitMewkin(journey, static mewkin => mewkin.IsFree && !HasHat(mewkin));
        var friend = PlayedGame.AwaitMewkin(journey, HasHat);
        var hat = friend.Data.CharaModelSet.HeadModelId;
        game.Greet(mewkin, () => GameUI.I.Top.MewkinInfo.Mewkin == mewkin);
        game.TakePicture("name");
        journey.Tap("MewkinInfo/Root/Dress");
        game.Await<UIMewkinDetail>("room");

        // Somebody else wears the only one, and is asked to give it away.
        journey.Tap("Kinds/Tab1");
        journey.Until(static () => PlayedGame.IsAtRest, "hats only");
        game.TakePicture("hats");
        TapCostume(journey, hat);
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "it belongs to a friend");
        game.TakePicture("ask");
        journey.Tap("Buttons/Ok");
        journey.Until(
            static () => PlayedGame.IsAtRest && CommonUI.I.Stacker.IsEmpty && Room.mewkinDetailClothes.buttonApply.Interactable,
            "it tries the hat on");
        game.TakePicture("tried-on");
        journey.Tap("Panel/Apply");
        journey.Until(() => PlayedGame.IsAtRest && mewkin.Data.CharaModelSet.HeadModelId == hat, "the hat is its own");
        Assert.NotEqual(hat, friend.Data.CharaModelSet.HeadModelId);
        game.TakePicture("its-own");

        journey.Play(journey.Hand.Press(new Vector2(300, 640)).Move(new(150, 0), 12).Lift());
        game.TakePicture("turned");

        // From its card the player may go to see it, and is asked before about what it only tries on.
        journey.Tap("Side/Tile2");
        journey.Until(
            static () => PlayedGame.IsAtRest && Room.mewkinDetailClothes.buttonApply.Interactable,
            "it has laid everything aside");
        journey.Tap("Profile");
        game.Await<UIMewkinDetailDialog>("card");
        journey.Tap("Meet");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "the room asks");
        game.TakePicture("leave-it");
        Assert.Same(Room, GameUI.I.Stacker.Peek);
        journey.Tap("Buttons/Negative");
        journey.Until(
            () => PlayedGame.IsFree && Vector3.Distance(CameraManager.I.Control.LookAtPosition, mewkin.CachedTransform.Position) < 4f,
            "the player sees it on the island");
        game.TakePicture("met");
        LookAt(journey, mewkin);
        game.TakePicture("outside");
        // A second box would go on taking taps while the first is off.
        Assert.All(Charas.GetAllPlayerMewkin(), static one => Assert.Single(one.Owner.FindAll<Engine.Physics.Collider>(inactive: true)));

        var id = mewkin.Data.UserCharaId;
        game.Restart();
        FirstPlay.AwaitIsland(game, "back");
        Assert.Equal(hat, Charas.GetPlayerMewkinById(id)!.Data.CharaModelSet.HeadModelId);
        LookAt(game.Journey, Charas.GetPlayerMewkinById(id)!);
        game.TakePicture("still-on");
    }

    static bool HasHat(PlayerMewkin mewkin) => mewkin.Data.CharaModelSet.GetHeadModelId() != CharaModel.DefaultHeadId;

    static void TapCostume(Journey journey, int model)
        => journey.Tap(World.Current.FindAll<UIMewkinDetailClothesListCell>().First(
            cell => cell.Owner.Active && cell.CurrentParam?.UserCharaModel?.CharaModelId == model).Owner);

    static void LookAt(Journey journey, PlayerMewkin mewkin)
    {
        var camera = CameraManager.I.Control;
        journey.Until(() => GameManager.I.IsGameTop && !camera.IsControlStop && PlayedGame.IsAtRest, "the island is free");
        (camera.LookAtPosition, camera.Distance) = (mewkin.CachedTransform.Position, 12);
        var until = Clock.Now + 0.5f;
        journey.Until(() => Clock.Now > until, "the camera is there");
    }
}
