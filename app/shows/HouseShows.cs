using System.Numerics;
using Engine;
using Mewkin2;
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The houses of the sample island with Mewkins at work.</summary>
static class HouseShows
{
    const int Bakery = 1001;

    [Show("houses-at-work")]
    static void Work()
    {
        CameraShows.Open(BeginWork);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        CameraManager.I.Control.Distance = 30;
    }

    /// <summary>The player looks into the bakery.</summary>
    [Show("house-view")]
    static void Look()
    {
        Work();
        var house = FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
        house.StartViewMode();
        CameraManager.I.Control.StartFacilityView(house);
        GameUI.I.Top.Show(false);
    }

    /// <summary>Every place of every house is taken, and there is something to do for hours.</summary>
    static void BeginWork()
    {
        var (data, tables) = (ServerDataManager.I, new GameTables());
        data.Item.Save(tables.Fixed.Items);
        data.Recipe.Save(tables.Fixed.Recipe);
        data.Time.SetServerTime(DateTime.UtcNow);
        var mewkins = new Queue<UserChara>(data.UserChara.GetAll());
        foreach (var house in data.UserFacility.GetAll())
        {
            foreach (var slot in house.AssignSlots!)
                if (mewkins.TryDequeue(out var mewkin))
                    slot.SetUserCharaId(mewkin.UserCharaId);
            data.UserFacilityCreation.Save(new UserFacilityCreation
            {
                UserFacilityCreationId = $"job {house.FacilityId}", UserFacilityId = house.UserFacilityId, RecipeId = house.Facility.Recipes[0].RecipeId, CreationCount = 1,
                UseTime = 36_000, CreationStartDate = DateTime.UtcNow, CreationEndDate = DateTime.UtcNow.AddHours(10),
            }, single: true);
        }
    }
}
