using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Names and icons of whatever can be given, by its kind and its id.</summary>
public static class ItemCategoryExtensions
{
    const string Format_Coin_OutOfAtlas = "item/icn_itm_coin_{0:D4}", Format_Token_OutOfAtlas = "item/icn_itm_token_{0:D6}";

    /// <summary>Null where the record is missing, empty for kinds without a name.</summary>
    public static string? GetName(this ItemCategory itemCategory, int id) => itemCategory switch
    {
        ItemCategory.SubscriptionPass => ServerDataManager.I.SubscriptionPass.Get(id)?.Name,
        ItemCategory.Lure => "",
        _ => Grantable.GetName(itemCategory, id),
    };

    /// <summary>None for kinds without an icon and for missing records.</summary>
    public static async Task<Sprite?> GetSprite(this ItemCategory itemCategory, int id, bool cache = true, CancellationToken cancellationToken = default) => itemCategory switch
    {
        ItemCategory.LotteryTicket => CommonUI.I.LotteryTicketSprite,
        ItemCategory.PuzzleSkill => ServerDataManager.I.PuzzleSkill.Get(id) is { } skill ? await skill.LoadIconAsync(cancellationToken) : null,
        ItemCategory.CharaModel => await ServerDataManager.I.CharaModel.Get(id).LoadIconOrNone(cache, cancellationToken),
        ItemCategory.SubscriptionPass => ServerDataManager.I.SubscriptionPass.Get(id) is { } pass ? CommonUI.I.GetSubscriptionSprite(pass.Type) : null,
        ItemCategory.Token => CommonUI.I.GetTokenSprite(GetTokenType(id), UserTokenData.PaidType.Both),
        _ => await Grantable.LoadIconAsync(itemCategory, id, cache, isLarge: false, cancellationToken),
    };

    static TokenType GetTokenType(int id) => Enum.IsDefined((TokenType)id) ? (TokenType)id : ServerDataManager.I.Token.Get(id)?.Type ?? throw new KeyNotFoundException($"There is no token {id}.");

    /// <summary>A picture of its own for materials that can't take a part of a larger one.</summary>
    public static async Task<Texture> GetTexture2D(this ItemCategory itemCategory, int id, CancellationToken cancellationToken = default) => itemCategory switch
    {
        ItemCategory.Coin => await Load(string.Format(Format_Coin_OutOfAtlas, ServiceLocator<IFieldAreas>.Instance.CurrentAreaId), cancellationToken),
        ItemCategory.Token => await Load(string.Format(Format_Token_OutOfAtlas, ServerDataManager.I.Token.Get(id)?.AssetPrefixId ?? throw new KeyNotFoundException($"There is no token {id}.")), cancellationToken),
        _ => (await itemCategory.GetSprite(id, cache: true, cancellationToken))?.Texture ?? throw new KeyNotFoundException($"{itemCategory} {id} has no icon."),
    };

    static Task<Texture> Load(string path, CancellationToken cancellationToken) => RecordAssets.Load<Texture>(path).WaitAsync(cancellationToken);

    /// <summary>Hands over the icon, or none; of a failure nobody hears.</summary>
    public static void LoadIcon(this ItemCategory itemCategory, int id, Action<Sprite?>? onComplete, bool cache = true) => itemCategory.GetSprite(id, cache).HandTo(onComplete);
}
