using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What the trades of the island are known by: each can be told from afar.</summary>
static class CraftMotions
{
    public static readonly Func<AnimationClip>[] All = [Roll, PresentWork, Stir, Chop, Taste, Fish, Pull, Tie, Pour, Saw, Ouch, Crank, Bow, Churn, Milk, March, Dip, Cluck, Knit, Nod];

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

    /// <summary>Both paws on a long spoon, round and round, and the hips with them.</summary>
    static AnimationClip Stir()
    {
        var clip = Clip.Make("stir", 1.5f).Loop().Tail(16);
        clip.Waist().Swing(y: 9, z: 5);
        clip.Spine().Pitch((0, 12)).Swing(z: 5, late: 0.25f);
        clip.Head().Pitch((0, 4)).Swing(z: -7, late: 0.3f).Swing(y: 8);
        clip.Arms().Forward((0, 68)).Raise((0, -26)).Reach((0, -0.03f, 0.06f, 0.08f));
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
        clip.RightArm().Forward((0, 78), (0.2f, 52), (0.5f, 78)).Raise((0, -20)).Reach((0, -0.02f, 0.05f, 0.05f), (0.2f, -0.02f, 0, 0.06f), (0.5f, -0.02f, 0.05f, 0.05f));
        clip.LeftArm().Forward((0, 56)).Raise((0, -28)).Reach((0, -0.02f, 0, 0.05f));
        return clip.Eyes((0, Eyes.Eager));
    }

    /// <summary>Just one. To see whether it is good.</summary>
    static AnimationClip Taste()
    {
        var clip = Clip.Make("taste", 2.8f).Tail(20, 3);
        clip.Head().Yaw((0, 0), (0.2f, -26), (0.5f, 26), (0.8f, 0), (2.8f, 0)).Pitch((0, 0), (0.9f, -10), (1.2f, 4), (1.4f, -3), (1.6f, 4), (1.8f, -3), (2, 4), (2.3f, -8), (2.8f, 0));
        clip.RightArm().Forward((0, 30), (0.9f, 118), (2, 118), (2.5f, 20), (2.8f, 0)).Raise((0, 0), (0.9f, -34), (2, -34), (2.8f, 0)).Reach((0, 0, 0, 0), (0.9f, -0.04f, 0.1f, 0.12f), (2, -0.04f, 0.1f, 0.12f), (2.8f, 0, 0, 0));
        clip.Root().Stretch((0, 1), (2, 1), (2.2f, 1.06f), (2.5f, 0.97f), (2.8f, 1));
        return clip.Eyes((0, Eyes.Open), (0.9f, Eyes.Closed), (2.1f, Eyes.Sparkling)).Mouth((0, Mouth.Shut), (0.8f, Mouth.Wide), (1.1f, Mouth.Small), (1.3f, Mouth.Shut), (1.5f, Mouth.Small), (1.7f, Mouth.Shut), (1.9f, Mouth.Small), (2.1f, Mouth.Wide));
    }

    /// <summary>Holds the rod and its breath.</summary>
    static AnimationClip Fish()
    {
        var clip = Clip.Make("fish", 3.2f).Loop().Tail(7);
        clip.Root().Stretch((0, 1), (0.8f, 1.015f), (1.6f, 1), (2.4f, 1.015f), (3.2f, 1));
        clip.Spine().Pitch((0, 4));
        clip.Head().Pitch((0, 12), (2.5f, 12), (2.8f, 22), (3, 10), (3.2f, 12)).Roll((0, 0), (1.2f, 6), (2.4f, 0), (3.2f, 0));
        clip.Arms().Forward((0, 62)).Raise((0, -20)).Reach((0, -0.02f, 0.03f, 0.05f)).Stride(3, 2);
        return clip.Eyes((0, Eyes.Open), (1.4f, Eyes.HalfClosed), (2.2f, Eyes.Open)).Mouth((0, Mouth.Shut));
    }

    /// <summary>Something bites: back with all one has, and up it comes.</summary>
    static AnimationClip Pull()
    {
        var clip = Clip.Make("pull", 1.8f);
        clip.Waist().Pitch((0, 0), (0.25f, 12), (0.9f, -16), (1.2f, -4), (1.8f, 0)).Swing(y: 5, times: 4);
        clip.Head().Pitch((0, 8), (0.3f, 16), (0.9f, -14), (1.8f, 0));
        clip.Arms().Forward((0, 62), (0.3f, 48), (0.95f, 128), (1.4f, 120), (1.8f, 62)).Raise((0, -20)).Reach((0, 0, 0.03f, 0.05f), (0.95f, 0, 0.09f, 0.02f), (1.8f, 0, 0.03f, 0.05f));
        clip.Root().Stretch((0, 1), (0.3f, 0.9f), (0.95f, 1.09f), (1.2f, 0.96f), (1.8f, 1)).Lift((0, 0), (0.8f, 0), (0.98f, 0.06f), (1.14f, 0), (1.8f, 0));
        clip.Ears().Forward((0, 0), (0.3f, 14), (1, -16), (1.8f, 0));
        return clip.Eyes((0, Eyes.Surprised), (0.3f, Eyes.Eager), (1, Eyes.Sparkling)).Mouth((0, Mouth.Wide), (0.4f, Mouth.Shut), (1, Mouth.Wide));
    }

    /// <summary>A bow needs two paws and a bit of tongue.</summary>
    static AnimationClip Tie()
    {
        var clip = Clip.Make("tie", 1.6f).Loop().Tail(12);
        clip.Spine().Pitch((0, 11)).Swing(z: 2);
        clip.Head().Pitch((0, 10)).Swing(z: 8, late: 0.1f);
        clip.Arms().Forward((0, 74), (0.4f, 66), (0.8f, 78), (1.6f, 74)).Raise((0, -30), (0.4f, -36), (0.8f, -6), (1.2f, -34), (1.6f, -30)).Reach((0, -0.02f, 0.03f, 0.05f));
        return clip.Eyes((0, Eyes.Eager), (0.8f, Eyes.HalfClosed), (1.3f, Eyes.Eager)).Mouth((0, Mouth.Small));
    }

    /// <summary>A little for everybody, from left to right.</summary>
    static AnimationClip Pour()
    {
        var clip = Clip.Make("pour", 2.4f).Loop().Tail(10);
        clip.Waist().Yaw((0, -16), (1.2f, 16), (2.4f, -16));
        clip.Spine().Pitch((0, 8));
        clip.Head().Pitch((0, 10)).Swing(z: 4);
        clip.RightArm().Forward((0, 84), (1.2f, 90), (2.4f, 84)).Raise((0, -12)).Reach((0, 0, 0.05f, 0.06f));
        clip.RightHand().Forward((0, -26), (0.3f, -44), (1.2f, -34), (1.5f, -46), (2.4f, -26));
        clip.LeftArm().Forward((0, 24)).Raise((0, 18));
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Small), (0.8f, Mouth.Shut), (1.6f, Mouth.Small));
    }

    /// <summary>Long pulls, the whole cat to and fro.</summary>
    static AnimationClip Saw()
    {
        var clip = Clip.Make("saw", 0.8f).Loop().Tail(18);
        clip.Waist().Pitch((0, 4), (0.4f, 17), (0.8f, 4));
        clip.Spine().Pitch((0, 8), (0.4f, 14), (0.8f, 8));
        clip.Head().Pitch((0, -2), (0.4f, -14), (0.8f, -2));
        clip.RightArm().Forward((0, 34), (0.4f, 70), (0.8f, 34)).Raise((0, -10)).Reach((0, 0, 0.03f, -0.04f), (0.4f, 0, 0, 0.1f), (0.8f, 0, 0.03f, -0.04f));
        clip.LeftArm().Forward((0, 60)).Raise((0, -14)).Reach((0, 0, 0, 0.05f));
        return clip.Eyes((0, Eyes.Eager), (0.4f, Eyes.Closed), (0.7f, Eyes.Eager));
    }

    /// <summary>That was no nail.</summary>
    static AnimationClip Ouch()
    {
        var clip = Clip.Make("ouch", 2.4f).Tail(30, 5);
        clip.Root().Lift((0, 0), (0.12f, 0.1f), (0.26f, 0), (0.4f, 0.06f), (0.52f, 0), (0.68f, 0.06f), (0.8f, 0), (2.4f, 0)).Yaw((0, 0), (0.3f, 30), (0.6f, -30), (0.9f, 0), (2.4f, 0));
        clip.Head().Pitch((0, 0), (0.12f, -18), (1, 14), (2, 14), (2.4f, 0));
        clip.LeftArm().Forward((0, 40), (0.15f, 120), (2, 112), (2.4f, 30)).Raise((0, 0), (0.15f, -24), (2, -24), (2.4f, 0)).Reach((0, 0, 0, 0), (0.9f, -0.03f, 0.09f, 0.1f), (2, -0.03f, 0.09f, 0.1f), (2.4f, 0, 0, 0));
        clip.RightArm().Raise((0, 0), (0.15f, 70), (0.9f, 20), (2.4f, 0));
        clip.Ears().Forward((0, 0), (0.15f, -26), (1, -14), (2.4f, 0));
        return clip.Eyes((0, Eyes.Surprised), (0.9f, Eyes.Troubled), (2.2f, Eyes.Open)).Mouth((0, Mouth.Wide), (0.9f, Mouth.Small), (2.2f, Mouth.Shut));
    }

    /// <summary>Turns a handle, faster than one needs to.</summary>
    static AnimationClip Crank()
    {
        var clip = Clip.Make("crank", 0.7f).Loop().Tail(12);
        clip.Waist().Swing(y: 5, z: 3);
        clip.Spine().Pitch((0, 7)).Swing(x: 3);
        clip.Head().Swing(z: 5, late: 0.2f);
        clip.RightArm().Forward((0, 78)).Raise((0, 0)).Reach((0, 0, 0.05f, 0.05f));
        clip.Bone("j_arm_r").Swing(x: 22).Swing(z: 20, late: 0.25f).Sway(y: 0.04f).Sway(x: 0.03f, late: 0.25f);
        clip.LeftArm().Forward((0, 40)).Raise((0, -12));
        return clip.Eyes((0, Eyes.Smile));
    }

    /// <summary>A waiter's bow, which bees understand as well.</summary>
    static AnimationClip Bow()
    {
        var clip = Clip.Make("bow", 2f).Tail(8, 1, 10);
        clip.Waist().Pitch((0, 0), (0.5f, 32), (1.2f, 34), (1.7f, -3), (2, 0));
        clip.Head().Pitch((0, 0), (0.5f, 16), (1.2f, 18), (1.7f, -6), (2, 0));
        clip.Arms().Forward((0, 0), (0.5f, -6), (1.2f, -6), (2, 0)).Raise((0, 0), (0.5f, 16), (1.2f, 16), (2, 0));
        return clip.Eyes((0, Eyes.Open), (0.4f, Eyes.Closed), (1.4f, Eyes.Smile)).Mouth((0, Mouth.Shut), (1.4f, Mouth.Small));
    }

    /// <summary>Up with the toes, down with the belly.</summary>
    static AnimationClip Churn()
    {
        var clip = Clip.Make("churn", 0.9f).Loop().Tail(14);
        clip.Root().Stretch((0, 1.07f), (0.4f, 0.91f), (0.9f, 1.07f));
        clip.Spine().Pitch((0, 2), (0.4f, 14), (0.9f, 2));
        clip.Head().Pitch((0, -4), (0.4f, 6), (0.9f, -4)).Swing(z: 4);
        clip.Arms().Forward((0, 108), (0.4f, 62), (0.9f, 108)).Raise((0, -30)).Reach((0, -0.03f, 0.09f, 0.08f), (0.4f, -0.03f, 0, 0.08f), (0.9f, -0.03f, 0.09f, 0.08f));
        return clip.Eyes((0, Eyes.Eager), (0.4f, Eyes.Closed), (0.7f, Eyes.Eager));
    }

    /// <summary>Left, right, left, right, and a song without words.</summary>
    static AnimationClip Milk()
    {
        var clip = Clip.Make("milk", 1f).Loop().Tail(10);
        clip.Root().Lift((0, -0.03f));
        clip.Waist().Pitch((0, 14)).Swing(z: 3);
        clip.Spine().Pitch((0, 8));
        clip.Head().Pitch((0, -8)).Swing(z: 8, late: 0.1f);
        clip.Arms().Forward((0, 62)).Raise((0, -16)).Stride(16).Reach((0, 0, 0, 0.07f));
        clip.Legs().Forward((0, -24));
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Small), (0.5f, Mouth.Shut));
    }

    /// <summary>Leans into a beam and walks.</summary>
    static AnimationClip March()
    {
        var clip = Clip.Make("march", 0.9f).Loop().Tail(16);
        clip.Root().Sway(y: 0.014f, times: 2).Lift((0, 0.014f));
        clip.Waist().Pitch((0, 15)).Swing(y: 8, z: 4);
        clip.Head().Pitch((0, -12)).Swing(z: 4, late: 0.2f);
        clip.Arms().Forward((0, 84)).Raise((0, -10)).Reach((0, 0, 0.03f, 0.07f));
        clip.Legs().Stride(34).Step(0.03f, 0.03f);
        return clip.Eyes((0, Eyes.Eager), (0.5f, Eyes.Closed), (0.6f, Eyes.Eager)).Mouth((0, Mouth.Shut), (0.4f, Mouth.Small));
    }

    /// <summary>Down into the pot, up, and a look at the golden thread.</summary>
    static AnimationClip Dip()
    {
        var clip = Clip.Make("dip", 2.2f).Loop().Tail(12);
        clip.Spine().Pitch((0, 6), (0.5f, 16), (1.1f, 2), (2.2f, 6));
        clip.Head().Pitch((0, 6), (0.5f, 14), (1.1f, -8), (1.7f, -4), (2.2f, 6)).Roll((0, 0), (1.2f, 10), (2.2f, 0));
        clip.RightArm().Forward((0, 78), (0.5f, 58), (1.1f, 112), (1.8f, 108), (2.2f, 78)).Raise((0, -16)).Reach((0, 0, 0.03f, 0.05f), (0.5f, 0, 0, 0.08f), (1.1f, 0, 0.08f, 0.05f), (2.2f, 0, 0.03f, 0.05f));
        clip.LeftArm().Forward((0, 52)).Raise((0, -18)).Reach((0, 0, 0, 0.04f));
        return clip.Eyes((0, Eyes.Open), (1.1f, Eyes.Sparkling), (2, Eyes.Open)).Mouth((0, Mouth.Shut), (1.1f, Mouth.Small), (1.9f, Mouth.Shut));
    }

    /// <summary>Whoever waits long enough beside hens…</summary>
    static AnimationClip Cluck()
    {
        var clip = Clip.Make("cluck", 1.6f).Loop().Tail(16, 2, 20);
        clip.Waist().Pitch((0, 16));
        clip.Head().Pitch((0, -16), (0.2f, 6), (0.4f, -16), (0.8f, -16), (1, 6), (1.2f, -16), (1.6f, -16)).Yaw((0, -16), (0.7f, -16), (0.8f, 16), (1.5f, 16), (1.6f, -16));
        clip.Arms().Raise((0, 50)).Forward((0, -40)).Flap(24, 4);
        clip.Legs().Step(0.04f, 0.01f);
        return clip.Eyes((0, Eyes.Surprised)).Mouth((0, Mouth.Small), (0.2f, Mouth.Wide), (0.4f, Mouth.Small), (1, Mouth.Wide), (1.2f, Mouth.Small));
    }

    /// <summary>One plain, one purl.</summary>
    static AnimationClip Knit()
    {
        var clip = Clip.Make("knit", 0.6f).Loop().Tail(6);
        clip.Spine().Pitch((0, 6));
        clip.Head().Pitch((0, 11)).Swing(z: 3);
        clip.Arms().Forward((0, 68)).Raise((0, -30)).Stride(9).Reach((0, -0.02f, 0.02f, 0.04f));
        clip.Hands().Flap(12);
        return clip.Eyes((0, Eyes.HalfClosed)).Mouth((0, Mouth.Shut));
    }

    /// <summary>Its head sinks, and sinks, and is up again: nobody has seen that.</summary>
    static AnimationClip Nod()
    {
        var clip = Clip.Make("nod", 4f).Tail(6);
        clip.Spine().Pitch((0, 0), (1, 5), (2.6f, 13), (2.8f, -5), (4, 0));
        clip.Head().Pitch((0, 0), (0.8f, 10), (1.1f, 6), (1.9f, 20), (2.2f, 16), (2.6f, 32), (2.8f, -14), (3.3f, 0), (4, 0)).Roll((0, 0), (2.6f, 9), (2.8f, 0), (4, 0)).Yaw((0, 0), (2.9f, 0), (3.2f, -24), (3.5f, 24), (3.8f, 0), (4, 0));
        clip.Ears().Forward((0, 0), (2.6f, 14), (2.85f, -16), (4, 0));
        return clip.Eyes((0, Eyes.HalfClosed), (1, Eyes.Closed), (2.7f, Eyes.Surprised), (3.6f, Eyes.Open)).Mouth((0, Mouth.Shut), (2.7f, Mouth.Small), (3.4f, Mouth.Shut));
    }
}
