using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's facilities, those in storage first.</summary>
public abstract class UIFacilityShelf : Component, ISearchableScrollView<int>
{
    const int CellCount = 18;

    public ScrollView scrollView = null!;
    public SceneObject cell = null!;
    public SceneObject emptyBG = null!;

    protected Action<StoredFacility> OnClick { get; private set; } = null!;
    protected List<StoredFacility> Entries { get; private set; } = [];

    public bool IsEmpty => Entries.Count == 0;

    public void Setup(Action<StoredFacility> onClick)
    {
        OnClick = onClick;
        scrollView.Build(Collect(), cell, CellCount);
    }

    public void UpdateShelf() => scrollView.Rebuild(Collect());

    protected virtual bool IsListed(StoredFacility entry) => true;
    protected virtual UIFacilityShelfItem.Entry CreateItemData(StoredFacility entry) => new(entry, OnClick);
    protected virtual void UpdateAmount() { }

    int ISearchableScrollView<int>.DataListCount => Entries.Count;
    bool ISearchableScrollView<int>.IsInitialized => scrollView.IsInitialized;
    int ISearchableScrollView<int>.GetIndex(int key, int listId) => Entries.FindIndex(entry => entry.Facility.FacilityId == key);

    RectTransform? ISearchableScrollView<int>.GetElement(int key, int listId)
        => scrollView.Content!.Owner.FindAll<UIFacilityShelfItem>().Find(
            item => item.Stored?.Facility.FacilityId == key)?.Owner.RectTransform;

    IEnumerable<UIThumbnailBuildingListItem.Data> Collect()
    {
        Entries = [.. StoredFacility.GetAll().Where(IsListed).OrderByDescending(static entry => entry.CanBuild)
            .ThenByDescending(static entry => entry.Facility.FacilityId)];
        emptyBG.SetActiveCheck(IsEmpty);
        UpdateAmount();
        return Entries.Select(CreateItemData);
    }
}
