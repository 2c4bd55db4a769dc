using System.Reflection;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>The pages that the game shows in its web view. They are plain: headings, paragraphs and lists.</summary>
static class WebPages
{
    const string Soon = "soon";

    static readonly Dictionary<string, string> pages = new()
    {
        ["news/release"] = "news",
        ["news/important"] = "important",
        [WebPageUrls.Terms] = "terms",
        [WebPageUrls.PrivacyPolicy] = "privacy",
        [WebPageUrls.Help] = "help",
        [WebPageUrls.Contact] = Soon,
        [WebPageUrls.Commercial] = Soon,
        [WebPageUrls.Payments] = Soon,
        [WebPageUrls.Fund] = Soon,
        [WebPageUrls.Lisence] = "license",
        [WebPageUrls.Message] = Soon,
        [WebPageUrls.LotterySchedule] = Soon,
        [WebPageUrls.RubyDetail] = Soon,
    };

    public static void AddTo(IEndpointRouteBuilder routes)
    {
        string frame = Read("frame");
        foreach (var (address, page) in pages)
        {
            string html = frame.Replace("{page}", Read(page));
            routes.MapGet("/web/" + address, () => Results.Content(html, "text/html; charset=utf-8"));
        }
    }

    static string Read(string page)
    {
        using var file = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream($"pages/{page}.html")!);
        return file.ReadToEnd();
    }
}
