using Mewkin2.Net;

namespace Mewkin2;

// What turns up where Mewkins play. A balloon over the decoration keeps it until the player comes for it.
public partial class DecoControl
{
    /// <summary>Seconds until something may turn up again.</summary>
    const float Delay_DecoReward = 10f;

    /// <summary>From the top of the decoration to the balloon.</summary>
    public Vector3 decoBonusBalloonOffset = new(0, 0.5f, 0);

    UIDecoRewardBalloon? decoRewardBalloon;
    bool isReceivingReward;
    float decoRewardDelay;

    public bool IsExistDecoReward => decoRewardBalloon is not null;

    /// <summary>Somebody begins to play. The more are there, the more often something turns up.</summary>
    public void LotDecoReward()
    {
        if (Data?.Deco is not { IsDropReward: true } || Playable is not { } playable || IsExistDecoReward || decoRewardDelay > 0f)
            return;
        if (!GameUI.IsValid || GameUI.I.Stacker.Peek is UIAssignBase)
            return;
        if (ServerDataManager.I.DecoRewardRate.Get(playable.ArriveMewkinCount) is not { } rate
            || GlobalRandom.Range(0, rate.RewardRate + rate.NoneRate) >= rate.RewardRate)
            return;
        ClearWaitMewkins();
        var offset = decoBonusBalloonOffset with { Y = GetFullBounds().Size.Y + decoBonusBalloonOffset.Y };
        var balloon = (UIDecoRewardBalloon)GameUI.I.WorldSpaceUI.Open(
            WorldSpaceUIType.DecoReward, new UIDecoRewardBalloon.Param(this, offset));
        balloon.AddReturnedAction(() => (decoRewardBalloon, isReceivingReward) = (null, false));
        decoRewardBalloon = balloon;
    }

    /// <summary>The player wants what is there, or is about to take the decoration away from it.</summary>
    public void RequestReceiveDecoReward()
    {
        if (decoRewardBalloon is { } balloon && !isReceivingReward)
            ReceiveDecoReward(balloon).Forget();
    }

    async Task ReceiveDecoReward(UIDecoRewardBalloon balloon)
    {
        isReceivingReward = true;
        Reward? found = null;
        try
        {
            balloon.Take();
            VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
            var answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new DecoRewardApi { IgnoreError = true, Param = DescribePlay() }, isSheild: true);
            found = answer?.Rewards?.FirstOrDefault();
        }
        finally
        {
            // One that has given something is on its way out.
            (isReceivingReward, decoRewardDelay) = (found is not null && decoRewardBalloon == balloon, Delay_DecoReward);
            if (decoRewardBalloon != balloon)
                UIDecoRewardBalloon.FreeCounters(); // It left with the decoration.
            else if (found is null)
                balloon.Refuse();
            else
                balloon.ThrowReward(found).Forget();
        }
    }

    DecoRewardRequest DescribePlay() => new()
    {
        ParkId = PositionInfo!.ParkId,
        UserAreaPositionId = PositionInfo.UserAreaPositionId,
        UserCharaIds = [.. Playable!.ArriveMewkins.OfType<PlayerMewkin>().Select(static mewkin => mewkin.Data.UserCharaId)],
    };

    protected override void OnExecute()
    {
        if (decoRewardDelay > 0f)
            decoRewardDelay -= Time.deltaTime;
    }
}
