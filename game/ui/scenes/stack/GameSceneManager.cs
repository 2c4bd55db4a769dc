using Vorneth.Logging;

namespace Vorneth.SceneManagement;

/// <summary>
/// Owns the stack of scenes. The one on top has the player; the others wait below it. The lowest is only ever replaced,
/// so that there always is a scene.
/// </summary>
public abstract partial class GameSceneManager : Component
{
    internal static readonly LogContext Log = LibraryLogs.Context.CreateContext("game-scene", LogForwardMode.Mixed);

    readonly Stack<GameScene> m_Scenes = new();
    readonly GameSceneManagerComponentCollection m_Components = new();
    readonly Queue<Action> m_TransitionCallbacks = new();
    int m_TransitionLock;
    int exits;

    /// <summary>Null before the program has opened its first scene.</summary>
    public static GameSceneManager? I { get; private set; }

    /// <summary>Whether a transition runs.</summary>
    public bool IsBusy => m_TransitionLock > 0;

    /// <summary>Whether scenes are being left.</summary>
    public bool IsExiting => exits > 0;

    protected IReadOnlyCollection<GameScene> Scenes => m_Scenes;
    protected GameScene? Top => m_Scenes.TryPeek(out var top) ? top : null;

    protected virtual void Init() { }

    /// <summary>Whether transitions wait for each other.</summary>
    protected virtual bool LockTransition() => false;

    protected abstract Type GetBootScene();
    protected virtual object? GetBootSceneParam() => null;

    public void AddComponent(GameSceneManagerComponent component) => m_Components.Add(component);
    public void RemoveComponent(GameSceneManagerComponent component) => m_Components.Remove(component);
    public T? GetComponent<T>() where T : GameSceneManagerComponent => m_Components.Get<T>();

    /// <summary>Calls back in the first frame without a transition.</summary>
    public void InvokeAfterTransition(Action callback) => m_TransitionCallbacks.Enqueue(callback);

    /// <summary>
    /// Offers an event to the scenes from the top down, until one keeps it. Events are named by a text or by a member of
    /// an enumeration.
    /// </summary>
    public bool Dispatch(object? eventValue, object? param = null)
    {
        var name = SceneEventHandlerAttribute.Resolve(eventValue) ?? "";
        foreach (var scene in m_Scenes.ToArray())
            if (Handlers.Find(scene, name, param) is { } handler && handler.Invoke(scene, param))
                return true;
        return false;
    }

    protected sealed override void OnCreate()
    {
        I = this;
        Owner.KeepAcrossScenes = true;
        Init();
    }

    /// <summary>The first scene; its steps need an active object.</summary>
    protected sealed override void OnEnable()
    {
        if (m_Scenes.Count == 0)
            Push(GetBootScene(), GetBootSceneParam());
    }

    protected override void OnDestroy()
    {
        if (I == this)
            I = null;
    }

    protected override void OnUpdate()
    {
        while (m_TransitionLock == 0 && m_TransitionCallbacks.TryDequeue(out var callback))
        {
            try
            {
                callback();
            }
            catch (Exception error)
            {
                Faults.Report(error, this, "a call after a transition");
            }
        }
    }
}

/// <summary>A manager whose first scene is a T.</summary>
public abstract class GameSceneManager<T> : GameSceneManager where T : GameScene
{
    protected override Type GetBootScene() => typeof(T);
}
