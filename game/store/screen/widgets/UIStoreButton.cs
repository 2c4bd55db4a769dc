namespace Mewkin2;

/// <summary>On the main screen: straight to the counter of the store.</summary>
public sealed class UIStoreButton : Component
{
    public void OnPush()
    {
        if (!GameManager.IsCurrentScene(typeof(StoreUIScene), isContainBase: false))
            UIOpen.OpenStore();
    }
}
