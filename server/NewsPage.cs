using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>What is new on the islands: the feast of this week, the next one, and below them what everybody knows.</summary>
static class NewsPage
{
    public static void AddTo(IEndpointRouteBuilder routes, Island island)
    {
        var rest = WebPages.Read("news");
        routes.MapGet("/web/news/release", context => WebPages.Show(Feasts(island.Tables, GameClock.WeekOf(island.Clock.Today)) + rest).ExecuteAsync(context));
    }

    static string Feasts(GameTables tables, int week)
    {
        var (feast, next) = (Feast.Of(tables, week), Feast.Of(tables, week + 1));
        return $"<h1>おしらせ</h1><h2>こんしゅうは「{feast.Name}」</h2><p><small>{GameClock.Tell(GameClock.StartOfWeek(week))} から</small></p><p>{feast.Story}</p>"
            + $"<p>おねがいの「イベント」に、みんなの おねがいが とどいています。</p><h2>つぎは「{next.Name}」</h2><p><small>{GameClock.Tell(GameClock.StartOfWeek(week + 1))} から</small></p>";
    }
}
