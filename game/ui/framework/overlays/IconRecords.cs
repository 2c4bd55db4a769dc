using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Finds what an icon shows by the name of its sprite: a currency, or a kind of record with its number.</summary>
static class IconRecords
{
    /// <summary>
    /// Icons are called icn_itm_00000123: a kind and a number. A facility's
    /// look and a costume's family are written with it.
    /// </summary>
    static readonly (string Kind, int Start, int Length, Func<int, IItemInfo?> Find)[] kinds =
    [
        ("itm", 8, 8, static number => Data.Item.Find(item => item.AssetPrefixId == number)),
        ("dec", 8, 6, static number => Data.Deco.Find(deco => deco.AssetPrefixId == number)),
        ("fct", 8, 4, static number => Data.Facility.Find(facility => facility.AssetPrefixId == number)),
        ("chr", 9, 7, static number => Data.CharaModel.Find(model => model.AssetPrefixId == number)),
    ];

    static ServerDataManager Data => ServerDataManager.I;

    /// <param name="byLure">Fish count as obtained only when they were caught with a lure.</param>
    public static (string Name, int Amount, bool IsObtained) Read(string? spriteName, bool byLure)
    {
        var name = spriteName?.ToLowerInvariant() ?? "";
        if (name.Contains("coin"))
            return Currency(ItemCategory.Coin);
        if (name.Contains("exp"))
            return Currency(ItemCategory.UserExp) with { Amount = 0 };
        if (name.Contains("ruby"))
            return Currency(ItemCategory.StarRuby);
        if (name.Contains("elixir"))
            return Currency(ItemCategory.Token) with { Amount = Data.UserToken.GetSum(TokenType.AreaOpenToken) };
        if (Find(name) is not { } record)
            return ("", 0, false);
        var isObtained = byLure && record is Item { ItemType: (int)ItemType.Fish } fish ? IsCaught(fish.ItemId) : record.IsObtained;
        return (record.GetName(), record.GetUserAmount(), isObtained);
    }

    /// <summary>Several lures may catch the same fish.</summary>
    static bool IsCaught(int fishId)
        => Data.LureReward.Find(caught => caught.Reward.Id == fishId && Data.UserLure.IsObtainedByLure(caught.LureRewardId)) is not null;

    static (string Name, int Amount, bool IsObtained) Currency(ItemCategory kind)
        => (Grantable.GetName(kind, 0) ?? "", Grantable.GetUserAmount(kind, 0), true);

    static IItemInfo? Find(string name)
    {
        foreach (var (kind, start, length, find) in kinds)
            if (name.Contains(kind))
                return name.Length >= start + length && int.TryParse(name.AsSpan(start, length), out var number) ? find(number) : null;
        return null;
    }
}
