/*
 * Guides the player to five features: starting a puzzle, reading the wishes, a mewkin's details,
 * an expedition, and handing over building material. Each has a settings class, whose Derive makes
 * the object that does the work. The inherited update asks IsOver in each frame and, if the goal
 * isn't reached, Follow, which points at the first thing that leads on; false takes the arrow
 * away. Fields such as screen, isMissionTop and away carry what was seen in earlier frames, and
 * OnInitialize clears them for a new run.
 */
using Vorneth.CanvasUIExtension;
using Vorneth.VisualScripting;
using static Mewkin2.MarkerName;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "案内/パズル"), Desc("パズルをはじめるまで案内します。")]
public sealed class FollowArrowPuzzle : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        PuzzleButton = 1,
        Ticket = 2,
        StartButton = 3,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("PuzzlePassId")] public int puzzlePassId;
    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowPuzzleImpl();
}

public sealed class FollowArrowPuzzleImpl : FollowArrowImplBase<FollowArrowPuzzle, FollowArrowPuzzle.Data>
{
    ParameterBinding<int> m_PuzzlePassId = "PuzzlePassId";
    /// <summary>
    /// The last puzzle screen that Follow has seen. It is kept when another screen comes on top, so
    /// that IsOver can still read whether the puzzle was started.
    /// </summary>
    UIPuzzleTop? screen;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        screen = null;
    }

    /// <summary>
    /// Starting with another pass doesn't count. Before the screen has been seen this is false.
    /// </summary>
    protected override bool IsOver()
        => screen.OrNull() is { IsStartPuzzle: true, SelectedPass: { } pass } && pass.PuzzlePassId == m_PuzzlePassId.Resolve(this);

    protected override bool Follow()
    {
        if (TopScreen is not UIPuzzleTop top)
            return CanVisibleInGameArrow && Point(MainUI_Button_Puzzle, (int)FollowArrowPuzzle.Type.PuzzleButton);
        screen = top;
        if (top.SelectedPass is not null)
            return Point(Puzzle_Top_Start, (int)FollowArrowPuzzle.Type.StartButton);
        var (ticket, step) = (m_PuzzlePassId.Resolve(this), (int)FollowArrowPuzzle.Type.Ticket);
        // The list is looked up until the arrow stands. While the list still moves,
        // ShowScrollViewArrow returns true without taking the step, so the lookup is repeated;
        // after that the list found is used on.
        return (currentType == step || InitializeScrollView(Puzzle_Top_ScrollView, ticket, isNeedScroll: false))
            && ShowScrollViewArrow(ChildMarkerName.PuzzleListItem_Button, ticket, step, useOnButton: false);
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内/おねがいノート"), Desc("おねがいノートを見て戻るまで案内します。")]
public sealed class FollowArrowMission : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        BuildingSpace = 1,
        ReturnButton = 2,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("ReturnDelay"), Desc("戻る矢印が出るまでの秒数")] public float returnDelay;
    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowMissionImpl();
}

public sealed class FollowArrowMissionImpl : FollowArrowImplBase<FollowArrowMission, FollowArrowMission.Data>
{
    ParameterBinding<float> m_ReturnDelay = "ReturnDelay";
    /// <summary>
    /// Tells the island before the visit from the island after it, which look the same to Follow.
    /// </summary>
    bool isMissionTop;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isMissionTop = false;
    }

    /// <summary>
    /// Having read the wishes isn't enough: the player must also be back on the island or in its
    /// menu.
    /// </summary>
    protected override bool IsOver() => isMissionTop && (CanVisibleInGameArrow || TopScreen is UIIslandMenuDialog);

    protected override bool Follow()
    {
        if (TopScreen is not UIMissionTop)
            // The wishes stand there among other things of the island. The arrow of the same step moves on to them.
            return TopScreen is UIIslandMenuDialog ? !IsFading && Point(MainUI_Button_Mission, (int)FollowArrowMission.Type.BuildingSpace)
                : CanVisibleInGameArrow && Point(MainUI_Button_IslandMission, (int)FollowArrowMission.Type.BuildingSpace);
        // Done once per visit, since setting the delay in each frame would hold the arrow back for
        // good. With a delay of 3 it appears after about 3 seconds, with 0 in a following frame.
        if (!isMissionTop)
            (isMissionTop, arrowVisibleDelay) = (true, m_ReturnDelay.Resolve(this));
        return arrowVisibleDelay < 0 && !IsFading && Point(Mission_BackButton, (int)FollowArrowMission.Type.ReturnButton);
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内/プロフィール"), Desc("ミューキンのくわしい画面へ案内します。")]
public sealed class FollowArrowProfile : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        FieldMewkin = 1,
        InfoWindow = 2,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("MewkinCharaId")] public int mewkinCharaId;
    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowProfileImpl();
}

public sealed class FollowArrowProfileImpl : FollowArrowImplBase<FollowArrowProfile, FollowArrowProfile.Data>
{
    ParameterBinding<int> m_MewkinCharaId = "MewkinCharaId";
    MewkinBase? target;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        target = TutorialManager.GetMewkin(TutorialManager.CharaSelectType.PlayerCharaId, 0, "", m_MewkinCharaId.Resolve(this));
    }

    /// <summary>
    /// Opening the details isn't tested here. What ends the guide is that its mewkin no longer
    /// exists.
    /// </summary>
    protected override bool IsOver() => !target.IsAlive();

    /// <summary>
    /// The button in the info window goes first, but only when the window is fully shown. During
    /// its transition, or when the button isn't found, the arrow stays at the mewkin.
    /// </summary>
    protected override bool Follow()
        => CanVisibleInGameArrow
        && (GameUI.I.Top.MewkinInfo.TransitionState == UITransitionState.Show
            && Point(MainUI_MewkinInfo_Detail, (int)FollowArrowProfile.Type.InfoWindow)
            || Point(GetRect(target), (int)FollowArrowProfile.Type.FieldMewkin));
}

[UniversalAction(PathPrefix.Tutorial + "案内/たんけん"), Desc("たんけんの施設を見守ります。")]
public sealed class FollowArrowExpedition : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        BuildingSpace = 1,
        DecideButton = 2,
        ReturnButton = 3,

        /// <summary>The nearest destination, until one is chosen.</summary>
        PlaceButton = 4,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowExpeditionImpl();
}

/// <summary>
/// Tries the buttons in the order decide, place, back, and the first one that is active and has
/// arrow data gets the arrow. So the way back is shown only when neither of the others can be.
/// </summary>
public sealed class FollowArrowExpeditionImpl : FollowArrowImplBase<FollowArrowExpedition, FollowArrowExpedition.Data>
{
    /// <summary>
    /// There is no goal of its own, so the guide goes on until its UI is gone or it is ended from
    /// elsewhere.
    /// </summary>
    protected override bool IsOver() => false;

    /// <summary>Only where the screen has the buttons to point at.</summary>
    protected override bool Follow()
        => Point(Expedition_Button_Decide, (int)FollowArrowExpedition.Type.DecideButton)
            || Point(Expedition_Button_Place, (int)FollowArrowExpedition.Type.PlaceButton)
        || Point(Expedition_Button_Back, (int)FollowArrowExpedition.Type.ReturnButton);
}

[UniversalAction(PathPrefix.Tutorial + "案内/工事と荒れ地"), Desc("材料をわたすまで案内します。")]
public sealed class FollowArrowWasteland : FollowArrowBase
{
    /// <summary>
    /// Decides which setting finds the target: PositionData for Wasteland, FacilityId for
    /// BuildingFacility.
    /// </summary>
    public enum TargetType
    {
        Wasteland = 0,
        BuildingFacility = 1,
    }

    public enum Type
    {
        None = 0,
        BuildingSpace = 1,
        BuildingUIAnimation = 2,

        /// <summary>Out of a house that the player has gone into instead.</summary>
        ReturnButton = 3,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("TargetType")] public TargetType targetType;
    [Slot("PositionData"), Desc("荒れ地のマス")] public Vector2Int positionData;
    [Slot("FacilityId"), Desc("工事げんば")] public int facilityId;
    [Slot("NoWaitComplete"), Desc("画面が開いたら終わる")] public bool noWaitComplete;
    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowWastelandImpl();
}

public sealed class FollowArrowWastelandImpl : FollowArrowImplBase<FollowArrowWasteland, FollowArrowWasteland.Data>
{
    const float GestureTime = 0.6f, DelayOfGesture = 1, Near = 5, Patience = 6;

    ParameterBinding<FollowArrowWasteland.TargetType> m_TargetType = "TargetType";
    ParameterBinding<Vector2Int> m_PositionData = "PositionData";
    ParameterBinding<int> m_FacilityId = "FacilityId";
    ParameterBinding<bool> m_NoWaitComplete = "NoWaitComplete";
    ObjectBase? target;
    /// <summary>
    /// The material for which the hand is moving now. A different one starts the gesture anew.
    /// </summary>
    UIDropItemCell? shown;
    /// <summary>
    /// The camera's last move back, kept so that no second one starts while it is active.
    /// </summary>
    Tween? wayBack;

    /// <summary>Seconds for which the player has looked around elsewhere. The way there isn't among them.</summary>
    float away;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (shown, away) = (null, 0);
        // Looked up once, at the start. If nothing is found, the first IsOver ends the guide.
        target = m_TargetType.Resolve(this) == FollowArrowWasteland.TargetType.BuildingFacility
            ? FacilityManager.I.FacilityList.Find(
                house => house is FacilityBuilding && house.Data?.FacilityId == m_FacilityId.Resolve(this))
            : TutorialUtility.FindWasteland(m_PositionData.Resolve(this)) as ObjectBase;
    }

    /// <summary>
    /// Over when the target is gone, can't be planned, or has begun to be built. With
    /// NoWaitComplete the open building screen is enough.
    /// </summary>
    protected override bool IsOver()
        => target.OrNull() is not IPlanningControl { IsStartBuilding: false }
            || m_NoWaitComplete.Resolve(this) && TopScreen is UIBuildTopBase;

    protected override bool Follow()
    {
        if (TopScreen is UIBuildTopBase screen)
            return ShowThrowing(screen);
        if (TopScreen is UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign })
            return Point(Assign_Button_Close, (int)FollowArrowWasteland.Type.ReturnButton);
        if (!CanVisibleInGameArrow)
            return false;
        StopGesture();
        // Set again in each frame on the island, so the second begins to run when the player
        // leaves it. ShowThrowing waits for it, which gives the building screen time before the
        // hand appears.
        arrowVisibleDelay = DelayOfGesture;
        LeadBack();
        return Point(GetBuildingSpaceRect(target), (int)FollowArrowWasteland.Type.BuildingSpace);
    }

    /// <summary>
    /// Whoever has been led elsewhere, by a wish or for a material, can look
    /// around there, and is brought back after a while.
    /// </summary>
    void LeadBack()
    {
        var camera = CameraManager.I.Control;
        // Within 5 units of the target the player counts as there, and the time away starts again
        // from 0.
        if (target.OrNull()?.GetFullBounds().Center is not { } place || Vector3.Distance(camera.LookAtPosition, place) < Near)
        {
            away = 0;
            return;
        }
        away += Time.deltaTime;
        // Looking around has to be possible for as long as the player is away.
        Manager?.ReleaseCamera();
        // Both times must pass 6 seconds. Away for 8 but touched 2 seconds ago gives 2, and the
        // camera stays; untouched for 10 but away for 4 gives 4, and it stays too.
        if (Math.Min(InputManager.I.NoTouchTime, away) > Patience && wayBack is not { IsActive: true })
            wayBack = TutorialManager.MoveCamera(CameraSpeed, place, Vector3.Zero, camera.Distance, null);
    }

    /// <summary>A hand takes the next material up to where it is wanted.</summary>
    bool ShowThrowing(UIBuildTopBase screen)
    {
        const int step = (int)FollowArrowWasteland.Type.BuildingUIAnimation;
        // Without a next material the result is false, and the inherited update takes the gesture
        // away.
        if (arrowVisibleDelay >= 0 || !IsExistArrowData(step) || screen.dropItem.NextCell is not { } cell)
            return false;
        if (currentType == step && shown == cell)
            return true;
        // Ends the gesture for the previous material before the new one is noted. The step goes
        // back to none, so ChangeType below counts as a change.
        Reset();
        shown = cell;
        ChangeType(step);
        var start = TutorialManager.RectTransformToScreenPos(cell.Owner.RectTransform);
        // The hand moves straight up or down, as only the height comes from the drop target: from
        // (100, 40) to a target at height 600 it ends at (100, 600).
        PlayGesture(Manager?.GetArrowAnimation(
            [start, start with { Y = TutorialManager.RectTransformToScreenPos(screen.dropTargetRect).Y }], null, GestureTime));
        return true;
    }

    protected override void Reset()
    {
        // The inherited Reset hides the arrow but leaves a gesture running. The end of the guide
        // comes through here as well.
        StopGesture();
        base.Reset();
    }
}
