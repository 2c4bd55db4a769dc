using System.Numerics;
using Engine.Input;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;

namespace Game.Tests.Island;

/// <summary>A flat island with the game's camera above it, and a hand to move it. The display has the size of a phone's.</summary>
sealed class Lookout
{
    public const float HalfWidth = 10;

    readonly World world;

    public Lookout(float framesASecond = 30)
    {
        Display.Set(1080, 1920);
        world = new World();
        FrameLength = 1 / framesASecond;
        AddLand();
        Input = AddInput();
        Cameras = AddCamera(Profile);
        Control.Area = new SceneObject("Area").Add<AreaControl>();
        Square(HalfWidth, out var range);
        Square(500, out var everywhere);
        Control.UpdateMoveRange(range, range, range, range);
        Control.UpdateCameraBounds(everywhere, everywhere);
        Control.SetAreaParam(Profile, Vector3.Zero, 0, 40);
        Control.ForceCalcPositionRotation();
        Step();
    }

    public CameraControlProfile Profile { get; } = new() { NearFOV = 30, FarFOV = 30 };
    public float FrameLength { get; }
    public InputManager Input { get; }
    public CameraManager Cameras { get; }
    public CameraControl Control => Cameras.Control;
    public Hand Hand { get; } = new();

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            world.Step(FrameLength);
    }

    public void Wait(float seconds) => Step((int)MathF.Round(seconds / FrameLength));

    public void Play(params Hand[] hands)
    {
        while (hands.Any(hand => !hand.Done))
            Step();
        Step();
    }

    public static Vector3 GroundAt(Vector2 screen)
        => CameraControl.GetWorldPos(screen, out var point) ? point : throw new InvalidOperationException("there is no ground");

    static void AddLand()
    {
        var land = new SceneObject("Land") { Layer = LayerDefine.FieldDragTarget }.Add<BoxCollider>();
        (land.Center, land.Size) = (new Vector3(0, -0.5f, 0), new Vector3(1000, 1, 1000));
    }

    static InputManager AddInput()
    {
        var draft = SceneObject.DraftRect("Input");
        var input = draft.Add<InputManager>();
        input.handlerCanvas = draft.Add<Canvas>();
        input.handler = SceneObject.Rect("Touches", draft.Transform).Add<InputHandler>();
        input.handler.Rect.Stretch();
        input.shield = SceneObject.Rect("Shield", draft.Transform).Add<UIShield>();
        input.shield.fillImage = SceneObject.Rect("Image", input.shield.Transform).Add<Image>();
        input.PinchContinueDeltaValue = 0.5f;
        return Template.From(draft).Instantiate<InputManager>();
    }

    public static CameraManager AddCamera(CameraControlProfile profile)
    {
        var draft = SceneObject.Draft("Cameras");
        var cameras = draft.Add<CameraManager>();
        cameras.camera3DRoot = new SceneObject("Rig", draft.Transform).Transform;
        cameras.mainCamera = new SceneObject("MainCamera", cameras.camera3DRoot).Add<Camera>();
        (cameras.Control.MainProfile, cameras.Control.farModeThreshold) = (profile, 0.8f);
        return Template.From(draft).Instantiate<CameraManager>();
    }

    static void Square(float half, out Vector3[] corners)
        => corners = [new(half, 0, half), new(half, 0, -half), new(-half, 0, -half), new(-half, 0, half)];
}
