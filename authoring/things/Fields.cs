using Authoring.Areas;
using Authoring.Art;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Models.Farm;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using SkiaSharp;

namespace Authoring;

/// <summary>Fields: the plots, what grows there, and whoever waters them.</summary>
/// <param name="number">Of the field, in the game's tables.</param>
/// <param name="picture">What grows there, on its icon.</param>
/// <param name="crops">Each by the number that the recipes know it by.</param>
abstract class Fields(
    int number, Action<SKCanvas>[] picture,
    params (int Template, int Item, string Kind, bool HasPicture)[] crops) : IContent, IWorkplace
{
    const string Plant = "plant";

    public int Number => number;
    public int Places => new Farming().Starts.Count;

    public void Declare(ContentList list)
    {
        var (dry, damp, pond) = (list.Model(new GardenBed()), list.Model(new GardenBed(IsDamp: true)), list.Model(new BedPond()));
        list.Add($"facility/fct_{Number}00", () => MakePlot($"fct_{Number}00", dry, damp, pond));
        list.Add($"facility/fct_{Number}00_manager", () => MakeField($"fct_{Number}00_manager"));
        list.Add($"{PlacedHouse.Icons}{Number}00", () => Icons.Make($"icn_fct_{Number}00", canvas => Plants.Field(canvas, picture)));
        list.Add(FacilityAIHolder.GetAssetPath(Number), static () => HouseScripts.Make(new Farming()));
        foreach (var (template, item, kind, hasPicture) in crops)
        {
            string[] stages = [.. Enumerable.Range(0, Crop.Stages).Select(stage => list.Model(new Crop(kind, stage)))];
            list.Add($"facility/{Plant}_{template:D3}", () => MakeCrop($"{Plant}_{template:D3}", stages));
            if (hasPicture)
                continue;
            var (model, name) = (list.Model(new Vegetable(kind)), $"icn_itm_{item:D8}");
            list.Add($"item/{name}", () => Icons.Make(name, canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(model))));
        }
    }

    static Template MakePlot(string name, string dry, string damp, string pond)
    {
        var root = SceneObject.Draft(name);
        var plot = root.Add<FacilityGrid>();
        PlacedThings.Finish(root, IslandContent.PlaceMoving(dry, root.Transform));
        var cell = new SceneObject("earth", root.Transform).Add<FacilityProductionCell>();
        cell.dampEarth = Workshop.Place(ContentBuild.Get<Template>(damp), cell.Transform);
        cell.landWaterObj = Workshop.Place(ContentBuild.Get<Template>(pond), cell.Transform);
        plot.plantRoots = [cell.Transform];
        return Template.From(root);
    }

    /// <summary>Nothing to be seen of it but whoever works there.</summary>
    Template MakeField(string name)
    {
        var root = SceneObject.Draft(name);
        root.Add<Farmland>().plantTemplateName = Plant;
        HouseInsides.Furnish(number, root, new SceneObject(ObjectBase.ModelPrefix + name, root.Transform), new Farming());
        return Template.From(root);
    }

    static Template MakeCrop(string name, string[] models)
    {
        var root = SceneObject.Draft(name);
        var stages = new SceneObject("stages", root.Transform);
        foreach (var model in models)
            Workshop.Place(ContentBuild.Get<Template>(model), stages.Transform);
        return Template.From(root);
    }
}

sealed class SunnyFields() : Fields(1012, [Foods.Strawberry],
    (1, 10100024, "strawberry", true),
    (2, 10100025, "pumpkin", true),
    (3, 10100101, "carrot", false),
    (4, 10100102, "turnip", false),
    (5, 10100103, "tomato", false), (6, 10100104, "cabbage", false), (7, 10100105, "potato", false), (8, 10100106, "corn", false));

sealed class TerraceFields() : Fields(1112, [Plants.AzukiPods, Plants.TeaBush, Plants.Yuzu],
    (9, 10200001, "azuki", false), (10, 10200002, "tea", false), (11, 10200003, "yuzu", false));
