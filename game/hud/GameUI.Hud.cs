namespace Mewkin2;

// What lies over the island while no screen is open.
public sealed partial class GameUI
{
    /// <summary>The main screen.</summary>
    [field: Saved]
    public UIGameTop Top { get; set; } = null!;

    /// <summary>The markers over the island.</summary>
    [field: Saved]
    public WorldSpaceUIManager WorldSpaceUI { get; set; } = null!;

    /// <summary>The way to the map and back.</summary>
    [field: Saved]
    public MapViewTransition MapViewTransition { get; set; } = null!;
}
