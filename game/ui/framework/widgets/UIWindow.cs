/*
 * Fills in a dialog's texts and keeps the two actions passed to Setup, which OnClickOk and
 * OnClickCancel run later.
 */
using Engine.UI;

/// <summary>The frame of a dialog.</summary>
public sealed class UIWindow : Component
{
    public Label? headerText;
    public Label? buttonText;

    Action? onClickOk;
    Action? onClickCancel;

    /// <summary>Empty texts keep what is laid out.</summary>
    public void Setup(string? headerTitle, string? buttonTitle, Action? onClickOk, Action? onClickCancel)
    {
        if (headerText is not null && !string.IsNullOrEmpty(headerTitle))
            headerText.Text = headerTitle;
        if (buttonText is not null && !string.IsNullOrEmpty(buttonTitle))
            buttonText.Text = buttonTitle;
        Setup(onClickOk, onClickCancel);
    }

    /// <summary>
    /// Both are replaced at once: a null drops the earlier action, and that click then does
    /// nothing.
    /// </summary>
    public void Setup(Action? onClickOk, Action? onClickCancel) => (this.onClickOk, this.onClickCancel) = (onClickOk, onClickCancel);

    /// <summary>
    /// The action stays set afterwards, so a second call runs it again.
    /// </summary>
    public void OnClickOk() => onClickOk?.Invoke();
    public void OnClickCancel() => onClickCancel?.Invoke();
}
