namespace Mewkin2;

// Markers over houses: what is finished, and who works there.
public sealed partial class WorldSpaceUIManager
{
    public UICollectItemOnFacilityIcon OpenCollectItemIcon(UICollectItemOnFacilityIcon.Data data)
        => (UICollectItemOnFacilityIcon)Open(WorldSpaceUIType.CollectItem, data);

    public UIAssignMewkinInfo OpenAssignMewkinInfo(PlayerMewkin mewkin, int assignSlotId)
        => (UIAssignMewkinInfo)Open(WorldSpaceUIType.AssignMekwinInfo, new UIAssignMewkinInfo.Param(mewkin, assignSlotId));
}
