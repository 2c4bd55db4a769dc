namespace Mewkin2;

// What lies over the island while no screen is open.
public sealed partial class GameUI
{
    /// <summary>The main screen.</summary>
    public UIGameTop m_Top = null!;
    public UIGameTop Top => m_Top;

    /// <summary>The markers over the island.</summary>
    public WorldSpaceUIManager m_WorldSpaceUI = null!;
    public WorldSpaceUIManager WorldSpaceUI => m_WorldSpaceUI;

    /// <summary>The way to the map and back.</summary>
    public MapViewTransition mapViewTransition = null!;
    public MapViewTransition MapViewTransition => mapViewTransition;
}
