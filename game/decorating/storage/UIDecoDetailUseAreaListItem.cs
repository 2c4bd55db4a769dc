using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>An island on which the player has put up some of the decoration.</summary>
public sealed class UIDecoDetailUseAreaListItem : Component
{
    public UIThumbnailBase iconImage = null!;
    public Label areaName = null!;
    public Label useAmountText = null!;

    public void UpdateData(UserDecoUseDetail? use)
    {
        Owner.SetActiveCheck(use is not null);
        if (use is null || ServerDataManager.I.Area.Get(use.AreaId) is not { } area)
            return;
        iconImage.SetIcon(area);
        (areaName.Text, useAmountText.Text) = (area.Name, $"×{use.UseAmount}");
    }
}
