/*
 * Builds three finds for the parks, each from a clay model, animation clips and a small state
 * machine. Dandelion, Bottle and LeafHeap return a Find; Make turns it into a template with
 * collider, sound, the animation controller from Moves and the behaviour from Live. At play the
 * behaviour waits for the flags IsHit, IsHitEnd and IsEnd and drives the controller through the
 * parameters Hit and Gone. Clips address model parts by name, so the names in a ClayModel and in
 * its clips have to match.
 */
using Authoring.Behaviours;
using Authoring.Clay;
using Authoring.Models;
using Engine.Animation;
using Engine.Physics;
using Mewkin2.VisualScripting;
using Mewkin2.VisualScripting.Playable;
using static Authoring.Behaviours.Steps;
using static Authoring.Clay.Forms;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Areas;

/// <summary>
/// What turns up on the parks by itself: a dandelion to blow away, a bottle
/// with a letter, a heap of leaves that looks back.
/// </summary>
sealed class FieldFinds : IContent
{
    /// <summary>
    /// Pop is both the key of the sound in SEs and the variable that Sound reads. Hit and Gone are
    /// controller parameters, declared in Moves and set in Live.
    /// </summary>
    const string Pop = "Pop", Hit = "Hit", Gone = "Gone";

    // What the game tells the script.
    const string IsHit = "IsHit", IsHitEnd = "IsHitEnd", IsEnd = "IsEnd";

    /// <param name="Stand">What it does all the time.</param>
    /// <param name="Leave">How it goes when it was picked.</param>
    sealed record Find(string Name, ClayModel Model, AnimationClip Stand, AnimationClip Leave, AnimationClip? Shaken = null);

    public void Declare(ContentList list)
    {
        foreach (var make in (Func<Find>[])[Dandelion, Bottle, LeafHeap])
        {
            // make runs here for the name and again inside the factory, so it must return the same
            // name on both calls.
            var name = make().Name;
            list.Add($"event/{name}", () => Make(make()));
        }
    }

    /// <summary>
    /// The Animator sits on the model child, not on the root, as the clips move the parts below it.
    /// The hit delay ends 0.4 before the leave clip does, 1.5 for the dandelion's 1.9; a clip
    /// shorter than 0.4 would make it negative.
    /// </summary>
    static Template Make(Find find)
    {
        var root = SceneObject.Draft(find.Name);
        var spawn = root.Add<FieldSpawnObject>();
        var model = new SceneObject(ObjectBase.ModelPrefix + find.Name, root.Transform);
        Workshop.Fill(model.Transform, Kiln.Fire(find.Model));
        spawn.animator = model.Add<Animator>();
        spawn.animator.Controller = Moves(find);
        spawn.boxCollider = root.Add<BoxCollider>();
        (spawn.boxCollider.IsTrigger, spawn.boxCollider.Center, spawn.boxCollider.Size) = (true, new(0, 0.4f, 0), new(0.9f, 0.8f, 0.9f));
        spawn.SEs = [new() { Key = Pop, Audio = ContentBuild.Get<AudioData>(SoundEffects.PathOf(SE_ID.Field_Deco_Tap)) }];
        (spawn.tapRectSize, spawn.delayDisappearColorHitted) = (new Vector2(170), find.Leave.Length - 0.4f);
        spawn.aiData = Live(find);
        return Template.From(root);
    }

    /// <summary>
    /// When and Go belong to the state named last, so the order of calls matters: the first
    /// When(Hit) still extends Stand. Without a Shaken clip no transition uses Hit, and the find
    /// simply stands on. A further hit during Shake starts it afresh.
    /// </summary>
    static AnimationController Moves(Find find)
    {
        var moves = new ControllerMaker($"ctl_{find.Name}").Bool(Gone).Trigger(Hit).Layer("Base Layer").State("Stand", find.Stand)
            .When(Gone).Go("Leave", 0.05f);
        if (find.Shaken is { } shaken)
            moves.When(Hit).Go("Shake", 0.03f).State("Shake", shaken).When(Gone).Go("Leave", 0.05f).When(Hit).Go("Shake", 0.02f)
                .After().Go("Stand", 0.1f);
        return moves.State("Leave", find.Leave);
    }

    /// <summary>
    /// From standing, a find is picked, fades or shakes, depending on the flag. Picking waits for
    /// the full leave clip before the exit, while fading waits 0.6 and starts no clip.
    /// </summary>
    static CommonRootStateMachine Live(Find find)
    {
        var live = new Machine<CommonRootStateMachine>(find.Name).Given(IsHit, IsHitEnd, IsEnd, Pop);
        var stand = live.Start("There it is", Wait(3600f));
        // IsHit is cleared first; otherwise the return to standing would lead straight back here.
        // The picked and faded flags are looked at again once the machine stands.
        var shake = live.State("It moves", Write(IsHit, false), Sound(), new SetAnimationTrigger { Name = "shake", ParamName = Hit });
        var picked = live.State(
            "Got it",
            Sound(),
            new SetAnimationBool { Name = "leave", ParamName = Gone, Value = true },
            Wait(find.Leave.Length));
        var faded = live.State("Too late", Wait(0.6f));
        var end = live.Exit("Gone");
        stand.To(picked, When.True(IsHitEnd)).To(faded, When.True(IsEnd)).To(shake, When.True(IsHit));
        shake.To(stand, When.Done);
        picked.To(end, When.Done);
        faded.To(end, When.Done);
        return live;
    }

    static PlaySystemSE Sound() => new PlaySystemSE { Name = "pop" }.Reads(sound => sound.AudioData, Pop);

    /// <summary>
    /// Six around the head and one on top. With eight, the seed at index 6 would stand at 360° and
    /// hide the first.
    /// </summary>
    const int Seeds = 7;

    sealed record DandelionClay : ClayModel
    {
        public override IEnumerable<Part> Parts()
        {
            yield return new("plant",
                Limb(new(0, 0, 0), new(0.03f, 0.62f, 0), 0.022f).In(Palette.Leaf), Ball(0.03f, 0.63f, 0, 0.05f).In(Color.Hex("#E7D9A8")),
                Egg(0.2f, 0.05f, 0.05f, 0.2f, 0.025f, 0.07f).In(Palette.Leaf),
                Egg(-0.18f, 0.05f, 0.1f, 0.19f, 0.025f, 0.07f).In(Color.Hex("#86C765")),
                Egg(0, 0.05f, -0.18f, 0.07f, 0.025f, 0.18f).In(Palette.Leaf)) { Triangles = 360 };
            for (var i = 0; i < Seeds; i++)
            {
                var way = SeedWay(i);
                // The tuft sits 0.17 from the head's centre and its stalk runs back 0.13, so it
                // ends 0.04 from the centre, inside the ball of 0.05. The tuft is also the pivot,
                // around which the clip swings the seed.
                var tuft = new Vector3(0.03f, 0.63f, 0) + way * 0.17f;
                yield return new(
                    $"seed_{i}",
                    Ball(tuft, 0.095f).Join(Limb(tuft, tuft - way * 0.13f, 0.012f), 0.03f).In(Color.Hex("#FFFDF6")))
                    {
                        Pivot = tuft, Triangles = 190,
                    };
            }
        }
    }

    /// <summary>
    /// Steps of 60°, slightly raised; the last index points straight up. Index 1 gives about (0.84,
    /// 0.24, 0.49). Model and clip both ask here, so seeds fly off the way they point.
    /// </summary>
    static Vector3 SeedWay(int i)
    {
        var (sin, cos) = MathF.SinCos(i * 60f * MathF.PI / 180f);
        return i == Seeds - 1 ? Vector3.UnitY : Vector3.Normalize(new Vector3(sin, 0.25f, cos));
    }

    static Find Dandelion()
    {
        var stand = Clip.Make("dandelion_sway", 3.2f).Loop();
        var leave = Clip.Make("dandelion_fly", 1.9f);
        for (var i = 0; i < Seeds; i++)
        {
            var way = SeedWay(i);
            stand.Bone($"seed_{i}").Sway(x: 0.012f, z: 0.008f, late: i * 0.05f);
            // Seeds first part along their own directions, then a shared 1.1 in X carries them off
            // like wind. They rise to different heights, from 1.5 for the first to 2.22 for the
            // last.
            leave.Bone($"seed_{i}")
                .Move((0, 0, 0, 0), (0.5f, way.X * 0.4f, 0.25f, way.Z * 0.4f), (1.9f, way.X * 0.7f + 1.1f, 1.5f + 0.12f * i, way.Z * 0.9f))
                .Swing(z: 24, times: 2, late: i * 0.1f);
        }
        return new("evn_0001_dandelion", new DandelionClay(), stand, leave);
    }

    sealed record BottleClay : ClayModel
    {
        public override IEnumerable<Part> Parts() =>
        [
            new("bottle", Drum(new(0, 0, 0), 0.42f, 0.16f, 0.16f, 0.05f)
                .Join(Drum(new(0, 0.42f, 0), 0.16f, 0.06f, 0.06f, 0.02f), 0.12f).In(Color.Hex("#8FDDD8"))
                .Paint(Block(0, 0.22f, 0.14f, 0.2f, 0.22f, 0.1f), Palette.Cream, 0.01f)
                .Paint(Block(0, 0.22f, 0.15f, 0.06f, 0.06f, 0.1f), Palette.Berry, 0.01f)) { Triangles = 420 },
            new("cork", Drum(new(0, 0.55f, 0), 0.1f, 0.055f, 0.065f).In(Palette.Wood)) { Triangles = 90 },
            new("sand", Egg(0, 0, 0, 0.34f, 0.06f, 0.28f).In(Palette.Sand)) { Triangles = 90 },
        ];
    }

    static Find Bottle()
    {
        var stand = Clip.Make("bottle_rest", 2.8f).Loop();
        // Bottle and cork get the same keys so that they tilt together. The rocking ends at the
        // 22° it began with, which lets the loop close, and the leave clip starts from that tilt.
        foreach (var part in (string[])["bottle", "cork"])
            stand.Bone(part).Roll((0, 22), (0.1f, 27), (0.2f, 18), (0.3f, 22), (2.8f, 22));
        var leave = Clip.Make("bottle_open", 1.3f);
        leave.Bone("bottle").Roll((0, 22), (0.2f, 0), (0.5f, 6), (0.7f, 0), (1.3f, 0))
            .Stretch((0, 1), (0.15f, 0.8f), (0.3f, 1.15f), (0.5f, 1), (1.3f, 1));
        // The cork stays put until 0.2, when the bottle is upright, then flies in an arc and lies
        // still from 1.2.
        leave.Bone("cork")
            .Move((0, 0, 0, 0), (0.2f, 0, 0, 0), (0.6f, 0.35f, 1.1f, 0.2f), (1.2f, 0.7f, 0.1f, 0.45f), (1.3f, 0.7f, 0.1f, 0.45f))
            .Roll((0, 22), (0.2f, 0), (1.2f, -40), (1.3f, -40));
        return new("evn_0002_bottle", new BottleClay(), stand, leave);
    }

    sealed record LeafHeapClay : ClayModel
    {
        public override IEnumerable<Part> Parts()
        {
            Color[] autumn = [Palette.Roof, Palette.Sun, Color.Hex("#FF9A4D"), Color.Hex("#C9D05F")];
            yield return new("heap", [.. Enumerable.Range(0, 15).Select(i =>
            {
                // A turn of 2.4 radians, about 137.5°, with a radius growing by the square root
                // spreads the leaves evenly without rows. The height falls with the radius, from
                // about 0.30 at the first leaf to 0.09 at the last, which makes the heap.
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                var ring = 0.42f * MathF.Sqrt((i + 1) / 15f);
                return Egg(sin * ring, 0.38f - ring * 0.7f, cos * ring, 0.19f, 0.1f, 0.16f).In(autumn[i % 4]);
            })]) { Triangles = 900 };
            // Who is in there?
            yield return new("hedgehog",
                Egg(0, 0.3f, 0, 0.25f, 0.24f, 0.22f).In(Palette.Ink).Paint(Egg(0, 0.3f, 0.2f, 0.17f, 0.17f, 0.12f), Palette.Sand, 0.02f),
                Ball(0, 0.28f, 0.24f, 0.04f).In(Palette.Ink),
                Ball(0.08f, 0.36f, 0.2f, 0.03f).In(Color.Hex("#3A2A20")).Twice(),
                Ball(0.16f, 0.5f, 0.02f, 0.06f).In(Palette.Sand).Twice()) { Triangles = 420 };
        }
    }

    static Find LeafHeap()
    {
        var stand = Clip.Make("leafheap_peek", 4f).Loop();
        // The hedgehog rests at -0.12, inside the heap, and is up from 1.9 to 3.3. It looks to
        // both sides within that time, and the heap bulges as it comes through.
        stand.Bone("hedgehog").Lift((0, -0.12f), (1.6f, -0.12f), (1.9f, 0.16f), (3.3f, 0.16f), (3.5f, -0.12f), (4, -0.12f))
            .Yaw((0, 0), (2.1f, 0), (2.3f, 30), (2.7f, -30), (3.1f, 0), (4, 0));
        stand.Bone("heap").Stretch((0, 1), (1.8f, 1), (1.95f, 1.06f), (2.2f, 1), (4, 1));
        var shaken = Clip.Make("leafheap_shake", 0.4f);
        shaken.Bone("heap").Stretch((0, 1), (0.08f, 0.72f), (0.2f, 1.22f), (0.4f, 1));
        shaken.Bone("hedgehog").Lift((0, -0.12f), (0.18f, 0.24f), (0.4f, -0.12f));
        var leave = Clip.Make("leafheap_off", 1.7f);
        leave.Bone("heap").Stretch((0, 1), (0.12f, 0.55f), (0.4f, 0.42f), (1.7f, 0.3f));
        // Hops out in front of the heap first, then rolls away: 1080° are three turns between 0.6
        // and 1.7, while it covers 2 units.
        leave.Bone("hedgehog").Move((0, 0, 0, 0), (0.35f, 0, 0.7f, 0.3f), (0.6f, 0, -0.05f, 0.6f), (1.7f, 0, -0.05f, 2.6f))
            .Pitch((0, 0), (0.6f, 0), (1.7f, 1080));
        return new("evn_0004_leafheap", new LeafHeapClay(), stand, leave, shaken);
    }
}
