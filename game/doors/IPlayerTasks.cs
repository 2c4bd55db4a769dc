using Mewkin2.Net;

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

/// <summary>The button to the presents that wait for the player.</summary>
public interface IPresentBox
{
    void UpdatePresentButton();

    /// <summary>Tells about presents that soon expire.</summary>
    void OnGameStart();
}

/// <summary>The screens of the gifts for coming back each day.</summary>
public interface ILoginBonusScreens
{
    /// <summary>Blurs the field; ends when that is done.</summary>
    Task Open();

    /// <summary>Ends when the player has closed it.</summary>
    Task Show(UserLoginBonusPopup popup, bool existNext);

    Task Close();
}
