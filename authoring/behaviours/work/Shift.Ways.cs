using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.FacilityChara.Object.Door;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.Playable.Object.Door;
using Mewkin2.VisualScripting.PlayableChara;
using OpenClose = Mewkin2.VisualScripting.FacilityChara.Object.Door.OpenClose;

namespace Authoring.Behaviours.Work;

// Ways around what stands in a house.
sealed partial class Shift
{
    /// <summary>Around what stands there, to a point of a way; whoever is in the way is waited for.</summary>
    public Shift Walk(int way, int point, float speed = WalkSpeed)
    {
        at = new(craft.Ways[way].Points[point], 0f);
        return Then($"walk to {point}", new MoveToPathPointViaAnotherPath
        {
            Name = "walk", PathId = way, Point = $"{point}", Speed = speed,
        });
    }

    /// <summary>Once along the points of a way, with all that is to be done there; then the Mewkin looks where the point does.</summary>
    public Shift Round(int way, int points, float speed = WalkSpeed)
    {
        Then("which point?", new GetNearMovePoint { Name = "nearest", PathId = way });
        for (var i = 0; i < points; i++)
            Then($"on {i}", new PathMoveNext { Name = "on", PathId = way, Speed = speed })
                .Then($"look {i}", new PathApplyRotate { Name = "look", PathId = way, Duration = 0.2f });
        return Then("free the way", new PathRelease { Name = "free", PathId = way });
    }

    /// <summary>On along a way for so long, lost in thought, and then on to a point of it.</summary>
    public Shift Wander(int way, float seconds, int point, float speed = WalkSpeed)
    {
        var wander = Add("wander", new PathMoveLoop { Name = "round and round", PathId = way, Speed = speed });
        open.Clear();
        open.Add((wander, [When.After(seconds)]));
        at = new(craft.Ways[way].Points[point], 0f);
        return Then($"on to {point}", new PathMoveTo { Name = "on", PathId = way, Point = $"{point}", Speed = speed });
    }

    /// <summary>Glides once around, if nobody else does. Whoever starts looks ahead first.</summary>
    public Shift Skate(int way, float speed = 1.5f)
        => Then(
            "mine now", new UseMovePoint { Name = "take the ice", PathId = way, Point = FirstPoint },
            new GetNearMovePoint { Name = "nearest", PathId = way })
            .Then("look ahead", new PathRotateNext { Name = "look ahead", PathId = way, Duration = 0.25f })
            .Then("skate", new PathMoveCurve
            {
                Name = "skate",
                PathId = way,
                Speed = speed,
                Sequence = Acts.Of($"seq_{name}_skate".Replace(' ', '_'), "skate"),
            })
            .Then("yours", new PathRelease { Name = "leave the ice", PathId = way });

    /// <summary>If somebody is on that way right now, it is worth a look.</summary>
    public Shift Watch(int way, params string[] words)
    {
        const string ahead = "Ahead";
        var fork = Add("anybody there?", new PathToBlackBoard
        {
            Name = "where one passes", PathId = way, Point = $"{craft.Ways[way].Points.Length / 2}", Key = ahead,
        });
        open.Clear();
        open.Add((fork, [When.Done, new ConditionMovePointUsedParam { Name = "somebody is", PathId = way, Point = FirstPoint }]));
        Then(
            "look",
            new LookAtTransformStart { Name = "look there", Axis = Axis.Pitch | Axis.Yaw }.Reads(static p => p.Target, ahead),
            Steps.Say(words))
            .Do("clap", 2).Then("back to work", Steps.LookAway());
        open.Add((fork, [When.Done]));
        return this;
    }

    /// <summary>Around what stands there, and then straight to a spot beside the way.</summary>
    public Shift GoAround(int way, int spot, float speed = WalkSpeed)
    {
        var place = craft.Places[spot];
        walks.Add((new(craft.Ways[way].Points.MinBy(point => Vector3.DistanceSquared(point, place.At)), 0f), place));
        at = place;
        return Then($"around to {spot}", new MoveToTransformViaPath { Name = "go around", PathId = way, Target = spot, Speed = speed });
    }

    /// <summary>Goes its rounds, with something to say on the way, until it has come to a point.</summary>
    public Shift Patrol(int way, float seconds, int point, params string[] words)
        => Then("set out", new GetNearMovePoint { Name = "nearest", PathId = way }).Then(
            "on its rounds",
            new PathMoveAround { Name = "set out", PathId = way, Speed = 0.55f },
            Steps.Say(words),
            Steps.Wait(seconds))
            .Then("stand", new Mewkin2.VisualScripting.PlayableChara.MoveStop { Name = "stand" }).Walk(way, point);

    /// <summary>After whoever is there already, and not before the door is wide open.</summary>
    public Shift Through(int door)
    {
        var ask = Add("is the way free?");
        open.Clear();
        open.Add((ask, [When.Done, new IsInUse { Name = "somebody is in the door", Index = door }]));
        Then("after you", Steps.Mumble("おさきに どうぞニャ"), Steps.Wait(1.5f));
        open.Add((ask, [When.Done]));
        var wait = Add("open it", new OpenClose { Name = "open", Index = door, IsOpen = true });
        open.Clear();
        open.Add((wait, [new IsOpened { Name = "wide open", Index = door }]));
        open.Add((wait, [When.After(1.5f)]));
        return this;
    }

    public Shift Shut(int door) => Then("shut it", new OpenClose { Name = "close", Index = door }, Steps.Wait(0.3f));

    const string FirstPoint = "0";
}
