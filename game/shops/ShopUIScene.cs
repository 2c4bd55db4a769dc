using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The item shop: only its keeper is left on the field, and the camera turns there.</summary>
public sealed class ShopUIScene : FeatureScene
{
    public sealed class Parameter
    {
        /// <summary>The tab that is open first.</summary>
        public ShopItemCategory? TopCategory;

        /// <summary>What is looked at closely right away.</summary>
        public int? OpenDetailId;

        public bool IsDecoSeries;
    }

    static readonly Category[] texts = [Category.ShopUI];

    ClearedField? field;

    protected override async Task OnCreateSceneImpl()
    {
        SoundManager.GetInstance()?.MixerControl.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, 1f);
        field = await ClearedField.For(UIShopTop.AssetPath, NPCID.SHOP_KEEPER_ID);
        Hud?.ChangeVisible(TransitionAnchor.Header);
        // Without its words the shop could not tell what anything costs.
        await TextHolder.I.LoadAwaitable(texts, static _ => ReturnTitle());
        await Wait.Until(static () => GameUI.I.editButtons is not { IsGone: false, IsCompleteBuy: false }, IdleToken);
        MoveCamera();
        await OpenShopUI();
    }

    async Task OpenShopUI()
    {
        var wish = Param as Parameter ?? new Parameter();
        await OpenScreen<UIShopTop>(UIShopTop.AssetPath, new UIShopTop.Param
        {
            TopCategory = wish.TopCategory,
            OpenDetailId = wish.OpenDetailId,
            IsDecoSeries = wish.IsDecoSeries,
        });
    }

    static void MoveCamera()
    {
        var keeper = ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(NPCID.SHOP_KEEPER_ID);
        CameraManager.I.Control.StartShopView(new CameraControlStateShopView.Param(keeper));
    }

    protected override Task OnDestroySceneImpl()
    {
        TextHolder.I.Unload(texts);
        SoundManager.GetInstance()?.MixerControl.TransitionToPrev(1f);
        field?.Dispose();
        CameraManager.I.Control.SetDefaultState();
        return Task.CompletedTask;
    }
}
