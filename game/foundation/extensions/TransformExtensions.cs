public static partial class TransformExtensions
{
    /// <summary>
    /// Resets only the place relative to the parent; the parent itself stays, so the object lands
    /// on the parent's origin.
    /// </summary>
    public static void Initialize(this Transform transform)
        => (transform.LocalPosition, transform.LocalScale, transform.LocalRotation)
            = (Vector3.Zero, Vector3.One, Quaternion.Identity);

    /// <summary>
    /// Has no defaults of its own, so a change to Initialize changes this too.
    /// </summary>
    public static void SetDefault(this Transform transform) => transform.Initialize();

    /// <summary>Takes the source's parent and its place under it.</summary>
    public static void CopyFrom(this Transform transform, Transform source)
    {
        // The parent comes first because the local values copied next are relative to it; under
        // another parent the same numbers would mean another place.
        transform.SetParent(source.Parent, keepWorld: false);
        (transform.LocalPosition, transform.LocalRotation, transform.LocalScale)
            = (source.LocalPosition, source.LocalRotation, source.LocalScale);
    }

    /// <summary>
    /// Builds a new list, so a caller may move or remove children while looping over the result.
    /// </summary>
    public static List<Transform> GetChildren(this Transform transform) => [.. transform.Children];

    public static T[] GetComponentsInChildrenWithoutSelf<T>(this Transform transform) where T : class
        => transform.Owner.GetComponentsInChildrenWithoutSelf<T>();

    public static void SetPosition(this Transform transform, Vector3 point) => transform.Position = point;
    public static void SetLocalPosition(this Transform transform, Vector3 point) => transform.LocalPosition = point;

    public static void SetLocalPosition(this Transform transform, float x, float y, float z)
        => transform.LocalPosition = new Vector3(x, y, z);

    public static void SetLocalEulerAngle(this Transform transform, float x, float y, float z)
        => transform.LocalEuler = new Vector3(x, y, z);

    /// <summary>
    /// One factor serves all three axes: 2 writes (2, 2, 2).
    /// </summary>
    public static void SetLocalScale(this Transform transform, float scale) => transform.LocalScale = new Vector3(scale);
}
