namespace Server;

/// <summary>Something that the clerk sells.</summary>
public class Good
{
    /// <summary>Clothes and decorations follow from their own tables, with their own numbers.</summary>
    public int GoodId;

    public ShopItemCategory Category;
    public ItemCategory Type;
    public int ContentId;
    public int Amount = 1;

    // The price: one of the two.
    public int Coins;
    public int Rubies;

    /// <summary>Sold from this level of the player on.</summary>
    public int Level = 1;

    /// <summary>Only the clerk of this island has it; 0 for every clerk.</summary>
    public int AreaId;

    /// <summary>Sold in this week of every four; 0 for always.</summary>
    public int Week;

    /// <summary>So many for each player; 0 for any number.</summary>
    public int Limit;

    /// <summary>Decorations that belong together share a number; 0 for those that stand alone.</summary>
    public int SeriesId;

    /// <summary>The whole series at once, for less than its parts.</summary>
    public bool IsSet;

    public bool IsOfferedIn(int areaId) => AreaId == 0 || AreaId == areaId;

    /// <summary>Things for the kitchen are bought by the basket.</summary>
    public bool IsBulk => Category == ShopItemCategory.Material;
}
