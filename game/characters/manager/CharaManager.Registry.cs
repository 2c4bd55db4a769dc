namespace Mewkin2;

// Who is on the field. Mannequins are in a list of their own: nobody else sees them.
public sealed partial class CharaManager
{
    readonly List<CharaBase> charas = new(64);
    readonly List<MewkinBase> mewkins = new(64);
    readonly List<PlayerMewkin> playerMewkins = new(32);
    readonly List<NPCMewkin> npcMewkins = new(32);
    readonly List<ManekinMewkin> manekinMewkins = new(8);
    readonly Dictionary<int, UniqueNPC> uniqueNPCDic = [];

    public void Add(CharaBase chara)
    {
        charas.Add(chara);
        if (chara is MewkinBase mewkin)
            mewkins.Add(mewkin);
        if (chara is NPCMewkin visitor)
            npcMewkins.Add(visitor);
    }

    /// <summary>It is no longer ticked.</summary>
    public void Remove(CharaBase chara) => charas.Remove(chara);

    public void AddUniqueNPC(int id, UniqueNPC uniqueNPC)
    {
        Add(uniqueNPC);
        uniqueNPCDic.TryAdd(id, uniqueNPC);
    }

    public void RemoveUniqueNPC(int id)
    {
        if (id < 1 || !uniqueNPCDic.Remove(id, out var npc))
            return;
        Remove(npc);
        mewkins.Remove(npc);
    }

    public void RemoveMewkin(MewkinBase? mewkin, bool isDestroy)
    {
        if (!mewkin.IsAlive())
            return;
        // Whatever it plays with or meets at would wait for it for ever.
        if (mewkin is PlayerMewkin or NPCMewkin)
            mewkin.ForceFree();
        mewkins.Remove(mewkin);
        RemoveFromKind(mewkin);
        if (isDestroy && !mewkin.GoHome(this))
            Utility.DestroySceneObject(mewkin, immediate: true);
    }

    public void RemoveManekinModel(ManekinMewkin? manekin) => RemoveMewkin(manekin, isDestroy: true);
    public void RemoveAllManekinModel() => RemoveAll(manekinMewkins);
    public void RemoveAllNPCMewkin() => RemoveAll(npcMewkins);
    public void RemoveAllPlayerMewkin() => RemoveAll(playerMewkins);

    /// <summary>It is gone, whoever destroyed it.</summary>
    internal void Forget(CharaBase chara)
    {
        Remove(chara);
        if (chara is not MewkinBase mewkin)
            return;
        mewkins.Remove(mewkin);
        RemoveFromKind(mewkin);
        if (mewkin is UniqueNPC npc && GetUniqueNPCById(npc.Id) == npc)
            uniqueNPCDic.Remove(npc.Id);
    }

    void RemoveFromKind(MewkinBase mewkin)
    {
        switch (mewkin)
        {
            case PlayerMewkin player:
                playerMewkins.Remove(player);
                break;
            case NPCMewkin npc:
                npcMewkins.Remove(npc);
                break;
            case ManekinMewkin manekin:
                manekinMewkins.Remove(manekin);
                break;
        }
    }

    void RemoveAll<T>(List<T> list) where T : MewkinBase
    {
        for (var i = list.Count - 1; i >= 0; i--)
            RemoveMewkin(list[i], isDestroy: true);
        list.Clear();
    }
}
