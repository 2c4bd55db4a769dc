/*
 * Sends icons one after another to the level gauge or to the shop button and waits until they have
 * landed. Both methods count down a local number in the callback that each icon calls at its end,
 * and finish once it has reached zero. ShowExp also holds the gauge still through EnableUpdate, so
 * that the number moves when the first icon lands and not when the experience is granted.
 */
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

// What flies where: experience, and rewards that the shop takes up.
public sealed partial class UIItemInventory
{
    /// <summary>Seconds between icons that are to be counted one by one.</summary>
    const float CountedDelay = 0.1f;

    public sealed class ShowExpParam(Vector3 position, int count)
    {
        /// <summary>On the island, or on the screen.</summary>
        public readonly Vector3 Position = position;

        /// <summary>
        /// At least one icon flies, even for a count of 0, because the first arrival is what sets
        /// the gauge going.
        /// </summary>
        public readonly int Count = Math.Max(1, count);
        /// <summary>
        /// With IsScreenPos the X and Y of Position are taken as a point of the screen, and Z is
        /// dropped.
        /// </summary>
        public bool IsForce, IsFrontLayer, IsScreenPos;
        public Vector2? ScreenOffset;
        public Action? OnComplete;
        public UIItemCollectIconAnimation.AnimationType AnimationType;
    }

    /// <summary>The gauge waits for the first one. Ends when the last one is there.</summary>
    public async Task ShowExp(ShowExpParam param, CancellationToken token = default)
    {
        var gauge = Top.UIExp;
        var (left, isFirst) = (param.Count, true);
        // Until this is true again, UpdateExp passes over new experience in the same area.
        gauge.EnableUpdate = false;
        try
        {
            for (var i = 0; i < param.Count; i++)
            {
                // Paired with the subtraction in Arrive, which also runs for an icon that is taken
                // away on its way.
                Houses?.AddReserveHeaderWaitCount();
                Show(new UIItemCollectIcon.ShowParam(ItemCategory.UserExp)
                {
                    WorldPosition = param.Position,
                    ScreenPosition = param.IsScreenPos ? new Vector2(param.Position.X, param.Position.Y) : null,
                    ScreenOffset = param.ScreenOffset,
                    Target = gauge.LevelTargetRect, IconSprite = CommonUI.I.ExpSprite, TrailType = UIItemCollectIcon.TrailType.Exp,
                    IsForceShow = param.IsForce, IsFrontLayer = param.IsFrontLayer, AnimationType = param.AnimationType,
                    PostAnimCallback = _ => Arrive(),
                });
                // Three icons leave at about 0, 0.1 and 0.2 seconds; early ones may land while
                // later ones are still to start.
                await Wait.Seconds(CountedDelay, token);
            }
            await Wait.Until(() => left == 0, token);
        }
        finally
        {
            // Reached on cancellation too, so the gauge doesn't stay locked and OnComplete is
            // still called.
            gauge.EnableUpdate = true;
            param.OnComplete?.Invoke();
        }

        void Arrive()
        {
            left--;
            gauge.DelayedPlayExpCollectSE();
            if (isFirst)
            {
                // Has to precede UpdateExp, which would otherwise ignore the change. Later
                // arrivals only count down and sound.
                gauge.EnableUpdate = true;
                gauge.UpdateExp(isImmediate: false);
                gauge.PlayExpAddAnimation();
            }
            isFirst = false;
            Houses?.SubReserveHeaderWaitCount();
        }
    }

    /// <summary>Into the shop, which has something new. Ends when its button has taken up the last one.</summary>
    public async Task ShowIconMoveToShop(
        ItemCategory itemCategory, Sprite? sprite, Vector3 worldPosition, float scale, int count, bool isForce,
        CancellationToken token = default)
    {
        // A count of 0 is not raised here: no icon flies, and only the wait for the button
        // remains.
        var (shop, left) = (Top.Header.m_ShopButton, count);
        for (var i = 0; i < count; i++)
        {
            Show(new UIItemCollectIcon.ShowParam(itemCategory)
            {
                WorldPosition = worldPosition, Target = shop.Rect, IconSprite = sprite,
                TrailType = UIItemCollectIcon.TrailType.MissionPaper, IsForceShow = isForce, StartScale = scale,
                PostAnimCallback = _ =>
                {
                    left--;
                    Top.Header.DelayedPlayItemCollectSE();
                    shop.PlayCatch();
                },
            });
            await Wait.Seconds(CountedDelay, token);
        }
        // Each landing starts the button's catch, so the button is waited for only after the last
        // one.
        await Wait.Until(() => left <= 0, token);
        await shop.WaitForCatch(token);
    }
}
