using System.Collections;
using Mewkin2.Net;
using Vorneth.Net;

namespace Mewkin2;

// What the missions ask of the server. The player waits meanwhile.
public sealed partial class MissionController
{
    const float CoinCountTime = 1f;

    static async Task<TResponse> Request<TRequest, TResponse>(Api<TRequest, TResponse> call) where TRequest : new()
        => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(call, isSheild: true);

    public IEnumerator UpdateMissionList() => TaskSteps.Run(RequestMissionList);

    /// <summary>The only answer with all wishes, and the one with which a new day begins.</summary>
    async Task RequestMissionList()
    {
        if ((await Request(new MissionListApi())).UserStorage?.UserMission is not { } wishes)
            return;
        Data.UserMission.ForgetAllBut(wishes);
        ReloadMissionList();
        Hud?.ReloadNoticeBar();
    }

    /// <summary>The day of the wishes is over, and the server wasn't asked for those of the new one yet.</summary>
    public bool IsDayOver
        => Data.UserDailyMissionSummary is { CompleteCount: > 0 } day && Data.Time.GetRemainingTime(day.EndAt) <= TimeSpan.Zero;

    /// <summary>Whoever plays on past the end of the day gets the wishes of the new one, and all else that it brings.</summary>
    public async Task StartDay()
    {
        if (!IsDayOver)
            return;
        await RequestMissionList();
        Hud?.UpdateCoinNum(isAnimation: true, CoinCountTime);
    }

    public Task RequestMissionReadNewApi(MissionCategory category)
        => Request(new MissionReadNewApi { Param = { Category = category, AreaId = CurrentAreaId ?? 0 } });

    /// <summary>Takes a mission on.</summary>
    /// <param name="missionId">Which one.</param>
    /// <param name="userCharaId">Who has told of it, and will wait for it.</param>
    public async Task<MissionOrderResponse> RequestMissionOrderApi(string missionId, string? userCharaId)
    {
        var mission = GetMissionInfo(missionId) ?? throw new ArgumentException($"There is no mission {missionId}.");
        var response = await Request(new MissionOrderApi
        {
            Param = { UserMissionId = mission.UserMissionId, DailyFlg = mission.IsDaily, UserCharaId = userCharaId },
        });
        UpdateNotificationIcon();
        return response;
    }

    /// <summary>Takes a mission's reward.</summary>
    public async Task RequestMissionAchieveApi(UserMission mission, Action<MissionGroupProgress?>? onComplete = null)
    {
        UpdateMainUIBadge(mission);
        var response = await Request(new MissionReceiveRewardsApi { Param = { UserMissionId = mission.UserMissionId } });
        ReceiveMissionList(response.UserStorage?.UserMission);
        (mission.Status, mission.MissionPopup) = (UserMissionStatus.Received, response.MissionPopUpInfo);
        onComplete?.Invoke(response.MissionGroupProgress);
        Hud?.UpdateCoinNum(isAnimation: true, CoinCountTime);
    }

    /// <summary>Takes all rewards of a kind that wait.</summary>
    public async Task RequestMissionAllAchieveApi(MissionCategory category, Action<UserMission[], MissionGroupProgress?>? onComplete = null)
    {
        var response = await Request(
            new MissionReceiveRewardListApi { Param = { MissionCategory = category, AreaId = CurrentAreaId ?? 0 } });
        ReceiveMissionList(response.UserStorage?.UserMission);
        var given = response.MissionGroupProgress?.ReceivedMissionIds ?? [];
        var received = Array.FindAll(response.UserStorage?.UserMission ?? [], mission => given.Contains(mission.UserMissionId));
        foreach (var mission in received)
            UpdateMainUIBadge(mission);
        onComplete?.Invoke(received, response.MissionGroupProgress);
    }

    /// <summary>Hands over what a mission asks for.</summary>
    public async Task<MissionDeliverResponse> DeliveryRequest(UserMission mission)
    {
        var response = await Request(
            new MissionDeliverApi { Param = { UserMissionId = mission.UserMissionId, DailyFlg = mission.IsDaily } });
        if (GetMissionInfo(mission.UserMissionId) is { } stored)
            stored.UserLotteryTickets = response.UserStorage?.UserLotteryTicket;
        return response;
    }
}
