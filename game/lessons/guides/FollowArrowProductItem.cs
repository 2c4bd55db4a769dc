/*
 * Guides the player through making a recipe in one facility and collecting the products, until the
 * wanted number has been collected or, with IsSkipCollect, ordered. IsOver recounts the recipe's
 * runs in the facility and updates the balloon; Follow then uses those counts to choose the next
 * arrow, either on the facility's own screen or out in the field. Collected products arrive
 * through a handler hooked into ItemCollect, which OnTerminate has to take out again. OnChangeType
 * and Reset undo what single steps have switched on.
 */
using Mewkin2.Net;
using Vorneth.VisualScripting;
using static Mewkin2.MarkerName;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "案内/生産"), Desc("施設でものを作り、受けとるまで案内します。")]
public sealed class FollowArrowProductItem : FollowArrowBaseWithBalloon
{
    public enum Type
    {
        None = 0,
        BuildingSpace = 1,
        RecipeSelect = 2,
        StartProduct = 3,
        WaitCollect = 4,
        ProgressProduction = 5,
        ReturnButton = 6,
        PlacementMenu = 7,
        PlacementReturn = 8,
        PlacementAnimation = 9,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        /// <summary>
        /// Ties an entry to a step: the same enum numbers are passed as the step to Point,
        /// ShowArrow and IsExistArrowData.
        /// </summary>
        public override int Key => (int)State;
    }

    [Slot("CreationId"), Desc("レシピ")] public int recipeId;
    [Slot("CompleteCount"), Desc("受けとる数")] public int completeCount;
    [Slot("DataList")] public Data[] dataList = [];
    [Slot("IsNeedMoveCamera"), Desc("受けとる前にカメラを動かす")] public bool isNeedMoveCamera;
    [Slot("CameraOffset")] public Vector3 cameraOffset;
    [Slot("CameraDistance")] public float cameraDistance;
    [Slot("IsSkipCollect"), Desc("作りはじめたら終わる")] public bool isSkipCollect;

    public override IUniversalAction Derive() => new FollowArrowProductItemImpl();
}

public sealed class FollowArrowProductItemImpl : FollowArrowImplBaseWithBalloon<FollowArrowProductItem, FollowArrowProductItem.Data>
{
    const float GestureTime = 0.6f;

    /// <summary>
    /// Buttons switched off during the assigning gesture if that step forces the tap.
    /// </summary>
    static readonly MarkerName[] whileAssigning = [Placement_Button_ProductionFacility, Assign_Button_Close, Placement_MewkinList];

    ParameterBinding<int> m_CreationId = "CreationId", m_CompleteCount = "CompleteCount";
    ParameterBinding<bool> m_IsNeedMoveCamera = "IsNeedMoveCamera", m_IsSkipCollect = "IsSkipCollect";
    ParameterBinding<Vector3> m_CameraOffset = "CameraOffset";
    ParameterBinding<float> m_CameraDistance = "CameraDistance";
    readonly List<ButtonMarker> disabled = [];
    Action<CollectData[]>? before;
    /// <summary>
    /// completeCount is what is still to be collected and falls as completedCount rises. current
    /// and finished hold what the latest IsOver call counted.
    /// </summary>
    int recipeId, completeCount, completedCount, current, finished;
    bool isNeedMoveCamera, isShowedReturnButton;

    /// <summary>
    /// The right side of the last assignment is evaluated first, so before receives the old handler
    /// and not the new one. OnCollectItems passes each call on to it.
    /// </summary>
    protected override void OnInitialize()
    {
        base.OnInitialize();
        (recipeId, completeCount, completedCount) = (m_CreationId.Resolve(this), m_CompleteCount.Resolve(this), 0);
        (isNeedMoveCamera, isShowedReturnButton) = (m_IsNeedMoveCamera.Resolve(this), false);
        (before, FacilityManager.I.ItemCollect.OnCollectItems) = (FacilityManager.I.ItemCollect.OnCollectItems, OnCollectItems);
    }

    void OnCollectItems(CollectData[] collected)
    {
        before?.Invoke(collected);
        if (targetFacility.OrNull()?.Data is not { } house)
            return;
        // Counts only runs of this recipe from this house. With 3 wanted and 2 collected,
        // completeCount becomes 1 and completedCount 2, and the balloon counts down with "1".
        var count = collected.Where(data => data.UserFacilityId == house.UserFacilityId)
            .Sum(data => data.UserFacilityCreationIds.Count(id => house.GetCreation(id) is { } run && run.RecipeId == recipeId));
        (completeCount, completedCount) = (completeCount - count, completedCount + count);
    }

    protected override string GetRemainCountText() => $"{completeCount}";

    protected override bool IsOver()
    {
        // Collecting more than was wanted takes the count below zero, which ends the guide as
        // well.
        if (completeCount < 1)
            return true;
        // The facility may not stand yet when the guide starts, so it is looked up until it is
        // found.
        if (targetFacility.OrNull() is null)
            SetupTargetFacility();
        var runs = targetFacility?.Data?.Creation ?? [];
        // Includes finished runs that still wait in the house, so finished is never larger than
        // current.
        current = runs.Count(run => run.RecipeId == recipeId);
        finished = runs.Count(run => run.RecipeId == recipeId && run.IsCreationEnd);
        // With isMaxProducting false, this guide does not reach the OtherProducting balloon.
        UpdateBalloonState(current, completedCount, isMaxProducting: false);
        // Orders wait a moment for more of them before they are sent.
        return m_IsSkipCollect.Resolve(this) && !IsNeedMore && targetFacility is { IsCreationRequesting: false };
    }

    /// <summary>
    /// Runs already ordered count as covered: with 3 to collect and 2 in the house one more is
    /// needed, with 3 none.
    /// </summary>
    bool IsNeedMore => current < completeCount;

    protected override bool Follow()
    {
        if (targetFacility.OrNull() is not { } house)
            return false;
        // The facility's own screen comes first; the arrows below are meant for the field and wait
        // for CanVisibleInGameArrow.
        if (TopScreen is UIAssign screen && screen.Target == house)
            return FollowOnScreen(screen, house);
        if (!CanVisibleInGameArrow)
            return false;
        // Products to collect go before new orders, even if more are needed.
        if (finished > 0 && house.CollectIcon.OrNull() is { Owner.Active: true } icon)
            return PointAtProducts(house, icon);
        return IsNeedMore && Point(GetBuildingSpaceRect(house), (int)FollowArrowProductItem.Type.BuildingSpace);
    }

    bool PointAtProducts(FacilityControl house, IUIHighlight icon)
    {
        if (isNeedMoveCamera)
        {
            // Cleared before the ride begins, so that later calls do not start it again. The
            // raycast target is on during the ride, and the callback turns it off.
            isNeedMoveCamera = false;
            SetTutorialUIRaycastTarget(true);
            MoveCameraToPosition(
                house.CachedTransform.Position, m_CameraOffset.Resolve(this), m_CameraDistance.Resolve(this),
                () => SetTutorialUIRaycastTarget(false));
        }
        SetTarget(icon.RectTransform!);
        const int step = (int)FollowArrowProductItem.Type.WaitCollect;
        // The target is set on every call, but the arrow is shown only on entering the step.
        return currentType == step || ShowArrow(step);
    }

    bool FollowOnScreen(UIAssign screen, FacilityControl house)
    {
        // While slots are free the gesture shows how to fill them; once all are taken the arrow
        // leads to the close button.
        if (screen.IsOpenPlacementUI)
            return house.Data is { IsFullSlot: true } ? PointAtWayOut(FollowArrowProductItem.Type.PlacementReturn) : ShowAssigning();
        if (screen.CurrentState != IAssignGradeupableUI.State.CreateAssign)
            return false;
        if (IsNeedMore)
            return screen.SelectedRecipeId == recipeId
                ? Point(Assign_Button_Start, (int)FollowArrowProductItem.Type.StartProduct)
                : PointAtRecipe();
        // The way back is offered once. If the arrow has since moved to another step, it does not
        // return here.
        if (currentType != (int)FollowArrowProductItem.Type.ReturnButton && isShowedReturnButton)
            return false;
        // Also keeps the house from closing its screen by itself; Reset lifts this again.
        isShowedReturnButton = house.IsStopAutoClose = true;
        return PointAtWayOut(FollowArrowProductItem.Type.ReturnButton);
    }

    bool PointAtRecipe()
    {
        // Returns false while the list, the recipe's item or its button cannot be found, so no
        // arrow is placed.
        if (Manager?.GetMarker(Assign_CreateList) is not CreateListMarker { CreationList: { } list }
            || list.GetListItem(recipeId)?.Owner.RectTransform.GetMarker(ChildMarkerName.Assign_CreationButton) is not { RectTransform: { } place } target)
            return false;
        uiHighlight = target;
        SetTarget(place);
        const int step = (int)FollowArrowProductItem.Type.RecipeSelect;
        return currentType == step || ShowArrow(step);
    }

    bool PointAtWayOut(FollowArrowProductItem.Type type) => Point(Assign_Button_Close, (int)type);

    bool ShowAssigning()
    {
        const int step = (int)FollowArrowProductItem.Type.PlacementAnimation;
        // The gesture is started on entering the step and not again on every call.
        if (currentType == step)
            return true;
        Reset();
        ChangeType(step);
        // The step counts as taken even without an entry for it; nothing is disabled or played
        // then.
        if (!IsExistArrowData(step))
            return true;
        // OfType drops markers that are missing or are no buttons.
        if (IsForceTapArrowData(step))
            disabled.AddRange(whileAssigning.Select(static name => Manager?.GetMarker(name)).OfType<ButtonMarker>());
        Manager?.AddDisableButtonMarkers(disabled);
        // The gesture runs from the character in the list to the slot, and is left out if either
        // marker is missing.
        if (Manager?.GetMarker(Placement_Mewkin_Item) is RectTransformMarker { RectTransform: { } from }
            && Manager.GetMarker(Assign_Slot_Icon) is RectTransformMarker { RectTransform: { } to })
            PlayGesture(Manager.GetArrowAnimation(
                [TutorialManager.RectTransformToScreenPos(from), TutorialManager.RectTransformToScreenPos(to)], null,
                GestureTime));
        return true;
    }

    /// <summary>Once everybody is at work, the player needs the way out.</summary>
    protected override void OnChangeType(int prev, int next)
    {
        // Leaving the assigning step gives back the buttons it disabled. The list is emptied so
        // that the next visit does not add them twice.
        if (prev != (int)FollowArrowProductItem.Type.PlacementAnimation)
            return;
        Manager?.RemoveDisableButtonMarkers(disabled);
        disabled.Clear();
        StopGesture();
    }

    protected override void Reset()
    {
        if (targetFacility.IsAlive())
            targetFacility.IsStopAutoClose = false;
        base.Reset();
    }

    protected override void OnTerminate()
    {
        base.OnTerminate();
        // The manager may already be gone when the guide ends; otherwise it gets back the handler
        // found at the start.
        if (FacilityManager.IsValid)
            FacilityManager.I.ItemCollect.OnCollectItems = before;
        before = null;
    }
}
