/*
 * Opens the photo screen, whose back button completes the scene.
 */
namespace Mewkin2;

/// <summary>The player takes photographs of the island.</summary>
public sealed class PhotoUIScene : FeatureScene, IOpensScreen
{
    public static string ScreenFor(object? param) => PhotoUI.AssetPath;

    protected override async Task OnCreateSceneImpl()
        => await OpenScreen<PhotoUI>(PhotoUI.AssetPath, new PhotoUI.Param { OnBackButton = () => Complete() });

    protected override async Task OnDestroySceneImpl()
    {
        // Awaited first, so that the menu and the header come back only after the screen has
        // closed.
        await CloseScreen();
        Hud?.OpenMenu(isImmediate: true);
        Hud?.ChangeVisible(TransitionAnchor.Header);
    }
}
