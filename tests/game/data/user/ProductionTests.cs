/*
 * Follows production runs from start to collection, as seen from the run and from its facility.
 * Two things decide the state together: the clock, moved by Pass, and the sets Ended and
 * Collecting of the field, which the tests fill by hand. The remaining tests cover facilities
 * without runs, farm plots and the list of recipes.
 */
using Mewkin2.Net;

namespace Game.Tests;

public class ProductionTests
{
    readonly PlayerData player = new();

    [Fact]
    public void A_run_counts_up_to_its_end_and_ends_only_when_the_field_has_seen_it()
    {
        var facility = player.Build();
        var run = player.Produce("bread", startsIn: 0, useTime: 3600);

        player.Pass(1800);
        Assert.Equal((0.5f, 1800), (run.ProductProgress, run.RemainTime));
        Assert.False(facility.IsCollectable);

        // One second past the end the remaining time stops at 0 instead of going negative. The
        // facility is already collectable by the clock, but the run has not ended until the field
        // lists it.
        player.Pass(1801);
        Assert.Equal((0, false, true), (run.RemainTime, run.IsCreationEnd, facility.IsCollectable));
        Assert.Empty(facility.FindCollectableCreation(null));

        player.Field.Ended.Add("bread");
        Assert.Equal(1, run.ProductProgress);
        Assert.Equal([run], facility.FindCollectableCreation(null));
        // Ids that are passed in are left out of the result, as are runs that the field is already
        // collecting.
        Assert.Empty(facility.FindCollectableCreation(["bread"]));

        player.Field.Collecting.Add("bread");
        Assert.Empty(facility.FindCollectableCreation(null));
    }

    [Fact]
    public void Work_one_after_another_ends_with_the_last_run_even_while_products_wait()
    {
        var facility = player.Build();
        var end = player.Now + 1800;
        // The runs follow one another without a gap, from 0 to 600, 1200 and 1800, so the last one
        // sets the end.
        player.Produce("first", 0, 600);
        player.Produce("second", 600, 600);
        player.Produce("third", 1200, 600);
        Assert.Equal(end, facility.EndAt);

        player.Pass(700);
        player.Field.Ended.Add("first");
        Assert.Equal("second", facility.CurrentCreation!.UserFacilityCreationId);
        Assert.Equal(end, facility.EndAt);

        // Now 1800 seconds have passed. The end must still be reported although no work is left
        // and nothing has been collected.
        player.Pass(1100);
        player.Field.Ended.UnionWith(["second", "third"]);
        Assert.Equal((end, false, true), (facility.EndAt, facility.IsWorking, facility.IsAllCreationEnd));
    }

    [Fact]
    public void Plots_of_a_farm_grow_side_by_side()
    {
        var farm = player.Build(FacilityType.Farmland);
        player.Produce("carrot", 0, 100);
        player.Produce("melon", 0, 300);
        player.Produce("corn", 0, 200);

        // All plots start at once, so the last run is the one with the latest end, the melon at
        // 300, and not the corn that was saved last.
        Assert.Equal((player.Now + 300, "melon"), (farm.EndAt, farm.LastCreation!.UserFacilityCreationId));
    }

    [Fact]
    public void A_run_without_dates_makes_no_progress()
    {
        player.Build();
        IUserFacilityCreation run = new UserFacilityCreation { UserFacilityCreationId = "unset", UserFacilityId = "mill", UseTime = 10 };

        // Missing dates read as -1, and progress stays 0 instead of being computed from them.
        Assert.Equal((-1, -1, 0f), (run.CreationStartAt, run.CreationEndAt, run.ProductProgress));
    }

    [Fact]
    public void A_facility_without_runs_does_not_work()
    {
        var facility = player.Build();

        Assert.Equal((-1, false, false, true), (facility.EndAt, facility.IsWorking, facility.IsCollectable, facility.IsAllCreationEnd));
    }

    [Fact]
    public void Collected_runs_are_gone_once_the_facility_looks_again()
    {
        var facility = player.Build();
        player.Produce("bread", 0, 10);
        // Reading the runs first makes sure that a list kept by the facility is filled before the
        // run is removed from the store.
        Assert.Single(facility.Creation);

        player.Data.UserFacilityCreation.Remove("bread", single: true);
        facility.ReloadUserCreations();
        Assert.Empty(facility.Creation);
    }

    [Fact]
    public void Recipes_show_up_to_the_next_one_to_unlock()
    {
        // This hides the field of the same name, because the test needs level 3.
        var player = new PlayerData(level: 3);
        var facility = player.Build();
        // Ids 1 to 4 get levels 9, 1, 5 and 1. At level 3, recipes 2 and 4 are open and 3 is the
        // next to unlock, while 1 stays hidden.
        player.Data.Recipe.Save([.. new[] { 9, 1, 5, 1 }.Select((level, index) =>
            new Recipe { RecipeId = index + 1, FacilityId = 1001, OpenUserLevel = level, CreateItemId = 100 + index })]);

        Assert.Equal([2, 4, 3], facility.UserRecipes!.Select(recipe => recipe.RecipeId));
        Assert.Equal([101, 103], facility.UnlockRecipeIds!);
        player.Field.IsViewAllCreationWithFarmland = true;
        // The ids here are those of the created items, 100 + index. With the flag set, the next
        // recipe's item 102 joins the open ones.
        Assert.Equal([101, 103, 102], facility.UnlockRecipeIds!);
    }
}
