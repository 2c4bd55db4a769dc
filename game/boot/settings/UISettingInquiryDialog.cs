/*
 * Gives the player two ways to write: a question, which leads to a page outside the game or to the
 * contact page inside it, and a request, typed into a form and posted to the server. In the form,
 * OnValueChanged limits the text and switches the send button. TryLeave refuses while typed text
 * would be lost. Close therefore sets isConfirmed before it calls OnEscape, so that TryLeave
 * agrees.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The player has a question, or a wish.</summary>
public sealed class UISettingInquiryDialog : UISettingScreen<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Setting/SettingInquiry";

    public Label inquiryButtonText = null!;
    public Label requestButtonText = null!;

    protected override void Setup(AppUIStackerDefaultParam? param)
    {
        var title = UISettingTop.TitleOf(UISettingTop.MenuType.Inquiry);
        SetupWindow(title);
        (inquiryButtonText.Text, requestButtonText.Text) = (title ?? "", Text(TextIdSetting.Inquiry_Dialog_RequestButton_Label));
    }

    public void OnClickInquiryButton()
    {
        // True means that the system browser took over. Without a page address, or if the browser
        // reports failure, the contact page opens in the game.
        if (ChatbotInquiry.Open())
            return;
        var page = new UIDialogWebView.Param(
            WebPageUrls.Contact, UISettingTop.TitleOf(UISettingTop.MenuType.Inquiry),
            UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false };
        Open<UIDialogWebView>(UIDialogWebView.AssetPath, page);
    }

    public void OnClickRequestButton() => Open<UISettingInquiry_RequestFormDialog>(UISettingInquiry_RequestFormDialog.AssetPath);
}

/// <summary>A letter to those who make the game.</summary>
public sealed class UISettingInquiry_RequestFormDialog : UISettingScreen<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Setting/SettingInquiry_EditForm";

    public int MAX_INPUT_LENGHT = 400;

    public Label infoLabel = null!;
    public Label placeholderLabel = null!;
    public InputField inputField = null!;

    /// <summary>Pale as long as there is nothing to send.</summary>
    public Button sendButton = null!;

    /// <summary>Leaving loses nothing any more.</summary>
    bool isConfirmed;

    protected override void OnCreate() => inputField.Changed.Add(OnValueChanged);

    protected override void Setup(AppUIStackerDefaultParam? param)
    {
        SetupWindow(Text(TextIdSetting.Inquiry_RequestForm_Title), OnClickSend, Text(TextIdSetting.Inquiry_RequestForm_SendButton_Label));
        (infoLabel.Text, placeholderLabel.Text) =
            (Text(TextIdSetting.Inquiry_RequestForm_Info), Text(TextIdSetting.Inquiry_RequestForm_Placeholder, MAX_INPUT_LENGHT));
        sendButton.Interactable = false;
    }

    public void OnValueChanged(string text)
    {
        // Typing after a confirmed exit makes the text worth asking about again.
        isConfirmed = false;
        sendButton.Interactable = text.Length > 0;
        // With the limit at 400, a text of 405 characters keeps its first 400. SetWithoutEvent
        // puts it back without running this handler a second time.
        if (text.Length > MAX_INPUT_LENGHT)
            inputField.SetWithoutEvent(text[..MAX_INPUT_LENGHT]);
    }

    public void OnClickSend()
    {
        // Checked here as well as on the button, because SetupWindow also receives this method as
        // a handler.
        if (inputField.Text.Length > 0)
            Send().Forget();
    }

    async Task Send()
    {
        // The thanks and the closing follow only if the request does not throw; otherwise the form
        // stays open with its text.
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new OpinionPostApi { Param = { Body = inputField.Text } }, isSheild: true);
        await Ask(UIDialog.Type.OK, TextIdSetting.Inquiry_RequestForm_Sent);
        Close();
    }

    void Close()
    {
        isConfirmed = true;
        OnEscape(null);
    }

    protected override bool TryLeave()
    {
        // An empty field or a confirmed exit may leave at once. Otherwise the answer has to be
        // given before the player can reply, so leaving is refused now and AskToLeave closes the
        // form later.
        if (isConfirmed || inputField.Text.Length == 0)
            return true;
        AskToLeave().Forget();
        return false;
    }

    async Task AskToLeave()
    {
        // Any answer but YES keeps the form and its text.
        if (await Ask(
            UIDialog.Type.YesNoNegative, TextIdSetting.Inquiry_RequestForm_CancelConfirm,
            Text(TextIdSetting.Inquiry_RequestForm_CancelConfirm_Button_Label)) == UIDialog.Result.YES)
            Close();
    }
}
