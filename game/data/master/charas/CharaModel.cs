namespace Mewkin2.Net;

/// <summary>A piece of costume.</summary>
[Serializable]
public partial class CharaModel : IServerData<int>, IFixedData
{
    public int CharaModelId;
    public int AssetPrefixId;
    public string Name;
    public CharaModelRarity Rarity;
    public CharaModelType Type;
    public string MotionAssetName; // empty: no motion of its own
    public int CharaModelSeriesId; // 0: no series

    public int GetKey() => CharaModelId;
}

/// <summary>The part that a model dresses.</summary>
public enum CharaModelType
{
    Head = 1,
    Body = 2,
    WholeBody = 3,
    FaceAccessory = 4,
}

public enum CharaModelRarity
{
    C = 1,
    B = 2,
    A = 3,
    S = 4,
}
