/*
 * Finds the pictures of a puzzle piece and loads them. LoadIconAsync picks the path by the reward
 * that the piece brings, not by the piece's own type, and gives RecordAssets the cached picture, a
 * fallback path and a callback that fills CachedIcon. Some pieces of the type Other take their
 * picture from a list of sprites instead, through TryGetOtherPieceSprite.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class PuzzlePiece : IIconRecord
{
    public const int DummyIconId = 2012400;
    public const string CoinIconNamePath = "ui/puzzle/ui_puzzle_icon_coin_{0:D3}";

    /// <summary>
    /// The ids 8 to 11 become the list indexes 0 to 3: id 10 gives 10 - 8 = 2.
    /// </summary>
    const int FirstOtherPieceId = 8;
    const int LastOtherPieceId = 11;

    /// <summary>Good for one area only: its coins look different from those of the others.</summary>
    public Sprite? CachedIcon
    {
        get => IconAreaId == PlayerArea.Id ? field : null;
        set => (field, IconAreaId) = (value, PlayerArea.Id);
    }

    /// <summary>
    /// Set only together with the icon, so the two can't disagree.
    /// </summary>
    int IconAreaId { get; set; }

    public bool IsItem => PuzzlePieceType is PuzzlePieceType.FacilityProduct or PuzzlePieceType.Removal or PuzzlePieceType.AreaOpenToken;

    public static PuzzlePiece CreateDummy() => new() { PuzzlePieceId = -1, PuzzlePieceType = PuzzlePieceType.Other };

    /// <summary>The place of a special piece's picture in the set of them.</summary>
    public int? GetOtherPieceAssetId() =>
        PuzzlePieceType == PuzzlePieceType.Other && PuzzlePieceId is >= FirstOtherPieceId and <= LastOtherPieceId
            ? PuzzlePieceId - FirstOtherPieceId
            : null;

    public bool TryGetOtherPieceSprite(IReadOnlyList<Sprite> sprites, [NotNullWhen(true)] out Sprite? sprite)
    {
        // The index can't be negative, so only the upper end is checked: with three sprites, id 11
        // (index 3) finds none.
        sprite = GetOtherPieceAssetId() is { } index && index < sprites.Count ? sprites[index] : null;
        return sprite is not null;
    }

    public static string GetIconPath(int number) => $"puzzle/icn_pzl_{number:D8}";

    public static string GetDummyIconPath() => GetIconPath(DummyIconId);

    public string GetItemIconPath() => GetIconPath(ServerDataManager.I.Item.Get(RewardId)?.AssetPrefixId ?? DummyIconId);

    public static string GetTokenIconPath(int number) => $"puzzle/icn_pzl_token_{number:D8}";

    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) => RecordAssets
        .LoadIcon(CachedIcon, GetRewardIconPath(), GetDummyIconPath(), cache ? icon => CachedIcon = icon : null, cancellation);

    /// <summary>
    /// An unknown token gets the number 0 in a token path, not DummyIconId as an unknown item does.
    /// </summary>
    string GetRewardIconPath() => RewardType switch
    {
        ItemCategory.Token => GetTokenIconPath(ServerDataManager.I.Token.Get(RewardId)?.AssetPrefixId ?? 0),
        ItemCategory.Coin => string.Format(CoinIconNamePath, PlayerArea.Id),
        _ => GetItemIconPath(),
    };
}
