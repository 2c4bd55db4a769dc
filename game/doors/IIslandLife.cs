using System.Collections;

namespace Mewkin2;

// What the game's set-up and the camera want of the facilities.
public partial interface IFacilityManager
{
    /// <summary>The player sweeps over facilities to collect; drags don't move the camera then.</summary>
    bool IsCollectItemMode => false;

    IEnumerator? Prepare() => null;
    void CheckWorkingFacilityOthersArea() { }
}

/// <summary>What Mewkins do with the store.</summary>
public interface IMewkinLife
{
    /// <summary>The store takes as many orders as the player's level allows.</summary>
    void ReloadMaxOrderCount();
}
