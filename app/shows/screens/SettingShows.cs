/*
 * Opens the settings pages and the account screens behind them on the sample player's island. A
 * show names a screen type, its asset path and, where needed, a param, and leaves the rest to the
 * generic Open. That method sets up the player, runs an optional step, loads the texts and starts
 * the screen without waiting for it.
 */
using System.Globalization;
using Multilingual;

namespace App.Shows;

/// <summary>Everything behind the gear.</summary>
static class SettingShows
{

    [Show("settings")]
    static void Top() => Open<UISettingTop>(UISettingTop.AssetPath);

    [Show("settings-game")]
    static void Game()
        => Open<UISettingDetail>(UISettingDetail.AssetPath, new UISettingDetail.Param { MenuType = UISettingTop.MenuType.Game });

    /// <summary>
    /// Inside this class the name System finds this method before the namespace, so an expression
    /// such as System.Math.Abs wouldn't compile here.
    /// </summary>
    [Show("settings-system")]
    static void System()
        => Open<UISettingDetail>(UISettingDetail.AssetPath, new UISettingDetail.Param { MenuType = UISettingTop.MenuType.System });

    [Show("settings-information")]
    static void Information() => Open<UISettingInformation>(UISettingInformation.AssetPath);

    [Show("settings-data")]
    static void Data() => Open<UISettingData>(UISettingData.AssetPath, new UISettingData.Param());

    [Show("settings-farewell")]
    static void Farewell() => Open<UISettingDataDeleteAccount>(UISettingDataDeleteAccount.AssetPath);

    [Show("settings-inquiry")]
    static void Inquiry() => Open<UISettingInquiryDialog>(UISettingInquiryDialog.AssetPath);

    [Show("settings-letter")]
    static void Letter() => Open<UISettingInquiry_RequestFormDialog>(UISettingInquiry_RequestFormDialog.AssetPath);

    [Show("settings-elsewhere")]
    static void Elsewhere() => Open<UISettingSNSDialog>(UISettingSNSDialog.AssetPath);

    /// <summary>
    /// The two prompts go in order: choose a password, then enter it once more.
    /// </summary>
    [Show("settings-password")]
    static void Password() => Open<UISettingDetailPassword>(
        UISettingDetailPassword.AssetPath, new UISettingDetailPassword.Param { Labels = ["パスワードを きめてください", "もういちど 入れてください"] });

    [Show("account-number")]
    static void Number() => Open<UIAccountRegister>(UIAccountRegister.AssetPath);

    [Show("account-number-made")]
    static void NumberMade() => Open<UIAccountRegister>(UIAccountRegister.AssetPath, before: static () =>
    {
        SaveData.Save(UIAccountRegister.MigrationNumberKey, "482913057264");
        // The expiry lies seven days ahead of the game's own clock, so the number still counts as
        // valid. The round-trip format keeps the full moment and doesn't depend on the device's
        // language.
        SaveData.Save(
            UIAccountRegister.MigrationExpireAtKey,
            ServerDataManager.I.Time.Now.AddDays(7).ToString("O", CultureInfo.InvariantCulture));
    });

    [Show("account-secret")]
    static void Secret() => Open<UIAccountRegisterMigrationNumber>(UIAccountRegisterMigrationNumber.AssetPath);

    [Show("account-choice")]
    static void Choice() => Open<UIAccountLogin>(UIAccountLogin.AssetPath);

    [Show("account-login")]
    static void Login()
        => Open<UIAccountLoginMigrationNumber>(UIAccountLoginMigrationNumber.AssetPath, new UIAccountLoginMigrationNumber.Param());

    static void Open<T>(string path, AppUIStackerDefaultParam? param = null, Action? before = null) where T : class
    {
        SamplePlayer.Open();
        // Runs after the player is set up, because NumberMade reads the server time, and before
        // the screen opens, so that the screen finds the saved values.
        before?.Invoke();
        // One list serves all the shows here, as settings, account and title texts are needed
        // among them.
        TextHolder.I.Load([Category.Setting, Category.AccountRegister, Category.Title]);
        GameUI.I.Stacker.Open<T>(path, param ?? new AppUIStackerDefaultParam()).Forget();
    }
}
