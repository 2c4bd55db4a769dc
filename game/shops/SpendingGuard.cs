/*
 * Asks up to two questions before money is spent, as the user's settings demand. HasQuestions
 * tells whether there is anything to ask; Agree loads the texts, runs the questions in order and
 * gives true only if each one that is switched on was passed.
 */
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>First whether the player really wants to, and then for the family's password.</summary>
sealed class SpendingGuard : ISpendingGuard
{
    /// <summary>
    /// Read anew at each use. Without settings both patterns fail, so nothing is asked and Agree
    /// gives true.
    /// </summary>
    static UserSetting? Wishes => ServerDataManager.I.UserSetting;

    public bool HasQuestions => Wishes is { IsStopper: true } or { IsParentPassword: true };

    public async Task<bool> Agree()
    {
        Category[] texts = [Category.Setting, Category.RubyShop];
        await TextHolder.I.LoadAwaitable(texts);
        try
        {
            // A question that is switched off counts as passed. After a No to the first, && stops
            // there and the password is not asked for.
            return (Wishes is not { IsStopper: true } || await AskStopper())
                && (Wishes is not { IsParentPassword: true } || await AskForPassword());
        }
        finally
        {
            // In finally, so the texts are released after a refusal or an exception too.
            TextHolder.I.Unload(texts);
        }
    }

    static async Task<bool> AskStopper()
        => await CommonUI.I.OpenDialogAsync(
            UIDialog.Type.YesNo, Text(TextIdSetting.System_Stopper), Text(TextIdRubyShop.Stopper_Confirm_Message),
            "OK") == UIDialog.Result.YES;

    /// <summary>The server judges it, and lets the player buy one thing. After a wrong one, there is another try.</summary>
    static async Task<bool> AskForPassword()
    {
        // Shared with Judge. It stays false when the dialog is closed without a right password,
        // and that counts as a refusal.
        var isRight = false;
        await CommonUI.I.Stacker.Show<UISettingDetailPassword>(UISettingDetailPassword.AssetPath, new UISettingDetailPassword.Param
        {
            enableFader = true, canHideAnimation = false, Labels = [Text(TextIdSetting.System_Password_Label3)],
            OnChangePassword = (password, _, close) => Judge(password, close).Forget(),
        });
        return isRight;

        async Task Judge(string password, Action close)
        {
            // A password of the wrong length is turned down here without asking the server, and
            // the dialog stays open.
            if (password.Length != UISettingInputPassword.Length)
            {
                await CommonUI.I.OpenDialogAsync(
                    UIDialog.Type.OK, SettingUtil.ErrorDialogTitle, Text(TextIdSetting.System_Password_Miss_Format));
                return;
            }
            // Once one password was accepted, a further call sends nothing. A null answer leaves
            // the dialog open.
            if (isRight || await NetworkManager.Ask(new UserSettingConfirmParentalPasswordApi { Param = { Password = password } }) is null)
                return;
            // Set before closing, because the outer method reads it as soon as the dialog has
            // ended.
            isRight = true;
            close();
        }
    }
}
