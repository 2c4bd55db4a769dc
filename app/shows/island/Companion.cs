using System.Numerics;
using Engine.Physics;

namespace App.Shows;

/// <summary>Keeps the island's camera at a Mewkin's side, where no house stands between them.</summary>
sealed class Companion : Component
{
    const float Pitch = 24, TurnSpeed = 3;

    static readonly float[] Turns = [0, 30, -30, 60, -60, 90, -90, 135, -135, 180];
    static readonly Vector3 Chest = new(0, 0.7f, 0);

    readonly Hit[] hits = new Hit[8];
    CharaBase chara = null!;
    float distance, yaw;
    Vector2 place;

    /// <param name="distance">From the Mewkin to the camera.</param>
    /// <param name="place">Where on the screen it is seen: (0, 0) is the middle, 1 the upper or right edge.</param>
    public static Companion Of(CharaBase chara, float distance, Vector2 place = default)
    {
        var companion = new SceneObject("Companion").Add<Companion>();
        (companion.chara, companion.distance, companion.place) = (chara, distance, place);
        companion.yaw = CameraManager.I.Control.RotationEulerY;
        CameraManager.I.Control.StopControl().Lasting();
        return companion;
    }

    protected override void OnLateUpdate()
    {
        if (!chara.IsAlive())
            return;
        var at = chara.CachedTransform.Position + Chest;
        var free = Array.FindIndex(Turns, turn => IsFree(at, yaw + turn));
        yaw += Turns[Math.Max(free, 0)] * Math.Min(1, Clock.Delta * TurnSpeed);
        var rotation = Angles.FromEuler(Pitch, yaw, 0);
        var reach = distance * MathF.Tan(CameraManager.I.mainCamera.FieldOfView * MathF.PI / 360);
        var shift = Vector3.Transform(new Vector3(place.X * reach * Display.Size.X / Display.Size.Y, place.Y * reach, 0), rotation);
        var root = CameraManager.I.Camera3DRoot;
        (root.Position, root.Rotation) = (at + Back(yaw) * distance - shift, rotation);
    }

    static Vector3 Back(float yaw) => Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(Pitch, yaw, 0));

    bool IsFree(Vector3 from, float yaw)
    {
        foreach (var hit in hits.AsSpan(0, Cast.Ray(new Ray(from, Back(yaw)), distance, hits)))
            if (hit.Collider.Owner.FindInParents<ObjectBase>() is not null)
                return false;
        return true;
    }
}
