/*
 * Shows one building as a list cell: icon, name, size, the number left to place and a selection
 * frame. UpdateData does the whole fill, then asks the list's owner through SelectedFacilityGetter
 * whether this building is the chosen one. Clicks and selection go back to the owner through the
 * callbacks in Data. The icon loads on its own and may arrive after the rest is shown.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A house in a list, with its size and how many can still be put up.</summary>
public sealed class UIThumbnailBuilding : ScrollViewItemBase<UIThumbnailBuilding.Data>
{
    public sealed class Data(
        UserFacilityPossession? facilityPossession, IFacility? facility, Func<IFacility?>? selectedFacilityGetter, Data.ErrorType error,
        Action<UIThumbnailBuilding>? onClick, Action<UIThumbnailBuilding>? onSelectedItem)
    {
        /// <summary>Why it can't be built.</summary>
        public enum ErrorType
        {
            None = 0,
            NotEnoughAmount = 1,
            DifferentSize = 2,
        }

        public UserFacilityPossession? FacilityPossession { get; } = facilityPossession;
        public IFacility? Facility { get; } = facility;
        public Func<IFacility?>? SelectedFacilityGetter { get; } = selectedFacilityGetter;
        public ErrorType Error { get; } = error;
        public Action<UIThumbnailBuilding>? OnClick { get; } = onClick;
        public Action<UIThumbnailBuilding>? OnSelectedItem { get; } = onSelectedItem;

        /// <summary>
        /// Decides only the tint of the cell. OnClick is still invoked for a building with an
        /// error, so its receiver has to look at Error itself.
        /// </summary>
        public bool CanBuilt => Error == ErrorType.None;
    }

    /// <summary>What is shown for one class of sizes.</summary>
    [Serializable]
    public sealed class SizeInfo
    {
        public FacilitySize size;
        public SceneObject root = null!;
    }

    public Image buildingIcon = null!;
    public Label buildingName = null!;
    public bool isHideName;
    public SceneObject sizeRoot = null!;
    public SizeInfo[] sizeRoots = [];
    public Label? textSize;
    public bool isHideSize;
    public UIItemAmount uiItemAmount = null!;
    public Label? textUseAmount;
    public bool isHideAmount;
    public Color disabledColor = new(0.7f, 0.7f, 0.7f);
    public Image selectFrame = null!;

    readonly LatestIcon latest = new();
    Graphic[]? graphics;

    public Image BuildingIcon => buildingIcon;
    public IFacility? FacilityInfo { get; private set; }
    public Data? CurrentData { get; private set; }

    /// <summary>Whoever selects the cell is told each time.</summary>
    public bool IsSelected
    {
        get => selectFrame.Enabled;
        set
        {
            // Runs before the frame changes, so a callback that reads IsSelected still gets the
            // old value. UpdateData sets this property too, so the callback also runs when a
            // chosen cell is merely filled again, not just after a click.
            if (value)
                CurrentData?.OnSelectedItem?.Invoke(this);
            selectFrame.Enabled = value;
        }
    }

    protected override void OnCreate() => selectFrame.Enabled = false;

    public override bool UpdateData(Data? data)
    {
        CurrentData = data;
        // Facility goes first, and the possession's facility is used only without it. With
        // neither, the method ends before it touches the look.
        if ((data?.Facility ?? data?.FacilityPossession?.Facility) is not { } facility)
            return false;
        FacilityInfo = facility;
        // Hides the previous building's icon while the new one loads.
        buildingIcon.Enabled = false;
        latest.Load(facility, buildingIcon.ShowLoaded);
        (buildingName.Text, buildingName.Enabled) = (isHideName ? "" : facility.Name, !isHideName);
        Owner.SetActive(true);
        // Gathered once, on the first fill, with inactive parts included so that those shown later
        // are tinted too. Graphics added beneath the cell after that are not in the list.
        graphics ??= [.. Owner.FindAll<Graphic>(inactive: true)];
        foreach (var graphic in graphics)
            graphic.Tint = data!.CanBuilt ? Color.White : disabledColor;
        ShowAmount(data!.FacilityPossession);
        ShowSize(facility.ObjectSize.ToFacilitySize());
        // False when there is no getter or nothing is chosen. It comes last, so the callback run
        // by the setter finds the cell already filled.
        IsSelected = data.SelectedFacilityGetter?.Invoke()?.FacilityId == facility.FacilityId;
        return false;
    }

    void ShowAmount(UserFacilityPossession? possession)
    {
        // The counter needs a possession, so a cell made from a Facility alone shows none.
        var isShown = !isHideAmount && possession is not null;
        uiItemAmount.Owner.SetActive(isShown);
        if (!isShown)
            return;
        if (textUseAmount is not null)
            textUseAmount.Text = possession!.PossessionCount.ToString();
        // Shows what is left to place, while textUseAmount shows all that are owned. With 5 owned
        // and 3 built this gives 2; with 2 owned and 3 built it stops at 0 instead of -1.
        uiItemAmount.UpdateData(Math.Max(possession!.PossessionCount - possession.BuildCount, 0), 0, 0f);
    }

    void ShowSize(FacilitySize size)
    {
        sizeRoot.SetActive(!isHideSize);
        if (isHideSize)
            return;
        // Entries that don't match are switched off, so a size without an entry shows none of
        // these roots.
        foreach (var entry in sizeRoots)
            entry.root.SetActive(entry.size == size);
        if (textSize is not null)
            textSize.Text = size.ToString();
    }

    public void OnClick() => CurrentData?.OnClick?.Invoke(this);
}
