using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What lies over the field while the player looks at it: header, buttons, markers, menu.</summary>
public interface IGameHud
{
    bool IsMenuOpen { get; }
    bool IsWaitingStartLevelUp { get; }

    /// <summary>The player is finding a place for something.</summary>
    bool IsEditing => false;

    void Show(bool on);

    /// <summary>The parts that are on show.</summary>
    TransitionAnchor VisibleAnchor => TransitionAnchor.All;

    /// <summary>Leaves only these parts on show; screens with a header of their own want none.</summary>
    void ChangeVisible(TransitionAnchor visible, bool isImmediate = false) => Show(visible != TransitionAnchor.None);

    /// <summary>Which of the markers over the field are seen.</summary>
    void ChangeMarkersVisible();

    /// <returns>Whether a level-up is on show now.</returns>
    bool TryLevelUp();

    /// <summary>The list of what is being collected stays open over a facility that makes it.</summary>
    void KeepItemCollecting(IUserFacility facility);

    /// <summary>Closes the list of what is being collected, if it is open.</summary>
    void CloseItemCollecting() { }

    void CloseMenu();
    void CancelEdit();
}
