using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// The houses of the island that the player is on, as those see them who also live without
/// any. Whoever needs more asks <see cref="FacilityManager"/>.
/// </summary>
public interface IFacilityManager
{
    IEnumerator? Prepare();
    void CheckWorkingFacilityOthersArea();
    void RemoveAllFacility();
    Task CreateCurrentAreaFacilities(CancellationToken token);
    Task PrepareWork(CancellationToken token);

    /// <summary>The player has come to this area, and its store opens.</summary>
    void OnMovedArea();

    /// <summary>They stand beside the area, not in it.</summary>
    IEnumerable<ObjectBase> Houses { get; }

    /// <summary>The player sweeps over facilities to collect; drags don't move the camera then.</summary>
    bool IsCollectItemMode { get; }

    /// <summary>The field has seen this production run end; its times alone never end it.</summary>
    bool IsCreationEnd(string userFacilityCreationId);

    /// <summary>The run's products are on their way to the player.</summary>
    bool IsCollecting(string userFacilityCreationId);

    /// <summary>Recipes above the player's level are shown as well.</summary>
    bool IsViewAllCreationWithFarmland { get; }

    /// <summary>Hands a facility on the field its new record; records of other areas have none.</summary>
    void SetData(IUserFacility record);

    void UpdatePlacementAssignAlertIconAll();
    void UpdateCanBuildingIconAll();

    /// <summary>Somebody comes to the broken places that can be mended from now on.</summary>
    void UpdateFixedAreaFacilityPlanningState();

    /// <summary>Shows the animals that an animal farm has now.</summary>
    void ReloadAnimals(string userFacilityId);

    /// <summary>Hands the store on the field its new record.</summary>
    void ReloadStoreData();
}

/// <summary>A facility on the field that the player may look into.</summary>
public interface IFacilityToOpen
{
    /// <summary>Null until the server has answered.</summary>
    IUserFacility? Data { get; }

    /// <summary>Fills an empty place for a worker, if the player wants that.</summary>
    bool TryAutoAssign();

    /// <summary>What its scene is opened with.</summary>
    object CreateViewParam(object? cell, int? openRecipeId);
}
