using Mewkin2.Net;

namespace Mewkin2;

// Wishes that somebody tells the player of, and thanks for in person.
public sealed partial class MissionController
{
    const float LookAgainAfter = 1f, AskAgainAfter = 300, SeekFor = 60;

    /// <summary>So long, in seconds, whoever has a wish may be at work before somebody else comes in its name.</summary>
    const float Patience = 180;

    /// <summary>What talks call whoever has the wish, when somebody else comes for it.</summary>
    public const string WisherName = "WISHER_NAME";

    /// <summary>From when on somebody else may come for a wish.</summary>
    readonly Dictionary<string, double> standInsFrom = [];

    /// <summary>Somebody waits for the player, who can tap them or their balloon.</summary>
    sealed record Call(
        (string MissionId, int Talk) About, PlayerMewkin Caller, UICharaBalloonBase? Balloon, CancellationTokenSource Waiting)
    {
        /// <summary>One that went with its Mewkin may be somebody else's by now.</summary>
        public bool HasBalloon => Balloon.IsAlive() && Balloon.Target == Caller;
    }

    Call? call;
    double lookAgainAt, soughtUntil;

    /// <summary>What the player would rather keep for now, and from when on it may be asked for again.</summary>
    readonly Dictionary<string, double> kept = [];

    /// <summary>The wish whose Mewkin the player looks for.</summary>
    string? sought;

    /// <summary>The player has what somebody on the island has wished for.</summary>
    public static bool IsAwaited(UserMission mission) => mission.CanBeHandedOver && HasTalk(mission.UserMissionId, FreeTalk.Thanks);

    /// <summary>Somebody has time to wait for it, if it is a wish.</summary>
    public static bool CanCall(string? missionId)
        => missionId is null || ServerDataManager.I.UserMission.Get(missionId) is not { } mission || !IsAwaited(mission)
            || mission.IsHere && (FindWisher(mission) ?? FindStandIn(mission)) is not null;

    /// <summary>To whoever waits for what the player has.</summary>
    /// <returns>False when nobody does, or nobody has time.</returns>
    public bool GoToCaller(string? missionId)
    {
        if (missionId is null || GetMissionInfo(missionId) is not { } mission || !IsAwaited(mission))
            return false;
        kept.Remove(missionId);
        (sought, soughtUntil, lookAgainAt) = (missionId, Time.time + SeekFor, 0);
        UpdateCall();
        if (call?.About.MissionId != missionId)
            return false;
        ServiceLocator<ICharaManager>.Instance.GoToSeeAndReaction(call.Caller);
        return true;
    }

    /// <summary>
    /// One calls at a time, and stays where it is until the player comes. Whoever has gone to work meanwhile calls later.
    /// </summary>
    void UpdateCall()
    {
        if (Time.time < lookAgainAt || !GameUI.IsValid || !GameManager.I.IsInGameScene || call?.Balloon is { IsGone: false, IsHeld: true })
            return;
        lookAgainAt = Time.time + LookAgainAfter;
        // Whoever was found and left alone no longer comes before all others.
        if (Time.time >= soughtUntil)
            sought = null;
        UpdateWord();
        var next = FieldManager.Here is null || ServiceLocator<ITutorials>.Instance is { IsTutorial: true } ? null : FindCall();
        if (next is not null && IsCalling
            && (next == call!.About || next.Value.MissionId != sought && call.Balloon!.WithinCameraView && IsOpen(call.About)))
            return;
        EndCall();
        if (next is not var (missionId, talk) || FindCaller(GetMissionInfo(missionId)!) is not { } mewkin)
            return;
        call = new Call(
            next.Value, mewkin, OpenCall(mewkin, missionId, talk), CancellationTokenSource.CreateLinkedTokenSource(mewkin.DestroyToken));
        ServiceLocator<ICharaManager>.Instance.WaitForPlayer(mewkin, call.Waiting.Token, isSought: missionId == sought).Forget();
    }

    bool IsCalling => call is { Caller: { IsGone: false, IsWorkable: true }, HasBalloon: true };

    /// <summary>Thanks come before new wishes, and last whoever sees that the player has what it has wished for.</summary>
    (string MissionId, int Talk)? FindCall()
        => sought is not null && GetMissionInfo(sought) is { CanBeHandedOver: true, IsHere: true } ? (sought, FreeTalk.Thanks)
            : FindCall(UserMissionStatus.Achieved, FreeTalk.Thanks)
                ?? FindCall(UserMissionStatus.NotInProgress, FreeTalk.Wish) ?? FindCall(UserMissionStatus.InProgress, FreeTalk.Thanks);

    (string MissionId, int Talk)? FindCall(UserMissionStatus status, int talk)
    {
        var missions = Data.UserMission.GetAllByList();
        for (var i = 0; i < missions.Count; i++)
            if (missions[i] is var mission && mission.Status == status && IsOpen((mission.UserMissionId, talk))
                && (mission.UserMissionId == call?.About.MissionId && IsCalling || FindCaller(mission) is not null))
                return (mission.UserMissionId, talk);
        return null;
    }

    /// <summary>There is something to say about it here and now.</summary>
    bool IsOpen((string MissionId, int Talk) about)
        => GetMissionInfo(about.MissionId) is { IsHere: true } mission && HasTalk(mission.UserMissionId, about.Talk)
            && (about.Talk == FreeTalk.Wish
                ? mission.Status == UserMissionStatus.NotInProgress
                : mission.Status == UserMissionStatus.Achieved || CanThankFor(mission));

    bool CanThankFor(UserMission mission) => mission.CanBeHandedOver && !(kept.TryGetValue(mission.UserMissionId, out var until) && Time.time < until);

    static bool HasTalk(string missionId, int talk) => int.TryParse(missionId, out var id) && FindTalk(talk, id) >= 0;

    static string? GetTalk(string missionId, int talk) => int.TryParse(missionId, out var id) ? GetMisisonTalkID(talk, id) : null;

    /// <summary>
    /// Whoever has told of a wish also waits for it. While it is busy it is given time, unless the player looks for it now.
    /// </summary>
    PlayerMewkin? FindCaller(UserMission mission)
    {
        if (FindWisher(mission) is { } wisher)
        {
            standInsFrom.Remove(mission.UserMissionId);
            return wisher;
        }
        if (FindAbsentWisher(mission, speakerId: null) is null || mission.UserMissionId == sought)
            return FindStandIn(mission);
        if (!standInsFrom.TryGetValue(mission.UserMissionId, out var from))
            standInsFrom[mission.UserMissionId] = from = Time.time + Patience;
        return Time.time < from ? null : FindStandIn(mission);
    }

    static PlayerMewkin[] Mewkins => ServiceLocator<ICharaManager>.Instance?.GetAllPlayerMewkin() ?? [];

    static PlayerMewkin? FindWisher(UserMission mission)
        => Array.Find(Mewkins, mewkin => mewkin.IsWorkable && mewkin.Data.UserCharaId == mission.UserCharaId);

    /// <summary>Each mission has its own, so that not always the same one comes.</summary>
    static PlayerMewkin? FindStandIn(UserMission mission)
    {
        var mewkins = Mewkins;
        return Enumerable.Range(int.Parse(mission.UserMissionId), mewkins.Length).Select(i => mewkins[i % mewkins.Length])
            .FirstOrDefault(static mewkin => mewkin.IsFree);
    }

    /// <summary>Whoever has told of the mission, if somebody else speaks of it now.</summary>
    public static UserChara? FindAbsentWisher(UserMission mission, string? speakerId)
        => mission.UserCharaId == speakerId ? null : Data.UserChara.Get(mission.UserCharaId);

    UICharaBalloonBase? OpenCall(PlayerMewkin mewkin, string missionId, int talk)
    {
        void Listen() => StartTalk(mewkin, missionId, talk);
        var markers = GameUI.I.WorldSpaceUI;
        return (talk == FreeTalk.Thanks
            ? markers.Open(WorldSpaceUIType.MissionComplete, new UIMissionCompleteIcon.Param(mewkin, Listen))
            : markers.Open(WorldSpaceUIType.MissionNotification, new UIMissionNotificationIcon.Param
            {
                Target = mewkin, OnTap = Listen,
            })) as UICharaBalloonBase;
    }

    void EndCall()
    {
        call?.Waiting.Cancel();
        if (call is { HasBalloon: true })
            call.Balloon!.Close();
        call = null;
    }

    void StartTalk(PlayerMewkin mewkin, string missionId, int talk)
    {
        if (!GameManager.I.IsInGameScene || GetTalk(missionId, talk) is not { } script)
            return;
        EndCall();
        if (!mewkin.IsFree && !mewkin.IsTapState)
            mewkin.ForceFree();
        if (GetMissionInfo(missionId) is { } mission && FindAbsentWisher(mission, mewkin.Data.UserCharaId) is { } wisher)
            ServiceLocator<ITalks>.Instance.SetVariable(WisherName, wisher.Name);
        ServiceLocator<ITalks>.Instance.SetVariable(ClosingWords, ClosingOf(mewkin));
        GameManager.StartTalk(new TalkUISceneBase.TalkUIParam(mewkin, TalkType.Chat)
        {
            StrTalkId = script, TargetUID = mewkin.Data.UserCharaId, UserMissionId = missionId, IsGetExp = false,
            ShouldSendFinish = false, OnComplete = () => Settle(missionId, mewkin.Data.UserCharaId).Forget(),
        });
    }

    /// <summary>Whoever skips a talk misses nothing of what it was about.</summary>
    async Task Settle(string missionId, string speakerId)
    {
        await Wait.Until(static () => !GameManager.IsValid || GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled);
        if (!GameManager.IsValid)
            return;
        if (GetMissionInfo(missionId) is { CanBeHandedOver: true })
            (kept[missionId], sought) = (Time.time + AskAgainAfter, null);
        else if (GetMissionInfo(missionId) is { Status: UserMissionStatus.NotInProgress })
            await RequestMissionOrderApi(missionId, speakerId);
        else if (GetMissionInfo(missionId) is { Status: UserMissionStatus.Achieved } mission)
        {
            await RequestMissionAchieveApi(mission);
            await GameUI.I.Stacker.OpenAndWait<UIMissionRewardDialog>(
                UIMissionRewardDialog.AssetPath, new UIMissionRewardDialog.Param(mission));
        }
    }
}
