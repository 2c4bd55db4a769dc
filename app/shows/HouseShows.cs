using System.Numerics;
using Engine;
using Mewkin2;
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The houses of the sample island with Mewkins at work.</summary>
static class HouseShows
{
    [Show("houses-at-work")]
    static void Work()
    {
        CameraShows.Open(BeginWork);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        CameraManager.I.Control.Distance = 30;
    }

    [Show("house-view")]
    static void Bread() => LookInto(1001);

    [Show("house-jam")]
    static void Jam() => LookInto(1002);

    [Show("house-fish")]
    static void Fish() => LookInto(1003);

    [Show("house-flowers")]
    static void Flowers() => LookInto(1004);

    [Show("house-wood")]
    static void Wood() => LookInto(1005);

    [Show("house-cafe")]
    static void Coffee() => LookInto(1006);

    [Show("house-mill")]
    static void Flour() => LookInto(1007);

    [Show("house-milk")]
    static void Milk() => LookInto(1008);

    [Show("house-honey")]
    static void Honey() => LookInto(1009);

    [Show("house-eggs")]
    static void Eggs() => LookInto(1010);

    [Show("house-yarn")]
    static void Yarn() => LookInto(1011);

    /// <summary>As the player sees it who has tapped the house.</summary>
    static void LookInto(int number)
    {
        SampleIsland.FirstHouse = number;
        Work();
        var house = FacilityManager.I.GetFacilityByFacilityId(number)!;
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
