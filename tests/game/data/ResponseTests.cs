using Game.Tests.Net;
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Data;

public sealed class ResponseTests : IDisposable
{
    readonly GameData game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_record_crosses_the_wire_whole()
    {
        var records = typeof(AppResponse).Assembly.GetExportedTypes()
            .Where(type => type.Namespace == "Mewkin2.Net" && type.IsDefined(typeof(SerializableAttribute), false))
            .Where(type => !type.IsEnum && !type.IsAbstract && !type.ContainsGenericParameters);
        Assert.All(records, type =>
        {
            var sent = SampleRows.Filled(type);
            var back = Formatters.Api.Deserialize(type, Formatters.Api.Serialize(type, sent));
            Assert.Equal(Json.Write(sent), Json.Write(back));
        });
    }

    [Fact]
    public void An_unset_date_stays_unset_in_every_time_zone()
    {
        var back = Formatters.Api.Deserialize<LoginBonus>(Formatters.Api.Serialize(new LoginBonus()));

        Assert.True(back!.IsDaily);
    }

    [Fact]
    public void What_a_response_does_not_carry_stays()
    {
        var data = game.Manager;
        data.ApplyUserStorage(new UserStorage
        {
            User = new User { Name = "Tama" },
            Medal = 3,
            FirstViewAreaId = 104,
            UserLotteryTicket = [new UserLotteryTicket { LotteryTicketId = 1, Amount = 2 }],
            UserBanner = [.. new[] { 3, 1, 2 }.Select(order => new UserBanner { OrderNumber = order })],
        });

        data.ApplyUserStorage(new UserStorage
        {
            UserItem = [new UserItem { ItemId = 1, Amount = 5 }],
            UserLotteryTicket = [],
            UserBanner = [],
        });

        Assert.Equal(("Tama", 3, 104, 5), (data.User!.Name, data.Medal, data.FirstViewAreaId, data.UserItem.Get(1)!.Amount));
        Assert.Single(data.UserLotteryTicket!);
        Assert.Equal([1, 2, 3], data.UserBanner.Select(banner => banner.OrderNumber));
    }

    [Fact]
    public void A_shelf_that_is_told_anew_has_none_of_last_weeks_offers()
    {
        static UserStorage Selling(params int[] offers) => new()
        {
            UserShopItemPackages = [new ShopItemPackages
            {
                ShopItemCategory = (int)ShopItemCategory.Event,
                ShopItemPackageStructs = Array.ConvertAll(offers, static id => new ShopItemPackage { ShopItemPackageId = id }),
            }],
        };
        var data = ServerDataManager.I;
        data.ApplyUserStorage(Selling(1, 2));
        data.ApplyUserStorage(Selling(3));

        Assert.Equal([3], data.UserShopItemPackages.Get((int)ShopItemCategory.Event)!.ShopItemPackageStructs!
            .Select(static offer => offer.ShopItemPackageId));
    }

    [Fact]
    public void Tables_of_the_fixed_data_come_from_the_cache_alone()
    {
        game.Manager.ApplyMasterStorage(new MasterStorage { Deco = [new Deco { DecoId = 1 }], Npc = [new Npc { NpcId = 2 }] });

        Assert.Equal((0, 1), (game.Manager.Deco.Count, game.Manager.Npc.Count));
    }

    [Fact]
    public void Only_special_items_that_the_player_has_grow()
    {
        game.Manager.SaveUserSpecialItem([new UserSpecialItem { SpecialItemId = 1, Amount = 3 }]);
        game.Manager.SaveUserSpecialItem([
            new UserSpecialItem { SpecialItemId = 1, Amount = 2 },
            new UserSpecialItem { SpecialItemId = 5, Amount = 1 },
        ]);

        Assert.Equal(5, game.Manager.GetUserSpecialItem(1)!.Amount);
        Assert.Null(game.Manager.GetUserSpecialItem(5));
    }

    sealed class Presenter : IPopupPresenter
    {
        public bool IsReady { get; set; }
        public readonly List<string> Shown = [];
        public readonly Queue<TaskCompletionSource> Open = new();

        public Task Show(GeneralPurposePopup popup)
        {
            Shown.Add(popup.Title);
            Open.Enqueue(new TaskCompletionSource());
            return Open.Peek().Task;
        }
    }

    [Fact]
    public async Task Popups_wait_for_the_field_and_for_each_other()
    {
        var presenter = new Presenter();
        ServiceLocator<IPopupPresenter>.Bind(presenter);
        var data = game.Manager;
        data.User = new User { IsTutorialEnd = true };
        data.SaveGeneralPopupInfo([
            new GeneralPurposePopup { Type = GeneralPurposePopupType.Text, Title = "first" },
            new GeneralPurposePopup { Type = GeneralPurposePopupType.WebView, Title = "second" }]);

        Assert.False(await data.TryShowGeneralPopup());
        presenter.IsReady = true;
        var showing = data.TryShowGeneralPopup();
        Assert.Equal(["first"], presenter.Shown);
        presenter.Open.Dequeue().SetResult();
        Assert.Equal(["first", "second"], presenter.Shown);
        Assert.False(showing.IsCompleted);
        presenter.Open.Dequeue().SetResult();

        Assert.True(await showing);
        Assert.False(await data.TryShowGeneralPopup());
    }

    [Fact]
    public void Level_ups_are_told_after_a_restart_too()
    {
        UserLevelUpPopup LevelUp(int areaId, int level) => new() { AreaId = areaId, Level = level };
        var queue = game.Manager.LevelUpPopupDataManager;
        queue.Save([LevelUp(101, 2), LevelUp(101, 3), LevelUp(102, 9)]);
        queue.OnShowLevelUp(queue.FindLevelUpData(101)!);

        queue = game.Restart().LevelUpPopupDataManager;
        queue.Save([LevelUp(102, 10)]);
        queue.LoadLevelUpData();
        queue.LoadLevelUpData();

        Assert.Equal(3, queue.FindLevelUpData(101)!.Level);
        queue.OnShowLevelUp(queue.FindLevelUpData(101)!);
        Assert.False(queue.IsExistLevelUpData(101));
        Assert.Equal(9, queue.FindLevelUpData(102)!.Level);
        queue.OnShowLevelUp(queue.FindLevelUpData(102)!);
        queue.OnShowLevelUp(queue.FindLevelUpData(102)!);
        Assert.False(SaveData.HasData("LevelUpData"));
    }
}
