using Engine.UI;
using Multilingual;
using VornethNative;

namespace Mewkin2;

/// <summary>Where else one hears of the island.</summary>
public sealed class UISettingSNSDialog : UISettingScreen<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Setting/SettingSNS";

    public enum SNSTYpe { X, Instagram, Youtube, Line }

    [Serializable]
    public struct SNSSetting
    {
        public Button Button;
        public SNSTYpe Type;
    }

    public Label messageText = null!;
    public SNSSetting[] snsSettings = [];

    protected override void OnCreate()
    {
        foreach (var setting in snsSettings)
        {
            setting.Button.Owner.SetActive(AddressOf(setting.Type) is not null);
            setting.Button.Click.Add(() => OnClickSNSButton(setting.Type));
        }
    }

    protected override void Setup(AppUIStackerDefaultParam? param)
    {
        SetupWindow(UISettingTop.TitleOf(UISettingTop.MenuType.SNS));
        messageText.Text = Text(TextIdSetting.SNS_Dialog_Message);
    }

    /// <summary>Without an address nobody is led here.</summary>
    public static bool IsAnywhere => Array.Exists(Enum.GetValues<SNSTYpe>(), static type => AddressOf(type) is not null);

    /// <summary>The addresses are texts, which differ from language to language.</summary>
    static string? AddressOf(SNSTYpe type) => TextNamed($"SNS_URL_{type}") is { Length: > 0 } address ? address : null;

    public static void OnClickSNSButton(SNSTYpe type) => SystemBrowser.Open(AddressOf(type));
}
