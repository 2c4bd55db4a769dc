/*
 * Starts the game's own scene over sample records and then opens one part of the main screen, such
 * as menus, popups, markers, work maps or trips. Nearly every show goes through Open, which lets
 * the caller change the records first and returns only when the game has started. Changes to
 * records therefore belong in the prepare step, while everything that touches GameUI,
 * CameraManager or FacilityManager comes after Open. Shows that need another screen first wait for
 * it with SampleIsland.WaitFor. Animations and repeated taps go on in tasks and routines after the
 * show has returned.
 */
using System.Numerics;
using Engine.Input;
using Mewkin2.Net;
using Vorneth;

namespace App.Shows;

/// <summary>The main screen over the island of a player who has got going.</summary>
static class HudShows
{
    /// <summary>
    /// Differs from its base only in the scene it boots, so the game begins on the island.
    /// </summary>
    sealed class Scenes : AppGameSceneManager
    {
        protected override Type GetBootScene() => typeof(InGameScene);
    }

    [Show("hud")]
    static void Hud() => Open();

    /// <summary>The game's own scene with all that belongs to it, on sample records.</summary>
    /// <param name="prepare">Changes the records before the island is set up.</param>
    public static void Open(Action? prepare = null)
    {
        SampleIsland.OpenRecords();
        Assets.Load<Template>("Common/UI/CommonUI").Instantiate();
        QualityManager.Start();
        // The records exist by now and the scene doesn't, so what is changed here is already there
        // when the island is set up.
        prepare?.Invoke();
        new SceneObject("Scenes").Add<Scenes>();
        // IsValid is asked first, so that the instance isn't used before it exists. The wait also
        // lasts until the transition cloud is gone, so callers find an uncovered screen.
        SampleIsland.WaitFor(static () => GameManager.IsValid && GameManager.I.IsGameStart && !CommonUI.I.TransitionCloud.IsActive);
    }

    [Show("menu")]
    static void Menu()
    {
        Open();
        GameUI.I.Top.Menu.OnClickOpen();
    }

    /// <summary>
    /// The level is taken from the news itself, so the popup's data and its param can't disagree.
    /// </summary>
    static void LevelUp(UserLevelUpPopup news, Action? prepare = null)
    {
        Open(prepare);
        GameUI.I.Stacker.Open<UILevelUp>(UILevelUp.AssetPath, new UILevelUp.Param { levelUpData = news, level = news.Level });
    }

    [Show("level-up")]
    static void LevelUp() => LevelUp(new UserLevelUpPopup
    {
        Level = 4, AreaId = 101, TopMessage = "ジャムの いいにおいが してきました",
        Reward =
        [
            new() { Type = ItemCategory.Coin, Amount = 100 },
            new() { Type = ItemCategory.Facility, Id = 1002, Amount = 1 },
            new() { Type = ItemCategory.Item, Id = 10100002, Amount = 3 },
        ],
    });

    /// <summary>Everything at once: two lines of gifts, and two more pages.</summary>
    [Show("level-up-full")]
    static void LevelUpFull()
    {
        // The same tables serve the popup and the records: the expedition named below is saved
        // from them in the prepare step. The rewards run over seven items in a row, from 10100002
        // with amount 1 to 10100008 with amount 7.
        var tables = new Server.GameTables();
        LevelUp(new UserLevelUpPopup
        {
            Level = 12, AreaId = 101, TopMessage = "島が とても にぎやかに なりました", RepairableFixedAreaFacilityIds = [1],
            RepairableMessage = "こわれた 場所が なおせるように なりました！", PuzzleCoinBonusMessage = "パズルで もらえる コインが ふえます",
            OpenExpeditionIds = [tables.Destinations[1].ExpeditionId], OpenShippingRewardIds = [81, 82, 83], OpenShopItems =
            [
                new ShopItem { ItemCategory = (int)ItemCategory.Deco, ContentId = 101010 },
                new ShopItem { ItemCategory = (int)ItemCategory.Deco, ContentId = 101011 },
            ],
            Reward =
            [
                .. Enumerable.Range(0, 7).Select(static i => new Reward { Type = ItemCategory.Item, Id = 10100002 + i, Amount = i + 1 }),
            ],
        }, () =>
        {
            // The popup names expeditions, shipping rewards and a place to repair by id only, so
            // their records are saved before it opens.
            ServerDataManager.I.Expedition.Save(tables.Fixed.Expedition!);
            ServerDataManager.I.ShippingReward.Save(tables.Fixed.ShippingReward!);
            ServerDataManager.I.FixedAreaFacility.Save(tables.Places);
        });
        GameUI.I.StartRoutine(GoOn());
    }

    /// <summary>What a touch of a house among the gifts tells.</summary>
    [Show("level-up-house")]
    static void LevelUpHouse()
    {
        LevelUp();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UILevelUp, IsProcessing: false });
        // The same house that the sample popup of LevelUp lists among its rewards.
        CommonUI.I.OpenItemDetailDialog(new Reward(ItemCategory.Facility, 1002, 1));
    }

    /// <summary>
    /// Taps the middle of the display every three seconds without end, which leads on through the
    /// pages of the popup.
    /// </summary>
    static System.Collections.IEnumerator GoOn()
    {
        while (true)
        {
            yield return new WaitSeconds(3);
            yield return new Hand().Tap(Display.Size / 2);
        }
    }

    /// <summary>The third day of the week's card.</summary>
    [Show("login-bonus")]
    static void LoginBonus()
    {
        Open();
        Stamp(3, new Server.GameTables().LoginBonuses[0]).Forget();
    }

    /// <summary>An event's card comes with art of its own, and ends.</summary>
    [Show("login-bonus-event")]
    static void EventBonus()
    {
        Open();
        // Asks the last season card for a fixed day, so the show is the same whenever it is run.
        // The card must have a bonus on that day, since a null would be passed on.
        Stamp(2, new Server.GameTables().SeasonCards[^1].On(new DateOnly(2026, 12, 24))!).Forget();
    }

    /// <summary>
    /// Plays one bonus as if the player had reached the given day. The popup list is replaced by
    /// this single entry and the force flag is set before PlayLoginBonus, which takes no arguments
    /// and has to find everything in place. The island must be open.
    /// </summary>
    static Task Stamp(int day, LoginBonus bonus)
    {
        var tables = new Server.GameTables().Fixed;
        ServerDataManager.I.PuzzlePass.Save(tables.PuzzlePass!);
        ServerDataManager.I.PuzzlePiece.Save(tables.PuzzlePiece!);
        ServerDataManager.I.UserLoginBonusPopups = [new UserLoginBonusPopup { Day = day, LoginBonus = bonus }];
        GameManager.I.IsForceShowLoginBonus = true;
        return GameManager.I.PlayLoginBonus();
    }

    [Show("island-menu")]
    static void IslandMenu()
    {
        Open();
        // The summary is put in place before the dialog opens, so that it has a mission total to
        // show.
        ServerDataManager.I.AreaMissionSummary = new AreaMissionSummary { AreaId = 101, MissionTotalCount = 70 };
        UIIslandMenuDialog.Open();
    }

    [Show("focus-mode")]
    static void FocusMode()
    {
        Open();
        GameUI.I.Stacker.Open<UIFocusMode>(UIFocusMode.AssetPath);
    }

    [Show("level-cap")]
    static void LevelCap()
    {
        Open();
        GameUI.I.Top.UIExp.ShowLevelCapDialog();
    }

    [Show("level-cap-open")]
    static void LevelCapOpen()
    {
        Open();
        FieldManager.ShowLevelCapOpenDialog().Forget();
    }

    [Show("item-collecting")]
    static void Collecting()
    {
        Open();
        GameUI.I.Top.OpenItemCollecting(new UIItemCollecting.CollectingParam(ItemCategory.Item, 10100002, 12));
    }

    /// <summary>Every house has as much to give as it can, from near to far.</summary>
    [Show("markers")]
    static void Markers() => Look(28);

    [Show("markers-near")]
    static void MarkersNear() => Look(18);

    [Show("markers-far")]
    static void MarkersFar() => Look(48);

    /// <summary>
    /// FinishWork changes the records before the scene is made, but the camera can be moved only
    /// afterwards. The three marker shows differ in the distance alone: 18, 28 and 48.
    /// </summary>
    static void Look(float distance)
    {
        Open(FinishWork);
        CameraManager.I.Control.Distance = distance;
    }

    /// <summary>
    /// Gives each house finished jobs to collect. It runs as a prepare step, so the island starts
    /// with them.
    /// </summary>
    static void FinishWork()
    {
        var data = ServerDataManager.I;
        // Sets the game's clock to the present, because the jobs below are dated from the same
        // moment and must already be over.
        data.Time.SetServerTime(DateTime.UtcNow);
        // A house gets one to four jobs depending on its id: 1002 % 4 is 2, so house 1002 gets
        // three. Recipes are used in turn and start again when they run out, so with two recipes
        // the jobs take the first, the second and the first. Each house needs at least one recipe,
        // or the remainder would divide by zero.
        foreach (var house in data.UserFacility.GetAll())
            for (var i = 0; i < 1 + house.FacilityId % 4; i++)
                data.UserFacilityCreation.Save(new UserFacilityCreation
                {
                    UserFacilityCreationId = $"job {house.FacilityId} {i}", UserFacilityId = house.UserFacilityId,
                    RecipeId = house.Facility.Recipes[i % house.Facility.Recipes.Length].RecipeId, CreationCount = 1,
                    UseTime = 10, CreationStartDate = DateTime.UtcNow.AddMinutes(-2), CreationEndDate = DateTime.UtcNow.AddMinutes(-1),
                }, single: true);
    }

    /// <summary>Sixty markers over whatever stands on the island, while the camera turns.</summary>
    [Show("bench-markers")]
    static void Crowd()
    {
        // Builds on Quiet, so both benches have the same island and camera distance and differ
        // only in the markers. With fewer than sixty objects there are fewer markers.
        Quiet();
        foreach (var thing in World.Current.FindAll<ObjectBase>().Take(60))
            GameUI.I.WorldSpaceUI.Open(
                WorldSpaceUIType.MissionCompleteIconForObject, new UIMissionCompleteIconForObject.Param(thing, null));
    }

    /// <summary>The same without any, for comparison.</summary>
    [Show("bench-no-markers")]
    static void Quiet()
    {
        Open();
        CameraManager.I.Control.Distance = 40;
    }

    /// <summary>Some houses have all their workers, some lack one.</summary>
    [Show("work-map")]
    static void WorkMap()
    {
        Open(static () =>
        {
            HouseShows.BeginWork();
            // Empties the last slot, but only in houses with more than one worker, so no house
            // loses its only one. The others keep everybody, which gives the map both cases.
            foreach (var house in ServerDataManager.I.UserFacility.GetAll().Where(static house => house.AssignCount > 1))
                house.AssignSlots![^1].SetUserCharaId(null);
        });
        UIOpen.OpenAssignMap();
    }

    /// <summary>The player comes back after everybody has been sent to work.</summary>
    [Show("work-map-ready")]
    static void WorkMapReady()
    {
        Open(HouseShows.BeginWork);
        // Every house is noted as having been seen short of workers. This has to happen before the
        // map opens, while BeginWork has already filled the places.
        FacilityManager.I.SeenShortOfWorkers.UnionWith(FacilityManager.I.FacilityList.Select(static house => house.GetUserFacilityId));
        UIOpen.OpenAssignMap();
        // Without this wait the loop below could run over an empty list and change nothing.
        SampleIsland.WaitFor(static () => World.Current.FindAll<UIPlacementMewkinSlot>().Count > 0);
        // Sixty seconds give enough time to look at the sign before it hides.
        foreach (var arch in World.Current.FindAll<UIPlacementMewkinSlot>())
            arch.slotReadyHideTime = 60f;
        // Returns only when at least one of the signs is really active.
        SampleIsland.WaitFor(
            static () => World.Current.FindAll<UIPlacementMewkinSlot>().Any(static arch => arch.slotReadyTransition.Owner.Active));
    }

    /// <summary>Above each house stands what it asks of its workers.</summary>
    [Show("work-map-wishes")]
    static void WorkMapWishes()
    {
        WorkMap();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIAssignMap, IsProcessing: false });
        // The tasks aren't awaited, so the signs of all houses start together instead of one after
        // another.
        foreach (var house in World.Current.FindAll<UIPlacementMewkinSlot>())
            house.ShowParamSign().Forget();
    }

    /// <summary>Whom the player may carry somewhere; those who are busy say where.</summary>
    [Show("work-deck")]
    static void WorkDeck()
    {
        Open(HouseShows.BeginWork);
        UIOpen.OpenPlacement();
        // The items show that the deck has been filled; only then is there something to scroll.
        SampleIsland.WaitFor(static () => World.Current.FindAll<UIPlacementMewkinItem>().Count > 0);
        World.Current.Find<UIPlacementMewkin>()!.scrollView.NormalizedPosition = new(1, 0);
    }

    /// <summary>Those who work in a house stand on its stage.</summary>
    [Show("work-stage")]
    static void WorkStage()
    {
        Open(HouseShows.BeginWork);
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        // Looks for a house with two or three workers and prefers three. Any other number, or no
        // assignment at all, counts as 0: of houses with 1, 3, 5 and 2 workers, the one with 3 is
        // taken. If all count as 0, MaxBy returns the first house, which then still needs
        // assignment data for the lines below.
        var house = FacilityManager.I.FacilityList.MaxBy(
            static house => house.AssignData?.AssignCount is 2 or 3 ? house.AssignData.AssignCount : 0)!;
        var stage = Assets.Load<Template>("UI/Assign/Placement/FacilityStage")
            .Instantiate<UIPlacementMewkinFacility>(GameUI.I.FrontUI.rentRootTrans);
        stage.Owner.FindAll<UIPlacementMewkinFacilityPallet>().First().UpdateData(house);
        // Makes one entry for each slot, with null where no PlayerMewkin stands, so the entries
        // keep the order of the slots. None of them can be dragged.
        stage.UpdateData(house, [.. house.AssignData!.AssignSlots!.Select(static slot => slot.Mewkin is PlayerMewkin mewkin
            ? new UIPlacementMewkinItem.Data { mewkin = mewkin, CanBeginDrag = static () => false }
            : null)]).Forget();
        SendHome(stage).Forget();
    }

    /// <summary>The last one in the row may go for today.</summary>
    static async Task SendHome(UIPlacementMewkinFacility stage)
    {
        // Each step waits for the one before: the stage must be shown before its items are looked
        // up, and the area must have come forward before a worker is sent there.
        await stage.ShowStage();
        await Wait.Seconds(1);
        var area = stage.RemoveArea;
        await area.StartAppeal();
        var worker = stage.Owner.FindAll<UIPlacementMewkinItem>().Last().face.Owner.RectTransform;
        // The worker is handed to the area before the way to the goal is asked for. The first move
        // covers that way in half a second, and the area itself does the rest.
        area.StoreMewkin(worker);
        var way = new Vector3(area.CalcDiffToGoal(), 0);
        await worker.LocalMoveTo(worker.LocalPosition + way, 0.5f);
        await area.MoveToGoal(worker, 300);
        await area.EndAppeal();
    }

    /// <summary>What hangs over Mewkins and over things on the field, one of each kind.</summary>
    [Show("balloons")]
    static void Balloons()
    {
        Open();
        CameraManager.I.Control.Distance = 24;
        var markers = GameUI.I.WorldSpaceUI;
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        // Sorted by distance from the point the camera looks at, so the markers land in view.
        // Squared distances give the same order without a root. Each marker takes a Mewkin of its
        // own, so at least four are needed.
        var near = mewkins.OrderBy(
            static mewkin => Vector3.DistanceSquared(mewkin.CachedTransform.Position, CameraManager.I.Control.LookAtPosition)).ToArray();
        markers.Open(WorldSpaceUIType.MissionNotification, new UIMissionNotificationIcon.Param { Target = near[0] });
        markers.Open(WorldSpaceUIType.MissionComplete, new UIMissionCompleteIcon.Param(near[1], null));
        markers.Open(WorldSpaceUIType.CharaDetail, new UICharaDetailIcon.Param(near[2]));
        markers.Open(WorldSpaceUIType.ChatIcon, new UIChatIcon.Param(near[3], -1));
        // The same order for things on the field. Seven different ones carry the markers below, so
        // at least seven must exist.
        var places = World.Current.FindAll<ObjectBase>().OrderBy(
            static thing => Vector3.DistanceSquared(thing.CachedTransform.Position, CameraManager.I.Control.LookAtPosition)).ToArray();
        markers.Open(WorldSpaceUIType.ContentsLockHint, new ContentsLockHintIcon.Param(places[0].CachedTransform, "レベル 6 から つかえます"));
        markers.Open(WorldSpaceUIType.MissionCompleteIconForObject, new UIMissionCompleteIconForObject.Param(places[1], null));
        markers.Open(WorldSpaceUIType.CoinConsumptionIcon, new UIItemConsumptionIcon.Data
        {
            Type = ItemCategory.Coin,
            ConsumptionCount = 1250,
            WorldPos = places[2].CachedTransform.Position,
        });
        markers.Open(WorldSpaceUIType.ArrowIcon, new UIArrowWorldIcon.Data(places[3].CachedTransform.Position, ForceShow: true));
        markers.OpenFarmlandPlantingEffect(places[4].Owner, Page.Icon("star"), UIFarmlandPlantingIcon.Type.Wasteland);
        markers.Open(WorldSpaceUIType.HintWindowIcon, new UIHintWorldIcon.Data("ここは まだ はいれません", places[5].CachedTransform.Position));
        markers.Open(WorldSpaceUIType.TapAndHoldGage, new UITapAndHoldGage.Data
        {
            WorldPos = places[6].CachedTransform.Position,
            Duration = 3,
        });
    }

    /// <summary>What the port and the expedition's base tell in each state.</summary>
    [Show("trips")]
    static void Trips()
    {
        Open();
        CameraManager.I.Control.Distance = 24;
        var places = World.Current.FindAll<ObjectBase>().OrderBy(
            static thing => Vector3.DistanceSquared(thing.CachedTransform.Position, CameraManager.I.Control.LookAtPosition)).ToArray();
        // Each state uses two places of its own, one for the port and one for the expedition:
        // state 0 takes places 0 and 2, state 1 takes 4 and 6. The places in between stay free,
        // which keeps the balloons apart.
        foreach (var state in Enum.GetValues<ITripBase.TripState>())
        {
            GameUI.I.WorldSpaceUI.Open(
                WorldSpaceUIType.ShippingStatus,
                new UITripStatusIcon.IconParam(new Trip(places[4 * (int)state].CachedTransform, state), null));
            GameUI.I.WorldSpaceUI.Open(
                WorldSpaceUIType.ExpeditionStatus,
                new UITripStatusIcon.IconParam(new Trip(places[4 * (int)state + 2].CachedTransform, state), null));
        }
    }

    /// <summary>
    /// A trip with fixed answers. Only the place and the state vary, so the balloons of different
    /// states can be compared with the same numbers.
    /// </summary>
    sealed record Trip(Transform BalloonPositionTransform, ITripBase.TripState State) : ITripBase
    {
        public bool IsRepaired => true;
        public bool IsGone => false;
        /// <summary>
        /// Gives 1 hour, 2 minutes and 5 seconds, so that hours, minutes and seconds all have
        /// something to show.
        /// </summary>
        public int LeftTimeSecond => 3725;
        public float ProgressRate => 0.6f;
        public int LeftCoolTimeSecond => 125;
        public float CoolTimeProgressRate => 0.8f;

        /// <summary>
        /// Does nothing, because there is no real trip whose details could be opened.
        /// </summary>
        public void OnOpenRunningInfo() { }
    }

    [Show("collect")]
    static void Collect()
    {
        Open();
        GameUI.I.Top.collect.Play();
    }

    [Show("mewkin-info")]
    static void MewkinInfo()
    {
        Open();
        // The Mewkin is taken from the manager after Open, and the list must not be empty.
        GameUI.I.Top.MewkinInfo.Open(ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0]);
    }
}
