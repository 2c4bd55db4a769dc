/*
 * Stages the screens for putting a house to work, one method for each named show. Each show goes
 * through Open, which enters the sample island, loads the shared UI, fills the records and opens
 * UIAssign over the bakery. Some stop there; others wait for that screen to settle and change it,
 * or lay a dialog over it. The records live in ServerDataManager.I and are filled before the first
 * screen opens, so every screen finds the same house, stock and orders.
 */
using System.Numerics;
using Mewkin2.Net;
using Multilingual;
using Server;

namespace App.Shows;

/// <summary>The screens by which houses are put to work, over the sample island's bakery.</summary>
static class WorkScreenShows
{
    /// <summary>
    /// Open finds the house by Bakery, and the recipe numbers go into the orders. Loaf also stands
    /// in a property pattern in Faster, which takes nothing but constants, so these can't become
    /// readonly fields.
    /// </summary>
    const int Bakery = 1001, Loaf = 100101, Pie = 100104;

    static ServerDataManager Data => ServerDataManager.I;

    /// <summary>Nothing is chosen yet.</summary>
    [Show("work")]
    static void Idle() => Open([]);

    /// <summary>A level has become possible that the player hasn't looked at yet.</summary>
    [Show("work-new-level")]
    static void NewLevel()
    {
        Open([]);
        // The mark sits on the opened screen itself, so the stacker must have UIAssign on top and
        // be done processing before Get is asked for it.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIAssign, IsProcessing: false });
        GameUI.I.Stacker.Get<UIAssign>()!.levelUpButtonNoticeMark.SetActive(true);
    }

    /// <summary>Three loaves are under way, and the next thing is chosen.</summary>
    [Show("work-chosen")]
    static void Chosen() => Open([Loaf, Loaf, Loaf], Loaf);

    /// <summary>A level has just made the loaf faster.</summary>
    [Show("work-faster")]
    static void Faster()
    {
        Open([], Loaf);
        // Waits for more than NewLevel does: the screen must also have reached CreateAssign with
        // the loaf selected, since the next step plays on the detail of that recipe.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign, SelectedRecipeId: Loaf }, IsProcessing: false });
        // Nobody awaits the animation. The show returns while it is still to run from 0 to 20.
        GameUI.I.Stacker.Get<UIAssign>()!.uiCreationDetail.PlayLevelupDirector(
            Data.Recipe.Get(Loaf)!, prevValue: 0, nowValue: 20, afterDelay: 1f, pace: 1f).Forget();
    }

    [Show("work-alert")]
    static void Alert()
    {
        Open([]);
        var characters = new SceneObject("characters").Add<CharaManager>();
        var resources = characters.StartRoutine(characters.PrepareResources());
        // The dialog is opened only after the characters' resources have been prepared by the
        // routine. Opened sooner, it would run beside the loading.
        SampleIsland.WaitFor(() => resources.Done);
        var param = new UIAssignAlertDialog.Param
        {
            Type = UIAssignAlertDialog.Type.MewkinAssign,
            Facility = Data.Facility.Get((TypeOfIFacility.Facility, Bakery)),
            enableFader = true,
            canHideAnimation = false,
        };
        GameUI.I.Stacker.Open<UIAssignAlertDialog>(UIAssignAlertDialog.AssetPath, param);
    }

    /// <summary>
    /// Two recipes in one queue: by the times in FillRecords the loaves end 60 and 150 seconds from
    /// now, the pie after 240.
    /// </summary>
    [Show("work-hurry")]
    static void Hurry() => Hurry([Loaf, Loaf, Pie]);

    /// <summary>A large field has more than can be shown.</summary>
    [Show("work-hurry-many")]
    static void HurryMany() => Hurry([.. Enumerable.Repeat(Loaf, 10)]);

    /// <summary>
    /// Open comes first because it saves the orders. The list handed to the dialog is a new one,
    /// filled from house.Creation as it stands after that.
    /// </summary>
    static void Hurry(int[] orders)
    {
        var house = Open(orders);
        GameUI.I.Stacker.Open<UITimeSaving>(UITimeSaving.AssetPath, new UITimeSaving.Param
        {
            userFacilityId = house.UserFacilityId,
            creationList = [.. house.Creation],
            enableFader = true,
            isForegroundTopUI = true,
            canHideAnimation = false,
        });
    }

    [Show("work-levels")]
    static void Levels()
    {
        // With no orders the house has nothing under way, and the popup gets the record that
        // FillRecords has just set to level 2.
        var house = Open([]);
        GameUI.I.Stacker.Open<UIFacilityLevelPopup>(UIFacilityLevelPopup.AssetPath, new UIFacilityLevelPopup.Param(house));
    }

    /// <summary>
    /// Returns the record of the bakery, so that a caller can open a further dialog for the same
    /// house. Without a chosen recipe, OpenRecipeId stays null.
    /// </summary>
    static IUserFacility Open(int[] orders, int? chosen = null)
    {
        SampleIsland.Enter();
        IslandShow.AddSun();
        Assets.Load<Template>("Common/UI/CommonUI").Instantiate();
        Assets.Load<Template>("UI/GameUI").Instantiate();
        TextHolder.I.Load([.. Enum.GetValues<Category>()]);
        // The island must have been entered by now, or there is no current area to search. Find
        // gives null if no bakery stands there, and the next line would then fail.
        var house = FieldManager.I.CurrentArea!.GetFacilityAll().Find(static facility => facility.Data?.FacilityId == Bakery)!;
        FillRecords(house.Data!, orders);
        var place = house.Transform.Position;
        // Both points are reckoned from the house, so the view stays the same wherever the bakery
        // stands on the sample island.
        IslandShow.AddCamera(place + new Vector3(0, 9, -17), place + new Vector3(0, -1.2f, 0)).FieldOfView = 30;
        // Opened last, when texts, records and camera are in place.
        GameUI.I.Stacker.Open<UIAssign>(UIAssign.AssetPath, new UIAssignBase.Param { TargetFacility = house, OpenRecipeId = chosen });
        return house.Data!;
    }

    /// <summary>
    /// Saves the fixed tables first, then what the player owns, then the state of this one house
    /// with its orders.
    /// </summary>
    static void FillRecords(IUserFacility house, int[] orders)
    {
        var tables = new GameTables().Fixed;
        Data.Item.Save(tables.Items);
        Data.Recipe.Save(tables.Recipe);
        Data.FacilityLevel.Save(tables.FacilityLevel);
        Data.ReduceTimeCost.Save(tables.ReduceTimeCost);
        // The amounts go round in sixes by position in the table: 0, 3, 6, 9, 12, 15, then 0
        // again. So some items are lacking and others are there in plenty.
        Data.UserItem.Save([.. tables.Items!.Select(static (item, i) => new UserItem { ItemId = item.ItemId, Amount = i % 6 * 3 })]);
        Data.UserArea.Save([new UserArea { UserAreaId = "101", AreaId = 101, Level = 5 }]);
        // Unlocks each value of GameFeature, so that a newly added one is open here without a
        // change.
        Data.UserUnlockedGameFeature.Save([
            .. Enum.GetValues<GameFeature>().Select(static feature => new UserUnlockedGameFeature { GameFeature = (int)feature }),
        ]);
        // The cast makes no copy: count, level and slots are set on the very object that was
        // passed in. It fails if the house holds another kind of IUserFacility.
        var record = (UserFacility)house;
        (record.CreationCount, record.Level) = (5, 2);
        foreach (var slot in record.Slots!)
            slot.UserCharaId = "somebody";
        var now = Data.Time.Now;
        // The orders follow each other without a gap, 90 seconds each, and the first began 30
        // seconds ago. Order 0 runs from -30 to 60, order 1 from 60 to 150, order 2 from 150 to
        // 240. The index serves as the id, which keeps ids distinct within one call.
        Data.UserFacilityCreation.Save([.. orders.Select((recipe, i) => new UserFacilityCreation
        {
            UserFacilityCreationId = $"{i}", UserFacilityId = record.UserFacilityId, RecipeId = recipe, CreationCount = 1, UseTime = 90,
            CreationStartDate = now.AddSeconds(i * 90 - 30), CreationEndDate = now.AddSeconds(i * 90 + 60),
        })]);
    }
}
