namespace Mewkin2;

/// <summary>The web pages that the game shows, below the web base of the API's address.</summary>
public static class WebPageUrls
{
    public const string Help = "help";
    public const string Contact = "inquiry";
    public const string Terms = "tos/terms";
    public const string PrivacyPolicy = "tos/privacy";
    public const string Commercial = "tos/commercial";
    public const string Merchandising = "tos/merchandising-any";
    public const string Payments = "tos/payments";
    public const string Fund = "tos/fund";
    public const string Lisence = "tos/license";
    public const string Message = "message/list";
    public const string LotterySchedule = "lottery/schedule";
    public const string RubyDetail = "gold/detail";
}
