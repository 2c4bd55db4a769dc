using System.Numerics;

namespace Journeys.Tests;

/// <summary>From one island to another, once the ferry is whole.</summary>
public sealed partial class PlayedGame
{
    static MapViewTransition Way => GameUI.I.MapViewTransition;

    public static int Here => FieldManager.I.CurrentArea!.AreaId;

    /// <summary>Nothing else goes on, and no voyage either.</summary>
    public static bool IsAshore => IsFree && !Way.IsEndTransitionCloud && !Way.IsPlayingMapAnimation;

    /// <param name="areaId">Where to.</param>
    /// <param name="openMap">Usually the map is just there.</param>
    /// <param name="reminder">The picture of what tells on the way when the player was there last.</param>
    /// <returns>The seconds from the tap to the other island.</returns>
    public double Sail(int areaId, Action? openMap = null, string? reminder = null)
    {
        Journey.Until(static () => IsAshore, "nothing else goes on");
        (openMap ?? UIOpen.OpenMapView)();
        Journey.Until(
            static () => Way.IsMapView && !Way.IsPlayingMapAnimation && !CommonUI.I.Shield.IsFilled && CommonUI.I.Stacker.IsEmpty,
            "the map is there");
        var left = Journey.Played;
        TapIsland(areaId);
        if (reminder is not null)
        {
            Journey.Until(
                static () => GameUI.I.Top.moveArea is { canvasGroup.Alpha: 1f, tweenAnimationPlayer.PlayingSequnece: null },
                "the player is reminded of the last visit");
            TakePicture(reminder);
        }
        Journey.Until(() => Here == areaId && IsAshore, $"the player is on island {areaId}");
        return (Journey.Played - left).TotalSeconds;
    }

    public void TapIsland(int areaId)
    {
        var island = MapViewUIManager.I.AreaObjects.Find(island => island.AreaId == areaId)!;
        var place = MapViewUIManager.I.Camera.WorldToScreen(island.Transform.Position + new Vector3(0, 0.4f, 0));
        Journey.Play(Journey.Hand.Tap(new Vector2(place.X, place.Y)));
    }
}
