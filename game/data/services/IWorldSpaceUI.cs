namespace Mewkin2;

/// <summary>The marks above things on the island. They hide while screens are open.</summary>
public interface IWorldSpaceUI
{
    void OnStackChangedSystemGUI(bool isVisible);
    void OnStackChangedGameUI(bool isVisible);

    /// <summary>A frame that fills the whole display has come or gone.</summary>
    void OnStackChangedFullScreenUI(bool isVisible) { }
}
