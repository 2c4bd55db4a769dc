using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Somebody whom everyone knows: the mayor, the carpenter, the shopkeeper.</summary>
public partial class UniqueNPC : MewkinBase
{
    /// <summary>What a tap opens.</summary>
    public enum TouchEvent
    {
        Default = 0,
        OpenShop = 1,
        Building = 2,
        OpenMewkinShop = 3,
        OpenLottery = 4,
        OpenMission = 5,
        OpenMoveArea = 6,
        OpenRepairMission = 7,
        OpenExpedition = 8,
        OpenShipping = 9,
    }

    /// <summary>Out of sight below the field, where one waits to be needed.</summary>
    public static readonly Vector3 PositionStandby = new(0f, -200f, 0f);

    /// <summary>Roams the field, and doesn't stand in a place of its own.</summary>
    [field: Saved] public bool isFreeAction { get; set; }

    [field: Saved] public TouchEvent touchEvent { get; set; }

    [field: Saved] public bool isUseUserLockTool { get; set; }
    [field: Saved] public GameFeature userLockTool { get; set; }
    [Saved] Renderer?[] specialMeshes = [];

    public int Id { get; private set; }
    public Npc? Data { get; private set; }

    /// <summary>It stands on the field.</summary>
    public bool IsEndSetup { get; private set; }

    public override CharaFlag Flag => base.Flag | CharaFlag.UniqueNPC;
    public override string Name => Data?.Name ?? "";
    public override IMewkinData? MewkinData => Data;
    public override bool IsFree => false;

    protected override void OnSetUpState(StateFree free)
    {
        AddState<StateStore>(Event.ToStore);
        AddState<StateShipping>(Event.ToShipping);
        AddState<StateExpedition>(Event.ToExpedition);
    }

    /// <summary>The feature that it stands for is open to the player.</summary>
    public bool CanShow => !isUseUserLockTool || !UserUnlockedGameFeature.IsLocked(userLockTool);

    public void SetUpId(int npcId)
    {
        Id = npcId;
        ServiceLocator<ICharaManager>.Instance.AddUniqueNPC(npcId, this);
        Data = ServerDataManager.IsValid ? ServerDataManager.I.Npc.Get(npcId) : null;
    }

    protected override void OnInit()
    {
        base.OnInit();
        foreach (var mesh in specialMeshes)
            Model.AddRenderer(mesh);
        Colliders = CachedCollider.IsAlive() ? [CachedCollider] : [];
        SetUpLater(DestroyToken).Forget();
    }

    /// <summary>Areas call their inhabitants before the characters' common things are loaded.</summary>
    async Task SetUpLater(CancellationToken token)
    {
        try
        {
            await Wait.Until(static () => ServiceLocator<ICharaManager>.Instance?.Resource is not null, token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        SetUp(isFreeAction && FieldManager.IsValid ? FieldManager.I.Path.GetRandomFreePoint() : null);
        if (MovePoint is null)
            CachedTransform.Position = PositionStandby;
        IsEndSetup = true;
    }

    protected override void OnRelease()
    {
        base.OnRelease();
        EditParam?.Dispose();
        EditParam = null;
    }
}
