using Authoring.Areas;
using Authoring.Art;
using Authoring.Behaviours.Building;
using Authoring.Clay;
using Authoring.Models.Building;
using Authoring.Models.Islands;
using Engine.Rendering;

namespace Authoring;

/// <summary>What every place has where a carpenter waits for materials.</summary>
static class Sites
{
    const float Icon = 0.42f;

    /// <summary>In front of the crate's far wall, in two rows. From the front the first lies at the left, below its number.</summary>
    static readonly Vector3[] heap =
    [
        new(0.18f, 0.3f, 0.02f), new(-0.18f, 0.3f, 0), new(0, 0.52f, -0.02f), new(-0.3f, 0.6f, -0.05f), new(0.3f, 0.6f, -0.05f),
    ];

    /// <summary>Who mends a broken place of the island, and its picture.</summary>
    /// <param name="name">Its number, as a text.</param>
    public static void DeclareRuin(ContentList list, string name, ClayModel look)
    {
        list.Add(
            FixedAreaFacilityAIHolder.GetAssetPath(name),
            static () => new FixedAreaFacilityAIHolder { DefaultAI = Builders.OfRepairs() });
        DeclareIcon(list, name, look);
    }

    public static void DeclareIcon(ContentList list, string name, ClayModel look)
    {
        var icon = $"{PlacedHouse.Icons}{name}00";
        list.Add(icon, () => Icons.Make(
            ContentList.NameOf(icon),
            canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(ModelPackages.PathOf(look)))));
    }

    /// <summary>The crate into which things are thrown. Its front is the site's.</summary>
    public static CarriedMaterials AddCrate(SceneObject site, Vector3 at)
    {
        var crate = new SceneObject("crate", site.Transform);
        crate.Transform.LocalPosition = at;
        Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Crate())), crate.Transform);
        var carried = crate.Add<CarriedMaterials>();
        carried.carryIconRenderers = [.. heap.Select((place, i) =>
        {
            var icon = new SceneObject($"thing{i}", crate.Transform).Add<SpriteRenderer>();
            (icon.Size, icon.Transform.LocalPosition, icon.Transform.LocalEuler) = (new Vector2(Icon), place, new Vector3(0, 180, 0));
            return icon;
        })];
        return carried;
    }

    /// <summary>Lies there until somebody takes it.</summary>
    public static HoldObject AddHammer(Transform place)
    {
        var hammer = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Hammer())), place);
        (hammer.Transform.LocalPosition, hammer.Transform.LocalEuler) = (new Vector3(0.3f, 0.05f, 0.1f), new Vector3(0, 0, 90));
        return hammer.Add<HoldObject>();
    }

    /// <summary>
    /// Where the carpenter stands, with a hammer and something to hit, which come and go with it; the camera looks from where
    /// that is turned to.
    /// </summary>
    public static T AddPlace<T>(SceneObject site, Vector3 at) where T : PlayableHolder
    {
        var place = new SceneObject("builder", site.Transform).Transform;
        place.LocalPosition = at;
        var playable = site.Add<T>();
        playable.ActionTransforms.Add(place);
        playable.HoldObjects.Add(AddHammer(place));
        Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new NailedBoard())), place).Transform.LocalPosition = new Vector3(
            0.14f, 0, 0.4f);
        place.Owner.SetActive(false);
        return playable;
    }
}

/// <summary>A house in the making, as it stands in a park.</summary>
abstract class UnfinishedPlace(int number, ClayModel model, Action<SkiaSharp.SKCanvas> icon) : IContent
{
    static readonly Vector3 builder = new(0.15f, 0.31f, 0.45f), crate = new(-0.62f, 0.31f, 0.62f), board = new(1.2f, 0.82f, 1.72f);

    public void Declare(ContentList list)
    {
        var name = $"fct_{number:D4}00";
        var source = list.Model(model);
        var made = number;
        var drawing = icon;
        list.Model(new Crate());
        list.Add($"facility/{name}", () => Make(name, source));
        list.Add($"{PlacedHouse.Icons}{made:D4}00", () => Icons.Make($"icn_fct_{made:D4}00", drawing));
        list.Add(
            FacilityAIHolder.GetAssetPath(made),
            static () => new FacilityAIHolder { WorkerAIBySlots = [new() { DefaultAI = Builders.OfHouses() }] });
    }

    static Template Make(string name, string source)
    {
        var root = SceneObject.Draft(name);
        var site = root.Add<FacilityBuilding>();
        var girth = PlacedThings.Finish(root, IslandContent.PlaceMoving(source, root.Transform));
        site.isVanish = girth.Whole.Max.Y > PlacedThings.TallerThanMewkins;
        site.carryObject = Sites.AddCrate(root, crate);
        Sites.AddPlace<FacilityPlayable>(root, builder);
        site.completeModelShowAnimCurve = Moves.Through((0, 0.02f), (0.35f, 1.12f), (0.55f, 0.95f), (0.75f, 1f));
        var sign = new SceneObject("sign", root.Transform).Add<SpriteRenderer>();
        (sign.Size, sign.Transform.LocalPosition, sign.Transform.LocalEuler) = (new Vector2(0.5f), board, new Vector3(0, 180, 0));
        site.IconRenderer = [sign];
        return Template.From(root);
    }
}
