namespace Mewkin2;

/// <summary>Turns as long as there is life, and goes on from where it stopped.</summary>
public sealed class PlayableRotationObject : PlayableObjectBase
{
    /// <summary>Degrees per second about its own axes.</summary>
    public Vector3 speed;

    Vector3 defaultRotation, currentSpeed;
    double time;
    bool isRotateEnabled;

    protected override void OnCreate() => (defaultRotation, currentSpeed) = (Transform.LocalEuler, speed);
    public override void OnRun() => isRotateEnabled = true;
    public override void OnStop() => isRotateEnabled = false;

    public void SetSpeed(float x, float y, float z) => currentSpeed = new Vector3(x, y, z);

    public override void OnExecute()
    {
        if (!isRotateEnabled)
            return;
        time += Time.deltaTime;
        Transform.LocalEuler = defaultRotation + new Vector3(Turned(currentSpeed.X), Turned(currentSpeed.Y), Turned(currentSpeed.Z));

        float Turned(float speed) => (float)(speed * time % 360);
    }
}
