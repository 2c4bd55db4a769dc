/*
 * Turns a passing event into a lasting answer: the condition listens from its start to its end and
 * remembers whether the event came.
 */
namespace Vorneth.VisualScripting.UniversalConditions;

[UniversalCondition("基本/イベント"), Desc("指定のイベントを受信するとtrueになります")]
public sealed class EventConditionParam : UniversalConditionParam
{
    [Saved] string m_Event = "";

    [Slot("Event")] public string Event { get => m_Event; set => m_Event = value; }

    public override string GetReadableString() => m_Event;
    public override IUniversalCondition Derive() => new EventCondition();
}

/// <summary>Stays true from the event until it ends.</summary>
public sealed class EventCondition : UniversalCondition<EventConditionParam>, IEventHandler
{
    ParameterBinding<string> m_Event = "Event";
    string m_Subscribed = "";
    bool m_Received;

    protected override void OnInitialize()
    {
        // The resolved name is kept because unsubscribing must pass the same name, even if the
        // slot would resolve to another by then.
        m_Subscribed = m_Event.Resolve(this)!;
        Events.Subscribe(m_Subscribed, this);
        m_Received = false;
    }

    protected override void OnTerminate()
    {
        Events.Unsubscribe(m_Subscribed, this);
        m_Received = false;
    }

    /// <summary>
    /// The name needs no check, as Events calls a handler only for the name it subscribed with.
    /// </summary>
    void IEventHandler.Handle(string name) => m_Received = true;

    protected override bool GetCondition() => m_Received;
}
