using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Somebody who would like to live on the island. A tap makes it show what it can do.</summary>
public sealed class UIShopTopInlineChara : UIShopTopInlineBase
{
    public UIMewkinManekin mewkinManekin = null!;

    SequenceGroup? tapActionSequences;

    public override void Setup(ShopItemPackage package)
    {
        base.Setup(package);
        descriptionText?.Text = package.PackageDescription is { Length: > 0 } words
            ? words
            : Text(Multilingual.TextIdShopUI.Popup_Mewkin_Message);
        mewkinManekin.Setup(package);
        LoadTapSequence().Forget();
    }

    async Task LoadTapSequence() => tapActionSequences ??= await ServiceLocator<IContentLoader>.Instance.LoadAsync<SequenceGroup>(
        UIMewkinShopNotice.AssetBundlePath_TapAction);

    public void OnPushThumbnail() => mewkinManekin.Mewkin.OrNull()?.ShowOff(tapActionSequences);
}
