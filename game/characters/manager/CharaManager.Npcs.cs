using System.Globalization;
using Mewkin2.Net;

namespace Mewkin2;

// Those who come with a model of their own.
public sealed partial class CharaManager
{
    const string Format_NpcTemplate = "chara/chr_2{0:D4}", Format_VillageMayorNpcTemplate = "chara/chr_20018_{0:D4}";

    static string GetNpcPath(int npcId) => string.Format(Format_NpcTemplate, npcId);

    /// <summary>All at once. Whoever can't come is missing; the others wait for nobody.</summary>
    async Task InitUniqueNPC(CancellationToken cancellationToken)
    {
        await Task.WhenAll(commonNPCIDs.Select(id => TryCreate(id, cancellationToken)));
        IsCompleteInitUniqueNPC = true;
    }

    async Task TryCreate(int npcId, CancellationToken cancellationToken)
    {
        try
        {
            await CreateUniqueNpcMewkin(npcId, cancellationToken);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Faults.Report(error, this, $"calling inhabitant {npcId}");
        }
    }

    public Task<UniqueNPC?> GetUniqueNPCAndCreateIfNotExists(int id, CancellationToken cancellationToken = default)
        => CreateUniqueNpcMewkin(id, cancellationToken);

    public async Task<UniqueNPC?> CreateUniqueNpcMewkin(int npcId, CancellationToken cancellationToken = default)
    {
        if (GetUniqueNPCById(npcId) is { } known && CheckCurrentAreaVillageMayor(known))
            return known;
        var npc = await Call(PathOfNpc(npcId), cancellationToken);
        npc?.SetUpId(npcId);
        return npc;
    }

    /// <summary>A carpenter for one building site; others don't find them.</summary>
    public async Task<UniqueNPC?> CreateBuildingMewkin(int uniqueNPCId, CancellationToken cancellationToken = default)
    {
        if (await Call(GetNpcPath(uniqueNPCId), cancellationToken) is not { } npc)
            return null;
        npc.CachedTransform.Position = UniqueNPC.PositionStandby;
        npc.touchEvent = UniqueNPC.TouchEvent.Building;
        Add(npc);
        return npc;
    }

    static string PathOfNpc(int npcId)
        => npcId == NPCID.Village_Mayor_ID ? string.Format(Format_VillageMayorNpcTemplate, CurrentAreaId) : GetNpcPath(npcId);

    async Task<UniqueNPC?> Call(string path, CancellationToken cancellationToken)
    {
        var template = await RecordAssets.Load<Template>(path);
        cancellationToken.ThrowIfCancellationRequested();
        return template?.Instantiate<UniqueNPC>(CachedTransform);
    }

    /// <summary>Every area has a mayor of its own; one who came along from elsewhere has to go.</summary>
    static bool CheckCurrentAreaVillageMayor(UniqueNPC npc)
    {
        if (npc.Id != NPCID.Village_Mayor_ID || AreaInName(npc.Owner.Name) is not { } areaId || areaId == CurrentAreaId)
            return true;
        Utility.DestroySceneObject(npc, immediate: true);
        return false;
    }

    static int? AreaInName(string name)
    {
        var digits = name.AsSpan(name.LastIndexOf('_') + 1);
        return digits.Length >= 4 && int.TryParse(digits[..4], NumberStyles.None, CultureInfo.InvariantCulture, out var areaId)
            ? areaId
            : null;
    }
}
