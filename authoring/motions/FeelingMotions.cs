/*
 * Builds the clips for moods and for dealing with others, each from scratch on every call and with
 * no shared state. A method makes a named clip of a fixed length, lays keys of (time, value) on
 * groups of joints, and sets the face last through Face.Eyes and Face.Mouth. In the looping clips
 * the joint keys end on the value they began with, or the pose would jump at the seam; the others
 * come back to rest instead. Key times are absolute, so a new length means moving the keys too.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What a Mewkin shows of its heart.</summary>
static class FeelingMotions
{
    /// <summary>Leans towards the other one, nods along and explains with both paws.</summary>
    public static AnimationClip Talk()
    {
        // Spoken in two phrases: the right arm works from 0 to 0.85 and is back at rest by 1.3,
        // while the left waits until 1.2 and works until 2. The mouth stays shut from 0.95 to 1.25
        // between them, and again from 1.95 to the end, so the loop has a pause for breath.
        var clip = Clip.Make("talk", 2.4f).Loop().Tail(14, 1);
        clip.Root().Stretch((0, 1), (0.3f, 1.02f), (0.6f, 1), (1.5f, 1.02f), (1.8f, 1), (2.4f, 1));
        clip.Spine().Pitch((0, 3), (0.6f, 6), (1.2f, 2), (1.8f, 6), (2.4f, 3));
        clip.Head().Pitch((0, 0), (0.2f, 7), (0.45f, -3), (0.7f, 5), (1.2f, -4), (1.45f, 8), (1.7f, -2), (2.4f, 0))
            .Roll((0, -3), (0.7f, 5), (1.5f, -6), (2.4f, -3));
        clip.RightArm().Raise((0, 12), (0.35f, 50), (0.6f, 38), (0.85f, 52), (1.3f, 12), (2.4f, 12))
            .Forward((0, 20), (0.35f, 46), (1.3f, 20), (2.4f, 20));
        clip.LeftArm().Raise((0, 12), (1.2f, 12), (1.5f, 48), (1.75f, 36), (2, 46), (2.4f, 12))
            .Forward((0, 20), (1.2f, 20), (1.5f, 46), (2.4f, 20));
        // Bends at the same times as the right arm's beats, 0.35, 0.6 and 0.85, so the paw
        // stresses them; move both together.
        clip.RightHand().Raise((0, 0), (0.35f, 20), (0.6f, -10), (0.85f, 20), (1.3f, 0), (2.4f, 0));
        return clip.Mouth(
            (0, Mouth.Small), (0.15f, Mouth.Wide), (0.3f, Mouth.Small), (0.45f, Mouth.Shut), (0.6f, Mouth.Small),
            (0.75f, Mouth.Wide),
            (0.95f, Mouth.Shut), (1.25f, Mouth.Small), (1.4f, Mouth.Wide), (1.6f, Mouth.Small), (1.75f, Mouth.Wide), (1.95f, Mouth.Shut));
    }

    /// <summary>One arm high, from the shoulder, the whole body with it.</summary>
    public static AnimationClip Wave()
    {
        var clip = Clip.Make("wave", 2f).Tail(20, 2);
        clip.Waist().Roll((0, 0), (0.3f, 5), (1.6f, 5), (2, 0));
        clip.Spine().Roll((0, 0), (0.3f, 5), (0.55f, 1), (0.8f, 6), (1.05f, 1), (1.3f, 6), (1.6f, 4), (2, 0));
        // Waist and spine together lean 10 at 0.3; the head rolls back by the same 10 a moment
        // later, which keeps the face from tipping over with the body.
        clip.Head().Roll((0, 0), (0.35f, -10), (1.6f, -8), (2, 0)).Pitch((0, 0), (0.3f, -4), (1.6f, -4), (2, 0));
        // A small dip to -10 winds up, then the arm tops out at 0.4, 0.84 and 1.28 and drops to 72
        // in between. Reach holds its value over the whole wave, from 0.4 to 1.5, and is taken
        // back only as the arm comes down.
        clip.RightArm().Raise(
            (0, 0), (0.12f, -10), (0.4f, 112), (0.62f, 72), (0.84f, 112), (1.06f, 72), (1.28f, 112), (1.5f, 90), (1.85f, 0),
            (2, 0))
            .Reach((0, 0, 0, 0), (0.4f, 0.055f, 0.05f, 0.07f), (1.5f, 0.055f, 0.05f, 0.07f), (1.85f, 0, 0, 0));
        // Turns 0.06 ahead of the arm and against it: 22 at 0.56, just before the arm is lowest at
        // 0.62, and -18 at 0.78, before it tops out at 0.84.
        clip.RightHand().Raise((0, 0), (0.4f, 0), (0.56f, 22), (0.78f, -18), (1, 22), (1.22f, -18), (1.5f, 0));
        clip.LeftArm().Raise((0, 0), (0.4f, 14), (1.5f, 14), (2, 0));
        return clip.Eyes((0, Eyes.Open), (0.3f, Eyes.Smile), (1.7f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.3f, Mouth.Wide), (1.6f, Mouth.Shut));
    }

    /// <summary>Three claps, each with a small hop of the shoulders.</summary>
    public static AnimationClip Clap()
    {
        var clip = Clip.Make("clap", 1.2f).Loop().Tail(18, 2);
        // Dips to 0.97 at 0.2, 0.6 and 1, just when Inward brings the paws together at 38. The
        // head's three nods share that beat of 0.4, so another number of claps has to be changed
        // in all of them.
        clip.Root().Stretch((0, 1), (0.2f, 0.97f), (0.4f, 1.02f), (0.6f, 0.97f), (0.8f, 1.02f), (1, 0.97f), (1.2f, 1));
        clip.Head().Swing(z: 6).Swing(x: 3, times: 3);
        clip.Arms().Forward((0, 84)).Raise((0, -30)).Reach((0, 0.01f, 0, 0.04f))
            .Inward((0, -22), (0.2f, 38), (0.4f, -22), (0.6f, 38), (0.8f, -22), (1, 38), (1.2f, -22));
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Wide));
    }

    /// <summary>Shrinks for a moment, then starts back with everything that can stand on end.</summary>
    public static AnimationClip Surprise()
    {
        var clip = Clip.Make("surprise", 1.2f);
        // Lift stays at 0 until 0.1, so the shrinking to 0.88 at 0.09 happens on the ground. The
        // jump peaks at 0.22 and is down at 0.34, and the squash at 0.36 takes up the landing.
        clip.Root().Lift((0, 0), (0.1f, 0), (0.22f, 0.09f), (0.34f, 0), (1.2f, 0))
            .Stretch((0, 1), (0.09f, 0.88f), (0.2f, 1.16f), (0.36f, 0.94f), (0.5f, 1.03f), (0.7f, 1), (1.2f, 1));
        clip.Waist().Pitch((0, 0), (0.09f, 6), (0.22f, -10), (0.9f, -7), (1.2f, 0));
        clip.Head().Pitch((0, 0), (0.09f, 8), (0.22f, -8), (0.9f, -4), (1.2f, 0));
        clip.Arms().Raise((0, 0), (0.09f, -8), (0.24f, 78), (0.4f, 64), (0.9f, 60), (1.2f, 0))
            .Forward((0, 0), (0.24f, 18), (0.9f, 16), (1.2f, 0));
        clip.Ears().Forward((0, 0), (0.09f, 18), (0.22f, -10), (1.2f, 0)).Raise((0, 0), (0.22f, 14), (0.9f, 10), (1.2f, 0));
        // There is no Tail call in this clip: both tail joints get their motion from these keys,
        // and the second one quivers from 0.3 to 0.56 while the tail stands up.
        clip.Bone("j_tail").Pitch((0, 0), (0.2f, 34), (0.9f, 28), (1.2f, 0));
        clip.Bone("j_tail2").Pitch((0, 0), (0.24f, 24), (0.9f, 18), (1.2f, 0))
            .Yaw((0, 0), (0.3f, 6), (0.36f, -6), (0.42f, 6), (0.48f, -6), (0.56f, 0), (1.2f, 0));
        return clip.Eyes((0, Eyes.Open), (0.1f, Eyes.Surprised), (1.05f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.12f, Mouth.Wide), (0.7f, Mouth.Small), (1.05f, Mouth.Shut));
    }

    /// <summary>Two hops with both arms up, swaying between them.</summary>
    public static AnimationClip Joy()
    {
        var clip = Clip.Make("joy", 1.2f).Loop().Tail(26, 2, 10);
        // The second hop is the first one 0.6 later: off at 0.1 and 0.7, highest at 0.3 and 0.9,
        // down at 0.5 and 1.1. The body is squashed to 0.9 at 0, 0.6 and 1.2, while it stands.
        clip.Root().Lift((0, 0), (0.1f, 0), (0.3f, 0.14f), (0.5f, 0), (0.7f, 0), (0.9f, 0.14f), (1.1f, 0), (1.2f, 0))
            .Stretch(
                (0, 0.9f), (0.14f, 1.1f), (0.3f, 1.02f), (0.48f, 1.06f), (0.6f, 0.9f), (0.74f, 1.1f), (0.9f, 1.02f),
                (1.08f, 1.06f), (1.2f, 0.9f));
        // Leans to one side at the top of the first hop and to the other at the second. The head
        // follows 0.06 later, at 0.36 and 0.96.
        clip.Waist().Roll((0, 0), (0.3f, 9), (0.6f, 0), (0.9f, -9), (1.2f, 0));
        clip.Head().Roll((0, 0), (0.36f, 8), (0.6f, 0), (0.96f, -8), (1.2f, 0)).Pitch((0, 4), (0.3f, -8), (0.6f, 4), (0.9f, -8), (1.2f, 4));
        clip.Arms().Raise((0, 84), (0.3f, 126), (0.6f, 84), (0.9f, 126), (1.2f, 84));
        clip.Hands().Flap(14, 4);
        clip.Legs().Raise((0, 0), (0.3f, 20), (0.55f, 0), (0.9f, 20), (1.15f, 0), (1.2f, 0));
        clip.Ears().Forward((0, 8), (0.2f, -14), (0.5f, 12), (0.8f, -14), (1.1f, 12), (1.2f, 8));
        return clip.Eyes((0, Eyes.Happy)).Mouth((0, Mouth.Wide));
    }

    /// <summary>Stamps and flails: it will not have it.</summary>
    public static AnimationClip Tantrum()
    {
        var clip = Clip.Make("tantrum", 0.8f).Loop().Tail(30, 2);
        clip.Root().Stretch((0, 0.95f), (0.2f, 1.04f), (0.4f, 0.95f), (0.6f, 1.04f), (0.8f, 0.95f));
        clip.Waist().Swing(z: 6, y: 5);
        clip.Head().Pitch((0, 8)).Swing(y: 14, times: 2);
        clip.Arms().Raise((0, 56)).Stride(58, 2);
        clip.Legs().Forward((0, 6)).Stride(30);
        clip.Ears().Forward((0, -24));
        return clip.Eyes((0, Eyes.Angry)).Mouth((0, Mouth.Cry));
    }

    /// <summary>Head low, arms heavy, a slow sigh.</summary>
    public static AnimationClip Down()
    {
        var clip = Clip.Make("down", 3f).Loop().Tail(5, 1, -26);
        // The sigh runs on the times 1.1 and 1.7 for body, spine, head, arms and ears alike: a
        // slow rise, then a sinking in little more than half that time, below the opening pose.
        // The rest of the loop eases back up to it.
        clip.Root().Stretch((0, 0.95f), (1.1f, 0.985f), (1.7f, 0.94f), (3, 0.95f));
        clip.Spine().Pitch((0, 8), (1.1f, 4), (1.7f, 10), (3, 8));
        clip.Head().Pitch((0, 6), (1.1f, 2), (1.7f, 10), (3, 6)).Roll((0, 7)).Swing(z: 2);
        clip.Arms().Raise((0, -12)).Forward((0, 10), (1.1f, 4), (1.7f, 14), (3, 10));
        clip.Ears().Raise((0, -24), (1.1f, -20), (1.7f, -28), (3, -24)).Forward((0, -8));
        return clip.Eyes((0, Eyes.Sad)).Mouth((0, Mouth.Cry), (1.1f, Mouth.Small), (1.8f, Mouth.Cry));
    }

    /// <summary>Come along, this way.</summary>
    public static AnimationClip Beckon()
    {
        var clip = Clip.Make("beckon", 1.4f).Loop().Tail(20, 2);
        clip.Waist().Yaw((0, -8)).Swing(z: 3);
        clip.Spine().Pitch((0, 5), (0.35f, 9), (0.7f, 5), (1.05f, 9), (1.4f, 5));
        clip.Head().Roll((0, 6)).Swing(x: 4, times: 2);
        // Two pulls in a loop, the paw drawn in from 100 to 54 at 0.35 and 1.05. The spine bends
        // and the mouth opens wide at those same times.
        clip.RightArm().Forward((0, 100), (0.35f, 54), (0.7f, 100), (1.05f, 54), (1.4f, 100)).Raise((0, -4))
            .Reach((0, 0.02f, 0.03f, 0.05f));
        clip.LeftArm().Raise((0, 16)).Forward((0, -16));
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Small), (0.35f, Mouth.Wide), (0.7f, Mouth.Small), (1.05f, Mouth.Wide));
    }

    /// <summary>Can't stand still for expectation: quick little hops, paws before the chest.</summary>
    public static AnimationClip Excited()
    {
        var clip = Clip.Make("excited", 0.9f).Loop().Tail(30, 3, 8);
        // Three hops of 0.3 each, kept in step by times: 3 on the Sway and by the Stretch keys,
        // which squash at 0, 0.3, 0.6 and 0.9. The constant Lift is as large as the Sway.
        clip.Root().Sway(y: 0.014f, times: 3).Lift((0, 0.014f))
            .Stretch((0, 0.97f), (0.15f, 1.03f), (0.3f, 0.97f), (0.45f, 1.03f), (0.6f, 0.97f), (0.75f, 1.03f), (0.9f, 0.97f));
        clip.Waist().Swing(z: 4, y: 5);
        clip.Head().Pitch((0, -6)).Swing(z: 5, late: 0.1f);
        clip.Arms().Forward((0, 92)).Raise((0, -26)).Inward((0, 20)).Reach((0, 0, 0.03f, 0.05f)).Flap(6, 3);
        clip.Ears().Flap(6, 3);
        return clip.Eyes((0, Eyes.Sparkling)).Mouth((0, Mouth.Wide));
    }

    /// <summary>Shows off what has just been set down beside it.</summary>
    public static AnimationClip Present()
    {
        var clip = Clip.Make("anm_chr_cmn_0125_0", 1.8f).Tail(24, 2);
        clip.Root().Lift((0, 0), (0.12f, 0), (0.3f, 0.13f), (0.48f, 0), (1.8f, 0))
            .Stretch((0, 1), (0.12f, 0.86f), (0.26f, 1.12f), (0.5f, 0.88f), (0.66f, 1.04f), (0.8f, 1), (1.8f, 1));
        // Turns only after the landing at 0.48, and then holds 14 from 0.75 to 1.5. Arms and head
        // keep their pose until 1.5 as well, so that the showing reads as one still moment before
        // all return.
        clip.Waist().Yaw((0, 0), (0.5f, 0), (0.75f, 14), (1.5f, 14), (1.8f, 0));
        clip.Head().Roll((0, 0), (0.7f, -10), (1.5f, -8), (1.8f, 0));
        clip.Arms().Raise((0, 0), (0.12f, -10), (0.3f, 110), (0.55f, 60), (0.8f, 96), (1.5f, 92), (1.8f, 0))
            .Reach((0, 0, 0, 0), (0.8f, 0.03f, 0.02f, 0.03f), (1.5f, 0.03f, 0.02f, 0.03f), (1.8f, 0, 0, 0));
        return clip.Eyes((0, Eyes.Open), (0.16f, Eyes.Happy), (1.6f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.16f, Mouth.Wide), (1.6f, Mouth.Shut));
    }
}
