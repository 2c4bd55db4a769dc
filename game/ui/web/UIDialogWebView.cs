/*
 * Shows a server page over an area of a dialog and reports its buttons to the opener. OnOpen sets
 * up the title and buttons, and OnShow starts OpenPage, which waits for the transition before it
 * asks WebviewSystem for the page. While isLoading is set, neither the buttons nor TryLeave
 * respond; the page's callback or a failed opening releases them. OnHide closes the page once the
 * stacker no longer holds the dialog, and OnClose tells the opener.
 */
using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows one of the server's pages in a large dialog, with up to three buttons below.</summary>
public sealed class UIDialogWebView : AppStackableUIBase<UIDialogWebView.Param>
{
    public static readonly string AssetPath = "UI/Common/Dialog/Dialog_L_Scroll_Webview";

    [Flags]
    public enum ButtonType { None = 0, Close = 1, Yes = 2, Negative = 4 }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Param(string url, string? title, ButtonType buttonFlag, Action? onReachBottom = null)
        {
            (Url, ButtonFlag, OnReachBottom) = (url, buttonFlag, onReachBottom);
            Title = string.IsNullOrEmpty(title) ? Text(TextIdCommon.CommonDialogTitle) : title;
        }

        /// <summary>Below the web pages of the server, such as "help".</summary>
        public string Url { get; set; }

        public string Title { get; set; }

        /// <summary>Buttons that are not named keep their own texts.</summary>
        public (ButtonType Type, string Text)[]? ButtonLabels { get; set; }

        public ButtonType ButtonFlag { get; set; }
        public Action? OnReachBottom { get; set; }
        public Action<ButtonType>? OnClickButton { get; set; }
        public Action? OnClose { get; set; }
        public Action<UIDialogWebView>? OnCompleteInit { get; set; }
    }

    [Serializable]
    public struct BottomData
    {
        public ButtonType Type;
        public Button Button;
        public Label ButtonLabel;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;

    /// <summary>What the page covers.</summary>
    public RectTransform webViewRect = null!;

    public BottomData[] bottoms = [];

    Param? param;
    /// <summary>
    /// No method sets isClosing back to false. hasPage keeps a second OnShow from opening the page
    /// again.
    /// </summary>
    bool isClosing, isLoading, hasPage;

    public override UITransitionBase? GetTransition() => transition;

    /// <summary>
    /// BottomData is a struct, so a type that isn't in the list gives the default entry, whose
    /// Button is null.
    /// </summary>
    public Button? GetButton(ButtonType type) => Array.Find(bottoms, bottom => bottom.Type == type).Button;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        // The param is stored before this check, so OnClose can still tell the opener when there
        // is no address to show.
        if (string.IsNullOrEmpty(param?.Url))
        {
            OnEscape(null);
            return null;
        }
        window.Setup(param.Title, null, null, null);
        SetupButtons(param);
        param.OnCompleteInit?.Invoke(this);
        return null;
    }

    void SetupButtons(Param param)
    {
        foreach (var bottom in bottoms)
        {
            var type = bottom.Type;
            // With Close and Yes the flag is 3, so the Negative button (4) is hidden.
            bottom.Button.Owner.SetActive(param.ButtonFlag.HasFlag(type));
            if (!param.ButtonFlag.HasFlag(type))
                continue;
            // Added ahead of OnEscape because OnClick says nothing once isClosing is set.
            bottom.Button.Click.Add(() => OnClick(type));
            if (type == ButtonType.Close)
                bottom.Button.Click.Add(() => OnEscape(null));
            // Without a label for this type, Find returns a default tuple whose Text is null, and
            // the layout's text stays.
            if (Array.Find(param.ButtonLabels ?? [], label => label.Type == type).Text is { } text)
                bottom.ButtonLabel.Text = text;
        }
    }

    /// <summary>Until the page is there, the buttons wait.</summary>
    public void OnClick(ButtonType type)
    {
        if (!isLoading && !isClosing)
            param?.OnClickButton?.Invoke(type);
    }

    public override IEnumerator? OnShow()
    {
        OpenPage().Forget();
        return null;
    }

    async Task OpenPage()
    {
        // Closing ends the wait too, so a dialog that leaves during its transition never opens a
        // page.
        await Wait.Until(() => isClosing || transition.CurrentState == UITransitionState.Show, DestroyToken);
        if (isClosing || hasPage || param is null || !WebviewSystem.IsValid)
            return;
        (isLoading, hasPage) = (true, true);
        try
        {
            // The callback's argument is ignored: whatever it reports, the buttons and leaving
            // work again.
            await WebviewSystem.I.OpenWebview(
                WebviewSystem.I.BuildURL(param.Url), webViewRect, _ => isLoading = false, () => param.OnReachBottom?.Invoke());
        }
        catch
        {
            // No page will report any more; the player must still get out.
            (isLoading, hasPage) = (false, false);
            throw;
        }
    }

    /// <summary>
    /// The last part is an assignment: the first permitted call sets isClosing and returns true,
    /// and later ones return false. While the page loads, the result is false and nothing changes.
    /// </summary>
    protected override bool TryLeave() => !isLoading && !isClosing && (isClosing = true);

    /// <summary>The page goes with the dialog; a covered dialog keeps it.</summary>
    public override IEnumerator? OnHide()
    {
        // A stacker that is already destroyed counts as not holding the dialog, so the page is
        // closed then as well.
        if (Stacker.IsAlive() && Stacker.Holds(this))
            return null;
        // Also ends the wait in OpenPage if the dialog is hidden before its transition is done.
        isClosing = true;
        if (WebviewSystem.IsValid)
            WebviewSystem.I.CloseWebview(webViewRect);
        return null;
    }

    public override IEnumerator? OnClose()
    {
        param?.OnClose?.Invoke();
        return null;
    }
}
