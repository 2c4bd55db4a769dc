namespace Mewkin2;

/// <summary>
/// Brings one of those whom everybody knows from the field into a screen. It
/// is back in its place when the screen has closed.
/// </summary>
public sealed class NPCCapture : Component
{
    public int npcId;

    MewkinCaptureImage image = null!;

    /// <summary>None while it is still on its way.</summary>
    public UniqueNPC? Npc { get; private set; }

    /// <summary>It has come.</summary>
    public event Action<UniqueNPC>? OnSetup;

    protected override void OnCreate()
    {
        image = Get<MewkinCaptureImage>()!;
        Invite().Forget();
    }

    async Task Invite()
    {
        if (MewkinUIManager.IsValid)
            MewkinUIManager.I.RestoreDefaultRenderTexture();
        var npc = await ServiceLocator<ICharaManager>.Instance.GetUniqueNPCAndCreateIfNotExists(npcId, DestroyToken);
        if (npc is null)
            return;
        await Wait.Until(() => npc.IsEndSetup, DestroyToken);
        Npc = npc;
        image.ChangeMewkin(npc);
        npc.Pause();
        npc.Show(isImmediate: true);
        npc.SetEnableRenderer(true);
        OnSetup?.Invoke(npc);
    }

    protected override void OnDestroy() => image.Release();
}
