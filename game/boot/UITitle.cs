using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;
using Vorneth.Net;

namespace Mewkin2;

/// <summary>The title's interface over the island: it reports the tap that starts the game, and opens what can be done before.</summary>
public sealed class UITitle : AppStackableUIBase<UITitle.Param>
{
    public const string AssetPath = "UI/Title/Title";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>The device has a player already.</summary>
        public bool IsRegisted { get; set; }

        public Action? OnClickAction { get; set; }
    }

    /// <summary>Seen while the title takes the starting tap; without it the buttons rest too.</summary>
    public Transform tapButton = null!;

    public Button accountButton = null!;
    public Button inquiryButton = null!;
    public Button dataSettingButton = null!;
    public Label versionText = null!;

    /// <summary>For whoever has an island, and may not get onto it any more.</summary>
    public Button accountDeleteButton = null!;

    public UITransitionBase[] transitions = [];
    public float camaeraDelayTime;

    Param? param;

    /// <summary>How long the flight to the island is watched after the starting tap.</summary>
    public float CamaeraDelayTime => camaeraDelayTime;

    /// <summary>The starting tap would be taken now.</summary>
    public bool IsReady => tapButton.Owner.ActiveSelf && !CommonUI.I.Shield.IsFilled;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        accountDeleteButton.Owner.SetActive(param is { IsRegisted: true });
        versionText.Text = $"Version:{AppInfo.Version}";
        SetReady(false);
        return null;
    }

    public async Task ShowUI()
    {
        await Task.WhenAll(Array.ConvertAll(transitions, transition => Play(transition.ShowAndWait())));
        SetReady(true);
    }

    public async Task HideUI()
    {
        SetReady(false);
        await Task.WhenAll(Array.ConvertAll(transitions, transition => Play(transition.HideAndWait())));
    }

    async Task Play(IEnumerator steps)
    {
        var playing = StartRoutine(steps);
        await Wait.Until(() => playing.Done, DestroyToken);
    }

    void SetReady(bool on)
    {
        tapButton.Owner.SetActive(on);
        versionText.Owner.SetActive(on);
    }

    /// <summary>Takes the starting tap once more.</summary>
    public void StartSequence()
    {
        tapButton.Owner.SetActive(true);
        SetInteractable(true);
    }

    void SetInteractable(bool on)
    {
        accountButton.Interactable = on;
        inquiryButton.Interactable = on;
        dataSettingButton.Interactable = on;
        accountDeleteButton.Interactable = on;
    }

    public void OnClick()
    {
        if (!IsReady)
            return;
        tapButton.Owner.SetActive(false);
        SetInteractable(false);
        IsPlayCancelSE = false;
        param?.OnClickAction?.Invoke();
        SoundEffects.Play(SE_ID.UI_TitleStartTap);
    }

    public void OnClickAccountSetting()
    {
        if (!IsReady)
            return;
        if (Account.Reachable.Count > 0)
            Stacker!.Open<UITitleAccountDialog>(UITitleAccountDialog.AssetPath, new AppUIStackerDefaultParam
            {
                enableFader = true, canHideAnimation = false,
            }).Forget();
        else
            Stacker!.Open<UIAccountLoginMigrationNumber>(UIAccountLoginMigrationNumber.AssetPath, new UIAccountLoginMigrationNumber.Param
            {
                enableFader = true, canHideAnimation = false,
            }).Forget();
    }

    public void OnClickDataSetting()
    {
        if (IsReady)
            Stacker!.Open<UISettingData>(UISettingData.AssetPath, new UISettingData.Param
            {
                CanDeleteAccount = false, enableFader = true, canHideAnimation = false,
            }).Forget();
    }

    public void OpenAccountDeleteDialog()
    {
        if (IsReady)
            Stacker!.Open<UISettingDataDeleteAccount>(UISettingDataDeleteAccount.AssetPath, new AppUIStackerDefaultParam
            {
                enableFader = true, canHideAnimation = false,
            }).Forget();
    }

    /// <summary>Where nobody answers questions, the server's page helps.</summary>
    public void OnClickInquiry()
    {
        if (!IsReady || ChatbotInquiry.Open())
            return;
        var help = new UIDialogWebView.Param(
            WebPageUrls.Help, Text(TextIdSetting.Top_Button_Help),
            UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false };
        Stacker!.Open<UIDialogWebView>(UIDialogWebView.AssetPath, help).Forget();
    }

    /// <summary>Once the player is on the way to the island, the key rests like the buttons.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (IsReady)
            AskToQuit();
        onComplete?.Invoke();
    }

    static void AskToQuit()
    {
        // The usual refusal reads "stop", which could mean the game here.
        var param = UIDialog.Param.Create(
            UIDialog.Type.YesNo, Text(TextIdCommon.CommonDialogTitle), Text(TextIdTitle.ConfirmApplicationQuit),
            "OK", Text(TextIdCommon.Return));
        param.OnClosed = static answer =>
        {
            if (answer == UIDialog.Result.YES)
                AppLife.QuitWanted = true;
        };
        CommonUI.I.OpenDialog(param);
    }
}
