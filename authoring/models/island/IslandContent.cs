using Authoring.Clay;
using Authoring.Models.Costumes;
using Engine;
using Engine.Rendering;

namespace Authoring.Models.Islands;

/// <summary>Everything that stands on the first island, each thing as a model of its own, and the island as a whole to look at.</summary>
[MadeWith("clay")]
sealed class IslandContent : IContent
{
    const string Terrain = "terrain/mdl_ter_0101";

    public void Declare(ContentList list)
    {
        foreach (var model in IslandScene.Models)
            list.Add(PathOf(model), () => Template.From(Workshop.Build(model, SceneObject.Draft("models").Transform)));
        list.Add(Terrain, () => Tree("mdl_ter_0101", IslandScene.Lay));
        list.Add("show/island", () => Tree("island", Whole));
    }

    /// <summary>A kind's first variant has the kind's name; further ones are numbered.</summary>
    static string PathOf(ClayModel model)
    {
        var variant = IslandScene.Models.Where(other => other.GetType() == model.GetType()).ToList().IndexOf(model);
        return $"model/{model.GetType().Name.ToLowerInvariant()}" + (variant == 0 ? "" : $"_{variant + 1}");
    }

    static void Whole(Transform root)
    {
        Workshop.Place(ContentBuild.Get<Template>(Terrain), root);
        IslandScene.Furnish(root, (model, parent) => Workshop.Place(ContentBuild.Get<Template>(PathOf(model)), parent));
    }

    static Template Tree(string name, Action<Transform> fill)
    {
        var root = SceneObject.Draft(name);
        fill(root.Transform);
        return Template.From(root);
    }
}
