using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>Everything behind the gear.</summary>
public sealed class UISettingTop : UISettingScreen<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Setting/SettingTop";

    /// <summary>Their names name the texts of the buttons.</summary>
    public enum MenuType { Game, System, Account, Help, Information, Data, ReturnToTitle, Inquiry, SNS, All }

    [Serializable]
    public struct ButtonData
    {
        public MenuType MenuType;
        public SceneObject Root;
        public Label Text;
        public Image Icon;
        public Button Button;
        public SceneObject? Badge;
    }

    public ButtonData[] buttonDatas = [];

    protected override void Setup(AppUIStackerDefaultParam? param)
    {
        SetupWindow(Text(TextIdSetting.Top_Title));
        foreach (var data in buttonDatas)
        {
            data.Root.SetActive(data.MenuType != MenuType.SNS || UISettingSNSDialog.IsAnywhere);
            if (TitleOf(data.MenuType) is { } text)
                data.Text.Text = text;
            data.Button.Click.Add(() => OnClick(data.MenuType));
        }
        UpdateBadge();
    }

    internal static string? TitleOf(MenuType type) => TextNamed($"Top_Button_{type}");

    public void UpdateBadge()
    {
        foreach (var data in buttonDatas)
            if (data.MenuType == MenuType.Information)
                data.Badge.SetActiveCheck(ServerDataManager.I.UserMessageSummary is { HasUnreadMessage: true });
    }

    public void OnClick(MenuType type)
    {
        switch (type)
        {
            case MenuType.Game or MenuType.System:
                Open<UISettingDetail>(UISettingDetail.AssetPath, new UISettingDetail.Param { MenuType = type });
                break;
            case MenuType.Account when Account.Reachable.Count == 0:
                Open<UIAccountRegister>(UIAccountRegister.AssetPath);
                break;
            case MenuType.Account:
                Open<UISettingAccountRegistMigration>(UISettingAccountRegistMigration.AssetPath);
                break;
            case MenuType.Help:
                var help = new UIDialogWebView.Param(
                    WebPageUrls.Help, TitleOf(type),
                    UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false };
                Open<UIDialogWebView>(UIDialogWebView.AssetPath, help);
                break;
            case MenuType.Information:
                Open<UISettingInformation>(UISettingInformation.AssetPath);
                break;
            case MenuType.Data:
                Open<UISettingData>(UISettingData.AssetPath, new UISettingData.Param());
                break;
            case MenuType.ReturnToTitle:
                ReturnToTitle().Forget();
                break;
            case MenuType.Inquiry:
                Open<UISettingInquiryDialog>(UISettingInquiryDialog.AssetPath);
                break;
            case MenuType.SNS:
                Open<UISettingSNSDialog>(UISettingSNSDialog.AssetPath);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(type), type, "A button that leads nowhere");
        }
    }

    static async Task ReturnToTitle()
    {
        if (await Ask(UIDialog.Type.OKNo, TextIdSetting.System_ReturnToTitle_Message) == UIDialog.Result.YES)
            AppGameScene.ReturnTitle();
    }
}
