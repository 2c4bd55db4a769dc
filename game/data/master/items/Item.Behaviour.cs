using Engine.Rendering;

namespace Mewkin2.Net;

public partial class Item : IItemInfo, IIconRecord
{
    /// <summary>The most of one item that a player can hold.</summary>
    public const int ItemAmountMax = 999;

    /// <summary>The item that stands for coins.</summary>
    public const int CoinItemId = 90000000;

    public const int DummyIconId = 99999900;
    public const string Sprite_Icon_Item_BG_Ticket = "item/icn_itm_bg_ticket";

    public Sprite? CachedIcon { get; private set; }

    UserItem? Owned => ServerDataManager.I.UserItem.Get(ItemId);

    /// <summary>The costume that the item stands for.</summary>
    public CharaModel? CharaModel => ServerDataManager.I.CharaModel.Get(ModelId);

    public string GetName() => Name;

    public int GetUserAmount() => Owned?.Amount ?? 0;

    public bool IsObtained => Owned is not null;

    public bool IsOtherAreaItem => PlayerArea.IsOther(AreaId);

    public bool IsCostume => (ItemPresentGenreType)GenreId
        is ItemPresentGenreType.Hat or ItemPresentGenreType.Clothes or ItemPresentGenreType.FaceAccessory;

    /// <summary>No item is a ticket any more.</summary>
    public bool IsTicket => false;

    public void LoadTicketBG(Action<Sprite?>? callback, CancellationToken cancellation = default) => callback?.Invoke(null);

    public static string GetIconPath(int number) => $"item/icn_itm_{number:D8}";

    public static string GetDummyIconPath() => GetIconPath(DummyIconId);

    public string GetIconPath() => Costume?.GetIconPath() ?? GetIconPath(AssetPrefixId);

    CharaModel? Costume => IsCostume ? CharaModel : null;

    public async Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default)
    {
        if (CachedIcon.IsAlive())
            return CachedIcon;
        if (Costume is not { } costume)
            return await RecordAssets.LoadIcon(
                null, GetIconPath(), GetDummyIconPath(), cache ? icon => CachedIcon = icon : null, cancellation);
        var costumeIcon = await costume.LoadIconOrNone(cache, cancellation);
        if (cache)
            CachedIcon = costumeIcon;
        return costumeIcon;
    }

    public void SetCachedSprite(Sprite? sprite) => CachedIcon = CachedIcon.OrNull() ?? sprite;

    public void IconCacheClear() => CachedIcon = null;

    /// <summary>The facilities that make it.</summary>
    public int[] GetCreateFacilityIds() => ServerDataManager.I.Recipe.GetAllByList()
        .Where(recipe => recipe.CreateItemId == ItemId)
        .Select(recipe => recipe.FacilityId)
        .Distinct()
        .ToArray();

    /// <summary>What can be made from it: at the player's level, or at all. An item that two recipes make comes twice.</summary>
    public int[] GetCreatableItemIds(bool isAll) => ServerDataManager.I.Recipe.GetAllByList()
        .Where(recipe => recipe.IsContainMaterialId(ItemId) && (isAll || recipe.IsLevelEnoughMake))
        .Select(recipe => recipe.CreateItemId)
        .ToArray();
}
