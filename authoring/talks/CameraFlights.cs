/*
 * Builds one camera flight in two forms: a template that plays it through an animator, and a
 * timeline scene that adds sounds and fades to the same movement. Both start from Make, which sets
 * up a moving eye and a target to look at, and take their movement from Way. The parts find each
 * other by name: the clip moves the children "eye" and "target", and the timeline's tracks are
 * bound by their own names. Renaming one side alone breaks the link.
 */
using Engine.Animation;
using Mewkin2.Timeline;

namespace Authoring.Talks;

/// <summary>Where the camera goes by itself while somebody tells of it.</summary>
sealed class CameraFlights : IContent
{
    /// <summary>Once around the island, from the sea to its middle.</summary>
    public const string AroundTheIsland = "around_the_island";

    /// <summary>
    /// Seconds is the length of the clip, of its part in the timeline and the time of the last
    /// keys. It must stay above 5.2, the eye's last fixed key, or the keys fall out of order. What
    /// closes the scene is counted back from it: 6.5 - 0.6 = 5.9.
    /// </summary>
    const float Seconds = 6.5f, Curtain = 0.6f;

    public void Declare(ContentList list)
    {
        list.Add($"camera/{AroundTheIsland}", static () =>
        {
            var flight = Make();
            // Here the animator gets a controller whose one state plays the flight, so this form
            // needs no timeline.
            flight.Add<Animator>().Controller = new ControllerMaker("flight").Layer("Base Layer").State("Fly", Way());
            return Template.From(flight);
        });
        // The same as a scene, which other things may join.
        list.Add(TimelinePlayer.GetPath(AroundTheIsland), static () =>
        {
            var scene = Make();
            var player = scene.Add<TimelinePlayer>();
            (player.director, player.HasCameraControl) = (scene.Add<TimelineDirector>(), true);
            // The closing fade begins at 5.9 and lasts 0.6, so it ends at 6.5 together with the
            // flight; its sound starts at the same moment. The opening fade runs from 0.05 to
            // 0.65, while the camera is already moving.
            player.director.Timeline = new Timeline(AroundTheIsland,
                new AnimationTrack { Name = "Flight", Clips = [new AnimationPart(Way(), 0, Seconds)] },
                new SoundTrack
                {
                    Name = "Sounds",
                    Clips =
                    [
                        new SoundClip { SoundId = SE_ID.OCEANMAP_OPEN_TAP_AREA, Start = 0.1f },
                        new SoundClip { SoundId = SE_ID.UI_StartTalkFade, Start = Seconds - Curtain },
                    ],
                },
                new FadeTrack
                {
                    Name = "Curtain",
                    Clips =
                    [
                        new FadeClip { IsIn = true, Start = 0.05f, Length = Curtain },
                        new FadeClip { Start = Seconds - Curtain, Length = Curtain },
                    ],
                });
            // Bindings go by track name, so these three strings must match the names given above.
            // The animator has no controller in this form, as the "Flight" track brings the clip.
            player.director.SetBinding("Flight", scene.Add<Animator>());
            player.director.SetBinding("Sounds", player);
            player.director.SetBinding("Curtain", player);
            return Template.From(scene);
        });
    }

    /// <summary>
    /// Each call gives a new rig, so the two templates share no objects.
    /// </summary>
    static SceneObject Make()
    {
        var flight = SceneObject.Draft("flight");
        var leads = flight.Add<CameraFlight>();
        // Both are children of the flight, under the very names that Way animates.
        leads.eye = new SceneObject("eye", flight.Transform).Transform;
        leads.target = new SceneObject("target", flight.Transform).Transform;
        // The virtual camera's data points to the same two transforms as the flight, so both
        // follow what the clip moves.
        var end = flight.Add<CameraVirtualData>();
        (end.lastCameraTransform, end.lastLookAt) = (leads.eye, leads.target);
        return flight;
    }

    static AnimationClip Way()
    {
        var way = Clip.Make("flight", Seconds);
        // Each key is a time and then a place. Seen from above, the eye turns about 280 degrees
        // around the origin while its distance shrinks from about 33 to 16.5. It climbs from 12 to
        // 16 on the way and comes down to 7 at the end.
        way.Bone("eye").Move((0, -30, 12, -14), (1.8f, -21, 15, 16), (3.6f, 10, 16, 25), (5.2f, 20, 13, -6), (Seconds, 4, 7, -16));
        // The target stays near the middle, so the eye's movement makes the turn; only towards the
        // end does it shift to z = -4, on the side where the eye comes to rest.
        way.Bone("target").Move((0, 0, 0.5f, 2), (3.6f, 0, 0.5f, 1), (Seconds, 0, 1, -4));
        return way;
    }
}
