/*
 * Counts the player's tokens by id, by type, or by type and paid or free. The masters tell which
 * ids belong to a type, and two caches spare repeated searches through them. Amounts are read
 * afresh each time, so a save needs no clearing of the caches.
 */
using Mewkin2.Net;

namespace Mewkin2;

public class UserTokenData : ServerDataModel<UserToken, int>
{
    readonly Dictionary<TokenType, int[]> CachedIds = [];
    readonly Dictionary<TokenType, (int? Paid, int? Free)> CachedPaidFreeIds = [];

    public enum PaidType
    {
        Free = 0,
        Paid = 1,
        Both = 2,
    }

    /// <summary>All tokens of this type that the player holds, free and paid.</summary>
    public int GetSum(TokenType type)
    {
        if (!CachedIds.TryGetValue(type, out var ids))
        {
            // Distinct keeps an id from being counted twice. An empty result isn't cached, so the
            // next call searches the masters again.
            ids = [.. ServerDataManager.I.Token.GetAll().Where(token => token.Type == type).Select(token => token.TokenId).Distinct()];
            if (ids.Length > 0)
                CachedIds.Add(type, ids);
        }
        var sum = 0;
        foreach (var id in ids)
            sum += GetSum(id);
        return sum;
    }

    public int GetSum(int tokenId) => Get(tokenId)?.Amount ?? 0;

    public int GetTokenCount(TokenType type, bool isPaid) => GetSum(GetTokenId(type, isPaid));

    public int GetTokenId(TokenType type, bool isPaid)
    {
        // An unknown type gives a pair of nulls; a null half means not looked up yet.
        var known = CachedPaidFreeIds.GetValueOrDefault(type);
        if ((isPaid ? known.Paid : known.Free) is { } cached)
            return cached;
        var id = Token.GetByTokenType(type, isPaid).TokenId;
        // Fills one half and keeps the other, so paid and free ids are cached independently.
        CachedPaidFreeIds[type] = isPaid ? known with { Paid = id } : known with { Free = id };
        return id;
    }

    protected override void OnSaveItem(UserToken token) => ServiceLocator<IGameHud>.Instance?.UpdateHeader(isImmediate: false);
}
