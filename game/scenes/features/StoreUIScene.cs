/*
 * Swaps the island's DOFWeight for the store's post effect while the store is open, and leaves the
 * screens to the base class.
 */
namespace Mewkin2;

/// <summary>The store's screens, in the engine scene that holds their frame.</summary>
public sealed class StoreUIScene : FullScreenUIScene
{
    public sealed class FullScreenStoreUIParam : FullScreenUIParam;

    public override string GetRequiredEngineSceneName() => "Game/Scene/StoreUI";

    protected override Task OnCreateSceneImpl()
    {
        ShowStore(true);
        return base.OnCreateSceneImpl();
    }

    /// <summary>
    /// Swapped back as destruction starts, not when it is over.
    /// </summary>
    protected override void OnStartDestroySceneImpl() => ShowStore(false);

    static void ShowStore(bool isOpen)
    {
        // Closing sets fixed values, 1 here and 0 below, not those from before; a missing manager
        // or effect is passed over.
        ServiceLocator<IPostEffectManager>.Instance?.DOFWeight = isOpen ? 0f : 1f;
        CameraManager.I.GamePostEffect?.StoreSceneWeight = isOpen ? 1f : 0f;
    }
}
