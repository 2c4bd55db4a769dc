using System.Collections;

namespace Vorneth.SceneManagement;

/// <summary>A scene that needs the objects of an engine scene around it.</summary>
public interface IRequireEngineScene
{
    /// <summary>Its path; empty for none.</summary>
    string GetRequiredEngineSceneName();
}

/// <summary>
/// Loads an engine scene with the first game scene that needs it and unloads it after the last one, in the middle of
/// the transition, while the screen is covered.
/// </summary>
public class SharedEngineScene : GameSceneManagerComponent
{
    readonly ResourceCounter<string> m_EngineScenes = new();
    readonly Dictionary<string, Scene> loaded = [];
    List<string> m_ScenesToLoad = [], m_ScenesToUnload = [], m_DirtyScenes = [];

    public static string GetSceneName(GameScene scene) => (scene as IRequireEngineScene)?.GetRequiredEngineSceneName() ?? "";

    public void Hold(GameScene scene)
    {
        var name = GetSceneName(scene);
        if (m_EngineScenes.Hold(name))
            Note(m_ScenesToLoad, name);
    }

    public void Release(GameScene scene)
    {
        var name = GetSceneName(scene);
        if (m_EngineScenes.Release(name))
            Note(m_ScenesToUnload, name);
    }

    /// <summary>The next transition loads it afresh, if it is still needed then.</summary>
    public void SetDirty(string sceneName) => Note(m_DirtyScenes, sceneName);

    static void Note(List<string> names, string name)
    {
        if (name != "" && !names.Contains(name))
            names.Add(name);
    }

    protected virtual IEnumerator LoadScene(string name)
    {
        yield return TaskSteps.Run(async () => loaded[name] = await Scene.LoadAsync(name));
        yield return null;
    }

    protected virtual IEnumerator UnloadScene(string name)
    {
        if (loaded.Remove(name, out var scene))
            scene.Unload();
        yield break;
    }

    public override void OnPrepareScene(GameScene scene) => Hold(scene);

    public override IEnumerator? OnStartChangeTransition(GameScene nextScene, IReadOnlyList<GameScene> lastScenes)
        => ReleaseAll(lastScenes);

    public override IEnumerator? OnStartExitTransition(GameScene? nextScene, IReadOnlyList<GameScene> lastScenes) => ReleaseAll(lastScenes);

    IEnumerator? ReleaseAll(IReadOnlyList<GameScene> scenes)
    {
        foreach (var scene in scenes)
            Release(scene);
        return null;
    }

    public override IEnumerator? OnMiddleOfTransition(GameScene? nextScene)
    {
        // What is asked for while scenes load belongs to the next transition.
        var (load, unload, dirty) = (m_ScenesToLoad, m_ScenesToUnload, m_DirtyScenes);
        (m_ScenesToLoad, m_ScenesToUnload, m_DirtyScenes) = ([], [], []);
        foreach (var name in unload)
            yield return Try(UnloadScene, name);
        foreach (var name in dirty)
        {
            if (load.Contains(name) || !m_EngineScenes.Contains(name))
                continue;
            yield return Try(UnloadScene, name);
            yield return Try(LoadScene, name);
        }
        foreach (var name in load)
            yield return Try(LoadScene, name);
    }

    /// <summary>One missing scene must not keep the others from coming.</summary>
    static GuardedSteps Try(Func<string, IEnumerator> step, string name)
        => new(() => step(name), error => Faults.Report($"engine scene {name}: {error}"));
}
