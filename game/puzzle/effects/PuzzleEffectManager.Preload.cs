/*
 * Fills the pool of effects before a game and plays each kind once out of the way. Init clears
 * what was there and calls PreloadEffect, which starts many loads without awaiting them. Each load
 * counts itself in preloadCount, and PrePlayCommonEffect waits until that is back at zero before
 * it plays, cleans and hides the effects. Effects in sharedIds and laterIds come from
 * EffectManager and not from this pool. PreloadEffectByAddMainPiece raises the numbers later,
 * during a game.
 */
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// Effects are there before the game begins, and have played once, so that nothing stumbles later.
public sealed partial class PuzzleEffectManager
{
    const float PrePlayTime = 0.3f;
    /// <summary>
    /// For id 1234 and area 7 this gives "effect/ef_00001234_007", while GetAreaEffectId makes
    /// 12347 of the same pair.
    /// </summary>
    const string AssetBundleAreaPathFormat = "effect/ef_{0:D8}_{1:D3}";

    /// <summary>
    /// Loaded through EffectManager and also played once by PrePlayCommonEffect, unlike those in
    /// laterIds.
    /// </summary>
    static readonly int[] sharedIds =
    [
        EffectId.Puzzle_LinkRating_S, EffectId.Puzzle_LinkRating_M, EffectId.Puzzle_LinkRating_L, EffectId.Puzzle_LinkRating_LL,
        EffectId.Puzzle_CreateItem_Background_SS, EffectId.Puzzle_CreateItem_Background_S,
        EffectId.Puzzle_CreateItem_Background_M, EffectId.Puzzle_CreateItem_Background_L,
        EffectId.Puzzle_CreateItem_DeleteOnly, EffectId.Puzzle_Clear, EffectId.Puzzle_Skill_ChangePiece,
        EffectId.Puzzle_Skill_PieceMoveStart, EffectId.Puzzle_Skill_PieceMoveTrail,
        EffectId.Puzzle_Skill_PieceMoveEnd, EffectId.Puzzle_Skill_PieceExchange, EffectId.Puzzle_Roulette_FocusLines,
        EffectId.Puzzle_Roulette_Result_Low,
        EffectId.Puzzle_Roulette_Result_High, EffectId.Puzzle_Undo_Background,
    ];

    /// <summary>Also shared, but at home in rare moments: they come without a first play.</summary>
    static readonly int[] laterIds =
    [
        EffectId.Puzzle_Start, EffectId.Puzzle_Result_ScoreBonusItem, EffectId.Puzzle_Finish, EffectId.Puzzle_SweepDelete,
        EffectId.Puzzle_CreateItem_Background_Max, EffectId.Puzzle_CreateItem_Background_Multi,
        EffectId.Puzzle_CreateItem_Background_Gold,
        EffectId.Puzzle_CreateItem_Background_Twinkle, EffectId.Puzzle_Rating_Conversion_S, EffectId.Puzzle_Skill_PieceMassFrame,
        EffectId.Puzzle_Skill_Artist_PieceSelect,
        EffectId.Puzzle_Skill_Artist_PieceDelete, EffectId.Puzzle_Skill_Artist_Frame,
        .. Enumerable.Range(EffectId.Puzzle_Add_Reward_Lv1, 15), .. Enumerable.Range(EffectId.Puzzle_DeleteCount_Lv1, 5),
        UIPuzzleResult.ClearEffectId,
    ];

    public static string CreateAssetPath(int id) => EffectManager.CreateAssetPath(id);
    public static string CreateAreaAssetPath(int id) => string.Format(AssetBundleAreaPathFormat, id, PlayerArea.Id);

    /// <summary>Under this number the area's own variant waits.</summary>
    public static int GetAreaEffectId(int id) => int.Parse($"{id}{PlayerArea.Id}");

    /// <summary>Readies everything for a game about this piece.</summary>
    public void Init(PuzzlePiece? mainPiece)
    {
        // Must come before PreloadEffect, which destroys the pooled objects. PreloadImpl would
        // take a leftover entry for a loaded one and never load it again.
        pool.Clear();
        asked.Clear();
        addRewardCount.Init(mainPiece);
        deleteCount.Init();
        CreateItemPreload(mainPiece);
        bgScrollEffect.Init(this, entryRootObj.Transform, pieceRootObj.Transform);
        PreloadEffect();
    }

    /// <summary>
    /// The larger of the two counts. Without a board view it is 0, and PreloadImpl then skips what
    /// depends on it.
    /// </summary>
    static int CountMainPieces()
        => UIManager.BoardView is { } view ? Math.Max(view.GetMainPieceCount(), view.GetPieceCount(PuzzlePieceType.AreaOpenToken)) : 0;

    void PreloadEffect()
    {
        // Immediate, so that the old objects are gone before new ones are put under the same
        // parents.
        Utility.DestroyChildren(PoolRootTransform, immediate: true);
        Utility.DestroyChildren(poolForegroundRootObj.Transform, immediate: true);
        var (all, main, steps) = (UIManager.I.Manager.Board.Length, CountMainPieces(), Data.PuzzleConfig.LinkRatingEffectPieceCount);
        // One for each cell of the board, since all of them may play at once. Without a skill that
        // has an effect, the last id is 0, which PreloadImpl passes over.
        Load(
            all, EffectId.Puzzle_PieceDelete, EffectId.Puzzle_CoinPieceDelete, EffectId.Puzzle_Undo_Piece_Idle,
            EffectId.Puzzle_Undo_Piece_Confirm_Back, EffectId.Puzzle_Undo_Piece_Confirm_Front,
            EffectId.Puzzle_Undo_Piece_Confirm_Frame, EffectId.Puzzle_Undo_Piece_Confirm_Diffuse,
            Data.PuzzleConfig.UseGroup?.ItemSelectEffectId ?? 0);
        Load(
            all / 4, EffectId.Puzzle_PieceDelete_Star, EffectId.Puzzle_PieceDelete_Crab, EffectId.Puzzle_PieceDelete_Mole,
            EffectId.Puzzle_PieceDelete_Leaf);
        PreloadArea(EffectId.Puzzle_CreateCoin, PoolRootTransform, all).Forget();
        // Each level is needed only for the pieces between its step and the one before. With steps
        // 5, 10, 20 and 30 and 40 main pieces the counts are 5, 5, 10, 10 and 10; with 25 main
        // pieces the last would be -5 and is skipped. The steps must number at least four.
        for (var level = 0; level < 5; level++)
            Preload(
                EffectId.Puzzle_CreateItem_DeletePiece_Lv1 + level, poolForegroundRootObj.Transform,
                (level < steps.Length ? steps[level] : main) - (level > 0 ? steps[level - 1] : 0)).Forget();
        Load(main, EffectId.Puzzle_CreateItem_StartPiece);
        Load(
            10, EffectId.Puzzle_CreateItem_Trail, EffectId.Puzzle_CreateItem_Header_S, EffectId.Puzzle_CreateItem_Header_L,
            EffectId.Puzzle_CreateItem_HeaderIcon_S,
            EffectId.Puzzle_CreateItem_HeaderIcon_L, EffectId.Puzzle_Roulette_Piece_Spotlight,
            EffectId.Puzzle_Roulette_Piece_Change, EffectId.Puzzle_Piece_Link_Appeal_Lv1);
        Load(4, EffectId.Puzzle_Exchange_BGGlow);
        Load(2, EffectId.Puzzle_Exchange_Piece_Back, EffectId.Puzzle_Exchange_Piece_Front, EffectId.Puzzle_Exchange_Piece_Trail);
        PreloadWithIcon(main).Forget();
        // Comes last on purpose: every load above has run up to its first await and so has already
        // raised preloadCount. Started earlier, the wait could find a zero and play an empty pool.
        PrePlayCommonEffect(DestroyToken).Forget();

        void Load(int count, params int[] ids)
        {
            foreach (var id in ids)
                Preload(id, PoolRootTransform, count).Forget();
        }
    }

    /// <summary>These show the piece that the game is about.</summary>
    async Task PreloadWithIcon(int main)
    {
        // Counts the wait for the icon as a load of its own, because the loads that depend on it
        // haven't raised the counter yet. By the time it is taken back they have.
        preloadCount++;
        try
        {
            var icon = await UIManager.I.Manager.PuzzlePass.GetMainPuzzlePiece().LoadIconOrNone(cache: true);
            // The trails have consecutive ids. The sixth gets 40 copies, the others 10 each.
            for (var id = EffectId.Puzzle_CreateItem_Trail_Lv1; id <= EffectId.Puzzle_CreateItem_Trail_Lv6; id++)
                Preload(id, id == EffectId.Puzzle_CreateItem_Trail_Lv6 ? 40 : 10, icon);
            Preload(EffectId.Puzzle_Start_MainPiece, main, icon);
            PreloadConnections(main, icon);
        }
        finally
        {
            preloadCount--;
        }
    }

    void PreloadConnections(int main, Sprite? icon)
    {
        foreach (var id in (int[])[
            EffectId.Puzzle_MainPiece_Connect, EffectId.Puzzle_MainPiece_ConnectAll, EffectId.Puzzle_MainPiece_ConnectAll_Idle,
        ])
            Preload(id, main, icon);
    }

    /// <summary>
    /// The picture is put in as each copy is made. The id must have an entry in PartsOf, or
    /// ShowPiece throws.
    /// </summary>
    void Preload(int id, int count, Sprite? icon)
        => PreloadEffectAddPool(id, PoolRootTransform, count, effect => ShowPiece(effect, id, icon));

    /// <summary>A skill has brought more of the pieces that the game is about.</summary>
    public async void PreloadEffectByAddMainPiece()
    {
        var (main, steps) = (CountMainPieces(), Data.PuzzleConfig.LinkRatingEffectPieceCount);
        // Same reckoning as for the last level in PreloadEffect. Nothing is loaded if the pieces
        // don't go beyond the last step.
        PreloadEffectAddPool(EffectId.Puzzle_CreateItem_DeletePiece_Lv5, poolForegroundRootObj.Transform, main - steps[^1]);
        PreloadEffectAddPool(EffectId.Puzzle_CreateItem_StartPiece, PoolRootTransform, main);
        var piece = UIManager.I.Manager.PuzzlePass.GetMainPuzzlePiece();
        CreateItemPreload(piece);
        var icon = await piece.LoadIconOrNone(cache: true);
        // The manager may have been destroyed while the icon was loading.
        if (this.IsAlive())
            PreloadConnections(main, icon);
    }

    public void PreloadEffectAddPool(int id, Transform parent, int count, Action<SceneObject>? onInstantiateEffect = null)
        => Preload(id, parent, count, onInstantiateEffect).Forget();

    public Task Preload(int id, Transform parent, int count, Action<SceneObject>? onInstantiateEffect = null)
        => PreloadImpl(id, CreateAssetPath(id), parent, count, onInstantiateEffect);

    /// <summary>
    /// The key carries the area but the path is built from the plain id, so the area's variant
    /// doesn't mix with an effect of the same id in the pool.
    /// </summary>
    public Task PreloadArea(int id, Transform parent, int count, Action<SceneObject>? onInstantiateEffect = null)
        => PreloadImpl(GetAreaEffectId(id), CreateAreaAssetPath(id), parent, count, onInstantiateEffect);

    async Task PreloadImpl(int key, string path, Transform parent, int count, Action<SceneObject>? onInstantiateEffect)
    {
        if (count < 1 || key <= 0)
            return;
        // A known effect only has its number raised. Its parent and its onInstantiateEffect remain
        // those of the first call.
        if (pool.TryGetValue(key, out var known))
        {
            known.Allow(count);
            return;
        }
        asked.Add(key);
        preloadCount++;
        try
        {
            var template = await AssetBundleResources.LoadAsync<Template>(path);
            if (!this.IsAlive())
                return;
            // Looked up again because another call for the same key may have finished during the
            // await. Adding twice would throw; this way both share one pool and each passes on its
            // count.
            if (!pool.TryGetValue(key, out known))
                pool.Add(key, known = new EffectPool(template, parent, onInstantiateEffect));
            known.Allow(count);
        }
        catch (Exception error)
        {
            // Reported and not thrown, so one effect that can't be loaded costs only itself.
            Faults.Report(error, this, path);
        }
        finally
        {
            // Must happen on every way out, since PrePlayCommonEffect waits for zero.
            preloadCount--;
        }
    }

    /// <summary>Everything plays for a moment behind the curtain.</summary>
    async Task PrePlayCommonEffect(CancellationToken token)
    {
        if (isPrePlay)
            return;
        if (EffectManager.IsValid)
            await Task.WhenAll(sharedIds.Concat(laterIds).Select(LoadShared));
        await Wait.Until(() => preloadCount == 0, token);
        asked.Watch();
        // One copy of each kind is enough for a first play, and pools without a particle effect
        // drop out. The array holds on to this choice, as the pool may change during the wait
        // below.
        var own = pool.Values.Select(static effects => effects.First).OfType<ParticleEffect>().ToArray();
        foreach (var effect in own)
            effect.Play();
        // ToArray makes the query run now and only once; left lazy, the loop below would play
        // everything again.
        var shared = sharedIds.Select(id => PlayShared(id, PoolRootTransform, Vector3.Zero)).OfType<ParticleEffect>().ToArray();
        // Unscaled, so that it also passes while the game's time stands still.
        await Wait.UnscaledSeconds(PrePlayTime, token);
        // What was destroyed during the wait is left out. Pooled effects are switched off to lie
        // ready, while the shared ones are ended with Stop.
        foreach (var effect in own.Where(static effect => effect.IsAlive()))
        {
            effect.Clean();
            effect.Owner.SetActive(false);
        }
        foreach (var effect in shared.Where(static effect => effect.IsAlive()))
        {
            effect.Clean();
            effect.Stop();
        }
        // Set only at the very end, so a run that was broken off is repeated by the next Init.
        isPrePlay = true;
    }

    /// <summary>
    /// Catches its own errors, so that one failed effect doesn't bring down the WhenAll over all of
    /// them.
    /// </summary>
    static async Task LoadShared(int id)
    {
        try
        {
            await EffectManager.I.Preload(id);
        }
        catch (Exception error)
        {
            Faults.Report(error, EffectManager.I, CreateAssetPath(id));
        }
    }
}
