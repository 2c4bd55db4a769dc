using System.Text;
using Engine.UI;

namespace Engine;

/// <summary>A named node of the scene: a place (its <see cref="Transform"/>), children in order, and components.</summary>
public sealed class SceneObject : IMortal
{
    static int lastId;

    readonly List<Component> components = [];
    bool activeSelf = true;

    public SceneObject(string name = "Object", Transform? parent = null) : this(name, parent, new Transform()) { }

    internal SceneObject(string name, Transform? parent, Transform transform)
    {
        Name = name;
        Transform = transform;
        Attach(transform);
        transform.Place(parent);
        Active = activeSelf && (parent?.Owner.Active ?? true);
        transform.Create();
        transform.Refresh();
    }

    /// <summary>An object of the interface, placed by anchors.</summary>
    public static SceneObject Rect(string name, Transform? parent = null) => new(name, parent, new RectTransform());

    public string Name { get; set; }
    public int Layer { get; set; }
    public string Tag { get; set; } = "";
    public int Id { get; } = ++lastId;
    public Transform Transform { get; }
    public RectTransform RectTransform => (RectTransform)Transform;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Stays when the scene changes; counts on root objects.</summary>
    public bool KeepAcrossScenes { get; set; }

    public bool ActiveSelf => activeSelf;

    /// <summary>Active itself and under active parents only.</summary>
    public bool Active { get; private set; }

    public bool IsGone { get; private set; }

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
        RefreshActive();
    }

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        var component = HookTable.New(type);
        Attach(component);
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
        if (!inactive && !Active)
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
        if (!inactive && !Active)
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
        if (!inactive && !Active)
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
                if (child.Owner.Name == name)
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

    void MarkGone()
    {
        IsGone = true;
        foreach (var component in components)
            component.IsGone = true;
        foreach (var child in Transform.Children)
            child.Owner.MarkGone();
    }

    internal void Finish()
    {
        while (Transform.ChildCount > 0)
            Transform.Child(Transform.ChildCount - 1).Owner.DestroyNow();
        for (var i = components.Count - 1; i >= 0; i--)
            components[i].Finish();
        Transform.Remove();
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
        if (wasActive && !Active)
            foreach (var component in components.ToArray())
                component.StopAllRoutines();
        for (var i = 0; i < components.Count; i++)
            components[i].Refresh();
        if (wasActive == Active && !Active)
            return;
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Owner.RefreshActive();
    }

    public override string ToString() => Path;
}
