namespace Mewkin2;

/// <summary>The facilities in storage. A finger takes them off the shelf.</summary>
public sealed class UIMultipleEditModeShelf_Facility : UIFacilityShelf
{
    [NotSaved] public Action<UIFacilityShelfItem>? OnLift;

    protected override bool IsListed(StoredFacility entry) => entry.CanBuild;
    protected override UIFacilityShelfItem.Entry CreateItemData(StoredFacility entry) => new(entry, OnClick) { OnLift = OnLift };
}
