using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What Mewkins do in between, whatever else they are busy with.</summary>
static class GestureMotions
{
    /// <summary>Out of nowhere: flat on the ground, up into the air, and there it is.</summary>
    public static AnimationClip Appear()
    {
        var clip = Clip.Make("appear", 1f).Tail(22, 2);
        clip.Root().Lift((0, 0), (0.1f, 0), (0.3f, 0.22f), (0.46f, 0), (1, 0))
            .Stretch((0, 0.3f), (0.06f, 0.45f), (0.2f, 1.28f), (0.34f, 1.05f), (0.5f, 0.82f), (0.64f, 1.06f), (0.78f, 1), (1, 1));
        clip.Arms().Raise((0, 0), (0.16f, 20), (0.3f, 100), (0.5f, 60), (0.8f, 0), (1, 0));
        clip.Ears().Forward((0, 0), (0.2f, -20), (0.46f, 14), (0.7f, 0), (1, 0));
        return clip.Eyes((0, Eyes.Closed), (0.16f, Eyes.Happy), (0.7f, Eyes.Open)).Mouth((0, Mouth.Shut), (0.16f, Mouth.Wide), (0.7f, Mouth.Shut));
    }

    /// <summary>Two hops, and a moment to be proud of them. The way ahead is the game's.</summary>
    public static AnimationClip Hop()
    {
        var clip = Clip.Make("hop", 1.3f).Tail(24, 3, 10);
        clip.Root().Lift((0, 0), (0.12f, 0), (0.3f, 0.2f), (0.48f, 0), (0.54f, 0), (0.74f, 0.26f), (0.94f, 0), (1.3f, 0))
            .Stretch((0, 1), (0.1f, 0.84f), (0.22f, 1.12f), (0.4f, 1.04f), (0.51f, 0.82f), (0.64f, 1.14f), (0.84f, 1.04f), (0.98f, 0.8f), (1.12f, 1.05f), (1.3f, 1));
        clip.Arms().Raise((0, 0), (0.1f, -10), (0.28f, 80), (0.5f, 30), (0.72f, 104), (0.98f, 40), (1.3f, 0));
        clip.Legs().Forward((0, 0), (0.3f, 22), (0.5f, 0), (0.74f, 22), (0.94f, 0), (1.3f, 0));
        clip.Ears().Forward((0, 0), (0.24f, -16), (0.5f, 12), (0.68f, -16), (0.98f, 14), (1.2f, 0));
        return clip.Eyes((0, Eyes.Open), (0.14f, Eyes.Happy), (1.1f, Eyes.Open)).Mouth((0, Mouth.Shut), (0.14f, Mouth.Wide), (1.1f, Mouth.Shut));
    }

    /// <summary>Understood! A paw goes up to the brow.</summary>
    public static AnimationClip Salute()
    {
        var clip = Clip.Make("salute", 1.2f).Tail(14, 2);
        clip.Head().Pitch((0, 0), (0.2f, 10), (0.42f, -3), (0.9f, 0), (1.2f, 0)).Roll((0, 0), (0.3f, -5), (0.9f, -5), (1.2f, 0));
        clip.RightArm().Raise((0, 0), (0.24f, 122), (0.34f, 112), (0.9f, 112), (1.2f, 0)).Reach((0, 0, 0, 0), (0.24f, 0.1f, 0.05f, 0.06f), (0.9f, 0.1f, 0.05f, 0.06f), (1.2f, 0, 0, 0));
        clip.Root().Stretch((0, 1), (0.12f, 0.96f), (0.28f, 1.04f), (0.42f, 1), (1.2f, 1));
        return clip.Eyes((0, Eyes.Open), (0.2f, Eyes.Wink), (0.95f, Eyes.Open)).Mouth((0, Mouth.Shut), (0.2f, Mouth.Small), (0.6f, Mouth.Shut));
    }
}
