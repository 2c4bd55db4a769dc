using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Shows the player the news when there are some since the last visit. What was there on the first day is none.</summary>
public static class Bulletin
{
    public static void Tell(Player player)
    {
        var diary = player.Diary;
        // A page on which something has only ended tells nothing new.
        var news = Array.ConvertAll(NewsPage.PartsOf(player.Tables, player.Clock.Today), MarkOf);
        var important = MarkOf(WebPages.Read("important"));
        var hasNews = diary.NewsRead != "" && !Array.TrueForAll(news, diary.NewsRead.Contains);
        var isImportant = diary.ImportantNewsRead != "" && diary.ImportantNewsRead != important;
        (diary.NewsRead, diary.ImportantNewsRead) = (string.Concat(news), important);
        if (!player.User.IsTutorialEnd)
            return;
        // Both stand on the same screen, which opens once.
        if (isImportant)
            Add(GeneralPurposePopupType.ImportantNewsWebView, "news/important");
        else if (hasNews)
            Add(GeneralPurposePopupType.NewsWebView, "news/release");

        void Add(GeneralPurposePopupType type, string page)
            => player.Notices.Add(new GeneralPurposePopup
            {
                AppearTiming = PopupAppearTiming.AfterLevelUp, Type = type, Title = "", Content = page,
            });
    }

    static string MarkOf(string page) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(page)).AsSpan(0, 8));
}
