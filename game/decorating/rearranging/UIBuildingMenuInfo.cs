using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Names the house that the player's finger takes off the shelf, and tells how large it is.</summary>
public sealed class UIBuildingMenuInfo : UIRewardItemInfo
{
    public RectTransform? iconS, iconM, iconL;

    public void Show(UIThumbnailBuildingListItem item)
    {
        var facility = item.FacilityInfo!;
        Show(facility.Name, item.Transform.Position, facility.FacilityId, ItemCategory.Facility);
        var size = facility.ObjectSize.ToFacilitySize();
        iconS?.Owner.SetActiveCheck(size == FacilitySize.S);
        iconM?.Owner.SetActiveCheck(size == FacilitySize.M);
        iconL?.Owner.SetActiveCheck(size == FacilitySize.L);
    }
}
