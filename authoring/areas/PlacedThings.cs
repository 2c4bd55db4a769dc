using System.Numerics;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Engine;
using Engine.Physics;
using Mewkin2;

namespace Authoring.Areas;

/// <summary>The houses that players put up in the parks, and what stands in for things: models with the room that they take, under the numbers of the game's tables.</summary>
sealed class PlacedThings : IContent
{
    /// <summary>What may hide somebody fades when the camera comes near.</summary>
    public const float TallerThanMewkins = 1.4f;

    static readonly (int Id, ClayModel Model)[] Houses =
    [
        (1001, new Bakery()), (1002, new JamKitchen()), (1003, new FishingHut()), (1004, new FlowerShop()), (1005, new Woodworks()), (1006, new Cafe()), (1007, new Windmill()),
        (1008, new MilkBarn()), (1009, new HoneyHut()), (1010, new EggCoop()), (1011, new YarnHouse()), (1012, new SunnyField()), (9034, new BuildingSite()),
    ];

    public static IEnumerable<ClayModel> Models => Houses.Select(static thing => thing.Model).Concat(PlacedDecorations.Models);

    public void Declare(ContentList list)
    {
        foreach (var (id, model) in Houses)
            AddHouse(list, id, IslandContent.PathOf(model));
        list.Add("deco/dec_999912", KeepSpot);
        foreach (var id in (int[])[Mewkin2.Net.UserFacility.DummyMFacilityId, Mewkin2.Net.UserFacility.DummyLFacilityId])
            list.Add($"facility/fct_{id:D4}00", () => StandIn($"fct_{id:D4}00"));
        // It comes with the program: it is needed when nothing else arrives.
        list.BuiltIn("Field/Parcel", static () => Fire(new Parcel(), SceneObject.Draft("Parcel")));
    }

    static void AddHouse(ContentList list, int id, string model)
    {
        var name = $"fct_{id:D4}00";
        list.Add($"facility/{name}", () => Make(name, model, HouseScripts.Of(id), id));
    }

    /// <param name="craft">What is done inside; none for things that have no inside.</param>
    /// <param name="number">The house's.</param>
    static Template Make(string name, string model, Craft? craft, int number)
    {
        var root = SceneObject.Draft(name);
        var control = root.Add<FacilityControl>();
        var placed = IslandContent.PlaceMoving(model, root.Transform);
        var girth = Finish(root, placed);
        control.isVanish = girth.Whole.Max.Y > TallerThanMewkins;
        control.mewkinWaitPointCollidersDesignate = [Surround(root, girth.Low)];
        if (craft is not null)
        {
            new SceneObject(FacilityControl.LevelPlace, root.Transform).Transform.LocalPosition = LevelSign.Place;
            HouseInsides.Furnish(number, root, placed, craft);
        }
        return Template.From(root);
    }

    /// <summary>Whoever comes to look stands here: a strip around the house in which the park has points.</summary>
    static BoxCollider Surround(SceneObject house, Bounds walls)
    {
        const float strip = 1.1f;
        var zone = new SceneObject("waiting", house.Transform) { Layer = LayerDefine.WaitPointZone }.Add<BoxCollider>();
        (zone.Center, zone.Size) = (walls.Center with { Y = 0.2f }, new Vector3(walls.Size.X + 2f * strip, 0.4f, walls.Size.Z + 2f * strip));
        return zone;
    }

    static Template Fire(ClayModel clay, SceneObject root)
    {
        var model = new SceneObject("model", root.Transform);
        Workshop.Fill(model.Transform, Kiln.Fire(clay));
        Finish(root, model);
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

    static Girth Finish(SceneObject root, SceneObject model)
    {
        model.Name = ObjectBase.ModelPrefix + root.Name;
        var girth = Girth.Of(model);
        girth.Enclose(root, isPassable: false);
        return girth;
    }
}
