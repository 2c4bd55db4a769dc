/*
 * Builds the looping poses in which a Mewkin stands for a portrait or on the shop's stage.
 * Breathing supplies the common base, and the pose methods lay fixed angles and mostly a face over
 * it; their angles are single keys at time 0, so the pose is there from the start. ByTemper finds
 * a pose at the temper's number minus 1, so the order of that list counts, not the order of the
 * methods.
 */
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>How a Mewkin of each temper stands for its portrait. They breathe, and begin with the best moment.</summary>
static class PauseMotions
{
    /// <summary>In the order of the tempers' numbers, from 1.</summary>
    public static readonly Func<AnimationClip>[] ByTemper = [PauseDreamy, PauseLively, PauseShy, PauseProud, PauseCurious, PauseCool];

    /// <summary>What is in the controller until a temper takes its place.</summary>
    public static AnimationClip Plain()
    {
        var clip = Breathing("anm_chr_cmn_0010_0");
        clip.Head().Roll((0, 7));
        // Two small waves of 6 degrees in each loop, around an arm held out at 84.
        clip.RightArm().Raise((0, 84)).Reach((0, 0.03f, 0.02f, 0.04f)).Flap(6, 2);
        return clip.Eyes((0, Eyes.Smile)).Mouth((0, Mouth.Wide));
    }

    /// <summary>For the shop's stage: half a turn to the side, one paw out.</summary>
    public static AnimationClip Model()
    {
        var clip = Breathing("model_pause");
        clip.Waist().Yaw((0, -14)).Roll((0, 4));
        clip.Head().Yaw((0, 16)).Roll((0, -8));
        clip.RightArm().Raise((0, 34)).Forward((0, 24));
        clip.LeftArm().Raise((0, 14)).Forward((0, -22));
        return clip;
    }

    /// <summary>
    /// Fourth in ByTemper. The negative Inward turns both arms outward, and the negative Forward
    /// sets them back, which pushes out the chest.
    /// </summary>
    static AnimationClip PauseProud()
    {
        var clip = Breathing("pause_proud");
        clip.Spine().Pitch((0, -8));
        clip.Head().Pitch((0, -4));
        clip.Arms().Raise((0, 36)).Forward((0, -28)).Inward((0, -30));
        return clip.Eyes((0, Eyes.Eager));
    }

    /// <summary>
    /// Third in ByTemper. Arms and legs turn towards the middle; Inward mirrors the angle, so 34 is
    /// a yaw of -34 on the right and 34 on the left.
    /// </summary>
    static AnimationClip PauseShy()
    {
        var clip = Breathing("pause_shy");
        clip.Waist().Yaw((0, 12));
        clip.Head().Pitch((0, 8)).Roll((0, 10)).Yaw((0, -8));
        clip.Arms().Forward((0, 74)).Raise((0, -30)).Inward((0, 34)).Reach((0, 0, 0.02f, 0.05f));
        clip.Legs().Inward((0, 16));
        return clip.Eyes((0, Eyes.Troubled));
    }

    static AnimationClip PauseLively()
    {
        var clip = Breathing("pause_lively");
        clip.Waist().Roll((0, -6));
        clip.Head().Roll((0, -6)).Pitch((0, -6));
        clip.RightArm().Raise((0, 118)).Reach((0, 0.05f, 0.05f, 0.02f));
        clip.LeftArm().Raise((0, 30)).Forward((0, -20));
        // Set on the bone itself, so nothing mirrors the sign: -26 on the left is what Raise would
        // make of 26, a leg out to the side.
        clip.Bone("j_leg_l").Roll((0, -26)).Lift((0, 0.02f));
        return clip.Eyes((0, Eyes.Happy)).Mouth((0, Mouth.Wide));
    }

    /// <summary>
    /// First in ByTemper, and the only temper pose whose head keeps swaying, by 2 degrees.
    /// </summary>
    static AnimationClip PauseDreamy()
    {
        var clip = Breathing("pause_dreamy");
        clip.Head().Roll((0, 14)).Pitch((0, -6)).Swing(z: 2);
        clip.Arms().Raise((0, -6)).Forward((0, -12));
        return clip.Eyes((0, Eyes.HalfClosed)).Mouth((0, Mouth.Small));
    }

    static AnimationClip PauseCurious()
    {
        var clip = Breathing("pause_curious");
        clip.Spine().Pitch((0, 12));
        clip.Head().Pitch((0, -12)).Roll((0, -14));
        clip.Arms().Forward((0, -34)).Raise((0, 14));
        clip.Ears().Forward((0, 10));
        return clip.Eyes((0, Eyes.Sparkling));
    }

    /// <summary>
    /// Last in ByTemper. The head turns back by 30 against the waist's 26, so the face stays near
    /// the front while the body stands aslant.
    /// </summary>
    static AnimationClip PauseCool()
    {
        var clip = Breathing("pause_cool");
        clip.Waist().Yaw((0, 26)).Roll((0, 4));
        clip.Head().Yaw((0, -30)).Roll((0, 6));
        clip.RightArm().Forward((0, 70)).Raise((0, -26)).Inward((0, 30)).Reach((0, 0, 0, 0.05f));
        // Not a mirror of the right arm: this one sits 0.03 lower and 0.01 further ahead, so that
        // the two do not meet at the same spot.
        clip.LeftArm().Forward((0, 62)).Raise((0, -28)).Inward((0, 34)).Reach((0, 0, -0.03f, 0.06f));
        return clip.Eyes((0, Eyes.Wink));
    }

    /// <summary>
    /// Returns the maker rather than a finished clip, so that the poses can add to it. The stretch
    /// ends at 1 as it began, which closes the loop.
    /// </summary>
    static ClipMaker Breathing(string name)
    {
        var clip = Clip.Make(name, 2.4f).Loop().Tail(16);
        clip.Root().Stretch((0, 1), (1.2f, 1.02f), (2.4f, 1));
        return clip;
    }
}
