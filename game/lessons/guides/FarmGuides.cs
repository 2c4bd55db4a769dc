/*
 * Guides the player through sowing a field or tending a barn until enough of one recipe has been
 * collected. The shared base counts, and the two guides choose what to point at. In each frame the
 * inherited update asks IsOver first, which refreshes the counts, and then Follow, which relies on
 * them through HasToDo. A separate path runs through the collecting callback, which lowers
 * completeCount. Camera, gesture and locks belong to the current step, and OnChangeType gives them
 * back whenever the step changes.
 */
using Mewkin2.Net;
using Vorneth.VisualScripting;
using static Mewkin2.MarkerName;

namespace Mewkin2.VisualScripting;

/// <summary>What the guides to fields and barns have in common: they count what is made of a recipe, and what was collected.</summary>
public abstract class FarmGuideBase : FollowArrowBaseWithBalloon
{
    [Slot("RecipeId")] public int recipeId;
    [Slot("CompleteCount"), Desc("受けとる数")] public int completeCount;
    [Slot("NoWaitCollect"), Desc("作りはじめたら終わる")] public bool noWaitCollect;
    [Slot("ShowCollectAnim"), Desc("受けとり方も見せる")] public bool ShowCollectAnim;
    [Slot("ShowCollectAnimDistance")] public float ShowCollectAnimDistance = 20;
}

public abstract class FarmGuideImplBase<TParam, TData>
    : FollowArrowImplBaseWithBalloon<TParam, TData> where TParam : FarmGuideBase where TData : FollowArrowBase.FollowArrowData
{
    /// <summary>Seconds after a drag for which the arrow on the island waits.</summary>
    protected const float DelayAfterDrag = 1.5f;

    /// <summary>Seconds for which the gauges over the plots stay after the lesson.</summary>
    const float GaugeTime = 15;

    ParameterBinding<int> m_RecipeId = "RecipeId", m_CompleteCount = "CompleteCount";
    ParameterBinding<bool> m_NoWaitCollect = "NoWaitCollect";
    /// <summary>
    /// The callback that was in place before the guide. It is still called during the guide, and
    /// put back at its end.
    /// </summary>
    Action<CollectData[]>? before;
    /// <summary>
    /// completeCount falls with each collection, while targetCount keeps the number from the start.
    /// producing counts the runs of the recipe, finished ones included, and collectable the
    /// finished ones alone.
    /// </summary>
    protected int recipeId, completeCount, targetCount, producing, collectable;

    /// <summary>
    /// Null when the target is gone or is no production facility, so callers have to allow for
    /// both.
    /// </summary>
    protected FacilityProductionControl? Farm => targetFacility.OrNull() as FacilityProductionControl;

    /// <summary>The tray of the farm's own screen.</summary>
    protected UIProductionPallet? Pallet
        => Manager?.GetMarker(Assign_ProductionPallet) is ProductionPalletMarker { Pallet: { IsShowed: true } pallet }
            && pallet.Facility == Farm
            ? pallet
            : null;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        recipeId = m_RecipeId.Resolve(this);
        targetCount = completeCount = m_CompleteCount.Resolve(this);
        (before, FacilityManager.I.ItemCollect.OnCollectItems) = (FacilityManager.I.ItemCollect.OnCollectItems, OnCollectItems);
        // Paired with EndForceCanVisible in OnTerminate.
        UICreationGridProgress.StartForceCanVisible();
    }

    /// <summary>
    /// Counts what is taken at this farm and of this recipe; other collections pass through. With 3
    /// still wanted, taking two matching runs and one of another recipe leaves 1.
    /// </summary>
    void OnCollectItems(CollectData[] collected)
    {
        before?.Invoke(collected);
        foreach (var data in collected)
            if (Farm?.Data is { } house && data.UserFacilityId == house.UserFacilityId)
                completeCount -= data.UserFacilityCreationIds.Count(id => house.GetCreation(id) is { } run && run.RecipeId == recipeId);
    }

    protected override bool IsOver()
    {
        // Not a test for zero, because one collection can take more than is wanted: 3 taken with 2
        // left gives -1.
        if (completeCount < 1)
            return true;
        // Tried again in each frame until the farm is found. Until then the runs are an empty list
        // and both counts are 0.
        if (Farm is null)
            SetupTargetFacility();
        var runs = Farm?.Data?.Creation ?? [];
        producing = runs.Count(run => run.RecipeId == recipeId);
        collectable = runs.Count(run => run.RecipeId == recipeId && run.IsCreationEnd);
        // The second number is what has been collected so far, and the last argument tells whether
        // the runs fill all cells.
        UpdateBalloonState(producing, targetCount - completeCount, Farm is { } farm && farm.ProductionCells.Count <= runs.Length);
        // Finished runs count here as well. If 3 were wanted and 1 has been collected,
        // completeCount is 2, and two runs on the plots end the guide without a harvest.
        return m_NoWaitCollect.Resolve(this) && producing >= completeCount;
    }

    /// <summary>While enough of it grows there is nothing to do.</summary>
    protected bool HasToDo => producing < completeCount || collectable > 0;

    protected override string GetRemainCountText() => $"{completeCount}";

    protected override void OnTerminate()
    {
        base.OnTerminate();
        // The manager may be gone before the guide is, and then there is no callback to put back.
        if (FacilityManager.IsValid)
            FacilityManager.I.ItemCollect.OnCollectItems = before;
        before = null;
        UICreationGridProgress.EndForceCanVisible(GaugeTime);
    }

    /// <summary>Each step gives back what it took, whichever comes next.</summary>
    protected override void OnChangeType(int prev, int next)
    {
        StopGesture();
        Manager?.ReleaseCamera();
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内/畑"), Desc("たねをまいて、しゅうかくするまで案内します。")]
public sealed class FollowArrowFarmland : FarmGuideBase
{
    public enum Type
    {
        None = 0,
        BuildingSpace = 1,
        Pallet = 2,
        DraggingArrowAnim = 3,
        CollectArrowAnim = 4,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        /// <summary>
        /// The number by which the arrow data of a step is found, so an entry for DraggingArrowAnim
        /// answers to step 3.
        /// </summary>
        public override int Key => (int)State;
    }

    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowFarmlandImpl();
}

public sealed class FollowArrowFarmlandImpl : FarmGuideImplBase<FollowArrowFarmland, FollowArrowFarmland.Data>
{
    ParameterBinding<bool> m_ShowCollectAnim = "ShowCollectAnim";
    ParameterBinding<float> m_Distance = "ShowCollectAnimDistance";

    GridManager? Field => Farm as GridManager;

    /// <summary>Each island has a field of its own: the one that the player has opened is meant.</summary>
    protected override void SetupTargetFacility()
    {
        // The id has to be in place before the base sets up the target. With no field's screen on
        // top it stays as it was.
        if (TopScreen is UIAssign_Grid { Target: GridManager { Data.FacilityId: var opened } })
            facilityId = opened;
        base.SetupTargetFacility();
    }

    /// <summary>Not every crop grows on both islands.</summary>
    protected override void OnInitialize()
    {
        base.OnInitialize();
        // If the field offers recipes 5 and 7 but 9 is wanted, 5 takes its place, and all later
        // counting and the card in the tray go by 5. Without a farm or recipes the wanted one
        // stays.
        if (Farm?.Data?.UserRecipes is [var first, ..] crops && !Array.Exists(crops, crop => crop.RecipeId == recipeId))
            recipeId = first.RecipeId;
    }

    protected override bool Follow()
    {
        if (Field is not { } field)
            return false;
        // Harvesting comes before HasToDo and the tray, so ripe crops are shown first. Once none
        // is left, ShowCollecting returns false and the later cases get their turn.
        if (m_ShowCollectAnim.Resolve(this) && CanVisibleInGameArrow && ShowCollecting(field))
            return true;
        if (!HasToDo)
            return false;
        if (Pallet is { } pallet)
            return ShowSowing(field, pallet);
        // The delay is counted down by the inherited update and has passed only when it is below
        // zero.
        return CanVisibleInGameArrow && arrowVisibleDelay < 0
            && Point(GetBuildingSpaceRect(field), (int)FollowArrowFarmland.Type.BuildingSpace);
    }

    bool ShowCollecting(GridManager field)
    {
        const int step = (int)FollowArrowFarmland.Type.CollectArrowAnim;
        if (collectable == 0)
            return false;
        // The step is already running. Going on would start the camera and the gesture afresh in
        // each frame.
        if (currentType == step)
            return true;
        Reset();
        ChangeType(step);
        // This and the tap lock must follow ChangeType, whose OnChangeType releases the camera and
        // allows taps again.
        Manager?.StopCamera();
        field.IsTapOpenDisable = true;
        MoveCameraToPosition(field.CachedTransform.Position, new Vector3(-1, 0, 5), m_Distance.Resolve(this), () =>
        {
            // The camera may arrive late or be taken by somebody else, so the gesture starts only
            // if its step is still the current one.
            if (currentType == step && ui.IsAlive())
                PlayGesture(Manager?.GetCollectFarmlandSAnimation(field, null, 1));
        });
        return true;
    }

    bool ShowSowing(GridManager field, UIProductionPallet pallet)
    {
        // Renewed in each frame while the tray is open, so the 1.5 seconds begin when it closes.
        arrowVisibleDelay = DelayAfterDrag;
        const int step = (int)FollowArrowFarmland.Type.DraggingArrowAnim;
        if (currentType == step)
            return true;
        HideArrow();
        ChangeType(step);
        Manager?.StopCamera();
        PlayGesture(Manager?.GetCollectFarmlandSAnimation(field, pallet.GetPalletItem(recipeId), 1));
        return true;
    }

    protected override void OnChangeType(int prev, int next)
    {
        base.OnChangeType(prev, next);
        // Runs for each change of step, including the reset when the guide ends, so the field
        // can't stay locked against opening.
        if (Field is { } field)
            field.IsTapOpenDisable = false;
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内/牧場"), Desc("どうぶつのせわをして、受けとるまで案内します。")]
public sealed class FollowArrowAnimalFarm : FarmGuideBase
{
    public enum Type
    {
        None = 0,
        BuildingSpace = 1,
        PlacementMenu = 2,
        PlacementMovie = 3,
        PlacementArrowAnim = 4,
        PalletAnim = 5,
        DraggingArrowAnim = 6,
        CollectBalloon = 7,
        PlacementReturn = 8,
        BuildingSpaceAfterAssign = 9,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("DataList")] public Data[] dataList = [];
    [Slot("UseAssignMovie"), Desc("はじめに動画を見せる")] public bool UseAssignMovie;
    [Slot("MovieDialogTitle")] public string MovieDialogTitle = "";
    [Slot("MovieDialogDescription")] public string MovieDialogDescription = "";
    [Slot("MovieDialogFileName")] public string MovieDialogFileName = "";

    public override IUniversalAction Derive() => new FollowArrowAnimalFarmImpl();
}

public sealed class FollowArrowAnimalFarmImpl : FarmGuideImplBase<FollowArrowAnimalFarm, FollowArrowAnimalFarm.Data>
{
    static readonly MarkerName[] whileAssigning = [Placement_Button_ProductionFacility, Assign_Button_Close, Placement_MewkinList];
    static readonly MarkerName[] whileFeeding = [Assign_Button_Close, Assign_Button_ViewMode, Assign_Button_ChangeWorker];

    ParameterBinding<bool> m_UseAssignMovie = "UseAssignMovie";
    ParameterBinding<string> m_MovieDialogTitle = "MovieDialogTitle",
        m_MovieDialogDescription = "MovieDialogDescription",
        m_MovieDialogFileName = "MovieDialogFileName";
    /// <summary>
    /// The buttons that the current step has locked. Begin fills the list and OnChangeType empties
    /// it.
    /// </summary>
    readonly List<ButtonMarker> disabled = [];
    bool showedAssignMovie;

    protected override bool Follow()
    {
        if (Farm is not AnimalFarm barn)
            return false;
        // Keeps the step alive while the film is open. A false here would make the inherited
        // update reset it.
        if (currentType == (int)FollowArrowAnimalFarm.Type.PlacementMovie)
            return true;
        if (!HasToDo)
            return false;
        if (TopScreen is UIAssign_Grid { } screen && screen.Target == barn)
            return FollowOnScreen(screen, barn);
        if (!CanVisibleInGameArrow || arrowVisibleDelay >= 0)
            return false;
        // Collecting wins over the state of the slots: a full barn with one finished run gets
        // CollectBalloon, not BuildingSpaceAfterAssign.
        var step = collectable > 0
            ? FollowArrowAnimalFarm.Type.CollectBalloon
            : barn.Data is { IsFullSlot: true }
            ? FollowArrowAnimalFarm.Type.BuildingSpaceAfterAssign
            : FollowArrowAnimalFarm.Type.BuildingSpace;
        return Point(GetBuildingSpaceRect(barn), (int)step);
    }

    bool FollowOnScreen(UIAssign_Grid screen, AnimalFarm barn)
    {
        if (m_UseAssignMovie.Resolve(this) && !showedAssignMovie)
        {
            // Set before the film is opened, so the next frames don't open it again, even if
            // opening fails.
            showedAssignMovie = true;
            ChangeType((int)FollowArrowAnimalFarm.Type.PlacementMovie);
            ShowMovie().Forget();
            return true;
        }
        // With all slots taken the way leads back by the close button; otherwise the hand drags an
        // animal to a slot.
        var isFull = barn.Data is { IsFullSlot: true };
        if (screen.IsOpenPlacementUI)
            return isFull
                ? Point(Assign_Button_Close, (int)FollowArrowAnimalFarm.Type.PlacementReturn)
                : ShowDrag(FollowArrowAnimalFarm.Type.PlacementArrowAnim, whileAssigning, Placement_Mewkin_Item, Assign_Slot_Icon);
        if (Pallet?.GetPalletItem(recipeId) is not { } card)
            return false;
        arrowVisibleDelay = DelayAfterDrag;
        const int step = (int)FollowArrowAnimalFarm.Type.DraggingArrowAnim;
        if (currentType == step)
            return true;
        Begin(step, whileFeeding);
        // The path starts at the card and visits the cells in their order, so a barn with 4 cells
        // gives 5 points.
        PlayGesture(Manager?.GetArrowAnimation([
            TutorialManager.RectTransformToScreenPos(card.Owner.RectTransform),
            .. barn.ProductionCells.Select(static cell => TutorialManager.WorldObjectToScreenPos(cell.Transform.Position)),
        ], null, GestureTime));
        return true;
    }

    const float GestureTime = 0.6f;

    async Task ShowMovie()
    {
        try
        {
            var isOver = false;
            var dialog = await CommonUI.I.Stacker.Open<TutorialMovieDialog>(TutorialMovieDialog.AssetPath, new TutorialMovieDialog.Param
            {
                enableFader = true, canHideAnimation = false, Title = m_MovieDialogTitle.Resolve(this) ?? "",
                Description = m_MovieDialogDescription.Resolve(this) ?? "", FileName = m_MovieDialogFileName.Resolve(this) ?? "",
                OnClick = () => isOver = true,
            });
            // The second condition covers a dialog that is destroyed without its callback.
            await Wait.Until(() => isOver || !dialog.IsAlive());
        }
        finally
        {
            // Must happen after a failure too, because Follow does nothing else while
            // PlacementMovie is the current step.
            ChangeType(NoStep);
        }
    }

    bool ShowDrag(FollowArrowAnimalFarm.Type type, MarkerName[] others, MarkerName from, MarkerName to)
    {
        // Checked even while the gesture runs, so it ends as soon as one of its two places is no
        // longer found.
        if (!IsExistArrowData((int)type) || Manager?.GetMarker(from) is not RectTransformMarker { RectTransform: { } start }
            || Manager.GetMarker(to) is not RectTransformMarker { RectTransform: { } end })
            return false;
        if (currentType == (int)type)
            return true;
        Begin((int)type, others);
        PlayGesture(Manager.GetArrowAnimation(
            [TutorialManager.RectTransformToScreenPos(start), TutorialManager.RectTransformToScreenPos(end)], null, GestureTime));
        return true;
    }

    void Begin(int step, MarkerName[] others)
    {
        // Reset and ChangeType come first because a change of step unlocks the buttons and
        // releases the camera. Done last, they would undo the locks and the camera stop below.
        Reset();
        ChangeType(step);
        // Buttons are locked only for steps marked ForceTap. Names without a button on the screen
        // drop out through OfType.
        if (IsForceTapArrowData(step))
            disabled.AddRange(others.Select(static name => Manager?.GetMarker(name)).OfType<ButtonMarker>());
        Manager?.AddDisableButtonMarkers(disabled);
        Manager?.StopCamera();
    }

    protected override void OnChangeType(int prev, int next)
    {
        base.OnChangeType(prev, next);
        // The list has to be handed over before it is cleared, or there would be nothing left to
        // unlock.
        Manager?.RemoveDisableButtonMarkers(disabled);
        disabled.Clear();
    }
}
