using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// Some players may spend only so much a month. Whoever reaches that reads it here, and can ask why.
public sealed partial class UIRubyShopTop
{
    const int OverchargeErrorCode = 5002;

    /// <summary>Every other failure is told as everywhere.</summary>
    async Task<bool> OnAPIError(ErrorType errorType, int errorCode)
    {
        if (errorType != ErrorType.Notification || errorCode != OverchargeErrorCode)
            return false;
        await OpenOverchargeDialog();
        return true;
    }

    public static async Task OpenOverchargeDialog()
    {
        var (title, body) = (Text(TextIdCommon.CommonDialogTitle), Text(TextIdRubyShop.Overcharge_Confirm_Message));
        if (await CommonUI.I.OpenDialogAsync(UIDialog.Type.YesNo, title, body, "OK") != UIDialog.Result.YES || ChatbotInquiry.Open())
            return;
        var page = new UIDialogWebView.Param(
            WebPageUrls.Contact, UISettingTop.TitleOf(UISettingTop.MenuType.Inquiry),
            UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false };
        await CommonUI.I.Stacker.Open<UIDialogWebView>(UIDialogWebView.AssetPath, page);
    }

    void GiveErrorsBack()
    {
        if (CommonUI.GetInstance() is { } ui && ui.OwnAPIErrors == OnAPIError)
            ui.OwnAPIErrors = null;
    }

    protected override void OnDestroy() => GiveErrorsBack();
}
