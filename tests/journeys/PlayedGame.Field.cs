using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Mewkin2;
using Xunit;

namespace Journeys.Tests;

/// <summary>What the player does on the island itself.</summary>
public sealed partial class PlayedGame
{
    const int MostTries = 20;

    /// <summary>Nothing else goes on, and the island takes taps.</summary>
    public static bool IsFree => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled && !CameraManager.I.Control.IsControlStop;

    public static Vector2 OnScreen(Vector3 place)
    {
        var point = CameraManager.I.Main.WorldToScreenPoint(place);
        return new(point.X, point.Y);
    }

    /// <summary>Brings a place into the middle of the picture.</summary>
    public void LookAt(Vector3 place, float distance, string what)
    {
        var isThere = false;
        Journey.Until(static () => IsFree, "nothing else goes on");
        CameraManager.I.Control.MoveLookAtAndDistance(place, distance, 0.3f, onComplete: () => isThere = true, autoXRotation: true);
        Journey.Until(() => isThere && IsFree, $"the camera finds {what}");
    }

    /// <summary>Taps a place, which has to answer.</summary>
    public void Tap(Vector3 place, Func<bool> answered, string what) => Tap(() => OnScreen(place), answered, what);

    /// <summary>What has come home shows a balloon, at the edge of the screen if need be: it leads there, and then unpacks.</summary>
    public void FollowBalloon<T>(Func<bool> answered, string what) where T : UITripStatusIcon
        => Tap(static () => Hand.CenterOf(World.Current.Find<T>()!.Owner.Find<UIExpeditionRewardIcon>()!.Owner.Find<Button>()!.Owner), answered, what);

    /// <summary>Another tap follows only where the last one was taken for something else: a tap that is lost is a fault.</summary>
    /// <param name="where">On the screen.</param>
    /// <param name="answered">Whether it has.</param>
    /// <param name="what">The answer.</param>
    public void Tap(Func<Vector2> where, Func<bool> answered, string what)
    {
        for (var tries = 0; !AwaitFreeIsland(answered, what); tries++)
        {
            Assert.True(tries < MostTries, $"somebody is always in the way: {what}");
            if (!IsDiverted(where(), IsInTheWay))
                break;
            AwaitForAWhile(answered);
        }
        Journey.Until(answered, what);
    }

    /// <summary>Whoever walks by, and a house that is still in its parcel or hands over its products first.</summary>
    static bool IsInTheWay(SceneObject touched) => touched.FindInParents<CharaBase>() is not null
        || touched.FindInParents<FacilityControl>() is { } house && (World.Current.Find<FacilityBuildDirection>() is not null || house.HasProductsInSight || house.CollectIcon.OrNull() is { IsIconsActiveSelf: true });

    /// <summary>Taps once. What floats over the island may take that, or something on it.</summary>
    bool IsDiverted(Vector2 point, Func<SceneObject, bool> isInTheWay)
    {
        var isDiverted = true;
        InputManager.OnTapUpGlobal += Look;
        Journey.Play(Journey.Hand.Tap(point));
        InputManager.OnTapUpGlobal -= Look;
        return isDiverted;

        void Look(Vector2 at, SceneObject? touched) => isDiverted = !IsFree || touched is not null && isInTheWay(touched);
    }

    /// <summary>A talk that comes in between is skipped.</summary>
    /// <returns>Whether the answer came first.</returns>
    bool AwaitFreeIsland(Func<bool> answered, string what)
    {
        while (true)
        {
            Journey.Until(() => answered() || IsFree || IsTalking, what);
            if (answered() || IsFree)
                return answered();
            Journey.Play(Journey.Hand.Tap(GameUI.I.Stacker.Get<UITalkTop>()!.skipBtn));
        }
    }

    void AwaitForAWhile(Func<bool> answered)
    {
        var patience = Journey.Played + TimeSpan.FromSeconds(4);
        Journey.Until(() => answered() || IsTalking || Journey.Played > patience, "a while passes");
    }

    static bool IsTalking => GameUI.I.Stacker is { Peek: UITalkTop { tapScreenObj.Active: true }, IsProcessing: false } && !CommonUI.I.Shield.IsFilled;

    /// <summary>Taps a Mewkin until it says its name. One who has something to tell does that first.</summary>
    public void Greet(PlayerMewkin mewkin, Func<bool> isNamed)
    {
        for (var tries = 0; !isNamed(); tries++)
        {
            Assert.True(tries < MostTries, $"{mewkin.Name} can't be reached");
            // It may have walked on, and the tap has reached a house.
            if (tries > 0 && !GameUI.I.Stacker.IsEmpty && GameUI.I.Stacker.Peek is not UITalkTop)
                Leave();
            AwaitFreeIsland(static () => false, "the island is free");
            // Or it has gone behind a tree, or out of the picture.
            if (tries > 0)
                LookAt(mewkin.CachedTransform.Position, 12f, mewkin.Name);
            var isReached = false;
            // A balloon of somebody else may cover it in part.
            IsDiverted(OnScreen(mewkin.CachedTransform.Position + new Vector3(0, tries % 2 == 0 ? 0.5f : 0.9f, 0)),
                touched => isReached = touched.FindInParents<PlayerMewkin>() == mewkin && mewkin.IsFree);
            AwaitForAWhile(isNamed);
            Assert.False(isReached && IsFree && !isNamed(), $"{mewkin.Name} was touched, and doesn't answer");
        }
    }
}
