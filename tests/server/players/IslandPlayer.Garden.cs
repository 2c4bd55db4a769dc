namespace Server.Tests;

// What grows, floats by and stands about.
public sealed partial class IslandPlayer
{
    static readonly ObjectSize sprout = new() { X = 2, Y = 2 };

    /// <summary>Things that came by with the wind, and are still there.</summary>
    readonly List<(string Id, SpawnObject Kind)> floating = [];

    DateTime nextFloatingAt;

    readonly Dictionary<string, DateTime> searchedAt = [];

    void GrowWeeds()
    {
        if (!HasPassed(notes.User.AreaNextSetupAt) || ground.RoomFor(sprout) is null)
            return;
        PositionInfo[] free = [.. ground.AllRoomFor(sprout).OrderBy(_ => luck.Next()).Take(12)];
        ground.Weeds.AddRange(Send(new AreaSetupApi { Param = { AreaId = here, PositionInfoList = free } }).WastelandInfoList!);
    }

    bool Weed()
    {
        if (ground.Weeds.Find(
            weed => weed.RemovalItemAmount.Amount == 0 || CanPay([weed.RemovalItemAmount], weed.RequiredCoin)) is not { } weed)
            return false;
        ground.Weeds.Remove(weed);
        Send(new WastelandRemoveApi { Param = { AreaId = here, PositionInfo = weed.PositionInfo! } });
        return Take(5);
    }

    void LetThingsFloatBy()
    {
        if (Now < nextFloatingAt || notes.SpawnRules.Find(here) is not { } rule)
            return;
        nextFloatingAt = Now.AddSeconds(Draw(rule.SpawnIntervalWeights!));
        for (var count = Draw(rule.SpawnCountWeights!); count > 0 && floating.Count < rule.MaxSpawnCount; count--)
        {
            var kind = Draw(rule.SpawnObjectIdWeights!);
            floating.Add((Guid.NewGuid().ToString(), Array.Find(Tables.SpawnObjects, row => row.SpawnObjectId == kind)!));
        }
    }

    int Draw(WeightValuePair[] choices)
    {
        var left = luck.Next(choices.Sum(static choice => choice.Weight));
        return choices.First(choice => (left -= choice.Weight) < 0).Value;
    }

    bool Tap()
    {
        if (floating.Count == 0)
            return false;
        var (id, kind) = floating[0];
        floating.RemoveAt(0);
        Send(new SpawnObjectTapApi
        {
            Param = { SpawnObjectInstanceId = id, SpawnObjectId = kind.SpawnObjectId, TapCount = kind.MaxTapCount },
        });
        return Take(2 + kind.MaxTapCount / 4.0);
    }

    /// <summary>Decorations find a place as long as the next house has one too.</summary>
    bool Decorate()
    {
        if (notes.Decos.FirstOrDefault(static deco => deco.UseAmount < deco.Amount) is not { } deco
            || notes.Decos.Sum(static deco => deco.UseAmount) > 60)
            return false;
        if (ground.RoomFor(Tables.Deco(deco.DecoId).ObjectSize) is not { } place)
            return false;
        var placed = Send(new DecoPutApi { Param = { UserDecoId = deco.UserDecoId, PositionInfo = place } }).DecoPositionInfo![0];
        ground.Put(placed);
        searchedAt[placed.PositionInfo.UserAreaPositionId!] = Now;
        return Take(8);
    }

    /// <summary>Something turned up where Mewkins play.</summary>
    bool PickUp()
    {
        var places = ground.Decos.FindAll(deco => Tables.Deco(notes.Decos.Find(deco.UserDecoId)!.DecoId).IsDropReward
            && searchedAt.GetValueOrDefault(deco.PositionInfo.UserAreaPositionId!) < Now.AddMinutes(-2));
        if (places.Count == 0)
            return false;
        var place = places[luck.Next(places.Count)].PositionInfo;
        searchedAt[place.UserAreaPositionId!] = Now;
        Send(new DecoRewardApi { Param =
        {
            ParkId = place.ParkId,
            UserAreaPositionId = place.UserAreaPositionId,
            UserCharaIds = [Neighbours.First().UserCharaId],
        } });
        return Take(3);
    }
}
