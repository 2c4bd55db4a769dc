/*
 * Shows a reward as an icon with a formatted amount, and can narrow that amount for a tight place.
 * Setup fills the cell, while ChangeTextMaxWidth and ResetTextMaxWidth work as a pair on the
 * layout that OnCreate looked up.
 */
using Engine.Text;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>An amount of something with the icon of its kind.</summary>
public sealed class UIStoreInfoRewardCell : Component
{
    public Image icon = null!;
    public Label countText = null!;

    LayoutTextIconImage? layoutTextIconImage;
    /// <summary>
    /// Values from before the first narrowing. Later calls keep them through ??, so narrowing to
    /// 100 and then to 80 still leads back to the first width.
    /// </summary>
    float? defaultTextWidth;
    TextAlign? defaultTextAlignment;

    protected override void OnCreate() => layoutTextIconImage = Owner.Find<LayoutTextIconImage>(inactive: true);

    public void Setup(ItemCategory category, int count)
    {
        var sprite = Grantable.GetCommonIcon(category);
        icon.Owner.SetActive(sprite is not null);
        if (sprite is null)
            return;
        icon.Sprite = sprite;
        countText.Text = Utility.FormatNumber(count);
    }

    /// <summary>For narrower places than the usual one.</summary>
    public void ChangeTextMaxWidth(float width)
    {
        if (layoutTextIconImage is null)
            return;
        (defaultTextWidth, defaultTextAlignment) =
            (defaultTextWidth ?? layoutTextIconImage.MaxWidth, defaultTextAlignment ?? countText.Style.Align);
        layoutTextIconImage.MaxWidth = width;
    }

    public void ResetTextMaxWidth()
    {
        // No stored width means that nothing was narrowed, so nothing is restored.
        if (defaultTextWidth is not { } width)
            return;
        layoutTextIconImage!.MaxWidth = width;
        countText.Style = countText.Style with { Align = defaultTextAlignment!.Value };
    }
}
