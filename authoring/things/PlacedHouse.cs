using Authoring.Areas;
using Authoring.Art;
using Authoring.Behaviours;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Engine.Physics;
using SkiaSharp;

namespace Authoring;

/// <summary>Somewhere one can work, by its number in the game's tables.</summary>
interface IWorkplace
{
    int Number { get; }

    /// <summary>How many can work there.</summary>
    int Places { get; }
}

/// <summary>
/// A house that players put up in the parks. A class of this kind stands below each model and says under which number the game's
/// tables know it, what is done inside, and what its icon shows; without one the icon is a picture of the model.
/// </summary>
/// <param name="craft">None for things that have no inside.</param>
abstract class PlacedHouse(int number, ClayModel model, Func<Craft>? craft, Action<SKCanvas>? icon = null) : IContent, IWorkplace
{
    public const string Icons = "facility/icn_fct_";

    public int Number => number;

    /// <summary>What passers-by can buy there, if it is a shop.</summary>
    protected virtual Treat? Sells => null;

    public int Places => craft?.Invoke().Starts.Count ?? 0;

    /// <summary>What it is to the game.</summary>
    protected virtual FacilityControl AddControl(SceneObject root) => root.Add<FacilityControl>();

    /// <summary>False for a house of the island itself, which stands in its area from the beginning.</summary>
    protected virtual bool IsBuilt => true;

    /// <summary>An icon as most houses have it.</summary>
    protected static Action<SKCanvas> Signed(Color roof, Color wall, Action<SKCanvas> sign)
        => canvas => Art.Houses.House(canvas, roof, wall, sign);

    public virtual void Declare(ContentList list)
    {
        var house = number;
        var made = craft;
        var name = $"fct_{number:D4}00";
        var source = list.Model(model);
        var (path, drawing) = ($"{Icons}{number:D4}00", icon ?? (canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(source))));
        if (IsBuilt)
            list.Add($"facility/{name}", () => Make(name, source, made?.Invoke()));
        list.Add(path, () => Authoring.Icons.Make(ContentList.NameOf(path), drawing));
        if (made is null)
            return;
        if (made().Music < 0)
            throw new InvalidOperationException($"house {house} has no music: {made().GetType().Name} has to say what it Plays");
        HouseInsides.Declare(list, house, made());
        list.Add(FacilityAIHolder.GetAssetPath(house), () => HouseScripts.Make(made(), Sells is { } treat ? Shops.Buy(made().Doors.Count, treat) : null));
    }

    Template Make(string name, string model, Craft? craft)
    {
        var root = SceneObject.Draft(name);
        var girth = Raise(root, model, craft);
        root.Get<FacilityControl>()!.mewkinWaitPointCollidersDesignate = [Surround(root, girth.Low)];
        return Template.From(root);
    }

    /// <summary>Puts it up for good, without a place for those who wait.</summary>
    protected Girth Raise(SceneObject root) => Raise(root, ModelPackages.PathOf(model), craft?.Invoke());

    Girth Raise(SceneObject root, string model, Craft? craft)
    {
        var control = AddControl(root);
        var placed = IslandContent.PlaceMoving(model, root.Transform);
        var girth = PlacedThings.Finish(root, placed);
        control.alertDialogOffset = new Vector3(0, girth.Whole.Max.Y, 0);
        control.isVanish = girth.Whole.Max.Y > PlacedThings.TallerThanMewkins;
        // It snores through the roof; the effect is made for somebody who lies below it.
        control.sleepingHeightOffset = -1.7f;
        if (craft is not null)
        {
            new SceneObject(FacilityControl.Name_Position_FacilityLevel, root.Transform).Transform.LocalPosition = LevelSign.Place;
            HouseInsides.Furnish(number, root, placed, craft);
            var scripts = ContentBuild.Get<FacilityAIHolder>(FacilityAIHolder.GetAssetPath(number));
            StageCheck.Run(root.Find<FacilityPlayable>(inactive: true)!, [
                scripts.ConductorAI,
                .. scripts.WorkerAIBySlots.SelectMany(static place => place.SpecialAI.Append(place.DefaultAI)),
            ]);
        }
        if (Sells is not null)
            Shops.Open(root);
        return girth;
    }

    /// <summary>Whoever comes to look stands here: a strip around the house in which the park has points.</summary>
    static BoxCollider Surround(SceneObject house, Bounds walls)
    {
        const float strip = 1.1f;
        var zone = new SceneObject("waiting", house.Transform) { Layer = LayerDefine.WaitPointZone }.Add<BoxCollider>();
        (zone.Center, zone.Size) =
            (walls.Center with { Y = 0.2f }, new Vector3(walls.Size.X + 2f * strip, 0.4f, walls.Size.Z + 2f * strip));
        WalkGraph.CheckReach(house.Name, walls, Bounds.Around(zone.Center, zone.Size));
        return zone;
    }
}
