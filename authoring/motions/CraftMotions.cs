using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What the trades of the island are known by: each can be told from afar.</summary>
static class CraftMotions
{
    public static readonly Func<AnimationClip>[] All = [Roll, PresentWork];

    /// <summary>A pin to and fro, with the whole body behind it.</summary>
    static AnimationClip Roll()
    {
        var clip = Clip.Make("roll", 1.1f).Loop().Tail(14);
        clip.Waist().Pitch((0, 2), (0.5f, 14), (1.1f, 2));
        clip.Spine().Pitch((0, 6), (0.5f, 14), (1.1f, 6));
        clip.Head().Pitch((0, -2), (0.5f, -12), (1.1f, -2)).Swing(z: 4);
        clip.Arms().Forward((0, 52), (0.5f, 82), (1.1f, 52)).Raise((0, -14)).Reach((0, 0, 0, -0.02f), (0.5f, 0, 0.01f, 0.09f), (1.1f, 0, 0, -0.02f));
        return clip.Eyes((0, Eyes.Eager)).Mouth((0, Mouth.Shut));
    }

    /// <summary>Holds something up for everybody to see, and is proud of it.</summary>
    static AnimationClip PresentWork()
    {
        var clip = Clip.Make("present_work", 1.9f).Tail(18, 2);
        clip.Root().Yaw((0, 0), (0.35f, 160), (1.5f, 160), (1.9f, 360)).Stretch((0, 1), (0.35f, 0.95f), (0.55f, 1.06f), (0.8f, 1), (1.9f, 1));
        clip.Spine().Pitch((0, 0), (0.5f, -8), (1.5f, -8), (1.9f, 0));
        clip.Head().Roll((0, 0), (0.6f, 8), (1.1f, -8), (1.5f, 0), (1.9f, 0));
        clip.Arms().Forward((0, 70), (0.4f, 130), (1.5f, 130), (1.9f, 70)).Raise((0, -14)).Reach((0, 0, 0.02f, 0.04f), (0.4f, 0, 0.08f, 0.06f), (1.5f, 0, 0.08f, 0.06f), (1.9f, 0, 0.02f, 0.04f));
        return clip.Eyes((0, Eyes.Open), (0.4f, Eyes.Sparkling), (1.6f, Eyes.Happy)).Mouth((0, Mouth.Shut), (0.4f, Mouth.Wide), (1.6f, Mouth.Shut));
    }
}
