namespace Engine;

/// <summary>
/// Creation, activity and destruction. Whoever is to be told is noted before the first hook runs, since a hook may move,
/// add, switch or destroy anything.
/// </summary>
public sealed partial class SceneObject
{
    static readonly List<Component> noted = [];

    bool activeSelf = true;
    bool finished, isAside;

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
        if (IsGone && !isAside)
            return;
        isAside = false;
        MarkGone();
        World.Current.Bury(this);
    }

    public void DestroyNow()
    {
        MarkGone();
        Finish();
    }

    /// <summary>
    /// Reads as gone, with all below it, like what is destroyed: whoever still knows it lets go of it, and its tasks end. Its
    /// hooks take it for switched off, and that it still is when <see cref="BringBack"/> has brought it back.
    /// </summary>
    public void PutAside()
    {
        if (IsGone)
            return;
        SetActive(false);
        MarkGone();
        isAside = true;
        EndTasks();
    }

    /// <summary>Does nothing for what wasn't put aside, or was destroyed since.</summary>
    public void BringBack()
    {
        if (!isAside)
            return;
        isAside = false;
        MarkGone(false);
    }

    void EndTasks()
    {
        for (var i = 0; i < components.Count; i++)
            components[i].EndTasks();
        for (var i = 0; i < Transform.ChildList.Count; i++)
            Transform.ChildList[i].Owner.EndTasks();
    }

    internal void MarkGone(bool isGone = true)
    {
        IsGone = isGone;
        foreach (var component in components)
            component.IsGone = isGone;
        foreach (var child in Transform.ChildList)
            child.Owner.MarkGone(isGone);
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
        isAside = false;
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
