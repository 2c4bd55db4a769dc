/*
 * Changes the stack of scenes during the call and plays the transition afterwards as a routine.
 * Change, Push and Exit update m_Scenes and hand the steps to UnderLock, which runs them, settles
 * a new scene and reports the end through Transition. RunChange, RunPush and RunExit are plain
 * methods around an inner iterator, so their first lines run at once and the steps later. A caller
 * therefore sees the new top before the old scenes are destroyed.
 */
using System.Collections;

namespace Vorneth.SceneManagement;

public abstract partial class GameSceneManager
{
    /// <summary>Replaces the source and all above it; without a source, all scenes. The transition runs after the call.</summary>
    /// <exception cref="InvalidOperationException">The source has left the stack.</exception>
    public GameScene Change(GameScene? source, Type sceneClass, object? prm = null, Action? onComplete = null)
        => Change(source, sceneClass, prm, (_, _) => onComplete?.Invoke());

    /// <inheritdoc cref="Change(GameScene?, Type, object?, Action?)"/>
    public T Change<T>(GameScene? source, object? prm = null, Action? onComplete = null) where T : GameScene
        => (T)Change(source, typeof(T), prm, onComplete);

    /// <summary>Opens a scene on top. The transition runs after the call.</summary>
    public GameScene Push(Type sceneClass, object? prm = null, Action? onComplete = null)
        => Push(sceneClass, prm, (_, _) => onComplete?.Invoke());

    /// <inheritdoc cref="Push(Type, object?, Action?)"/>
    public T Push<T>(object? prm = null, Action? onComplete = null) where T : GameScene
        => (T)Push(typeof(T), prm, onComplete);

    /// <summary>
    /// Removes a scene and all above it, then offers the event to those that remain. Nothing happens for the lowest
    /// scene, nor for one that is gone already.
    /// </summary>
    public void Exit(GameScene scene, object? eventValue = null, object? value = null, Action? onComplete = null)
        => Exit(scene, eventValue, value, (_, _) => onComplete?.Invoke());

    internal GameScene Change(GameScene? source, Type sceneClass, object? prm, Transition.Ended ended)
    {
        // Checked before Prepare, so that a refused call creates no scene. For a source that isn't
        // on the stack, PopChildren would empty it.
        if (source is not null && !m_Scenes.Contains(source))
            throw new InvalidOperationException($"{source.GetType().Name} has left and can't open {sceneClass.Name} in its place");
        var next = Prepare(sceneClass, prm);
        // The old scenes are popped while the arguments are evaluated, before RunChange pushes the
        // next one; otherwise PopChildren would take that one too.
        StartRoutine(RunChange(PopChildren(source), next, new Transition(this, next, ended)));
        return next;
    }

    internal GameScene Push(Type sceneClass, object? prm, Transition.Ended ended)
    {
        var next = Prepare(sceneClass, prm);
        StartRoutine(RunPush(next, new Transition(this, next, ended)));
        return next;
    }

    internal void Exit(GameScene scene, object? eventValue, object? value, Transition.Ended ended)
    {
        var eventName = SceneEventHandlerAttribute.Resolve(eventValue);
        // A stack is enumerated from the top, so Last is the lowest scene.
        if (!m_Scenes.Contains(scene) || scene == m_Scenes.Last())
        {
            Log.Warning("{0} can't be left: it is the lowest scene or gone already", scene.GetType().Name);
            // The caller still hears of an end, with neither scene nor error, so that a task made
            // by Transition.Await completes.
            ended(null, null);
            return;
        }
        // Raised during the call and lowered when the transition finishes, so IsExiting also
        // covers the wait for the lock.
        exits++;
        StartRoutine(RunExit(PopChildren(scene), eventName, value, new Transition(this, null, (next, error) =>
        {
            exits--;
            ended(next, error);
        })));
    }

    GameScene Prepare(Type sceneClass, object? prm)
    {
        var scene = (GameScene)Owner.Add(sceneClass);
        // Fills the cache now, so that the first event doesn't wait for reflection.
        Handlers.Of(sceneClass);
        (scene.Manager, scene.Param) = (this, prm);
        m_Components.OnPrepareScene(scene);
        // Kept in a local before the stack changes, since Top may already be the new scene when
        // OnPrepare runs.
        var previous = Top;
        // Runs on the scene's own routine beside the transition, so a fault is reported but
        // doesn't become a CreationError.
        scene.StartRoutine(new GuardedSteps(() => scene.OnPrepare(previous), error => Faults.Report(error, scene, "OnPrepare")));
        return scene;
    }

    /// <summary>Takes the scene and all above it off the stack, the topmost first; all scenes when none is given.</summary>
    List<GameScene> PopChildren(GameScene? scene)
    {
        var popped = new List<GameScene>();
        // With title, island and feature from the bottom up, the island yields feature and island
        // and leaves the title. Null equals no scene, so the loop runs until the stack is empty.
        while (m_Scenes.TryPop(out var top))
        {
            popped.Add(top);
            if (top == scene)
                break;
        }
        return popped;
    }

    IEnumerator RunChange(List<GameScene> lastScenes, GameScene next, Transition transition)
    {
        m_Scenes.Push(next);
        return UnderLock(transition, Steps());

        IEnumerator Steps()
        {
            // Every token is cancelled before the first step, so that work waiting on one hears of
            // it before its scene is destroyed.
            foreach (var scene in lastScenes)
                transition.Guard(scene.CancelIdle);
            yield return m_Components.Run(transition, c => c.OnStartChangeTransition(next, lastScenes));
            yield return DestroyScenes(lastScenes, transition);
            yield return m_Components.Run(transition, c => c.OnMiddleOfTransition(next));
            yield return transition.Create(next.OnStartCreateScene, next.OnCreateScene);
            yield return transition.Create(next.OnCompleteCreateScene);
            yield return m_Components.Run(transition, c => c.OnFinishChangeTransition(next, lastScenes));
        }
    }

    IEnumerator RunPush(GameScene next, Transition transition)
    {
        // Read before the push, as Top is the new scene afterwards. The covered scene is only
        // paused; its IdleToken stays live.
        var last = Top;
        m_Scenes.Push(next);
        return UnderLock(transition, Steps());

        IEnumerator Steps()
        {
            yield return m_Components.Run(transition, c => c.OnStartPushTransition(next, last));
            if (last is not null)
                yield return transition.Run(last.OnStartPauseScene, last.OnPauseScene, last.OnCompletePauseScene);
            yield return m_Components.Run(transition, c => c.OnMiddleOfTransition(next));
            yield return transition.Create(next.OnStartCreateScene, next.OnCreateScene);
            yield return m_Components.Run(transition, c => c.OnFinishPushTransition(next, last));
            yield return transition.Create(next.OnCompleteCreateScene);
        }
    }

    IEnumerator RunExit(List<GameScene> lastScenes, string? eventName, object? value, Transition transition)
    {
        var next = Top;
        return UnderLock(transition, Steps());

        IEnumerator Steps()
        {
            foreach (var scene in lastScenes)
                transition.Guard(scene.CancelIdle);
            yield return m_Components.Run(transition, c => c.OnStartExitTransition(next, lastScenes));
            yield return DestroyScenes(lastScenes, transition);
            yield return m_Components.Run(transition, c => c.OnMiddleOfTransition(next));
            // The leaving scenes are off the stack, so Dispatch can't reach them. The next scene
            // gets the event before it resumes.
            if (!string.IsNullOrEmpty(eventName))
                transition.Guard(() => Dispatch(eventName, value));
            if (next is not null)
                yield return transition.Run(next.OnStartResumeScene, next.OnResumeScene, next.OnCompleteResumeScene);
            yield return m_Components.Run(transition, c => c.OnFinishExitTransition(next, lastScenes));
        }
    }

    static IEnumerator DestroyScenes(List<GameScene> scenes, Transition transition)
    {
        foreach (var scene in scenes)
        {
            yield return transition.Run(scene.OnStartDestroyScene, scene.OnDestroyScene, scene.OnCompleteDestroyScene);
            // GameScene.OnDestroy completes the task behind GetAwaiter, so whoever awaits the
            // scene goes on only after its destroy steps.
            scene.Destroy();
        }
    }

    /// <summary>The one place where the lock is taken and released, whatever happens in between.</summary>
    IEnumerator UnderLock(Transition transition, IEnumerator steps)
    {
        // Without LockTransition transitions may overlap, hence a count and not a flag: two at
        // once make it 2, and IsBusy holds until both have ended.
        if (LockTransition())
            yield return new WaitUntil(() => m_TransitionLock == 0);
        m_TransitionLock++;
        try
        {
            yield return transition.Guard(() => steps);
        }
        finally
        {
            m_TransitionLock--;
        }
        // Null for an exit. Idle runs after the lock is released but before Finish, so the scene
        // is in use before the caller's task ends.
        if (transition.Next is { } next)
            Settle(next, transition);
        transition.Finish();
    }

    /// <summary>A scene that could not be created would leave the player with nothing to touch: it goes again.</summary>
    void Settle(GameScene next, Transition transition)
    {
        // Another call may have removed the failed scene meanwhile, and the lowest one has to stay
        // even after a fault. The removal is a transition of its own.
        if (transition.CreationError is null)
            transition.Guard(() => next.Idle(next.IdleToken));
        else if (m_Scenes.Contains(next) && next != m_Scenes.Last())
            Exit(next);
    }
}
