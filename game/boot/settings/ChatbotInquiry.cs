using System.Text.Encodings.Web;
using Vorneth.Net;
using VornethNative;

namespace Mewkin2;

/// <summary>Those who answer questions, on a page outside the game.</summary>
public static class ChatbotInquiry
{
    /// <summary>Up to the value that the game adds; <c>MEWKIN_INQUIRY_PAGE</c> names it.</summary>
    static string URL => AppSettings.Get("INQUIRY_PAGE", "");

    /// <summary>Tells them who asks, and on which device. False when there is no such page: the game has one of its own.</summary>
    public static bool Open()
    {
        var who = string.Join(
            '|', ServerDataManager.I.UserSearchingIndex?.SupportId ?? "", AppInfo.OperatingSystem, AppInfo.Version,
            AppInfo.DeviceModel);
        return URL.Length > 0 && SystemBrowser.Open(URL + UrlEncoder.Default.Encode(who));
    }
}
