using Mewkin2;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.PlayableChara;

namespace Authoring.Behaviours.Work;

// Ways around what stands in a house.
sealed partial class Shift
{
    /// <summary>Around what stands there, to a point of a way; whoever is in the way is waited for.</summary>
    public Shift Walk(int way, int point, float speed = WalkSpeed)
    {
        at = new(craft.Ways[way].Points[point], 0f);
        return Then($"walk to {point}", new MoveToPathPointViaAnotherPath { Name = "walk", PathId = way, Point = $"{point}", Speed = speed });
    }

    /// <summary>Once along the points of a way, with all that is to be done there; then the Mewkin looks where the point does.</summary>
    public Shift Round(int way, int points, float speed = WalkSpeed)
    {
        Then("which point?", new GetNearMovePoint { Name = "nearest", PathId = way });
        for (var i = 0; i < points; i++)
            Then($"on {i}", new PathMoveNext { Name = "on", PathId = way, Speed = speed }).Then($"look {i}", new PathApplyRotate { Name = "look", PathId = way, Duration = 0.2f });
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
        => Then("mine now", new UseMovePoint { Name = "take the ice", PathId = way, Point = FirstPoint }, new GetNearMovePoint { Name = "nearest", PathId = way })
            .Then("look ahead", new PathRotateNext { Name = "look ahead", PathId = way, Duration = 0.25f })
            .Then("skate", new PathMoveCurve { Name = "skate", PathId = way, Speed = speed, Sequence = Acts.Of($"seq_{name}_skate".Replace(' ', '_'), "skate") })
            .Then("yours", new PathRelease { Name = "leave the ice", PathId = way });

    /// <summary>If somebody is on that way right now, it is worth a look.</summary>
    public Shift Watch(int way, params string[] words)
    {
        const string ahead = "Ahead";
        var fork = Add("anybody there?", new PathToBlackBoard { Name = "where one passes", PathId = way, Point = $"{craft.Ways[way].Points.Length / 2}", Key = ahead });
        open.Clear();
        open.Add((fork, [When.Done, new ConditionMovePointUsedParam { Name = "somebody is", PathId = way, Point = FirstPoint }]));
        Then("look", new LookAtTransformStart { Name = "look there", Axis = Axis.Pitch | Axis.Yaw }.Reads(static p => p.Target, ahead), Steps.Say(words)).Do("clap", 2).Then("back to work", Steps.LookAway());
        open.Add((fork, [When.Done]));
        return this;
    }

    const string FirstPoint = "0";
}
