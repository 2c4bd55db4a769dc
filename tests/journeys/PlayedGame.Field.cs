using System.Numerics;
using Mewkin2;
using Mewkin2.Net;

namespace Journeys.Tests;

/// <summary>What the player does on the island itself.</summary>
public sealed partial class PlayedGame
{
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

    /// <summary>Taps a place until it answers. Whoever walks by may take a tap, or has something to tell; then a player tries again.</summary>
    public void Tap(Vector3 place, Func<bool> answered, string what) => Tap(() => OnScreen(place), answered, what);

    /// <summary>What has come home shows a balloon, at the edge of the screen if need be: it leads there, and then unpacks.</summary>
    public void FollowBalloon<T>(Func<bool> answered, string what) where T : UITripStatusIcon
        => Tap(static () => Engine.Input.Hand.CenterOf(Engine.World.Current.Find<T>()!.Owner.Find<UIExpeditionRewardIcon>()!.Owner.Find<Engine.UI.Button>()!.Owner), answered, what);

    /// <param name="where">On the screen.</param>
    public void Tap(Func<Vector2> where, Func<bool> answered, string what)
    {
        var nextTry = TimeSpan.Zero;
        Journey.Until(() =>
        {
            if (answered())
                return true;
            if (IsFree && Engine.Journey.Played >= nextTry)
            {
                Journey.Hand.Tap(where());
                nextTry = Engine.Journey.Played + TimeSpan.FromSeconds(4);
            }
            else if (IsTalking && Journey.Hand.Done)
                Journey.Hand.Tap(GameUI.I.Stacker.Get<UITalkTop>()!.skipBtn);
            return false;
        }, what);
    }

    static bool IsTalking => GameUI.I.Stacker is { Peek: UITalkTop { tapScreenObj.Active: true }, IsProcessing: false } && !CommonUI.I.Shield.IsFilled;

    /// <summary>Taps a Mewkin until it says its name. One who has something to tell does that first.</summary>
    public void Greet(PlayerMewkin mewkin, Func<bool> isNamed)
    {
        for (var tries = 0; !isNamed(); tries++)
        {
            if (tries > 20)
                throw new TimeoutException($"{mewkin.Name} doesn't answer");
            // It may have walked on, and the tap has reached a house.
            if (tries > 0 && !GameUI.I.Stacker.IsEmpty)
                Leave();
            // Or it has gone behind a tree, or out of the picture.
            if (tries > 0)
                LookAt(mewkin.CachedTransform.Position, 12f, mewkin.Name);
            Journey.Until(static () => IsFree, "the island is free");
            // A balloon of somebody else may cover it in part.
            Journey.Play(Journey.Hand.Tap(OnScreen(mewkin.CachedTransform.Position + new Vector3(0, tries % 2 == 0 ? 0.5f : 0.9f, 0))));
            var patience = Engine.Journey.Played + TimeSpan.FromSeconds(4);
            Journey.Until(() => isNamed() || IsTalking || Engine.Journey.Played > patience, "it says its name, or has something else to tell");
            if (IsTalking)
                Journey.Play(Journey.Hand.Tap(GameUI.I.Stacker.Get<UITalkTop>()!.skipBtn));
        }
    }
}
