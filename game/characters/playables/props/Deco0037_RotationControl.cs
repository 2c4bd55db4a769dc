namespace Mewkin2;

/// <summary>Whoever plays there pushes it on; left alone, it comes to rest.</summary>
public sealed class Deco0037_RotationControl : PlayableObjectBase
{
    public const float DefaultMaxSpeed = 360f;

    public float MaxSpeed = DefaultMaxSpeed;

    /// <summary>Degrees per second.</summary>
    float speed;

    [field: NotSaved] public bool IsStop { get; private set; } = true;

    public override void OnRun() => (speed, IsStop) = (0f, false);
    public override void OnStop() => speed = 0f;
    public override void OnExecute() => Transform.LocalEuler -= new Vector3(0, speed * Time.deltaTime, 0);

    public void AddSpeed(float amount, float time)
    {
        var target = Math.Min(speed + amount, MaxSpeed);
        if (speed < target)
            Change(target, time);
    }

    public void Stop(float time) => Change(0f, time).OnComplete(() => IsStop = true);

    Tween Change(float to, float time) => Tweens.To(() => speed, value => speed = value, to, time).EndWith(this);
}
