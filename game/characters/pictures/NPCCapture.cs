namespace Mewkin2;

/// <summary>Shows somebody whom everyone knows in a screen, such as the guide at the side of a full-screen frame.</summary>
public sealed class NPCCapture : Component
{
    public int npcId;

    /// <summary>Where its feet are.</summary>
    public Transform stand = null!;

    /// <summary>None while it is still on its way.</summary>
    public UniqueNPC? Npc { get; private set; }

    /// <summary>It has come.</summary>
    public event Action<UniqueNPC>? OnSetup;

    protected override void OnCreate() => Invite().Forget();

    /// <summary>A double of its own: the one on the field stays there.</summary>
    async Task Invite()
    {
        var npc = await ServiceLocator<ICharaManager>.Instance.CreateDouble(npcId, DestroyToken);
        if (npc is null)
            return;
        Npc = npc;
        npc.IsPlaced = true;
        npc.IsUpdate = false;
        npc.Owner.SetLayerRecursively(LayerDefine.GameUI3D);
        npc.CachedTransform.SetParent(stand, keepWorld: false);
        (npc.CachedTransform.LocalPosition, npc.CachedTransform.LocalRotation, npc.CachedTransform.LocalScale) = (default, Quaternion.Identity, Vector3.One);
        npc.Model.StartUIMode();
        npc.Show(isImmediate: true);
        OnSetup?.Invoke(npc);
    }
}
