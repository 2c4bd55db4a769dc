/*
 * Registers the calls of a puzzle game from start to finish, each handed to a PuzzleGames made for
 * the player.
 */
namespace Server;

static class PuzzleEndpoints
{
    public static void AddPuzzle(this ApiEndpoints api)
    {
        // Registered with an empty handler, so the call is accepted but changes nothing here.
        api.Do(new PuzzleTopApi(), static (_, _) => { });
        api.Answer(new PuzzleStartApi(), (player, request) => new PuzzleGames(player).Start(request.UserPuzzlePassId));
        api.Answer(new PuzzleRetryApi(), (player, request) => new PuzzleGames(player).Retry(request.UserPuzzleId, request.UseRuby));
        api.Do(new PuzzleUseSkillApi(), (player, request) => new PuzzleGames(player).UseSkill(request.UserPuzzleId, request.SkillId));
        api.Answer(new PuzzleFinishApi(), (player, request) => new PuzzleGames(player).Finish(request));
        // Upgrade returns a whole pass, of which only the id is sent.
        api.Answer(new PuzzleUpgradePassApi(), (player, request) => new PuzzleUpgradePassResponse
        {
            UpgradedUserPuzzlePassId = new PuzzleGames(player)
                .Upgrade(request.UserPuzzlePassId, request.TargetPuzzlePassId).UserPuzzlePassId,
        });
    }
}
