using Engine.UI;

namespace Mewkin2;

/// <summary>A facility in storage, or one that stands on the island already.</summary>
public sealed class UIFacilityShelfItem : UIThumbnailBuildingListItem
{
    public sealed class Entry(StoredFacility facility, Action<StoredFacility> onClick) : Data(facility.Possession, _ => onClick(facility))
    {
        public StoredFacility Stored => facility;

        /// <summary>A finger wants to take it out of the list.</summary>
        public Action<UIFacilityShelfItem>? OnLift { get; init; }
    }

    /// <summary>For lists with room for it.</summary>
    public Label? nameText;

    /// <summary>It stands on the island already.</summary>
    public SceneObject? placedMark;

    /// <summary>For lists out of which things are taken.</summary>
    public CellFinger? finger;

    public StoredFacility? Stored => (CurrentData as Entry)?.Stored;

    public override bool UpdateData(Data? data)
    {
        base.UpdateData(data);
        if (data is not Entry { Stored: var stored, OnLift: var onLift })
            return false;
        nameText?.Text = stored.Facility.Name;
        placedMark?.SetActiveCheck(!stored.CanBuild);
        finger?.OnLift = onLift is null ? null : () => onLift(this);
        return false;
    }

    public void OnTap()
    {
        if (finger is not { IsTap: false })
            OnClick();
    }
}
