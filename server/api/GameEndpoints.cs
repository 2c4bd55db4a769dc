/*
 * Registers the provision call, with which a client learns whether its tables are out of date, and
 * the calls that list and load tables. Provision and loading go through AnswerAnyone and use no
 * player.
 */
namespace Server;

/// <summary>What a client asks before anything else, and the tables that it keeps.</summary>
static class GameEndpoints
{
    /// <summary>
    /// Versions are compared as text, so any difference at all asks for an update.
    /// </summary>
    public static void AddGame(this ApiEndpoints api, GameClock clock, FixedTables tables, ContentFiles content)
        => api.AnswerAnyone(new GameProvisionApi(), (caller, _) => new GameProvisionResponse
        {
            AssetManifestHash = content.ManifestHash, FixedDataUpdate = caller.FixedDataVersion != $"{tables.Version}",
            ServerTime = clock.Now,
        });

    public static void AddFixedData(this ApiEndpoints api, FixedTables tables)
    {
        api.Answer(
            new FixedDataCheckVersionApi(),
            (_, _) => new FixedDataCheckVersionResponse { FixedDataSummaries = tables.Summaries, FixedDataVersion = tables.Version });
        // A hash for which Find returns null is refused as not found.
        api.AnswerAnyone(
            new FixedDataLoadApi(),
            (_, request) => new FixedDataLoadResponse { FixedDataList = tables.Find(request.Hash) ?? throw Refusal.NotFound() });
    }
}
