/*
 * Switches the two pictures of one gauge icon on and off together, and passes the fill amount to
 * fillImage only.
 */
using Engine.UI;

namespace Mewkin2;

public sealed class UIMultiIconGaugeIcon : Component
{
    public Image backGround = null!;
    public Image fillImage = null!;

    public bool IsActive { get; private set; } = true;

    public void SetActive(bool flag)
    {
        backGround.Owner.SetActive(flag);
        fillImage.Owner.SetActive(flag);
        IsActive = flag;
    }

    public void SetFillAmount(float amount) => fillImage.FillAmount = amount;
}
