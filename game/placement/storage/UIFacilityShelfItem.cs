using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A facility in a list.</summary>
public sealed class UIFacilityShelfItem : ScrollViewItemBase<UIFacilityShelfItem.Data>
{
    public sealed record Data(StoredFacility Entry, Action<StoredFacility> OnClick, Action<StoredFacility>? OnLift);

    public UIThumbnailBase iconImage = null!;
    public Label nameText = null!;

    /// <summary>It stands on the island already.</summary>
    public SceneObject? placedMark;

    /// <summary>How many are in storage, where the list tells it.</summary>
    public UIItemAmount? uiItemAmount;

    /// <summary>For lists out of which things are taken.</summary>
    public CellFinger? finger;

    Data? data;

    public int? FacilityId => data?.Entry.Facility.FacilityId;

    public override bool UpdateData(Data? data)
    {
        if ((this.data = data) is not { Entry: var entry, OnLift: var onLift })
            return false;
        iconImage.SetIcon(entry.Facility);
        nameText.Text = entry.Facility.Name;
        placedMark.SetActiveCheck(!entry.CanBuild);
        uiItemAmount?.UpdateData(entry.Amount, 0, 0f);
        finger?.OnLift = onLift is { } lift ? () => lift(entry) : null;
        return false;
    }

    public void OnClick()
    {
        if (finger is not { IsTap: false })
            data?.OnClick(data.Entry);
    }
}
