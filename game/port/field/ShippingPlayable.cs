using System.Collections;

namespace Mewkin2;

/// <summary>The places and the ship of a port, and the script that conducts them.</summary>
public sealed class ShippingPlayable : PlayableHolder
{
    const string BlackboardKey_StartResult = "StartResult";

    public Transform npcStartAnchor = null!, npcFinishAnchor = null!, calledAnchor = null!, briefingAnchor = null!, returnAnchor = null!, hidePositionAnchor = null!, appearPositionAnchor = null!;

    public Transform NpcStartAnchor => npcStartAnchor;
    public Transform NpcFinishAnchor => npcFinishAnchor;
    public Transform CalledAnchor => calledAnchor;
    public Transform BriefingAnchor => briefingAnchor;
    public Transform ReturnAnchor => returnAnchor;
    public Transform HidePositionAnchor => hidePositionAnchor;
    public Transform AppearPositionAnchor => appearPositionAnchor;
    [field: NotSaved] public ShippingControl Port { get; private set; } = null!;
    [field: NotSaved] public ShippingAIHolder? AIHolder { get; private set; }

    public override IEnumerator Preload(ObjectBase owner)
    {
        Port = (ShippingControl)owner;
        yield return TaskSteps.Run(async () => AIHolder = await ServiceLocator<IContentLoader>.Instance.LoadAsync<ShippingAIHolder>(ShippingAIHolder.GetAssetPath(Port.Shipping!.ShippingId)));
        InitConductorAI(AIHolder?.ConductorAI);
    }

    protected override void OnCompleteInitConductorAI() => PublicBlackboard!.Set(BlackboardKey.Facility, Port);
    public override CharaBase? GetCharaBySlot(int slot) => slot == 0 ? Port.AssignMewkin : null;

    /// <summary>Ends when the script says so.</summary>
    public async Task PlayResultAnimation(CancellationToken token = default)
    {
        PublicBlackboard!.Set(BlackboardKey_StartResult, true);
        await Wait.Until(() => !PublicBlackboard.Get<bool>(BlackboardKey_StartResult), token);
    }
}
