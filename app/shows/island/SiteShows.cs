/*
 * Opens the island around one chosen facility and shows it as a site, with its delivery screen or
 * with the screen for raising its level. Each show goes through Open, which sets the first house,
 * lets FillRecords supply tables and possessions, and waits for the game to start. FillRecords can
 * also be used by other classes.
 */
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>Places where something is built, and the screens on which the player hands over what it takes.</summary>
static class SiteShows
{
    const int Site = 2002, Bakery = 1001;

    [Show("build-site")]
    static void Stand()
    {
        Open(Site);
        var place = FacilityManager.I.GetFacilityByFacilityId(Site)!.CachedTransform.Position;
        CameraManager.I.Control.MoveLookAtAndDistance(place, 14f, 0.1f, autoXRotation: true);
    }

    [Show("build-deliver")]
    static void Deliver()
    {
        Open(Site);
        var site = (FacilityBuilding)FacilityManager.I.GetFacilityByFacilityId(Site)!;
        GameUI.I.Stacker.Open<UIBuildTop>(UIBuildTop.AssetPath, new UIBuildTopBase.Param { TargetFacility = site });
    }

    /// <summary>The bakery is about to grow.</summary>
    [Show("build-level")]
    static void RaiseLevel()
    {
        Open(Bakery);
        var house = FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
        // Assigning and the view mode come before the screen, which is then opened on a house that
        // is already prepared.
        house.TryAutoAssign();
        house.StartViewMode();
        CameraManager.I.Control.StartFacilityView(house);
        GameUI.I.Stacker.Open<UIAssign>(UIAssign.AssetPath, new UIAssignBase.Param { TargetFacility = house });
        // Steps the world itself, at most 200 times a thirtieth of a second, or about 6.7 seconds,
        // until the screen reaches CreateAssign. The limit keeps it from hanging. If another
        // screen is on top afterwards, the click is left out.
        for (var i = 0; i < 200 && GameUI.I.Stacker.Peek is not UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign }; i++)
            World.Current.Step(1 / 30f);
        (GameUI.I.Stacker.Peek as UIAssign)?.OnClickLevelupButton();
    }

    static void Open(int first)
    {
        // Has to be set before the island opens, since the island is built with it.
        SampleIsland.FirstHouse = first;
        CameraShows.Open(FillRecords);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
    }

    public static void FillRecords()
    {
        var (data, tables) = (ServerDataManager.I, new GameTables().Fixed);
        data.Item.Save(tables.Items);
        data.Recipe.Save(tables.Recipe);
        data.FacilityLevel.Save(tables.FacilityLevel);
        data.FacilityPlan.Save(tables.FacilityPlan);
        // Each house is put at level 1, so that there is a next level to build.
        foreach (var house in data.UserFacility.GetAll().Cast<UserFacility>())
            house.Level = 1;
        // Twelve of every item, so the player has something of everything to hand over.
        data.UserItem.Save([.. tables.Items!.Select(static item => new UserItem { ItemId = item.ItemId, Amount = 12 })]);
        data.Time.SetServerTime(DateTime.UtcNow);
        data.UserUnlockedGameFeature.Save([
            .. Enum.GetValues<GameFeature>().Select(static feature => new UserUnlockedGameFeature { GameFeature = (int)feature }),
        ]);
    }
}
