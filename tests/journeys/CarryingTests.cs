using System.Numerics;
using Engine.Input;
using Server;

namespace Journeys.Tests;

/// <summary>The player lifts Mewkins by the scruff and drops them all over the island.</summary>
public sealed class CarryingTests
{
    const int Bakery = 1001;

    static FacilityControl House => FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
    static CameraControl Camera => CameraManager.I.Control;
    static PathControl Path => FieldManager.I.Path;

    /// <summary>Who waits where the journey has put it, until the player lifts it.</summary>
    static readonly Dictionary<PlayerMewkin, IDisposable> kept = [];

    Vector2 finger;

    [Fact]
    public void Carried_over_the_island_into_the_busy_bakery_a_Mewkin_bakes_and_everywhere_else_it_lands_on_its_feet()
    {
        using var game = PlayedGame.OnIsland("carrying");
        game.Restart(() => game.Change(static player => Bake(player, 3600)));
        FirstPlay.AwaitIsland(game, "busy");
        var journey = game.Journey;
        journey.Until(
            static () => House.MewkinWorks.All(static work => work is { Worker.StateWork.IsWorking: true }),
            "the bakery is busy");

        // From so far away that the island has to move below the finger.
        var ahead = Camera.ToGround(Vector2.UnitY);
        var baker = Place(journey, House.CachedTransform.Position - ahead * 16);
        Lift(journey, baker);
        game.TakePicture("lifted");
        MoveTo(journey, new Vector2(Engine.Display.Size.X / 2f, Engine.Display.Size.Y * 0.95f));
        journey.Until(
            static () => PlayedGame.OnScreen(House.GetFullBounds().Center).Y < Engine.Display.Size.Y * 0.7f,
            "the bakery comes into sight");
        MoveTo(journey, PlayedGame.OnScreen(House.GetFullBounds().Center));
        game.TakePicture("over-the-bakery");
        journey.Play(journey.Hand.Lift());
        journey.Until(() => !UIPickup.IsPickup && baker.WorkingFacility == House && baker.StateWork!.IsWorking, "it bakes");
        Assert.Equal(baker.Data.UserCharaId, House.Data!.AssignSlots![0].AssignUserCharaId);
        game.TakePicture("baking");

        var mewkin = Place(journey, House.CachedTransform.Position - ahead * 7);
        Drop(game, mewkin, PlayedGame.OnScreen(mewkin.CachedTransform.Position) + new Vector2(120, 10), "grass");
        KeepStill(mewkin);
        var friend = Place(journey, mewkin.CachedTransform.Position + new Vector3(2, 0, 0), except: mewkin);
        Drop(game, mewkin, PlayedGame.OnScreen(friend.CachedTransform.Position), "friend");
        Assert.True(
            Vector3.Distance(mewkin.CachedTransform.Position, friend.CachedTransform.Position) >= MovePoint.BodyWidth - 0.01f,
            "nobody stands in anybody");
        var idle = FacilityManager.I.FacilityList.First(static house => house is { IsWorking: false, Data.Facility.AssignCount: > 0 });
        LookAt(journey, Vector3.Lerp(idle.CachedTransform.Position, mewkin.CachedTransform.Position, 0.3f), 40);
        mewkin = Place(journey, idle.CachedTransform.Position - ahead * 5);
        Drop(game, mewkin, PlayedGame.OnScreen(idle.GetFullBounds().Center), "roof");
        Assert.Null(mewkin.WorkingFacility);

        var shore = Enumerable.Range(0, 40).Select(
            static i => Path.GetNearFreePoint(new Vector3(i * 2 - 40, 0, -60), false)!).MinBy(static point => point.WorldPos.Z)!;
        mewkin = Place(journey, shore.WorldPos);
        Drop(game, mewkin, PlayedGame.OnScreen(shore.WorldPos - ahead * 4), "sea");
        DealCards(game);
        Follow(game);
    }

    [Fact]
    public void Carried_into_a_house_whose_work_ends_on_the_way_a_Mewkin_comes_out_again()
    {
        using var game = PlayedGame.OnIsland("too-late");
        game.Restart(() => game.Change(static player => Bake(player, 60)));
        FirstPlay.AwaitIsland(game, "busy");
        var journey = game.Journey;
        var mewkin = Place(journey, House.CachedTransform.Position - Camera.ToGround(Vector2.UnitY) * 6);
        Lift(journey, mewkin);
        MoveTo(journey, PlayedGame.OnScreen(House.GetFullBounds().Center));
        journey.Until(static () => House.Data!.EndAt <= ServerDataManager.I.Time.CurrentUnixTime, "its last second has begun");
        Assert.True(House.IsWorking);
        journey.Play(journey.Hand.Lift());
        journey.Until(() => PlayedGame.IsFree && mewkin is { IsFree: true, IsShow: true }, "it is back on the island");
        Assert.True(mewkin.MovePoint!.IsOn(mewkin));
        Assert.All(House.Data!.AssignSlots!, static place => Assert.True(string.IsNullOrEmpty(place.AssignUserCharaId)));
    }

    /// <summary>Whoever is tapped can be watched, wherever it goes.</summary>
    static void Follow(PlayedGame game)
    {
        var (journey, info) = (game.Journey, GameUI.I.Top.MewkinInfo);
        var mewkin = Place(journey, House.CachedTransform.Position - Camera.ToGround(Vector2.UnitY) * 7);
        LetGo(mewkin);
        bool IsNamed() => info.Mewkin == mewkin && info.TransitionState == Vorneth.CanvasUIExtension.UITransitionState.Show;
        game.Greet(mewkin, IsNamed);
        journey.Tap(info.btnWatch.Owner);
        journey.Until(() => GameUI.I.Stacker.Peek is UIZoom && Camera.FollowedMewkin == mewkin && !Camera.IsControlStop
            && !CommonUI.I.Shield.IsFilled, "the camera goes along");
        game.TakePicture("followed");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => GameManager.I.IsGameTop && !Camera.IsControlStop && !Camera.IsCharaViewMode, "the camera is back");
        game.TakePicture("left-alone");
    }

    /// <summary>The same from a deck of cards: one goes to work, one comes back, and the next can be taken each time.</summary>
    static void DealCards(PlayedGame game)
    {
        var journey = game.Journey;
        LookAt(journey, House.CachedTransform.Position, 30);
        journey.Tap("Mewkins/Pill");
        journey.Tap("Carry");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIPlacement, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the deck lies there");
        Rest(journey, 0.5f);
        game.TakePicture("deck");
        foreach (var isHouse in (bool[])[false, true])
        {
            var card = Engine.World.Current.FindAll<UIPlacementMewkinItem>().Where(
                static card => card is { HasBonus: false, busyRoot.ActiveSelf: false }).MinBy(
                    static card => Hand.CenterOf(card.Owner).X)!;
            var (name, from) = (card.nameText.Text, Hand.CenterOf(card.Owner));
            var to = PlayedGame.OnScreen(House.GetFullBounds().Center + (isHouse ? default : new Vector3(0, 0, -8)));
            journey.Play(journey.Hand.Press(from).Move(new Vector2(0, 120), 6).Move(to - from - new Vector2(0, 120), 12).Wait(10));
            game.TakePicture(isHouse ? "card-over-the-bakery" : "card-over-grass");
            journey.Play(journey.Hand.Lift());
            journey.Until(
                () => House.MewkinWorks.Any(work => work?.Worker is { StateWork.IsWorking: true } worker && worker.Name == name) == isHouse
                    && Engine.World.Current.FindAll<UIPlacementMewkinItem>().All(static card => !card.IsInTheAir),
                "it is where it was brought");
            Rest(journey, 0.5f);
        }
        game.TakePicture("dealt");
        journey.Tap("Workers/Close");
        journey.Until(
            static () => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled && GameUI.I.Top.IsVisible(TransitionAnchor.All),
            "back on the island");
    }

    static void Bake(Player player, int seconds)
    {
        foreach (var run in player.Runs.ToArray())
            player.Runs.Remove(run);
        new Production(player).Welcome(player.Facilities.Single(static house => house.FacilityId == Bakery), seconds);
    }

    void Drop(PlayedGame game, PlayerMewkin mewkin, Vector2 on, string picture)
    {
        var journey = game.Journey;
        Lift(journey, mewkin);
        MoveTo(journey, on);
        game.TakePicture($"over-{picture}");
        journey.Play(journey.Hand.Lift());
        Rest(journey, 0.5f);
        game.TakePicture(picture);
        journey.Until(
            () => !UIPickup.IsPickup && GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled,
            "the island is the player's again");
        Assert.True(mewkin.MovePoint!.IsOn(mewkin), "it has a place to stand");
        journey.Until(() => mewkin is { IsFree: true, StopFreeAction: false, CachedColliderEnabled: true }
            && !Camera.IsControlStop && GameUI.I.Top.IsButtonEnable, "everything goes on");
    }

    void Lift(Engine.Journey journey, PlayerMewkin mewkin)
    {
        journey.Until(() => PlayedGame.IsAtHand(mewkin), "nobody stands before it");
        finger = PlayedGame.GripOf(mewkin);
        journey.Play(journey.Hand.Press(finger));
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIPickup, IsProcessing: false }, "it is lifted");
        LetGo(mewkin);
        Rest(journey, 0.5f);
    }

    void MoveTo(Engine.Journey journey, Vector2 place)
    {
        journey.Play(journey.Hand.Move(place - finger, 20));
        finger = place;
        Rest(journey, 0.3f);
    }

    /// <summary>Somebody with time waits there or close by, where nothing hides it from the player.</summary>
    static PlayerMewkin Place(Engine.Journey journey, Vector3 place, PlayerMewkin? except = null)
    {
        var mewkin = PlayedGame.AwaitMewkin(
            journey, mewkin => mewkin != except && mewkin is { IsWorkable: true, IsPlayingDecoParts: false });
        KeepStill(mewkin);
        for (var i = 0; i < 30; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            mewkin.SetMovePoint(Path.GetNearPointFor(mewkin, place + new Vector3(sine, 0, cosine) * MathF.Sqrt(i) * 1.5f), true);
            mewkin.ApplyPositionByMovePoint();
            LookAt(journey, mewkin.CachedTransform.Position, 24);
            if (PlayedGame.IsAtHand(mewkin))
                return mewkin;
        }
        throw new InvalidOperationException($"nobody can be seen around {place}");
    }

    /// <summary>Left to itself, it might stroll out of the picture.</summary>
    static void KeepStill(PlayerMewkin mewkin)
    {
        mewkin.ForceFree();
        if (!kept.ContainsKey(mewkin))
            kept.Add(mewkin, mewkin.Claims.Take());
        mewkin.MoveControl.MoveStop(false);
    }

    static void LetGo(PlayerMewkin mewkin)
    {
        if (kept.Remove(mewkin, out var claim))
            claim.Dispose();
    }

    static void LookAt(Engine.Journey journey, Vector3 place, float distance)
    {
        journey.Until(static () => GameManager.I.IsGameTop && !Camera.IsControlStop, "the island is free");
        (Camera.LookAtPosition, Camera.Distance) = (place, distance);
        Rest(journey, 0.7f);
    }

    static void Rest(Engine.Journey journey, float seconds)
    {
        var until = Engine.Clock.Now + seconds;
        journey.Until(() => Engine.Clock.Now > until, "a moment has passed");
    }
}
