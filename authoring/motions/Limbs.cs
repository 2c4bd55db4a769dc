using Engine.Animation;

namespace Authoring.Motions;

/// <summary>
/// Arms, hands, legs or ears in one breath: the left one mirrors the right one. Angles are in degrees from rest.
/// </summary>
sealed class Limbs(ClipMaker clip, string joint, params string[] sides)
{
    /// <summary>Sideways and up; 0 hangs as at rest.</summary>
    public Limbs Raise(params (float Time, float Degrees)[] keys) => Each((bone, side) => bone.Roll(Scaled(keys, side)));

    public Limbs Forward(params (float Time, float Degrees)[] keys) => Each((bone, _) => bone.Pitch(Scaled(keys, -1)));

    /// <summary>Towards the middle, as for a clap.</summary>
    public Limbs Inward(params (float Time, float Degrees)[] keys) => Each((bone, side) => bone.Yaw(Scaled(keys, -side)));

    /// <summary>Moves the whole limb outward, up and ahead: short arms need their shoulders to reach anything.</summary>
    public Limbs Reach(params (float Time, float Out, float Up, float Ahead)[] keys)
        => Each((bone, side) => bone.Move(Array.ConvertAll(keys, k => (k.Time, k.Out * side, k.Up, k.Ahead))));

    /// <summary>To and fro, one side while the other comes back.</summary>
    public Limbs Stride(float degrees, int times = 1, float late = 0f)
        => Each((bone, side) => bone.Swing(x: degrees * side, times: times, late: late));

    /// <summary>
    /// Lifts and reaches, one side while the other stands: the way of a foot,
    /// ahead of its <see cref="Stride"/> by a quarter.
    /// </summary>
    public Limbs Step(float lift, float reach, float late = 0f)
        => Each((bone, side) => bone.Sway(y: lift * side, late: late + 0.25f).Sway(z: -reach * side, late: late).Lift((0, lift * 0.3f)));

    /// <summary>Up and down in an even rhythm, both together.</summary>
    public Limbs Flap(float degrees, int times = 1, float late = 0f)
        => Each((bone, side) => bone.Swing(z: degrees * side, times: times, late: late));

    Limbs Each(Action<BoneMaker, int> move)
    {
        foreach (var side in sides)
            move(clip.Bone($"{joint}_{side}"), side == "r" ? 1 : -1);
        return this;
    }

    static (float, float)[] Scaled((float Time, float Degrees)[] keys, int by) => Array.ConvertAll(keys, k => (k.Time, k.Degrees * by));
}

static class MewkinParts
{
    public static Limbs Arms(this ClipMaker clip) => new(clip, "j_arm", "r", "l");
    public static Limbs RightArm(this ClipMaker clip) => new(clip, "j_arm", "r");
    public static Limbs LeftArm(this ClipMaker clip) => new(clip, "j_arm", "l");
    public static Limbs Hands(this ClipMaker clip) => new(clip, "j_hand", "r", "l");
    public static Limbs RightHand(this ClipMaker clip) => new(clip, "j_hand", "r");
    public static Limbs Legs(this ClipMaker clip) => new(clip, "j_leg", "r", "l");
    public static Limbs Ears(this ClipMaker clip) => new(clip, "j_ear", "r", "l");

    public static BoneMaker Root(this ClipMaker clip) => clip.Bone("c_move");
    public static BoneMaker Waist(this ClipMaker clip) => clip.Bone("j_waist");
    public static BoneMaker Spine(this ClipMaker clip) => clip.Bone("j_spine");
    public static BoneMaker Head(this ClipMaker clip) => clip.Bone("j_head");

    /// <summary>The tail sways as a whip does: each part follows the one before a little later.</summary>
    public static ClipMaker Tail(this ClipMaker clip, float degrees, int times = 1, float lift = 0f)
    {
        clip.Bone("j_tail").Swing(y: degrees, times: times).Pitch((0, lift));
        clip.Bone("j_tail2").Swing(y: degrees * 0.4f, z: degrees * 0.5f, times: times, late: 0.12f).Pitch((0, lift * 0.5f));
        clip.Bone("j_tail3").Swing(z: degrees * 0.9f, times: times, late: 0.24f).Pitch((0, lift * 0.3f));
        return clip;
    }
}
