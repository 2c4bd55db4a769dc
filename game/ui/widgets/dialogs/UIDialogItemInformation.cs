using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells what a package of the shop is.</summary>
public sealed class UIDialogItemInformation : AppStackableUIBase<UIDialogItemInformation.Param>
{
    public const string AssetPath = "UI/Common/Dialog/Dialog_Explanation/Dialog_ItemInfomaition";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public ShopItemPackage ItemPackage { get; set; } = null!;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Image iconImage = null!;
    public Label nameText = null!;
    public Label infoText = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(null, OnClickClose);
        if (param is not null)
            Init(param);
        return null;
    }

    public void Init(Param param)
    {
        (nameText.Text, infoText.Text) = (param.ItemPackage.PackageName, param.ItemPackage.PackageDescription);
        iconImage.Enabled = false;
        param.ItemPackage.GetIcon(iconImage.ShowLoaded);
    }

    public void OnClickClose() => OnEscape(null);
}
