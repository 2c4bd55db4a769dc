using System.Collections;
using Engine.Input;
using Engine.UI;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// A Mewkin hangs by the scruff from the player's finger and goes wherever that goes. Once it lifts, a busy house or a
/// plaything takes the Mewkin in; everywhere else it lands on its feet.
/// </summary>
public sealed partial class UIPickup : AppStackableUIBase<UIPickup.Param>
{
    public enum PickupState
    {
        Init = 0,
        Idle = 1,

        /// <summary>There is something below.</summary>
        Effective = 2,

        Drop = 3,
        Abort = 4,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public MewkinBase Target = null!;
    }

    public const string AssetPath = "UI/Pickup/Pickup";

    const string AIPath = "ui/pickup/stm_mk_ui_pickup";
    const string Path_DropSequence = "ui/pickup/seq_mk_ui_pickup_drop", Path_DropCurveSequence = "ui/pickup/seq_mk_ui_pickup_drop_assign",
        Path_DropEndSequence = "ui/pickup/seq_mk_ui_pickup_drop_end", Path_DropWetSequence = "ui/pickup/seq_mk_ui_pickup_drop_wet";
    const string Key_Blackboard_Effective = "Effective";

    /// <summary>From its feet to where a Mewkin is held.</summary>
    const float Scruff = 0.75f;

    /// <summary>In front of a wall that the finger points at.</summary>
    const float BeforeWall = 1.2f;

    /// <summary>The share of its last swing that a Mewkin keeps in each frame, and how far it swings for a screen's width.</summary>
    const float SwingKept = 0.85f, SwingPerWidth = 9f;

    /// <summary>Its height above the ground, near the camera and far away.</summary>
    public Curve mewkinPositionYOffset = Curve.Flat(0.4f);

    /// <summary>How much higher than on a straight line it flies, and how large, from 0 to 1 of the way.</summary>
    public Curve mewkinThrowYCurve = Curve.Flat(0f), mewkinThrowScaleCurve = Curve.Flat(1f);

    /// <summary>So long before the end of its flight the Mewkin is there.</summary>
    public float mewkinThrowAnimCutTime = 0.05f;

    public BlinkData targetBlinkData = null!;

    /// <summary>How far the view moves in a frame of a phone while the finger is near an edge of the screen.</summary>
    public float cameraMoveValueX = 1f, cameraMoveValueY = 1f;

    /// <summary>Where the edges begin.</summary>
    public RectTransform topRect = null!, bottomRect = null!, leftRect = null!, rightRect = null!;

    PickupState currentState;
    MewkinBase? mewkin;
    Sequence? dropSequence, dropCurveSequence, dropEndSequence, dropWetSequence;
    AIRunner.IEvaluatorHandler? hanging;
    object? userDataBefore;
    IDisposable? cameraHold, claim;
    TransitionAnchor prevAnchor;
    float swing;
    readonly WorkplaceLights lights = new();

    /// <summary>Null until the finger moves: whoever is only lifted and let go lands where it was.</summary>
    Vector2? currentPosition;

    /// <summary>Somebody hangs from the player's finger, or is on its way down.</summary>
    public static bool IsPickup => GameUI.IsValid && GameUI.I.Stacker.Peek is UIPickup;

    public MewkinBase? Target => mewkin.OrNull();

    public override IEnumerator? OnOpen(Param? param)
    {
        (mewkin, currentState, IsPlayCancelSE) = (param!.Target, PickupState.Init, false);
        cameraHold = CameraManager.I.Control.StopControl();
        WorkplaceLights.Preload();
        var top = GameUI.I.Top;
        prevAnchor = top.Visible;
        top.ChangeVisible(TransitionAnchor.None);
        top.SetButtonEnables(false);
        LiftUp();
        Pickup().Forget();
        return null;
    }

    /// <summary>Whoever can't be carried stays where it was.</summary>
    async Task Pickup()
    {
        try
        {
            await PickupMewkin();
        }
        catch (Exception error) when (currentState == PickupState.Init && !IsGone)
        {
            Faults.Report(error, this, "lifting a Mewkin");
            currentPosition = null;
            ChangePickupState(PickupState.Abort);
            await EndPickup();
        }
    }

    /// <summary>Nothing that it was busy with goes on. Something may have invited it in this very moment.</summary>
    void LiftUp()
    {
        if (mewkin!.IsPlayingDecoParts)
            mewkin.Dispatch(MewkinBase.Event.ToFree);
        mewkin.ForceEndRandomAction();
        claim = mewkin.Claims.Take();
        mewkin.SetMovePoint(null, true);
        mewkin.Reset(isNeedWarp: false);
        mewkin.CachedColliderEnabled = false;
    }

    /// <summary>It follows the finger from the first moment on; it can go somewhere once all this is there.</summary>
    async Task PickupMewkin()
    {
        var content = ServiceLocator<IContentLoader>.Instance;
        var ai = await content.LoadAsync<CommonRootStateMachine>(AIPath);
        if (Target is not { } held || currentState != PickupState.Init)
            return;
        var blackboard = new Blackboard();
        blackboard.Set<CharaBase>(BlackboardKey.Self, held);
        hanging = held.AIRunner.Push(ai, blackboard);
        held.AIRunner.IsAutoRun = true;
        if (held.Director is { } director)
            (userDataBefore, director.UserData) = (director.UserData, hanging.Context);
        dropSequence = await content.LoadAsync<Sequence>(Path_DropSequence);
        dropCurveSequence = await content.LoadAsync<Sequence>(Path_DropCurveSequence);
        dropEndSequence = await content.LoadAsync<Sequence>(Path_DropEndSequence);
        dropWetSequence = await content.LoadAsync<Sequence>(Path_DropWetSequence);
        await EffectManager.I.Preload(EffectId.MapView_TapOcean, DestroyToken);
        if (currentState != PickupState.Init)
            return;
        ChangePickupState(PickupState.Idle);
        if (held is PlayerMewkin worker)
            lights.Begin(worker, FacilityManager.I.FacilityList.Where(house => IsInteresting(house) && IsAccepting(house)));
    }

    protected override void OnUpdate()
    {
        if (mewkin is null || currentState is PickupState.Drop or PickupState.Abort)
            return;
        if (Target is null || Finger is not { } finger)
        {
            EndPickup().Forget();
            return;
        }
        if (finger.Delta != Vector2.Zero)
            currentPosition = finger.Position;
        Carry(finger.Position);
        Swing(finger.Delta.X / Display.Size.X);
        if (currentPosition is null)
            return;
        UpdateMoveCamera(finger.Position);
        UpdateDropTarget();
    }

    /// <summary>None when it has lifted. A second one doesn't matter.</summary>
    static Touch? Finger
    {
        get
        {
            var touches = PlayerInput.Touches;
            return touches.Count > 0 && !touches[0].IsOver ? touches[0] : null;
        }
    }

    /// <summary>Holds the Mewkin under the finger: above the ground, and in front of whatever stands there.</summary>
    void Carry(Vector2 finger)
    {
        var ray = CameraManager.I.Main.ScreenPointToRay(finger);
        if (!Engine.Physics.Cast.Ray(ray, CameraManager.Laycast3DLength, out var ground, Ground) || ray.Direction.Y >= 0f)
            return;
        var above = Scruff + mewkinPositionYOffset.Evaluate(CameraManager.I.Control.DistanceRate);
        var distance = ground.Distance + above / ray.Direction.Y;
        if (FieldThings.Find(ray, ground.Distance, out var wall) is not null)
            distance = Math.Min(distance, wall - BeforeWall);
        mewkin!.CachedTransform.Position = ray.Origin + ray.Direction * distance - new Vector3(0, Scruff, 0);
    }

    /// <param name="way">Of the finger, in widths of the screen.</param>
    void Swing(float way)
    {
        swing = Math.Clamp(swing * PhoneFrames.Kept(SwingKept) - way * SwingPerWidth, -0.5f, 0.5f);
        mewkin!.Animator?.SetFloat(CharaBase.APH_Shake, 0.5f + swing);
    }

    /// <summary>The view goes on while the finger rests near an edge.</summary>
    void UpdateMoveCamera(Vector2 finger)
    {
        if (CheckScroll(finger) is var way && way != Vector2.Zero)
            CameraManager.I.Control.MoveAcross(way * new Vector2(cameraMoveValueX, cameraMoveValueY) * PhoneFrames.Passed);
    }

    /// <returns>Towards the edges that the finger is near.</returns>
    Vector2 CheckScroll(Vector2 finger)
    {
        return new Vector2(
            finger.X <= Edge(leftRect).X ? -1f : finger.X >= Edge(rightRect).X ? 1f : 0f,
            finger.Y >= Edge(topRect).Y ? 1f : finger.Y <= Edge(bottomRect).Y ? -1f : 0f);

        static Vector2 Edge(RectTransform marker) => Canvas.ToScreen(marker, marker.Position);
    }

    /// <summary>Nobody is left hanging: the key counts once the finger has lifted.</summary>
    public override void OnEscape(Action? onComplete) => onComplete?.Invoke();

    protected override void OnDestroy() => PutDown();
}
