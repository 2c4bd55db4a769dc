namespace Mewkin2;

/// <summary>The store room, with all that the player has put away.</summary>
public sealed class ItemStorageUIScene : FeatureScene
{
    Holds.Hold? tapLimit;

    protected override async Task OnCreateSceneImpl()
    {
        tapLimit = InputManager.I.LimitTaps();
        await OpenItemStargeUI();
    }

    Task OpenItemStargeUI() => OpenScreen<UIItemStorage>(UIItemStorage.AssetPath, new AppUIStackerDefaultParam { enableFader = true });

    protected override Task OnDestroySceneImpl()
    {
        tapLimit?.Dispose();
        return Task.CompletedTask;
    }
}
