using Mewkin2.Net;

namespace Mewkin2;

// Mewkins who live elsewhere come to see the island, and whom the camera goes along with.
public sealed partial class CharaManager
{
    public MewkinFollowObserver FollowObserver { get; } = new();
    NPCMewkinAdventObserver? NPCAdventObserver { get; set; }

    /// <summary>So many different ones come while the player is here, and then come again.</summary>
    const int Guests = 8;

    /// <summary>So many visitors may be about; none come when it is 0.</summary>
    public int npcMewkinMaxEnterNum;

    public MewkinBase? LastFollowMewkin => FollowObserver.LastFollowTarget;

    /// <summary>Those who are to be there before anybody comes.</summary>
    void StartAdvent()
    {
        if (npcMewkinMaxEnterNum <= 0)
            return;
        NPCAdventObserver = new NPCMewkinAdventObserver();
        NPCAdventObserver.Init(npcMewkinMaxEnterNum);
        if (!IsTutorial)
            DressGuests();
    }

    /// <summary>They are made while the island loads, and gone again before anybody sees them.</summary>
    void DressGuests()
    {
        for (var i = 0; i < Guests; i++)
            CreateNPCMewkin(null, isEnter: false, guest => RemoveMewkin(guest, isDestroy: true)).Forget();
    }

    static bool IsTutorial => ServiceLocator<ITutorials>.Instance is { IsTutorial: true };

    void UpdateObservers()
    {
        if (!IsTutorial)
            NPCAdventObserver?.Update();
        FollowObserver.Update();
    }

    /// <summary>Somebody whom the player doesn't know yet.</summary>
    /// <param name="point">Where it comes from; from afar when there is none.</param>
    /// <param name="isEnter">It walks in; otherwise it is there already.</param>
    /// <returns>None when there is nobody left who could come.</returns>
    public async Task<NPCMewkin?> CreateNPCMewkin(
        MovePoint? point, bool isEnter, Action<NPCMewkin>? onComplete = null, CancellationToken cancellationToken = default)
    {
        if (Resource is null || ChooseVisitor() is not { } chara || (point ?? PointFromAfar()) is not { } entry)
            return null;
        var visitor = Visitors.RentOrPool(chara.CharaId, Resource.MewkinBaseTemplate.Root)!;
        // About half of them stay on.
        visitor.SetUp(entry, npcMewkinMaxEnterNum / 2, chara);
        visitor.Hide(isImmediate: true);
        Add(visitor);
        if (!visitor.IsDressed)
        {
            visitor.Owner.Name = $"Visitor_{chara.UniqueCharaId}";
            await Dress(visitor, chara.CharaModelSet, chara.SelectSkinId());
        }
        if (!visitor.IsAlive() || cancellationToken.IsCancellationRequested)
        {
            RemoveMewkin(visitor, isDestroy: true);
            return null;
        }
        visitor.IsDressed = true;
        visitor.ShowOnField();
        if (isEnter)
            visitor.StartEntering();
        onComplete?.Invoke(visitor);
        return visitor;
    }

    Chara? ChooseVisitor()
    {
        var (chosen, count) = ((Chara?)null, 0);
        var charas = ServerDataManager.I.Chara.GetAllByList();
        for (var i = 0; i < charas.Count; i++)
            if (CanVisit(charas[i].CharaId) && GlobalRandom.Range(0, ++count) == 0)
                chosen = charas[i];
        return chosen;
    }

    bool CanVisit(int charaId)
    {
        if (IsVisiting(charaId))
            return false;
        var hasVisited = Visitors.Contains(charaId);
        if (!LivesHere(charaId))
            return hasVisited || Visitors.Count < Guests;
        if (hasVisited)
            Visitors.Remove(charaId);
        return false;
    }

    static bool LivesHere(int charaId)
    {
        var mewkins = ServerDataManager.I.UserChara.GetAllByList();
        for (var i = 0; i < mewkins.Count; i++)
            if (mewkins[i].CharaId == charaId)
                return true;
        return false;
    }

    bool IsVisiting(int charaId)
    {
        foreach (var visitor in npcMewkins)
            if (visitor.CharaData?.CharaId == charaId)
                return true;
        return false;
    }

    /// <summary>Of a few places the one that is farthest from what the player looks at.</summary>
    static MovePoint? PointFromAfar()
    {
        var sight = CameraManager.IsValid ? CameraManager.I.Control.LookAtPosition : Vector3.Zero;
        var (farthest, distance) = ((MovePoint?)null, -1f);
        for (var i = 0; i < 5; i++)
            if (FieldManager.I.Path.GetRandomFreePoint() is { } point
                && Vector3.DistanceSquared(point.WorldPos, sight) is var away && away > distance)
                (farthest, distance) = (point, away);
        return farthest;
    }
}
