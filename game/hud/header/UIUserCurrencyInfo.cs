/*
 * Shows the free and paid parts of one currency in a panel beneath its counter. Opening fills the
 * labels from the server data, and updates renew them while the panel stands open. SwitchShow
 * toggles it, a touch elsewhere hides it, and its object goes inactive once the hiding transition
 * calls back.
 */
using Engine.Input;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>How much of an amount was free, and how much was paid for.</summary>
public sealed class UIUserCurrencyInfo : Component
{
    public enum CurrencyType
    {
        Gold = 0,
        AreaOpenToken = 1,
    }

    public CurrencyType type;
    public UITransitionTweenAnimation transition = null!;
    public Label freeLabel = null!;
    public Label paidLabel = null!;

    (int Free, int Paid)? shown;

    protected override void OnUpdate()
    {
        if (transition.CurrentState == UITransitionState.Show)
            UpdateAmount();
        // Only the first touch is looked at, as it begins. Hiding on a touch of the counter could
        // make SwitchShow open the panel again.
        if (PlayerInput.Touches is [{ Phase: TouchPhase.Began, Position: var finger }, ..] && !IsAt(finger))
            Hide(isImmidiate: false);
    }

    /// <summary>On the panel, or on the counter that it hangs from: a tap there switches it.</summary>
    bool IsAt(Vector2 finger)
        => Owner.RectTransform.WorldRect.Contains(finger) || ((RectTransform)Transform.Parent!).WorldRect.Contains(finger);

    public void UpdateAmount()
    {
        var data = ServerDataManager.I;
        (int Free, int Paid) amounts = type == CurrencyType.Gold
            ? (data.UserGold?.FreeGold ?? 0, data.UserGold?.PaidGold ?? 0)
            : (
                data.UserToken.GetTokenCount(TokenType.AreaOpenToken, isPaid: false),
                data.UserToken.GetTokenCount(TokenType.AreaOpenToken, isPaid: true));
        // Null before the first call, so even 0 and 0 are written once.
        if (shown == amounts)
            return;
        shown = amounts;
        (freeLabel.Text, paidLabel.Text) = ($"{amounts.Free}", $"{amounts.Paid}");
    }

    public void Show(bool isImmidiate)
    {
        // Precedes the check, so the labels are renewed even when the transition can't show.
        UpdateAmount();
        if (!transition.CanShow)
            return;
        Owner.SetActive(true);
        transition.Show();
        if (isImmidiate)
            transition.Skip();
    }

    public void Hide(bool isImmidiate)
    {
        if (!transition.CanHide)
            return;
        transition.Hide(() => Owner.SetActive(false));
        if (isImmidiate)
            transition.Skip();
    }

    public void SwitchShow()
    {
        // An inactive panel counts as closed, whatever its transition says.
        if (Owner.Active && transition.CanHide)
            Hide(isImmidiate: false);
        else
            Show(isImmidiate: false);
    }
}
