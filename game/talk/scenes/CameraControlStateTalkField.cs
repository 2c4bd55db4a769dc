namespace Mewkin2;

/// <summary>
/// Stands before somebody who talks to the player, and goes back to where it was
/// afterwards. Everybody else leaves the picture meanwhile.
/// </summary>
public sealed class CameraControlStateTalkField : CameraControlStateBase
{
    public sealed class Param : ParamBase
    {
        /// <summary>Who talks. It turns to the player.</summary>
        public MewkinBase? Mewkin;

        public Action? OnCompleteZoomIn;
        public Transform? TargetPosition;
        public TalkType TalkType;
        public TalkWaitSequenceId SequenceId;

        /// <summary>The camera goes there, and comes back.</summary>
        public bool MoveCameraStart = true, MoveCameraEnd = true;

        /// <summary>The player has the camera again at the end.</summary>
        public bool IsFinishMovableCamera = true;

        /// <summary>Back to here, in place of where it came from.</summary>
        public ResetParam? ResetParam;

        public float MoveCameraDuration = 1;
        public Vector3 Offset;
    }

    public sealed class ResetParam
    {
        public Vector3 PrevRotation;
        public float PrevRotationEulerY, PrevDistance;
        public Vector3 PrevLookAtPos, PrevCameraRotate;
    }

    const float Nearest = 1;

    /// <summary>From further away, the camera shows the island rather than those who talk.</summary>
    const float FurthestTalk = 12;

    /// <summary>How far to either side of the middle somebody stands: alone, and in a story.</summary>
    const float AloneWidth = 0.4f, StoryWidth = 1.1f;

    Param? param;
    ResetParam resetParam = new();
    bool isTurning;
    TransitionAnchor prevTopAnchor;
    IDisposable? control;
    FreeSight? sight;

    public override bool IsUpdatedWhileStopped => true;
    public override float MinDistance => Nearest;
    public override bool IsUpdateDistanceToRotationX => false;
    public override void CalcVanishStartDistance() => VanishStartDistance = Owner.talkModeVanishDistance;

    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;
    static CameraManager View => CameraManager.I;
    Transform Rig => Owner.CachedTransform;
    Vector3 Middle => (param!.TargetPosition.OrNull()?.Position ?? Owner.LookAtPosition) + View.TalkView_CameraOffset;

    public float GetDuration() => param!.MoveCameraDuration;

    public override void Start()
    {
        param = Parameter as Param;
        control?.Dispose();
        control = Owner.StopControl();
        prevTopAnchor = Hud?.VisibleAnchor ?? TransitionAnchor.All;
        Hud?.ChangeVisible(TransitionAnchor.None);
        resetParam = new ResetParam
        {
            PrevDistance = Math.Min(Owner.Distance, Owner.MainMaxDistance), PrevRotation = Rig.LocalEuler,
            PrevRotationEulerY = Owner.RotationEulerY, PrevLookAtPos = Owner.LookAtPosition,
            PrevCameraRotate = Angles.ToEuler(Rig.Rotation),
        };
        Owner.IsEnableDrag = false;
        if (param?.Mewkin is { } mewkin)
        {
            mewkin.Model.AimStart(Rig, 0);
            isTurning = true;
        }
        if (param is { MoveCameraStart: true })
        {
            ZoomIn(EndZoomIn);
            return;
        }
        // Where the camera stays, what has faded before it neither comes back for the talk nor goes again after it.
        VanishStartDistance = Owner.VanishStartDistance;
        // Whoever talks from behind a house is to be seen there, too.
        if (param is not null)
            ClearSight(Rig.Position);
        EndZoomIn();
    }

    void EndZoomIn()
    {
        isTurning = false;
        param?.OnCompleteZoomIn?.Invoke();
    }

    public void ZoomIn(Action? onComplete) => MoveLookAtCamera(isZoomIn: true, onComplete);
    public void ZoomOut(Action? onComplete) => MoveLookAtCamera(isZoomIn: false, onComplete);

    /// <summary>The same way there and back. Halfway the others leave, or are there again.</summary>
    Tween MoveLookAtCamera(bool isZoomIn, Action? onComplete)
    {
        var hold = InputManager.IsValid ? InputManager.I.KeepBlocked() : null;
        // The buttons are back before the camera, which the screens behind them need.
        var buttons = isZoomIn ? null : CommonUI.KeepTouchesOff();
        var field = (
            LookAt: Owner.ClampInBoundsPosition(resetParam.PrevLookAtPos), Distance: resetParam.PrevDistance,
            Rotation: Angles.FromEuler(resetParam.PrevCameraRotate));
        var talk = isZoomIn
            ? (
                LookAt: Middle + param!.Offset, Distance: View.TalkView_CameraDistance,
                Rotation: Angles.FromEuler(View.TalkView_CameraAngle, Owner.DefaultRotationEulerY, 0))
            : (LookAt: Owner.LookAtPosition, Owner.Distance, Rig.Rotation);
        var isHalfway = false;
        if (isZoomIn)
        {
            SetBlur(isTalking: true);
            ClearSight(Owner.CalcPosition(talk.LookAt, talk.Rotation, talk.Distance, isLookAtInBounds: false));
        }
        var journey = Tweens.FromTo(isZoomIn ? 0f : 1f, isZoomIn ? 1f : 0f, param!.MoveCameraDuration, part =>
        {
            // Whoever leaves a swing for the talk may first have to find a place to stand.
            if (isZoomIn)
                talk.LookAt = Middle + param!.Offset;
            Pose(
                Vector3.Lerp(field.LookAt, talk.LookAt, part),
                float.Lerp(field.Distance, talk.Distance, part),
                Quaternion.Slerp(field.Rotation, talk.Rotation, part));
            if (!isHalfway && (isZoomIn ? part > 0.5f : part < 0.5f))
            {
                isHalfway = true;
                SetOthersVisible(!isZoomIn);
            }
            if (isTurning)
                MewkinLookAtCamera();
        }).Ease(Engine.Ease.InOutQuad).EndWith(CameraManager.I).OnComplete(() =>
        {
            Release();
            if (!isZoomIn)
                SetBlur(false);
            onComplete?.Invoke();
        });
        journey.Killed += Release;
        return journey;

        void Release()
        {
            hold?.Dispose();
            buttons?.Dispose();
        }
    }

    void Pose(Vector3 lookAt, float distance, Quaternion rotation)
    {
        (Owner.LookAtPosition, Owner.Distance, Rig.LocalRotation) = (lookAt, distance, rotation);
        Rig.LocalPosition = Owner.CalcPosition(lookAt, rotation, distance + Owner.Bounce, isLookAtInBounds: false);
    }

    static void SetBlur(bool isTalking)
    {
        if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
            effects.DOFWeight = isTalking ? 0 : 1;
    }

    protected override void OnUpdate()
    {
        if (param?.Mewkin is { IsGone: false } mewkin && Owner.Distance < FurthestTalk)
            sight?.Look(Rig.Position, mewkin);
    }

    /// <summary>Roofs are gone before the camera comes through them.</summary>
    void ClearSight(Vector3 eye)
    {
        sight?.Dispose();
        sight = FieldManager.Here is { } area
            ? new FreeSight(area, param!.TalkType == TalkType.Conversation ? StoryWidth : AloneWidth, isNear: param.MoveCameraStart)
            : null;
        if (param!.Mewkin.OrNull() is { } mewkin)
            sight?.Look(eye, mewkin);
    }

    void SetOthersVisible(bool isVisible)
    {
        if (isVisible)
            sight?.Dispose();
        var charas = ServiceLocator<ICharaManager>.Instance;
        if (isVisible)
            charas?.ShowAllMewkin();
        else
            charas?.HideAllMewkin(mewkin => mewkin != param?.Mewkin);
    }

    public void MewkinLookAtCamera()
    {
        if (param?.Mewkin is { IsGone: false } mewkin)
            mewkin.MoveControl.RotationToPosition(Rig.Position);
    }

    public void SetMoveCameraEnd(bool isMove) => param?.MoveCameraEnd = isMove;

    /// <summary>Leaves the talk; without a way back the camera stays where it is.</summary>
    /// <param name="distance">In place of the old one; 0 keeps it.</param>
    /// <param name="onComplete">Called in any case.</param>
    /// <param name="cancellation">Ends the wait, not the way.</param>
    public async Task ZoomOutWithFinish(float distance, Action? onComplete, CancellationToken cancellation = default)
    {
        if (param is not { MoveCameraEnd: true })
        {
            SetOthersVisible(true);
            Finish();
            return;
        }
        resetParam = param.ResetParam ?? resetParam;
        if (distance > 0)
            resetParam.PrevDistance = distance;
        await Wait.For(done => ZoomOut(() =>
        {
            done();
            Finish();
        }), cancellation);

        void Finish()
        {
            Owner.SetDefaultState();
            onComplete?.Invoke();
        }
    }

    public override void Finish()
    {
        sight?.Dispose();
        sight = null;
        // The talk's scene may have hidden the main screen before, and shows it again itself.
        if (prevTopAnchor != TransitionAnchor.None)
            Hud?.ChangeVisible(prevTopAnchor);
        ResetCameraSettings();
    }

    public void ResetCameraSettings()
    {
        param?.Mewkin.OrNull()?.Model.AimEnd(0.3f);
        if (param is { IsFinishMovableCamera: true })
        {
            Owner.IsEnableDrag = true;
            control?.Dispose();
            control = null;
        }
        if (param is { MoveCameraEnd: true })
        {
            (Owner.Distance, Rig.LocalEuler) = (resetParam.PrevDistance, resetParam.PrevRotation);
            (Owner.RotationEulerY, Owner.LookAtPosition) = (resetParam.PrevRotationEulerY, resetParam.PrevLookAtPos);
        }
        SetBlur(false);
    }

    /// <summary>Back to who talks, from wherever the talk has led the camera.</summary>
    public Tween ResetCameraTalkMode(float duration, Vector3? offset = null, Action? onComplete = null)
    {
        var from = Owner.ClampInBoundsPosition(Owner.LookAtPosition);
        var fromDistance = Owner.Distance;
        var fromEuler = Angles.ToEuler(Rig.Rotation);
        var (to, toEuler) = (Middle + (offset ?? Vector3.Zero), new Vector3(View.TalkView_CameraAngle, resetParam.PrevCameraRotate.Y, 0));
        return Tweens.FromTo(0f, 1f, duration, part =>
        {
            var b = Math.Clamp(part, 0, 1);
            Pose(
                Vector3.Lerp(from, to, b),
                float.Lerp(fromDistance, View.TalkView_CameraDistance, b),
                Angles.FromEuler(
                    fromEuler.X + Angles.Delta(fromEuler.X, toEuler.X) * b,
                    fromEuler.Y + Angles.Delta(fromEuler.Y, toEuler.Y) * b, 0));
            if (isTurning)
                MewkinLookAtCamera();
        }).Ease(Engine.Ease.InOutQuad).EndWith(CameraManager.I).OnComplete(() => onComplete?.Invoke());
    }
}
