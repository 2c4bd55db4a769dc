using Mewkin2.Net;
using Server;
using Vorneth.CanvasUIExtension;

namespace App.Shows;

/// <summary>The questions before somebody spends rubies or money, and what passes tell.</summary>
static class MoneyShows
{
    static void Ask<T>(string path, AppUIStackerDefaultParam param, Action? prepare = null) where T : class, IStackableUI
    {
        SamplePlayer.Open();
        prepare?.Invoke();
        (ServerDataManager.I.UserSetting ??= new UserSetting()).PurchaseLimitation = AgeLimits.All;
        param.enableFader = true;
        CommonUI.I.Stacker.Open<T>(path, param);
    }

    [Show("age-question")]
    static void AskAge() => Ask<UIAgeVerificationInputDialog>(UIAgeVerificationInputDialog.AssetPath, new AppUIStackerDefaultParam());

    [Show("age-repeated")]
    static void RepeatAge()
        => Ask<UIAgeVerificationConfirmDialog>(UIAgeVerificationConfirmDialog.AssetPath, new UIAgeVerificationConfirmDialog.Param
        {
            year = "2001", month = "4",
        });

    [Show("age-limit")]
    static void TellLimit() => Ask<UIAgeVerificationAboveThresholdDialog>(
        UIAgeVerificationAboveThresholdDialog.AssetPath, new UIAgeVerificationAboveThresholdDialog.Param { ChargeLimit = 5000 });

    [Show("overcharge")]
    static void TellOvercharge()
    {
        SamplePlayer.Open();
        UIRubyShopTop.OpenOverchargeDialog().Forget();
    }

    [Show("ruby-payment")]
    static void Pay() => Ask<UIContinuousBuyConfirm>(UIContinuousBuyConfirm.AssetPath, new UIContinuousBuyConfirm.Param
    {
        Price = 45, PriceType = ItemCategory.FreeStarRuby,
    });

    [Show("building-costs")]
    static void TellCosts() => Ask<UIDialogShopBuildInfo>(
        UIDialogShopBuildInfo.AssetPath, new UIDialogShopBuildInfo.Param { PlanningData = new GameTables().Plans[0] });

    [Show("pass-store")]
    static void ShowStorePass() => Ask<UISubscriptionStoreBonus>(UISubscriptionStoreBonus.AssetPath, new AppUIStackerDefaultParam(),
        static () => SavePass(SubscriptionPassType.TokenAmountUp, "おてつだい パス", "おきゃくさんが、船の きっぷを もっと くれます。"));

    [Show("pass-gifts")]
    static void ShowGiftPass() => Ask<UISubscriptionLoginBonus>(UISubscriptionLoginBonus.AssetPath, new AppUIStackerDefaultParam(),
        static () => SavePass(SubscriptionPassType.LoginBonus, "まいにち パス", "まいにち、もうひとつ おくりものが とどきます。"));

    /// <summary>Nobody can buy one here.</summary>
    static void SavePass(SubscriptionPassType type, string name, string description)
    {
        var data = ServerDataManager.I;
        data.SubscriptionPass.Save([new SubscriptionPass
        {
            SubscriptionPassId = 1, Type = type, Name = name, Description = description, ValidTerm = 30, WebViewUrl = "",
        }]);
        var tables = new GameTables();
        data.SubscriptionPassLoginBonus.Save([
            new SubscriptionPassLoginBonus { SubscriptionPassId = 1, LoginBonus = tables.LoginBonuses[0] },
        ]);
        data.PuzzlePass.Save(tables.Fixed.PuzzlePass);
        data.UserSubscriptionPass.Save([new UserSubscriptionPass
        {
            UserSubscriptionPassId = "pass",
            SubscriptionPassId = 1,
            Amount = 1,
            ActivatedAt = DateTime.UtcNow.AddDays(-12),
        }]);
    }
}
