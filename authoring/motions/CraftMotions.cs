/*
 * Makes the animation clips for crafts and small mishaps, one method for each clip. Every method
 * names a clip and its length, lays keys of time and value on parts of the body, and ends with
 * eyes and mouth. In the looping clips, the tracks with several body keys end on the value they
 * began with, so the start follows without a jump. The methods are private and are reached through
 * the array of functions.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>What the other trades of the island are known by, and what happens to those who have one.</summary>
static class CraftMotions
{
    /// <summary>
    /// A new motion has to be entered here, or nobody outside can get at it. These are functions,
    /// so a clip is made only when its entry is called.
    /// </summary>
    public static readonly Func<AnimationClip>[] All = [PresentWork, Fish, Pull, Tie, Saw, Ouch, Bow, March, Cluck, Knit, Nod];

    /// <summary>Holds something up for everybody to see, and is proud of it.</summary>
    static AnimationClip PresentWork()
    {
        var clip = Clip.Make("present_work", 1.9f).Tail(18, 2);
        // Turns to 160 degrees, stays there while showing, and goes on to 360 instead of back: a
        // full turn looks the same as none.
        clip.Root().Yaw((0, 0), (0.35f, 160), (1.5f, 160), (1.9f, 360))
            .Stretch((0, 1), (0.35f, 0.95f), (0.55f, 1.06f), (0.8f, 1), (1.9f, 1));
        clip.Spine().Pitch((0, 0), (0.5f, -8), (1.5f, -8), (1.9f, 0));
        clip.Head().Roll((0, 0), (0.6f, 8), (1.1f, -8), (1.5f, 0), (1.9f, 0));
        clip.Arms().Forward((0, 70), (0.4f, 130), (1.5f, 130), (1.9f, 70)).Raise((0, -14))
            .Reach((0, 0, 0.02f, 0.04f), (0.4f, 0, 0.08f, 0.06f), (1.5f, 0, 0.08f, 0.06f), (1.9f, 0, 0.02f, 0.04f));
        return clip.Eyes((0, Eyes.Open), (0.4f, Eyes.Sparkling), (1.6f, Eyes.Happy))
            .Mouth((0, Mouth.Shut), (0.4f, Mouth.Wide), (1.6f, Mouth.Shut));
    }

    /// <summary>Holds the rod and its breath.</summary>
    static AnimationClip Fish()
    {
        var clip = Clip.Make("fish", 3.2f).Loop().Tail(7);
        // Two slow breaths in one loop, each 1.6 seconds long.
        clip.Root().Stretch((0, 1), (0.8f, 1.015f), (1.6f, 1), (2.4f, 1.015f), (3.2f, 1));
        clip.Spine().Pitch((0, 4));
        // The head holds at 12, then dips to 22 at 2.8 and is back at 12 for the end of the loop.
        clip.Head().Pitch((0, 12), (2.5f, 12), (2.8f, 22), (3, 10), (3.2f, 12)).Roll((0, 0), (1.2f, 6), (2.4f, 0), (3.2f, 0));
        clip.Arms().Forward((0, 62)).Raise((0, -20)).Reach((0, -0.02f, 0.03f, 0.05f)).Stride(3, 2);
        return clip.Eyes((0, Eyes.Open), (1.4f, Eyes.HalfClosed), (2.2f, Eyes.Open)).Mouth((0, Mouth.Shut));
    }

    /// <summary>Something bites: back with all one has, and up it comes.</summary>
    static AnimationClip Pull()
    {
        var clip = Clip.Make("pull", 1.8f);
        // First a short lean forwards, then the long pull back, deepest at 0.9; arms, stretch and
        // hop peak just after it.
        clip.Waist().Pitch((0, 0), (0.25f, 12), (0.9f, -16), (1.2f, -4), (1.8f, 0)).Swing(y: 5, times: 4);
        clip.Head().Pitch((0, 8), (0.3f, 16), (0.9f, -14), (1.8f, 0));
        // Begins and ends at 62 forwards and -20 raised, the same hold as in the fishing clip, so
        // the arms fit on to it.
        clip.Arms().Forward((0, 62), (0.3f, 48), (0.95f, 84), (1.4f, 78), (1.8f, 62)).Raise((0, -20))
            .Reach((0, 0, 0.03f, 0.05f), (0.95f, 0, 0.06f, 0.09f), (1.8f, 0, 0.03f, 0.05f));
        clip.Root().Stretch((0, 1), (0.3f, 0.9f), (0.95f, 1.09f), (1.2f, 0.96f), (1.8f, 1))
            .Lift((0, 0), (0.8f, 0), (0.98f, 0.06f), (1.14f, 0), (1.8f, 0));
        clip.Ears().Forward((0, 0), (0.3f, 14), (1, -16), (1.8f, 0));
        return clip.Eyes((0, Eyes.Surprised), (0.3f, Eyes.Eager), (1, Eyes.Sparkling))
            .Mouth((0, Mouth.Wide), (0.4f, Mouth.Shut), (1, Mouth.Wide));
    }

    /// <summary>A bow needs two paws and a bit of tongue.</summary>
    static AnimationClip Tie()
    {
        var clip = Clip.Make("tie", 1.6f).Loop().Tail(12);
        clip.Spine().Pitch((0, 11)).Swing(z: 2);
        clip.Head().Pitch((0, 10)).Swing(z: 8, late: 0.1f);
        // Forward and raise have their keys at different times, so the paws go round instead of
        // merely up and down.
        clip.Arms().Forward((0, 74), (0.4f, 66), (0.8f, 78), (1.6f, 74))
            .Raise((0, -30), (0.4f, -36), (0.8f, -6), (1.2f, -34), (1.6f, -30)).Reach((0, -0.02f, 0.03f, 0.05f));
        return clip.Eyes((0, Eyes.Eager), (0.8f, Eyes.HalfClosed), (1.3f, Eyes.Eager)).Mouth((0, Mouth.Small));
    }

    /// <summary>Long pulls, the whole cat to and fro.</summary>
    static AnimationClip Saw()
    {
        var clip = Clip.Make("saw", 0.8f).Loop().Tail(18);
        // One stroke out and back, furthest at 0.4. Waist, spine and right arm share that moment,
        // while the head tips the other way, to -14, against the lean.
        clip.Waist().Pitch((0, 4), (0.4f, 17), (0.8f, 4));
        clip.Spine().Pitch((0, 8), (0.4f, 14), (0.8f, 8));
        clip.Head().Pitch((0, -2), (0.4f, -14), (0.8f, -2));
        clip.RightArm().Forward((0, 34), (0.4f, 70), (0.8f, 34)).Raise((0, -10))
            .Reach((0, 0, 0.03f, -0.04f), (0.4f, 0, 0, 0.1f), (0.8f, 0, 0.03f, -0.04f));
        // The left arm has single keys and so keeps still, as if holding the work.
        clip.LeftArm().Forward((0, 60)).Raise((0, -14)).Reach((0, 0, 0, 0.05f));
        return clip.Eyes((0, Eyes.Eager), (0.4f, Eyes.Closed), (0.7f, Eyes.Eager));
    }

    /// <summary>That was no nail.</summary>
    static AnimationClip Ouch()
    {
        var clip = Clip.Make("ouch", 2.4f).Tail(30, 5);
        // Three hops, the first the highest, landing at 0.26, 0.52 and 0.8; the body twists to one
        // side and the other meanwhile and is straight again by 0.9.
        clip.Root().Lift((0, 0), (0.12f, 0.1f), (0.26f, 0), (0.4f, 0.06f), (0.52f, 0), (0.68f, 0.06f), (0.8f, 0), (2.4f, 0))
            .Yaw((0, 0), (0.3f, 30), (0.6f, -30), (0.9f, 0), (2.4f, 0));
        clip.Head().Pitch((0, 0), (0.12f, -18), (1, 14), (2, 14), (2.4f, 0));
        // The left paw is the one that was hit: it flies up within 0.15 seconds and is held up
        // until 2. The right arm is only flung out and sinks sooner.
        clip.LeftArm().Forward((0, 40), (0.15f, 120), (2, 112), (2.4f, 30)).Raise((0, 0), (0.15f, -24), (2, -24), (2.4f, 0))
            .Reach((0, 0, 0, 0), (0.9f, -0.03f, 0.09f, 0.1f), (2, -0.03f, 0.09f, 0.1f), (2.4f, 0, 0, 0));
        clip.RightArm().Raise((0, 0), (0.15f, 70), (0.9f, 20), (2.4f, 0));
        clip.Ears().Forward((0, 0), (0.15f, -26), (1, -14), (2.4f, 0));
        return clip.Eyes((0, Eyes.Surprised), (0.9f, Eyes.Troubled), (2.2f, Eyes.Open))
            .Mouth((0, Mouth.Wide), (0.9f, Mouth.Small), (2.2f, Mouth.Shut));
    }

    /// <summary>A waiter's bow, which bees understand as well.</summary>
    static AnimationClip Bow()
    {
        var clip = Clip.Make("bow", 2f).Tail(8, 1, 10);
        // Down by 0.5, held until 1.2, then up a little past upright, to -3, before it settles at
        // 0.
        clip.Waist().Pitch((0, 0), (0.5f, 32), (1.2f, 34), (1.7f, -3), (2, 0));
        clip.Head().Pitch((0, 0), (0.5f, 16), (1.2f, 18), (1.7f, -6), (2, 0));
        clip.Arms().Forward((0, 0), (0.5f, -6), (1.2f, -6), (2, 0)).Raise((0, 0), (0.5f, 16), (1.2f, 16), (2, 0));
        return clip.Eyes((0, Eyes.Open), (0.4f, Eyes.Closed), (1.4f, Eyes.Smile)).Mouth((0, Mouth.Shut), (1.4f, Mouth.Small));
    }

    /// <summary>Leans into a beam and walks.</summary>
    static AnimationClip March()
    {
        var clip = Clip.Make("march", 0.9f).Loop().Tail(16);
        // The steady lift has the same 0.014 as the bob; change the two together.
        clip.Root().Sway(y: 0.014f, times: 2).Lift((0, 0.014f));
        clip.Waist().Pitch((0, 15)).Swing(y: 8, z: 4);
        // Tips back by 12 against the waist's 15, so the face looks ahead in spite of the lean.
        clip.Head().Pitch((0, -12)).Swing(z: 4, late: 0.2f);
        clip.Arms().Forward((0, 84)).Raise((0, -10)).Reach((0, 0, 0.03f, 0.07f));
        clip.Legs().Stride(34).Step(0.03f, 0.03f);
        return clip.Eyes((0, Eyes.Eager), (0.5f, Eyes.Closed), (0.6f, Eyes.Eager)).Mouth((0, Mouth.Shut), (0.4f, Mouth.Small));
    }

    /// <summary>Whoever waits long enough beside hens…</summary>
    static AnimationClip Cluck()
    {
        var clip = Clip.Make("cluck", 1.6f).Loop().Tail(16, 2, 20);
        clip.Waist().Pitch((0, 16));
        // Two pecks, at 0.2 and 1, and the beak opens with them. The head jerks from side to side
        // within 0.1 seconds, and only while it is held up between pecks.
        clip.Head().Pitch((0, -16), (0.2f, 6), (0.4f, -16), (0.8f, -16), (1, 6), (1.2f, -16), (1.6f, -16))
            .Yaw((0, -16), (0.7f, -16), (0.8f, 16), (1.5f, 16), (1.6f, -16));
        clip.Arms().Raise((0, 50)).Forward((0, -40)).Flap(24, 4);
        clip.Legs().Step(0.04f, 0.01f);
        return clip.Eyes((0, Eyes.Surprised))
            .Mouth((0, Mouth.Small), (0.2f, Mouth.Wide), (0.4f, Mouth.Small), (1, Mouth.Wide), (1.2f, Mouth.Small));
    }

    /// <summary>One plain, one purl.</summary>
    static AnimationClip Knit()
    {
        var clip = Clip.Make("knit", 0.6f).Loop().Tail(6);
        clip.Spine().Pitch((0, 6));
        clip.Head().Pitch((0, 11)).Swing(z: 3);
        // Forward, raise and reach have one key each and only hold the pose; the movement comes
        // from the stride here and the flap of the hands.
        clip.Arms().Forward((0, 68)).Raise((0, -30)).Stride(9).Reach((0, -0.02f, 0.02f, 0.04f));
        clip.Hands().Flap(12);
        return clip.Eyes((0, Eyes.HalfClosed)).Mouth((0, Mouth.Shut));
    }

    /// <summary>Its head sinks, and sinks, and is up again: nobody has seen that.</summary>
    static AnimationClip Nod()
    {
        var clip = Clip.Make("nod", 4f).Tail(6);
        clip.Spine().Pitch((0, 0), (1, 5), (2.6f, 13), (2.8f, -5), (4, 0));
        // Sinks in steps, to 10, 20 and 32, rising a little between them, and then starts up to
        // -14 within 0.2 seconds. The looks to both sides begin only after that, at 2.9.
        clip.Head().Pitch((0, 0), (0.8f, 10), (1.1f, 6), (1.9f, 20), (2.2f, 16), (2.6f, 32), (2.8f, -14), (3.3f, 0), (4, 0))
            .Roll((0, 0), (2.6f, 9), (2.8f, 0), (4, 0)).Yaw((0, 0), (2.9f, 0), (3.2f, -24), (3.5f, 24), (3.8f, 0), (4, 0));
        // The ears fly back at 2.85, a moment after the head is up.
        clip.Ears().Forward((0, 0), (2.6f, 14), (2.85f, -16), (4, 0));
        return clip.Eyes((0, Eyes.HalfClosed), (1, Eyes.Closed), (2.7f, Eyes.Surprised), (3.6f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (2.7f, Mouth.Small), (3.4f, Mouth.Shut));
    }
}
