using System.Numerics;
using Engine.Input;

namespace Journeys.Tests;

public sealed class InhabitantsTests
{
    static ICharaManager Charas => ServiceLocator<ICharaManager>.Instance;

    [Fact]
    public void The_mayor_tells_of_wishes_and_moves_to_a_nicer_spot_while_strangers_come_and_dandelions_are_blown_away()
    {
        using var game = PlayedGame.OnIsland("inhabitants");
        var (journey, mayor, ring) = (game.Journey, Charas.GetUniqueNPCById(NPCID.Village_Mayor_ID)!, GameUI.I.editButtons);
        LookAt(journey, mayor.CachedTransform);
        game.TakePicture("mayor");
        game.Tap(
            Middle(mayor.CachedTransform), static () => GameUI.I.Stacker is { Peek: UIRepairMissionTop, IsProcessing: false },
            "he shows his list");
        Rest(journey, 1.5f);
        game.TakePicture("list");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => GameManager.I.IsGameTop, "back on the island");
        game.TakePicture("farewell");

        LookAt(journey, mayor.CachedTransform);
        var before = mayor.PositionInfo;
        game.Press(Middle(mayor.CachedTransform), () => ring.TargetObj == mayor, "he is taken up");
        journey.Play(journey.Hand.Move(new(-90, 60), 20).Wait(4).Lift());
        game.TakePicture("carried");
        journey.Tap("EditButtons/Ring/Buttons/Apply");
        journey.Until(() => !ring.HasTargettingObj && mayor.PositionInfo != before, "the server knows");
        game.TakePicture("put-down");

        journey.Until(static () => Charas.GetAllNPCMewkin().Length > 0, "somebody comes by");
        LookAt(journey, Charas.GetAllNPCMewkin()[0].CachedTransform);
        game.TakePicture("stranger");

        var welcomer = Charas.GetUniqueNPCById(NPCID.MEWKIN_SHOP_KEEPER_ID)!;
        LookAt(journey, welcomer.CachedTransform);
        journey.Until(() => welcomer.Director is { IsPlaying: true }, "she waves, or looks at the clouds");
        Rest(journey, 0.5f);
        game.TakePicture("welcomer");
        game.Tap(
            Middle(welcomer.CachedTransform), static () => GameUI.I.Stacker is { Peek: UIMewkinShopTop, IsProcessing: false },
            "somebody would like to move in");
        Rest(journey, 1.5f);
        game.TakePicture("friends");
    }

    [Fact]
    public void Who_talks_from_behind_a_house_is_seen_and_afterwards_the_view_is_as_before()
    {
        const int Bakery = 1001, Chat = 205;
        using var game = PlayedGame.OnIsland("hidden-talker");
        var journey = game.Journey;
        var mayor = Charas.GetUniqueNPCById(NPCID.Village_Mayor_ID)!;
        var house = FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
        LookAt(journey, house.CachedTransform);
        var away = house.CachedTransform.Position - CameraManager.I.Control.CachedTransform.Position;
        mayor.ShowToTransform(house.CachedTransform.Position + Vector3.Normalize(away with { Y = 0 }) * 2.5f);
        var camera = CameraManager.I.Control;
        var view = (camera.LookAtPosition, camera.Distance, camera.RotationEulerY);
        GameUI.I.WorldSpaceUI.OpenChatIcon(mayor, Chat).OnClick();
        journey.Until(static () => GameUI.I.Stacker is { Peek: UITalkTop { tapScreenObj.Active: true }, IsProcessing: false }
            && !CommonUI.I.Shield.IsFilled, "he has said something");
        Assert.True(house.IsForceVanish);
        game.TakePicture("talker");
        journey.Play(journey.Hand.Tap(GameUI.I.Stacker.Get<UITalkTop>()!.skipBtn));
        journey.Until(static () => GameManager.I.IsGameTop, "the talk is over");
        Assert.False(house.IsForceVanish);
        Assert.Equal(view, (camera.LookAtPosition, camera.Distance, camera.RotationEulerY));
    }

    static void LookAt(Journey journey, Transform place)
    {
        var camera = CameraManager.I.Control;
        journey.Until(() => GameManager.I.IsGameTop && !camera.IsControlStop, "the island is free");
        (camera.LookAtPosition, camera.Distance) = (place.Position, 20);
        Rest(journey, 0.5f);
    }

    static void Rest(Journey journey, float seconds)
    {
        var until = Clock.Now + seconds;
        journey.Until(() => Clock.Now > until, "a moment has passed");
    }

    static Vector3 Middle(Transform place) => place.Position + new Vector3(0, 0.4f, 0);
}
