/*
 * Builds the animation clips for a Mewkin's small pastimes, such as stretching, dancing or chasing
 * its tail. A method names a clip and gives its length, lays keys of time and value on the bones
 * through Limbs and MewkinParts, and ends with the eyes and mouth. The methods are private and
 * share no state; they are reached through the list All, from which MewkinMotions publishes them.
 * In looping clips a moving bone's last key repeats its first, so that the seam does not show; the
 * one-shot clips bring their moving keys back to the standing pose.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What a Mewkin does for nobody but itself.</summary>
static class LeisureMotions
{
    /// <summary>
    /// Holds the methods, not finished clips, so a clip is built only when its entry is called. A
    /// new motion has to be entered here to be published. Entries must be method groups, as the
    /// content path is read from the method's name and a lambda has only a generated one.
    /// </summary>
    public static readonly Func<AnimationClip>[] All =
    [
        Stretch, Groom, Sniff, Dance, Sneeze, Gaze, Cuddle, Stumble, ChaseTail, Blow, Follow, Skate,
    ];

    /// <summary>Paws far out on the ground and the tail high; then up on the toes.</summary>
    static AnimationClip Stretch()
    {
        var clip = Clip.Make("stretch", 3.2f);
        // Waist and spine share the bend, 38 and 18 degrees at 1.3, while the head pitches 38 the
        // other way, so that the face does not go down with the body.
        clip.Waist().Pitch((0, 0), (0.5f, 34), (1.3f, 38), (1.7f, 0), (3.2f, 0))
            .Lift((0, 0), (0.5f, -0.02f), (1.3f, -0.03f), (1.7f, 0), (3.2f, 0));
        clip.Spine().Pitch((0, 0), (0.5f, 14), (1.3f, 18), (1.8f, -8), (2.5f, -8), (3.2f, 0));
        clip.Head().Pitch((0, 0), (0.5f, -34), (1.3f, -38), (1.9f, -14), (2.5f, -12), (3.2f, 0));
        // Forward turns the sign, so 122 becomes a pitch of -122 on both arms. Raise waits at 0
        // until 1.6, when the waist is nearly straight again, and peaks at 2 together with the
        // body's stretch of 1.12.
        clip.Arms().Forward((0, 0), (0.5f, 112), (1.3f, 122), (1.7f, 40), (3.2f, 0))
            .Raise((0, 0), (1.6f, 0), (2, 128), (2.5f, 122), (3.1f, 0), (3.2f, 0));
        clip.Root().Stretch((0, 1), (1.5f, 0.97f), (2, 1.12f), (2.5f, 1.13f), (2.8f, 0.96f), (3.2f, 1));
        clip.Bone("j_tail").Pitch((0, 0), (0.5f, 40), (1.4f, 46), (1.9f, 8), (3.2f, 0));
        clip.Ears().Forward((0, 0), (0.6f, -14), (1.4f, -14), (1.8f, 0), (3.2f, 0));
        return clip.Eyes((0, Eyes.HalfClosed), (0.4f, Eyes.Closed), (2.6f, Eyes.Smile), (3, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.9f, Mouth.Small), (1.9f, Mouth.Wide), (2.5f, Mouth.Shut));
    }

    /// <summary>Washes its face with a wet paw, over the ear and down.</summary>
    static AnimationClip Groom()
    {
        var clip = Clip.Make("groom", 1.6f).Loop().Tail(10);
        clip.Spine().Pitch((0, 6)).Swing(z: 2);
        clip.Head().Pitch((0, 12), (0.5f, 4), (1, 14), (1.6f, 12)).Roll((0, 6), (0.5f, 16), (1, 8), (1.6f, 6))
            .Yaw((0, 8), (0.6f, 14), (1.6f, 8));
        // The paw is highest at 0.45, and its reach goes outward at the same moment, from -0.03 to
        // 0.03, which carries it from the face to the ear. First and last keys agree on the three
        // tracks; change one and its partner must follow.
        clip.RightArm().Forward((0, 92), (0.45f, 132), (0.8f, 118), (1.2f, 96), (1.6f, 92))
            .Raise((0, -28), (0.45f, 6), (1.1f, -26), (1.6f, -28))
            .Reach((0, -0.03f, 0.08f, 0.13f), (0.45f, 0.03f, 0.15f, 0.12f), (1.1f, -0.03f, 0.09f, 0.15f), (1.6f, -0.03f, 0.08f, 0.13f));
        // Folds the ear just after the paw has reached its top: still at 0.4, -18 at 0.6, back at
        // 0.9. The bone is named directly because Ears() would move both.
        clip.Bone("j_ear_r").Roll((0, 0), (0.4f, 0), (0.6f, -18), (0.9f, 0), (1.6f, 0));
        return clip.Eyes((0, Eyes.Closed)).Mouth((0, Mouth.Small), (0.35f, Mouth.Shut), (1.2f, Mouth.Small));
    }

    /// <summary>Bends down to a flower, draws in its scent, and is happy.</summary>
    static AnimationClip Sniff()
    {
        var clip = Clip.Make("sniff", 3.4f).Tail(14, 3);
        clip.Waist().Pitch((0, 0), (0.5f, 20), (2, 22), (2.5f, -3), (3.4f, 0));
        clip.Spine().Pitch((0, 0), (0.5f, 14), (2, 14), (2.5f, -5), (3.4f, 0));
        // From 0.8 to 1.4 the pitch flicks between 4 and -3 every 0.15, which makes the sniffs. At
        // 2.5 the head goes back to -10 along with waist and spine.
        clip.Head().Pitch(
            (0, 0), (0.5f, -4), (0.8f, 4), (0.95f, -3), (1.1f, 4), (1.25f, -3), (1.4f, 4), (2, 2), (2.5f, -10), (3, -8),
            (3.4f, 0)).Roll((0, 0), (2.4f, 0), (2.7f, 8), (3.4f, 0));
        // A negative Forward holds the arms behind the body during the bend. They come to the
        // front at 2.5, where a Raise of -24, mirrored by side, brings both paws towards the
        // middle.
        clip.Arms().Forward((0, 0), (0.5f, -34), (2, -34), (2.5f, 60), (3.1f, 56), (3.4f, 0))
            .Raise((0, 0), (0.5f, 16), (2, 16), (2.5f, -24), (3.1f, -24), (3.4f, 0));
        clip.Ears().Forward((0, 0), (0.6f, 12), (2, 12), (2.5f, 0), (3.4f, 0));
        return clip.Eyes((0, Eyes.Open), (0.7f, Eyes.Closed), (2.3f, Eyes.Happy), (3.2f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (2.3f, Mouth.Wide), (3.1f, Mouth.Shut));
    }

    /// <summary>Two steps to each side, hips first, and a turn of the paws.</summary>
    static AnimationClip Dance()
    {
        var clip = Clip.Make("dance", 1.6f).Loop().Tail(30, 2, 8);
        // The stretch keys make four pulses of 0.4, in step with the four sways in a length of
        // 1.6; a new length needs new keys. The steady lift equals the vertical sway, so a dip of
        // 0.016 ends at 0 and not below the ground.
        clip.Root().Sway(x: 0.07f).Sway(y: 0.016f, times: 4).Lift((0, 0.016f))
            .Stretch(
                (0, 0.95f), (0.2f, 1.05f), (0.4f, 0.95f), (0.6f, 1.05f), (0.8f, 0.95f), (1, 1.05f), (1.2f, 0.95f), (1.4f, 1.05f),
                (1.6f, 0.95f));
        // Waist and spine swing against each other, 11 to -8, so the hips lead while the shoulders
        // stay calmer. The head comes later still, by 0.15 instead of 0.05.
        clip.Waist().Swing(z: 11, y: 16, late: 0.05f);
        clip.Spine().Swing(z: -8, late: 0.05f);
        clip.Head().Swing(z: 10, late: 0.15f).Swing(x: 4, times: 4);
        // Stride takes its sign from the side, 38 for the right and -38 for the left, so the paws
        // alternate around the common pose, twice in a loop.
        clip.Arms().Forward((0, 70)).Raise((0, 40)).Stride(38, 2);
        clip.Hands().Flap(14, 4);
        // With a reach of 0 the feet rise and fall on the spot. Step delays the rise by 0.1 + 0.25
        // = 0.35 and adds a steady lift of 0.03 * 0.3 = 0.009.
        clip.Legs().Step(0.03f, 0, 0.1f);
        clip.Ears().Flap(7, 4, 0.1f);
        return clip.Eyes((0, Eyes.Happy), (0.8f, Eyes.Wink), (1.2f, Eyes.Happy)).Mouth((0, Mouth.Wide));
    }

    /// <summary>It comes, it comes, and then it throws the whole Mewkin back.</summary>
    static AnimationClip Sneeze()
    {
        var clip = Clip.Make("sneeze", 2.2f);
        // Draws back in three steps, -8, -16 and -24, with a small slackening between them, then
        // snaps to 30 within 0.1. The other bones have their turning point at 1 too; move them
        // together or the burst falls apart.
        clip.Head().Pitch(
            (0, 0), (0.3f, -8), (0.45f, -6), (0.7f, -16), (0.85f, -14), (1, -24), (1.1f, 30), (1.3f, 22), (1.7f, 4), (2.2f, 0));
        clip.Spine().Pitch((0, 0), (1, -10), (1.1f, 20), (1.4f, 12), (1.9f, 0), (2.2f, 0));
        // The body is squashed to 0.86 at 1.1, and the hop peaks just after it, at 1.14. It is
        // down again at 1.26, when the stretch rebounds to 1.06.
        clip.Root().Stretch((0, 1), (0.7f, 1.04f), (1, 1.09f), (1.1f, 0.86f), (1.26f, 1.06f), (1.42f, 0.98f), (1.6f, 1), (2.2f, 1))
            .Lift((0, 0), (1.02f, 0), (1.14f, 0.06f), (1.26f, 0), (2.2f, 0));
        clip.Arms().Raise((0, 0), (1, 20), (1.12f, 56), (1.5f, 10), (2.2f, 0)).Forward((0, 0), (1, 30), (1.12f, -30), (1.6f, 0), (2.2f, 0));
        clip.Ears().Forward((0, 0), (1, 10), (1.12f, -30), (1.3f, 14), (1.5f, 0), (2.2f, 0));
        clip.Bone("j_tail").Pitch((0, 0), (1, 0), (1.12f, 44), (1.6f, 0), (2.2f, 0));
        return clip.Eyes((0, Eyes.Troubled), (0.65f, Eyes.HalfClosed), (1, Eyes.Closed), (1.5f, Eyes.Troubled), (2, Eyes.Open))
            .Mouth((0, Mouth.Small), (0.7f, Mouth.Wide), (1.1f, Mouth.Small), (1.5f, Mouth.Shut));
    }

    /// <summary>Head back, paws behind it: the clouds are going somewhere.</summary>
    static AnimationClip Gaze()
    {
        var clip = Clip.Make("gaze", 4f).Loop().Tail(9);
        clip.Root().Stretch((0, 1), (1, 1.015f), (2, 1), (3, 1.015f), (4, 1));
        clip.Spine().Pitch((0, -7));
        // The yaw rests at 12 from 1.6 to 2.4, so the gaze lingers before it drifts back to -12,
        // where the loop began.
        clip.Head().Pitch((0, -26), (2, -30), (4, -26)).Yaw((0, -12), (1.6f, 12), (2.4f, 12), (4, -12)).Roll((0, 0), (1.6f, 5), (4, 0));
        clip.Arms().Forward((0, -26)).Raise((0, 12));
        return clip.Eyes((0, Eyes.Open), (2.6f, Eyes.Smile), (3.6f, Eyes.Open)).Mouth((0, Mouth.Small), (2.6f, Mouth.Shut));
    }

    /// <summary>Leans into a stroking hand and would like more of it.</summary>
    static AnimationClip Cuddle()
    {
        var clip = Clip.Make("cuddle", 2.4f).Tail(20, 3, 14);
        // Waist and head lean to the same side at the same key times, the head about twice as far:
        // 7 and 16 at 0.4, -7 and -14 at 1.
        clip.Waist().Roll((0, 0), (0.4f, 7), (1, -7), (1.6f, 6), (2.1f, 0), (2.4f, 0));
        clip.Head().Roll((0, 0), (0.4f, 16), (1, -14), (1.6f, 14), (2.1f, 0), (2.4f, 0)).Pitch((0, 0), (0.4f, -8), (2, -8), (2.4f, 0));
        clip.Root().Stretch((0, 1), (0.2f, 0.93f), (0.5f, 1.04f), (1, 0.98f), (1.5f, 1.04f), (2.4f, 1));
        clip.Arms().Forward((0, 0), (0.4f, 82), (2, 82), (2.4f, 0)).Raise((0, 0), (0.4f, -26), (2, -26), (2.4f, 0))
            .Reach((0, 0, 0, 0), (0.4f, 0, 0.02f, 0.05f), (2, 0, 0.02f, 0.05f), (2.4f, 0, 0, 0));
        clip.Ears().Raise((0, 0), (0.4f, -18), (2, -18), (2.4f, 0));
        return clip.Eyes((0, Eyes.Open), (0.2f, Eyes.Happy), (2.2f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.3f, Mouth.Small), (1.9f, Mouth.Shut));
    }

    /// <summary>Almost falls over its own feet, and looks up as if nothing had happened.</summary>
    static AnimationClip Stumble()
    {
        var clip = Clip.Make("stumble", 1.4f);
        // The first key is 4 and the arms begin at 8, so the clip starts already off balance, as
        // if in the middle of a step.
        clip.Waist().Pitch((0, 4), (0.16f, 26), (0.34f, 10), (0.5f, -8), (0.8f, 0), (1.4f, 0));
        clip.Root().Lift((0, 0), (0.12f, 0.05f), (0.28f, 0), (1.4f, 0))
            .Stretch((0, 1), (0.28f, 0.86f), (0.46f, 1.08f), (0.66f, 0.98f), (0.8f, 1), (1.4f, 1));
        clip.Arms().Raise((0, 8), (0.16f, 88), (0.34f, 60), (0.6f, 74), (0.9f, 10), (1.4f, 0)).Stride(30, 3);
        // Both legs get the same angle here, unlike in a Stride: they trail together while the
        // root is off the ground and are nearly under the body again when it lands at 0.28.
        clip.Legs().Forward((0, 0), (0.16f, -26), (0.3f, 8), (0.6f, 0), (1.4f, 0));
        // The look aside waits until 0.8, when the pitch is back at 0, so that it reads as a
        // separate thought.
        clip.Head().Pitch((0, 0), (0.16f, -16), (0.5f, 8), (0.8f, 0), (1.4f, 0)).Yaw((0, 0), (0.8f, 0), (1, 14), (1.4f, 0));
        clip.Ears().Forward((0, 0), (0.2f, -22), (0.5f, 12), (0.8f, 0), (1.4f, 0));
        clip.Bone("j_tail").Pitch((0, 0), (0.2f, 40), (0.7f, 6), (1.4f, 0));
        return clip.Eyes((0, Eyes.Surprised), (0.8f, Eyes.Open)).Mouth((0, Mouth.Wide), (0.6f, Mouth.Small), (0.9f, Mouth.Shut));
    }

    /// <summary>Bent after its own tail, which is always as fast as it is. Three times round.</summary>
    static AnimationClip ChaseTail()
    {
        var clip = Clip.Make("chase_tail", 3f);
        // 1080 is three times 360, so the Mewkin ends facing as it began. It gathers speed from 12
        // to 300, runs at 540 degrees per unit of time between 1 and 2, and slows to a stop at
        // 2.6. Sway, arms and legs share a count of 8 to keep the steps together.
        clip.Root().Yaw((0, 0), (0.4f, 12), (1, 300), (2, 840), (2.6f, 1080), (3, 1080)).Sway(y: 0.014f, times: 8).Lift((0, 0.014f));
        clip.Waist().Roll((0, 0), (0.4f, -12), (2.4f, -12), (2.8f, 0), (3, 0)).Pitch((0, 0), (0.4f, 14), (2.4f, 14), (2.8f, 0), (3, 0));
        clip.Head().Yaw((0, 0), (0.4f, 38), (2.4f, 38), (2.8f, 0), (3, 0)).Pitch((0, 0), (0.4f, 10), (2.4f, 10), (2.8f, 0), (3, 0));
        clip.Arms().Forward((0, 0), (0.4f, 60), (2.4f, 60), (2.9f, 0), (3, 0)).Stride(26, 8);
        clip.Legs().Stride(34, 8);
        // Adds up with the next tail bone, -46 and -34, to curl the tail opposite to the head's
        // yaw of 38. The curl is held from 0.4 to 2.4, like the bend of waist and head.
        clip.Bone("j_tail").Yaw((0, 0), (0.4f, -46), (2.4f, -46), (2.8f, 0), (3, 0));
        clip.Bone("j_tail2").Yaw((0, 0), (0.4f, -34), (2.4f, -34), (2.8f, 0), (3, 0));
        return clip.Eyes((0, Eyes.Surprised), (0.4f, Eyes.Eager), (2.5f, Eyes.Troubled))
            .Mouth((0, Mouth.Small), (0.4f, Mouth.Wide), (2.5f, Mouth.Small));
    }

    /// <summary>A deep breath, and out with it through a small mouth.</summary>
    static AnimationClip Blow()
    {
        var clip = Clip.Make("blow", 3.2f).Loop().Tail(10);
        // In until 0.7, then out until 2.6, so the breath out takes much longer. The spine follows
        // the same times, and the paws are up at the mouth from 1.1 to 2.6.
        clip.Root().Stretch((0, 1), (0.7f, 1.07f), (1.1f, 1.02f), (2.6f, 0.96f), (3.2f, 1));
        clip.Spine().Pitch((0, 0), (0.7f, -10), (1.1f, 7), (2.6f, 10), (3.2f, 0));
        clip.Head().Pitch((0, 0), (0.7f, -14), (1.1f, -4), (2.6f, -2), (3.2f, 0)).Yaw((0, 0), (1.1f, -8), (2.4f, 10), (3.2f, 0));
        clip.Arms().Forward((0, 0), (0.7f, 30), (1.1f, 96), (2.6f, 96), (3.2f, 0))
            .Raise((0, 0), (1.1f, -26), (2.6f, -26), (3.2f, 0))
            .Reach((0, 0, 0, 0), (1.1f, 0, 0.05f, 0.1f), (2.6f, 0, 0.05f, 0.1f), (3.2f, 0, 0, 0));
        return clip.Eyes((0, Eyes.Open), (0.3f, Eyes.Closed), (1.1f, Eyes.HalfClosed), (2.7f, Eyes.Sparkling))
            .Mouth((0, Mouth.Wide), (0.9f, Mouth.Small), (2.7f, Mouth.Wide));
    }

    /// <summary>One foot pushes, the other one glides, and the paws keep the balance behind its back.</summary>
    static AnimationClip Skate()
    {
        var clip = Clip.Make("skate", 1.2f).Loop().Tail(22, 1, 16);
        clip.Root().Sway(x: 0.05f).Swing(z: 7);
        clip.Waist().Pitch((0, 16)).Swing(y: 12, late: 0.1f);
        // Undoes most of the waist's lean of 16 and swings against the root's roll of 7, which
        // keeps the face fairly level while the body tilts.
        clip.Head().Pitch((0, -14)).Swing(z: -8, late: 0.1f);
        // Stride swings the legs in opposition, and Step lifts each foot a quarter out of phase
        // with that swing, so a foot is raised on its way through and not at the ends.
        clip.Legs().Stride(30).Step(0.05f, 0.06f);
        clip.Arms().Forward((0, -38)).Raise((0, 34)).Stride(14);
        clip.Ears().Forward((0, -12));
        return clip.Eyes((0, Eyes.Happy), (0.9f, Eyes.Sparkling)).Mouth((0, Mouth.Wide));
    }

    /// <summary>Its nose goes round with something small that flutters about its head.</summary>
    static AnimationClip Follow()
    {
        var clip = Clip.Make("follow", 3.4f).Loop().Tail(12, 2);
        clip.Waist().Swing(y: 14);
        // The vertical swing runs a quarter later than the sideways one, so the nose draws an
        // oval, 34 wide and 12 high to either side of its middle, rather than a slanting line.
        clip.Head().Swing(y: 34).Swing(x: 12, late: 0.25f).Pitch((0, -12)).Swing(z: 6, late: 0.1f);
        // Two grabs at the flutterer, 84 at 1.4 and 88 at 1.9, with the paws half lowered to 40
        // between them. The mouth is wide over the same stretch.
        clip.Arms().Forward((0, 26), (1.2f, 26), (1.4f, 84), (1.7f, 40), (1.9f, 88), (2.2f, 26), (3.4f, 26))
            .Raise((0, 10), (1.4f, 34), (2.2f, 10), (3.4f, 10));
        clip.Ears().Forward((0, 8));
        return clip.Eyes((0, Eyes.Sparkling)).Mouth((0, Mouth.Small), (1.3f, Mouth.Wide), (2.2f, Mouth.Small));
    }
}
