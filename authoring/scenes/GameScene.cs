/*
 * Declares the template of the game scene and builds its tree of objects. Make hangs the managers
 * under one draft object, leaves touches and cameras to AddInput and AddCamera, and puts the
 * finished canvas under the same top. Settings that need a manager are made right after it is
 * added, since Add returns the new component.
 */
using Authoring.Screens;
using Engine.Rendering;
using Engine.UI;

namespace Authoring.Scenes;

/// <summary>
/// The scene that all islands are played in: the field and those who live there, the camera, the player's touches,
/// effects, light, and the canvas over it all.
/// </summary>
sealed class GameScene : IContent
{
    public const string Path = "Game/Scene/Game";

    /// <summary>
    /// Hands over a function, so the tree is built when that is called, not while content is being
    /// declared.
    /// </summary>
    public void Declare(ContentList list) => list.BuiltIn(Path, () => Template.From(Make()));

    static SceneObject Make()
    {
        var top = SceneObject.Draft("Game");
        new SceneObject("Lights", top.Transform).Add<LightManager>();
        new SceneObject("Effects", top.Transform).Add<EffectManager>();
        AddInput(top);
        AddCamera(top);
        new SceneObject("Field", top.Transform).Add<FieldManager>();
        GroundMats.Fill(new SceneObject("Decorations", top.Transform).Add<DecoManager>());
        new SceneObject("Facilities", top.Transform).Add<FacilityManager>();
        var characters = new SceneObject("Characters", top.Transform).Add<CharaManager>();
        (characters.HasChats, characters.npcMewkinMaxEnterNum) = (true, 3);
        SeaMap.Add(top);
        new SceneObject("Game", top.Transform).Add<GameManager>();
        // The curve shoots past its goal to 1.25, falls back to 0.92 and comes to rest at 1 after
        // 0.46.
        new SceneObject("Lessons", top.Transform)
            .Add<TutorialManager>().featureUnlockAnimationCurve = Moves.Through((0, 0), (0.18f, 1.25f), (0.34f, 0.92f), (0.46f, 1));
        new SceneObject("Reminders", top.Transform).Add<NotificationManager>();
        GameCanvas.Make().Transform.SetParent(top.Transform);
        return top;
    }

    /// <summary>Lies behind all screens: what they leave is meant for the island.</summary>
    static void AddInput(SceneObject top)
    {
        var canvas = Kit.New("Input");
        canvas.Transform.SetParent(top.Transform);
        var input = canvas.Add<InputManager>();
        input.handlerCanvas = canvas.Add<Canvas>();
        // Far below the usual orders, so that screens get a touch before the island does.
        input.handlerCanvas.Order = -100;
        input.handler = canvas.Box("Touches", Place.Fill()).Add<InputHandler>();
        var shield = canvas.Box("Shield", Place.Fill());
        input.shield = shield.Add<UIShield>();
        input.shield.fillImage = shield.Picture("Image", Place.Fill(), null, Color.Clear);
        // The picture is fully transparent, but still has to catch touches to work as a shield.
        input.shield.fillImage.TouchTarget = true;

        // A finger that keeps moving keeps what it does, however slow it is.
        (input.PinchStartDeltaValue, input.PinchContinueDeltaValue, input.PinchShiftDeltaValue) = (16, 0.5f, 14);
        // A change of 1 is too small to begin a rotation, yet enough to carry on with one.
        input.MultiTouchRotationStartDeltaValue = 4;
        input.MultiTouchRotationContinueDeltaValue = 0.05f;
        input.MultiTouchRotationShiftDeltaValue = 2.5f;
    }

    static void AddCamera(SceneObject top)
    {
        var manager = new SceneObject("Cameras", top.Transform).Add<CameraManager>();
        manager.camera3DRoot = new SceneObject("Rig", manager.Transform).Transform;
        var camera = manager.mainCamera = new SceneObject("MainCamera", manager.camera3DRoot).Add<Camera>();
        // Each shift makes the bit of one layer, and the complement turns the set around: this
        // camera draws all layers but these five. A layer added later is drawn too, unless it is
        // listed here.
        camera.LayerMask = ~(1 << LayerDefine.Water | 1 << LayerDefine.UI | 1 << LayerDefine.MapView | 1 << LayerDefine.UI3D
            | 1 << LayerDefine.MewkinDetail);
        camera.Far = 260;
        camera.Owner.Add<MWCamera_App>();

        // Hangs beside the rig, not under the camera, and gets its place by following the camera's
        // transform.
        var ears = manager.audioListenerFollowLookAt = new SceneObject("Ears", manager.Transform).Add<LookAtFollower>();
        ears.followTransform = camera.Transform;

        // Most of these profiles are static objects shared with CameraProfiles, so changing one
        // through the control changes it for every other user. The three for the counters are made
        // anew on each call.
        CameraProfiles.Fill(manager.Control);
        // Below whoever talks there is room for words, and above for what it feels.
        (manager.TalkView_CameraOffset, manager.TalkView_CameraDistance) = (new Vector3(0, 0.16f, 0), 5.5f);
        manager.Control.farModeThreshold = 0.8f;
        (manager.Control.vanishStartMinDistance, manager.Control.vanishStartMaxDistance) = (9.5f, 28);
        // Only the game's own volume is kept in the manager; the global one is just added to the
        // tree.
        manager.gamePostEffectVolume = Looks.AddGame(manager.Transform);
        Looks.AddGlobal(manager.Transform);
    }
}
