using System.Collections;
using Mewkin2.Net;

namespace Game.Tests;

/// <summary>The facilities on the field, as far as tests decide about them.</summary>
class FieldFacilities : IFacilityManager
{
    public readonly HashSet<string> Ended = [];
    public readonly HashSet<string> Collecting = [];

    public bool IsViewAllCreationWithFarmland { get; set; }
    public IEnumerable<ObjectBase> Houses { get; set; } = [];
    public bool IsCollectItemMode => false;
    public bool IsCreationEnd(string userFacilityCreationId) => Ended.Contains(userFacilityCreationId);
    public bool IsCollecting(string userFacilityCreationId) => Collecting.Contains(userFacilityCreationId);
    public virtual IEnumerator? Prepare() => null;
    public virtual Task PrepareWork(CancellationToken token) => Task.CompletedTask;
    public void CheckWorkingFacilityOthersArea() { }
    public void RemoveAllFacility() { }
    public Task CreateCurrentAreaFacilities(CancellationToken token) => Task.CompletedTask;
    public void OnMovedArea() { }
    public void SetData(IUserFacility record) { }
    public void UpdatePlacementAssignAlertIconAll() { }
    public void UpdateCanBuildingIconAll() { }
    public void UpdateFixedAreaFacilityPlanningState() { }
    public void ReloadAnimals(string userFacilityId) { }
    public void ReloadStoreData() { }
}
