namespace Server;

/// <summary>How an island gets from one computer to another.</summary>
static class AccountEndpoints
{
    public static void AddAccount(this ApiEndpoints api, Suitcase suitcase)
    {
        api.Answer(new AccountAuthCreateMigrationNumberApi(), (player, request) =>
        {
            var parcel = player.Island.Suitcase.Begin(request.MigrationPassword, request.ReadLessons);
            player.GiveUpMove();
            player.Parcels.Add(parcel);
            return new AccountAuthCreateMigrationNumberResponse { MigrationNumber = parcel.Number, ExpireAt = parcel.ExpireAt };
        });
        api.Do(new AccountAuthDeleteMigrationNumberApi(), (player, _) => player.GiveUpMove());
        api.AnswerAnyone(new AccountAuthAuthMigrationNumberApi(), async request =>
        {
            var opened = await suitcase.Open(request.MigrationNumber, request.MigrationPassword);
            return caller => caller.Arrive(request, opened);
        });
        // No outside service can be asked whether a sign-in is genuine: none is accepted, and none is linked.
        api.Answer(new AccountAuthGetSnsIdsApi(), (_, _) => new AccountAuthGetSnsIdsResponse { SnsIds = [] });
        api.Answer(new AccountAuthRegisterSnsApi(), (_, _) => new AccountAuthRegisterSnsResponse { Result = false });
        api.Answer(new AccountAuthUnregisterSnsApi(), (_, _) => new AccountAuthUnregisterSnsResponse { Result = true });
    }
}
