using Engine;
using Mewkin2;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>The map of the islands, and the second one of them.</summary>
static class MapShows
{
    const int SecondArea = 102;

    /// <summary>One island is home, and the other lies in clouds.</summary>
    [Show("map")]
    static void Map() => Open(isReachable: false);

    /// <summary>The ferry is whole: the lock springs.</summary>
    [Show("map-opens")]
    static void Opens() => Open(isReachable: true);

    static void Open(bool isReachable)
    {
        HudShows.Open(() =>
        {
            if (isReachable)
                Reach(isVisited: false);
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

    /// <summary>The islands as flat signs: one is home, the other is locked.</summary>
    [Show("map-units")]
    static void Units()
    {
        Open(isReachable: false);
        Assets.Load<Template>("UI/MapView/AreaUnits").Instantiate(GameUI.I.FrontUI.rentRootTrans);
    }

    /// <summary>Somebody taps it all the same.</summary>
    [Show("map-closed-island")]
    static void Closed()
    {
        Open(isReachable: false);
        MapViewUIManager.I.AreaObjects.Find(static area => area.AreaId == SecondArea)!.OnTapUp();
    }

    [Show("second-island")]
    static void Second() => Look(distance: 30);

    [Show("second-island-far")]
    static void SecondFar() => Look(distance: 62);

    [Show("second-island-near")]
    static void SecondNear() => Look(distance: 15);

    static void Look(float distance)
    {
        HudShows.Open(static () =>
        {
            Reach(isVisited: true);
            ServerDataManager.I.User!.CurrentAreaId = SecondArea;
            SampleIsland.Decorate([]);
        });
        CameraManager.I.Control.Distance = distance;
        CameraManager.I.Control.ForceCalcPositionRotation();
    }

    static void Reach(bool isVisited)
        => ServerDataManager.I.UserArea.Save([.. ServerDataManager.I.UserArea.GetAllByList(), new UserArea { UserAreaId = "second", AreaId = SecondArea, Level = 1, NextExp = 12, Coin = 300, Visited = isVisited }]);
}
