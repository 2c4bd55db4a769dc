using Engine.Input;

namespace Journeys.Tests;

public sealed class IslandTests
{
    [Fact]
    public void A_new_player_looks_around_greets_a_Mewkin_and_sees_the_map_of_the_islands()
    {
        using var game = new PlayedGame("island");
        FirstPlay.Play(game);
        var (journey, camera, middle) = (game.Journey, CameraManager.I.Control, Engine.Display.Size / 2);

        var characters = ServiceLocator<ICharaManager>.Instance;
        var (place, distance) = (camera.LookAtPosition, camera.Distance);
        journey.Until(
            () => characters.GetAllPlayerMewkin().Any(friend => Utility.InDistance(friend.CachedTransform.Position, place, 6f)),
            "somebody strolls by");
        game.TakePicture("stroll");
        Assert.Contains(Engine.World.Current.FindAll<AmbiencePlayer>(), static sea => sea.Get<Engine.Sound.SoundSource>()!.IsPlaying);
        journey.Play(journey.Hand.Drag(middle, middle + new System.Numerics.Vector2(120, 160), 12));
        game.TakePicture("panned");
        Assert.NotEqual(place, camera.LookAtPosition);
        InputFeed.Wheel(new System.Numerics.Vector2(0, 6), middle);
        journey.Until(() => camera.Distance < distance - 1 && !InputManager.IsTouching, "the camera comes closer");
        game.TakePicture("zoomed");

        var mewkin = characters.GetAllPlayerMewkin()[0];
        mewkin.ForceFree();
        mewkin.StopRandomWalk();
        var claim = mewkin.Claims.Take();
        // In the open, where no roof is in the way.
        mewkin.SetMovePoint(FieldManager.I.Path.GetNearFreePoint(place, false), true);
        mewkin.ApplyPositionByMovePoint();
        var isThere = false;
        characters.GoToSee(mewkin, onComplete: () => isThere = GameUI.I.Stacker.IsEmpty);
        PlayedGame.Rise();
        journey.Until(() => isThere, "the camera finds it before a new level is told of");
        game.SeeNewLevel();
        game.Follow(mewkin, () => PlayedGame.IsAtHand(mewkin));
        journey.Play(journey.Hand.Tap(PlayedGame.GripOf(mewkin)));
        journey.Until(() => mewkin.IsTapState && mewkin.GetShowingBalloon() is UITextBalloon, "it answers");
        journey.Until(() => mewkin.GetShowingBalloon() is { Alpha: 1 }, "its words are there");
        game.TakePicture("answer");

        var house = FacilityManager.I.GetFacilityByFacilityId(1001)!;
        var away = house.CachedTransform.Position - camera.CachedTransform.Position;
        mewkin.CachedTransform.Position = house.CachedTransform.Position + System.Numerics.Vector3.Normalize(away with { Y = 0 }) * 2.5f;
        characters.GoToSeeAndReaction(mewkin);
        journey.Until(() => house.IsForceVanish, "a house makes way for whoever rests behind it");
        journey.Until(() => !house.IsForceVanish, "the house comes back by itself");
        claim.Dispose();

        var boat = FieldManager.I.CurrentArea!.Owner.Find<AreaChangeObject>()!;
        game.LookAt(boat.CachedTransform.Position, 40f, "the rowboat");
        game.Tap(
            boat.Owner.Find<Engine.Physics.Collider>()!.Bounds.Center,
            static () => GameUI.I.MapViewTransition is { IsMapView: true, IsPlayingMapAnimation: false } && !CommonUI.I.Shield.IsFilled,
            "the map of the islands opens");
        game.TakePicture("map");
    }
}
