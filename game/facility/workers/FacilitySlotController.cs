using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Who is to work where in a house, while the player still makes up their mind.</summary>
public sealed class FacilitySlotController
{
    public List<FacilitySlotInfo> SlotList { get; private set; } = [];

    /// <summary>As the player's record has it.</summary>
    public void CreateSlot(FacilityControl targetFacility)
    {
        var record = targetFacility.Data!;
        if (record.Slots is { Length: > 0 })
            CreateSlotWithUserFacilitySlot(targetFacility, null);
        else
            SlotList = [.. Enumerable.Range(0, record.Facility.AssignCount)
                .Select(_ => new FacilitySlotInfo(record, null, CharaParam.RECEPTION, null))];
    }

    /// <param name="targetFacility">The house.</param>
    /// <param name="slots">None for those of the player's record. What they lack comes from the house itself.</param>
    public void CreateSlotWithUserFacilitySlot(FacilityControl targetFacility, IUserFacilitySlot[]? slots)
    {
        var record = targetFacility.Data!;
        slots ??= record.Slots ?? [];
        SlotList = [.. Enumerable.Range(0, record.Facility.AssignCount).Select(i => i < slots.Length
            ? new FacilitySlotInfo(
                record, WorkerOf(slots[i], targetFacility), (CharaParam)slots[i].CharaParamCategory,
                new UserFacilitySlot(slots[i]))
            : new FacilitySlotInfo(record, null, ParamOf(record.Facility.GetSlotInfo().ElementAtOrDefault(i)), null))];
    }

    public void CreateSlot(FacilityControl targetFacility, Facility.SlotInfo?[] slotInfo) => CreateSlot(targetFacility, null, slotInfo);

    public void CreateSlot(FacilityControl targetFacility, IReadOnlyList<PlayerMewkin?>? mewkinList, Facility.SlotInfo?[] slotInfo)
        => SlotList = [.. slotInfo.Select(
            (info, i) => new FacilitySlotInfo(targetFacility.Data!, mewkinList?.ElementAtOrDefault(i), ParamOf(info), null))];

    static CharaParam ParamOf(Facility.SlotInfo? info) => info?.ParamType ?? CharaParam.RECEPTION;

    /// <summary>Before work begins, nobody counts who has begun somewhere else.</summary>
    static PlayerMewkin? WorkerOf(IUserFacilitySlot slot, FacilityControl house)
        => !string.IsNullOrEmpty(slot.UserCharaId)
            && ServiceLocator<ICharaManager>.Instance.GetPlayerMewkinById(slot.UserCharaId) is { } mewkin
            && (house.IsWorking || mewkin.IsInArea && !(IsAtWork(mewkin) && !mewkin.IsWorkIn(house))) ? mewkin : null;

    static bool IsAtWork(PlayerMewkin mewkin) => mewkin is { IsWorking: true, IsWaitingWorkStart: false };

    public List<PlayerMewkin?> GetEditSlotWorker() => [.. SlotList.Select(static slot => slot.Mewkin)];
    public int GetSlotWorkerCount() => SlotList.Count(static slot => slot.Mewkin is not null);

    /// <summary>Whoever had the place goes to where the newcomer was, or out of sight.</summary>
    public void SetOrTradeSlotMewkin(PlayerMewkin newWorker, int selectedSlotIndex, FacilityControl targetFacility)
    {
        var workers = GetEditSlotWorker();
        var index = workers.LastIndexOf(newWorker);
        if (selectedSlotIndex >= 0)
        {
            var displaced = workers[selectedSlotIndex];
            if (index >= 0)
                workers[index] = displaced;
            else
                displaced?.Hide();
            workers[selectedSlotIndex] = newWorker;
        }
        CreateSlot(targetFacility, workers, targetFacility.Data!.Facility.GetSlotInfo());
    }

    /// <summary>Those who are best at it, with the idle ones first. Everybody leaves the house for that.</summary>
    /// <returns>As many as were asked for; none where there are too few.</returns>
    public static List<PlayerMewkin?> GetRecommendMewkinList(
        FacilityControl targetFacility, IEnumerable<PlayerMewkin?> mewkinList, CharaParam charaParam, int Length)
    {
        PlayerMewkin?[] candidates = [.. mewkinList];
        targetFacility.RemoveSlotAll(isPlayeSE: true, isRemoveFacilitySlot: false);
        List<PlayerMewkin?> best = [.. candidates.OfType<PlayerMewkin>().Where(CanBeHad)
            .OrderBy(IsAtWork)
            .ThenByDescending(mewkin => mewkin.Data.GetParamVal(charaParam))
            .Take(Length)];
        while (best.Count < Length)
            best.Add(null);
        return best;
    }

    /// <summary>Whatever keeps it busy ends, unless it travels or has a place on this island.</summary>
    static bool CanBeHad(PlayerMewkin mewkin)
    {
        if (!mewkin.IsWorkable)
        {
            if (!mewkin.IsInArea)
                return false;
            if (mewkin.Data.FacilitySlot is not null)
                return false;
            mewkin.ForceFree();
        }
        return !mewkin.IsStateTutorial;
    }

    /// <summary>Fills the empty places, each with somebody else.</summary>
    public static void SetSlotWorkerWithRecommend(FacilityControl targetFacility, IEnumerable<FacilitySlotInfo> data)
    {
        List<PlayerMewkin> pool = [.. ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()];
        foreach (var slot in data)
            if (slot.Mewkin is null && GetRecommendMewkinList(targetFacility, pool, slot.Param, 1) is [{ } best])
            {
                slot.Mewkin = best;
                pool.Remove(best);
            }
    }
}

/// <summary>A place in a house, and whom the player has in mind for it.</summary>
public sealed class FacilitySlotInfo(IUserFacility uFacility, PlayerMewkin? mewkin, CharaParam param, IUserFacilitySlot? uSlot)
{
    public PlayerMewkin? Mewkin { get; set; } = mewkin;

    /// <summary>What one should be good at there.</summary>
    public CharaParam Param { get; } = param;

    public IUserFacility TargetFacility { get; } = uFacility;

    /// <summary>A copy: the player's record stays as it is.</summary>
    public IUserFacilitySlot? Slot { get; } = uSlot;

    /// <summary>What whoever works there brings along for a recipe. Free to be used by a screen that asks for it.</summary>
    public IUserFacilitySlot? RecipeSlot { get; set; }

    public int GetSlotRequireParamPoint() => Mewkin?.Data.GetParamVal(Param) ?? 0;
}
