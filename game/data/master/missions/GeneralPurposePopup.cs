namespace Mewkin2.Net;

/// <summary>A pop-up that the server asks for.</summary>
[Serializable]
public class GeneralPurposePopup
{
    public PopupAppearTiming AppearTiming;
    public GeneralPurposePopupType Type;
    public string Title;
    public string Content; // the text, or the address of the page
}

public enum PopupAppearTiming
{
    AfterLevelUp = 1,
}

public enum GeneralPurposePopupType
{
    WebView = 1,
    Text = 2,
    NewsWebView = 3,
    ImportantNewsWebView = 4,
}
