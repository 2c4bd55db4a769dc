using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// What grown-ups set, for every device of the player.
public static partial class SettingUtil
{
    /// <summary>Dialogs of the settings bear the common title.</summary>
    public static string ErrorDialogTitle => Text(TextIdCommon.CommonDialogTitle);

    public static bool FamilyCheckEnable => ServerDataManager.I.UserSetting is { IsParentPassword: true };

    public static bool IsBirthdayKnown => ServerDataManager.I.UserSetting is { IsBirthday: true };

    public static bool StopperEnable
    {
        get => ServerDataManager.I.UserSetting is { IsStopper: true };
        set => ServiceLocator<INetworkManager>.Instance.Request(
            new UserSettingSetStopperApi { Param = { Stopper = value } }, isShield: true);
    }

    /// <summary>
    /// Sets the password, or takes it away from somebody who knows it. False when
    /// the server refused, which the player was told.
    /// </summary>
    public static async Task<bool> SetFamilyCheckEnable(bool on, string password, string confirmation)
    {
        var network = ServiceLocator<INetworkManager>.Instance;
        AppResponse? answer = on
            ? await network.RequestAwaitable(new UserSettingSetParentalPasswordApi
            {
                IgnoreError = true,
                Param = { Password = password, ConfirmPassword = confirmation },
            }, isSheild: true)
            : await network.RequestAwaitable(
                new UserSettingResetParentalPasswordApi { IgnoreError = true, Param = { Password = password } }, isSheild: true);
        if (answer is null)
            await TellWrongPassword();
        return answer is not null;
    }

    public static Task TellWrongPassword()
        => CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, ErrorDialogTitle, Text(TextIdSetting.System_Password_Miss));
}
