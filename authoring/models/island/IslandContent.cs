using Authoring.Clay;

namespace Authoring.Models.Islands;

/// <summary>What grows and stands on the first island from the start, and the island as a whole to look at.</summary>
sealed class IslandContent : IContent
{
    public const string Terrain = "terrain/mdl_ter_0101";

    public void Declare(ContentList list)
    {
        foreach (var model in IslandScene.Models)
            list.Model(model);
        list.AddMany(Terrain, package => Workshop.Pack(package, ContentList.NameOf(Terrain), IslandScene.First.Lay));
        list.AddMany("show/island", package => package.Add("island", Whole()));
    }

    static Template Whole()
    {
        var root = SceneObject.Draft("island");
        Workshop.Place(ContentBuild.Get<Template>(Terrain), root.Transform);
        IslandScene.First.Furnish(root.Transform, PlaceMoving);
        return Template.From(root);
    }

    public static SceneObject PlaceMoving(ClayModel model, Transform parent) => PlaceMoving(ModelPackages.PathOf(model), parent);

    /// <summary>A model with whatever moves by itself on it.</summary>
    public static SceneObject PlaceMoving(string path, Transform parent)
    {
        var placed = Workshop.Place(ContentBuild.Get<Template>(path), parent);
        Wind.Blow(placed);
        return placed;
    }
}
