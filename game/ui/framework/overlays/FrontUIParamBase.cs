namespace Mewkin2;

public enum FrontUIType { ItemCollecting = 1, ItemInfo, HintWindow, AreaDetaiItemInfo, ArrowIcon, VipPassItemInfo }

/// <summary>What an overlay belongs to: it hangs below that, and its offset is scaled along.</summary>
public enum FrontUIPosition { Default, CommonUI, GameUI }

/// <summary>How an overlay is opened.</summary>
public class FrontUIParamBase
{
    /// <summary>Called once, when the overlay has gone.</summary>
    public Action? OnCompleteClose { get; set; }

    /// <summary>In the world of the interface.</summary>
    public Vector3 Position { get; set; }

    /// <summary>In units of the layout.</summary>
    public Vector3 Offset { get; set; }

    public FrontUIPosition ShowPosition { get; set; }
}
