using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models;

/// <summary>The bare cat: a big head and a small body on one skeleton, both wrapped in the texture of a fur.</summary>
public sealed record Mewkin : ClayModel
{
    static readonly Vector3 Neck = new(0, 0.49f, -0.005f);

    /// <summary>
    /// The arms are made held out by that much, in degrees: skin that grew between arm and side would stretch like a wing.
    /// </summary>
    const float ArmsOut = 45f;

    /// <summary>From the right shoulder to the middle of the paw.</summary>
    public static readonly Vector3 Arm = Vector3.Transform(new(0.095f, -0.125f, 0.025f), Angles.FromEuler(0, 0, ArmsOut));

    /// <summary>A place along the right arm: 0 is the shoulder, 1 the middle of the paw.</summary>
    public static Vector3 AlongArm(float share) => new Vector3(0.125f, 0.41f, 0) + Arm * share;

    /// <summary>
    /// The names that code and clips move the Mewkin by. Code looks for j_hips beside
    /// c_move, not below it; what bends the body is j_waist.
    /// </summary>
    public static readonly Skeleton Skeleton = new(
        new("c_move", null, new(0, 0, 0)),
        new("j_waist", "c_move", new(0, 0.17f, 0), new(0, 0.22f, 0), 0.16f),
        new("j_spine", "j_waist", new(0, 0.27f, 0), new(0, 0.45f, 0), 0.12f),
        new("j_head", "j_spine", Neck, new(0, 0.72f, 0), 0.2f),
        new("j_ear_l", "j_head", new(-0.175f, 0.865f, 0), new(-0.235f, 1.0f, 0), 0.05f),
        new("j_ear_r", "j_head", new(0.175f, 0.865f, 0), new(0.235f, 1.0f, 0), 0.05f),
        new("j_arm_l", "j_spine", Left(AlongArm(0)), Left(AlongArm(0.4f)), 0.045f, ArmsOut),
        new("j_arm_r", "j_spine", AlongArm(0), AlongArm(0.4f), 0.045f, -ArmsOut),
        new("j_hand_l", "j_arm_l", Left(AlongArm(0.6f)), Left(AlongArm(1)), 0.05f),
        new("j_hand_r", "j_arm_r", AlongArm(0.6f), AlongArm(1), 0.05f),
        new("c_grip_l", "j_hand_l", Left(Grip), Roll: -ArmsOut),
        new("c_grip_r", "j_hand_r", Grip, Roll: ArmsOut),
        new("j_leg_l", "j_waist", new(-0.08f, 0.135f, 0), new(-0.085f, 0.03f, 0.03f), 0.11f),
        new("j_leg_r", "j_waist", new(0.08f, 0.135f, 0), new(0.085f, 0.03f, 0.03f), 0.11f),
        new("j_tail", "j_waist", new(0, 0.14f, -0.13f), new(0, 0.155f, -0.22f), 0.05f),
        new("j_tail2", "j_tail", new(0, 0.18f, -0.26f), new(0, 0.25f, -0.32f), 0.05f),
        new("j_tail3", "j_tail2", new(0, 0.30f, -0.34f), new(0, 0.40f, -0.345f), 0.05f));

    static Vector3 Grip => AlongArm(1.15f) + new Vector3(0, 0, 0.05f);
    static Vector3 Left(Vector3 right) => right with { X = -right.X };

    static readonly string[] HeadBones = ["j_head", "j_ear_l", "j_ear_r"];

    /// <summary>For what is worn on the head, and what on the body.</summary>
    public static readonly Skeleton BendsHead = Skeleton.Only(HeadBones);
    public static readonly Skeleton BendsBody = Skeleton.Without(HeadBones);

    public override IEnumerable<Part> Parts() =>
    [
        new("mesh_head", Head) { Triangles = 1400, Cell = 0.014f, Shade = 0.75f, Skeleton = BendsHead, Wrapped = true },
        new("mesh_body", Body) { Triangles = 1400, Cell = 0.014f, Shade = 0.95f, Skeleton = BendsBody, Wrapped = true },
    ];

    static readonly Vector3 EarPlace = new(0.175f, 0.865f, 0f);
    static readonly Vector3 EarTurn = new(-6, 14, -25);

    /// <summary>The hollow of both ears, where the fur is thin.</summary>
    public static Shape InnerEar { get; } = Slab(0.045f, 0.13f, 0.03f, new(-0.085f, -0.05f), new(0.08f, -0.05f), new(0.02f, 0.125f))
        .Placed(EarPlace, EarTurn).Twice();

    public static Shape Head { get; } = MakeHead();

    static Shape MakeHead()
    {
        var skull = Egg(0, 0.72f, -0.005f, 0.282f, 0.214f, 0.23f);
        var cheeks = Egg(0.14f, 0.63f, 0.02f, 0.165f, 0.12f, 0.172f).Twice();
        var muzzle = Egg(0, 0.612f, 0.192f, 0.094f, 0.054f, 0.042f);
        var ear = Slab(0, 0.09f, 0.044f, new(-0.12f, -0.08f), new(0.12f, -0.08f), new(0.025f, 0.165f))
            .Cut(Egg(0, 0.0f, 0.09f, 0.08f, 0.11f, 0.055f), 0.03f)
            .Placed(EarPlace, EarTurn);
        return skull.Join(cheeks, 0.12f).Join(muzzle, 0.05f).Join(ear.Twice(), 0.05f);
    }

    /// <summary>What clothes go around.</summary>
    public static Shape Belly { get; } = Limb(new(0, 0.2f, 0), new(0, 0.425f, -0.005f), 0.17f, 0.15f).Join(Ball(Neck, 0.13f), 0.05f);
    public static Shape Arms { get; } = Limb(AlongArm(0), AlongArm(1), 0.052f, 0.058f).Twice();

    public static Shape Legs { get; } = Limb(new(0.08f, 0.14f, 0), new(0.085f, 0.07f, 0.005f), 0.08f, 0.07f)
        .Join(Egg(0.088f, 0.048f, 0.03f, 0.074f, 0.048f, 0.092f), 0.04f).Twice();

    /// <summary>Under the feet: they tell one from the other when a Mewkin sits with its legs out.</summary>
    public static Shape Pads { get; } = Egg(0.088f, 0, 0.012f, 0.036f, 0.02f, 0.028f)
        .Join(Egg(0.052f, 0.008f, 0.062f, 0.014f, 0.02f, 0.016f), 0.001f)
        .Join(Egg(0.088f, 0.012f, 0.08f, 0.015f, 0.02f, 0.016f), 0.001f)
        .Join(Egg(0.124f, 0.008f, 0.062f, 0.014f, 0.02f, 0.016f), 0.001f).Twice();

    static Shape Tail { get; } = Merge(0.04f,
        Limb(new(0, 0.14f, -0.12f), new(0, 0.17f, -0.25f), 0.048f, 0.05f),
        Limb(new(0, 0.17f, -0.25f), new(0, 0.30f, -0.34f), 0.05f, 0.054f),
        Limb(new(0, 0.30f, -0.34f), new(0, 0.40f, -0.345f), 0.054f, 0.064f));

    public static Shape Body { get; } = Belly.Join(Arms, 0.035f).Join(Legs, 0.05f).Join(Tail, 0.05f);
}
