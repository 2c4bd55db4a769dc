namespace Server.Tests;

// Those who come to buy, and the ship that leaves to trade.
public sealed partial class IslandPlayer
{
    IEnumerable<UserStore> Stores
        => notes.Stores.Where(store => Tables.Master.Store!.First(kind => kind.StoreId == store.StoreId).AreaId == here);
    IEnumerable<UserShipping> Ports => notes.Ports.Where(port => Tables.Places.Any(place => place.Type == FixedAreaFacilityType.Shipping
        && place.AreaId == here && place.AfterObjects[0].AfterObjectId == port.ShippingId));

    void LetGuestsIn()
    {
        foreach (var store in Stores.ToArray())
        {
            var there = store.OrderReserves!.Where(coming => HasPassed(coming.StartAt)).ToArray();
            if (there.Length == 0)
                continue;
            var orders = Send(new StoreAddOrdersApi { Param =
            {
                UserStoreId = store.UserStoreId,
                UserStoreOrderReserveIds = [.. there.Select(static coming => coming.UserStoreOrderReserveId)],
            } }).UserStoreOrders!;
            store.OrderReserves = [.. store.OrderReserves!.Except(there)];
            store.Orders = [.. store.Orders!, .. orders];
        }
    }

    bool Serve()
    {
        foreach (var store in Stores.ToArray())
            if (Array.Find(store.Orders!, order => order.DeliverItems!.All(wish => notes.Holds(wish.Id) >= wish.Amount)) is { } order)
            {
                store.Orders = [.. store.Orders!.Where(other => other != order)];
                var next = Send(new StoreDeliverApi
                {
                    Param = { UserStoreId = store.UserStoreId, UserStoreOrderId = order.UserStoreOrderId },
                }).UserStoreOrderReserve!;
                // A new level has told of the store as it is now.
                if (notes.Stores.Find(store.StoreId) == store)
                    store.OrderReserves = [.. store.OrderReserves!, next];
                return Take(6);
            }
        return false;
    }

    bool Unload()
    {
        foreach (var port in Ports.Where(port => port.Rewards is { Length: > 0 } && HasPassed(port.FinishAt)))
        {
            Send(new ShippingReceiveRewardsApi { Param = { UserShippingId = port.UserShippingId } });
            return Take(8);
        }
        return false;
    }

    bool Depart()
    {
        foreach (var port in Ports.Where(port => port.Rewards is not { Length: > 0 } && HasPassed(port.NextDepartureAt)))
        {
            var raised = Array.Find(Tables.Fixed.ShippingLevel!, row => row.ShippingId == port.ShippingId
                && row.Level == port.Level + 1 && row.RequiredUserLevel <= Area.Level
                && CanPay(row.RequiredItems, row.RequiredCoin));
            if (raised is not null)
            {
                Send(new ShippingLevelUpApi { Param = { UserShippingId = port.UserShippingId, Level = raised.Level } });
                return Take(15);
            }
            if (FreeMewkins().FirstOrDefault() is not { } captain)
                continue;
            var room = Tables.Fixed.ShippingLevel!.First(row => row.ShippingId == port.ShippingId && row.Level == port.Level).CargoCount;
            foreach (var destination in Tables.Fixed.ShippingDestination!
                .Where(row => row.ShippingId == port.ShippingId && row.RequiredUserLevel <= Area.Level && row.RequiredCoin <= Area.Coin)
                .OrderByDescending(static row => row.UseTime))
            {
                var loads = ChooseLoads(destination.ShippingDestinationId, room);
                if (loads.Length == 0)
                    continue;
                Send(new ShippingStartApi { Param =
                {
                    ShippingDestinationId = destination.ShippingDestinationId,
                    ShippingRewardIds = loads,
                    UserCharaIds = [captain.UserCharaId],
                } });
                return Take(15);
            }
        }
        return false;
    }

    /// <summary>For what there is least of, as long as enough remains at home.</summary>
    int[] ChooseLoads(int destinationId, int room)
    {
        var (loads, spent) = (new List<int>(), new Dictionary<int, int>());
        foreach (var trade in Tables.Fixed.ShippingReward!
            .Where(row => row.ShippingDestinationId == destinationId && row.RequiredUserLevel <= Area.Level)
            .OrderBy(row => notes.Holds(row.Reward.Id)))
            if (loads.Count < room
                && trade.RequiredItems.All(price => notes.Holds(price.ItemId) - spent.GetValueOrDefault(price.ItemId)
                    - KeptFor(price.ItemId) >= price.Amount + 1))
            {
                loads.Add(trade.ShippingRewardId);
                foreach (var price in trade.RequiredItems)
                    spent[price.ItemId] = spent.GetValueOrDefault(price.ItemId) + price.Amount;
            }
        return [.. loads];
    }
}
