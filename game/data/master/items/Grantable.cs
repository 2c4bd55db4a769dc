/*
 * Looks up grantable things by letting the ItemCategory choose the store that the id belongs to.
 * Names, amounts and ownership are switches over the category, where a kind without an arm gets an
 * empty name, 0 or false. GetPossessionCount passes the kinds it doesn't treat itself on to
 * GetUserAmount. For icons, LoadIconAsync asks HasCommonIcon first: common ones come straight from
 * ICurrencySprites, the others are loaded through the record that GetIconRecord finds.
 */
using Engine.Rendering;
using Multilingual;

namespace Mewkin2.Net;

/// <summary>
/// What a thing that can be given, sold or asked for is called, what it looks like
/// and how many the player has: by its kind and its id.
/// </summary>
static partial class Grantable
{
    /// <summary>
    /// Reads the singleton at each use, so no reference to an earlier instance is held here.
    /// </summary>
    static ServerDataManager Data => ServerDataManager.I;

    /// <summary>Null where the record is missing, empty for kinds without a name.</summary>
    public static string? GetName(ItemCategory type, int id) => type switch
    {
        ItemCategory.Chara => Data.Chara.Get(id)?.Name,
        ItemCategory.CharaSkin => Data.CharaSkin.Get(id)?.Name,
        ItemCategory.Item => Data.Item.Get(id)?.Name,
        ItemCategory.Coin => Text(TextIdCommon.CoinName),
        ItemCategory.Recipe => Data.Recipe.Get(id)?.GetCreateItem()?.Name,
        ItemCategory.Deco => Data.Deco.Get(id)?.Name,
        ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby => Text(TextIdCommon.GoldName),
        ItemCategory.LotteryTicket => Text(TextIdCommon.LotteryTicketName),
        ItemCategory.LotteryCoin => "ふくびきコイン",
        ItemCategory.UserExp => Text(TextIdCommon.ExpName),
        ItemCategory.Facility => GetFacility(id)?.Name,
        ItemCategory.FacilityPlan => GetFinishedFacility(id)?.Name,
        ItemCategory.FacilityAnimal => Data.FacilityAnimal.Get(id)?.Name,
        ItemCategory.PuzzleSkill => Data.PuzzleSkill.Get(id)?.Name,
        ItemCategory.CharaModel => Data.CharaModel.Get(id)?.Name,
        ItemCategory.PuzzlePass => Data.PuzzlePass.Get(id)?.Name,
        ItemCategory.Lure => Data.Lure.Get(id)?.Name,
        ItemCategory.Token => Data.Token.Get(id)?.Name ?? Text(TextIdCommon.OpenAreaTokenName),
        ItemCategory.SubscriptionPass => Data.SubscriptionPass.Get(id)?.Name,
        _ => "",
    };

    /// <summary>How many the player could give away or put to use.</summary>
    public static int GetUserAmount(ItemCategory type, int id) => type switch
    {
        ItemCategory.Item => Data.UserItem.Get(id)?.UsableAmount ?? 0,
        ItemCategory.Coin => Data.User?.Coin ?? 0,
        ItemCategory.Deco => Data.UserDeco.GetByDecoId(id)?.UsableAmount ?? 0,
        ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby => Data.UserGold?.Sum ?? 0,
        ItemCategory.LotteryTicket => GetTicket(id)?.Amount ?? 0,
        ItemCategory.UserExp => Data.User?.Exp ?? 0,
        ItemCategory.Facility => Data.UserFacility.GetFacilityById(id).Length,
        ItemCategory.FacilityPlan => GetFinishedFacility(id) is { } facility
            ? Data.UserFacility.GetFacilityById(facility.FacilityId).Length
            : 0,
        ItemCategory.FacilityAnimal => Data.UserFacilityAnimal.Get(id)?.Amount ?? 0,
        ItemCategory.PuzzleSkill => Data.UserPuzzleSkill.Get(id)?.Amount ?? 0,
        ItemCategory.CharaModel => Data.UserCharaModel.Get(id)?.Amount ?? 0,
        ItemCategory.PuzzlePass => Data.UserPuzzlePass.GetByPuzzlePassId(id)?.Amount ?? 0,
        ItemCategory.Lure => Data.UserLure.Get(id)?.Amount ?? 0,
        ItemCategory.Token => Data.UserToken.GetSum(id),
        _ => 0,
    };

    /// <summary>The same with what stands on the island or is promised to somebody. Of Mewkins, all neighbours count.</summary>
    public static int GetPossessionCount(ItemCategory type, int id) => type switch
    {
        ItemCategory.Chara => CountMewkinsOfField(),
        ItemCategory.Item => Data.UserItem.Get(id)?.Amount ?? 0,
        ItemCategory.Deco => Data.UserDeco.GetAllByList().Where(deco => deco.DecoId == id).Sum(deco => deco.Amount),
        ItemCategory.Facility or ItemCategory.FacilityPlan => Data.UserFacilityPossession.Get(id)?.PossessionCount ?? 0,
        _ => GetUserAmount(type, id),
    };

    /// <summary>
    /// Gives GetPossessionCount its number for Chara. The id asked for plays no part: with five
    /// Mewkins in the current area, the answer is 5 for any of them.
    /// </summary>
    static int CountMewkinsOfField()
    {
        // Null when no IFieldAreas is registered. Null equals no area number, so Mewkins that have
        // one aren't counted then.
        var areaId = ServiceLocator<IFieldAreas>.Instance?.CurrentAreaId;
        // Counts records, not kinds: two Mewkins with the same CharaId in the area count as two.
        return Data.UserChara.GetAllByList().Count(chara => chara.AreaId == areaId);
    }

    /// <summary>Currencies count as held, even none of them.</summary>
    public static bool IsObtained(ItemCategory type, int id) => type switch
    {
        ItemCategory.Coin or ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby
            or ItemCategory.UserExp or ItemCategory.Token => true,
        ItemCategory.Chara => Data.UserChara.Find(chara => chara.CharaId == id) is not null,
        ItemCategory.Item => Data.UserItem.ContainsKey(id),
        ItemCategory.Deco => Data.UserDeco.GetByDecoId(id) is not null,
        ItemCategory.LotteryTicket => GetTicket(id) is not null,
        ItemCategory.Facility => Data.UserFacility.GetFacilityById(id).Length > 0,
        ItemCategory.PuzzleSkill => Data.UserPuzzleSkill.ContainsKey(id),
        ItemCategory.CharaModel => Data.UserCharaModel.ContainsKey(id),
        ItemCategory.PuzzlePass => Data.UserPuzzlePass.GetByPuzzlePassId(id) is not null,
        ItemCategory.Lure => Data.UserLure.ContainsKey(id),
        _ => false,
    };

    /// <summary>Its icon is one of the common ones, not that of a record.</summary>
    public static bool HasCommonIcon(ItemCategory type) => type is ItemCategory.Coin or ItemCategory.StarRuby or ItemCategory.FreeStarRuby
        or ItemCategory.AnyStarRuby or ItemCategory.LotteryTicket or ItemCategory.UserExp or ItemCategory.Token
        or ItemCategory.SubscriptionPass;

    /// <summary>
    /// Null comes back when no ICurrencySprites is registered, when the category has no common
    /// icon, or when the subscription pass has no record. Only coins heed isLarge, and only tokens
    /// and subscription passes read the id, so other categories can leave it out. For a token the
    /// id must name a TokenType or an existing token, as GetTokenType throws KeyNotFoundException
    /// otherwise.
    /// </summary>
    public static Sprite? GetCommonIcon(ItemCategory type, int id = 0, bool isLarge = false)
        => ServiceLocator<ICurrencySprites>.Instance is not { } common ? null : type switch
        {
            ItemCategory.Coin => isLarge ? common.CoinMSprite : common.CoinSprite,
            ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby => common.GetGoldSprite(UIGoldIcon.Type.Paid),
            ItemCategory.LotteryTicket => common.LotteryTicketSprite,
            ItemCategory.UserExp => common.ExpSprite,
            ItemCategory.Token => common.GetTokenSprite(GetTokenType(id)),
            ItemCategory.SubscriptionPass => Data.SubscriptionPass.Get(id) is { } pass ? common.GetSubscriptionSprite(pass.Type) : null,
            _ => null,
        };

    /// <summary>Whose icon it shows. None for missing records, and for Mewkins, who show themselves.</summary>
    public static IIconRecord? GetIconRecord(ItemCategory type, int id) => type switch
    {
        ItemCategory.Item => Data.Item.Get(id),
        ItemCategory.Recipe => Data.Recipe.Get(id)?.GetCreateItem(),
        ItemCategory.Deco => Data.Deco.Get(id),
        ItemCategory.Facility or ItemCategory.FacilityPlan => GetFinishedFacility(id),
        ItemCategory.FacilityAnimal => Data.FacilityAnimal.Get(id),
        ItemCategory.PuzzleSkill => Data.PuzzleSkill.Get(id),
        ItemCategory.CharaModel => Data.CharaModel.Get(id),
        ItemCategory.PuzzlePass => Data.PuzzlePass.Get(id),
        ItemCategory.Lure => Data.Lure.Get(id)?.Item,
        _ => HasCommonIcon(type) ? new Reward(type, id, 0) : null,
    };

    /// <summary>
    /// A common icon comes in a task that is already completed, so cache and cancellation don't
    /// affect it. As the method isn't async, an exception from GetTokenType reaches the caller at
    /// the call itself, not through the task. On the record path isLarge has no effect, and
    /// LoadIconOrNone is called even when GetIconRecord gives null, as it does for Chara.
    /// </summary>
    public static Task<Sprite?> LoadIconAsync(
        ItemCategory type, int id, bool cache = true, bool isLarge = false, CancellationToken cancellation = default)
        => HasCommonIcon(type)
            ? Task.FromResult(GetCommonIcon(type, id, isLarge))
            : GetIconRecord(type, id).LoadIconOrNone(cache, cancellation);

    /// <summary>
    /// The key's type is fixed, so a number that only a fishing spot has finds nothing here.
    /// GetFinishedFacility also ends here after trying the id as a plan's, then as a building
    /// site's, and at last as it stands: if plan 5 has CreateFacilityId 120, id 5 arrives as 120.
    /// </summary>
    static IFacility? GetFacility(int id) => Data.Facility.Get((TypeOfIFacility.Facility, id));

    /// <param name="id">Of a plan, or of a facility. A building site is what it will become.</param>
    static IFacility? GetFinishedFacility(int id)
        => GetFacility((Data.FacilityPlan.Get(id) ?? FacilityPlan.GetByFacilityId(id))?.CreateFacilityId ?? id);

    /// <summary>
    /// A missing ticket list is treated as empty, so it gives null just as an unknown id does.
    /// GetUserAmount turns that null into 0 and IsObtained into false, while a ticket record with
    /// amount 0 still counts as obtained.
    /// </summary>
    static UserLotteryTicket? GetTicket(int id) =>
        Array.Find(Data.UserLotteryTicket ?? [], ticket => ticket.LotteryTicketId == id);

    /// <summary>The id names a kind of token, or else a token.</summary>
    static TokenType GetTokenType(int id) => Enum.IsDefined((TokenType)id)
        ? (TokenType)id
        : (Data.Token.Get(id) ?? throw new KeyNotFoundException($"There is no token {id}.")).Type;
}
