using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The pictures that everything of the interface shares.</summary>
public partial class CommonUI : ICurrencySprites
{
    [Serializable]
    public struct TokenSpiteData
    {
        public TokenType TokenType;
        public UserTokenData.PaidType PaidType;
        public Sprite Sprite;
    }

    [Serializable]
    public struct SubscriptionPassSpiteData
    {
        public SubscriptionPassType subscriptionPassType;
        public Sprite Sprite;
    }

    // One a rarity, from the commonest on.
    public Sprite[] charaRaritySprites = [];
    public Sprite[] detailRaritySprites = [];

    public Sprite[] goldSprites = []; // by UIGoldIcon.Type
    public TokenSpiteData[] tokenSpriteDatas = [];
    public SubscriptionPassSpiteData[] subscriptionPassSpriteDatas = [];

    /// <summary>Texts show these by their names.</summary>
    public Sprite[] textSprites = [];

    /// <summary>The steps of the picture that stands in for one which is still loading.</summary>
    public Sprite[] loadingImages = [];
    public Sprite[] LoadingImages => loadingImages;

    public Sprite? coinSprite;
    public Sprite? CoinSprite => coinSprite;

    public Sprite? coinMSprite;
    public Sprite? CoinMSprite => coinMSprite;

    public Sprite? expSprite;
    public Sprite? ExpSprite => expSprite;

    public Sprite? expTextCountSprite;
    public Sprite? ExpTextCountSprite => expTextCountSprite;

    public Sprite? goldSprite;
    public Sprite? GoldSprite => goldSprite;

    public Sprite? lotteryTicketSprite;
    public Sprite? LotteryTicketSprite => lotteryTicketSprite;

    public Sprite? decoTicketSprite;
    public Sprite? DecoTicketSprite => decoTicketSprite;

    /// <summary>Coins and experience look like those of the area that the player is in, as soon as its pictures are there.</summary>
    public async Task LoadAreaIcon(CancellationToken token = default)
    {
        var pictures = await AreaImageResourceHolder.WaitForCurrent(token);
        coinSprite = pictures.GetSprite("UI_Icon_Coin_S") ?? CoinSprite;
        coinMSprite = pictures.GetSprite("UI_Icon_Coin_M") ?? CoinMSprite;
        expSprite = pictures.GetSprite("UI_Icon_Exp_S") ?? ExpSprite;
        expTextCountSprite = pictures.GetSprite("UI_Icon_Exp_TextCount") ?? ExpTextCountSprite;
    }

    public Sprite? GetTokenSprite(TokenType type, UserTokenData.PaidType paidType)
        => Array.Find(tokenSpriteDatas, data => data.TokenType == type && data.PaidType == paidType).Sprite;

    Sprite? ICurrencySprites.GetTokenSprite(TokenType type) => GetTokenSprite(type, UserTokenData.PaidType.Free);

    public Sprite? GetSubscriptionSprite(SubscriptionPassType type)
        => Array.Find(subscriptionPassSpriteDatas, data => data.subscriptionPassType == type).Sprite;

    public Sprite? GetCharaRaritySprite(CharaRarity rarity) => charaRaritySprites.ElementAtOrDefault((int)rarity - 1);
    public Sprite? GetDetailRaritySprite(int rarity) => detailRaritySprites.ElementAtOrDefault(rarity - 1);
    public Sprite? GetGoldSprite(UIGoldIcon.Type type) => goldSprites.ElementAtOrDefault((int)type);
}
