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
    public UIMewkinManekin mewkin = null!;
    public UIMewkinDetailName titleLabel = null!;
    public Image rarityIcon = null!;
    public UIItemPrice price = null!;

    /// <summary>Degrees for each pixel of a drag.</summary>
    public float rotateValue = 0.6f;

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
        rarityIcon.Sprite = CommonUI.I.GetCharaRaritySprite(chara.Rarity);
        mewkin.Setup(new UIMewkinManekin.Param { CharaId = chara.CharaId, SkinId = this.param.CharaSkinId, ModelSet = chara.CharaModelSet });
        price.Setup(this.param.Package);
        ShopCounter.ShowPurse(this.param.Package);
        LoadTapSequence().Forget();
        return null;
    }

    public override IEnumerator? OnClose()
    {
        ShopCounter.PutPurseAway(param.Package);
        return null;
    }

    async Task LoadTapSequence() => tapActionSequences = await ServiceLocator<IContentLoader>.Instance.LoadAsync<SequenceGroup>(AssetBundlePath_TapAction);

    public void OnPushThumbnail() => mewkin.Mewkin.OrNull()?.ShowOff(tapActionSequences);

    public void OnDrag(PointerEvent e)
    {
        if (mewkin.Mewkin.OrNull() is { } shown)
            shown.CachedTransform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, -e.Delta.X * rotateValue * MathF.PI / 180);
    }

    public void Buy()
    {
        IsPlayCancelSE = false;
        OnEscape(() => param.OnBuy?.Invoke(param.Name));
    }
}
