namespace Mewkin2;

/// <summary>What the main screen shows of the area that the player is in, and what covers the way to another one.</summary>
public interface IAreaScreens
{
    /// <summary>Coins, experience and buttons are the new area's.</summary>
    void UpdateArea();

    /// <summary>The player may rise higher, or no further, in this area.</summary>
    void UpdateLevelCap();

    void SetItemInventoryVisible(bool isVisible);

    /// <summary>Covers the field while the player travels. It lasts until the result is disposed.</summary>
    IDisposable? ShowMoveArea(int areaId);

    /// <summary>Starts the area's tutorial where one is due.</summary>
    bool IfNeedPlayAreaTutorial(int areaId);
}

/// <summary>The pictures that belong to one area. The folder of the common screens fills it.</summary>
public partial class AreaImageResourceHolder : DataAsset;
