using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells what to do next, once the player has done nothing for a while.</summary>
public sealed class UIGameTopHint : Component
{
    const float ShowDelayTime = 3f;

    /// <summary>So many wishes are told in turn, and each for so many seconds.</summary>
    const int InTurn = 3;
    const double TurnTime = 40;

    const int FirstLevelOfHouses = 3;

    const TransitionAnchor ConstraintAnchor = TransitionAnchor.Left;

    public static readonly string
        TextArchivedText = "おねがいたっせいを\n<color=#ff497c>ほうこく</color>するニャ",
        TextWaitCollectFarmText = "<color=#ff497c>{0}</color>のしゅうかくを\nするニャ",
        TextWaitCollectFacilityText = "<color=#ff497c>{0}</color>を\nうけとるニャ",
        TextWaitCreateFarmText = "<color=#ff497c>{0}</color>の完成を\n待つニャ",
        TextWaitCollectShopText = "<color=#ff497c>{0}</color>を\n売るニャ",
        TextRequestCreateFarmText = "<color=#ff497c>{0}</color>を<color=#ff497c>{1}こ</color>\nつくるニャ",
        TextRequestCreateShopText = "<color=#ff497c>{0}</color>を<color=#ff497c>{1}こ</color>\n売るニャ";

    /// <summary>The first missions that want something made, and by which recipe.</summary>
    static readonly Dictionary<string, int> ReviewMissionList = new()
    {
        ["1"] = 100101,
        ["3"] = 100301,
        ["6"] = 100701,
        ["9"] = 100201,
        ["10"] = 100103,
    };

    public Label textMission = null!;
    public SceneObject root = null!;
    public UITransitionTweenAnimation transition = null!;

    /// <summary>One after the other, a second each.</summary>
    public Image[] icons = [];

    bool isNoticeEnabled, isMoveFacilityFromHint;
    float currentTime;
    int shownTurn;
    (int Frame, int FacilityId, bool IsFree) room;
    TransitionAnchor currentAnchor;
    string currentText = "";
    UserMission? currentMission;

    protected override void OnStart() => root.SetActive(false);

    public void ChangeVisible(TransitionAnchor anchor)
    {
        currentAnchor = anchor;
        // Back on the island the way is over, also that to a field, where nobody asks.
        isMoveFacilityFromHint &= (anchor & ConstraintAnchor) == 0;
        SetEnabled((anchor & ConstraintAnchor) != 0);
    }

    public bool IsAt(Vector2 position) => root.Active && root.RectTransform.WorldRect.Contains(position);

    public void Show() => SetEnabled(true);
    public void Hide() => SetEnabled(false);

    void SetEnabled(bool isEnabled)
    {
        if (isEnabled == isNoticeEnabled)
            return;
        isNoticeEnabled = isEnabled && currentText != "" && (currentAnchor & ConstraintAnchor) != 0
            && !UserUnlockedGameFeature.IsLocked(GameFeature.Mission)
            && ServiceLocator<ITutorials>.Instance is not { IsTutorial: true } && !GameUI.I.Top.collect.IsThere;
        if (!isNoticeEnabled && root.ActiveSelf)
            transition.Hide(PutAway);
    }

    public void SkipHiding()
    {
        if (!isNoticeEnabled && root.ActiveSelf)
            transition.Skip();
    }

    void PutAway()
    {
        root.SetActive(false);
        currentTime = 0f;
    }

    protected override void OnUpdate()
    {
        if (!isNoticeEnabled || CommonUI.IsValid && CommonUI.I.Stacker.Peek is TutorialUI { IsShowMessageBalloon: true })
            return;
        if (ServiceLocator<ITutorials>.Instance is { IsFeatureTutorial: true } || IsCovered)
        {
            // A lesson says what to do, and its arrow may stand here.
            root.SetActiveCheck(false);
            return;
        }
        if (Turn != shownTurn)
            ReloadNoticeBar();
        if (root.ActiveSelf)
            TurnIcons();
        else if (InputManager.IsValid && InputManager.I.NoTouchTime >= ShowDelayTime)
        {
            root.SetActive(true);
            transition.Show();
        }
    }

    /// <summary>Wide windows have the hint beside the tiles, where the slip with what the player gathers lies over it.</summary>
    static bool IsCovered => Display.IsWide
        && GameUI.I.Top.ItemCollecting is { TransitionState: UITransitionState.Showing or UITransitionState.Show };

    static int Turn => (int)(Clock.Now / TurnTime);

    void TurnIcons()
    {
        currentTime = (currentTime + Clock.Delta) % icons.Length;
        for (var i = 0; i < icons.Length; i++)
            icons[i].Enabled = i == (int)currentTime;
    }

    /// <summary>
    /// Looks anew what the player could do next: for the island, rather than for the
    /// day, and like the list with what is achieved first.
    /// </summary>
    public void ReloadNoticeBar()
    {
        UserMission[] missions = [.. ServerDataManager.I.UserMission.GetAllByList()
            .Where(static mission => mission is { Status: UserMissionStatus.InProgress or UserMissionStatus.Achieved, IsHere: true })
            .OrderBy(static mission => mission.Category is MissionCategory.Daily or MissionCategory.Event)
            .ThenByDescending(static mission => mission.Status == UserMissionStatus.Achieved)
            .ThenByDescending(static mission => mission.DisplayPriority)];
        shownTurn = Turn;
        var mission = currentMission = Choose(missions);
        Setup(mission switch
        {
            null => "",
            { Status: UserMissionStatus.Achieved } => TextArchivedText,
            _ when FindUnbuilt(mission) is { } house => Text(
                TextIdGame.Hint_Build, Grantable.GetName(ItemCategory.FacilityPlan, house.FacilityId)),
            _ => GetWorkHint(mission) ?? mission.GetMissionText(isMultiLine: true),
        });
    }

    /// <summary>Leads to where it can be done; from the list there is a way to everything else.</summary>
    public void OnTap()
    {
        if (currentMission is not { Status: UserMissionStatus.InProgress } mission)
            UIOpen.OpenMission();
        else if (FindUnbuilt(mission) is not null)
            UIOpen.OpenFacilityBuildingMenu();
        else if (FindWay(mission) is { } way && UIOpen.CanTransition(way))
        {
            isMoveFacilityFromHint = way.Type == TransitionDestinationType.Facility;
            UIOpen.Transition(way).Forget();
        }
        else
            UIOpen.OpenMission();
    }

    /// <summary>The house that the camera goes to was chosen by the hint. It tells so once.</summary>
    public bool IsMoveFacilityFromHint()
    {
        var isFromHint = isMoveFacilityFromHint;
        isMoveFacilityFromHint = false;
        return isFromHint;
    }

    static TransitionSetting? FindWay(UserMission mission)
        => UIOpen.HintOf(mission) is { TransitionSetting: { Type: not (TransitionDestinationType.None
            or TransitionDestinationType.MissionList) } way }
            ? way
            : null;

    /// <summary>
    /// A house that still lies in its parcel, and has room on the island: the hint tells the player to build it. It doesn't for the
    /// first ones, since wishes do, nor while somebody waits for the player.
    /// </summary>
    Facility? FindUnbuilt(UserMission mission)
    {
        var data = ServerDataManager.I;
        if (data.UserArea.Level < FirstLevelOfHouses || UIOpen.IsAwaited(mission))
            return null;
        var here = data.User?.CurrentAreaId;
        return data.UserFacilityPossession.GetAllByList().Where(static own => own.BuildCount < own.PossessionCount)
            .Select(own => data.Facility.Get((TypeOfIFacility.Facility, own.FacilityId)) as Facility)
            .FirstOrDefault(house => house is not null && (house.AreaId == 0 || house.AreaId == here) && HasRoom(house));
    }

    /// <summary>Every mission of an answer asks for it within one frame.</summary>
    bool HasRoom(Facility house)
    {
        if (room.Frame != Clock.Frame || room.FacilityId != house.FacilityId)
            room = (Clock.Frame, house.FacilityId, FieldManager.Here?.GetParkAll() is { } parks
                && parks.All(static park => park.Grid is not null) && ParkControl.HasRoom(parks, house.ObjectSize.ToCells()));
        return room.IsFree;
    }

    /// <summary>What waits to be reported takes turns with what the player could do next.</summary>
    static UserMission? Choose(UserMission[] missions)
    {
        UserMission[] open = [.. missions.Where(static mission => mission.Status == UserMissionStatus.InProgress)];
        return missions is [{ Status: UserMissionStatus.Achieved } achieved, ..] && (open.Length == 0 || Turn % 2 == 0)
            ? achieved
            : ChooseStep(open, Turn / 2);
    }

    /// <summary>
    /// Whoever waits for the player comes first. What has been begun, and can be gone on with somewhere, comes before the rest. Of
    /// that, the next few to be done take turns, since some wishes take weeks, and with them the port, until a ship has left.
    /// </summary>
    static UserMission? ChooseStep(UserMission[] open, int turn)
    {
        if (Array.Find(open, UIOpen.IsAwaited) is { } awaited)
            return awaited;
        UserMission[] steps =
        [
            .. open.Where(IsFirstVoyage),
            .. open.Where(static mission => mission.Count > 0 && LeadsSomewhere(mission))
                .OrderByDescending(static mission => (float)mission.Count / mission.ClearCount).Take(InTurn),
        ];
        return steps.Length == 0 ? Array.Find(open, LeadsSomewhere) ?? open.FirstOrDefault() : steps[turn % steps.Length];
    }

    /// <summary>The port lies aside, and nobody speaks of it.</summary>
    static bool IsFirstVoyage(UserMission mission)
        => mission is { Category: MissionCategory.Fixed, ClearCount: 1, Hint.TransitionSetting.Type: TransitionDestinationType.Shipping }
            && LeadsSomewhere(mission);

    /// <summary>Where no weed grows, none can be pulled.</summary>
    static bool LeadsSomewhere(UserMission mission)
        => mission.Hint is { TransitionSetting: { Type: not (TransitionDestinationType.None
            or TransitionDestinationType.MissionList) } way }
            && (!FacilityManager.IsValid || UIOpen.CanTransition(way));

    void Setup(string text)
    {
        currentText = text;
        if (text != "")
            textMission.Text = text;
        SetEnabled(text != "");
    }

    /// <summary>Null where the mission's name says it best.</summary>
    static string? GetWorkHint(UserMission mission)
    {
        var data = ServerDataManager.I;
        if (mission.Hint is { TransitionSetting.Type: TransitionDestinationType.Store })
            return FindWanted() is not { } wish || data.Item.Get(wish.Id) is not { } wanted
                ? null
                : string.Format(wish.Amount > 1 ? TextRequestCreateShopText : TextWaitCollectShopText, wanted.Name, wish.Amount);
        if (!ReviewMissionList.TryGetValue(mission.UserMissionId, out var recipeId)
            || data.Recipe.Get(recipeId) is not { } recipe || recipe.GetCreateItem() is not { } item)
            return null;
        var facilities = data.UserFacility.GetFacilityById(recipe.FacilityId);
        if (facilities.Length == 0)
            return null;
        var runs = data.UserFacilityCreation.GetAllByList().Where(
            run => run.RecipeId == recipeId && Array.Exists(facilities, owner => owner.UserFacilityId == run.UserFacilityId)).ToArray();
        if (Array.Exists(runs, static run => run.IsCreationEnd))
            return string.Format(IsGrown(recipe.FacilityId) ? TextWaitCollectFarmText : TextWaitCollectFacilityText, item.Name);
        if (runs.Length > 0)
            return string.Format(TextWaitCreateFarmText, item.Name);
        return mission.Count < 1 ? null : string.Format(TextRequestCreateFarmText, item.Name, mission.ClearCount - mission.Count);
    }

    static bool IsGrown(int facilityId) => ServerDataManager.I.Facility.Get((
        TypeOfIFacility.Facility,
        facilityId)) is Facility { FacilityType: (int)FacilityType.Farmland or (int)FacilityType.AnimalFarm };

    /// <summary>What somebody in the store wants and the player has.</summary>
    static DeliverItem? FindWanted()
        => ServerDataManager.I.UserStore.GetByArea(PlayerArea.Id)?.Wishes.FirstOrDefault(static wish => wish.Category == ItemCategory.Item
            && ServerDataManager.I.UserItem.CalculateCount([wish.Id]) >= wish.Amount);
}
