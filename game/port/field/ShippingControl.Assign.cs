using Mewkin2.Net;

namespace Mewkin2;

// A trip has a single place, and the player may give it to somebody else before the ship leaves.
public sealed partial class ShippingControl : IAssignableFacilityControl
{
    ShippingAssignData? shippingAssignData;

    /// <summary>None before a trip is prepared.</summary>
    public IAssignData? AssignData => shippingAssignData;

    public int AssignFacilityId => 0;
    public string? GetUserFacilityId => UserAreaFixedFacility?.UserFixedAreaFacilityId;
    public Transform Center => CachedTransform;
    public FacilitySize FacilitySize => FacilitySize.L;
    public bool IsRemovable => false;
    public bool CheckCollectMadeItem => false;

    protected override void OnPrepareTrip() => shippingAssignData = new ShippingAssignData(this);

    public void UpdateCollectableIcon() { }
    public bool RemoveSlot(int slot, bool isRemoveFacilitySlot) => false;
    public void StartPlaceMewkin(int slot, PlayerMewkin mewkin) => ChangeTravellers([mewkin]);
    public void SetMewkinToSlot(int slot, PlayerMewkin mewkin, bool isStartWork, Action? onStartWork = null, bool isTempAssign = false)
        => onStartWork?.Invoke();
    public void PlayAssignedAnimation(Action? onComplete, bool isPlayEffect) => onComplete?.Invoke();

    /// <summary>The server hears who goes when the ship leaves.</summary>
    public Task RequestUpdateAssign(UserFacilitySlot[] changedFacilitySlotArray, CancellationToken token = default) => Task.CompletedTask;
}

/// <summary>Who makes the trip, as something that Mewkins are placed in.</summary>
public sealed class ShippingAssignData(ShippingControl owner) : IAssignData
{
    public int AssignCount => owner.AssignMewkin is null ? 0 : 1;
    public IAssignSlotData[] AssignSlots { get; } = [new ShippingAssignSlotData(owner)];
    public bool IsFacilityWorking => false;
    public Facility.SlotInfo[] GetSlotInfo() => [new Facility.SlotInfo(default) { idx = 0 }];
    public IAssignSlotData? GetAssignEmptySlotHead() => null;
}

public sealed class ShippingAssignSlotData(ShippingControl owner) : IAssignSlotData
{
    public string? AssignUserCharaId => owner.AssignMewkin?.Data.UserCharaId;
    public IPlayerMewkin? Mewkin => owner.AssignMewkin;
    public int AssignSlotIndex => 0;
    public void SetUserCharaId(string? userCharaId) { }
    public bool IsEqual(IAssignSlotData? other) => AssignUserCharaId == other?.AssignUserCharaId;
}
