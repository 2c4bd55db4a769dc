/*
 * Puts a wrecked and a whole ferry on the same spot of the beach and prepares the ferryman beside
 * them. Declare registers the two inhabitants and both forms of the ferry. Open places the forms
 * through Put, gives the wreck its planning control and the whole one its travel control, and
 * returns a single obstacle for both. The two controls are joined by the facility id in Place.
 */
using Authoring.Characters;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Models.Building;
using Authoring.Models.Costumes;
using Authoring.Models.Harbour;
using Authoring.Models.Islands;

namespace Authoring.Areas;

/// <summary>On the southern beach lies the ferry that once went to the next island.</summary>
sealed class FerryPlace : IContent
{
    public const int Place = 1;
    const int AreaId = 101;
    const string Name = "1301";

    static readonly Vector2 Spot = new(-7.3f, -15.9f);

    /// <summary>The bow looks out to sea; the camera comes from the land's south.</summary>
    const float Yaw = 205f;

    /// <summary>Where the ferryman sits out the time: on dry sand, to the east of the ferry.</summary>
    static readonly Vector3 Post = new(1.9f, 0, 0.35f);

    public void Declare(ContentList list)
    {
        CharaContent.Inhabitant(
            list, $"chara/chr_2{NPCID.FERRYMAN_ID:D4}", MewkinFur.Points, new Souwester(), UniqueNPC.TouchEvent.OpenMoveArea);
        CharaContent.Inhabitant(
            list, $"chara/chr_2{NPCID.FUNADAIKU_ID:D4}", MewkinFur.Patches, new Carpenter("#4E9A8E"),
            UniqueNPC.TouchEvent.Default);
        list.Model(new Ferry(IsWhole: false));
        list.Model(new Ferry(IsWhole: true));
        list.Model(new Crate());
        Sites.DeclareRuin(list, Name, new Ferry(IsWhole: true));
    }

    /// <returns>What nobody walks through.</returns>
    public static WalkGraph.Obstacle Open(Transform root, Island plan)
    {
        var at = plan.Place(Spot.X, Spot.Y);
        // The girth measured on the wreck is the one that becomes the obstacle; that of the whole
        // ferry is dropped, as both stand at the same point with the same turn.
        var (wreck, girth) = Put(root, "old_ferry", new Ferry(IsWhole: false), at);
        var broken = wreck.Add<MoveAreaPlanningControl>();
        broken.fixedFacilityId = Place;
        // The builder and the whole wreck.
        broken.cameraOffset = new Vector3(1.3f, 0, 3);
        broken.carryObject = Sites.AddCrate(wreck, new Vector3(1.75f, 0, -0.7f));
        // The wreck is itself turned by 205, so a local 180 − 205 = -25 leaves the worker facing
        // 180 on the island.
        Sites.AddPlace<FixedAreaFacilityPlayable>(wreck, new Vector3(1.7f, 0, 0.25f)).ActionTransforms[0]!.LocalEuler = new Vector3(
            0, 180 - Yaw, 0);

        var ferry = Put(root, "ferry", new Ferry(IsWhole: true), at).Thing;
        var way = ferry.Add<MoveAreaTargetControl>();
        way.fixedAreaFacilityId = Place;
        (way.npcId, way.npcLocator) = (NPCID.FERRYMAN_ID, new SceneObject("ferryman", root).Transform);
        // Post is added in the island's directions, not the ferry's. Placing the sum again through
        // plan finds the ground there instead of keeping the height of the ferry's spot.
        var post = at + Post;
        (way.npcLocator.LocalPosition, way.npcLocator.LocalEuler) = (plan.Place(post.X, post.Z), new Vector3(0, 180, 0));
        way.storyTemplatePathes = UIStoryDialog.PagesOf(AreaId, chapter: 1);
        way.director = ferry.Add<MoveAreaDirector>();
        // The vessel is the model below the ferry, so it can sail off while the object with the
        // controls stays. Put must have placed the model before this search.
        way.vessel = ferry.FindByName(ObjectBase.ModelPrefix + ferry.Name)!.Transform;
        (way.director.vessel, way.director.way) = (way.vessel, new Vector3(0, -0.2f, 11));
        return new WalkGraph.Obstacle(at, Yaw, girth.Low);
    }

    /// <summary>
    /// Position and turn are set before the model is placed, and the model is placed before Finish
    /// receives it.
    /// </summary>
    static (SceneObject Thing, Girth Girth) Put(Transform root, string name, Ferry model, Vector3 at)
    {
        var thing = new SceneObject(name, root);
        (thing.Transform.LocalPosition, thing.Transform.LocalEuler) = (at, new Vector3(0, Yaw, 0));
        return (thing, PlacedThings.Finish(thing, IslandContent.PlaceMoving(model, thing.Transform)));
    }
}
