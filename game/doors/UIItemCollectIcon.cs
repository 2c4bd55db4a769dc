namespace Mewkin2;

public partial class UIItemCollectIcon
{
    /// <summary>The trail that a flying icon leaves.</summary>
    public enum TrailType
    {
        Default = 0,
        Exp = 1,
        Coin = 2,
        MissionPaper = 3,
    }
}
