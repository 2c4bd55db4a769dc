using Engine.Rendering;

namespace Mewkin2;

/// <summary>The map of all islands. Without it its camera counts as off.</summary>
public interface IMapView
{
    /// <summary>Shows the ocean instead of the field while it is on.</summary>
    Camera? OceanCamera { get; }

    bool IsPlayingMapAnimation { get; }

    /// <summary>Clouds close or open between the field and the map.</summary>
    bool IsMovingClouds { get; }

    Task Prepare();

    /// <summary>At once, without clouds.</summary>
    void Open();

    /// <summary>Flies up to the map.</summary>
    /// <param name="fromMoveAreaFacilityId">What the player wants to travel with, if anything.</param>
    /// <param name="skipCloud">The clouds lie there already.</param>
    void StartMapView(int? fromMoveAreaFacilityId, bool skipCloud) => Open();

    /// <summary>Through the clouds to another island, without a look at the map.</summary>
    Task TravelTo(int areaId) => Task.CompletedTask;

    /// <summary>Two fingers draw the clouds together; behind them lies the map.</summary>
    void ShowCloudByPinchIn() { }

    /// <summary>They part again before that.</summary>
    void HideCloudByQuitPinchIn() { }
}
