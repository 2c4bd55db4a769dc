/*
 * Writes a remaining and a total number into two labels, both through the same Format, so that
 * isUseComma changes the look of both together.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>How many are left of how many.</summary>
public sealed class UIItemAmountRemaining : Component
{
    public Label remainingAmountText = null!;
    public Label totalAmountText = null!;
    public bool isUseComma;

    public void UpdateData(int remainingAmount, int totalAmount)
        => (remainingAmountText.Text, totalAmountText.Text) = (Format(remainingAmount), Format(totalAmount));

    string Format(int number) => isUseComma ? Utility.FormatNumber(number) : number.ToString();
}
