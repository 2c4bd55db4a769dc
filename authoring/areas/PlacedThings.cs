using Authoring.Clay;

namespace Authoring.Areas;

/// <summary>What stands in for things that are missing or on their way.</summary>
sealed class PlacedThings : IContent
{
    /// <summary>What may hide somebody fades when the camera comes near.</summary>
    public const float TallerThanMewkins = 1.4f;

    public void Declare(ContentList list)
    {
        list.Add("deco/dec_999912", KeepSpot);
        foreach (var id in (int[])[Mewkin2.Net.UserFacility.DummyMFacilityId, Mewkin2.Net.UserFacility.DummyLFacilityId])
            list.Add($"facility/fct_{id:D4}00", () => StandIn($"fct_{id:D4}00"));
        // It comes with the program: it is needed when nothing else arrives.
        list.BuiltIn("Field/Parcel", static () => Fire(new Parcel(), SceneObject.Draft("Parcel")));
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

    public static Girth Finish(SceneObject root, SceneObject model)
    {
        model.Name = ObjectBase.ModelPrefix + root.Name;
        var girth = Girth.Of(model);
        girth.Enclose(root, isPassable: false);
        return girth;
    }
}
