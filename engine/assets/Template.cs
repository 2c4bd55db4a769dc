namespace Engine;

/// <summary>
/// A saved tree of objects with their components, field values, references and event bindings. It rests outside the
/// world; <see cref="Instantiate"/> makes living copies of it.
/// </summary>
public sealed class Template : Asset
{
    object[]? parts;

    internal Template(SceneObject root)
    {
        Root = root;
        Name = root.Name;
        root.Home = this;
    }

    /// <summary>The resting tree: to be read, searched or copied. None of its hooks ever runs.</summary>
    public SceneObject Root { get; }

    /// <summary>Every object followed by its components, depth first: what references count by.</summary>
    internal object[] Parts => parts ??= [.. PartsOf(Root)];

    /// <summary>Takes a living tree as it stands now, or a draft, which becomes the template itself.</summary>
    public static Template From(SceneObject tree) => new(tree.IsDraft ? tree : TreeCopy.Of(tree));

    /// <summary>A living copy under the parent, named like the template. All its OnCreate hooks have run, then its enable hooks.</summary>
    public SceneObject Instantiate(Transform? parent = null) => Root.Copy(parent);

    public T Instantiate<T>(Transform? parent = null) where T : class
        => Instantiate(parent).Get<T>() ?? throw new InvalidOperationException($"template {Name} has no {typeof(T).Name} at its top");

    internal static IEnumerable<object> PartsOf(SceneObject top)
    {
        yield return top;
        foreach (var component in top.Components)
            yield return component;
        foreach (var child in top.Transform.Children)
            foreach (var part in PartsOf(child.Owner))
                yield return part;
    }

    protected override void OnDestroy() => Root.MarkGone();
}
