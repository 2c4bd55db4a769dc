namespace Mewkin2.Net;

[Serializable]
public partial class Item : IServerData<int>, IFixedData
{
    public int ItemId;
    public int AreaId; // 0: every area
    public int AssetPrefixId;
    public string Name;
    public string Description;
    public int ItemType; // an ItemType value
    public bool CanConsumeAll;
    public DateTime StartAt;
    public DateTime EndAt;

    // Costumes once were items; such items name the costume model they stand for.
    public int ModelId;
    public int GenreId; // an ItemPresentGenreType value

    public int GetKey() => ItemId;
}

public enum ItemType
{
    PrimaryProduct = 1,
    SecondaryProduct = 2,
    Materials = 5,
    Fish = 6,
    Lure = 7,
    ImportedItem = 8,
    Other = 9,
    ExpeditionTreasure = 10,
}

public enum ItemPresentGenreType
{
    Others = 0,
    Hat = 1,
    Clothes = 2,
    FaceAccessory = 3,
    Bed = 4,
    FurnitureL = 5,
    FurnitureM = 6,
    FurnitureS = 7,
    Decoration = 8,
    Wallpaper = 9,
    FloorBoard = 10,
    Toy = 11,
    Transport = 12,
    Food = 13,
}
