/*
 * Registers the calls for names, registration, the player's whole state, deletion and the profile.
 * Checking a name and registering go through AnswerAnyone, as there may be no player yet.
 */
namespace Server;

static class UserEndpoints
{
    public static void AddUser(this ApiEndpoints api)
    {
        api.AnswerAnyone(new UserValidateNameApi(), (_, request) =>
        {
            // Called for its check alone: the returned name is dropped, and an empty response
            // means that it passed.
            Arrival.CheckName(request.Name);
            return new UserValidateNameResponse();
        });
        api.AnswerAnyone(new UserRegisterApi(), (caller, request) =>
        {
            // The response stays empty because the caller keeps the newcomer and the token, and
            // Conclude adds the newcomer's id to the answer.
            caller.Register(request.Name);
            return new UserRegisterResponse();
        });
        api.Answer(new UserTopApi(), (player, _) =>
        {
            // Has to come before Everything, so that what it changes is in the state sent.
            Arrival.Return(player);
            return new UserTopResponse
            {
                ServerTime = player.Clock.Now,
                MasterStorage = player.Tables.Master,
                UserStorage = player.Everything(),
            };
        });
        api.Do(new UserChangeNameApi(), (player, request) => player.User.Name = Arrival.CheckName(request.Name));
        api.Answer(new UserDeleteUserApi(), (player, _) =>
        {
            player.Leave();
            return new UserDeleteUserResponse { IsCompleted = true };
        });
        api.AddProfile();
    }

    static void AddProfile(this ApiEndpoints api)
    {
        api.Answer(new UserProfileApi(), (player, _) => new UserProfileResponse { UserRecords = Profile.Of(player) });
        api.Answer(
            new UserProfileIconListApi(),
            (player, _) => new UserProfileIconListResponse { ProfileIconIds = Profile.IconsOf(player) });
        // An icon outside the player's own list throws before the assignment, so the old icon
        // stays.
        api.Do(
            new UserChangeProfileIconApi(),
            (player, request) => player.User.ProfileIconId = Profile.IconsOf(player).Contains(request.ProfileIconId)
                ? request.ProfileIconId
                : throw Refusal.NotFound());
    }
}
