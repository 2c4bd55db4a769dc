/*
 * Plays what an order pays out and sends it on to the counters in the header. RewardDirecter looks
 * up the director for the order's reward category, awaits its show, reports the delivery to the
 * store control, and then lets experience rise while coins fly. Tokens and puzzle passes start
 * their own flight at the end of their show, so nobody waits for it. OnCreate must have filled the
 * directors and given each its Owner, and OnOpen must have made the experience icon and read
 * CoinPos, before an order is shown. Shows may overlap; a shared count decides when the title and
 * header go back.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

// What the customer gives in return, on its way to where it is counted.
public sealed partial class UIStoreTop
{
    public SceneObject rewardDirectorRoot = null!;

    /// <summary>Where experience rises from.</summary>
    public RectTransform rewardPosition = null!;

    /// <summary>The sign of the store makes room for the counters.</summary>
    public SceneObject? titleRoot;
    /// <summary>
    /// The Type set on each director decides which rewards it shows, since GetDirector takes the
    /// first in the array whose Type matches.
    /// </summary>
    public DirectorCoin directorCoin = new();
    public DirectorToken directorToken = new();
    public DirectorPuzzlePass directorPuzzlePass = new();

    /// <summary>
    /// Empty until OnCreate fills it; until then GetDirector finds nothing and a reward passes
    /// without a show.
    /// </summary>
    DirectorBase[] directors = [];
    /// <summary>
    /// Orders whose show has begun and not yet wound up. With two overlapping, the first to end
    /// brings it from 2 to 1 and leaves the header alone; the second brings it to 0 and restores
    /// it.
    /// </summary>
    int rewardDirectionCount;
    /// <summary>
    /// Made from the template late in OnOpen, after the texts and the bar have loaded, and used
    /// again for each order.
    /// </summary>
    UIItemCollectIcon expCollectIcon = null!;

    public SceneObject RewardDirectorRoot => rewardDirectorRoot;

    /// <summary>None for things that simply lie in the store room from now on.</summary>
    DirectorBase? GetDirector(ItemCategory category) => Array.Find(directors, director => director.Type == category);

    /// <summary>
    /// Runs in two stages. The delivery is completed between them, so the store need not wait for
    /// experience and coins to reach their counters.
    /// </summary>
    async Task RewardDirecter(UserStoreOrder order, CancellationToken token)
    {
        rewardDirectionCount++;
        rewardDirectorRoot.SetActive(true);
        titleRoot.SetActiveCheck(false);
        // A show from an earlier order may still be on screen, as token and pass flights aren't
        // awaited; its root goes dark before the next one starts.
        RewardDirectorHide();
        try
        {
            // A category without a director plays nothing and goes straight on to completing the
            // delivery.
            var kind = order.GetRewardItemCategory();
            if (GetDirector(kind) is { } show)
                await show.PlayGetDirector(order.GetReward(), token);
        }
        finally
        {
            // Thanks are due, however the show went.
            storeControl.OrNull()?.CompleteDeliver(order.UserStoreOrderId);
        }
        try
        {
            // Started but not yet awaited, so that experience and coins fly side by side; the
            // await further down holds the end back until both are done.
            var experience = ShowExpThrowAnimation(token);
            if (order.GetRewardItemCategory() == ItemCategory.Coin)
                await directorCoin.Throw(token);
            await experience;
        }
        finally
        {
            // Never goes below zero, so a surplus decrement can't keep the count from meeting the
            // test for zero that follows.
            rewardDirectionCount = Math.Max(0, rewardDirectionCount - 1);
            // While leaving, the title and header stay untouched here, because Leave arranges the
            // HUD for the field.
            if (rewardDirectionCount == 0 && !isExitView)
            {
                titleRoot.SetActiveCheck(true);
                HideHeader();
            }
        }
    }

    void RewardDirectorHide()
    {
        foreach (var director in directors)
            director.Root.SetActive(false);
    }

    static void HideHeader()
    {
        HoldCounters(false);
        // The header is set back to coins only in the callback, once it is out of sight, so the
        // player doesn't see it switch. The add button returns here because
        // DirectorToken.ShowCounter took it away. Hud is asked for anew, as it may be gone by
        // then.
        Hud?.ChangeVisible(TransitionAnchor.None, static () =>
        {
            Hud?.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin, isImmediate: true);
            Hud?.Header.GetViewData(UIGameTopHeader.ViewType.AreaOpenToken)?.CurrencyUI.SetVisibleAddButton(true);
        });
    }

    /// <summary>
    /// Ends only when the gauge has finished both counting up and its own animation. Without a HUD
    /// there is nothing to fly to, and it ends at once.
    /// </summary>
    async Task ShowExpThrowAnimation(CancellationToken token)
    {
        if (Hud is not { } hud)
            return;
        var (gauge, completed) = (hud.UIExp, 0);
        expCollectIcon.Transform.LocalScale = new Vector3(setting.RewardScale);
        expCollectIcon.Show(new UIItemCollectIcon.ShowParam(ItemCategory.UserExp)
        {
            ScreenPosition = Canvas.ToScreen(rewardPosition, rewardPosition.Position), Target = gauge.LevelTargetRect,
            IconSprite = CommonUI.I.ExpSprite, TrailType = UIItemCollectIcon.TrailType.Exp, IsForceShow = true,
            PostAnimCallback = _ =>
            {
                // Updating is switched on before UpdateExp, and only when the icon lands, so the
                // gauge rises at the moment of arrival.
                gauge.EnableUpdate = true;
                gauge.UpdateExp(isImmediate: false, () => completed++);
                gauge.PlayExpAddAnimation(() => completed++);
                gauge.DelayedPlayExpCollectSE();
                SoundEffects.Play((int)SE.ExpThrowIn);
            },
        });
        // Two callbacks each add one: the end of the count and the end of the add animation.
        // Either may come first.
        await Wait.Until(() => completed >= 2, token);
    }

    /// <summary>
    /// Callers don't await it, so the sound falls into the running animation. A cancelled token
    /// ends the wait, and the sound stays out.
    /// </summary>
    static async Task DelaySECall(float delay, SE sound, CancellationToken token)
    {
        await Wait.Seconds(delay, token);
        SoundEffects.Play((int)sound);
    }

    /// <summary>Shows a kind of reward over the counter.</summary>
    [Serializable]
    public abstract class DirectorBase
    {
        public ItemCategory Type;

        /// <summary>There only while it plays.</summary>
        public SceneObject Root = null!;
        public SimpleTweenSequencePlayer Player = null!;

        /// <summary>
        /// Given by UIStoreTop.OnCreate and not saved. Setting and CoinPos are read through it, so
        /// no director may play before that.
        /// </summary>
        [field: NotSaved] public UIStoreTop Owner { get; set; } = null!;
        protected StoreDirectorSetting Setting => Owner.Setting;

        public abstract Task PlayGetDirector(Reward reward, CancellationToken token);
    }

    /// <summary>Coins, which fly to the header.</summary>
    [Serializable]
    public class DirectorCoin : DirectorBase
    {
        /// <summary>
        /// Both in seconds: how long after the show begins its sound comes, and how long the header
        /// counts up once the coins have landed.
        /// </summary>
        const float SoundDelay = 0.4f, CountUpTime = 1f;

        public Label TextCount = null!;
        public RectTransform RewardRect = null!;
        /// <summary>
        /// Where the reward lay and how large it was before its show. Taken afresh at each play and
        /// put back by Reset, because the flight moves and shrinks the object itself.
        /// </summary>
        Vector2 defaultRewardDirectionPos;
        Vector3 defaultRewardDirectionScale = Vector3.One;

        protected virtual UIGameTopHeader.ViewType View => UIGameTopHeader.ViewType.Coin;
        protected virtual SE Sound => SE.RewardCoin;

        /// <summary>
        /// On success the reward stays on screen, ready for Throw, whose flight ends in Reset. On
        /// failure or cancellation no flight follows, so Reset is called here before the exception
        /// goes on.
        /// </summary>
        public override async Task PlayGetDirector(Reward reward, CancellationToken token)
        {
            await ShowCounter(token);
            (defaultRewardDirectionPos, defaultRewardDirectionScale) = (RewardRect.AnchoredPosition, RewardRect.LocalScale);
            TextCount.Text = Utility.FormatNumber(reward.Amount);
            Root.SetActive(true);
            DelaySECall(SoundDelay, Sound, token).Forget();
            try
            {
                await Player.PlayAsync(token: token);
            }
            catch
            {
                Reset();
                throw;
            }
        }

        /// <summary>The player sees where it goes.</summary>
        protected virtual async Task ShowCounter(CancellationToken token)
        {
            if (Hud is not { } hud)
                return;
            // When the header shows something else, it is first sent away with only the experience
            // left, then switched unseen, then brought back. For a token while coins are shown:
            // Exp alone, switch to AreaOpenToken, then Header and Exp.
            if (!hud.Header.View.HasFlag(View))
            {
                await Wait.For(done => hud.ChangeVisible(TransitionAnchor.Exp, done), token);
                hud.Header.ChangeVisible(View, isImmediate: true);
            }
            hud.ChangeVisible(TransitionAnchor.Header | TransitionAnchor.Exp);
        }

        /// <summary>
        /// Shared by coins and tokens, which both fly to Owner.CoinPos. The reward is put back and
        /// hidden whether the flight ends well or not.
        /// </summary>
        protected async Task Fly(StoreDirectorSetting.AnimationData way, CancellationToken token)
        {
            try
            {
                await GetThrowCoinAnimSequence(way, RewardRect, Owner.CoinPos).EndWith(token);
                // The token also ends the tween; this check makes sure a cancelled flight leaves
                // by exception, so Throw doesn't go on to the sound and the counter.
                token.ThrowIfCancellationRequested();
            }
            finally
            {
                Reset();
            }
        }

        static Tween GetThrowCoinAnimSequence(StoreDirectorSetting.AnimationData way, RectTransform thrown, Vector2 to)
        {
            var (from, scale) = (thrown.Position, thrown.LocalScale);
            // The share runs evenly from 0 to 1 and the curves give the path its shape, X and Y
            // apart, so the flight can bend. With X from 100 to 300 and a curve value of 0.25, X
            // is 150. The scale curve works the other way round: 0.25 leaves three quarters of the
            // size, 1 leaves nothing.
            return Tweens.FromTo(0f, 1f, way.RewardAnimDelay, share =>
            {
                thrown.Position = new Vector3(
                    float.Lerp(from.X, to.X, way.RewardAnimCurveX.Evaluate(share)),
                    float.Lerp(from.Y, to.Y, way.RewardAnimCurveY.Evaluate(share)), from.Z);
                thrown.LocalScale = scale * (1f - way.RewardAnimCurveScale.Evaluate(share));
            }).Ease(Engine.Ease.Linear).EndWith(thrown);
        }

        void Reset()
        {
            // Called from finally and catch, which may run after the screen has been destroyed;
            // then there is nothing left to put back.
            if (!RewardRect.IsAlive())
                return;
            (RewardRect.AnchoredPosition, RewardRect.LocalScale) = (defaultRewardDirectionPos, defaultRewardDirectionScale);
            Root.SetActive(false);
        }

        public virtual async Task Throw(CancellationToken token)
        {
            await Fly(Setting.CoinData, token);
            SoundEffects.Play((int)SE.CoinCount);
            if (Hud?.Header is not { } header)
                return;
            // The hold on the amount is lifted only after the flight, so the header counts up as
            // the coins arrive; it has to come before UpdateCoinNum.
            header.IsDisableUpdateCoinAmount = false;
            header.UpdateCoinNum(isAnimation: true, CountUpTime);
            header.PlayCoinAddAnimation();
        }
    }

    /// <summary>Tickets for the ship.</summary>
    [Serializable]
    public sealed class DirectorToken : DirectorCoin
    {
        const float TokenCountUpTime = 0.3f;

        protected override UIGameTopHeader.ViewType View => UIGameTopHeader.ViewType.AreaOpenToken;
        protected override SE Sound => SE.RewardToken;
        static UIGameTopCurrency? Counter => Hud?.Header.GetViewData(UIGameTopHeader.ViewType.AreaOpenToken)?.CurrencyUI;

        public override async Task PlayGetDirector(Reward reward, CancellationToken token)
        {
            await base.PlayGetDirector(reward, token);
            // RewardDirecter calls Throw for coins only, so tokens set off from here. Without
            // waiting for it, the delivery is completed while the token still flies.
            Throw(token).Forget();
        }

        protected override async Task ShowCounter(CancellationToken token)
        {
            await base.ShowCounter(token);
            // The add button stays away while the token comes in; HideHeader brings it back.
            Counter?.SetVisibleAddButton(false);
        }

        public override async Task Throw(CancellationToken token)
        {
            await Fly(Setting.TokenData, token);
            // Lifted before UpdateAmount for the same reason as with coins: the number moves when
            // the token lands.
            Hud?.Header.SetDisableUpdateCurrencyAmount(UIGameTopHeader.ViewType.AreaOpenToken, false);
            Counter?.UpdateAmount(isImmediate: false, TokenCountUpTime);
            Counter?.PlayAddAnimation();
        }
    }

    /// <summary>A ticket. The puzzle's button comes in for it, catches it, and goes again.</summary>
    [Serializable]
    public sealed class DirectorPuzzlePass : DirectorBase
    {
        const float SoundDelay = 0.3f;

        public UIStoreGift Gift = null!;
        public RectTransform GiftRect = null!;

        /// <summary>Where the button catches it.</summary>
        public RectTransform DistTarget = null!;
        public UIHomePuzzleButton PuzzleButton = null!;

        /// <summary>
        /// Kept from the first play only, unlike with coins. A later show may begin while a flight
        /// has the gift halfway, and that place must not become its home.
        /// </summary>
        public Vector2? DefaultExItemDirectionPos { get; set; }
        public Vector2? DefaultExItemDirectionScale { get; set; }

        public override async Task PlayGetDirector(Reward reward, CancellationToken token)
        {
            DefaultExItemDirectionPos ??= GiftRect.AnchoredPosition;
            DefaultExItemDirectionScale ??= GiftRect.LocalScale.ToVector2();
            Root.SetActive(true);
            Gift.Owner.SetActive(true);
            Gift.Setup(reward);
            DelaySECall(SoundDelay, SE.RewardTicket, token).Forget();
            try
            {
                await Player.PlayAsync(token: token);
            }
            catch
            {
                Reset();
                throw;
            }
            // The button comes in only after the gift has been shown, and leaves again once its
            // catch animation has ended.
            PuzzleButton.Owner.SetActive(true);
            PuzzleButton.PlayInOutTween(true);
            // The flight moves the gift within its parent, so the button's world position is
            // turned into that parent's local space first.
            var goal = ((RectTransform)GiftRect.Parent!).ToLocal(DistTarget.Position.ToVector2());
            PlayThrowExItemAnim(GiftRect, goal, token).Forget();
            Hud?.ChangeVisible(TransitionAnchor.Exp);
        }

        /// <summary>
        /// Nobody awaits it, so the gift must be put back here, in finally, even when the throw is
        /// cancelled.
        /// </summary>
        async Task PlayThrowExItemAnim(RectTransform gift, Vector2 goal, CancellationToken token)
        {
            var way = Setting.PuzzlePassData;
            try
            {
                await UIHomePuzzleButton.ThrowTicket(
                    gift, goal, way.RewardExItemAnimDelay, way.RewardExItemAnimCurveX, way.RewardExItemAnimCurveY,
                    way.RewardExItemAnimCurveScale, token);
                SoundEffects.Play((int)SE.RewardTicket_In);
                PuzzleButton.PlayCatchTween(() => PuzzleButton.PlayInOutTween(false));
            }
            finally
            {
                Reset();
            }
        }

        void Reset()
        {
            // The flight may outlast the screen, and a destroyed gift can't be moved back.
            if (!GiftRect.IsAlive())
                return;
            GiftRect.AnchoredPosition = DefaultExItemDirectionPos ?? default;
            GiftRect.LocalScale = new Vector3(DefaultExItemDirectionScale ?? Vector2.One, 1f);
            Gift.Owner.SetActive(false);
            Root.SetActive(false);
        }
    }
}
