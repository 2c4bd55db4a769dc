/*
 * Offers two ways to wipe data: clearing the caches, which ends at the title, and opening the
 * screen that deletes the account. Setup decides whether the second is available, from the
 * registration and from the opener's parameter.
 */
using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>Clears what can be fetched again, and leads to the end of the account.</summary>
public sealed class UISettingData : UISettingScreen<UISettingData.Param>
{
    public const string AssetPath = "UI/Setting/SettingData";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Not before the player is on the island.</summary>
        public bool CanDeleteAccount { get; set; } = true;
    }

    public Button accountDeleteButton = null!;

    /// <summary>Around the window.</summary>
    public Button windowOutButton = null!;

    public Label textCacheClean = null!;
    public Label textDeleteAccount = null!;

    protected override void Setup(Param? param)
    {
        SetupWindow(UISettingTop.TitleOf(UISettingTop.MenuType.Data));
        (textCacheClean.Text, textDeleteAccount.Text) = (Text(TextIdSetting.Data_CacheClean), Text(TextIdSetting.Data_DeleteAccount));
        // Only an explicit CanDeleteAccount of false blocks a registered player; a null param
        // counts as allowed. Without a registration the button is off whatever the param says.
        accountDeleteButton.Interactable = RegisterUtil.IsRegisterd() && param is not { CanDeleteAccount: false };
    }

    public void OnClickOutside() => OnEscape(null);

    public void OnClickCacheClean() => CleanCache().Forget();

    static async Task CleanCache()
    {
        // Any answer but YES leaves the caches and the screen as they are. After YES the title
        // comes last, once both caches were told to delete.
        if (await Ask(UIDialog.Type.OKNo, TextIdSetting.System_CleanCache_Message) != UIDialog.Result.YES)
            return;
        SaveDataManager.DeleteAllCache();
        CharaIconCache.DeleteAll();
        AppGameScene.ReturnTitle();
    }

    public void OnClickDeleteAccount() => CommonUI.I.Stacker.Open<UISettingDataDeleteAccount>(
        UISettingDataDeleteAccount.AssetPath, new AppUIStackerDefaultParam { enableFader = true }).Forget();
}
