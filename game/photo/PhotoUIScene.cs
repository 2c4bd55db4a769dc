namespace Mewkin2;

/// <summary>The player takes photographs of the island.</summary>
public sealed class PhotoUIScene : FeatureScene
{
    protected override async Task OnCreateSceneImpl()
        => await OpenScreen<PhotoUI>(PhotoUI.ASSET_PATH, new PhotoUI.Param { OnBackButton = () => Complete() });

    protected override async Task OnDestroySceneImpl()
    {
        await CloseScreen();
        Hud?.OpenMenu(isImmediate: true);
        Hud?.ChangeVisible(TransitionAnchor.Header);
    }
}
