/*
 * Sends mewkins on expeditions and fishing and draws lottery tickets, as habits that DoSomething
 * tries through Do. Explore, Fish and DrawLots look into the notes, send the first request that
 * fits, and let Take move the clock and return true; false makes Do leave the habit alone for a
 * while. Explore and Fish act on one site or bridge per call, so collecting and starting anew take
 * two calls. Send writes the answers into the notes, on which the next call depends.
 */
namespace Server.Tests;

// Journeys, fishing, and the luck of the draw.
public sealed partial class IslandPlayer
{
    /// <summary>
    /// A place belongs to a site or bridge when its first AfterObject carries that id. With no
    /// repair record, or one of another status, the pattern fails and the place counts as not
    /// mended.
    /// </summary>
    bool IsMended(FixedAreaFacilityType type, int id)
        => Tables.Places.Any(place => place.Type == type && place.AreaId == here && place.AfterObjects[0].AfterObjectId == id
            && notes.Repairs.Find(place.FixedAreaFacilityId) is { Status: FixedAreaFacilityStatus.Repaired });

    /// <summary>A long way while the player is away, a short one otherwise. Somebody stays at home to work.</summary>
    bool Explore()
    {
        foreach (var site in (Tables.Fixed.ExpeditionGroup ?? [])
            .Where(site => IsMended(FixedAreaFacilityType.Expedition, site.ExpeditionGroupId)))
        {
            var trip = notes.Journeys.Find(site.ExpeditionGroupId);
            if (trip is { Rewards.Length: > 0 })
            {
                if (!HasPassed(trip.FinishAt))
                    continue;
                Send(new ExpeditionReceiveRewardsApi { Param = { UserExpeditionGroupId = trip.UserExpeditionGroupId } });
                return Take(10);
            }
            // The pause runs from FinishAt, not from the collecting: back at 12:00 with
            // IntervalSeconds 600, the site opens again at 12:10.
            if (trip is not null
                && !HasPassed(trip.FinishAt.AddSeconds(
                    Tables.Fixed.Expedition!.First(row => row.ExpeditionId == trip.ExpeditionId).IntervalSeconds)))
                continue;
            // Sorted by Seconds, so that ways[^1] below is the longest that level and coins allow.
            var ways = Tables.Fixed.Expedition!
                .Where(row => row.ExpeditionGroupId == site.ExpeditionGroupId && row.Level <= Area.Level && row.Coin <= Area.Coin)
                .OrderBy(static row => row.Seconds).ToArray();
            // The first two free mewkins stay behind: of five, the third and fourth go; of three,
            // only the third; of two, nobody.
            if (ways.Length == 0 || FreeMewkins().Skip(2).Take(2).ToArray() is not { Length: > 0 } friends)
                continue;
            Send(new ExpeditionStartApi { Param =
            {
                ExpeditionId = (IsLeaving ? ways[^1] : ways[luck.Next(ways.Length)]).ExpeditionId,
                UserCharaIds = [.. friends.Select(static friend => friend.UserCharaId)],
            } });
            return Take(25);
        }
        return false;
    }

    bool Fish()
    {
        foreach (var bridge in notes.Bridges.Where(bridge => IsMended(FixedAreaFacilityType.Fishing, bridge.FishingId)))
        {
            var catches = notes.Catches.Where(activity => activity.UserFishingId == bridge.UserFishingId).ToArray();
            if (catches.Where(activity => HasPassed(activity.FinishAt)).ToArray() is { Length: > 0 } fish)
            {
                // Notebook.Save only adds and replaces, so collected catches would otherwise stay
                // and be claimed again. They go before Send, because its answer may bring records
                // under the same keys.
                foreach (var caught in fish)
                    notes.Catches.Remove(caught);
                Send(new FishingReceiveRewardsApi
                {
                    Param = { UserFishingId = bridge.UserFishingId, SpotNo = [.. fish.Select(static caught => caught.SlotNo)] },
                });
                return Take(4 + fish.Length);
            }
            if (Array.Find(Tables.Fixed.FishingLevel!, row => row.FishingId == bridge.FishingId && row.Level == bridge.Level + 1
                && row.RequiredUserLevel <= Area.Level) is { } next
                && CanPay(next.RequiredItems, next.RequiredCoin))
            {
                Send(new FishingLevelUpApi { Param = { UserFishingId = bridge.UserFishingId, Level = next.Level } });
                return Take(15);
            }
            // With slots 0, 1 and 2 and a catch under way in 1, slots 0 and 2 remain and First
            // takes 0.
            var free = bridge.UserCharaAssignment!.Select(static spot => spot.SlotIndex)
                .Except(catches.Select(static activity => activity.SlotNo));
            if (notes.Lures.LastOrDefault(static lure => lure.Amount > 0) is not { } lure || !free.Any()
                || FreeMewkins().Skip(2).FirstOrDefault() is not { } angler)
                continue;
            Send(new FishingStartApi { Param =
            {
                UserFishingId = bridge.UserFishingId,
                FishingStart = [new FishingStart { SpotNo = free.First(), LureId = lure.LureId, UserCharaId = angler.UserCharaId }],
            } });
            return Take(8);
        }
        return false;
    }

    bool DrawLots()
    {
        if (notes.Lots.FirstOrDefault(static ticket => ticket.Amount > 0) is not { } ticket)
            return false;
        // Must precede the draw: Send saves the answer, and a token in it replaces the LotteryWord
        // that the draw passes on.
        var lottery = Send(new LotteryTopApi()).Lotteries![0];
        var handle = lottery.Handles.First(
            handle => handle.Costs[0].ObjectType == ItemCategory.LotteryTicket && handle.Costs[0].Amount <= ticket.Amount);
        Send(new LotteryDrawApi { Param = { LotteryHandleId = handle.LotteryHandleId, BundleCount = 1, Token = notes.LotteryWord } });
        return Take(20);
    }
}
