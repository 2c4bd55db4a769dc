using Engine.UI;

namespace Mewkin2;

/// <summary>What flies home keeps to a layer of its kind: things pass in front of coins and experience.</summary>
public sealed class UIItemCollectingRoot : Component
{
    public enum ItemCollectRootType
    {
        Coin = 0,
        Exp = 1,
        Item = 2,
        SpecialItem = 3,
        MissionPaper = 4,
    }

    /// <summary>One for each kind.</summary>
    public RectTransform[] collectRootTransform = [];

    public RectTransform GetRootTransform(ItemCollectRootType type) => collectRootTransform[(int)type];
}
