using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Islands;
using Authoring.Models.Plants;
using Authoring.Models.Stores;
using Engine.Physics;
using Engine.Rendering;

namespace Authoring.Areas;

/// <summary>What every area has: ground to walk on, scenery, parks, and an end to the view.</summary>
static class AreaParts
{
    /// <param name="root">Of the area.</param>
    /// <param name="terrain">The package of the ground and the sea.</param>
    public static void AddGround(Transform root, string terrain)
    {
        var ground = Workshop.Place(ContentBuild.Get<Template>(terrain), new SceneObject("Terrain", root).Transform);
        ground.Add<AreaGroundControl>();
        Scenery.Clear(ground);
        AddLand(root, ground.FindByName("ground")!.Get<MeshRenderer>()!.Mesh!);
    }

    /// <summary>What the player's fingers hold on to: the ground, and the surface of the sea around it.</summary>
    static void AddLand(Transform root, Mesh ground)
    {
        var land = new SceneObject("land", root) { Layer = LayerDefine.FieldDragTarget };
        land.Add<MeshCollider>().Mesh = ground;
        var sea = land.Add<BoxCollider>();
        (sea.Center, sea.Size) = (new Vector3(0, -0.5f, 0), new Vector3(600, 1, 600));
    }

    /// <summary>Everything that the player can't move. What stands in a park belongs to the player.</summary>
    /// <returns>What nobody walks through.</returns>
    public static List<WalkGraph.Obstacle> AddScenery(Transform parent, Scenery scenery)
    {
        if (scenery.Misplaced is { Length: > 0 } misplaced)
            throw new InvalidOperationException($"These stand where something else will: {misplaced}.");
        var obstacles = new List<WalkGraph.Obstacle>();
        foreach (var (model, place, yaw) in scenery.Places())
        {
            if (model is StoreHouse || scenery.Plan.Parks.Any(park => park.Distance(new Vector2(place.X, place.Z)) < 0.2f))
                continue;
            var thing = IslandContent.PlaceMoving(model, parent);
            (thing.Transform.LocalPosition, thing.Transform.LocalEuler) = (place, new Vector3(0, yaw, 0));
            if (model is Grass or Tulips or Pebbles or Jetty or PampasGrass)
                continue;
            var girth = Girth.Of(thing);
            obstacles.Add(new WalkGraph.Obstacle(place, yaw, girth.Low));
            if (model is RoundTree or Fir or Poplar or Palm or Bush or Maple or Bamboo)
                Foliage.Loosen(thing, model, girth);
            else if (model is Rowboat)
            {
                thing.Add<AreaChangeObject>();
                girth.Enclose(thing, isPassable: false);
            }
            else if (model is NoticeBoard)
            {
                thing.Add<BBSControl>().notificationObjectParams =
                [
                    new() { Type = BBSControl.NotificationType.Achieved, Object = thing.FindByName(NoticeBoard.Ribbon)! },
                    new() { Type = BBSControl.NotificationType.New, Object = thing.FindByName(NoticeBoard.Letter)! },
                ];
                girth.Enclose(thing, isPassable: false);
            }
            else if (model is IPlaything plaything and (Stump or Bench or PicnicTable or Fountain or Swing or LeafHeap or PerchTree))
                LetPlay(plaything, thing, girth);
        }
        return obstacles;
    }

    /// <summary>Whatever stands on the island may be played with, too.</summary>
    static void LetPlay(IPlaything plaything, SceneObject thing, Girth girth)
    {
        thing.Add<SkinObjectControl>().isVanish = girth.Whole.Max.Y > PlacedThings.TallerThanMewkins;
        girth.Enclose(thing, isPassable: false);
        Spot.Mark(plaything, thing, thing);
        plaything.Complete(thing.Get<DecoPlayable>()!);
    }

    public static void AddParks(Transform root, Island plan, int areaId)
    {
        foreach (var lawn in plan.Parks)
        {
            var park = new SceneObject($"park_{areaId}_{lawn.Id}", root).Add<ParkControl>();
            park.Transform.LocalPosition = plan.Place(lawn.Middle.X, lawn.Middle.Y);
            (park.ParkId, park.Width, park.Height) = (lawn.Id, lawn.Columns, lawn.Rows);
        }
    }

    /// <summary>A place in the open, where stories are told and where new friends come down, rather than behind a house.</summary>
    public static void SetStage(AreaControl area, Vector3 place, float turn = 0)
    {
        var stage = new SceneObject("stage", area.Transform).Transform;
        (stage.LocalPosition, stage.LocalEuler) = (place, new Vector3(0, turn, 0));
        area.MissionAchievedTalkData = new AreaControl.MissionTalkData { Point = stage };
        area.RecruitFallDatas = [new AreaControl.RecruitFallData { Point = stage, CameraDistance = 22 }];
    }

    /// <summary>
    /// Stories that are told where they belong, rather than with the others. No
    /// park reaches there, whatever the player builds.
    /// </summary>
    public static void SetStories(AreaControl area, params (Vector3 Place, int[] Stories)[] stages)
        => area.StoryStages = [.. stages.Select(stage =>
        {
            var point = new SceneObject("story", area.Transform).Transform;
            point.LocalPosition = stage.Place;
            return new AreaControl.StoryStage { Point = point, Stories = stage.Stories };
        })];

    /// <summary>An island is round: the corners of a box would show nothing but sea.</summary>
    /// <param name="middle">Of the island.</param>
    /// <param name="radius">How far from there one sees.</param>
    /// <param name="markers">Holds the corners.</param>
    /// <param name="farther">How much farther, from the north-east clockwise.</param>
    public static CameraMovementRange Around(Vector2 middle, float radius, Transform markers, params Vector2[] farther)
    {
        const int corners = 8;
        var more = farther.Aggregate(Vector2.Zero, static (most, corner) => Vector2.Max(most, Vector2.Abs(corner)));
        var range = new CameraMovementRange(
            new Vector3(middle.X, 10, middle.Y),
            new Vector3(2 * (radius + more.X), 9, 2 * (radius + more.Y))) { PointObjects = new SceneObject[corners] };
        for (var i = 0; i < corners; i++)
        {
            // Clockwise, as seen from above.
            var (sin, cos) = MathF.SinCos(-MathF.Tau * (i - 0.5f) / corners);
            range.PointObjects[i] = new SceneObject($"corner {i}", markers);
            var corner = middle + new Vector2(cos, sin) * radius + farther.ElementAtOrDefault(i);
            range.PointObjects[i].Transform.LocalPosition = new Vector3(corner.X, 0, corner.Y);
        }
        return range;
    }
}
