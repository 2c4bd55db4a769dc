namespace Mewkin2.Net;

[Serializable]
public partial class Deco : IServerData<int>, IFixedData
{
    public int DecoId;
    public int AssetPrefixId;
    public string Name;
    public string PlayDescription;
    public int Category; // a DecoCategory value
    public DecoActionType ActionType;
    public int ThemeId;
    public ObjectSize ObjectSize;
    public int ColorVariationId;
    public int[] MarkList; // DecoMark values
    public bool IsDropReward; // Mewkins at it can drop a reward
    public bool Internal; // never listed among the player's decorations
    public DecoRarity Rarity;

    public int Size; // a DecoSize value; nobody reads it
    public int Theme; // nobody reads it
    public Reward[] SellRewards; // what selling a copy brings

    public int GetKey() => DecoId;
}

public enum DecoCategory
{
    Others = 0,
    Chair = 1,
    Desk = 2,
    Fence = 3,
    Flower = 4,
    Tree = 5,
    Floor = 6,
    Toy = 7,
}

public enum DecoActionType
{
    Normal = 1,
    NoEntry = 2,
    Communication = 3,
    Playable = 4,
}

public enum DecoMark
{
    Mewkin = 1,
    Note = 2,
    Shore = 3,
    Tile = 4,
    Fence = 5,
}

public enum DecoRarity
{
    C = 1,
    B = 2,
    A = 3,
    S = 4,
}

public enum DecoSize
{
    ExtraLarge = 1,
    Large = 2,
    Medium = 3,
    Small = 4,
}
