using System.Numerics;
using Engine.Animation;
using Xunit;

namespace Engine.Tests;

public sealed class TimelineTests
{
    readonly World world = new();
    readonly SceneObject stage = new("Stage");
    readonly TimelineDirector director;

    public TimelineTests() => director = stage.Add<TimelineDirector>();

    [Serializable]
    public sealed class SizeTrack : TimelineTrack
    {
        public override Type BindingType => typeof(Transform);
        public override TrackMixer CreateMixer() => new Mixer();

        sealed class Mixer : TrackMixer
        {
            Vector3 before;
            protected override void OnStart() => before = ((Transform)Bound!).LocalScale;
            protected override void OnFrame(float from, float time)
            {
                var size = 0f;
                foreach (var input in Inputs)
                    size += input.Weight * ((SizeClip)input.Clip).Size;
                ((Transform)Bound!).LocalScale = new Vector3(size);
            }
            protected override void OnStop() => ((Transform)Bound!).LocalScale = before;
        }
    }

    [Serializable]
    public sealed class SizeClip : TimelineClip
    {
        public float Size;
    }

    public sealed class Band : Component
    {
        public int Played;
        public void Play() => Played++;
    }

    static Timeline Sizes() => new("sizes", new SizeTrack
    {
        Name = "Size",
        Clips = [new SizeClip { Size = 4, Start = 0.5f, Length = 0.5f }, new SizeClip { Size = 2, Length = 0.75f }],
    });

    float Size => stage.Transform.LocalScale.X;

    void Run(int steps)
    {
        for (var i = 0; i < steps; i++)
            world.Step(0.125f);
    }

    [Fact]
    public void Overlapping_clips_blend_and_the_end_puts_things_back()
    {
        director.Timeline = Sizes();
        director.SetBinding("Size", stage);
        director.Play();
        Run(2);
        Assert.Equal(2f, Size);
        Run(3);
        Assert.Equal(3f, Size, 0.001f); // half way from one to the other
        director.Pause();
        Run(1);
        Assert.Equal((0.625f, false), (director.Time, director.IsPlaying));
        director.Play();
        Run(2);
        Assert.Equal(4f, Size);
        Run(1);
        Assert.Equal((1f, false, 0f), (Size, director.IsPlaying, director.Time));
    }

    [Fact]
    public void It_holds_its_end_jumps_and_loops()
    {
        director.Timeline = Sizes();
        director.SetBinding("Size", stage.Transform);
        director.AtEnd = TimelineEnd.Hold;
        director.Time = 0.875f;
        director.Evaluate();
        Assert.Equal(4f, Size);
        director.Play();
        Run(3);
        Assert.Equal((4f, false, 1f), (Size, director.IsPlaying, director.Time));
        director.AtEnd = TimelineEnd.Loop;
        director.Play();
        Run(10);
        Assert.Equal((2f, true, 0.25f), (Size, director.IsPlaying, director.Time));
        director.Stop();
        Assert.Equal(1f, Size);
    }

    [Fact]
    public void Events_are_told_once_a_turn_and_bindings_survive_copies()
    {
        var band = stage.Add<Band>();
        AnimationClip song = Clip.Make("song", 0.5f).Event(0, nameof(Band.Play)).Event(0.25f, nameof(Band.Play));
        director.Timeline = new Timeline("show", new AnimationTrack { Name = "Band", Clips = [new AnimationPart(song, 0)] });
        director.AtEnd = TimelineEnd.Loop;
        director.SetBinding("Band", stage.Add<Animator>());

        var copy = stage.Copy();
        Assert.Same(copy.Get<Animator>(), copy.Get<TimelineDirector>()!.GetBinding("Band"));
        copy.Get<TimelineDirector>()!.Play();
        Run(4);
        // Two in the first turn; the second one has just begun.
        Assert.Equal((0, 3), (band.Played, copy.Get<Band>()!.Played));
        copy.Get<Animator>()!.Destroy();
        Run(4);
        Assert.Equal(3, copy.Get<Band>()!.Played);
    }

    [Fact]
    public void A_playing_timeline_takes_no_memory()
    {
        AnimationClip sway = Clip.Make("sway", 1f).Loop().Bone("Stage").Swing(z: 10);
        stage.Add<Animator>();
        director.Timeline = new Timeline("show",
            new AnimationTrack { Name = "Cat", Clips = [new AnimationPart(sway, 0f, 100f)] },
            new SizeTrack { Name = "Size", Clips = [new SizeClip { Length = 100f }] });
        foreach (var track in director.Timeline.Tracks)
            director.SetBinding(track.Name, stage);
        director.Play();

        Assert.Equal(0, Timing.BytesOf(20, () => Run(1)));
        Assert.True(director.IsPlaying);
    }

    [Fact]
    public void Animations_play_over_the_animators_own()
    {
        var animator = stage.Add<Animator>();
        AnimationClip rise = Clip.Make("rise", 1f).Bone("Stage").Lift((0, 0), (1, 1));
        director.Timeline = new Timeline("show", new AnimationTrack
        {
            Name = "Cat",
            Clips = [new AnimationPart(rise, 0.25f) { Speed = 2f, Skip = 0.5f }],
        });
        director.SetBinding("Cat", animator);
        director.Play();
        Run(3);
        Assert.Equal(0.75f * 0.75f * 1.5f, stage.Transform.LocalPosition.Y, 0.01f);
        director.Stop();
        Run(1);
        Assert.Equal(0f, stage.Transform.LocalPosition.Y);
    }
}
