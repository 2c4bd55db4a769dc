/*
 * Builds the fishing bridge in the south-east, as a ruin and as a place to work at, both on Spot
 * and turned by Yaw. Declare lists models, icon, scripts and the growing copy; Open then sets up
 * the ruin, the bridge with its pieces, and a fishing spot for each worker. Build and AddSpot are
 * shared with BridgeGrowth, so a change to either also shows in the level-up scene. PlaceId ties
 * ruin and bridge together, while Number names the bridge as a workplace.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Models.Bridges;
using Authoring.Models.Building;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Engine.Physics;

namespace Authoring.Areas;

/// <summary>In the south-east a bridge leads out to where the fish are. At first a storm has been there.</summary>
sealed class BridgePlace : IContent
{
    /// <summary>The bridge as a broken place of the island, and by which number it is known as something to work at.</summary>
    const int PlaceId = 5, Number = 7021;
    const string Name = "1305";

    /// <summary>
    /// With another piece, openAt needs another number: it holds one for each piece but the first.
    /// </summary>
    const int Pieces = 3;

    static readonly Vector3 Spot = new(11.35f, 0, -12.8f);

    /// <summary>Out to the sea, and a little towards the player.</summary>
    const float Yaw = 155f;

    /// <summary>So many spots each piece after the first comes with.</summary>
    static readonly int[] openAt = [3, 5];

    public void Declare(ContentList list)
    {
        foreach (var model in Models)
            list.Model(model);
        list.Model(new Crate());
        Sites.DeclareRuin(list, Name, new BridgePiece(0));
        Sites.DeclareIcon(list, $"{Number}", new BridgePiece(0));
        // Scripts and growth are handed over as functions, to be called when the package is made.
        // The scripts' path comes from Number, so both must change together.
        list.Add(FacilityAIHolder.GetAssetPath(Number), static () => HouseScripts.Make(new Angling()));
        list.Add($"facility/fct_{Number}00_levelup_direction", BridgeGrowth.Make);
    }

    /// <returns>What nobody walks through.</returns>
    public static WalkGraph.Obstacle Open(Transform root, Island plan)
    {
        OpenRuin(Put(root, "old_bridge"), plan);
        var bridge = Put(root, "bridge");
        var control = bridge.Add<FishingControl>();
        control.fixedAreaFacilityId = PlaceId;
        var model = new SceneObject(ObjectBase.ModelPrefix + bridge.Name, bridge.Transform);
        control.bridgeDataList.AddRange(Build(model.Transform));
        // Must come before FacilityPlayable is asked for below, which counts on the bridge having
        // one by then.
        HouseInsides.Furnish(Number, bridge, model, new Angling());
        control.productionCellsRoot = new SceneObject("spots", model.Transform);
        var playable = bridge.Get<FacilityPlayable>()!;
        // Goes by number, so the rods are added to HoldObjects in the order of the spots.
        for (var i = 0; i < Angling.Spots; i++)
            playable.HoldObjects.Add(Equip(AddSpot(control.productionCellsRoot.Transform, i), i));
        control.levelUpWorkerPosition = new SceneObject("builder", bridge.Transform).Transform;
        control.levelUpWorkerPosition.LocalPosition = new Vector3(0, BridgePiece.Top, 1.6f);
        // Takes back the turn of the bridge: 180 - 155 is 25, and together with the bridge's 155
        // the builder faces 180, whatever Yaw is.
        control.levelUpWorkerPosition.LocalEuler = new Vector3(0, 180 - Yaw, 0);
        // Blocks only the landward stretch, from 0.8 behind the spot to BridgePiece.First, and 2
        // wide.
        return new WalkGraph.Obstacle(Spot, Yaw, new Bounds(new Vector3(-1f, -1f, -0.8f), new Vector3(1f, 1f, BridgePiece.First)));
    }

    static SceneObject Put(Transform root, string name)
    {
        var thing = new SceneObject(name, root);
        (thing.Transform.LocalPosition, thing.Transform.LocalEuler) = (Spot, new Vector3(0, Yaw, 0));
        return thing;
    }

    static void OpenRuin(SceneObject ruin, Island plan)
    {
        PlacedThings.Finish(ruin, IslandContent.PlaceMoving(new BrokenBridge(), ruin.Transform));
        var broken = ruin.Add<FixedAreaFacilityPlaningControl>();
        broken.fixedFacilityId = PlaceId;
        broken.carryObject = Sites.AddCrate(ruin, Ashore(2.35f, -0.1f));
        // The place must have at least one action transform. It is turned like the builder in
        // Open, so that whoever repairs faces 180 too.
        Sites.AddPlace<FixedAreaFacilityPlayable>(ruin, Ashore(1.35f, 0.1f)).ActionTransforms[0]!.LocalEuler = new Vector3(0, 180 - Yaw, 0);

        // Gives a local place beside the ruin at the height of the ground there. The offset is
        // turned by Yaw only to ask the island for the height; x and z go back unturned, as the
        // ruin turns them itself. This holds because Spot.Y is 0, so local and island heights
        // agree.
        Vector3 Ashore(float x, float z)
        {
            var at = Spot + Vector3.Transform(new Vector3(x, 0, z), Angles.FromEuler(0, Yaw, 0));
            return new Vector3(x, plan.Height(new Vector2(at.X, at.Z)), z);
        }
    }

    /// <summary>Each piece carries the bar that ends it as long as there is no next one.</summary>
    public static IEnumerable<FishingControl.BridgeData> Build(Transform model)
    {
        // The bar of the piece before, which the next piece hides. Piece 0 yields nothing, as it
        // is there from the start; piece 1 comes with bar 0 and a count of 3, piece 2 with bar 1
        // and a count of 5. The pieces are made only while somebody goes through the result, and
        // going through it twice would make them twice.
        SceneObject? before = null;
        for (var i = 0; i < Pieces; i++)
        {
            var piece = Place(new BridgePiece(i), model, $"piece{i}");
            var touch = piece.Add<BoxCollider>();
            // Each box begins where the one before ends, so no gap is left to tap through. The
            // first starts 0.4 further back, on the shore.
            var (begin, end) = (i == 0 ? -0.4f : BridgePiece.EndOf(i - 1), BridgePiece.EndOf(i));
            touch.Center = new Vector3(0, 0.8f, (begin + end) / 2f);
            touch.Size = new Vector3(3.8f, 1.8f, end - begin);
            touch.IsTrigger = true;
            var bar = Place(new BridgeEnd(), piece.Transform, "bar");
            bar.Transform.LocalPosition = new Vector3(0, 0, end);
            if (before is not null)
                yield return new FishingControl.BridgeData { BridgeObject = piece, HideBridgeEdge = before, OpenSlotCount = openAt[i - 1] };
            before = bar;
        }
    }

    /// <summary>
    /// Gets the package by the model's path, so whatever is placed here must be listed in Models.
    /// </summary>
    static SceneObject Place(ClayModel model, Transform parent, string name)
    {
        var thing = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(model)), parent);
        thing.Name = name;
        return thing;
    }

    /// <summary>Where somebody fishes, with what lies there.</summary>
    public static SceneObject AddSpot(Transform parent, int number)
    {
        // Sets up only what both the working bridge and its growing copy need. Rod, float and
        // cells are added by Equip, for the working bridge alone.
        var (spot, place) = (new SceneObject($"spot{number}", parent), Angling.PlaceOf(number));
        (spot.Transform.LocalPosition, spot.Transform.LocalEuler) = (place.At, new Vector3(0, place.Yaw, 0));
        Place(new FishingSpot(IsRight(number)), spot.Transform, "things");
        return spot;
    }

    /// <summary>
    /// Spots alternate, beginning with 0 on the left: odd numbers are on the right.
    /// </summary>
    static bool IsRight(int spot) => spot % 2 == 1;

    /// <returns>The rod for whoever fishes there.</returns>
    static HoldObject Equip(SceneObject spot, int number)
    {
        var cell = spot.Add<FishingProductionCell>();
        spot.Add<FishingControlCell>();
        // Mirrors the rod: on the left it lies at x 0.36 and leans by -12, on the right at -0.36
        // and by 12.
        var side = IsRight(number) ? -1f : 1f;
        cell.lodObject = Place(new FishingRod(), spot.Transform, "rod");
        cell.lodObject.Transform.LocalPosition = new Vector3(side * 0.36f, 0.12f, 0.3f);
        cell.lodObject.Transform.LocalEuler = new Vector3(-4, 0, side * -12);
        cell.floatObject = Place(new FishingFloat(), spot.Transform, "float");
        // Takes back the height of the spot, so the float comes to height 0, where the surface of
        // the sea is.
        cell.floatObject.Transform.LocalPosition = new Vector3(0, -spot.Transform.LocalPosition.Y, 1.45f);
        // Paws hold things forwards.
        var held = new SceneObject("held rod", spot.Transform);
        Place(new FishingRod(), held.Transform, "rod").Transform.LocalEuler = new Vector3(80, 0, 0);
        // A second rod, apart from the one lying at the spot. It starts out hidden.
        held.SetActive(false);
        return held.Add<HoldObject>();
    }

    /// <summary>Nothing grows where one walks to the bridge.</summary>
    public static bool Covers(Vector2 p) => Vector2.Distance(p, new Vector2(Spot.X, Spot.Z)) < 2.6f;

    /// <summary>
    /// Lists each piece by its number and the spot for both sides, since these are separate models.
    /// Build and Equip can only place what stands here.
    /// </summary>
    public static IEnumerable<ClayModel> Models =>
    [
        .. Enumerable.Range(0, Pieces).Select(static piece => new BridgePiece(piece)), new BridgeEnd(), new BrokenBridge(),
        new FishingSpot(IsRight: false), new FishingSpot(IsRight: true), new FishingRod(), new FishingFloat(),
    ];
}
