using Engine.Input;
using Mewkin2.Net;

namespace Mewkin2;

// How many of them the player would like to sell.
public sealed partial class UIParkDecoMenuItem
{
    /// <summary>Around those that are chosen.</summary>
    public SceneObject saleFrame = null!;

    public UIQuantity quantity = null!;

    UserDeco Owned => CurrentData!.UserDeco;

    void SetupSaleAmount(int amount)
    {
        saleFrame.SetActiveCheck(amount > 0);
        if (amount > 0)
            uiItemAmount.amountText!.Text = $"{amount}/<size=26>{Owned.UsableAmount}</size>";
        else
            uiItemAmount.UpdateData(Owned.UsableAmount, 0, 0f);
    }

    /// <summary>Something was chosen, here or elsewhere. What can't be chosen any more pales.</summary>
    public void UpdateSale()
    {
        if (CurrentData is not { UserDeco: var owned } data)
            return;
        SetupSaleAmount(data.OnSaleCountChanged is null ? 0 : owned.SaleAmount);
        UpdateIconColor(owned.UsableAmount > 0 && data.CheckSelectable?.Invoke(owned) != false);
    }

    void UpdateIconColor(bool canChoose) => iconImage.IconImage.Color = canChoose ? Color.White : UsedUp;

    /// <summary>The player says how many; one at first.</summary>
    public void SaleAmountSelect()
    {
        quantity.Owner.SetActiveCheck(true);
        quantity.Setup(new UIQuantity.Param
        {
            DefaultCount = Math.Max(1, Owned.SaleAmount), MinCount = 0, MaxCount = Owned.UsableAmount, Format = "",
            OnCountChanged = OnCountChanged,
        });
        OnCountChanged(quantity.Count);
    }

    void OnCountChanged(int count)
    {
        Owned.SaleAmount = count;
        CurrentData!.OnSaleCountChanged?.Invoke(Owned);
    }

    public void SaleAmountSelectEnd() => quantity.Owner.SetActiveCheck(false);

    /// <summary>A finger that comes down elsewhere means that the number is right.</summary>
    void CloseSelectOnTouchElsewhere()
    {
        if (quantity.Owner.Active && PlayerInput.Touches is [{ Phase: TouchPhase.Began, Position: var finger }, ..]
            && !IsInSelectArea(finger))
            SaleAmountSelectEnd();
    }

    bool IsInSelectArea(Vector2 finger) => Owner.RectTransform.WorldRect.Contains(finger);
}
