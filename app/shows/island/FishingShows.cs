/*
 * Stages the fishing bridge, the bait house and a list of fish as named shows. Each show hands
 * CameraShows.Open a callback that writes sample records to ServerDataManager, waits for
 * GameManager.IsGameStart, and only then looks up facilities and moves the camera. The bridge
 * shows share Open and Fill and differ in the number of spots and the distance; the bait house
 * goes through LookAtBaitHouse and FillMended, which builds on Fill. Shows that call another show
 * rely on it having waited.
 */
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The bridge, those who sit there, and what they hope for.</summary>
static class FishingShows
{
    /// <summary>
    /// Place and BaitPlace are fixed-area facility ids, while BaitHouseId is an ordinary facility
    /// id. Bread is the first of a run of lure reward ids: Fill adds 0 to 4, so 291111 to 291115
    /// must make sense together.
    /// </summary>
    const int Place = 5, Bread = 291111, BaitPlace = 9, BaitHouseId = 1021;

    /// <summary>
    /// Looked up anew at each use and taken to be non-null, so it belongs after the wait for the
    /// game start.
    /// </summary>
    static FishingControl Bridge => FacilityManager.I.CurrentFishingControl!;

    /// <summary>
    /// Zero spots makes Fill store the bridge as Broken and return before it saves any fishing
    /// record.
    /// </summary>
    [Show("bridge-broken")]
    static void Ruin() => Open(spots: 0, distance: 22);

    /// <summary>
    /// Two spots give level 1 with both places empty; anglers and catches are filled in for exactly
    /// six spots.
    /// </summary>
    [Show("bridge-new")]
    public static void Short() => Open(spots: 2, distance: 22);

    /// <summary>Six spots: four lines are out, one fish waits, and one spot is free.</summary>
    [Show("bridge")]
    static void Long() => Open(spots: 6, distance: 24);

    [Show("bridge-near")]
    static void Near() => Open(spots: 6, distance: 11);

    [Show("bridge-lures")]
    static void Lures()
    {
        // Three spots stay empty in Fill, which leaves places for TryAutoAssign.
        Open(spots: 3, distance: 20);
        Bridge.TryAutoAssign();
        Bridge.StartViewMode();
        GameUI.I.Top.Show(false);
        Bridge.StartCameraView(static () => { });
        // Nobody awaits this task, so the screen may still be opening when the method returns;
        // Levels has to wait for it.
        Bridge.OpenWorkScreen(null, null).Forget();
    }

    /// <summary>How the bridge grows.</summary>
    [Show("bridge-levels")]
    static void Levels()
    {
        Lures();
        // The cast below needs UIFishingTop on top of the stack, and the stack must have finished
        // its transition.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIFishingTop, IsProcessing: false });
        ((UIFishingTop)GameUI.I.Stacker.Peek!).OnClickLevelInfo();
    }

    /// <summary>Nobody has lived below that boat for years.</summary>
    [Show("bait-house-broken")]
    static void OldBoat() => LookAtBaitHouse(FixedAreaFacilityStatus.Broken, 17);

    [Show("bait-house")]
    static void BaitHouse() => LookAtBaitHouse(FixedAreaFacilityStatus.Repaired, 17);

    [Show("bait-house-inside")]
    static void Bait()
    {
        // The repaired variant is required here: for a broken one FillMended saves no facility for
        // LookInto to find.
        BaitHouse();
        LookInto(BaitHouseId);
    }

    /// <summary>
    /// The number must belong to a facility that already stands on the island, as the lookup result
    /// is used unchecked.
    /// </summary>
    internal static void LookInto(int number)
    {
        var house = FacilityManager.I.GetFacilityByFacilityId(number)!;
        house.StartViewMode();
        CameraManager.I.Control.StartFacilityView(house);
        GameUI.I.Top.Show(false);
    }

    static void LookAtBaitHouse(FixedAreaFacilityStatus status, float distance)
    {
        CameraShows.Open(() => FillMended(BaitPlace, BaitHouseId, 101, status));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        CameraManager.I.Control.RotationEulerY = 0;
        CameraManager.I.Control.MoveLookAtAndDistance(
            FacilityManager.I.GetFixedAreaFacilities(BaitPlace)[0].CachedTransform.Position, distance, 0.1f, autoXRotation: true);
    }

    /// <summary>A house of the island itself, with two at work once it is whole.</summary>
    internal static void FillMended(int place, int house, int areaId, FixedAreaFacilityStatus status)
    {
        // Zero spots loads the tables and stops before the anglers, which this house does not
        // need.
        Fill(spots: 0);
        var data = ServerDataManager.I;
        data.UserFixedAreaFacility.Save([
            new UserFixedAreaFacility { UserFixedAreaFacilityId = "ruin", FixedAreaFacilityId = place, Status = status },
        ]);
        foreach (var mewkin in data.UserChara.GetAll())
            mewkin.AreaId = areaId;
        // A ruin has neither a facility record nor workers, so the rest applies to the repaired
        // house alone.
        if (status != FixedAreaFacilityStatus.Repaired)
            return;
        data.UserFacility.Save([
            new UserFacility
            {
                UserFacilityId = "mended",
                FacilityId = house,
                AreaId = areaId,
                Level = 1,
                CreationCount = 3,
                Slots = [.. Enumerable.Range(0, 2).Select(static slot => new UserFacilitySlot
                {
                    UserFacilityId = "mended",
                    UserFacilitySlotId = $"slot{slot}",
                    FacilitySlotIndex = slot,
                })],
            },
        ]);
        // Comes after the save because BeginWork picks its houses from the stored facilities; the
        // filter keeps it to this one.
        HouseShows.BeginWork(own => own.FacilityId == house);
    }

    /// <summary>All that swims, all that it bites at, and what friends find far away.</summary>
    [Show("catches")]
    static void Catches()
    {
        SamplePlayer.Open();
        // Both bounds are exclusive: one each of the items from 10100201 to 10100239 that exist in
        // the table.
        ServerDataManager.I.UserItem.Save([
            .. ServerDataManager.I.Item.GetAll().Where(static item => item.ItemId is > 10100200 and < 10100240)
                .Select(static item => new UserItem { ItemId = item.ItemId, Amount = 1 }),
        ]);
        GameUI.I.Stacker.Open<UIItemList>(UIItemList.AssetPath, new UIItemList.Param
        {
            title = "さかな",
            itemList = [.. ServerDataManager.I.UserItem.GetAll().Where(static item => item.ItemId is > 10100200 and < 10100240)],
            enableFader = true,
        });
    }

    static void Open(int spots, float distance)
    {
        CameraShows.Open(() => Fill(spots));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        CameraManager.I.Control.RotationEulerY = 0;
        CameraManager.I.Control.MoveLookAtAndDistance(
            Bridge.CachedTransform.Position + new System.Numerics.Vector3(1.4f, 0.5f, -3.2f), distance, 0.1f,
            autoXRotation: true);
    }

    static void Fill(int spots)
    {
        SiteShows.FillRecords();
        var (data, tables) = (ServerDataManager.I, new GameTables());
        data.FixedAreaFacility.Save(tables.Places);
        data.Facility.Save(tables.Fixed.Fishing);
        data.FacilityLevel.Save(tables.Fixed.FishingLevel);
        data.Lure.Save(tables.Fixed.Lure);
        data.LureReward.Save(tables.Fixed.LureReward);
        // The first four lures get 0, 3, 6 and 9 pieces; the one with none left is the one with
        // two rewards already obtained.
        data.UserLure.Save([.. tables.Fixed.Lure!.Take(4).Select(static (lure, i) => new UserLure
        {
            LureId = lure.LureId,
            Amount = i * 3,
            ObtainedLureRewardIds = i == 0 ? [Bread, Bread + 1] : [],
        })]);
        data.UserFixedAreaFacility.Save([new UserFixedAreaFacility
        {
            UserFixedAreaFacilityId = "bridge",
            FixedAreaFacilityId = Place,
            Status = spots == 0 ? FixedAreaFacilityStatus.Broken : FixedAreaFacilityStatus.Repaired,
        }]);
        if (spots == 0)
            return;
        var anglers = data.UserChara.GetAll();
        // The level is one less than the spots: 2, 3 and 6 spots give levels 1, 2 and 5. With six,
        // at least four Mewkins must be stored, as anglers 0 to 3 are read by index.
        data.UserFacility.Save([new UserFishing
        {
            UserFishingId = "bridge", FishingId = 1, Level = spots - 1,
            UserCharaAssignment = [.. Enumerable.Range(0, spots).Select(i => new UserCharaAssignment
            {
                UserCharaAssignmentId = $"spot{i}",
                UserAssignmentObjectId = "bridge",
                SlotIndex = i,
                UserCharaId = spots == 6 && i < 4 ? anglers[i].UserCharaId : "",
                IsWorking = spots == 6 && i < 4,
            })],
        }]);
        // One instant serves all five catches. Slots 0 to 3 began a minute ago and have 600
        // seconds left; slot 4 was done 20 seconds ago, after 40 seconds.
        var now = DateTime.UtcNow;
        if (spots == 6)
            data.UserFacilityCreation.Save([.. Enumerable.Range(0, 5).Select(i => new UserFishingActivity
            {
                UserFishingId = "bridge",
                UserFishingActivityId = $"catch{i}",
                SlotNo = i,
                LureRewardId = Bread + i,
                BeginAt = now.AddSeconds(-60),
                FinishAt = now.AddSeconds(i == 4 ? -20 : 600),
            })]);
    }
}
