using Multilingual;

namespace Mewkin2;

/// <summary>Somebody knows who would like to move to the island.</summary>
public sealed class MewkinShopUIScene : FeatureScene
{
    static readonly Category[] texts = [Category.MewkinShopUI, Category.ShopUI, Category.MewkinDetailUI];

    ClearedField? field;

    protected override async Task OnCreateSceneImpl()
    {
        field = await ClearedField.For(UIMewkinShopTop.AssetPath, NPCID.MEWKIN_SHOP_KEEPER_ID);
        Hud?.ChangeVisible(TransitionAnchor.Header);
        await TextHolder.I.LoadAwaitable(texts, static _ => ReturnTitle());
        CameraManager.I.Control.StartShopView(new CameraControlStateShopView.Param(
            ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(NPCID.MEWKIN_SHOP_KEEPER_ID)));
        await OpenScreen<UIMewkinShopTop>(UIMewkinShopTop.AssetPath, null);
    }

    protected override Task OnDestroySceneImpl()
    {
        TextHolder.I.Unload(texts);
        field?.Dispose();
        CameraManager.I.Control.SetDefaultState();
        return Task.CompletedTask;
    }
}
