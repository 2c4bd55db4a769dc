using Engine.UI;

namespace Mewkin2;

/// <summary>The parts of the main screen that collected rewards fly to.</summary>
public interface IRewardTargets
{
    RectTransform? Coin { get; }
    RectTransform? Gold { get; }
    RectTransform? Exp { get; }
    RectTransform? Token { get; }
    RectTransform? Item { get; }
}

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
