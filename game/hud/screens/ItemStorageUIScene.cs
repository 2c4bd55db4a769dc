namespace Mewkin2;

/// <summary>The store room, with all that the player has put away.</summary>
public sealed class ItemStorageUIScene : FeatureScene
{
    protected override async Task OnCreateSceneImpl()
    {
        InputManager.I.IsLimitTapObject = true;
        await OpenItemStargeUI();
    }

    Task OpenItemStargeUI() => OpenScreen<UIItemStorage>(UIItemStorage.AssetPath, new AppUIStackerDefaultParam { enableFader = true });

    protected override Task OnDestroySceneImpl()
    {
        InputManager.I.IsLimitTapObject = false;
        return Task.CompletedTask;
    }
}
