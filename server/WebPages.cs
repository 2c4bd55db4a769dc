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
        [WebPageUrls.RubyDetail] = Soon,
    };

    static readonly Lazy<string> frame = new(static () => Read("frame"));

    public static void AddTo(IEndpointRouteBuilder routes)
    {
        foreach (var (address, page) in pages)
        {
            var shown = Show(Read(page));
            routes.MapGet("/web/" + address, () => shown);
        }
    }

    /// <param name="page">What stands in the frame that all pages have.</param>
    public static IResult Show(string page) => Results.Content(frame.Value.Replace("{page}", page), "text/html; charset=utf-8");

    static string Read(string page)
    {
        using var file = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream($"pages/{page}.html")!);
        return file.ReadToEnd();
    }
}
