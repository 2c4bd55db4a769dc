/*
 * Builds the clips of working: hammering, kneading, waiting for work and pausing from it. Each
 * method makes a clip of its own and shares nothing with the others. Within a clip the bones are
 * tied together only by equal key times, so a moment such as a blow has to be moved in every track
 * at once. All but Break loop, and their keyed tracks end as they begin.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What paws do for a living.</summary>
static class WorkMotions
{
    /// <summary>Reaches far back, strikes down fast, and lets the blow shake the body.</summary>
    public static AnimationClip Hammer()
    {
        var clip = Clip.Make("hammer", 0.9f).Loop().Tail(12);
        clip.Root().Stretch((0, 1), (0.38f, 1.05f), (0.52f, 0.93f), (0.66f, 1.01f), (0.9f, 1));
        clip.Waist().Yaw((0, -4), (0.38f, 10), (0.52f, -10), (0.9f, -4));
        // The blow lands at 0.52, where root, waist, spine and both arms have a key. The spine
        // goes from -7 to 19 and eases off from there.
        clip.Spine().Pitch((0, 6), (0.38f, -7), (0.52f, 19), (0.64f, 13), (0.9f, 6));
        // Nods at 0.6, and the ears flop at 0.58: both come after the blow, as its echo.
        clip.Head().Pitch((0, 4), (0.38f, 2), (0.52f, 1), (0.6f, 8), (0.9f, 4));
        // Raising the arm by 94 degrees takes 0.36 seconds, striking down by 106 only the 0.1 from
        // 0.42 to 0.52; that difference gives the blow its force.
        clip.RightArm().Raise((0, -10), (0.36f, 84), (0.42f, 80), (0.52f, -26), (0.64f, -16), (0.9f, -10))
            .Forward((0, 62), (0.36f, 12), (0.52f, 74), (0.64f, 66), (0.9f, 62))
            .Reach((0, 0, 0, 0.03f), (0.38f, 0.07f, 0.05f, 0.07f), (0.52f, 0, -0.02f, 0.06f), (0.9f, 0, 0, 0.03f));
        clip.RightHand().Raise((0, 0), (0.36f, 26), (0.52f, -14), (0.9f, 0));
        clip.LeftArm().Forward((0, 66), (0.4f, 72), (0.52f, 60), (0.9f, 66)).Raise((0, -22));
        clip.Ears().Forward((0, 0), (0.52f, 0), (0.58f, 18), (0.7f, -6), (0.9f, 0));
        return clip.Eyes((0, Eyes.Eager), (0.5f, Eyes.Closed), (0.66f, Eyes.Eager));
    }

    /// <summary>Pushes with the weight of the body, left and right in turn.</summary>
    public static AnimationClip Knead()
    {
        var clip = Clip.Make("knead", 1.2f).Loop().Tail(16);
        clip.Waist().Swing(z: 5, y: 6);
        // Swings twice in a loop, and the waist once, so there is a push for each paw.
        clip.Spine().Pitch((0, 16)).Swing(x: 5, times: 2);
        clip.Head().Pitch((0, -6)).Swing(x: 4, times: 2, late: 0.2f).Swing(z: -4);
        clip.Arms().Forward((0, 64)).Stride(22).Raise((0, -24)).Reach((0, 0, 0, 0.03f));
        return clip.Eyes((0, Eyes.Smile));
    }

    /// <summary>Arms behind its back, one foot tapping: it isn't impatient, only ready.</summary>
    public static AnimationClip Wait()
    {
        var clip = Clip.Make("wait", 2.4f).Loop().Tail(22, 2);
        clip.Root().Stretch((0, 1), (0.6f, 1.015f), (1.2f, 1), (1.8f, 1.015f), (2.4f, 1));
        clip.Waist().Yaw((0, -4), (1.2f, 4), (2.4f, -4));
        // Looks to one side and then the other; the blink from 1.1 to 1.25 falls into the turn
        // between them.
        clip.Head().Yaw((0, -12), (0.9f, -12), (1.3f, 14), (2.1f, 14), (2.4f, -12)).Roll((0, 3), (1.2f, -3), (2.4f, 3));
        clip.Arms().Forward((0, -38)).Raise((0, 4));
        // Two taps, a rest, one more tap and a longer rest, so that it doesn't sound like a clock.
        clip.Bone("j_leg_r").Pitch((0, 0), (0.15f, -16), (0.3f, 0), (0.45f, -16), (0.6f, 0), (1.2f, 0), (1.35f, -16), (1.5f, 0), (2.4f, 0));
        return clip.Eyes((0, Eyes.Open), (1.1f, Eyes.Closed), (1.25f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (1.5f, Mouth.Small), (1.9f, Mouth.Shut));
    }

    /// <summary>Wipes its brow and takes a breath.</summary>
    public static AnimationClip Break()
    {
        var clip = Clip.Make("break", 2.6f).Tail(12, 2);
        clip.Root().Stretch((0, 1), (1.7f, 1), (2, 0.95f), (2.6f, 1));
        clip.Spine().Pitch((0, 0), (0.3f, -6), (1.4f, -4), (1.9f, 10), (2.6f, 0));
        // The head rolls against the wiping paw, with keys at the same 0.4, 0.7, 1 and 1.3.
        clip.Head().Pitch((0, 0), (0.35f, -8), (1.4f, -6), (1.9f, 12), (2.6f, 0))
            .Roll((0, 0), (0.4f, 8), (0.7f, -4), (1, 8), (1.3f, -4), (1.7f, 0));
        clip.RightArm().Forward((0, 0), (0.4f, 128), (1.4f, 128), (1.8f, 0)).Raise((0, 0), (0.4f, -20), (1.4f, -20), (1.8f, 0))
            .Reach(
                (0, 0, 0, 0), (0.4f, 0.05f, 0.14f, 0.16f), (0.7f, -0.06f, 0.15f, 0.2f), (1, 0.05f, 0.14f, 0.16f),
                (1.3f, -0.06f, 0.15f, 0.2f), (1.8f, 0, 0, 0));
        return clip.Eyes((0, Eyes.Closed), (1.5f, Eyes.HalfClosed), (2.3f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (1.7f, Mouth.Small), (2.2f, Mouth.Shut));
    }
}
