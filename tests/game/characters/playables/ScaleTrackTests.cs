/*
 * Plays two overlapping scale clips on one object and checks the blend and the size after
 * stopping.
 */
using System.Numerics;
using Engine.Animation;
using Mewkin2.Timeline;

namespace Game.Tests.Field;

public sealed class ScaleTrackTests
{
    [Fact]
    public void Sizes_blend_where_clips_overlap_and_end_as_they_began()
    {
        var world = new World();
        var thing = new SceneObject("thing");
        thing.Transform.LocalScale = new Vector3(3);
        var director = thing.Add<TimelineDirector>();
        director.Timeline = new Engine.Animation.Timeline("sizes", new ScaleTrack
        {
            Name = "Size",
            Clips = [new ScaleClip { Scale = 1, Length = 1 }, new ScaleClip { Scale = 2, Start = 0.5f, Length = 1 }],
        });
        director.SetBinding("Size", thing);
        director.Play();
        // The clips overlap from 0.5 to 1, so 0.75 is halfway and gives 1.5 from sizes 1 and 2.
        director.Time = 0.75f;
        director.Evaluate();
        Assert.Equal(1.5f, thing.Transform.LocalScale.X, 0.01f);
        director.Stop();
        // The size from before, which neither clip uses, has to come back.
        Assert.Equal(new Vector3(3), thing.Transform.LocalScale);
        world.Step(0.1f);
    }
}
