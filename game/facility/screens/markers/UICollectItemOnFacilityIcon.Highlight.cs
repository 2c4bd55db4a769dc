/*
 * Hands the highlight the rectangle of the first cell that holds a product, or the marker's own
 * while none does.
 */
using Engine.UI;

namespace Mewkin2;

// Lessons point at the first product.
public sealed partial class UICollectItemOnFacilityIcon : IUIHighlight
{
    RectTransform? IUIHighlight.RectTransform => (Array.Find(items, static cell => cell.IsUsing)?.Owner ?? Owner).RectTransform;
    void IUIHighlight.StartHighlight() => Utility.StartUIHighlight(Owner);
    void IUIHighlight.EndHighlight() => Utility.EndGlobalUIFade();
}
