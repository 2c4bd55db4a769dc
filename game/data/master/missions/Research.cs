namespace Mewkin2.Net;

/// <summary>An entry of the collection book.</summary>
[Serializable]
public partial class Research : IServerData<int>, IFixedData
{
    public int ResearchId;
    public int AreaId;
    public int Number;
    public string Name;
    public string Description;
    public ResearchCategory Category;
    public ItemCategory ObjectType;
    public int ObjectId;
    public ResearchStep[] Steps;
    public int ItemId; // nobody reads it

    public int GetKey() => ResearchId;
}

/// <summary>How many of the thing a step takes, and what it grants.</summary>
[Serializable]
public class ResearchStep
{
    public int Count;
    public Reward[] Rewards;
}

[Serializable]
public class ResearchNotification
{
    public int ResearchId;
    public string Message;
}

public enum ResearchCategory
{
    None = 0,
    Recipe = 1,
    Fish = 2,
    Treasure = 3,
    Facility = 4,
}
