using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The facilities of the field.</summary>
public interface IFieldFacilities
{
    /// <summary>The field has seen this production run end; its times alone never end it.</summary>
    bool IsCreationEnd(string userFacilityCreationId);

    /// <summary>The run's products are on their way to the player.</summary>
    bool IsCollecting(string userFacilityCreationId);

    /// <summary>Recipes above the player's level are shown as well.</summary>
    bool IsViewAllCreationWithFarmland { get; }

    /// <summary>Hands a facility on the field its new record; records of other areas have none.</summary>
    void SetData(IUserFacility record);

    void UpdateCanBuildingIconAll();

    /// <summary>Shows the animals that an animal farm has now.</summary>
    void ReloadAnimals(string userFacilityId);

    /// <summary>Hands the store on the field its new record.</summary>
    void ReloadStoreData();
}
