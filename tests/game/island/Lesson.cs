using Mewkin2.Net;

namespace Game.Tests;

/// <summary>A tutorial that does nothing but be on.</summary>
sealed class Lesson : ITutorials
{
    public bool IsTutorial { get; set; } = true;
    public bool IsFeatureTutorial => false;
    public void Set(int tutorialId) { }
    public void LockFeature() { }
    public void PlayLotteryTicketTutorial() { }
    public bool IsLockedTapFacility(int facilityId) => false;
    public bool IsTempLocked(GameFeature feature) => false;
}
