using System.Numerics;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>The map of the islands, and the second one of them.</summary>
static class MapShows
{
    const int SecondArea = 102, BathPlace = 7;

    /// <summary>One island is home, and the other lies in clouds.</summary>
    [Show("map")]
    public static void Map() => Open(isReachable: false);

    /// <summary>The ferry is whole: the lock springs.</summary>
    [Show("map-opens")]
    static void Opens() => Open(isReachable: true);

    static void Open(bool isReachable, bool isVisited = false)
    {
        HudShows.Open(() =>
        {
            if (isReachable)
                Reach(isVisited);
        });
        UIOpen.OpenMapView();
        SampleIsland.WaitFor(static () => GameUI.I.MapViewTransition.IsMapView);
    }

    /// <summary>Two fingers have drawn the clouds together.</summary>
    [Show("map-by-pinch")]
    static void Pinch()
    {
        HudShows.Open();
        GameUI.I.MapViewTransition.ShowCloudByPinchIn();
        SampleIsland.WaitFor(static () => GameUI.I.MapViewTransition.IsMapView);
    }

    /// <summary>Whoever has two islands finds a sign for each.</summary>
    [Show("map-units")]
    static void Units() => Open(isReachable: true, isVisited: true);

    /// <summary>Somebody taps it all the same.</summary>
    [Show("map-closed-island")]
    static void Closed()
    {
        Open(isReachable: false);
        MapViewUIManager.I.AreaObjects.Find(static area => area.AreaId == SecondArea)!.OnTapUp();
    }

    [Show("second-island")]
    public static void Second() => Look(distance: 30);

    [Show("second-island-far")]
    static void SecondFar() => Look(distance: 62);

    [Show("second-island-near")]
    static void SecondNear() => Look(distance: 15);

    /// <summary>Customers come from the ferry's jetty.</summary>
    [Show("second-island-store")]
    static void Store()
    {
        OpenSecond(static () => StoreShows.FillStore(SecondArea));
        SampleIsland.WaitFor(static () => StoreShows.IsThere);
        LookAt(new(2.6f, 0.5f, -12.6f), 20);
    }

    [Show("second-island-counter")]
    static void Counter()
    {
        Store();
        UIOpen.OpenStore();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker.Peek is UIStoreTop { CompleteStartDirector: true });
    }

    /// <summary>At its crossing waits who calls new friends.</summary>
    [Show("second-island-friends")]
    static void Friends()
    {
        OpenSecond(static () => SampleIsland.Invite(new Server.GameTables()));
        DressingShows.EnterShop();
    }

    /// <summary>Its last wall has come down in a storm.</summary>
    [Show("second-island-bath-broken")]
    static void BrokenBath() => LookAtBath(FixedAreaFacilityStatus.Broken);

    [Show("second-island-bath")]
    static void Bath()
    {
        LookAtBath(FixedAreaFacilityStatus.Repaired);
        FacilityManager.I.GetFixedAreaFacilities(BathPlace)[0].OnRepair();
    }

    static void LookAtBath(FixedAreaFacilityStatus status)
    {
        OpenSecond(() =>
        {
            SiteShows.FillRecords();
            var tables = new Server.GameTables();
            SampleIsland.Invite(tables);
            foreach (var mewkin in ServerDataManager.I.UserChara.GetAll())
                mewkin.AreaId = SecondArea;
            ServerDataManager.I.Npc.Save(tables.Master.Npc);
            ServerDataManager.I.FixedAreaFacility.Save(tables.Master.FixedAreaFacility);
            ServerDataManager.I.UserFixedAreaFacility.Save([
                new UserFixedAreaFacility { UserFixedAreaFacilityId = "bath", FixedAreaFacilityId = BathPlace, Status = status },
            ]);
        });
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        LookAt(FacilityManager.I.GetFixedAreaFacilities(BathPlace)[0].CachedTransform.LocalPosition, 16);
    }

    /// <summary>A message from somebody very large.</summary>
    [Show("glass-works-broken")]
    static void Bottle() => LookAtGlassWorks(FixedAreaFacilityStatus.Broken);

    [Show("glass-works")]
    static void GlassWorks() => LookAtGlassWorks(FixedAreaFacilityStatus.Repaired);

    [Show("glass-works-inside")]
    static void Glass()
    {
        GlassWorks();
        FishingShows.LookInto(1131);
    }

    static void LookAtGlassWorks(FixedAreaFacilityStatus status)
    {
        OpenSecond(() => FishingShows.FillMended(place: 10, house: 1131, SecondArea, status));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        LookAt(FacilityManager.I.GetFixedAreaFacilities(10)[0].CachedTransform.LocalPosition, 18);
    }

    [Show("second-island-port")]
    static void Port()
    {
        OpenSecond(static () => PortShows.Fill(null, place: 6));
        PortShows.AwaitPort();
        LookAt(new(16.5f, 0.5f, -7.5f), 26);
    }

    /// <summary>The quay has been mended, and the ship comes home.</summary>
    [Show("second-island-port-film")]
    static void PortFilm()
    {
        Port();
        var port = FacilityManager.I.ShippingControls.First();
        var film = Assets.Load<Template>(string.Format(
            System.Globalization.CultureInfo.InvariantCulture, ShippingControl.Path_RepairDirector, port.Shipping!.ShippingId))!
            .Instantiate<CameraAdjustDirector>(port.Owner.FindByName(ShippingControl.Name_RepairDirectorRoot)!.Transform);
        port.vehicleObject.Owner.SetActive(false);
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        CameraManager.I.Control.LookAtPosition = port.CameraCenterObject.Position with { Y = 0.5f };
        film.Play().Forget();
    }

    static void Look(float distance)
    {
        OpenSecond(static () => { });
        CameraManager.I.Control.Distance = distance;
        CameraManager.I.Control.ForceCalcPositionRotation();
    }

    static void LookAt(Vector3 place, float distance) => (CameraManager.I.Control.LookAtPosition, CameraManager.I.Control.Distance) =
        (FieldManager.I.CurrentArea!.CachedTransform.Position + place, distance);

    /// <param name="fill">Adds what the server would tell of the second island.</param>
    public static void OpenSecond(Action fill) => HudShows.Open(() =>
    {
        Reach(isVisited: true);
        ServerDataManager.I.User!.CurrentAreaId = SecondArea;
        SampleIsland.Decorate([]);
        fill();
    });

    static void Reach(bool isVisited)
        => ServerDataManager.I.UserArea.Save([
            .. ServerDataManager.I.UserArea.GetAllByList(),
            new UserArea { UserAreaId = "second", AreaId = SecondArea, Level = 1, NextExp = 12, Coin = 300, Visited = isVisited },
        ]);
}
