/*
 * Shows a harbour with its ship at the quay, about to return or just under way, along with its
 * trade and hurry screens. Each show hands Fill to HudShows.Open to supply the records, then calls
 * AwaitPort, and only after that touches the port or the camera. Whether the ship is away depends
 * solely on the time left that is given to Fill. Fill and AwaitPort can also be called from other
 * classes.
 */
using System.Numerics;
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The port with its ship.</summary>
static class PortShows
{
    [Show("port")]
    public static void Quay()
    {
        HudShows.Open(static () => Fill(null));
        AwaitPort();
        Look();
    }

    /// <summary>The old sign makes room for the new one.</summary>
    [Show("port-new-level")]
    static void Sign()
    {
        Quay();
        var port = FacilityManager.I.ShippingControls.First();
        // The level sign is changed only when the port's Mewkin can be seen.
        SampleIsland.WaitFor(() => port.NpcMewkin is { IsShow: true });
        CameraManager.I.Control.MoveLookAtAndDistance(
            port.Owner.FindByName(LevelObject.Name_Position_FacilityLevel)!.Transform.Position, 15f, 0.1f, autoXRotation: true);
        // Fill starts the port at level 2, so this makes it 3. The level goes up before the object
        // is exchanged, so that the exchange finds the new one.
        port.UserShipping!.Level++;
        port.ChangeFacilityLevelObject(new FacilityLevelupSetting { delayLeveupObjectDisapper = 0.3f }).Forget();
    }

    [Show("port-trade")]
    static void Trade()
    {
        HudShows.Open(static () => Fill(null));
        AwaitPort();
        Port.OpenFacilityTarget(isPlaySE: false);
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIShippingTop, IsProcessing: false });
        // Adds the first reward of the table, which Fill has saved; an empty table would fail
        // here.
        GameUI.I.Stacker.Dispatch(UIShippingTop.Event.AddReward, ServerDataManager.I.ShippingReward.GetAll()[0]);
    }

    [Show("port-hurry")]
    static void Hurry()
    {
        HudShows.Open(static () => Fill(TimeSpan.FromMinutes(4)));
        AwaitPort();
        Port.OnOpenRunningInfo();
    }

    /// <summary>The ship has just set sail.</summary>
    [Show("port-departure")]
    static void Departure() => Sail(TimeSpan.FromSeconds(298));

    /// <summary>It comes back from the sea.</summary>
    [Show("port-return")]
    static void Return() => Sail(TimeSpan.FromSeconds(11));

    /// <summary>
    /// Both trips differ only in the time left: with 298 seconds the ship has just gone, with 11 it
    /// is nearly back.
    /// </summary>
    static void Sail(TimeSpan left)
    {
        HudShows.Open(() => Fill(left));
        AwaitPort();
        Look();
    }

    /// <summary>From a boat.</summary>
    static void Look()
    {
        // Control is stopped first, because the position and angle are then set by hand on the
        // very transform that it steers.
        CameraManager.I.Control.StopControl();
        var eye = CameraManager.I.Control.CachedTransform;
        (eye.Position, eye.LocalEuler) = (new Vector3(22f, 9f, -28f), new Vector3(18, -8, 0));
    }

    static ShippingControl Port => FacilityManager.I.ShippingControls[0];

    /// <summary>
    /// The pattern fits only a list of exactly one port, whose Mewkin is set up and which can be
    /// tapped. With none or several the wait goes on, so Port can rely on index 0 afterwards.
    /// </summary>
    public static void AwaitPort() => SampleIsland.WaitFor(
        static () => FacilityManager.I.ShippingControls is [{ NpcMewkin.IsEndSetup: true, Playable.IsPlayable: true }]);

    /// <param name="left">Of a trip; without it the ship is at the quay.</param>
    /// <param name="place">The port's number among all that can be repaired.</param>
    public static void Fill(TimeSpan? left, int place = 2)
    {
        var (data, tables) = (ServerDataManager.I, new GameTables());
        data.FixedAreaFacility.Save(tables.Master.FixedAreaFacility);
        data.Npc.Save(tables.Master.Npc);
        data.Shipping.Save(tables.Fixed.Shipping);
        data.ShippingDestination.Save(tables.Fixed.ShippingDestination);
        data.ShippingReward.Save(tables.Fixed.ShippingReward);
        data.ShippingLevel.Save(tables.Fixed.ShippingLevel);
        data.ReduceTimeCost.Save(tables.Fixed.ReduceTimeCost);
        data.Time.SetServerTime(DateTime.UtcNow);
        data.UserItem.Save([new UserItem { ItemId = 10100002, Amount = 7 }, new UserItem { ItemId = 10100001, Amount = 9 }]);
        // The port counts as repaired from the start. The place must be in the FixedAreaFacility
        // table, as the ship's id is looked up through it below.
        data.UserFixedAreaFacility.Save([new UserFixedAreaFacility
        {
            UserFixedAreaFacilityId = "port",
            FixedAreaFacilityId = place,
            Status = FixedAreaFacilityStatus.Repaired,
        }]);
        var (now, yesterday) = (DateTime.UtcNow, DateTime.UtcNow.AddDays(-1));
        // With a time left of 11 seconds, the trip finishes 11 seconds from now and has one Mewkin
        // aboard and one reward. Without one, the finish lies a day back and both lists are empty.
        // A trip therefore needs at least one UserChara in the data already, while a ship at the
        // quay does not.
        data.UserShipping.Save([new UserShipping
        {
            UserShippingId = "port",
            ShippingId = tables.Master.FixedAreaFacility!.First(port => port.FixedAreaFacilityId == place).AfterObjects[0].AfterObjectId,
            Level = 2, ShippingDestinationId = 1, FinishAt = left is { } time ? now + time : yesterday,
            NextDepartureAt = yesterday,
            UserCharaIds = left is null ? [] : [data.UserChara.GetAll()[0].UserCharaId],
            Rewards = left is null ? [] : [new Reward(ItemCategory.Item, 10100026, 2)],
        }]);
    }
}
