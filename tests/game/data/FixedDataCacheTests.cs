using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Data;

public sealed class FixedDataCacheTests : IDisposable
{
    readonly GameData game = new();

    public void Dispose() => game.Dispose();

    async Task<ServerDataManager> Reload()
    {
        var data = game.Restart();
        Assert.True(await data.LoadAllFixedData());
        return data;
    }

    [Fact]
    public async Task Every_table_comes_back_whole_and_in_time()
    {
        var tables = SampleRows.Tables<FixedDataList>(rows: 280);
        tables.Lure = tables.Lure!.Select((lure, i) => { lure.LureId = i + 1; return lure; }).ToArray();
        await game.Manager.SaveAllFixedData(tables);

        Timing.AssertWithin(300, () => Task.Run(game.Manager.LoadAllFixedData).Wait(), before: () => game.Restart());

        Assert.Equal(Json.Write(tables.Deco), Json.Write(game.Manager.Deco.GetAll()));
        Assert.Equal(560, game.Manager.Facility.Count);
        Assert.Equal(0, game.Manager.LotteryTicket.Count);
    }

    [Fact]
    public async Task Fishing_becomes_items_and_hidden_recipes()
    {
        await game.Manager.SaveAllFixedData(new FixedDataList
        {
            Items = [new Item { ItemId = 5, Name = "worm" }],
            Fishing = [new Fishing { FishingId = 1 }],
            Lure = [new Lure { LureId = 5, UseTime = 30 }, new Lure { LureId = 6, Name = "shrimp" }],
            LureReward = [new LureReward { LureRewardId = 70, LureId = 5, Reward = new Reward(ItemCategory.Item, 9, 2) }],
            Recipe = [new Recipe { RecipeId = 1 }],
        });
        var data = await Reload();

        Assert.Equal("worm", data.Lure.Get(5)!.Item!.Name);
        Assert.Equal(("shrimp", (int)ItemType.Lure), (data.Item.Get(6)!.Name, data.Item.Get(6)!.ItemType));
        var catching = data.Recipe.Get(70)!;
        Assert.Equal(
            (1, 9, 2, 30, true),
            (catching.FacilityId, catching.CreateItemId, catching.CreateItemCount, catching.UseTime, catching.IsHideResult));
        Assert.Equal((5, 1), (catching.RecipeMaterial[0].ItemId, catching.RecipeMaterial[0].UseCount));
        Assert.Equal([70, 1], data.Recipe.GetAll().Select(recipe => recipe.RecipeId));
    }

    [Fact]
    public async Task An_emptied_table_empties_but_tables_that_were_not_asked_for_stay()
    {
        await game.Manager.SaveAllFixedData(new FixedDataList { Deco = [new Deco { DecoId = 1 }], Area = [new Area { AreaId = 1 }] });

        await game.Manager.SaveAllFixedData(new FixedDataList { Deco = [], Area = [new Area { AreaId = 2 }] });
        var data = await Reload();
        Assert.Equal((1, 2), (data.Deco.Count, data.Area[0].AreaId));

        await data.SaveAllFixedData(new FixedDataList { Deco = [] });
        data = await Reload();
        Assert.Equal((0, 1), (data.Deco.Count, data.Area.Count));
    }

    [Fact]
    public async Task What_was_read_ahead_gives_way_to_newer_tables()
    {
        await game.Manager.SaveAllFixedData(new FixedDataList { Deco = [new Deco { DecoId = 1 }] });
        var data = game.Restart();
        data.ForeseeFixedData();
        await data.SaveAllFixedData(new FixedDataList { Deco = [new Deco { DecoId = 2 }] });

        Assert.True(await data.LoadAllFixedData());

        Assert.Equal(2, Assert.Single(data.Deco.GetAll()).DecoId);
    }

    /// <summary>Catches need their lures.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_table_that_is_damaged_or_gone_makes_everything_be_fetched_anew(bool isDamaged)
    {
        if (isDamaged)
            Reports.Expect("is damaged and set aside");
        await game.Manager.SaveAllFixedData(new FixedDataList
        {
            Lure = [new Lure { LureId = 5 }], LureReward = [new LureReward { LureRewardId = 70, LureId = 5 }],
        });
        foreach (var table in (string[])["SaveFixedSummaryData_15", "SaveFixedSummaryData_16"])
            FileSaveData.Create(table).Save("hash");
        var lures = FileSaveData.Create(ServerDataManager.GetKey<Lure>()).GetPath();
        if (isDamaged)
            File.WriteAllText(lures, "torn");
        else
            File.Delete(lures);

        Assert.False(await game.Restart().LoadAllFixedData());

        Assert.Equal("", FileSaveData.Create("SaveFixedSummaryData_15").GetData());
        Assert.True(await game.Manager.LoadAllFixedData());
    }
}
