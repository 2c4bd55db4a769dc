/*
 * Looks up components, and objects by name, in a tree of scene objects. Find, FindAll and
 * FindByName call themselves on the children in list order, FindInParents climbs the Parent chain,
 * and FindPath goes down one level per name. In the recursive searches an object that is gone, or
 * inactive when only active ones are wanted, closes off its whole branch.
 */
namespace Engine;

/// <summary>Searches: this object first, then depth first through the children. What is destroyed is never found.</summary>
public sealed partial class SceneObject
{
    public T? Find<T>(bool inactive = false) where T : class
    {
        if (IsGone || !inactive && !Active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.ChildList)
            if (child.Owner.Find<T>(inactive) is { } match)
                return match;
        return null;
    }

    /// <summary>
    /// Appends without clearing, so one list can gather from several trees; takes each match on an
    /// object, where Find stops at the first.
    /// </summary>
    public void FindAll<T>(List<T> into, bool inactive = false) where T : class
    {
        if (IsGone || !inactive && !Active)
            return;
        foreach (var component in components)
            if (component is T match && !component.IsGone)
                into.Add(match);
        foreach (var child in Transform.ChildList)
            child.Owner.FindAll(into, inactive);
    }

    public List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        FindAll(found, inactive);
        return found;
    }

    /// <summary>
    /// Starts at this object and climbs on past inactive ones, so a switched-off object can still
    /// find a match on an active parent.
    /// </summary>
    public T? FindInParents<T>(bool inactive = false) where T : class
    {
        for (var t = Transform; t is not null; t = t.Parent)
            if ((inactive || t.Owner.Active) && t.Owner.Get<T>() is { } match)
                return match;
        return null;
    }

    public SceneObject? FindByName(string name, bool inactive = true)
    {
        if (IsGone || !inactive && !Active)
            return null;
        if (Name == name)
            return this;
        foreach (var child in Transform.ChildList)
            if (child.Owner.FindByName(name, inactive) is { } match)
                return match;
        return null;
    }

    /// <summary>A descendant by the names on the way to it: "Panel/Buttons/Close".</summary>
    public SceneObject? FindPath(string path)
    {
        var at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(part);
            SceneObject? next = null;
            // The first living child of that name is taken for good: with two children called
            // Panel, "Panel/Close" gives null if only the second holds Close.
            foreach (var child in at.Transform.ChildList)
                if (name.SequenceEqual(child.Owner.Name) && !child.Owner.IsGone)
                {
                    next = child.Owner;
                    break;
                }
            if (next is null)
                return null;
            at = next;
        }
        return at;
    }
}
