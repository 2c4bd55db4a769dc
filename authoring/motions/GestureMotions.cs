/*
 * Builds short clips that play once, for entrances, tumbles and small gestures. Each method makes
 * a clip without Loop, keys the joints against its own length, and puts eyes and mouth on last.
 * They end in the resting pose, except Somersault, which stops while still stretched, close to
 * where TouchDown begins. Nothing is shared between the methods, and a call builds a new clip.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What Mewkins do in between, whatever else they are busy with.</summary>
static class GestureMotions
{
    /// <summary>Out of nowhere: flat on the ground, up into the air, and there it is.</summary>
    public static AnimationClip Appear()
    {
        var clip = Clip.Make("appear", 1f).Tail(22, 2);
        // Grows from 0.3 of its height to 1.28 at 0.2, having left the ground at 0.1. It lands at
        // 0.46 and the squash to 0.82 follows at 0.5; the eyes stay closed until 0.16, when it is
        // on its way up.
        clip.Root().Lift((0, 0), (0.1f, 0), (0.3f, 0.22f), (0.46f, 0), (1, 0))
            .Stretch((0, 0.3f), (0.06f, 0.45f), (0.2f, 1.28f), (0.34f, 1.05f), (0.5f, 0.82f), (0.64f, 1.06f), (0.78f, 1), (1, 1));
        clip.Arms().Raise((0, 0), (0.16f, 20), (0.3f, 100), (0.5f, 60), (0.8f, 0), (1, 0));
        clip.Ears().Forward((0, 0), (0.2f, -20), (0.46f, 14), (0.7f, 0), (1, 0));
        return clip.Eyes((0, Eyes.Closed), (0.16f, Eyes.Happy), (0.7f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.16f, Mouth.Wide), (0.7f, Mouth.Shut));
    }

    /// <summary>Let go from above: down it comes, ready to land, and shakes itself straight.</summary>
    public static AnimationClip DropIn()
    {
        var clip = Clip.Make("drop_in", 1.3f).Tail(22, 2);
        // The clip brings its own height: it starts 0.45 up, touches the ground at 0.16, bounces
        // once to 0.08 and is down for good at 0.46. The deepest squash, 0.7 at 0.2, comes just
        // after the first touch.
        clip.Root().Lift((0, 0.45f), (0.16f, 0), (0.34f, 0.08f), (0.46f, 0), (1.3f, 0))
            .Stretch((0, 1.08f), (0.12f, 1.14f), (0.2f, 0.7f), (0.34f, 1.1f), (0.46f, 0.92f), (0.58f, 1), (1.3f, 1));
        // The shake waits until the body has settled at 0.58, then dies away from 16 to 12. It
        // ends at 1.02, and the eyes, shut since the landing, open with it.
        clip.Head().Yaw((0, 0), (0.6f, 0), (0.68f, 16), (0.76f, -16), (0.84f, 14), (0.92f, -12), (1.02f, 0), (1.3f, 0));
        clip.Arms().Raise((0, 112), (0.14f, 104), (0.24f, 24), (0.5f, 12), (1, 12), (1.3f, 0));
        clip.Legs().Forward((0, 18), (0.16f, 0), (1.3f, 0));
        clip.Ears().Forward((0, -18), (0.2f, 18), (0.5f, 0), (1.3f, 0));
        return clip.Eyes((0, Eyes.Surprised), (0.18f, Eyes.Closed), (1.02f, Eyes.Open))
            .Mouth((0, Mouth.Wide), (0.18f, Mouth.Shut), (1.02f, Mouth.Small), (1.25f, Mouth.Shut));
    }

    /// <summary>Once over its head through the air, rolled up like a ball of wool.</summary>
    public static AnimationClip Somersault()
    {
        var clip = Clip.Make("somersault", 0.66f);
        // Winds up backwards to -14 and then goes right round. It ends on 360, not 0: that is the
        // same upright pose, but a last key of 0 would turn the body all the way back.
        clip.Waist().Pitch((0, 0), (0.1f, -14), (0.58f, 360), (0.66f, 360));
        clip.Root().Stretch((0, 1.1f), (0.16f, 0.9f), (0.5f, 0.9f), (0.66f, 1.1f));
        clip.Head().Pitch((0, 0), (0.14f, 26), (0.5f, 26), (0.66f, 0));
        clip.Arms().Forward((0, 20), (0.14f, 96), (0.5f, 96), (0.66f, 10));
        clip.Legs().Forward((0, 0), (0.14f, 62), (0.5f, 62), (0.66f, 10));
        return clip.Eyes((0, Eyes.Happy)).Mouth((0, Mouth.Wide));
    }

    /// <summary>Both paws up: a perfect landing.</summary>
    public static AnimationClip TouchDown()
    {
        var clip = Clip.Make("touch_down", 1f).Tail(20, 2, 10);
        // Begins stretched, as if still falling, and is pressed to 0.68 by 0.07. The arms dip with
        // it and shoot up to 124 as the body rebounds at 0.24, then stay up until 0.76.
        clip.Root().Stretch((0, 1.12f), (0.07f, 0.68f), (0.24f, 1.14f), (0.38f, 0.95f), (0.5f, 1), (1, 1));
        clip.Arms().Raise((0, 30), (0.07f, 10), (0.24f, 124), (0.76f, 120), (1, 0));
        clip.Head().Pitch((0, 0), (0.07f, 12), (0.26f, -8), (0.76f, -6), (1, 0));
        clip.Ears().Forward((0, -14), (0.1f, 16), (0.3f, 0), (1, 0));
        return clip.Eyes((0, Eyes.Closed), (0.14f, Eyes.Happy), (0.9f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.14f, Mouth.Wide), (0.86f, Mouth.Shut));
    }

    /// <summary>From the ears to the tail, until the last drop is out.</summary>
    public static AnimationClip ShakeDry()
    {
        var clip = Clip.Make("shake_dry", 1.5f).Tail(40, 7);
        (float Time, float Angle)[] shake =
        [
            (0, 0), (0.2f, 0), (0.28f, 26), (0.38f, -28), (0.48f, 28), (0.58f, -28), (0.68f, 26), (0.78f, -24), (0.88f, 18),
            (0.98f, -10), (1.08f, 0), (1.5f, 0),
        ];
        clip.Head().Yaw(shake).Pitch((0, 12), (1.05f, 10), (1.2f, -4), (1.5f, 0));
        // The waist answers the head with half the angle, the other way and 0.05 later: (0.28, 26)
        // becomes (0.33, -13). The last key would land on 1.55, past the end, so times are capped
        // at 1.5, which must follow the clip's length.
        clip.Waist().Yaw(Array.ConvertAll(shake, static key => (Math.Min(key.Time + 0.05f, 1.5f), key.Angle * -0.5f)));
        clip.Arms().Raise((0, 20), (0.2f, 40), (1, 40), (1.5f, 0)).Flap(10, 8);
        clip.Ears().Raise((0, -20), (1.05f, -14), (1.25f, 0), (1.5f, 0)).Flap(12, 8);
        return clip.Eyes((0, Eyes.Troubled), (0.2f, Eyes.Closed), (1.1f, Eyes.Open))
            .Mouth((0, Mouth.Cry), (0.2f, Mouth.Shut), (1.1f, Mouth.Small), (1.4f, Mouth.Shut));
    }

    /// <summary>Two hops, and a moment to be proud of them. The way ahead is the game's.</summary>
    public static AnimationClip Hop()
    {
        var clip = Clip.Make("hop", 1.3f).Tail(24, 3, 10);
        // The second hop goes higher, 0.26 against 0.2. Between them the body is on the ground
        // only from 0.48 to 0.54, and the squash at 0.51 has to fall inside that gap to serve as
        // landing and take-off in one.
        clip.Root().Lift((0, 0), (0.12f, 0), (0.3f, 0.2f), (0.48f, 0), (0.54f, 0), (0.74f, 0.26f), (0.94f, 0), (1.3f, 0))
            .Stretch(
                (0, 1), (0.1f, 0.84f), (0.22f, 1.12f), (0.4f, 1.04f), (0.51f, 0.82f), (0.64f, 1.14f), (0.84f, 1.04f),
                (0.98f, 0.8f), (1.12f, 1.05f), (1.3f, 1));
        clip.Arms().Raise((0, 0), (0.1f, -10), (0.28f, 80), (0.5f, 30), (0.72f, 104), (0.98f, 40), (1.3f, 0));
        clip.Legs().Forward((0, 0), (0.3f, 22), (0.5f, 0), (0.74f, 22), (0.94f, 0), (1.3f, 0));
        clip.Ears().Forward((0, 0), (0.24f, -16), (0.5f, 12), (0.68f, -16), (0.98f, 14), (1.2f, 0));
        return clip.Eyes((0, Eyes.Open), (0.14f, Eyes.Happy), (1.1f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.14f, Mouth.Wide), (1.1f, Mouth.Shut));
    }

    /// <summary>Understood! A paw goes up to the brow.</summary>
    public static AnimationClip Salute()
    {
        var clip = Clip.Make("salute", 1.2f).Tail(14, 2);
        clip.Head().Pitch((0, 0), (0.2f, 10), (0.42f, -3), (0.9f, 0), (1.2f, 0)).Roll((0, 0), (0.3f, -5), (0.9f, -5), (1.2f, 0));
        // Shoots past the brow to 122 and settles at 112, which gives the salute its snap. Reach
        // is there by 0.24 and holds with the arm until 0.9.
        clip.RightArm().Raise((0, 0), (0.24f, 122), (0.34f, 112), (0.9f, 112), (1.2f, 0))
            .Reach((0, 0, 0, 0), (0.24f, 0.1f, 0.05f, 0.06f), (0.9f, 0.1f, 0.05f, 0.06f), (1.2f, 0, 0, 0));
        clip.Root().Stretch((0, 1), (0.12f, 0.96f), (0.28f, 1.04f), (0.42f, 1), (1.2f, 1));
        return clip.Eyes((0, Eyes.Open), (0.2f, Eyes.Wink), (0.95f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.2f, Mouth.Small), (0.6f, Mouth.Shut));
    }
}
