using Engine.Rendering;
using Multilingual;

namespace Mewkin2.Net;

/// <summary>What the game knows of a thing that can be given, by its kind and its id.</summary>
static partial class Grantable
{
    static ServerDataManager Data => ServerDataManager.I;

    public static string? GetName(ItemCategory type, int id) => type switch
    {
        ItemCategory.Item => Data.Item.Get(id)?.Name,
        ItemCategory.Coin => Text(TextIdCommon.CoinName),
        ItemCategory.Recipe => Data.Recipe.Get(id)?.GetCreateItem()?.Name,
        ItemCategory.Deco => Data.Deco.Get(id)?.Name,
        ItemCategory.StarRuby or ItemCategory.FreeStarRuby => Text(TextIdCommon.GoldName),
        ItemCategory.LotteryTicket => Text(TextIdCommon.LotteryTicketName),
        ItemCategory.UserExp => Text(TextIdCommon.ExpName),
        ItemCategory.Facility => GetFacility(id)?.Name,
        ItemCategory.FacilityPlan => GetPlannedFacility(id)?.Name,
        ItemCategory.PuzzleSkill => Data.PuzzleSkill.Get(id)?.Name,
        ItemCategory.CharaModel => Data.CharaModel.Get(id)?.Name,
        ItemCategory.PuzzlePass => Data.PuzzlePass.Get(id)?.Name,
        ItemCategory.Lure => Data.Lure.Get(id)?.Name,
        ItemCategory.Token => Data.Token.Get(id)?.Name ?? Text(TextIdCommon.OpenAreaTokenName),
        _ => "",
    };

    public static int GetUserAmount(ItemCategory type, int id) => type switch
    {
        ItemCategory.Item => Data.UserItem.Get(id)?.UsableAmount ?? 0,
        ItemCategory.Coin => Data.User?.Coin ?? 0,
        ItemCategory.Deco => Data.UserDeco.GetByDecoId(id)?.UsableAmount ?? 0,
        ItemCategory.StarRuby or ItemCategory.FreeStarRuby => Data.UserGold?.Sum ?? 0,
        ItemCategory.LotteryTicket => GetTicket(id)?.Amount ?? 0,
        ItemCategory.UserExp => Data.User?.Exp ?? 0,
        ItemCategory.Facility => Data.UserFacility.GetFacilityById(id).Length,
        ItemCategory.FacilityPlan => GetPlannedFacility(id) is { } facility ? Data.UserFacility.GetFacilityById(facility.FacilityId).Length : 0,
        ItemCategory.PuzzleSkill => Data.UserPuzzleSkill.Get(id)?.Amount ?? 0,
        ItemCategory.CharaModel => Data.UserCharaModel.Get(id)?.Amount ?? 0,
        ItemCategory.PuzzlePass => Data.UserPuzzlePass.GetByPuzzlePassId(id)?.Amount ?? 0,
        ItemCategory.Token => Data.UserToken.GetSum(id),
        _ => 0,
    };

    /// <summary>Currencies count as held, even none of them.</summary>
    public static bool IsObtained(ItemCategory type, int id) => type switch
    {
        ItemCategory.Coin or ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.UserExp or ItemCategory.Token => true,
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
    public static bool HasCommonIcon(ItemCategory type) => type is ItemCategory.Coin or ItemCategory.StarRuby
        or ItemCategory.FreeStarRuby or ItemCategory.LotteryTicket or ItemCategory.UserExp or ItemCategory.Token;

    /// <summary>None for kinds without an icon and for missing records. Lottery tickets have one only as a reward.</summary>
    public static Task<Sprite?> LoadIconAsync(ItemCategory type, int id, bool cache, bool isLarge, CancellationToken cancellation)
    {
        var common = ServiceLocator<ICurrencySprites>.Instance;
        return type switch
        {
            ItemCategory.Coin => Task.FromResult(isLarge ? common?.CoinMSprite : common?.CoinSprite),
            ItemCategory.StarRuby or ItemCategory.FreeStarRuby => Task.FromResult(common?.GetGoldSprite(UIGoldIcon.Type.Paid)),
            ItemCategory.UserExp => Task.FromResult(common?.ExpSprite),
            ItemCategory.Token => Task.FromResult(common?.GetTokenSprite(GetTokenType(id))),
            ItemCategory.Item => Data.Item.Get(id).LoadIconOrNone(cache, cancellation),
            ItemCategory.Recipe => Data.Recipe.Get(id)?.GetCreateItem().LoadIconOrNone(cache, cancellation) ?? NoIcon,
            ItemCategory.Deco => Data.Deco.Get(id).LoadIconOrNone(cache, cancellation),
            ItemCategory.Facility => GetFacility(id).LoadIconOrNone(cache, cancellation),
            ItemCategory.FacilityPlan => GetPlannedFacility(id).LoadIconOrNone(cache, cancellation),
            ItemCategory.PuzzlePass => Data.PuzzlePass.Get(id).LoadIconOrNone(cache, cancellation),
            _ => NoIcon,
        };
    }

    static Task<Sprite?> NoIcon => Task.FromResult<Sprite?>(null);

    static IFacility? GetFacility(int id) => Data.Facility.Get((TypeOfIFacility.Facility, id));

    static IFacility? GetPlannedFacility(int planId) =>
        Data.FacilityPlan.Get(planId) is { } plan ? GetFacility(plan.CreateFacilityId) : null;

    static UserLotteryTicket? GetTicket(int id) =>
        Array.Find(Data.UserLotteryTicket ?? [], ticket => ticket.LotteryTicketId == id);

    /// <summary>The id names a kind of token, or else a token.</summary>
    static TokenType GetTokenType(int id) => Enum.IsDefined((TokenType)id)
        ? (TokenType)id
        : (Data.Token.Get(id) ?? throw new KeyNotFoundException($"There is no token {id}.")).Type;

    static string? Text(TextIdCommon text) => TextHolder.I.Get(Category.Common, text);
}
