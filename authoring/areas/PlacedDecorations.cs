/*
 * Makes a template and an icon for each decoration in two tables, one written out by number and
 * one counted from enums. Declare goes through both and registers the makers under paths built
 * from the number. Make then places the model and gives it a control and colliders: Join serves
 * models that connect to their neighbours, known by a child named "right", and Enclose all others.
 * Models and IconPaths read the same tables, so a new entry shows up in them too.
 */
using Authoring.Art;
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Islands;
using Authoring.Models.Plants;
using Engine;
using Engine.Physics;
using Mewkin2;

namespace Authoring.Areas;

/// <summary>What players decorate the parks with, under the numbers of the game's tables: the template of each and its icon.</summary>
sealed class PlacedDecorations : IContent
{
    /// <summary>How high paths lie; who walks there hardly lifts a paw.</summary>
    const float PathHeight = 0.06f;

    /// <summary>
    /// The numbers end up in the paths, 101001 as deco/dec_101001, so a number may occur only once
    /// in the two tables.
    /// </summary>
    static readonly (int Id, ClayModel Model)[] First =
    [
        (101001, new Bench()), (101002, new Bench("#F2785C")), (101003, new Lamp()), (101004, new Mailbox()),
        (101005, new FlowerBed()), (101006, new FlowerBed("#B48AC8", "#FFF6E0", "#FF9F5A")), (101007, new PicnicTable()), (101008, new Swing()), (101009, new Fountain()),
        (101010, new RoundTree()), (101011, new RoundTree(RoundTree.Blossom)), (101012, new RoundTree("#7CC05C", 1f, "#F2645A")), (101013, new RoundTree(RoundTree.Autumn, 0.9f)),
        (101014, new Poplar()), (101015, new Poplar("#A2D468")), (101016, new Fir()), (101017, new Fir("#6DB583")), (101018, new Palm()),
        (101019, new Bush()), (101020, new Bush("#74B957", "#FFC93C")), (101021, new Bush("#86C765", null)),
        (101022, new Tulips()), (101023, new Tulips("#FFC93C")), (101024, new Tulips("#FF9BC0")), (101025, new Sunflower()),
        (101026, new Toadstools()), (101027, new Toadstools("#F7B55B")), (101028, new Stump()), (101029, new Boulder()), (101030, new Pebbles()),
    ];

    /// <summary>Things that belong together have numbers in a row.</summary>
    static readonly (int Id, ClayModel Model)[] Families =
    [
        .. Family(102001, static (StarHill.Thing what) => new StarHill(what)), .. Family(102101, static (TeaParty.Thing what) => new TeaParty(what)),
        .. Family(102201, static (Seaside.Thing what) => new Seaside(what)), .. Family(102301, static (MusicCorner.Thing what) => new MusicCorner(what)),
        .. Family(102401, static (HarvestFair.Thing what) => new HarvestFair(what)), .. Family(102501, static (SummerFair.Thing what) => new SummerFair(what)),
        .. Family(102601, static (CatYard.Thing what) => new CatYard(what)), .. Family(102701, static (SecretGarden.Thing what) => new SecretGarden(what)),
    ];

    public static IEnumerable<ClayModel> Models => First.Concat(Families).Select(static thing => thing.Model);

    public static IEnumerable<string> IconPaths => First.Concat(Families).Select(static thing => IconOf(thing.Id));

    static string IconOf(int id) => $"deco/icn_dec_{id:D6}";

    /// <summary>
    /// Numbers follow the order of the enum's values: the first StarHill.Thing is 102001, the third
    /// 102003. A value put in between moves all later ones to other numbers. Families begin 100
    /// apart, so one with more than 100 values would run into the next.
    /// </summary>
    static IEnumerable<(int Id, ClayModel Model)> Family<T>(int first, Func<T, ClayModel> make) where T : struct, Enum
        => Enum.GetValues<T>().Select((what, i) => (first + i, make(what)));

    public void Declare(ContentList list)
    {
        foreach (var (id, model) in First.Concat(Families))
        {
            // Template and icon are both made from the model's own content under this path, so it
            // must be available when either maker runs.
            var source = IslandContent.PathOf(model);
            list.Add($"deco/dec_{id:D6}", () => Make($"dec_{id:D6}", model, source));
            list.Add(IconOf(id), () => Icons.Make(ContentList.NameOf(IconOf(id)), canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(source))));
        }
    }

    static Template Make(string name, ClayModel model, string source)
    {
        var root = SceneObject.Draft(name);
        var placed = IslandContent.PlaceMoving(source, root.Transform);
        placed.Name = ObjectBase.ModelPrefix + name;
        if (placed.FindByName("right") is { } right)
            Join(root, placed, right);
        else
            Enclose(root, placed, model);
        // Comes last, when the root already has its control and its colliders from either branch.
        Games.Prepare(root, placed, model);
        return Template.From(root);
    }

    static void Enclose(SceneObject root, SceneObject placed, ClayModel model)
    {
        // Mewkins hide in bushes, and nobody walks around pebbles.
        DecoControl control = model switch { Bush => root.Add<HedgeControl>(), Pebbles => root.Add<FloorControl>(), _ => root.Add<DecoControl>() };
        // The control is chosen before this, because its IsPassThrough decides whether the boxes
        // block or are mere triggers. The girth is taken from the placed model, as the root has no
        // meshes of its own.
        var girth = Girth.Of(placed);
        girth.Enclose(root, control.IsPassThrough);
        control.isVanish = girth.Whole.Max.Y > PlacedThings.TallerThanMewkins;
    }

    /// <summary>Whatever runs over to its neighbours, it takes no more room than its own square.</summary>
    static void Join(SceneObject root, SceneObject placed, SceneObject right)
    {
        // A model that joins must have a "post" with a mesh, even a path, since its bounds are
        // read in either case. "alone" may be missing, and that is what tells a path from a fence.
        var (post, alone) = (placed.FindByName("post")!.Get<Engine.Rendering.MeshRenderer>()!.Mesh!.Bounds, placed.FindByName("alone"));
        DecoControl control = alone is null ? root.Add<FloorControl>() : root.Add<FenceControl>();
        // A path gets the fixed height and a fence that of its post. The centre is at half the
        // height, so the box stands on the ground: 0.06 high means a centre at 0.03.
        var (box, height) = (root.Add<BoxCollider>(), alone is null ? PathHeight : post.Max.Y);
        (box.Center, box.Size, box.IsTrigger) = (new(0, height / 2f, 0), new(Joining.Step, height, Joining.Step), control.IsPassThrough);
        var joints = root.Add<DecoJoints>();
        (joints.root, joints.connecterRight, joints.connecterBack) = (placed.Transform, right, placed.FindByName("back"));
        // Just long enough for Default to be the last index. Only that slot is set, to the part
        // named "alone"; for a path it stays null like the rest.
        joints.jointObjects = new SceneObject?[(int)DecoJoints.JointType.Default + 1];
        joints.jointObjects[(int)DecoJoints.JointType.Default] = alone;
    }
}
