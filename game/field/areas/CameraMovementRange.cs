namespace Mewkin2;

/// <summary>A piece of ground on which the camera may look, as a box that is turned and moved, or by markers at its corners.</summary>
[Serializable]
public sealed class CameraMovementRange
{
    public Bounds Bounds;

    /// <summary>Degrees that the footprint is turned about the box's centre.</summary>
    public float EulerAnglesY;

    /// <summary>Where in the footprint the box's centre lies, as a share of its size from the middle.</summary>
    public Vector3 Anchor;

    /// <summary>Corners placed in the scene; they come before the box.</summary>
    public SceneObject[] PointObjects = [];

    public CameraMovementRange() { }

    public CameraMovementRange(Vector3 center, Vector3 size, Vector3 anchor = default)
        => (Bounds, Anchor) = (Bounds.Around(center, size), anchor);

    /// <summary>The polygon in the world.</summary>
    public Vector3[] Points { get; private set; } = [];

    public Vector3 Size => Bounds.Size;

    public void UpdateBoundsPoints()
    {
        if (PointObjects.Length > 0 && Array.TrueForAll(PointObjects, static marker => marker.IsAlive()))
        {
            Points = Array.ConvertAll(PointObjects, static marker => marker.Transform.Position);
            return;
        }
        var (half, shift) = (Size / 2f, Anchor * Size);
        Points = [Corner(half.X, half.Z), Corner(half.X, -half.Z), Corner(-half.X, -half.Z), Corner(-half.X, half.Z)];

        Vector3 Corner(float x, float z)
        {
            var turned = Vector3.Transform(new Vector3(x - shift.X, 0, z - shift.Z), Angles.FromEuler(0, EulerAnglesY, 0));
            return (Bounds.Center + turned) with { Y = 0 };
        }
    }
}
