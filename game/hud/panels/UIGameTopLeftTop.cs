using Engine.UI;

namespace Mewkin2;

/// <summary>The upper left part of the main screen: how many Mewkins are free for work.</summary>
public sealed class UIGameTopLeftTop : GameTopTransitionalUI
{
    public UIGameTopMewkinAmount mewkinAmount = null!;

    public void UpdateMewkinAmount() => mewkinAmount.UpdateMewkinAmount();
    public void SetVisibleMewkinAmount(bool isVisible) => mewkinAmount.SetVisible(isVisible);
}

/// <summary>The number of Mewkins without work, or a sign that there is none.</summary>
public sealed class UIGameTopMewkinAmount : Component
{
    public Label amountText = null!;
    public SceneObject amountRoot = null!;
    public SceneObject emptyRoot = null!;

    int shown = -1;

    public void UpdateMewkinAmount()
    {
        if (ServiceLocator<ICharaManager>.Instance is not { } characters
            || characters.GetMewkinAmountCount() is var amount && amount == shown)
            return;
        shown = amount;
        amountText.Text = $"{amount}";
        amountRoot.SetActive(amount > 0);
        emptyRoot.SetActive(amount == 0);
    }

    public void SetVisible(bool isVisible) => Owner.SetActive(isVisible);
}
