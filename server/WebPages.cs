using System.Reflection;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>The pages that the game shows in its web view. They are plain: headings, paragraphs and lists.</summary>
static class WebPages
{
    const string Money = "money";

    static readonly Dictionary<string, string> pages = new()
    {
        ["news/important"] = "important",
        [WebPageUrls.Terms] = "terms",
        [WebPageUrls.PrivacyPolicy] = "privacy",
        [WebPageUrls.Help] = "help",
        [WebPageUrls.Contact] = "inquiry",
        [WebPageUrls.Commercial] = Money,
        [WebPageUrls.Payments] = Money,
        [WebPageUrls.Fund] = Money,
        [WebPageUrls.Lisence] = "license",
        ["shop/packages"] = "packages",
        ["shop/weekly"] = "weekly",
        ["shop/passes"] = "passes",
    };

    static readonly Lazy<string> frame = new(static () => Read("frame"));

    public static void AddTo(IEndpointRouteBuilder routes, ApiEndpoints api)
    {
        foreach (var (address, page) in pages)
        {
            var shown = Show(Read(page));
            routes.MapGet("/web/" + address, shown.ExecuteAsync);
        }
        // Of the player who asks.
        api.AddPage(WebPageUrls.Message, static player => new LetterBox(player).Read(), "messageUnreadCount:0");
        api.AddPage(WebPageUrls.RubyDetail, static player => $"<h1>スタールビーの うちわけ</h1><ul><li>もらった ルビー　{player.Gold.FreeGold}</li></ul><p>どちらも おなじように つかえます。</p>");
    }

    /// <param name="page">What stands in the frame that all pages have.</param>
    /// <param name="message">What it tells the game as soon as it is seen.</param>
    public static IResult Show(string page, string message = "") => Results.Content(frame.Value.Replace("{message}", message).Replace("{page}", page), "text/html; charset=utf-8");

    internal static string Read(string page)
    {
        using var file = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream($"pages/{page}.html")!);
        return file.ReadToEnd();
    }
}
