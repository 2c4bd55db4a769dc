using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What clearing has brought: experience that flies home, and rewards that fly after it or are presented.</summary>
static class WastelandGains
{
    const float CoinCountTime = 1f;

    static UIGameTop? Hud => GameUI.GetInstance()?.Top.OrNull();

    public static async Task ShowExp(Vector3 from, CancellationToken token)
    {
        if (Hud is { } hud)
            await hud.ItemInventory.ShowExp(new UIItemInventory.ShowExpParam(from, 1)
            {
                IsForce = true,
                AnimationType = UIItemCollectIconAnimation.AnimationType.Bound,
            }, token);
    }

    /// <summary>Each flies to where it is counted; one without a picture is simply counted.</summary>
    public static async Task Throw(Reward[] rewards, Vector3 from)
    {
        Hud?.Header.UpdateCoinNum(isAnimation: true, CoinCountTime);
        foreach (var reward in rewards)
            if (await reward.LoadIconAsync() is { } icon && Hud is { } hud)
                hud.Header.ShowArrival(reward, icon, from, UIItemCollectIconAnimation.AnimationType.Bound).Forget();
    }

    /// <summary>Ends when the boxes are on the screen.</summary>
    public static async Task Present(AppUIStacker stacker, Reward[] rewards, Action? onClose = null)
        => await stacker.Open<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.AssetPath, Boxes(rewards, onClose));

    public static UITreasureBoxRewardDialog.Param Boxes(Reward[] rewards, Action? onClose = null)
        => new() { rewards = rewards, IsDialog = true, onClose = onClose };
}
