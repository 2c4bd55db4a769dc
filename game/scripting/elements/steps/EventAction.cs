/*
 * Emits a named event on the run's Events and ends within its first update.
 */
namespace Vorneth.VisualScripting.UniversalActions;

[UniversalAction("基本/イベント発行"), Desc("イベントを発行します")]
public sealed class EventActionParam : UniversalActionParam
{
    [Saved] string m_Event = "";

    [Slot("Event")] public string Event { get => m_Event; set => m_Event = value; }

    public override string GetReadableString() => m_Event;
    public override IUniversalAction Derive() => new EventAction();
}

public sealed class EventAction : UniversalAction<EventActionParam>
{
    ParameterBinding<string> m_Event = "Event";

    protected override void OnUpdate()
    {
        // Handlers run inside this call, so a listening EventCondition is already true when this
        // step ends.
        Events.Emit(m_Event.Resolve(this)!);
        Terminate();
    }
}
