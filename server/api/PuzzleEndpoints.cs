namespace Server;

static class PuzzleEndpoints
{
    public static void AddPuzzle(this ApiEndpoints api)
    {
        api.Answer(new PuzzleTopApi(), (player, _) => new PuzzleTopResponse
        {
            // Start and end of a game keep this back, so that the client can count it down when it wants to.
            UserStorage = new UserStorage
            {
                UserPuzzlePass = [.. player.PuzzlePasses],
                UserPuzzleSkill = [.. player.PuzzleSkills],
                UserPuzzle = player.PuzzleRecords.First(),
            },
        });
        api.Answer(new PuzzleStartApi(), (player, request) => new PuzzleGames(player).Start(request.UserPuzzlePassId));
        api.Answer(new PuzzleRetryApi(), (player, request) => new PuzzleGames(player).Retry(request.UserPuzzleId, request.UseRuby));
        api.Do(new PuzzleUseSkillApi(), (player, request) => new PuzzleGames(player).UseSkill(request.UserPuzzleId, request.SkillId));
        api.Answer(new PuzzleFinishApi(), (player, request) => new PuzzleGames(player).Finish(request));
        api.Answer(new PuzzleUpgradePassApi(), (player, request) => new PuzzleUpgradePassResponse
        {
            UpgradedUserPuzzlePassId = new PuzzleGames(player)
                .Upgrade(request.UserPuzzlePassId, request.TargetPuzzlePassId).UserPuzzlePassId,
        });
    }
}
