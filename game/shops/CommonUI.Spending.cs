/*
 * Asks for consent before a purchase, as far as the player's settings demand it: first a yes-or-no
 * dialog, then the parental password. AgreeToSpend loads the texts that the dialogs need, runs
 * them in turn, and unloads the texts however it ends; without settings it returns true with no
 * question.
 */
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// What grown-ups want to be asked before anything is spent. Whoever has set nothing is asked nothing.
public partial class CommonUI
{
    static UserSetting? Wishes => ServerDataManager.I.UserSetting;

    public static bool IsSpendingGuarded => Wishes is { IsStopper: true } or { IsParentPassword: true };

    public async Task<bool> AgreeToSpend()
    {
        Category[] texts = [Category.Setting, Category.RubyShop];
        await TextHolder.I.LoadAwaitable(texts);
        try
        {
            // A no in the first dialog ends it here, and the password isn't asked for.
            return (Wishes is not { IsStopper: true } || await AskStopper()) && (Wishes is not { IsParentPassword: true } || await AskForPassword());
        }
        finally
        {
            TextHolder.I.Unload(texts);
        }
    }

    async Task<bool> AskStopper()
        => await OpenDialogAsync(UIDialog.Type.YesNo, TextHolder.I.Get(Category.Setting, TextIdSetting.System_Stopper), TextHolder.I.Get(Category.RubyShop, TextIdRubyShop.Stopper_Confirm_Message), "OK") == UIDialog.Result.YES;

    /// <summary>The server judges it, and lets the player buy one thing. After a wrong one, there is another try.</summary>
    async Task<bool> AskForPassword()
    {
        // Completed by a password the server accepts or by escape, whichever comes first.
        var answer = new TaskCompletionSource<bool>();
        await Stacker.Open<UISettingDetailPassword>(UISettingDetailPassword.AssetPath, new UISettingDetailPassword.Param
        {
            enableFader = true, canHideAnimation = false, Labels = [TextHolder.I.Get(Category.Setting, TextIdSetting.System_Password_Label3) ?? ""],
            OnChangePassword = (password, _, close) => Judge(password, close).Forget(), OnEscape = () => answer.TrySetResult(false),
        });
        return await answer.Task;

        async Task Judge(string password, Action close)
        {
            // A null answer leaves the dialog open for another try. TrySetResult is false if
            // escape came first, and then close isn't called.
            if (await NetworkManager.Ask(new UserSettingConfirmParentalPasswordApi { Param = { Password = password } }) is null || !answer.TrySetResult(true))
                return;
            close();
        }
    }
}
