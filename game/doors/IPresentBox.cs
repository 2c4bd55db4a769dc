namespace Mewkin2;

/// <summary>The button to the presents that wait for the player.</summary>
public interface IPresentBox
{
    void UpdatePresentButton();

    /// <summary>Tells about presents that soon expire.</summary>
    void OnGameStart();
}
