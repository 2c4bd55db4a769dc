/*
 * Waits for a set time: the timer starts with the step, and each update checks whether it has run
 * out.
 */
namespace Vorneth.VisualScripting.UniversalActions;

[UniversalAction("基本/待機"), Desc("指定秒数待機します。")]
public sealed class WaitActionParam : UniversalActionParam
{
    [Saved] float m_Duration;
    [Saved] float m_Error;
    [Saved] bool m_Realtime;

    /// <summary>In seconds.</summary>
    [Slot("Duration")] public float Duration { get => m_Duration; set => m_Duration = value; }

    /// <summary>Up to this many seconds more, by chance.</summary>
    [Slot("Error"), Advanced] public float Error { get => m_Error; set => m_Error = value; }

    /// <summary>Goes on while the game's time stands still.</summary>
    [Slot("Realtime"), Advanced] public bool Realtime { get => m_Realtime; set => m_Realtime = value; }

    /// <summary>
    /// Shows the asset's own settings: 2 and 0.5 give "2–2.5 s".
    /// </summary>
    public override string GetReadableString() => m_Error > 0f ? $"{m_Duration}–{m_Duration + m_Error} s" : $"{m_Duration} s";
    public override IUniversalAction Derive() => new WaitAction();
}

public sealed class WaitAction : UniversalAction<WaitActionParam>
{
    /// <summary>
    /// Not readonly, as Start would then set the finish time on a copy of the struct.
    /// </summary>
    StepTimer timer = new();

    protected override void OnInitialize() => timer.Start(this, Random);

    protected override void OnUpdate()
    {
        // The clock must have passed the finish time, so even a wait of 0 lasts until time has
        // moved on.
        if (timer.IsOver(this))
            Terminate();
    }
}
