namespace Mewkin2;

/// <summary>Whether the player is still being taught.</summary>
public interface ITutorialState
{
    /// <summary>The player hasn't finished the tutorial.</summary>
    bool IsTutorial { get; }

    /// <summary>A new feature is being explained.</summary>
    bool IsFeatureTutorial { get; }

    /// <summary>Starts the area's tutorial where one is due.</summary>
    bool IfNeedPlayAreaTutorial(int areaId);
}
