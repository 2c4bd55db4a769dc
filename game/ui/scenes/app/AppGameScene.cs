using System.Collections;
using System.Runtime.CompilerServices;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>Every scene of the game. Its steps are tasks, and it answers the events that all scenes share.</summary>
public abstract class AppGameScene : GameScene, IHasFadeConfig, IRequireEngineScene, IHasFadeArgument<FadeArgument>
{
    public enum AbstractEvent { ReturnTitle, PopScene }

    /// <summary>The player returns to the title; a scene above the lowest passes that on by completing itself with the event.</summary>
    protected abstract void OnReturnTitle();

    protected virtual void OnStartCreateSceneImpl() { }
    protected virtual Task OnCreateSceneImpl() => Task.CompletedTask;
    protected virtual void OnCompleteCreateImpl() { }
    protected virtual void OnStartPauseSceneImpl() { }
    protected virtual Task OnPauseSceneImpl() => Task.CompletedTask;
    protected virtual void OnCompletePauseSceneImpl() { }
    protected virtual void OnStartResumeSceneImpl() { }
    protected virtual Task OnResumeSceneImpl() => Task.CompletedTask;
    protected virtual void OnCompleteResumeSceneImpl() { }
    protected virtual Task OnPrepareImpl(GameScene? previousScene) => Task.CompletedTask;
    protected virtual void OnStartDestroySceneImpl() { }
    protected virtual Task OnDestroySceneImpl() => Task.CompletedTask;
    protected virtual void OnCompleteDestroySceneImpl() { }

    public virtual FadeConfig GetFadeConfig() => new(start: 0.5f, finish: 0.5f, pause: 0f, resume: 0f);
    public virtual string GetRequiredEngineSceneName() => "";
    public virtual FadeArgument GetFadeArgument() => FadeArgument.Default;

    protected internal sealed override IEnumerator? OnPrepare(GameScene? previousScene)
        => TaskSteps.Run(() => OnPrepareImpl(previousScene));
    protected internal sealed override void OnStartCreateScene() => OnStartCreateSceneImpl();
    protected internal sealed override IEnumerator? OnCreateScene() => TaskSteps.Run(OnCreateSceneImpl);
    protected internal sealed override void OnCompleteCreateScene() => OnCompleteCreateImpl();
    protected internal sealed override void OnStartPauseScene() => OnStartPauseSceneImpl();
    protected internal sealed override IEnumerator? OnPauseScene() => TaskSteps.Run(OnPauseSceneImpl);
    protected internal sealed override void OnCompletePauseScene() => OnCompletePauseSceneImpl();
    protected internal sealed override void OnStartResumeScene() => OnStartResumeSceneImpl();
    protected internal sealed override IEnumerator? OnResumeScene() => TaskSteps.Run(OnResumeSceneImpl);
    protected internal sealed override void OnCompleteResumeScene() => OnCompleteResumeSceneImpl();
    protected internal sealed override void OnStartDestroyScene() => OnStartDestroySceneImpl();
    protected internal sealed override IEnumerator? OnDestroyScene() => TaskSteps.Run(OnDestroySceneImpl);
    protected internal sealed override void OnCompleteDestroyScene() => OnCompleteDestroySceneImpl();

    [SceneEventHandler(AbstractEvent.ReturnTitle)]
    public bool OnRecvReturnTitle()
    {
        OnReturnTitle();
        return true;
    }

    [SceneEventHandler(AbstractEvent.PopScene)]
    public bool OnRecvPopScene()
    {
        // The second tap on a close button means the scene that is leaving already, not the one below it.
        if (!Manager.IsExiting)
            Complete().Forget();
        return true;
    }

    /// <summary>The log tells who wants it: it isn't always the player.</summary>
    public static void ReturnTitle([CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        Faults.Sink($"back to the title, as {Path.GetFileNameWithoutExtension(file)}.{member} asks");
        AppGameSceneManager.Dispatch(AbstractEvent.ReturnTitle);
    }

    /// <summary>
    /// Nothing can be played any more. The player hears why, unless the network has told already, and begins at the title.
    /// </summary>
    public static async Task StartAgain(Exception error)
    {
        if (error is not NetworkManager.NetworkException)
            await CommonUI.I.AskForRetry(error);
        ReturnTitle();
    }

    /// <summary>Closes the scene on top; only the lowest one stays.</summary>
    public static void PopScene() => AppGameSceneManager.Dispatch(AbstractEvent.PopScene);

    /// <summary>Closes scenes until one of exactly this class is on top.</summary>
    /// <exception cref="InvalidOperationException">There is none; only the lowest scene is left.</exception>
    public static async Task PopToScene(Type sceneClass)
    {
        var manager = AppGameSceneManager.Instance;
        while (manager?.GetPeekScene()?.GetType() != sceneClass)
        {
            if (manager is null || manager.GetStackingScene().Length < 2)
                throw new InvalidOperationException($"no {sceneClass.Name} is open");
            PopScene();
            await Wait.Until(() => !manager.IsBusy);
        }
    }

    public static Task PopToInGameScene() => PopToScene(typeof(InGameScene));
}

/// <summary>A scene that is opened with a TParam.</summary>
public abstract class AppGameScene<TParam> : AppGameScene where TParam : class
{
    public new TParam? Param => (TParam?)base.Param;
    public sealed override Type GetParamType() => typeof(TParam);
}
