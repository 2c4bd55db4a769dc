using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Authoring.Models.Plants;
using Engine;
using Mewkin2;

namespace Authoring.Areas;

/// <summary>What players put up in the parks: models with the room that they take, under the numbers of the game's tables.</summary>
sealed class PlacedThings : IContent
{
    /// <summary>What may hide somebody fades when the camera comes near.</summary>
    public const float TallerThanMewkins = 1.4f;

    static readonly (int Id, ClayModel Model)[] Houses =
    [
        (1001, new Bakery()), (1002, new JamKitchen()), (1003, new FishingHut()), (1004, new FlowerShop()), (1005, new Woodworks()), (1006, new Cafe()), (1007, new Windmill()),
        (1008, new MilkBarn()), (1009, new HoneyHut()), (1010, new EggCoop()), (1011, new YarnHouse()), (1012, new SunnyField()), (9034, new BuildingSite()),
    ];

    static readonly (int Id, ClayModel Model)[] Decorations =
    [
        (101001, new Bench()), (101002, new Bench("#F2785C")), (101003, new Lamp()), (101004, new Mailbox()),
        (101005, new FlowerBed()), (101006, new FlowerBed("#B48AC8", "#FFF6E0", "#FF9F5A")), (101007, new PicnicTable()), (101008, new Swing()), (101009, new Fountain()),
        (101010, new RoundTree()), (101011, new RoundTree(RoundTree.Blossom)), (101012, new RoundTree("#7CC05C", 1f, "#F2645A")), (101013, new RoundTree(RoundTree.Autumn, 0.9f)),
        (101014, new Poplar()), (101015, new Poplar("#A2D468")), (101016, new Fir()), (101017, new Fir("#6DB583")), (101018, new Palm()),
        (101019, new Bush()), (101020, new Bush("#74B957", "#FFC93C")), (101021, new Bush("#86C765", null)),
        (101022, new Tulips()), (101023, new Tulips("#FFC93C")), (101024, new Tulips("#FF9BC0")), (101025, new Sunflower()),
        (101026, new Toadstools()), (101027, new Toadstools("#F7B55B")), (101028, new Stump()), (101029, new Boulder()), (101030, new Pebbles()),
    ];

    public static IEnumerable<ClayModel> Models => Houses.Concat(Decorations).Select(static thing => thing.Model);

    public void Declare(ContentList list)
    {
        foreach (var (id, model) in Houses)
            AddHouse(list, id, IslandContent.PathOf(model));
        foreach (var (id, model) in Decorations)
            Add<DecoControl>(list, $"deco/dec_{id:D6}", model);
        list.Add("deco/dec_999912", KeepSpot);
        foreach (var id in (int[])[Mewkin2.Net.UserFacility.DummyMFacilityId, Mewkin2.Net.UserFacility.DummyLFacilityId])
            list.Add($"facility/fct_{id:D4}00", () => StandIn($"fct_{id:D4}00"));
        // It comes with the program: it is needed when nothing else arrives.
        list.BuiltIn("Field/Parcel", static () => Fire(new Parcel(), SceneObject.Draft("Parcel")));
    }

    static void AddHouse(ContentList list, int id, string model)
    {
        var name = $"fct_{id:D4}00";
        list.Add($"facility/{name}", () => Make<FacilityControl>(name, model, isPassable: false, HouseScripts.Of(id)));
    }

    static void Add<T>(ContentList list, string path, ClayModel model) where T : ObjectBase
    {
        var (source, isPassable) = (IslandContent.PathOf(model), model is Pebbles);
        list.Add(path, () => Make<T>(ContentList.NameOf(path), source, isPassable));
    }

    /// <param name="craft">What is done inside; none for things that have no inside.</param>
    static Template Make<T>(string name, string model, bool isPassable, Craft? craft = null) where T : ObjectBase
    {
        var root = SceneObject.Draft(name);
        var control = root.Add<T>();
        var placed = IslandContent.PlaceMoving(model, root.Transform);
        var girth = Finish(root, placed, isPassable);
        control.isVanish = girth.Whole.Max.Y > TallerThanMewkins;
        if (craft is not null)
        {
            new SceneObject(FacilityControl.LevelPlace, root.Transform).Transform.LocalPosition = LevelSign.Place;
            HouseInsides.Furnish(root, placed, craft);
        }
        return Template.From(root);
    }

    static Template Fire(ClayModel clay, SceneObject root)
    {
        var model = new SceneObject("model", root.Transform);
        Workshop.Fill(model.Transform, Kiln.Fire(clay));
        Finish(root, model, isPassable: false);
        return Template.From(root);
    }

    static Template StandIn(string name)
    {
        var root = SceneObject.Draft(name);
        root.Add<DummyFacility>();
        return Fire(new Parcel(), root);
    }

    static Template KeepSpot()
    {
        var root = SceneObject.Draft("dec_999912");
        root.Add<DecoControl>().isNonInstallableAreaDeco = true;
        return Fire(new KeptSpot(), root);
    }

    static Girth Finish(SceneObject root, SceneObject model, bool isPassable)
    {
        model.Name = ObjectBase.ModelPrefix + root.Name;
        var girth = Girth.Of(model);
        girth.Enclose(root, isPassable);
        return girth;
    }
}
