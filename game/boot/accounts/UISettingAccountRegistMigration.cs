/*
 * Links this island to outside sign-in services and unlinks it again. Setup shows the buttons of
 * the reachable services and fetches the linked ids from the server; a click then links or
 * unlinks, depending on whether the id is in linkSnsIds. Loading and clicks all run through Do,
 * which lets one piece of work run at a time and redraws the check marks when it ends. The list
 * changes only after the server has answered.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>By which outside services the player finds back to this island from another device.</summary>
public sealed class UISettingAccountRegistMigration : UISettingScreen<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Setting/SettingAccountRegistMigration";

    [Serializable]
    public struct SnsButton
    {
        public LinkSnsId Type;
        public Button Button;
        public SceneObject OnCheckObject;
    }

    public SnsButton[] snsButtons = [];

    /// <summary>None until the server has told them.</summary>
    List<LinkSnsId> linkSnsIds = [];

    bool isBusy;

    static INetworkManager Network => ServiceLocator<INetworkManager>.Instance;

    protected override void OnCreate()
    {
        foreach (var button in snsButtons)
            button.Button.Click.Add(() => OnClick(button.Type));
    }

    protected override void Setup(AppUIStackerDefaultParam? param)
    {
        foreach (var button in snsButtons)
            button.Button.Owner.SetActive(Account.Reachable.Contains(button.Type));
        // Draws what is known before the request below has answered; Do draws the marks again once
        // the ids have come.
        SetupLinkSnsButtons();
        SetupWindow(Text(TextIdSetting.SNSAccount_Title));
        Do(async () => linkSnsIds = [.. (await Network.RequestAwaitable(new AccountAuthGetSnsIdsApi(), isSheild: true)).SnsIds ?? []])
            .Forget();
    }

    public void SetupLinkSnsButtons()
    {
        foreach (var button in snsButtons)
            button.OnCheckObject.SetActive(IsLinkedSns(button.Type));
    }

    public bool IsLinkedSns(LinkSnsId type) => linkSnsIds.Contains(type);

    /// <summary>Nobody leaves meanwhile; whatever comes of it, the screen can be left afterwards and shows what holds.</summary>
    async Task Do(Func<Task> work)
    {
        // Work that arrives meanwhile is dropped, not queued, so a tap during the first loading
        // has no effect.
        if (isBusy)
            return;
        isBusy = true;
        try
        {
            await work();
        }
        finally
        {
            isBusy = false;
            // The screen may have been destroyed while the work was awaited, and its objects must
            // not be touched then.
            if (this.IsAlive())
                SetupLinkSnsButtons();
        }
    }

    public void OnClick(LinkSnsId type) => Do(() => IsLinkedSns(type) ? UnregistSns(type) : RegistSns(type)).Forget();

    async Task RegistSns(LinkSnsId type)
    {
        (bool Success, string? Token) signIn;
        using (CommonUI.KeepTouchesOff())
            signIn = await ServiceLocator<IAccount>.Instance.GetSNSToken(type);
        // A failed sign-in short-circuits, so the server is not asked and the failure text is
        // shown.
        var isLinked = signIn.Success
            && (await Network.RequestAwaitable(
                new AccountAuthRegisterSnsApi { Param = { SnsId = type, SnsInfo = signIn.Token } }, isSheild: true)).Result;
        if (isLinked)
            linkSnsIds.Add(type);
        // Do redraws only after the dialog below is dismissed, so the mark is brought up to date
        // here, before the player reads the result.
        SetupLinkSnsButtons();
        await Ask(
            UIDialog.Type.OK,
            isLinked ? TextIdSetting.SNSAccount_Register_Success_Body : TextIdSetting.SNSAccount_Register_Fail_Body);
    }

    async Task UnregistSns(LinkSnsId type)
    {
        // The OK button of this kind of dialog is reported as YES; any other result leaves the
        // link alone.
        if (await Ask(UIDialog.Type.OKNo, TextIdSetting.SNSAccount_UnRegister_Confirm_Body) != UIDialog.Result.YES)
            return;
        using (CommonUI.KeepTouchesOff())
            await ServiceLocator<IAccount>.Instance.Logout(type);
        if (!(await Network.RequestAwaitable(new AccountAuthUnregisterSnsApi { Param = { SnsId = type } }, isSheild: true)).Result)
            return;
        linkSnsIds.Remove(type);
        SetupLinkSnsButtons();
        await Ask(UIDialog.Type.OK, TextIdSetting.SNSAccount_UnRegister_Success_Body);
    }

    protected override bool TryLeave() => !isBusy;
}
