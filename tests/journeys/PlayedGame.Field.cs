using System.Numerics;
using Engine.UI;

namespace Journeys.Tests;

/// <summary>What the player does on the island itself.</summary>
public sealed partial class PlayedGame
{
    static readonly TimeSpan LongestSearch = TimeSpan.FromMinutes(5);

    /// <summary>Nothing else goes on, and the island takes taps.</summary>
    public static bool IsFree => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled && !CameraManager.I.Control.IsControlStop;

    /// <summary>Any of the island's own pieces: each plays to its end when the next one's turn has come.</summary>
    public static bool HasIslandMusic
        => FieldManager.Here!.Music.Any(static hours => hours.Pieces.Contains(SoundManager.I.BGM.GetCurrentID()));

    public static Vector2 OnScreen(Vector3 place) => CameraManager.I.Main.OnScreen(place);

    /// <summary>Brings a place into the middle of the picture.</summary>
    public void LookAt(Vector3 place, float distance, string what)
    {
        var isThere = false;
        Journey.Until(static () => IsFree, "nothing else goes on");
        CameraManager.I.Control.MoveLookAtAndDistance(place, distance, 0.3f, onComplete: () => isThere = true, autoXRotation: true);
        Journey.Until(() => isThere && IsFree, $"the camera finds {what}");
    }

    /// <summary>Taps a place once, as soon as nothing hides it: then it has to answer.</summary>
    public void Tap(Vector3 place, Func<bool> answered, string what)
    {
        AwaitView(place, what);
        Journey.Play(Journey.Hand.Tap(OnScreen(place)));
        Journey.Until(answered, what);
    }

    /// <summary>Taps a place while a screen is open, which leaves it free, as soon as nobody stands before it.</summary>
    public void TapBeside(Vector3 place)
    {
        Journey.Until(
            () => OnScreen(place) is var point && !IsBehindSomebody(point) && !QuickTaps.IsSecond(point),
            "nobody stands before it");
        Journey.Play(Journey.Hand.Tap(OnScreen(place)));
    }

    /// <summary>Lays a finger there as soon as nothing hides the place, and leaves it there.</summary>
    public void Press(Vector3 place, Func<bool> answered, string what) => Press(() => place, answered, what);

    /// <param name="place">Of something that may move while others stand before it.</param>
    /// <param name="answered">It has felt the finger.</param>
    /// <param name="what">For.</param>
    public void Press(Func<Vector3> place, Func<bool> answered, string what)
    {
        AwaitView(place, what);
        Journey.Play(Journey.Hand.Press(OnScreen(place())));
        Journey.Until(answered, what);
    }

    /// <param name="place">Is to be touched.</param>
    /// <param name="what">For.</param>
    public void AwaitView(Vector3 place, string what) => AwaitView(() => place, what);

    void AwaitView(Func<Vector3> place, string what)
    {
        var (isInView, sides) = (false, new Queue<float>([40, -40, 80, -80]));
        while (!isInView)
        {
            Journey.Until(
                () => IsFree && ((isInView = IsInView(place())) || sides.Count > 0 && IsBehindCaller(OnScreen(place()))),
                $"a free view of the place, so that {what}");
            // Whoever has a wish stays until the player comes. From another side the place is free.
            if (!isInView)
                CameraManager.I.Control.TurnTo(sides.Dequeue(), 0.3f);
        }
    }

    static bool IsBehindCaller(Vector2 point) => Array.Exists(
        Around, way => InputManager.I.ThingAt(point + way)?.FindInParents<PlayerMewkin>() is { Call: not null, MoveControl.IsMove: false }
            || (Touchables.At(point + way) as Component)?.Owner.FindInParents<UICharaBalloonBase>() is { IsCall: true });

    /// <summary>
    /// Whoever strolls by, a balloon over the place or a house that is still in its parcel would
    /// take the finger, and the second of two quick taps means nothing.
    /// </summary>
    static bool IsInView(Vector3 place)
        => World.Current.Find<FacilityBuildDirection>() is null && OnScreen(place) is var point && IsField(point)
            && !IsBehindSomebody(point) && !QuickTaps.IsSecond(point);

    /// <summary>Whoever strolls by, or what they say, lies there, or may in the next moment.</summary>
    public static bool IsBehindSomebody(Vector2 point) => Array.Exists(Around, way => IsSomebodyAt(point + way));

    static readonly Vector2[] Around = [default, new(12, 0), new(-12, 0), new(0, 12), new(0, -12)];

    /// <summary>Those who work there belong to the place. A dandelion that has come up before it goes again, as everybody does.</summary>
    static bool IsSomebodyAt(Vector2 point)
        => InputManager.I.ThingAt(point) is { } thing
            && (thing.FindInParents<CharaBase>() is PlayerMewkin { IsWorking: false, IsStateStore: false } or NPCMewkin
                || thing.FindInParents<FieldSpawnObject>() is not null)
            || (Touchables.At(point) as Component)?.Owner.FindInParents<UITextBalloon>() is not null;

    /// <summary>No part of the interface lies there.</summary>
    static bool IsField(Vector2 point) => Touchables.At(point) is InputHandler && !GameUI.I.Top.Hint.IsAt(point);

    /// <summary>A house that has something ready hands that over first; the next tap leads inside.</summary>
    public void Enter(FacilityControl house, Func<bool> isInside, string what)
    {
        while (!isInside())
        {
            var hadProducts = HasProducts(house);
            Tap(house.GetFullBounds().Center, () => isInside() || (hadProducts |= HasProducts(house)) && !HasProducts(house), what);
        }
    }

    static bool HasProducts(FacilityControl house) => house.HasProductsInSight || house.CollectIcon.OrNull() is { IsIconsActiveSelf: true };

    /// <summary>
    /// What has come home shows a balloon: at the edge of the screen its arrow leads there, and over its place it unpacks.
    /// </summary>
    public void FollowBalloon<T>(Func<bool> answered, string what) where T : UITripStatusIcon
    {
        Journey.Until(static () => IsFree && World.Current.Find<T>() is { IsVisible: true }, "the balloon is there");
        var balloon = World.Current.Find<T>()!;
        var button = balloon.Owner.Find<UIExpeditionRewardIcon>()!.Owner.Find<Button>()!.Owner;
        if (!balloon.WithinCameraView)
        {
            Journey.Tap(balloon.adjustDirectionObjects.First(static pointer => pointer.Object.Active).Object);
            Journey.Until(() => balloon.WithinCameraView && IsFree, "the balloon leads to its place");
        }
        AwaitStill(button);
        Journey.Tap(button);
        Journey.Until(answered, what);
    }

    /// <summary>Taps a Mewkin, which says its name. One who has something to tell does that first.</summary>
    public void Greet(PlayerMewkin mewkin, Func<bool> isNamed)
    {
        IDisposable? claim = null;
        while (!isNamed())
        {
            // Nobody calls it away while the finger is on it. One who stands behind something has to go on first.
            Follow(mewkin, () =>
            {
                if (IsAtHand(mewkin))
                    return (claim ??= mewkin.Claims.Take()) is not null && !mewkin.MoveControl.IsMove;
                claim?.Dispose();
                claim = null;
                return false;
            });
            Journey.Play(Journey.Hand.Tap(GripOf(mewkin)));
            Journey.Until(() => isNamed() || IsTalking, $"{mewkin.Name} answers");
            if (!isNamed())
                Journey.Play(Journey.Hand.Tap(GameUI.I.Stacker.Get<UITalkTop>()!.skipBtn));
        }
        claim?.Dispose();
    }

    /// <summary>Some of them work, play or meet: one has time sooner or later.</summary>
    public static PlayerMewkin AwaitMewkin(Journey journey, Func<PlayerMewkin, bool> isWanted)
    {
        PlayerMewkin? found = null;
        journey.Until(
            () => (found = Array.Find(ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin(), mewkin => isWanted(mewkin))) is not null,
            "somebody has time");
        return found!;
    }

    /// <summary>Where a finger takes hold of it.</summary>
    public static Vector2 GripOf(MewkinBase mewkin) => OnScreen(mewkin.Model.SpineJoint.Position);

    /// <summary>It has time, and a finger there meets nobody and nothing else.</summary>
    public static bool IsAtHand(MewkinBase mewkin)
        => IsFree && mewkin.IsFree && GripOf(mewkin) is var place && IsField(place)
            && InputManager.I.ThingAt(place)?.FindInParents<CharaBase>() == mewkin;

    /// <summary>Whoever is looked for may stroll on behind a tree, or out of the picture: then the player follows.</summary>
    public void Follow(MewkinBase mewkin, Func<bool> isInReach)
    {
        for (var begun = Journey.Played; !isInReach();)
        {
            Assert.True(Journey.Played - begun < LongestSearch, $"{mewkin.Name} can't be reached");
            LookAt(mewkin.CachedTransform.Position, 12f, mewkin.Name);
            var patience = Journey.Played + TimeSpan.FromSeconds(4);
            Journey.Until(() => isInReach() || Journey.Played > patience, "a moment has passed");
        }
    }

    static bool IsTalking
        => GameUI.I.Stacker is { Peek: UITalkTop { tapScreenObj.Active: true }, IsProcessing: false } && !CommonUI.I.Shield.IsFilled;
}
