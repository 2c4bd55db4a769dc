using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's facilities, those in storage first.</summary>
public sealed class UIFacilityShelf : Component, ISearchableScrollView<int>
{
    const int CellCount = 18;

    public ScrollView scrollView = null!;
    public SceneObject cell = null!;
    public SceneObject empty = null!;

    /// <summary>How many are listed, where that is told.</summary>
    public Label? kindCount;

    /// <summary>Tells what there will be to build, where there is room for it.</summary>
    public Label? coming;

    /// <summary>Only what is in storage.</summary>
    public bool isOnlyUsable;

    Action<StoredFacility> onClick = null!;
    Action<UIFacilityShelfItem>? onLift;
    List<StoredFacility> entries = [];

    public bool IsEmpty => entries.Count == 0;

    /// <param name="onLift">A finger wants to take one out of the list.</param>
    public void Setup(Action<StoredFacility> onClick, Action<UIFacilityShelfItem>? onLift = null)
    {
        (this.onClick, this.onLift) = (onClick, onLift);
        scrollView.Build(Collect(), cell, CellCount);
    }

    public void UpdateShelf() => scrollView.Rebuild(Collect());

    public StoredFacility? Find(int facilityId) => entries.Find(entry => entry.Facility.FacilityId == facilityId);

    int ISearchableScrollView<int>.DataListCount => entries.Count;
    bool ISearchableScrollView<int>.IsInitialized => scrollView.IsInitialized;
    int ISearchableScrollView<int>.GetIndex(int key, int listId) => entries.FindIndex(entry => entry.Facility.FacilityId == key);

    RectTransform? ISearchableScrollView<int>.GetElement(int key, int listId)
        => scrollView.Content!.Owner.FindAll<UIFacilityShelfItem>().Find(item => item.Stored?.Facility.FacilityId == key)?.Owner.RectTransform;

    IEnumerable<UIThumbnailBuildingListItem.Data> Collect()
    {
        entries = [.. StoredFacility.GetAll().Where(entry => !isOnlyUsable || entry.CanBuild).OrderByDescending(static entry => entry.CanBuild).ThenByDescending(static entry => entry.Facility.FacilityId)];
        empty.SetActiveCheck(IsEmpty);
        kindCount?.Text = $"{entries.Count}";
        coming?.Text = StoredFacility.Coming is var (house, level)
            ? Text(TextIdGame.Shelf_NextHouse, level, house.Name)
            : Text(TextIdGame.Shelf_AllHouses);
        return entries.Select(entry => new UIFacilityShelfItem.Entry(entry, onClick) { OnLift = onLift });
    }
}
