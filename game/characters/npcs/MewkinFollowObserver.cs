namespace Mewkin2;

/// <summary>Soon after it was told of a Mewkin, the camera goes along with that one.</summary>
public sealed class MewkinFollowObserver
{
    const float RequireTapTime = 0.51f;

    MewkinBase? observeTarget, lastFollowTarget;
    double followStartTime;

    /// <summary>Whom the camera went along with last.</summary>
    public MewkinBase? LastFollowTarget => lastFollowTarget.OrNull();

    public void Start(MewkinBase mewkin) => (observeTarget, followStartTime) = (mewkin, Time.time + RequireTapTime);
    public void Stop() => observeTarget = null;

    public void Update()
    {
        if (observeTarget.OrNull() is not { } target || Time.time < followStartTime)
            return;
        (lastFollowTarget, observeTarget) = (target, null);
        UIZoom.Follow(target);
    }
}
