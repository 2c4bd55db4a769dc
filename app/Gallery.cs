using System.Net;
using System.Text;
using Engine.Rendering;

namespace App;

/// <summary>
/// Photographs everything that can be shown, and lays it all on one page, each
/// picture with its name and the words that are hard to read.
/// </summary>
static class Gallery
{
    const string Style = "body{background:#FFF6E0;color:#6B4A32;font:14px sans-serif;display:flex;flex-wrap:wrap;gap:16px}figure{margin:0}figcaption{width:0;min-width:100%}img{display:block;height:400px;border-radius:12px}";

    /// <summary>Portraits are drawn into pictures of their own first, one a frame.</summary>
    const int FramesDrawn = 30;

    /// <summary>
    /// Only of the shows whose names begin as asked for; commas part several
    /// beginnings. Those that measure are nothing to look at.
    /// </summary>
    public static void Make(IReadOnlyDictionary<string, Action> shows, Options options)
    {
        var page = new StringBuilder($"<!doctype html><meta charset=utf-8><title>Mewkin</title><style>{Style}</style>");
        var quality = QualityManager.Mode;
        var wanted = options.Show?.Split(',') ?? [""];
        foreach (var (name, build) in shows.Where(show => wanted.Any(start => show.Key.StartsWith(start, StringComparison.Ordinal))
            && !show.Key.StartsWith("bench-", StringComparison.Ordinal)))
        {
            var file = name.Replace('/', '_') + ".png";
            var remarks = "";
            _ = new World();
            using var window = new Window("Mewkin", options.Width, options.Height);
            var loop = new GameLoop(window);
            // Some shows change it.
            QualityManager.Mode = quality;
            try
            {
                build();
                PlayOn(options.Frames);
                ImageFile.SavePng(FilmStrip.Take(loop, FramesDrawn, options.Moments), Path.Combine(options.Gallery!, file));
                remarks = string.Concat(SmallPrint.Find().Select(static remark => $"<br><small>{WebUtility.HtmlEncode(remark)}</small>"));
            }
            catch (Exception error)
            {
                Faults.Report($"{name}: {error}");
            }
            page.Append(
                $"\n<figure><a href=\"{file}\"><img loading=lazy src=\"{file}\"></a><figcaption>{name}{remarks}</figcaption></figure>");
        }
        World.End();
        File.WriteAllText(Path.Combine(options.Gallery!, "index.html"), page.ToString());
    }

    /// <summary>Without drawing it, but not quicker than pictures and sounds can be read.</summary>
    static void PlayOn(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            World.Current.Step(1 / 30f);
            Thread.Sleep(10);
        }
    }
}
