using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A facility in a list.</summary>
public sealed class UIFacilityShelfItem : ScrollViewItemBase<UIFacilityShelfItem.Data>
{
    public sealed record Data(StoredFacility Entry, Action<StoredFacility> OnClick);

    public UIThumbnailBase iconImage = null!;
    public Label nameText = null!;

    /// <summary>It stands on the island already.</summary>
    public SceneObject placedMark = null!;

    Data? data;

    public int? FacilityId => data?.Entry.Facility.FacilityId;

    public override bool UpdateData(Data? data)
    {
        if ((this.data = data) is not { Entry: var entry })
            return false;
        iconImage.SetIcon(entry.Facility);
        nameText.Text = entry.Facility.Name;
        placedMark.SetActiveCheck(!entry.CanBuild);
        return false;
    }

    public void OnClick() => data?.OnClick(data.Entry);
}
