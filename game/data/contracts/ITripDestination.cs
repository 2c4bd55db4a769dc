namespace Mewkin2.Net;

/// <summary>Where a trip can lead.</summary>
public interface ITripDestination
{
    string Name { get; }

    /// <summary>That of the player from which on it is open.</summary>
    int NeedUserLevel { get; }
    string GetIconPath();
}
