/*
 * Stages two buildings that are each put up in four steps, finished, in progress or rising. Open
 * fills the records through Fill, on the second island for the tower and in area 101 otherwise,
 * waits for the game start and sets the camera. Rise opens with nothing done and starts Mend,
 * which repairs one place after another.
 */
using System.Collections;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>What each island builds for weeks.</summary>
static class GreatWorkShows
{
    const int SecondArea = 102;
    /// <summary>
    /// Far also acts as a switch: at any smaller distance Open aims at the last step, at Far it
    /// leaves the aim alone.
    /// </summary>
    const float Near = 25, Far = 62;

    /// <summary>
    /// Listed in building order. Open compares by reference, so the tower must be passed as this
    /// very array, not a copy.
    /// </summary>
    static readonly int[] lighthouse = [11, 12, 13, 14], tower = [15, 16, 17, 18];

    [Show("lighthouse")]
    static void Lighthouse() => Open(lighthouse, done: 4, Near);

    [Show("lighthouse-far")]
    static void LighthouseFar() => Open(lighthouse, done: 4, Far);

    [Show("bell-tower")]
    static void Tower() => Open(tower, done: 4, Near);

    [Show("bell-tower-far")]
    static void TowerFar() => Open(tower, done: 4, Far);

    /// <summary>One step after the other, every few seconds.</summary>
    [Show("lighthouse-rises")]
    static void LighthouseRises() => Rise(lighthouse);

    [Show("bell-tower-rises")]
    static void TowerRises() => Rise(tower);

    /// <summary>What the mayor's list says of it.</summary>
    [Show("mayor-great-work")]
    static void Mayor()
    {
        // One step is repaired, the second lies broken and the other two are locked.
        Open(lighthouse, done: 1, Far);
        SampleIsland.AwaitKeeper(NPCID.Village_Mayor_ID);
        UIOpen.OpenObjectiveMission();
    }

    static void Rise(int[] places)
    {
        Open(places, done: 0, Near);
        GameManager.I.StartRoutine(Mend(places));
    }

    static IEnumerator Mend(int[] places)
    {
        foreach (var place in places)
        {
            // Four places at three seconds each take about twelve seconds.
            yield return new WaitSeconds(3);
            FacilityManager.I.GetFixedAreaFacilityPlanning(place)!.Owner.Destroy();
            // The record already says Repaired when OnRepair is called on the facility.
            ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(place)!.Status = FixedAreaFacilityStatus.Repaired;
            FacilityManager.I.GetFixedAreaFacilities(place)[0].OnRepair();
        }
    }

    static void Open(int[] places, int done, float distance)
    {
        if (places == tower)
            MapShows.OpenSecond(() => Fill(places, done, SecondArea));
        else
            HudShows.Open(() => Fill(places, done, 101));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var control = CameraManager.I.Control;
        if (distance < Far)
            control.LookAtPosition = FacilityManager.I.GetFixedAreaFacilities(places[^1])[0].CachedTransform.Position with { Y = 2 };
        control.Distance = distance;
        control.ForceCalcPositionRotation();
    }

    static void Fill(int[] places, int done, int areaId)
    {
        SiteShows.FillRecords();
        var (data, tables) = (ServerDataManager.I, new Server.GameTables());
        SampleIsland.Invite(tables);
        foreach (var mewkin in data.UserChara.GetAll())
            mewkin.AreaId = areaId;
        data.Npc.Save(tables.Master.Npc);
        data.FixedAreaFacility.Save(tables.Master.FixedAreaFacility);
        // Steps before done are repaired, the one at done is broken and later ones are locked.
        // With done at 4, all are repaired.
        data.UserFixedAreaFacility.Save([.. places.Select((place, step) => new UserFixedAreaFacility
        {
            UserFixedAreaFacilityId = $"step{step}", FixedAreaFacilityId = place, Status = step < done
                ? FixedAreaFacilityStatus.Repaired
                : step == done ? FixedAreaFacilityStatus.Broken : FixedAreaFacilityStatus.Locked,
        })]);
    }
}
