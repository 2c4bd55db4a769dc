using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>A feature that the player opens from the island. The island stays in view behind it, so that nothing fades.</summary>
public abstract class FeatureScene : AppGameScene
{
    public override FadeConfig GetFadeConfig() => FadeConfig.NONE;

    /// <summary>The island below leads back to the title.</summary>
    protected override void OnReturnTitle() => Complete(AbstractEvent.ReturnTitle).Forget();

    protected static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;
}

/// <summary>Leads to one screen, and is of no use before that screen exists.</summary>
public interface IOpensScreen
{
    /// <param name="param">What the scene is opened with.</param>
    static abstract string ScreenFor(object? param);
}
