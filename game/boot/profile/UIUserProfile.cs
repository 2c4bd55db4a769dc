/*
 * Fills the player's card from what ServerDataManager holds and hands name, icon and records to
 * child components. OnOpen loads the texts before it writes any of them; the record list then
 * loads on its own, and opening does not wait for it. A new name goes to the server first, and the
 * card then shows whatever name ServerDataManager has. currentIconInfo keeps the icon on show, so
 * that the icon editor can be opened with it.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's card: name, picture, id, and what has been done on the island.</summary>
public sealed class UIUserProfile : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Profile/UserProfile";
    const int DefaultProfileIconId = 9;

    static readonly Category[] texts = [Category.UserProfile];

    public UITransitionBase transition = null!;
    public UIUserNameEdit userNameEdit = null!;
    public UIUserRecordList recordList = null!;
    public Label userIdText = null!;
    public Button userIdCopyButton = null!;
    public UIProfileIcon profileIcon = null!;

    ProfileIcon? currentIconInfo;

    static INetworkManager Network => ServiceLocator<INetworkManager>.Instance;
    static string UserCode => ServerDataManager.I.UserSearchingIndex?.UserCode ?? "";
    static string UserName => ServerDataManager.I.User?.Name ?? "";

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable(texts, static error => Faults.Warn(error.Message)));
        userNameEdit.Setup(new UIUserNameEdit.SetupParam { Name = UserName, OnNameChanged = name => OnRenameComplete(name).Forget() });
        var chosen = ServerDataManager.I.User?.ProfileIconId ?? 0;
        // An id below 1 counts as no choice: 0, which also stands for a missing user, becomes 9,
        // while 12 stays 12.
        ChangeProfileIcon(ServerDataManager.I.ProfileIcon.Get(chosen < 1 ? DefaultProfileIconId : chosen));
        // Without a code the label shows a waiting text, and the copy button is off because there
        // is nothing to copy yet.
        userIdText.Text = UserCode.Length > 0 ? UserCode : Text(TextIdUserProfile.PreparationUserID);
        userIdCopyButton.Interactable = UserCode.Length > 0;
        recordList.Setup().Forget();
    }

    protected override void OnDestroy() => TextHolder.I.Unload(texts);

    public void OnClickBack() => OnEscape(null);

    /// <summary>
    /// The finally block also runs when the request throws, so the name field does not stay locked.
    /// The card may have been closed during the wait, hence IsAlive.
    /// </summary>
    async Task OnRenameComplete(string name)
    {
        try
        {
            await Network.RequestAwaitable(new UserChangeNameApi { Param = { Name = name } }, isSheild: true);
        }
        finally
        {
            // The server has the last word: a refused name gives way to the old one.
            if (this.IsAlive())
            {
                userNameEdit.SetShowName(UserName);
                userNameEdit.SetInteractable(true);
            }
        }
    }

    public void OnClickCopyUserId()
    {
        Utility.CopyToClipboard(UserCode);
        CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdCommon.CommonDialogTitle), Text(TextIdUserProfile.CopyUserID)).Forget();
    }

    public void OnClickOpenEditProfileIconUI()
    {
        var param = new UIEditProfileIcon.Param
        {
            onChangeProfileIcon = ChangeProfileIcon,
            userSettingIcon = currentIconInfo,
            IsDialog = true,
        };
        Stacker!.Open<UIEditProfileIcon>(UIEditProfileIcon.AssetPath, param).Forget();
    }

    /// <summary>
    /// Stores and shows the icon in one step. OnOpen and the icon editor both come through here, so
    /// the field and the picture cannot drift apart.
    /// </summary>
    void ChangeProfileIcon(ProfileIcon? icon) => profileIcon.ChangeIcon(currentIconInfo = icon);
}
