/*
 * Shows a store with five waiting customers, from outside and at its counter, with or without
 * puzzle tickets among the rewards. FillStore writes the tables, the player's stock and one order
 * for each entry in Wishes, and runs as the callback while the island opens. The shows then wait
 * for IsThere before they go to the counter. Ticket continues from WaitWithTickets.
 */
using System.Numerics;
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The store with its customers.</summary>
static class StoreShows
{
    /// <summary>
    /// One entry for each customer, in the order of the line. The length must stay at five, because
    /// IsThere waits for exactly five Mewkins in the store.
    /// </summary>
    static readonly (int Item, int Amount)[][] Wishes =
    [
        [(10100002, 2), (10100006, 1)], [(10100008, 3)], [(10100004, 1), (10100019, 2), (10100013, 4)], [(10100002, 1)],
        [(10100020, 1), (10100001, 5)],
    ];

    [Show("store")]
    static void Line()
    {
        Open();
        (CameraManager.I.Control.LookAtPosition, CameraManager.I.Control.Distance) = (new Vector3(3f, 0.5f, -12.5f), 19f);
    }

    [Show("store-counter")]
    static void Counter()
    {
        HudShows.Open(FillStore);
        SampleIsland.WaitFor(static () => IsThere);
        UIOpen.OpenStore();
        // The opening animation has to be over before the counter is shown as finished.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker.Peek is UIStoreTop { CompleteStartDirector: true });
    }

    /// <summary>The first customer gets everything, and pays with a ticket for the puzzle.</summary>
    [Show("store-ticket")]
    static void Ticket()
    {
        WaitWithTickets();
        var screen = (UIStoreTop)GameUI.I.Stacker.Peek!;
        // Clicks each wish of the first order. The stock covers them: 2 of 7 and 1 of 3. Changing
        // either the first wishes or the stock in FillStore can leave the wait below without an
        // end.
        for (var wish = 0; wish < Wishes[0].Length; wish++)
            screen.OnClickInfoCell(wish);
        SampleIsland.WaitFor(() => screen.RewardDirectorRoot.ActiveSelf);
    }

    /// <summary>Each holds a ticket of its own.</summary>
    [Show("store-tickets")]
    static void WaitWithTickets()
    {
        // The answer to the delivery is laid out beforehand, as Ticket sends one with its clicks.
        SampleIsland.Answers = [new StoreDeliverResponse()];
        HudShows.Open(static () =>
        {
            FillStore();
            ServerDataManager.I.PuzzlePass.Save(new GameTables().Fixed.PuzzlePass);
            ServerDataManager.I.PuzzlePiece.Save(new GameTables().Fixed.PuzzlePiece);
            // Pairs the orders with five ticket numbers; Zip stops at the shorter side, so a sixth
            // order would get no ticket. FillStore must have run before, as it creates the orders.
            foreach (var (order, ticket) in ServerDataManager.I.UserStore.GetAllByList()[0].Orders!.Zip((int[])[1, 5, 7, 9, 11]))
                order.ExtraRewards = [new Reward(ItemCategory.PuzzlePass, ticket, 1)];
        });
        SampleIsland.WaitFor(static () => IsThere);
        UIOpen.OpenStore();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker.Peek is UIStoreTop { CompleteStartDirector: true, storeInfo.IsShow: true });
    }

    static void Open()
    {
        CameraShows.Open(FillStore);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart && IsThere);
    }

    /// <summary>
    /// False as well while there is no store yet, so it can be polled from the start.
    /// </summary>
    public static bool IsThere => FacilityManager.I.GetStoreControl() is { WorkerMewkin: not null, InStoreMewkins.Length: 5 };

    static void FillStore() => FillStore(101);

    /// <summary>Five customers stand in the line.</summary>
    public static void FillStore(int areaId)
    {
        var (data, tables) = (ServerDataManager.I, new GameTables());
        data.Store.Save(tables.Master.Store);
        data.Npc.Save(tables.Master.Npc);
        data.Time.SetServerTime(DateTime.UtcNow);
        // Enough for the first and fourth customers only: the second wants 3 of 10100008 and there
        // is 1, and the others want items that are missing here.
        data.UserItem.Save([
            new UserItem { ItemId = 10100002, Amount = 7 },
            new UserItem { ItemId = 10100006, Amount = 3 },
            new UserItem { ItemId = 10100008, Amount = 1 },
        ]);
        data.UserUnlockedGameFeature.Save(new UserUnlockedGameFeature { GameFeature = (int)GameFeature.Store }, single: true);
        // The store's id is looked up by area, so First throws for an area without a store.
        data.UserStore.Save([new UserStore
        {
            UserStoreId = "store",
            StoreId = tables.Master.Store!.First(store => store.AreaId == areaId).StoreId,
            MaxOrderCount = 6,
            Orders = [.. Wishes.Select(Order)],
            OrderReserves = [],
        }]);
    }

    /// <summary>
    /// The number is the place in the line, from 0, given by Select. Place 0 has skin 1, 48 coins
    /// and 6 experience; place 3 is the one Vip, with skin 4, 108 coins and 9 experience. The coin
    /// sum appears twice, as origin and as reward, and the two have to agree.
    /// </summary>
    static UserStoreOrder Order((int Item, int Amount)[] wishes, int number) => new()
    {
        UserStoreOrderId = $"{number}", SkinId = number + 1, NpcType = number == 3 ? NpcType.Vip : NpcType.Normal,
        OriginRewardCoin = 48 + 20 * number,
        DeliverItems =
        [
            .. wishes.Select(static wish => new DeliverItem { Category = ItemCategory.Item, Id = wish.Item, Amount = wish.Amount }),
        ],
        Rewards = [new Reward(ItemCategory.Coin, 0, 48 + 20 * number), new Reward(ItemCategory.UserExp, 0, 6 + number)],
    };
}
