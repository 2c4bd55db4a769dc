using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Finds what an icon shows by the name of its sprite: a currency, or a kind of record with its number.</summary>
static class IconRecords
{
    const int NumberStart = 8, NumberLength = 8;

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
        if (name.Length < NumberStart + NumberLength || !int.TryParse(name.AsSpan(NumberStart, NumberLength), out var number) || Find(name, number) is not { } record)
            return ("", 0, false);
        var isObtained = byLure && record is Item { ItemType: (int)ItemType.Fish } fish ? Data.UserLure.IsObtainedByLure(fish.ItemId) : record.IsObtained;
        return (record.GetName(), record.GetUserAmount(), isObtained);
    }

    static (string Name, int Amount, bool IsObtained) Currency(ItemCategory kind)
        => (Grantable.GetName(kind, 0) ?? "", Grantable.GetUserAmount(kind, 0), true);

    static IItemInfo? Find(string name, int number)
    {
        if (name.Contains("itm"))
            return Data.Item.Find(item => item.AssetPrefixId == number);
        if (name.Contains("dec"))
            return Data.Deco.Find(deco => deco.AssetPrefixId == number);
        if (name.Contains("fct"))
            return Data.Facility.Find(facility => facility.AssetPrefixId == number);
        return name.Contains("chr") ? Data.CharaModel.Find(model => model.AssetPrefixId == number) : null;
    }
}
