namespace Mewkin2;

// Where the camera is.
public sealed partial class CameraControl
{
    const float BaseFOV = 30;
    const float LerpSpeed = 20;

    float distance;

    [NotSaved] public float DefaultDistance;

    /// <summary>The point of the world in the middle of the view.</summary>
    [NotSaved] public Vector3 LookAtPosition;

    [NotSaved] public float DefaultRotationEulerY;
    [NotSaved] public float RotationEulerY;

    /// <summary>From 0 at the mode's nearest distance to 1 at its farthest.</summary>
    [NotSaved] public float DistanceRate;

    /// <summary>How far a pinch has pulled the camera beyond its range; it springs back.</summary>
    [NotSaved] public float Bounce;

    /// <summary>The same for turning: x is the pitch, y the yaw.</summary>
    [NotSaved] public Vector2 RotationBounce;

    public float BouncedDistance => distance + Bounce;
    public float RotationBounceEulerY => RotationEulerY + RotationBounce.Y;

    /// <summary>Much follows from it: the field of view, what vanishes, the blur at the picture's edges, how far sounds reach.</summary>
    public float Distance
    {
        get => distance;
        set
        {
            distance = value;
            if (CurrentState is not { } state)
                return;
            if (AreaMaxDistance is { } farthest && GameManager.IsValid && GameManager.I.IsInGameScene && !IsControlStop)
                distance = Between(distance, state.MinDistance, farthest);
            DistanceRate = CameraControlProfile.RateOf(distance, state.MinDistance, state.MaxDistance);
            state.CalcVanishStartDistance();
            ApplyFOV();
            if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
                effects.DistanceRate = CalcPostEffectDistanceRate();
            Listen();
        }
    }

    /// <summary>From afar the island is heard from above, and its sounds reach further.</summary>
    void Listen()
    {
        if (!SoundManager.IsValid || !CameraManager.IsValid || CameraManager.I.AudioListenerFollowLookAt.OrNull() is not { } listener)
            return;
        listener.Ratio = SoundManager.I.AudioListenerRatio(CameraManager.I.Main.fieldOfView);
        SoundManager.I.ApplyAudioMaxDistanceAddValue(listener.Distance);
    }

    public void ApplyFOV()
    {
        if (CameraManager.IsValid && CurrentState?.Profile is { } profile)
            CameraManager.I.Main.fieldOfView = profile.EvaluateFOV(DistanceRate);
    }

    public float CalcPostEffectDistanceRate()
    {
        var profile = CurrentState is { IsCalcPostEffectDistanceRateUseThisProfile: true } state ? state.Profile : MainProfile;
        var view = CameraManager.IsValid ? CameraManager.I.Main.fieldOfView : BaseFOV;
        return profile?.RateOf(distance * view / BaseFOV) ?? 0;
    }

    public Vector3 CalcPosition(bool isLookAtInBounds, bool isUpdateLookAtPos)
    {
        if (isUpdateLookAtPos)
            UpdateLookAtPosition();
        return CalcPosition(LookAtPosition, CachedTransform.LocalRotation, BouncedDistance, isLookAtInBounds);
    }

    public Vector3 CalcPosition(Vector3 targetLookAtpos, Quaternion targetRotation, float targetDistance, bool isLookAtInBounds)
        => (isLookAtInBounds ? ClampInBoundsPosition(targetLookAtpos) : targetLookAtpos)
            - Vector3.Transform(Vector3.UnitZ, targetRotation) * targetDistance;

    /// <summary>Turns the view around its middle; x is the pitch, y the yaw.</summary>
    public void AddRotation(Vector2 value, bool isClamp)
    {
        if (CurrentState is not { } state)
            return;
        CachedTransform.LocalEuler = state.RotationValueToEulerAngles(value, isClamp);
        CachedTransform.LocalPosition = CalcPosition(false, false);
    }

    /// <summary>The farther away, the steeper the camera looks down.</summary>
    public void UpdateDistanceToRotationX(bool isClamp)
    {
        if (CurrentState is { } state)
            AddRotation(new Vector2(state.GetRotationX(DistanceRate) - Pitch, 0), isClamp);
    }

    /// <summary>From -180 to 180, so that looking slightly upwards is no long way down.</summary>
    float Pitch => Angles.Delta(0, CachedTransform.LocalEuler.X);

    public void ResetRotation()
    {
        RotationEulerY = DefaultRotationEulerY;
        CachedTransform.LocalEuler = CachedTransform.LocalEuler with { Y = DefaultRotationEulerY };
    }

    public void SetMaxBounce() => Bounce = CurrentState?.MaxBounce ?? 0;
    public void SetMaxDistance() => Distance = CurrentState?.MaxDistance ?? distance;

    /// <summary>Puts the camera where the view says, at once.</summary>
    public void ForceCalcPositionRotation()
    {
        UpdateDistanceToRotationX(isClamp: true);
        CachedTransform.LocalPosition = CalcPosition(false, false);
    }

    /// <summary>Goes on from a view that something else has made.</summary>
    public void ForceSetPositonAndLookAtPosition(Vector3 positon, Vector3 lookAtPosition)
    {
        LookAtPosition = lookAtPosition;
        Distance = Vector3.Distance(positon, lookAtPosition);
        CachedTransform.LocalPosition = positon;
        CachedTransform.LocalRotation = Angles.LookAlong(lookAtPosition - positon);
        RotationEulerY = Angles.Delta(0, CachedTransform.LocalEuler.Y);
    }

    /// <summary>Where the range is empty its lower end counts.</summary>
    static float Between(float value, float min, float max) => Math.Max(min, Math.Min(value, max));
}
