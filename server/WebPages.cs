using System.Reflection;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>The pages that the game shows in its web view. They are plain: headings, paragraphs and lists.</summary>
static class WebPages
{
    const string Payments = "payments";

    static readonly Dictionary<string, string> pages = new()
    {
        ["news/important"] = "important",
        [WebPageUrls.Terms] = "terms",
        [WebPageUrls.PrivacyPolicy] = "privacy",
        [WebPageUrls.Help] = "help",
        [WebPageUrls.Contact] = "inquiry",
        [WebPageUrls.Commercial] = "money",
        [WebPageUrls.Merchandising] = "money",
        [WebPageUrls.Payments] = Payments,
        [WebPageUrls.Fund] = Payments,
        [WebPageUrls.Lisence] = "license",
        ["shop/packages"] = "packages",
        ["shop/weekly"] = "weekly",
        ["shop/passes"] = "passes",
    };

    static readonly Lazy<string> frame = new(static () => Read("frame"));

    public static void AddTo(Routes routes, ApiEndpoints api)
    {
        foreach (var (address, page) in pages)
            routes.AddPage(address, context => Show(context, Read(page)));
        // Of the player who asks.
        api.AddPage(WebPageUrls.Message, static player => new LetterBox(player).Read(), "messageUnreadCount:0");
        api.AddPage(
            WebPageUrls.RubyDetail,
            static player => $"<h1>スタールビーの うちわけ</h1><ul><li>もらった ルビー　{player.Gold.FreeGold}</li></ul><p>レベルが あがったときや、おねがいの おれいに もらった ものです。</p>");
    }

    /// <param name="context">Who asks.</param>
    /// <param name="page">What stands in the frame that all pages have.</param>
    /// <param name="message">What it tells the game as soon as it is seen.</param>
    public static Task Show(HttpContext context, string page, string message = "")
        => Routes.Send(
            context.Response, StatusCodes.Status200OK, "text/html; charset=utf-8",
            Encoding.UTF8.GetBytes(frame.Value.Replace("{message}", message).Replace("{page}", page)));

    internal static string Read(string page)
    {
        using var file = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream($"pages/{page}.html")!);
        return file.ReadToEnd();
    }
}
