namespace Mewkin2;

/// <summary>A chain of points that Mewkins walk along within a house or a store.</summary>
public sealed class MovePath(Transform root, MovePath.LoopType loop)
{
    public enum LoopType
    {
        Loop = 0,
        PingPong = 1,
    }

    /// <summary>One for each child of the root.</summary>
    public MovePathPoint[] Points { get; } = [.. root.Children.Select(static locator => new MovePathPoint(locator))];

    public LoopType Loop => loop;

    public MovePath(MovePathParam param) : this(param.root, param.Loop) { }
}

/// <summary>A path as a template describes it.</summary>
[Serializable]
public sealed class MovePathParam
{
    public Transform root = null!;
    public MovePath.LoopType Loop;
}
