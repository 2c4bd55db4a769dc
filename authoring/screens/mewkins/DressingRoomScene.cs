using Authoring.Clay;
using Authoring.Models.Houses.Insides;
using Engine.Rendering;

namespace Authoring.Screens;

/// <summary>The room behind the dressing screen, far below the island.</summary>
sealed class DressingRoomScene : IContent
{
    static readonly Vector3 Place = new(0, -900, 0);

    public void Declare(ContentList list) => list.BuiltIn("Game/Scene/MewkinDetailUI", static () => Template.From(Make()));

    static SceneObject Make()
    {
        var top = SceneObject.Draft("MewkinDetailUI");
        var view = top.Add<InRoomUIManager>();
        view.room = new SceneObject("Room", top.Transform);
        view.room.Transform.LocalPosition = Place;
        var model = new SceneObject("mdl_dressing_room", view.room.Transform);
        model.Transform.LocalEuler = new Vector3(0, 180, 0);
        Workshop.Fill(model.Transform, Kiln.Fire(new DressingRoom()));

        view.mewkinPos = new SceneObject("Spot", view.room.Transform).Transform;
        (view.mewkinPos.LocalPosition, view.mewkinPos.LocalEuler) = (DressingRoom.Spot * new Vector3(-1, 1, -1), new Vector3(0, 180, 0));

        var camera = view.inRoomCamera = new SceneObject("Camera", view.room.Transform).Add<Camera>();
        (camera.Transform.LocalPosition, camera.Transform.LocalEuler) = (new Vector3(0, 1.12f, -5.6f), new Vector3(4.5f, 0, 0));
        (camera.FieldOfView, camera.Far, camera.LayerMask) = (33, 20, 1 << LayerDefine.MewkinDetail);
        camera.Clouds = false;
        (camera.Clear, camera.Background) = (ClearRule.Color, Color.Hex("#F3B9AE"));
        view.obliqueParspective = camera.Owner.Add<ObliqueParspectiveCamera>();
        AddLight(view.room);
        return top;
    }

    /// <summary>As if through the window, on every island and at every hour.</summary>
    static void AddLight(SceneObject room)
    {
        var light = new SceneObject("Light", room.Transform).Add<Light>();
        (light.Shadows.Distance, light.Shadows.MapSize) = (9, 1024);
        var sun = light.Owner.Add<AutoStackAreaLightControl>();
        sun.m_Profile = new AreaLightProfile
        {
            Name = "light_dressing_room", rotation = new Vector3(46, 28, 0), dayColor = Color.White, dayIntensity = 1f,
            dayAmbient = new Color(0.62f, 0.56f, 0.72f), ShadowLightenCameraDistance = new Vector2(0.8f),
        };
    }
}
