using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>The game's scenes: one transition at a time, with the engine scenes they need and the game's fades.</summary>
public class AppGameSceneManager : GameSceneManager
{
    public sealed class AppSharedEngineScene : SharedEngineScene;

    /// <summary>Null before the program has opened its first scene.</summary>
    public static AppGameSceneManager? Instance => I as AppGameSceneManager;

    public SimpleFadeController SimpleFadeController { get; } = new();

    protected override void Init()
    {
        AppLog.Init();
        // Scenes change while the fades cover the screen, so they come first.
        AddComponent(new AppSharedEngineScene());
        AddComponent(SimpleFadeController);
    }

    protected override bool LockTransition() => true;
    protected override Type GetBootScene() => typeof(BootScene);

    public static bool Dispatch(string eventName, object? param = null) => I?.Dispatch(eventName, param) ?? false;

    public static bool Dispatch<T>(T eventValue, object? param = null) where T : struct, Enum => I?.Dispatch(eventValue, param) ?? false;

    /// <inheritdoc cref="SimpleFadeController.Cover"/>
    public Task FadeOut(FadeArgument look) => Covered = Cover(look);

    /// <summary>Whoever uncovers the screen waits for this first: a cover on its way would come after it.</summary>
    public Task Covered { get; private set; } = Task.CompletedTask;

    async Task Cover(FadeArgument look)
    {
        if (SimpleFadeController.Cover(look) is not { } steps)
            return;
        var fading = StartRoutine(steps);
        await Wait.Until(() => fading.Done, DestroyToken);
    }

    /// <summary>The open scenes, the top one first.</summary>
    public GameScene[] GetStackingScene() => [.. Scenes];

    public GameScene? GetPeekScene() => Top;

    /// <summary>Whether a scene of exactly this class is open.</summary>
    public bool IsStacked(Type sceneClass) => Scenes.Any(scene => scene.GetType() == sceneClass);

    public bool IsStacked<T>() => IsStacked(typeof(T));
}
