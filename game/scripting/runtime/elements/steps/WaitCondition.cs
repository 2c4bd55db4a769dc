/*
 * A condition that holds once its wait is over. The param keeps the settings in private fields
 * that carry the slots, and Derive makes the condition, whose timer starts in OnInitialize and is
 * then only queried.
 */
namespace Vorneth.VisualScripting.UniversalConditions;

[UniversalCondition("基本/待機"), Desc("指定秒数経過後にtrueになります")]
public sealed class WaitConditionParam : UniversalConditionParam
{
    /// <summary>
    /// SlotAttributeCache also reads non-public fields, so this slot is found there as "Duration"
    /// by slot name and as "m_Duration" by member name.
    /// </summary>
    [Saved, Slot("Duration")] float m_Duration;
    [Saved, Slot("Error"), Advanced] float m_Error;
    [Saved, Slot("Realtime"), Advanced] bool m_Realtime;
    [Saved, Slot("Array"), Advanced] bool[] m_Array = [];

    /// <summary>In seconds.</summary>
    public float Duration { get => m_Duration; set => m_Duration = value; }

    /// <summary>Up to this many seconds more, by chance.</summary>
    public float Error { get => m_Error; set => m_Error = value; }

    /// <summary>Goes on while the game's time stands still.</summary>
    public bool Realtime { get => m_Realtime; set => m_Realtime = value; }

    /// <summary>
    /// A duration of 3 with an error of 2 reads "3–5 s"; with an error of 0 or less it reads "3 s".
    /// </summary>
    public override string GetReadableString() => m_Error > 0f ? $"{m_Duration}–{m_Duration + m_Error} s" : $"{m_Duration} s";
    public override IUniversalCondition Derive() => new WaitCondition();
}

public sealed class WaitCondition : UniversalCondition<WaitConditionParam>
{
    StepTimer timer = new();

    /// <summary>
    /// Each initialisation starts the timer again, with the condition's own Random.
    /// </summary>
    protected override void OnInitialize() => timer.Start(this, Random);
    protected override bool GetCondition() => timer.IsOver(this);
}
