/*
 * Waits for a time: the param holds the authored settings, and Derive makes the condition that
 * runs for it. OnInitialize starts a timer and GetCondition only asks whether it is over, so
 * initialising must come first.
 */
namespace Vorneth.VisualScripting.UniversalConditions;

[UniversalCondition("基本/待機"), Desc("指定秒数経過後にtrueになります")]
public sealed class WaitConditionParam : UniversalConditionParam
{
    [Saved] float m_Duration;
    [Saved] float m_Error;
    [Saved] bool m_Realtime;
    [Saved] bool[] m_Array = [];

    /// <summary>In seconds.</summary>
    [Slot("Duration")] public float Duration { get => m_Duration; set => m_Duration = value; }

    /// <summary>Up to this many seconds more, by chance.</summary>
    [Slot("Error"), Advanced] public float Error { get => m_Error; set => m_Error = value; }

    /// <summary>Goes on while the game's time stands still.</summary>
    [Slot("Realtime"), Advanced] public bool Realtime { get => m_Realtime; set => m_Realtime = value; }

    [Slot("Array"), Advanced] public bool[] Array { get => m_Array; set => m_Array = value; }

    /// <summary>
    /// Shows a range only for a positive error: 2 and 1 give "2–3 s", while 2 and 0 give "2 s".
    /// </summary>
    public override string GetReadableString() => m_Error > 0f ? $"{m_Duration}–{m_Duration + m_Error} s" : $"{m_Duration} s";
    public override IUniversalCondition Derive() => new WaitCondition();
}

public sealed class WaitCondition : UniversalCondition<WaitConditionParam>
{
    /// <summary>
    /// Belongs to one condition alone, since Derive makes a new condition at every call.
    /// </summary>
    StepTimer timer = new();

    protected override void OnInitialize() => timer.Start(this, Random);
    protected override bool GetCondition() => timer.IsOver(this);
}
