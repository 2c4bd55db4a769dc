using Authoring.Characters;
using Authoring.Models;
using Authoring.Models.Costumes;
using Engine.Animation;
using Vorneth.Sequences;
using Clip = Engine.Animation.Clip;

namespace Authoring.Behaviours.Trips;

/// <summary>A trip with the balloon.</summary>
sealed class BalloonScripts : IContent
{
    const int SiteId = 1303;
    public const int Friends = 3;

    public static string Path => ExpeditionAIHolder.GetAssetPath(SiteId);

    public void Declare(ContentList list)
    {
        list.Add(Path, static () =>
        {
            var (scripts, meadow) = (new ExpeditionAIHolder(), new TripScripts("balloon", Friends));
            scripts.Set(meadow.Conduct(), meadow.Command(), meadow.Travel());
            return scripts;
        });
        list.Add(
            "chara/chr_20019",
            static () => CharaContent.Somebody<UniqueNPC>("chara/chr_20019", MewkinFur.Points, new Muffler("#5DB5AC")));
    }

    static Sequence Fly(string name, AnimationClip way) => Act.OfObject(name, way.Length).Animate(way);

    /// <summary>All that the balloon does, from the rest on its meadow to the clouds.</summary>
    public static void Teach(TripVehicle balloon)
    {
        balloon.idleSequence = Fly("seq_balloon_idle", Sway(Clip.Make("balloon idle", 5f)).Active("cargo", (0, false)).Loop());
        balloon.arriveSequence = Fly("seq_balloon_arrive", Sway(Clip.Make("balloon arrive", 5f)).Active("cargo", (0, true)).Loop());
        balloon.startSequence = Fly("seq_balloon_start", Clip.Make("balloon start", 10f).Active("cargo", (0, false))
            .Bone("vessel").Move((0, 0, 0, 0), (1f, 0, -0.03f, 0), (2.2f, 0, 0.5f, 0), (5f, 1.5f, 5f, 0.5f), (10f, 12f, 21f, 6f))
            .Roll((0, 0), (2f, 3), (3.4f, -3), (5f, 4), (10f, 2)));
        balloon.returnSequence = Fly("seq_balloon_return", Clip.Make("balloon return", 10f).Active("cargo", (0, true))
            .Bone("vessel")
            .Move((0, 12f, 21f, 6f), (5.5f, 1.2f, 4.5f, 0.4f), (8.6f, 0, 0.15f, 0), (9f, 0, 0, 0), (9.4f, 0, 0.1f, 0), (10f, 0, 0, 0))
            .Roll((0, -4), (4f, 3), (7f, -3), (10f, 0)));
        balloon.skipSequence = Fly("seq_balloon_skip", Clip.Make("balloon skip", 2f).Active("cargo", (0, true))
            .Bone("vessel").Move((0, 0.4f, 7f, 0), (1.3f, 0, 0, 0), (1.6f, 0, 0.25f, 0), (2f, 0, 0, 0)).Roll((0, 0), (1.3f, 5), (2f, 0)));
        balloon.flipSequence = Fly("seq_balloon_flip", Clip.Make("balloon flip", 1.2f)
            .Active("cargo", (0, true), (0.5f, false))
            .Bone("vessel")
            .Lift((0, 0), (0.5f, 0.16f), (1.2f, 0))
            .Roll((0, 0), (0.5f, 4), (1.2f, 0)));
    }

    static ClipMaker Sway(ClipMaker clip)
    {
        clip.Bone("vessel").Sway(y: 0.025f).Swing(x: 0.8f, z: 1.2f, late: 0.25f);
        return clip;
    }
}
