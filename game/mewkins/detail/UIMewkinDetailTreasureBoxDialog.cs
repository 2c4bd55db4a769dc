/*
 * Fills its window from the Param in OnOpen and keeps that Param, so that OnClose can still call
 * its OnClosed. The window gets OnClickOK for both of its callbacks, and this closes the dialog
 * through OnEscape.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows what a Mewkin has found in a treasure box.</summary>
public sealed class UIMewkinDetailTreasureBoxDialog : AppStackableUIBase<UIMewkinDetailTreasureBoxDialog.Param>
{
    public const string AssetPath = "UI/WorkerDetail/MewkinDetail/MewkinDetailTreasureBoxDialog";

    public sealed class Param(UserItem? item, int amount, Action? onOpen = null, Action? onClosed = null) : AppUIStackerDefaultParam
    {
        public readonly UserItem? Item = item;
        public readonly int Amount = amount;
        public readonly Action? OnOpen = onOpen, OnClosed = onClosed;
    }

    public UITransitionBase transition = null!;
    public UIWindow window = null!;
    public UIItemListItem item = null!;
    public Label amountText = null!, itemText = null!;

    Param? param;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        window.Setup("かくにん", null, OnClickOK, OnClickOK);
        SoundEffects.Play(SE_ID.UI_ReceivingRewardOpenDialog);
        if (param?.Item is { } found)
        {
            item.UpdateData(new UIItemListItem.Data(found, null));
            amountText.Text = param.Amount.ToString();
            // The text that the label comes with serves as the format, so it needs a {0} where the
            // name is to go.
            itemText.Text = string.Format(itemText.Text, found.Item?.Name);
        }
        param?.OnOpen?.Invoke();
        return null;
    }

    public void OnClickOK()
    {
        // Set before OnEscape, so that it is already false when the closing starts.
        IsPlayCancelSE = false;
        OnEscape(null);
    }

    public override IEnumerator? OnClose()
    {
        param?.OnClosed?.Invoke();
        return null;
    }
}
