using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The present box, filled by the server's own rules.</summary>
static class PresentShows
{
    [Show("presents")]
    static void Today() => Open(days: 1);

    /// <summary>Every letter that there is, page by page.</summary>
    [Show("presents-many")]
    static void Many() => Open(days: 20);

    [Show("presents-none")]
    static void None() => Open(days: 0);

    [Show("presents-history")]
    static void History() => Open(days: 5, isHistory: true);

    [Show("presents-no-room")]
    static void NoRoom() => Tell<UIPresentBoxCannotReceiveDialog>(UIPresentBoxCannotReceiveDialog.AssetPath);

    [Show("presents-ending")]
    static void Ending() => Tell<UIPresentBoxExpireApproachingDialog>(UIPresentBoxExpireApproachingDialog.AssetPath);

    static void Tell<T>(string path) where T : class
    {
        SamplePlayer.Open();
        GameUI.I.Stacker.Open<T>(path, new AppUIStackerDefaultParam { enableFader = true });
    }

    static void Open(int days, bool isHistory = false)
    {
        SamplePlayer.Open();
        using var database = new Database(Path.Combine(AppFolders.Data, "presents.db"));
        var player = new Player(1, database, new Island(new GameTables(), new GameClock(), new Random(1)));
        var box = new PresentBox(player);
        for (var day = 0; day < days; day++)
            box.Bring(day);
        if (isHistory)
            foreach (var present in player.Presents)
                present.ReceivedAt = player.Clock.Now;
        var (presents, pages) = box.Page(1, isHistory);
        SampleIsland.Answers =
        [
            new PresentListResponse { UserPresents = presents, PageCount = pages },
            new PresentHistoryResponse { UserPresents = presents, PageCount = pages },
        ];
        GameUI.I.Stacker.Open<UIPresentBox>(
            isHistory ? UIPresentBox.HistoryAssetPath : UIPresentBox.AssetPath, new UIPresentBox.Param { enableFader = true });
    }
}
