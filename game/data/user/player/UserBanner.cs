namespace Mewkin2.Net;

/// <summary>A banner of the main screen.</summary>
[Serializable]
public partial class UserBanner
{
    public BannerPlaceType PlaceType;
    public int OrderNumber;
    public string AssetName;
    public BannerType Type;
    public BannerActionType ActionType;
    public string? ActionParameter;
    public string? WebViewUrl;
}

public enum BannerPlaceType
{
    Menu = 1,
}

public enum BannerType
{
    Lottery = 1,
    Event = 2,
    Announcement = 3,
    Campaign = 4,
}

/// <summary>What a tap on the banner does.</summary>
public enum BannerActionType
{
    None = 0,
    WebView = 1,
    NewsWebView = 2,
    Browser = 3,
    Transition = 4,
}
