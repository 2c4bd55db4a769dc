using Engine.Physics;

namespace Mewkin2;

/// <summary>
/// Looks at one Mewkin from close by, as somebody would who kneels in the
/// grass: it follows softly and never keeps quite still.
/// </summary>
[Serializable]
public class FocusModeCamera
{
    /// <summary>Where the camera is, as the Mewkin sees it: right, up and forwards.</summary>
    [Serializable]
    public class FocusPettern
    {
        public Vector3 Offset;
    }

    // While the Mewkin stands, and while it walks.
    public float positionLerpSpeed = 3f, noiseSpeed = 0.3f, moveNoiseSpeed = 0.9f, noiseCoeff = 0.5f, moveNoiseCoeff = 1.5f;
    public float noiseLerpSpeed = 4f, fovAttenRate = 3f, fov = 20f, movedFoV = 25f;
    public FocusPettern[] focusPatterns = [];

    const float StandsStill = 1e-10f;

    /// <summary>What the Mewkin itself takes up.</summary>
    const float RoomAround = 1f;

    /// <summary>From the middle of its face to beyond an ear.</summary>
    const float HalfHead = 0.4f;

    IDisposable? hold;
    float backupDistance, backupFOV;
    CameraControl c = null!;
    PlayerMewkin? target;
    FocusPettern? currentPattern;
    Vector3 defaultRotEuler, prevTatrgetPos, moveToPos;

    Transform Rig => c.CachedTransform;

    public void Start()
    {
        c = CameraManager.I.Control;
        hold = c.StopControl();
        (backupDistance, backupFOV) = (c.Distance, CameraManager.I.Main.fieldOfView);
        c.Distance = c.MainMinDistance;
        SetLook(1f);
    }

    static void SetLook(float weight)
    {
        if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
            effects.DOFWeight = 1f - weight;
        if (CameraManager.I.GamePostEffect is { } look)
            look.FocusModeWeight = weight;
    }

    public void SetTarget(PlayerMewkin mewkin)
    {
        target = mewkin;
        var patterns = focusPatterns.GroupBy(CountHidden).MinBy(static equal => equal.Key)!.ToArray();
        currentPattern = patterns[GlobalRandom.Range(0, patterns.Length)];
        Rig.LocalPosition = moveToPos = CalcPosition();
        Rig.LookAt(mewkin.Model.HeadJoint.Position);
        (prevTatrgetPos, defaultRotEuler) = (Place, Rig.LocalEuler);
    }

    Vector3 Place => target!.Model.MoveJoint.Position;

    /// <summary>How much of the Mewkin's head is behind something. Its face counts for more than both sides.</summary>
    int CountHidden(FocusPettern pattern)
    {
        var head = target!.Model.HeadJoint.Position;
        var way = PlaceOf(pattern) - head;
        var view = new Ray(head, Vector3.Normalize(way));
        var aside = Vector3.Normalize(Vector3.Cross(view.Direction, Vector3.UnitY)) * HalfHead;
        return Hidden(default) * 3 + Hidden(aside) + Hidden(-aside);

        int Hidden(Vector3 side) => Cast.Ray(
            view with { Origin = view.At(RoomAround) + side }, way.Length() - RoomAround, out _, 1 << LayerDefine.Default) ? 1 : 0;
    }

    public Vector3 CalcPosition() => PlaceOf(currentPattern!);

    Vector3 PlaceOf(FocusPettern pattern)
        => Place + Vector3.Transform(
            pattern.Offset,
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Angles.ToEuler(target!.Model.MoveJoint.Rotation).Y)));

    /// <summary>Once a frame, while there is somebody to look at.</summary>
    public void Update()
    {
        if (!target.IsAlive())
            return;
        var (place, delta) = (Place, Time.deltaTime);
        moveToPos += place - prevTatrgetPos;
        Rig.LocalPosition = Vector3.Lerp(Rig.LocalPosition, moveToPos, Share(positionLerpSpeed));
        var isMoving = Vector3.DistanceSquared(prevTatrgetPos, place) >= StandsStill;
        var (t, sway) = ((float)Clock.Now * (isMoving ? moveNoiseSpeed : noiseSpeed), isMoving ? moveNoiseCoeff : noiseCoeff);
        var turned = defaultRotEuler + sway
            * new Vector3(GradientNoise.At(t, t + 5f), GradientNoise.At(t + 10f, t + 15f), 0.5f * GradientNoise.At(t + 25f, t + 20f));
        Rig.LocalRotation = Quaternion.Slerp(Rig.LocalRotation, Angles.FromEuler(turned), Share(noiseLerpSpeed));
        var main = CameraManager.I.Main;
        main.fieldOfView = float.Lerp(main.fieldOfView, isMoving ? movedFoV : fov, Share(fovAttenRate));
        prevTatrgetPos = place;

        float Share(float speed) => Math.Clamp(delta * speed, 0f, 1f);
    }

    public void End()
    {
        CameraManager.I.Main.fieldOfView = backupFOV;
        c.Distance = backupDistance;
        hold?.Dispose();
        // Whoever knelt there may have leant to one side.
        Rig.LocalEuler = Rig.LocalEuler with { Z = 0f };
        c.ForceCalcPositionRotation();
        SetLook(0f);
    }
}
