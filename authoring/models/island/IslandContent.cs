using Authoring.Clay;
using Engine;

namespace Authoring.Models.Islands;

/// <summary>Everything that stands on the first island, each thing as a model of its own, and the island as a whole to look at.</summary>
sealed class IslandContent : IContent
{
    public const string Terrain = "terrain/mdl_ter_0101";

    public void Declare(ContentList list)
    {
        foreach (var model in IslandScene.Models)
        {
            var path = PathOf(model);
            list.AddMany(path, package => Workshop.Pack(package, ContentList.NameOf(path), root => Workshop.Fill(root, Kiln.Fire(model))));
        }
        list.AddMany(Terrain, package => Workshop.Pack(package, ContentList.NameOf(Terrain), IslandScene.Lay));
        list.AddMany("show/island", package => package.Add("island", Whole()));
    }

    /// <summary>A kind's first variant has the kind's name; further ones are numbered.</summary>
    public static string PathOf(ClayModel model)
    {
        var variant = IslandScene.Models.Where(other => other.GetType() == model.GetType()).ToList().IndexOf(model);
        return $"model/{model.GetType().Name.ToLowerInvariant()}" + (variant == 0 ? "" : $"_{variant + 1}");
    }

    static Template Whole()
    {
        var root = SceneObject.Draft("island");
        Workshop.Place(ContentBuild.Get<Template>(Terrain), root.Transform);
        IslandScene.Furnish(root.Transform, PlaceMoving);
        return Template.From(root);
    }

    public static SceneObject PlaceMoving(ClayModel model, Transform parent) => PlaceMoving(PathOf(model), parent);

    /// <summary>A model with whatever moves by itself on it.</summary>
    public static SceneObject PlaceMoving(string path, Transform parent)
    {
        var placed = Workshop.Place(ContentBuild.Get<Template>(path), parent);
        Wind.Blow(placed);
        return placed;
    }
}
