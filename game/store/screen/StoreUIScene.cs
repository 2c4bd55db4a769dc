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

    protected override void OnStartDestroySceneImpl()
    {
        StoreCustomerControl.Current?.ResetField();
        ShowStore(false);
    }

    /// <summary>A customer is there. Nobody waits for one whose order is gone.</summary>
    public void ArrivedMewkin(StoreCustomerMewkin? customer)
    {
        if (!customer.IsAlive() || GetPeekUI() is not UIStoreTop screen)
            return;
        if (ServerDataManager.I.UserStore.GetOrder(customer.userStoreOrderId) is { } order)
            screen.InviteOrderMewkin(order, isWarp: false, isFirst: false);
        else
            StoreCustomerControl.Current?.Remove(customer);
    }

    static void ShowStore(bool isOpen)
    {
        ServiceLocator<IPostEffectManager>.Instance?.DOFWeight = isOpen ? 0f : 1f;
        CameraManager.I.GamePostEffect?.StoreSceneWeight = isOpen ? 1f : 0f;
    }
}
