namespace Mewkin2.Puzzle;

/// <summary>All that shines, flies and counts during a game.</summary>
public sealed partial class PuzzleEffectManager : Component
{
    // Where effects wait and play
    public SceneObject poolRootObj = null!;
    public SceneObject poolForegroundRootObj = null!;
    public SceneObject pieceRootObj = null!;
    public SceneObject linkRatingRootObj = null!;
    public SceneObject allDeleteRootObj = null!;
    public SceneObject entryRootObj = null!;
    public SceneObject createCoinRootObj = null!;

    public UIPuzzleTapBoardEffect tapBoardEffect = null!;
    public UIPuzzleRatingConversion ratingConversion = null!;
    public UIPuzzleBGScrollEffect bgScrollEffect = null!;
    public SceneObject arrowRoot = null!;
    public UIPuzzleRoulette roulette = null!;

    readonly Dictionary<int, EffectPool> pool = [];
    readonly AskedLoads asked = new("puzzle effect");
    int preloadCount;
    bool isPrePlay;

    /// <summary>The last show must wait for something that still goes on.</summary>
    public bool IsWaitClearEffect { get; set; }

    public SceneObject PieceRootObj => pieceRootObj;
    public Transform PoolRootTransform => poolRootObj.Transform;

    /// <summary>What could not be loaded doesn't hold the game up; it is not seen.</summary>
    public bool IsFinishPreload => preloadCount == 0 && isPrePlay && !bgScrollEffect.IsPreload && bgScrollEffect.IsPrePlay
        && createItemEffectList.TrueForAll(static icon => icon.IsFinishInit);

    protected override void OnCreate() => MakeTables();
    protected override void OnEnable() => SetBloom(1f);
    protected override void OnDisable() => SetBloom(0f);

    static void SetBloom(float weight)
    {
        if (MWCamera_App.TryFind(MWCameraType.UI) is { } camera)
            camera.Bloom.Weight = weight;
    }

    /// <summary>Takes it from those that wait; none when all are in use.</summary>
    public ParticleEffect? Rent(int id)
    {
        if (pool.TryGetValue(id, out var copies))
            return copies.Rent();
        asked.Miss(id);
        return null;
    }

    public void Return(ParticleEffect effect, bool isChangeParent)
    {
        if (isChangeParent && effect.Transform.Parent != PoolRootTransform)
            effect.Transform.SetParent(PoolRootTransform);
        effect.Owner.SetActiveCheck(false);
    }

    public ParticleEffect? PlayOneShotForUI(int id, Transform? parent, Vector3 position, bool isWorld, Action? onComplete = null)
    {
        if (Rent(id) is not { } effect)
            return null;
        if (parent is not null)
            effect.Transform.SetParent(parent);
        if (isWorld)
            effect.Transform.Position = position;
        else
            effect.Transform.LocalPosition = position;
        effect.Transform.LocalScale = Vector3.One;
        effect.Play(() =>
        {
            if (effect.IsAlive())
                Return(effect, isChangeParent: parent is not null);
            onComplete?.Invoke();
        });
        return effect;
    }

    /// <summary>Plays one of the effects that all features share. Where it isn't there yet, the caller goes on without it.</summary>
    public static ParticleEffect? PlayShared(int id, Transform parent, Vector3 position, bool isWorld = false, Action? onComplete = null)
    {
        if (EffectManager.IsValid && EffectManager.I.IsLoaded(id))
            return EffectManager.I.PlayOneShotForUI(id, parent, position, isWorld, onComplete);
        onComplete?.Invoke();
        return null;
    }

    static Vector3 At(Vector2 position) => new(position, 0);
}
