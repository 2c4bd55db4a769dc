/*
 * Opens the storage screen and limits taps on objects from the scene's creation until its
 * destruction, which has to lift the limit again.
 */
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The store room, with all that the player has put away.</summary>
public sealed class ItemStorageUIScene : FeatureScene, IOpensScreen
{
    const string Storage = "UI/ItemList/ItemStorage";

    public static string ScreenFor(object? param) => Storage;

    protected override Task OnCreateSceneImpl()
    {
        InputManager.I.IsLimitTapObject = true;
        // What Open returns isn't awaited, so creation ends without waiting for it.
        GameUI.I.Stacker.Open<IStackableUI>(Storage, new AppUIStackerDefaultParam { enableFader = true });
        return Task.CompletedTask;
    }

    protected override Task OnDestroySceneImpl()
    {
        InputManager.I.IsLimitTapObject = false;
        return Task.CompletedTask;
    }
}
