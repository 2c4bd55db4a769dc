namespace Mewkin2.Net;

/// <summary>The packages of one tab of the shop.</summary>
[Serializable]
public class ShopItemPackages : IServerData<int>
{
    public int ShopItemCategory; // a ShopItemCategory value
    public ShopItemPackage[] ShopItemPackageStructs;

    public int GetKey() => ShopItemCategory;

    /// <summary>The tab's place, smaller first.</summary>
    public int GetSortOrder() => (ShopItemCategory)ShopItemCategory switch
    {
        Net.ShopItemCategory.Event => 1,
        Net.ShopItemCategory.Facility => 2,
        Net.ShopItemCategory.Chara => 3,
        Net.ShopItemCategory.PuzzlePass => 4,
        Net.ShopItemCategory.Deco => 5,
        Net.ShopItemCategory.Material => 6,
        Net.ShopItemCategory.CharaModel => 7,
        _ => 100,
    };
}
