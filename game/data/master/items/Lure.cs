namespace Mewkin2.Net;

/// <summary>Fishing bait. Its id is also the id of the item that stands for it in the inventory.</summary>
[Serializable]
public partial class Lure : IServerData<int>, IFixedData
{
    public int LureId;
    public int AreaId;
    public int AssetPrefixId;
    public string Name;
    public string Description;
    public string HintText;
    public int OpenUserLevel;
    public int UseTime; // seconds of one fishing run

    /// <summary>The item record of the same id, linked when the lure is stored.</summary>
    public Item? Item { get; set; }

    public int GetKey() => LureId;
}

/// <summary>A catch that a lure can bring.</summary>
[Serializable]
public partial class LureReward : IServerData<int>, IFixedData
{
    public int LureRewardId;
    public int LureId;
    public Reward Reward;
    public int FishAssetId;
    public bool IsSecret;

    /// <summary>The hidden recipe that lets production screens treat fishing like any other work.</summary>
    public Recipe? Recipe { get; set; }

    public int GetKey() => LureRewardId;
}
