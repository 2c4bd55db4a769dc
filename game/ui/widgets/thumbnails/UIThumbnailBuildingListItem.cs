/*
 * Draws one cell in a scrolling list of houses and tells a tap from a long touch. UpdateData fills
 * the cell from its Data: icon, site mark, colour and the number not yet placed. The button's
 * down, up and exit events start and stop a timer, which at its end calls OnLongPointerDown and
 * sets isOnLongTap. OnClick reads that flag and drops the click that follows a long touch.
 * Callbacks are looked up in CurrentData, so a reused cell answers for what it shows now.
 */
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A house of the player's store; a long touch tells more than a tap.</summary>
public class UIThumbnailBuildingListItem : ScrollViewItemBase<UIThumbnailBuildingListItem.Data>
{
    /// <summary>Stands for every building site; its own house is a small mark on it.</summary>
    const string nowBuildingIconPath = "facility/icn_fct_903400";

    public class Data(
        UserFacilityPossession facilityPossession, Action<UIThumbnailBuildingListItem>? onClick,
        Action<UIThumbnailBuildingListItem>? onPointerDown = null,
        Action<UIThumbnailBuildingListItem>? onPointerUp = null,
        Action<UIThumbnailBuildingListItem>? onLongPointerDown = null) : ISortableData, ISortableSizeData
    {
        public UserFacilityPossession FacilityPossession { get; } = facilityPossession;
        public IFacility? Facility { get; } = facilityPossession.Facility;
        public Action<UIThumbnailBuildingListItem>? OnClick { get; } = onClick;
        public Action<UIThumbnailBuildingListItem>? OnPointerDown { get; } = onPointerDown;
        public Action<UIThumbnailBuildingListItem>? OnPointerUp { get; } = onPointerUp;
        public Action<UIThumbnailBuildingListItem>? OnLongPointerDown { get; } = onLongPointerDown;
        public string? userFacilityId;
        public bool isHideAmount;

        /// <summary>
        /// Owned less built: 5 owned with 3 built leaves 2. Sorting by number, the grey shade and
        /// the shown number all rest on it.
        /// </summary>
        public int Amount => FacilityPossession.PossessionCount - FacilityPossession.BuildCount;

        public int SortId => Facility?.FacilityId ?? 0;
        public string SortName => Facility?.Name ?? "";
        public int SortNum => Amount;
        public DateTime SortDate => default;
        public int SortRarity => 0;
        public int SortParamTotal => 0;
        public int SortParam(int id) => 0;
        public ObjectSize SortObjectSize => Facility?.ObjectSize ?? new ObjectSize();
    }

    public UIThumbnailBase buildingIcon = null!;
    public SceneObject buildingMarkRoot = null!;
    public UIThumbnailBase buildingMarkIcon = null!;
    public UIItemAmount uiItemAmount = null!;
    public bool isHideAmount;
    public Color disabledColor = new(0.7f, 0.7f, 0.7f);
    public ButtonHandler buttonHandler = null!;
    public float longTapTime = 0.2f;

    Tween? longTap;
    bool isOnLongTap;

    public IFacility? FacilityInfo => CurrentData?.Facility;
    public Data? CurrentData { get; private set; }

    protected override void OnCreate()
    {
        buttonHandler.OnPointerDownAction += _ => OnPointerDown();
        buttonHandler.OnPointerUpAction += _ => OnPointerUp();
        buttonHandler.OnPointerExitAction += _ => OnPointerExit();
    }

    /// <summary>
    /// Without a facility it returns before touching any picture, so the cell keeps its earlier
    /// look and active state.
    /// </summary>
    public override bool UpdateData(Data? data)
    {
        CurrentData = data;
        isOnLongTap = false;
        if (data?.Facility is not { } facility)
            return false;
        var isSite = facility.FacilityType == (int)FacilityType.Building;
        buildingMarkRoot.SetActive(isSite);
        buildingIcon.SetIconByPath(isSite ? nowBuildingIconPath : facility.GetIconPath());
        // GetFuture goes from the site's id to its plan and from there to the facility the plan
        // creates; if either is missing, the mark shows the site's own icon.
        if (isSite)
            buildingMarkIcon.SetIconByPath(GetFuture(facility).GetIconPath());
        // A site keeps its full colour even with none left; a house is greyed below 1.
        buildingIcon.IconImage.Color = isSite || data.Amount >= 1 ? Color.White : disabledColor;
        Owner.SetActive(true);
        // Either switch hides the number, the cell's own or the one in its data. Zero is hidden
        // too, so 3 owned and 3 built shows a grey house without a number.
        var isShown = !isHideAmount && !data.isHideAmount && data.Amount != 0;
        uiItemAmount.Owner.SetActive(isShown);
        if (isShown)
            uiItemAmount.UpdateData(data.Amount, 0, 0f);
        return false;
    }

    /// <summary>What the site turns into.</summary>
    static IFacility GetFuture(IFacility site)
        => FacilityPlan.GetByFacilityId(site.FacilityId) is { } plan
            && ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, plan.CreateFacilityId)) is { } house
            ? house
            : site;

    void OnPointerDown()
    {
        CurrentData?.OnPointerDown?.Invoke(this);
        // Kills a timer left from an earlier press, so that no more than one runs.
        StopLongTapRoutine();
        isOnLongTap = false;
        // Where a long touch tells nothing, it is a tap.
        if (CurrentData?.OnLongPointerDown is { } tell)
            longTap = Tweens.Call(longTapTime, () =>
            {
                tell(this);
                // From here on OnClick stays silent, until a release, an exit, the next press or
                // new data drops the flag.
                isOnLongTap = true;
            }).EndWith(this);
    }

    /// <summary>
    /// A release before longTapTime has passed kills the timer while the flag is still false, so
    /// the click goes through as a tap.
    /// </summary>
    void OnPointerUp()
    {
        StopLongTapRoutine();
        ForgetLongTap().Forget();
        CurrentData?.OnPointerUp?.Invoke(this);
    }

    /// <summary>The click that ends the long touch still comes in this frame.</summary>
    async Task ForgetLongTap()
    {
        await Wait.NextFrame(DestroyToken);
        isOnLongTap = false;
    }

    /// <summary>
    /// Sliding off the button ends the long touch at once, without the frame that a release waits.
    /// </summary>
    void OnPointerExit()
    {
        StopLongTapRoutine();
        isOnLongTap = false;
    }

    /// <summary>
    /// Does nothing when no timer runs, so callers need no check. It leaves isOnLongTap as it is.
    /// </summary>
    public void StopLongTapRoutine()
    {
        longTap?.Kill();
        longTap = null;
    }

    public void OnClick()
    {
        if (!isOnLongTap)
            CurrentData?.OnClick?.Invoke(this);
    }
}
