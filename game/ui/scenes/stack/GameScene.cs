using System.Collections;
using System.Runtime.CompilerServices;

namespace Vorneth.SceneManagement;

/// <summary>
/// One flow of the game: the title, the island, a feature opened from it. It lives on the manager's stack and is told
/// when it begins, when another one covers it, when that one is gone, and when it ends. Await it to wait for its end.
/// </summary>
public abstract class GameScene : Component
{
    readonly CancellationTokenSource idleToken = new();
    readonly TaskCompletionSource<bool> m_AliveTask = new();

    /// <summary>The removal under way; whoever asks for it again waits for the same one.</summary>
    internal Task? Leaving;

    public GameSceneManager Manager { get; internal set; } = null!;

    /// <summary>What the scene was opened with.</summary>
    public object? Param { get; internal set; }

    /// <summary>Cancelled when the scene leaves the stack.</summary>
    protected internal CancellationToken IdleToken => idleToken.Token;

    public TaskAwaiter<bool> GetAwaiter() => m_AliveTask.Task.GetAwaiter();

    public virtual Type GetParamType() => typeof(object);

    /// <summary>Begins with the request for the scene; nobody waits for it.</summary>
    protected internal virtual IEnumerator? OnPrepare(GameScene? previousScene) => null;

    protected internal virtual void OnStartCreateScene() { }
    protected internal virtual IEnumerator? OnCreateScene() => null;
    protected internal virtual void OnCompleteCreateScene() { }
    protected internal virtual void OnStartPauseScene() { }
    protected internal virtual IEnumerator? OnPauseScene() => null;
    protected internal virtual void OnCompletePauseScene() { }
    protected internal virtual void OnStartResumeScene() { }
    protected internal virtual IEnumerator? OnResumeScene() => null;
    protected internal virtual void OnCompleteResumeScene() { }
    protected internal virtual void OnStartDestroyScene() { }
    protected internal virtual IEnumerator? OnDestroyScene() => null;
    protected internal virtual void OnCompleteDestroyScene() { }

    /// <summary>The scene is open and the player has it.</summary>
    protected internal virtual void Idle(CancellationToken cancellationToken) { }

    /// <summary>Replaces this scene and all above it. The task ends with the transition.</summary>
    public Task<GameScene> Change(Type sceneClass, object? prm = null)
        => Transition.Await<GameScene>(done => Manager.Change(this, sceneClass, prm, done));

    /// <inheritdoc cref="Change(Type, object?)"/>
    public Task<T> Change<T>(object? prm = null) where T : GameScene
        => Transition.Await<T>(done => Manager.Change(this, typeof(T), prm, done));

    /// <summary>Opens a scene on top of all others. The task ends with the transition.</summary>
    public Task<GameScene> Push(Type sceneClass, object? prm = null)
        => Transition.Await<GameScene>(done => Manager.Push(sceneClass, prm, done));

    /// <inheritdoc cref="Push(Type, object?)"/>
    public Task<T> Push<T>(object? prm = null) where T : GameScene
        => Transition.Await<T>(done => Manager.Push(typeof(T), prm, done));

    /// <summary>
    /// Ends this scene and all above it; then the scenes that remain hear of the event. Asked again, nothing more
    /// happens, and the lowest scene stays.
    /// </summary>
    protected Task Complete(object? eventValue = null, object? prm = null)
        => Leaving ??= Transition.Await<GameScene?>(done => Manager.Exit(this, eventValue, prm, done));

    internal void CancelIdle() => idleToken.Cancel();

    protected override void OnDestroy()
    {
        idleToken.Dispose();
        m_AliveTask.TrySetResult(true);
    }
}
