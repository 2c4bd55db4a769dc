using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A facility on the field that the player may look into.</summary>
public interface IFacilityToOpen
{
    /// <summary>Null until the server has answered.</summary>
    IUserFacility? Data { get; }

    /// <summary>Fills an empty place for a worker, if the player wants that.</summary>
    void TryAutoAssign();

    /// <summary>What its scene is opened with.</summary>
    object CreateViewParam(object? cell, int? openRecipeId);
}
