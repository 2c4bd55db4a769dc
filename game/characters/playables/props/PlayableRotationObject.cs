namespace Mewkin2;

/// <summary>Turns as long as there is life, and goes on from where it stopped.</summary>
public sealed class PlayableRotationObject : PlayableObjectBase
{
    /// <summary>Degrees per second about its own axes.</summary>
    public Vector3 speed;

    Vector3 defaultRotation, currentSpeed, turned;
    bool isRotateEnabled;

    protected override void OnCreate() => (defaultRotation, currentSpeed) = (Transform.LocalEuler, speed);
    public override void OnRun() => isRotateEnabled = true;
    public override void OnStop() => isRotateEnabled = false;

    public void SetSpeed(float x, float y, float z) => currentSpeed = new Vector3(x, y, z);

    public override void OnExecute()
    {
        if (!isRotateEnabled)
            return;
        // Frame by frame: a change of pace is no leap.
        turned += currentSpeed * Time.deltaTime;
        turned = new Vector3(turned.X % 360, turned.Y % 360, turned.Z % 360);
        Transform.LocalEuler = defaultRotation + turned;
    }
}
