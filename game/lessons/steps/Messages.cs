using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "会話/メッセージ"), Desc("ミューキンが話します。タップで先に進みます。")]
public sealed class TalkMessage : TutorialBase
{
    [Serializable]
    public sealed class MessageData
    {
        /// <summary>Nobody in particular speaks without one.</summary>
        public string CharaName = "";

        public string Message = "";

        /// <summary>Who moves along on the field; none below 1.</summary>
        public int NpcId = -1;

        public Sequence? NpcAnimation;
    }

    [Slot("Messages")] public MessageData[] Messages = [];
    [Slot("IsTapDelay"), Desc("しばらくタップを無視する")] public bool isTapDelay;
    [Slot("TapDelayTime")] public float tapDelayTime;
    [Slot("IsHideIcon"), Desc("次へのしるしを出さない")] public bool isHideIcon;
    [Slot("IsWaitTop"), Desc("島の画面になるまで待つ")] public bool isWaitTop;
    [Slot("AimEnd"), Desc("終わったら目線を戻す")] public bool AimEnd = true;
    [Slot("EndShowChara"), Desc("終わったらみんなを出す")] public bool EndShowChara;

    public override IUniversalAction Derive() => new TalkMessageImpl();
}

public sealed class TalkMessageImpl : TutorialBaseImpl<TalkMessage>
{
    ParameterBinding<TalkMessage.MessageData[]> m_Messages = "Messages";
    ParameterBinding<bool> m_IsTapDelay = "IsTapDelay",
        m_IsHideIcon = "IsHideIcon",
        m_IsWaitTop = "IsWaitTop",
        m_AimEnd = "AimEnd",
        m_EndShowChara = "EndShowChara";
    ParameterBinding<float> m_TapDelayTime = "TapDelayTime";

    /// <summary>Those who act along, and whether they went about their own business before.</summary>
    readonly Dictionary<UniqueNPC, (bool IsAutoRun, IDisposable Claim)> actors = [];

    TalkMessage.MessageData[] messages = [];
    int currentIndex;
    bool isInvoked, isTapDelay;
    float delayTimer;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (messages, currentIndex) = (m_Messages.Resolve(this) ?? [], 0);
        ResetMessage();
        SetTutorialUIRaycastTarget(false);
    }

    void ResetMessage() => (isInvoked, isTapDelay, delayTimer) = (false, m_IsTapDelay.Resolve(this), m_TapDelayTime.Resolve(this));

    protected override void OnUpdate()
    {
        if (!isInvoked)
        {
            if (currentIndex >= messages.Length || !ui.IsAlive())
            {
                Terminate();
                return;
            }
            if (m_IsWaitTop.Resolve(this) && GameManager.I is not { IsGameTop: true, IsGameStart: true })
                return;
            Say(messages[currentIndex]);
        }
        if (isTapDelay)
            isTapDelay = (delayTimer -= Time.deltaTime) > 0;
        else if (ui is { IsClicked: true } && ui.MoveNextMessage())
            GoOn();
    }

    void Say(TalkMessage.MessageData message)
    {
        isInvoked = true;
        SetTutorialUIRaycastTarget(true);
        ui!.ShowMessage(
            message.CharaName, ScriptParseUtil.ReplaceVariables(message.Message, UITalkTop.CommonReplaceParams),
            isHideIcon: m_IsHideIcon.Resolve(this));
        if (message.NpcId < 1 || Charas?.GetUniqueNPCById(message.NpcId) is not { } npc)
            return;
        if (!actors.ContainsKey(npc))
            actors.Add(npc, (npc.AIRunner.IsAutoRun, npc.Claims.Take()));
        npc.AIRunner.IsAutoRun = false;
        npc.StopSequence();
        if (message.NpcAnimation is { } act)
            npc.Director?.Play(act);
    }

    void GoOn()
    {
        if (++currentIndex < messages.Length)
        {
            ResetMessage();
            return;
        }
        ui!.HideMessage(null);
        Terminate();
    }

    protected override void OnTerminate()
    {
        isInvoked = false;
        SetTutorialUIRaycastTarget(false);
        foreach (var (npc, (isAutoRun, claim)) in actors)
        {
            claim.Dispose();
            if (!npc.IsAlive())
                continue;
            npc.AIRunner.IsAutoRun = isAutoRun;
            if (m_AimEnd.Resolve(this))
                npc.Model.AimEnd(0);
        }
        actors.Clear();
        if (m_EndShowChara.Resolve(this))
            Charas?.ShowAllMewkin();
    }
}

[UniversalAction(PathPrefix.Tutorial + "会話/メッセージを閉じる"), Desc("出したままのメッセージを閉じます。")]
public sealed class FinishTalkMessage : TutorialBase
{
    public override IUniversalAction Derive() => new FinishTalkMessageImpl();
}

public sealed class FinishTalkMessageImpl : TutorialBaseImpl<FinishTalkMessage>
{
    bool isInitialized;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isInitialized = false;
    }

    protected override void OnUpdate()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        if (ui.IsAlive())
            ui.HideMessage(Terminate);
        else
            Terminate();
    }
}
