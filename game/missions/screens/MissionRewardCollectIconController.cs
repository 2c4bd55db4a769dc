/*
 * Animates a mission's reward from a place on the field to its counter, menu or shop. Play chooses
 * a routine by the kind of reward and ends when that routine has ended. Items, coins, rubies and
 * houses go through With, which brings in the needed part of the main screen first and counts its
 * users, so overlapping rewards don't hide it from each other. Tickets have a counter and
 * transition of their own, and fly as UIMissionRewardCollectIcon objects that are reused once they
 * have switched themselves off.
 */
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The rewards of a mission fly from whoever gives them to where the player keeps them.</summary>
public sealed class MissionRewardCollectIconController : Component
{
    /// <summary>Seconds between two icons, for the first count, and for what still rings afterwards.</summary>
    const float CollectIconAnimationWait = 0.15f, CountUpAnimationBaseDuration = 0.2f, CoinTime = 1, CoinInterval = 0.1f;

    /// <summary>Seconds after which an icon counts as lost on its way.</summary>
    const float Patience = 6;

    public UIMissionRewardCollectIcon missionRewardCollectIcon = null!;
    public RectTransform missionRewardCollectIconRoot = null!, ticketIconRectTransform = null!;
    public UITransitionBase ticketUITransition = null!;
    public UIExItemCount uiExItemCount = null!;
    public float IconScale = 3;

    /// <summary>The parts of the main screen that are wanted.</summary>
    public TransitionAnchor visible;

    /// <summary>
    /// Grows when no icon is idle. With a flight of 1.7 seconds and a start every 0.15, a long run
    /// needs twelve, since the first is free again before the thirteenth starts.
    /// </summary>
    readonly List<UIMissionRewardCollectIcon> missionRewardCollectIcons = [];

    /// <summary>
    /// Calls of Play under way, overlapping ones included. It rises before the first wait and falls
    /// in a finally, so a cancelled or failed reward doesn't stay counted.
    /// </summary>
    public int PlayingCount { get; private set; }

    static UIGameTop Top => GameUI.I.Top;

    /// <param name="reward">Of any kind; most just come.</param>
    /// <param name="loopCount">How many icons fly, where several do.</param>
    /// <param name="fromPosition">On the field.</param>
    /// <param name="tickets">What the counter of tickets shows.</param>
    /// <param name="cancellation">Nobody watches any more.</param>
    public async Task Play(
        Reward reward, int loopCount, Vector3 fromPosition, IExItemData[]? tickets, CancellationToken cancellation = default)
    {
        PlayingCount++;
        try
        {
            // The time from first icon to last, plus the first count: five icons give 4 * 0.15 +
            // 0.2 = 0.8 seconds.
            var duration = (loopCount - 1) * CollectIconAnimationWait + CountUpAnimationBaseDuration;
            // Tickets without counter data miss their arm because of its condition, and end at
            // once like the kinds not listed.
            await (reward.Type switch
            {
                ItemCategory.Item => ShowItem(reward, fromPosition, duration, cancellation),
                ItemCategory.Coin => ShowCoins(fromPosition, loopCount, duration, cancellation),
                ItemCategory.FreeStarRuby => ShowRubies(reward, fromPosition, cancellation),
                ItemCategory.LotteryTicket when tickets is { Length: > 0 } => ShowTickets(
                    fromPosition, loopCount, tickets, duration, cancellation),
                ItemCategory.Facility => ShowFacility(reward, fromPosition, cancellation),
                _ => Task.CompletedTask,
            });
        }
        finally
        {
            PlayingCount--;
        }
    }

    /// <summary>Several rewards may want the same part; it goes with the last of them.</summary>
    async Task With(TransitionAnchor part, Func<Task> show, CancellationToken cancellation)
    {
        // Counted before the wait, so that a reward ending meanwhile sees that the part is still
        // wanted. Two coin rewards bring the header to 2; the first to end leaves 1 and the header
        // stays, the second leaves 0 and clears its flag.
        users[part] = users.GetValueOrDefault(part) + 1;
        await ChangeVisible(visible |= part, cancellation);
        try
        {
            await show();
        }
        finally
        {
            if (--users[part] == 0)
                visible &= ~part;
            // After cancellation the count and the flags are still put right, but the screen is
            // left alone.
            if (!cancellation.IsCancellationRequested && GameUI.IsValid)
                await ChangeVisible(visible, cancellation);
        }
    }

    readonly Dictionary<TransitionAnchor, int> users = [];

    static async Task ChangeVisible(TransitionAnchor parts, CancellationToken cancellation)
    {
        var (isDone, until) = (false, Clock.Now + Patience);
        Top.ChangeVisible(parts, () => isDone = true);
        // Goes on after six seconds even if the main screen hasn't reported back, so a lost
        // callback doesn't hold up the reward.
        await Wait.Until(() => isDone || Clock.Now > until, cancellation);
    }

    Task ShowItem(Reward reward, Vector3 from, float duration, CancellationToken cancellation) => With(TransitionAnchor.Menu, async () =>
    {
        if (await reward.LoadIconAsync(cancellation: cancellation) is { } icon)
            Top.ItemInventory.ShowItem(ItemCategory.Item, from, icon, isForceShow: true, startScale: IconScale);
        // The flight isn't awaited, so this wait is what keeps the menu in view: 1.8 seconds for
        // five icons. Without an icon nothing flies, but the time passes all the same.
        await Wait.Seconds(CoinTime + Math.Max(0, duration), cancellation);
    }, cancellation);

    Task ShowCoins(Vector3 from, int count, float duration, CancellationToken cancellation) => With(TransitionAnchor.Header, async () =>
    {
        await ShowCoin(from, count, CountUp, cancellation);
        // The last coin to land starts a count of CoinTime, so the header has to stay at least
        // that long.
        await Wait.Seconds(Math.Max(duration, CoinTime), cancellation);

        static void CountUp()
        {
            Top.Header.IsDisableUpdateCoinAmount = false;
            Top.Header.UpdateCoinNum(isAnimation: true, CoinTime);
        }
    }, cancellation);

    /// <summary>One after the other, and ends when the last one is there.</summary>
    public async Task ShowCoin(Vector3 from, int count, Action? onPostAnim, CancellationToken cancellation = default)
    {
        // The limit allows for the launches too: ten coins take one second to start, which gives
        // seven in all. A count of zero starts nothing and ends at once.
        var (left, until) = (count, Clock.Now + Patience + count * CoinInterval);
        for (var i = 0; i < count; i++)
        {
            Top.Header.ShowCollectCoinIcon(from, isScreenPos: false, () =>
            {
                left--;
                Top.Header.DelayedPlayCoinCollectSE();
                onPostAnim?.Invoke();
            });
            await Wait.Seconds(CoinInterval, cancellation);
        }
        await Wait.Until(() => left <= 0 || Clock.Now > until, cancellation);
    }

    Task ShowRubies(Reward reward, Vector3 from, CancellationToken cancellation) => With(TransitionAnchor.Header, async () =>
    {
        var icon = await reward.LoadIconAsync(cancellation: cancellation);
        // Cancelling ends the waiting here; it isn't passed on to the arrival itself.
        await Top.Header.ShowArrival(reward, icon, from).WaitAsync(cancellation);
    }, cancellation);

    /// <summary>
    /// The given tickets already include the new ones. With 12 of them and 3 flying, the counter
    /// opens at 9 and counts up to 12 after the last has landed; the lower bound keeps it from
    /// opening below zero.
    /// </summary>
    async Task ShowTickets(Vector3 from, int count, IExItemData[] tickets, float duration, CancellationToken cancellation)
    {
        // Those that fly come on top of what the player had.
        uiExItemCount.UpdateTicket(
            new UserLotteryTicket { Amount = Math.Max(0, tickets.Sum(static ticket => ticket.ItemAmount) - count) }, 0, 0f);
        await Run(ticketUITransition.CanShow, ticketUITransition.Show, cancellation);
        try
        {
            for (var i = 0; i < count; i++)
            {
                ShowCollectIcon(from, CommonUI.I.LotteryTicketSprite);
                await Wait.Seconds(CollectIconAnimationWait, cancellation);
            }
            // A full flight, counted from 0.15 seconds after the last start, so that icon is home
            // before the number moves.
            await Wait.Seconds(UIMissionRewardCollectIcon.AnimationTimeTotal, cancellation);
            uiExItemCount.UpdateTicket(tickets, 0, duration);
            await Wait.Seconds(duration + UIMissionRewardCollectIcon.AnimationReverberationTime, cancellation);
        }
        finally
        {
            if (!cancellation.IsCancellationRequested)
                await Run(ticketUITransition.CanHide, ticketUITransition.Hide, cancellation);
        }
    }

    static async Task Run(bool canRun, Action<UITransitionBase.OnCompleteTransotion> way, CancellationToken cancellation)
    {
        // A transition that can't run wouldn't be worth waiting for, so its step is skipped.
        if (!canRun)
            return;
        await Wait.For(done => way(done.Invoke), cancellation);
    }

    /// <summary>A house isn't there yet: the shop can be asked for it from now on.</summary>
    async Task ShowFacility(Reward reward, Vector3 from, CancellationToken cancellation)
    {
        // Checked before With, so the left part isn't brought in when there is nothing to show.
        if (UserUnlockedGameFeature.IsLocked(GameFeature.ItemShop)
            || ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, reward.Id)) is not { } facility)
            return;
        await With(TransitionAnchor.Left, async () =>
        {
            var icon = await facility.LoadIconOrNone(cache: true, cancellation);
            await Top.ItemInventory.ShowIconMoveToShop(
                ItemCategory.Facility, icon, from, IconScale, reward.Amount, isForce: true, cancellation);
        }, cancellation);
    }

    public void ShowCollectIcon(Vector3 fromPosition, Sprite? sprite)
    {
        // The start is a point on the field and has to be turned into a screen position, while the
        // target already belongs to the interface.
        GetOrCreateCollectIcon()
            .Show(new Vector3(CameraManager.I.Main.OnScreen(fromPosition), 0), ticketIconRectTransform.Position, sprite);
    }

    /// <summary>
    /// An icon counts as free while inactive, so the caller has to Show it before asking again, or
    /// the same one is handed out twice.
    /// </summary>
    UIMissionRewardCollectIcon GetOrCreateCollectIcon()
    {
        if (missionRewardCollectIcons.Find(static icon => !icon.IsActive) is { } free)
            return free;
        var made = Utility.Instantiate(missionRewardCollectIcon, missionRewardCollectIconRoot);
        missionRewardCollectIcons.Add(made);
        return made;
    }
}

/// <summary>A ticket on its way: it hops out, waits to be seen, and spins home.</summary>
public sealed class UIMissionRewardCollectIcon : Component
{
    const float ToPosDuration = 0.2f, ShowTime = 1, ToTargetDuration = 0.5f, ToTargetRotation = 720;
    /// <summary>
    /// 0.2 + 1 + 0.5 = 1.7 seconds. ShowTickets waits by this sum, so it has to match the steps of
    /// the sequence in Show.
    /// </summary>
    public const float AnimationTimeTotal = ToPosDuration + ShowTime + ToTargetDuration, AnimationReverberationTime = 0.4f;

    /// <summary>How high it hops, and how far aside, in its own heights.</summary>
    const float ToPosJumpHeight = 0.5f, ToTargetJumpHeight = 1;

    static readonly Vector3 ToTargetScale = new(0.5f, 0.5f, 1);

    Image icon = null!;

    public bool IsActive => Owner.ActiveSelf;

    protected override void OnCreate()
    {
        icon = Get<Image>()!;
        Hide(isPlaySE: false);
    }

    public void Show(Vector3 fromPos, Vector3 targetPos, Sprite? sprite)
    {
        Owner.SetActive(true);
        icon.Sprite = sprite;
        // The parent's scale is used because the icon's own is being animated. A height of 100
        // under a scale of 0.5 gives 50: the icon hops 25 aside with a peak of 25, and flies home
        // in an arc 50 high.
        var size = Owner.RectTransform.Size.Y * Transform.Parent!.LossyScale.Y;
        var aside = fromPos + new Vector3(ToPosJumpHeight * size, 0, 0);
        (Transform.Position, Transform.LocalRotation, Transform.LocalScale) = (fromPos, Quaternion.Identity, Constant.Vector3_Small_UI);
        new TweenSequence()
            .Append(Tweens.FromTo(0f, 1f, ToPosDuration, part =>
            {
                Transform.Position = Vector3.Lerp(fromPos, aside, part)
                    + new Vector3(0, EvaluateJumpCurve(part, ToPosJumpHeight * size), 0);
                Transform.LocalScale = Vector3.Lerp(Constant.Vector3_Small_UI, Vector3.One, part);
            }).Ease(Engine.Ease.OutQuad))
            .Interval(ShowTime)
            .Append(Tweens.FromTo(0f, 1f, ToTargetDuration, part =>
            {
                Transform.Position = Vector3.Lerp(aside, targetPos, part)
                    + new Vector3(0, EvaluateJumpCurve(part, ToTargetJumpHeight * size), 0);
                // 720 degrees are two full turns, so it arrives upright.
                Transform.LocalEuler = new Vector3(0, 0, ToTargetRotation * part);
                Transform.LocalScale = Vector3.Lerp(Vector3.One, ToTargetScale, part);
            }).Ease(Engine.Ease.Linear))
            .EndWith(Transform).OnComplete(() => Hide(isPlaySE: true));
    }

    public void Hide(bool isPlaySE)
    {
        if (isPlaySE)
            SoundEffects.Play(SE_ID.UI_GetCoin);
        // Switching off also hands the icon back for reuse, so it has to happen at the end of each
        // flight.
        Owner.SetActive(false);
    }

    /// <summary>
    /// A parabola that is 0 at both ends and reaches height at t = 0.5; at t = 0.25 it gives 1 -
    /// 0.25 = 0.75 of it. Added to a straight path, it leaves start and end where they are.
    /// </summary>
    public static float EvaluateJumpCurve(float t, float height) => (1 - (2 * t - 1) * (2 * t - 1)) * height;
}
