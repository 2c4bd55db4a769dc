using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Shows the player the news when there are some since the last visit. What was there on the first day is none.</summary>
public static class Bulletin
{
    public static void Tell(Player player)
    {
        var diary = player.Diary;
        var (news, important) = (MarkOf(NewsPage.Write(player.Tables, player.Clock.Today)), MarkOf(WebPages.Read("important")));
        var (hasNews, isImportant) = (diary.NewsRead != "" && diary.NewsRead != news && !HasOnlyEnded(player, diary.NewsRead), diary.ImportantNewsRead != "" && diary.ImportantNewsRead != important);
        (diary.NewsRead, diary.ImportantNewsRead) = (news, important);
        if (!player.User.IsTutorialEnd)
            return;
        // Both stand on the same screen, which opens once.
        if (isImportant)
            Add(GeneralPurposePopupType.ImportantNewsWebView, "news/important");
        else if (hasNews)
            Add(GeneralPurposePopupType.NewsWebView, "news/release");

        void Add(GeneralPurposePopupType type, string page)
            => player.Notices.Add(new GeneralPurposePopup { AppearTiming = PopupAppearTiming.AfterLevelUp, Type = type, Title = "", Content = page });
    }

    /// <summary>The same page as before, but for a season's card that is over.</summary>
    static bool HasOnlyEnded(Player player, string read)
        => player.Tables.SeasonCards.Any(season => season.On(player.Clock.Today) is null && season.On(player.Clock.Today.AddDays(-1)) is not null) && read == MarkOf(NewsPage.Write(player.Tables, player.Clock.Today.AddDays(-1)));

    static string MarkOf(string page) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(page)).AsSpan(0, 8));
}
