namespace Engine;

/// <summary>
/// Copies a tree of objects with everything that is saved of it. First the bare tree, so that references within it can
/// find the copies, then the fields. Runs on the main thread only.
/// </summary>
static class TreeCopy
{
    static readonly List<Component> Copied = [];

    /// <summary>A resting copy: in no scene, with no hook run yet.</summary>
    public static SceneObject Of(SceneObject source)
    {
        var first = Copied.Count;
        try
        {
            var copy = Build(source, null);
            for (var i = first; i < Copied.Count; i++)
                SavedType.For(Copied[i].GetType()).Copy(Copied[i], Copied[i].Twin!);
            return copy;
        }
        finally
        {
            for (var i = first; i < Copied.Count; i++)
                (Copied[i].Twin, Copied[i].Owner.Twin) = (null, null);
            Copied.RemoveRange(first, Copied.Count - first);
        }
    }

    static SceneObject Build(SceneObject source, SceneObject? parent)
    {
        var copy = SceneObject.Resting(source.Name, (Transform)Twin(source.Transform), parent?.Transform);
        copy.SetMarks(source.Layer, source.Tag, source.ActiveSelf, source.KeepAcrossScenes);
        source.Twin = copy;
        for (var i = 0; i < source.Components.Count; i++)
            if (source.Components[i] is { IsGone: false } component && component != source.Transform)
                copy.Attach(Twin(component));
        foreach (var child in source.Transform.ChildList)
            if (!child.Owner.IsGone)
                Build(child.Owner, copy);
        return copy;
    }

    static Component Twin(Component source)
    {
        Copied.Add(source);
        return source.Twin = source.Hooks.New();
    }
}
