/*
 * Holds back the first play until the player has agreed to the terms and the privacy policy. Each
 * document opens in a web page dialog on top of this one; its Yes button turns the matching switch
 * on, another button turns it off, and CheckButton then works out again whether OK is free. OK and
 * cancel both go through Answer, and OnAnswered turns the result into one of the two callbacks in
 * Param. OnOpen has to store that parameter first, because CheckButton and OnAnswered read it.
 */
using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Multilingual.TextIdSetting;

namespace Mewkin2;

/// <summary>Before the first play: both documents must be read and agreed to.</summary>
public sealed class UITitleTermDialog : UIQuestion<UITitleTermDialog.Param, bool>
{
    public const string AssetPath = "UI/Title/Title_Dialog_Terms";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action? OnOk { get; set; }
        public Action? OnCancel { get; set; }

        /// <summary>The button is free without the documents.</summary>
        public bool SkipCheck { get; set; }
    }

    /// <summary>Shows whether a document was agreed to.</summary>
    [Serializable]
    public sealed class OnOffSwitch
    {
        public SceneObject On = null!;
        public SceneObject Off = null!;
        bool _isOn;

        public bool IsOn
        {
            get => _isOn;
            set => Set(_isOn = value);
        }

        /// <summary>
        /// Changes the picture only. The IsOn setter stores the value as well, so a direct call
        /// leaves what IsOn returns as it was.
        /// </summary>
        public void Set(bool isOn)
        {
            On.SetActive(isOn);
            Off.SetActive(!isOn);
        }
    }

    public Button okButton = null!;
    public UITransitionBase transition = null!;
    public UIWindow window = null!;
    public OnOffSwitch termSwitch = new();
    public OnOffSwitch policySwitch = new();

    Param? param;

    public override UITransitionBase? GetTransition() => transition;

    protected override bool CanAnswer => base.CanAnswer && !IsUIStackProcessing;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        (termSwitch.IsOn, policySwitch.IsOn) = (false, false);
        CheckButton();
        window.Setup(OnClick, OnCancel);
        return TextHolder.I.IsLoaded(Category.Setting) ? null : TaskSteps.Run(static () => TextHolder.I.LoadAwaitable([Category.Setting]));
    }

    /// <summary>
    /// With only the terms agreed to, the result is false; with SkipCheck it is true whatever the
    /// switches say. A null param counts as not skipping.
    /// </summary>
    public void CheckButton() => okButton.Interactable = param is { SkipCheck: true } || termSwitch.IsOn && policySwitch.IsOn;

    public void OnClickTerm() => Read(WebPageUrls.Terms, System_Information_TermsOfService, termSwitch);

    public void OnClickPolicy() => Read(WebPageUrls.PrivacyPolicy, System_Information_PrivacyPolicy, policySwitch);

    void Read(string url, TextIdSetting title, OnOffSwitch consent)
    {
        if (!CanAnswer || CommonUI.I.Shield.IsFilled)
            return;
        OpenWebViewDialog(url, Text(title), () => Agree(consent, true), () => Agree(consent, false));
    }

    void Agree(OnOffSwitch consent, bool isAgreed)
    {
        consent.IsOn = isAgreed;
        CheckButton();
    }

    /// <summary>The page closes by itself unless the player agrees.</summary>
    public void OpenWebViewDialog(string url, string? title, Action onClickYes, Action onClickNo)
    {
        var param = new UIDialogWebView.Param(url, title, UIDialogWebView.ButtonType.Close | UIDialogWebView.ButtonType.Yes)
        {
            ButtonLabels = [(UIDialogWebView.ButtonType.Yes, Text(System_Information_TermsOfService_Button))], enableFader = true,
        };
        // Consent is noted before the page is popped, and the pop is not awaited. Closing counts
        // as a no even for a document agreed to earlier: with both switches on, reopening the
        // terms and closing them turns that switch off, and OK with it unless SkipCheck is set.
        param.OnClickButton = button =>
        {
            if (button == UIDialogWebView.ButtonType.Yes)
            {
                onClickYes();
                CommonUI.I.Stacker.Pop().Forget();
            }
            else
                onClickNo();
        };
        CommonUI.I.Stacker.Open<UIDialogWebView>(UIDialogWebView.AssetPath, param).Forget();
    }

    public void OnClick() => Answer(true);

    public void OnCancel() => Answer(false);

    protected override void OnAnswered(bool isAgreed) => (isAgreed ? param?.OnOk : param?.OnCancel)?.Invoke();
}
