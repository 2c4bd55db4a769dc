namespace Mewkin2;

/// <summary>A screen at whose side somebody keeps a counter, and how the camera comes there.</summary>
public interface ICameraControlStateShop
{
    /// <summary>Where on the display the keeper is to be seen.</summary>
    Vector3 GetNPCScreenPosition { get; }

    // From how far beyond its end each way begins.
    float CameraZoomOutStartPosOffsetDistance => -5f;
    float CameraZoomInStartPosOffsetDistance => 5f;

    float CameraZoomInDuration => 0.6f;
    float CameraZoomOutDuration => 0.6f;
    Ease CameraZoomOutEase => Ease.OutQuint;
    Ease CameraZoomInEase => Ease.OutQuint;
}

/// <summary>Face to face with whoever keeps a counter, for as long as the counter's screen is open.</summary>
public abstract class CameraControlStateCounter : CameraControlStateBase
{
    /// <param name="target">Who keeps it.</param>
    public class Param(MewkinBase? target) : ParamBase
    {
        public MewkinBase? Target = target;
    }

    const float HighAbove = 10f;

    /// <summary>To either side of the keeper.</summary>
    const float KeeperWidth = 0.6f;

    IDisposable? control;
    FreeSight? sight;
    ICameraControlStateShop? shopTop;
    Vector3 targetPos, place, fromLookAt;
    float fromDistance, fromRotateY, fromNpcRotate;
    int entry;

    MewkinBase? Keeper => ((Param)Parameter!).Target;

    public override bool IsUpdatedWhileStopped => true;

    /// <summary>From where the camera looks in this area, in degrees.</summary>
    protected abstract float CounterYaw { get; }

    /// <param name="share">Of the look that belongs to the counter.</param>
    protected abstract void SetWeight(GamePostEffectVolume volume, float share);

    public override void Start()
    {
        (fromDistance, fromLookAt, fromRotateY) = (Owner.Distance, Owner.LookAtPosition, Owner.CachedTransform.LocalEuler.Y);
        fromNpcRotate = Keeper.OrNull()?.CachedTransform.Euler.Y ?? 0f;
        control = Owner.StopControl();
        WaitForScreen(++entry).Forget();
    }

    async Task WaitForScreen(int number)
    {
        await Wait.Until(() => number != entry || GameUI.I.Stacker.Peek is ICameraControlStateShop, CameraManager.I.DestroyToken);
        if (number != entry || Keeper.OrNull() is not { } keeper)
            return;
        shopTop = (ICameraControlStateShop)GameUI.I.Stacker.Peek!;
        ComeCloser(keeper, shopTop);
    }

    /// <summary>In a window of another shape, the screen leaves another place for the keeper.</summary>
    protected override void OnUpdate()
    {
        if (shopTop is not Component { IsGone: false } || shopTop.GetNPCScreenPosition == place || Owner.CurrentTween is not null
            || Keeper.OrNull() is not { } keeper)
            return;
        Aim(keeper, shopTop);
        Owner.LookAtPosition = targetPos;
        Owner.CachedTransform.LocalPosition = Owner.CalcPosition(false, false);
    }

    void ComeCloser(MewkinBase keeper, ICameraControlStateShop screen)
    {
        Aim(keeper, screen);
        Zoom(
            Owner.Distance, Owner.Distance + screen.CameraZoomInStartPosOffsetDistance, screen.CameraZoomInDuration,
            screen.CameraZoomInEase, SetLook, null);
    }

    void Aim(MewkinBase keeper, ICameraControlStateShop screen)
    {
        var (distance, rig) = (Profile.MinDistance, Owner.CachedTransform);
        rig.LocalEuler = rig.LocalEuler with { X = Profile.EvaluateRotationX(Profile.RateOf(distance)), Y = CounterYaw };
        (Owner.Distance, Owner.LookAtPosition) = (distance, keeper.CachedTransform.Position);
        rig.LocalPosition = Owner.CalcPosition(false, false);
        // The screen leaves a place for the keeper, and the camera aims beside him by as much.
        var main = CameraManager.I.Main;
        place = screen.GetNPCScreenPosition;
        targetPos = keeper.CachedTransform.Position + main.ScreenToWorldPoint(new Vector3(Display.Size / 2f, distance))
            - main.ScreenToWorldPoint(place with { Z = distance });
        var eye = targetPos - rig.Forward * distance;
        keeper.MoveControl.RotationToPosition(eye);
        ClearSight(eye, keeper.CachedTransform.Position);
        keeper.Model.AimStart(new LookAtFeature.Data(rig, 0f), 0f);
    }

    /// <summary>Keepers stand wherever they are, behind a notice board perhaps.</summary>
    void ClearSight(Vector3 eye, Vector3 keeper)
    {
        if (FieldManager.Here is not { } area)
            return;
        sight?.Dispose();
        sight = new FreeSight(area, KeeperWidth);
        sight.Look(eye, keeper);
    }

    /// <summary>Only the distance changes on the way. Whoever cuts it short is at its end at once.</summary>
    void Zoom(float to, float from, float duration, Ease ease, Action<float> setLook, IDisposable? hold)
    {
        var rig = Owner.CachedTransform;
        var tween = Tweens.FromTo(0f, 1f, duration, Step).Ease(ease).EndWith(rig);
        Owner.CurrentTween = tween;
        tween.OnComplete(() =>
        {
            Owner.CurrentTween = null;
            Step(1f);
        });
        tween.GetAwaiter().OnCompleted(() => hold?.Dispose());

        void Step(float t)
        {
            (Owner.Distance, Owner.LookAtPosition) = (float.Lerp(from, to, Math.Clamp(t, 0f, 1f)), targetPos);
            rig.LocalPosition = Owner.CalcPosition(false, false);
            setLook(t);
        }
    }

    void SetLook(float share)
    {
        if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
            effects.DOFWeight = 1f - share;
        if (CameraManager.I.GamePostEffect is { } volume)
            SetWeight(volume, share);
    }

    public override void Finish()
    {
        entry++;
        sight?.Dispose();
        sight = null;
        if (Keeper.OrNull() is { } keeper)
        {
            keeper.MoveControl.RotationByEulerAngleY(fromNpcRotate, 0f, null);
            keeper.Model.ForceAllAimEnd(0f);
        }
        var (main, rig, hold) = (Owner.MainProfile!, Owner.CachedTransform, control);
        if (shopTop is null)
        {
            hold?.Dispose();
            return;
        }
        var rate = main.RateOf(fromDistance);
        rig.LocalEuler = rig.LocalEuler with { X = main.EvaluateRotationX(rate), Y = fromRotateY };
        targetPos = Owner.GetRaycastLandNullAllowed(
            new Ray(targetPos + new Vector3(0f, HighAbove, 0f), -Vector3.UnitY), main, rate, isCalcPosOffsetY: true)
            ?? fromLookAt;
        Zoom(
            fromDistance, fromDistance + shopTop.CameraZoomOutStartPosOffsetDistance, shopTop.CameraZoomOutDuration,
            shopTop.CameraZoomOutEase, t => SetLook(1f - t), hold);
        shopTop = null;
    }

    /// <summary>The way back ends so far away, instead of where the player came from.</summary>
    public void SetFromDistance(float distance) => fromDistance = distance;

    /// <summary>The way back leads there, instead of where the player came from.</summary>
    public void SetTargetPosition(Vector3 target) => Owner.LookAtPosition = targetPos = target;

    /// <summary>The way back leads to what the player looked at before.</summary>
    public void SetPrepareLookAt() => Owner.LookAtPosition = targetPos = fromLookAt;
}
