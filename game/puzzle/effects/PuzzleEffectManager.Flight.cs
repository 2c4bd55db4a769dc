/*
 * Flies the icons of one deleted group to the header and hands over the reward when they land.
 * Send starts the icons one after another; those that carry an item run
 * PlayCreateItemMoveToHeaderAnim and finish in Land, the others end where they are. Land raises
 * finishCount and shows a growing amount, and the last arrival calls Count, which tells the header
 * and starts the background. The sound runs beside this on its own token until it is silenced.
 */
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

public sealed partial class PuzzleEffectManager
{
    /// <summary>What one group brings, on its way to the header.</summary>
    sealed class Flight(PuzzleEffectManager effects, Reward? reward, int deleteCellCount, int moveItemCount)
    {
        readonly int ratingIndex = Data.PuzzleConfig.GetLinkRatingIndex(deleteCellCount);
        /// <summary>
        /// Apart from the token given to Send, so Silence can end the sound without touching the
        /// icons.
        /// </summary>
        readonly CancellationTokenSource seCts = new();
        Vector2 targetPos;
        float moveDelay;
        int finishCount;

        static PuzzleConfig Config => Data.PuzzleConfig;

        /// <summary>
        /// Only Land raises finishCount, so moveItemCount must match the icons that really fly.
        /// With no items it is true from the start.
        /// </summary>
        public bool HasArrived => reward is null || finishCount >= moveItemCount;

        public async Task Send(UIPuzzleCreateItemEffect[] icons, CancellationToken token)
        {
            if (moveItemCount == 0)
            {
                // Nothing can fly, but the header must know.
                Count(reward!.Amount);
                return;
            }
            targetPos = UIManager.I.Header.GetRewardItemIconPos(reward!.Id);
            // Many icons share the total limit: with an interval of 0.1, a limit of 2 and 40
            // icons, each gets 0.05.
            moveDelay = MathF.Min(Config.CreateItemHeaderMoveInterval, Config.CreateItemHeaderMoveIntervalTotalLimit / icons.Length);
            PlayMovetoHeaderSE(seCts.Token).Forget();
            var (wait, effectCount) = (moveDelay, 0);
            foreach (var icon in icons)
            {
                if (!icon.IsInUse)
                    continue;
                if (icon.IsCreateItem)
                    PlayCreateItemMoveToHeaderAnim(icon, ++effectCount, token).Forget();
                else
                    effects.EndInPlace(icon, token).Forget();
                // A frame longer than the delay starts several icons at once to catch up. With a
                // delay of 0.01 and a frame of 0.035, wait grows to 0.02, 0.03 and 0.04, so the
                // fourth icon is the last to start in that frame.
                if (Time.deltaTime > wait)
                {
                    wait += moveDelay;
                    continue;
                }
                // Both are equal only if no catching up took place; otherwise the time is already
                // used and one frame is enough.
                if (wait == moveDelay)
                    await Wait.Seconds(wait, token);
                else
                    await Wait.NextFrame(token);
                wait = moveDelay *= Config.CreateItemHeaderMoveCoef;
            }
        }

        async FrameTask PlayCreateItemMoveToHeaderAnim(UIPuzzleCreateItemEffect icon, int effectCount, CancellationToken token)
        {
            // The place is noted before the tween and the waits, so the burst and the flight begin
            // where the icon lay.
            var (start, isReady) = (icon.Transform.Position, false);
            icon.PlayTween(UIPuzzleCreateItemEffect.TweenAnimType.Delete, isReset: false, _ => isReady = true);
            await Wait.Seconds(Config.CreateItemHeaderMoveEffectDelay, token);
            effects.PlayOneShotForUI(effects.GetCreateItemPieceDeleteEffectId(effectCount), null, start, isWorld: true);
            // An icon that is given up meanwhile also ends the wait, since its tween may then
            // never report back.
            await Wait.Until(() => isReady || !icon.IsInUse, token);
            var trail = effects.PlayCreateItemParticleEffect(effectCount, icon.Transform);
            _ = Tweens.FromTo(0f, 1f, Config.CreateItemHeaderMoveTime, Place).Ease(Ease.OutSine).OnComplete(Arrive).EndWith(icon)
                .EndWith(token);

            void Place(float share)
            {
                // Separate curves for the two axes bend the path. From (0, 0) to (100, 200),
                // shares of 0.5 and 0.25 give (50, 50).
                var way = new Vector2(
                    Math.Clamp(Config.CreateItemAnimCurveX.Evaluate(share), 0f, 1f),
                    Math.Clamp(Config.CreateItemAnimCurveY.Evaluate(share), 0f, 1f));
                icon.Transform.Position = At(new Vector2(start.X, start.Y) + (targetPos - new Vector2(start.X, start.Y)) * way);
                icon.Transform.LocalScale = new Vector3(Config.CreateItemAnimCurveScale.Evaluate(share));
            }

            void Arrive()
            {
                if (trail.IsAlive())
                {
                    trail.Stop();
                    trail.Clean();
                    effects.Return(trail, isChangeParent: true);
                }
                icon.Stop();
                Land();
            }
        }

        void Land()
        {
            var share = ++finishCount / (float)moveItemCount;
            if (reward!.Amount > Config.LinkRatingEffectPieceCount[0])
                share = Config.CreateItemAddRewardCurve.Evaluate(share);
            // Starts at 1 at the least, so the first arrival already shows something. Without the
            // curve, 10 pieces on 4 icons show 3, 5, 7 and then 10.
            var shown = (int)(Math.Clamp(share, 0f, 1f) * (reward.Amount - 1)) + 1;
            // Whatever the curve says, the last one completes it.
            if (finishCount >= moveItemCount)
                shown = reward.Amount;
            var isLast = finishCount >= moveItemCount;
            effects.PlayAddRewardCount(targetPos, shown, moveDelay, isLast);
            if (isLast)
                Count(shown);
        }

        /// <summary>
        /// Reached from the last landing, or straight from Send when nothing flies, with the full
        /// amount in both cases.
        /// </summary>
        void Count(int amount)
        {
            UIManager.I.Header.AddRewardCount(reward!.Id, amount);
            effects.bgScrollEffect.PlayBGFadeIn(deleteCellCount);
            SoundEffects.Play(SE_ID.Puzzle_MoveToHeader_Finish[ratingIndex]);
        }

        /// <summary>Climbs a scale for large groups.</summary>
        async Task PlayMovetoHeaderSE(CancellationToken token)
        {
            await Wait.Seconds(Config.MoveToHeaderSEDelay, token);
            if (!SoundManager.IsValid)
                return;
            // Below 3 one sound loops until it is released; from 3 on, the sounds of a list follow
            // each other, each releasing the one before.
            if (ratingIndex < 3)
            {
                effects.seHandler = SoundManager.I.SE.Play(
                    SE_ID.Puzzle_MoveToHeader_Item, AudioSEController.DefaultOption with { isLoop = true });
                return;
            }
            foreach (var id in ratingIndex == 3 ? SE_ID.Puzzle_MoveToHeader_Item_Lv4 : SE_ID.Puzzle_MoveToHeader_Item_Lv5)
            {
                effects.seHandler?.Release(true);
                effects.seHandler = SoundManager.I.SE.Play(id);
                await Wait.Seconds(Config.MoveToHeaderSEGradeUpTime, token);
            }
        }

        public void Silence()
        {
            // Cancelled before the release, so that the scale, if it is waiting, doesn't go on to
            // its next sound.
            seCts.Cancel();
            effects.seHandler?.Release(true);
            effects.seHandler = null;
        }
    }
}
