using Engine.Rendering;

namespace Mewkin2.Net;

public partial class Reward : ISortableData, IIconRecord, IItemInfo
{
    public Sprite? CachedIcon { get; set; }

    Item? CachedItem { get; set; }

    public int SortId => Id;
    public string SortName => GetName() ?? "";
    public int SortNum => Amount;
    public DateTime SortDate => DateTime.Now;
    public int SortRarity => (int)Type;
    public int SortParamTotal => 0;
    public int SortParam(int id) => 0;

    /// <summary>Null where the record of the thing is missing, empty where its kind has no name.</summary>
    public string? GetName() => Grantable.GetName(Type, Id);
    string IItemInfo.GetName() => GetName() ?? "";

    /// <summary>The item, when the reward is one.</summary>
    public Item? RewardItem => Type == ItemCategory.Item ? CachedItem ??= ServerDataManager.I.Item.Get(Id) : null;

    public Item? GetItem() => RewardItem;

    /// <summary>How much of it the player holds.</summary>
    public int GetUserAmount() => Grantable.GetUserAmount(Type, Id);

    public bool IsObtained => Grantable.IsObtained(Type, Id);

    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        LoadIconAsync(cache, isLarge: false, cancellation);

    /// <summary>Common icons are always at hand, and coins look different in every area: those are asked for anew.</summary>
    public async Task<Sprite?> LoadIconAsync(bool cache, bool isLarge, CancellationToken cancellation = default)
    {
        if (CachedIcon.IsAlive() && !Grantable.HasCommonIcon(Type))
            return CachedIcon;
        var icon = await Grantable.LoadIconAsync(Type, Id, cache, isLarge, cancellation);
        if (cache || Grantable.HasCommonIcon(Type))
            CachedIcon = icon;
        return icon;
    }

    public void LoadLargeIcon(Action<Sprite?>? callback = null, bool cache = true) =>
        LoadIconAsync(cache, isLarge: true).HandTo(callback);

    /// <summary>The same thing, in whatever amount. Of a currency there is only one.</summary>
    public bool IsEqualItem(Reward? other) => other is not null && Type == other.Type && (IsCurrency || Id == other.Id);

    bool IsCurrency => Type is ItemCategory.Coin or ItemCategory.StarRuby or ItemCategory.FreeStarRuby
        or ItemCategory.UserExp or ItemCategory.LotteryCoin;
}
