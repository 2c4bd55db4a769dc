using System.Text;
using Engine.UI;

namespace Engine;

/// <summary>A named node of the scene: a place (its <see cref="Transform"/>), children in order, and components.</summary>
public sealed partial class SceneObject : IMortal
{
    static int lastId;

    readonly List<Component> components = [];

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
        Active = parent?.Owner.Active ?? true;
        transform.Create();
        transform.Wake();
    }

    /// <summary>An object of the interface, placed by anchors.</summary>
    public static SceneObject Rect(string name, Transform? parent = null) => new(name, parent, new RectTransform());

    /// <summary>
    /// The top of a tree that is made to be saved: it stands outside the world, and
    /// neither its hooks nor those of what is added below it run.
    /// </summary>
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

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        var component = HookTable.New(type);
        Attach(component);
        if (IsDraft)
            return component;
        component.Create();
        component.Wake();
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
    {
        Layer = layer;
        Tag = tag;
        activeSelf = active;
        KeepAcrossScenes = keepAcrossScenes;
    }

    internal void Attach(Component component)
    {
        component.Owner = this;
        component.IsGone = IsGone;
        components.Add(component);
    }

    internal void Remove(Component component)
    {
        if (component != Transform)
            components.Remove(component);
    }

    public override string ToString() => Path;
}
