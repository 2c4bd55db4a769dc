namespace Mewkin2;

/// <summary>Beside the paths, where nothing can be put up, somebody always stands who belongs to the island itself.</summary>
public sealed class InhabitantPost : Component
{
    public int npcId;

    protected override void OnStart() => UniqueNPC.Post(npcId, Transform, DestroyToken).Forget();
}
