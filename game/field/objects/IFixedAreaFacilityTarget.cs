using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What a broken place of an area becomes when it is repaired.</summary>
public interface IFixedAreaFacilityTarget
{
    Transform CachedTransform { get; }

    /// <summary>How far the player is with it.</summary>
    UserFixedAreaFacility? UserAreaFixedFacility { get; }
    FixedAreaFacility? FixedAreaFacilityData { get; }

    /// <summary>Where whoever raises it to its next level stands.</summary>
    Transform? LevelUpWorkerPosition { get; }

    /// <summary>Screens may lead there.</summary>
    bool CanTransition { get; }

    void OnRepair();

    /// <summary>Shows what comes with the repair, if the player left before and hasn't seen it yet.</summary>
    /// <returns>Whether it does so now.</returns>
    bool ShowMissedRepair() => false;

    /// <summary>Somebody who belongs to it was tapped.</summary>
    void OnTapChara();
    void OpenFacilityTarget(bool isPlaySE);
}
