using Mewkin2.Net;

namespace Mewkin2;

// Mewkins who live elsewhere come to see the island, and whom the camera goes along with.
public sealed partial class CharaManager
{
    public MewkinFollowObserver FollowObserver { get; } = new();
    NPCMewkinAdventObserver? adventObserver;

    /// <summary>So many visitors may be about; none come when it is 0.</summary>
    [field: Saved] public int MaxEnterMewkin { get; set; }

    public MewkinBase? LastFollowMewkin => FollowObserver.LastFollowTarget;

    /// <summary>Those who are to be there before anybody comes.</summary>
    void StartAdvent()
    {
        if (MaxEnterMewkin <= 0)
            return;
        adventObserver = new NPCMewkinAdventObserver();
        adventObserver.Init(MaxEnterMewkin);
    }

    void UpdateObservers()
    {
        if (ServiceLocator<ITutorials>.Instance is not { IsTutorial: true })
            adventObserver?.Update();
        FollowObserver.Update();
    }

    /// <summary>Somebody whom the player doesn't know yet.</summary>
    /// <param name="point">Where it comes from; from afar when there is none.</param>
    /// <param name="isEnter">It walks in; otherwise it is there already.</param>
    /// <returns>None when there is nobody left who could come.</returns>
    public async Task<NPCMewkin?> CreateNPCMewkin(MovePoint? point, bool isEnter, Action<NPCMewkin>? onComplete = null, CancellationToken cancellationToken = default)
    {
        if (Resource is null || ChooseVisitor() is not { } chara || (point ?? PointFromAfar()) is not { } entry)
            return null;
        var visitor = Assemble<NPCMewkin>($"Visitor_{chara.CharaId}");
        // About half of them stay on.
        visitor.SetUp(entry, MaxEnterMewkin / 2, chara);
        visitor.Hide(isImmediate: true);
        Add(visitor);
        await Dress(visitor, chara.CharaModelSet, chara.SelectSkinId());
        if (!visitor.IsAlive() || cancellationToken.IsCancellationRequested)
        {
            RemoveMewkin(visitor, isDestroy: true);
            return null;
        }
        visitor.ShowOnField();
        if (isEnter)
            visitor.StartEntering();
        onComplete?.Invoke(visitor);
        return visitor;
    }

    Chara? ChooseVisitor()
    {
        HashSet<int> known = [.. ServerDataManager.I.UserChara.GetAllByList().Select(static mewkin => mewkin.CharaId), .. npcMewkins.Select(static visitor => visitor.CharaData?.CharaId ?? 0)];
        var strangers = ServerDataManager.I.Chara.GetAllByList().Where(chara => !known.Contains(chara.CharaId)).ToArray();
        return strangers.Length == 0 ? null : strangers[GlobalRandom.Range(0, strangers.Length)];
    }

    /// <summary>Of a few places the one that is farthest from what the player looks at.</summary>
    static MovePoint? PointFromAfar()
    {
        var sight = CameraManager.IsValid ? CameraManager.I.Control.LookAtPosition : Vector3.Zero;
        return Enumerable.Range(0, 5).Select(static _ => FieldManager.I.Path.GetRandomFreePoint()).OfType<MovePoint>().MaxBy(point => Vector3.DistanceSquared(point.WorldPos, sight));
    }
}
