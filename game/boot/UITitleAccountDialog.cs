/*
 * Offers the sign-in services that can be reached, and a migration number as another way. A
 * service button goes through TryLogIn to LogIn, which gets a token from the provider; Switch then
 * exchanges it at the server for a user token and hands that to AccountSwitch. One busy flag is
 * shared by both ways and by closing, so that they exclude one another.
 */
using System.Collections;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using VornethNative;

namespace Mewkin2;

/// <summary>Brings a player from another device back, by an outside service.</summary>
public sealed class UITitleAccountDialog : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Title/Title_Dialog_Account";

    public UITransitionBase transition = null!;
    public UIWindow window = null!;
    public ServiceButton[] serviceButtons = [];

    [Serializable]
    public struct ServiceButton
    {
        public LinkSnsId Type;
        public SceneObject Root;
    }

    /// <summary>Also once the dialog is closing.</summary>
    bool isBusy;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        foreach (var button in serviceButtons)
            button.Root.SetActive(Account.Reachable.Contains(button.Type));
        window.Setup("アカウント", null, null, OnCancel);
        return null;
    }

    public void OnClickLine() => TryLogIn(LinkSnsId.Line);
    public void OnClickFacebook() => TryLogIn(LinkSnsId.Facebook);
    public void OnClickApple() => TryLogIn(LinkSnsId.Siwaimplicit);
    public void OnClickGoogle() => TryLogIn(LinkSnsId.Google);

    /// <summary>By a number that was made on the other device.</summary>
    public void OnClickCode()
    {
        if (isBusy)
            return;
        isBusy = true;
        // Opening isn't awaited, so the flag stays set until the number screen calls OnClose.
        // Without that callback the buttons and cancel here would do nothing from then on.
        var param = new UIAccountLoginMigrationNumber.Param
        {
            enableFader = true, canHideAnimation = false, OnClose = () => isBusy = false,
        };
        Stacker!.Open<UIAccountLoginMigrationNumber>(UIAccountLoginMigrationNumber.AssetPath, param).Forget();
    }

    void TryLogIn(LinkSnsId provider)
    {
        // LogIn sets the flag before its first await, so a quick second tap already finds it set.
        if (!isBusy)
            LogIn(provider).Forget();
    }

    async Task LogIn(LinkSnsId provider)
    {
        isBusy = true;
        try
        {
            (bool Success, string? Token) signIn;
            // Touches are held off only while the provider is asked; they must be back before the
            // error dialog, which waits for a tap.
            using (CommonUI.KeepTouchesOff())
                signIn = await ServiceLocator<IAccount>.Instance.GetSNSToken(provider);
            if (signIn.Success)
                await Switch(provider, signIn.Token!);
            else
                await Tell(TextIdTitle.AccountLoginError);
        }
        finally
        {
            // Also reached when the sign-in or the request throws, so the player can try again.
            isBusy = false;
        }
    }

    static async Task Switch(LinkSnsId provider, string token)
    {
        var account = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new AccountAuthAuthSnsApi { Param = { SnsId = provider, SnsInfo = token } }, isSheild: true);
        await AccountSwitch.To(account.UserToken, Text(TextIdCommon.CommonDialogTitle));
    }

    static Task Tell(TextIdTitle body)
        => CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdCommon.CommonDialogTitle), Text(body));

    public void OnCancel() => OnEscape(null);

    public void OnInquiry(string text) => SystemBrowser.Open(Text(TextIdTitle.AccountLoginInquiryMailto));

    public override void OnEscape(Action? onComplete)
    {
        if (isBusy)
        {
            // The dialog stays open, yet the callback still runs, so its caller isn't left
            // waiting.
            onComplete?.Invoke();
            return;
        }
        isBusy = true;
        base.OnEscape(onComplete);
    }
}
