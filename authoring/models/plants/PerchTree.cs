/*
 * Builds an apple tree with a low branch that sways under its guests. Parts keeps the branch apart
 * from trunk and crown, with its pivot where it leaves the trunk. Complete then finds it by name,
 * marks where to sit and stand, and adds an animator whose clips turn that branch. Guests and Pace
 * are the parameters through which a game drives it.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Engine.Animation;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;
using Clip = Engine.Animation.Clip;

namespace Authoring.Models.Plants;

/// <summary>An old apple tree with one branch that hangs as low as a cat can jump.</summary>
public sealed record PerchTree : ClayModel, IPlaything
{
    /// <summary>
    /// Part, lookup and both clips share this name; if one of them differed, the branch would not
    /// be found or not move.
    /// </summary>
    const string Branch = "branch";

    /// <summary>What the branch understands: how many sit on it, and how wildly.</summary>
    public const string Guests = "Guests", Pace = "Pace";

    /// <summary>Where it grows out of the trunk, and where one sits.</summary>
    static readonly Vector3 Root = new(0.1f, 0.72f, 0.1f), Seat = new(0.74f, 0.9f, 0.34f), Ground = new(0.74f, 0, 1.05f);

    IEnumerable<Spot> IPlaything.Spots => [new(Ground.X, 0, Ground.Z, SitOnBranch, 180)];

    void IPlaything.Complete(DecoPlayable playable)
    {
        // The part must exist by now: without it the lookup gives null, and the next step throws.
        var branch = playable.Owner.FindByName(Branch)!.Transform;
        // The order is seat, branch, ground. Both marks hang on the tree and not on the branch, so
        // they stay still while it sways.
        playable.ActionTransforms.AddRange([
            Mark(playable.Transform, Seat - new Vector3(0, 0.1f, 0)), branch, Mark(playable.Transform, Ground),
        ]);
        var animator = playable.Owner.Add<Animator>();
        // The first guest starts Sway, and the branch goes through Rebound once Guests is back to
        // 0. Whoever arrives during Rebound must wait for it to end, since its one way out leads
        // to Still. Pace speeds up Sway alone and starts at 1.
        animator.Controller = new ControllerMaker("branch").Int(Guests).Float(Pace, 1).Layer("Base Layer")
            .State("Still").If(Guests, Comparison.Above, 0).Go("Sway", 0.2f)
            .State("Sway", Swaying()).SpeedBy(Pace).If(Guests, Comparison.Equal, 0).Go("Rebound", 0.06f)
            .State("Rebound", Rebounding()).After().Go("Still");
        playable.AddAnimator(animator);
    }

    static Transform Mark(Transform tree, Vector3 at)
    {
        var mark = new SceneObject("place", tree).Transform;
        mark.LocalPosition = at;
        return mark;
    }

    static AnimationClip Swaying()
    {
        var clip = Clip.Make("branch_sway", 1.8f).Loop();
        // Each key is a time and three angles. First and last are the same, so the loop closes
        // without a jerk.
        clip.Bone(Branch).Rotate((0, 0, 0, -6), (0.9f, 0, 3, -11), (1.8f, 0, 0, -6));
        return clip;
    }

    static AnimationClip Rebounding()
    {
        var clip = Clip.Make("branch_rebound", 1.2f);
        // It starts at -8, within the range of the sway, and swings less and less until it rests
        // at 0, the pose the branch was modelled in.
        clip.Bone(Branch).Rotate((0, 0, 0, -8), (0.14f, 0, 0, 9), (0.34f, 0, 0, -5), (0.58f, 0, 0, 3), (0.84f, 0, 0, -1), (1.2f, 0, 0, 0));
        return clip;
    }

    public override IEnumerable<Part> Parts()
    {
        var leaf = Color.Hex("#86C765");
        // Balls higher up are mixed with more white, at most 20 percent. The merged crown is
        // needed again below, where apples are set onto its surface.
        var crown = Merge(0.09f, [.. new (Vector3 Middle, float Radius)[]
        {
            (new(-0.16f, 2.2f, 0), 0.7f),
            (new(0.4f, 2.06f, -0.1f), 0.56f),
            (new(-0.66f, 1.9f, 0.12f), 0.5f),
            (new(0.02f, 1.86f, -0.5f), 0.54f),
            (new(0.06f, 2.62f, 0.02f), 0.48f),
        }
            .Select(cloud => Ball(cloud.Middle, cloud.Radius)
                .In(Color.Lerp(leaf, Color.White, 0.2f * Soft.Step(1.8f, 2.7f, cloud.Middle.Y))))]);
        // The limb of the branch starts at Root, which is also its pivot, so it bends from the
        // trunk without coming loose. Its leaves and one apple belong to the same part and swing
        // along.
        return
        [
            new("tree", [Limb(new(-0.06f, 0.02f, 0), new(0.06f, 0.8f, 0.04f), 0.24f, 0.17f)
                .Join(Limb(new(0.06f, 0.8f, 0.04f), new(-0.12f, 1.7f, 0), 0.17f, 0.12f), 0.08f)
                .Join(Drum(-0.06f, -0.05f, 0, 0.12f, 0.36f, 0.05f), 0.16f)
                .In(Palette.Wood), crown,
                .. new Vector3[]
                {
                    new(0.5f, 2.1f, 0.5f), new(-0.4f, 2.2f, 0.75f), new(0.1f, 2.75f, 0.5f), new(-0.95f, 1.9f, 0.4f),
                    new(-0.1f, 1.75f, 0.6f),
                }.Select(
                    place => Ball(Vector3.Zero, 0.11f).In(Palette.Roof).Onto(crown, place))]) { Triangles = 2000 },
            new(Branch, Limb(Root, Seat - new Vector3(0.1f, 0.1f, 0.03f), 0.12f, 0.09f)
                .Join(Limb(Seat - new Vector3(0.1f, 0.1f, 0.03f), Seat + new Vector3(0.5f, 0.06f, 0.14f), 0.09f, 0.045f), 0.05f)
                .In(Palette.Wood),
                Egg(Seat + new Vector3(0.6f, 0.12f, 0.16f), new(0.2f, 0.13f, 0.17f)).In(leaf),
                Ball(Seat + new Vector3(0.52f, -0.08f, 0.2f), 0.08f).In(Palette.Roof)) { Pivot = Root, Triangles = 500 },
        ];
    }
}
