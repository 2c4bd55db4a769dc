using System.Text;
using Engine.UI;

namespace Engine;

/// <summary>A named node of the scene: a place (its <see cref="Transform"/>), children in order, and components.</summary>
public sealed class SceneObject : IMortal
{
    static int lastId;

    readonly List<Component> components = [];
    bool activeSelf = true;
    bool finished;

    public SceneObject(string name = "Object", Transform? parent = null) : this(name, parent, new Transform()) { }

    SceneObject(Transform transform, string name)
    {
        Name = name;
        Transform = transform;
        Attach(transform);
    }

    SceneObject(string name, Transform? parent, Transform transform) : this(transform, name)
    {
        transform.Place(parent);
        if (IsDraft = parent?.Owner.IsDraft ?? false)
            return;
        Active = activeSelf && (parent?.Owner.Active ?? true);
        transform.Create();
        transform.Refresh();
    }

    /// <summary>An object of the interface, placed by anchors.</summary>
    public static SceneObject Rect(string name, Transform? parent = null) => new(name, parent, new RectTransform());

    /// <summary>The top of a tree that is made to be saved: it stands outside the world, and neither its hooks nor those of what is added below it run.</summary>
    public static SceneObject Draft(string name) => new(new Transform(), name) { IsDraft = true };

    public static SceneObject DraftRect(string name) => new(new RectTransform(), name) { IsDraft = true };

    /// <summary>An object outside the world, whose hooks wait for <see cref="Awaken"/>.</summary>
    internal static SceneObject Resting(string name, Transform transform, Transform? parent)
    {
        var resting = new SceneObject(transform, name);
        if (parent is not null)
            transform.Place(parent);
        return resting;
    }

    public string Name { get; set; }
    public int Layer { get; set; }
    public string Tag { get; set; } = "";
    public int Id { get; } = Interlocked.Increment(ref lastId);
    public Transform Transform { get; }
    public RectTransform RectTransform => (RectTransform)Transform;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Stays when the scene changes; counts on root objects.</summary>
    public bool KeepAcrossScenes { get; set; }

    public bool ActiveSelf => activeSelf;

    /// <summary>Active itself and under active parents only.</summary>
    public bool Active { get; private set; }

    public bool IsGone { get; private set; }

    public bool IsDraft { get; private init; }

    /// <summary>The object's copy, while a tree that holds it is being copied.</summary>
    internal SceneObject? Twin;

    /// <summary>On the top object of a template: that template.</summary>
    internal Template? Home;

    public string Path
    {
        get
        {
            var path = new StringBuilder(Name);
            for (var t = Transform.Parent; t is not null; t = t.Parent)
                path.Insert(0, '/').Insert(0, t.Owner.Name);
            return path.ToString();
        }
    }

    public void SetActive(bool on)
    {
        if (activeSelf == on)
            return;
        activeSelf = on;
        if (!IsDraft)
            RefreshActive();
    }

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        var component = HookTable.New(type);
        Attach(component);
        if (IsDraft)
            return component;
        component.Create();
        component.Refresh();
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T match && !component.IsGone)
                return match;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component) && !component.IsGone)
                return component;
        return null;
    }

    public T GetOrAdd<T>() where T : Component => Get<T>() ?? Add<T>();

    /// <summary>The first match, this object first, then depth first through the children.</summary>
    public T? Find<T>(bool inactive = false) where T : class
    {
        if (IsGone || !inactive && !Active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.Children)
            if (child.Owner.Find<T>(inactive) is { } match)
                return match;
        return null;
    }

    public void FindAll<T>(List<T> into, bool inactive = false) where T : class
    {
        if (IsGone || !inactive && !Active)
            return;
        foreach (var component in components)
            if (component is T match && !component.IsGone)
                into.Add(match);
        foreach (var child in Transform.Children)
            child.Owner.FindAll(into, inactive);
    }

    public List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        FindAll(found, inactive);
        return found;
    }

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
        foreach (var child in Transform.Children)
            if (child.Owner.FindByName(name, inactive) is { } match)
                return match;
        return null;
    }

    /// <summary>A descendant by the names on the way to it: "Panel/Buttons/Close".</summary>
    public SceneObject? FindPath(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            SceneObject? next = null;
            foreach (var child in at.Transform.Children)
                if (child.Owner.Name == name && !child.Owner.IsGone)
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

    /// <summary>A living copy of the tree with all that is saved of it; references within the tree lead to the copies.</summary>
    public SceneObject Copy(Transform? parent = null)
    {
        var copy = TreeCopy.Of(this);
        copy.Transform.Place(parent);
        copy.Awaken();
        return copy;
    }

    /// <summary>For a tree that is being built: no hook hears of it.</summary>
    internal void SetMarks(int layer, string tag, bool active, bool keepAcrossScenes)
        => (Layer, Tag, activeSelf, KeepAcrossScenes) = (layer, tag, active, keepAcrossScenes);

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
        if (finished)
            return;
        MarkGone();
        Finish();
    }

    internal void MarkGone()
    {
        IsGone = true;
        foreach (var component in components)
            component.IsGone = true;
        foreach (var child in Transform.Children)
            child.Owner.MarkGone();
    }

    /// <summary>Runs the last hooks while the tree still stands: first every OnDisable, then every OnDestroy.</summary>
    internal void Finish()
    {
        if (finished)
            return;
        DisableAll();
        FinishAll();
        Transform.Remove();
    }

    void DisableAll()
    {
        for (var i = 0; i < components.Count; i++)
            components[i].Refresh();
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Owner.DisableAll();
    }

    void FinishAll()
    {
        if (finished)
            return;
        finished = true;
        for (var i = 0; i < components.Count; i++)
            components[i].Finish();
        foreach (var child in Transform.ChildCount == 0 ? [] : Transform.Children.ToArray())
            child.Owner.FinishAll();
    }

    internal void Attach(Component component)
    {
        component.Owner = this;
        components.Add(component);
    }

    internal void Remove(Component component)
    {
        if (component != Transform)
            components.Remove(component);
    }

    /// <summary>Runs the creation hooks of a tree that was put together silently: first every OnCreate, then the enable hooks.</summary>
    internal void Awaken()
    {
        CreateAll();
        RefreshActive();
    }

    void CreateAll()
    {
        for (var i = 0; i < components.Count; i++)
            components[i].Create();
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Owner.CreateAll();
    }

    /// <summary>Brings the activity of this object and all below it in line with the flags.</summary>
    internal void RefreshActive()
    {
        var wasActive = Active;
        Active = activeSelf && (Transform.Parent?.Owner.Active ?? true);
        if (wasActive == Active)
            return;
        for (var i = 0; i < components.Count; i++)
        {
            if (!Active)
                components[i].StopAllRoutines();
            components[i].Refresh();
        }
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Owner.RefreshActive();
    }

    public override string ToString() => Path;
}
