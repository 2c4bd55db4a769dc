using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>Tells what a decoration is, and how many of it the player has.</summary>
public sealed class UIDecoDetailDialog : UIThingDetailDialog<UIDecoDetailDialog.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public Param(Deco deco) => (Deco, IsDialog) = (deco, true);

        public Deco Deco { get; }

        /// <summary>None while the player has never had one.</summary>
        public UserDeco? UserDeco { get; init; }

        /// <summary>Tells only how many the player has, wherever they are.</summary>
        public bool IsShowBag { get; init; }

        /// <summary>Puts one up; without it there is no button for that.</summary>
        public Action<UserDeco>? OnClickBuild { get; init; }

        /// <summary>Leads to one that stands in this area; none where nothing does.</summary>
        public Action? OnClickLook { get; init; }
    }

    public const string AssetPath = "UI/FacilityDeco/DecoDetailDialog";

    public Label playDescriptionText = null!;
    public Label themeNameText = null!;
    public UIObjectSizeInfo sizeInfo = null!;

    /// <summary>Mewkins play with it.</summary>
    public SceneObject playableMark = null!;

    /// <summary>Leads to the chances that they find something there.</summary>
    public SceneObject rewardRateRoot = null!;

    /// <summary>Where the others stand.</summary>
    public UIDecoDetailUseAreaListItem[] useAreas = [];

    Param param = null!;

    /// <summary>For rewards and shops: there is nothing to do but read.</summary>
    public static void OpenDialog(int decoId, bool isShowBag = false)
    {
        if (ServerDataManager.I.Deco.Get(decoId) is { } deco)
            CommonUI.I.Stacker.Open<UIDecoDetailDialog>(AssetPath, new Param(deco)
            {
                UserDeco = ServerDataManager.I.UserDeco.GetByDecoId(decoId),
                IsShowBag = isShowBag,
            }).Forget();
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        var (deco, owned) = (this.param.Deco, this.param.UserDeco);
        Show(TextIdGame.DecoDetail_Title, deco, deco.Name);
        playDescriptionText.Text = deco.PlayDescription;
        themeNameText.Text = deco.GetTheme()?.Name ?? "";
        themeNameText.Transform.Parent!.Owner.SetActive(themeNameText.Text != "");
        sizeInfo.Setup(deco);
        itemAmountRemaining.Text = this.param.IsShowBag ? $"{owned?.Amount ?? 0}" : $"{owned?.UsableAmount ?? 0} / {owned?.Amount ?? 0}";
        playableMark.SetActiveCheck(deco.HasMotion);
        rewardRateRoot.SetActiveCheck(deco.IsDropReward);
        SetupUseAreaList(owned is { UseAmount: > 0 } ? owned.Detail : null);
        OfferToBuild(this.param.OnClickBuild is not null, owned is { UsableAmount: > 0 }, this.param.OnClickLook is not null);
        return null;
    }

    void SetupUseAreaList(IEnumerable<UserDecoUseDetail>? uses)
    {
        for (var i = 0; i < useAreas.Length; i++)
            useAreas[i].UpdateData(uses?.ElementAtOrDefault(i));
    }

    public void OnClickRewardRate()
        => Stacker!.Push<UIDecoRewardRateDialog>(UIDecoRewardRateDialog.AssetPath, new AppUIStackerDefaultParam { IsDialog = true });

    public void OnClickBuild() => param.OnClickBuild?.Invoke(param.UserDeco!);
    public void OnClickLook() => param.OnClickLook?.Invoke();
}
