namespace Mewkin2;

/// <summary>The facilities of the current area. As long as there is no manager, the parks put them up, and nobody works there.</summary>
public partial interface IFacilityManager
{
    void RemoveAllFacility();
    Task CreateCurrentAreaFacilities(CancellationToken token);
    Task PrepareWork(CancellationToken token);
    void UpdatePlacementAssignAlertIconAll();
    void UpdateCanBuildingIconAll();

    /// <summary>The player has come to this area, and its store opens.</summary>
    void OnMovedArea();
}
