namespace Server.Tests;

/// <summary>Another version of the game may lack what a player had in the last one.</summary>
public sealed class LeftoversTests : IDisposable
{
    readonly Settled island = new();

    Player Player => island.Player;
    FixedDataList Records => island.Tables.Fixed;

    /// <summary>The next start, after the game was renewed.</summary>
    void Return()
    {
        island.Save();
        Arrival.Return(Player);
    }

    [Serializable]
    sealed class LaterUser : User
    {
        public string? Crown;
    }

    [Fact]
    public void What_a_later_version_has_noted_in_a_record_stays_there()
    {
        using var database = new Database(Database.InMemory);
        var players = new Players(database, new Island(new GameTables(), StillTime.Clock(), new Random(1)));
        var (player, token) = players.Register("モチ");
        player.Conclude(new UserRegisterResponse());
        LaterUser Saved() => RunningServer.Unpack<LaterUser>(
            database.Find("SELECT data FROM records WHERE kind = 'User'", static row => row.GetFieldValue<byte[]>(0))!);

        var later = Saved();
        later.Crown = "gold";
        database.Run("UPDATE records SET data = $0 WHERE kind = 'User'", RunningServer.Pack(later));
        foreach (var name in (string[])["ワラビ", "ずんだ"])
        {
            player = players.Recognise(token)!;
            player.User.Name = name;
            player.Conclude(new UserTopResponse());
            Assert.Equal((name, "gold"), (Saved().Name, Saved().Crown));
        }
    }

    [Fact]
    public void Nobody_waits_for_goods_that_are_gone()
    {
        island.Wait(200);
        var customers = new Customers(Player);
        var store = Player.Stores.Single();
        var gone = customers.LetIn(store.UserStoreId, [
            .. store.OrderReserves!.Select(static coming => coming.UserStoreOrderReserveId),
        ])[0].DeliverItems![0].Id;
        Records.Items = Array.FindAll(Records.Items!, item => item.ItemId != gone);
        Records.Recipe = Array.FindAll(island.Tables.Recipes, recipe => recipe.CreateItemId != gone);
        Return();
        store = Player.Stores.Single();
        Assert.DoesNotContain(store.Orders!, order => Array.Exists(order.DeliverItems!, wish => wish.Id == gone));
        Assert.Equal(store.MaxOrderCount, store.Orders!.Length + store.OrderReserves!.Length);
        Assert.Equal(0, island.Holds(gone));
    }

    [Fact]
    public void A_ship_comes_home_from_a_port_that_is_gone()
    {
        const int loaf = 10100002;
        island.Give(ItemCategory.Item, loaf, 1);
        new Port(Player).Depart(1, [1], [Player.Mewkins.Last().UserCharaId]);
        Records.ShippingDestination = Array.FindAll(Records.ShippingDestination!, static place => place.ShippingDestinationId != 1);
        island.Wait(301);
        Return();
        new Port(Player).Unload(Player.Ports.Single().UserShippingId);
        Assert.Empty(Player.Ports.Single().UserCharaIds!);
    }

    [Fact]
    public void A_game_whose_ticket_is_gone_is_over()
    {
        const int ticket = 1;
        island.Give(ItemCategory.PuzzlePass, ticket, 2);
        new PuzzleGames(Player).Start(Player.PuzzlePasses.First(static held => held.PuzzlePassId == ticket).UserPuzzlePassId);
        Records.PuzzlePass = Array.FindAll((PuzzlePassRow[])Records.PuzzlePass!, static pass => pass.PuzzlePassId != ticket);
        Return();
        Assert.Null(new PuzzleGames(Player).Current);
        Assert.DoesNotContain(Player.PuzzlePasses, static held => held.PuzzlePassId == ticket);
    }

    [Fact]
    public void Clothes_and_coats_that_are_gone_are_taken_off()
    {
        var clothes = Records.CharaModel!.First(
            static clothes => clothes.Type == CharaModelType.Head && clothes.CharaModelId != CharaModel.DefaultHeadId).CharaModelId;
        island.Give(ItemCategory.CharaModel, clothes, 1);
        var friend = Player.Mewkins.First();
        new Wardrobe(Player).Dress(friend.UserCharaId, [new CostumeData { CharaModelId = clothes, CostumeType = CharaModelType.Head }]);
        var coat = friend.SkinId;
        Records.CharaModel = Array.FindAll(Records.CharaModel!, kind => kind.CharaModelId != clothes);
        Records.CharaSkin = Array.FindAll(Records.CharaSkin!, kind => kind.CharaSkinId != coat);
        Return();
        friend = Player.Mewkins.First();
        Assert.Equal(0, friend.CharaModelSet.HeadModelId);
        Assert.Contains(Records.CharaSkin, kind => kind.CharaSkinId == friend.SkinId);
        Assert.Null(Player.Costumes.Find(clothes));
    }

    [Fact]
    public void The_next_story_follows_one_that_is_gone()
    {
        var gone = Player.Stories.Single().ConversationId;
        island.Tables.Master.Conversation = Array.FindAll(island.Tables.Stories, story => story.ConversationId != gone);
        Return();
        Assert.NotEqual(gone, Player.Stories.Single().ConversationId);
    }

    /// <summary>What the player would miss.</summary>
    string[] Belongings() => [.. ((string[])
    [
        .. Player.Items.Select(static held => $"item {held.ItemId}: {held.Amount}"),
        .. Player.Decos.Select(static owned => $"deco {owned.DecoId}: {owned.Amount}"),
        .. Player.Possessions.Select(
            static owned => $"house {owned.FacilityId}: {owned.PossessionCount}, level {Math.Max(1, owned.Level)}"),
        .. Player.Costumes.Select(static owned => $"costume {owned.CharaModelId}: {owned.Amount}"),
        .. Player.Coats.Select(static owned => $"coat {owned.CharaSkinId}"),
        .. Player.Mewkins.Select(static friend => $"{friend.Name}: {friend.CharaId}, {friend.SkinId}"),
        .. Player.Missions.Select(static wish => $"wish {wish.MissionId}: {wish.Count}, {wish.Status}"),
        .. Player.PuzzlePasses.Select(static held => $"ticket {held.PuzzlePassId}: {held.Amount}"),
        .. Player.Passes.Select(static held => $"pass {held.SubscriptionPassId}: {held.Amount}"),
        .. Player.Presents.Select(static present => $"present {present.Reward.Type} {present.Reward.Id}"),
    ]).Order()];

    [Fact]
    public void What_an_older_version_lacks_comes_back_with_the_newer_one()
    {
        island.RiseTo(12);
        island.Give(ItemCategory.PuzzlePass, 1, 2);
        island.Give(ItemCategory.SubscriptionPass, Records.SubscriptionPass![0].SubscriptionPassId, 1);
        Return();
        var before = Belongings();
        void Lack<T>(ref T[]? table, Func<T, bool> isNew)
        {
            var all = table!;
            var left = Array.FindAll(all, row => !isNew(row));
            table = (T[])Array.CreateInstance(all.GetType().GetElementType()!, left.Length);
            left.CopyTo(table, 0);
            Return();
            Assert.NotEqual(before, Belongings());
            table = all;
            Return();
            Assert.Equal(before, Belongings());
        }
        var (item, house, friend) = (Player.Items.First().ItemId, Player.Facilities.First().FacilityId, Player.Mewkins.Last());
        Lack(ref Records.Items, kind => kind.ItemId == item);
        Lack(ref Records.Deco, kind => Player.Decos.Any(owned => owned.DecoId == kind.DecoId));
        Lack(ref Records.Facilities, kind => kind.FacilityId == house);
        Lack(ref Records.CharaModel, kind => Player.Costumes.Any(owned => owned.CharaModelId == kind.CharaModelId));
        Lack(ref Records.CharaSkin, kind => kind.CharaSkinId == friend.SkinId);
        Lack(ref island.Tables.Master.Chara, kind => kind.CharaId == friend.CharaId);
        Lack(ref Records.PuzzlePass, static kind => kind.PuzzlePassId == 1);
        Lack(ref Records.SubscriptionPass, static _ => true);
        // They can be put up again.
        Assert.NotNull(new Construction(Player).Build(house, Arrival.FirstArea, island.RoomFor(house)));
    }

    public void Dispose() => island.Dispose();
}
