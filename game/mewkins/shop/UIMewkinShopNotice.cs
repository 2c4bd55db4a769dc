using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One who would like to come, to be looked at from all sides. A tap makes it show what it can do.</summary>
public sealed class UIMewkinShopNotice : AppStackableUIBase<UIMewkinShopNotice.Param>, IDrag
{
    public const string AssetPath = "UI/Shop/MewkinShop_Dialog_3D_Center";
    internal const string AssetBundlePath_TapAction = "ui/mewkinshop/seqg_ui_mewkinshop_tapaction";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public ShopItemPackage Package = null!;

        /// <summary>The coat that it is to have, and what it is to be called, unless the player has a better idea.</summary>
        public int CharaSkinId;

        public string Name = "";

        /// <summary>Told its name.</summary>
        public Action<string>? OnBuy;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIMewkinShopThumbnail thumbnail = null!;
    public UIMewkinDetailName titleLabel = null!;
    public UIItemPrice price = null!;

    Param param = null!;
    SequenceGroup? tapActionSequences;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(null, () => OnEscape(null));
        var chara = ServerDataManager.I.Chara.Get(this.param.Package.GetContentId())!;
        titleLabel.Setup(this.param.Name);
        titleLabel.OnNameChanged += name => this.param.Name = name;
        thumbnail.Setup(chara, this.param.CharaSkinId, this.param.Name, isSelected: false);
        price.Setup(this.param.Package);
        LoadTapSequence().Forget();
        return null;
    }

    async Task LoadTapSequence()
        => tapActionSequences = await ServiceLocator<IContentLoader>.Instance.LoadAsync<SequenceGroup>(AssetBundlePath_TapAction);

    public void OnPushThumbnail() => thumbnail.mewkin.Mewkin.OrNull()?.ShowOff(tapActionSequences);

    public void OnDrag(PointerEvent e) => thumbnail.AddCaptureImageRotationY(-e.Delta.X / Canvas.ScaleAt(Transform));

    public void Buy()
    {
        IsPlayCancelSE = false;
        OnEscape(() => param.OnBuy?.Invoke(param.Name));
    }
}
