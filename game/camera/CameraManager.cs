using System.Collections;
using Engine.Physics;
using Engine.Rendering;

namespace Mewkin2;

/// <summary>Owns the field's camera, what moves it, and the ears that go along with it.</summary>
[FrameOrder(ManagerOrder.Camera)]
public sealed partial class CameraManager : Singleton<CameraManager>
{
    /// <summary>How far the rays reach that look for something under a point of the screen.</summary>
    public const float Laycast3DLength = 200;

    const float ClearAir = 14;
    const float ShadowDistanceScale = 7, MinShadowDistance = 10, MaxShadowDistance = 60;

    /// <summary>In seconds; the player wants to see the field.</summary>
    const float LongestWaking = 0.4f;

    /// <summary>What the control moves; the camera sits in it.</summary>
    public Transform camera3DRoot = null!;
    public Camera mainCamera = null!;
    public GamePostEffectVolume? gamePostEffectVolume;
    public CameraControl Control = new();
    public LookAtFollower? audioListenerFollowLookAt;

    public float FacilityView_ZoomInDuration = 0.3f;
    public float FacilityView_ZoomOutDuration = 0.4f;
    public Ease FacilityView_ZoomInEase = Ease.OutQuad;
    public Ease FacilityView_ZoomOutEase = Ease.OutQuad;
    public float FarmlandView_AddHintZoomInDuration = 0.2f;
    public Vector3 TalkView_CameraOffset = new(0, 0.5f, 0);
    public float TalkView_CameraDistance = 5;
    public float TalkView_CameraAngle = 30;

    /// <summary>How walls vanish that hide a room from the camera, by the side on which they stand.</summary>
    public float WallHiddenDuration = 0.3f;
    public float WallHiddenRangeFront = 50;
    public float WallHiddenRangeSide = 60;
    public float WallHiddenRangeBack = 70;

    readonly PostEffectManager postEffectManager = new();
    readonly HashSet<Component> covers = [], openHouses = [];
    CameraAccessor? mainCameraAccessor;
    Matrix4x4 mainCameraVP;

    /// <summary>They hold for one frame: whoever wants them sets them in each.</summary>
    [NotSaved] public float? OverrideShadowDistanceScale;
    [NotSaved] public float? ShadowDistanceUpperLimit;

    public CameraAccessor Main
        => mainCameraAccessor is { } known && known.IsSome(mainCamera, camera3DRoot)
            ? known
            : mainCameraAccessor = new CameraAccessor(mainCamera, camera3DRoot);

    public Transform Camera3DRoot => camera3DRoot;
    public GamePostEffectVolume? GamePostEffect => gamePostEffectVolume;
    public LookAtFollower? AudioListenerFollowLookAt => audioListenerFollowLookAt;

    /// <summary>How deep the part of the field is that shows shadows.</summary>
    public float ShadowDistance { get; private set; } = MinShadowDistance;

    public bool MainEnabled
    {
        get => mainCamera.Enabled;
        set => mainCamera.Enabled = value;
    }

    /// <summary>The last picture stays, and nothing is drawn: a full screen covers the field.</summary>
    public bool MainSleeped
    {
        get => mainCamera.Sleeping;
        set
        {
            covers.Clear();
            mainCamera.Sleeping = value;
        }
    }

    /// <summary>One of several screens that may lie above each other: the field sleeps until the last of them is gone.</summary>
    public void Cover(Component screen, bool on)
    {
        if (on ? covers.Add(screen) : covers.Remove(screen))
            mainCamera.Sleeping = covers.Count > 0;
    }

    /// <summary>
    /// For the last cover after a long time: what the field shows comes back first, while the player still sees the screen.
    /// All at once it would hold up the first picture.
    /// </summary>
    public async Task Uncover(Component screen)
    {
        var latest = Clock.UnscaledNow + LongestWaking;
        mainCamera.IsWaking = covers.Count == 1 && covers.Contains(screen);
        await Wait.Until(() => !mainCamera.IsWaking || Clock.UnscaledNow > latest, DestroyToken);
        mainCamera.IsWaking = false;
        Cover(screen, false);
    }

    protected override void Init()
    {
        ResetMainCamera();
        IsIndoorSeen = false;
        Engine.Animation.Animator.RestingLayers = 1 << LayerDefine.Indoor;
        UpdateViewProjection();
        ServiceLocator<IPostEffectManager>.Bind(postEffectManager);
        Control.Init(camera3DRoot);
        ServiceLocator<IFieldCamera>.Bind(Control);
        if (SoundManager.IsValid && audioListenerFollowLookAt is { } ears)
            SoundManager.I.BindListener(ears.Owner);
    }

    protected override void OnRelease()
    {
        Control.Clean();
        ServiceLocator<IFieldCamera>.Unbind(Control);
        ServiceLocator<IPostEffectManager>.Unbind(postEffectManager);
    }

    public IEnumerator Prepare()
    {
        postEffectManager.Init();
        yield return null;
    }

    protected override void OnUpdate()
    {
        UpdateViewProjection();
        Control.Update();
        UpdateShadows();
    }

    /// <summary>What stands open to the camera: as long as there is any, all insides are drawn.</summary>
    /// <param name="house">One of several, of which one may close while another opens.</param>
    /// <param name="on">Whether it is open.</param>
    public void LookInto(Component house, bool on)
    {
        if (on ? openHouses.Add(house) : openHouses.Remove(house))
            IsIndoorSeen = openHouses.Count > 0;
    }

    /// <summary>What is inside closed houses costs nothing.</summary>
    public bool IsIndoorSeen
    {
        get => (mainCamera.LayerMask & 1 << LayerDefine.Indoor) != 0;
        private set => mainCamera.LayerMask = value
            ? mainCamera.LayerMask | 1 << LayerDefine.Indoor
            : mainCamera.LayerMask & ~(1 << LayerDefine.Indoor);
    }

    void ResetMainCamera()
        => (mainCamera.Transform.LocalPosition, mainCamera.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);

    void UpdateViewProjection() => mainCameraVP = mainCamera.ViewProjection;

    void UpdateShadows()
    {
        var height = Control.Distance * 2 * MathF.Tan(mainCamera.FieldOfView * Angles.ToRadians / 2);
        var wanted = height * (OverrideShadowDistanceScale ?? ShadowDistanceScale);
        ShadowDistance = wanted < MinShadowDistance ? MinShadowDistance : Math.Min(wanted, ShadowDistanceUpperLimit ?? MaxShadowDistance);
        (OverrideShadowDistanceScale, ShadowDistanceUpperLimit) = (null, null);
        if (Light.Main is { } sun)
            sun.Shadows.Distance = Control.Distance + ShadowDistance;
        // What the camera looks at stays clear, from however far.
        Sky.HazeStart = Control.Distance + ClearAir;
    }

    /// <summary>Opens the field at the start of the game.</summary>
    public void FirstZoomIn(Action? onComplete = null)
    {
        var hold = CommonUI.KeepTouchesOff();
        var wanted = Control.Distance;
        Control.Distance = wanted + 6;
        Control.MoveDistance(wanted, 0.8f, Ease.OutSine, autoXRoattion: true, onComplete: () =>
        {
            hold?.Dispose();
            onComplete?.Invoke();
        });
    }

    /// <summary>Leaves the point as it is where there is nothing.</summary>
    public bool Get3DPositionFromScreen(Vector2 screen, ref Vector3 position, int layers)
    {
        if (!Cast.Ray(Main.ScreenPointToRay(screen), Laycast3DLength, out var hit, layers))
            return false;
        position = hit.Point;
        return true;
    }

    public bool TryGetObjectFromScreen(Vector2 screen, out SceneObject? found, int layers)
    {
        found = Cast.Ray(Main.ScreenPointToRay(screen), Laycast3DLength, out var hit, layers) ? hit.Collider.Owner : null;
        return found is not null;
    }

    /// <summary>A range above 1 takes in what is a little outside the picture.</summary>
    public bool IsPointInCamera(Vector3 point, Vector3? range = null)
    {
        var clip = Vector4.Transform(new Vector4(point, 1), mainCameraVP);
        if (clip.W == 0)
            return true;
        var (place, limit) = (Vector3.Abs(new Vector3(clip.X, clip.Y, clip.Z) / clip.W), range ?? Vector3.One);
        return place.X <= limit.X && place.Y <= limit.Y && place.Z <= limit.Z;
    }
}
