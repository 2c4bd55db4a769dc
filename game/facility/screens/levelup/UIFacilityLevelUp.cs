using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Offers the next level of a house: what it brings, and what it takes.</summary>
public sealed class UIFacilityLevelUp : AppStackableUIBase<UIFacilityLevelUp.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public IUserFacility UserFacility = null!;
        public IFacilityLevel Next = null!;

        /// <summary>The server has raised the house, and the dialog is gone.</summary>
        public Action? OnLevelUp;
    }

    public const string AssetPath = "UI/Assign/LevelUp/FacilityLevelUp";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIFacilityNextLevelInfo info = null!;
    public UIRecipeMaterialList materials = null!;
    public Label coinText = null!;
    public Button levelUpButton = null!;

    Param param = null!;
    bool isSending;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(WorkTexts.Get(TextIdFacilityAndExpedition.Facility_LevelUp_Title), null, null, () => OnEscape(null));
        info.Setup(this.param.UserFacility, this.param.Next);
        materials.Setup(Array.ConvertAll(this.param.Next.NeedItems ?? [], static item => new RecipeMaterial(item.ItemId, item.Amount)));
        coinText.Text = Utility.FormatNumber(this.param.Next.NeedCoin);
        levelUpButton.Interactable = CanPay(this.param.Next);
        return null;
    }

    /// <summary>The player is far enough and has all that it takes.</summary>
    public static bool CanPay(IFacilityLevel level)
        => level.CanLevelUp && ServerDataManager.I.User?.Coin >= level.NeedCoin
            && Array.TrueForAll(level.NeedItems ?? [], static item => ServerDataManager.I.UserItem.Get(item.ItemId)?.UsableAmount >= item.Amount);

    public void OnClickLevelUp()
    {
        if (!isSending)
            Request().Forget();
    }

    async Task Request()
    {
        isSending = true;
        try
        {
            await param.Next.RequestApi(param.UserFacility.UserFacilityId, param.Next.Level);
            OnEscape(param.OnLevelUp);
        }
        finally
        {
            isSending = false;
        }
    }
}
