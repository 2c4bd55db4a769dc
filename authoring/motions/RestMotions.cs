/*
 * Builds the clips for sitting and sleeping by keying single bones over time. Two private helpers
 * hold the poses: Seat and Lie take keys of time and share, where 0 is standing and 1 the full
 * pose, and scale them for each bone they move. Clips played one after another meet at the same
 * share: SitDown ends at 1, Sit and SitQuietly hold it, and SitUp leads from 1 back to 0, as
 * FallAsleep, Sleep and WakeUp do with Lie.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>Sitting and sleeping: a way down, a while there, and a way up.</summary>
static class RestMotions
{
    /// <summary>
    /// Shared by Seated and Seat, so that the waist sinks equally far in both.
    /// </summary>
    const float SeatHeight = -0.075f;

    /// <summary>What the legs do while the rest of the body is busy with something else.</summary>
    public static AnimationClip Seated()
    {
        var clip = Clip.Make("seated", 1f);
        clip.Root().Lift((0, 0));
        clip.Waist().Lift((0, SeatHeight));
        // The same 80 and 8 that Seat gives the legs at share 1; change them together.
        clip.Legs().Forward((0, 80)).Raise((0, 8)).Reach((0, 0, 0, 0));
        return clip;
    }

    /// <summary>
    /// Leans the other way first, then sinks too far and settles: share 1.08 puts the waist at
    /// -0.081 before it comes to rest at -0.075.
    /// </summary>
    public static AnimationClip SitDown()
    {
        var clip = Clip.Make("sit_down", 0.6f);
        Seat(clip, (0, 0), (0.12f, -0.05f), (0.42f, 1.08f), (0.6f, 1));
        clip.Root().Stretch((0, 1), (0.12f, 1.04f), (0.44f, 0.9f), (0.6f, 1));
        clip.Head().Pitch((0, 0), (0.2f, 10), (0.6f, 0));
        return clip;
    }

    public static AnimationClip Sit()
    {
        var clip = Clip.Make("sit", 3.2f).Loop().Tail(20, 2);
        Seat(clip, (0, 1));
        clip.Spine().Swing(x: 2, times: 2);
        clip.Head().Swing(x: 2, times: 2, late: 0.15f).Roll((0, 0), (0.8f, 6), (1.6f, 0), (2.4f, -6), (3.2f, 0));
        // The right foot is back at 0.8, just when the left one starts, so they fidget in turn.
        clip.Bone("j_leg_r").Pitch((0, 0), (0.4f, -9), (0.8f, 0), (3.2f, 0));
        clip.Bone("j_leg_l").Pitch((0, 0), (0.8f, 0), (1.2f, -9), (1.6f, 0), (3.2f, 0));
        return clip;
    }

    /// <summary>The same without a fidget.</summary>
    public static AnimationClip SitQuietly()
    {
        var clip = Clip.Make("sit_quietly", 3.2f).Loop().Tail(6);
        Seat(clip, (0, 1));
        clip.Spine().Swing(x: 1.5f);
        clip.Head().Pitch((0, 3)).Swing(x: 1.5f, late: 0.15f);
        return clip;
    }

    /// <summary>
    /// Sinks deeper before it rises: share 1.1 is a waist at -0.0825, and -0.06 lifts it to 0.0045,
    /// a little above standing.
    /// </summary>
    public static AnimationClip SitUp()
    {
        var clip = Clip.Make("sit_up", 0.6f);
        Seat(clip, (0, 1), (0.14f, 1.1f), (0.42f, -0.06f), (0.6f, 0));
        clip.Root().Stretch((0, 1), (0.14f, 0.92f), (0.4f, 1.06f), (0.6f, 1));
        clip.Head().Pitch((0, 0), (0.14f, 10), (0.4f, -5), (0.6f, 0));
        return clip;
    }

    /// <summary>From standing (0) to sitting on the ground with the legs out (1).</summary>
    static void Seat(ClipMaker clip, params (float Time, float Share)[] keys)
    {
        (float, float)[] By(float amount) => Array.ConvertAll(keys, k => (k.Time, k.Share * amount));
        // Waist and spine tilt by equal and opposite angles at the same times; whoever changes one
        // 7 must change the other.
        clip.Waist().Lift(By(SeatHeight)).Pitch(By(-7));
        clip.Spine().Pitch(By(7));
        clip.Legs().Forward(By(80)).Raise(By(8));
        clip.Arms().Forward(By(22)).Raise(By(-6));
        clip.Bone("j_tail").Pitch(By(22));
    }

    /// <summary>Yawns behind a paw and tips over backwards.</summary>
    public static AnimationClip FallAsleep()
    {
        var clip = Clip.Make("sleep_start", 2.2f);
        // The share stays at 0 until 1.1, while it yawns. Then the waist tips to -82.4 degrees,
        // springs back to -76 and rests at -80.
        Lie(clip, (0, 0), (1.1f, 0), (1.22f, -0.06f), (1.62f, 1.03f), (1.76f, 0.95f), (1.9f, 1), (2.2f, 1));
        clip.Root().Stretch((0, 1), (0.6f, 1.06f), (1.1f, 1), (1.56f, 1.04f), (1.66f, 0.86f), (1.84f, 1.05f), (2, 1));
        clip.Head().Pitch((0, 0), (0.5f, -14), (0.95f, -10), (1.3f, 0), (2.2f, 0));
        // All three tracks hold from 0.4 to 0.95, so the paw stays put while the mouth is wide
        // open.
        clip.RightArm().Forward((0, 0), (0.4f, 118), (0.95f, 118), (1.2f, 0)).Raise((0, 0), (0.4f, -30), (0.95f, -30), (1.2f, 0))
            .Reach((0, 0, 0, 0), (0.4f, -0.04f, 0.07f, 0.16f), (0.95f, -0.04f, 0.07f, 0.16f), (1.2f, 0, 0, 0));
        return clip.Eyes((0, Eyes.HalfClosed), (0.35f, Eyes.Closed), (1.05f, Eyes.HalfClosed), (1.5f, Eyes.Closed))
            .Mouth((0, Mouth.Shut), (0.3f, Mouth.Small), (0.45f, Mouth.Wide), (1f, Mouth.Small), (1.1f, Mouth.Shut));
    }

    /// <summary>On its back, with the breath going through the whole body.</summary>
    public static AnimationClip Sleep()
    {
        var clip = Clip.Make("sleep", 3.6f).Loop();
        Lie(clip, (0, 1));
        clip.Root().Stretch((0, 1), (1.5f, 1.07f), (2, 1.05f), (3.6f, 1));
        clip.Head().Yaw((0, 8)).Swing(z: 2);
        clip.RightArm().Raise((0, 0), (2.2f, 0), (2.5f, 12), (2.7f, 4), (3.6f, 0));
        // Two quick flicks, 16 and then 10 degrees, while the right arm twitches too.
        clip.Bone("j_ear_l").Roll((0, 0), (2.5f, 0), (2.56f, 16), (2.66f, 0), (2.72f, 10), (2.84f, 0), (3.6f, 0));
        clip.Bone("j_tail3").Swing(z: 12);
        return clip.Eyes((0, Eyes.Closed)).Mouth((0, Mouth.Shut), (0.6f, Mouth.Small), (1.9f, Mouth.Shut));
    }

    /// <summary>
    /// Is upright by 0.85, and only then stretches its arms to the full, at 0.95.
    /// </summary>
    public static AnimationClip WakeUp()
    {
        var clip = Clip.Make("sleep_end", 1.6f);
        Lie(clip, (0, 1), (0.25f, 1.04f), (0.7f, -0.05f), (0.85f, 0), (1.6f, 0));
        clip.Root().Stretch((0, 0.96f), (0.3f, 0.92f), (0.9f, 1.1f), (1.2f, 1.08f), (1.45f, 0.98f), (1.6f, 1));
        clip.Head().Pitch((0, 0), (0.9f, -12), (1.2f, -10), (1.6f, 0));
        clip.Arms().Raise((0, 0), (0.5f, 0), (0.95f, 124), (1.2f, 118), (1.6f, 0));
        return clip.Eyes((0, Eyes.Closed), (0.5f, Eyes.HalfClosed), (0.85f, Eyes.Smile), (1.35f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.8f, Mouth.Wide), (1.3f, Mouth.Shut));
    }

    /// <summary>From standing (0) to lying on the back (1), the middle of the body where the feet stood.</summary>
    static void Lie(ClipMaker clip, params (float Time, float Share)[] keys)
    {
        (float, float)[] By(float amount) => Array.ConvertAll(keys, k => (k.Time, k.Share * amount));
        // Tipping back by 80 degrees would carry the body away from its place; moving the waist
        // 0.22 along z makes up for that, in step with the share.
        clip.Waist().Move(Array.ConvertAll(keys, k => (k.Time, 0f, k.Share * -0.015f, k.Share * 0.22f))).Pitch(By(-80));
        clip.Head().Roll(By(7));
        clip.Arms().Raise(By(52));
        clip.Legs().Raise(By(20)).Forward(By(12));
        clip.Bone("j_tail").Pitch(By(-74)).Yaw(By(34));
        clip.Bone("j_tail2").Pitch(By(-20));
    }
}
