/*
 * Builds the clips that belong to costumes, and offers them to others through one array of builder
 * methods. Each method starts its own clip, keys the body from the root outwards and finishes with
 * eyes and mouth; no state is shared between them. Paint, Buzz, Waddle and HoldOut loop, so their
 * keyed tracks end on the value they began with. Peer, Roar, Twirl and Offer play through once and
 * bring the body back to its starting pose.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What clothes make a Mewkin do.</summary>
static class RoleMotions
{
    /// <summary>
    /// Holds the methods, not their clips: nothing is built until an entry is called, and each call
    /// builds anew. The methods are private, so a new one can be reached from outside only once it
    /// is listed here.
    /// </summary>
    public static readonly Func<AnimationClip>[] All = [Paint, Peer, Buzz, Roar, Twirl, Waddle, Offer, HoldOut];

    /// <summary>Big strokes into the air, and a closer look at the last one.</summary>
    static AnimationClip Paint()
    {
        var clip = Clip.Make("paint", 2.4f).Loop().Tail(18);
        clip.Waist().Swing(y: 8).Swing(z: 4, late: 0.2f);
        clip.Head().Roll((0, -6), (1, 8), (1.7f, -12), (2.4f, -6)).Pitch((0, -4), (1.7f, 6), (2.4f, -4));
        // The strokes go up and down every 0.3 or 0.4 seconds, while the sideways ones turn about
        // every 0.5, so the paw doesn't retrace one line. After 1.3 the arm nearly rests, and the
        // head tilts and one eye winks at the work.
        clip.RightArm().Forward((0, 104), (0.3f, 70), (0.6f, 110), (0.9f, 72), (1.3f, 108), (2, 96), (2.4f, 104))
            .Inward((0, -12), (0.5f, 18), (1, -16), (1.5f, 14), (2.4f, -12)).Reach((0, 0, 0.04f, 0.08f));
        clip.LeftArm().Forward((0, 26)).Raise((0, 34));
        clip.Ears().Flap(5, 2);
        return clip.Eyes((0, Eyes.Eager), (1.6f, Eyes.Wink), (2.2f, Eyes.Eager))
            .Mouth((0, Mouth.Small), (1.5f, Mouth.Shut), (2.2f, Mouth.Small));
    }

    /// <summary>A glass at the eye: to the left, to the right, and there it is.</summary>
    static AnimationClip Peer()
    {
        var clip = Clip.Make("peer", 3.2f).Tail(14, 2);
        // Looks left from 0.5 to 1.1 and right from 1.6 to 2.3. The find is at 2.3: there the
        // waist starts to turn back and the face changes, so these times belong together.
        clip.Waist().Yaw((0, 0), (0.5f, -24), (1.1f, -24), (1.6f, 24), (2.3f, 24), (2.7f, 0), (3.2f, 0))
            .Pitch((0, 0), (0.5f, 10), (2.3f, 10), (2.7f, 0), (3.2f, 0));
        clip.Head().Roll((0, 0), (0.5f, 8), (1.1f, 8), (1.6f, -6), (2.4f, 0), (3.2f, 0))
            .Pitch((0, 0), (0.5f, 6), (2.3f, 4), (2.6f, -8), (3.2f, 0));
        // Forward, Raise and Reach share the times 0.35 and 2.7; if one of them differed, the paw
        // would slide away from the eye.
        clip.RightArm().Forward((0, 0), (0.35f, 122), (2.7f, 122), (3.2f, 0)).Raise((0, 0), (0.35f, -16), (2.7f, -16), (3.2f, 0))
            .Reach((0, 0, 0, 0), (0.35f, -0.02f, 0.1f, 0.1f), (2.7f, -0.02f, 0.1f, 0.1f), (3.2f, 0, 0, 0));
        clip.LeftArm().Raise((0, 0), (0.4f, 30), (2.6f, 30), (3.2f, 0));
        return clip.Eyes((0, Eyes.Open), (0.3f, Eyes.Wink), (2.3f, Eyes.Surprised), (2.9f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (2.3f, Mouth.Wide), (2.9f, Mouth.Shut));
    }

    /// <summary>Off the ground, as long as the wings can be heard.</summary>
    static AnimationClip Buzz()
    {
        var clip = Clip.Make("buzz", 2f).Loop().Tail(10, 6);
        // The height stays between 0.14 and 0.23 and is never 0: taking off and landing are no
        // part of this clip.
        clip.Root().Lift((0, 0.16f), (0.5f, 0.22f), (1, 0.14f), (1.5f, 0.23f), (2, 0.16f)).Sway(x: 0.13f).Yaw((0, -12), (1, 12), (2, -12));
        clip.Waist().Pitch((0, 12)).Swing(z: 7);
        // Takes back 8 of the 12 degrees that the waist leans forward, so that the face isn't
        // turned to the ground.
        clip.Head().Pitch((0, -8)).Swing(z: 5, late: 0.2f);
        clip.Arms().Raise((0, 78)).Flap(26, 14);
        clip.Legs().Forward((0, -18)).Stride(10, 4);
        clip.Ears().Flap(7, 7);
        return clip.Eyes((0, Eyes.Happy)).Mouth((0, Mouth.Small), (1, Mouth.Wide), (1.5f, Mouth.Small));
    }

    /// <summary>As tall as it can, with all its claws. It is terrible, and knows it.</summary>
    static AnimationClip Roar()
    {
        var clip = Clip.Make("roar", 2.6f).Tail(26, 3, 14);
        // Ducks to 0.82 before it shoots up to 1.14. The height is keyed to 0 at 1.7, which keeps
        // the feet down during the roar; two hops of 0.07 follow, landing at 2 and 2.3.
        clip.Root().Stretch((0, 1), (0.3f, 0.82f), (0.6f, 1.14f), (1.5f, 1.1f), (1.8f, 1), (2.6f, 1))
            .Lift((0, 0), (1.7f, 0), (1.85f, 0.07f), (2, 0), (2.15f, 0.07f), (2.3f, 0), (2.6f, 0));
        // The head shakes from side to side only between 0.7 and 1.3, while the mouth is wide
        // open.
        clip.Head().Pitch((0, 0), (0.3f, 16), (0.6f, -16), (1.5f, -12), (1.8f, 0), (2.6f, 0))
            .Yaw((0, 0), (0.7f, -8), (0.9f, 8), (1.1f, -8), (1.3f, 8), (1.5f, 0), (2.6f, 0));
        clip.Arms().Forward((0, 0), (0.3f, 20), (0.6f, 70), (1.5f, 66), (2.2f, 60), (2.6f, 0))
            .Raise((0, 0), (0.3f, 10), (0.6f, 76), (1.5f, 70), (2.2f, 50), (2.6f, 0));
        clip.Hands().Flap(16, 6);
        clip.Legs().Raise((0, 0), (0.6f, 12), (1.6f, 12), (2.6f, 0));
        clip.Ears().Forward((0, 0), (0.3f, 14), (0.6f, -22), (1.6f, -16), (2, 0), (2.6f, 0));
        return clip.Eyes((0, Eyes.Closed), (0.5f, Eyes.Eager), (1.7f, Eyes.Happy), (2.4f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.5f, Mouth.Wide), (1.7f, Mouth.Small), (2.3f, Mouth.Shut));
    }

    /// <summary>Up on its toes, three times around, and perfectly still. Nearly.</summary>
    static AnimationClip Twirl()
    {
        var clip = Clip.Make("twirl", 3f).Tail(12, 2, 16);
        // Winds up to -24 and then turns to 1080 degrees, which is three times 360, so it ends
        // facing the way it began. Another number of turns must be a multiple of 360 as well. The
        // fastest part, 930 degrees, takes the one second from 0.9 to 1.9.
        clip.Root().Yaw((0, 0), (0.5f, -24), (0.9f, 120), (1.9f, 1050), (2.15f, 1080), (3, 1080))
            .Lift((0, 0), (0.6f, 0), (0.9f, 0.05f), (1.9f, 0.05f), (2.1f, 0), (3, 0))
            .Stretch((0, 1), (0.5f, 0.9f), (0.9f, 1.1f), (1.9f, 1.1f), (2.1f, 0.92f), (2.3f, 1), (3, 1));
        // The wobble waits until 2.1, when the feet are down again: 9 degrees one way, 7 the
        // other, then still.
        clip.Waist().Roll((0, 0), (2.1f, 0), (2.3f, 9), (2.55f, -7), (2.8f, 0), (3, 0));
        clip.Arms().Raise((0, 0), (0.5f, 40), (0.9f, 138), (1.9f, 138), (2.2f, 70), (2.7f, 64), (3, 0))
            .Inward((0, 0), (0.9f, 26), (1.9f, 26), (2.2f, 0), (3, 0));
        clip.RightArm().Forward((0, 0));
        // One leg is drawn up for as long as it spins, and put down at 2.1 with the landing.
        clip.Bone("j_leg_l").Pitch((0, 0), (0.7f, -40), (1.9f, -40), (2.1f, 0), (3, 0));
        return clip.Eyes((0, Eyes.Closed), (2.1f, Eyes.Surprised), (2.6f, Eyes.Happy))
            .Mouth((0, Mouth.Shut), (2.1f, Mouth.Small), (2.6f, Mouth.Wide));
    }

    /// <summary>From one foot to the other, as if the ground were ice.</summary>
    static AnimationClip Waddle()
    {
        var clip = Clip.Make("waddle", 1.2f).Loop().Tail(20);
        clip.Root().Sway(x: 0.05f).Yaw((0, -7), (0.6f, 7), (1.2f, -7));
        clip.Waist().Swing(z: 13, late: 0.02f);
        // The sign is opposite to the waist's and the delay longer: the head takes back 9 of the
        // 13 degrees, a little late.
        clip.Head().Swing(z: -9, late: 0.08f);
        clip.Arms().Raise((0, 34)).Flap(12, 2);
        clip.Hands().Raise((0, 38));
        clip.Legs().Step(0.045f, 0, 0.1f);
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Small), (0.6f, Mouth.Shut));
    }

    /// <summary>With both paws, and a little bow: this is for you.</summary>
    static AnimationClip Offer()
    {
        var clip = Clip.Make("offer", 2.6f).Tail(20, 3, 8);
        // The bow lasts from 0.5 to 1.3 with closed eyes; by 1.7 the head has come up to -8, to
        // see how the gift is received.
        clip.Waist().Pitch((0, 0), (0.5f, 16), (1.3f, 16), (1.7f, 2), (2.6f, 0));
        clip.Head().Pitch((0, 0), (0.5f, 10), (1.3f, 8), (1.7f, -8), (2.6f, 0)).Roll((0, 0), (1.7f, 0), (1.9f, 9), (2.4f, 9), (2.6f, 0));
        // All three tracks hold from 0.45 to 2.2, so the paws stay out through the bow and the
        // look that follows it.
        clip.Arms().Forward((0, 0), (0.45f, 88), (2.2f, 88), (2.6f, 0)).Raise((0, 0), (0.45f, -22), (2.2f, -22), (2.6f, 0))
            .Reach((0, 0, 0, 0), (0.45f, -0.02f, 0.04f, 0.1f), (2.2f, -0.02f, 0.04f, 0.1f), (2.6f, 0, 0, 0));
        clip.Ears().Forward((0, 0), (0.5f, 14), (1.7f, -6), (2.6f, 0));
        return clip.Eyes((0, Eyes.Open), (0.4f, Eyes.Closed), (1.5f, Eyes.Sparkling), (2.4f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (1.5f, Mouth.Small), (2.4f, Mouth.Shut));
    }

    /// <summary>Both paws stay out, for somebody who has to choose.</summary>
    static AnimationClip HoldOut()
    {
        var clip = Clip.Make("hold_out", 2f).Loop().Tail(14);
        clip.Waist().Pitch((0, 4)).Swing(z: 2);
        clip.Head().Pitch((0, -6)).Roll((0, -7), (1, 7), (2, -7));
        // Single keys hold the arms still for the whole loop, at the same 88 degrees forward as in
        // Offer.
        clip.Arms().Forward((0, 88)).Raise((0, -8)).Reach((0, 0, 0.04f, 0.1f));
        return clip.Eyes((0, Eyes.Sparkling)).Mouth((0, Mouth.Small));
    }
}
