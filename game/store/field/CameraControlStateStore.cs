/*
 * Flies the camera to the place that the store's area data gives and, when the state ends, back
 * out to a view above the store. Start saves the field of view, switches effects and light to the
 * inside look and runs the flight; Finish undoes that and starts the way back. The way back is two
 * moves in a row, a jump to a changed distance and then an eased approach, and the store is kept
 * from vanishing until the second is over.
 */
namespace Mewkin2;

/// <summary>Looks out over the counter of the store. On the way back the camera is above the store, and the house appears again.</summary>
public sealed class CameraControlStateStore : CameraControlStateBase
{
    public sealed class Param : ParamBase
    {
        /// <summary>How much farther away than before the way back begins.</summary>
        public float ExitStoreStartDistanceOffset;
        public float ExitStoreAnimTime;
        public Ease ExitStoreEase = Ease.OutQuad;
        public StoreControl StoreControl = null!;

        /// <summary>The camera is there.</summary>
        public Action? OnCompleteMoveCamera;
    }

    const float LongScreen = 16f / 9f;

    /// <summary>Degrees. In wide windows the lower sheet reaches higher; looking down lifts the customers above it.</summary>
    const float WideDip = 1.2f;

    Param param = null!;
    CameraControlProfileStore storeProfile = null!;
    IDisposable? control;
    Tween? flight;
    float prevFieldOfView;

    static IPostEffectManager? Effects => ServiceLocator<IPostEffectManager>.Instance;

    public override void Start()
    {
        (param, storeProfile, control) = ((Param)Parameter!, (CameraControlProfileStore)Profile, Owner.StopControl());
        // Taken before Place changes it, for Finish to put back.
        prevFieldOfView = CameraManager.I.Main.fieldOfView;
        var (place, store) = (param.StoreControl.Playable!.AreaData!.CameraPosotion, param.StoreControl.CachedTransform);
        // The offset is given in the store's own axes, so it is turned with the store.
        var (start, end) = (place.Position + Vector3.Transform(storeProfile.StartCameraOffset, store.Rotation), place.Position);
        Place(start, place.Rotation);
        LookInside(true);
        var curve = storeProfile.StartCameraAnimCurve;
        // The tween runs through the curve's time; the curve's value is the share of the way, held
        // within 0 and 1 so that the camera can't overshoot.
        flight = Tweens.FromTo(
            0f, curve.Duration, curve.Duration,
            time => Place(Vector3.Lerp(start, end, Math.Clamp(curve.Evaluate(time), 0f, 1f)), place.Rotation))
            .EndWith(Owner.CachedTransform).OnComplete(() =>
            {
                // The player may have left during the flight; the callback is for an open store
                // screen only.
                if (!GameUI.IsValid || GameUI.I.Stacker.Peek is not UIStoreTop)
                    return;
                Place(end, place.Rotation);
                LookInside(true);
                param.OnCompleteMoveCamera?.Invoke();
            });
    }

    void Place(Vector3 position, Quaternion rotation)
    {
        (Owner.CachedTransform.Position, Owner.CachedTransform.Rotation) =
            (position, Display.IsWide ? rotation * Angles.FromEuler(WideDip, 0f, 0f) : rotation);
        CameraManager.I.Main.fieldOfView = FieldOfView;
    }

    /// <summary>The squarer the window, the wider it must be.</summary>
    float FieldOfView
    {
        get
        {
            var screen = RenderingUtility.GetDeviceScreenSize();
            // 0 at 16:9 or wider, 1 at a square or narrower. At 4:3 it is (1.333 - 1.778) / (1 -
            // 1.778), about 0.57, so the angle lies a little past halfway to RectDeviceFOV.
            var square = Math.Clamp(((float)screen.X / screen.Y - LongScreen) / (1f - LongScreen), 0f, 1f);
            return float.Lerp(storeProfile.NearFOV, storeProfile.RectDeviceFOV, square);
        }
    }

    static void LookInside(bool isInside)
    {
        Effects?.DOFWeight = isInside ? 0f : 1f;
        CameraManager.I.GamePostEffect?.StoreSceneWeight = isInside ? 1f : 0f;
        if (!LightManager.IsValid || FieldManager.Here?.LightControl is not { } light)
            return;
        if (isInside)
            light.ChangeStore();
        else
            light.RestoreStore();
    }

    public override void Finish()
    {
        // Stopped first, as each step of the flight sets the field of view again.
        flight?.Kill();
        CameraManager.I.Main.fieldOfView = prevFieldOfView;
        LookInside(false);
        if (param.StoreControl.IsAlive())
            GoBack(param.StoreControl);
        control?.Dispose();
        control = null;
    }

    void GoBack(StoreControl store)
    {
        var hold = CommonUI.KeepTouchesOff();
        store.IsDisableVanish = true;
        store.ChangeForceVisible(true);
        // Read before the jump, because the second move must end at this distance.
        var distance = Owner.Distance;
        var above = FindGround(store.CachedTransform.Position, distance);
        // Takes no time: it only puts the camera at the offset distance, and its callback begins
        // the visible move. The hold on touches is given up before that one starts.
        Owner.CurrentTween = Owner.MoveLookAtAndDistance(
            above, distance + param.ExitStoreStartDistanceOffset, 0f, Ease.InOutQuad, autoXRotation: true, onComplete: () =>
            {
                store.ChangeForceVisible(true);
                hold?.Dispose();
                // The height over the ground is part of the place already.
                Owner.CurrentTween = Owner.MoveLookAtAndDistance(
                    above, distance, param.ExitStoreAnimTime, param.ExitStoreEase, autoXRotation: true, toPosOffsetY: 0f,
                    onComplete: () =>
                    {
                        if (!store.IsAlive())
                            return;
                        store.IsDisableVanish = false;
                        store.ChangeUpdateVanish(true);
                    });
            });
    }

    Vector3 FindGround(Vector3 place, float distance)
    {
        var profile = Owner.MainProfile!;
        return Owner.GetLandHeightCorrect(place, profile, profile.RateOf(distance));
    }
}
