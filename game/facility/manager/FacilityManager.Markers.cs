/*
 * Keeps a fixed pool of markers for the slots of a house, each opened under the slot number that
 * is its index. CreateAssignTargetObjects fills the pool; until then the array is empty, and
 * opening, closing or searching does nothing. The ray test and the lookup by slot consider only
 * opened markers. Opening a house closes none left from another, so call
 * CloseAllAssignFacilityObject in between.
 */
using SlotSpriteType = Mewkin2.AssignTargetSlotObject.SlotSpriteType;

namespace Mewkin2;

// The places of a house, for a player who brings somebody.
public sealed partial class FacilityManager
{
    const string Path_AssignSlot = "placement/assign_slot_fct";
    const int MaxAssignPanelCount = 20;

    /// <summary>None until their template has come.</summary>
    AssignTargetSlotObject[] assignFacilitySlotObjects = [];

    async Task CreateAssignTargetObjects()
    {
        if (assignFacilitySlotObjects.Length > 0)
            return;
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(Path_AssignSlot);
        // The manager may have gone during the load, and then nothing may be hung on its
        // transform.
        if (IsGone)
            return;
        var root = new SceneObject("AssignPanelRoot", CachedTransform).Transform;
        assignFacilitySlotObjects =
        [
            .. Enumerable.Range(0, MaxAssignPanelCount).Select(_ => template.Instantiate<AssignTargetSlotObject>(root)),
        ];
        CloseAllAssignFacilityObject();
    }

    /// <summary>Marks every place of the house.</summary>
    public void OpenAssignFacilityObjects(FacilityControl facility)
    {
        // Without slots the bound is 0. A slot without a start point is left out, but the others
        // keep their numbers: if slot 1 has none, 0 and 2 still open as 0 and 2.
        for (var slot = 0; slot < (facility.AssignData?.AssignSlots?.Length ?? 0); slot++)
            if (facility.Playable?.WorkStartPoint(slot) is { } place)
                OpenAssignFacilityObject(slot, place.Position + facility.Playable.AssignSlotPositionOffset(slot), place.Rotation);
    }

    public void OpenAssignFacilityObject(int slotId, Vector3 position, Quaternion rotation)
    {
        // Slots from 20 on have no marker and are passed over silently.
        if (slotId < assignFacilitySlotObjects.Length)
            assignFacilitySlotObjects[slotId].Open(slotId, position, rotation);
    }

    public void CloseAllAssignFacilityObject()
    {
        foreach (var marker in assignFacilitySlotObjects)
            marker.Close();
    }

    public List<int> GetIntersectRayAssignFacilitySlotIds(Ray ray)
    {
        var met = new List<int>(8);
        // The ids come in pool order, not by distance along the ray.
        foreach (var marker in assignFacilitySlotObjects)
            if (marker.IsOpened && marker.Bounds.IsMetBy(ray, CameraManager.Laycast3DLength))
                met.Add(marker.SlotId);
        return met;
    }

    public AssignTargetSlotObject? GetAssignTargetSlotObject(int slotId)
        => Array.Find(assignFacilitySlotObjects, marker => marker.IsOpened && marker.SlotId == slotId);

    public void StartSlotScaleAnimationAll() => EachOpened(static marker => marker.StartSlotScaleAnimation());
    public void EndSlotScaleAnimationAll() => EachOpened(static marker => marker.EndSlotScaleAnimation());
    public void ChangeSlotSpriteAll(SlotSpriteType type) => EachOpened(marker => marker.ChangeSlotSprite(type));

    void EachOpened(Action<AssignTargetSlotObject> call)
    {
        foreach (var marker in assignFacilitySlotObjects)
            if (marker.IsOpened)
                call(marker);
    }
}
