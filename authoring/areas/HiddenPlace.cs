/*
 * Provides the overgrown hut near the port and the thicket before it, with the show in which the
 * thicket is cleared. Declare registers the thicket's site, its removal show, its worker's
 * behaviour and the ruin, while Open puts the broken and the whole hut into the area and returns
 * the obstacle for the walk graph. The table of brambles drives the site, the show and the timing
 * in Clear, so its order and length count in all three. Covers tells planting code which points of
 * the plan are taken by the hut or the thicket.
 */
using Authoring.Behaviours;
using Authoring.Behaviours.Building;
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Models.Building;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Authoring.Models.Wild;
using Engine.Animation;
using Vorneth.Sequences;
using Clip = Engine.Animation.Clip;

namespace Authoring.Areas;

/// <summary>Near the port brambles have grown over a hut, of which nobody knows any more. No house can stand before it.</summary>
sealed class HiddenPlace : IContent
{
    /// <summary>
    /// Thicket is written with six digits into the asset names, as in facility/fct_130102, and Hut
    /// is the facility number that the broken and the whole hut share.
    /// </summary>
    const int Thicket = 130102, Hut = 8;
    const string HutName = "1308", Start = "Start";

    /// <summary>
    /// These are plan coordinates, where the second number runs along the ground;
    /// Island.First.Place turns them into positions. The thicket's middle lies 1.5 before the hut,
    /// on the side where the crate and the working place are.
    /// </summary>
    static readonly Vector2 HutAt = new(12.4f, -7.8f), ThicketAt = new(12.15f, -9.3f);

    /// <summary>
    /// The brambles, seen from the middle of the thicket, in the order in which
    /// they go. Behind them somebody has hidden something.
    /// </summary>
    static readonly (float X, float Z, float Yaw, float Size)[] Brambles =
    [
        (-0.95f, 0, 20, 1), (-0.05f, -0.1f, 130, 1.1f), (0.85f, 0.05f, 250, 1), (0.45f, 0.55f, 75, 1.05f),
        (-0.5f, 0.5f, 190, 0.95f),
    ];

    /// <summary>Seconds from one bramble to the next, from the jump to the landing, and at the beginning.</summary>
    const float Each = 0.75f, Landing = 0.5f, First = 0.8f;

    public void Declare(ContentList list)
    {
        // Site and show both get this path, so the same bramble stands in the one and flies off in
        // the other. The board is declared too, because MakeSite fetches its template by path.
        var bramble = list.Model(new Bramble());
        list.Model(new WorkBoard());
        list.Model(new Crate());
        list.Model(new HiddenHut(IsWhole: false));
        list.Model(new HiddenHut());
        list.Add($"facility/fct_{Thicket:D6}", () => MakeSite(bramble));
        list.Add($"facility/fct_{Thicket:D6}_removal", () => MakeShow(bramble));
        list.Add(
            FacilityAIHolder.GetAssetPath(Thicket),
            static () => new FacilityAIHolder { WorkerAIBySlots = [new() { DefaultAI = Builders.OfRepairs() }] });
        Sites.DeclareRuin(list, HutName, new HiddenHut());
    }

    /// <summary>
    /// Turns an offset on the plan into one from the thicket's middle, for children of a root that
    /// already stands there. Ground(0, 0) is therefore zero; using Place alone would add the root's
    /// position twice.
    /// </summary>
    static Vector3 Ground(float x, float z)
        => Island.First.Place(ThicketAt.X + x, ThicketAt.Y + z) - Island.First.Place(ThicketAt.X, ThicketAt.Y);

    static Template MakeSite(string bramble)
    {
        var root = SceneObject.Draft($"fct_{Thicket:D6}");
        root.Transform.LocalPosition = Island.First.Place(ThicketAt.X, ThicketAt.Y);
        var site = root.Add<Wasteland>();
        var thicket = new SceneObject("thicket", root.Transform);
        foreach (var (x, z, yaw, size) in Brambles)
            Lay(IslandContent.PlaceMoving(bramble, thicket.Transform).Transform, x, z, yaw, size);
        // Finish is given the thicket object, so the brambles must already lie in it. The crate
        // and the board hang from the root instead and do not count as part of the thicket.
        PlacedThings.Finish(root, thicket);
        site.carryObject = Sites.AddCrate(root, Ground(-1.1f, -1.15f));
        Sites.AddPlace<FacilityPlayable>(root, Ground(0, -1.1f)).ActionTransforms[0]!.LocalEuler = new Vector3(0, 180, 0);
        site.boardObject = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new WorkBoard())), root.Transform);
        (site.boardObject.Transform.LocalPosition, site.boardObject.Transform.LocalEuler) = (Ground(0.65f, -0.8f), new Vector3(0, 166, 0));
        (site.isAlwaysChangeColor, site.delayNextUpdateBuildingMewkin, site.cameraOffset) = (true, 0.5f, new Vector3(0.2f, 0, 4));
        site.effectRoot = new SceneObject("effect", root.Transform).Transform;
        site.effectRoot.LocalPosition = new Vector3(0, 1, 0);
        return Template.From(root);
    }

    /// <summary>
    /// The offsets count from the thicket's middle, so the parent of the bramble must have its
    /// origin there. Site and show both go through here, which keeps their brambles in the same
    /// places.
    /// </summary>
    static void Lay(Transform bramble, float x, float z, float yaw, float size)
        => (bramble.LocalPosition, bramble.LocalEuler, bramble.LocalScale) = (Ground(x, z), new Vector3(0, yaw, 0), new Vector3(size));

    /// <summary>The carpenter jumps from one bramble to the next, and each gives in.</summary>
    static Template MakeShow(string bramble) => MewkinContent.Tree($"fct_{Thicket:D6}_removal", root =>
    {
        var show = root.Owner.Add<BushRemovalDirection>();
        var steps = new SceneObject("steps", root).Transform;
        // One step for each bramble, in the same order, since both are addressed by index. The
        // steps lie on a line before the thicket and closer together than the brambles: the one at
        // x -0.95 gets its step at -0.57.
        foreach (var (x, _, _, _) in Brambles)
            new SceneObject("step", steps).Transform.LocalPosition = Ground(0.6f * x, -0.95f);
        // The worker starts on the first step, so the steps have to exist by now.
        var worker = WildThings.AddWorker(root, steps.Child(0).LocalPosition, 0);
        show.mewkinObject = worker.Owner;
        show.removeAnimObjects = [.. Brambles.Select(bit =>
        {
            var stage = WildThings.Stage(root, bramble);
            Lay(stage.Transform, bit.X, bit.Z, bit.Yaw, bit.Size);
            return stage;
        })];
        var plan = root.Owner.Add<BushRemovalDirectionObjects>();
        plan.startSequence = Clear();
        plan.endSequence = Act.OfScene("seq_thicket_cleared", 1.5f).Let(WildThings.Worker, (0, Acts.Motion("joy")))
            .Tell(WildThings.Show, (0.1f, WildThings.Call("Complete")));
        // Both sequences are bound in one call and share the root's director, which is handed over
        // below as the start and the end director alike.
        WildThings.Bind(
            root.Owner, [plan.startSequence, plan.endSequence],
            (WildThings.Worker, worker.Owner.Find<Animator>(inactive: true)!.Owner));
        (plan.workPointRoot, plan.startDirector, plan.endDirector) = (steps, root.Owner.Get<Director>()!, root.Owner.Get<Director>()!);
        // A bramble stays in the first state until the Start flag is set, and no way back is
        // declared from the second.
        plan.removeAnimationController = new ControllerMaker("bramble").Bool(Start).Layer("Base Layer")
            .State("Stands", Clip.Make("stands", 1f)).When(Start).Go("Leaves").State("Leaves", Leave());
    });

    /// <summary>
    /// Bramble i has its turn at 0.8 + 0.75 * i seconds. For i = 2 the hop is at 2.3, with LookNext
    /// at 2.2, JumpNext at 2.6, and Anim, RemoveEffect and the sound together at 2.8, when the paws
    /// land. With five brambles the act lasts 0.8 + 3.75 + 0.2 = 4.75 seconds, and it grows with
    /// the table.
    /// </summary>
    static Act Clear()
    {
        var numbers = Enumerable.Range(0, Brambles.Length).ToArray();
        return Act.OfScene("seq_thicket", First + Each * Brambles.Length + 0.2f)
            .Let(WildThings.Worker, [(0, Acts.Motion("nod")), .. numbers.Select(static i => (First + i * Each, Acts.Motion("hop")))])
            .Tell(WildThings.Show, [.. numbers.SelectMany(static i => ((float, KeyBehaviour)[])
            [
                (First + i * Each - 0.1f, WildThings.Call("LookNext", i)), (First + i * Each + 0.3f, WildThings.Call("JumpNext", i)),
                (First + i * Each + Landing, WildThings.Call("Anim", i)),
                (First + i * Each + Landing, WildThings.Call("RemoveEffect", i)),
                (First + i * Each + Landing, WildThings.Sound(WildThings.Plop)),
            ])]);
    }

    /// <summary>
    /// The bramble first sinks a little and tips back by 10 degrees, then tumbles up and away while
    /// it shrinks to a fiftieth of its size.
    /// </summary>
    static AnimationClip Leave()
    {
        var leave = Clip.Make("leaves", 0.9f);
        leave.Bone(WildThings.Thing)
            .Roll((0, 0), (0.12f, -10), (0.9f, 260))
            .Move((0, 0, 0, 0), (0.12f, 0, -0.05f, 0), (0.5f, 0.3f, 1.5f, 0.2f), (0.9f, 0.9f, 1.9f, 0.5f))
            .Scale((0, 1), (0.5f, 0.9f), (0.9f, 0.02f));
        return leave;
    }

    /// <returns>What nobody walks through.</returns>
    public static WalkGraph.Obstacle Open(Transform root, Island plan)
    {
        // Both huts stand on this very point and carry the same facility number, so they are two
        // states of one house.
        var at = plan.Place(HutAt.X, HutAt.Y);
        var ruin = Put(root, "old_hut", new HiddenHut(IsWhole: false), at).Place;
        var broken = ruin.Add<FixedAreaFacilityPlaningControl>();
        (broken.fixedFacilityId, broken.cameraOffset) = (Hut, new Vector3(-0.2f, 0, 2.5f));
        broken.carryObject = Sites.AddCrate(ruin, new Vector3(1, 0, 1.75f));
        Sites.AddPlace<FixedAreaFacilityPlayable>(ruin, new Vector3(-0.1f, 0, 1.7f));

        var whole = new HiddenHut();
        var (hut, model, girth) = Put(root, "hut", whole, at);
        hut.Add<SharedPlaything>().fixedAreaFacilityId = Hut;
        Spot.Mark(whole, hut, model);
        // Comes after Spot.Mark, because the hut must have its DecoPlayable by now.
        var inviter = hut.Get<DecoPlayable>()!.inviter;
        (inviter.isAutoInvite, inviter.minInvite, inviter.maxInvite) = (true, 1, 3);
        // Girth is measured in the model's own space, so the obstacle needs the position and the
        // same turn of 180 degrees that Put gives. Only the low box counts, so a roof that reaches
        // out higher up blocks nobody.
        return new WalkGraph.Obstacle(at, 180, girth.Low);
    }

    static (SceneObject Place, SceneObject Model, Girth Girth) Put(Transform root, string name, HiddenHut hut, Vector3 at)
    {
        var place = new SceneObject(name, root);
        (place.Transform.LocalPosition, place.Transform.LocalEuler) = (at, new Vector3(0, 180, 0));
        var model = IslandContent.PlaceMoving(hut, place.Transform);
        return (place, model, PlacedThings.Finish(place, model));
    }

    /// <summary>Nothing else grows where the thicket is.</summary>
    public static bool Covers(Vector2 p)
        => Vector2.Distance(p, HutAt) < 2f || MathF.Abs(p.X - ThicketAt.X) < 1.9f && MathF.Abs(p.Y - ThicketAt.Y) < 1.3f;
}
