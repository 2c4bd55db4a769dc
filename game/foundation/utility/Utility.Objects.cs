using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

public static partial class Utility
{
    /// <summary>Copies the component's object and gives the copy's component.</summary>
    public static T Instantiate<T>(T source, Transform? parent = null) where T : Component
        => source.Owner.Copy(parent).Get<T>()!;

    [return: NotNullIfNotNull(nameof(source))]
    public static SceneObject? InstantiateSceneObject(SceneObject? source, Transform? parent = null, bool active = true)
    {
        if (!source.IsAlive())
            return null;
        var copy = source.Copy(parent);
        if (!active)
            copy.SetActive(false);
        return copy;
    }

    public static T? InstantiateGetComponent<T>(SceneObject? source, Transform? parent = null, bool active = true)
        where T : Component => InstantiateSceneObject(source, parent, active)?.Get<T>();

    public static T? InstantiateAddComponent<T>(SceneObject? source, Transform? parent = null, bool active = true)
        where T : Component => InstantiateSceneObject(source, parent, active)?.Add<T>();

    public static T? InstantiateAddComponentIfNotExists<T>(SceneObject? source, Transform? parent = null, bool active = true)
        where T : Component => InstantiateSceneObject(source, parent, active)?.GetOrAdd<T>();

    /// <summary>From the application's built-in content; null when no template lies at the path.</summary>
    public static SceneObject? InstantiateFromResources(string path, Transform? parent = null, bool active = true)
        => InstantiateSceneObject(ResourcesLoad<Template>(path)?.Root, parent, active);

    /// <inheritdoc cref="InstantiateFromResources(string, Transform?, bool)"/>
    public static T? InstantiateFromResources<T>(string path, Transform? parent = null) where T : Component
        => InstantiateFromResources(path, parent)?.Get<T>();

    public static T? ResourcesLoad<T>(string path) where T : Asset => Assets.Find<T>(path);

    public static SceneObject CreateEmptyObject(string name, Transform? parent = null) => new(name, parent);

    public static void SetActiveSceneObject(SceneObject? target, bool enable) => target.SetActiveCheck(enable);

    public static void SetActiveAllSceneObject(SceneObject?[]? targets, bool enable)
    {
        foreach (var target in targets ?? [])
            target.SetActiveCheck(enable);
    }

    public static void SetActiveAllSceneObject(Component?[]? targets, bool enable)
    {
        foreach (var target in targets ?? [])
            target.OrNull()?.Owner.SetActiveCheck(enable);
    }

    /// <summary>Hides the object first, so that nothing of it is seen or heard until the end of the frame.</summary>
    public static void DestroySceneObject(SceneObject? target, bool immediate = false)
    {
        if (!target.IsAlive())
            return;
        target.SetActive(false);
        DestroyObject(target, immediate);
    }

    public static void DestroySceneObject(Component? target, bool immediate = false)
        => DestroySceneObject(target.OrNull()?.Owner, immediate);

    public static void DestroySceneObjects(IEnumerable<SceneObject?>? targets, bool immediate = false)
    {
        foreach (var target in targets ?? [])
            DestroySceneObject(target, immediate);
    }

    public static void DestroySceneObjects(IEnumerable<Component?>? targets, bool immediate = false)
    {
        foreach (var target in targets ?? [])
            DestroySceneObject(target, immediate);
    }

    public static void DestroyChildren(Transform? parent, bool immediate = false)
    {
        if (parent.IsAlive())
            DestroyObjects(parent.GetChildren().Select(static child => child.Owner), immediate);
    }

    /// <summary>Destroys an object, a component or an asset.</summary>
    public static void DestroyObject(IMortal? target, bool immediate = false)
    {
        switch (target)
        {
            case SceneObject o when immediate: o.DestroyNow(); break;
            case SceneObject o: o.Destroy(); break;
            case Component c when immediate: c.DestroyNow(); break;
            case Component c: c.Destroy(); break;
            case Asset a: a.Destroy(); break;
        }
    }

    public static void DestroyObjects(IEnumerable<IMortal?>? targets, bool immediate = false)
    {
        foreach (var target in targets ?? [])
            DestroyObject(target, immediate);
    }

    public static void DrawSprite(Image image, Sprite? sprite, bool enabled = true, bool needsSetNativeSize = false)
        => image.DrawSprite(sprite, enabled, needsSetNativeSize);

    /// <summary>Lets go of all pictures of the object and what hangs below it, so that their memory can be freed.</summary>
    public static void ReleaseAllSpriteReference(SceneObject target)
    {
        foreach (var image in target.FindAll<Image>(inactive: true))
            image.Sprite = null;
        foreach (var button in target.FindAll<Button>(inactive: true))
            button.Target = null;
        foreach (var renderer in target.FindAll<SpriteRenderer>(inactive: true))
            renderer.Sprite = null;
    }

    /// <summary>True for everything but a living object, component or asset.</summary>
    public static bool IsNull([NotNullWhen(false)] object? value) => value is not IMortal { IsGone: false };

    /// <summary>The names from below the root down to the target: "Panel/Buttons/Close".</summary>
    public static string GetRelativePath(Transform root, Transform target)
    {
        var path = target.Owner.Name;
        for (var t = target.Parent; t is not null && t.Owner.Name != root.Owner.Name; t = t.Parent)
            path = t.Owner.Name + "/" + path;
        return path;
    }

    public static bool InDistance(Vector3 p1, Vector3 p2, float distance)
        => Vector3.DistanceSquared(p1, p2) <= distance * distance;
}
