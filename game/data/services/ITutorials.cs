using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>Lessons that lead the player. Without any, the first one counts as finished.</summary>
public interface ITutorials
{
    /// <summary>By this name the device notes which lessons were read.</summary>
    const string ReadsKey = "FeatureTutorialReads";

    bool IsTutorial { get; }
    bool IsFeatureTutorial { get; }

    /// <summary>A feature's lesson only points at something, or goes on when the player is back on the island.</summary>
    bool IsAwaitingPlayer => false;

    /// <summary>The player can't go elsewhere now. A lesson that only points at something leaves the choice.</summary>
    bool IsHoldingPlayer => IsTutorial || IsFeatureTutorial;

    /// <summary>A hand on the screen shows how something is done.</summary>
    bool IsShowingGesture => false;

    /// <summary>What the running lesson remembers.</summary>
    Blackboard? Blackboard => null;

    void Set(int tutorialId);

    /// <summary>Hides what the player hasn't learned yet.</summary>
    void LockFeature();

    /// <summary>Explains lottery tickets when the player gets the first ones.</summary>
    void PlayLotteryTicketTutorial();

    bool IsLockedTapFacility(int facilityId);

    /// <summary>The running tutorial keeps this from the player.</summary>
    bool IsTempLocked(GameFeature feature);

    /// <summary>Explains a feature that the player sees for the first time.</summary>
    /// <returns>Whether it does so now.</returns>
    bool IfNeedPlayFeatureTutorial(FeatureTutorialType type) => false;

    /// <summary>The same for an area that the player has come to.</summary>
    /// <param name="areaId">Where the player is.</param>
    /// <param name="onComplete">Called at its end.</param>
    bool IfNeedPlayAreaTutorial(int areaId, Action? onComplete = null) => false;

    /// <summary>The player knows the feature already.</summary>
    bool IsReadFeatureTutorial(FeatureTutorialType type) => true;

    /// <summary>The player will learn of the feature elsewhere, or knows it already.</summary>
    void ReadFeatureTutorial(FeatureTutorialType type) { }

    /// <summary>Where the next things that are put up have to go, while a lesson leads the player.</summary>
    IReadOnlyList<Vector2Int>? ReserveNextPositions => null;
}

/// <summary>What is explained when the player first comes to it.</summary>
public enum FeatureTutorialType
{
    LotteryTicket = 1,
    BuildingToShop = 2,
    OpenAreaToken = 3,
    Mission = 4,
    EditMode = 5,
    MewkinClothes = 6,
    PuzzleProblem = 7,
    FacilityLevelup = 8,
    PuzzleSkill = 9,
    Expedition = 10,
    RepairMission = 11,
    Lottery = 12,
    BuildingFacility = 13,
    FixedFacility = 14,
    Fishing = 15,
    Shipping = 16,
    AreaFrozen = 17,
    BuyDeco = 18,
    Farmland = 19,
    AnimalFarm = 20,

    /// <summary>No lesson: the ferry itself tells its story once it is whole.</summary>
    FerryStory = 21,

    /// <summary>An area's own, by its number above this.</summary>
    Area_Base = 100000,
}
