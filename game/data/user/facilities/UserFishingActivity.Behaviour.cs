/*
 * Presents a catch as a facility creation, so that code for production can handle fishing too.
 * What it makes is found from LureRewardId through LureReward to the Recipe, and its place from
 * the slot whose index equals SlotNo.
 */
namespace Mewkin2.Net;

public partial class UserFishingActivity : IUserFacilityCreation
{
    public string UserFacilityCreationId => UserFishingActivityId;
    public string UserFacilityId => UserFishingId;
    public int GridNo => SlotNo;
    /// <summary>
    /// 0 when the lure reward or its recipe is unknown; UseTime falls back likewise.
    /// </summary>
    public int RecipeId => Recipe?.RecipeId ?? 0;
    public int CreationCount => 1;
    public int UseTime => Recipe?.UseTime ?? 0;
    public int UseTimeDetail => UseTime * 10;
    public int Exp => 0;
    public string[] LvUpUserCharaIds => [];
    public DateTime CreationStartDate => BeginAt;
    public DateTime CreationEndDate => FinishAt;

    public string GetKey() => UserFishingActivityId;

    /// <summary>The fishing place takes the part of the field position.</summary>
    public string? UserAreaPositionId => field ??= FindSlot()?.UserFacilitySlotId;

    public LureReward? LureReward => field ??= ServerDataManager.I.LureReward.Get(LureRewardId);

    public Recipe? Recipe => LureReward?.Recipe;

    /// <summary>
    /// Null if the facility or the slot isn't found; UserAreaPositionId then searches again at its
    /// next read.
    /// </summary>
    IUserFacilitySlot? FindSlot() =>
        Array.Find(ServerDataManager.I.UserFacility.Get(UserFishingId)?.Slots ?? [], slot => slot.FacilitySlotIndex == SlotNo);
}
