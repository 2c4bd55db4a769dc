namespace Mewkin2;

/// <summary>The player's missions and how far they are.</summary>
public interface IMissions
{
    void Init();

    /// <summary>Once a frame, also while the field stands still.</summary>
    void Update();

    void ReloadMissionList();

    /// <summary>The player has closed the screens of the missions.</summary>
    void OnCloseScreens() { }
}
