/// <summary>Small operations on scene objects; a destroyed object counts as none.</summary>
public static class SceneObjectExtensions
{
    public static void SetActiveCheck(this SceneObject? target, bool flag)
    {
        // Covers null as well, so callers may pass a reference they never filled.
        if (target.IsAlive())
            target.SetActive(flag);
    }

    /// <summary>Children first, the object itself last.</summary>
    public static void MySetActiveRecursively(this SceneObject target, bool state)
    {
        foreach (var child in target.Transform.Children)
            child.Owner.MySetActiveRecursively(state);
        target.SetActive(state);
    }

    public static void SetLayerRecursively(this SceneObject target, int layer)
    {
        // Written without looking at the old value, so a child that had a layer of its own loses
        // it.
        target.Layer = layer;
        var children = target.Transform.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Owner.SetLayerRecursively(layer);
    }

    /// <summary>
    /// Unlike the searches on SceneObject below, this one needs an existing transform; only a name
    /// that isn't found gives null.
    /// </summary>
    public static Transform? FindRecursively(this Transform transform, string name)
        => transform.Owner.FindByName(name)?.Transform;

    /// <summary>
    /// The ?. operator tests only for a null reference, so OrNull first has to turn a destroyed
    /// object into null.
    /// </summary>
    public static Transform? FindTransformInChildrenByName(this SceneObject? target, string name)
        => target.OrNull()?.FindByName(name)?.Transform;

    /// <summary>The whole name must match.</summary>
    public static Transform? SearchTransformContainName(this SceneObject? target, string name)
        => target.FindTransformInChildrenByName(name);

    public static Transform? FindTransformInChildrenWithTag(this SceneObject? target, string tag)
    {
        if (!target.IsAlive())
            return null;
        // The object itself is tested before its children, so a tagged target returns its own
        // transform.
        if (target.Tag == tag)
            return target.Transform;
        // Depth first: a match deep below the first child wins over a tagged second child. The
        // search ends at the first match.
        foreach (var child in target.Transform.Children)
            if (child.Owner.FindTransformInChildrenWithTag(tag) is { } match)
                return match;
        return null;
    }

    public static void DestroySceneObject(this SceneObject? target) => target?.Destroy();

    /// <summary>
    /// Null comes back only for a missing or destroyed target, so callers must check before using
    /// the component.
    /// </summary>
    public static T? AddComponentIfNotExists<T>(this SceneObject? target) where T : Component
        => target.OrNull()?.GetOrAdd<T>();

    /// <summary>
    /// Add runs only when Get finds nothing, so a second call with the same type returns the
    /// component already there.
    /// </summary>
    public static Component? AddComponentIfNotExists(this SceneObject? target, Type type)
        => target.IsAlive() ? target.Get(type) ?? target.Add(type) : null;

    /// <summary>What hangs below the object, inactive ones included.</summary>
    public static T[] GetComponentsInChildrenWithoutSelf<T>(this SceneObject target) where T : class
    {
        var found = new List<T>();
        // Starting at the children is what leaves the object's own components out; their finds
        // gather in one list.
        foreach (var child in target.Transform.Children)
            child.Owner.FindAll(found, inactive: true);
        return [.. found];
    }

    /// <summary>At most one of each direct child.</summary>
    public static T[] GetComponentsInOneLowerChildrenWithoutSelf<T>(this SceneObject target, bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var child in target.Transform.Children)
            if ((includeInactive || child.Owner.Active) && child.Owner.Get<T>() is { } component)
                found.Add(component);
        return [.. found];
    }
}
