using Authoring.Models.Houses;
using Engine.Animation;

namespace Authoring.Behaviours.Work;

// How machines move.
abstract partial class Craft
{
    static readonly Vector3 Small = new(0.2f);

    /// <summary>Gives way and comes back, so many times a loop.</summary>
    protected static Func<AnimationClip> Squash(float seconds, float low, float high = 1.06f, int times = 1) => () =>
    {
        var clip = Clip.Make("squash", seconds).Loop();
        clip.Bone(HouseInsides.MovingPart)
            .Stretch([.. Enumerable.Range(0, times * 2 + 1).Select(i => (i * seconds / (times * 2), i % 2 == 0 ? high : low))]);
        return clip;
    };

    /// <summary>Sways by so many degrees about each axis, and up and down by so much.</summary>
    protected static Func<AnimationClip> Sway(float seconds, float x = 0f, float y = 0f, float z = 0f, float lift = 0f, float late = 0f)
        => () =>
        {
            var clip = Clip.Make("sway", seconds).Loop();
            clip.Bone(HouseInsides.MovingPart).Swing(x, y, z, late: late).Sway(y: lift, late: late);
            return clip;
        };

    /// <summary>Pushed down and drawn up again.</summary>
    protected static Func<AnimationClip> Plunge(float seconds, float depth) => () =>
    {
        var clip = Clip.Make("plunge", seconds).Loop();
        clip.Bone(HouseInsides.MovingPart).Lift((0, 0), (seconds * 0.44f, -depth), (seconds, 0));
        return clip;
    };

    /// <summary>Comes up, stands for a while, and begins anew.</summary>
    protected static Func<AnimationClip> Grow(float seconds) => () =>
    {
        var clip = Clip.Make("grow", seconds).Loop();
        clip.On<Transform>(HouseInsides.MovingPart).Set(
            part => part.LocalScale, (0, Small), (seconds * 0.5f, Vector3.One * 1.12f), (seconds * 0.55f, Vector3.One),
            (seconds * 0.93f, Vector3.One), (seconds, Small));
        return clip;
    };
}
