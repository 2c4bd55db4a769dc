using Mewkin2.Net;
using View = Mewkin2.UIGameTopHeader.ViewType;

namespace Mewkin2;

// From the answer of the server to the counter.
public sealed partial class UIDecoRewardBalloon
{
    const float CountTime = 0.3f;

    static UIGameTop Top => GameUI.I.Top;

    /// <summary>They count when the reward lands there, and not before.</summary>
    static void HoldCounters(bool isHeld) => Top.Header.IsDisableUpdateCoinAmount = Top.Header.IsDisableUpdateGoldAmount = isHeld;

    /// <summary>Nothing will land there: what has come meanwhile is simply counted.</summary>
    public static void FreeCounters()
    {
        HoldCounters(false);
        Top.Header.UpdateCoinNum(isAnimation: true, CountTime);
        Top.Header.UpdateGoldNum(isImmidiate: false);
    }

    /// <summary>The server gave nothing: the balloon waits for another tap. Only who has tapped it hears of that.</summary>
    public void Refuse()
    {
        FreeCounters();
        if (isTapped)
            SoundEffects.Play(SE_ID.UI_Error);
        ShowAgain().Forget();
    }

    /// <summary>Ends when the reward has left; the balloon closes once it has been counted.</summary>
    public async Task ThrowReward(Reward reward)
    {
        var kind = reward.Type;
        var isArranging = IsMultipleEdit || Top.IsEditing;
        var isRuby = UIGameTopHeader.GetViewType(kind) == View.Gold;
        if (isRuby)
            Top.Header.ShowForNow(View.Gold, isArranging);
        if (isArranging && (isRuby || kind is ItemCategory.Coin or ItemCategory.UserExp))
            Top.ChangeVisible(kind == ItemCategory.UserExp ? TransitionAnchor.Exp : TransitionAnchor.Header);
        if (isArranging || isRuby)
            await Wait.Seconds(CountTime);
        var sprite = await reward.LoadIconAsync();
        // Each is counted when it lands, even if others are on their way.
        var coins = new LateCoins([reward]);
        Top.ItemInventory.Show(new UIItemCollectIcon.ShowParam(kind)
        {
            ScreenPosition = new Vector2(icon.Transform.Position.X, icon.Transform.Position.Y), IsFrontLayer = true,
            AnimationType = UIItemCollectIconAnimation.AnimationType.Bound,
            IconSprite = sprite, Target = reward.GetThrowTarget(), TrailType = reward.GetTrailType(), IsForceShow = true,
            PostAnimCallback = _ =>
            {
                coins.Dispose();
                Count(kind, isRuby, isArranging).Forget();
            },
        });
    }

    async Task Count(ItemCategory kind, bool isRuby, bool isArranging)
    {
        HoldCounters(false);
        if (kind == ItemCategory.UserExp)
            Top.UIExp.UpdateExp(isImmediate: false);
        else if (isRuby || kind == ItemCategory.Coin)
            await Top.Header.CurrencyUIUpdateAnim(UIGameTopHeader.GetViewType(kind), CountTime, delay: 0f);
        if (isRuby)
            Top.Header.ShowUsual();
        // Others may be on their way, and have found the counters on show.
        if (isArranging && (IsMultipleEdit || Top.IsEditing))
        {
            Top.ChangeVisible(TransitionAnchor.None);
            GameUI.I.editButtons.ShowPurseAgain();
        }
        Close();
    }
}
