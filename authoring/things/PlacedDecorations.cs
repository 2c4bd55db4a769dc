using Authoring.Areas;
using Authoring.Art;
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Islands;
using Engine.Physics;
using Engine.Rendering;

namespace Authoring;

/// <summary>
/// What players decorate the parks with. A class of this kind stands below each model and says under which numbers the game's
/// tables know it; template and icon follow from the model, and so does what Mewkins do there (<see cref="IPlaything"/>).
/// </summary>
abstract class PlacedDecorations(params (int Number, ClayModel Model)[] things) : IContent
{
    public const string Icons = "deco/icn_dec_";

    /// <summary>How high paths lie; who walks there hardly lifts a paw.</summary>
    const float PathHeight = 0.06f;

    /// <summary>How it takes part in the game.</summary>
    protected virtual Func<SceneObject, DecoControl> Control => static root => root.Add<DecoControl>();

    /// <summary>Things that belong together have numbers in a row.</summary>
    protected static (int Number, ClayModel Model)[] Family<T>(int first, Func<T, ClayModel> make) where T : struct, Enum
        => [.. Enum.GetValues<T>().Select((what, i) => (first + i, make(what)))];

    public void Declare(ContentList list)
    {
        var control = Control;
        foreach (var (number, model) in things)
        {
            var (source, name, icon) = (list.Model(model), $"dec_{number:D6}", $"{Icons}{number:D6}");
            list.Add($"deco/{name}", () => Make(name, model, source, control));
            list.Add(icon, () => Authoring.Icons.Make(
                ContentList.NameOf(icon), canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(source))));
        }
    }

    static Template Make(string name, ClayModel model, string source, Func<SceneObject, DecoControl> control)
    {
        var root = SceneObject.Draft(name);
        var placed = IslandContent.PlaceMoving(source, root.Transform);
        placed.Name = ObjectBase.ModelPrefix + name;
        if (placed.FindByName("right") is { } right)
            Join(root, placed, right);
        else
            Enclose(control(root), placed);
        if (model is IPlaything plaything)
        {
            Spot.Mark(plaything, root, placed);
            if (plaything.Spinning is { } part)
                root.Get<DecoPlayable>()!.PlayableObjects.Add(placed.FindByName(part)!.Add<Deco0037_RotationControl>());
            if (root.Get<DecoPlayable>() is { } playable)
                plaything.Complete(playable);
        }
        return Template.From(root);
    }

    static void Enclose(DecoControl control, SceneObject placed)
    {
        var girth = Girth.Of(placed);
        girth.Enclose(control.Owner, control.IsPassThrough);
        if (!control.IsPassThrough)
            WalkGraph.CheckReach(
                control.Owner.Name, girth.Low, Bounds.Around(Vector3.Zero, new Vector3(2f + 2f * ObjectBase.FarthestWait)));
        control.alertDialogOffset = new Vector3(0, girth.Whole.Max.Y, 0);
        control.isVanish = girth.Whole.Max.Y > PlacedThings.TallerThanMewkins;
    }

    /// <summary>Whatever runs over to its neighbours, it takes no more room than its own square.</summary>
    static void Join(SceneObject root, SceneObject placed, SceneObject right)
    {
        var (post, alone) = (placed.FindByName("post")!.Get<MeshRenderer>()!.Mesh!.Bounds, placed.FindByName("alone"));
        DecoControl control = alone is null ? root.Add<FloorControl>() : root.Add<FenceControl>();
        var (box, height) = (root.Add<BoxCollider>(), alone is null ? PathHeight : post.Max.Y);
        (box.Center, box.Size, box.IsTrigger) = (new(0, height / 2f, 0), new(Joining.Step, height, Joining.Step), control.IsPassThrough);
        var joints = root.Add<DecoJoints>();
        (joints.root, joints.connecterRight, joints.connecterBack) = (placed.Transform, right, placed.FindByName("back"));
        joints.jointObjects = new SceneObject?[(int)DecoJoints.JointType.Default + 1];
        joints.jointObjects[(int)DecoJoints.JointType.Default] = alone;
    }
}
