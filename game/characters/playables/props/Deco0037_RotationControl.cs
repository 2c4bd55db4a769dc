namespace Mewkin2;

/// <summary>Whoever plays there pushes it on; left alone, it comes to rest.</summary>
public sealed class Deco0037_RotationControl : PlayableObjectBase
{
    public const float DefaultMaxSpeed = 360f;

    public float MaxSpeed = DefaultMaxSpeed;

    /// <summary>Degrees per second.</summary>
    float speed;

    // How it changes.
    float from, to, elapsed, duration;
    bool isChanging, isStopping;

    [field: NotSaved] public bool IsStop { get; private set; } = true;

    public override void OnRun() => (speed, IsStop) = (0f, false);
    public override void OnStop()
    {
        speed = 0f;
        isChanging = false;
        isStopping = false;
        IsStop = true;
    }

    public override void OnExecute()
    {
        if (isChanging)
            Go();
        Transform.LocalEuler -= new Vector3(0, speed * Time.deltaTime, 0);
    }

    void Go()
    {
        elapsed += Time.deltaTime;
        isChanging = elapsed < duration;
        speed = isChanging ? float.Lerp(from, to, Ease.OutQuad.At(elapsed / duration)) : to;
        IsStop |= isStopping && !isChanging;
    }

    public void AddSpeed(float amount, float time)
    {
        var target = Math.Min(speed + amount, MaxSpeed);
        if (speed < target)
            Change(target, time, isStopping: false);
    }

    public void Stop(float time) => Change(0f, time, isStopping: true);

    void Change(float to, float time, bool isStopping)
        => (from, this.to, elapsed, duration, isChanging, this.isStopping) = (speed, to, 0f, time, true, isStopping);
}
