/*
 * Builds the clips for cooking, eating and drinking, and hands them out through All, the only way
 * in, as the methods are private. Each method keys a body pose and the arms' work over it, with
 * the face last. All but Taste loop, so their joint keys close on the value they opened with. The
 * strokes are timed by hand: joints that belong to one stroke share its key times and have to be
 * moved together.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What is done to what one eats and drinks.</summary>
static class KitchenMotions
{
    /// <summary>
    /// Holds the methods, not their clips: nothing is built until an entry is called, and each call
    /// builds anew. A new motion has to be added here to be reachable.
    /// </summary>
    public static readonly Func<AnimationClip>[] All = [Roll, Stir, Chop, Taste, Pour, Crank, Churn, Milk, Dip, Nibble];

    /// <summary>A pin to and fro, with the whole body behind it.</summary>
    static AnimationClip Roll()
    {
        var clip = Clip.Make("roll", 1.1f).Loop().Tail(14);
        // Waist, spine, head and arms share the one stroke, out by 0.5 and back by 1.1. Waist and
        // spine bend 18 further between them, and the head lifts by 10 to keep its eyes up.
        clip.Waist().Pitch((0, 2), (0.5f, 14), (1.1f, 2));
        clip.Spine().Pitch((0, 6), (0.5f, 14), (1.1f, 6));
        clip.Head().Pitch((0, -2), (0.5f, -12), (1.1f, -2)).Swing(z: 4);
        clip.Arms().Forward((0, 52), (0.5f, 82), (1.1f, 52)).Raise((0, -14))
            .Reach((0, 0, 0, -0.02f), (0.5f, 0, 0.01f, 0.09f), (1.1f, 0, 0, -0.02f));
        return clip.Eyes((0, Eyes.Eager)).Mouth((0, Mouth.Shut));
    }

    /// <summary>Both paws on a long spoon, round and round, and the hips with them.</summary>
    static AnimationClip Stir()
    {
        var clip = Clip.Make("stir", 1.5f).Loop().Tail(16);
        clip.Waist().Swing(y: 9, z: 5);
        clip.Spine().Pitch((0, 12)).Swing(z: 5, late: 0.25f);
        clip.Head().Pitch((0, 4)).Swing(z: -7, late: 0.3f).Swing(y: 8);
        clip.Arms().Forward((0, 68)).Raise((0, -26)).Reach((0, -0.03f, 0.06f, 0.08f));
        // The x and z sways are equally large and 0.25 apart, so the paw goes round in a circle
        // instead of to and fro on a line. Both arms get the same numbers, as they hold one spoon;
        // change the two lines alike.
        clip.Bone("j_arm_r").Swing(x: 13, y: 15, late: 0.25f).Sway(x: 0.04f).Sway(z: 0.04f, late: 0.25f);
        clip.Bone("j_arm_l").Swing(x: 13, y: 15, late: 0.25f).Sway(x: 0.04f).Sway(z: 0.04f, late: 0.25f);
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Shut), (0.9f, Mouth.Small), (1.3f, Mouth.Shut));
    }

    /// <summary>Small quick cuts, one paw holds what is cut.</summary>
    static AnimationClip Chop()
    {
        var clip = Clip.Make("chop", 0.5f).Loop().Tail(8);
        clip.Spine().Pitch((0, 15)).Swing(x: 2);
        clip.Head().Pitch((0, 8)).Swing(x: 3, late: 0.2f);
        // The cut falls in 0.2 and the paw takes 0.3 to rise again, which makes it look sharp.
        // Reach drops from 0.05 to 0 in the same time, while the left arm keeps still.
        clip.RightArm().Forward((0, 78), (0.2f, 52), (0.5f, 78)).Raise((0, -20))
            .Reach((0, -0.02f, 0.05f, 0.05f), (0.2f, -0.02f, 0, 0.06f), (0.5f, -0.02f, 0.05f, 0.05f));
        clip.LeftArm().Forward((0, 56)).Raise((0, -28)).Reach((0, -0.02f, 0, 0.05f));
        return clip.Eyes((0, Eyes.Eager));
    }

    /// <summary>Just one. To see whether it is good.</summary>
    static AnimationClip Taste()
    {
        var clip = Clip.Make("taste", 2.8f).Tail(20, 3);
        // Looks to both sides first and is straight again at 0.8, before the paw arrives at 0.9.
        // The small nods from 1.2 to 2 are the chewing, and the mouth opens and shuts along with
        // them, 0.1 ahead.
        clip.Head().Yaw((0, 0), (0.2f, -26), (0.5f, 26), (0.8f, 0), (2.8f, 0))
            .Pitch((0, 0), (0.9f, -10), (1.2f, 4), (1.4f, -3), (1.6f, 4), (1.8f, -3), (2, 4), (2.3f, -8), (2.8f, 0));
        // The paw stays at the mouth from 0.9 to 2 on all three tracks; the mouth is already wide
        // at 0.8 to receive it.
        clip.RightArm().Forward((0, 30), (0.9f, 118), (2, 118), (2.5f, 20), (2.8f, 0))
            .Raise((0, 0), (0.9f, -34), (2, -34), (2.8f, 0))
            .Reach((0, 0, 0, 0), (0.9f, -0.04f, 0.1f, 0.12f), (2, -0.04f, 0.1f, 0.12f), (2.8f, 0, 0, 0));
        clip.Root().Stretch((0, 1), (2, 1), (2.2f, 1.06f), (2.5f, 0.97f), (2.8f, 1));
        return clip.Eyes((0, Eyes.Open), (0.9f, Eyes.Closed), (2.1f, Eyes.Sparkling)).Mouth(
            (0, Mouth.Shut), (0.8f, Mouth.Wide), (1.1f, Mouth.Small), (1.3f, Mouth.Shut), (1.5f, Mouth.Small),
            (1.7f, Mouth.Shut), (1.9f, Mouth.Small), (2.1f, Mouth.Wide));
    }

    /// <summary>Held with both paws, and gone in no time.</summary>
    static AnimationClip Nibble()
    {
        var clip = Clip.Make("nibble", 2.8f).Loop().Tail(22, 3);
        clip.Spine().Pitch((0, 0), (0.4f, 14), (0.9f, 2), (2.2f, 2), (2.8f, 0));
        // Four bites, at 1.05, 1.35, 1.65 and 1.95: the head dips to 12 and the mouth shuts at
        // exactly those times, and opens a little at the 6 in between. The throw back to -10 comes
        // once the paws have begun to sink.
        clip.Head().Pitch(
            (0, 0), (0.4f, 8), (0.9f, 6), (1.05f, 12), (1.2f, 6), (1.35f, 12), (1.5f, 6), (1.65f, 12), (1.8f, 6), (1.95f, 12),
            (2.2f, -10), (2.8f, 0)).Roll((0, 0), (2.1f, 0), (2.4f, 8), (2.8f, 0));
        clip.Arms().Forward((0, 20), (0.4f, 78), (0.9f, 116), (2, 116), (2.4f, 34), (2.8f, 20))
            .Raise((0, 0), (0.4f, -14), (0.9f, -34), (2, -34), (2.8f, 0))
            .Reach((0, 0, 0, 0), (0.4f, 0, 0.03f, 0.1f), (0.9f, -0.04f, 0.1f, 0.12f), (2, -0.04f, 0.1f, 0.12f), (2.8f, 0, 0, 0));
        clip.Root().Stretch((0, 1), (2, 1), (2.2f, 1.05f), (2.5f, 0.97f), (2.8f, 1));
        clip.Ears().Flap(6, 4, 0.1f);
        // Sparkling and Shut come back at 2.7, shortly before the end, so the face is already the
        // opening one when the loop starts over.
        return clip.Eyes((0, Eyes.Sparkling), (0.9f, Eyes.Closed), (2.1f, Eyes.Happy), (2.7f, Eyes.Sparkling))
            .Mouth(
                (0, Mouth.Shut), (0.8f, Mouth.Wide), (1.05f, Mouth.Shut), (1.2f, Mouth.Small), (1.35f, Mouth.Shut),
                (1.5f, Mouth.Small), (1.65f, Mouth.Shut), (1.8f, Mouth.Small), (1.95f, Mouth.Shut), (2.15f, Mouth.Wide),
                (2.7f, Mouth.Shut));
    }

    /// <summary>A little for everybody, from left to right.</summary>
    static AnimationClip Pour()
    {
        var clip = Clip.Make("pour", 2.4f).Loop().Tail(10);
        clip.Waist().Yaw((0, -16), (1.2f, 16), (2.4f, -16));
        clip.Spine().Pitch((0, 8));
        clip.Head().Pitch((0, 10)).Swing(z: 4);
        clip.RightArm().Forward((0, 84), (1.2f, 90), (2.4f, 84)).Raise((0, -12)).Reach((0, 0, 0.05f, 0.06f));
        // Tips furthest at 0.3 and 1.5, each time 0.3 after the waist has reached one end of its
        // turn, and straightens in between.
        clip.RightHand().Forward((0, -26), (0.3f, -44), (1.2f, -34), (1.5f, -46), (2.4f, -26));
        clip.LeftArm().Forward((0, 24)).Raise((0, 18));
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Small), (0.8f, Mouth.Shut), (1.6f, Mouth.Small));
    }

    /// <summary>Turns a handle, faster than one needs to.</summary>
    static AnimationClip Crank()
    {
        var clip = Clip.Make("crank", 0.7f).Loop().Tail(12);
        clip.Waist().Swing(y: 5, z: 3);
        clip.Spine().Pitch((0, 7)).Swing(x: 3);
        clip.Head().Swing(z: 5, late: 0.2f);
        clip.RightArm().Forward((0, 78)).Raise((0, 0)).Reach((0, 0, 0.05f, 0.05f));
        // As in Stir, two sways 0.25 apart make the paw go round, but here in x and y, so the
        // circle stands upright like a handle's, and is a little higher than wide.
        clip.Bone("j_arm_r").Swing(x: 22).Swing(z: 20, late: 0.25f).Sway(y: 0.04f).Sway(x: 0.03f, late: 0.25f);
        clip.LeftArm().Forward((0, 40)).Raise((0, -12));
        return clip.Eyes((0, Eyes.Smile));
    }

    /// <summary>Up with the toes, down with the belly.</summary>
    static AnimationClip Churn()
    {
        var clip = Clip.Make("churn", 0.9f).Loop().Tail(14);
        // Down at 0.4 and up at 0.9 for body, spine, head and arms together, so the weight seems
        // to push the stick. The eyes close at the bottom and open at 0.7, halfway up.
        clip.Root().Stretch((0, 1.07f), (0.4f, 0.91f), (0.9f, 1.07f));
        clip.Spine().Pitch((0, 2), (0.4f, 14), (0.9f, 2));
        clip.Head().Pitch((0, -4), (0.4f, 6), (0.9f, -4)).Swing(z: 4);
        clip.Arms().Forward((0, 108), (0.4f, 62), (0.9f, 108)).Raise((0, -30))
            .Reach((0, -0.03f, 0.09f, 0.08f), (0.4f, -0.03f, 0, 0.08f), (0.9f, -0.03f, 0.09f, 0.08f));
        return clip.Eyes((0, Eyes.Eager), (0.4f, Eyes.Closed), (0.7f, Eyes.Eager));
    }

    /// <summary>Left, right, left, right, and a song without words.</summary>
    static AnimationClip Milk()
    {
        var clip = Clip.Make("milk", 1f).Loop().Tail(10);
        // The lowered body and the legs turned back stay the same through the whole loop, so it
        // crouches at its work; only Stride moves the arms.
        clip.Root().Lift((0, -0.03f));
        clip.Waist().Pitch((0, 14)).Swing(z: 3);
        clip.Spine().Pitch((0, 8));
        clip.Head().Pitch((0, -8)).Swing(z: 8, late: 0.1f);
        clip.Arms().Forward((0, 62)).Raise((0, -16)).Stride(16).Reach((0, 0, 0, 0.07f));
        clip.Legs().Forward((0, -24));
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Small), (0.5f, Mouth.Shut));
    }

    /// <summary>Down into the pot, up, and a look at the golden thread.</summary>
    static AnimationClip Dip()
    {
        var clip = Clip.Make("dip", 2.2f).Loop().Tail(12);
        // Bends into the pot until 0.5 and is up at 1.1, when the arm is highest and the eyes
        // begin to sparkle. The arm sinks only from 112 to 108 until 1.8, which leaves time for
        // the look.
        clip.Spine().Pitch((0, 6), (0.5f, 16), (1.1f, 2), (2.2f, 6));
        clip.Head().Pitch((0, 6), (0.5f, 14), (1.1f, -8), (1.7f, -4), (2.2f, 6)).Roll((0, 0), (1.2f, 10), (2.2f, 0));
        clip.RightArm().Forward((0, 78), (0.5f, 58), (1.1f, 112), (1.8f, 108), (2.2f, 78)).Raise((0, -16))
            .Reach((0, 0, 0.03f, 0.05f), (0.5f, 0, 0, 0.08f), (1.1f, 0, 0.08f, 0.05f), (2.2f, 0, 0.03f, 0.05f));
        clip.LeftArm().Forward((0, 52)).Raise((0, -18)).Reach((0, 0, 0, 0.04f));
        return clip.Eyes((0, Eyes.Open), (1.1f, Eyes.Sparkling), (2, Eyes.Open))
            .Mouth((0, Mouth.Shut), (1.1f, Mouth.Small), (1.9f, Mouth.Shut));
    }
}
