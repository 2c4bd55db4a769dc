using System.Numerics;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Models.Costumes;
using Authoring.Models.Islands;
using Authoring.Motions;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Mewkin2;

namespace Authoring.Scenes;

/// <summary>The island in the morning, as the title shows it: a Mewkin sits on the meadow and looks up.</summary>
[MadeWith("models", "motions", "clay")]
sealed class TitleIsland : IContent
{
    static readonly Vector3 Eye = new(0.4f, 2.4f, -14.2f), Seat = new(0.75f, 0, -10.6f);

    public void Declare(ContentList list) => list.BuiltIn(TitleScene.ScenePath, static () => Template.From(Make()));

    static SceneObject Make()
    {
        var scene = SceneObject.Draft("Title");
        var model = new SceneObject("mdl_ter_title", scene.Transform);
        LayIsland(new SceneObject("island", model.Transform).Transform);
        AddSun(scene.Transform);
        AddCamera(scene.Transform, model.Transform);
        AddActor(new SceneObject("anm_root", model.Transform));
        _ = new SceneObject("eff_visb", model.Transform);
        return scene;
    }

    static void LayIsland(Transform island)
    {
        var models = new Takeaway();
        models.Place(ContentBuild.Get<Template>(IslandContent.Terrain), island);
        IslandScene.Furnish(island, (thing, parent) => models.Place(ContentBuild.Get<Template>(IslandContent.PathOf(thing)), parent));
    }

    static void AddSun(Transform scene)
    {
        var sun = new SceneObject("Sun", scene).Add<Light>();
        sun.Transform.Rotation = Light.UsualRotation;
    }

    static void AddCamera(Transform scene, Transform model)
    {
        var camera = new SceneObject("TitleCamera", scene).Add<Camera>();
        camera.Transform.LocalPosition = Eye;
        camera.Transform.LocalEuler = new Vector3(-2, 0, 0);
        (camera.FieldOfView, camera.Far) = (46, 260);
        var place = new SceneObject("camera_pos", model);
        place.Transform.LocalPosition = Eye;
        var way = place.Add<ClipPlayer>();
        way.PlayOnEnable = false;
        way.Add(Clip.Make("In", 1.6f).On<Transform>().Set(t => t.LocalPosition, (0, Eye), (0.4f, Eye + new Vector3(0, 0.1f, -0.4f)), (1.6f, Eye + new Vector3(0, 6, 9))));
    }

    static void AddActor(SceneObject root)
    {
        var wardrobe = new MewkinWardrobe();
        var mewkin = wardrobe.Build(wardrobe.Skin(MewkinFur.Tabby), root.Transform);
        MewkinWardrobe.Dress(mewkin.Transform, new Overalls());
        (mewkin.Transform.LocalPosition, mewkin.Transform.LocalEuler) = (Island.First.Place(Seat.X, Seat.Z), new Vector3(0, 200, 0));
        var player = root.Add<ClipPlayer>();
        player.Add(RestMotions.Sit());
        var jump = FeelingMotions.Joy();
        jump.Name = "In";
        player.Add(jump);
    }
}
