namespace Mewkin2;

/// <summary>The numbers of the pieces of music that code plays by name.</summary>
public static class BGM_ID
{
    public const int
        UI_Title = 1,
        UI_Gacha = 10,
        Scene_DayTime_1 = 1000,
        Scene_DayTime_2 = 1001,
        Scene_DayTime_3 = 1002,
        Scene_DayTime_4 = 1003,
        Scene_Night_1 = 1004,
        Scene_Park = 1100,
        Facility_ClothesStore = 2100,
        Facility_FarmLand = 2101,
        Facility_FireDepartment = 2102,
        Facility_PolishYourself = 2103,
        Facility_Watchmaker = 2104,
        Facility_GeneralStore = 2105,
        Facility_Quarry = 2106,
        Facility_LuxuryStore = 2107,
        Facility_Factory = 2108,
        Facility_SalesOutlet = 2109,
        Facility_CoffeeShop = 2110,
        Facility_FastFoodRestaurant = 2111,
        Facility_DepartmentStore = 2112,
        Facility_Simple = 2113,
        Facility_MusicBox = 2114,
        Facility_MusicStore = 2115,
        Facility_RadioTower = 2116,
        Facility_ToyStore = 2117,
        Facility_PoliceStation = 2118,
        Facility_JapaneseStyle = 2119;
}
