namespace Mewkin2;

public sealed partial class LookAtFeature
{
    [Flags]
    public enum Axis
    {
        Pitch = 1,
        Yaw = 2,
    }

    /// <summary>What to look at, and how.</summary>
    /// <param name="relative">On top of where the animation looks, not in place of it.</param>
    /// <param name="overrideHeadWeight">Below 0: as strongly as usual.</param>
    public readonly record struct Data(
        Transform transform, float localWeight = 1f, bool relative = false, float overrideHeadWeight = -1f,
        float overrideSpineWeight = -1f, Axis axis = Axis.Pitch | Axis.Yaw)
    {
        public static implicit operator Data(Transform transform) => new(transform);
    }

    public sealed class DescendingComparer<T> : IComparer<T>
    {
        public int Compare(T? x, T? y) => Comparer<T>.Default.Compare(y, x);
    }
}
