using Vorneth.CanvasUIExtension;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>A feature that the player opens from the island. The island stays in view behind it, so that nothing fades.</summary>
public abstract class FeatureScene : AppGameScene
{
    IStackableUI? opened;

    public override FadeConfig GetFadeConfig() => FadeConfig.NONE;

    /// <summary>The island below leads back to the title.</summary>
    protected override void OnReturnTitle() => Complete(AbstractEvent.ReturnTitle).Forget();

    protected static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    /// <summary>Opens the screen that the feature is about. The feature ends with it, however the player leaves.</summary>
    protected async Task<T> OpenScreen<T>(string assetPath, AppUIStackerDefaultParam? param) where T : class
    {
        var screen = await GameUI.I.Stacker.Open<T>(assetPath, param);
        opened = screen as IStackableUI;
        if (opened is not null)
            LeaveWith(opened).Forget();
        return screen;
    }

    /// <summary>For features that may end while their screen is still open.</summary>
    protected async Task CloseScreen()
    {
        if (opened is not null && GameUI.I.Stacker.Peek == opened)
            await GameUI.I.Stacker.Pop();
    }

    async Task LeaveWith(IStackableUI screen)
    {
        try
        {
            await Wait.Until(() => !GameUI.IsValid || !GameUI.I.Stacker.Holds(screen), IdleToken);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        await Complete();
    }
}
