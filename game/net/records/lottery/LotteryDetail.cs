/*
 * Fetches a lottery's prizes and their display groups; the response's other part exposes both
 * through ILotteryDetail.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class LotteryDetailRequest
{
    public int LotteryId;

    /// <summary>From the player's lottery attribute.</summary>
    public string? Token;
}

[Serializable]
public partial class LotteryDetailResponse : AppResponse
{
    /// <summary>
    /// Null here or in Items reaches ILotteryDetail's readers as an empty array.
    /// </summary>
    public LotteryAppearanceGroup[]? AppearanceGroups;
    public LotteryItem[]? Items;
}
