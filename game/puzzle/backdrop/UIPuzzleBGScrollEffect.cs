/*
 * Prepares the particle effects of the puzzle backdrop before play and keeps them by effect id.
 * Init hooks into the manager's event for the last item and, the first time only, starts
 * PreloadEffect, which chooses ids by rarity and sets the loads going side by side. The loads
 * share preloadCount; once it is back at zero, PrePlayEffect runs the pooled effects briefly,
 * switches them off and sets isPrePlay.
 */
using Mewkin2.Net;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>After a large group the background races, until the last item has reached the header.</summary>
public sealed partial class UIPuzzleBGScrollEffect : Component
{
    const float PrePlayTime = 0.3f;

    /// <summary>These lie in the middle of whatever they are played in.</summary>
    static readonly int[] IgnoreOffsetEffectId =
    [
        EffectId.Puzzle_Board_Edge_Small, EffectId.Puzzle_Board_Edge_Middle, EffectId.Puzzle_Board_Edge_Big,
    ];

    /// <summary>
    /// Filled by LoadEffect once an effect is initialised. An id whose load failed has no entry, so
    /// a lookup must allow for that.
    /// </summary>
    readonly Dictionary<int, ParticleEffect> pool = [];
    int preloadCount;
    bool isPrePlay, isInit, isPlayingBGScrollEffect;
    /// <summary>
    /// PreloadEffect keeps these starting values for a rarity it doesn't name; Gold keeps only the
    /// edge.
    /// </summary>
    int firstBGScrollEffectId = EffectId.Puzzle_BG_Scroll_Effect_Lv3_Rainbow, edgeEffectId = EffectId.Puzzle_Board_Edge_Big;
    Transform bgScrollEffectRoot = null!, edgeEffectParent = null!;
    CancellationTokenSource? bgEffectCancellationTokenSource, feelingOfRunningCancellSource;

    public bool IsPreload => preloadCount != 0;
    public bool IsPrePlay => isPrePlay;

    /// <summary>Nothing is celebrated now.</summary>
    public bool IsEndEffect { get; private set; } = true;

    static PuzzleConfig Config => Data.PuzzleConfig;

    public void Init(PuzzleEffectManager pem, Transform effectEntryObjTrans, Transform edgeEffectParentTrans)
    {
        (IsEndEffect, isPlayingBGScrollEffect) = (true, false);
        edgeEffectParent = edgeEffectParentTrans;
        // Taken off before it is put on, so a second Init with the same manager doesn't make the
        // handler run twice per event.
        pem.OnPlayLastItemMoveToHeader -= LastItemMoves;
        pem.OnPlayLastItemMoveToHeader += LastItemMoves;
        bgScrollEffectRoot = UIManager.I.PuzzleBG.EffectRoot;
        Renew(ref bgEffectCancellationTokenSource);
        if (!isInit)
            PreloadEffect();
        isInit = true;
    }

    CancellationToken Renew(ref CancellationTokenSource? slot)
        => (slot = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken)).Token;

    void LastItemMoves(int deleteCellCount) => OnLastItemMoveToHeader(deleteCellCount).Forget();

    void PreloadEffect()
    {
        Utility.DestroyChildren(bgScrollEffectRoot, immediate: true);
        (firstBGScrollEffectId, edgeEffectId) = UIManager.I.Manager.PuzzleRarity switch
        {
            PuzzlePassRarity.Normal => (EffectId.Puzzle_BG_Scroll_Effect_Lv3, EffectId.Puzzle_Board_Edge_Small),
            PuzzlePassRarity.Silver => (EffectId.Puzzle_BG_Scroll_Effect_Lv3_Silver, EffectId.Puzzle_Board_Edge_Middle),
            PuzzlePassRarity.Gold => (EffectId.Puzzle_BG_Scroll_Effect_Lv3_Gold, edgeEffectId),
            _ => (firstBGScrollEffectId, edgeEffectId),
        };
        // Each call counts itself in before its first await. With eight ids here and two counts
        // from LoadComeOutsideEffect, preloadCount can stand at ten when PrePlayEffect first looks
        // at it, which is why that one is started last.
        foreach (var id in (int[])[
            EffectId.Puzzle_BG_Scroll_Effect_Lv4, EffectId.Puzzle_BG_Scroll_Effect_Lv5, EffectId.Puzzle_Feeling_of_Running,
            firstBGScrollEffectId, edgeEffectId,
            EffectId.Puzzle_Last_Reward_Effect_Lv3, EffectId.Puzzle_Last_Reward_Effect_Lv4, EffectId.Puzzle_Last_Reward_Effect_Lv5])
            LoadEffect(id).Forget();
        LoadComeOutsideEffect().Forget();
        PrePlayEffect(DestroyToken).Forget();
    }

    /// <summary>None when it can't be loaded; it is then not seen.</summary>
    async Task<ParticleEffect?> LoadEffect(int effectId)
    {
        preloadCount++;
        try
        {
            var template = await AssetBundleResources.LoadAsync<Template>(PuzzleEffectManager.CreateAssetPath(effectId));
            // The component may have been destroyed during the await, and then nothing may be hung
            // on its Transform.
            if (!this.IsAlive())
                return null;
            var owner = template.Instantiate(Transform);
            var effect = owner.Get<ParticleEffect>() ?? owner.Add<ParticleEffect>();
            effect.Initialize();
            (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
            return pool[effectId] = effect;
        }
        catch (Exception error)
        {
            // A failed load is reported and ends here, so the other effects still get their
            // pre-play.
            Faults.Report(error, this, PuzzleEffectManager.CreateAssetPath(effectId));
            return null;
        }
        finally
        {
            preloadCount--;
        }
    }

    /// <summary>It shows what the game is about.</summary>
    async Task LoadComeOutsideEffect()
    {
        // A count of its own, on top of the one in LoadEffect, holds the pre-play back until the
        // icon has been dealt with too.
        preloadCount++;
        try
        {
            if (await LoadEffect(EffectId.Puzzle_Item_Come_From_Outside) is not { } effect)
                return;
            var icon = await UIManager.I.Manager.PuzzlePass.GetMainPuzzlePiece().LoadIconOrNone(cache: true);
            PuzzleEffectManager.ShowPiece(effect.Owner, EffectId.Puzzle_Item_Come_From_Outside, icon);
        }
        finally
        {
            preloadCount--;
        }
    }

    async Task PrePlayEffect(CancellationToken token)
    {
        // A load writes to the pool before it counts itself out, so these loads no longer change
        // the pool while it is walked below.
        await Wait.Until(() => !IsPreload, token);
        foreach (var effect in pool.Values)
            effect.Play();
        await Wait.UnscaledSeconds(PrePlayTime, token);
        foreach (var effect in pool.Values)
        {
            effect.Clean();
            effect.Owner.SetActive(false);
        }
        isPrePlay = true;
    }
}
