using Game.Tests.Data;
using Mewkin2.Net;
using static Mewkin2.SortUserData;
using Type = Mewkin2.SortUserData.Type;

namespace Game.Tests.Ui;

public sealed class SortingTests : IDisposable
{
    sealed record Thing(int SortId, int SortNum = 0, int Year = 1, int X = 0, int Y = 0) : ISortableData, ISortableSizeData
    {
        public string SortName => $"{SortId}";
        public DateTime SortDate => new(Year, 1, 1);
        public int SortRarity => SortNum;
        public int SortParamTotal => SortNum;
        public int SortParam(int id) => id;
        public ObjectSize SortObjectSize => new() { X = X, Y = Y };
    }

    readonly GameData game = new();

    public void Dispose() => game.Dispose();

    static string Ids(IEnumerable<ISortableData> things) => string.Join(" ", things.Select(static thing => thing.SortId));

    [Theory]
    [InlineData(Type.Count, true, "1 3 2")]
    [InlineData(Type.Count, false, "2 3 1")]
    [InlineData(Type.Get, true, "3 1 2")] // 3 has no date
    [InlineData(Type.Size, true, "1 3 2")] // 2 × 4 takes as much room as 4 × 2
    public void EqualsComeInTheOrderOfTheirIds(Type type, bool isAscending, string ids)
        => Assert.Equal(ids, Ids(new SortUserData().Sort(
            (List<Thing>)[new Thing(3, 5, 1, 4, 2), new Thing(2, 7, 2020, 4, 4), new Thing(1, 5, 2019, 2, 4)], type, -1,
            isAscending)));

    [Fact]
    public void With_several_keys_the_ids_always_rise()
        => Assert.Equal("2 1 3", Ids(new SortUserData().Sort(
            (List<Thing>)[new Thing(3, 5), new Thing(2, 7), new Thing(1, 5)], new Param(Type.Count, false),
            new Param(Type.Get, false))));

    [Theory]
    [InlineData("3:204,202", "1 2 3")] // in the order of the ids, however they are turned
    [InlineData("3:202 8:1", "3")]
    [InlineData("3: 8:1", "2 3 4")]
    [InlineData("1:5", "")]
    public void FiltersOfOneCategoryWidenAndCategoriesNarrow(string filters, string ids)
    {
        var chosen = filters.Split(' ').Select(static part => part.Split(':'))
            .ToDictionary(
                static part => int.Parse(part[0]),
                static part => part[1].Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList());
        Assert.Equal(ids, Ids(FilterUserData.Filter(
            [new Thing(1, 0, 1, 2, 4), new Thing(2, 1, 1, 4, 2), new Thing(3, 1, 1, 2, 2), new Thing(4, 1, 1, 6, 6)], chosen)));
    }

    [Fact]
    public void A_list_is_found_as_it_was_left()
    {
        List<ISortableData> things = [new Thing(1, 0, 2020, 2, 2), new Thing(2, 0, 2021, 4, 4), new Thing(3, 0, 2022, 2, 2)];
        var shown = "";
        UISortFilterDialog.Param? offered = null;
        SortFilterListManager Open()
        {
            var manager = new Engine.SceneObject("list").Add<SortFilterListManager>();
            manager.OnSetup += (_, _, dialog) => offered = dialog;
            manager.Setup(new SortFilterListManager.Param
            {
                ViewType = UISortFilterDialog.ViewType.Deco,
                DataList = [.. things],
                OnDecideSort = list => shown = Ids(list),
            });
            return manager;
        }

        var first = Open();
        Assert.Equal("3 2 1", shown);
        // As the dialog does.
        offered!.SelectedFilterInfos.Add(offered.FilterCategoryInfos[0].FilterInfos[0]);
        Assert.True(offered.CheckFilter!(offered.SelectedFilterInfos));
        offered.SelectedSortInfo = offered.SortInfos[1];
        offered.OnClose!(offered.SelectedSortInfo);
        first.OnClickOrder();
        Assert.Equal("1 3", shown);

        shown = "";
        Open();
        Assert.Equal("1 3", shown);
        first.DeleteAllSaveData();
        Open();
        Assert.Equal("3 2 1", shown);
    }

    [Theory]
    [InlineData("まるパン", "ぱん", true)]
    [InlineData("おばけかぼちゃパイ", "ﾊﾟｲ", true)]
    [InlineData("はちみつレモンジャム", "ｼﾞｬﾑ", true)]
    [InlineData("まるパン", "はん", false)]
    public void Names_are_found_however_they_are_written(string name, string part, bool isFound)
        => Assert.Equal(isFound, Multilingual.JapaneseSearch.Contains(name, part));

    [Fact]
    public void Names_that_sound_alike_stand_together()
    {
        List<string> names = ["モモ", "もち", "ココ", "モチ"];
        names.Sort(Multilingual.JapaneseSearch.Compare);
        Assert.Equal(["ココ", "モモ"], [names[0], names[^1]]);
    }
}
