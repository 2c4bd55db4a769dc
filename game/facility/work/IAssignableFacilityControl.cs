using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Anything that Mewkins can be put into: a house, a port.</summary>
public interface IAssignableFacilityControl
{
    string? GetUserFacilityId { get; }
    int AssignFacilityId { get; }
    IAssignData? AssignData { get; }
    Transform CachedTransform { get; }
    Transform Center { get; }
    Vector3 DefaultScale { get; }
    FacilitySize FacilitySize { get; }
    bool IsWorking { get; }

    /// <summary>Workers can be taken out again.</summary>
    bool IsRemovable { get; }

    bool CheckCollectMadeItem { get; }

    Bounds GetFullBounds();
    void StartBlinkColor(ObjectBase.BlinkType type);
    void EndBlinkColor();
    void UpdateCollectableIcon();

    /// <param name="slot">The place for a worker.</param>
    /// <param name="isRemoveFacilitySlot">The player's record forgets the worker, too.</param>
    /// <returns>Whether somebody was there.</returns>
    bool RemoveSlot(int slot, bool isRemoveFacilitySlot);

    /// <summary>Sends whoever had the place to where the newcomer worked before.</summary>
    void StartPlaceMewkin(int slot, PlayerMewkin mewkin);

    /// <summary>Puts the Mewkin to work as soon as it is free. The server isn't told.</summary>
    void SetMewkinToSlot(int slot, PlayerMewkin mewkin, bool isStartWork, Action? onStartWork = null, bool isTempAssign = false);

    void PlayAssignedAnimation(Action? onComplete, bool isPlayEffect);
    Task RequestUpdateAssign(UserFacilitySlot[] changedFacilitySlotArray, CancellationToken token = default);
}
