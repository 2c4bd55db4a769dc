/*
 * Sends a car round the children of pathRoot again and again. Each frame it counts down a pause,
 * starts one because another car is close ahead, or moves towards the current point; each physics
 * step it starts one if it touches a Mewkin. Cars find each other through one static list, which
 * they join when enabled and leave when disabled. Whatever wants the car to wait sets stayTime.
 */
using Engine.Physics;

namespace Mewkin2;

/// <summary>Drives its round by itself, keeps its distance, and stops politely for whoever it meets.</summary>
public sealed class Car : Component
{
    const float RotationSpeed = 4f, WheelRotationSpeed = 90f;
    const float Sight = 3f, Patience = 1f, Nothing = 1e-5f;

    /// <summary>Its children are the points of the round.</summary>
    public Transform pathRoot = null!;

    public Transform[] wheels = [];
    public float speed = 1f;
    public AudioData? runningSE;

    static readonly List<Car> cars = [];

    Collider? bumper;
    Vector3[] path = [];
    int pathIndex;
    Vector3 prevPos;
    float distance, stayTime;
    AudioObjectBinder? audioObjectBinder;

    protected override void OnCreate()
    {
        // World positions, read once: points moved later don't change the round. There must be at
        // least one, since SetOut reads path[0] next.
        path = [.. pathRoot.Children.Select(static point => point.Position)];
        bumper = Get<Collider>();
        SetOut(Transform.Position, 0);
        if (runningSE.IsAlive() && SoundManager.IsValid)
            audioObjectBinder = SoundManager.I.SE.Play(runningSE, Owner, AudioSEController.DefaultOption with { isLoop = true });
    }

    /// <summary>Out of sight, it isn't heard either.</summary>
    protected override void OnEnable()
    {
        cars.Add(this);
        audioObjectBinder.OrNull()?.SetVolumeRatio(1f);
    }

    protected override void OnDisable()
    {
        cars.Remove(this);
        audioObjectBinder.OrNull()?.SetVolumeRatio(0f);
    }

    /// <summary>
    /// Begins a leg. Its length is kept for Drive, which compares it with the way covered since
    /// prevPos.
    /// </summary>
    void SetOut(Vector3 from, int to) => (prevPos, pathIndex, distance) = (from, to, Vector3.Distance(from, path[to]));

    protected override void OnUpdate()
    {
        stayTime -= Time.deltaTime;
        if (stayTime > 0f)
            return;
        // Having seen a car, it looks again only when Patience, one second, has run out.
        if (IsCarAhead())
            stayTime = Patience;
        else
            Drive(path[pathIndex]);
    }

    bool IsCarAhead()
    {
        var ray = new Ray(Transform.Position, Transform.Forward);
        foreach (var other in cars)
            if (other != this && other.bumper is { ActiveAndEnabled: true } body && body.Meets(ray, Sight, out _))
                return true;
        return false;
    }

    void Drive(Vector3 target)
    {
        var way = target - Transform.LocalPosition;
        var length = way.Length();
        // On the point itself, the division by length below would have no direction to give.
        if (length > Nothing)
        {
            // Takes a share of the turn that is left: 0.08 of it in a frame of 0.02 s, and the
            // whole from 0.25 s upwards.
            Transform.LocalRotation = Quaternion.Slerp(
                Transform.LocalRotation, Angles.LookAlong(way), Math.Min(Time.deltaTime * RotationSpeed, 1f));
            Transform.LocalPosition += way / length * speed * Time.deltaTime;
        }
        // The leg ends by the way covered, not by closeness to the point, so a step beyond it
        // counts too. The index wraps after the last: with 4 points, (3 + 1) % 4 is 0.
        if (Vector3.Distance(prevPos, Transform.LocalPosition) >= distance)
            SetOut(Transform.LocalPosition, (pathIndex + 1) % path.Length);
        foreach (var wheel in wheels)
            wheel.LocalRotation *= Angles.FromEuler(speed * WheelRotationSpeed * Time.deltaTime, 0, 0);
    }

    /// <summary>A Mewkin in the way is let go first.</summary>
    protected override void OnFixedUpdate()
    {
        if (bumper is not { ActiveAndEnabled: true } || ServiceLocator<ICharaManager>.Instance is not { } manager)
            return;
        foreach (var mewkin in manager.Mewkins)
            if (mewkin.CachedCollider is { ActiveAndEnabled: true } body && bumper.Overlaps(body))
            {
                mewkin.ForceEndRandomAction();
                mewkin.HitOtherObject(Owner);
                // Set anew in each step that they touch, so the car drives on about a second after
                // the last contact.
                stayTime = Patience;
            }
    }

    protected override void OnDestroy() => audioObjectBinder.OrNull()?.StopAndRemoveAudioAll();
}
