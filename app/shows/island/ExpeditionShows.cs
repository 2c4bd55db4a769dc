using System.Numerics;
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The balloon, and friends who go with it.</summary>
static class ExpeditionShows
{
    static ExpeditionControl Site => FacilityManager.I.CurrentExpeditionControl!;

    [Show("balloon")]
    public static void Meadow()
    {
        Open(null);
        Look();
    }

    [Show("balloon-broken")]
    static void Wreck()
    {
        HudShows.Open(static () => Fill(null, FixedAreaFacilityStatus.Broken));
        Look();
    }

    [Show("balloon-plan")]
    static void Plan()
    {
        Open(null);
        Visit();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIExpeditionTop, IsProcessing: false });
        GameUI.I.Stacker.GetUppermost<UIExpeditionTop>()!.SelectLocation(ServerDataManager.I.Expedition.GetAll()[1]);
    }

    [Show("balloon-friends")]
    static void Friends()
    {
        Plan();
        GameUI.I.Stacker.GetUppermost<UIExpeditionTop>()!.OnClickAssignInfo();
    }

    /// <summary>All that can be found at a place.</summary>
    [Show("balloon-finds")]
    static void Finds()
    {
        Plan();
        GameUI.I.Stacker.GetUppermost<UIExpeditionTop>()!.OnClickRewardItemList();
    }

    /// <summary>Whoever can't wait pays for it.</summary>
    [Show("balloon-hurry")]
    static void Hurry()
    {
        Open(TimeSpan.FromMinutes(9));
        Site.OnOpenRunningInfo();
    }

    [Show("balloon-departure")]
    static void Departure()
    {
        Open(TimeSpan.FromSeconds(1499));
        Look();
    }

    [Show("balloon-return")]
    static void Return()
    {
        Open(TimeSpan.FromSeconds(13));
        Look();
    }

    static void Visit() => Site.OpenFacilityTarget(isPlaySE: false);

    static void Open(TimeSpan? left)
    {
        HudShows.Open(() => Fill(left, FixedAreaFacilityStatus.Repaired));
        SampleIsland.WaitFor(static () => Site is { NpcMewkin.IsEndSetup: true, Playable.IsPlayable: true });
    }

    static void Look()
    {
        CameraManager.I.Control.StopControl();
        var eye = CameraManager.I.Control.CachedTransform;
        (eye.Position, eye.LocalEuler) = (new Vector3(-17f, 6.5f, -24f), new Vector3(10, 6, 0));
    }

    /// <param name="left">Of a trip; without it the balloon is at home.</param>
    /// <param name="status">Whether somebody has patched it.</param>
    static void Fill(TimeSpan? left, FixedAreaFacilityStatus status)
    {
        var (data, tables, now) = (ServerDataManager.I, new GameTables(), DateTime.UtcNow);
        data.FixedAreaFacility.Save(tables.Places);
        data.Npc.Save(tables.Master.Npc);
        data.ExpeditionGroup.Save(tables.Fixed.ExpeditionGroup);
        data.Expedition.Save(tables.Fixed.Expedition);
        data.ReduceTimeCost.Save(tables.Fixed.ReduceTimeCost);
        data.ExpeditionReward.Save(tables.Fixed.ExpeditionReward);
        data.UserArea.Save([new UserArea { UserAreaId = "area", AreaId = 101, Level = 8, Coin = 12480, Visited = true }]);
        data.Time.SetServerTime(now);
        data.UserFixedAreaFacility.Save([
            new UserFixedAreaFacility { UserFixedAreaFacilityId = "balloon", FixedAreaFacilityId = 3, Status = status },
        ]);
        if (left is { } time)
            data.UserExpedition.Save([new UserExpeditionGroup
            {
                UserExpeditionGroupId = "trip", ExpeditionGroupId = 1, ExpeditionId = 2, FinishAt = now + time,
                UserCharaIds = [.. data.UserChara.GetAll().Take(3).Select(static mewkin => mewkin.UserCharaId)],
                Rewards =
                [
                    new ExpeditionRewardData { Reward = new Reward(ItemCategory.Item, 10100232, 1), Rarity = ExpeditionRewardRarity.Rare },
                ],
            }]);
    }
}
