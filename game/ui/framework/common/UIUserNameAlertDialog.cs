/*
 * Shows one text with an OK button and tells the opener when it is closed. OnOpen keeps the
 * parameters and wires the button, a click takes the same way as an escape, and OnClose calls
 * OnClosed from the kept parameters.
 */
using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells the player why a name can't be.</summary>
public sealed class UIUserNameAlertDialog : AppStackableUIBase<UIUserNameAlertDialog.Param>
{
    public const string AssetPath = "Common/UI/UserNameAlertDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public string Direction { get; set; } = "";
        public Action? OnClosed { get; set; }
    }

    public UITransitionBase transition = null!;
    public Label direction = null!;
    public Button okButton = null!;

    Param? param;
    bool isClickedOK;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        direction.Text = param?.Direction ?? "";
        okButton.Click.Add(OnClickOK);
        return null;
    }

    public override IEnumerator? OnShow()
    {
        SoundEffects.Play(SE_ID.UI_DefaultOpenDialog);
        return null;
    }

    public void OnClickOK() => OnEscape(null);

    /// <summary>
    /// True on the first call only: the assignment itself yields true, and each later call finds
    /// the flag set and gives false, as with a double tap on OK.
    /// </summary>
    protected override bool TryLeave() => !isClickedOK && (isClickedOK = true);

    public override IEnumerator? OnClose()
    {
        param?.OnClosed?.Invoke();
        return null;
    }
}
