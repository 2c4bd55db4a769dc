namespace Engine;

/// <summary>
/// Creation, activity and destruction. Whoever is to be told is noted before the first hook runs, since a hook may move,
/// add, switch or destroy anything.
/// </summary>
public sealed partial class SceneObject
{
    static readonly List<Component> noted = [];

    bool activeSelf = true;
    bool finished;

    public bool ActiveSelf => activeSelf;

    /// <summary>Active itself and under active parents only.</summary>
    public bool Active { get; private set; }

    /// <summary>Destroyed, with all that hangs below it or comes to hang there.</summary>
    public bool IsGone { get; private set; }

    public void SetActive(bool on)
    {
        if (activeSelf == on)
            return;
        activeSelf = on;
        if (!IsDraft)
            RefreshActive();
    }

    /// <summary>Runs the hooks of a tree that was put together silently: first every OnCreate, then the enable hooks.</summary>
    internal void Awaken()
    {
        var first = noted.Count;
        SpreadActive(isNew: true);
        Tell(first, static c => c.Create(), isLast: false);
        Tell(first, static c => c.Wake());
    }

    /// <summary>Brings the activity of this object and all below it in line with the switches.</summary>
    internal void RefreshActive()
    {
        var first = noted.Count;
        SpreadActive(isNew: false);
        Tell(first, static c => c.FollowOwner());
    }

    internal void TellParentChanged()
    {
        var first = noted.Count;
        NoteAll();
        Tell(first, static c => c.RunParentChanged());
    }

    /// <summary>Reads as gone from now on, with all below it; disappears at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsGone)
            return;
        MarkGone();
        World.Current.Bury(this);
    }

    public void DestroyNow()
    {
        MarkGone();
        Finish();
    }

    internal void MarkGone()
    {
        IsGone = true;
        foreach (var component in components)
            component.IsGone = true;
        foreach (var child in Transform.ChildList)
            child.Owner.MarkGone();
    }

    /// <summary>Runs the last hooks while the tree still stands: first every OnDisable, then every OnDestroy.</summary>
    internal void Finish()
    {
        if (finished)
            return;
        finished = true;
        var first = noted.Count;
        NoteAll();
        Tell(first, static c => c.Refresh(), isLast: false);
        Tell(first, static c => c.Finish());
        Transform.Remove();
        LetGo();
    }

    /// <summary>Whoever still knows one of them doesn't keep all the others in memory.</summary>
    void LetGo()
    {
        foreach (var child in Transform.ChildList)
            child.Owner.LetGo();
        Transform.ChildList.Clear();
        components.Clear();
    }

    /// <summary>Sets the flags here and below, and notes the components of those that changed.</summary>
    void SpreadActive(bool isNew)
    {
        var wasActive = Active;
        Active = activeSelf && (Transform.Parent?.Owner.Active ?? true);
        if (wasActive == Active && !isNew)
            return;
        noted.AddRange(components);
        foreach (var child in Transform.ChildList)
            child.Owner.SpreadActive(isNew);
    }

    void NoteAll()
    {
        noted.AddRange(components);
        foreach (var child in Transform.ChildList)
            child.Owner.NoteAll();
    }

    static void Tell(int first, Action<Component> hook, bool isLast = true)
    {
        var end = noted.Count;
        for (var i = first; i < end; i++)
            hook(noted[i]);
        if (isLast)
            noted.RemoveRange(first, end - first);
    }
}
