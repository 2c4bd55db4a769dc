/*
 * Shows what a group brings: a shine for each reward, an icon on it, a count, and the matching
 * signs in the header. PlayCreateItemEffect is the main path; it dims the board, holds the closing
 * effect back, picks a place and then shows the rewards one after another.
 * PlayGoldTicketCreateItemEffect lays out single icons in rings instead. Both find their places
 * through SubPointsFor, and the icons under createItemRootObj tell later calls whether something
 * is still on show. The tables must have been made by MakeTables before.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;
using Motion = Mewkin2.UIPuzzleCreateItemEffect.TweenAnimType;

namespace Mewkin2.Puzzle;

// Shows all that a group brings at once, in the middle of the screen.
public sealed partial class PuzzleEffectManager
{
    /// <summary>
    /// Every odd ring is turned back by one third of a step, so that its icons don't line up with
    /// those of the even rings.
    /// </summary>
    const int CreateItemAngleOffsetCoef = 3;

    /// <summary>So many icons lie in the first rings of a circle.</summary>
    static readonly int[] CreateItemGroupCount = [1, 7, 19, 37, 61, 91, 127, 169, 217, 271, 331];

    public SceneObject createItemBackRootObj = null!;
    public SceneObject createItemPointRootObj = null!;

    /// <summary>By how many rewards are shown.</summary>
    public SceneObject[] createItemSubPointRootObj = [];

    public UIPuzzleGainItemCount gainItemCountTemplate = null!;
    public SceneObject createRewardCountObj = null!;
    public Label createRewardCountText = null!;
    public SceneObject headerRewardIconImageRootObj = null!;
    public Image headerRewardIconImage = null!;

    ThresholdTable createItemBackEffectIds = null!;
    TweenAnimationPlayer? backPlayer;
    /// <summary>
    /// Not null while a conversion is running, which tells the next one that there is something to
    /// cancel.
    /// </summary>
    CancellationTokenSource? conversionCts;
    int tempCreateItemPointIndex;

    /// <summary>
    /// Delays are divided by this, so a config value near zero counts as 1. At speed 2 a delay of
    /// 0.4 becomes 0.2.
    /// </summary>
    static float SpeedOnAuto
        => UIManager.I.IsAutoPlay && Data.PuzzleConfig.CreateItemSpeedOnAuto > 0.001f ? Data.PuzzleConfig.CreateItemSpeedOnAuto : 1f;

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>
    /// Searches the scene and not createItemEffectList, so icons from the circle count too. The
    /// query runs anew on each use.
    /// </summary>
    IEnumerable<UIPuzzleCreateItemEffect> ShownItems
        => createItemRootObj.FindAll<UIPuzzleCreateItemEffect>(inactive: true).Where(static icon => icon.IsInUse);

    /// <summary>
    /// Entry n - 1 holds the layout for n rewards, and the last one serves all greater numbers:
    /// with three layouts, five rewards use index 2. The number must be at least 1, which both
    /// callers check. They pair rewards with points by Zip, so rewards beyond the last point aren't
    /// shown.
    /// </summary>
    Vector2[] SubPointsFor(int rewards)
        => createItemSubPointRootObj.Length == 0
            ? []
            : [.. createItemSubPointRootObj[Math.Min(rewards, createItemSubPointRootObj.Length) - 1].Transform.Children.Select(
                static point => Flat(point.LocalPosition))];

    public async Task PlayCreateItemEffect(CombinationEvent e, Vector2 position, CancellationToken token)
    {
        var rewards = e.DataList;
        if (rewards.Length == 0)
            return;
        PlayCreateBgAnimation();
        WaitClearEffect(token).Forget();
        var isMulti = rewards.Length > 1;
        if (isMulti)
            PlayShared(
                EffectId.Puzzle_CreateItem_Background_Twinkle, createItemBackRootObj.Transform, UIManager.I.LayerRoot.Position,
                isWorld: true);
        // Asked for before any icon of this group is set up; otherwise the group would see its own
        // icons as older ones and move on.
        var anchor = GetCreateItemPointIndex();
        foreach (var (reward, point) in rewards.Zip(SubPointsFor(rewards.Length)))
        {
            // Several rewards at once all get the same background, so the move to the first anchor
            // for the largest one concerns a single reward only.
            var background = GetCreateItemBGEffect(reward.GetRewardCount(), isMulti);
            if (background == EffectId.Puzzle_CreateItem_Background_Max)
                anchor = 0;
            var place = position + Flat(createItemPointRootObj.Transform.Child(anchor).LocalPosition) + point;
            // Declared inside the loop, so each reward has its own flag and MakeRoom watches only
            // its own shine.
            var isOver = false;
            var shine = PlayShared(background, createItemBackRootObj.Transform, At(place), isWorld: true, () => isOver = true);
            await Wait.Seconds(Data.PuzzleConfig.CreateItemDelay / SpeedOnAuto, token);
            // Searched after the delay, because an icon that was free before may be taken by now.
            // Without a free one the shine and the count still appear.
            var icon = createItemEffectList.Find(static icon => !icon.IsInUse);
            icon?.SetUp(
                UIPuzzleCreateItemEffect.Type.Bonus, UIPuzzleCreateItemEffect.GetTweenAnimTypeByBgEffectId(background), place,
                default, isReset: true, isCreate: true);
            if (!UIManager.I.IsAutoPlay)
                PlayGainItemCount(reward.GetRewardCount(), background, place);
            else if (icon is not null)
                MakeRoom(icon, shine, () => isOver, token).Forget();
        }
    }

    /// <summary>While the board plays by itself, an older reward gives way to the next one.</summary>
    async Task MakeRoom(UIPuzzleCreateItemEffect icon, ParticleEffect? shine, Func<bool> isOver, CancellationToken token)
    {
        // If the shine ends first, the loop ends and the icon stays.
        for (var time = 0f; !isOver(); time += Time.deltaTime)
        {
            var shown = ShownItems.Count();
            // Gives way only if others are shown and its sibling index isn't that of the last one:
            // with 3 shown, index 2 stays. The icon came one delay after its shine, which the time
            // limit takes into account. With 1 second on auto, a delay of 0.4 and speed 2, it may
            // leave after 0.8, a full second after the shine began.
            if (shown > 1 && icon.Transform.SiblingIndex + 1 != shown
                && time >= Data.PuzzleConfig.CreateItemTimeOnAuto - Data.PuzzleConfig.CreateItemDelay / SpeedOnAuto)
            {
                // The shine may be missing or already destroyed.
                shine.OrNull()?.Clean();
                icon.Stop();
                return;
            }
            await Wait.NextFrame(token);
        }
    }

    public async Task PlayGoldTicketCreateItemEffect(CombinationEvent e, Vector2 position, CancellationToken token)
    {
        if (e.DataList.Length == 0)
            return;
        await Wait.Seconds(Data.PuzzleConfig.CreateItemGoldEffectDelay, token);
        PlayShared(EffectId.Puzzle_CreateItem_Background_Gold, createItemBackRootObj.Transform, Vector3.Zero);
        await Wait.Seconds(Data.PuzzleConfig.CreateItemDelay, token);
        // Awaited, so the rings of one reward are laid out before the next begins.
        foreach (var (reward, point) in e.DataList.Zip(SubPointsFor(e.DataList.Length)))
            await CreateItemCircleEffect(reward, position + point, isGoldTicket: true, token);
    }

    /// <summary>
    /// One icon for each unit, in rings around the first. Angle 0 is up. What doesn't fit into the last ring isn't shown.
    /// </summary>
    public async Task CreateItemCircleEffect(IPuzzleRewardData reward, Vector2 position, bool isGoldTicket, CancellationToken token)
    {
        var type = isGoldTicket ? UIPuzzleCreateItemEffect.Type.GoldTicket : UIPuzzleCreateItemEffect.Type.Bonus;
        var ring = 0;
        for (var i = 0; i < reward.GetRewardCount() && ring < CreateItemGroupCount.Length; i++)
        {
            // Any inactive icon under the root will do, and a missing one is copied without being
            // added to createItemEffectList.
            var icon = createItemRootObj.FindAll<UIPuzzleCreateItemEffect>(inactive: true)
                .FirstOrDefault(static icon => !icon.Owner.ActiveSelf)
                ?? createItemTemplate.Owner.Copy(createItemRootObj.Transform).Get<UIPuzzleCreateItemEffect>()!;
            // Must be active before the next round, or the search above would find the same icon
            // again.
            icon.Owner.SetActive(true);
            icon.SetUp(type, Motion.RadialLv1, position + PlaceInCircle(i, ring), new(1, 1), isReset: true, isCreate: true);
            // The group counts are running totals. Of 10 units, the first lies in the middle, the
            // next six fill ring 1 and the last three begin ring 2; a pause follows each full
            // ring. After 331 icons there is no ring left and the loop ends.
            if (i + 1 < CreateItemGroupCount[ring])
                continue;
            ring++;
            await Wait.Seconds(Data.PuzzleConfig.CreateItemNextInterval, token);
        }
    }

    static Vector2 PlaceInCircle(int index, int ring)
    {
        if (ring == 0)
            return Vector2.Zero;
        // Ring 1 has 7 - 1 = 6 icons, 60 degrees apart and turned back by 20, so index 1 lies at
        // -20 and index 2 at 40. Ring 2 has 12, 30 degrees apart, and begins at 0. The middle
        // returned earlier because it has no ring before it.
        var step = 360f / (CreateItemGroupCount[ring] - CreateItemGroupCount[ring - 1]);
        var angle = step * (index - CreateItemGroupCount[ring - 1]) - (ring % 2 == 1 ? step / CreateItemAngleOffsetCoef : 0f);
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180f);
        // Sine for x and cosine for y make 0 point up and growing angles turn to the right. The
        // radius grows evenly with the ring.
        return new Vector2(sin, cos) * Data.PuzzleConfig.CreateItemPosOffsetValue * ring;
    }

    /// <summary>Rewards that come while others are still shown go to the next place.</summary>
    public int GetCreateItemPointIndex()
        => tempCreateItemPointIndex = ShownItems.Any()
            ? (tempCreateItemPointIndex + 1) % Math.Max(1, createItemPointRootObj.Transform.ChildCount)
            : 0;

    /// <summary>
    /// 0 where the table has nothing for the count.
    /// </summary>
    public int GetCreateItemBGEffect(int count, bool isMulti)
        => isMulti ? EffectId.Puzzle_CreateItem_Background_Multi : createItemBackEffectIds.Find(count) ?? 0;

    public int PlayCreateItemBGEffect(int count, Vector2 position, bool isMulti)
    {
        var id = GetCreateItemBGEffect(count, isMulti);
        PlayShared(id, createItemBackRootObj.Transform, At(position), isWorld: true);
        return id;
    }

    /// <summary>Dims the board for as long as the background's own motion says.</summary>
    public void PlayCreateBgAnimation()
    {
        // Looked up on first use; from then on a motion that still runs is stopped before it
        // starts anew.
        if (backPlayer is null)
            backPlayer = createItemBackRootObj.Get<TweenAnimationPlayer>();
        else
            backPlayer.Stop();
        if (backPlayer is null || createItemBackRootObj.Find<Image>(inactive: true) is not { } picture)
            return;
        var board = UIManager.I.LayerRoot;
        picture.Owner.SetActive(true);
        (picture.Rect.Size, picture.Transform.Position) = (board.Size, board.Position);
        // The picture was switched on above and is switched off only when the motion completes.
        backPlayer.CreateSequence(
            0, new CreateSequenceParameter { timeScale = 1f / SpeedOnAuto })?.OnComplete(() => picture.Owner.SetActive(false));
    }

    public void PlayGainItemCount(int count, int bgEffectId, Vector2 position)
        => FreeCopy(gainRootObj, gainItemCountTemplate).Show(count, bgEffectId, position);

    public async Task PlayCreateItemRatingConversionEffect(int count, Vector2 position, CancellationToken token)
    {
        if (!ratingConversion.CheckEnable(count))
            return;
        // An older conversion is stopped and its display reset before the new one uses the same
        // objects.
        if (conversionCts is { } running)
        {
            running.Cancel();
            ratingConversion.CancelAnimation();
        }
        var mine = conversionCts = new CancellationTokenSource();
        await ratingConversion.StartAnimation(count, position.X, position.Y, mine.Token);
        await ratingConversion.EndAnimation(mine.Token);
        conversionCts = null;
    }

    public async Task WaitCreateItemRatingConversionEffect(CancellationToken token)
        => await Wait.Until(() => !ratingConversion.IsConversion, token);

    public void PlayHeaderAddRewardEffect(Vector2 position, Vector2 iconPosition, int count)
    {
        // A count equal to the Lv3 value is still small; with 20 there, 21 is the first big one.
        var isBig = count > Data.PuzzleConfig.CreateItemBGEffectCountLv3;
        PlayOneShotForUI(
            isBig ? EffectId.Puzzle_CreateItem_Header_L : EffectId.Puzzle_CreateItem_Header_S, null, At(position), isWorld: true);
        PlayOneShotForUI(
            isBig ? EffectId.Puzzle_CreateItem_HeaderIcon_L : EffectId.Puzzle_CreateItem_HeaderIcon_S, null, At(iconPosition),
            isWorld: true);
        // The icon moves only while ShowHeaderRewardIcon has it on show.
        if (headerRewardIconImageRootObj.Active)
            headerRewardIconImageRootObj.Get<SimpleTweenSequencePlayer>()?.Play(0);
    }

    public async Task ShowHeaderRewardIcon(Reward reward, Vector2 position, float waitTime, CancellationToken token)
    {
        await Wait.Seconds(waitTime, token);
        new LatestIcon().Load(reward, sprite =>
        {
            headerRewardIconImageRootObj.SetActive(true);
            headerRewardIconImageRootObj.Transform.Position = At(position);
            headerRewardIconImage.Transform.LocalScale = Vector3.One;
            headerRewardIconImage.DrawSprite(sprite);
            UIManager.I.Header.ShowRewardItemIcon(reward.Id, false);
        });
    }

    public async Task HideHeaderRewardIcon(Reward reward, float waitTime, CancellationToken token)
    {
        await Wait.Seconds(waitTime, token);
        headerRewardIconImageRootObj.SetActive(false);
        UIManager.I.Header.ShowRewardItemIcon(reward.Id, true);
    }

    public void PlayCreateRewardCount(Vector2 position, int count)
    {
        createRewardCountObj.SetActive(true);
        createRewardCountObj.Transform.Position = At(position);
        createRewardCountText.Text = count.ToString();
        // The count hides itself at the end of its motion, so callers needn't.
        createRewardCountObj.Get<SimpleTweenSequencePlayer>()?.Play(
            new TweenAnimationPlayParameter { onEnd = () => createRewardCountObj.SetActive(false) });
    }
}
