using Engine.Rendering;

namespace Mewkin2.Net;

public partial class Deco : IItemInfo, IIconRecord
{
    /// <summary>The most of one decoration that a player can hold.</summary>
    public const int AmountMax = 999;

    public Sprite? CachedSprite { get; private set; }

    DecoCategory? CachedCategory { get; set; }
    DecoSize? CachedSize { get; set; }

    UserDeco? Owned => ServerDataManager.I.UserDeco.GetByDecoId(DecoId);

    public string GetName() => Name;

    public int GetUserAmount() => Owned?.Amount ?? 0;

    public bool IsObtained => Owned is not null;

    public bool HasMotion => ActionType == DecoActionType.Playable;

    public string GetIconPath() => $"deco/icn_dec_{AssetPrefixId:D6}";

    public string GetTemplatePath() => $"deco/dec_{AssetPrefixId:D6}";

    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(CachedSprite, GetIconPath(), null, cache ? icon => CachedSprite = icon : null, cancellation);

    public void IconCacheClear() => CachedSprite = null;

    /// <summary>Nobody is called when there is no such model.</summary>
    public void LoadTemplate(Action<Template>? callback) => RecordAssets.Load<Template>(GetTemplatePath()).HandTo(callback);

    /// <summary>A number that names no category counts as one of the others.</summary>
    public DecoCategory GetCategory() => (CachedCategory ??= Defined<DecoCategory>(Category)) ?? DecoCategory.Others;

    /// <summary>0 when the number names no size.</summary>
    public DecoSize GetSize() => (CachedSize ??= Defined<DecoSize>(Size)) ?? 0;

    /// <summary>The marks that exist, each once; null when the record lists none at all.</summary>
    public DecoMark[]? GetMarks() => MarkList is { Length: > 0 }
        ? MarkList.Select(Defined<DecoMark>).OfType<DecoMark>().Distinct().ToArray()
        : null;

    public DecoTheme? GetTheme() => ServerDataManager.I.DecoTheme.Get(ThemeId);

    public int GetSellRewardRubys() => GetSellReward(ItemCategory.FreeStarRuby);

    public int GetSellRewardCoins() => GetSellReward(ItemCategory.Coin);

    public static List<Deco> GetDecosByActionType(DecoActionType type) =>
        ServerDataManager.I.Deco.GetAllByList().Where(deco => deco.ActionType == type).ToList();

    int GetSellReward(ItemCategory type) => Array.Find(SellRewards ?? [], reward => reward.Type == type)?.Amount ?? 0;

    static T? Defined<T>(int number) where T : struct, Enum =>
        Enum.IsDefined(typeof(T), number) ? (T)Enum.ToObject(typeof(T), number) : null;
}
