namespace Mewkin2;

// Journeys of the camera. Each keeps the player's hands off until it ends, however it ends.
public sealed partial class CameraControl
{
    public enum TakeOperationType
    {
        /// <summary>The camera alone doesn't listen to the player.</summary>
        CameraControlStop,
        CommonUIShield,
    }

    /// <summary>A journey that may be cut short.</summary>
    [NotSaved] public Tween? CurrentTween;

    /// <summary>Seconds after which the camera has come back from any screen.</summary>
    const float ReturnTime = 1f;

    /// <summary>How far the camera gets in a second, however near it is to the ground.</summary>
    const float VisitSpeed = 30f;

    /// <summary>Ends when the camera is back on the island. A lesson has it to itself all the time: nobody waits for that.</summary>
    public async Task ComeBack(CancellationToken cancellation = default)
    {
        var until = Clock.UnscaledNow + ReturnTime;
        await Wait.Until(() => !IsControlStop || IsLesson && Clock.UnscaledNow > until, cancellation);
    }

    /// <summary>To its end, however many legs it has. One that has arrived long ago doesn't arrive again.</summary>
    public void TweenSkip()
    {
        while (CurrentTween is { } leg)
        {
            CurrentTween = null;
            if (!leg.IsActive)
                continue;
            var arrived = leg.Completed;
            leg.Kill();
            arrived?.Invoke();
        }
    }

    public Tween MoveLookAtAndDistance(
        Vector3 toPos, float toDistance, float duration, Ease ease = Ease.OutQuad, Action? onComplete = null,
        bool autoXRotation = false, bool resetYRotation = false,
        bool isLookAtInBounds = false, TakeOperationType takeOperationType = TakeOperationType.CameraControlStop,
        float? toPosOffsetY = null, bool isUpdateLookAtPos = true)
    {
        var hold = takeOperationType == TakeOperationType.CommonUIShield ? CommonUI.KeepTouchesOff() : StopControl();
        var from = LookAtPosition;
        var fromDistance = distance;
        var fromYaw = RotationEulerY;
        var fromHeight = HeightAbove(null, DistanceRate);
        var toHeight = toPosOffsetY
            ?? HeightAbove(
                null,
                CurrentState is { } state ? CameraControlProfile.RateOf(toDistance, state.MinDistance, state.MaxDistance) : 0);
        return Travel(duration, ease, hold, onComplete, t =>
        {
            LookAtPosition = Vector3.Lerp(from, toPos, t) + new Vector3(0, float.Lerp(fromHeight, toHeight, t), 0);
            Distance = float.Lerp(fromDistance, toDistance, t);
            if (autoXRotation)
                UpdateDistanceToRotationX(isClamp: true);
            if (resetYRotation)
                RotationEulerY = float.Lerp(fromYaw, DefaultRotationEulerY, t);
            CachedTransform.LocalPosition = CalcPosition(isLookAtInBounds, isUpdateLookAtPos);
        });
    }

    /// <summary>Looks at a place without coming any closer.</summary>
    public async Task GoTo(Vector3 place)
    {
        using (CommonUI.KeepTouchesOff())
            await MoveLookAtAndDistance(
                place, distance, Vector3.Distance(LookAtPosition, place) / VisitSpeed, Ease.InOutQuad, autoXRotation: true);
    }

    public Tween MoveLookAt(
        Vector3 to, float duration, Ease ease = Ease.OutQuad, Action? onComplete = null,
        TakeOperationType takeOperationType = TakeOperationType.CameraControlStop)
        => MoveLookAtAndDistance(to, distance, duration, ease, onComplete, takeOperationType: takeOperationType);

    public Tween MoveDistance(float to, float duration, Ease ease = Ease.OutQuad, Action? onComplete = null, bool autoXRoattion = false)
        => MoveLookAtAndDistance(LookAtPosition, to, duration, ease, onComplete, autoXRoattion);

    public Tween? MoveLookAtAndDistanceAndRotate(
        Vector3 toLookAt, float toDistance, float toRotateX, float toRotateY, float duration, Ease ease = Ease.OutQuad,
        Action? onComplite = null)
        => MoveLookAtAndDistanceAndRotate(
            LookAtPosition, distance, CachedTransform.LocalEuler.X, CachedTransform.LocalEuler.Y, toLookAt, toDistance,
            toRotateX, toRotateY, duration, ease, onComplite);

    /// <summary>Without a duration the camera is there at once, and nothing is called.</summary>
    public Tween? MoveLookAtAndDistanceAndRotate(
        Vector3 fromLookAt, float fromDistance, float fromRotateX, float fromRotateY,
        Vector3 toLookAt, float toDistance, float toRotateX, float toRotateY, float duration, Ease ease = Ease.OutQuad,
        Action? onComplite = null)
    {
        var roll = CachedTransform.LocalEuler.Z;
        var (from, to) = (Angles.FromEuler(fromRotateX, fromRotateY, roll), Angles.FromEuler(toRotateX, toRotateY, roll));
        if (duration == 0)
        {
            Pose(toLookAt, toDistance, to);
            return null;
        }
        var hold = CommonUI.KeepTouchesOff();
        return Travel(
            duration, ease, null, onComplite,
            t => Pose(Vector3.Lerp(fromLookAt, toLookAt, t), float.Lerp(fromDistance, toDistance, t), Quaternion.Slerp(from, to, t)),
            hold);
    }

    void Pose(Vector3 lookAt, float newDistance, Quaternion rotation)
    {
        CachedTransform.LocalRotation = rotation;
        Distance = newDistance;
        LookAtPosition = lookAt;
        CachedTransform.LocalPosition = CalcPosition(false, false);
    }

    /// <summary>Reaches somebody who may be walking.</summary>
    public void MoveLookAtAndDistanceToTransform(
        Transform toTrans, float toDistance, float duration, Ease ease = Ease.OutQuad, Action? onComplete = null)
    {
        var (from, fromDistance) = (LookAtPosition, distance);
        var last = toTrans.Position;
        Travel(duration, ease, StopControl(), onComplete, t =>
        {
            last = toTrans.OrNull()?.Position ?? last;
            LookAtPosition = Vector3.Lerp(from, last, t);
            Distance = float.Lerp(fromDistance, toDistance, t);
            CachedTransform.LocalPosition = CalcPosition(false, false);
        });
    }

    /// <summary>Moves the camera itself; afterwards it looks at the ground that it sees from there.</summary>
    public Tween MoveToPositionAndRotation(
        Vector3 positon, Quaternion rotation, float duration, Ease ease = Ease.OutQuad, Action? onComplete = null)
    {
        var (from, fromRotation) = (CachedTransform.LocalPosition, CachedTransform.LocalRotation);
        var hold = StopControl();
        return Travel(duration, ease, null, () =>
        {
            ReloadLookAt();
            hold.Dispose();
            if (CurrentState is { } state)
                Distance = float.Lerp(state.MinDistance, state.MaxDistance, Math.Clamp(DistanceRate, 0, 1));
            onComplete?.Invoke();
        }, t =>
        {
            CachedTransform.LocalPosition = Vector3.Lerp(from, positon, t);
            CachedTransform.LocalRotation = Quaternion.Slerp(fromRotation, rotation, t);
        }, hold);
    }

    /// <summary>Brings the free view back into its ranges.</summary>
    public Tween Normalize(float duration, Action? onComplete = null)
    {
        var hold = StopControl();
        var profile = MainProfile!;
        var toDistance = Between(distance, profile.MinDistance, AreaMaxDistance ?? profile.MaxDistance);
        var rate = profile.RateOf(toDistance);
        var toLookAt = GetLandHeightCorrect(ClampInBoundsPosition(LookAtPosition), profile, rate);
        var toRotation = Angles.FromEuler(profile.EvaluateRotationX(rate), RotationEulerY, 0);
        var to = CalcPosition(toLookAt, toRotation, toDistance, isLookAtInBounds: true);
        var from = CachedTransform.LocalPosition;
        var fromRotation = CachedTransform.LocalRotation;
        var fromDistance = distance;
        var fromLookAt = LookAtPosition;
        return Travel(duration, Ease.OutQuart, hold, onComplete, t =>
        {
            CachedTransform.LocalPosition = Vector3.Lerp(from, to, t);
            CachedTransform.LocalRotation = Quaternion.Slerp(fromRotation, toRotation, t);
            Distance = float.Lerp(fromDistance, toDistance, t);
            LookAtPosition = Vector3.Lerp(fromLookAt, toLookAt, t);
        });
    }

    /// <summary>Around what the camera looks at.</summary>
    public Tween TurnTo(float toYaw, float duration)
    {
        var from = RotationEulerY;
        return Travel(duration, Ease.OutQuad, StopControl(), null, t =>
        {
            RotationEulerY = float.Lerp(from, toYaw, t);
            CachedTransform.LocalEuler = CachedTransform.LocalEuler with { Y = RotationEulerY };
            CachedTransform.LocalPosition = CalcPosition(false, false);
        });
    }

    /// <param name="duration">In seconds.</param>
    /// <param name="ease">How it sets off and arrives.</param>
    /// <param name="before">Given back before the callback.</param>
    /// <param name="onComplete">Called on arrival, also when the journey is skipped.</param>
    /// <param name="step">Gets the share of the way, from 0 to 1.</param>
    /// <param name="after">Given back after the callback.</param>
    Tween Travel(float duration, Ease ease, IDisposable? before, Action? onComplete, Action<float> step, IDisposable? after = null)
    {
        var tween = Tweens.FromTo(0f, 1f, duration, t => step(Math.Clamp(t, 0, 1))).Ease(ease).EndWith(CachedTransform).OnComplete(() =>
        {
            before?.Dispose();
            onComplete?.Invoke();
        });
        tween.GetAwaiter().OnCompleted(() =>
        {
            before?.Dispose();
            after?.Dispose();
        });
        return tween;
    }

    public async Task ZoomAnimation(
        float startDistance, float targetDistance, float duration, Ease ease, float delay, bool isUseBounce,
        CancellationToken cancellationToken)
    {
        using var hold = StopControl();
        await Tweens.FromTo(startDistance, targetDistance, duration, v => ZoomTo(v, isUseBounce)).Ease(ease).Delay(delay)
            .EndWith(CachedTransform).EndWith(cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
    }

    void ZoomTo(float wanted, bool isUseBounce)
    {
        if (CurrentState is not { } state)
            return;
        Distance = Between(wanted, state.MinDistance, state.MaxDistance);
        if (isUseBounce)
        {
            var beyond = wanted > state.MaxDistance ? wanted - state.MaxDistance : Math.Min(0, wanted - state.MinDistance);
            Bounce = beyond == 0 ? 0 : Math.Clamp(beyond, state.MinBounce, state.MaxBounce);
        }
        UpdateDistanceToRotationX(isClamp: true);
        CachedTransform.LocalPosition = CalcPosition(false, true);
    }

    /// <summary>As far as the mode allows and a bit further, before the map appears.</summary>
    public Task ZoomOutAnimation(float duration, float delay = 0, Ease ease = Ease.OutQuad, CancellationToken cancellationToken = default)
        => ZoomAnimation(distance, Farthest, duration, ease, delay, isUseBounce: true, cancellationToken);

    public Task ZoomInToDefaultDistanceAnimation(
        float duration, float delay = 0, Ease ease = Ease.OutQuad, CancellationToken cancellationToken = default)
        => ZoomAnimation(Farthest, DefaultDistance, duration, ease, delay, isUseBounce: true, cancellationToken);

    float Farthest => CurrentState is { } state ? state.MaxDistance + state.MaxBounce : distance;
}
