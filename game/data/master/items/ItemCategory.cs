namespace Mewkin2.Net;

/// <summary>The kind of a grantable thing; it decides what the id beside it means.</summary>
public enum ItemCategory
{
    Chara = 1,
    Item = 2,
    Coin = 3,
    Recipe = 4,
    CharaSkin = 6,
    Deco = 8,
    StarRuby = 9,
    FreeStarRuby = 10,
    LotteryTicket = 12,
    UserExp = 15,
    OpenFunction = 16,
    AreaOpen = 19,
    Facility = 20,
    OpenShopItem = 21,
    OpenExpedition = 22,
    FacilityPlan = 25,
    LotteryCoin = 26,
    PuzzleSkill = 27,
    CharaModel = 28,
    FacilityAnimal = 29,
    PuzzlePiece = 30,
    PuzzlePass = 31,
    Lure = 32,
    Token = 33,
    AnyStarRuby = 34,
    SubscriptionPass = 36,
    Shipping = 37,
}
