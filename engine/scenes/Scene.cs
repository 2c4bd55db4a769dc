namespace Engine;

/// <summary>
/// A loaded scene: the objects of one template, loaded and unloaded as a whole beside other scenes. What keeps across
/// scenes moves out to the world when its scene goes.
/// </summary>
public sealed class Scene
{
    static readonly List<Scene> All = [];

    static Scene() => World.Ended += All.Clear;

    Scene(SceneObject root) => Root = root;

    public static IReadOnlyList<Scene> Loaded => All;

    /// <summary>All objects are created and enabled; their starts follow with the next frame.</summary>
    public static event Action<Scene>? OnLoaded;

    public string Name => Root.Name;

    /// <summary>Holds the scene's own top objects as its children.</summary>
    public SceneObject Root { get; }

    public IReadOnlyList<Transform> Objects => Root.Transform.Children;

    public bool IsLoaded => Root.IsAlive();

    public static Scene Load(Template template)
    {
        var scene = new Scene(template.Instantiate());
        All.Add(scene);
        OnLoaded?.Invoke(scene);
        return scene;
    }

    /// <summary>Reads a built-in scene in the background and builds it within a frame.</summary>
    public static async Task<Scene> LoadAsync(string path) => Load(await Assets.LoadAsync<Template>(path));

    public static Scene? Find(string name) => All.Find(s => s.Name == name);

    public void Unload()
    {
        if (!All.Remove(this))
            return;
        for (var i = Objects.Count - 1; i >= 0; i--)
            if (Objects[i].Owner.KeepAcrossScenes)
                Objects[i].SetParent(null);
        Root.DestroyNow();
    }

    /// <summary>Leaves everything that doesn't keep across scenes, in the world's top too, and loads the next scene.</summary>
    public static Scene Change(Template next)
    {
        foreach (var scene in All.ToArray())
            scene.Unload();
        foreach (var top in World.Current.Roots.ToArray())
            if (!top.Owner.KeepAcrossScenes)
                top.Owner.DestroyNow();
        return Load(next);
    }
}
