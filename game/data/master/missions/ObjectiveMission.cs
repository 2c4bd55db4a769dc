namespace Mewkin2.Net;

/// <summary>The icons of an objective mission, as whole asset paths.</summary>
[Serializable]
public partial class ObjectiveMissionAttribute
{
    public string MainIconName;
    public string SubIconName; // empty: none
}

/// <summary>A step of the older objective missions.</summary>
[Serializable]
public class ObjectiveMissionStep
{
    public int ClearCount;
    public Reward[] Rewards;
}
