using Engine.Input;
using Mewkin2.Puzzle;
using Mewkin2.VisualScripting;
using Vorneth.CanvasUIExtension;
using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;

namespace Journeys.Tests;

/// <summary>
/// What lessons could do but none does today: each step does what it says on the real island, and gives back what it took.
/// </summary>
public sealed class LessonStepTests : IDisposable
{
    const int Bakery = 1001, Field = 1012, Clerk = NPCID.SHOP_KEEPER_ID, Carrots = 101203;
    const string Script = "rehearsal";

    readonly PlayedGame game = PlayedGame.OnIsland("lesson-steps");
    IContentLoader content = ServiceLocator<IContentLoader>.Instance;
    TutorialStateMachine script = null!;

    /// <summary>Each is played once.</summary>
    int rehearsal = 9000;

    static TutorialManager Lessons => TutorialManager.I;

    public void Dispose()
    {
        ServiceLocator<IContentLoader>.Bind(content);
        game.Dispose();
    }

    [Fact]
    public void Locks_and_gestures_last_as_long_as_the_lesson()
    {
        Rehearse();
        Show("disabled", static () => Menu is { Interactable: false }, new DisableButton { keys = [MarkerName.MainUI_Button_Menu] });
        Show(
            "enabled again", static () => Menu is { Interactable: true },
            [new DisableButton { keys = [MarkerName.MainUI_Button_Menu], isContinue = true }], [new ResetDisableButtons()]);
        Show("hidden", static () => Menu is { Owner.Active: false }, new HideButton { keys = [MarkerName.MainUI_Button_Menu] });
        Show(
            "shown again", static () => Menu is { Owner.Active: true },
            [new HideButton { keys = [MarkerName.MainUI_Button_Menu], isContinue = true }], [new ResetHideButtons()]);
        Show("house locked", static () => Lessons.IsLockedTapFacility(Bakery), new LockTapFacility
        {
            EnableLock = true,
            Type = FacilityControlBase.FacilityType.Facility,
            FacilityId = Bakery,
        });
        Show("store locked", static () => !OpensStore(), new LockTapFacility
        {
            EnableLock = true,
            Type = FacilityControlBase.FacilityType.Store,
        });
        Show("field still locked", static () => InputManager.I.IsLimitTapObject,
            [new LockInputObjectBase { isLock = true }],
            [new SpotlightRectTransform { key = MarkerName.MainUI_Button_Menu, isImmidiate = true }], []);
        Show("all covered", static () => Lessons.UI is { RaycastTarget: true }, new AllowFreeAction { isLock = true });
        Show(
            "main screen covered", static () => Menu is { Interactable: false } || Lessons.Holds.Has("main screen"),
            new ShieldForMainUI());
        Show("camera locked", static () => CameraManager.I.Control.IsControlStop, new LockCamera { EnableLock = true });
        Show("camera free", static () => Lessons.Holds.IsEmpty, [new LockCamera { EnableLock = true }], [new UnlockCameraControl()]);
        Show(
            "awake", static () => !ScreenSleep.IsAllowed,
            new ScreenSleepTimeout { sleepTimeout = ScreenSleepTimeout.SleepTimeout.NeverSleep });
        Show("near", static () => Math.Abs(CameraManager.I.Control.Distance - 18) < 0.5f, new MoveCameraDistance { distance = 18 });
        Show(
            "looked at twice", static () => CameraManager.I.Control.CurrentState is CameraControlStateTalkField,
            [new MoveCameraToChara { npcId = Clerk }], [new MoveCameraToChara { npcId = Clerk }]);
        Show(
            "clerk placed",
            static () => ServiceLocator<ICharaManager>.Instance.GetUniqueNPCById(Clerk) is { StopFreeAction: true },
            new PutUniqueNPC { IsBind = true, NpcId = Clerk, ParkId = 101004 });
        Show("spotlight", static () => Lessons.UI is { ArrowParent.Active: true }, new SpotlightRectTransform
        {
            key = MarkerName.MainUI_Button_Menu, withArrow = true,
        });
        Show("one entry", static () => Button(MarkerName.MainUI_Button_Lottery) is { Interactable: true }
            && Button(MarkerName.MainUI_Button_News) is { Interactable: false },
            [new UIOperationMenuOpen { isOpen = true }], [new WaitForUnShield()], [new WaitForSeconds { seconds = 1 }],
            [new InactiveInMenu { marker = MarkerName.MainUI_Button_Lottery }]);
        Show("menu closed", static () => !GameUI.I.Top.Menu.IsOpen, new UIOperationMenuOpen());
    }

    [Fact]
    public void Conditions_and_waits_know_the_island_and_guides_lead_to_their_goal()
    {
        Rehearse();
        // The lesson ends when all of them hold.
        Play(
            [new UniversalActionParam[0]], new CoinCondition { num = 1 }, new LevelCondition { num = 1 }, new InputCondition(),
            new ItemCondition(), new SceneCondition(), new CheckFreeMewkin { num = 1 });
        AwaitEnd("the island is as the conditions say");
        Play(
        [
            [new WaitFinishTalk()], [new WaitForUnShield()], [new WaitForUserLevel { userLevel = 1 }],
            [new WaitForLevelupDirection()], [new WaitForGetItem()],
            [new WaitForStartProduct { settingFacilityType_FacilityId = Bakery, isReverse = true }],
            [new MoveCameraByVirtualCamera { FileName = "around_the_island" }], [new StopSequenceNPC { NpcId = Clerk }],
            [new HideArrow()], [new StopArrowAnimation()], [new SetCameraSubSetting { Index = -1 }], [new MoveCameraNormalize()],
        ]);
        AwaitEnd("nothing is left to wait for");

        Lead("wishes", new FollowArrowMission
        {
            returnDelay = 1,
            dataList = All<FollowArrowMission.Type, FollowArrowMission.Data>(static step => new() { State = step }),
        });
        GoHome();
        Lead("puzzle", new FollowArrowPuzzle
        {
            puzzlePassId = ServerDataManager.I.UserPuzzlePass.GetAll().First(static pass => pass.Amount > 0).PuzzlePassId,
            dataList = All<FollowArrowPuzzle.Type, FollowArrowPuzzle.Data>(static step => new() { State = step }),
        });

        // The board's own lesson lets the player take a real group, and doesn't play by itself.
        Preferences.SetText(TutorialManager.Key_FeatureTutorialReads, "");
        Lessons.InitFeatureTutorial();
        var pupil = new Pupil(game);
        pupil.Follow(static () => Pupil.Step.EndsWith(": try") && PlayedGame.IsAtRest);
        game.Journey.Play(game.Journey.Hand.Wait(30).Tap(Hand.CenterOf(Hand.Find("Around/Buttons/Auto"))).Wait(2)
            .Tap(Hand.CenterOf(Hand.Find("PuzzleBoardPlay/Menu/Open"))).Wait(2));
        Assert.Equal((false, false), (UIManager.I.IsAutoPlay, UIManager.I.Header.Etc.IsOpen));
        pupil.Follow(static () => Lessons.IsReadFeatureTutorial(FeatureTutorialType.PuzzleSkill));
        Assert.True(PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score) > 0);
    }

    [Fact]
    public void Steps_about_work_and_decorations_end_with_what_the_player_does()
    {
        game.GrowUp(4, static tables => tables.Recipes.Where(static recipe => recipe.FacilityId is Bakery or Field)
            .Select(static recipe => new ItemAmount { ItemId = recipe.CreateItemId, Amount = 9 }));
        Rehearse();
        GuideTests.Build(game, Field);
        var field = (GridManager)FacilityManager.I.GetFacilityByFacilityId(Field)!;
        var bakery = FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
        Show("every field", static () => World.Current.FindAll<TutorialUIArrow>().Count > 0, new ShowArrowAtFarmland());
        Show("field left alone", () => Lessons.Holds.Has((field, "collect")) && Lessons.Holds.Has((field, "plant")), [
            new LockCollectFarm { settingFacilityType_FacilityId = Field, isLock = true },
            new LockPlantFarm { settingFacilityType_FacilityId = Field, isLock = true },
        ]);
        Show(
            "houses counted", static () => Lessons.Blackboard!.Get<int>("bakeries") == 1,
            new CountFacilityBuild { FacilityId = Bakery, Key = "bakeries" });
        Show(
            "clerk told",
            static () => ServiceLocator<ICharaManager>.Instance.GetUniqueNPCById(Clerk)!.Blackboard!.Get<bool>("rehearses"),
            [new ChangeNPCLoopSequence { NpcId = Clerk }, new WriteBoolNPC { NpcId = Clerk, BlackboardKey = "rehearses", Value = true }]);
        Show(
            "words gone", static () => Lessons.UI is { IsShowMessageBalloon: false },
            [new TalkMessage { Messages = [new() { CharaName = "キナコ", Message = "しーっ！" }] }, new FinishTalkMessage()]);
        Show("somebody", static () => Lessons.UI is { ArrowParent.Active: true }, new FollowArrowProfile
        {
            mewkinCharaId = 1002,
            dataList = All<FollowArrowProfile.Type, FollowArrowProfile.Data>(static step => new() { State = step }),
        });

        GameManager.I.StartFacilityView(field);
        game.Await<UIAssign_Grid>("tray");
        Play([[]], new CheckOpenProductionPallet());
        AwaitEnd("the tray is open");
        Lead("sown", new PlayArrowAnimation
        {
            animationType = PlayArrowAnimation.ArrowAnimation.PlantFarmland,
            settingFacilityType_FacilityId = Field,
            recipeId = Carrots,
        }, new SpotlightProductionPallet { recipeId = Carrots },
            new WaitForFarmlandStatus
            {
                settingFacilityType_FacilityId = Field, ProductionCount = 1, TargetRecipeId = Carrots, IncludeMore = true,
            });
        Play([[new CloseIfOpenUI { Type = CloseIfOpenUI.TargetType.AssignGrid }]]);
        AwaitEnd("the tray is gone");
        GoHome();

        GameManager.I.StartFacilityView(bakery);
        game.Await<UIAssign>("bakery");
        Show("way back", static () => Lessons.UI is { RaycastTarget: false }, new SpotlightButton { key = MarkerName.MainUI_Button_Menu });
        Lead("recipe", new SpotlightRecipe
        {
            recipeId = bakery.Data!.Facility.Recipes.Last(static recipe => recipe.IsLevelEnoughMake).RecipeId,
            withArrow = true,
        });
        Play([[new WaitForAssignMewkin { settingFacilityType_FacilityId = Bakery }]]);
        AwaitEnd("everybody has come to work");
        Lead("belongings", new FollowArrowInventory
        {
            closeDelay = 0.5f,
            dataList = All<FollowArrowInventory.Type, FollowArrowInventory.Data>(static step => new() { State = step }),
        });
        GoHome();

        // The list begins with it.
        var deco = ServerDataManager.I.UserDeco.GetAllWithoutInternal().OrderByDescending(static owned => owned.LastObtainedAt)
            .ThenByDescending(static owned => owned.DecoId).First(static owned => owned.UsableAmount > 0).DecoId;
        Lead("decoration", new FollowArrowDeco
        {
            decoContentId = deco,
            dataList = All<FollowArrowDeco.Type, FollowArrowDeco.Data>(static step => new() { State = step }),
        });
        GoHome();
        Play([
            [new WaitForPutDeco
            {
                parkdId = FieldManager.I.CurrentArea!.GetDecoAll().First(other => other.Id == deco).PositionInfo!.ParkId,
                decoId = deco,
            }],
            [new WaitForUserData { FacilityId = 1003 }], [new SpotlightMewkinAssign()],
        ]);
        AwaitEnd("all of it is done already");
        Lead("told", new ShowDialog { title = "おしらせ", text = "れんしゅうニャ。" });
        Play([
            [new MoveCameraToObjectBase { key = MarkerName.Store_Object, distance = 24 }],
            [new ShowArrowAtObjectBase { key = MarkerName.Store_Object }],
        ]);
        var before = CameraManager.I.Control.LookAtPosition;
        game.Journey.Until(() => CameraManager.I.Control.LookAtPosition != before, "the camera flies");
        Assert.False(Journey.IsInReach(InputManager.I.handler.Owner));
        new Pupil(game).Follow(static () => !Lessons.IsFeatureTutorial);
        game.Await<UIStoreTop>("served");
        Lead("thrown", new PlayArrowAnimation { animationType = PlayArrowAnimation.ArrowAnimation.Store }, new WaitForStoreDeliver());
    }

    [Fact]
    public void Steps_wait_for_lists_and_newcomers_tell_stories_and_lead_over_the_sea()
    {
        Rehearse();
        Await("the hut is in the list", new WaitForFindChildMarker
        {
            key = MarkerName.BuildingMenu_ScrollView,
            childMarkerName = ChildMarkerName.BuildingMenu_Button,
            Id = 1003,
        }, UIOpen.OpenFacilityBuildingMenu);
        GoHome();
        var friend = PlayedGame.AwaitMewkin(game.Journey, static mewkin => mewkin.IsFree);
        Await("somebody has landed", new WaitFoundJoinMewkin(), () => friend.StartJoin(new StateJoin.Param { StartPosY = 6 }));
        Assert.False(friend.IsStateJoin);

        ServerDataManager.I.LevelUpPopupDataManager.Save([
            new UserLevelUpPopup { AreaId = 101, Level = 2, NextExp = 30, TopMessage = "やった！", Reward = [] },
        ]);
        Play([[new ShowLevelup()]]);
        game.Journey.Until(
            static () => GameUI.I.Stacker.Peek is UILevelUp { tapHint.Active: true } && PlayedGame.IsAtRest,
            "the new level is told of");
        game.Journey.Play(game.Journey.Hand.Tap(Display.Size / 2));
        GoHome();

        Lead("picture", new OpenTutorialDialog
        {
            type = OpenTutorialDialog.Type.FullImage,
            ImagePath = "tutorial/banner/tutorial_2021_08_001",
        });
        Play([[new OpenStoryDialog { TemplatePathes = UIStoryDialog.PagesOf(101)[..1] }]]);
        game.Journey.Until(static () => GameUI.I.Stacker.Peek is UIStoryDialog { tapTransition.CurrentState: UITransitionState.Show }
            && PlayedGame.IsAtRest, "the story is told");
        game.TakePicture("story");
        game.Journey.Play(game.Journey.Hand.Tap(Display.Size / 2));
        AwaitEnd("a tap closes it");
        game.Journey.Until(static () => GameUI.I.Top.IsVisible(TransitionAnchor.All), "the main screen is back");

        ServiceLocator<IContentLoader>.Bind(content);
        game.Restart(() => game.Change(ForgottenLessonTests.GrowUp));
        FirstPlay.AwaitIsland(game, "grown-up");
        Rehearse();
        Lead("springs", new FollowArrowMapView
        {
            mapIconMarker = FollowArrowMapView.AreaMarker.MapView_Area2,
            dataList = All<FollowArrowMapView.Type, FollowArrowMapView.Data>(static step => new() { State = step }),
        });
        game.Journey.Until(static () => PlayedGame.Here == 102 && PlayedGame.IsAshore, "the guide has led to the second island");
        UIOpen.OpenMapView();
        game.Journey.Until(
            static () => GameUI.I.MapViewTransition is { IsMapView: true, IsPlayingMapAnimation: false } && PlayedGame.IsAtRest,
            "the map is there");
        Lead("home", new ShowArrowAtMapObject { AreaId = 101 });
        game.Journey.Until(static () => PlayedGame.Here == 101 && PlayedGame.IsAshore, "the arrow has led home");

        // On a first start the map may still be being made, behind the clouds.
        GoHome();
        CommonUI.I.TransitionCloud.ShowCloud(TestContext.Current.CancellationToken).Forget();
        Play([[new LookDown()]]);
        game.Journey.Play(game.Journey.Hand.Wait(400));
        GameUI.I.MapViewTransition.StartMapViewByShowCloud();
        game.Journey.Until(static () => GameUI.I.MapViewTransition.IsMapView, "the map is there at last");
        AwaitEnd("the lesson has waited for the map");
        game.Journey.Until(static () => PlayedGame.IsFree && !GameUI.I.MapViewTransition.IsMapView, "and leads down from it");
    }

    /// <summary>The step waits until this has happened, and no longer.</summary>
    void Await(string what, UniversalActionParam step, Action happen)
    {
        Play([[step]]);
        game.Journey.Until(static () => Lessons.stateMachine is not null, "the step waits");
        game.Journey.Play(game.Journey.Hand.Wait(30));
        Assert.NotNull(Lessons.stateMachine);
        happen();
        AwaitEnd(what);
    }

    /// <summary>From now on the next lesson is what the test has written.</summary>
    void Rehearse()
    {
        content = ServiceLocator<IContentLoader>.Instance;
        ServiceLocator<IContentLoader>.Bind(new Desk(this));
    }

    static bool OpensStore()
    {
        UIOpen.OpenStore();
        return GameUI.I.Stacker is not { IsProcessing: false, IsEmpty: true };
    }

    static Engine.UI.Button? Menu => Button(MarkerName.MainUI_Button_Menu);
    static Engine.UI.Button? Button(MarkerName name) => (Lessons.GetMarker(name) as ButtonMarker)?.Button;

    static TData[] All<TStep, TData>(Func<TStep, TData> make) where TStep : struct, Enum
        => [.. Enum.GetValues<TStep>().Skip(1).Select(make)];

    void Lead(string where, params UniversalActionParam[] guide)
    {
        Play([guide]);
        new Pupil(game).Follow(static () => !Lessons.IsFeatureTutorial);
        game.TakePicture(where);
    }

    void GoHome()
    {
        var leaving = GameManager.I.ForceBackToGameTop();
        game.Journey.Until(() => leaving.IsCompleted && PlayedGame.IsFree, "the island is back");
    }

    void Show(string what, Func<bool> isSeen, UniversalActionParam step) => Show(what, isSeen, [step]);

    void Show(string what, Func<bool> isSeen, params UniversalActionParam[][] steps)
    {
        Pause.IsReached = false;
        steps[^1] = [.. steps[^1], new Pause()];
        Play(steps);
        game.Journey.Until(() => Pause.IsReached && isSeen(), what);
        game.TakePicture(what.Replace(' ', '-'));
        Lessons.EndTutorial(null, isAbort: true).Forget();
        AwaitEnd(what);
        Assert.True(Lessons is { Holds.IsEmpty: true, DisableButtons: [], HideMarkers: [] }, what);
    }

    void AwaitEnd(string what)
        => game.Journey.Until(static () => !Lessons.IsFeatureTutorial && CommonUI.I.Stacker.IsEmpty && !CommonUI.I.Shield.IsFilled, what);

    /// <summary>One group of steps after the other.</summary>
    void Play(UniversalActionParam[][] steps, params UniversalConditionParam[] goal)
    {
        StateParam[] states =
        [
            .. steps.Select(static (group, i) => new StateParam { Name = $"{i}", IsStartState = i == 0, Actions = group }),
            new StateParam { Name = "end", IsExitState = true },
        ];
        for (var i = 0; i < steps.Length; i++)
            states[i].Transitions = [new(states[i + 1], goal.Length > 0 ? goal : [new FinishAllActionsConditionParam()])];
        script = new TutorialStateMachine { Name = Script, States = states };
        game.Journey.Until(static () => !CommonUI.I.Shield.IsFilled && GameManager.I.IsGameStart, "the last lesson is over");
        Assert.True(Lessons.IfNeedPlayFeatureTutorial(rehearsal++, null, Script));
    }

    /// <summary>Has the script beside what the game brings.</summary>
    sealed class Desk(LessonStepTests test) : IContentLoader
    {
        IFuture<T> IContentLoader.LoadAsync<T>(string path)
            => IsScript(path) ? Future.From((T)(Asset)test.script) : test.content.LoadAsync<T>(path);
        bool IContentLoader.Has(string path) => IsScript(path) || test.content.Has(path);
        static bool IsScript(string path) => path == TutorialManager.PathOf(Script);
    }
}

/// <summary>Keeps a lesson where it is.</summary>
[UniversalAction("test/pause")]
sealed class Pause : WaitActionBase
{
    public static bool IsReached;

    public override IUniversalAction Derive() => new PauseImpl();
}

sealed class PauseImpl : WaitActionBaseImpl<Pause>
{
    protected override bool IsOver()
    {
        Pause.IsReached = true;
        return false;
    }
}
