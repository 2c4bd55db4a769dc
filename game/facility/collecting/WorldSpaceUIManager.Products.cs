namespace Mewkin2;

// Markers over houses that have finished something.
public sealed partial class WorldSpaceUIManager
{
    public UICollectItemOnFacilityIcon OpenCollectItemIcon(UICollectItemOnFacilityIcon.Data data)
        => (UICollectItemOnFacilityIcon)Open(WorldSpaceUIType.CollectItem, data);
}
