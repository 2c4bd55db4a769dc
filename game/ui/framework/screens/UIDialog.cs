/*
 * Fills the title, body and buttons from a Param and turns clicks and the back key into one
 * Result. OnOpen arms the dialog; after that Choose accepts the first answer and refuses later
 * ones until the next OnOpen. OnHide and OnClose then pass m_SelectedResult to the caller's
 * callbacks. Content lent through BodyRect moves in during ShowBody and returns to its former
 * parent at the end of OnHide, so m_PrevRoot has to be kept in between.
 */
using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// The game's message dialog: a title, a text or any other content, and one or two buttons. It reports what the player
/// chose; the back key acknowledges a mere message and declines everything else.
/// </summary>
public partial class UIDialog : AppStackableUIBase<UIDialog.Param>
{
    public const string AssetPath = "Common/UI/Dialog";

    public UIWindow window = null!;
    public UITransitionBase m_Transition = null!;
    public Label m_Title = null!;
    public Label m_Body = null!;

    /// <summary>Holds a content in place of the text, and takes its size.</summary>
    public LayoutElement m_BodyRectRoot = null!;

    public Button m_OKButton = null!;
    public Button m_YESButton = null!;
    public Button m_NegativeButton = null!;
    public Button m_NOButton = null!;
    public Label m_YESButtonText = null!;
    public Label m_NegativeButtonText = null!;
    public Label m_NOButtonText = null!;

    string defaultYesText = "", defaultNoText = "";
    Param? m_Param;
    /// <summary>
    /// The starting value counts as an answer: a dialog that is closed from outside before any
    /// choice reports NO.
    /// </summary>
    Result m_SelectedResult = Result.NO;
    Transform? m_PrevRoot;

    /// <summary>One choice is enough.</summary>
    bool m_EscapeEnable = true;

    public override UITransitionBase? GetTransition() => m_Transition;

    protected override void OnCreate()
    {
        (defaultYesText, defaultNoText) = (m_YESButtonText.Text, m_NOButtonText.Text);
        m_OKButton.Click.Add(OnClickOK);
        m_YESButton.Click.Add(OnClickYes);
        m_NegativeButton.Click.Add(OnClickYes);
        m_NOButton.Click.Add(OnClickNo);
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        // Without a param the defaults apply: Type is OK, the enum's zero, so the dialog shows a
        // single button and the back key answers YES.
        m_Param = param ?? new Param();
        // The window's callback takes the same way as the back key, so both give the same answer
        // for each type.
        window.Setup(m_Param.Title, null, null, () => OnEscape(null));
        SetInteractable(m_Param.ButtonInteractable);
        m_EscapeEnable = true;
        m_Title.Transform.Parent!.Owner.SetActive(!string.IsNullOrEmpty(m_Param.Title));
        m_Title.Text = m_Param.Title ?? "";
        ShowBody(m_Param);
        ShowButtons(m_Param);
        return null;
    }

    public override IEnumerator? OnShow()
    {
        if (m_Param is { OpenSE: not OpenSE.None } param)
            SoundEffects.Play((int)param.OpenSE);
        m_Param?.OnOpened?.Invoke();
        return null;
    }

    void ShowBody(Param param)
    {
        var content = param.BodyRect.OrNull();
        m_BodyRectRoot.Owner.SetActive(content is not null);
        m_Body.Owner.SetActive(content is null);
        m_Body.Text = param.Body ?? "";
        if (content is null)
            return;
        // Read before Move replaces the parent; afterwards the former place could no longer be
        // found.
        m_PrevRoot = content.Parent;
        content.Owner.SetActive(true);
        Move(content, m_BodyRectRoot.Transform);
        m_BodyRectRoot.Preferred = content.Size;
    }

    /// <summary>
    /// Used for both directions. The local pose is reset each time, so the content comes back to
    /// its old parent at position zero and scale one, not where it stood before.
    /// </summary>
    static void Move(Transform content, Transform? parent)
    {
        content.SetParent(parent, keepWorld: false);
        (content.LocalPosition, content.LocalRotation, content.LocalScale) = (default, Quaternion.Identity, Vector3.One);
    }

    void ShowButtons(Param param)
    {
        var type = param.Type;
        m_OKButton.Owner.SetActive(type is Type.OK or Type.OKNo);
        m_YESButton.Owner.SetActive(type is Type.Yes or Type.YesNo);
        m_NegativeButton.Owner.SetActive(type == Type.YesNoNegative);
        m_NOButton.Owner.SetActive(type is Type.OKNo or Type.YesNo or Type.YesNoNegative);
        // Both labels get the text because YES and the warning button share it, and at most one of
        // the two is visible.
        m_YESButtonText.Text = m_NegativeButtonText.Text = string.IsNullOrEmpty(param.YesButtonText) ? defaultYesText : param.YesButtonText;
        // OKNo ignores NoButtonText: with "Later" given, YesNo shows "Later" but OKNo still shows
        // the default text.
        m_NOButtonText.Text = type != Type.OKNo && !string.IsNullOrEmpty(param.NoButtonText) ? param.NoButtonText : defaultNoText;
    }

    /// <summary>
    /// The NO button is left out, so the player can still decline while the agreeing buttons are
    /// off.
    /// </summary>
    public void SetInteractable(bool on)
        => (m_OKButton.Interactable, m_YESButton.Interactable, m_NegativeButton.Interactable) = (on, on, on);

    public void OnClickOK() => OnClickYes();

    public void OnClickYes()
    {
        if (Choose(Result.YES))
            Stacker.OrNull()?.Pop(this).Forget();
    }

    /// <summary>Of a warning, the enter key takes the harmless answer: the other one wants a finger.</summary>
    public void Confirm()
    {
        // The OK button may be hidden here, but its Interactable speaks for all the agreeing
        // buttons, since SetInteractable switches the three together.
        if (m_Param is { Type: Type.YesNoNegative })
            OnClickNo();
        else if (m_OKButton.Interactable)
            OnClickYes();
    }

    public void OnClickNo() => OnEscape(null);

    /// <summary>
    /// A dialog of type OK pops itself with YES; the other types leave it to the base. If an answer
    /// was already taken or the stacker is gone, onComplete still runs, so the caller isn't left
    /// waiting.
    /// </summary>
    public override void OnEscape(Action? onComplete)
    {
        if (m_Param is not { Type: Type.OK })
            base.OnEscape(onComplete);
        else if (Choose(Result.YES) && Stacker.IsAlive())
            Stacker.Pop(this).ObserveComplete(onComplete);
        else
            onComplete?.Invoke();
    }

    protected override bool TryLeave() => Choose(Result.NO);

    /// <summary>
    /// The gate for all answers. If YES is tapped and the back key follows while the dialog closes,
    /// the second call returns false and the result stays YES.
    /// </summary>
    bool Choose(Result result)
    {
        if (!m_EscapeEnable)
            return false;
        (m_EscapeEnable, m_SelectedResult) = (false, result);
        return true;
    }

    public override IEnumerator? OnHide()
    {
        // Another screen covers the dialog; its answer is still to come.
        if (m_Param is not { } param || Stacker.IsAlive() && Stacker.Holds(this))
            yield break;
        param.OnHide?.Invoke(m_SelectedResult);
        if (param.OnWaitHide is { } wait)
            yield return wait(m_SelectedResult);
        // The content must stay until the dialog is out of sight, or it would vanish from a
        // visible window. A transition that is switched off might not reach Hide, so the wait ends
        // for it too.
        yield return new WaitUntil(() => m_Transition.CurrentState == UITransitionState.Hide || !m_Transition.ActiveAndEnabled);
        GiveBackContent(param);
    }

    /// <summary>The caller's content survives the dialog.</summary>
    void GiveBackContent(Param param)
    {
        // The caller may have destroyed its content in the meantime. If only the former parent is
        // gone, the content is left without one.
        if (!param.BodyRect.IsAlive())
            return;
        param.BodyRect.Owner.SetActive(false);
        Move(param.BodyRect, m_PrevRoot.OrNull());
    }

    public override IEnumerator? OnClose()
    {
        m_Param?.OnClosed?.Invoke(m_SelectedResult);
        return null;
    }
}
