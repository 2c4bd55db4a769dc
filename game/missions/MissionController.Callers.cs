using Mewkin2.Net;

namespace Mewkin2;

// Wishes that somebody tells the player of, and thanks for in person.
public sealed partial class MissionController
{
    const float LookAgainAfter = 1f, AskAgainAfter = 300;

    (string MissionId, int Talk)? call;
    PlayerMewkin? caller;
    UICharaBalloonBase? callIcon;
    double lookAgainAt, askAgainAt;

    /// <summary>What the player would rather keep for now, and the wish whose Mewkin they look for.</summary>
    string? kept, sought;

    /// <summary>The player has what somebody on the island has wished for.</summary>
    public static bool IsAwaited(UserMission mission) => mission.CanBeHandedOver && HasTalk(mission.UserMissionId, FreeTalk.Thanks);

    /// <summary>Somebody has time to wait for it, if it is a wish.</summary>
    public static bool CanCall(string? missionId)
        => missionId is null || ServerDataManager.I.UserMission.Get(missionId) is not { } mission || !IsAwaited(mission) || mission.IsForArea(PlayerArea.Id) && FindCaller(missionId) is not null;

    /// <summary>To whoever waits for what the player has.</summary>
    /// <returns>False when nobody does, or nobody has time.</returns>
    public bool GoToCaller(string? missionId)
    {
        if (missionId is null || GetMissionInfo(missionId) is not { } mission || !IsAwaited(mission))
            return false;
        (sought, kept, lookAgainAt) = (missionId, null, 0);
        UpdateCall();
        if (call?.MissionId != missionId || caller is null)
            return false;
        ServiceLocator<ICharaManager>.Instance.GoToSeeAndReaction(caller);
        return true;
    }

    /// <summary>One calls at a time. Whoever has gone to work meanwhile leaves it to somebody else.</summary>
    void UpdateCall()
    {
        if (Time.time < lookAgainAt || !GameUI.IsValid || !GameManager.I.IsInGameScene || callIcon is { IsGone: false, IsHeld: true })
            return;
        lookAgainAt = Time.time + LookAgainAfter;
        UpdateWord();
        var next = ServiceLocator<ITutorials>.Instance is { IsTutorial: true } ? null : FindCall();
        if (next == call && caller is { IsGone: false, IsWorkable: true } && callIcon.IsAlive() && callIcon.Target == caller)
            return;
        EndCall();
        if (next is var (missionId, talk) && FindCaller(missionId) is { } mewkin)
            (call, caller, callIcon) = (next, mewkin, OpenCall(mewkin, missionId, talk));
    }

    /// <summary>Thanks come before new wishes, and last whoever sees that the player has what it has wished for.</summary>
    (string MissionId, int Talk)? FindCall()
        => sought is not null && GetMissionInfo(sought) is { CanBeHandedOver: true } wish && wish.AreaId == CurrentAreaId ? (sought, FreeTalk.Thanks) : FindCall(UserMissionStatus.Achieved, FreeTalk.Thanks) ?? FindCall(UserMissionStatus.NotInProgress, FreeTalk.Wish) ?? FindCall(UserMissionStatus.InProgress, FreeTalk.Thanks);

    (string MissionId, int Talk)? FindCall(UserMissionStatus status, int talk)
    {
        var missions = Data.UserMission.GetAllByList();
        for (var i = 0; i < missions.Count; i++)
            if (missions[i] is var mission && mission.Status == status && mission.AreaId == CurrentAreaId && (status != UserMissionStatus.InProgress || CanThankFor(mission)) && HasTalk(mission.UserMissionId, talk))
                return (mission.UserMissionId, talk);
        return null;
    }

    bool CanThankFor(UserMission mission) => mission.CanBeHandedOver && !(kept == mission.UserMissionId && Time.time < askAgainAt);

    static bool HasTalk(string missionId, int talk) => int.TryParse(missionId, out var id) && FindTalk(talk, id) >= 0;

    static string? GetTalk(string missionId, int talk) => int.TryParse(missionId, out var id) ? GetMisisonTalkID(talk, id) : null;

    /// <summary>Each mission has its own, so that those who had the wish say thanks as well, unless they are busy.</summary>
    static PlayerMewkin? FindCaller(string missionId)
    {
        var mewkins = ServiceLocator<ICharaManager>.Instance?.GetAllPlayerMewkin() ?? [];
        return Enumerable.Range(int.Parse(missionId), mewkins.Length).Select(i => mewkins[i % mewkins.Length]).FirstOrDefault(static mewkin => mewkin.IsFree);
    }

    UICharaBalloonBase? OpenCall(PlayerMewkin mewkin, string missionId, int talk)
    {
        void Listen() => StartTalk(mewkin, missionId, talk);
        var markers = GameUI.I.WorldSpaceUI;
        return (talk == FreeTalk.Thanks
            ? markers.Open(WorldSpaceUIType.MissionComplete, new UIMissionCompleteIcon.Param(mewkin, Listen))
            : markers.Open(WorldSpaceUIType.MissionNotification, new UIMissionNotificationIcon.Param { Target = mewkin, OnTap = Listen })) as UICharaBalloonBase;
    }

    void EndCall()
    {
        // A balloon that went with its Mewkin may be somebody else's by now.
        if (callIcon.IsAlive() && callIcon.Target == caller)
            callIcon.Close();
        (call, caller, callIcon) = (null, null, null);
    }

    void StartTalk(PlayerMewkin mewkin, string missionId, int talk)
    {
        if (!GameManager.I.IsInGameScene || GetTalk(missionId, talk) is not { } script)
            return;
        EndCall();
        GameManager.StartTalk(new TalkUISceneBase.TalkUIParam(mewkin, TalkType.Chat)
        {
            StrTalkId = script, TargetUID = mewkin.Data.UserCharaId, UserMissionId = missionId, IsGetExp = false, ShouldSendFinish = false, OnComplete = () => Settle(missionId).Forget(),
        });
    }

    /// <summary>Whoever skips a talk misses nothing of what it was about.</summary>
    async Task Settle(string missionId)
    {
        await Wait.Until(static () => !GameManager.IsValid || GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled);
        if (!GameManager.IsValid)
            return;
        if (GetMissionInfo(missionId) is { CanBeHandedOver: true })
            (kept, sought, askAgainAt) = (missionId, null, Time.time + AskAgainAfter);
        else if (GetMissionInfo(missionId) is { Status: UserMissionStatus.NotInProgress })
            await RequestMissionOrderApi(missionId);
        else if (GetMissionInfo(missionId) is { Status: UserMissionStatus.Achieved } mission)
        {
            await RequestMissionAchieveApi(mission);
            await GameUI.I.Stacker.OpenAndWait<UIMissionRewardDialog>(UIMissionRewardDialog.AssetPath, new UIMissionRewardDialog.Param(mission));
        }
    }
}
