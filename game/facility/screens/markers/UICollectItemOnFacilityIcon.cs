using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The finished products over a house, in a fan of cells. A tap or a swipe takes them home.</summary>
public sealed partial class UICollectItemOnFacilityIcon : WorldSpaceUIBase
{
    /// <summary>Told where a cell is, what it holds, and whether the player begins with it.</summary>
    public delegate void OnClickCell(Vector3 position, IUserFacilityCreation creation, bool isFirst);

    public sealed class Data
    {
        public required FacilityControl Facility;

        /// <summary>In the order of the cells.</summary>
        public List<IUserFacilityCreation> Creations = [];

        public OnClickCell? OnClick;

        /// <summary>The height of the house.</summary>
        public float boundY;

        public bool IsNew;
    }

    public DragControllerChild dragController = null!;
    public UICollectItemOnFacilityIconCell[] items = [];
    public UICollectItemOnFacilityIconLayout layout = null!;

    /// <summary>Above the house's highest point.</summary>
    public float showCollectIconHeight = 0.6f;

    public float zoomScaleMax = 1.5f, zoomStartValue = 30f;

    /// <summary>The rest follows the first one by itself, one after the other.</summary>
    public float secondCollectDelay = 2f, secondDelayOffset = 0.4f;

    /// <summary>Seconds from cell to cell, and from one round to the next.</summary>
    public float shakeMargin = 0.2f, shakeMarginLine = 1.5f;

    readonly List<string> collectingCreationIds = [];
    Vector3 extents;
    float prevDistance = -1f, currentShakeTime;
    int currentShakeIndex;

    new Data? Given => base.Given as Data;
    public override bool GivesWay => true;
    protected override bool LiesBehind => true;
    public override Rect Room => layout.Room;

    public int CreationCount => items.Count(static cell => cell.IsUsing);
    public bool IsIconsActiveSelf => Array.Exists(items, static cell => cell.Owner.ActiveSelf);

    /// <summary>A lesson keeps the player from this house.</summary>
    bool IsLocked => ServiceLocator<ITutorials>.Instance is { IsTutorial: true } lesson
        && lesson.IsLockedTapFacility(Given?.Facility.Data?.FacilityId ?? -1);

    protected override void Init()
    {
        dragController.OnBeginDragAction = OnDragStart;
        dragController.OnDragAction = OnDragging;
        foreach (var cell in items)
            cell.Changed = layout.Reload;
    }

    protected override IEnumerator? OnOpen(object? param)
    {
        extents = new Vector3(0f, showCollectIconHeight + Given!.boundY, 0f);
        (prevDistance, Way) = (-1f, 0);
        foreach (var cell in items)
            cell.Clear(isImmediate: true);
        ReloadItems();
        return null;
    }

    /// <param name="creations">What is finished now.</param>
    /// <param name="isNew">None to leave the marks as they are.</param>
    public void UpdateCreations(List<IUserFacilityCreation> creations, bool? isNew = null)
    {
        Given!.Creations = creations;
        Given.IsNew = isNew ?? Given.IsNew;
        ReloadItems();
    }

    void ReloadItems()
    {
        ResetShake();
        for (var i = 0; i < items.Length; i++)
            if (i < Given!.Creations.Count)
                items[i].Setup(Given.Creations[i], OnClick, Given.IsNew);
            else if (!items[i].IsClicked)
                items[i].Clear(isImmediate: true);
        isFirstCollect = true;
        collectingCreationIds.Clear();
    }

    protected override void OnUpdate()
    {
        if (CameraManager.IsValid && CameraManager.I.Control.Distance is var distance && distance != prevDistance)
        {
            prevDistance = distance;
            CachedTransform.SetTweenScale(MarkerZoom.ScaleAt(distance, zoomStartValue, zoomScaleMax));
        }
        FollowHarvest();
        Shake();
    }

    public void ResetShake() => (currentShakeIndex, currentShakeTime) = (0, shakeMarginLine);

    /// <summary>One cell after the other, to be noticed.</summary>
    void Shake()
    {
        if ((currentShakeTime -= Time.deltaTime) > 0f || Given is null)
            return;
        if (currentShakeIndex < items.Length)
            items[currentShakeIndex].Shake();
        currentShakeIndex++;
        if (currentShakeIndex < Given.Creations.Count)
            currentShakeTime = shakeMargin;
        else
            ResetShake();
    }

    protected override bool CanVisible() => IsIslandInView && IsInGameScene && Manager.IsVisibleByUI;

    protected override void OnChangeVisible(bool isVisible, bool isImmediate)
    {
        if (!isVisible)
            return;
        ResetShake();
        foreach (var cell in items)
            cell.OnVisible();
    }

    protected override Vector3 GetWorldPosition()
    {
        if (Given?.Facility.IsAlive() == true)
            return Given.Facility.CachedTransform.Position + extents;
        Close();
        return Vector3.Zero;
    }
}
