namespace Mewkin2;

/// <summary>The marks above things on the island. They hide while screens are open.</summary>
public interface IWorldSpaceUI
{
    void OnStackChangedSystemGUI(bool isVisible);
    void OnStackChangedGameUI(bool isVisible);
}
