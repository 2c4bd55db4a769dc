/*
 * Registers the calls for the stopper, the parental password, the birthday and opinions. Setting,
 * resetting and confirming the password work on the player's FamilyLocks, and the first two also
 * keep IsParentPassword in step with that list. The handlers use First on Settings, so a player
 * must have an entry there.
 */
namespace Server;

/// <summary>What grown-ups set, and what players write to us.</summary>
static class SettingEndpoints
{
    /// <summary>
    /// Counted as string.Length: 400 passes, while 401, an empty text and null are refused.
    /// </summary>
    const int LongestOpinion = 400;

    public static void AddSettings(this ApiEndpoints api)
    {
        api.Do(new UserSettingSetStopperApi(), (player, request) => player.Settings.First().IsStopper = request.Stopper);
        api.Do(new UserSettingSetParentalPasswordApi(), (player, request) =>
        {
            // Only one lock may exist, so a new password needs a reset first. Both checks come
            // before any change.
            if (player.FamilyLocks.Count > 0 || request.Password != request.ConfirmPassword)
                throw Refusal.NotPossible();
            player.FamilyLocks.Add(FamilyLock.Of(request.Password));
            player.Settings.First().IsParentPassword = true;
        });
        api.Do(new UserSettingResetParentalPasswordApi(), (player, request) =>
        {
            // No lock and a wrong password are refused alike, before the lock and its flag are
            // cleared.
            if (player.FamilyLocks.FirstOrDefault() is not { } closed || !closed.OpensWith(request.Password))
                throw Refusal.NotPossible();
            player.FamilyLocks.Remove(closed);
            player.Settings.First().IsParentPassword = false;
        });
        api.Do(new UserSettingConfirmParentalPasswordApi(), (player, request) =>
        {
            if (player.FamilyLocks.FirstOrDefault() is not { } closed || !closed.OpensWith(request.Password))
                throw new Refusal("パスワードが ちがうみたいです。");
            // Confirming leaves the lock in the list and only marks it open.
            closed.IsOpen = true;
        });
        api.Answer(new UserSettingConfirmBirthdayApi(), static (player, request) => new UserSettingConfirmBirthdayResponse
        {
            PurchaseAgeLimitation = AgeLimits.Of(player.Clock.Today, request.Year, request.Month),
        });
        api.Answer(new UserSettingRegisterBirthdayApi(), static (player, request) =>
        {
            // The bracket is worked out before the flag is set, so a throw there leaves the
            // birthday still to be registered. A second registration is refused.
            var bracket = AgeLimits.Of(player.Clock.Today, request.Year, request.Month);
            if (player.Settings.First().IsBirthday)
                throw Refusal.NotPossible();
            player.Settings.First().IsBirthday = true;
            return new UserSettingRegisterBirthdayResponse { PurchaseAgeLimitation = bracket };
        });
        // There is nobody behind a server on the player's own machine but the mayor.
        api.Do(new OpinionPostApi(), static (player, request) => new LetterBox(player)
            .Answer(request.Body is { Length: > 0 and <= LongestOpinion } words ? words : throw Refusal.NotPossible()));
    }
}
