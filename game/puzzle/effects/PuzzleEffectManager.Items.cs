/*
 * Handles the icons that a vanished group leaves behind, from their making to their flight to the
 * header, along with the counts and effects around them. CreateItemPreload fills
 * createItemEffectList, CreateItemEffect takes a free icon from it and sets it up on a cell, and
 * PlayCreateItemMoveToHeader gathers the icons in use and sends them off or lets them burst.
 * IsInUse on each icon is the state that ties these steps together. MakeTables has to run before
 * anything picks an effect by a count, since the tables are null until then.
 */
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// Every piece of a group leaves an item behind, which flies to the header.
public sealed partial class PuzzleEffectManager
{
    public SceneObject createItemRootObj = null!;
    public UIPuzzleCreateItemEffect createItemTemplate = null!;

    /// <summary>One for each size of what a group brings.</summary>
    public SceneObject[] createItemRatingRootObj = [];

    public UIPuzzleAddRewardImageCount addRewardCount = null!;
    public UIPuzzleDeleteImageCount deleteCount = null!;

    /// <summary>
    /// Only CreateItemPreload adds to this list, so its length is the most icons that
    /// CreateItemEffect can have out at once. Copies made by CreateItemCircleEffect lie under the
    /// same root but not in here.
    /// </summary>
    readonly List<UIPuzzleCreateItemEffect> createItemEffectList = [];
    ThresholdTable createItemRatingEffectIds = null!, createItemPieceDeleteEffectIds = null!, headerMoveIconEffectIds = null!;
    AudioHandler? seHandler;
    CancellationTokenSource? addRewardFinishCts;

    /// <summary>All items of a group are on their way; says how many pieces it had.</summary>
    public event Action<int>? OnPlayLastItemMoveToHeader;

    void MakeTables()
    {
        var config = Data.PuzzleConfig;
        int[] backgrounds =
        [
            EffectId.Puzzle_CreateItem_Background_SS, EffectId.Puzzle_CreateItem_Background_S,
            EffectId.Puzzle_CreateItem_Background_M, EffectId.Puzzle_CreateItem_Background_L,
            EffectId.Puzzle_CreateItem_Background_Max,
        ];
        // Two fields share this table, and two share the next one, so a changed step in the config
        // moves both users: here the shine behind a reward and the rating, below the link appeal
        // and the piece deletion.
        createItemBackEffectIds = createItemRatingEffectIds = ThresholdTable.Of(config.CreateItemBGEffectCounts, backgrounds);
        linkAppealEffectIds = createItemPieceDeleteEffectIds = ThresholdTable.Of(config.LinkRatingEffectPieceCount, [
            .. Enumerable.Range(EffectId.Puzzle_CreateItem_DeletePiece_Lv1, 5),
        ]);
        int[] trails =
        [
            config.CreateItemHeaderMoveEffectPieceCountLv1, config.CreateItemHeaderMoveEffectPieceCountLv2,
            config.CreateItemHeaderMoveEffectPieceCountLv3, config.CreateItemHeaderMoveEffectPieceCountLv4,
            config.CreateItemHeaderMoveEffectPieceCountLv5,
        ];
        // Six trails stand against five counts. Their ids are taken as a run from Lv1, so they
        // must stay consecutive; PreloadWithIcon counts through them in the same way.
        headerMoveIconEffectIds = ThresholdTable.Of(trails, [.. Enumerable.Range(EffectId.Puzzle_CreateItem_Trail_Lv1, 6)]);
    }

    void CreateItemPreload(PuzzlePiece? mainPiece)
    {
        // Without a main piece that is an item, or without a board view, no copies are added.
        // Otherwise there is one icon for each such piece on the board.
        var wanted = mainPiece is { IsItem: true } && UIManager.BoardView is { } view ? view.GetPieceCount(mainPiece.PuzzlePieceType) : 0;
        while (createItemEffectList.Count < wanted)
            createItemEffectList.Add(createItemTemplate.Owner.Copy(createItemRootObj.Transform).Get<UIPuzzleCreateItemEffect>()!);
        // Older icons are set up again too, so that none keeps the main piece of an earlier call.
        foreach (var icon in createItemEffectList)
        {
            icon.Owner.SetActiveCheck(true);
            icon.Init(mainPiece);
        }
    }

    public UIPuzzleCreateItemEffect? CreateItemRadialEffect(CanvasUIPuzzleCell cell, int deleteCount, bool isCreate)
    {
        // The fifth radial motion is followed by its loop, started without a reset so that it
        // carries on from where the first one ended. The other motions simply end.
        var motion = UIPuzzleCreateItemEffect.GetTweenRadialId(deleteCount);
        return CreateItemEffect(motion, cell, isGoldTicket: false, isStop: false, isCreate,
            motion == UIPuzzleCreateItemEffect.TweenAnimType.RadialLv5
                ? static icon => icon.PlayTween(UIPuzzleCreateItemEffect.TweenAnimType.RadialLv5Loop, isReset: false)
                : null);
    }

    public UIPuzzleCreateItemEffect? CreateItemEffect(
        UIPuzzleCreateItemEffect.TweenAnimType motion, CanvasUIPuzzleCell cell, bool isGoldTicket, bool isStop, bool isCreate,
        Action<UIPuzzleCreateItemEffect>? onComplete = null)
    {
        // Nothing is copied here: once all icons are in use the caller gets null and the cell goes
        // without one.
        if (createItemEffectList.Find(static icon => !icon.IsInUse) is not { } free)
            return null;
        // The newest icon lies in front. The order of siblings also decides who flies first in
        // PlayCreateItemMoveToHeader.
        free.Transform.SetAsLastSibling();
        var place = cell.Transform.Position;
        free.SetUp(
            isGoldTicket ? UIPuzzleCreateItemEffect.Type.GoldTicket : UIPuzzleCreateItemEffect.Type.Bonus, motion,
            new(place.X, place.Y), cell.Position, isStop, isCreate, onComplete);
        return free;
    }

    /// <summary>Lower ones lie over higher ones, as if the board leaned back.</summary>
    public void SortCreateItem(Net.PuzzleBoard board)
    {
        // Each icon goes to the end in turn, so the highest key ends up in front. With 7 rows,
        // cell (0, 6) gives -6, (0, 0) gives 0 and (1, 6) gives 1: columns follow one another
        // without mixing, as long as y stays below RowNum, and within a column a smaller y lies in
        // front.
        foreach (var icon in createItemEffectList.Where(static icon => icon.IsInUse)
            .OrderBy(icon => icon.BoardPosition.x * board.RowNum - icon.BoardPosition.y))
            icon.Transform.SetAsLastSibling();
    }

    public void PlayCreateItemRatingEffect(int count, Vector2 position)
    {
        // The index of the step picks both the effect and the root it plays under. A count below
        // the table, or a level that has no root, shows nothing.
        if (createItemRatingEffectIds.IndexOf(count) is >= 0 and var level && level < createItemRatingRootObj.Length)
            PlayShared(createItemRatingEffectIds.Find(count)!.Value, createItemRatingRootObj[level].Transform, Vector3.Zero);
    }

    public void SetPieceDeletePosRoot(int count) => deleteCount.SetPositionRoot(count);

    public async Task PlayPieceDeleteCount(Vector2 position, int count, CancellationToken token)
    {
        await Wait.Seconds(Data.PuzzleConfig.CreateItemDeleteCountDelay, token);
        deleteCount.Show(position, count);
    }

    public async Task PlayPieceDeleteCountFinish(Vector2 position, int count, int totalCount, CancellationToken token)
    {
        // The same delay as in PlayPieceDeleteCount, so that a finish asked for after a count
        // doesn't overtake it.
        await Wait.Seconds(Data.PuzzleConfig.CreateItemDeleteCountDelay, token);
        await Wait.For(done => deleteCount.PlayFinishTween(position, count, totalCount, done), token);
        deleteCount.Stop();
    }

    /// <summary>Sends what a group left to the header. It always ends, with or without icons that can fly.</summary>
    public async Task PlayCreateItemMoveToHeader(Reward? reward, int deleteCellCount, Action? onComplete, CancellationToken token)
    {
        // Read from the scene and not from createItemEffectList, because the order of siblings
        // matters and the circle's own copies must come along. Reversed, the icon that lies in
        // front goes first.
        var flying = createItemRootObj.Transform.Children.Select(static child => child.Owner.Get<UIPuzzleCreateItemEffect>())
            .OfType<UIPuzzleCreateItemEffect>().Where(static icon => icon.IsInUse).Reverse().ToArray();
        var flight = new Flight(this, reward, deleteCellCount, flying.Count(static icon => icon.IsCreateItem));
        try
        {
            if (reward is not null)
                await flight.Send(flying, token);
            else
                foreach (var icon in flying)
                    EndInPlace(icon, token).Forget();
            // Raised once the sending is over, but before the last icon has arrived.
            OnPlayLastItemMoveToHeader?.Invoke(deleteCellCount);
            await Wait.Until(() => flight.HasArrived, token);
        }
        finally
        {
            // Runs on cancellation and on errors as well, so a caller that waits for onComplete
            // isn't left hanging.
            flight.Silence();
            onComplete?.Invoke();
        }
        // The caller has had its onComplete by now; only the task itself lasts until the
        // background has come to rest.
        await Wait.Until(() => bgScrollEffect.IsEndEffect, token);
    }

    /// <summary>An icon that stands for nothing bursts where it is.</summary>
    async Task EndInPlace(UIPuzzleCreateItemEffect icon, CancellationToken token)
    {
        icon.PlayTween(UIPuzzleCreateItemEffect.TweenAnimType.Delete, isReset: true);
        await Wait.Seconds(Data.PuzzleConfig.CreateItemHeaderMoveEffectDelay, token);
        // The position is read after the delay, so the burst appears where the icon is by then. It
        // is scaled like the pieces to match the size of the board.
        if (PlayShared(
            EffectId.Puzzle_CreateItem_DeleteOnly, poolForegroundRootObj.Transform, icon.Transform.Position,
            isWorld: true) is { } burst)
            burst.Transform.LocalScale = new Vector3(UIManager.I.Manager.Board.PieceScale);
    }

    public int GetCreateItemPieceDeleteEffectId(int count) => createItemPieceDeleteEffectIds.Find(count) ?? 0;

    public ParticleEffect? PlayCreateItemParticleEffect(int count, Transform parent)
        => headerMoveIconEffectIds.Find(count) is { } id ? PlayOneShotForUI(id, parent, Vector3.Zero, isWorld: false) : null;

    public void PlayAddRewardCount(Vector2 position, int count, float time, bool isFinish)
    {
        // An earlier finish could still end the count that is about to start, so it is cancelled
        // and the display stopped first. The field also stays set after a finish that ran through.
        if (addRewardFinishCts is { } finishing)
        {
            finishing.Cancel();
            addRewardFinishCts = null;
            addRewardCount.Stop();
        }
        addRewardCount.StartAddAnimation(position, count, time);
        if (isFinish)
            addRewardCount.Finish(null, (addRewardFinishCts = new CancellationTokenSource()).Token).Forget();
    }

    /// <summary>
    /// Bound to the manager's life through DestroyToken, and it leaves addRewardFinishCts alone.
    /// </summary>
    public void FinishAddRewardCount() => addRewardCount.Finish(null, DestroyToken).Forget();
}
