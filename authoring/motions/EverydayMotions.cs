using Engine.Animation;

namespace Authoring.Motions;

/// <summary>Standing, going, jumping.</summary>
static class EverydayMotions
{
    /// <summary>Breathes, looks about a little, and lets tail and ears live.</summary>
    public static AnimationClip Idle()
    {
        var clip = Clip.Make("anm_chr_cmn_0001_0", 4f).Loop().Tail(16, 2);
        clip.Root().Stretch((0, 1), (1, 1.02f), (2, 1), (3, 1.02f), (4, 1));
        clip.Spine().Swing(x: 1.5f, times: 2);
        clip.Head().Swing(x: 1.5f, times: 2, late: 0.15f).Roll((0, 0), (0.9f, 0), (1.4f, 4), (2.3f, 4), (2.8f, 0), (4, 0))
            .Yaw((0, 0), (0.9f, 0), (1.4f, 7), (2.3f, 7), (2.8f, -3), (4, 0));
        clip.Arms().Flap(3, 2, 0.1f);
        clip.Bone("j_ear_r").Roll((0, 0), (2.9f, 0), (2.96f, -16), (3.04f, 4), (3.1f, -10), (3.2f, 0), (4, 0));
        clip.Bone("j_ear_l").Roll((0, 0), (1.2f, 0), (1.27f, 12), (1.4f, 0), (4, 0));
        return clip;
    }

    /// <summary>Two steps: the body rolls over the standing leg and bobs up as the feet pass.</summary>
    public static AnimationClip Walk(string name = "walk", float length = 0.5f)
    {
        var clip = Clip.Make(name, length).Loop().Tail(14, 1, 6);
        clip.Root().Sway(y: 0.012f, times: 2, late: 0.1f);
        clip.Waist().Swing(y: 7, z: 4).Pitch((0, 3));
        clip.Spine().Swing(y: -9, z: -3);
        clip.Head().Swing(z: 3.5f, late: 0.08f).Swing(x: 2.5f, times: 2, late: 0.2f);
        clip.Legs().Stride(46).Step(0.022f, 0.03f);
        clip.Arms().Stride(-26).Raise((0, 8));
        clip.Ears().Flap(5, 2, 0.3f);
        return clip;
    }

    /// <summary>Something hangs over the right arm, and mustn't touch the ground.</summary>
    public static AnimationClip Laden()
    {
        var clip = Clip.Make("laden", 1f);
        clip.RightArm().Forward((0, 66)).Raise((0, -6)).Reach((0, 0.01f, 0.03f, 0.03f));
        clip.RightHand().Forward((0, -60));
        return clip;
    }

    /// <summary>Leans into it, arms back, both feet off the ground twice a turn.</summary>
    public static AnimationClip Run() => Run("run", 0.32f);

    public static AnimationClip Run(string name, float length)
    {
        var clip = Clip.Make(name, length).Loop().Tail(10, 1, 22);
        clip.Root().Sway(y: 0.028f, times: 2, late: 0.1f).Lift((0, 0.02f));
        clip.Waist().Pitch((0, 13)).Swing(y: 9, z: 3);
        clip.Spine().Pitch((0, 5)).Swing(y: -12);
        clip.Head().Pitch((0, -12)).Swing(x: 3, times: 2, late: 0.2f).Swing(z: 3);
        clip.Legs().Stride(62).Step(0.03f, 0.045f);
        clip.Arms().Stride(-44).Raise((0, 22));
        clip.Ears().Forward((0, -14)).Flap(7, 2, 0.3f);
        return clip.Mouth((0, Mouth.Small));
    }

    /// <summary>Crouches, shoots up with arms thrown high, lands soft. The way up is the clip's own.</summary>
    public static AnimationClip Jump()
    {
        var clip = Clip.Make("jump", 0.9f);
        clip.Root().Lift((0, 0), (0.18f, 0), (0.42f, 0.34f), (0.64f, 0), (0.9f, 0))
            .Stretch((0, 1), (0.16f, 0.8f), (0.26f, 1.16f), (0.42f, 1.02f), (0.6f, 1.1f), (0.69f, 0.8f), (0.8f, 1.04f), (0.9f, 1));
        clip.Waist().Pitch((0, 0), (0.16f, 12), (0.3f, -6), (0.6f, 2), (0.7f, 10), (0.9f, 0));
        clip.Head().Pitch((0, 0), (0.16f, 8), (0.3f, -12), (0.6f, 4), (0.72f, 8), (0.9f, 0));
        clip.Arms().Raise((0, 0), (0.16f, -14), (0.34f, 108), (0.56f, 86), (0.72f, 10), (0.9f, 0))
            .Forward((0, 0), (0.16f, -30), (0.3f, 0), (0.9f, 0));
        clip.Legs().Forward((0, 0), (0.2f, 0), (0.4f, 24), (0.6f, 6), (0.7f, 0)).Raise((0, 0), (0.2f, 0), (0.42f, 14), (0.62f, 0));
        clip.Ears().Forward((0, 0), (0.24f, -22), (0.5f, 10), (0.66f, 16), (0.8f, -6), (0.9f, 0));
        clip.Bone("j_tail").Pitch((0, 0), (0.16f, 24), (0.3f, -30), (0.6f, 26), (0.9f, 0));
        clip.Bone("j_tail2").Pitch((0, 0), (0.2f, 14), (0.36f, -26), (0.66f, 22), (0.9f, 0));
        return clip.Eyes((0, Eyes.Open), (0.2f, Eyes.Happy), (0.74f, Eyes.Open))
            .Mouth((0, Mouth.Shut), (0.2f, Mouth.Wide), (0.68f, Mouth.Shut));
    }

    /// <summary>On the way up of a jump, arms high.</summary>
    public static AnimationClip Rise()
    {
        var clip = Clip.Make("rise", 0.4f);
        clip.Root().Stretch((0, 0.82f), (0.1f, 1.16f), (0.4f, 1.05f));
        clip.Head().Pitch((0, 8), (0.12f, -12), (0.4f, -8));
        clip.Arms().Raise((0, -10), (0.14f, 96), (0.4f, 84));
        clip.Legs().Forward((0, 0), (0.4f, 18));
        clip.Ears().Forward((0, 0), (0.1f, -20), (0.4f, -8));
        clip.Bone("j_tail").Pitch((0, 20), (0.14f, -26), (0.4f, -10));
        return clip.Eyes((0, Eyes.Happy)).Mouth((0, Mouth.Wide));
    }

    /// <summary>On the way down: everything light is still above.</summary>
    public static AnimationClip Fall()
    {
        var clip = Clip.Make("fall", 0.3f).Loop();
        clip.Root().Stretch((0, 1.05f));
        clip.Head().Pitch((0, 6));
        clip.Arms().Raise((0, 104)).Flap(12, 2);
        clip.Legs().Forward((0, 18)).Stride(10);
        clip.Ears().Forward((0, 14));
        clip.Bone("j_tail").Pitch((0, 34));
        return clip.Eyes((0, Eyes.Open)).Mouth((0, Mouth.Small));
    }

    public static AnimationClip Land()
    {
        var clip = Clip.Make("land", 0.36f);
        clip.Root().Stretch((0, 1), (0.08f, 0.8f), (0.22f, 1.05f), (0.36f, 1));
        clip.Spine().Pitch((0, 0), (0.08f, 10), (0.36f, 0));
        clip.Arms().Raise((0, 80), (0.12f, 20), (0.36f, 0));
        clip.Ears().Forward((0, 14), (0.14f, -10), (0.36f, 0));
        return clip;
    }

    /// <summary>Held up by a finger: hangs, kicks a little, and swings the way it is dragged (-1 to 1).</summary>
    public static AnimationClip Dangle(string name, float drag)
    {
        var clip = Clip.Make(name, 1.2f).Loop().Tail(10 + MathF.Abs(drag) * 10, 2, -30);
        // The head stays where the finger is, and the rest swings below it.
        var (lean, height) = (drag * 40f, 0.75f);
        clip.Waist().Roll((0, lean)).Swing(z: 5)
            .Move((0, height * MathF.Sin(lean * Angles.ToRadians), height * (1f - MathF.Cos(lean * Angles.ToRadians)), 0));
        clip.Head().Roll((0, drag * -12)).Pitch((0, -6));
        clip.Arms().Raise((0, 62)).Flap(10, 2);
        clip.Legs().Stride(24, 2).Forward((0, 10));
        clip.Ears().Forward((0, 6));
        return clip.Eyes((0, drag == 0f ? Eyes.Open : Eyes.Surprised)).Mouth((0, Mouth.Small));
    }

    /// <summary>Lids down and up within a blink; the second time twice, as one does.</summary>
    public static AnimationClip Blink()
        => Clip.Make("blink", 6.5f).Loop().Eyes([(0, Eyes.Open), .. Close(2.4f), .. Close(5.1f), .. Close(5.38f)]);

    static (float, Eyes)[] Close(float at)
        => [(at, Eyes.HalfClosed), (at + 0.04f, Eyes.Closed), (at + 0.12f, Eyes.HalfClosed), (at + 0.16f, Eyes.Open)];
}
