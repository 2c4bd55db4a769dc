using Engine.Physics;
using Engine.Rendering;

namespace Mewkin2;

// What a finger on the field means. Boxes are larger than what stands in them, so what is seen under the finger comes first.
public sealed partial class InputManager
{
    const int Front = 1 << LayerDefine.Front;
    const float FieldRayLength = 200, MapRayLength = 400;

    /// <summary>Half of a fingertip's, as far as it has to lie on something slim.</summary>
    const float FingerInch = 0.04f;

    /// <summary>More stand behind each other only in a thicket.</summary>
    const int ThingsInARow = 8;

    static readonly Vector2[] Fingertip = [Vector2.Zero, Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    /// <summary>What lies in front hides what is behind it, whether or not it can be tapped.</summary>
    public SceneObject? ThingAt(Vector2 position)
    {
        var ocean = ServiceLocator<IMapView>.Instance?.OceanCamera.OrNull();
        if (ocean is { ActiveAndEnabled: true })
            return Meant(ocean, position, MapRayLength, onlyAnswering: false);
        return CameraManager.IsValid && ServiceLocator<IGameHud>.Instance?.HidesFromTaps(position) != true
            ? Meant(CameraManager.I.mainCamera, position, FieldRayLength, onlyAnswering: false)
            : null;
    }

    /// <summary>The first thing there that answers taps, unless a wall hides it.</summary>
    (ITapHandler? Handler, SceneObject? Thing) FindBehind(Vector2 position)
    {
        var behind = Meant(CameraManager.I.mainCamera, position, FieldRayLength, onlyAnswering: true);
        return (behind?.Get<ITapHandler>(), behind);
    }

    SceneObject? Meant(Camera camera, Vector2 position, float length, bool onlyAnswering)
    {
        var hits = new Hit[ThingsInARow];
        var ray = camera.ScreenRay(position);
        var count = onlyAnswering ? 0 : Cast.Ray(ray, length, hits, TapTargetLayer & Front);
        if (count == 0)
            count = Cast.Ray(ray, length, hits, TapTargetLayer);
        var (first, seen, nearest) = ((SceneObject?)null, (SceneObject?)null, length);
        foreach (var hit in hits.AsSpan(0, count))
        {
            var thing = hit.Collider.Owner;
            if (hit.Distance > nearest || onlyAnswering && thing.Get<ITapHandler>() is { AnswersTaps: false })
                continue;
            first ??= thing;
            if (count > 1 && SeenAt(camera, position, hit, nearest) is { } distance)
                (seen, nearest) = (thing, distance);
        }
        // Beside a thing and before a wall, the thing is meant; so is what a lesson asks for, even if the finger only comes near it.
        return seen?.Get<ITapHandler>() is not { } found || IsLimitTapObject && !found.IsTarget ? first : seen;
    }

    /// <summary>How far away the finger lies on what the thing shows of itself.</summary>
    static float? SeenAt(Camera camera, Vector2 position, in Hit hit, float farthest)
    {
        var thing = hit.Collider.Owner;
        var meshes = thing.Get<ITapHandler>() is { IsBody: true } || thing.Find<SkinnedMeshRenderer>() is not null
            ? []
            : thing.FindAll<MeshRenderer>();
        if (meshes.Count == 0)
            return hit.Distance;
        float? seen = null;
        foreach (var side in Fingertip)
        {
            var ray = camera.ScreenRay(position + side * FingerInch * Constant.ScreenDpi);
            foreach (var mesh in meshes)
                if (mesh.Enabled && Cast.Ray(ray, seen ?? farthest, mesh) is { } distance)
                    seen = distance;
        }
        return seen;
    }
}
