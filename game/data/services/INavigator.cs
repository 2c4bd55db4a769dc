using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Leads the player to any place of the game.</summary>
public interface INavigator
{
    /// <param name="parameter">Which one, where there are several.</param>
    void GoTo(TransitionDestinationType type, string? parameter);
}
