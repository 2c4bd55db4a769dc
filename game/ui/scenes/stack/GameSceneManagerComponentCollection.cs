using System.Collections;

namespace Vorneth.SceneManagement;

/// <summary>The manager's components in the order in which they were added; each ends its step before the next begins.</summary>
public sealed class GameSceneManagerComponentCollection
{
    readonly List<GameSceneManagerComponent> components = [];

    public void Add(GameSceneManagerComponent component) => components.Add(component);
    public void Remove(GameSceneManagerComponent component) => components.Remove(component);
    public T? Get<T>() where T : GameSceneManagerComponent => components.OfType<T>().FirstOrDefault();

    public void OnPrepareScene(GameScene scene)
    {
        foreach (var component in components.ToArray())
            component.OnPrepareScene(scene);
    }

    /// <summary>One component's fault must not keep the others from theirs: a fade in follows every fade out.</summary>
    internal IEnumerator Run(Transition transition, Func<GameSceneManagerComponent, IEnumerator?> step)
    {
        foreach (var component in components.ToArray())
            yield return transition.Guard(() => step(component));
    }
}
