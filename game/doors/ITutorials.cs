using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Tutorials that lead the player. Without any, the first one counts as finished.</summary>
public interface ITutorials
{
    bool IsTutorial { get; }
    bool IsFeatureTutorial { get; }

    void Set(int tutorialId);

    /// <summary>Hides what the player hasn't learned yet.</summary>
    void LockFeature();

    /// <summary>Explains lottery tickets when the player gets the first ones.</summary>
    void PlayLotteryTicketTutorial();

    bool IsLockedTapFacility(int facilityId);

    /// <summary>The running tutorial keeps this from the player.</summary>
    bool IsTempLocked(GameFeature feature);
}

/// <summary>Makes a button known to the lessons by a name.</summary>
public interface IButtonMarker
{
    void ChangeMarker(string name);
}
